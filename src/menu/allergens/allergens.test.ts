import { existsSync } from 'node:fs';
import { expect, it } from 'vitest';
import { allergenLabels, euAllergens, readAllergenCodes } from './allergens';

it.each(euAllergens)('the icon of $code is where every page looks for it', ({ file }) => {
  expect(existsSync(`public/allergens/${file}`)).toBe(true);
});

it('reads codes however they are written, in the order of the list', () => {
  expect(readAllergenCodes([' latte', 'GLUTINE', 'glutine', 'MIELE'])).toEqual(['GLUTINE', 'LATTE']);
  expect(readAllergenCodes('LATTE')).toEqual([]);
});

it('names only what is exactly a code', () => {
  expect(allergenLabels(['LATTE', 'latte', 'GLUTINE'])).toEqual(['Latte', 'latte', 'Glutine']);
  expect(allergenLabels(undefined)).toEqual([]);
});
