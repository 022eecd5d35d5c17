import type { DishModifierGroup, DishModifierLink } from './modifiersModel';

/** The order of groups and options, and the assignment of groups to dishes. */

/** Returns the positions to save when an item moves one step. This also closes gaps left by deleted items. */
export function reorderPlan(
  list: readonly { id: number; position: number }[],
  index: number,
  step: -1 | 1,
): { id: number; position: number }[] {
  const moved = list[index];
  const neighbour = list[index + step];
  if (!moved || !neighbour) return [];
  return list
    .with(index, neighbour)
    .with(index + step, moved)
    .map(({ id, position: old }, position) => ({ id, old, position }))
    .filter(({ old, position }) => old !== position)
    .map(({ id, position }) => ({ id, position }));
}

export const OVERRIDE_CHOICES = ['inherit', 'required', 'optional'] as const;
type OverrideChoice = (typeof OVERRIDE_CHOICES)[number];

export const OVERRIDE_LABELS: Record<OverrideChoice, string> = {
  inherit: 'Come il gruppo',
  required: 'Obbligatorio su questo piatto',
  optional: 'Facoltativo su questo piatto',
};

export const parseOverrideChoice = (text: string): OverrideChoice =>
  OVERRIDE_CHOICES.find((choice) => choice === text) ?? 'inherit';

export function overrideToChoice(requiredOverride: boolean | null | undefined): OverrideChoice {
  if (typeof requiredOverride !== 'boolean') return 'inherit';
  return requiredOverride ? 'required' : 'optional';
}

export const choiceToOverride = (choice: OverrideChoice): boolean | null =>
  choice === 'inherit' ? null : choice === 'required';

/** Returns for how many of its dishes the group is required. */
export const requiredLinkCount = (group: DishModifierGroup, links: readonly DishModifierLink[]) =>
  links.filter(({ requiredOverride }) => requiredOverride ?? group.minChoices >= 1).length;

/** Returns the changes that assign the group to exactly the chosen dishes. Dishes that already match are left out. */
export function linkPlan(
  links: readonly DishModifierLink[],
  chosen: ReadonlyMap<number, boolean | null>,
  groupPosition: number,
) {
  const linkOf = new Map(links.map((link) => [link.dishId, link]));
  return {
    upsert: [...chosen]
      .filter(
        ([dishId, override]) =>
          (linkOf.get(dishId)?.requiredOverride ?? null) !== override || !linkOf.has(dishId),
      )
      .map(([dishId, requiredOverride]) => ({
        dishId,
        position: linkOf.get(dishId)?.position ?? groupPosition,
        requiredOverride,
      })),
    remove: links.map(({ dishId }) => dishId).filter((dishId) => !chosen.has(dishId)),
  };
}
