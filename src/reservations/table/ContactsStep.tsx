/*
 * Collects the guest's name, phone and email in the step that sends the booking. The fields hold
 * no state of their own: typed text goes through `change` into the shared booking state and comes
 * back as the value. Submitting runs the contact checks first and calls `submit` if they pass.
 * What happens while sending, including an error or a question about a repeated booking, comes
 * back through the same `booking` object.
 */
import { ErrorNote } from '../../customer/portalNotes';
import { ExternalLink } from '../../ui/ExternalLink';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { InformativaLocaleNota } from '../../venue/InformativaLocaleNota';
import { BookingCard } from '../booking/bookingParts';
import { validateTableBookingContacts } from './tableBookingModel';
import type { TableBooking } from './useTableBooking';

/**
 * `sending.busy` disables the button, so a second click during the request doesn't send the
 * booking twice.
 */
export function ContactsStep({
  booking: { place, state, change, back, sending, submit, repeatQuestion, problem },
}: {
  booking: TableBooking;
}) {
  // The form sets `noValidate`, which turns off the browser's own checks. These rules are
  // therefore what stops a submit with bad contacts.
  const { errors, check } = useFieldErrors(validateTableBookingContacts(state));
  // A guest who ordered dishes has already had a notes field in the previous step. Both fields
  // write to `state.notes`, so showing it here too would ask twice. The same flag names the step
  // that the back button leads to.
  const choseDishes = state.menuMode === 'PRE_ORDER';
  return (
    <BookingCard
      title="I tuoi dati"
      subtitle="Inserisci i tuoi contatti per completare la prenotazione."
      back={{ label: choseDishes ? 'Menu e preferenze' : 'Gestione menu', onClick: back }}
    >
      <Form className="booking-fields" noValidate onSubmit={() => check() && submit()}>
        <TextField
          label="Nome completo *"
          placeholder="Mario Rossi"
          autoComplete="name"
          value={state.guestName}
          error={errors.name}
          onChange={(guestName) => change({ guestName })}
        />
        <TextField
          label="Telefono *"
          type="tel"
          placeholder="+39 333 1234567"
          autoComplete="tel"
          value={state.guestPhone}
          error={errors.phone}
          onChange={(guestPhone) => change({ guestPhone })}
        />
        <TextField
          label="Email *"
          type="email"
          placeholder="Riceverai il link di conferma"
          autoComplete="email"
          value={state.guestEmail}
          error={errors.email}
          onChange={(guestEmail) => change({ guestEmail })}
        />
        {!choseDishes && (
          <TextAreaField
            label="Note (allergie, occasioni, preferenze)"
            placeholder="Es. allergie, seggiolone, festeggiamento..."
            rows={3}
            value={state.notes}
            onChange={(notes) => change({ notes })}
          />
        )}
        <InformativaLocaleNota restaurantSlug={place.slug} />
        <RecaptchaNotice />
        <ErrorNote>{problem}</ErrorNote>
        {repeatQuestion}
        <button type="submit" className="button button--main button--hot" disabled={sending.busy}>
          {sending.busy ? 'Invio in corso...' : 'Conferma prenotazione'}
        </button>
      </Form>
    </BookingCard>
  );
}

const RecaptchaNotice = () => (
  <p className="xs soft">
    Questo modulo è protetto da reCAPTCHA: si applicano{' '}
    <ExternalLink href="https://policies.google.com/privacy">Privacy Policy</ExternalLink> e{' '}
    <ExternalLink href="https://policies.google.com/terms">Termini</ExternalLink> di Google.
  </p>
);
