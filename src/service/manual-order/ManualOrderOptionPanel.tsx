/*
 * Draws the option groups of one dish as radio buttons or checkboxes and passes the finished
 * choice to the caller. The selection is held by one useDishChoice call in the panel; groups and
 * options get its result and call back into it, so a change in one option updates the price and
 * the problem of the whole dish. A fault replaces the groups and the add button, while a problem
 * only disables that button.
 */
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import type { Dish } from '../../menu/dishes/dishesModel';
import { groupRuleLabel, isSingleChoiceGroup, optionDisplayName } from '../../menu/modifiers/modifierChoices';
import type { DishModifierOption, OrderingGroup } from '../../menu/modifiers/modifiersModel';
import { bringIntoView } from '../../ui/bringIntoView';
import { QuantityStepper } from '../../ui/fields/QuantityStepper';
import type { DishChoice } from './manualCart';
import { useDishChoice } from './useDishChoice';

interface ManualOrderOptionPanelProps {
  dish: Dish;
  groups: OrderingGroup[];
  /**
   * Called only when there is neither a fault nor a problem. The panel doesn't close itself
   * afterwards; that is up to the caller.
   */
  onAdd: (choice: DishChoice) => void;
  onClose: () => void;
}

/** Scrolls to the dish and not just to its options, so that its name stays visible above a long panel. */
const showWithDish = (panel: HTMLElement | null) => bringIntoView(panel?.parentElement ?? null);

/** Lets staff choose the options of a dish. It can be added once every group has what it requires. */
export function ManualOrderOptionPanel({ dish, groups, onAdd, onClose }: ManualOrderOptionPanelProps) {
  const chosen = useDishChoice(dish, groups);
  // The fault depends on the groups alone, so no choice can cure it. The problem depends on the
  // selection and changes with it.
  const { fault, problem } = chosen;

  return (
    <div ref={showWithDish} className="option-panel" role="group" aria-label={`Opzioni di ${dish.name}`}>
      {fault ? (
        <p className="dialog__error">{fault}</p>
      ) : (
        groups.map((group) => <OptionGroup key={group.id} group={group} chosen={chosen} />)
      )}
      {!fault && problem && <p className="soft small">{problem}</p>}
      <div className="filters">
        {!fault && (
          <button
            type="button"
            className="button button--line"
            disabled={problem !== undefined}
            onClick={() => onAdd(chosen.choice)}
          >
            Aggiungi al carrello · {displayEuroCents(chosen.priceCents)}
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
  /**
   * Taken from the hook itself, so the type follows when the hook returns something new.
   */
  chosen: ReturnType<typeof useDishChoice>;
}

/**
 * A group without options still shows its name and rule, with a line saying that nothing is
 * available.
 */
function OptionGroup({ group, chosen }: OptionGroupProps) {
  return (
    <fieldset className="manual-options">
      <legend>
        <b>{group.name}</b> · {groupRuleLabel(group)}
      </legend>
      {group.options.length === 0 && <p className="soft small">Nessuna opzione disponibile.</p>}
      {group.options.map((option) => (
        <Option key={option.id} option={option} group={group} chosen={chosen} />
      ))}
    </fieldset>
  );
}

function Option({ option, group, chosen }: OptionGroupProps & { option: DishModifierOption }) {
  const { id, name } = option;
  const quantity = chosen.quantityOf(id);
  const isSingle = isSingleChoiceGroup(group);
  // Without a multiMax an option counts once at most and gets no stepper. With 3, the stepper
  // appears as soon as the option is chosen and stops at 3.
  const most = group.multiMax ?? 1;
  // In cents, and possibly negative. A delta of 1.50 gives 150 and is shown with a plus; a
  // reduction gets no plus, and zero shows no price.
  const price = eurosToCents(Number(option.priceDelta));
  // Shared by the change and click handlers below. Pressing an unchosen radio button still sees a
  // quantity of 0 in the click handler, so only the change handler toggles. Pressing a chosen one
  // fires the click alone. Without the quantity check, one press would toggle twice.
  const toggle = () => chosen.toggle(group, id);

  return (
    <div className="manual-options__option">
      <label className="check">
        <input
          type={isSingle ? 'radio' : 'checkbox'}
          name={`options-${group.id}`}
          checked={quantity > 0}
          onChange={toggle}
          // A radio button fires no change event when it is pressed again, but an optional choice must be removable.
          onClick={() => isSingle && quantity > 0 && group.minChoices === 0 && toggle()}
        />
        <span>
          {optionDisplayName(option)}
          {price !== 0 && (
            <span className="soft num">
              {' '}
              {price > 0 && '+'}
              {displayEuroCents(price)}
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
          onChange={(units) => chosen.setQuantity(group, id, units)}
        />
      )}
    </div>
  );
}
