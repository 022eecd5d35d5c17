import { useState } from 'react';
import { listHotelRooms } from '../hotelApi';
import type { HotelRoom, HotelRoomBody, RoomType } from '../hotelModel';
import { saveRoom } from '../houseWrites';
import { chosenType } from './roomsModel';

export interface RoomForm {
  roomNumber: string;
  /** Empty for a room without a floor. */
  floor: string;
  roomTypeId: number | undefined;
  notes: string;
}

const roomToForm = (room?: HotelRoom): RoomForm => ({
  roomNumber: room?.roomNumber ?? '',
  floor: String(room?.floor ?? ''),
  roomTypeId: room?.roomTypeId,
  notes: room?.notes ?? '',
});

/**
 * A room being edited; a new one where none is given. A save replaces the whole record, so what was typed is
 * laid over a fresh read: a note that a colleague has left since the list was loaded stays.
 */
export function useRoomForm(
  room: HotelRoom | undefined,
  types: RoomType[] | undefined,
  toBody: (form: RoomForm) => Omit<HotelRoomBody, 'roomTypeId'>,
  defaults: Partial<RoomForm> = {},
) {
  const [typed, setTyped] = useState(room ? {} : defaults);
  const form = { ...roomToForm(room), ...typed };

  return {
    form,
    type: types && chosenType(types, form.roomTypeId),
    change: (fields: Partial<RoomForm>) => setTyped((now) => ({ ...now, ...fields })),
    async save(shownType: RoomType): Promise<void> {
      const stored = room && ((await listHotelRooms()).find(({ id }) => id === room.id) ?? room);
      const sent = { ...roomToForm(stored), ...typed };
      await saveRoom(room?.id, { roomTypeId: sent.roomTypeId ?? shownType.id, ...toBody(sent) });
    },
  };
}
