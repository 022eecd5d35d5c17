/*
 * Checks that a saved record is compared only by the fields sent, whatever the order of nested
 * translation keys, with undefined fields ignored.
 */
import { expect, test } from 'vitest';
import { hasValues } from './confirmedByRow';

const dish = { name: 'Zuppa', price: 9, nameTranslations: { en: 'Soup', de: 'Suppe' } };

test.each([
  ['the same values', { price: 9, nameTranslations: { de: 'Suppe', en: 'Soup' } }, true],
  ['another price', { name: 'Zuppa', price: 10 }, false],
  ['a field that was not sent', { name: undefined, price: 9 }, true],
])('a saved record is compared by the fields that were sent (%s): %s', (_, fields, isHeld) =>
  expect(hasValues(dish, fields)).toBe(isHeld),
);
