/*
 * Defines the queries behind the dashboard's figures and the request for the QR code. `figure`
 * joins a cache key, a path and a function that reduces the answer to what the dashboard needs.
 */
import { queryOptions } from '@tanstack/react-query';
import { readAnswer, readFile, readRecord } from '../../core/http/apiClient';
import { fieldsOf } from '../../core/text/json';
import { asArray } from '../../core/text/values';
import { pendingCount } from '../../service/orders/ordersModel';
import { tidyStats, type DashboardStats } from './dashboardModel';

export const dashboardStatsQuery = queryOptions({
  queryKey: ['dashboard-stats'],
  // The gaps are filled before the answer is cached, so readers of this query get complete
  // statistics without nulls.
  queryFn: async () => tidyStats(await readRecord<Partial<DashboardStats>>('/api/dashboard/stats')),
  staleTime: 0,
});

/** A query for some of the dashboard's figures. They are refreshed each time the page opens. */
const figure = <Value>(name: string, path: string, pick: (answer: unknown) => Value) =>
  queryOptions({
    queryKey: ['dashboard', name],
    queryFn: async () => pick(await readAnswer(path)),
    staleTime: 0,
  });

/**
 * An empty array gives 0, which is a known figure. Anything but an array gives undefined, so its
 * card is left out.
 */
const lengthOf = (value: unknown) => (Array.isArray(value) ? value.length : undefined);

/**
 * Only the lengths of the three lists reach the cache, not the stays themselves.
 */
export const hotelStaysQuery = figure('hotel-stays', '/api/hotel/stays/board', (answer) => {
  const board = fieldsOf(answer);
  return {
    arrivals: lengthOf(board.arrivals),
    inHouse: lengthOf(board.inHouse),
    pendingConfirmation: lengthOf(board.pendingConfirmation),
  };
});

/**
 * `&&` passes a falsy length on: undefined if the answer is no array, 0 if it is empty. With 30
 * umbrellas, 4 of them with a `rentedToName`, the result is 30 and 4.
 */
export const beachUmbrellasQuery = figure('umbrellas', '/api/beach/umbrellas', (answer) => ({
  umbrellas: lengthOf(answer),
  occupiedToday:
    lengthOf(answer) && asArray<{ rentedToName?: string }>(answer).filter((one) => one.rentedToName).length,
}));

/**
 * `known` only drops undefined, so a null count has to be converted or it would get a card.
 */
export const beachPendingQuery = figure(
  'beach-pending',
  '/api/beach/reservations/pending-count',
  (answer) => ({ pendingReservations: pendingCount(answer) ?? undefined }),
);

export const lowStockQuery = figure('low-stock', '/api/inventory/low-stock', (items) =>
  asArray<{ name: string }>(items),
);

/** Returns the QR code for a page of the venue's site. Without a path, it leads to the first page. */
export const fetchSiteQr = (path: string) =>
  readFile('/api/restaurant/me/qr', { params: path ? { path } : undefined });
