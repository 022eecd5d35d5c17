/*
 * Asks for the payment of a reservation that already exists, and shows how it ended. The deposit
 * data gives the terms and the amounts, the payment choices give the final sum and the request
 * body, and the payment hook starts the payment and reports whether it is paid or refused. Those
 * results replace the form, as does the guest's decision to pay at the restaurant. Before the
 * guest leaves for the payment page, the reservation and its summary are stored in the browser
 * under the same booking reference.
 */
import { useState } from 'react';
import { CHECKOUT_SESSION_ID, paymentReturnAddresses } from '../../cassa/online/paymentAddresses';
import {
  centsText,
  DEPOSIT_HOLDS_PLACE_TEXT,
  depositAdvanceText,
  depositTerms,
  type Deposit,
} from '../booking/advancePayment';
import { BookingCard, BookingSummary, PaymentRefused } from '../booking/bookingParts';
import { keepBookingSummary } from '../booking/bookingSummary';
import PaidBooking from '../booking/PaidBooking';
import { PaymentChoices } from '../booking/PaymentChoices';
import { useBookingPayment } from '../booking/useBookingPayment';
import { usePaymentChoices } from '../booking/usePaymentChoices';
import { CheckYourEmail } from './CheckYourEmail';
import { forgetPrepay, rememberPrepay, tableBookingRef } from './startedPrepay';
import { reservationSummary, type ConfirmedReservation } from './tableBookingModel';

const euros = (cents: number) => `€${centsText(cents)}`;

/**
 * Shown if paying later isn't possible although depositTerms doesn't report the payment as
 * required. If it is required, the text about the deposit takes its place.
 */
const ONLINE_ONLY =
  'Questo locale accetta solo il pagamento online: la prenotazione si conferma pagando ora.';

interface PrepayBoxProps {
  slug: string;
  confirmed: ConfirmedReservation;
  /**
   * Passed apart from the reservation, where prepay may be null or absent. Here it must exist,
   * because its token identifies the booking for the payment.
   */
  prepay: Deposit;
  onNewBooking: () => void;
}

