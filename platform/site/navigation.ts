/*
 * Lets staff arrange the website's navigation bar and set up its booking button, and describes
 * both for whoever draws them. Only the placement of the pages is stored; titles and addresses are
 * read from the pages each time, so a renamed page shows its new title at once. The booking button
 * is split over two records: its text and footer setting are kept here, its address in the
 * reservation settings. Both PUT routes check everything before they store, then answer with the
 * fresh description.
 */
import { isExternalSiteHref } from '../../src/site/siteLinks';
import type { SiteBookingCta } from '../../src/site/theme/bookingCta';
import { DEFAULT_SITE_NAV_CONFIG, type SiteNavConfig, type SiteNavItem } from '../../src/site/theme/siteNav';
import { bookingText } from '../../src/site/pages/bookingTexts';
import { flag, integer, json, listOf, oneOf, readAll, textUpTo } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { venueRecord, type Venue } from '../kit/store';
import { reservationConfig } from '../reservations/reservationConfig';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { sitePages } from './site';
import { isPublished } from './siteAddresses';

/** The website's navigation bar, and its "Prenota" button. */

type PlacedPage = Pick<SiteNavItem, 'pageId' | 'side' | 'hidden'>;

const navConfig = venueRecord<Omit<SiteNavConfig, 'items'> & { items: PlacedPage[] }>(
  'siteNav',
  DEFAULT_SITE_NAV_CONFIG,
);
/** The address that the button leads to is part of the reservation settings. */
const bookingButton = venueRecord('siteBookingCta', { label: '', footerEnabled: true });

/**
 * Includes unpublished pages, so callers that describe the site to guests filter those out
 * themselves.
 */
const innerPages = (venue: Venue) => sitePages(venue).where(({ slug }) => slug !== 'home');

/** Returns the navigation bar. By default, each side gets half of the pages. Pages added later come last. */
export function describeNav(venue: Venue): SiteNavConfig {
  const stored = navConfig(venue).get();
  const pages = innerPages(venue).filter((page) => isPublished(venue, page));
  const items = pages.map(({ id, title, slug }, index): SiteNavItem => {
    // With five pages and nothing configured, indexes 0, 1 and 2 are below 2.5 and go left, 3 and
    // 4 go right. Once the bar is configured, a page without a stored place starts on the right.
    const side = !stored.configured && index < pages.length / 2 ? 'LEFT' : 'RIGHT';
    return {
      pageId: id,
      title,
      slug,
      side,
      hidden: false,
      ...stored.items.find(({ pageId }) => pageId === id),
    };
  });
  // A page that isn't stored gives -1 + 1 = 0, which falls through to the second number. With
  // three stored pages and a new one, the places are 1, 2, 3 and 5.
  const place = (item: SiteNavItem) =>
    stored.items.findIndex(({ pageId }) => pageId === item.pageId) + 1 || items.length + 1;
  return { ...stored, items: items.toSorted((one, other) => place(one) - place(other)) };
}

/**
 * Removes the leading slash from the address, so that a page comes back as the bare slug that the
 * PUT route compares: '/eventi' is described as 'eventi' and stored as '/eventi' again.
 */
export function describeBookingCta(venue: Venue): SiteBookingCta {
  const { bookingCtaHref, pageEnabled } = reservationConfig(venue).get();
  return {
    ...bookingButton(venue).get(),
    href: bookingCtaHref?.replace(/^\//, '') ?? '',
    labelAutomatica: bookingText(restaurants(venue).get(venue.id).businessCategories),
    external: isExternalSiteHref(bookingCtaHref),
    pages: innerPages(venue)
      .filter((page) => isPublished(venue, page))
      .map(({ slug, title }) => ({ slug, title })),
    reservationsPageSlug: sitePages(venue).find(({ pageType }) => pageType === 'reservations')?.slug ?? '',
    reservationsPageEnabled: pageEnabled,
  };
}

const OUTSIDE = /^(https:\/\/|tel:|mailto:)\S/i;
const side = oneOf('LEFT', 'RIGHT');

export function navigationRoutes(server: Server): void {
  const mayEdit = staff('SITE_BUILDER');

  server.get('/api/site/nav-config', mayEdit, ({ venue }) => describeNav(venue));

  server.put('/api/site/nav-config', mayEdit, ({ venue, body }) => {
    const sent = readAll(body, {
      items: listOf(json),
      spacing: oneOf('COMPACT', 'NORMAL', 'AIRY'),
      ctaEnabled: flag,
      ctaLabel: textUpTo(60),
      ctaHref: textUpTo(500),
      ctaSide: side,
    });
    const items = sent.items.map((item) => readAll(item, { pageId: integer, side, hidden: flag }));
    const ctaHref = sent.ctaHref.trim();
    // A single slash means a page of this site. Two slashes are refused, because browsers read
    // '//name' as another host. A disabled button skips the check, so its address may be empty.
    if (sent.ctaEnabled && !OUTSIDE.test(ctaHref) && !/^\/(?!\/)/.test(ctaHref))
      refuse(400, "L'indirizzo del pulsante deve iniziare con «/», «https://», «tel:» o «mailto:».");
    // Saving an empty list makes the bar unconfigured again, which brings back the default halves.
    navConfig(venue).change({ ...sent, items, ctaHref, configured: items.length > 0 });
    return describeNav(venue);
  });

  server.get('/api/site/booking-cta', mayEdit, ({ venue }) => describeBookingCta(venue));

  server.put('/api/site/booking-cta', mayEdit, ({ venue, body }) => {
    const { href, ...button } = readAll(body, {
      label: textUpTo(60),
      href: textUpTo(500),
      footerEnabled: flag,
    });
    const isPage = innerPages(venue).some(({ slug }) => slug === href);
    // This has to come before both changes below, or a refused address would leave the new label
    // stored with the old address.
    if (href && !isPage && !OUTSIDE.test(href))
      refuse(400, "L'indirizzo deve iniziare con «https://», «tel:» o «mailto:».");
    bookingButton(venue).change(button);
    // There are three cases: a page's slug gets its slash back, an outside address is stored as
    // sent, and an empty one becomes null.
    reservationConfig(venue).change({ bookingCtaHref: isPage ? `/${href}` : href || null });
    return describeBookingCta(venue);
  });
}
