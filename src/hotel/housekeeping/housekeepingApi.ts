import { queryOptions } from '@tanstack/react-query';
import { apiClient, readList } from '../../core/http/apiClient';
import { queryClient } from '../../core/http/queryClient';
import { authenticatedSse } from '../../core/stream/eventStream';
import { parseRecord } from '../../core/text/json';
import type { HotelRoom, HousekeepingStatus } from '../hotelModel';

const PATH = '/api/hotel/housekeeping';

export const housekeepingQuery = queryOptions({
  queryKey: ['hotel-housekeeping'],
  queryFn: () => readList<HotelRoom>(PATH),
  staleTime: 0,
});

const { queryKey } = housekeepingQuery;

const mergeRoom = (room: Partial<HotelRoom>) =>
  queryClient.setQueryData(queryKey, (rooms) =>
    rooms?.some(({ id }) => id === room.id)
      ? rooms.map((other) => (other.id === room.id ? { ...other, ...room } : other))
      : rooms && [...rooms, room as HotelRoom],
  );

export async function setHousekeepingStatus(
  id: number,
  housekeepingStatus: HousekeepingStatus,
): Promise<void> {
  await apiClient.patch(`${PATH}/${id}`, { housekeepingStatus });
  // A read that began before the move would throw the room back.
  await queryClient.cancelQueries({ queryKey });
  mergeRoom({ id, housekeepingStatus });
}

/** Keeps the list current until the answered function is called. */
export const followHousekeeping = () =>
  authenticatedSse(
    `${PATH}/stream`,
    {
      'housekeeping-updated'(data) {
        const room: Partial<HotelRoom> | undefined = parseRecord(data);
        if (room?.id) mergeRoom(room);
      },
    },
    // Moves made before the stream was open have no event.
    () => void queryClient.invalidateQueries({ queryKey }),
  );
