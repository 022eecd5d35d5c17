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

/** The groups and their dishes, as the server has them when a change is made. */
export interface ModifiersNow {
  groups: readonly DishModifierGroup[];
  links: readonly DishModifierLink[];
}

/** Returns the current version of a record, or the known one if a colleague has deleted it. */
export const asOfNow = <Row extends { id: number }>(rows: readonly Row[], known: Row): Row =>
  rows.find(({ id }) => id === known.id) ?? known;

/**
 * Saves changes to groups of options, one at a time. An update sends the whole record, so it starts from the server's
 * current version, which keeps colleagues' changes.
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
    /** Returns true once the change has succeeded and everything that shows it is refreshed. */
    run: changing.run,
    /** The same for a new group or option. */
    create: creating.run,
  };
}

export type ModifierEditing = ReturnType<typeof useModifierEditing>;

/** Moves a group by one step. Each dish lists its groups in the same order, so their positions there change, too. */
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

/** Assigns a group to some dishes, and removes it from others. */
export async function saveLinks(groupId: number, plan: ReturnType<typeof linkPlan>): Promise<void> {
  for (const { dishId, position, requiredOverride } of plan.upsert)
    await linkDishToGroup(dishId, groupId, position, requiredOverride);
  for (const dishId of plan.remove) await unlinkDishFromGroup(dishId, groupId);
}
