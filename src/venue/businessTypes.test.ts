/*
 * Checks how words from links find a business type, how a stored list is cleaned up and which
 * phrases a venue's categories give.
 */
import { expect, it } from 'vitest';
import { findBusinessType, parseBusinessTypeList } from './businessTypes';
import { catalogueItemsPhrase, paymentsScopeShortPhrase } from './businessVerticals';

// "hotel" is both an alias and a key, so its case shows that the alias wins. Labels aren't
// searched, and "constructor" must not find an inherited property.
it.each([
  [' Sushi ', 'sushi-ayce'],
  ['hotel', 'hotel-albergo'],
  ['Pizzeria', 'pizzeria'],
  ['Bar e caffetteria', undefined],
  ['constructor', undefined],
])('for the word "%s", finds the type %s', (word, key) => expect(findBusinessType(word)?.key).toBe(key));

it('reads a stored list without blanks and duplicates', () => {
  expect(parseBusinessTypeList(' Pizzeria,,Pizzeria ,Locanda')).toEqual(['Pizzeria', 'Locanda']);
});

// " balneazione" shows that blanks and case are ignored, and that the phrase doesn't follow the
// order of the categories.
it.each([
  [['bar'], 'piatti', 'pagamenti al tavolo, asporto, delivery, kiosk'],
  [[' balneazione', 'HOTEL'], 'camere e ombrelloni', 'caparre e saldi di soggiorni e ombrelloni'],
  [
    ['RISTORAZIONE', 'HOTEL'],
    'piatti e camere',
    'pagamenti al tavolo, asporto, delivery, kiosk, caparre e saldi dei soggiorni',
  ],
])('chooses the texts for a venue with the categories %o', (categories, goods, payments) => {
  expect(catalogueItemsPhrase(categories)).toBe(goods);
  expect(paymentsScopeShortPhrase(categories)).toBe(payments);
});
