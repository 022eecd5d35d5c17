/*
 * Checks how single cells are quoted and how formulas are defused with an apostrophe, while a
 * negative number such as "-12,50" stays as it is.
 */
import { expect, test } from 'vitest';
import { toCsv } from './csv';

test.each([
  ['Caffè', 'Caffè'],
  [null, ''],
  ['a;b', '"a;b"'],
  ['il "Porto"\nsala', '"il ""Porto""\nsala"'],
  ['=SUM(A1)', "'=SUM(A1)"],
  ['\t@cmd', "'\t@cmd"],
  ['-1+cmd', "'-1+cmd"],
  ['-12,50', '-12,50'],
])('the cell %j is written as %j', (cell, written) => {
  // The second row is shorter and isn't padded with a separator.
  expect(toCsv([[cell, 1], [2]])).toBe(`${written};1\r\n2`);
});
