import { WordedError } from '../../core/http/errors';
import { categoriesApi, subCategoriesApi } from '../../menu/categories/categoriesApi';
import { deleteMenu, updateMenu } from '../../menu/menus/menusApi';
import { nameKey, renamedRows, renameStored } from '../steps/renamedRows';
import { storedIdOf } from '../steps/wizardValues';
import type { MenuRows, NamedRow } from './menuRows';

/** Deletes and renames stored rows first: the step's call matches them by name, and would duplicate or keep them. */
export async function saveStoredSections(form: MenuEdits, stored: MenuRows): Promise<void> {
  for (const list of ['menus', 'categories'] as const) {
    const twin = renamedRows(form[list], stored[list]).find((row) =>
      form[list].some((other) => other.id !== row.id && nameKey(other) === nameKey(row)),
    );
    if (twin) throw new WordedError(`«${twin.name.trim()}» c'è due volte: scegli un altro nome.`);
  }
  for (const [list, { remove }] of PARTS) {
    for (const row of removedRows(form[list], stored[list])) {
      const id = storedIdOf(row.id);
      // Keep a row if a colleague has added dishes to it in the meantime.
      const isMeant = !row.dishCount || form.removedWithDishes.includes(row.id);
      if (id !== undefined && isMeant) await remove(id);
    }
  }
  for (const [list, { rename }] of PARTS) await renameStored(renamedRows(form[list], stored[list]), rename);
}

interface MenuEdits extends MenuRows {
  /** Rows that the owner has removed, knowing that they contain dishes. */
  removedWithDishes: string[];
}

interface PartCalls {
  remove: (id: number) => Promise<unknown>;
  rename: (id: number, name: string) => Promise<unknown>;
}

async function renameCategory(id: number, name: string): Promise<void> {
  const category = (await categoriesApi.list()).find((known) => known.id === id);
  if (category) await categoriesApi.update(category, { name });
}

async function renameSubCategory(id: number, name: string): Promise<void> {
  const subCategory = (await subCategoriesApi.list()).find((known) => known.id === id);
  if (subCategory) await subCategoriesApi.update(subCategory, { name });
}

/** Subcategories come before categories, because deleting a category also deletes its own. */
const PARTS: [keyof MenuRows, PartCalls][] = [
  ['menus', { remove: deleteMenu, rename: (id, name) => updateMenu(id, { name }) }],
  ['subcategories', { remove: subCategoriesApi.remove, rename: renameSubCategory }],
  ['categories', { remove: categoriesApi.remove, rename: renameCategory }],
];

/** Returns the stored rows that were removed, unless a new row has the same name. */
function removedRows(rows: readonly NamedRow[], stored: readonly NamedRow[]): NamedRow[] {
  const kept = new Set(rows.map(({ id }) => id));
  const typed = new Set(rows.filter(({ id }) => storedIdOf(id) === undefined).map(nameKey));
  return stored.filter((row) => !kept.has(row.id) && !typed.has(nameKey(row)));
}
