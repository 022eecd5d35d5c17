/*
 * Tables typed prices against the cents expected: "1.234" is read as thousands, but "1,234" as
 * decimals that round to 123.
 */
import { expect, it } from 'vitest';
import { parseRoomPrice } from './roomPricing';

it.each([
  ['80', 8000],
  ['€ 1.234,56', 123_456],
  ['1,234.56', 123_456],
  ['1.234', 123_400],
  ['1.2345', 123],
  ['1,234', 123],
  ['12,345', 1235],
  ['1,005', 101],
  ['0,0049', 0],
  ['12.', 1200],
  ['0', 0],
  ['1,234,567', null],
  [',5', null],
  ['-5', null],
  ['abc', null],
  ['', null],
  ['9'.repeat(15), null],
])('reads "%s" as %s', (text, cents) => expect(parseRoomPrice(text)).toBe(cents));
