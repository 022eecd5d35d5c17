import { eurosToCents } from '../../core/text/money';
import { portionsFrom, type BomProposalLine, type DishComponent, type StockItem } from './inventoryModel';

/** The bill of materials of a dish while it is edited: how much of each article a portion uses. */

export interface BomRow extends DishComponent {
  /**
   * The article's id, so that a colleague's changes to other rows can be merged. Negative if no article is chosen, or
   * if another row has the same one.
   */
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

/** Returns why a row can't be saved. Empty rows are no problem, because a save leaves them out. */
export function componentProblem({ inventoryItemId, qtyPerPortion }: DishComponent): string | undefined {
  if (inventoryItemId > 0) return qtyPerPortion > 0 ? undefined : 'Scrivi la quantità per porzione.';
  return qtyPerPortion > 0 ? "Scegli l'articolo." : undefined;
}

/** Returns the complete rows, which a save sends. If an article is in two rows, their quantities are added up. */
export function validComponents(rows: readonly BomRow[]): DishComponent[] {
  const components = new Map<number, DishComponent>();
  for (const { inventoryItemId, qtyPerPortion, auto86 } of rows) {
    if (inventoryItemId === 0 || !(qtyPerPortion > 0)) continue;
    const before = components.get(inventoryItemId);
    components.set(inventoryItemId, {
      inventoryItemId,
      qtyPerPortion: Number((qtyPerPortion + (before?.qtyPerPortion ?? 0)).toFixed(6)),
      auto86: auto86 || (before?.auto86 ?? false),
    });
  }
  return [...components.values()];
}

interface PortionFigures {
  /** How many portions can be made. Undefined if no article limits them. */
  feasible: number | undefined;
  foodCost: number;
  withoutCost: number;
  switchedOff: number;
  /** Undefined if the dish has no price. */
  margin: number | undefined;
  foodCostPercent: number | undefined;
}

/** Returns the figures for a portion. Inactive articles are left out, and counted in `switchedOff`. */
export function portionFigures(
  components: readonly DishComponent[],
  items: readonly StockItem[],
  price: number | undefined,
): PortionFigures {
  const known = components.flatMap(({ inventoryItemId, qtyPerPortion }) => {
    const item = items.find(({ id }) => id === inventoryItemId);
    return item ? [{ item, qtyPerPortion }] : [];
  });
  const parts = known.filter(({ item }) => item.active);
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
    switchedOff: known.length - parts.length,
    withoutCost: parts.filter(({ item }) => item.costPerUnit === null).length,
    // Based on the rounded cost that is shown, so that the three figures add up to the cent.
    margin: price === undefined ? undefined : price - eurosToCents(foodCost) / 100,
    foodCostPercent: price ? (foodCost / price) * 100 : undefined,
  };
}

/** Returns the lines of a recipe that match an article. */
export const proposedComponents = (lines: readonly BomProposalLine[]): DishComponent[] =>
  lines.flatMap(({ inventoryItemId, qtyPerPortion }) =>
    inventoryItemId ? [{ inventoryItemId, qtyPerPortion: qtyPerPortion ?? 0, auto86: false }] : [],
  );
