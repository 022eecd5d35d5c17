/*
 * Edits or creates a room type in a sheet, with a separate action for removing it. Form state
 * comes from a shared hook and is changed through small partial updates from the fields. Saving
 * first passes the field checks, and their messages appear beside the inputs concerned. One price
 * input serves the different billing units by reading and writing the field of the selected one.
 */
import { FieldGroup } from '../../hotel/FieldGroup';
import { roomKeys } from '../../hotel/hotelApi';
import type { RoomType } from '../../hotel/hotelModel';
import { isRoomTypeGone, removeRoomType } from '../../hotel/hotelWrites';
import {
  capacityOf,
  highestCapacity,
  mainPriceText,
  MAX_TYPE_NAME_LENGTH,
  PRICE_FIELD,
  roomTypeProblems,
} from '../../hotel/room-types/roomTypeForm';
import { RoomViewField } from '../../hotel/room-types/RoomViewField';
import { SeasonsNote } from '../../hotel/room-types/SeasonsNote';
import { useRoomTypeForm } from '../../hotel/room-types/useRoomTypeForm';
import { INVALID_PRICE_MESSAGE, isUnreadablePrice } from '../../hotel/roomPricing';
import { ToggleChips } from '../../hotel/ToggleChips';
import { TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { selectOnFocus } from '../../ui/fields/selectOnFocus';
import { combineActions, useAction } from '../../ui/writing/useAction';
import { FormSheet } from '../FormSheet';
import { hapticOutcome } from '../outcomes';
import { MobileStepper } from '../MobileStepper';
import { MobileAmenitiesPicker } from './MobileAmenitiesPicker';
import { MobileBedsPicker } from './MobileBedsPicker';
import { RemovalQuestion } from '../RemovalQuestion';
import { ROOM_TYPE_BILLING_LABELS } from './roomLabels';

/** Open while it has a target. Each target starts with a fresh form. */
export function MobileRoomTypeSheet({
  target,
  onClose,
}: {
  /**
   * Undefined closes the sheet, `'new'` opens it empty, and a type opens it for editing.
   */
  target: RoomType | 'new' | undefined;
  onClose: () => void;
}) {
  if (!target) return null;
  // From here on a missing `type` means "create". Title, save label, seasons note and removal all
  // depend on it.
  const type = target === 'new' ? undefined : target;
  // The key makes React start a new editor when the id changes, so text typed for one type can't
  // end up in another.
  return <MobileRoomTypeEditor key={type?.id} type={type} onClose={onClose} />;
}

/** Photos, seasons and age limits are edited in the web administration. Saving here leaves them unchanged. */
function MobileRoomTypeEditor({ type, onClose }: { type?: RoomType; onClose: () => void }) {
  // `form` holds numbers such as capacity and price as text. The inputs can then keep a half-typed
  // value, and conversion is left to the helpers.
  const { form, change, saving } = useRoomTypeForm(
    'phone',
    type,
    hapticOutcome('Non è stato possibile salvare la tipologia.', onClose),
  );
  // Uses the same `onClose` as saving, so a successful removal also ends the editing.
  const removal = useAction(removeRoomType, {
    ...hapticOutcome('Non è stato possibile eliminare la tipologia.', onClose),
    isDone: isRoomTypeGone,
    refresh: roomKeys,
  });
  // Only the error is merged here. The removal's busy state reaches the sheet through
  // `isIncomplete`, and that of the save comes along with the spread of `saving`.
  const { error } = combineActions(saving, removal);

  // Read again on each render, so switching the billing unit shows the price belonging to the new
  // unit.
  const price = mainPriceText(form);
  // `errors` feeds the fields, and `check` is called at the moment of saving. Its result decides
  // whether the save goes ahead.
  const { errors, check } = useFieldErrors(roomTypeProblems(form));

  // `save` is overridden after the spread, so the sheet can't save without `check` passing. An
  // unreadable price is reported while typing and takes precedence over `errors.price`. The price
  // is stored under a key chosen by the billing unit, so text entered for one unit isn't
  // overwritten by another unit with a field of its own. The capacity stepper works with numbers,
  // and its 3 is stored as "3". The seasons note and the removal need an id, so they appear for
  // saved types only.
  return (
    <FormSheet
      title={type ? `Tipologia — ${type.name}` : 'Nuova tipologia'}
      form={{ ...saving, error, save: () => check() && saving.save() }}
      saveLabel={type ? 'Salva modifiche' : 'Crea tipologia'}
      isIncomplete={removal.busy}
      onClose={onClose}
    >
      <TextField
        label="Nome"
        placeholder="es. Camera Doppia, Suite"
        maxLength={MAX_TYPE_NAME_LENGTH}
        error={errors.name}
        value={form.name}
        onChange={(name) => change({ name })}
      />
      <FieldGroup label="Capacità (persone)">
        <div>
          <MobileStepper
            label="Capacità della tipologia"
            min={1}
            max={highestCapacity(type)}
            value={capacityOf(form)}
            onChange={(capacity) => change({ capacity: String(capacity) })}
          />
        </div>
      </FieldGroup>
      <MobileBedsPicker value={form.beds} onChange={(beds) => change({ beds })} />
      <RoomViewField value={form.view} amenities={form.amenities} onChange={(view) => change({ view })} />
      <ToggleChips
        label="Modalità di fatturazione"
        labels={ROOM_TYPE_BILLING_LABELS}
        value={form.billingUnit}
        onChange={(billingUnit) => change({ billingUnit })}
      />
      <TextField
        label={`Prezzo ${ROOM_TYPE_BILLING_LABELS[form.billingUnit]} (€)`}
        hint="In euro, non in centesimi: «80» oppure «80,50»."
        error={isUnreadablePrice(price) ? <span role="alert">{INVALID_PRICE_MESSAGE}</span> : errors.price}
        inputMode="decimal"
        autoComplete="off"
        placeholder="0,00"
        value={price}
        onFocus={selectOnFocus}
        onChange={(text) => change({ [PRICE_FIELD[form.billingUnit]]: text })}
      />
      {type && <SeasonsNote typeId={type.id} />}
      <FieldGroup label="Dotazioni della camera">
        <MobileAmenitiesPicker value={form.amenities} onChange={(amenities) => change({ amenities })} />
      </FieldGroup>
      <TextField
        label="Descrizione (opzionale)"
        maxLength={500}
        value={form.description}
        onChange={(description) => change({ description })}
      />
      {type && (
        <RemovalQuestion
          label="Elimina tipologia"
          question={`Eliminare la tipologia «${type.name}»? Le camere che la usano restano senza tipologia valida.`}
          busy={removal.busy}
          onRemove={() => void removal.run(type.id)}
        />
      )}
    </FormSheet>
  );
}
