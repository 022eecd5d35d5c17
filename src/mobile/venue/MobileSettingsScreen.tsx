/*
 * Stacks the venue's settings on one screen, fed by a single read of the venue. Payments and
 * today's hours are only shown, while all you can eat, the kiosk and the owner's WhatsApp number
 * can be changed, each through a save of its own. The hours come from a separate query, so they
 * load and fail apart from the rest. Two sections are conditional: the WhatsApp number needs the
 * venue's feature flag, and the push panel is left out in the native app.
 */
import { useQuery } from '@tanstack/react-query';
import { AdminPermissionGuard } from '../../admin/navigation/AdminPermissionGuard';
import { isNativeApp } from '../../core/native/plugins';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { CheckField, TextField } from '../../ui/fields/Field';
import { useAction } from '../../ui/writing/useAction';
import { scheduleQuery } from '../../venue/hours/hoursApi';
import type { Restaurant, TablePaymentMode } from '../../venue/restaurant';
import { freshRestaurantQuery } from '../../venue/restaurantApi';
import { missingKioskPrerequisites } from '../../venue/settings/kioskPrerequisites';
import { PushNotificationsPanel } from '../../venue/settings/PushNotificationsPanel';
import { isKioskSwitched, saveKioskSettings, saveOwnerWhatsappPhone } from '../../venue/settings/settingsApi';
import { useVenueForm } from '../../venue/useVenueForm';
import { SaveRow, VenueForm } from '../../venue/VenueForm';
import { todayOpeningHours } from '../../venue/weekSchedule';
import { hapticOutcome, IN_PLACE, withHaptics } from '../outcomes';
import { useMobileHeader } from '../mobileHeader';
import { useAyceSwitch } from './useAyceSwitch';

/** Shows the venue's current settings, and the few switches that managers change from the phone. */
export default function MobileSettingsScreen() {
  const read = useQuery(freshRestaurantQuery);
  useMobileHeader({ title: 'Impostazioni' });
  return (
    <AdminPermissionGuard>
      <AsyncView query={read} what="le impostazioni">
        {(venue) => (
          <div className="stack">
            <PaymentsToday venue={venue} />
            <HoursToday />
            <AllYouCanEat venue={venue} />
            <Kiosk venue={venue} />
            {venue.whatsappFeatureEnabled && <OwnerWhatsApp venue={venue} />}
            {!isNativeApp() && <PushNotificationsPanel />}
          </div>
        )}
      </AsyncView>
    </AdminPermissionGuard>
  );
}

/**
 * The Record type makes the compiler ask for a label as soon as a payment mode is added.
 */
const BILL_REQUEST_MODE_LABELS: Record<TablePaymentMode, string> = {
  DISABLED: 'Disattivati',
  TABLE_ONLY: 'Solo al tavolo',
  CASHIER_ONLY: 'Solo in cassa',
  CUSTOMER_CHOICE: 'Sceglie il cliente',
};

/**
 * Display only: no hook and no handler, so the section changes only with the venue.
 */
function PaymentsToday({ venue }: { venue: Restaurant }) {
  // Used only while online payments are off. An onboarded venue with payments off reads "Da
  // attivare", one that isn't onboarded reads "Non collegati"; with payments on, the row says
  // "Attivi" and this value is ignored.
  const notCollecting = venue.stripeConnectOnboarded ? 'Da attivare' : 'Non collegati';
  // A venue without a payment mode counts as DISABLED and reads "Disattivati". The titles also
  // serve as React keys, so they must differ from each other.
  const states = [
    ['Pagamenti al tavolo', BILL_REQUEST_MODE_LABELS[venue.tablePaymentMode ?? 'DISABLED']],
    ['Scontrino fiscale', venue.fiscalEnabled ? 'Attivo' : 'Non attivo'],
    ['Incassi online', venue.stripeConnectPaymentsEnabled ? 'Attivi' : notCollecting],
  ];
  return (
    <section className="form-section">
      <h2>Stato di oggi</h2>
      <ul className="records">
        {states.map(([title, value]) => (
          <li key={title} className="record">
            <span className="record__main">{title}</span>
            <span className="record__figure">{value}</span>
          </li>
        ))}
      </ul>
      <p className="help">Si configurano dal gestionale, wizard «Cassa»: qui solo lo stato.</p>
    </section>
  );
}

