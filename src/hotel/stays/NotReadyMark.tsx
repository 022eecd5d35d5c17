import { useQuery } from '@tanstack/react-query';
import { useToday } from '../../ui/reading/useToday';
import { hotelRoomsQuery } from '../hotelApi';
import { hasArrivalDayCome, type HotelStay } from './staysModel';

const NOT_READY: Partial<Record<string, string>> = {
  DIRTY: 'camera da pulire',
  CLEANING: 'camera in pulizia',
};

/**
 * Warns if a guest's room isn't ready. Cleaning only matters on the day of arrival, but for a room that is out of
 * order, staff have to find another one before.
 */
export function NotReadyMark({ stay }: { stay: HotelStay }) {
  const rooms = useQuery({ ...hotelRoomsQuery, refetchInterval: 60_000 }).data;
  const room = rooms?.find(({ id }) => id === stay.roomId);
  const isExpected = hasArrivalDayCome(stay, useToday());
  const label =
    room?.status === 'OUT_OF_ORDER'
      ? 'camera fuori servizio'
      : isExpected && NOT_READY[room?.housekeepingStatus ?? ''];
  return (
    label && (
      <p>
        <span className="state state--warning">{label}</span>
      </p>
    )
  );
}
