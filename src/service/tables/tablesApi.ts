import { queryOptions } from '@tanstack/react-query';
import {
  apiClient,
  patchRecord,
  postRecord,
  putRecord,
  readAnswer,
  readFile,
  readList,
} from '../../core/http/apiClient';
import { platformUrl } from '../../core/page/platformAddresses';
import { saveFile } from '../../core/page/saveFile';
import { asArray } from '../../core/text/values';
import {
  tidyDiningRoom,
  tidyTable,
  type DiningRoom,
  type DiningTable,
  type EventScopeOption,
  type TableWish,
} from './tablesModel';

export const tablesQuery = queryOptions({
  queryKey: ['tables'],
  queryFn: async () => (await readList<DiningTable>('/api/tables')).map(tidyTable),
  staleTime: 0,
});

export const listDiningRooms = async () => (await readList<DiningRoom>('/api/rooms')).map(tidyDiningRoom);

export const diningRoomsQuery = queryOptions({
  queryKey: ['rooms'],
  queryFn: listDiningRooms,
  staleTime: 0,
});

/** The number of tables that can't be booked because they have no capacity. */
export const nullCapacityCountQuery = queryOptions({
  queryKey: ['tables-null-capacity-count'],
  queryFn: async () => {
    const answer = await readAnswer<{ nullCapacityCount?: number } | null>('/api/tables/null-capacity-count');
    return Number(answer?.nullCapacityCount ?? 0);
  },
  staleTime: 0,
});

export const eventScopeOptionsQuery = queryOptions({
  queryKey: ['event-scope-options'],
  queryFn: () => readList<EventScopeOption>('/api/tables/event-scope-options'),
});

/** The queries to refresh after a change to tables or rooms. */
export const tableKeys = [['tables'], ['orders'], ['tables-null-capacity-count'], ['rooms']];

// ── Tables ──────────────────────────────────────────────────────────────────────────────────────────

interface NewTable {
  tableNumber: number;
  capacity: number | null;
  menuEventId?: number | null;
}

export const createTable = (table: NewTable) => postRecord<DiningTable>('/api/tables', table);

/** Creates all of the tables or none. The server numbers them after the highest existing one. */
export const createTables = async (groups: { count: number; capacity: number | null }[]) =>
  asArray<DiningTable>(await postRecord('/api/tables/bulk', { groups }));

export const generateTables = (wish: TableWish) =>
  postRecord<{ created: number; message?: string }>('/api/tables/ai/generate', wish);

export const setTableActive = (id: number, active: boolean) =>
  apiClient.patch(`/api/tables/${id}/active`, { active });

export const setTableReservations = (id: number, reservationsEnabled: boolean) =>
  apiClient.patch(`/api/tables/${id}/reservations-enabled`, { reservationsEnabled });

export const assignTableRoom = (id: number, roomId: number | null) =>
  patchRecord<DiningTable>(`/api/tables/${id}/room`, { roomId });

export const deleteTable = (id: number) => apiClient.delete(`/api/tables/${id}`);

export const clearTable = (id: number) => apiClient.post(`/api/tables/${id}/clear`);

/** Replaces a table's QR code, so the printed one stops working. Returns the new address. */
export async function renewTableCode(id: number): Promise<string> {
  const { orderUrl } = await postRecord<{ orderUrl: string }>(`/api/tables/${id}/qr-token/regenerate`);
  return platformUrl(orderUrl);
}

export async function downloadTableCode({ id, tableNumber }: DiningTable): Promise<void> {
  saveFile(`tavolo-${tableNumber}-qr.png`, await readFile(`/api/tables/${id}/qr`));
}

// ── PIN ─────────────────────────────────────────────────────────────────────────────────────────────

/** Creates a new PIN for guests to order with, so the old one stops working. The server returns it only once. */
export const renewOrderPin = () => postRecord<RenewedPin>('/api/restaurant/order-pin/regenerate');

export interface RenewedPin {
  pin: string;
  updatedAt: string;
}

// ── Rooms ───────────────────────────────────────────────────────────────────────────────────────────

interface RoomFields {
  name: string;
  displayOrder?: number;
}

export const createDiningRoom = (fields: RoomFields) => postRecord<DiningRoom>('/api/rooms', fields);

export const updateDiningRoom = (id: number, fields: RoomFields) =>
  putRecord<DiningRoom>(`/api/rooms/${id}`, fields);

export const setDiningRoomActive = (id: number, active: boolean) =>
  patchRecord<DiningRoom>(`/api/rooms/${id}/active`, { active });

/** Deletes a room. Its tables stay, without a room. */
export const deleteDiningRoom = (id: number) => apiClient.delete(`/api/rooms/${id}`);
