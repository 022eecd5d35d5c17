import type { Restaurant } from '../venue/restaurant';
import { asArray } from '../core/text/values';

/** The languages in which guests can read the menu. */

export interface MenuLocale {
  /** "pt-BR" */
  code: string;
  labelIt: string;
}

type MenuLanguages = Pick<Restaurant, 'menuDefaultLocale' | 'menuLocales'>;

/** The language in which staff write the catalogue. */
export const defaultLocaleOf = (venue: Partial<MenuLanguages>) => venue.menuDefaultLocale || 'it';

/** Those into which its texts are translated. The record lists the default one among them. */
export const extraLocalesOf = (venue: Partial<MenuLanguages>) =>
  asArray<string>(venue.menuLocales).filter((code) => code !== defaultLocaleOf(venue));
