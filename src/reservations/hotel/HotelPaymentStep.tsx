import { formatEuroCents } from '../../core/text/money';
import { TOURIST_TAX_NOTE } from '../../hotel/taxes/touristTax';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { FailureLine } from '../../venue/VenueForm';
import { DEPOSIT_HOLDS_PLACE_TEXT, depositAdvanceText } from '../booking/advancePayment';
import { BookingCard } from '../booking/bookingParts';
import { PaymentChoices } from '../booking/PaymentChoices';
import { adultsText, nightsText, totalOrOnRequest } from './hotelTexts';
import type { HotelAmounts } from './roomBookingModel';
import type { RoomBooking } from './useRoomBooking';

export function HotelPaymentStep({ booking }: { booking: RoomBooking }) {
  const { search, amounts, quote, choices, busy } = booking;
  const deposit = formatEuroCents(amounts.caparraCents);
  const action =
    choices.toPayCents > 0
      ? `Conferma e paga ${formatEuroCents(choices.toPayCents)}`
      : 'Conferma prenotazione';
  return (
    <BookingCard
      title="Pagamento"
      back={busy ? undefined : { label: 'Torna ai dati', onClick: () => search.setStep('guest') }}
    >
      <div className="booking-amount">
        <p>
          Soggiorno: <strong>{totalOrOnRequest(amounts.totaleNotoCents)}</strong>
        </p>
        {quote?.guestSupplementCents ? (
          <p className="small soft">
            Camera {formatEuroCents(quote.roomTotalCents)} + supplemento ospiti{' '}
            {formatEuroCents(quote.guestSupplementCents)}
          </p>
        ) : null}
        {booking.quoteFailed && (
          <p className="small">
            Il totale del soggiorno te lo confermerà la struttura: non siamo riusciti a calcolarlo adesso.
          </p>
        )}
      </div>
      {amounts.caparraCents > 0 && (
        <div className="booking-amount">
          <p>
            Caparra: <strong>{deposit}</strong> (per camera, una tantum)
          </p>
          <p className="small soft">
            {depositAdvanceText(deposit, 'saldo in struttura')} {DEPOSIT_HOLDS_PLACE_TEXT}
          </p>
        </div>
      )}
      {amounts.tassaSoggiornoTotaleCents > 0 && <TaxNote amounts={amounts} adults={search.party.adults} />}
      <HowMuchNow booking={booking} />
      <PaymentChoices choices={choices} disabled={busy} formatAmount={formatEuroCents} />
      {amounts.senzaPagamentoOnline && (
        <p className="small">
          Non paghi nulla adesso: sarà la struttura a chiamarti per confermare la prenotazione.
        </p>
      )}
      <FailureLine>{booking.error}</FailureLine>
      {/* It may stand where the button of the step before stood: the second half of a double tap books nothing. */}
      <button
        type="button"
        className="button button--main button--hot booking-next"
        disabled={busy}
        onClick={({ detail }) => detail < 2 && booking.submitBooking()}
      >
        {busy ? 'Conferma in corso…' : action}
      </button>
    </BookingCard>
  );
}

function TaxNote({ amounts, adults }: { amounts: HotelAmounts; adults: number }) {
  const { nottiTassateSoggiorno: taxed, nottiSoggiorno: nights } = amounts;
  return (
    <div className="booking-amount">
      <p>
        Tassa di soggiorno: <strong>{formatEuroCents(amounts.tassaSoggiornoTotaleCents)}</strong> (
        {adultsText(adults)} × {nightsText(taxed)})
      </p>
      <p className="small soft">
        {taxed < nights &&
          `Il tuo Comune non la applica su tutte le notti del soggiorno: si paga su ${nightsText(taxed)} su ${nights}. `}
        {amounts.tassaDovutaOra > 0
          ? 'La paghi adesso insieme al soggiorno: al check-in non ti verrà richiesta.'
          : 'Si paga in struttura: non è compresa nell’importo che versi adesso.'}{' '}
        {TOURIST_TAX_NOTE}
      </p>
    </div>
  );
}

function whatRemains({ pagaTutto, totaleNotoCents, dovutoOraCameraCents }: HotelAmounts): string {
  if (pagaTutto) return 'Paghi ora l’intero soggiorno: al check-in non resta nulla da saldare.';
  if (totaleNotoCents === undefined)
    return 'Il resto si salda in struttura, sull’importo che ti confermerà la struttura.';
  const rest = totaleNotoCents - dovutoOraCameraCents;
  if (rest > 0) return `Il resto (${formatEuroCents(rest)}) si salda in struttura.`;
  return dovutoOraCameraCents > 0 ? '' : 'Nessun pagamento online: salderai tutto in struttura.';
}

function HowMuchNow({ booking: { amounts, setPayFull, busy } }: { booking: RoomBooking }) {
  const { caparraCents, totaleNotoCents } = amounts;
  const total = totalOrOnRequest(totaleNotoCents);
  if (!amounts.puoSaldareInStruttura)
    return (
      <p className="small">
        Questa struttura accetta solo il pagamento online: si salda adesso l’intero soggiorno ({total}).
      </p>
    );
  if (!amounts.incassoOnlineDisponibile) return null;
  const least = {
    value: 'least',
    label:
      caparraCents > 0
        ? `Solo la caparra — ${formatEuroCents(caparraCents)}`
        : 'Niente adesso, pago in struttura',
  };
  return (
    <>
      <ChoiceGroup
        label="Quanto vuoi pagare adesso?"
        options={
          totaleNotoCents === undefined ? [least] : [least, { value: 'all', label: `Tutto ora — ${total}` }]
        }
        value={amounts.pagaTutto ? 'all' : 'least'}
        disabled={busy}
        onChange={(value) => setPayFull(value === 'all')}
      />
      <p className="small soft">{whatRemains(amounts)}</p>
    </>
  );
}
