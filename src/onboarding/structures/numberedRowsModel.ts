import { leadingInteger } from '../../core/text/wholeNumbers';

/**
 * Tables, hotel rooms and umbrellas are entered the same way: in numbered rows, added one by one or as a range, and in
 * groups (dining rooms, floors, rows of umbrellas). A number belongs to one group at most.
 */

export type NumberedRow = {
  /** Identifies the row on the screen, and links rows to each other. Never sent to the server. */
  id: string;
  /** As typed. */
  number: string;
};

/** The widest range that can be added at once. */
const MAX_RANGE_SPAN = 500;

/** Returns undefined for text that can't be saved as a number: "07", "12B", "0". */
function readNumber(text: string): number | undefined {
  const number = Number.parseInt(text, 10);
  return number >= 1 && String(number) === text.trim() ? number : undefined;
}

/** True if something was typed that will not be saved. */
export const isUnsavedNumber = (text: string) => text.trim() !== '' && readNumber(text) === undefined;

interface ReadNumbers<Row> {
  /** Each number once, in ascending order. */
  numbers: number[];
  /** Numbers that appear in more than one row, in ascending order. */
  duplicates: number[];
  /** The first row of each number. */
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

/** Returns placeholders for empty fields: the given examples, or the next free numbers. */
export function exampleNumbers(rows: readonly NumberedRow[], examples: Examples): Examples {
  const highest = readNumbers(rows).numbers.at(-1);
  if (highest === undefined) return examples;
  return [String(highest + 1), String(highest + 10), String(highest + 1)];
}

/** New rows without a number come first, so that they stay visible. */
export function highestNumberFirst<Row extends NumberedRow>(rows: readonly Row[]): Row[] {
  const rank = ({ number }: Row) => leadingInteger(number) ?? Infinity;
  return rows.toSorted((a, b) => (rank(a) === rank(b) ? 0 : rank(b) - rank(a)));
}

/** Appends the numbers of a range, whichever end comes first. Existing ones keep their row. Undefined if invalid. */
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

/** Adds a number to a group, which removes it from the others. If the group already has it, only removes it. */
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
