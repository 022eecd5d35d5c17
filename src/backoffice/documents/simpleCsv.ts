import Papa from 'papaparse';

/** Parses text into rows of cells, and into a table if there is a header. */

export type CsvRow = string[];

export interface CsvTable {
  headerCells: CsvRow | null;
  bodyRows: CsvRow[];
}

const asRow = (record: unknown): CsvRow =>
  Array.isArray(record) ? record.map((cell) => (cell == null ? '' : String(cell))) : [];

/** Blank lines are rows, too, but the line break at the very end isn't. */
export function parseSimpleCsv(text: string): CsvRow[] {
  const plain = text
    .replace(/^\uFEFF/, '')
    // This line only tells Excel which separator is used.
    .replace(/^sep=.(?:\r\n|\r|\n)/i, '')
    .replace(/(?:\r\n|\r|\n)$/, '');
  if (plain === '') return [];
  const { data } = Papa.parse<unknown>(plain, {
    header: false,
    skipEmptyLines: false,
    // The first of two equally good separators wins. The comma comes late, because Italian prices contain one.
    delimitersToGuess: [';', '\t', ',', '|'],
  });
  return (data ?? []).map(asRow);
}

export const maxRowWidth = (rows: readonly CsvRow[]) =>
  rows.reduce((width, row) => Math.max(width, row.length), 0);

export function toCsvTable(rows: readonly CsvRow[]): CsvTable {
  const width = maxRowWidth(rows);
  if (width === 0) return { headerCells: null, bodyRows: [] };
  const filled = rows.map((row) => [...row, ...Array<string>(width - row.length).fill('')]);
  const [first, ...others] = filled;
  const isEven = rows.length >= 2 && rows.every((row) => row.length === width);
  return first && isEven ? { headerCells: first, bodyRows: others } : { headerCells: null, bodyRows: filled };
}
