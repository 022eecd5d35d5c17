import { asArray } from '../core/text/values';
import type { PublicVenueInfo } from './publicVenueModel';

const languageOf = (code: string) => code.split('-')[0];

/**
 * Returns the menu language for a guest: the one last chosen on this device, or the first of the phone's languages that
 * the venue offers. Undefined for the venue's own language.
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
