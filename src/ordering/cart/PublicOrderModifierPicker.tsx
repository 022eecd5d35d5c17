/*
 * Lets a guest choose the options of a dish, and reports the choice with its unit price and label.
 * The picker holds one selection, a map from option id to quantity, and passes it down to the
 * groups and their rows. Rows compute a new selection and hand it up, and each render checks it
 * again for errors and price. The rules themselves come from the functions in `publicChoices`.
 */
import { useState } from 'react';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import type { EuAllergenCode } from '../../menu/allergens/allergens';
import { useAllergenName } from '../../menu/allergens/allergenNames';
import { Dialog } from '../../ui/dialogs/Dialog';
import { QuantityStepper } from '../../ui/fields/QuantityStepper';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { allergenVerdict, declaredAllergenNames } from '../dishes/allergenFilter';
import {
  isBlockedInAyce,
  isOptionClosed,
  isPublicRadioGroup,
  selectionLabel,
  setOptionQuantity,
  tapOption,
  unitPriceWithOptions,
  validatePublicChoices,
  type ChoiceLimits,
  type PublicSelection,
} from './publicChoices';
import {
  priceDeltaLabel,
  publicGroupRuleLabel,
  type PublicOption,
  type PublicOptionGroup,
} from './publicOptions';
import type { DishChoice } from './useGuestCart';

interface PublicOrderModifierPickerProps {
  dishName: string;
  /** In euros. */
  dishPrice: number;
  groups: readonly PublicOptionGroup[];
  /**
   * Only affects what is displayed: the unit price is computed and passed to `onConfirm` either
   * way.
   */
  showPrices: boolean;
  /**
   * False blocks options that cost extra, as for all you can eat.
   */
  paidAllowed: boolean;
  excludedAllergens?: ReadonlySet<EuAllergenCode>;
  onConfirm: (choice: DishChoice) => void;
  onClose: () => void;
}

/**
 * One shared empty set, for callers that have no allergen filter.
 */
const NO_ALLERGENS: ReadonlySet<EuAllergenCode> = new Set();

/** Asks for the options of a dish. Only its buttons close it, so that a stray tap doesn't lose the choices. */
export function PublicOrderModifierPicker(props: PublicOrderModifierPickerProps) {
  const { dishName, dishPrice, groups, showPrices, paidAllowed, onConfirm, onClose } = props;
  const limits = { paidAllowed, avoided: props.excludedAllergens ?? NO_ALLERGENS };
  // Starts empty, so a group with a minimum has to be answered by the guest.
  const [selection, setSelection] = useState<PublicSelection>(new Map());

  // The map keeps the order of the taps. Sorting by id makes equal choices give equal lists:
  // tapping option 9 and then 4 gives 4, 9, just like the other way round.
  const selections = [...selection]
    .map(([modifierId, quantity]) => ({ modifierId, quantity }))
    .sort((left, right) => left.modifierId - right.modifierId);
  // Runs on each render, so the price on the button follows every tap. Errors are computed here
  // too, but go through `fields` before they are shown.
  const check = validatePublicChoices(groups, selections, paidAllowed);
  // The dish price is in euros, but the options' surcharge is in cents. The result is in euros
  // again, which is why the button converts it for display.
  const unitPrice = unitPriceWithOptions(dishPrice, check.unitDeltaCents);

  // Group errors are keyed by group id, so each appears under its own group. The `ayce` error
  // concerns the whole choice, and is shown by the dialog.
  const fields = useFieldErrors<string>({ ayce: check.ayceError, ...Object.fromEntries(check.groupErrors) });

  function confirm(): void {
    // `fields.check()` comes first, so it runs on every press, even if the choice is invalid.
    // Nothing is reported until both conditions hold.
    if (fields.check() && check.valid)
      onConfirm({ selections, unitPrice, label: selectionLabel(check.lines) });
  }

  return (
    <Dialog
      title={dishName}
      error={fields.errors.ayce}
      actions={
        <>
          <button type="button" className="button" onClick={onClose}>
            Annulla
          </button>
          <button type="button" className="button button--main" onClick={confirm}>
            Aggiungi{showPrices && ` · ${displayEuroCents(eurosToCents(unitPrice))}`}
          </button>
        </>
      }
    >
      {groups.map((group) => (
        <OptionGroup
          key={group.id}
          group={group}
          selection={selection}
          onChange={setSelection}
          limits={limits}
          showPrices={showPrices}
          error={fields.errors[group.id]}
        />
      ))}
    </Dialog>
  );
}