function HoursToday() {
  // The query hook sits inside a prop, yet runs on each render of this component as React
  // requires. Moving it into a branch or into the render function would break that.
  return (
    <section className="card form-section">
      <h2>Orario di oggi</h2>
      <AsyncView query={useQuery(scheduleQuery)} what="gli orari">
        {(schedule) => <strong className="num">{todayOpeningHours(schedule)}</strong>}
      </AsyncView>
      <p className="help">L’orario settimanale si modifica dal gestionale.</p>
    </section>
  );
}

function AllYouCanEat({ venue }: { venue: Restaurant }) {
  // Switch, price text and both kinds of error live in this hook; the section only draws them and
  // passes events on.
  const ayce = useAyceSwitch(venue);
  // Enter doesn't save by itself: it takes the focus away, and the blur saves. Saving on the key
  // as well would start savePrice twice, since leaving the field triggers it anyway. The price
  // field exists only while the switch is on.
  return (
    <section className="card form-section">
      <h2>All you can eat</h2>
      <CheckField
        role="switch"
        label="Attivo"
        checked={ayce.isOn}
        aria-checked={ayce.isOn}
        disabled={ayce.isSwitching}
        onChange={(on) => void ayce.switchTo(on)}
      />
      {ayce.isOn && (
        <TextField
          label="Prezzo a persona (€)"
          hint={ayce.awaitsPrice && 'Si attiva quando scrivi il prezzo.'}
          error={ayce.priceError}
          inputMode="decimal"
          value={ayce.priceText}
          onChange={ayce.typePrice}
          onBlur={() => void ayce.savePrice()}
          onKeyDown={({ key, currentTarget }) => key === 'Enter' && currentTarget.blur()}
        />
      )}
      <FailureLine>{ayce.error}</FailureLine>
    </section>
  );
}

function Kiosk({ venue }: { venue: Restaurant }) {
  // The strict comparison turns a missing value into false, so that checked and aria-checked
  // always get a real boolean.
  const isOn = venue.kioskEnabled === true;
  const missing = missingKioskPrerequisites(venue);
  // No closing callback is passed, as there is no sheet to close. isDone comes after the spread,
  // so it wins over a key of that name from hapticOutcome.
  const switching = useAction(saveKioskSettings, {
    ...hapticOutcome('Il kiosk non è stato aggiornato.'),
    isDone: isKioskSwitched,
  });
  // The switch shows the venue's value and not the tapped one, so it moves once the venue itself
  // has changed. The help text appears only when the kiosk is on: two missing prerequisites, A and
  // B, give "Per ora non prende ordini: A; B.", and none gives the hint about dishes.
  return (
    <section className="card form-section">
      <h2>Kiosk e monitor ordini</h2>
      <div>
        <CheckField
          role="switch"
          label="Modalità kiosk attiva"
          hint="Accende anche il monitor ordini."
          checked={isOn}
          aria-checked={isOn}
          disabled={switching.busy}
          onChange={(on) => void switching.run(on)}
        />
      </div>
      {isOn && (
        <p className="help">
          {missing.length > 0
            ? `Per ora non prende ordini: ${missing.join('; ')}.`
            : 'Si ordinano solo i piatti che segni per il kiosk, nel Listino o in un menù.'}
        </p>
      )}
      <FailureLine>{switching.error}</FailureLine>
    </section>
  );
}

/**
 * Mounted only for venues with the WhatsApp feature, so its form state doesn't exist for the
 * others.
 */
function OwnerWhatsApp({ venue }: { venue: Restaurant }) {
  const { form, change, save, busy, error, isSaved } = useVenueForm(venue, {
    // A missing number falls back to a string, which keeps the input controlled from the first
    // render.
    toForm: ({ ownerWhatsappPhone }) => ({ phone: ownerWhatsappPhone ?? '' }),
    // The number is passed on as the form holds it; nothing in this section checks or reshapes it.
    save: ({ phone }) => saveOwnerWhatsappPhone(phone),
    failed: 'Salvataggio non riuscito.',
    ...IN_PLACE,
    savedForMs: 2_000,
  });
  // The promise is returned to VenueForm, unlike in the switches above, which drop theirs with
  // void.
  return (
    <section className="card form-section">
      <h2>WhatsApp del titolare</h2>
      <VenueForm onSave={() => withHaptics(save())}>
        <TextField
          label="Numero (con prefisso internazionale)"
          type="tel"
          placeholder="+39 333 1234567"
          value={form.phone}
          onChange={(phone) => change({ phone })}
        />
        <SaveRow
          label={busy ? 'Salvataggio…' : 'Salva numero'}
          disabled={busy}
          saved={isSaved && 'Salvato!'}
          error={error}
        />
      </VenueForm>
    </section>
  );
}
