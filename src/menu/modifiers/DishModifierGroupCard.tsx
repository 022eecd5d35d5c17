/*
 * Shows one group of options as a card: its summary or its edit form, warnings, its options and
 * the dishes that use it. Every change goes through the shared editing object, whose busy flag
 * blocks the card's own buttons for changing the group while a request is under way. Updates start
 * from the groups that editing hands to the callback, not from those last rendered, so a
 * colleague's changes aren't overwritten by old values. The options and the dish picker get the
 * same editing object and save on their own.
 */
import { useState } from 'react';
import { withoutUnchanged } from '../../ui/forms/mergeEdits';
import { DishModifierDishPicker } from './DishModifierDishPicker';
import { DishModifierGroupForm } from './DishModifierGroupForm';
import {
  discountWarning,
  groupFormToUpsert,
  groupRuleSentence,
  groupToForm,
  groupWarnings,
  type GroupForm,
} from './dishModifierForm';
import { DishModifierOptions } from './DishModifierOptions';
import { requiredLinkCount } from './modifierLinks';
import { DeleteButton, ModifierMoveButtons } from './ModifierButtons';
import { deleteModifierGroup, groupUpdateBody, updateModifierGroup } from './modifiersApi';
import type { DishModifierGroup, DishModifierLink } from './modifiersModel';
import type { DishCatalogue } from '../dishes/useDishCatalogue';
import { asOfNow, type ModifierEditing } from './useModifierEditing';

interface DishModifierGroupCardProps extends Pick<DishCatalogue, 'dishes' | 'categories'> {
  group: DishModifierGroup;
  /** The dishes that have this group. */
  links: readonly DishModifierLink[];
  editing: ModifierEditing;
  /** The position among all groups. */
  place: number;
  count: number;
  /**
   * The parent does the move, since a card knows its place and the count but not its neighbours.
   */
  onMove: (step: -1 | 1) => void;
}

/** A group of options with its rule, its options and its dishes. */
export function DishModifierGroupCard(props: DishModifierGroupCardProps) {
  // What remains in the catalogue is exactly the dishes and categories, which are passed on to the
  // picker as they are.
  const { group, links, editing, place, count, onMove, ...catalogue } = props;
  const { id, name, active } = group;
  /** The form's initial values. Undefined while it is closed. */
  const [opened, setOpened] = useState<GroupForm>();
  const [isChoosing, setIsChoosing] = useState(false);
  const linked = links.length;
  // Only the linked dishes matter here, since a discount can't affect the price of a dish without
  // the group.
  const tooCheap = discountWarning(
    group,
    catalogue.dishes.filter((dish) => links.some(({ dishId }) => dishId === dish.id)),
  );

  // The second argument must be the values the form was opened with: they tell what the user
  // changed from what was there already.
  async function save(form: GroupForm, before: GroupForm): Promise<void> {
    // If the user raises the maximum from 3 to 4 while a colleague renames the group, only the
    // maximum is kept here, and the new name survives the save.
    const typed = withoutUnchanged(form, before);
    const saved = await editing.run(({ groups }) => {
      // Looked up inside the callback, because the group from the last render may be out of date
      // by the time this runs.
      const now = asOfNow(groups, group);
      // The order of the spreads matters: the typed fields must come last to win over the current
      // ones. The position isn't part of the form, so it is taken from the current group, which
      // keeps a move made in the meantime.
      return updateModifierGroup(id, groupFormToUpsert({ ...groupToForm(now), ...typed }, now.position));
    });
    // After a failure the form stays open with what was typed.
    if (saved) setOpened(undefined);
  }

  // The form takes the place of the header, so the group can't be moved, switched or deleted while
  // it is being edited. The switch sends the opposite of the state shown, not of the current one:
  // if a colleague has already switched the group off, «Spegni» leaves it off. Deleting needs a
  // group without dishes, and the tooltip gives the reason while there are some.
  return (
    <section
      className={`modifier-group${active ? '' : ' modifier-group--off'}`}
      aria-label={`Gruppo ${name}`}
    >
      {opened ? (
        <DishModifierGroupForm
          title={`Modifica «${name}»`}
          initial={opened}
          submitLabel="Salva il gruppo"
          busy={editing.busy}
          onCancel={() => setOpened(undefined)}
          onSubmit={(form) => void save(form, opened)}
        />
      ) : (
        <header className="modifier-group__head">
          <GroupSummary group={group} />
          <div className="modifier-group__actions">
            <ModifierMoveButtons
              name={name}
              place={place}
              count={count}
              held={editing.busy}
              onMove={onMove}
            />
            <button
              type="button"
              className="button button--quiet"
              disabled={editing.busy}
              onClick={() => setOpened(groupToForm(group))}
            >
              Modifica
            </button>
            <button
              type="button"
              className="button button--quiet"
              disabled={editing.busy}
              onClick={() =>
                void editing.run(({ groups }) =>
                  updateModifierGroup(id, groupUpdateBody(asOfNow(groups, group), { active: !active })),
                )
              }
            >
              {active ? 'Spegni' : 'Riaccendi'}
            </button>
            <DeleteButton
              disabled={editing.busy || linked > 0}
              title={
                linked > 0
                  ? 'Scollega prima i piatti, oppure spegni il gruppo per nasconderlo senza perderlo'
                  : undefined
              }
              question={`Eliminare il gruppo «${name}» e le sue ${group.modifiers.length} opzioni?`}
              confirm="Elimina il gruppo"
              onConfirm={() => void editing.run(() => deleteModifierGroup(id))}
            />
          </div>
        </header>
      )}
      {groupWarnings(group, linked, requiredLinkCount(group, links)).map((warning) => (
        <p key={warning} className="modifier-group__warning" role="status">
          ⚠️ {warning}
        </p>
      ))}
      {linked > 0 && !opened && (
        <p className="xs soft">
          Per eliminarlo scollega prima i piatti, oppure spegnilo: resta qui e non compare su nessun piatto.
        </p>
      )}
      <DishModifierOptions group={group} editing={editing} />
      <section aria-label={`Piatti che usano ${name}`} className="modifier-group__dishes">
        <button
          type="button"
          className="button button--line"
          aria-expanded={isChoosing}
          onClick={() => setIsChoosing(!isChoosing)}
        >
          {linked === 0 ? 'Scegli i piatti' : `Piatti collegati: ${linked}`} {isChoosing ? '▴' : '▾'}
        </button>
        {tooCheap && (
          <p className="modifier-group__warning" role="status">
            ⚠️ {tooCheap}
          </p>
        )}
        {isChoosing && (
          <DishModifierDishPicker
            {...catalogue}
            group={group}
            links={links}
            editing={editing}
            onClose={() => setIsChoosing(false)}
          />
        )}
      </section>
    </section>
  );
}

/**
 * A minimum of 1 or more makes a group required. The tag for it is left out while the group is
 * off, because it then asks for nothing.
 */
function GroupSummary({ group }: { group: DishModifierGroup }) {
  const { name, description, active, minChoices, maxChoices, maxFree, multiMax } = group;
  return (
    <div className="modifier-group__summary">
      <h3>
        {name} {!active && <span className="dish-tag">Spento</span>}
        {active && minChoices >= 1 && <span className="dish-tag dish-tag--strong">Obbligatorio</span>}
      </h3>
      <p className="small">{groupRuleSentence(minChoices, maxChoices, maxFree, multiMax)}</p>
      {description && <p className="small soft">{description}</p>}
    </div>
  );
}
