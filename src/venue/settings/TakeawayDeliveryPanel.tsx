/*
 * Edits how the venue offers takeaway and delivery, in one form that is saved as a whole. The
 * stored settings become text through toDeliveryForm, the fields change that text, and
 * toDeliverySettings turns it back into numbers on saving. The bands are checked on each render,
 * and a save goes ahead only if check allows it. Both services stay locked until payment at the
 * table is configured.
 */
import { usePlatformPayments } from '../../cassa/online/platformPayments';
import { CheckField } from '../../ui/fields/Field';
import { NumberTextField } from '../../ui/fields/NumberField';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import type { Restaurant } from '../restaurant';
import { useVenueForm } from '../useVenueForm';
import { SaveRow, VenueForm } from '../VenueForm';
import { DeliveryBands } from './DeliveryBands';
import {
  findDeliveryBandProblem,
  toDeliveryForm,
  toDeliverySettings,
  type DeliveryForm,
} from './deliveryModel';
import { tableServiceConfigured } from './kioskPrerequisites';
import { saveDeliverySettings } from './settingsApi';
import { SettingsPanel } from './SettingsPanel';

/**
 * The fields of the form that hold a number as text. A new text field joins by itself, but a field
 * of another type must be excluded here, because BindNumber promises a string value.
 */
type NumberName = Exclude<keyof DeliveryForm, 'takeawayEnabled' | 'deliveryEnabled' | 'bands'>;
/**
 * Gives the field groups below a value and a setter by name, without handing them the whole form.
 */
type BindNumber = (name: NumberName) => { value: string; onChange: (text: string) => void };

export function TakeawayDeliveryPanel({ venue }: { venue: Restaurant }) {
  const { form, change, save, busy, isSaved } = useVenueForm(venue, {
    toForm: toDeliveryForm,
    // The typed text is converted only at this point, so half-typed numbers can stay in the form.
    save: (typed) => saveDeliverySettings(toDeliverySettings(typed)),
    failed: 'Errore nel salvataggio delle impostazioni delivery',
    done: 'Impostazioni delivery salvate',
  });
  // Follows the typed bands on each render, but the message reaches the rows only when
  // errors.bands is set.
  const bandProblem = findDeliveryBandProblem(form.bands);
  const { errors, check } = useFieldErrors({ bands: bandProblem?.message });

  // Strict, so a missing flag counts as unavailable.
  const isDeliveryAvailable = venue.deliveryFeatureEnabled === true;
  // The stored deliveryEnabled can be true although the feature is off for the venue. Both must
  // hold before the delivery fields and the status count it.
  const delivers = isDeliveryAvailable && form.deliveryEnabled;
  // Based on the form rather than the venue, so the badge changes with the switches, before
  // anything is saved.
  const offersAny = form.takeawayEnabled || delivers;
  // Disables both switches and the save button; the warning above the form names the missing step.
  const isLocked = !tableServiceConfigured(venue);
  // For example, bind('radiusKm') returns the text of form.radiusKm and a setter that changes that
  // field alone.
  const bind: BindNumber = (name) => ({
    value: form[name],
    // The computed key is what lets one function serve all number fields.
    onChange: (text) => change({ [name]: text }),
  });

  // Runs in both directions of the switch. With stored bands of 3 and 5 km and the second retyped
  // as 3, switching brings back 3 and 5. Valid bands that aren't saved yet are kept, and so are
  // the other typed fields.
  function switchDelivery(deliveryEnabled: boolean): void {
    // Restore faulty bands before they are hidden, otherwise an error that nobody can see would block the save.
    change({ deliveryEnabled, ...(bandProblem && { bands: toDeliveryForm(venue).bands }) });
  }

  // Hiding a group of fields doesn't clear it. The whole form is converted on saving, so the fee,
  // the radius and the bands are still sent while delivery is off and are there when it is
  // switched on again.
  return (
    <SettingsPanel title="Asporto e Delivery" state={offersAny ? 'Attivo' : 'Non attivo'} isOn={offersAny}>
      <p className="help">
        {isDeliveryAvailable
          ? 'Permetti ai clienti di ordinare per asporto o con consegna a domicilio dal QR code del ristorante.'
          : 'Permetti ai clienti di ordinare per asporto dal QR code del ristorante.'}
      </p>
      {!isDeliveryAvailable && <DeliveryComingSoon />}
      {isLocked && <PaymentsFirst />}
      <VenueForm onSave={() => check() && save()}>
        <div>
          <CheckField
            label={
              <>
                <strong>Asporto</strong> — il cliente ordina e ritira al banco
              </>
            }
            disabled={isLocked}
            checked={form.takeawayEnabled}
            onChange={(takeawayEnabled) => change({ takeawayEnabled })}
          />
          {isDeliveryAvailable && (
            <CheckField
              label={
                <>
                  <strong>Delivery</strong> — il cliente ordina e riceve a domicilio
                </>
              }
              disabled={isLocked}
              checked={form.deliveryEnabled}
              onChange={switchDelivery}
            />
          )}
        </div>
        {offersAny && <SlotFields bind={bind} />}
        {delivers && (
          <>
            <DeliveryFields bind={bind} />
            <DeliveryBands
              rows={form.bands}
              problem={errors.bands ? bandProblem : undefined}
              onChange={(bands) => change({ bands })}
            />
          </>
        )}
        <SaveRow
          label={(busy && 'Salvataggio…') || (isSaved ? 'Salvato ✓' : 'Salva impostazioni')}
          disabled={busy || isLocked}
        />
      </VenueForm>
    </SettingsPanel>
  );
}

