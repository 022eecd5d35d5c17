import { leadingInteger } from '../../core/text/wholeNumbers';
import { readNumbers, type NumberedRow } from './numberedRowsModel';

/** The form's rows for tables, dining rooms and umbrellas. Numbers and prices stay strings until they are saved. */

export interface TableRow extends NumberedRow {
  capacity: string;
}

export interface DiningRoomRow {
  id: string;
  name: string;
  /** May contain removed tables, which are neither shown nor sent. */
  tableNumbers: number[];
}

export interface UmbrellaRow extends NumberedRow {
  lettini: string;
  price: string;
}

export interface RowOfUmbrellas {
  id: string;
  label: string;
  sector: string;
  umbrellaNumbers: number[];
}

export function parseTableRows(rows: readonly TableRow[]) {
  const { numbers, duplicates, firstRows } = readNumbers(rows);
  const capacityOf = (tableNumber: number) => {
    const capacity = leadingInteger(firstRows.get(tableNumber)?.capacity ?? '') ?? 0;
    return capacity >= 1 ? capacity : null;
  };
  const payload = numbers.map((tableNumber) => ({ tableNumber, capacity: capacityOf(tableNumber) }));
  return { numbers, duplicates, payload };
}

/** `detailByNumber` contains the first row of each number. */
export function parseUmbrellaRows(rows: readonly UmbrellaRow[]) {
  const { numbers, duplicates, firstRows } = readNumbers(rows);
  return { numbers, duplicates, detailByNumber: firstRows };
}
