/*
 * Checks how text becomes a table, how a picked file is recognised and decoded, and how names and
 * sizes are written. The cases call pure functions, so they share no state and need no order.
 */
import { expect, test } from 'vitest';
import {
  csvDownloadName,
  decodeText,
  documentKindLabel,
  formatFileSize,
  isTabularText,
  sniffFileContent,
} from './documentsModel';
import { parseSimpleCsv, toCsvTable } from './simpleCsv';

// A header needs at least two rows, all of the same width. In "a,b" followed by "1", the second
// row is short, so it's filled up with an empty cell and both rows stay in the body.
test.each([
  ['a,b\n1,2\n', ['a', 'b'], [['1', '2']]],
  ['nome;prezzo\r\n"Olio; extra";9,80\r\n', ['nome', 'prezzo'], [['Olio; extra', '9,80']]],
  ['sep=;\r\nPane;2,50\r\nOlio;9,80', ['Pane', '2,50'], [['Olio', '9,80']]],
  [
    'a,b\n1',
    null,
    [
      ['a', 'b'],
      ['1', ''],
    ],
  ],
  [
    'a,b\n\n1,2',
    null,
    [
      ['a', 'b'],
      ['', ''],
      ['1', '2'],
    ],
  ],
  ['\uFEFFa,b', null, [['a', 'b']]],
  ['\uFEFF', null, []],
])('parses %j as a table', (text, headerCells, bodyRows) => {
  expect(toCsvTable(parseSimpleCsv(text))).toEqual({ headerCells, bodyRows });
});

/**
 * The 9000 bytes are more than the 8192 that are searched for a zero, so the zero can be placed on
 * either side of that limit.
 */
const withZeroAt = (position: number) => {
  const bytes = new Uint8Array(9000).fill(65);
  bytes[position] = 0;
  return bytes;
};

// Index 8191 is the last one searched, and a zero at 8192 goes unnoticed. The three bytes begin
// like UTF-16, but starts are only compared from four bytes on.
test.each([
  ['%PDF-1.7', Buffer.from('%PDF-1.7'), 'document'],
  ['an archive', Uint8Array.of(0x50, 0x4b, 0x03, 0x99), 'document'],
  ['an archive of another kind', Uint8Array.of(0x50, 0x4b, 0x04, 0x01), 'text'],
  ['three bytes', Uint8Array.of(0xff, 0xfe, 0x41), 'text'],
  ['an early zero', withZeroAt(8191), 'undetermined'],
  ['a late zero', withZeroAt(8192), 'text'],
])('recognises the type of a file by its bytes: %s', (_name, bytes, kind) => {
  expect(sniffFileContent(bytes)).toBe(kind);
});

test('accents are read correctly from Windows-1252 and from UTF-8', () => {
  expect(decodeText(Buffer.from('caffè €', 'utf8'))).toBe('caffè €');
  // Here "è" is the single byte E8, which is incomplete in UTF-8. The strict decoder throws, and
  // Windows-1252 takes over.
  expect(decodeText(Buffer.from('caffè', 'latin1'))).toBe('caffè');
});

test('a text is a table if at least four out of five rows have the same width', () => {
  const rows = (wide: number) =>
    Array.from({ length: 10 }, (_, index) => (index < wide ? ['a', 'b', 'c'] : ['a', 'b']));
  // Eight rows of the greatest width out of ten are exactly 0.8, which is enough; seven are 0.7.
  expect([isTabularText(rows(8)), isTabularText(rows(7))]).toEqual([true, false]);
});

// 1,048,575 bytes are one short of a megabyte, so they're still counted in kilobytes and round up
// to 1024.
test.each([
  [formatFileSize(1023), '1023 B'],
  [formatFileSize(1_048_575), '1024 KB'],
  [formatFileSize(10_485_760), '10,0 MB'],
  [documentKindLabel({ kind: 'FILE', originalName: 'archivio.tar.gz' }), 'GZ'],
  [documentKindLabel({ kind: 'FILE', originalName: 'LEGGIMI' }), 'FILE'],
  [csvDownloadName(' '), 'documento.csv'],
  [csvDownloadName('Listino.CSV'), 'Listino.CSV'],
  [csvDownloadName('listino'), 'listino.csv'],
])('shows "%s"', (written, expected) => {
  expect(written).toBe(expected);
});
