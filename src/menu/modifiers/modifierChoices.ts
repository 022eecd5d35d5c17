import { eurosToCents } from '../../core/text/money';
import { freeUnits, type ChosenOption, type DishModifierOption, type OrderingGroup } from './modifiersModel';

/** The rules for choosing a dish's options while staff take an order. */

/** Quantities by option ID. Options that aren't chosen are missing. */
export type ChoiceSelection = ReadonlyMap<number, number>;

export const EMPTY_CHOICES: ChoiceSelection = new Map();

const mostChoices = ({ maxChoices }: OrderingGroup) => maxChoices ?? Infinity;
const mostRepeats = ({ multiMax }: OrderingGroup) => Math.max(1, multiMax ?? 1);

/** Returns the group's chosen options, in the order in which they are listed. */
const chosenOf = (group: OrderingGroup, selection: ChoiceSelection) =>
  group.options
    .map((option) => ({ option, quantity: selection.get(option.id) ?? 0 }))
    .filter(({ quantity }) => quantity > 0);

const isFull = (group: OrderingGroup, selection: ChoiceSelection) =>
  chosenOf(group, selection).length >= mostChoices(group);

function withQuantity(selection: ChoiceSelection, optionId: number, quantity: number): ChoiceSelection {
  const changed = new Map(selection);
  if (quantity > 0) changed.set(optionId, quantity);
  else changed.delete(optionId);
  return changed;
}

/** True if one choice replaces another. These groups use radio buttons. */
export const isSingleChoiceGroup = (group: OrderingGroup) =>
  mostChoices(group) === 1 && mostRepeats(group) === 1;

/** Handles a tap on an option. Returns the same selection if the group doesn't allow the change. */
export function toggleChoice(
  group: OrderingGroup,
  selection: ChoiceSelection,
  optionId: number,
): ChoiceSelection {
  const wasChosen = selection.has(optionId);
  if (isSingleChoiceGroup(group)) {
    const others = new Map(selection);
    for (const { id } of group.options) others.delete(id);
    return wasChosen && group.minChoices === 0 ? others : withQuantity(others, optionId, 1);
  }
  if (wasChosen) return withQuantity(selection, optionId, 0);
  return isFull(group, selection) ? selection : withQuantity(selection, optionId, 1);
}

export function setChoiceQuantity(
  group: OrderingGroup,
  selection: ChoiceSelection,
  optionId: number,
  quantity: number,
): ChoiceSelection {
  if (quantity > 0 && !selection.has(optionId) && isFull(group, selection)) return selection;
  return withQuantity(selection, optionId, Math.min(quantity, mostRepeats(group)));
}

/** Returns why the dish can't be ordered at all, whatever is chosen. */
export function groupsConfigProblem(groups: readonly OrderingGroup[]): string | null {
  for (const group of groups) {
    const { name, minChoices, options } = group;
    if (minChoices > mostChoices(group))
      return `«${name}» chiede più scelte di quante ne permetta: va sistemato in «Voci menu».`;
    if (minChoices > options.length) {
      return options.length === 0
        ? `«${name}» è obbligatorio ma non ha opzioni disponibili: il piatto per ora non si può ordinare.`
        : `«${name}» chiede ${minChoices} scelte ma ne sono disponibili solo ${options.length}: il piatto per ora non si può ordinare.`;
    }
  }
  return null;
}

function choiceProblem(group: OrderingGroup, selection: ChoiceSelection): string | null {
  const { name, minChoices } = group;
  const chosen = chosenOf(group, selection);
  if (chosen.length < minChoices) {
    return minChoices === 1
      ? `Scegli un'opzione in «${name}».`
      : `Scegli almeno ${minChoices} opzioni in «${name}».`;
  }
  if (chosen.length > mostChoices(group))
    return `In «${name}» si possono scegliere al massimo ${group.maxChoices} opzioni.`;
  const most = mostRepeats(group);
  const repeated = chosen.find(({ quantity }) => quantity > most);
  return repeated
    ? `«${repeated.option.name}» si può prendere al massimo ${most} ${most === 1 ? 'volta' : 'volte'}.`
    : null;
}

/** Returns what is missing or too much, with at most one message per group. */
export const choiceProblems = (groups: readonly OrderingGroup[], selection: ChoiceSelection) =>
  groups.flatMap((group) => {
    const message = choiceProblem(group, selection);
    return message === null ? [] : [{ groupId: group.id, message }];
  });

/** Returns the surcharge for one unit of the dish, in euros. */
export function choicesSurcharge(groups: readonly OrderingGroup[], selection: ChoiceSelection): number {
  let cents = 0;
  for (const group of groups) {
    const chosen = chosenOf(group, selection).map(({ option, quantity }) => ({
      id: option.id,
      priceDelta: Number(option.priceDelta),
      quantity,
    }));
    const free = freeUnits(chosen, group.maxFree);
    for (const { id, priceDelta, quantity } of chosen) {
      cents += eurosToCents(priceDelta) * (quantity - (free.get(id) ?? 0));
    }
  }
  return cents / 100;
}

export const choicesToPayload = (
  groups: readonly OrderingGroup[],
  selection: ChoiceSelection,
): ChosenOption[] =>
  groups.flatMap((group) =>
    chosenOf(group, selection).map(({ option, quantity }) => ({ modifierId: option.id, quantity })),
  );

/** Returns the choice as the kitchen reads it. */
export const choiceKitchenLines = (groups: readonly OrderingGroup[], selection: ChoiceSelection) =>
  groups.flatMap((group) =>
    chosenOf(group, selection).map(({ option: { kind, name }, quantity }) => {
      if (kind === 'REMOVE') return `SENZA ${name}`;
      return quantity > 1 ? `×${quantity} ${name}` : name;
    }),
  );

export const optionDisplayName = ({ kind, name }: Pick<DishModifierOption, 'kind' | 'name'>) =>
  kind !== 'REMOVE' || /^senza\s/i.test(name.trim()) ? name : `Senza ${name}`;

function choiceCountLabel(group: OrderingGroup): string {
  const min = group.minChoices;
  const max = mostChoices(group);
  if (min === 0) {
    if (max === Infinity) return 'Facoltativo';
    return max === 1 ? 'Facoltativo, al massimo 1' : `Facoltativo, fino a ${max}`;
  }
  if (max === Infinity) return `Scegli almeno ${min}`;
  return min === max ? `Scegli ${min}` : `Scegli da ${min} a ${max}`;
}

/** A short version of the rule, shown next to the group's name. */
export function groupRuleLabel(group: OrderingGroup): string {
  const { maxFree } = group;
  const included = maxFree > 0 ? ` · ${maxFree} ${maxFree === 1 ? 'inclusa' : 'incluse'} nel prezzo` : '';
  return choiceCountLabel(group) + included;
}
