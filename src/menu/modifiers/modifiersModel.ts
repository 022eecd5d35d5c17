import type { EuAllergenCode } from '../allergens/allergens';

/** Options of a dish: what can be added, chosen or left out. A group serves any number of dishes. */

export interface DishModifierOption {
  id: number;
  name: string;
  position: number;
  /** In euros; negative for a discount. */
  priceDelta: number;
  available: boolean;
  kind: 'ADD' | 'REMOVE';
  allergenCodes: EuAllergenCode[] | null;
  allergensDeclared: boolean;
}

export interface DishModifierGroup {
  id: number;
  name: string;
  description: string | null;
  position: number;
  minChoices: number;
  maxChoices: number | null;
  /** How many of the chosen options cost nothing: the dearest. */
  maxFree: number;
  /** How often one option may be taken; null for once. */
  multiMax: number | null;
  active: boolean;
  modifiers: DishModifierOption[];
}

export interface DishModifierLink {
  dishId: number;
  groupId: number;
  position: number;
  /** Null: as the group says. */
  requiredOverride: boolean | null;
}

/** A group as it applies to one dish while an order is taken. */
export interface OrderingGroup extends Omit<DishModifierGroup, 'modifiers'> {
  options: DishModifierOption[];
}

/** Chosen options on their way to the order. */
export interface ChosenOption {
  modifierId: number;
  quantity: number;
}

/**
 * How many units of each chosen option cost nothing. The units that are included in the price go to the
 * dearest options; a discount uses none of them up.
 */
export function freeUnits(
  chosen: readonly { id: number; priceDelta: number; quantity: number }[],
  maxFree: number,
): Map<number, number> {
  const free = new Map<number, number>();
  let left = Math.max(0, maxFree);
  for (const { id, priceDelta, quantity } of chosen.toSorted((a, b) => b.priceDelta - a.priceDelta)) {
    if (left === 0 || priceDelta <= 0) break;
    const units = Math.min(quantity, left);
    free.set(id, units);
    left -= units;
  }
  return free;
}