/** Shows what is due for an existing reservation, and leads to the payment page. */
export default function PrepayBox({ slug, confirmed, prepay, onNewBooking }: PrepayBoxProps) {
  const { id, guestEmail, guestsCount } = confirmed;
  const booking = tableBookingRef(id, prepay.token);
  const [paysLater, setPaysLater] = useState(false);
  // The draft name holds the venue and the reservation ID, so that choices made for one
  // reservation don't turn up in another.
  const choices = usePaymentChoices(prepay, {
    dueCents: prepay.amountDueCents,
    draft: `table-payment:${slug}:${id}`,
  });
  const { isRequired, mayPayLater } = depositTerms(prepay, guestsCount);
  const payment = useBookingPayment(
    slug,
    booking,
    'Errore durante l’avvio del pagamento. Riprova o contatta il ristorante.',
  );
  const summary = reservationSummary(confirmed);

  // Stops before anything is sent or stored if the choices aren't valid. Otherwise the request
  // body joins the guest's choices with the return addresses. These carry the reservation ID, the
  // token and the email, because the page starts anew after the payment and has to find the
  // booking again from its address.
  function pay(): void {
    if (!choices.check()) return;
    const addresses = paymentReturnAddresses({
      prepay_session_id: CHECKOUT_SESSION_ID,
      rid: String(id),
      ptk: prepay.token,
      email: guestEmail ?? undefined,
    });
    void payment.pay(booking, { ...choices.body, ...addresses }, () => {
      // Lets useStartedPrepay offer the payment again if the guest comes back to this venue
      // without having paid.
      rememberPrepay(confirmed, slug, prepay);
      // Adds the sum to the summary kept for the return. It is choices.toPayCents, the same sum as
      // on the button, and not the amount due from prepay.
      keepBookingSummary(booking, { ...summary, 'Pagato online': euros(choices.toPayCents) });
    });
  }

  // Sends nothing to the server. It forgets the stored reservation, so that a reload doesn't ask
  // for the payment again, and switches this box to the email notice.
  function payLater(): void {
    forgetPrepay();
    setPaysLater(true);
  }

  // The order matters: a payment that went through wins over a refusal, and both win over the
  // choice to pay later.
  if (payment.isPaid)
    return <PaidBooking slug={slug} booking={booking} email={guestEmail} summary={summary} />;
  if (payment.refusal)
    return <PaymentRefused reason={payment.refusal} onRetry={payment.tryAgain} onNewBooking={onNewBooking} />;
  if (paysLater)
    return (
      <>
        <CheckYourEmail />
        <BookingSummary rows={summary} />
      </>
    );
  return (
    <>
      <BookingCard title="💳 Paga subito la tua prenotazione">
        <AmountDue prepay={prepay} guests={guestsCount} />
        <PaymentChoices choices={choices} disabled={payment.busy} formatAmount={euros} />
        <button
          type="button"
          className="button button--main button--hot booking-next"
          disabled={payment.busy}
          onClick={pay}
        >
          {payment.busy ? '⏳ Reindirizzamento…' : `💳 Paga ora ${euros(choices.toPayCents)}`}
        </button>
        {mayPayLater ? (
          <button type="button" className="button button--line" disabled={payment.busy} onClick={payLater}>
            Pagherò al ristorante
          </button>
        ) : (
          <p className="small">{isRequired ? DEPOSIT_HOLDS_PLACE_TEXT : ONLINE_ONLY}</p>
        )}
        <p className="xs soft">
          Pagando ora la prenotazione è confermata automaticamente — niente conferma via email.{' '}
          {documentSentence(choices.wantsInvoice, guestEmail)}
        </p>
      </BookingCard>
      <BookingSummary rows={summary} />
    </>
  );
}

/**
 * A missing or empty email gives the general wording "via email", so the sentence stays complete
 * without an address.
 */
function documentSentence(wantsInvoice: boolean, email: string | null | undefined): string {
  const to = email ? `a ${email}` : 'via email';
  return wantsInvoice
    ? `Quando la fattura è accettata te ne mandiamo copia ${to}; se non arriva, chiedila al ristorante.`
    : `Lo scontrino digitale lo inviamo ${to}; se non arriva, chiedilo al ristorante.`;
}

function AmountDue({ prepay, guests }: { prepay: Deposit; guests: number }) {
  const { kind, amountDueCents, discountPercent } = prepay;
  // Without a full amount the due amount stands in, so the saving is 0 and not NaN. With 5000
  // cents in full and 4500 due, the discount box shows a saving of 500 cents.
  const fullCents = prepay.fullAmountCents ?? amountDueCents;
  const { depositCents, perPersonCents } = depositTerms(prepay, guests);
  const due = <strong>{euros(amountDueCents)}</strong>;

  // A missing discount counts as 0. A menu total without a discount then falls through to the
  // plain amount below, and only a deposit reaches the last return, with its share per person.
  if (kind === 'MENU_TOTAL' && (discountPercent ?? 0) > 0)
    return (
      <div className="booking-amount">
        <p>🎉 Paga subito e risparmia!</p>
        <p>
          <s>{euros(fullCents)}</s> → {due}
        </p>
        <p className="small soft">
          Risparmi {euros(fullCents - amountDueCents)} (−{discountPercent}%)
        </p>
      </div>
    );
  if (kind !== 'DEPOSIT') return <p className="booking-amount">{due}</p>;
  return (
    <div className="booking-amount">
      <p>
        Caparra di conferma: {due} ({euros(perPersonCents)} a persona)
      </p>
      <p className="small soft">{depositAdvanceText(euros(depositCents), 'conto finale al ristorante')}</p>
    </div>
  );
}
