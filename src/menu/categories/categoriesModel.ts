import { moveItem } from '../../ui/sortable/sorting';
import { withDefaults } from '../../core/http/withDefaults';

/** The two levels of the catalogue. */

/** From a menu language's code to the text in that language. */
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

/** A part of the menu, of either level. */
export type MenuSection = Category | SubCategory;

export const isSubCategory = (section: MenuSection): section is SubCategory => 'categoryId' in section;

/** The two levels have ids of their own: only together with the level does an id name one section. */
export const sectionKey = (section: MenuSection) =>
  `${isSubCategory(section) ? 'sottocategoria' : 'categoria'}-${section.id}`;

/** What an update may change. The platform keeps what a body leaves out. */
export type SectionChanges = Partial<Omit<Category & SubCategory, 'id' | 'active'>>;

/** The name, the position and a sub-category's category are sent with every update, changed or not. */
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

/** The order in which every screen lists categories, sub-categories and dishes. */
export const byDisplayOrder = (left: Ordered, right: Ordered) =>
  (left.displayOrder ?? 0) - (right.displayOrder ?? 0) || left.id - right.id;

/** The place of a new record: after all others of its list. */
export const nextDisplayOrder = (list: readonly Ordered[]) =>
  list.length === 0 ? 0 : Math.max(...list.map(({ displayOrder = 0 }) => displayOrder)) + 1;

/** The ids of a sorted list after one record has moved a step up or down; null when it cannot. */
export function swapOrderIds(list: readonly Ordered[], id: number, step: -1 | 1): number[] | null {
  const ids = list.map((record) => record.id);
  const from = ids.indexOf(id);
  const neighbour = ids[from + step];
  if (from < 0 || neighbour === undefined) return null;
  return ids.with(from, neighbour).with(from + step, id);
}

/** The ids of a sorted list after one record has taken the place of another; null when it cannot. */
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

/** Sub-categories whose category is gone. */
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

/** `siblings` are the sub-categories that the category already has. */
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
