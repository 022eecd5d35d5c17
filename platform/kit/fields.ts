/*
 * Turns untyped request data into typed values. Plain readers check one value, others wrap a
 * reader to add a limit, allow null or cover a collection, and `read` and `readAll` apply a shape
 * of readers to an object. The field's name travels along for the messages. A refusal never
 * returns, so callers can use a result without checking it again.
 */
import { refuse } from './refusal';

/**
 * Readers for the fields of a request. Each takes a value and returns it with its type, or refuses the request:
 * `read(request.body, { name: text, active: flag })`.
 */

export type Reader<Value> = (value: unknown, name: string) => Value;
export type Shape = Record<string, Reader<unknown>>;
/**
 * The keys are optional because `read` leaves out fields that weren't sent. `readAll` makes them
 * required again.
 */
export type Read<Fields extends Shape> = { [Name in keyof Fields]?: ReturnType<Fields[Name]> };

/**
 * The type `never` lets this stand in a branch of an expression without changing the reader's
 * result type.
 */
const wrong = (name: string): never => refuse(400, `Il campo «${name}» non è valido.`);

/**
 * Accepts an empty text and doesn't trim. Use `filledText` where blanks must be refused.
 */
export const text: Reader<string> = (value, name) => (typeof value === 'string' ? value : wrong(name));

export const filledText: Reader<string> = (value, name) =>
  typeof value === 'string' && value.trim() ? value.trim() : refuse(400, `Manca il campo «${name}».`);

/**
 * The limit is inclusive and counts UTF-16 units, so a single emoji can use two or more. Spaces at
 * the ends count too.
 */
export const textUpTo =
  (longest: number): Reader<string> =>
  (value, name) =>
    text(value, name).length <= longest
      ? (value as string)
      : refuse(400, `Il campo «${name}» supera i ${longest} caratteri.`);

/** Accepts a text that matches the pattern once it is trimmed. */
export const matching =
  (form: RegExp, otherwise: string): Reader<string> =>
  (value, name) => {
    // Returns the trimmed text, so " 19:30 " is stored as "19:30". The pattern must not have the
    // `g` flag, with which `test` would remember its position between requests.
    const trimmed = text(value, name).trim();
    return form.test(trimmed) ? trimmed : refuse(400, otherwise);
  };

export const emailAddress = matching(/^[^\s@]+@[^\s@]+\.[^\s@]+$/, "L'indirizzo email non è valido.");

/** "2026-03-05" */
export const calendarDay = matching(/^\d{4}-(0[1-9]|1[0-2])-(0[1-9]|[12]\d|3[01])$/, 'La data non è valida.');

/** "19:30" */
export const timeOfDay = matching(/^([01]\d|2[0-3]):[0-5]\d$/, "L'orario non è valido.");

export const flag: Reader<boolean> = (value, name) => (typeof value === 'boolean' ? value : wrong(name));

export const decimal: Reader<number> = (value, name) =>
  typeof value === 'number' && Number.isFinite(value) ? value : wrong(name);

/**
 * Converts nothing: "3" is refused, so query values need `Number` first.
 */
export const integer: Reader<number> = (value, name) =>
  Number.isInteger(value) ? (value as number) : wrong(name);

/**
 * The extra tests are needed because `typeof` also gives 'object' for null and for arrays.
 */
export const json: Reader<Record<string, unknown>> = (value, name) =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
    ? (value as Record<string, unknown>)
    : wrong(name);

/**
 * `??` matters here: an empty text can be one of the allowed values, and `||` would refuse it.
 */
export const oneOf =
  <Value extends string>(...values: Value[]): Reader<Value> =>
  (value, name) =>
    values.find((candidate) => candidate === value) ?? wrong(name);

/**
 * The inner reader never sees null or an empty text, but 0 does reach it.
 */
export const orNull =
  <Value>(reader: Reader<Value>): Reader<Value | null> =>
  (value, name) =>
    value === null || value === '' ? null : reader(value, name);

export const atLeast =
  (lowest: number, reader: Reader<number>): Reader<number> =>
  (value, name) => {
    // The inner reader runs first, so the comparison below only meets numbers.
    const number = reader(value, name);
    return number >= lowest ? number : wrong(name);
  };

/**
 * Both ends are allowed: `between(1, 12, integer)` accepts 1 and 12, and refuses 0 and 13.
 */
export const between =
  (lowest: number, highest: number, reader: Reader<number>): Reader<number> =>
  (value, name) => {
    const number = reader(value, name);
    return number >= lowest && number <= highest ? number : wrong(name);
  };

export const mapOf =
  <Value>(reader: Reader<Value>): Reader<Record<string, Value>> =>
  (value, name) =>
    Object.fromEntries(Object.entries(json(value, name)).map(([key, item]) => [key, reader(item, name)]));

/**
 * One bad item refuses the whole list, and the message names the list, not the item.
 */
export const listOf =
  <Value>(reader: Reader<Value>): Reader<Value[]> =>
  (value, name) =>
    Array.isArray(value) ? value.map((item) => reader(item, name)) : wrong(name);

/** Reads the fields that were sent. The others are left out, so that a record keeps its values for them. */
export function read<Fields extends Shape>(body: unknown, shape: Fields): Read<Fields> {
  // A missing body counts as an empty object. Fields outside the shape are ignored, since the
  // names come from the shape.
  const sent = json(body ?? {}, 'richiesta');
  // Null counts as sent, so it reaches the reader, and only a reader such as `orNull` accepts it.
  const names = Object.keys(shape).filter((name) => sent[name] !== undefined);
  return Object.fromEntries(names.map((name) => [name, shape[name]?.(sent[name], name)])) as Read<Fields>;
}

/** Like `read`, but refuses the request if a field is missing. */
export function readAll<Fields extends Shape>(body: unknown, shape: Fields): Required<Read<Fields>> {
  // Runs before any reader, so a missing field is reported ahead of an invalid one.
  const missing = Object.keys(shape).find((name) => json(body ?? {}, 'richiesta')[name] === undefined);
  if (missing) refuse(400, `Manca il campo «${missing}».`);
  return read(body, shape) as Required<Read<Fields>>;
}
