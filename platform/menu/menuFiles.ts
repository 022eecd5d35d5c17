import { toCsv } from '../../src/core/text/csv';
import {
  MENU_CSV_LOCALE_COLUMN,
  menuCsvRowKind,
  parseMenuCsv,
  splitCsvRecords,
  type MenuCsvRow,
} from '../../src/menu/import/menuCsv';
import { MAX_PAGES_PER_ANALYSIS } from '../../src/menu/import/menuPages';
import { refuse } from '../kit/refusal';

/** Reads a menu from a spreadsheet, or from the text of its printed pages. */

const HEADINGS = Object.entries({
  tipo: /^tipo$/,
  sottocategoria: /^sotto/,
  categoria: /^(categor|reparto|sezione|portata)/,
  descrizione: /^descri/,
  ingredienti: /^ingredient/,
  allergeni: /^allergen/,
  // Tills export a price for each of their price lists, but a dish has only one.
  altri_prezzi: /^prezzo ?[2-9]$/,
  prezzo: /^(prezz|price|importo|(€\D*|calice|bottiglia|piccol[ao]|medi[ao]|grande|normale|maxi)$)/,
  materie_prime: /^materie/,
  stato: /^stato/,
  in_evidenza: /evidenza/,
  nome: /^(nome|name|piatt|prodott|articol|voce)/,
});

function columnOf(cell: string): string {
  const heading = cell.trim().toLowerCase();
  return MENU_CSV_LOCALE_COLUMN.test(heading)
    ? heading
    : (HEADINGS.find(([, words]) => words.test(heading))?.[0] ?? '');
}

/** Finds out what each column contains. Names may be under "Pizza" or "Vino", and in a till under "Descrizione". */
function columnsOf(headings: string[]): string[] {
  const columns = headings.map(columnOf);
  const description = columns.indexOf('descrizione');
  const isTill =
    description >= 0 &&
    headings.slice(0, description).every((heading) => columnOf(heading) || /^\s*(cod|plu)/i.test(heading));
  const named = isTill ? description : columns.findIndex((column, place) => !column && headings[place]);
  if (!columns.includes('nome') && columns.includes('prezzo') && named >= 0) columns[named] = 'nome';
  return columns;
}

/** Turns a wine that is sold by the glass and by the bottle into two dishes. */
function perPrice(cells: string[], columns: string[], headings: string[]): string[][] {
  const prices = columns.flatMap((column, place) => (column === 'prezzo' ? [place] : []));
  const charged = prices.filter((price) => cells[price]);
  if (prices.length < 2 || charged.length === 0) return [cells];
  return charged.map((price) => {
    // The column "Prezzo" says nothing about the size, unlike "Calice" beside it.
    const size = headings[price]
      ?.toLowerCase()
      .replaceAll(/prezzo|price|importo|[€()]/g, '')
      .trim();
    return cells.map((cell, place) => {
      if (columns[place] === 'nome') return size ? `${cell} (${size})` : cell;
      return prices.includes(place) ? (cells[price] ?? '') : cell;
    });
  });
}

/** Returns the text of a line that contains nothing else, or an empty string. */
function loneText(cells: string[]): string {
  const [text = '', ...others] = cells.map((cell) => String(cell).trim()).filter(Boolean);
  return others.length === 0 && /\p{L}/u.test(text) ? text : '';
}

const isAmount = (cell: string) => /^[€\s]*\d[\d.,]*[\s€–-]*$/.test(cell);

/** Returns headings for a list without any: the names come first, the prices last. */
function headingsFor(table: string[][]): string[] {
  const price = Math.max(...table.map((cells) => cells.findLastIndex(isAmount)));
  const before = price > 1 ? ['nome', 'descrizione'] : ['nome'];
  return price > 0 ? [...before, ...Array<string>(price - before.length).fill(''), 'prezzo'] : [];
}

