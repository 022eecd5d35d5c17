/** The value when it is a list, else an empty one: for answers that should be lists. */
export function asArray<Item>(value: Item[] | unknown): Item[] {
  return Array.isArray(value) ? (value as Item[]) : [];
}

/** "1 ordine", "3 ordini", and "Nessun ordine" where `none` is given. */
export const pluralize = (count: number, one: string, many: string, none?: string) =>
  count === 0 && none !== undefined ? none : `${count ?? '—'} ${count === 1 ? one : many}`;

/** "Camera 304 · Doppia": the parts that are there. */
export const joinWithDots = (...parts: (string | 0 | false | null | undefined)[]) =>
  parts.filter(Boolean).join(' · ');

/** Whether mail can be addressed to it. */
export const isEmailAddress = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text.trim());

/** "٣٫٥" as "3,5": the number pads of Arabic and Persian phones write digits of their own. */
export const latinDigits = (text: string) =>
  text.replace(/[٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) & 15)).replace('٫', ',');

/** The list without the item, or with it at its end. */
export const toggled = <Item>(list: readonly Item[], item: Item): Item[] =>
  list.includes(item) ? list.filter((other) => other !== item) : [...list, item];

/** React's keys for rows that may share a name: the second of a name says that it is the second. */
export function keysOf(names: readonly string[]): string[] {
  const seen = new Map<string, number>();
  return names.map((name) => {
    const before = seen.get(name) ?? 0;
    seen.set(name, before + 1);
    return before ? `${name} (${before + 1})` : name;
  });
}

/** The items under each key; keys and items keep their order. */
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

/** Names one thing that a person sent, so that the server stores it once however often it arrives. */
export function clientRequestId(): string {
  return globalThis.crypto?.randomUUID?.() ?? `${Date.now().toString(36)}-${randomBase36()}`;
}
