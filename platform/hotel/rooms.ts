/*
 * Manages the single rooms of the hotel. Adding and changing a room both go through readRoom,
 * which makes sure that the type exists and the number is free. Statuses aren't part of that form:
 * they start with fixed values and change through routes of their own. Housekeeping uses
 * describeRoom and roomsOf too, so its boards show rooms in the same form.
 */
import { ROOM_STATUSES, sortRoomsByNumber, type HotelRoom } from '../../src/hotel/hotelModel';
import { integer, oneOf, orNull, read, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { hotelRooms, mayEditRooms, mayReadHouse, nameUpTo, roomTypes, type StoredRoom } from './house';
import { hotelStays, isOpen } from './stayRecords';

/** A missing floor or note is removed. */
function readRoom(venue: Venue, body: unknown, ownId?: number) {
  const room = {
    floor: null,
    notes: null,
    ...read(body, { floor: orNull(integer), notes: orNull(text) }),
    ...readAll(body, { roomTypeId: integer, roomNumber: nameUpTo(20) }),
  };
  if (!roomTypes(venue).find(({ id }) => id === room.roomTypeId))
    refuse(400, 'Questa tipologia non esiste più.');
  // Case doesn't count: "12A" and "12a" are the same room.
  const number = room.roomNumber.toLowerCase();
  // A room being changed is left out by its ownId, so it can keep its number. For a new room ownId
  // is undefined, and all rooms are compared.
  if (hotelRooms(venue).find(({ id, roomNumber }) => id !== ownId && roomNumber.toLowerCase() === number))
    refuse(400, `Esiste già una camera ${room.roomNumber}.`);
  return room;
}

/**
 * A room can outlive its type. Its roomTypeName is then undefined.
 */
export const describeRoom = (venue: Venue, room: StoredRoom): HotelRoom => ({
  ...room,
  floor: room.floor ?? undefined,
  roomTypeName: roomTypes(venue).find(({ id }) => id === room.roomTypeId)?.name,
});

export const roomsOf = (venue: Venue) =>
  sortRoomsByNumber(hotelRooms(venue).all()).map((room) => describeRoom(venue, room));

export function roomRoutes(server: Server): void {
  server.get('/api/hotel/rooms', mayReadHouse, ({ venue }) => roomsOf(venue));

  server.post('/api/hotel/rooms', mayEditRooms, ({ venue, body }) => {
    const room = hotelRooms(venue).add({
      ...readRoom(venue, body),
      status: 'AVAILABLE',
      housekeepingStatus: 'CLEAN',
    });
    return describeRoom(venue, room);
  });

  server.put('/api/hotel/rooms/:id', mayEditRooms, ({ venue, id, body }) =>
    describeRoom(venue, hotelRooms(venue).change(id, readRoom(venue, body, id))),
  );

  server.patch('/api/hotel/rooms/:id/status', mayEditRooms, ({ venue, id, body }) =>
    describeRoom(venue, hotelRooms(venue).change(id, readAll(body, { status: oneOf(...ROOM_STATUSES) }))),
  );

  server.delete('/api/hotel/rooms/:id', mayEditRooms, ({ venue, id }) => {
    // Only open stays block this. A room whose stays are all closed can be deleted.
    if (hotelStays(venue).find((stay) => stay.roomId === id && isOpen(stay)))
      refuse(409, 'La camera ha un soggiorno in corso o prenotato.');
    hotelRooms(venue).remove(id);
  });
}
