import { groupBy } from '../../core/text/values';
import { byDisplayOrder, type Category } from '../../menu/categories/categoriesModel';
import type { Dish } from '../../menu/dishes/dishesModel';
import { manualCartItems, type ManualCart } from '../../service/manual-order/manualCart';
import type { ManualOrderPayload } from '../../service/orders/ordersApi';

/** The "comanda" is the order that a waiter takes at a table. */

export const setComandaLineQuantity = (cart: ManualCart, key: string, quantity: number): ManualCart =>
  quantity > 0
    ? cart.map((line) => (line.key === key ? { ...line, quantity } : line))
    : cart.filter((line) => line.key !== key);

export const setComandaLineNote = (cart: ManualCart, key: string, note: string): ManualCart =>
  cart.map((line) => (line.key === key ? { ...line, note } : line));

export const comandaItemCount = (cart: ManualCart): number =>
  cart.reduce((count, { quantity }) => count + quantity, 0);

/** Counts the dish in all its variants. */
export const dishQuantityInComanda = (cart: ManualCart, dishId: number): number =>
  comandaItemCount(cart.filter(({ dish }) => dish.id === dishId));

/** `guestCount` is only sent with the table's first order. */
export const buildManualOrderPayload = (
  tableId: number,
  cart: ManualCart,
  guestCount: number | undefined,
): Omit<ManualOrderPayload, 'clientRequestId'> => ({
  tableId,
  items: manualCartItems(cart),
  ...(guestCount ? { guestCount } : {}),
});

interface DishGroup {
  id: number;
  label: string;
  dishes: Dish[];
}

/** Groups the dishes as on the menu. Those of a hidden or unknown category can be ordered, too, and come last. */
export function groupDishesByCategory(dishes: readonly Dish[], categories: readonly Category[]): DishGroup[] {
  const active = categories.filter((category) => category.active).toSorted(byDisplayOrder);
  const place = new Map(active.map(({ id }, index) => [id, index]));
  const rankOf = ({ id }: DishGroup) => place.get(id) ?? active.length + id;
  return [...groupBy(dishes, ({ categoryId }) => categoryId)]
    .map(([id, group]) => ({
      id,
      label: active.find((category) => category.id === id)?.name ?? `Categoria ${id}`,
      dishes: group.toSorted(byMenu),
    }))
    .toSorted((left, right) => rankOf(left) - rankOf(right));
}

const byMenu = (left: Dish, right: Dish) =>
  (left.displayOrder ?? 0) - (right.displayOrder ?? 0) || left.name.localeCompare(right.name, 'it');
