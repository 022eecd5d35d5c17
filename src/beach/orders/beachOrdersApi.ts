/*
 * Reads the beach orders, again every 20 seconds while a component uses the query, and sends
 * status changes. A change leaves the cache alone; the caller has to update it.
 */
import { queryOptions } from '@tanstack/react-query';
import { apiClient, readList } from '../../core/http/apiClient';
import { dropNulls } from '../../core/http/dropNulls';
import type { BeachOrder, BeachOrderStatus } from './beachOrdersModel';

export const beachOrdersQuery = queryOptions({
  queryKey: ['beach', 'orders'],
  queryFn: async () => dropNulls(await readList<BeachOrder>('/api/beach/orders')),
  staleTime: 0,
  refetchInterval: 20_000,
});

export const moveBeachOrder = (id: number, status: BeachOrderStatus) =>
  apiClient.put(`/api/beach/orders/${id}/status`, { status });
