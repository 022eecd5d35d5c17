/*
 * Shows the option groups of one dish in a sheet and hands the finished choice to the caller. All
 * the state comes from useDishChoice, which is called once for the whole dish, so every group
 * works on the same choice and the footer can show one price and one problem for all of them.
 * Pressing an option goes through toggle and the stepper through setQuantity, and the next render
 * reads the quantities back. Nothing reaches the order until the add button calls onAdd.
 */
import { hapticTap } from '../../core/native/haptics';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import type { Dish } from '../../menu/dishes/dishesModel';
import { groupRuleLabel, isSingleChoiceGroup, optionDisplayName } from '../../menu/modifiers/modifierChoices';
import type { DishModifierOption, OrderingGroup } from '../../menu/modifiers/modifiersModel';
import type { DishChoice } from '../../service/manual-order/manualCart';
import { useDishChoice } from '../../service/manual-order/useDishChoice';
import { FailureLine } from '../../ui/reading/FailureLine';
import { MobileButton } from '../MobileButton';
import { MobileSheet } from '../MobileSheet';
import { MobileStepper } from '../MobileStepper';

interface MobileDishChoiceSheetProps {
  dish: Dish;
  groups: OrderingGroup[];
  onClose: () => void;
  onAdd: (choice: DishChoice) => void;
}

/** Lets the waiter choose the options of a dish. It can be added once every group has what it requires. */
export function MobileDishChoiceSheet({ dish, groups, onClose, onAdd }: MobileDishChoiceSheetProps) {
  const chosen = useDishChoice(dish, groups);
  // The two are handled differently. A fault replaces the whole content, so nothing can be chosen
  // or added, while a problem leaves the options in reach, shows its text above the button and
  // disables it until it is resolved.
  const { fault, problem } = chosen;

  if (fault)
    return (
      <MobileSheet open title={dish.name} onClose={onClose}>
        <FailureLine>{fault}</FailureLine>
      </MobileSheet>
    );
  return (
    <MobileSheet
      open
      title={dish.name}
      onClose={onClose}
      footer={
        <>
          {problem && <p className="soft">{problem}</p>}
          <MobileButton
            size="hot"
            block
            trailing={displayEuroCents(chosen.priceCents)}
            disabled={problem !== undefined}
            onClick={() => onAdd(chosen.choice)}
          >
            Aggiungi alla comanda
          </MobileButton>
        </>
      }
    >
      {groups.map((group) => (
        <OptionGroup key={group.id} group={group} chosen={chosen} />
      ))}
    </MobileSheet>
  );
}

interface OptionGroupProps {
  group: OrderingGroup;
  chosen: ReturnType<typeof useDishChoice>;
}

function OptionGroup({ group, chosen }: OptionGroupProps) {
  // Decides the role that assistive technology announces. The press is the same in both cases, and
  // toggle receives the group along with the option.
  const isSingle = isSingleChoiceGroup(group);
  return (
    <fieldset className="options">
      <legend>
        <b>{group.name}</b> <span className="soft">{groupRuleLabel(group)}</span>
      </legend>
      {group.options.length === 0 && <p className="soft">Nessuna opzione disponibile.</p>}
      {group.options.map((option) => {
        // The stepper appears only for a chosen option that may be taken more than once. With a
        // multiMax of 3, a first press brings up a stepper that goes up to 3. A missing multiMax
        // counts as 1, so there is no stepper.
        const quantity = chosen.quantityOf(option.id);
        return (
          <div key={option.id} className="options__row">
            <OptionButton
              option={option}
              role={isSingle ? 'radio' : 'checkbox'}
              isChosen={quantity > 0}
              onPress={() => chosen.toggle(group, option.id)}
            />
            {quantity > 0 && (group.multiMax ?? 1) > 1 && (
              <MobileStepper
                label={`Quante volte ${option.name}`}
                value={quantity}
                max={group.multiMax ?? 1}
                onChange={(units) => chosen.setQuantity(group, option.id, units)}
              />
            )}
          </div>
        );
      })}
    </fieldset>
  );
}

interface OptionButtonProps {
  option: DishModifierOption;
  role: 'radio' | 'checkbox';
  isChosen: boolean;
  onPress: () => void;
}

function OptionButton({ option, role, isChosen, onPress }: OptionButtonProps) {
  // An option that costs nothing extra shows no price. A delta of 1.50 becomes 150 cents and gets
  // a plus sign, while a negative one is shown without it.
  const price = eurosToCents(Number(option.priceDelta));
  return (
    <button
      type="button"
      className="options__option"
      role={role}
      aria-checked={isChosen}
      onClick={() => {
        hapticTap();
        onPress();
      }}
    >
      {optionDisplayName(option)}
      {price !== 0 && (
        <span className="soft num">
          {price > 0 && '+'}
          {displayEuroCents(price)}
        </span>
      )}
    </button>
  );
}
