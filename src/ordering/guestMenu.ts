import { asArray } from '../core/text/values';
import { readDishes, type PublicDish, type PublicMenuCategory } from './publicVenueModel';

/** A menu as takeaway, kiosk and umbrella are sent it: by category, which may have parts of its own. */
export interface GuestMenuCategory {
  categoryId: number;
  name?: string;
  /** The kiosk's word for it. */
  categoryName?: string;
  dishes?: PublicDish[];
  subcategories?: { name?: string; dishes?: PublicDish[] }[];
}

/** Each category with its own dishes first, then those of its parts; empty ones are left out. */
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
