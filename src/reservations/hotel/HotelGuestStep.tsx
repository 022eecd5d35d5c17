/*
 * Shows the guest step of a room booking: a summary of the stay with its price, and a form for
 * name, email and phone. What the guest types is kept in `booking`, while this component only
 * remembers which fields were left. Submitting first checks the contacts, then either moves on to
 * the payment step or sends the booking, depending on the amounts. The summary and form stay
 * visible if the price can't be loaded.
 */
import { useState } from 'react';
import { displayEuroCents } from '../../core/text/money';
import { pluralize } from '../../core/text/values';
import { LoadFailure } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { InformativaLocaleNota } from '../../venue/InformativaLocaleNota';
import { BookingCard, BookingSummary } from '../booking/bookingParts';
import { bandGuestsSummary } from './guestBands';
import type { HotelAmounts } from './hotelBookingAmounts';
import { adultsText, nightsSuffix, stayRows, totalOrOnRequest } from './hotelTexts';
import { guestProblems, type RoomOffer } from './roomBookingModel';
import type { RoomBooking } from './useRoomBooking';
import type { RoomSearch } from './useRoomSearch';

/**
 * Uses the counts by age band if the venue has bands, otherwise the plain ones. Children are
 * mentioned only if there are some, so two adults alone get no "+ 0" at the end.
 */
function guestsText({ usaFasce, bands, counts, adults, children }: RoomSearch['party']): string {
  if (usaFasce) return bandGuestsSummary(bands, counts);
  return adultsText(adults) + (children > 0 ? ` + ${pluralize(children, 'bambino', 'bambini')}` : '');
}

/**
 * Builds the price rows of the summary, which appear in the order of the keys. A condition that
 * fails spreads `false` or `undefined`, which adds no row. With no guest supplement and no tourist
 * tax, only "Totale" is left.
 */
function moneyRows({ quote, isReckoning }: RoomBooking, amounts: HotelAmounts) {
  const { supplementoOspitiCents, totaleNotoCents, nottiSoggiorno, tassaSoggiornoTotaleCents } = amounts;
  // The number of nights is added only to a known total, since it would make no sense after the
  // text that replaces a missing price.
  const total =
    totalOrOnRequest(totaleNotoCents) + (totaleNotoCents === undefined ? '' : nightsSuffix(nottiSoggiorno));
  // The room price and the supplement are listed only together, when there is a quote and the
  // supplement is above zero. With a supplement of 0, the room price would just repeat the total.
  // While a new quote is being reckoned, dots replace the total, so that an outdated price isn't
  // shown.
  return {
    ...(quote &&
      supplementoOspitiCents > 0 && {
        'Solo camera': displayEuroCents(quote.roomTotalCents),
        'Supplemento ospiti': displayEuroCents(supplementoOspitiCents),
      }),
    Totale: isReckoning ? '…' : total,
    // The payment step shows this tax. Without that step, it would come as a surprise at check-out.
    ...(!amounts.serveStepPagamento &&
      tassaSoggiornoTotaleCents > 0 && {
        'Tassa di soggiorno': `${displayEuroCents(tassaSoggiornoTotaleCents)}, a parte: si paga in struttura`,
      }),
  };
}

/**
 * Known amounts take precedence over a failed refresh of the terms: the failure message appears
 * only if there are no amounts at all. Until they arrive the total shows dots, and after a failure
 * without amounts the row is left out. While the booking is being sent, the back button disappears
 * and the fields are locked.
 */
export function HotelGuestStep({ booking, room }: { booking: RoomBooking; room: RoomOffer }) {
  const { search, guest, changeGuest, terms, amounts, busy, isReckoning } = booking;
  // An email or phone problem is shown once the guest has left that field, without waiting for a
  // submit. The name has no such flag, so its problem appears only through `errors`.
  const [touched, setTouched] = useState({ email: false, phone: false });
  // Worked out again on each render, so a message shown for a touched field goes away as soon as
  // its value is valid.
  const problems = guestProblems(guest);
  const { errors, check } = useFieldErrors(problems);

  return (
    <BookingCard
      title="I tuoi dati"
      back={busy ? undefined : { label: 'Torna alle camere', onClick: () => search.backTo('rooms') }}
    >
      <BookingSummary
        rows={{
          Camera: room.roomTypeName,
          ...stayRows(search.dates),
          Ospiti: guestsText(search.party),
          ...(amounts ? moneyRows(booking, amounts) : !terms.isError && { Totale: '…' }),
        }}
      />
      {terms.isError && !amounts && (
        <LoadFailure
          message="Non riusciamo a caricare il prezzo e le modalità di pagamento: potrai prenotare appena ci saranno. Quello che hai scritto resta qui."
          onRetry={() => void terms.refetch()}
        />
      )}
      {booking.quoteFailed && (
        <p className="notice notice--warning">
          Non siamo riusciti a calcolare il totale adesso: te lo confermerà la struttura. Puoi comunque
          procedere con la prenotazione.
        </p>
      )}
      <Form
        className="stack"
        noValidate
        onSubmit={() => {
          // The form has `noValidate`, so the browser doesn't block the submit and this check has
          // to. If it fails, the faulty field is marked and nothing is sent.
          if (!check()) return;
          // With a payment step ahead, nothing is sent yet: the guest only moves on to it.
          if (amounts?.serveStepPagamento) search.goTo('payment');
          else booking.submitBooking();
        }}
      >
        <fieldset className="booking-fields" disabled={busy}>
          <TextField
            label="Nome e cognome *"
            placeholder="Mario Rossi"
            autoComplete="name"
            error={errors.name}
            value={guest.name}
            onChange={(name) => changeGuest({ name })}
          />
          <TextField
            label="Email *"
            type="email"
            placeholder="mario@esempio.it"
            autoComplete="email"
            hint="Obbligatoria: la usiamo per inviarti la conferma della prenotazione."
            error={errors.email ?? (touched.email && problems.email)}
            value={guest.email}
            onChange={(email) => changeGuest({ email })}
            onBlur={() => setTouched({ ...touched, email: true })}
          />
          <TextField
            label="Telefono *"
            type="tel"
            placeholder="+39 333 1234567"
            autoComplete="tel"
            hint="Obbligatorio: la struttura ti chiama a questo numero per confermare la prenotazione."
            error={errors.phone ?? (touched.phone && problems.phone)}
            value={guest.phone}
            onChange={(phone) => changeGuest({ phone })}
            onBlur={() => setTouched({ ...touched, phone: true })}
          />
        </fieldset>
        {amounts && !amounts.serveStepPagamento && (
          <p className="small">
            Questa prenotazione non prevede alcun pagamento online: sarà la struttura a chiamarti per
            confermarla.
          </p>
        )}
        <InformativaLocaleNota restaurantSlug={booking.slug} />
        <FailureLine>{booking.error}</FailureLine>
        {booking.repeatQuestion}
        <button type="submit" className="button button--main button--hot" disabled={busy || isReckoning}>
          {busy ? 'Invio in corso…' : 'Conferma prenotazione'}
        </button>
      </Form>
    </BookingCard>
  );
}
