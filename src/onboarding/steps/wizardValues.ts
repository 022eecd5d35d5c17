import { clientRequestId } from '../../core/text/values';
import { leadingInteger } from '../../core/text/wholeNumbers';
import { parseRoomPrice } from '../../hotel/roomPricing';
import type { DiningTable } from '../../service/tables/tablesModel';

/** Converts between the strings in the steps' forms and their values. */

/** Identifies a new row on the screen, and links rows to each other. Never sent to the server. */
export const newRowId = clientRequestId;

/** Returns the row ID for a stored record. It stays the same after a refresh, so that edits find their row again. */
export const storedRowId = (id: number | string) => `stored-${id}`;

/** Returns the ID of the row's stored record, or undefined for a new row. */
export const storedIdOf = (rowId: string): number | undefined =>
  leadingInteger(/^stored-(\d+)$/.exec(rowId)?.[1] ?? '');

export const numberText = (value: number | null | undefined) => String(value ?? '');

/** For example "80" or "12.50". */
export function centsToPriceText(cents: number | null | undefined): string {
  if (typeof cents !== 'number' || !Number.isFinite(cents)) return '';
  return cents % 100 === 0 ? String(cents / 100) : (cents / 100).toFixed(2);
}

/** Returns the amount in euros, or null if it can't be read. */
export function parseEuroDecimal(text: string): number | null {
  const cents = parseRoomPrice(text);
  return cents === null ? null : cents / 100;
}

export interface MenuTableRow {
  id: string;
  tableNumber: string;
  capacity: string;
}

const firstOfEach = <Item>(items: readonly Item[], keyOf: (item: Item) => unknown) =>
  items.filter((item, index) => items.findIndex((other) => keyOf(other) === keyOf(item)) === index);

export const tablesToMenuTableRows = (tables: readonly DiningTable[]): MenuTableRow[] =>
  firstOfEach(tables, ({ tableNumber }) => tableNumber).map(({ id, tableNumber, capacity }) => ({
    id: storedRowId(id),
    tableNumber: numberText(tableNumber),
    capacity: numberText(capacity),
  }));

/** Leaves out rows without a number or a capacity. */
export function menuTableRowsToPayload(rows: readonly MenuTableRow[]) {
  const read = rows.map((row) => ({
    tableNumber: leadingInteger(row.tableNumber) ?? 0,
    capacity: leadingInteger(row.capacity) ?? 0,
  }));
  return firstOfEach(
    read.filter(({ tableNumber, capacity }) => tableNumber >= 1 && capacity >= 1),
    ({ tableNumber }) => tableNumber,
  );
}
