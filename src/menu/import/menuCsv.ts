/*
 * Turns CSV text into catalogue rows and back. Parsing splits the text into cells, finds out
 * whether there is a header, then looks up each column by name; serializing writes the fixed
 * columns first and then a pair of columns for each language. Both directions share `COLUMNS` and
 * the yes-word test, so that exported rows read back equal.
 */
import { toCsv } from '../../core/text/csv';

/** A whole catalogue as CSV. All fields stay text, because only the server interprets them. */

const MENU_CSV_BASE_COLUMNS = [
  'tipo',
  'categoria',
  'sottocategoria',
  'nome',
  'descrizione',
  'ingredienti',
  'allergeni',
  'prezzo',
] as const;
const MENU_CSV_EXTRA_COLUMNS = ['materie_prime', 'stato', 'in_evidenza'] as const;
/**
 * The order is that of the exported columns. `in_evidenza` must stay last, because
 * `serializeMenuCsv` cuts off the last column and writes it separately.
 */
const COLUMNS = [...MENU_CSV_BASE_COLUMNS, ...MENU_CSV_EXTRA_COLUMNS];
/**
 * Expects lower case, which the parser gives it. `nome_en` and `descrizione_pt-br` match with the
 * language as the group; plain `nome` doesn't.
 */
export const MENU_CSV_LOCALE_COLUMN = /^(?:nome|descrizione)_([a-z]{2,3}(?:-[a-z]{2})?)$/;

export const MENU_CSV_STATE_OPTIONS = [
  { value: '', label: '—' },
  { value: 'fresco', label: 'Fresco' },
  { value: 'congelato', label: 'Congelato' },
  { value: 'da_scaldare', label: 'Da scaldare' },
  { value: 'da_cuocere', label: 'Da cuocere' },
];

export type MenuCsvColumn = (typeof COLUMNS)[number];
export interface MenuCsvRow extends Record<MenuCsvColumn, string> {
  traduzioni: Record<string, { nome: string; descrizione: string }>;
  _deleted?: boolean;
}

export const isYesWord = (text: string) => /^(s[iì]?|x|true|1|yes|y)$/i.test(text.trim());
export const isLiveRow = ({ _deleted: isDeleted }: MenuCsvRow) => !isDeleted;
/**
 * Takes off the apostrophe that the export puts before a formula: `'=SUM(A1)` becomes `=SUM(A1)`
 * again. `'Nduja` keeps its apostrophe, because a letter follows.
 */
const stripFormulaGuard = (value: string) => value.replace(/^'(?=[=+\-@\t\r\n])/, '');

/** Quoted text may start anywhere in a cell. */
export function splitCsvRecords(text: string, separator = ','): string[][] {
  const records: string[][] = [];
  let cells: string[] = [];
  let cell = '';
  // The order of the alternatives matters. Quoted text comes first, so separators and line ends
  // inside it stay in the cell; its closing quote is optional, so an unclosed one runs to the end
  // of the text. CRLF comes before the single character, or it would end two rows. For `ab"c,d"e`
  // the tokens are a, b, the quoted part and e, which join to `abc,de`.
  for (const [token, quoted] of text.matchAll(/"((?:[^"]|"")*)"?|\r\n|[^]/g)) {
    const endsRow = /^[\r\n]/.test(token);
    if (endsRow || token === separator) {
      cells.push(cell);
      cell = '';
    } else cell += quoted?.replaceAll('""', '"') ?? token;
    if (endsRow) {
      records.push(cells);
      cells = [];
    }
  }
  // Adds the last row when the text doesn't end in a line end. After a final line end both `cell`
  // and `cells` are empty, so no blank row is added.
  return cell || cells.length > 0 ? [...records, [...cells, cell]] : records;
}

export function parseMenuCsv(text: string): MenuCsvRow[] {
  // Drops blank lines and rows of nothing but separators, also before the header is looked for.
  const records = splitCsvRecords(text).filter((cells) => cells.some((cell) => cell.trim()));
  // `trim` also removes a byte order mark, which would otherwise keep the first cell from being
  // equal to `tipo`.
  const first = records[0]?.map((cell) => cell.trim().toLowerCase()) ?? [];
  const hasHeader = first[0] === 'tipo';
  // Without a header the cells are read by position as the eight base columns, and the extra
  // columns and translations stay empty.
  const names: readonly string[] = hasHeader ? first : MENU_CSV_BASE_COLUMNS;
  const locales = [...new Set(names.flatMap((name) => MENU_CSV_LOCALE_COLUMN.exec(name)?.[1] ?? []))];

  return records.slice(hasHeader ? 1 : 0).map((cells) => {
    // A column that isn't in the file has index -1, which gives undefined and so an empty text.
    const valueOf = (name: string) => stripFormulaGuard(cells[names.indexOf(name)]?.trim() ?? '');
    const fields = Object.fromEntries(COLUMNS.map((name) => [name, valueOf(name)])) as Record<
      MenuCsvColumn,
      string
    >;
    // A language with neither name nor description in this row is left out, so `traduzioni` holds
    // no empty pairs.
    const pairs = locales
      .map(
        (locale) =>
          [
            locale,
            { nome: valueOf(`nome_${locale}`), descrizione: valueOf(`descrizione_${locale}`) },
          ] as const,
      )
      .filter(([, pair]) => pair.nome || pair.descrizione);
    return {
      ...fields,
      in_evidenza: isYesWord(fields.in_evidenza) ? 'si' : '',
      traduzioni: Object.fromEntries(pairs),
    };
  });
}

export function serializeMenuCsv(rows: readonly MenuCsvRow[]): string {
  // Deleted rows are dropped before the languages are collected, so a language used by them alone
  // gets no columns.
  const live = rows.filter(isLiveRow);
  const locales = [...new Set(live.flatMap((row) => Object.keys(row.traduzioni)))];
  const header = [...COLUMNS, ...locales.flatMap((locale) => [`nome_${locale}`, `descrizione_${locale}`])];
  const lines = live.map((row) => [
    ...COLUMNS.slice(0, -1).map((name) => row[name].trim()),
    isYesWord(row.in_evidenza) ? 'si' : '',
    ...locales.flatMap((locale) => [row.traduzioni[locale]?.nome, row.traduzioni[locale]?.descrizione]),
  ]);
  return toCsv([header, ...lines], { separator: ',', lineEnd: '\n' });
}

export function countMenuCsvRows(rows: readonly MenuCsvRow[]) {
  const count = (kind: string) => rows.filter(({ tipo }) => tipo.toLowerCase() === kind).length;
  return {
    categoryCount: count('categoria'),
    subcategoryCount: count('sottocategoria'),
    dishCount: count('piatto'),
  };
}

/**
 * Any other type, even an empty one, is treated as a dish.
 */
export function menuCsvRowKind(tipo: string) {
  if (tipo.toLowerCase() === 'categoria') return 'category';
  return tipo.toLowerCase() === 'sottocategoria' ? 'subcategory' : 'dish';
}