/**
 * Shown if either service is offered, because the slots apply to both. An empty field is sent as
 * null, not as 0, which is why the lowest number is 1.
 */
const SlotFields = ({ bind }: { bind: BindNumber }) => (
  <div className="field">
    <div className="form-grid">
      <NumberTextField
        label="Slot ogni (minuti, opzionale)"
        placeholder="es. 15"
        min={1}
        {...bind('slotIntervalMinutes')}
      />
      <NumberTextField
        label="Max ordini per slot (opzionale)"
        placeholder="es. 5"
        min={1}
        {...bind('maxOrdersPerSlot')}
      />
    </div>
    <p className="field__hint">
      Sono gli stessi valori che vedi in <strong>Asporto → Fasce e capienza</strong>: un dato solo, cambiarlo
      di qua o di là è lo stesso.
    </p>
  </div>
);

/**
 * The two amounts accept 0 and cents, and an empty amount is saved as 0. Radius and time are whole
 * numbers from 1, and leaving them empty saves null.
 */
const DeliveryFields = ({ bind }: { bind: BindNumber }) => (
  <div className="form-grid">
    <NumberTextField label="Ordine minimo (€)" decimals={2} min={0} {...bind('minOrderEuro')} />
    <NumberTextField label="Costo consegna (€, 0 = gratuita)" decimals={2} min={0} {...bind('feeEuro')} />
    <NumberTextField
      label="Raggio consegna (km, opzionale)"
      placeholder="es. 5"
      min={1}
      {...bind('radiusKm')}
    />
    <NumberTextField
      label="Tempo stimato consegna (minuti, opzionale)"
      placeholder="es. 30"
      min={1}
      {...bind('estimatedMinutes')}
    />
  </div>
);

/**
 * Takes the place of the delivery switch, which isn't rendered while the feature is off for the
 * venue.
 */
const DeliveryComingSoon = () => (
  <div className="notice">
    <p>
      🛵 <strong>Consegna a domicilio — in costruzione.</strong> Il servizio non è ancora attivo. Quando lo
      sarà, a consegnare sarà il <strong>tuo personale</strong>: gestisci tu zone, costi e tempi, e il cliente
      resta tuo. Arriverà con una guida dedicata che spiega come configurarlo. Nel frattempo puoi usare
      l'asporto.
    </p>
  </div>
);

/**
 * Explains the lock. The extra sentence covers a second obstacle: even a configured venue gets no
 * takeaway orders from the public page until online payments are available.
 */
function PaymentsFirst() {
  const { paymentsAvailable } = usePlatformPayments();
  return (
    <p className="notice notice--warning">
      ⚠️ Configura prima «Pagamenti e scontrino digitale» (pagamenti al tavolo attivi) per poter abilitare
      asporto e delivery.
      {!paymentsAvailable &&
        ' Nota: finché i pagamenti online sono in arrivo, l’ordine d’asporto non viene comunque accettato dalla pagina pubblica.'}
    </p>
  );
}
