/*
 * Shows the payment step of a room booking: the price of the stay, the deposit, the tourist tax,
 * the choice of how much to pay now, and the button that submits. The figures come ready in
 * `amounts`, and the parts below only pick the sentences that fit them. `booking` holds the state
 * that can change: its quote, its payment choices, its error and whether a request is running. A
 * change of the guest's choice goes back through `changeGuest`.
 */
import { displayEuroCents } from '../../core/text/money';
import { TOURIST_TAX_NOTE } from '../../hotel/taxes/touristTax';
import { FailureLine } from '../../ui/reading/FailureLine';
import { DEPOSIT_HOLDS_PLACE_TEXT, depositAdvanceText } from '../booking/advancePayment';
import { BookingCard } from '../booking/bookingParts';
import { HowMuchNow } from '../booking/HowMuchNow';
import { PaymentChoices } from '../booking/PaymentChoices';
import type { HotelAmounts } from './hotelBookingAmounts';
import { adultsText, nightsText, totalOrOnRequest } from './hotelTexts';
import type { RoomBooking } from './useRoomBooking';

interface StepProps {
  booking: RoomBooking;
  amounts: HotelAmounts;
}

export function HotelPaymentStep({ booking, amounts }: StepProps) {
  const { search, choices, busy } = booking;
  // A label without a sum doesn't prove that nothing is due. With `dovutoOraIgnoto`, the amounts
  // carry 0 for a payment that the server has yet to price.
  const action =
    choices.toPayCents > 0
      ? `Conferma e paga ${displayEuroCents(choices.toPayCents)}`
      : 'Conferma prenotazione';
  // `busy` locks the step as a whole: the way back disappears, and the choices and the button are
  // disabled, so the guest can't edit the booking or submit it twice while it is being sent.
  return (
    <BookingCard
      title="Pagamento"
      back={busy ? undefined : { label: 'Torna ai dati', onClick: () => search.backTo('guest') }}
    >
      <div className="booking-amount">
        <StaySum booking={booking} amounts={amounts} />
        {amounts.caparraCents > 0 && <DepositNote deposit={displayEuroCents(amounts.caparraCents)} />}
        {amounts.tassaSoggiornoTotaleCents > 0 && <TaxNote amounts={amounts} />}
      </div>
      <PaymentTerms booking={booking} amounts={amounts} />
      <PaymentChoices choices={choices} disabled={busy} formatAmount={displayEuroCents} />
      {amounts.senzaPagamentoOnline && (
        <p className="small">
          Non paghi nulla adesso: sarà la struttura a chiamarti per confermare la prenotazione.
        </p>
      )}
      <FailureLine>{booking.error}</FailureLine>
      {booking.repeatQuestion}
      <button
        type="button"
        className="button button--main button--hot booking-next"
        disabled={busy}
        onClick={booking.submitBooking}
      >
        {busy ? 'Conferma in corso…' : action}
      </button>
    </BookingCard>
  );
}

/**
 * The split into room and supplement needs a quote, and the supplement is 0 without one. With age
 * bands and no quote, the total is undefined and becomes "Totale su richiesta".
 */
const StaySum = ({ booking: { quote, quoteFailed }, amounts }: StepProps) => (
  <>
    <p>
      Soggiorno: <strong>{totalOrOnRequest(amounts.totaleNotoCents)}</strong>
    </p>
    {quote && amounts.supplementoOspitiCents > 0 && (
      <p className="small soft">
        Camera {displayEuroCents(quote.roomTotalCents)} + supplemento ospiti{' '}
        {displayEuroCents(amounts.supplementoOspitiCents)}
      </p>
    )}
    {quoteFailed && (
      <p className="small">
        Il totale del soggiorno te lo confermerà la struttura: non siamo riusciti a calcolarlo adesso.
      </p>
    )}
  </>
);

const DepositNote = ({ deposit }: { deposit: string }) => (
  <>
    <p>
      Caparra: <strong>{deposit}</strong> (per camera, una tantum)
    </p>
    <p className="small soft">
      {depositAdvanceText(deposit, 'saldo in struttura')} {DEPOSIT_HOLDS_PLACE_TEXT}
    </p>
  </>
);

/**
 * `dovutoOraIgnoto` has to count as paying now. `tassaDovutaOra` is 0 in that case, because it
 * depends on a known room amount, and the guest would otherwise read that the tax is paid at the
 * hotel.
 */
function TaxNote({ amounts }: { amounts: HotelAmounts }) {
  // Fewer nights can be taxed than are booked, due to the hotel's cap or tax periods. With 3 taxed
  // nights out of 5, the extra sentence explains the difference.
  const { nottiTassateSoggiorno: taxed, nottiSoggiorno: nights } = amounts;
  return (
    <>
      <p>
        Tassa di soggiorno: <strong>{displayEuroCents(amounts.tassaSoggiornoTotaleCents)}</strong> (
        {adultsText(amounts.adultiEffettivi)} × {nightsText(taxed)})
      </p>
      <p className="small soft">
        {taxed < nights &&
          `Il tuo Comune non la applica su tutte le notti del soggiorno: si paga su ${nightsText(taxed)} su ${nights}. `}
        {amounts.tassaDovutaOra > 0 || amounts.dovutoOraIgnoto
          ? 'La paghi adesso insieme al soggiorno: al check-in non ti verrà richiesta.'
          : "Si paga in struttura: non è compresa nell'importo che versi adesso."}{' '}
        {TOURIST_TAX_NOTE}
      </p>
    </>
  );
}

const WORDING = {
  onsite: 'in struttura',
  nothingLeft: 'Paghi ora l’intero soggiorno: al check-in non resta nulla da saldare.',
};

/**
 * A hotel without online payments has `puoSaldareInStruttura` set, so it skips the first branch
 * and gets no terms at all.
 */
function PaymentTerms({ booking: { changeGuest, busy }, amounts }: StepProps) {
  if (!amounts.puoSaldareInStruttura)
    return (
      <p className="small">
        Questa struttura accetta solo il pagamento online: si salda adesso l’intero soggiorno (
        {totalOrOnRequest(amounts.totaleNotoCents)}).
      </p>
    );
  // The selected option follows `pagaTutto`, not the guest's raw `payFull`: while the total is
  // unknown, a wish to pay in full has no effect if paying at the hotel is possible.
  return (
    amounts.incassoOnlineDisponibile && (
      <HowMuchNow
        wording={WORDING}
        depositCents={amounts.caparraCents}
        totalCents={amounts.totaleNotoCents}
        payFull={amounts.pagaTutto}
        disabled={busy}
        onChange={(payFull) => changeGuest({ payFull })}
      />
    )
  );
}
