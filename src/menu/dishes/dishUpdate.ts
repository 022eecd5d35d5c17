import type { Dish } from './dishesModel';

/** Changes that staff make during service, without the complete form. */
export type DishEdits = Partial<
  Pick<Dish, 'name' | 'price' | 'categoryId' | 'subcategoryId' | 'available' | 'imageUrl'>
>;

/** Returns the body for an update. The server keeps omitted fields, but limits, badge and VAT rate are always sent. */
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
