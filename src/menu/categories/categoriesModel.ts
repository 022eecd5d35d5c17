import { moveItem } from '../../ui/sortable/sorting';
import { withDefaults } from '../../core/http/withDefaults';

/** Categories and subcategories, the two levels of the catalogue. */

/** Texts by language code. */
export type Translations = Record<string, string>;

export interface Category {
  id: number;
  name: string;
  displayOrder?: number;
  active: boolean;
  backgroundImageUrl: string;
  backgroundColor: string;
  nameTranslations: Translations;
  /** The kitchen station that prepares its dishes. */
  kdsStation: string | null;
}

export interface SubCategory {
  id: number;
  name: string;
  categoryId: number;
  displayOrder?: number;
  active: boolean;
  backgroundImageUrl: string;
  backgroundColor: string;
  nameTranslations: Translations;
  preface: string;
  prefaceTranslations: Translations;
  prefaceBackgroundColor: string;
  prefaceColor: string;
}

const SECTION_DEFAULTS = { name: '', backgroundImageUrl: '', backgroundColor: '', nameTranslations: {} };

export const normalizeCategory = withDefaults<Category>({ ...SECTION_DEFAULTS, kdsStation: null });

export const normalizeSubCategory = withDefaults<SubCategory>({
  ...SECTION_DEFAULTS,
  preface: '',
  prefaceTranslations: {},
  prefaceBackgroundColor: '',
  prefaceColor: '',
});

export type MenuSection = Category | SubCategory;

export const isSubCategory = (section: MenuSection): section is SubCategory => 'categoryId' in section;

/** A category and a subcategory can have the same ID, so the key includes the level. */
export const sectionKey = (section: MenuSection) =>
  `${isSubCategory(section) ? 'sottocategoria' : 'categoria'}-${section.id}`;

/** The fields that an update may change. The server keeps those that are left out. */
export type SectionChanges = Partial<Omit<Category & SubCategory, 'id' | 'active'>>;

/** Every update must include the name, the position and a subcategory's category, even if they are unchanged. */
export const sectionUpdateBody = (stored: MenuSection, changes: SectionChanges): SectionChanges => ({
  name: stored.name,
  displayOrder: stored.displayOrder ?? 0,
  ...(isSubCategory(stored) && { categoryId: stored.categoryId }),
  ...changes,
});

interface Ordered {
  id: number;
  displayOrder?: number;
}

/** The order in which all screens list categories, subcategories and dishes. */
export const byDisplayOrder = (left: Ordered, right: Ordered) =>
  (left.displayOrder ?? 0) - (right.displayOrder ?? 0) || left.id - right.id;

/** Returns the position after the last record of the list. */
export const nextDisplayOrder = (list: readonly Ordered[]) =>
  list.length === 0 ? 0 : Math.max(...list.map(({ displayOrder = 0 }) => displayOrder)) + 1;

/** Returns the IDs of a sorted list after moving one record a step up or down, or null if it can't move. */
export function swapOrderIds(list: readonly Ordered[], id: number, step: -1 | 1): number[] | null {
  const ids = list.map((record) => record.id);
  const from = ids.indexOf(id);
  const neighbour = ids[from + step];
  if (from < 0 || neighbour === undefined) return null;
  return ids.with(from, neighbour).with(from + step, id);
}

/** Returns the IDs of a sorted list after moving one record to the place of another, or null if it can't move. */
export function placeOrderIds(list: readonly Ordered[], id: number, placeOf: number): number[] | null {
  const ids = list.map((record) => record.id);
  const [from, to] = [ids.indexOf(id), ids.indexOf(placeOf)];
  return from < 0 || to < 0 || from === to ? null : moveItem(ids, from, to);
}

export function groupSubCategoriesByCategory(
  subCategories: readonly SubCategory[],
): Map<number, SubCategory[]> {
  const groups = new Map<number, SubCategory[]>();
  for (const subCategory of subCategories.toSorted(byDisplayOrder)) {
    groups.set(subCategory.categoryId, [...(groups.get(subCategory.categoryId) ?? []), subCategory]);
  }
  return groups;
}

/** Returns the subcategories whose category no longer exists. */
export function orphanSubCategories(
  categories: readonly Category[],
  subCategories: readonly SubCategory[],
): SubCategory[] {
  const known = new Set(categories.map(({ id }) => id));
  return subCategories.filter(({ categoryId }) => !known.has(categoryId)).toSorted(byDisplayOrder);
}

export const newCategory = (name: string, kdsStation: string | null, categories: readonly Category[]) => ({
  name,
  displayOrder: nextDisplayOrder(categories),
  backgroundImageUrl: '',
  backgroundColor: '',
  nameTranslations: {},
  kdsStation,
});

/** `siblings` are the category's existing subcategories. */
export const newSubCategory = (name: string, categoryId: number, siblings: readonly SubCategory[]) => ({
  name,
  categoryId,
  displayOrder: nextDisplayOrder(siblings),
  backgroundImageUrl: '',
  backgroundColor: '',
  preface: '',
  nameTranslations: {},
  prefaceTranslations: {},
});
