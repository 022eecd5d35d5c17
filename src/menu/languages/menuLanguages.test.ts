/*
 * Checks how the menu's languages are read from the venue's record, stored again after a change of
 * default, and searched. The record lists the default language among the others, while forms keep
 * it apart, so most cases concern that difference.
 */
import { expect, test } from 'vitest';
import { findLanguages, readMenuLanguages, storeMenuLanguages, withDefaultLocale } from './menuLanguages';

test.each([
  ['only the default language', { menuDefaultLocale: 'it', menuLocales: ['it'] }, 'it', []],
  [
    'the default language in any place',
    { menuDefaultLocale: 'en', menuLocales: ['it', 'en', 'fr'] },
    'en',
    ['it', 'fr'],
  ],
  ['a duplicate language', { menuDefaultLocale: 'it', menuLocales: ['de', 'it', 'de'] }, 'it', ['de']],
  ['no languages', {}, 'it', []],
])("reads the menu's languages from a record with %s", (_, venue, defaultLocale, extraLocales) => {
  expect(readMenuLanguages(venue)).toEqual({ defaultLocale, extraLocales });
});

test('an additional language that becomes the default is stored first, without a duplicate', () => {
  // English leaves the additional languages, which leaves `['de']`. Storing then puts the new
  // default in front.
  const chosen = withDefaultLocale({ defaultLocale: 'it', extraLocales: ['de', 'en'] }, 'en');
  expect(storeMenuLanguages(chosen)).toEqual({ menuDefaultLocale: 'en', menuLocales: ['en', 'de'] });
});

test('a language is found by its name or code, in upper or lower case', () => {
  const all = [
    { code: 'en', labelIt: 'Inglese' },
    { code: 'bn', labelIt: 'Bengalese' },
    { code: 'fr', labelIt: 'Francese' },
  ];
  const codes = (search: string) => findLanguages(all, search).map(({ code }) => code);
  // Bengali is found by its name, as "Bengalese" contains "en". "Francese" doesn't.
  expect(codes(' EN ')).toEqual(['en', 'bn']);
  expect(codes('')).toHaveLength(3);
});
