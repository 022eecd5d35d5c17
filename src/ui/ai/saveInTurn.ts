interface SaveOutcome<Item> {
  saved: number;
  /** What is still unsaved, so that another try creates nothing twice. Empty when all went well. */
  rest: Item[];
  error?: unknown;
}

/** Saves proposals one after the other, and stops at the first that fails. */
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
