/*
 * Shows the dishes by category with checkboxes, and lets the user give a group of options to them
 * and set per dish whether a choice is required. The user's edits are kept apart from the stored
 * links and laid over them on each render. From the result linkPlan makes one plan, which feeds
 * both the number on the save button and the request itself. Nothing is sent before the save
 * button is pressed, and cancelling just closes the picker.
 */
import { matchesSearch } from '../../core/text/searchText';
import { useState } from 'react';
import { CheckField, TextField } from '../../ui/fields/Field';
import { SearchCount } from '../../ui/reading/SearchCount';
import { byDisplayOrder } from '../categories/categoriesModel';
import { groupDishesByCategory } from '../dishes/dishListModel';
import type { Dish } from '../dishes/dishesModel';
import {
  choiceToOverride,
  linkPlan,
  OVERRIDE_CHOICES,
  OVERRIDE_LABELS,
  overrideToChoice,
  parseOverrideChoice,
} from './modifierLinks';
import type { DishModifierGroup, DishModifierLink } from './modifiersModel';
import type { DishCatalogue } from '../dishes/useDishCatalogue';
import { saveLinks, type ModifierEditing } from './useModifierEditing';

interface DishModifierDishPickerProps extends Pick<DishCatalogue, 'dishes' | 'categories'> {
  group: DishModifierGroup;
  /**
   * Must hold the links of this group only: they are keyed by dish ID below, so a link of another
   * group would pass for one of this group.
   */
  links: readonly DishModifierLink[];
  editing: ModifierEditing;
  onClose: () => void;
}

/** The dish doesn't have the group. */
const OFF = 'off';

/** By dish ID: whether the group is required there. Null follows the group's own rule. */
type Choices = ReadonlyMap<number, boolean | null | typeof OFF>;

/**
 * Compares with OFF instead of testing for truth, because null and false are both settings of a
 * dish that has the group.
 */
const isOn = (entry: [number, boolean | null | typeof OFF]): entry is [number, boolean | null] =>
  entry[1] !== OFF;

/** Assigns a group of options to any number of dishes. Only changes the dishes that were touched here. */
export function DishModifierDishPicker(props: DishModifierDishPickerProps) {
  const { group, links, dishes, categories, editing, onClose } = props;
  // Holds only what was edited here. The stored settings are read from the current links on each
  // render, so refreshed links show up for untouched dishes.
  const [touched, setTouched] = useState<Choices>(new Map());
  const [search, setSearch] = useState('');

  const stored: Choices = new Map(links.map((link) => [link.dishId, link.requiredOverride ?? null]));
  const chosen = new Map([...stored, ...touched].filter(isOn));
  // Made from all dishes, not just those that match the search, so edits that the search hides are
  // still counted and saved.
  const plan = linkPlan(links, chosen, group.position);
  const changes = plan.upsert.length + plan.remove.length;

  const found = dishes.filter(({ name }) => matchesSearch(name, search));

  /** A dish that already has the group gets its stored setting back. */
  function choose(listed: readonly Dish[], isChosen: boolean): void {
    // Skips dishes that are already in the wanted state. If one of three is ticked, ticking the
    // section only enters the other two, and the first keeps the rule chosen for it.
    const changed = listed.filter(({ id }) => chosen.has(id) !== isChosen);
    // Builds a new map because React ignores a state update with the same object. For a repeated
    // key the last entry wins, so a new edit replaces the earlier one. A ticked dish without a
    // stored link starts with null.
    setTouched(
      new Map([
        ...touched,
        ...changed.map(({ id }) => [id, isChosen ? (stored.get(id) ?? null) : OFF] as const),
      ]),
    );
  }

  async function save(): Promise<void> {
    // If the save doesn't succeed, the picker stays open and the edits are kept for another try.
    if (await editing.run(() => saveLinks(group.id, plan))) onClose();
  }

  return (
    <div className="dish-picker">
      <TextField
        label="Cerca un piatto"
        type="search"
        placeholder="nome della voce…"
        value={search}
        onChange={setSearch}
      />
      <div className="dish-picker__sections">
        <SearchCount found={found.length} />
        {found.length === 0 && <p>Nessuna voce trovata.</p>}
        {sectionsOf(found, categories).map(({ id, name, listed }) => {
          // Counts only the dishes listed under the search. If two of a category's ten match, the
          // label ends in (0/2), (1/2) or (2/2), and the section's checkbox acts on those two
          // alone.
          const count = listed.filter((dish) => chosen.has(dish.id)).length;
          return (
            <fieldset key={id} className="dish-picker__section">
              <legend>
                <CheckField
                  label={`${name} (${count}/${listed.length})`}
                  checked={count === listed.length}
                  onChange={(isChosen) => choose(listed, isChosen)}
                />
              </legend>
              {listed.map((dish) => (
                <div key={dish.id} className="dish-picker__dish">
                  <CheckField
                    label={dish.name}
                    checked={chosen.has(dish.id)}
                    onChange={(isChosen) => choose([dish], isChosen)}
                  />
                  {chosen.has(dish.id) && (
                    <select
                      className="input"
                      aria-label={`Obbligatorietà di «${group.name}» su ${dish.name}`}
                      value={overrideToChoice(chosen.get(dish.id))}
                      onChange={({ target }) =>
                        setTouched(
                          new Map(touched).set(dish.id, choiceToOverride(parseOverrideChoice(target.value))),
                        )
                      }
                    >
                      {OVERRIDE_CHOICES.map((choice) => (
                        <option key={choice} value={choice}>
                          {OVERRIDE_LABELS[choice]}
                        </option>
                      ))}
                    </select>
                  )}
                </div>
              ))}
            </fieldset>
          );
        })}
      </div>
      <div className="modifier-form__foot">
        <button type="button" className="button button--line" onClick={onClose}>
          Annulla
        </button>
        <button
          type="button"
          className="button button--main"
          disabled={changes === 0 || editing.busy}
          onClick={() => void save()}
        >
          {changes === 0
            ? 'Nessuna modifica'
            : `Salva ${changes === 1 ? '1 modifica' : `${changes} modifiche`}`}
        </button>
      </div>
    </div>
  );
}

/** Groups the dishes by category. The others come last: all of them, if the categories couldn't be loaded. */
function sectionsOf(found: readonly Dish[], categories: DishCatalogue['categories']) {
  // A dish can refer to a category that isn't in the list. Splitting by the known IDs puts each
  // found dish on exactly one side, so none vanishes and none is listed twice.
  const known = new Set(categories.map(({ id }) => id));
  const others = found.filter(({ categoryId }) => !known.has(categoryId));
  const inCategories = found.filter(({ categoryId }) => known.has(categoryId));
  // toSorted returns a copy, so the array passed in by the parent keeps its order.
  const sections = groupDishesByCategory(categories.toSorted(byDisplayOrder), inCategories).map(
    ({ category, dishes }) => ({ id: category.id, name: category.name, listed: dishes }),
  );
  // The 0 serves as React key next to the category IDs, so no category may have that ID.
  return others.length > 0 ? [...sections, { id: 0, name: 'Altre voci', listed: others }] : sections;
}
