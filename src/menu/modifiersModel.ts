import type { EuAllergenCode } from './allergens';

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
