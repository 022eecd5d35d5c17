import { queryOptions } from '@tanstack/react-query';
import { apiClient, putRecord, readList } from '../../core/http/apiClient';
import { pendingCount } from '../orders/ordersModel';
import type {
  TakeawayCapacity,
  TakeawayDailyMenuState,
  TakeawayMenuEntry,
  TakeawayOrderRow,
  TakeawaySettings,
} from './takeawayModel';

/** The staff's way to everything about takeaway. */

const BASE = '/api/takeaway';

const read = async <Answer>(path: string) => (await apiClient.get<Answer>(`${BASE}/${path}`)).data;

export const takeawayApi = {
  repertoire: () => readList<TakeawayMenuEntry>(`${BASE}/repertoire`),
  dailyMenu: () => read<TakeawayDailyMenuState>('daily-menu'),
  publishToday: (dishIds: number[], published: boolean) =>
    apiClient.put(`${BASE}/daily-menu`, { dishIds, published }),
  setRepertoire: (dishIds: number[], published: boolean) =>
    apiClient.put(`${BASE}/repertoire`, { dishIds, published }),
  copyLast: () => apiClient.post(`${BASE}/daily-menu/copy-last`),
  clearToday: () => apiClient.delete(`${BASE}/daily-menu`),
  orders: () => readList<TakeawayOrderRow>(`${BASE}/orders`),
  pendingCount: async () => pendingCount(await read('orders/pending-count')) ?? 0,
  settings: () => read<TakeawaySettings>('settings'),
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

export const takeawayOrdersQuery = queryOptions({
  queryKey: ['takeaway-orders'],
  queryFn: takeawayApi.orders,
  staleTime: 0,
});
