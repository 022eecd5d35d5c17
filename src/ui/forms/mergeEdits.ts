import { hashKey } from '@tanstack/react-query';

/** Merges the edits of two people in the same record: each field keeps the value of the person who changed it. */

export const isSame = (one: unknown, other: unknown) => hashKey([one]) === hashKey([other]);

/** Returns the same text for "80", "80.00" and " 80,00". */
const asStored = (text: string) =>
  text
    .trim()
    .replace(/^(\d+)[.,](\d\d?)$/, (_, euros: string, cents: string) =>
      Number(cents) === 0 ? euros : `${euros},${cents.padEnd(2, '0')}`,
    );

const formAsStored = (form: unknown) =>
  JSON.parse(JSON.stringify([form]), (_, value) => (typeof value === 'string' ? asStored(value) : value));

/** True if a form has the same content as one read back from the server, which normalises what was typed. */
export const isAlike = (typed: unknown, read: unknown) => isSame(formAsStored(typed), formAsStored(read));

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** Identifies a list entry: a row by its ID (or by the screen's, if it is new), a day by its name, a code by itself. */
const keyOf = (entry: unknown) =>
  isRecord(entry) ? (entry.id ?? entry.pageId ?? entry.rowId ?? entry.bandId ?? entry.dayOfWeek) : entry;

/** An empty slot in a list of photos. */
const FREE = '';

/** Returns the entries by their keys, without empty slots. Undefined if an entry has no unique key. */
function keyed(list: unknown): Map<unknown, unknown> | undefined {
  if (!Array.isArray(list)) return undefined;
  const filled = list.filter((entry) => entry !== FREE);
  const entries = new Map(filled.map((entry) => [keyOf(entry), entry]));
  const hasKeys = filled.every((entry) =>
    isRecord(entry) ? keyOf(entry) !== undefined : typeof entry === 'string' || typeof entry === 'number',
  );
  return hasKeys && entries.size === filled.length ? entries : undefined;
}

/** Keeps the number of slots, with the empty ones at the end. */
function withFreePlaces(entries: unknown[], ...lists: unknown[]): unknown[] {
  const places = lists.find((list) => Array.isArray(list) && list.includes(FREE)) as unknown[] | undefined;
  return places ? [...entries, ...places.slice(entries.length).fill(FREE)] : entries;
}

/** Keeps the order of this user's entries. Those that a colleague has added in the meantime come last. */
function mergeEntries(
  now: Map<unknown, unknown>,
  base: Map<unknown, unknown>,
  edited: Map<unknown, unknown>,
) {
  const kept = [...edited].flatMap(([key, entry]) => {
    if (!base.has(key)) return [entry];
    if (now.has(key)) return [mergeEdits(now.get(key), base.get(key), entry)];
    return isSame(base.get(key), entry) ? [] : [entry];
  });
  const added = [...now].filter(([key]) => !base.has(key) && !edited.has(key));
  return [...kept, ...added.map(([, entry]) => entry)];
}

/**
 * Applies the changes between `base` and `edited` to the current record, `now`. Nested records are merged by field, and
 * lists by entry.
 */
export function mergeEdits<Form>(now: Form, base: unknown, edited: unknown): Form {
  if (isSame(base, edited)) return now;
  if (isSame(base, now)) return edited as Form;
  const [theirs, before, mine] = [keyed(now), keyed(base), keyed(edited)];
  if (theirs && before && mine)
    return withFreePlaces(mergeEntries(theirs, before, mine), now, edited) as Form;
  if (!isRecord(now) || !isRecord(base) || !isRecord(edited)) return edited as Form;

  const merged: Fields = { ...now };
  for (const name of Object.keys({ ...base, ...edited })) {
    if (name in edited) merged[name] = mergeEdits(now[name], base[name], edited[name]);
    else delete merged[name];
  }
  return merged as Form;
}

/** Returns the fields whose content differs from their former values, in the record or in the last save. */
export function withoutUnchanged<Form extends object>(
  now: Partial<Form>,
  before: Partial<Form>,
): Partial<Form> {
  const changed = Object.entries(now).filter(([name, value]) => !isSame(value, before[name as keyof Form]));
  return Object.fromEntries(changed) as Partial<Form>;
}
