/*
 * Lets the owner switch on push notifications for the current device and enter a WhatsApp number,
 * each in a component with its own data. Neither passes anything to the wizard, from which only
 * the categories are read, for the wording. The number is loaded into a form, stripped of
 * separators, validated and saved, by the button or on leaving the field. An invalid number also
 * marks the input itself as invalid, which is how the surrounding set-up notices it.
 */
import { validateWhatsappNumber } from '../../reservations/settings/reservationConfig';
import {
  reservationConfigQuery,
  saveReservationConfig,
} from '../../reservations/settings/reservationConfigApi';
import { toast } from '../../ui/notices';
import { AsyncView } from '../../ui/reading/AsyncView';
import { TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import { eachNewOrderOrBookingPhrase, newOrdersOrBookingsPhrase } from '../../venue/businessVerticals';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { NOTIFICATIONS_BLOCKED, usePushSubscription } from '../../venue/settings/usePushSubscription';
import type { StepProps } from '../steps/stepProps';
import '../../styles/onboarding/steps.css';

/** Both settings are saved immediately. */
export default function NotificationsStepForm({ wizard: { categories } }: StepProps<'NOTIFICATIONS'>) {
  return (
    <>
      <section className="form-section">
        <h3>🔔 Notifiche push ({newOrdersOrBookingsPhrase(categories)})</h3>
        <p className="small">Ricevi un avviso sul dispositivo a {eachNewOrderOrBookingPhrase(categories)}.</p>
        <PushOnThisDevice />
      </section>
      <section className="form-section">
        <h3>💬 WhatsApp (clienti)</h3>
        <p className="small">
          Imposta il numero WhatsApp per comunicare con i clienti (es. conferme prenotazione).
        </p>
        <WhatsappNumber />
      </section>
      <p className="help">
        Premi <strong>«Continua»</strong> per proseguire.
      </p>
    </>
  );
}

function PushOnThisDevice() {
  const { isSupported, needsHomeScreen, isSubscribed, isBlocked, loading, subscribe } = usePushSubscription();

  async function activate(): Promise<void> {
    // Any outcome other than these two shows no toast. If notifications are blocked, the text
    // below the button explains it instead.
    const outcome = await subscribe();
    if (outcome === 'done') toast.success('Notifiche push attivate.');
    if (outcome === 'failed')
      toast.error('Non è stato possibile attivare le notifiche push. Riprova dal pannello.');
  }

  // Support is checked first, because a device without it has no use for the button. The button is
  // left for devices that could subscribe but haven't.
  if (!isSupported)
    return (
      <p className="notice notice--warning">
        Questo dispositivo/browser non supporta le notifiche push. Potrai attivarle da un altro dispositivo
        {needsHomeScreen ? ', o da questo in Impostazioni: lì trovi come si fa su iOS.' : '.'}
      </p>
    );
  if (isSubscribed)
    return (
      <p className="notice notice--success" role="status">
        ✅ Notifiche push attive su questo dispositivo.
      </p>
    );
  return (
    <div>
      <button
        type="button"
        className="button button--line"
        disabled={loading}
        onClick={() => void activate()}
      >
        {loading ? 'Attivazione…' : '🔔 Attiva le notifiche push'}
      </button>
      {isBlocked && <p className="help">{NOTIFICATIONS_BLOCKED}</p>}
    </div>
  );
}

/**
 * Removes spaces, parentheses, dots and hyphens but keeps the plus sign: "+39 333 1234567" becomes
 * "+393331234567".
 */
const withoutBlanks = (typed: string) => typed.replace(/[\s().-]/g, '');

/** Also saved when the field loses the focus, because many people type the number and continue. */
function WhatsappNumber() {
  // The notice below needs an explicit `false`, so it doesn't flash up while the venue is still
  // loading.
  const { data: venue } = useRestaurantMe();
  const { read, form, change, save, busy, dirty } = useRecordForm({
    query: reservationConfigQuery,
    toForm: ({ whatsappNumber }) => ({ whatsappNumber }),
    // The number is stored as part of the whole reservation configuration, so the other settings
    // are sent along as they were read. The separators are removed only here, and the field keeps
    // what was typed until then.
    save: ({ whatsappNumber }, config) =>
      saveReservationConfig({ ...config, whatsappNumber: withoutBlanks(whatsappNumber) }),
    failed: 'Non è stato possibile salvare il numero WhatsApp.',
    done: 'Numero WhatsApp salvato.',
  });
  const number = withoutBlanks(form?.whatsappNumber ?? '');
  // Validates the number in the form in which it would be saved. An empty one is no problem, so
  // the owner can clear a stored number.
  const problem = number !== '' && validateWhatsappNumber(number);
  const { errors, check } = useFieldErrors({ number: problem });

  // The `ref` function below is new on each render, so React calls it again and the input's
  // validity follows the typed text; an empty string clears it. React can also call it with null,
  // hence the `?.`. Because of `dirty`, an invalid number that was already stored doesn't block
  // the set-up until it is edited. `noValidate` keeps the browser from stopping the submission
  // itself, so that `check` can run.
  return (
    <>
      {venue?.whatsappFeatureEnabled === false && (
        <p className="notice notice--warning">
          Il canale WhatsApp non è ancora attivo per il tuo locale: puoi comunque salvare il numero, lo
          useremo appena disponibile.
        </p>
      )}
      <AsyncView query={{ ...read, data: form }} what="il numero WhatsApp">
        {({ whatsappNumber }) => (
          <Form className="setup-inset" noValidate onSubmit={() => check() && save()}>
            <TextField
              label="Numero WhatsApp"
              type="tel"
              // Stops the set-up from continuing without the number if it is invalid.
              ref={(input) => input?.setCustomValidity((dirty && problem) || '')}
              onBlur={() => dirty && !problem && void save()}
              placeholder="+39 333 1234567"
              error={errors.number}
              disabled={busy}
              value={whatsappNumber}
              onChange={(typed) => change({ whatsappNumber: typed })}
            />
            <button type="submit" className="button button--line" disabled={busy}>
              {busy ? 'Salvataggio…' : '💾 Salva numero WhatsApp'}
            </button>
          </Form>
        )}
      </AsyncView>
    </>
  );
}
