import { eurosToCents } from '../../core/text/money';
import { portionsFrom, type BomProposalLine, type DishComponent, type StockItem } from './inventoryModel';

/** What a portion of a dish takes from the store room, as it is being edited. */

export interface BomRow extends DishComponent {
  /** The article's id, so that a colleague's change to another row holds; below 0 where that isn't free. */
  id: number;
}

/** An `inventoryItemId` of 0 means that no article has been chosen yet. */
export const EMPTY_COMPONENT: DishComponent = { inventoryItemId: 0, qtyPerPortion: 0, auto86: false };

export function toBomRows(components: readonly DishComponent[]): BomRow[] {
  const taken = new Set<number>([0]);
  return components.map(({ inventoryItemId, qtyPerPortion, auto86 }, index) => {
    const id = taken.has(inventoryItemId) ? -1 - index : inventoryItemId;
    taken.add(inventoryItemId);
    return { id, inventoryItemId, qtyPerPortion, auto86 };
  });
}

/** The rows that count, and that a save sends. */
export const validComponents = (rows: readonly BomRow[]): DishComponent[] =>
  rows
    .filter(({ inventoryItemId, qtyPerPortion }) => inventoryItemId > 0 && qtyPerPortion > 0)
    .map(({ inventoryItemId, qtyPerPortion, auto86 }) => ({ inventoryItemId, qtyPerPortion, auto86 }));

interface PortionFigures {
  /** None when no article limits them. */
  feasible: number | undefined;
  foodCost: number;
  withoutCost: number;
  /** None when the dish has no price. */
  margin: number | undefined;
  foodCostPercent: number | undefined;
}

/** What the list means for one portion. Articles that were switched off count for nothing. */
export function portionFigures(
  components: readonly DishComponent[],
  activeItems: readonly StockItem[],
  price: number | undefined,
): PortionFigures {
  const parts = components.flatMap(({ inventoryItemId, qtyPerPortion }) => {
    const item = activeItems.find(({ id }) => id === inventoryItemId);
    return item ? [{ item, qtyPerPortion }] : [];
  });
  const foodCost = parts.reduce(
    (sum, { item, qtyPerPortion }) => sum + qtyPerPortion * (item.costPerUnit ?? 0),
    0,
  );
  return {
    feasible:
      parts.length > 0
        ? Math.min(...parts.map(({ item, qtyPerPortion }) => portionsFrom(item.quantity, qtyPerPortion)))
        : undefined,
    foodCost,
    withoutCost: parts.filter(({ item }) => item.costPerUnit === null).length,
    // From the cost as it is shown: the three figures add up to the cent.
    margin: price === undefined ? undefined : price - eurosToCents(foodCost) / 100,
    foodCostPercent: price ? (foodCost / price) * 100 : undefined,
  };
}

/** The lines of a recipe that name an article. */
export const proposedComponents = (lines: readonly BomProposalLine[]): DishComponent[] =>
  lines.flatMap(({ inventoryItemId, qtyPerPortion }) =>
    inventoryItemId ? [{ inventoryItemId, qtyPerPortion: qtyPerPortion ?? 0, auto86: false }] : [],
  );
