/*
 * Tells the guest how a booking ended, both right after it was submitted and on the return from
 * the payment page. The confirmation works from a `BookedRoom` that is passed in. The return
 * address doesn't say what was booked, so those screens read the room from the tab's draft under
 * the hotel's slug. A successful payment or a new booking after a cancelled one clears that draft,
 * while another attempt to pay keeps it and marks it as possibly paid.
 */
import { useEffect, useState } from 'react';
import { PaymentUnknownNote } from '../../cassa/online/PaymentUnknownNote';
import { usePaymentRedirect } from '../../cassa/online/usePaymentRedirect';
import { telHref } from '../../core/page/contactLinks';
import { keepDraft } from '../../core/session/drafts';
import { displayEuroCents } from '../../core/text/money';
import { InvitoAppCliente } from '../../customer/invitation/InvitoAppCliente';
import { BookingOutcome, BookingSummary } from '../booking/bookingParts';
import { BookingPostPaymentStatus } from '../booking/BookingPostPaymentStatus';
import { forgetBookedRoom, keepBookedRoom, readBookedRoom, type BookedRoom } from './bookedRoom';
import { choicesDraft } from '../booking/usePaymentChoices';
import { stayRows } from './hotelTexts';
import type { RoomPaymentReturn } from './useRoomPaymentReturn';

/**
 * The wording for a booking that was just submitted. `unknown` also serves a return whose address
 * has no payment to check.
 */
const OUTCOMES = {
  pending: {
    mark: '📞',
    title: 'Prenotazione ricevuta',
    text: "Non è ancora confermata: la struttura ti chiamerà al numero che hai lasciato per confermarla. Quando sarà confermata riceverai una email all'indirizzo indicato.",
  },
  unpaid: {
    mark: '💳',
    title: 'Manca solo il pagamento',
    text: 'La prenotazione è confermata quando il pagamento va a buon fine.',
  },
  unknown: {
    mark: '⏳',
    title: 'Pagamento non ancora confermato',
    text: 'Se hai pagato riceverai la conferma via email: non pagare una seconda volta.',
  },
  confirmed: {
    mark: '🏨',
    title: 'Prenotazione confermata!',
    text: 'La prenotazione è confermata. Conserva questo riepilogo: la struttura ha i tuoi contatti e ti scriverà per qualsiasi necessità.',
  },
};

interface PayByCardProps {
  booked: BookedRoom;
  /** Called when the guest is back from the payment page. The address with the outcome may never open. */
  onPaymentLeft: () => void;
}

interface ConfirmationProps extends PayByCardProps {
  onNew: () => void;
}

/**
 * Shows the result of a submitted booking, with the payment button if the server sent a checkout
 * address.
 */
export function HotelBookingConfirmation({ booked, onPaymentLeft, onNew }: ConfirmationProps) {
  const { result, phone, formerTotalCents } = booked;
  const { venuePhone, stripeCheckoutUrl } = result;
  // Pending comes before the payment state: a booking that the hotel must still confirm gets that
  // text even if it has a checkout address. Otherwise an address means that payment is open, and
  // its absence means confirmed.
  const isPending = result.pendingConfirmation === true;
  // A guest who may have paid already must not be told that the payment is missing, because they
  // could pay twice.
  const unsettled = booked.mayBePaid ? OUTCOMES.unknown : OUTCOMES.unpaid;
  const settled = stripeCheckoutUrl ? unsettled : OUTCOMES.confirmed;
  const { text, ...outcome } = isPending ? OUTCOMES.pending : settled;
  return (
    <>
      <BookingOutcome {...outcome}>
        <p>{text}</p>
        {formerTotalCents !== undefined && (
          <p role="alert">
            Il prezzo è cambiato mentre prenotavi: il soggiorno costa{' '}
            <strong>{displayEuroCents(result.totalAmountCents)}</strong>, non più{' '}
            {displayEuroCents(formerTotalCents)}.
          </p>
        )}
        <PayByCard booked={booked} onPaymentLeft={onPaymentLeft} />
      </BookingOutcome>
      <BookingSummary
        rows={{
          ...(isPending && phone && { 'Ti chiamiamo al': phone }),
          ...(isPending &&
            venuePhone && { 'Per informazioni chiama': <a href={telHref(venuePhone)}>{venuePhone}</a> }),
          ...bookedRows(booked),
        }}
      />
      {!stripeCheckoutUrl && <InvitoAppCliente contesto="CONFERMA" />}
      <NewBookingButton onClick={onNew} />
    </>
  );
}

/**
 * Shared by the confirmation and the success screen. Spreading `false` adds no row, so a tax or
 * tip of 0 is left out. The total is the server's, not the amount that was computed in the
 * browser.
 */
const bookedRows = ({ result, dates, taxCents, tipCents }: BookedRoom) => ({
  'Numero prenotazione': result.confirmationNumber,
  Camera: result.roomNumber || 'Da assegnare al check-in',
  ...stayRows(dates),
  Totale: displayEuroCents(result.totalAmountCents),
  ...(taxCents > 0 && { 'Tassa di soggiorno': displayEuroCents(taxCents) }),
  ...(tipCents > 0 && { Mancia: displayEuroCents(tipCents) }),
});

