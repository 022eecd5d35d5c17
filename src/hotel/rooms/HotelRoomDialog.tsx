import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { AsyncView } from '../../ui/AsyncView';
import { Dialog } from '../../ui/dialogs/Dialog';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction } from '../../ui/useAction';
import { roomKeys, roomTypesQuery } from '../hotelApi';
import type { HotelRoom } from '../hotelModel';
import { saveRoom } from '../houseWrites';
import { leadingInteger } from '../leadingInteger';
import { SaveOrCancel } from '../SaveOrCancel';
import { chosenType, MAX_ROOM_NUMBER_LENGTH } from './roomsModel';
import { RoomTypeSelect } from './RoomTypeSelect';

/** Without a room it makes a new one. */
export function HotelRoomDialog({ room, onClose }: { room?: HotelRoom; onClose: () => void }) {
  const types = useQuery(roomTypesQuery);
  const [roomNumber, setRoomNumber] = useState(room?.roomNumber ?? '');
  const [floor, setFloor] = useState(String(room?.floor ?? ''));
  const [roomTypeId, setRoomTypeId] = useState(room?.roomTypeId);
  const [notes, setNotes] = useState(room?.notes ?? '');
  const type = types.data && chosenType(types.data, roomTypeId);

  const { errors, check } = useFieldErrors({
    roomNumber: !roomNumber.trim() && 'Scrivi il numero della camera.',
    type: !type && 'Scegli una tipologia.',
  });
  const { run, busy, error } = useAction(saveRoom, {
    refresh: roomKeys,
    done: room ? 'Camera aggiornata.' : 'Camera creata.',
    failed: 'Errore salvataggio.',
    inPlace: true,
    onDone: onClose,
  });

  function submit(): void {
    if (check() && type)
      void run(room?.id, { roomTypeId: type.id, roomNumber, floor: leadingInteger(floor), notes });
  }

  return (
    <Dialog
      title={room ? `Modifica camera ${room.roomNumber}` : 'Nuova camera'}
      busy={busy}
      error={error}
      onClose={onClose}
      onSubmit={submit}
      actions={
        <SaveOrCancel
          label={busy ? 'Salvataggio...' : 'Salva'}
          disabled={!types.data?.length}
          onCancel={onClose}
        />
      }
    >
      {types.data?.length === 0 && (
        <div className="notice notice--warning">
          <p>
            Nessuna tipologia. Vai al tab <strong>Tipologie</strong> e crea almeno una tipologia.
          </p>
        </div>
      )}
      <div className="hotel-fields__pair">
        <TextField
          label="Numero camera"
          placeholder="es. 101, 2A"
          aria-required
          maxLength={MAX_ROOM_NUMBER_LENGTH}
          error={errors.roomNumber}
          value={roomNumber}
          onChange={setRoomNumber}
        />
        <TextField label="Piano" type="number" placeholder="es. 1" value={floor} onChange={setFloor} />
      </div>
      <AsyncView query={types} what="le tipologie">
        {(all) => <RoomTypeSelect types={all} value={type} error={errors.type} onChange={setRoomTypeId} />}
      </AsyncView>
      <TextAreaField label="Note (opzionale)" rows={2} value={notes} onChange={setNotes} />
    </Dialog>
  );
}
