import { useState } from 'react';
import { Dialog } from '../../ui/dialogs/Dialog';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { SaveOrCancel } from '../../ui/forms/SaveOrCancel';
import { useAction } from '../../ui/writing/useAction';
import { hotelRoomsQuery } from '../hotelApi';
import { ROOM_STATUSES, type HotelRoom } from '../hotelModel';
import { changeRoomStatus, isRoomStatusSet } from '../hotelWrites';
import { ROOM_STATUS_BADGES } from './roomsModel';

const OPTIONS = ROOM_STATUSES.map((value) => ({ value, label: ROOM_STATUS_BADGES[value].label }));

export function RoomStatusDialog({ room, onClose }: { room: HotelRoom; onClose: () => void }) {
  const [status, setStatus] = useState(room.status);
  const { run, busy, error } = useAction(changeRoomStatus, {
    isDone: isRoomStatusSet,
    refresh: [hotelRoomsQuery.queryKey],
    done: 'Stato aggiornato.',
    failed: 'Errore aggiornamento.',
    inPlace: true,
    onDone: onClose,
  });

  return (
    <Dialog
      title={`Camera ${room.roomNumber} — Cambia stato`}
      busy={busy}
      error={error}
      onClose={onClose}
      onSubmit={() => void run(room, status)}
      actions={
        <SaveOrCancel
          label={busy ? 'Salvataggio...' : 'Salva'}
          disabled={status === room.status}
          onCancel={onClose}
        />
      }
    >
      <ChoiceGroup label="Stato" options={OPTIONS} value={status} onChange={setStatus} />
    </Dialog>
  );
}