/**
 * `selection` covers the whole dish, not just this group, so `onChange` must pass on a complete
 * selection.
 */
interface OptionGroupProps {
  group: PublicOptionGroup;
  selection: PublicSelection;
  onChange: (selection: PublicSelection) => void;
  limits: ChoiceLimits;
  showPrices: boolean;
  error: string | undefined;
}

/**
 * Keeps `error` for the group itself, and hands everything else on to the rows.
 */
function OptionGroup({ error, ...row }: OptionGroupProps) {
  const { group } = row;
  // Leaves out a missing rule or description, so that no dash stands alone. If both are missing,
  // the text is empty and no hint is shown.
  const hint = [publicGroupRuleLabel(group), group.description].filter(Boolean).join(' — ');
  return (
    <fieldset className="option-group as-typed" data-invalid={error && true}>
      <legend className="option-group__name">
        {group.name}{' '}
        <span className="option-group__need">{group.minChoices > 0 ? 'Obbligatorio' : 'Facoltativo'}</span>
      </legend>
      {hint && <p className="option-group__hint">{hint}</p>}
      {group.options.map((option) => (
        <OptionRow key={option.id} option={option} {...row} />
      ))}
      {error && (
        <p className="option-group__error" role="alert">
          {error}
        </p>
      )}
    </fieldset>
  );
}

/**
 * Shows one option as a radio button or checkbox. The quantity stepper appears only once the
 * option is chosen, and only if the group allows more than one unit of it.
 */
function OptionRow(props: Omit<OptionGroupProps, 'error'> & { option: PublicOption }) {
  const { group, option, selection, onChange, limits, showPrices } = props;
  // An option that isn't in the map hasn't been chosen.
  const quantity = selection.get(option.id) ?? 0;
  // Depends on the whole selection, so a choice in one row can close or open another.
  const closed = isOptionClosed(group, option, selection, limits);
  const price = showPrices && priceDeltaLabel(option);
  const notes = useOptionNotes(group, option, limits);
  return (
    <div className={`option${closed ? ' option--closed' : ''}`}>
      <label className="option__choice">
        <input
          type={isPublicRadioGroup(group) ? 'radio' : 'checkbox'}
          name={`option-group-${group.id}`}
          checked={quantity > 0}
          disabled={closed}
          onChange={() => onChange(tapOption(group, option, selection, limits))}
        />
        <span className="option__text">
          <span className="option__name">
            {option.kind === 'REMOVE' ? `Senza ${option.name}` : option.name}
            {notes.map((note) => (
              <span key={note} className="option__note">
                {note}
              </span>
            ))}
          </span>
          {price && <span className="option__price num">{price}</span>}
        </span>
      </label>
      {quantity > 0 && group.multiMax > 1 && (
        <QuantityStepper
          less={`Diminuisci ${option.name}`}
          more={`Aumenta ${option.name}`}
          value={quantity}
          max={group.multiMax}
          onChange={(units) => onChange(setOptionQuantity(group, option, selection, units))}
        />
      )}
    </div>
  );
}

/** Returns what guests should know before they choose the option. */
function useOptionNotes(group: PublicOptionGroup, option: PublicOption, limits: ChoiceLimits): string[] {
  const nameOf = useAllergenName();
  // False for options that remove something or have no declared allergens, and the filter below
  // then drops the note. A removed ingredient adds nothing to the dish, so its allergens aren't
  // listed as contained.
  const names =
    option.allergensDeclared && option.kind === 'ADD' && declaredAllergenNames(option.allergenCodes, nameOf);
  // Without avoided allergens the check is skipped, so the notes about filters and undeclared
  // allergens appear only to guests who use the filter.
  const verdict = limits.avoided.size > 0 ? allergenVerdict(option, limits.avoided) : 'safe';
  // An unavailable option gets only the first of the two availability notes. The filter removes
  // the conditions that came out false, and the texts that remain differ from each other, so
  // `OptionRow` can use them as keys.
  return [
    !option.available && 'non disponibile',
    option.available && isBlockedInAyce(group, option, limits) && 'non in All You Can Eat',
    names && `contiene: ${names}`,
    verdict === 'contains' && 'esclusa dai tuoi filtri',
    verdict === 'undeclared' && 'allergeni non dichiarati: chiedi al personale',
  ].filter((note) => typeof note === 'string' && note !== '') as string[];
}
