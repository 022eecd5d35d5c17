import { useQueryClient } from '@tanstack/react-query';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { reservationsQuery, type Reservation } from '../records/reservationRecords';
import { applyToReservations } from '../reservationsApi';

interface ReservationChange<Arguments extends unknown[]> extends Omit<
  ActionOptions<Arguments, void>,
  'isDone'
> {
  /** The fields that the call changes. Null if it deletes the reservation. */
  changeOf: (...args: Arguments) => Partial<Reservation> | null;
}

/** Runs a call that changes a reservation. The list shows the change, and whether it was made if no answer came. */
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
