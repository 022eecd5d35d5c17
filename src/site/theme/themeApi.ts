/*
 * Exchanges the site's theme, navigation and booking button with the server. Replies pass through
 * a normaliser or parser before callers see them, except that of saveSiteTheme, which hands back
 * the result of saveVenue. Reads are query options for React Query, and the matching save
 * functions return the same parsed shape as those queries.
 */
import { queryOptions } from '@tanstack/react-query';
import { postRecord, putRecord, readRecord } from '../../core/http/apiClient';
import { saveVenue } from '../../venue/restaurantApi';
import { parseSiteBookingCta, type SiteBookingCta } from './bookingCta';
import { parseSiteNavConfig, type SiteNavConfig } from './siteNav';
import { normalizeSiteTheme, type SiteTheme } from './siteTheme';

/**
 * Normalising before serialising means that the stored JSON is complete, whatever gaps the edited
 * theme had.
 */
export const saveSiteTheme = (theme: SiteTheme) =>
  saveVenue({ themeColors: JSON.stringify(normalizeSiteTheme(theme)) });

/**
 * An empty prompt is sent as null. The proposal may lack fields or hold odd values, so it is
 * completed like a stored theme.
 */
export const proposeSiteTheme = async (prompt: string) =>
  normalizeSiteTheme(await postRecord('/api/restaurant/me/theme-ai', { prompt: prompt || null }));

const NAV = '/api/site/nav-config';

export const siteNavQuery = queryOptions({
  queryKey: ['site', 'nav-config'],
  queryFn: async () => parseSiteNavConfig(await readRecord(NAV)),
});

/** Titles and slugs aren't sent, because the server has them. */
export async function saveSiteNav({ items, spacing, ctaEnabled, ctaLabel, ctaHref, ctaSide }: SiteNavConfig) {
  const placed = items.map(({ pageId, side, hidden }) => ({ pageId, side, hidden }));
  return parseSiteNavConfig(
    await putRecord(NAV, { items: placed, spacing, ctaEnabled, ctaLabel, ctaHref, ctaSide }),
  );
}

const BOOKING_CTA = '/api/site/booking-cta';

export const bookingCtaQuery = queryOptions({
  queryKey: ['site', 'booking-cta'],
  queryFn: async () => parseSiteBookingCta(await readRecord(BOOKING_CTA)),
});

export const saveBookingCta = async ({ label, href, footerEnabled }: SiteBookingCta) =>
  parseSiteBookingCta(
    await putRecord(BOOKING_CTA, { label: label.trim(), href: href.trim(), footerEnabled }),
  );
