import type { EuAllergenCode } from '../allergens/allergens';

/** Options of a dish: something to add, choose or leave out. A group of options can belong to any number of dishes. */

export interface DishModifierOption {
  id: number;
  name: string;
  position: number;
  /** In euros. Negative for a discount. */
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
  /** How many of the chosen options are free. The most expensive ones come first. */
  maxFree: number;
  /** How often the same option can be chosen. Null means once. */
  multiMax: number | null;
  active: boolean;
  modifiers: DishModifierOption[];
}

export interface DishModifierLink {
  dishId: number;
  groupId: number;
  position: number;
  /** Null follows the group's own rule. */
  requiredOverride: boolean | null;
}

/** A group as it applies to one dish when an order is taken. */
export interface OrderingGroup extends Omit<DishModifierGroup, 'modifiers'> {
  options: DishModifierOption[];
}

/** A chosen option, as it is sent with the order. */
export interface ChosenOption {
  modifierId: number;
  quantity: number;
}

/** Returns how many units of each option are free, starting with the most expensive. Discounts don't use up any. */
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

/** Equal dishes with equal options get the same key, so that they share a line in the cart. */
export function cartLineKey(dishId: number, options: readonly ChosenOption[]): string {
  if (options.length === 0) return String(dishId);
  const sorted = options.toSorted((left, right) => left.modifierId - right.modifierId);
  return `${dishId}|${sorted.map(({ modifierId, quantity }) => `${modifierId}x${quantity}`).join(',')}`;
}
