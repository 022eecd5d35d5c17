import { asArray } from '../../core/text/values';
import { matchesSearch } from '../../core/text/searchText';
import type { Restaurant } from '../../venue/restaurant';

/** The languages in which guests can read the menu. */

export interface MenuLocale {
  /** For example "pt-BR". */
  code: string;
  labelIt: string;
}

/** As stored in the venue's record, where `menuLocales` includes the default language. */
type StoredMenuLanguages = Pick<Restaurant, 'menuDefaultLocale' | 'menuLocales'>;

/** As forms use them, with the default language apart from the others. */
export interface MenuLanguages {
  /** The language in which staff write the menu. */
  defaultLocale: string;
  /** The languages of the translations, in the order in which they were chosen. */
  extraLocales: string[];
}

export function readMenuLanguages(venue: Partial<StoredMenuLanguages>): MenuLanguages {
  const defaultLocale = venue.menuDefaultLocale || 'it';
  const others = asArray<string>(venue.menuLocales).filter((code) => code !== defaultLocale);
  return { defaultLocale, extraLocales: [...new Set(others)] };
}

export const storeMenuLanguages = ({ defaultLocale, extraLocales }: MenuLanguages): StoredMenuLanguages => ({
  menuDefaultLocale: defaultLocale,
  menuLocales: [...new Set([defaultLocale, ...extraLocales])],
});

export const withDefaultLocale = ({ extraLocales }: MenuLanguages, code: string): MenuLanguages => ({
  defaultLocale: code,
  extraLocales: extraLocales.filter((extra) => extra !== code),
});

export const languageName = (catalogue: readonly MenuLocale[], code: string) =>
  catalogue.find((language) => language.code === code)?.labelIt ?? code;

/** Returns the languages whose name or code matches the search. */
export function findLanguages(catalogue: readonly MenuLocale[], search: string): MenuLocale[] {
  return catalogue.filter(({ code, labelIt }) => [code, labelIt].some((text) => matchesSearch(text, search)));
}
