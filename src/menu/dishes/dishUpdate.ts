import type { Dish } from './dishesModel';

/** What can be changed on a dish in the middle of service, without its whole form. */
export type DishEdits = Partial<
  Pick<Dish, 'name' | 'price' | 'categoryId' | 'subcategoryId' | 'available' | 'imageUrl'>
>;

/**
 * The body that changes a stored dish. What it doesn't name stays as it is; the limits, the badge and the
 * rate are always sent with it.
 */
export const buildDishUpdatePayload = (dish: Dish, edits: DishEdits) => ({
  name: edits.name ?? dish.name,
  price: edits.price ?? dish.price,
  categoryId: edits.categoryId ?? dish.categoryId,
  subcategoryId: (edits.subcategoryId === undefined ? dish.subcategoryId : edits.subcategoryId) ?? null,
  available: edits.available ?? dish.available,
  ...(edits.imageUrl && { imageUrl: edits.imageUrl }),
  maxPerTable: dish.maxPerTable ?? null,
  ayceMaxPerTable: dish.ayceMaxPerTable ?? null,
  foodBadge: dish.foodBadge ?? null,
  vatRate: dish.vatRate ?? null,
});
