import { pluralize } from '../../core/text/values';
import type { OrderStatus } from '../orders/orderStatus';
import { withDefaults } from '../../core/http/withDefaults';

/** A table for guests. Orders refer to it by its number, not its ID. */
export interface DiningTable {
  id: number;
  tableNumber: number;
  /** If null, the table can't be booked. */
  capacity: number | null;
  active: boolean;
  reservationsEnabled: boolean;
  roomId: number | null;
  roomName: string | null;
  menuEventId: number | null;
  menuEventTitle: string | null;
  /** The status of its open orders, or null while the table is free. */
  currentServiceStatus: OrderStatus | null;
}

export const tidyTable = withDefaults<DiningTable>({
  capacity: null,
  roomId: null,
  roomName: null,
  menuEventId: null,
  menuEventTitle: null,
  currentServiceStatus: null,
});

/** A dining room. While it is inactive, its tables aren't offered for new bookings. */
export interface DiningRoom {
  id: number;
  name: string;
  displayOrder: number;
  active: boolean;
}

/** An event that a table can be set aside for. */
export interface EventScopeOption {
  id: number;
  title: string;
}

export const tidyDiningRoom = withDefaults<DiningRoom>({ name: '', displayOrder: 0 });

export const diningRoomLabel = ({ name, active }: Pick<DiningRoom, 'name' | 'active'>) =>
  active ? name : `${name} (disattivata)`;

export const byTableNumber = (left: DiningTable, right: DiningTable) => left.tableNumber - right.tableNumber;

/** Returns "5 tavoli · T1, T2, T3, T4…". */
export function tableListSummary(tables: readonly DiningTable[]): string {
  const named = tables.slice(0, 4).map(({ tableNumber }) => `T${tableNumber}`);
  return `${pluralize(tables.length, 'tavolo', 'tavoli')} · ${named.join(', ')}${tables.length > 4 ? '…' : ''}`;
}

// ── Many tables at once ─────────────────────────────────────────────────────────────────────────────

export const NUMBERING_HINT =
  "I numeri tavolo sono assegnati automaticamente dopo l'ultimo esistente (es. se hai fino al 5, i nuovi saranno 6, 7, …).";

export interface TableWish {
  count: number;
  defaultCapacity: number;
  instructions: string | null;
}

/** The form's input, either ready to be sent or with its problems. */
type Reading<Sent> =
  | { sent: Sent; problems?: undefined }
  | { sent?: undefined; problems: Partial<Record<keyof Sent, string>> };

const isWithin = (value: number, least: number, most: number) =>
  Number.isInteger(value) && value >= least && value <= most;

/** Reads the form for several tables of one size. Without a capacity, they can't be booked. */
export function readTableGroup(
  countText: string,
  capacityText: string,
): Reading<{ count: number; capacity: number | null }> {
  const count = Number.parseInt(countText, 10);
  if (!isWithin(count, 1, 200)) return { problems: { count: 'Indica un numero di tavoli tra 1 e 200.' } };
  if (!capacityText.trim()) return { sent: { count, capacity: null } };
  const capacity = Number.parseInt(capacityText, 10);
  return capacity >= 1 ? { sent: { count, capacity } } : { problems: { capacity: 'Capienza non valida.' } };
}

/** Reads the form for tables that the AI creates. */
export function readTableWish(texts: Record<keyof TableWish, string>): Reading<TableWish> {
  const count = Number(texts.count);
  const defaultCapacity = Number(texts.defaultCapacity);
  if (!isWithin(count, 1, 40)) return { problems: { count: 'Indica un numero di tavoli tra 1 e 40.' } };
  if (!isWithin(defaultCapacity, 1, 50))
    return { problems: { defaultCapacity: 'Capienza predefinita tra 1 e 50 posti.' } };
  return { sent: { count, defaultCapacity, instructions: texts.instructions.trim() || null } };
}

/** Shown if the answer was lost, but the tables were created. */
export const TABLES_FOUND = 'I tavoli sono stati creati.';

/** Returns "Creati 3 tavoli (n. 21–23)." */
export function createdTablesText(tables: readonly DiningTable[]): string {
  const numbers = tables.map(({ tableNumber }) => tableNumber);
  const range = numbers.length > 0 ? ` (n. ${Math.min(...numbers)}–${Math.max(...numbers)})` : '';
  return `Creati ${numbers.length} tavoli${range}.`;
}
