import { hashKey } from '@tanstack/react-query';

/** Two people at one record: each field goes back as the one who changed it left it. */

export const isSame = (one: unknown, other: unknown) => hashKey([one]) === hashKey([other]);

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

const idOf = (row: unknown) => (isRecord(row) ? (row.id ?? row.pageId) : undefined);

/** Lists of the same rows in the same order, which merge row by row. */
const areSameRows = (lists: unknown[]): lists is unknown[][] =>
  lists.every((list) => Array.isArray(list) && list.some((row) => idOf(row) !== undefined)) &&
  new Set((lists as unknown[][]).map((list) => hashKey(list.map(idOf)))).size === 1;

/**
 * What `edited` changed of `base`, over the record as it is `now`. A field that is itself a record merges by its
 * own fields.
 */
export function mergeEdits<Form>(now: Form, base: unknown, edited: unknown): Form {
  if (isSame(base, edited)) return now;
  const lists = [now, base, edited];
  if (areSameRows(lists)) {
    const [rows = [], before = [], after = []] = lists;
    return rows.map((row, index) => mergeEdits(row, before[index], after[index])) as Form;
  }
  if (!isRecord(now) || !isRecord(base) || !isRecord(edited)) return edited as Form;

  const merged: Fields = { ...now };
  for (const name of Object.keys({ ...base, ...edited })) {
    if (name in edited) merged[name] = mergeEdits(now[name], base[name], edited[name]);
    else delete merged[name];
  }
  return merged as Form;
}
