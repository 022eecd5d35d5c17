import { useMemo } from 'react';
import type { PublicMenuCategory } from '../publicVenueModel';

/** Returns the language of a text on the menu, for screen readers and fonts. */
export type TextLanguage = (text?: string) => string | undefined;

/** A text that is the same in the venue's own menu hasn't been translated. */
export function useTextLanguage(
  own: readonly PublicMenuCategory[] | undefined,
  locale: string | undefined,
  ownLocale: string | undefined,
): TextLanguage {
  return useMemo(() => {
    const texts = own?.flatMap(({ name, dishes }) => [
      name,
      ...dishes.flatMap((dish) => [dish.name, dish.description]),
    ]);
    const untranslated = new Set(texts);
    return (text) => (untranslated.has(text) ? ownLocale : (locale ?? ownLocale));
  }, [own, locale, ownLocale]);
}
