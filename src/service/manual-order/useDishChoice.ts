/*
 * Holds the options picked for one dish and works out the rest from them on each render. Only the
 * selection is state, so the payload, kitchen labels, price and problem can't drift apart.
 */
import { useState } from 'react';
import { eurosToCents } from '../../core/text/money';
import type { Dish } from '../../menu/dishes/dishesModel';
import {
  choiceKitchenLines,
  choiceProblems,
  choicesSurcharge,
  choicesToPayload,
  EMPTY_CHOICES,
  groupsConfigProblem,
  setChoiceQuantity,
  toggleChoice,
} from '../../menu/modifiers/modifierChoices';
import type { OrderingGroup } from '../../menu/modifiers/modifiersModel';
import type { DishChoice } from './manualCart';

export function useDishChoice({ price }: Pick<Dish, 'price'>, groups: readonly OrderingGroup[]) {
  const [selection, setSelection] = useState(EMPTY_CHOICES);
  // In euros per unit, like the dish price. With a price of 7.90 and a surcharge of 1.50,
  // priceCents becomes 940.
  const surcharge = choicesSurcharge(groups, selection);
  const choice: DishChoice = {
    modifiers: choicesToPayload(groups, selection),
    labels: choiceKitchenLines(groups, selection),
    surcharge,
  };

  return {
    choice,
    priceCents: eurosToCents(price + surcharge),
    /** Why the dish can't be ordered at all. */
    fault: groupsConfigProblem(groups),
    /** The first problem with the choice: something is missing, or too much. */
    problem: choiceProblems(groups, selection)[0]?.message,
    // An option that was never picked has no entry and counts as 0.
    quantityOf: (optionId: number) => selection.get(optionId) ?? 0,
    // Both setters build on the latest selection, so two quick changes don't overwrite each other.
    toggle: (group: OrderingGroup, optionId: number) =>
      setSelection((now) => toggleChoice(group, now, optionId)),
    setQuantity: (group: OrderingGroup, optionId: number, quantity: number) =>
      setSelection((now) => setChoiceQuantity(group, now, optionId, quantity)),
  };
}
