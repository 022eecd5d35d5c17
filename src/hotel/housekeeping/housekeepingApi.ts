import { queryOptions, type QueryClient } from '@tanstack/react-query';
import { apiClient, readList } from '../../core/http/apiClient';
import { queryClient } from '../../core/http/queryClient';
import { authenticatedSse } from '../../core/stream/eventStream';
import { parseRecord } from '../../core/text/json';
import { needsStep } from '../../ui/writing/seenStatus';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { tidyRoom, type HotelRoom, type HousekeepingStatus } from '../hotelModel';

export const HOUSEKEEPING_PATH = '/api/hotel/housekeeping';
export const housekeepingRoomPath = (roomId: number) => `${HOUSEKEEPING_PATH}/${roomId}`;

export const housekeepingQuery = queryOptions({
  queryKey: ['hotel-housekeeping'],
  queryFn: async () => (await readList<HotelRoom>(HOUSEKEEPING_PATH)).map(tidyRoom),
  staleTime: 0,
});

const { queryKey } = housekeepingQuery;

function mergeRoom(room: Partial<HotelRoom>): void {
  queryClient.setQueryData(queryKey, (rooms) =>
    rooms?.some(({ id }) => id === room.id)
      ? rooms.map((other) => (other.id === room.id ? { ...other, ...room } : other))
      : rooms && [...rooms, room as HotelRoom],
  );
  // Restart a read that began before this change, otherwise it would move the room back.
  if (queryClient.isFetching({ queryKey })) void queryClient.refetchQueries({ queryKey });
}

export async function setHousekeepingStatus(
  id: number,
  housekeepingStatus: HousekeepingStatus,
): Promise<void> {
  await apiClient.patch(housekeepingRoomPath(id), { housekeepingStatus });
  mergeRoom({ id, housekeepingStatus });
}

/** Moves a room to another status. Fails if a colleague has moved it in the meantime. */
export async function moveRoom(seen: HotelRoom, target: HousekeepingStatus): Promise<void> {
  const statusIn = (rooms: HotelRoom[]) => rooms.find(({ id }) => id === seen.id)?.housekeepingStatus;
  const step = { seen: seen.housekeepingStatus, target };
  if (await needsStep(queryClient, housekeepingQuery, statusIn, step))
    await setHousekeepingStatus(seen.id, target);
}

export const isRoomAt = (client: QueryClient, { id }: HotelRoom, status: HousekeepingStatus) =>
  confirmedBy(
    housekeepingQuery,
    (rooms) => rooms.find((room) => room.id === id)?.housekeepingStatus === status,
  )(client);

/** Keeps the list up to date until the returned function is called. */
export const followHousekeeping = () =>
  authenticatedSse(
    `${HOUSEKEEPING_PATH}/stream`,
    {
      'housekeeping-updated'(data) {
        const room: Partial<HotelRoom> | undefined = parseRecord(data);
        if (room?.id) mergeRoom(room);
      },
    },
    // Refresh when the stream opens, because earlier moves send no event.
    () => void queryClient.invalidateQueries({ queryKey }),
  );
