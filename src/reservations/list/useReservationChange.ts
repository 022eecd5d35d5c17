import { useQueryClient } from '@tanstack/react-query';
import { useAction, type ActionOptions } from '../../ui/useAction';
import { applyToReservations, reservationsQuery } from '../reservationsApi';
import type { Reservation } from '../reservationsModel';

/** A call about one reservation. It answers what has changed, or null for a deletion, and the list shows that. */
export function useReservationChange<Arguments extends unknown[]>(
  id: number,
  call: (...args: Arguments) => Promise<Partial<Reservation> | null>,
  { refresh = [], ...telling }: ActionOptions<Arguments, void, Reservation>,
) {
  const client = useQueryClient();
  return useAction(async (...args: Arguments) => void applyToReservations(client, id, await call(...args)), {
    ...telling,
    refresh: [reservationsQuery.queryKey, ...refresh],
  });
}
