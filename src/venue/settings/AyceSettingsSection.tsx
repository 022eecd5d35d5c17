/*
 * Edits the venue's all-you-can-eat settings. The panel's heading reads the saved venue, while the
 * form works on its own typed values, so an edit doesn't show in the heading before it is saved.
 * Submitting checks the fields first; only then are the typed values converted by `toAyceSettings`
 * and sent.
 */
import { CheckField } from '../../ui/fields/Field';
import { NumberTextField } from '../../ui/fields/NumberField';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import type { Restaurant } from '../restaurant';
import { useVenueForm } from '../useVenueForm';
import { SaveRow, VenueForm } from '../VenueForm';
import { ayceProblems, aycePriceLine, toAyceForm, toAyceSettings } from './ayceModel';
import { saveAyceSettings } from './settingsApi';
import { SettingsPanel } from './SettingsPanel';

export function AyceSettingsSection({ venue }: { venue: Restaurant }) {
  return (
    <SettingsPanel
      title="All You Can Eat (AYCE)"
      about={aycePriceLine(venue)}
      state={venue.ayceEnabled ? 'Abilitato' : 'Disabilitato'}
      isOn={venue.ayceEnabled}
    >
      <p className="help">
        Abilita la modalità All You Can Eat per offrire ai clienti un'opzione a prezzo fisso.
      </p>
      <AyceSettingsForm venue={venue} />
    </SettingsPanel>
  );
}

function AyceSettingsForm({ venue }: { venue: Restaurant }) {
  const { form, change, save, busy, error, isSaved } = useVenueForm(venue, {
    toForm: toAyceForm,
    // The submit handler below calls this only after `check` has passed, so the conversion doesn't
    // run on a form that was turned down.
    save: (typed) => saveAyceSettings(toAyceSettings(typed)),
    failed: 'Errore durante il salvataggio',
    inPlace: true,
    savedForMs: 3_000,
  });
  // The problems are worked out from the current form on each render, so `check` judges what is
  // typed now, not what was last saved.
  const { errors, check } = useFieldErrors(ayceProblems(form));

  // Builds the props that the three limits have in common. The same `name` picks the value, the
  // error and the field to change, so these can't get mixed up. For example,
  // `count('maxPendingOrders', 20)` accepts 1 to 20, reads `form.maxPendingOrders` and, when 5 is
  // typed, passes on `{ maxPendingOrders: '5' }`. The hints below repeat each range as text, so a
  // new maximum has to be changed there too.
  const count = (name: 'maxPerItem' | 'maxPendingOrders' | 'alertThreshold', max: number) => ({
    min: 1,
    max,
    value: form[name],
    error: errors[name],
    // The value stays text while it is being edited, which lets a field be empty: for the optional
    // limits, that means no limit or no alert.
    onChange: (text: string) => change({ [name]: text }),
  });

  // The price is only shown while the mode is enabled, and the limit on pending orders only while
  // reordering is blocked. The other two limits stay visible and can be edited even when the mode
  // is off. If `check` fails, `&&` stops there and nothing is sent.
  return (
    <VenueForm onSave={() => check() && save()}>
      <CheckField
        label="Abilita modalità All You Can Eat"
        checked={form.enabled}
        onChange={(enabled) => change({ enabled })}
      />
      {form.enabled && (
        <NumberTextField
          label="Prezzo fisso a persona (€)"
          hint="Prezzo minimo: €0.01"
          placeholder="Es. 25,00"
          decimals={2}
          required
          value={form.price}
          error={errors.price}
          onChange={(price) => change({ price })}
        />
      )}
      {form.enabled && (
        <p className="help">
          Comprende tutto il listino, anche le bevande. Per escludere una voce, nel Listino scrivi 0 in «Max
          per tavolo (AYCE)».
        </p>
      )}
      <NumberTextField
        label="Limite globale per voce (opzionale)"
        hint="Numero massimo di volte che un cliente può ordinare la stessa voce. Valore tra 1 e 99, lascia vuoto per nessun limite."
        placeholder="Es. 3 (lascia vuoto per nessun limite)"
        {...count('maxPerItem', 99)}
      />
      <div>
        <CheckField
          label="Blocca riordinare (F1)"
          hint="Se attivo, un cliente non può inviare un nuovo ordine finché ha troppi ordini non ancora consegnati."
          checked={form.blockReorder}
          onChange={(blockReorder) => change({ blockReorder })}
        />
      </div>
      {form.blockReorder && (
        <NumberTextField
          label="Max ordini in attesa per cliente"
          hint="Numero di ordini non ancora consegnati oltre il quale il cliente non può ordinare. Valore tra 1 e 20."
          placeholder="Es. 2"
          required
          {...count('maxPendingOrders', 20)}
        />
      )}
      <NumberTextField
        label="Soglia alert portate per tavolo (F2, opzionale)"
        hint="Se il totale di portate di un tavolo supera questa soglia, lo staff vede un badge di allerta nel pannello ordini. Valore tra 1 e 500, lascia vuoto per disabilitare."
        placeholder="Es. 30 — lascia vuoto per disabilitare"
        {...count('alertThreshold', 500)}
      />
      <SaveRow
        label={busy ? 'Salvataggio...' : 'Salva configurazione AYCE'}
        disabled={busy}
        saved={isSaved && '✓ Salvato con successo'}
        error={error}
      />
    </VenueForm>
  );
}
