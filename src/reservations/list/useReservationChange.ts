import { useQueryClient } from '@tanstack/react-query';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { reservationsQuery, type Reservation } from '../records/reservationRecords';
import { applyToReservations } from '../reservationsApi';

interface ReservationChange<Arguments extends unknown[]> extends Omit<
  ActionOptions<Arguments, void>,
  'isDone'
> {
  /** What the call changes; null when it removes the reservation. */
  changeOf: (...args: Arguments) => Partial<Reservation> | null;
}

/** A call about one reservation. The list shows its change, and tells whether it was made when no answer comes. */
export function useReservationChange<Arguments extends unknown[]>(
  id: number,
  call: (...args: Arguments) => Promise<unknown>,
  { changeOf, refresh = [], ...telling }: ReservationChange<Arguments>,
) {
  const client = useQueryClient();
  const isMade = (change: Partial<Reservation> | null) => (reservations: Reservation[]) => {
    const row = reservations.find((one) => one.id === id);
    if (!row || !change) return !row && !change;
    return Object.entries(change).every(([name, value]) => row[name as keyof Reservation] === value);
  };
  return useAction(async (...args: Arguments) => void (await call(...args)), {
    ...telling,
    onStored: (_answer, ...args) => applyToReservations(client, id, changeOf(...args)),
    isDone: (_client, ...args) => confirmedBy(reservationsQuery, isMade(changeOf(...args)))(client),
    refresh: [reservationsQuery.queryKey, ...refresh],
  });
}
