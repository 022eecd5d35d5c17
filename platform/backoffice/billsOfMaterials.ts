/*
 * Keeps the list of articles that go into a portion of each dish and derives figures from it.
 * Writing replaces a dish's whole list, and a dish without components has no record at all. The
 * calculations start from the bills whose dish still exists, so removed dishes affect neither the
 * coverage nor the portions. Stock levels are read at the time of the request, and nothing
 * calculated here is saved.
 */
import {
  portionsFrom,
  type DishComponent,
  type DishItemUsage,
  type DishProducibility,
  type MenuBomCoverage,
} from '../../src/backoffice/inventory/inventoryModel';
import { decimal, flag, integer, listOf, readAll, type Reader } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { dishes } from '../menu/catalogue';
import { staff } from '../venue/staff';
import { billsOfMaterials, stockItems } from './stock';

/** Which articles a portion of each dish needs, and how many portions the stock is enough for. */

const component: Reader<DishComponent> = (value) => {
  const line = readAll(value, { inventoryItemId: integer, qtyPerPortion: decimal, auto86: flag });
  // A quantity of zero or less would set no meaningful limit on the portions, so one such line
  // refuses the whole list.
  return line.qtyPerPortion > 0
    ? line
    : refuse(400, 'La quantità per porzione deve essere maggiore di zero.');
};

/**
 * The dish and the articles are looked up before the old bill is removed, so if one of those
 * lookups fails, the old bill is still there.
 */
export function replaceComponents(venue: Venue, dishId: number, components: DishComponent[]): void {
  dishes(venue).get(dishId);
  for (const { inventoryItemId } of components) stockItems(venue).get(inventoryItemId);
  billsOfMaterials(venue).removeWhere((bill) => bill.dishId === dishId);
  // An empty list stores nothing, which makes the dish count as uncovered.
  if (components.length > 0) billsOfMaterials(venue).add({ dishId, components });
}

/** Leaves out dishes that were removed from the price list. */
const currentBills = (venue: Venue) =>
  billsOfMaterials(venue)
    .all()
    .flatMap((bill) => {
      // Uses find because a missing dish is expected here and must not fail the request.
      const dish = dishes(venue).find(({ id }) => id === bill.dishId);
      return dish ? [{ dish, components: bill.components }] : [];
    });

/**
 * The scarcest article decides. If the flour is enough for 40 portions and the clams for 12, the
 * dish gets 12 and the clams are named as the limit.
 */
function producibility(venue: Venue): DishProducibility[] {
  const items = new Map(
    stockItems(venue)
      .where(({ active }) => active)
      .map((item) => [item.id, item]),
  );
  return currentBills(venue).flatMap(({ dish, components }) => {
    const [tightest] = components
      .flatMap(({ inventoryItemId, qtyPerPortion }) => {
        const item = items.get(inventoryItemId);
        // An article that is switched off sets no limit; the dish is judged by its other
        // components.
        return item ? [{ item, portions: portionsFrom(item.quantity, qtyPerPortion) }] : [];
      })
      .toSorted((left, right) => left.portions - right.portions);
    // None of the dish's articles is active, so there is no number to give and the dish is left
    // out.
    if (!tightest) return [];
    return {
      dishId: dish.id,
      dishName: dish.name,
      maxPortions: tightest.portions,
      limitingItemName: tightest.item.name,
      limitingQuantity: tightest.item.quantity,
      limitingUnit: tightest.item.unit,
      dishAvailable: dish.active && dish.available,
    };
  });
}

/**
 * A dish counts as covered once it has a bill, even if the articles in it are switched off. Such a
 * dish can be missing from producibility.
 */
function coverage(venue: Venue): MenuBomCoverage {
  const covered = new Set(currentBills(venue).map(({ dish }) => dish.id));
  const all = dishes(venue).all();
  return {
    dishesCovered: covered.size,
    dishesTotal: all.length,
    uncovered: all
      .filter(({ id }) => !covered.has(id))
      .map(({ id, name }) => ({ dishId: id, dishName: name })),
  };
}

const usageOf = (venue: Venue, itemId: number): DishItemUsage[] =>
  currentBills(venue).flatMap(({ dish, components }) =>
    components
      .filter(({ inventoryItemId }) => inventoryItemId === itemId)
      .map(({ qtyPerPortion, auto86 }) => ({
        dishId: dish.id,
        dishName: dish.name,
        qtyPerPortion,
        auto86,
      })),
  );

export function billOfMaterialsRoutes(server: Server): void {
  const mayUse = staff('INVENTORY');
  server.get('/api/inventory/dishes/:id/components', mayUse, ({ venue, id }) => {
    return billsOfMaterials(venue).find(({ dishId }) => dishId === id)?.components ?? [];
  });
  server.put('/api/inventory/dishes/:id/components', mayUse, ({ venue, id, body }) =>
    replaceComponents(venue, id, readAll(body, { components: listOf(component) }).components),
  );
  server.get('/api/inventory/items/:id/usage', mayUse, ({ venue, id }) => usageOf(venue, id));
  server.get('/api/inventory/coverage', mayUse, ({ venue }) => coverage(venue));
  server.get('/api/inventory/producibility', mayUse, ({ venue }) => producibility(venue));
}
