import { HOUSEKEEPING_PATH, housekeepingRoomPath } from '../../hotel/housekeeping/housekeepingApi';
import { HOUSEKEEPING_STATUSES, type HotelRoom, type HousekeepingStatus } from '../../hotel/hotelModel';
import { queueOfflineAction } from '../outbox/outbox';
import { queuedStatus, type OutboxAction } from '../outbox/outboxModel';

/** Queues the cleaning steps of rooms while there is no network. */

export const HOUSEKEEPING_LABELS: Record<HousekeepingStatus, string> = {
  DIRTY: 'da pulire',
  CLEANING: 'in pulizia',
  CLEAN: 'pulita',
  INSPECTED: 'ispezionata',
};

const cleaningOutboxKey = (roomId: number) => `housekeeping-status:${roomId}`;

/** Saves the step for later. It is only sent if the room still has the status that is shown now. */
export const queueCleaningStep = (
  { id, roomNumber, housekeepingStatus }: HotelRoom,
  target: HousekeepingStatus,
) =>
  queueOfflineAction({
    method: 'PATCH',
    url: housekeepingRoomPath(id),
    body: { housekeepingStatus: target },
    label: `Camera ${roomNumber}: ${HOUSEKEEPING_LABELS[target]}`,
    key: cleaningOutboxKey(id),
    seen: {
      list: HOUSEKEEPING_PATH,
      id,
      statusField: 'housekeepingStatus',
      statuses: [housekeepingStatus],
      target,
      // If a check-out has made the room dirty again, the member is told, because it may have been cleaned since.
      settled: HOUSEKEEPING_STATUSES.slice(HOUSEKEEPING_STATUSES.indexOf(target)),
    },
  });

export const isCleaningQueued = (pending: readonly OutboxAction[], roomId: number) =>
  queuedStatus(pending, cleaningOutboxKey(roomId)) !== undefined;

/** Returns the rooms as they will be once the queued steps are sent. */
export const withQueuedCleaning = (rooms: readonly HotelRoom[], pending: readonly OutboxAction[]) =>
  rooms.map((room): HotelRoom => {
    const housekeepingStatus = queuedStatus<HousekeepingStatus>(pending, cleaningOutboxKey(room.id));
    return housekeepingStatus ? { ...room, housekeepingStatus } : room;
  });
