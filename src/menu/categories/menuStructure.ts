import { pluralize, joinWithDots } from '../../core/text/values';
import { matchesSearch } from '../../core/text/searchText';
import {
  byDisplayOrder,
  groupSubCategoriesByCategory,
  orphanSubCategories,
  type Category,
  type MenuSection,
  type SubCategory,
} from './categoriesModel';

/** The levels that the member may edit. They can see both. */
export interface StructureRights {
  canCategories: boolean;
  canSubCategories: boolean;
}

/** Categories and subcategories together, for the screens that edit them. */
export interface MenuStructure {
  /** Sorted as in the menu, like `subCategoriesOf` and `orphans`. */
  categories: readonly Category[];
  subCategories: readonly SubCategory[];
  subCategoriesOf: (category: Pick<Category, 'id'>) => readonly SubCategory[];
  orphans: readonly SubCategory[];
}

export function toMenuStructure(
  categories: readonly Category[],
  subCategories: readonly SubCategory[],
): MenuStructure {
  const groups = groupSubCategoriesByCategory(subCategories);
  return {
    categories: categories.toSorted(byDisplayOrder),
    subCategories,
    subCategoriesOf: ({ id }) => groups.get(id) ?? [],
    orphans: orphanSubCategories(categories, subCategories),
  };
}

export const EMPTY_STRUCTURE = toMenuStructure([], []);

/** Returns the name as the screen shows it, including unsaved input. */
type NameOf = (section: MenuSection) => string;

interface FoundCategory {
  category: Category;
  /** Only those that match, or all if the category itself matches. */
  subCategories: readonly SubCategory[];
}

/** Returns the categories that match a search by their own name or by that of a subcategory. */
export function searchStructure(
  { categories, subCategoriesOf }: MenuStructure,
  search: string,
  nameOf: NameOf = ({ name }) => name,
): FoundCategory[] {
  // Also search the saved name, otherwise a row could disappear while it is being renamed.
  const isMeant = (section: MenuSection) =>
    [section.name, nameOf(section)].some((name) => matchesSearch(name, search));
  return categories.flatMap((category) => {
    const all = subCategoriesOf(category);
    if (isMeant(category)) return { category, subCategories: all };
    const found = all.filter(isMeant);
    return found.length > 0 ? { category, subCategories: found } : [];
  });
}

const NAMES_IN_SUMMARY = 4;

/** For example "3 categorie · 2 sottocategorie · Antipasti, Primi, Dolci". */
export function structureSummary({ categories, subCategories }: MenuStructure, nameOf: NameOf): string {
  const names = categories.slice(0, NAMES_IN_SUMMARY).map(nameOf).join(', ');
  return joinWithDots(
    pluralize(categories.length, 'categoria', 'categorie'),
    subCategories.length > 0 && countedSubCategories(subCategories.length),
    categories.length > NAMES_IN_SUMMARY ? `${names}…` : names,
  );
}

export const countedSubCategories = (count: number) => pluralize(count, 'sottocategoria', 'sottocategorie');

/** For example "3 categorie e 2 sottocategorie". */
export const structureSize = ({ categories, subCategories }: MenuStructure) =>
  `${pluralize(categories.length, 'categoria', 'categorie')} e ${countedSubCategories(subCategories.length)}`;

/** Returns how many sections are switched off and so hidden from guests, or an empty string if there are none. */
export function switchedOffNote({ categories, subCategories }: MenuStructure): string {
  const off = (sections: readonly MenuSection[]) => sections.filter(({ active }) => !active).length;
  const [above, below] = [off(categories), off(subCategories)];
  return joinWithDots(
    above > 0 && pluralize(above, 'categoria disattivata', 'categorie disattivate'),
    below > 0 && pluralize(below, 'sottocategoria disattivata', 'sottocategorie disattivate'),
  );
}
