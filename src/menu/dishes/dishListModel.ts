import { isText, parseRecord } from '../../core/text/json';
import { pluralize, groupBy } from '../../core/text/values';
import type { SitePage } from '../../venue/sitePagesApi';
import type { Category } from '../categories/categoriesModel';
import { isAllergenUndeclared, type Dish } from './dishesModel';

/** How the staff's price list shows the dishes. */

/** The part that is looked at. */
export interface DishFilter {
  categoryId?: number;
  subcategoryId?: number;
  /** Only what guests with allergies know nothing about. */
  undeclared?: boolean;
}

export const filterDishes = (
  dishes: readonly Dish[],
  { categoryId, subcategoryId, undeclared }: DishFilter,
): Dish[] =>
  dishes.filter(
    (dish) =>
      (categoryId === undefined || dish.categoryId === categoryId) &&
      (subcategoryId === undefined || dish.subcategoryId === subcategoryId) &&
      (!undeclared || isAllergenUndeclared(dish)),
  );

export interface DishSection {
  category: Pick<Category, 'id' | 'name'>;
  dishes: Dish[];
}

/** The dishes under their categories, of which the empty ones are left out. */
export function groupDishesByCategory(
  categories: readonly Category[],
  dishes: readonly Dish[],
): DishSection[] {
  const byCategory = groupBy(dishes, ({ categoryId }) => categoryId);
  // Dishes without any category: the categories could not be read.
  const unnamed = [...byCategory.keys()].map((id) => ({ id, name: 'Categoria non caricata' }));
  return (categories.length > 0 ? categories : unnamed)
    .map((category) => ({ category, dishes: byCategory.get(category.id) ?? [] }))
    .filter((section) => section.dishes.length > 0);
}

/** "4 voci · Carbonara, Gricia, Amatriciana…" */
export function categorySectionSubtitle(dishes: readonly Dish[]): string {
  const names = dishes.slice(0, 3).map(({ name }) => name);
  return `${pluralize(dishes.length, 'voce', 'voci')} · ${names.join(', ')}${dishes.length > 3 ? '…' : ''}`;
}

const PLAIN_BACKGROUND = 'var(--surface-muted)';

/** The ground on which guests read the dishes, so that the staff write on the same. */
export function dishListBackground(pages: readonly SitePage[]): string {
  const menu = pages.find(({ pageType }) => pageType === 'menu');
  const colour = parseRecord(menu?.content)?.menuDishListBackgroundColor;
  return isText(colour) && colour ? colour : PLAIN_BACKGROUND;
}
