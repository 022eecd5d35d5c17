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

/** What keeps a row from being saved. A row that nobody has begun is left out without a word. */
export function componentProblem({ inventoryItemId, qtyPerPortion }: DishComponent): string | undefined {
  if (inventoryItemId > 0) return qtyPerPortion > 0 ? undefined : 'Scrivi la quantità per porzione.';
  return qtyPerPortion > 0 ? "Scegli l'articolo." : undefined;
}

/** The rows that count, and that a save sends. An article in two rows is one component: its quantities add up. */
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
  /** None when no article limits them. */
  feasible: number | undefined;
  foodCost: number;
  withoutCost: number;
  switchedOff: number;
  /** None when the dish has no price. */
  margin: number | undefined;
  foodCostPercent: number | undefined;
}

/** What the list means for one portion. Articles that were switched off count for nothing, and are told. */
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
