import { asArray } from '../core/text/values';
import { readDishes, type PublicDish, type PublicMenuCategory } from './publicVenueModel';

/** A menu category, as the server sends it for takeaway, kiosk and umbrellas. It may have subcategories. */
export interface GuestMenuCategory {
  categoryId: number;
  name?: string;
  /** The kiosk uses this instead of `name`. */
  categoryName?: string;
  dishes?: PublicDish[];
  subcategories?: { name?: string; dishes?: PublicDish[] }[];
}

/** Lists the dishes of subcategories after the category's own, and leaves out empty categories. */
export const readGuestMenu = (answer: unknown): PublicMenuCategory[] =>
  asArray<GuestMenuCategory>(answer)
    .map(({ categoryId, categoryName = '', name = categoryName, dishes, subcategories }) => ({
      id: categoryId,
      name,
      dishes: [
        ...readDishes(dishes),
        ...asArray<GuestMenuCategory>(subcategories).flatMap((part) => readDishes(part.dishes)),
      ],
    }))
    .filter((category) => category.dishes.length > 0);
