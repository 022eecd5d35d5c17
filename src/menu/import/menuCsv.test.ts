/*
 * Checks that the CSV reader copes with quotes inside a cell, three kinds of line end and an
 * unclosed quote, and that rows survive an export followed by an import.
 */
import { expect, test } from 'vitest';
import { parseMenuCsv, serializeMenuCsv, splitCsvRecords } from './menuCsv';

test.each([
  ['ab"c,d"e', [['abc,de']]],
  ['a\r\nb\rc\n', [['a'], ['b'], ['c']]],
  ['a,"never\nclosed', [['a', 'never\nclosed']]],
])('splits %j into cells', (text, records) => expect(splitCsvRecords(text)).toEqual(records));

test('a menu is the same after export and import, and no cell starts a formula', () => {
  // The byte order mark and the capitals in NOME_EN must not hide the header.
  const rows = parseMenuCsv(
    '\uFEFFtipo,nome,descrizione,in_evidenza,NOME_EN\npiatto,=SUM(A1),"a, ""b""",Sì,Sum',
  );
  expect(rows).toMatchObject([
    { descrizione: 'a, "b"', in_evidenza: 'si', traduzioni: { en: { nome: 'Sum' } } },
  ]);
  expect(serializeMenuCsv(rows)).toContain(",'=SUM(A1),");
  expect(parseMenuCsv(serializeMenuCsv(rows))).toEqual(rows);
});
