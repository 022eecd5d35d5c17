/*
 * Lets staff pick the options of one dish and hands the result to the parent as a DishChoice. One
 * selection map covers all groups, and the open problem and the surcharge are worked out from it
 * on each render, so neither can lag behind a click. An option doesn't change the map itself: it
 * computes a new one with toggleChoice or setChoiceQuantity and passes it up through OptionGroup
 * to the panel's state setter. A fault in the groups replaces the options and the add button with
 * a message.
 */
import { useState } from 'react';
import { formatEuroCents, toCents } from '../core/text/money';
import type { Dish } from '../menu/dishesModel';
import {
  choiceKitchenLines,
  choiceProblems,
  choicesSurcharge,
  choicesToPayload,
  EMPTY_CHOICES,
  groupRuleLabel,
  groupsConfigProblem,
  isSingleChoiceGroup,
  optionDisplayName,
  setChoiceQuantity,
  toggleChoice,
  type ChoiceSelection,
} from '../menu/modifierChoices';
import type { DishModifierOption, OrderingGroup } from '../menu/modifiersModel';
import { QuantityStepper } from '../ui/QuantityStepper';
import type { DishChoice } from './manualCart';

interface ManualOrderOptionPanelProps {
  dish: Dish;
  groups: OrderingGroup[];
  onAdd: (choice: DishChoice) => void;
  onClose: () => void;
}

/** The options of one dish. It can be added once all groups have what they ask for. */
export function ManualOrderOptionPanel({ dish, groups, onAdd, onClose }: ManualOrderOptionPanelProps) {
  const [selection, setSelection] = useState(EMPTY_CHOICES);
  const fault = groupsConfigProblem(groups);
  // Only the first problem is shown. An empty list leaves it undefined, which enables the add
  // button.
  const [problem] = choiceProblems(groups, selection);
  // Uses the same unit as dish.price: the button adds the two first and converts the sum to cents
  // once, so 8.5 and 1.5 are converted as 10.
  const surcharge = choicesSurcharge(groups, selection);

  // All three values come from the same selection, so what is ordered, listed and charged agrees.
  // The panel stays open afterwards unless the parent closes it.
  const add = () =>
    onAdd({
      modifiers: choicesToPayload(groups, selection),
      labels: choiceKitchenLines(groups, selection),
      surcharge,
    });

  return (
    <div className="option-panel" role="group" aria-label={`Opzioni di ${dish.name}`}>
      {fault ? (
        <p className="dialog__error">{fault}</p>
      ) : (
        groups.map((group) => (
          <OptionGroup key={group.id} group={group} selection={selection} onSelect={setSelection} />
        ))
      )}
      {!fault && problem && <p className="soft small">{problem.message}</p>}
      <div className="filters">
        {!fault && (
          <button type="button" className="button button--line" disabled={Boolean(problem)} onClick={add}>
            Aggiungi al carrello · {formatEuroCents(toCents(dish.price + surcharge))}
          </button>
        )}
        <button type="button" className="button" onClick={onClose}>
          {fault ? 'Chiudi' : 'Annulla'}
        </button>
      </div>
    </div>
  );
}

interface OptionGroupProps {
  group: OrderingGroup;
  selection: ChoiceSelection;
  /**
   * Receives the whole new map, not just this group's part, because it replaces the selection of
   * all groups.
   */
  onSelect: (selection: ChoiceSelection) => void;
}

function OptionGroup({ group, selection, onSelect }: OptionGroupProps) {
  return (
    <fieldset className="option-group">
      <legend>
        <b>{group.name}</b> · {groupRuleLabel(group)}
      </legend>
      {group.options.length === 0 && <p className="soft small">Nessuna opzione disponibile.</p>}
      {group.options.map((option) => (
        <Option key={option.id} option={option} group={group} selection={selection} onSelect={onSelect} />
      ))}
    </fieldset>
  );
}

function Option({ option, group, selection, onSelect }: OptionGroupProps & { option: DishModifierOption }) {
  const { id, name } = option;
  const quantity = selection.get(id) ?? 0;
  const isSingle = isSingleChoiceGroup(group);
  // Without a multiMax an option can be taken once, and the stepper stays hidden.
  const most = group.multiMax ?? 1;
  const price = toCents(Number(option.priceDelta));
  // The two handlers that call this don't overlap. The first press of a radio button runs it
  // through onChange, while quantity is still 0 for onClick. A press on the chosen one raises no
  // change, so only onClick runs.
  const toggle = () => onSelect(toggleChoice(group, selection, id));

  return (
    <div className="option-group__option">
      <label className="check">
        <input
          type={isSingle ? 'radio' : 'checkbox'}
          name={`options-${group.id}`}
          checked={quantity > 0}
          onChange={toggle}
          // A radio button says nothing when it is pressed again, but an optional choice can be taken back.
          onClick={() => isSingle && quantity > 0 && group.minChoices === 0 && toggle()}
        />
        <span>
          {optionDisplayName(option)}
          {price !== 0 && (
            <span className="soft num">
              {' '}
              {price > 0 && '+'}
              {formatEuroCents(price)}
            </span>
          )}
        </span>
      </label>
      {quantity > 0 && most > 1 && (
        <QuantityStepper
          value={quantity}
          max={most}
          sign="×"
          less={`Una ${name} in meno`}
          more={`Una ${name} in più`}
          onChange={(units) => onSelect(setChoiceQuantity(group, selection, id, units))}
        />
      )}
    </div>
  );
}
