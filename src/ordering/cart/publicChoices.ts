import { eurosToCents } from '../../core/text/money';
import { pluralize } from '../../core/text/values';
import type { EuAllergenCode } from '../../menu/allergens/allergens';
import { freeUnits, type ChosenOption } from '../../menu/modifiers/modifiersModel';
import { allergenVerdict } from '../dishes/allergenFilter';
import type { PublicOption, PublicOptionGroup } from './publicOptions';

/** The rules by which guests choose the options of a dish. Staff have other rules. */

/** Maps the IDs of the chosen options to their quantities. */
export type PublicSelection = ReadonlyMap<number, number>;

/** Conditions that can block an option, apart from the rules of its group. */
export interface ChoiceLimits {
  /** False for all you can eat, where nothing may cost extra. */
  paidAllowed: boolean;
  avoided: ReadonlySet<EuAllergenCode>;
}

/** True if exactly one option must be chosen, which needs radio buttons. */
export const isPublicRadioGroup = ({ minChoices, maxChoices, multiMax }: PublicOptionGroup) =>
  minChoices >= 1 && maxChoices === 1 && multiMax === 1;

export const isBlockedInAyce = (
  group: PublicOptionGroup,
  option: PublicOption,
  { paidAllowed }: ChoiceLimits,
) => !paidAllowed && group.maxFree === 0 && eurosToCents(option.priceDelta) !== 0;

const isExcluded = (option: PublicOption, { avoided }: ChoiceLimits) =>
  avoided.size > 0 && allergenVerdict(option, avoided) === 'contains';

const isFull = ({ maxChoices, options }: PublicOptionGroup, selection: PublicSelection) =>
  maxChoices !== null && options.filter(({ id }) => selection.has(id)).length >= maxChoices;

/** True if the option can't be chosen right now. If only one choice is allowed, a new one replaces it. */
export const isOptionClosed = (
  group: PublicOptionGroup,
  option: PublicOption,
  selection: PublicSelection,
  limits: ChoiceLimits,
) =>
  !option.available ||
  isBlockedInAyce(group, option, limits) ||
  isExcluded(option, limits) ||
  (!selection.has(option.id) && group.maxChoices !== 1 && isFull(group, selection));

/** Returns the selection after a tap on an option. */
export function tapOption(
  group: PublicOptionGroup,
  option: PublicOption,
  selection: PublicSelection,
  limits: ChoiceLimits,
): PublicSelection {
  if (isOptionClosed(group, option, selection, limits)) return selection;
  const changed = new Map(selection);
  if (selection.has(option.id)) {
    if (!isPublicRadioGroup(group)) changed.delete(option.id);
    return changed;
  }
  if (group.maxChoices === 1) for (const { id } of group.options) changed.delete(id);
  return changed.set(option.id, 1);
}

/** Changes how many units of an option are chosen. 0 removes the option. */
export function setOptionQuantity(
  { multiMax }: PublicOptionGroup,
  { id }: PublicOption,
  selection: PublicSelection,
  quantity: number,
): PublicSelection {
  const changed = new Map(selection);
  if (quantity > 0) changed.set(id, Math.min(quantity, multiMax));
  else changed.delete(id);
  return changed;
}

/** Merges repeated options, in the order in which they first appear, and drops invalid ones. */
export function normaliseSelections(chosen: readonly ChosenOption[]): ChosenOption[] {
  const quantities = new Map<number, number>();
  for (const { modifierId, quantity } of chosen) {
    if (!Number.isFinite(modifierId) || !Number.isFinite(quantity) || quantity < 1) continue;
    quantities.set(modifierId, (quantities.get(modifierId) ?? 0) + Math.floor(quantity));
  }
  return [...quantities].map(([modifierId, quantity]) => ({ modifierId, quantity }));
}

interface ChosenLine {
  groupId: number;
  option: PublicOption;
  quantity: number;
  /** How many units aren't included in the price. */
  chargedQuantity: number;
}

export interface PublicChoiceCheck {
  valid: boolean;
  /** How much the options add to the price of one unit. */
  unitDeltaCents: number;
  lines: ChosenLine[];
  groupErrors: ReadonlyMap<number, string>;
  ayceError: string | undefined;
}

type Chosen = { option: PublicOption; quantity: number }[];

function groupError({ minChoices, maxChoices, multiMax }: PublicOptionGroup, chosen: Chosen) {
  const missing = chosen.findLast(({ option }) => !option.available);
  if (missing) return `«${missing.option.name}» non è disponibile`;
  if (chosen.length < minChoices)
    return minChoices === 1 ? 'Scegli un’opzione' : `Scegli almeno ${minChoices} opzioni`;
  if (maxChoices !== null && chosen.length > maxChoices)
    return `Al massimo ${pluralize(maxChoices, 'opzione', 'opzioni')}`;
  const repeated = chosen.find(({ quantity }) => quantity > multiMax);
  return repeated && `«${repeated.option.name}» al massimo ${pluralize(multiMax, 'volta', 'volte')}`;
}

function chargedLines({ id: groupId, maxFree }: PublicOptionGroup, chosen: Chosen): ChosenLine[] {
  const priced = chosen.map(({ option: { id, priceDelta }, quantity }) => ({ id, priceDelta, quantity }));
  const free = freeUnits(priced, maxFree);
  return chosen.map(({ option, quantity }) => ({
    groupId,
    option,
    quantity,
    chargedQuantity: quantity - (free.get(option.id) ?? 0),
  }));
}

const chargeOf = ({ option, chargedQuantity }: ChosenLine) =>
  eurosToCents(option.priceDelta) * chargedQuantity;

export function validatePublicChoices(
  groups: readonly PublicOptionGroup[],
  selections: readonly ChosenOption[],
  paidAllowed = true,
): PublicChoiceCheck {
  const selection = new Map(normaliseSelections(selections).map((one) => [one.modifierId, one.quantity]));
  const groupErrors = new Map<number, string>();
  const lines: ChosenLine[] = [];
  for (const group of groups) {
    const chosen = group.options.flatMap((option) => {
      const quantity = selection.get(option.id);
      return quantity ? { option, quantity } : [];
    });
    const error = groupError(group, chosen);
    if (error) groupErrors.set(group.id, error);
    else lines.push(...chargedLines(group, chosen));
  }

  const offered = new Set(groups.flatMap(({ options }) => options.map(({ id }) => id)));
  const allKnown = [...selection.keys()].every((id) => offered.has(id));
  const charged = paidAllowed ? undefined : lines.find((line) => chargeOf(line) !== 0);
  return {
    valid: allKnown && groupErrors.size === 0 && !charged,
    unitDeltaCents: lines.reduce((sum, line) => sum + chargeOf(line), 0),
    lines,
    groupErrors,
    ayceError:
      charged && `«${charged.option.name}» ha un supplemento e non si può scegliere in All You Can Eat`,
  };
}

export const unitPriceWithOptions = (dishPrice: number, deltaCents: number) =>
  (eurosToCents(dishPrice) + deltaCents) / 100;

/** Returns "senza cipolla, bufala ×2". */
export const selectionLabel = (lines: readonly Pick<ChosenLine, 'option' | 'quantity'>[]) =>
  lines
    .map(({ option: { kind, name }, quantity }) => {
      if (kind === 'REMOVE') return `senza ${name}`;
      return quantity > 1 ? `${name} ×${quantity}` : name;
    })
    .join(', ');
