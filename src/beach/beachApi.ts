/*
 * Reads the umbrellas and the layout of the beach through React Query, and sends staff changes to
 * the server. Both queries tidy an answer before it is cached. Updates, removals, reorderings and
 * layout settings wait for their request and then patch the cached copy; if the request rejects,
 * the patch doesn't run. Creating entries and regenerating a QR code leave the cache alone, so new
 * umbrellas, rows and sectors only appear with the next read.
 */
import { queryOptions } from '@tanstack/react-query';
import { apiClient, postRecord, readFile, readList, readRecord } from '../core/http/apiClient';
import { queryClient } from '../core/http/queryClient';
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

// Also write saved changes to the cache: the signal on a beach is weak, so the refresh may fail.
const changeUmbrellas = (change: (all: BeachUmbrella[]) => BeachUmbrella[]) =>
  void queryClient.setQueryData(umbrellasQuery.queryKey, (all) => all && change(all));

/**
 * Merges only the fields that the callback returns. An unknown id changes nothing, and without a
 * cached list the updater returns undefined, so React Query writes nothing.
 */
export const changeUmbrella = (id: number, change: (umbrella: BeachUmbrella) => Partial<BeachUmbrella>) =>
  changeUmbrellas((all) => all.map((one) => (one.id === id ? { ...one, ...change(one) } : one)));

const changeLayout = (change: (layout: BeachLayout) => Partial<BeachLayout>) =>
  void queryClient.setQueryData(layoutQuery.queryKey, (layout) => layout && { ...layout, ...change(layout) });

type SharedFields = Pick<BeachUmbrella, 'rowLabel' | 'sector' | 'lettiniCount' | 'priceCents'>;
type UmbrellaFields = SharedFields & { number: number };

export interface UmbrellaPosition {
  id: number;
  posX: number | null;
  posY: number | null;
}

export const umbrellasApi = {
  create: (fields: UmbrellaFields) => apiClient.post(UMBRELLAS, fields),
  async update(id: number, fields: UmbrellaFields & { status: BeachUmbrellaStatus }) {
    await apiClient.put(`${UMBRELLAS}/${id}`, fields);
    changeUmbrella(id, () => fields);
  },
  createBlock: (fields: SharedFields & { fromNumber: number; toNumber: number }) =>
    postRecord<{ created: number; skipped: number }>(`${UMBRELLAS}/bulk`, fields),
  async setActive(id: number, active: boolean) {
    await apiClient.patch(`${UMBRELLAS}/${id}/active`, { active });
    changeUmbrella(id, () => ({ active }));
  },
  readQr: (id: number) => readFile(`${UMBRELLAS}/${id}/qr`),
  regenerateQr: (id: number) => apiClient.post(`${UMBRELLAS}/${id}/qr-token/regenerate`),
  async remove(id: number) {
    await apiClient.delete(`${UMBRELLAS}/${id}`);
    changeUmbrellas((all) => all.filter((umbrella) => umbrella.id !== id));
  },
  // Umbrellas missing from the changes stay as they are, because spreading undefined adds nothing.
  // A null position does overwrite the old one.
  async savePositions(changes: UmbrellaPosition[]) {
    await apiClient.put(`${UMBRELLAS}/positions`, changes);
    changeUmbrellas((all) => all.map((one) => ({ ...one, ...changes.find(({ id }) => id === one.id) })));
  },
};

export type LayoutList = 'rows' | 'sectors';

export const layoutApi = {
  // Rows are sent under "label" but sectors under "name", although both are read back with a name.
  async add(list: LayoutList, name: string) {
    await apiClient.post(`/api/beach/${list}`, list === 'rows' ? { label: name } : { name });
  },
  async remove(list: LayoutList, id: number) {
    await apiClient.delete(`/api/beach/${list}/${id}`);
    changeLayout((layout) => ({ [list]: layout[list].filter((entry) => entry.id !== id) }));
  },
  // Sorts a copy by each id's index in orderedIds. An id missing there gets -1 and moves to the
  // front: with [7, 3], the entries 3, 5, 7 become 5, 7, 3. So pass the ids of the whole list.
  async reorder(list: LayoutList, orderedIds: number[]) {
    await apiClient.put(`/api/beach/${list}/reorder`, { orderedIds });
    changeLayout((layout) => ({
      [list]: layout[list].toSorted(
        (left, right) => orderedIds.indexOf(left.id) - orderedIds.indexOf(right.id),
      ),
    }));
  },
  async setSeaSide(seaSide: SeaSide) {
    await apiClient.put('/api/beach/layout/sea-side', { seaSide });
    changeLayout(() => ({ seaSide }));
  },
  async setMode(layoutMode: BeachLayoutMode) {
    await apiClient.put('/api/beach/layout/view-mode', { layoutMode });
    changeLayout(() => ({ layoutMode }));
  },
};
