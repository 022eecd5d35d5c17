import { asArray } from '../core/text/values';
import type { PublicVenueInfo } from './publicVenueModel';

const languageOf = (code: string) => code.split('-')[0];

/**
 * The language in which a guest finds the menu: the one that he chose last on this device, or the first of his
 * phone's that the venue has. Nothing for the venue's own.
 */
export function menuLocaleFor(
  { menuDefaultLocale, menuLocales }: Pick<PublicVenueInfo, 'menuDefaultLocale' | 'menuLocales'>,
  chosen: string | undefined,
): string | undefined {
  const own = menuDefaultLocale || 'it';
  const offered = [own, ...asArray<string>(menuLocales)];
  for (const wanted of [chosen ?? '', ...navigator.languages]) {
    const found =
      offered.find((code) => code === wanted) ??
      offered.find((code) => languageOf(code) === languageOf(wanted));
    if (found) return found === own ? undefined : found;
  }
  return undefined;
}
