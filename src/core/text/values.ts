/** For answers that should be lists: anything else counts as an empty one. */
export function asArray<Item>(value: Item[] | unknown): Item[] {
  return Array.isArray(value) ? (value as Item[]) : [];
}

/** Returns "1 ordine" or "3 ordini", and `none` for zero, if it is given: "Nessun ordine". */
export const pluralize = (count: number, one: string, many: string, none?: string) =>
  count === 0 && none !== undefined ? none : `${count ?? '—'} ${count === 1 ? one : many}`;

/** Joins the parts that aren't empty: "Camera 304 · Doppia". */
export const joinWithDots = (...parts: (string | 0 | false | null | undefined)[]) =>
  parts.filter(Boolean).join(' · ');

export const isEmailAddress = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text.trim());

/** Turns "٣٫٥" into "3,5", because the number pads of Arabic and Persian phones write their own digits. */
export const latinDigits = (text: string) =>
  text.replace(/[٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) & 15)).replace('٫', ',');

/** Returns the list without the item, or with the item added at its end. */
export const toggled = <Item>(list: readonly Item[], item: Item): Item[] =>
  list.includes(item) ? list.filter((other) => other !== item) : [...list, item];

/** Returns React keys for rows that may share a name: repeated names get a number. */
export function keysOf(names: readonly string[]): string[] {
  const seen = new Map<string, number>();
  return names.map((name) => {
    const before = seen.get(name) ?? 0;
    seen.set(name, before + 1);
    return before ? `${name} (${before + 1})` : name;
  });
}

/** Groups the items by key. Keys and items keep their order. */
export function groupBy<Item, Key>(items: Iterable<Item>, keyOf: (item: Item) => Key): Map<Key, Item[]> {
  const groups = new Map<Key, Item[]>();
  for (const item of items) {
    const key = keyOf(item);
    const group = groups.get(key);
    if (group) group.push(item);
    else groups.set(key, [item]);
  }
  return groups;
}

const randomBase36 = () => Math.random().toString(36).slice(2, 12);

/** Returns an ID for something that a user sends, so that the server stores it only once, however often it arrives. */
export function clientRequestId(): string {
  return globalThis.crypto?.randomUUID?.() ?? `${Date.now().toString(36)}-${randomBase36()}`;
}
