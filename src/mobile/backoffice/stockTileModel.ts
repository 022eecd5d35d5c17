import { matchesSearch } from '../../core/text/searchText';
import { unitSymbol, type StockItem, type StockUnit } from '../../backoffice/inventory/inventoryModel';
import type { MobileTileTone } from '../MobileTile';

/** How an article looks on its tile. */

/** The step of the quantity buttons, and the decimals with which they write. */
export const UNIT_STEPS: Record<StockUnit, { step: number; decimals: number }> = {
  PZ: { step: 1, decimals: 0 },
  KG: { step: 0.1, decimals: 1 },
  L: { step: 0.1, decimals: 1 },
  G: { step: 10, decimals: 0 },
  ML: { step: 10, decimals: 0 },
};

/**
 * The number field of an article. Its buttons go in steps, but what is counted may be finer: three bottles
 * are 2,25 L.
 */
export const countedIn = (unit: StockUnit) => ({
  step: UNIT_STEPS[unit].step,
  decimals: UNIT_STEPS[unit].decimals > 0 ? 3 : 0,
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

export const isShort = (item: StockItem) => stockState(item).tone === 'late';

const { compare } = new Intl.Collator('it');

/** The articles in use whose names hold the query, those that are running out first. */
export function sortedActiveItems(items: readonly StockItem[], query = ''): StockItem[] {
  return items
    .filter(({ name, active }) => active && matchesSearch(name, query))
    .toSorted(
      (left, right) => Number(isShort(right)) - Number(isShort(left)) || compare(left.name, right.name),
    );
}
