import { clientRequestId } from '../../core/text/values';
import type { Named } from '../steps/renamedRows';

/** The menus and categories in the guided set-up. The IDs link the rows, and are never sent to the server. */

export interface NamedRow extends Named {
  /** How many stored dishes would be deleted with the row, or lose their menu. */
  dishCount?: number;
}

export interface MenuSubcategoryRow extends NamedRow {
  /** The ID of the category's row. Empty if there is none. */
  categoryRowId: string;
}

export interface MenuRows {
  menus: NamedRow[];
  /** In the order in which guests see them. */
  categories: NamedRow[];
  /** The subcategories of all categories. Those of the same category are in the order in which guests see them. */
  subcategories: MenuSubcategoryRow[];
}

export const isNamed = ({ name }: NamedRow) => name.trim() !== '';

export const namedRow = (name = ''): NamedRow => ({ id: clientRequestId(), name });

export const changeRow = <Row extends NamedRow>(rows: Row[], id: string, fields: Partial<Row>): Row[] =>
  rows.map((row) => (row.id === id ? { ...row, ...fields } : row));

export const removeRow = <Row extends NamedRow>(rows: Row[], id: string): Row[] =>
  rows.filter((row) => row.id !== id);

/** Swaps a row with the next one, up or down, for which `isPeer` returns true. */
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

/** Also removes its subcategories. */
export const removeCategory = (rows: MenuRows, id: string): Partial<MenuRows> => ({
  categories: removeRow(rows.categories, id),
  subcategories: rows.subcategories.filter(({ categoryRowId }) => categoryRowId !== id),
});

/** Returns subcategories without a category, for example if a colleague has added one to a removed category. */
export const subcategoryOrphans = ({ subcategories, categories }: MenuRows) =>
  subcategories.filter(({ categoryRowId }) => !categories.some(({ id }) => id === categoryRowId));
