import { matchesSearch } from '../../core/text/searchText';
import { unitSymbol, type StockItem, type StockUnit } from '../../backoffice/inventory/inventoryModel';
import type { MobileTileTone } from '../MobileTile';

/** How much one press on a quantity button changes. */
const UNIT_STEPS: Record<StockUnit, number> = { PZ: 1, KG: 0.1, L: 0.1, G: 10, ML: 10 };

/**
 * Options for an article's number field. Its buttons move in steps, but counted quantities may be finer: three bottles
 * are 2,25 L, and half a lemon is 0,5 pz.
 */
export const countedIn = (unit: StockUnit) => ({
  step: UNIT_STEPS[unit],
  decimals: 3,
  unit: unitSymbol(unit),
});

interface StockState {
  tone: MobileTileTone;
  word?: string;
}

export function stockState({
  quantity,
  belowThreshold,
}: Pick<StockItem, 'quantity' | 'belowThreshold'>): StockState {
  if (quantity <= 0) return { tone: 'late', word: 'esaurito' };
  return belowThreshold ? { tone: 'late', word: 'sotto scorta' } : { tone: 'neutral' };
}

export const isShort = (item: StockItem) => stockState(item).word !== undefined;

const { compare } = new Intl.Collator('it');

/** Returns the active articles whose names match the search, with those that are running out first. */
export function sortedActiveItems(items: readonly StockItem[], query = ''): StockItem[] {
  return items
    .filter(({ name, active }) => active && matchesSearch(name, query))
    .toSorted(
      (left, right) => Number(isShort(right)) - Number(isShort(left)) || compare(left.name, right.name),
    );
}
