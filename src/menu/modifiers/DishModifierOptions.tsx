/*
 * Lists the options of a group and lets the user add, edit, move, switch or delete them. The
 * option being edited lives in one state here, together with the values it was opened with, so
 * that saving can tell the user's changes from a colleague's. Its form takes the place of its row,
 * or of the add button if the option isn't stored. Rows act on their own through the shared
 * editing object and ask this component only to open the form.
 */
import { useState } from 'react';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import { mergeEdits, withoutUnchanged } from '../../ui/forms/mergeEdits';
import { AllergenTag } from '../allergens/AllergenTag';
import {
  EMPTY_OPTION_FORM,
  optionAllergenSummary,
  optionFormToUpsert,
  optionToForm,
  type OptionForm,
} from './dishModifierForm';
import { DishModifierOptionForm } from './DishModifierOptionForm';
import { DeleteButton, ModifierMoveButtons } from './ModifierButtons';
import {
  createModifierOption,
  deleteModifierOption,
  optionUpdateBody,
  updateModifierOption,
} from './modifiersApi';
import type { DishModifierGroup, DishModifierOption } from './modifiersModel';
import { asOfNow, moveOption, type ModifierEditing } from './useModifierEditing';

interface DishModifierOptionsProps {
  group: DishModifierGroup;
  editing: ModifierEditing;
}

interface EditedOption {
  /** Undefined for a new option. */
  id?: number;
  /** The form's initial values. */
  opened: OptionForm;
  /**
   * The current values. The same object as the initial ones until the first edit.
   */
  form: OptionForm;
}

/** The options of a group. Only one of them, or a new one, can be edited at a time. */
export function DishModifierOptions({ group, editing }: DishModifierOptionsProps) {
  const { name, modifiers } = group;
  const [edited, setEdited] = useState<EditedOption>();
  /** Undefined for a new option, and for one that a colleague has deleted. Saving that one adds it again. */
  const stored = modifiers.find(({ id }) => id === edited?.id);
  // Compares objects, not contents: typing a letter and deleting it again still counts as a
  // change. While this is true no other form can be opened, because that would replace the state
  // and lose the input.
  const isTouched = edited !== undefined && edited.form !== edited.opened;
  const open = (form: OptionForm, id?: number) => setEdited({ id, opened: form, form });

  async function save({ opened, form }: EditedOption): Promise<void> {
    const typed = withoutUnchanged(form, opened);
    // An option that isn't in the list is sent through create, even if it was opened from a row
    // that has since gone.
    const saved = await (stored ? editing.run : editing.create)(({ groups }) => {
      const listed = asOfNow(groups, group).modifiers;
      const now = listed.find(({ id }) => id === edited?.id);
      // Sends the whole form, as there is no current option to merge with. The length of the list
      // puts it last: after three options at 0 to 2 it gets 3.
      if (!now) return createModifierOption(group.id, optionFormToUpsert(form, listed.length));
      // Starts from the option as it is now and lays only the typed fields over it, so a price
      // that a colleague changed meanwhile stays unless the user changed it, too.
      const wanted = { ...optionToForm(now), ...typed };
      const { allergens } = optionToForm(now);
      // Keep the allergens that a colleague has declared in the meantime.
      if (allergens.declared) wanted.allergens = mergeEdits(allergens, opened.allergens, form.allergens);
      // The position comes from the current option, because the form doesn't contain it.
      return updateModifierOption(group.id, now.id, optionFormToUpsert(wanted, now.position));
    });
    // A failed save leaves the form open with its input.
    if (saved) setEdited(undefined);
  }

  // Built once and placed in one of two spots below, depending on whether the option is still in
  // the list.
  const optionForm = edited && (
    <DishModifierOptionForm
      form={edited.form}
      onChange={(form) => setEdited({ ...edited, form })}
      submitLabel={stored ? 'Salva' : "Aggiungi l'opzione"}
      busy={editing.busy}
      onSubmit={() => void save(edited)}
      onCancel={() => setEdited(undefined)}
    />
  );

  // If a colleague deletes the option being edited, its form moves from the row to the bottom with
  // the input intact, and its button then offers to add it.
  return (
    <section aria-label={`Opzioni di ${name}`} className="modifier-options">
      {modifiers.length === 0 && <p className="small soft">Nessuna opzione: aggiungi la prima.</p>}
      <ul>
        {modifiers.map((option, index) => (
          <li key={option.id}>
            {option === stored ? (
              optionForm
            ) : (
              <OptionRow
                group={group}
                option={option}
                index={index}
                editing={editing}
                canEdit={!isTouched}
                onEdit={() => open(optionToForm(option), option.id)}
              />
            )}
          </li>
        ))}
      </ul>
      {edited && !stored ? (
        optionForm
      ) : (
        <button
          type="button"
          className="button button--line"
          disabled={isTouched}
          onClick={() => open(EMPTY_OPTION_FORM)}
        >
          + Aggiungi opzione
        </button>
      )}
    </section>
  );
}

