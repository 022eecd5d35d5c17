import { expect, test } from 'vitest';
import { findLanguages, readMenuLanguages, storeMenuLanguages, withDefaultLocale } from './menuLanguages';

test.each([
  ['the default alone', { menuDefaultLocale: 'it', menuLocales: ['it'] }, 'it', []],
  ['the default anywhere', { menuDefaultLocale: 'en', menuLocales: ['it', 'en', 'fr'] }, 'en', ['it', 'fr']],
  ['a code twice', { menuDefaultLocale: 'it', menuLocales: ['de', 'it', 'de'] }, 'it', ['de']],
  ['nothing', {}, 'it', []],
])('of a record that holds %s', (_, venue, defaultLocale, extraLocales) => {
  expect(readMenuLanguages(venue)).toEqual({ defaultLocale, extraLocales });
});

test('an extra language that becomes the default is stored first, and once', () => {
  const chosen = withDefaultLocale({ defaultLocale: 'it', extraLocales: ['de', 'en'] }, 'en');
  expect(storeMenuLanguages(chosen)).toEqual({ menuDefaultLocale: 'en', menuLocales: ['en', 'de'] });
});

test('a language is found by its name or its code, in either case', () => {
  const all = [
    { code: 'en', labelIt: 'Inglese' },
    { code: 'bn', labelIt: 'Bengalese' },
    { code: 'fr', labelIt: 'Francese' },
  ];
  const codes = (search: string) => findLanguages(all, search).map(({ code }) => code);
  expect(codes(' EN ')).toEqual(['en', 'bn']);
  expect(codes('')).toHaveLength(3);
});
