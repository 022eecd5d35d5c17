import { useQuery } from '@tanstack/react-query';
import { hotelRoomsQuery } from '../hotelApi';
import type { HotelStay } from './staysModel';

const NOT_READY: Partial<Record<string, string>> = {
  DIRTY: 'camera da pulire',
  CLEANING: 'camera in pulizia',
};

/** Beside a check-in, so that nobody is sent up to a room that isn't ready. */
export function NotReadyMark({ stay: { roomId } }: { stay: HotelStay }) {
  const rooms = useQuery({ ...hotelRoomsQuery, refetchInterval: 60_000 }).data;
  const room = rooms?.find(({ id }) => id === roomId);
  const label =
    room?.status === 'OUT_OF_ORDER' ? 'camera fuori servizio' : NOT_READY[room?.housekeepingStatus ?? ''];
  return (
    label && (
      <p>
        <span className="state state--warning">{label}</span>
      </p>
    )
  );
}
