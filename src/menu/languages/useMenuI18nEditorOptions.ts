/*
 * Combines the server's language catalogue with the venue's record into the options that catalogue
 * forms need. Both queries must have data first. Until then, or if one fails without data, forms
 * get the same constant with no languages.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useMemo } from 'react';
import { asArray } from '../../core/text/values';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { readMenuLanguages, type MenuLocale } from './menuLanguages';
import { menuLocalesQuery } from './menuLanguagesApi';

interface MenuI18nEditorOptions {
  /** The languages for which a form offers translations. */
  localeOptions: MenuLocale[];
  defaultLocale: string;
  /**
   * The stored list as it is, so it can include the default language, unlike `localeOptions`.
   */
  menuLocales: string[];
}

/**
 * Defined once, so that the result keeps its identity between renders while loading.
 */
const UNKNOWN: MenuI18nEditorOptions = { localeOptions: [], defaultLocale: 'it', menuLocales: [] };

/** The menu's languages, for forms of the catalogue. Offers no translations until they are loaded. */
export function useMenuI18nEditorOptions(): MenuI18nEditorOptions {
  const { data: catalogue, error: catalogueError } = useQuery(menuLocalesQuery);
  const { data: venue, error: venueError } = useRestaurantMe();

  const error = catalogueError ?? venueError;
  // Logs from an effect, so that a render with the same error doesn't log it again.
  useEffect(() => {
    if (error)
      console.error('[useMenuI18nEditorOptions] failed to load menu locales or restaurant info:', error);
  }, [error]);

  return useMemo(() => {
    if (!catalogue || !venue) return UNKNOWN;
    const { defaultLocale, extraLocales } = readMenuLanguages(venue);
    // Follows the catalogue's order and drops codes that the catalogue doesn't know.
    return {
      localeOptions: catalogue.filter(({ code }) => extraLocales.includes(code)),
      defaultLocale,
      menuLocales: asArray<string>(venue.menuLocales),
    };
  }, [catalogue, venue]);
}
