/*
 * Shows the price of the selected umbrella, collects the guest's details and payment choices, and
 * hands the umbrella to the booking hook. The form keeps no values of its own: the fields read
 * from the hook and write back to it, and the hook derives the amounts from them. The deposit and
 * the payment terms are shown according to these amounts, and the button names what is to be paid
 * now.
 */
import { displayEuroCents } from '../../core/text/money';
import { checkoutEmailProblem } from '../../ordering/bill/tableCheckoutModel';
import { TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { NumberField } from '../../ui/fields/NumberField';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { scrollAndFocus } from '../../ui/scrollAndFocus';
import { InformativaLocaleNota } from '../../venue/InformativaLocaleNota';
import { DEPOSIT_HOLDS_PLACE_TEXT, umbrellaDepositAdvanceText } from '../booking/advancePayment';
import { HowMuchNow } from '../booking/HowMuchNow';
import { PaymentChoices } from '../booking/PaymentChoices';
import { daysText, type BeachAmounts, type PublicUmbrella } from './beachBookingModel';
import type { BeachBooking } from './useBeachBooking';

/** The form is below a map that may be several screens long. */
const showForm = (element: HTMLElement | null) => void (element && scrollAndFocus(element, 'center'));

/**
 * Returns false for a filled field, so another check can follow with ||. Spaces alone count as
 * empty.
 */
const missing = (text: string) => !text.trim() && 'Compila nome, telefono ed email';

/** Asks for the guest's details, and how they want to pay for the selected umbrella. */
export function UmbrellaForm({ booking, umbrella }: { booking: BeachBooking; umbrella: PublicUmbrella }) {
  // The fields go by isLocked, but the payment choices and the button by busy. After a booking
  // whose payment didn't go through, the details are thus fixed while the guest can still press
  // the button, and submit then repeats just the payment.
  const { search, guest, changeGuest, amounts, choices, busy } = booking;
  const { number, rowLabel, priceCents, lettiniCount } = umbrella;
  const { errors, check } = useFieldErrors({
    name: missing(guest.name),
    phone: missing(guest.phone),
    email: missing(guest.email) || checkoutEmailProblem(guest.email, false),
  });
  // Goes by the amount to pay now, not by the price: an umbrella that is paid at the beach gets
  // the text without an amount.
  const action =
    choices.toPayCents > 0
      ? `Prenota e paga ${displayEuroCents(choices.toPayCents)}`
      : `Prenota ombrellone ${number}`;

  // The checks run from left to right, so the payment choices are checked once the guest's details
  // are in order, and nothing is sent before both pass. The key on the first paragraph makes React
  // mount it again for another umbrella, which scrolls the guest back to the form. The fields
  // aren't under that key, so they stay mounted.
  return (
    <Form
      className="card booking-card"
      noValidate
      onSubmit={() => check() && choices.check() && booking.submit(umbrella)}
    >
      <p key={umbrella.id} ref={showForm} tabIndex={-1}>
        Ombrellone <b>{number}</b>
        {rowLabel && ` · Fila ${rowLabel}`} ·{' '}
        {priceCents > 0 ? (
          <>
            <span className="num">{displayEuroCents(priceCents)}/giorno</span> × {daysText(search.days)} ={' '}
            <b className="num">{displayEuroCents(amounts.totalCents)}</b>
          </>
        ) : (
          'il prezzo te lo dice lo stabilimento'
        )}
      </p>
      <fieldset className="booking-fields" disabled={booking.isLocked}>
        {lettiniCount > 0 && (
          <NumberField
            label={`Lettini (max ${lettiniCount})`}
            value={search.lettini}
            onChange={search.setLettini}
          />
        )}
        <TextField
          label="Nome e cognome"
          autoComplete="name"
          value={guest.name}
          error={errors.name}
          onChange={(name) => changeGuest({ name })}
        />
        <TextField
          label="Telefono"
          type="tel"
          autoComplete="tel"
          value={guest.phone}
          error={errors.phone}
          onChange={(phone) => changeGuest({ phone })}
        />
        <TextField
          label="Email *"
          type="email"
          autoComplete="email"
          placeholder="Ci arriva l'esito della prenotazione"
          value={guest.email}
          error={errors.email}
          onChange={(email) => changeGuest({ email })}
        />
        {amounts.depositCents > 0 && <DepositNote amounts={amounts} days={search.days} />}
        {(priceCents > 0 || amounts.isBlocked) && (
          <PaymentTerms amounts={amounts} onChange={booking.setWantsAllNow} />
        )}
      </fieldset>
      <PaymentChoices choices={choices} disabled={busy} />
      <InformativaLocaleNota restaurantSlug={booking.slug} />
      <FailureLine>{booking.doubt}</FailureLine>
      {booking.repeatQuestion}
      <button
        type="submit"
        className="button button--main button--hot booking-next"
        disabled={busy || amounts.isBlocked}
      >
        {busy ? 'Invio…' : action}
      </button>
    </Form>
  );
}

/**
 * The daily amount is calculated back from the total: 3000 cents for 3 days are shown as 1000 a
 * day. That doesn't work for a capped deposit. If 3000 is capped to a price of 2400, the division
 * gives 800, which isn't the club's rate, so the text refers to the price of the period instead.
 */
const DepositNote = ({ amounts, days }: { amounts: BeachAmounts; days: number }) => (
  <div className="booking-amount">
    <p>
      Caparra: <strong>{displayEuroCents(amounts.depositCents)}</strong> (
      {amounts.isDepositCapped
        ? "il prezzo dell'intero periodo"
        : `${displayEuroCents(amounts.depositCents / days)} per ombrellone al giorno × ${daysText(days)}`}
      )
    </p>
    <p className="small soft">
      {umbrellaDepositAdvanceText(displayEuroCents(amounts.depositCents))} {DEPOSIT_HOLDS_PLACE_TEXT}
    </p>
  </div>
);

const WORDING = {
  onsite: 'in spiaggia',
  nothingLeft: 'Paghi ora l’intero periodo: in spiaggia non resta nulla da saldare.',
};

/**
 * The order of the cases matters. A blocked booking doesn't allow payment at the beach either, so
 * if it weren't handled first, the guest would be told to pay online.
 */
function PaymentTerms({ amounts, onChange }: { amounts: BeachAmounts; onChange: (allNow: boolean) => void }) {
  const { isBlocked, mayPayOnsite, isOnline, depositCents, totalCents, payFull } = amounts;
  // Can also be true without a published price, if the club asks for a deposit. The form therefore
  // shows these terms for a price of 0 too.
  if (isBlocked)
    return (
      <p className="notice notice--danger" role="alert">
        Questo lido accetta solo il pagamento online, che in questo momento non è disponibile: la prenotazione
        online non si può completare. Contatta direttamente lo stabilimento.
      </p>
    );
  if (!mayPayOnsite)
    return (
      <p className="small">
        Questo lido accetta solo il pagamento online: si paga adesso l’intero periodo (
        {displayEuroCents(totalCents)}).
      </p>
    );
  // With a deposit as high as the price, paying the deposit or everything comes to the same
  // amount, so there is nothing to choose.
  if (depositCents > 0 && depositCents === totalCents) return <p className="small">{WORDING.nothingLeft}</p>;
  // Shows nothing if online payment is unavailable, because then nothing is due now.
  return (
    isOnline && (
      <HowMuchNow
        wording={WORDING}
        depositCents={depositCents}
        totalCents={totalCents}
        payFull={payFull}
        onChange={onChange}
      />
    )
  );
}
