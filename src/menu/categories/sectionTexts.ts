/*
 * Holds the Italian words for sections, chosen by level where the two differ.
 */
import { isSubCategory, type MenuSection } from './categoriesModel';

export const nounOf = (section: MenuSection) => (isSubCategory(section) ? 'sottocategoria' : 'categoria');

/** The names of new sections until staff rename them. */
export const NEW_CATEGORY = 'Nuova categoria';
export const NEW_SUB_CATEGORY = 'Nuova sottocategoria';

/**
 * The consequences differ by level: dishes are deleted along with a category, but outlive their
 * subcategory.
 */
export const removalConsequence = (section: MenuSection) =>
  isSubCategory(section)
    ? 'I suoi piatti restano nella categoria, senza sottocategoria.'
    : 'Vengono eliminate anche le sottocategorie e i piatti collegati. L’operazione non si può annullare.';