/** Reads a table. Without a column for the category, it is the heading above the dishes, or else the sheet's name. */
function rowsOfTable(table: string[][], sheetName: string): MenuCsvRow[] {
  const start = table.findIndex((cells) => !cells.some(isAmount) && columnsOf(cells).includes('nome'));
  if (start < 0) {
    const missing = headingsFor(table);
    return missing.length > 0 ? rowsOfTable([missing, ...table], sheetName) : [];
  }
  const headings = table[start] ?? [];
  const columns = columnsOf(headings);
  const price = columns.indexOf('prezzo');
  const hasHeadings = !columns.includes('categoria') && table.slice(start + 1).some((cells) => cells[price]);
  const lines = table.slice(start + 1).flatMap((cells) => {
    const heading = hasHeadings && loneText(cells);
    if (heading) return [['categoria', ...columns.map((column) => (column === 'nome' ? heading : ''))]];
    const tipo = cells[columns.indexOf('tipo')] || 'piatto';
    return perPrice(cells, columns, headings).map((one) => [tipo, ...one]);
  });
  let category = (hasHeadings && loneText(table.slice(0, start).findLast(loneText) ?? [])) || sheetName;
  return parseMenuCsv(toCsv([['tipo', ...columns], ...lines], { separator: ',' }))
    .filter(({ nome }) => nome && !/^(totale|(\S+ e )?coperto)\b/i.test(nome))
    .map((row) => {
      category = row.categoria || (menuCsvRowKind(row.tipo) === 'category' ? row.nome : category);
      return { ...row, categoria: category };
    });
}

/** Adds a row for each category and subcategory that a dish names. */
function withSections(rows: MenuCsvRow[]): MenuCsvRow[] {
  const seen = new Set<string>();
  return rows
    .flatMap((row) => {
      if (menuCsvRowKind(row.tipo) !== 'dish') return row;
      const { categoria, sottocategoria } = row;
      const below = sottocategoria ? [['sottocategoria', categoria, sottocategoria, sottocategoria]] : [];
      return [
        ...parseMenuCsv(toCsv([['categoria', categoria, '', categoria], ...below], { separator: ',' })),
        row,
      ];
    })
    .filter(({ tipo, categoria, nome }) => {
      const key = [tipo, categoria, nome].join('\n');
      return menuCsvRowKind(tipo) === 'dish' || (!seen.has(key) && seen.add(key));
    });
}

/** Returns a cell's text, with rounded numbers and a decimal comma: "9.975" would be read as thousands. */
const cellText = (cell: unknown) =>
  typeof cell === 'number' ? String(Math.round(cell * 100) / 100).replace('.', ',') : String(cell);

/** Uses the separator that splits the most lines, because a title above the table and the prices may contain commas. */
function tableOfCsv(text: string): string[][] {
  const splitLines = (table: string[][]) => table.filter(({ length }) => length > 1).length;
  // Remove the line that tells Excel which separator is used.
  const records = text.replace(/^\uFEFF?sep=.\s+/i, '');
  return [';', '\t', ',']
    .map((separator) => splitCsvRecords(records, separator))
    .reduce((best, table) => (splitLines(table) > splitLines(best) ? table : best));
}

const unreadable = (file: File) => refuse(422, `Non riesco a leggere «${file.name}».`);

export async function readSpreadsheet(file: File): Promise<MenuCsvRow[]> {
  const bytes = Buffer.from(await file.arrayBuffer());
  if (/\.csv$/i.test(file.name)) {
    const modern = bytes.toString();
    // Spreadsheet programs still save text as Windows-1252. Node 20 decodes its quotes only in a stream.
    const isOld = modern.includes('\uFFFD');
    const text = isOld ? new TextDecoder('windows-1252').decode(bytes, { stream: true }) : modern;
    return withSections(rowsOfTable(tableOfCsv(text), 'Menu'));
  }
  const { read, utils } = await import('@e965/xlsx');
  const book = await Promise.resolve(bytes)
    .then(read)
    .catch(() => unreadable(file));
  return withSections(
    Object.entries(book.Sheets).flatMap(([name, sheet]) =>
      rowsOfTable(
        utils.sheet_to_json<unknown[]>(sheet, { header: 1, defval: '' }).map((cells) => cells.map(cellText)),
        name,
      ),
    ),
  );
}

