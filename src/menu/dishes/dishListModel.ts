import { isText, parseRecord } from '../../core/text/json';
import { pluralize, groupBy } from '../../core/text/values';
import type { SitePage } from '../../venue/sitePagesApi';
import type { Category } from '../categories/categoriesModel';
import { isAllergenUndeclared, type Dish } from './dishesModel';

/** Filters and groups the dishes of the staff's price list. */

export interface DishFilter {
  categoryId?: number;
  subcategoryId?: number;
  /** True to show only dishes whose allergens nobody has declared. */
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

/** Groups the dishes by category, without empty categories. */
export function groupDishesByCategory(
  categories: readonly Category[],
  dishes: readonly Dish[],
): DishSection[] {
  const byCategory = groupBy(dishes, ({ categoryId }) => categoryId);
  // If the categories couldn't be loaded, their IDs are still known from the dishes.
  const unnamed = [...byCategory.keys()].map((id) => ({ id, name: 'Categoria non caricata' }));
  return (categories.length > 0 ? categories : unnamed)
    .map((category) => ({ category, dishes: byCategory.get(category.id) ?? [] }))
    .filter((section) => section.dishes.length > 0);
}

/** For example "4 voci · Carbonara, Gricia, Amatriciana…". */
export function categorySectionSubtitle(dishes: readonly Dish[]): string {
  const names = dishes.slice(0, 3).map(({ name }) => name);
  return `${pluralize(dishes.length, 'voce', 'voci')} · ${names.join(', ')}${dishes.length > 3 ? '…' : ''}`;
}

const PLAIN_BACKGROUND = 'var(--surface-muted)';

/** Returns the background on which guests read the dishes, so that staff write on the same one. */
export function dishListBackground(pages: readonly SitePage[]): string {
  const menu = pages.find(({ pageType }) => pageType === 'menu');
  const colour = parseRecord(menu?.content)?.menuDishListBackgroundColor;
  return isText(colour) && colour ? colour : PLAIN_BACKGROUND;
}