interface OptionRowProps extends DishModifierOptionsProps {
  option: DishModifierOption;
  /**
   * Counts from 0, in the order of the group's list.
   */
  index: number;
  /** False while another option has unsaved changes. */
  canEdit: boolean;
  onEdit: () => void;
}

function OptionRow({ group, option, index, editing, canEdit, onEdit }: OptionRowProps) {
  const { id, name, available, kind } = option;
  const allergens = optionAllergenSummary(option);
  return (
    <div className="modifier-option">
      <p className="modifier-option__name">
        {kind === 'REMOVE' && <span className="dish-tag">Senza</span>} {name}{' '}
        {!available && <span className="dish-tag dish-tag--strong">Esaurita</span>}{' '}
        {allergens && <AllergenTag of={option}>{allergens}</AllergenTag>}
      </p>
      <span className="modifier-option__price num">{surcharge(option)}</span>
      <div className="modifier-option__actions">
        <ModifierMoveButtons
          name={name}
          place={index}
          count={group.modifiers.length}
          held={editing.busy}
          onMove={(step) => void editing.run((now) => moveOption(now, group, id, step))}
        />
        <button
          type="button"
          className="button button--quiet"
          disabled={editing.busy}
          onClick={() =>
            void editing.run(({ groups }) => {
              // Two lookups are needed: first the current group, then the option within it. This
              // way the update carries the option's current fields and changes only its
              // availability.
              const now = asOfNow(asOfNow(groups, group).modifiers, option);
              // Sends the opposite of what the row shows, so the button does what its label says
              // even if a colleague was quicker.
              return updateModifierOption(group.id, id, optionUpdateBody(now, { available: !available }));
            })
          }
        >
          {available ? 'Segna esaurita' : 'Di nuovo disponibile'}
        </button>
        <button
          type="button"
          className="button button--quiet"
          disabled={editing.busy || !canEdit}
          onClick={onEdit}
        >
          Modifica
        </button>
        <DeleteButton
          disabled={editing.busy}
          question={`Eliminare l'opzione «${name}»? Gli ordini già fatti la conservano.`}
          confirm="Elimina l'opzione"
          onConfirm={() => void editing.run(() => deleteModifierOption(group.id, id))}
        />
      </div>
    </div>
  );
}

/**
 * The text for the price column. A positive amount gets a plus, so that it reads as an addition to
 * the dish's price and not as a price of its own.
 */
function surcharge({ priceDelta }: DishModifierOption): string {
  // Compared as cents, so that amounts such as 0 and 0.00 both count as no surcharge.
  const cents = eurosToCents(Number(priceDelta));
  return cents === 0 ? 'nessun supplemento' : `${cents > 0 ? '+' : ''}${displayEuroCents(cents)}`;
}