/** Hidden if no card payment is due. */
function PayByCard({ booked: { result, toPayCents, mayBePaid }, onPaymentLeft }: PayByCardProps) {
  // `toPayCents` is 0 if only the server knows the amount. The button then appears without a sum,
  // so its visibility has to depend on the address and not on the amount.
  const { stripeCheckoutUrl } = result;
  // The hook has to run before the early return below, since hooks can't be called conditionally.
  const paying = usePaymentRedirect(async () => stripeCheckoutUrl ?? '', {
    failed: 'Impossibile avviare il pagamento.',
    ifUnconfirmed: false,
    onBack: onPaymentLeft,
  });
  if (!stripeCheckoutUrl) return null;
  return (
    <>
      {toPayCents > 0 && !mayBePaid && (
        <p>
          Con la carta paghi adesso <strong>{displayEuroCents(toPayCents)}</strong>.
        </p>
      )}
      <button
        type="button"
        className={mayBePaid ? 'button button--line' : 'button button--main button--hot'}
        disabled={paying.busy}
        onClick={() => void paying.run()}
      >
        Paga ora con carta →
      </button>
    </>
  );
}

interface PaymentOutcomeProps {
  slug: string;
  payment: RoomPaymentReturn;
}

/** Only says "paid" once the server has confirmed it. */
export function HotelPaymentOutcome({ slug, payment }: PaymentOutcomeProps) {
  // The order of the checks matters. A cancellation in the address wins over any outcome, and the
  // last screen is what remains when no outcome applies.
  const { back, outcome, askAgain, dismiss } = payment;
  if (back?.hotel_payment === 'cancel' || outcome === 'unpaid')
    return <HotelPaymentCancelled slug={slug} onNew={dismiss} />;
  if (outcome === 'paid') return <HotelPaymentSuccess slug={slug} payment={payment} />;
  if (outcome === 'unknown') return <PaymentUnknownNote onAskAgain={askAgain} />;
  if (outcome === 'checking')
    return (
      <BookingOutcome mark="⏳" title="Verifica del pagamento…">
        <p>Stiamo confermando il pagamento, un istante…</p>
      </BookingOutcome>
    );
  // The address contains no payment to check.
  const { text, ...unknown } = OUTCOMES.unknown;
  return (
    <BookingOutcome {...unknown}>
      <p>{text}</p>
      <NewBookingButton onClick={dismiss} />
    </BookingOutcome>
  );
}

/**
 * The summary is left out if the tab has no stored room, for example after a reload, but the
 * thanks still appear. The status of the payment needs a positive `stay` and a `ptk` from the
 * address. A missing `stay` becomes NaN, which fails the comparison.
 */
function HotelPaymentSuccess({ slug, payment: { back = {}, dismiss } }: PaymentOutcomeProps) {
  // The address doesn't say what was booked. Read it only once, because the effect below removes it from the storage.
  const [booked] = useState(() => readBookedRoom(slug));
  // The booking is finished, so its stored room and payment choices must not turn up in the next
  // one. The summary survives because the state above holds its own copy.
  useEffect(() => {
    forgetBookedRoom(slug);
    // Without a value, `keepDraft` drops the draft, as in `forgetBookedRoom`.
    keepDraft(choicesDraft('room', slug));
  }, [slug]);
  return (
    <>
      <BookingOutcome mark="✅" title="Pagamento ricevuto!" tone="success">
        <p>
          Grazie! Il pagamento è andato a buon fine e la tua prenotazione è confermata. Se la struttura emette
          lo scontrino elettronico, lo riceverai via email all'indirizzo lasciato in fase di prenotazione.
        </p>
      </BookingOutcome>
      {booked && (
        <BookingSummary
          rows={{
            ...bookedRows(booked),
            ...(booked.toPayCents > 0 && { 'Pagato online': displayEuroCents(booked.toPayCents) }),
          }}
        />
      )}
      {Number(back.stay) > 0 && back.ptk && (
        <BookingPostPaymentStatus
          restaurantSlug={slug}
          bookingKind="HOTEL"
          bookingId={Number(back.stay)}
          prepayToken={back.ptk}
          fallbackEmail={booked?.email}
        />
      )}
      <InvitoAppCliente contesto="CONFERMA" />
      <NewBookingButton onClick={dismiss} />
    </>
  );
}

/**
 * Offers another attempt at the same booking if its room is still stored. The `mayBePaid` mark is
 * lifted for the button, because this attempt is known to be unpaid, so the amount and the main
 * button style return.
 */
function HotelPaymentCancelled({ slug, onNew }: { slug: string; onNew: () => void }) {
  const booked = readBookedRoom(slug);
  return (
    <BookingOutcome mark="⚠️" title="Pagamento annullato" tone="danger">
      <p>
        Il pagamento non è stato completato, quindi la prenotazione non è confermata. Puoi riprovare quando
        vuoi.
      </p>
      {booked && (
        <PayByCard
          booked={{ ...booked, mayBePaid: false }}
          onPaymentLeft={() => {
            // After another visit to the payment page the outcome is open again. The mark is
            // stored before the screen is dismissed, so that whatever reads the draft next finds
            // it.
            keepBookedRoom(slug, { ...booked, mayBePaid: true });
            onNew();
          }}
        />
      )}
      <NewBookingButton
        onClick={() => {
          // Unlike the retry above, this gives up the stored room, and does so before leaving the
          // screen.
          forgetBookedRoom(slug);
          onNew();
        }}
      />
    </BookingOutcome>
  );
}

const NewBookingButton = ({ onClick }: { onClick: () => void }) => (
  <button type="button" className="button button--line" onClick={onClick}>
    Nuova prenotazione
  </button>
);
