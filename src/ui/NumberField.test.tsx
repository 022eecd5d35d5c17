/*
 * Checks which typed texts are read as a number, and which give undefined.
 */
import { expect, test } from 'vitest';
import { readNumber } from './NumberField';

test.each([
  ['12,50', 12.5],
  ['12.5', 12.5],
  ['1.234,50 €', 1234.5],
  ['', undefined],
  ['12,5,0', undefined],
])('reads %j as %j', (text, value) => {
  expect(readNumber(text)).toBe(value);
});
