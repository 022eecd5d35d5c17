import type { IdChoice } from './menuPageContent';

/** Decides which categories or subcategories the menu page shows. */

export type Items = readonly { id: number }[];

export const isChosen = (choice: IdChoice, id: number) => choice === null || choice.includes(String(id));

/** Leaves out the ids of deleted items. */
export const chosenIds = (choice: IdChoice, items: Items) =>
  items.filter(({ id }) => isChosen(choice, id)).map(({ id }) => String(id));

export function toggleChoice(choice: IdChoice, id: number, items: Items): IdChoice {
  const before = chosenIds(choice, items);
  const after = isChosen(choice, id)
    ? before.filter((other) => other !== String(id))
    : [...before, String(id)];
  return after.length === items.length ? null : after;
}
