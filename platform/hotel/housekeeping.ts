/*
 * Lets housekeeping staff see the rooms, follow changes live and set how clean a room is. A change
 * goes through changeHousekeeping, which saves it and publishes the room on the venue's topic,
 * where the stream route picks it up.
 */
import { HOUSEKEEPING_STATUSES, type HousekeepingStatus } from '../../src/hotel/hotelModel';
import { oneOf, readAll } from '../kit/fields';
import type { Platform } from '../kit/platform';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { hotelRooms } from './house';
import { describeRoom, roomsOf } from './rooms';
import { guestIn } from './stayRecords';

/**
 * Publishing and streaming must use the same topic. The venue's id keeps the hotels' boards apart.
 */
const topicOf = (venue: Venue) => `housekeeping:${venue.id}`;

/** Changes the status and notifies all boards. Once clean, a room is available, unless its guest is still there. */
export function changeHousekeeping(
  platform: Platform,
  venue: Venue,
  roomId: number,
  housekeepingStatus: HousekeepingStatus,
): void {
  const isClean = housekeepingStatus === 'CLEAN' || housekeepingStatus === 'INSPECTED';
  // Only a room in "CLEANING" moves on. One that is "OUT_OF_ORDER" stays so even after it has been
  // cleaned.
  const isReady = isClean && hotelRooms(venue).get(roomId).status === 'CLEANING';
  const readyStatus = guestIn(venue, roomId) ? 'OCCUPIED' : 'AVAILABLE';
  const room = hotelRooms(venue).change(roomId, {
    housekeepingStatus,
    status: isReady ? readyStatus : undefined,
  });
  platform.events.publish(topicOf(venue), 'housekeeping-updated', describeRoom(venue, room));
}

export function housekeepingRoutes(server: Server): void {
  const path = '/api/hotel/housekeeping';
  const attendant = staff('HOUSEKEEPING');

  server.get(path, attendant, ({ venue }) => roomsOf(venue));
  server.stream(`${path}/stream`, attendant, ({ venue }) => topicOf(venue));
  // Sends no room back: the updated one reaches the boards through the stream.
  server.patch(`${path}/:id`, attendant, ({ platform, venue, id, body }) => {
    const { housekeepingStatus } = readAll(body, { housekeepingStatus: oneOf(...HOUSEKEEPING_STATUSES) });
    changeHousekeeping(platform, venue, id, housekeepingStatus);
  });
}
