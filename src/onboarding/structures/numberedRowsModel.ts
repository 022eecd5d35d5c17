import { leadingInteger } from '../../core/text/wholeNumbers';

/**
 * Tables, hotel rooms and umbrellas are typed alike: rows with a number of their own, made one by one or as a
 * range, and groups (dining rooms, floors, rows on the beach) of which each number belongs to one at most.
 */

export type NumberedRow = {
  /** Keys the row on the screen and links rows to each other. The server never sees it. */
  id: string;
  /** As typed. */
  number: string;
};

/** The widest range that is made at once. */
const MAX_RANGE_SPAN = 500;

/** Undefined for what the venue can't save as a number: "07", "12B", "0". */
function readNumber(text: string): number | undefined {
  const number = Number.parseInt(text, 10);
  return number >= 1 && String(number) === text.trim() ? number : undefined;
}

/** Something was typed that will not be saved. */
export const isUnsavedNumber = (text: string) => text.trim() !== '' && readNumber(text) === undefined;

interface ReadNumbers<Row> {
  /** Each number once, ascending. */
  numbers: number[];
  /** Those that stand in more than one row, ascending. */
  duplicates: number[];
  /** Of a repeated number, the first row counts. */
  firstRows: Map<number, Row>;
}

export function readNumbers<Row extends NumberedRow>(rows: readonly Row[]): ReadNumbers<Row> {
  const firstRows = new Map<number, Row>();
  const repeated = new Set<number>();
  for (const row of rows) {
    const number = readNumber(row.number);
    if (number === undefined) continue;
    if (firstRows.has(number)) repeated.add(number);
    else firstRows.set(number, row);
  }
  const ascending = (numbers: Iterable<number>) => [...numbers].toSorted((a, b) => a - b);
  return { numbers: ascending(firstRows.keys()), duplicates: ascending(repeated), firstRows };
}

type Examples = [from: string, to: string, one: string];

/** Numbers for empty fields: those given, or the next that are free. */
export function exampleNumbers(rows: readonly NumberedRow[], examples: Examples): Examples {
  const highest = readNumbers(rows).numbers.at(-1);
  if (highest === undefined) return examples;
  return [String(highest + 1), String(highest + 10), String(highest + 1)];
}

/** A row just added has no number yet: it stays on top, in sight. */
export function highestNumberFirst<Row extends NumberedRow>(rows: readonly Row[]): Row[] {
  const rank = ({ number }: Row) => leadingInteger(number) ?? Infinity;
  return rows.toSorted((a, b) => (rank(a) === rank(b) ? 0 : rank(b) - rank(a)));
}

/**
 * The rows with those of a range behind them, whichever end was typed first. Numbers that exist already keep
 * their row. Undefined for a range that can't be made.
 */
export function withRange<Row extends NumberedRow>(
  rows: readonly Row[],
  [from, to]: [from: string, to: string],
  newRow: (number: string) => Row,
): Row[] | undefined {
  const ends = [leadingInteger(from), leadingInteger(to)].filter((end) => end !== undefined);
  const [lowest, highest] = [Math.min(...ends), Math.max(...ends)];
  if (ends.length < 2 || lowest < 1 || highest - lowest > MAX_RANGE_SPAN) return undefined;

  const taken = new Set(rows.map(({ number }) => number.trim()));
  const range = Array.from({ length: highest - lowest + 1 }, (_, index) => String(lowest + index));
  return [...rows, ...range.filter((number) => !taken.has(number)).map(newRow)];
}

/** Ticks a number on one group, which takes it off every other, or takes the tick away. */
export function toggleInGroup<Key extends string, Value, Group extends { id: string } & Record<Key, Value[]>>(
  groups: readonly Group[],
  key: Key,
  groupId: string,
  value: Value,
): Group[] {
  return groups.map((group) => {
    const others = group[key].filter((held) => held !== value);
    const isTicked = group.id === groupId && others.length === group[key].length;
    return { ...group, [key]: isTicked ? [...others, value] : others };
  });
}
