import { queryOptions } from '@tanstack/react-query';
import { apiClient, readList } from '../../core/http/apiClient';
import { queryClient } from '../../core/http/queryClient';
import { authenticatedSse } from '../../core/stream/eventStream';
import { parseRecord } from '../../core/text/json';
import type { HotelRoom, HousekeepingStatus } from '../hotelModel';

const PATH = '/api/hotel/housekeeping';

/** The cycle of a room's cleaning: what the button of each state says, and where it leads. */
export const HOUSEKEEPING_STEPS: Record<HousekeepingStatus, { label: string; next: HousekeepingStatus }> = {
  DIRTY: { label: 'Inizia pulizia', next: 'CLEANING' },
  CLEANING: { label: 'Segna pulita', next: 'CLEAN' },
  CLEAN: { label: 'Ispeziona', next: 'INSPECTED' },
  INSPECTED: { label: 'Rimetti da pulire', next: 'DIRTY' },
};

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
