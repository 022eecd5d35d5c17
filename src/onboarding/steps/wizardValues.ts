import { clientRequestId } from '../../core/text/values';
import { leadingInteger } from '../../core/text/wholeNumbers';
import { parseRoomPrice } from '../../hotel/roomPricing';
import type { DiningTable } from '../../service/tables/tablesModel';

/** What the steps' forms type as text, as values and back. */

/** Keys a new row on the screen, and links rows to each other. The server never sees it. */
export const newRowId = clientRequestId;

/** The key of a row that stands for a stored record: the same after each read, so that edits find it again. */
export const storedRowId = (id: number | string) => `stored-${id}`;

/** The id of the record that a row stands for; none for a row that was typed here. */
export const storedIdOf = (rowId: string): number | undefined =>
  leadingInteger(/^stored-(\d+)$/.exec(rowId)?.[1] ?? '');

export const numberText = (value: number | null | undefined) => String(value ?? '');

/** "80", "12.50" */
export function centsToPriceText(cents: number | null | undefined): string {
  if (typeof cents !== 'number' || !Number.isFinite(cents)) return '';
  return cents % 100 === 0 ? String(cents / 100) : (cents / 100).toFixed(2);
}

/** In euros; null for what is no amount. */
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

/** Without the rows that lack a number or a capacity. */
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
