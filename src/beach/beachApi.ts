import { queryOptions } from '@tanstack/react-query';
import { apiClient, postRecord, readFile, readList, readRecord } from '../core/http/apiClient';
import {
  tidyLayout,
  tidyUmbrella,
  type BeachLayout,
  type BeachLayoutMode,
  type BeachUmbrella,
  type BeachUmbrellaStatus,
  type SeaSide,
} from './beachModel';

const UMBRELLAS = '/api/beach/umbrellas';

export const umbrellasQuery = queryOptions({
  queryKey: ['beach', 'umbrellas'],
  queryFn: async () => (await readList<BeachUmbrella>(UMBRELLAS)).map(tidyUmbrella),
  staleTime: 0,
});

export const layoutQuery = queryOptions({
  queryKey: ['beach', 'layout'],
  queryFn: async () => tidyLayout(await readRecord<Partial<BeachLayout>>('/api/beach/layout')),
  staleTime: 0,
});

type SharedFields = Pick<BeachUmbrella, 'rowLabel' | 'sector' | 'lettiniCount' | 'priceCents'>;
type UmbrellaFields = SharedFields & { number: number };

export interface UmbrellaPosition {
  id: number;
  posX: number | null;
  posY: number | null;
}

export const umbrellasApi = {
  create: (fields: UmbrellaFields) => apiClient.post(UMBRELLAS, fields),
  update: (id: number, fields: UmbrellaFields & { status: BeachUmbrellaStatus }) =>
    apiClient.put(`${UMBRELLAS}/${id}`, fields),
  createBlock: (fields: SharedFields & { fromNumber: number; toNumber: number }) =>
    postRecord<{ created: number; skipped: number }>(`${UMBRELLAS}/bulk`, fields),
  setActive: (id: number, active: boolean) => apiClient.patch(`${UMBRELLAS}/${id}/active`, { active }),
  readQr: (id: number) => readFile(`${UMBRELLAS}/${id}/qr`),
  regenerateQr: (id: number) => apiClient.post(`${UMBRELLAS}/${id}/qr-token/regenerate`),
  remove: (id: number) => apiClient.delete(`${UMBRELLAS}/${id}`),
  savePositions: (changes: UmbrellaPosition[]) => apiClient.put(`${UMBRELLAS}/positions`, changes),
};

export type LayoutList = 'rows' | 'sectors';

export const layoutApi = {
  add: (list: LayoutList, name: string) =>
    apiClient.post(`/api/beach/${list}`, list === 'rows' ? { label: name } : { name }),
  remove: (list: LayoutList, id: number) => apiClient.delete(`/api/beach/${list}/${id}`),
  reorder: (list: LayoutList, orderedIds: number[]) =>
    apiClient.put(`/api/beach/${list}/reorder`, { orderedIds }),
  setSeaSide: (seaSide: SeaSide) => apiClient.put('/api/beach/layout/sea-side', { seaSide }),
  setMode: (layoutMode: BeachLayoutMode) => apiClient.put('/api/beach/layout/view-mode', { layoutMode }),
};

export const setBeachAvailable = (dishId: number, available: boolean) =>
  apiClient.patch(`/api/beach/menu/dishes/${dishId}/available`, { available });
