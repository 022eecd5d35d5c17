import { useState } from 'react';
import { useAction } from '../ui/useAction';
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

/** How the editor of option groups writes: one change at a time, told in one place when it fails. */
export function useModifierEditing() {
  const [problem, setProblem] = useState('');
  const action = useAction((work: () => Promise<unknown>) => work(), {
    failed: MODIFIER_NOT_SAVED,
    refresh: [['dish-modifiers']],
    onFailed: setProblem,
  });
  return {
    problem,
    busy: action.busy,
    /** True when it worked, and all that shows it has been read again. */
    run: (work: () => Promise<unknown>) => {
      setProblem('');
      return action.run(work);
    },
  };
}

export type ModifierEditing = ReturnType<typeof useModifierEditing>;

/** Moves a group by a step. The groups of every dish follow the order of the groups. */
export async function moveGroup(
  groups: readonly DishModifierGroup[],
  links: readonly DishModifierLink[],
  index: number,
  step: -1 | 1,
): Promise<void> {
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

export async function moveOption(group: DishModifierGroup, index: number, step: -1 | 1): Promise<void> {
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
