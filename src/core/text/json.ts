/** JSON that somebody else wrote: a stored value, an event of a stream, a field of a record. Nothing here throws. */

/** Undefined for a text that is missing or isn't JSON. */
export function parseJson(text: string | null | undefined): unknown {
  try {
    return JSON.parse(text ?? '');
  } catch {
    return undefined;
  }
}

/** Undefined also for JSON that isn't an object. */
export function parseRecord(text: string | null | undefined): Record<string, unknown> | undefined {
  const value = parseJson(text);
  return isRecord(value) ? value : undefined;
}

/** The items that have the shape, so that a damaged one costs only itself. */
export const soundItems = <Item>(list: unknown, hasShape: (item: unknown) => item is Item): Item[] =>
  Array.isArray(list) ? list.filter(hasShape) : [];

export const isText = (value: unknown): value is string => typeof value === 'string';

/** More than blanks. */
export const isFilledText = (value: unknown): value is string => isText(value) && value.trim() !== '';

/** Empty for what is no text. */
export const trimmedText = (value: unknown) => (isText(value) ? value.trim() : '');

export const isNumber = (value: unknown): value is number => Number.isFinite(value);

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** To read single fields of what should be a record; what is none has no fields. */
export const fieldsOf = (value: unknown): Record<string, unknown> =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {};

export const isOneOf = <Choice>(value: unknown, choices: readonly Choice[]): value is Choice =>
  choices.includes(value as Choice);
