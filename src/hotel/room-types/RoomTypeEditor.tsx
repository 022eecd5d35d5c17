/*
 * Creates or edits a room type in one dialog that covers its name, capacity, beds, prices and
 * presentation. One form object holds the values, and each section receives it, or a part of it,
 * and reports changes through the same change function. Rate periods have their own state and
 * their own save, so the dialog's save runs in two stages: first the open period, then the room
 * type. Problems are derived from the form on each render, and the dialog closes once the room
 * type is saved.
 */
import { useState } from 'react';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { NumberTextField } from '../../ui/fields/NumberField';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { selectOnFocus } from '../../ui/fields/selectOnFocus';
import { FormDialog } from '../../ui/forms/FormDialog';
import { useGuestAgeBands } from '../age-bands/useGuestAgeBands';
import { RoomAmenitiesPicker } from '../AmenitiesPicker';
import { FieldGroup } from '../FieldGroup';
import type { RoomType } from '../hotelModel';
import { isUnreadablePrice } from '../roomPricing';
import { ToggleChips } from '../ToggleChips';
import { BILLING_UNIT_LABELS } from './billingLabels';
import { GuestLimitsField } from './GuestLimitsField';
import { NoRatePeriodsYet, RatePeriodsField } from './RatePeriodsField';
import { RoomBedsField } from './RoomBedsField';
import { RoomPhotosField } from './RoomPhotosField';
import {
  capacityOf,
  mainPriceText,
  MAX_TYPE_NAME_LENGTH,
  PRICE_FIELD,
  roomTypeProblems,
  typedBasePrice,
} from './roomTypeForm';
import { RoomViewField } from './RoomViewField';
import { useRatePeriods } from './useRatePeriods';
import { useRoomTypeForm, type RoomTypeFields } from './useRoomTypeForm';

/** Edits all fields of a room type, or creates one if `type` is undefined. */
export function RoomTypeEditor({ type, onClose }: { type?: RoomType; onClose: () => void }) {
  // Read here and not in the limits field, because the form hook needs to know whether bands exist
  // as well.
  const bands = useGuestAgeBands();
  // Set by the photo field. While it is true the dialog counts as incomplete and the save button
  // says that photos are loading.
  const [uploading, setUploading] = useState(false);
  // The dialog is closed by onDone, hence only after a successful save. After a failure it stays
  // open with its values, and the error appears inside it.
  const { form, change, saving } = useRoomTypeForm(
    'full',
    type,
    {
      done: type ? 'Tipologia aggiornata.' : 'Tipologia creata.',
      failed: 'Errore salvataggio.',
      inPlace: true,
      onDone: onClose,
    },
    bands.hasBands,
  );
  const { errors, check } = useFieldErrors(roomTypeProblems(form));
  // Called for a new room type too, with an undefined id, because a hook can't depend on a
  // condition. The periods section is then replaced by a note.
  const periods = useRatePeriods(type?.id, form.billingUnit);

  /** Saves the open rate period first. If that fails, the editor stays open. */
  async function save(): Promise<void> {
    // The order matters. The check comes first, so a form with problems doesn't store a period on
    // the way. The period is awaited next, because a successful save of the room type closes the
    // dialog and would take an unsaved period with it.
    if (check() && (await periods.saveTyped())) void saving.save();
  }

  // Busy covers both stages of the save, so the dialog is also busy during the first one. The rate
  // periods get the price as typed, so their texts match the field above them before anything is
  // saved.
  return (
    <FormDialog
      wide
      title={type ? 'Modifica tipologia' : 'Nuova tipologia camera'}
      form={{ busy: saving.busy || periods.isSaving, error: saving.error, save }}
      saveLabel={uploading ? 'Caricamento foto…' : 'Salva'}
      busyLabel="Salvataggio..."
      isIncomplete={uploading}
      onClose={onClose}
    >
      <section className="form-section">
        <NameAndCapacity form={form} change={change} errors={errors} />
        <GuestLimitsField
          bands={bands}
          capacity={capacityOf(form)}
          value={form.guestLimits}
          onChange={(guestLimits) => change({ guestLimits })}
        />
      </section>
      <section className="form-section">
        <h3>Letti e vista</h3>
        <RoomBedsField value={form.beds} onChange={(beds) => change({ beds })} />
        <RoomViewField value={form.view} amenities={form.amenities} onChange={(view) => change({ view })} />
      </section>
      <section className="form-section">
        <h3>Prezzi</h3>
        <MainPrice form={form} change={change} errors={errors} />
        {type ? (
          <RatePeriodsField periods={periods} unit={form.billingUnit} basePriceCents={typedBasePrice(form)} />
        ) : (
          <NoRatePeriodsYet />
        )}
      </section>
      <section className="form-section">
        <h3>Presentazione</h3>
        <TextAreaField
          label="Descrizione (opzionale)"
          rows={2}
          value={form.description}
          onChange={(description) => change({ description })}
        />
        <FieldGroup label="Dotazioni della camera">
          <RoomAmenitiesPicker value={form.amenities} onChange={(amenities) => change({ amenities })} />
        </FieldGroup>
        <RoomPhotosField
          value={form.photos}
          disabled={saving.busy}
          onChange={(photos) => change({ photos })}
          onUploadingChange={setUploading}
        />
      </section>
    </FormDialog>
  );
}

