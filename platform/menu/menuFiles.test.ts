/*
 * Checks how spreadsheets, CSV text and PDFs turn into rows of categories and dishes. The tests
 * build their files in memory and pass them to readSpreadsheet or readPages. Where toMatchObject
 * is used, fields that aren't listed may hold anything, but the number of rows must match.
 */
import { utils, write } from '@e965/xlsx';
import { PDFDocument } from 'pdf-lib';
import { expect, test } from 'vitest';
import { readPages, readSpreadsheet } from './menuFiles';

/**
 * Expected from both the spreadsheet and the PDF. In the spreadsheet, the price 6.495 is rounded
 * to cents and written with a comma: "6,5".
 */
const MENU = [
  { tipo: 'categoria', nome: 'Dolci' },
  { categoria: 'Dolci', nome: 'Tiramisù', prezzo: '6,5' },
];

test('uses the name of a sheet as the category', async () => {
  const book = utils.book_new(
    utils.aoa_to_sheet([
      ['Nome', 'Prezzo'],
      ['Tiramisù', 6.495],
    ]),
    'Dolci',
  );
  expect(await readSpreadsheet(new File([write(book, { type: 'buffer' })], 'a.xlsx'))).toMatchObject(MENU);
});

test('reads a CSV file with headings between the dishes, as saved by spreadsheet programs', async () => {
  // In latin1, \x80 and \x92 become single bytes that aren't valid UTF-8, which makes the reader
  // fall back to Windows-1252, where they are € and ’. The title's comma must not win over the
  // semicolons, and the total and cover charges must not become dishes.
  const list =
    'LISTINO, ESTATE 2026;;\n;;\nPIZZE;;\nNome;Ingredienti;Prezzo\nMargherita;pomodoro;\x80 6,00\nBIBITE;;\nCaffè dell\x92oste;;1,30\nTotale;;7,30\nCoperto \x80 2;;\nPane e coperto;;2';
  const file = new File([Buffer.from(list, 'latin1')], 'listino.csv');
  expect((await readSpreadsheet(file)).map(({ tipo, nome, prezzo }) => [tipo, nome, prezzo])).toEqual([
    ['categoria', 'PIZZE', ''],
    ['piatto', 'Margherita', '€ 6,00'],
    ['categoria', 'BIBITE', ''],
    ['piatto', 'Caffè dell’oste', '1,30'],
  ]);
});

test('finds names under any heading, and turns a wine sold by the glass and by the bottle into two dishes', async () => {
  // Chianti has only a bottle price, so it gives one row, but still with the size in its name.
  const list = 'Vino;Cantina;Calice;Bottiglia\nAlbana;Tre Monti;4;18\nChianti;Felsina;;32';
  const rows = await readSpreadsheet(new File([list], 'vini.csv'));
  expect(rows.slice(1).map(({ nome, prezzo }) => [nome, prezzo])).toEqual([
    ['Albana (calice)', '4'],
    ['Albana (bottiglia)', '18'],
    ['Chianti (bottiglia)', '32'],
  ]);
  const pizzas = new File(['Pizza;Normale;Maxi\nMargherita;6;9'], 'pizze.csv');
  expect((await readSpreadsheet(pizzas)).at(-1)).toMatchObject({ nome: 'Margherita (maxi)', prezzo: '9' });
  // A second price list must not create a second dish, and the description serves as the name.
  const till = new File(['sep=;\r\nCodice;Descrizione;Prezzo1;Prezzo2\r\nP1;Margherita;6;0'], 'cassa.csv');
  const withoutCodes = new File(['Category;Description;Price\nMenu;Margherita;6'], 'cassa.csv');
  const withTaxes = new File(['Descrizione;IVA;Prezzo\nMargherita;10;6'], 'cassa.csv');
  const withWines = new File(['Piatto;Prezzo;Calice\nMargherita;6;'], 'listino.csv');
  for (const file of [till, withoutCodes, withTaxes, withWines])
    expect((await readSpreadsheet(file)).at(-1)).toMatchObject({
      categoria: 'Menu',
      nome: 'Margherita',
      descrizione: '',
    });
});

test('reads a plain list of names and prices without column headings', async () => {
  // "Piatto di dolci" begins like a column heading, but the amount in its row shows that it is a
  // dish.
  const list = 'DOLCI;;\nTiramisù;fatto in casa;€ 6\nCrostata;;4,-\nPiatto di dolci;;12';
  expect(await readSpreadsheet(new File([list], 'dolci.csv'))).toMatchObject([
    { tipo: 'categoria', nome: 'DOLCI' },
    { categoria: 'DOLCI', nome: 'Tiramisù', descrizione: 'fatto in casa', prezzo: '€ 6' },
    { nome: 'Crostata', prezzo: '4,-' },
    { nome: 'Piatto di dolci', prezzo: '12' },
  ]);
});

test('reads the text of a PDF, and refuses photos', async () => {
  const pdf = await PDFDocument.create();
  // The page numbers disappear, "1, 7" belongs to the dish above, and the lone "€ 4" goes back to
  // "Torta di mele", past its description.
  pdf
    .addPage()
    .drawText(
      'Menu estate 2026\nPagina 1\nDolci\nTiramisù ... 6,5\n1, 7\nTorta nuziale 1.200,00\nAllergeni: 1, 3, 7\nCrostata 5,-\nTorta del giorno S.Q.\nTorta di mele\nmele, cannella\n1,7\n€ 4\n- 1 -',
      {
        y: 500,
      },
    );
  expect(await readPages([new File([new Uint8Array(await pdf.save())], 'a.pdf')])).toMatchObject([
    ...MENU,
    { nome: 'Torta nuziale', descrizione: 'Allergeni: 1, 3, 7', prezzo: '1.200,00' },
    { nome: 'Crostata', prezzo: '5,-' },
    { nome: 'Torta del giorno', prezzo: 'S.Q.' },
    { nome: 'Torta di mele', descrizione: 'mele, cannella 1,7', prezzo: '4' },
  ]);
  // The file can be empty because its type alone gets it refused.
  await expect(readPages([new File([], 'a.jpg', { type: 'image/jpeg' })])).rejects.toThrow('fotografie');
});
