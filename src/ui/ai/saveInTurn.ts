interface SaveOutcome<Item> {
  saved: number;
  /** The unsaved items, so that a retry creates nothing twice. Empty if everything was saved. */
  rest: Item[];
  error?: unknown;
}

/** Saves proposals one by one, and stops at the first error. */
export async function saveInTurn<Item>(
  items: readonly Item[],
  save: (item: Item, index: number) => Promise<unknown>,
): Promise<SaveOutcome<Item>> {
  for (const [index, item] of items.entries()) {
    try {
      await save(item, index);
    } catch (error) {
      return { saved: index, rest: items.slice(index), error };
    }
  }
  return { saved: items.length, rest: [] };
}
