import type { UseQueryResult } from '@tanstack/react-query';
import { FieldGroup } from '../../hotel/FieldGroup';
import { roomKeys } from '../../hotel/hotelApi';
import { ROOM_STATUSES, type HotelRoom, type RoomStatus, type RoomType } from '../../hotel/hotelModel';
import { changeRoomStatus, isRoomGone, isRoomStatusSet, removeRoom } from '../../hotel/hotelWrites';
import { leadingInteger } from '../../core/text/wholeNumbers';
import { MAX_ROOM_NUMBER_LENGTH } from '../../hotel/rooms/roomsModel';
import { RoomTypeSelect } from '../../hotel/rooms/RoomTypeSelect';
import { useRoomForm, type RoomForm } from '../../hotel/rooms/useRoomForm';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { TextField } from '../../ui/fields/Field';
import { combineActions, useAction } from '../../ui/writing/useAction';
import { hapticOutcome } from '../outcomes';
import { MobileButton } from '../MobileButton';
import { MobileSheet } from '../MobileSheet';
import { MobileStepper } from '../MobileStepper';
import { RemovalQuestion } from '../RemovalQuestion';
import { ROOM_STATUS_LABELS } from './roomLabels';

interface SheetProps {
  roomTypes: UseQueryResult<RoomType[]>;
  onClose: () => void;
}

/** Open while it has a target; each target begins with a fresh form. */
export function MobileRoomSheet({
  target,
  ...sheet
}: SheetProps & { target: HotelRoom | 'new' | undefined }) {
  if (!target) return null;
  const room = target === 'new' ? undefined : target;
  return <MobileRoomEditor key={room?.id} room={room} {...sheet} />;
}

const toBody = ({ roomNumber, floor, notes }: RoomForm) => ({
  roomNumber: roomNumber.trim(),
  floor: leadingInteger(floor),
  notes: notes.trim() || undefined,
});

function MobileRoomEditor({ room, roomTypes, onClose }: SheetProps & { room?: HotelRoom }) {
  // A new room starts on the ground floor. One without a floor keeps none until the stepper is touched.
  const { form, type, change, saving } = useRoomForm(room, {
    ...hapticOutcome('Non è stato possibile salvare la camera.', onClose),
    types: roomTypes.data,
    toBody,
    floor: '0',
  });
  const statusChange = useAction(changeRoomStatus, {
    ...hapticOutcome('Non è stato possibile cambiare stato.', onClose),
    isDone: isRoomStatusSet,
    refresh: roomKeys,
  });
  const removal = useAction(removeRoom, {
    ...hapticOutcome('Non è stato possibile eliminare la camera.', onClose),
    isDone: isRoomGone,
    refresh: roomKeys,
  });
  const { busy, error } = combineActions(saving, statusChange, removal);

  const saveLabel = room ? 'Salva modifiche' : 'Crea camera';

  return (
    <MobileSheet
      open
      title={room ? `Camera ${room.roomNumber}` : 'Nuova camera'}
      onClose={onClose}
      footer={
        <MobileButton
          block
          disabled={busy || !type || !form.roomNumber.trim()}
          onClick={() => void saving.save()}
        >
          {saving.busy ? 'Salvataggio…' : saveLabel}
        </MobileButton>
      }
    >
      <FailureLine>{error}</FailureLine>
      {roomTypes.data?.length === 0 && (
        <p className="small">
          Nessuna tipologia. Vai alla tab <strong>Tipologie</strong> e creane almeno una prima di aggiungere
          camere.
        </p>
      )}
      <fieldset className="hotel-fields hotel-fields--form" disabled={busy}>
        {room && (
          <StatusChips current={room.status} onChoose={(status) => void statusChange.run(room, status)} />
        )}
        <div className="hotel-fields__pair">
          <TextField
            label="Numero camera"
            placeholder="es. 101, 2A"
            maxLength={MAX_ROOM_NUMBER_LENGTH}
            value={form.roomNumber}
            onChange={(roomNumber) => change({ roomNumber })}
          />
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
        </div>
        <AsyncView query={roomTypes} what="le tipologie">
          {(types) => (
            <RoomTypeSelect types={types} value={type} onChange={(roomTypeId) => change({ roomTypeId })} />
          )}
        </AsyncView>
        <TextField
          label="Note (opzionale)"
          maxLength={255}
          value={form.notes}
          onChange={(notes) => change({ notes })}
        />
        {room && (
          <RemovalQuestion
            label="Elimina camera"
            question={`Eliminare la camera ${room.roomNumber}? L'operazione non si può annullare.`}
            onRemove={() => void removal.run(room.id)}
          />
        )}
      </fieldset>
    </MobileSheet>
  );
}

/** A tap takes effect at once, without the form's save. */
function StatusChips({ current, onChoose }: { current: RoomStatus; onChoose: (status: RoomStatus) => void }) {
  return (
    <FieldGroup label="Stato" aria-label="Stato camera">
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
