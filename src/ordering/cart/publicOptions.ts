/*
 * Turns the untyped answer of the public menu into option groups by dish, and formats their rules
 * and prices as text. Reading goes from the answer to groups to options, and each reader returns
 * undefined for an entry without a usable ID or name, which the caller then drops. Other fields
 * get defaults instead, so that one bad value doesn't cost the guest a whole group.
 */
import { fieldsOf, isFilledText } from '../../core/text/json';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import { asArray, joinWithDots, pluralize } from '../../core/text/values';

/** Reads the options of the public menu. Invalid entries are left out. */

export interface PublicOption {
  id: number;
  name: string;
  /** In euros. Negative for a discount. */
  priceDelta: number;
  /** ADD or REMOVE. */
  kind: string;
  /** False if the option has sold out. It is still shown, but can't be chosen. */
  available: boolean;
  /**
   * When false, the codes can't be taken as complete: a missing allergen may simply not have been
   * declared.
   */
  allergensDeclared: boolean;
  allergenCodes: string[];
}

export interface PublicOptionGroup {
  id: number;
  name: string;
  description: string | null;
  minChoices: number;
  /** Null if there is no limit. */
  maxChoices: number | null;
  /**
   * How many units are included in the price of the dish.
   */
  maxFree: number;
  /**
   * The most units of one option, at least 1.
   */
  multiMax: number;
  options: PublicOption[];
}

export type OptionGroupsByDish = ReadonlyMap<number, PublicOptionGroup[]>;

/**
 * Accepts numbers and numeric text. Checking the type first matters because `Number(null)` is 0
 * and `Number(true)` is 1, which would pass as real values.
 */
function readNumber(value: unknown): number | undefined {
  const isFilled = typeof value === 'number' || isFilledText(value);
  return isFilled && Number.isFinite(Number(value)) ? Number(value) : undefined;
}

export function readPublicModifierOption(entry: unknown): PublicOption | undefined {
  const { id, name, priceDelta, kind, available, allergensDeclared, allergenCodes } = fieldsOf(entry);
  const known = readNumber(id);
  if (known === undefined || typeof name !== 'string') return undefined;
  // The two flags default in opposite directions: an option is available unless the menu says
  // `false`, but its allergens count as declared only if it says `true`. The text `'true'` isn't
  // enough.
  return {
    id: known,
    name,
    priceDelta: readNumber(priceDelta) ?? 0,
    kind: typeof kind === 'string' ? kind : 'ADD',
    available: available !== false,
    allergensDeclared: allergensDeclared === true,
    allergenCodes: asArray(allergenCodes)
      .filter(isFilledText)
      .map((code) => code.trim().toUpperCase()),
  };
}

export function readPublicModifierGroup(entry: unknown): PublicOptionGroup | undefined {
  const { id, name, description, minChoices, maxChoices, maxFree, multiMax, options } = fieldsOf(entry);
  const known = readNumber(id);
  if (known === undefined || typeof name !== 'string') return undefined;
  // Kept apart from its default, because a missing limit means no limit (null), whereas 0 closes
  // every option of the group.
  const most = readNumber(maxChoices);
  return {
    id: known,
    name,
    description: isFilledText(description) ? description : null,
    minChoices: Math.max(0, readNumber(minChoices) ?? 0),
    maxChoices: most === undefined ? null : Math.max(0, most),
    maxFree: Math.max(0, readNumber(maxFree) ?? 0),
    multiMax: Math.max(1, readNumber(multiMax) ?? 1),
    options: asArray(options).flatMap((option) => readPublicModifierOption(option) ?? []),
  };
}

/** Returns the option groups by dish. Leaves out dishes without any. */
export function readOptionGroups(answer: unknown): OptionGroupsByDish {
  const byDish = new Map<number, PublicOptionGroup[]>();
  for (const entry of asArray(answer)) {
    const { dishId, groups } = fieldsOf(entry);
    const known = readNumber(dishId);
    const read = asArray(groups).flatMap((group) => readPublicModifierGroup(group) ?? []);
    // If a dish appears twice, the later entry with valid groups replaces the earlier one.
    if (known !== undefined && read.length > 0) byDish.set(known, read);
  }
  return byDish;
}

// ── Labels ──────────────────────────────────────────────────────────────────────────────────────────

function choiceCount({ minChoices: least, maxChoices: most }: PublicOptionGroup): string {
  if (least === 0) return most === null ? '' : `Fino a ${most}`;
  if (most === null) return `Scegli almeno ${least}`;
  return least === most ? `Scegli ${least}` : `Scegli da ${least} a ${most}`;
}

/** Returns "Scegli da 1 a 3 · 1 inclusa". */
export function publicGroupRuleLabel(group: PublicOptionGroup): string {
  const { maxFree } = group;
  const included = maxFree > 0 && pluralize(maxFree, 'inclusa', 'incluse');
  return joinWithDots(choiceCount(group), included);
}

/** Returns "+1,50 €" or "−0,50 €", or undefined if the option costs nothing. */
export function priceDeltaLabel({ priceDelta }: Pick<PublicOption, 'priceDelta'>): string | undefined {
  // Compared in whole cents, so a difference that rounds to zero gets no label.
  const cents = eurosToCents(priceDelta);
  if (cents === 0) return undefined;
  return cents > 0 ? `+${displayEuroCents(cents)}` : `−${displayEuroCents(-cents)}`;
}
