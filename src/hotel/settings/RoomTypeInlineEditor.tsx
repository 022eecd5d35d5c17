/*
 * Renders the form that creates a room type, or edits the one it is given. The values live in
 * `useRoomTypeForm`, and each field sends its own part to `change`. A submit clears the page's
 * error, runs the field checks and only then saves; a failure is reported through `onError`, and a
 * finished save closes the editor through `onClose`. Uploads are tracked apart from saving,
 * because they block the save button but not the other fields.
 */
import { useState, type SubmitEvent } from 'react';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { NumberTextField } from '../../ui/fields/NumberField';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { selectOnFocus } from '../../ui/fields/selectOnFocus';
import { SaveOrCancel } from '../../ui/forms/SaveOrCancel';
import { RoomAmenitiesPicker } from '../AmenitiesPicker';
import { FieldGroup } from '../FieldGroup';
import { focusFirstField } from '../../ui/focusFirstField';
import type { RoomType } from '../hotelModel';
import { RoomBedsField } from '../room-types/RoomBedsField';
import { RoomPhotosField } from '../room-types/RoomPhotosField';
import { capacityOf, highestCapacity, roomTypeProblems } from '../room-types/roomTypeForm';
import { RoomViewField } from '../room-types/RoomViewField';
import { SeasonsNote } from '../room-types/SeasonsNote';
import { useRoomTypeForm } from '../room-types/useRoomTypeForm';
import { INVALID_PRICE_MESSAGE, isUnreadablePrice } from '../roomPricing';

/**
 * `as const` keeps the values as literal types, so that a choice can be stored as a billing unit
 * and not just as any string.
 */
const UNITS = [
  { value: 'NIGHTLY', label: 'A notte' },
  { value: 'DAILY', label: 'Giornaliero (day use)' },
  { value: 'HOURLY', label: 'A ora' },
] as const;

/**
 * Each `name` is a key of the form. The list drives both the price checks and the price fields, so
 * a price that is added here gets its error message along with its input.
 */
const PRICES = [
  { name: 'nightlyPrice', label: 'Prezzo a notte (€) *', placeholder: '0,00' },
  { name: 'dailyPrice', label: 'Prezzo giornaliero (€)', placeholder: 'facoltativo' },
  { name: 'hourlyPrice', label: 'Prezzo a ora (€)', placeholder: 'facoltativo' },
] as const;

interface RoomTypeInlineEditorProps {
  /** Undefined for a new room type. */
  type?: RoomType;
  /**
   * Also called with an empty string, at the start of each submit, to remove the message of the
   * last attempt.
   */
  onError: (message: string) => void;
  /**
   * Called both after a successful save and on cancel, so it can't be taken as a sign that
   * something was stored.
   */
  onClose: () => void;
}

/** The short editor of a room type, without order, guest limits and rate periods. */
export function RoomTypeInlineEditor({ type, onError, onClose }: RoomTypeInlineEditorProps) {
  // Set by the photos field. While it is true, the save button is disabled and its label tells
  // why.
  const [uploading, setUploading] = useState(false);
  // The presence of `type` decides between update and creation, and here also which failure
  // message is used.
  const { form, change, saving } = useRoomTypeForm('short', type, {
    failed: type ? 'Errore aggiornamento tipologia' : 'Errore creazione tipologia',
    onFailed: onError,
    onDone: onClose,
  });
  // The problems are worked out again from the form on each render, and `false` means that a field
  // has none. A capacity of 0 gives a message, and 1 doesn't. The three prices are added under
  // their form names, which is how `errors[name]` finds them at the inputs.
  const { errors, check } = useFieldErrors<string>({
    name: roomTypeProblems(form).name,
    capacity: capacityOf(form) < 1 && 'Scrivi quante persone ospita: almeno una.',
    ...Object.fromEntries(
      PRICES.map(({ name }) => [name, isUnreadablePrice(form[name]) && INVALID_PRICE_MESSAGE]),
    ),
  });
  // The upload text applies only when no save is running, since the button tests `saving.busy`
  // first.
  const saveLabel = uploading ? 'Caricamento foto…' : 'Salva tipologia';

  // Without `preventDefault` the browser would submit the form itself and load a page. The old
  // error is cleared before the check, so it also goes away when a field is invalid and nothing is
  // sent. The save isn't awaited, because its outcome arrives through `onFailed` and `onDone`.
  function submit(event: SubmitEvent): void {
    event.preventDefault();
    onError('');
    if (check()) void saving.save();
  }

  // `noValidate` turns off the browser's own messages, which leaves `check` to decide. The
  // fieldset is disabled during a save, which locks the cancel button too, as it lies inside.
  return (
    <form
      ref={focusFirstField}
      className="hotel-settings__editor"
      aria-label={type?.name ?? 'Nuova tipologia'}
      noValidate
      onSubmit={submit}
    >
      <fieldset className="hotel-fields hotel-fields--form" disabled={saving.busy}>
        <div className="form-grid">
          <TextField
            label="Nome tipologia *"
            placeholder="es. Camera Doppia, Suite Junior"
            error={errors.name}
            value={form.name}
            onChange={(name) => change({ name })}
          />
          <NumberTextField
            label="Capacità (persone)"
            min={1}
            max={highestCapacity(type)}
            error={errors.capacity}
            value={form.capacity}
            onChange={(capacity) => change({ capacity })}
          />
        </div>
        <RoomBedsField value={form.beds} onChange={(beds) => change({ beds })} />
        <RoomViewField value={form.view} amenities={form.amenities} onChange={(view) => change({ view })} />
        <ChoiceGroup
          label="Modalità di fatturazione"
          options={UNITS}
          value={form.billingUnit}
          onChange={(billingUnit) => change({ billingUnit })}
        />
        <div className="form-grid">
          {PRICES.map(({ name, ...texts }) => (
            <TextField
              key={name}
              {...texts}
              inputMode="decimal"
              autoComplete="off"
              error={errors[name]}
              value={form[name]}
              onFocus={selectOnFocus}
              onChange={(text) => change({ [name]: text })}
            />
          ))}
        </div>
        {type && <SeasonsNote typeId={type.id} />}
        <TextAreaField
          label="Descrizione"
          rows={3}
          placeholder="Descrizione breve visibile agli ospiti (opzionale)"
          value={form.description}
          onChange={(description) => change({ description })}
        />
        <FieldGroup label="Dotazioni della camera" hint="Visibili agli ospiti nella scheda della tipologia.">
          <RoomAmenitiesPicker value={form.amenities} onChange={(amenities) => change({ amenities })} />
        </FieldGroup>
        <RoomPhotosField
          value={form.photos}
          disabled={saving.busy}
          onChange={(photos) => change({ photos })}
          onUploadingChange={setUploading}
        />
        <div className="save-bar">
          <SaveOrCancel
            label={saving.busy ? 'Salvataggio…' : saveLabel}
            disabled={uploading}
            onCancel={onClose}
          />
        </div>
      </fieldset>
    </form>
  );
}
