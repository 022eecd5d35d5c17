/** Reads JSON that somebody else has written: stored values, stream events, fields of records. Nothing here throws. */

/** Returns undefined if the text is missing or isn't JSON. */
export function parseJson(text: string | null | undefined): unknown {
  try {
    return JSON.parse(text ?? '');
  } catch {
    return undefined;
  }
}

/** Returns undefined if the text isn't a JSON object. */
export function parseRecord(text: string | null | undefined): Record<string, unknown> | undefined {
  const value = parseJson(text);
  return isRecord(value) ? value : undefined;
}

/** Returns the items that have the right shape, so that a damaged one doesn't affect the others. */
export const soundItems = <Item>(list: unknown, hasShape: (item: unknown) => item is Item): Item[] =>
  Array.isArray(list) ? list.filter(hasShape) : [];

export const isText = (value: unknown): value is string => typeof value === 'string';

/** True for a text that isn't blank. */
export const isFilledText = (value: unknown): value is string => isText(value) && value.trim() !== '';

/** Returns an empty text if the value isn't a text. */
export const trimmedText = (value: unknown) => (isText(value) ? value.trim() : '');

export const isNumber = (value: unknown): value is number => Number.isFinite(value);

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** For reading single fields of what should be a record. Anything else has no fields. */
export const fieldsOf = (value: unknown): Record<string, unknown> =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {};

export const isOneOf = <Choice>(value: unknown, choices: readonly Choice[]): value is Choice =>
  choices.includes(value as Choice);
