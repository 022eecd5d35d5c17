/*
 * Checks the allergen table against the icon files on disk, and the two ways of reading codes. The
 * icon path is relative, so the tests must run from the folder that contains public.
 */
import { existsSync } from 'node:fs';
import { expect, it } from 'vitest';
import { allergenLabels, euAllergens, readAllergenCodes } from './allergens';

it.each(euAllergens)('the icon of $code exists', ({ file }) => {
  expect(existsSync(`public/allergens/${file}`)).toBe(true);
});

it('reads allergen codes in upper or lower case, and returns them in the usual order', () => {
  expect(readAllergenCodes([' latte', 'GLUTINE', 'glutine', 'MIELE'])).toEqual(['GLUTINE', 'LATTE']);
  expect(readAllergenCodes('LATTE')).toEqual([]);
});

it('only names exact allergen codes', () => {
  // Lookup is by exact code, so the lower-case one comes back unchanged.
  expect(allergenLabels(['LATTE', 'latte', 'GLUTINE'])).toEqual(['Latte', 'latte', 'Glutine']);
  expect(allergenLabels(undefined)).toEqual([]);
});
