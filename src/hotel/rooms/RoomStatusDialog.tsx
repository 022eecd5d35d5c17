/*
 * Lets staff give a room another status. The choice stays in local state until the form is saved;
 * then `changeRoomStatus` runs with the room and the chosen status, and the rooms query is named
 * for refreshing.
 */
import { useState } from 'react';
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { FormDialog } from '../../ui/forms/FormDialog';
import { useAction } from '../../ui/writing/useAction';
import { hotelRoomsQuery } from '../hotelApi';
import { ROOM_STATUSES, type HotelRoom } from '../hotelModel';
import { changeRoomStatus, isRoomStatusSet } from '../hotelWrites';
import { ROOM_STATUS_BADGES } from './roomsModel';

/**
 * Built once from the shared status list and badges, so the choices carry the same labels as the
 * table.
 */
const OPTIONS = ROOM_STATUSES.map((value) => ({ value, label: ROOM_STATUS_BADGES[value].label }));

export function RoomStatusDialog({ room, onClose }: { room: HotelRoom; onClose: () => void }) {
  // Starts at the room's present status, which counts as incomplete below: there is nothing to
  // save until a different one is picked.
  const [status, setStatus] = useState(room.status);
  const change = useAction(changeRoomStatus, {
    isDone: isRoomStatusSet,
    refresh: [hotelRoomsQuery.queryKey],
    done: 'Stato aggiornato.',
    failed: 'Errore aggiornamento.',
    inPlace: true,
    onDone: onClose,
  });

  return (
    <FormDialog
      title={`Camera ${room.roomNumber} — Cambia stato`}
      form={{ ...change, save: () => change.run(room, status) }}
      busyLabel="Salvataggio..."
      isIncomplete={status === room.status}
      onClose={onClose}
    >
      <ChoiceGroup label="Stato" options={OPTIONS} value={status} onChange={setStatus} />
    </FormDialog>
  );
}
