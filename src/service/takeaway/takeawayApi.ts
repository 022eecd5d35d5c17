/*
 * Holds the takeaway server calls and the query options through which screens read them. The query
 * keys are also the places in the shared cache that the hooks write to and refresh, so readers and
 * writers must take the key from the same options object.
 */
import { queryOptions } from '@tanstack/react-query';
import { apiClient, putRecord, readAnswer, readList, readRecord } from '../../core/http/apiClient';
import { NEVER_SAVED } from '../../core/http/queryClient';
import { pendingCount, tidyOrder } from '../orders/ordersModel';
import type {
  TakeawayCapacity,
  TakeawayDailyMenuState,
  TakeawayMenuEntry,
  TakeawayOrderRow,
  TakeawaySettings,
} from './takeawayModel';

const BASE = '/api/takeaway';

export const takeawayApi = {
  repertoire: () => readList<TakeawayMenuEntry>(`${BASE}/repertoire`),
  dailyMenu: () => readRecord<TakeawayDailyMenuState>(`${BASE}/daily-menu`),
  // Takes the same arguments as setRepertoire, because useListSwitch picks one of the two and
  // calls it blindly.
  publishToday: (dishIds: number[], published: boolean) =>
    apiClient.put(`${BASE}/daily-menu`, { dishIds, published }),
  setRepertoire: (dishIds: number[], published: boolean) =>
    apiClient.put(`${BASE}/repertoire`, { dishIds, published }),
  copyLast: () => apiClient.post(`${BASE}/daily-menu/copy-last`),
  clearToday: () => apiClient.delete(`${BASE}/daily-menu`),
  // Tidies the rows here and not in a query's `select`, because useTakeawayStep calls this
  // directly and puts the result into the cache.
  orders: async () =>
    (await readList<TakeawayOrderRow>(`${BASE}/orders`)).map((row) => ({
      ...row,
      order: tidyOrder(row.order),
    })),
  // Inside the arrow function, `pendingCount` is the imported function and not this property, so
  // it doesn't call itself.
  pendingCount: async () => pendingCount(await readAnswer(`${BASE}/orders/pending-count`)) ?? 0,
  settings: () => readRecord<TakeawaySettings>(`${BASE}/settings`),
  saveSettings: (fields: TakeawayCapacity) => putRecord<TakeawaySettings>(`${BASE}/settings`, fields),
};

export const takeawayRepertoireQuery = queryOptions({
  queryKey: ['takeaway-repertoire'],
  queryFn: takeawayApi.repertoire,
});

export const takeawayDailyMenuQuery = queryOptions({
  queryKey: ['takeaway-daily-menu'],
  queryFn: takeawayApi.dailyMenu,
});

/**
 * Stale at once: a screen that opens again can show the cached rows, but also reads new ones.
 */
export const takeawayOrdersQuery = queryOptions({
  queryKey: ['takeaway-orders'],
  queryFn: takeawayApi.orders,
  staleTime: 0,
});

/** Not cached after the screen is closed, because a form must never start with old values. */
export const takeawaySettingsQuery = queryOptions({
  queryKey: ['takeaway-settings'],
  queryFn: takeawayApi.settings,
  gcTime: 0,
  meta: NEVER_SAVED,
});
