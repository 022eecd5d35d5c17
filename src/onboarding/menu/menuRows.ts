import { clientRequestId } from '../../core/text/values';
import type { Named } from '../steps/renamedRows';

/** The skeleton of a catalogue as it is typed in the guided set-up. Ids link the rows; the server never sees them. */

export interface NamedRow extends Named {
  /** The stored dishes that would go with it, or lose their menu. */
  dishCount?: number;
}

export interface MenuSubcategoryRow extends NamedRow {
  /** The row of its category; empty while it has none. */
  categoryRowId: string;
}

export interface MenuRows {
  sheets: NamedRow[];
  /** In the order in which guests see them. */
  categories: NamedRow[];
  /** Of all categories in one list. Those of one category stand in the order in which guests see them. */
  subcategories: MenuSubcategoryRow[];
}

export const isNamed = ({ name }: NamedRow) => name.trim() !== '';

export const namedRow = (name = ''): NamedRow => ({ id: clientRequestId(), name });

export const changeRow = <Row extends NamedRow>(rows: Row[], id: string, fields: Partial<Row>): Row[] =>
  rows.map((row) => (row.id === id ? { ...row, ...fields } : row));

export const removeRow = <Row extends NamedRow>(rows: Row[], id: string): Row[] =>
  rows.filter((row) => row.id !== id);

/** Changes places with the next row, up or down, that `isPeer` takes for one of its own. */
export function moveRow<Row extends NamedRow>(
  rows: Row[],
  id: string,
  by: -1 | 1,
  isPeer: (row: Row) => boolean = () => true,
): Row[] {
  const peers = rows.filter(isPeer);
  const at = peers.findIndex((row) => row.id === id);
  const [row, neighbour] = [peers[at], at + by < 0 ? undefined : peers[at + by]];
  if (!row || !neighbour) return rows;
  return rows.with(rows.indexOf(row), neighbour).with(rows.indexOf(neighbour), row);
}

/** Its sub-categories go with it. */
export const removeCategory = (rows: MenuRows, id: string): Partial<MenuRows> => ({
  categories: removeRow(rows.categories, id),
  subcategories: rows.subcategories.filter(({ categoryRowId }) => categoryRowId !== id),
});

/** Those whose category is gone, as when a colleague adds one under a category that was removed here. */
export const subcategoryOrphans = ({ subcategories, categories }: MenuRows) =>
  subcategories.filter(({ categoryRowId }) => !categories.some(({ id }) => id === categoryRowId));
