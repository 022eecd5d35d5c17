import { hashKey } from '@tanstack/react-query';

/** Two people at one record: each field goes back as the one who changed it left it. */

export const isSame = (one: unknown, other: unknown) => hashKey([one]) === hashKey([other]);

/** One text for "80", "80.00" and " 80,00". */
const asStored = (text: string) =>
  text
    .trim()
    .replace(/^(\d+)[.,](\d\d?)$/, (_, euros: string, cents: string) =>
      Number(cents) === 0 ? euros : `${euros},${cents.padEnd(2, '0')}`,
    );

const formAsStored = (form: unknown) =>
  JSON.parse(JSON.stringify([form]), (_, value) => (typeof value === 'string' ? asStored(value) : value));

/** Whether a form says the same as another that was read back from the server, which tidies what was typed. */
export const isAlike = (typed: unknown, read: unknown) => isSame(formAsStored(typed), formAsStored(read));

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** What an entry of a list is known by: a row by its id (a new one by that of the screen), a day by its name, a code by itself. */
const keyOf = (entry: unknown) =>
  isRecord(entry) ? (entry.id ?? entry.pageId ?? entry.rowId ?? entry.bandId ?? entry.dayOfWeek) : entry;

/** A place in a list for a photo that nobody has chosen yet. */
const FREE = '';

/** The entries by their keys, without free places; none for a list in which not each entry has one of its own. */
function keyed(list: unknown): Map<unknown, unknown> | undefined {
  if (!Array.isArray(list)) return undefined;
  const filled = list.filter((entry) => entry !== FREE);
  const entries = new Map(filled.map((entry) => [keyOf(entry), entry]));
  const hasKeys = filled.every((entry) =>
    isRecord(entry) ? keyOf(entry) !== undefined : typeof entry === 'string' || typeof entry === 'number',
  );
  return hasKeys && entries.size === filled.length ? entries : undefined;
}

/** As many places as before, the free ones last. */
function withFreePlaces(entries: unknown[], ...lists: unknown[]): unknown[] {
  const places = lists.find((list) => Array.isArray(list) && list.includes(FREE)) as unknown[] | undefined;
  return places ? [...entries, ...places.slice(entries.length).fill(FREE)] : entries;
}

/** In the order in which this person left them; what a colleague has added since comes last. */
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
 * What `edited` changed of `base`, over the record as it is `now`. A field that is itself a record merges by its
 * own fields, and a list by its entries.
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

/** The fields that are no longer as they were: in the record, or when they were sent. */
export function withoutUnchanged<Form extends object>(
  now: Partial<Form>,
  before: Partial<Form>,
): Partial<Form> {
  const changed = Object.entries(now).filter(([name, value]) => value !== before[name as keyof Form]);
  return Object.fromEntries(changed) as Partial<Form>;
}
