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

/** Which of the two levels the member may change. He sees both. */
export interface StructureRights {
  canCategories: boolean;
  canSubCategories: boolean;
}

/** The two levels of a menu together, as those who edit them see them. */
export interface MenuStructure {
  /** In the order of the menu, like everything here. */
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

/** How a screen names a section: what is being typed counts there already. */
type NameOf = (section: MenuSection) => string;

interface FoundCategory {
  category: Category;
  /** All of them when the category itself was meant. */
  subCategories: readonly SubCategory[];
}

/** The categories that a search means, by their own names or by those of their sub-categories. */
export function searchStructure(
  { categories, subCategoriesOf }: MenuStructure,
  search: string,
  nameOf: NameOf = ({ name }) => name,
): FoundCategory[] {
  // The saved name counts as well: a row must not vanish under the hands of who is renaming it.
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

/** "3 categorie · 2 sottocategorie · Antipasti, Primi, Dolci" */
export function structureSummary({ categories, subCategories }: MenuStructure, nameOf: NameOf): string {
  const names = categories.slice(0, NAMES_IN_SUMMARY).map(nameOf).join(', ');
  return joinWithDots(
    pluralize(categories.length, 'categoria', 'categorie'),
    subCategories.length > 0 && countedSubCategories(subCategories.length),
    categories.length > NAMES_IN_SUMMARY ? `${names}…` : names,
  );
}

export const countedSubCategories = (count: number) => pluralize(count, 'sottocategoria', 'sottocategorie');

/** "3 categorie e 2 sottocategorie" */
export const structureSize = ({ categories, subCategories }: MenuStructure) =>
  `${pluralize(categories.length, 'categoria', 'categorie')} e ${countedSubCategories(subCategories.length)}`;

/** What guests don't see, or the empty text. */
export function switchedOffNote({ categories, subCategories }: MenuStructure): string {
  const off = (sections: readonly MenuSection[]) => sections.filter(({ active }) => !active).length;
  const [above, below] = [off(categories), off(subCategories)];
  return joinWithDots(
    above > 0 && pluralize(above, 'categoria disattivata', 'categorie disattivate'),
    below > 0 && pluralize(below, 'sottocategoria disattivata', 'sottocategorie disattivate'),
  );
}