/** Returns the text of each page. The stand-in can't read photos, only PDFs and SVG drawings that contain text. */
async function textsOf(file: File): Promise<string[]> {
  if (file.type === 'image/svg+xml')
    return [
      [...(await file.text()).matchAll(/>([^<]+)<\/(?:text|tspan)>/g)].map(([, line]) => line).join('\n'),
    ];
  if (file.type.startsWith('image/'))
    refuse(
      422,
      `Questa piattaforma di prova non legge le fotografie («${file.name}»): usa un PDF con testo o un foglio di calcolo.`,
    );
  const { extractText } = await import('unpdf');
  return (await extractText(new Uint8Array(await file.arrayBuffer())).catch(() => unreadable(file))).text;
}

/** Matches "Sogliola ... € 18", "Crostata 5,-" and "Astice s.q.", but not "Menù estate 2026". */
const PRICED_LINE =
  /^(.+?)[\s.…–-]+(?:€\s?)?(\d{1,3}(?:\.\d{3})*(?:[.,](?:\d\d?|[-–]))?|s\.\s?q\.)\s?(?:€|euro)?$/i;
const PRICE_ALONE = /^(?=.*(?:€|[,.]\d\d$))€?\s?\d[\d.,]*\s?€?$/;
/** "Margherita (1, 7)", but not "pomodoro, basilico". */
const NAME = /^[\p{Lu}\d][^,]*(\(|$)/u;
const PAGE_NUMBER = /^(?:pag(?:e|ina|\.)\s?\d|[\s–-]*\d{1,3}[\s–-]*$)/i;

/** "1, 7" or "Allergeni: 7" below a dish. */
const ALLERGENS = /^(?:allergeni.|\d[\d\s,]*$)/i;

/** Moves a price that has a line of its own back to the dish's name: in a table, it may come after the description. */
function withPrices(lines: string[]): string[] {
  const read: string[] = [];
  for (const line of lines) {
    const isName = (text: string) => NAME.test(text) && !ALLERGENS.test(text);
    const name = PRICE_ALONE.test(line) ? read.findLastIndex(isName) : -1;
    if (name < 0) read.push(line);
    else read[name] += ` ${line}`;
  }
  return read;
}

/** Reads printed pages: dishes end in a price, headings are short and without commas, the rest are descriptions. */
export async function readPages(files: File[]): Promise<MenuCsvRow[]> {
  const pages = (await Promise.all(files.map(textsOf))).flat();
  if (pages.length > MAX_PAGES_PER_ANALYSIS)
    refuse(400, `Sono ${pages.length} pagine: il limite è ${MAX_PAGES_PER_ANALYSIS} per analisi.`);
  const table: string[][] = [];
  let category = '';
  const lines = pages
    .flatMap((page) => page.split('\n'))
    .map((text) => text.trim())
    .filter((text) => !PAGE_NUMBER.test(text));
  for (const line of withPrices(lines)) {
    const [, name, price = ''] = PRICED_LINE.exec(line) ?? [];
    if (ALLERGENS.test(line)) table.at(-1)?.push(line);
    else if (name) table.push([category, name, price]);
    else if (/^\p{Lu}[^,.]{0,30}$/u.test(line)) category = line;
    else if (line) table.at(-1)?.push(line);
  }
  const rows = table.map((cells) => [...cells.slice(0, 3), cells.slice(3).join(' ')]);
  return withSections(rowsOfTable([['categoria', 'nome', 'prezzo', 'descrizione'], ...rows], 'Menu'));
}
