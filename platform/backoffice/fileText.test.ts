/*
 * Builds a workbook of one row in memory and passes its bytes through extractFileText, to pin the
 * day-first date, the Italian separators and the semicolons between cells.
 */
import { utils, write } from '@e965/xlsx';
import { expect, test } from 'vitest';
import { extractFileText } from './fileText';

test("a spreadsheet's dates and numbers read as they look in Italy", async () => {
  const row = [
    { t: 'n', v: 46_115, z: 'm/d/yy' },
    { t: 'n', v: 1250.5, z: '€ #,##0.00' },
    { t: 'n', v: 0.125 },
  ];
  const book = utils.book_new(utils.aoa_to_sheet([row]), 'Consegne');
  const { content } = await extractFileText(new Uint8Array(write(book, { type: 'buffer' })));
  expect(content).toBe('03/04/2026;€ 1.250,50;0,125');
});
