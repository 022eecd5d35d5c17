import { useQueryClient } from '@tanstack/react-query';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { combineActions, useAction } from '../../ui/writing/useAction';
import { modifierGroupsQuery, modifierLinksQuery } from '../catalogueQueries';
import { MODIFIER_NOT_SAVED } from './dishModifierForm';
import { reorderPlan, type linkPlan } from './modifierLinks';
import {
  groupUpdateBody,
  linkDishToGroup,
  optionUpdateBody,
  unlinkDishFromGroup,
  updateModifierGroup,
  updateModifierOption,
} from './modifiersApi';
import type { DishModifierGroup, DishModifierLink } from './modifiersModel';

/** The groups and their dishes as the platform has them when a change is made. */
export interface ModifiersNow {
  groups: readonly DishModifierGroup[];
  links: readonly DishModifierLink[];
}

/** A record as it is by now. One that a colleague has deleted stays as it was known. */
export const asOfNow = <Row extends { id: number }>(rows: readonly Row[], known: Row): Row =>
  rows.find(({ id }) => id === known.id) ?? known;

/**
 * How the editor of option groups writes: one change at a time, told in one place when it fails. A change
 * sends the whole record, so it is made on the record as it is by then: what a colleague changed stays.
 */
export function useModifierEditing() {
  const client = useQueryClient();
  async function changeNow(work: (now: ModifiersNow) => Promise<unknown>): Promise<void> {
    const [groups, links] = await Promise.all([
      client.fetchQuery({ ...modifierGroupsQuery, staleTime: 0 }),
      client.fetchQuery({ ...modifierLinksQuery, staleTime: 0 }),
    ]);
    await work({ groups, links });
  }
  const telling = { failed: MODIFIER_NOT_SAVED, refresh: [['dish-modifiers']], inPlace: true };
  const changing = useAction(changeNow, telling);
  const creating = useAction(changeNow, {
    ...telling,
    ifUnconfirmed: unknownWhether('il salvataggio è riuscito'),
  });
  const { error: problem, busy } = combineActions(changing, creating);

  return {
    problem,
    busy,
    /** True when it worked, and all that shows it has been read again. */
    run: changing.run,
    /** The same for a new group or option. */
    create: creating.run,
  };
}

export type ModifierEditing = ReturnType<typeof useModifierEditing>;

/** Moves a group by a step. The groups of every dish follow the order of the groups. */
export async function moveGroup(
  { groups, links }: ModifiersNow,
  groupId: number,
  step: -1 | 1,
): Promise<void> {
  const index = groups.findIndex((group) => group.id === groupId);
  for (const { id, position } of reorderPlan(groups, index, step)) {
    const group = groups.find((candidate) => candidate.id === id);
    if (!group) continue;
    await updateModifierGroup(id, groupUpdateBody(group, { position }));
    for (const link of links) {
      if (link.groupId === id && link.position !== position)
        await linkDishToGroup(link.dishId, id, position, link.requiredOverride);
    }
  }
}

export async function moveOption(
  { groups }: ModifiersNow,
  known: DishModifierGroup,
  optionId: number,
  step: -1 | 1,
): Promise<void> {
  const group = asOfNow(groups, known);
  const index = group.modifiers.findIndex((option) => option.id === optionId);
  for (const { id, position } of reorderPlan(group.modifiers, index, step)) {
    const option = group.modifiers.find((candidate) => candidate.id === id);
    if (option) await updateModifierOption(group.id, id, optionUpdateBody(option, { position }));
  }
}

/** Puts a group on dishes and takes it off others. */
export async function saveLinks(groupId: number, plan: ReturnType<typeof linkPlan>): Promise<void> {
  for (const { dishId, position, requiredOverride } of plan.upsert)
    await linkDishToGroup(dishId, groupId, position, requiredOverride);
  for (const dishId of plan.remove) await unlinkDishFromGroup(dishId, groupId);
}
