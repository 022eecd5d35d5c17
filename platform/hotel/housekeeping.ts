import { HOUSEKEEPING_STATUSES, type HousekeepingStatus } from '../../src/hotel/hotelModel';
import { oneOf, readAll } from '../kit/fields';
import type { Platform } from '../kit/platform';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { hotelRooms } from './house';
import { describeRoom, roomsOf } from './rooms';

const topicOf = (venue: Venue) => `housekeeping:${venue.id}`;

/** A room that waited for its cleaning is free once it is clean. Every open board gets the event. */
export function changeHousekeeping(
  platform: Platform,
  venue: Venue,
  roomId: number,
  housekeepingStatus: HousekeepingStatus,
): void {
  const isClean = housekeepingStatus === 'CLEAN' || housekeepingStatus === 'INSPECTED';
  const isFreed = isClean && hotelRooms(venue).get(roomId).status === 'CLEANING';
  const room = hotelRooms(venue).change(roomId, {
    housekeepingStatus,
    status: isFreed ? 'AVAILABLE' : undefined,
  });
  platform.events.publish(topicOf(venue), 'housekeeping-updated', describeRoom(venue, room));
}

export function housekeepingRoutes(server: Server): void {
  const path = '/api/hotel/housekeeping';
  const attendant = staff('HOUSEKEEPING');

  server.get(path, attendant, ({ venue }) => roomsOf(venue));
  server.stream(`${path}/stream`, attendant, ({ venue }) => topicOf(venue));
  server.patch(`${path}/:id`, attendant, ({ platform, venue, id, body }) => {
    const { housekeepingStatus } = readAll(body, { housekeepingStatus: oneOf(...HOUSEKEEPING_STATUSES) });
    changeHousekeeping(platform, venue, id, housekeepingStatus);
  });
}
