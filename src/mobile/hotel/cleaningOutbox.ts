import { HOUSEKEEPING_PATH, housekeepingRoomPath } from '../../hotel/housekeeping/housekeepingApi';
import { HOUSEKEEPING_STATUSES, type HotelRoom, type HousekeepingStatus } from '../../hotel/hotelModel';
import { queueOfflineAction } from '../outbox/outbox';
import { queuedStatus, type OutboxAction } from '../outbox/outboxModel';

/** The cleaning steps of rooms that wait for the network. */

export const HOUSEKEEPING_LABELS: Record<HousekeepingStatus, string> = {
  DIRTY: 'da pulire',
  CLEANING: 'in pulizia',
  CLEAN: 'pulita',
  INSPECTED: 'ispezionata',
};

const cleaningOutboxKey = (roomId: number) => `housekeeping-status:${roomId}`;

/** Keeps the step for later. It is sent only if the room then still stands as it is seen now. */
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
      // A check-out makes the room dirty again, though it may have been cleaned already.
      settled: HOUSEKEEPING_STATUSES.slice(HOUSEKEEPING_STATUSES.indexOf(target)),
    },
  });

export const isCleaningQueued = (pending: readonly OutboxAction[], roomId: number) =>
  queuedStatus(pending, cleaningOutboxKey(roomId)) !== undefined;

/** The rooms as they will be once the waiting steps are sent. */
export const withQueuedCleaning = (rooms: readonly HotelRoom[], pending: readonly OutboxAction[]) =>
  rooms.map((room): HotelRoom => {
    const housekeepingStatus = queuedStatus<HousekeepingStatus>(pending, cleaningOutboxKey(room.id));
    return housekeepingStatus ? { ...room, housekeepingStatus } : room;
  });
