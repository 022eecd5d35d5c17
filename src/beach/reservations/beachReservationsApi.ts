/*
 * Reads the umbrella bookings and sends the decisions of staff.
 */
import { queryOptions } from '@tanstack/react-query';
import { BEACH_RESERVATIONS_CHANGED_EVENT } from '../../core/badges/badgeEvents';
import { apiClient, readList } from '../../core/http/apiClient';
import type { BeachDecision, BeachReservation } from './beachReservationsModel';

const PATH = '/api/beach/reservations';

export const beachReservationsQuery = queryOptions({
  queryKey: ['beach', 'reservations'],
  queryFn: () => readList<BeachReservation>(PATH),
  staleTime: 0,
});

/**
 * Keeps the same queryKey, so polling every 30 seconds also updates what readers of the plain
 * query see.
 */
export const polledBeachReservationsQuery = { ...beachReservationsQuery, refetchInterval: 30_000 };

/**
 * The event is sent only after the PUT has succeeded, because a failed request throws before that
 * line.
 */
export async function decideBeachReservation(id: number, status: BeachDecision): Promise<void> {
  await apiClient.put(`${PATH}/${id}/status`, { status });
  window.dispatchEvent(new Event(BEACH_RESERVATIONS_CHANGED_EVENT));
}
