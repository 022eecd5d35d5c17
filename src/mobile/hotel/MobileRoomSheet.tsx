/*
 * Edits one room, or creates a new one, in a sheet. The outer component decides whether a sheet
 * exists at all and gives the editor a key, and the editor combines three independent writes:
 * saving the form, changing the status and removing the room. A status tap is sent immediately,
 * while the other fields wait for the save button. The three share one busy state and one error
 * line, so they can't be started over each other from here.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { FieldGroup } from '../../hotel/FieldGroup';
import { roomKeys } from '../../hotel/hotelApi';
import { ROOM_STATUSES, type HotelRoom, type RoomStatus, type RoomType } from '../../hotel/hotelModel';
import { changeRoomStatus, isRoomGone, isRoomStatusSet, removeRoom } from '../../hotel/hotelWrites';
import { leadingInteger } from '../../core/text/wholeNumbers';
import { RoomFields } from '../../hotel/rooms/RoomFields';
import { useRoomForm, type RoomForm } from '../../hotel/rooms/useRoomForm';
import { combineActions, useAction } from '../../ui/writing/useAction';
import { FormSheet } from '../FormSheet';
import { hapticOutcome } from '../outcomes';
import { MobileStepper } from '../MobileStepper';
import { RemovalQuestion } from '../RemovalQuestion';
import { ROOM_STATUS_LABELS } from './roomLabels';

interface SheetProps {
  /**
   * The whole query is passed, not just its data, because the fields need its loading state. The
   * editor also treats "not loaded" differently from "loaded but empty".
   */
  roomTypes: UseQueryResult<RoomType[]>;
  onClose: () => void;
}

/** Open while it has a target. Each target starts with a fresh form. */
export function MobileRoomSheet({
  target,
  ...sheet
}: SheetProps & { target: HotelRoom | 'new' | undefined }) {
  // Returning null unmounts the editor, which also throws away its form state.
  if (!target) return null;
  const room = target === 'new' ? undefined : target;
  // Moving from one room to another changes the key, so React builds a new editor instead of
  // keeping the typed values. A new room has no key.
  return <MobileRoomEditor key={room?.id} room={room} {...sheet} />;
}

/**
 * Turns the form's text into the values to send. A number typed as " 101 " becomes "101", and
 * notes made only of spaces become undefined instead of an empty text.
 */
const toBody = ({ roomNumber, floor, notes }: RoomForm) => ({
  roomNumber: roomNumber.trim(),
  floor: leadingInteger(floor),
  notes: notes.trim() || undefined,
});

/**
 * `room` is undefined for a new room, and that hides the status chips and the removal question,
 * which both need a saved room.
 */
function MobileRoomEditor({ room, roomTypes, onClose }: SheetProps & { room?: HotelRoom }) {
  // A new room starts on the ground floor. An existing one without a floor has none until the stepper is used.
  const { saving, ...fields } = useRoomForm(room, {
    ...hapticOutcome('Non è stato possibile salvare la camera.', onClose),
    types: roomTypes.data,
    toBody,
    floor: '0',
  });
  const { form, change } = fields;
  // Closing would lose a reason that was typed for "fuori servizio", but isn't saved yet.
  const closeUnlessTyped = () => {
    // If only a chip was tapped, the form isn't dirty and the sheet closes. If notes were typed as
    // well, it stays open so that they can still be saved.
    if (!saving.dirty) onClose();
  };
  const statusChange = useAction(changeRoomStatus, {
    ...hapticOutcome('Non è stato possibile cambiare stato.', closeUnlessTyped),
    isDone: isRoomStatusSet,
    refresh: roomKeys,
  });
  // Closes without looking at unsaved fields, unlike the status change, since they belong to a
  // room that no longer exists.
  const removal = useAction(removeRoom, {
    ...hapticOutcome('Non è stato possibile eliminare la camera.', onClose),
    isDone: isRoomGone,
    refresh: roomKeys,
  });
  // One busy flag and one error for all three writes. The combined error replaces the one from
  // `saving` in the sheet below.
  const { busy, error } = combineActions(saving, statusChange, removal);

  // Saving is blocked while any write runs and while no room type is available. The latter covers
  // both types still loading and an empty list, but the hint about creating one appears only for
  // the empty list. For a room without a floor, `Number('')` puts the stepper at 0, so the "Non
  // indicato" line is what tells it apart from the ground floor.
  return (
    <FormSheet
      title={room ? `Camera ${room.roomNumber}` : 'Nuova camera'}
      form={{ ...saving, error }}
      saveLabel={room ? 'Salva modifiche' : 'Crea camera'}
      isIncomplete={busy || !roomTypes.data?.length}
      onClose={onClose}
    >
      {roomTypes.data?.length === 0 && (
        <p className="small">
          Nessuna tipologia. Vai alla tab <strong>Tipologie</strong> e creane almeno una prima di aggiungere
          camere.
        </p>
      )}
      {room && (
        <StatusChips
          current={room.status}
          disabled={busy}
          onChoose={(status) => void statusChange.run(room, status)}
        />
      )}
      <RoomFields
        {...fields}
        types={roomTypes}
        floorField={
          <FieldGroup label="Piano">
            <MobileStepper
              label="Piano della camera"
              min={-5}
              max={200}
              value={Number(form.floor)}
              onChange={(floor) => change({ floor: String(floor) })}
            />
            {form.floor === '' && <p className="field__hint">Non indicato</p>}
          </FieldGroup>
        }
      />
      {room && (
        <RemovalQuestion
          label="Elimina camera"
          question={`Eliminare la camera ${room.roomNumber}? L’operazione non si può annullare.`}
          busy={removal.busy}
          onRemove={() => void removal.run(room.id)}
        />
      )}
    </FormSheet>
  );
}

interface StatusChipsProps {
  current: RoomStatus;
  /**
   * True while any of the editor's three writes is running, not just a status change.
   */
  disabled: boolean;
  onChoose: (status: RoomStatus) => void;
}

/** A tap takes effect at once, without saving the form. */
function StatusChips({ current, disabled, onChoose }: StatusChipsProps) {
  // The chip of the current status is disabled, so a tap always asks for a different one.
  // `type="button"` keeps a chip from submitting a form around it.
  return (
    <FieldGroup label="Stato" aria-label="Stato camera" disabled={disabled}>
      <div className="cluster">
        {ROOM_STATUSES.map((status) => (
          <button
            key={status}
            type="button"
            className="chip"
            aria-pressed={status === current}
            disabled={status === current}
            onClick={() => onChoose(status)}
          >
            {ROOM_STATUS_LABELS[status]}
          </button>
        ))}
      </div>
    </FieldGroup>
  );
}