/**
 * Gives the sections the form and its change function together, plus the messages for the fields
 * that can fail the check.
 */
interface SectionProps extends RoomTypeFields {
  errors: { name?: string; capacity?: string; price?: string };
}

/**
 * The three numbers travel as text, so a field can be empty while someone is typing. The parent
 * turns the capacity into a number where it needs one.
 */
function NameAndCapacity({ form, change, errors }: SectionProps) {
  return (
    <div className="form-grid">
      <TextField
        label="Nome"
        placeholder="es. Camera Doppia, Suite"
        aria-required
        maxLength={MAX_TYPE_NAME_LENGTH}
        error={errors.name}
        value={form.name}
        onChange={(name) => change({ name })}
      />
      <NumberTextField
        label="Capacità (persone)"
        hint={
          <>
            Massimo <strong>complessivo</strong> di persone nella camera, contando insieme tutte le fasce
            d'età.
          </>
        }
        min={1}
        aria-required
        error={errors.capacity}
        value={form.capacity}
        onChange={(capacity) => change({ capacity })}
      />
      <NumberTextField
        label="Ordine"
        min={0}
        value={form.displayOrder}
        onChange={(displayOrder) => change({ displayOrder })}
      />
    </div>
  );
}

/**
 * Keyed by billing unit, so the label and the example change together with the chosen unit.
 */
const PRICE_TEXTS = {
  NIGHTLY: { label: 'Prezzo per notte (€)', placeholder: 'es. 80 oppure 80,50' },
  DAILY: { label: 'Prezzo day use (€)', placeholder: 'es. 50 oppure 49,90' },
  HOURLY: { label: 'Prezzo per ora (€)', placeholder: 'es. 15 oppure 12,50' },
};

/**
 * Marked as an alert because it can appear during typing, when a screen reader wouldn't otherwise
 * announce it.
 */
const INVALID_PRICE = (
  <span role="alert">
    Il prezzo non è un importo valido: scrivilo in euro, con la virgola per i centesimi (es.{' '}
    <strong>80</strong> oppure <strong>80,50</strong>).
  </span>
);

/**
 * Shows one price field, which stands for the price of the chosen billing unit. Changing the unit
 * changes which form field it reads and writes.
 */
function MainPrice({ form, change, errors }: SectionProps) {
  // An unreadable price is reported at once and takes precedence over the other price error, as
  // that one says less about what to type. The key in the change is computed from PRICE_FIELD and
  // must name the field that mainPriceText reads, otherwise typing would have no visible effect.
  return (
    <div className="form-grid">
      <ToggleChips
        label="Modalità di fatturazione"
        labels={BILLING_UNIT_LABELS}
        value={form.billingUnit}
        onChange={(billingUnit) => change({ billingUnit })}
      />
      <TextField
        {...PRICE_TEXTS[form.billingUnit]}
        inputMode="decimal"
        autoComplete="off"
        aria-required
        error={isUnreadablePrice(mainPriceText(form)) ? INVALID_PRICE : errors.price}
        value={mainPriceText(form)}
        // Select the initial "0,00", because typing 80 after it would result in one cent.
        onFocus={selectOnFocus}
        onChange={(text) => change({ [PRICE_FIELD[form.billingUnit]]: text })}
      />
    </div>
  );
}
