import { hasRestaurantVertical } from '../../src/venue/businessVerticals';
import type { Restaurant } from '../../src/venue/restaurant';
import type { SitePage } from '../../src/venue/sitePagesApi';
import { beachOfferOf } from '../beach/offer';
import { roomTypesOnSale } from '../hotel/roomTypes';
import type { Platform } from '../kit/platform';
import type { Stored, Venue } from '../kit/store';
import { dishes } from '../menu/catalogue';
import { bookingLinkOf } from '../reservations/bookingLink';
import { reservationConfig } from '../reservations/reservationConfig';
import { takeawayDishes } from '../service/takeaway';
import { restaurants } from '../venue/venues';
import { sitePages } from './site';

/** Decides which pages a website has, and where "Prenota" leads. All settings that affect this come together here. */

/** A beach club may serve food, too. */
export const servesFood = (venue: Venue) =>
  hasRestaurantVertical(restaurants(venue).get(venue.id).businessCategories) ||
  dishes(venue).all().length > 0;

/** True if the website can offer table bookings. */
export const offersTables = (venue: Venue) =>
  hasRestaurantVertical(restaurants(venue).get(venue.id).businessCategories) &&
  bookingLinkOf(venue, false) !== null;

/** Pages that lead directly to a booking, and the query that opens the right form. */
const DOORS = { reservations: '', rooms: '?m=dormire', beach: '?m=mare' };

/** Returns for each of these pages whether guests can book online. */
function openDoors(venue: Venue): Record<keyof typeof DOORS, boolean> {
  const rooms = roomTypesOnSale(venue).length > 0;
  const beach = beachOfferOf(venue)?.bookingEnabled === true;
  return { rooms, beach, reservations: bookingLinkOf(venue, rooms || beach)?.kind === 'PAGE' };
}

function hasBookingPage(venue: Venue): boolean {
  const link = bookingLinkOf(venue, false);
  const isOfUse = link ? link.kind !== 'EXTERNAL' : openDoors(venue).reservations;
  return reservationConfig(venue).get().pageEnabled && isOfUse;
}

/** True if the page can be opened. This depends on the venue's settings, and on what it offers. */
export function isPublished(venue: Venue, { pageType }: SitePage): boolean {
  if (pageType === 'reservations') return hasBookingPage(venue);
  const { hotelModuleEnabled, takeawayEnabled, businessCategories } = restaurants(venue).get(venue.id);
  const offered = {
    rooms: hotelModuleEnabled && businessCategories.includes('HOTEL'),
    beach: businessCategories.includes('BALNEAZIONE'),
    takeaway: takeawayEnabled,
    menu: servesFood(venue),
  };
  return (offered as Record<string, boolean>)[pageType ?? ''] ?? true;
}

/**
 * Returns the address of each page by its name, or undefined if the page isn't published. For the booking page, it is
 * wherever guests can book: an external address, the page that the owner has chosen, or a chat. `from` is the type of
 * the page that contains the link: the one about rooms leads to a room, not to a table.
 */
export function siteAddresses(platform: Platform, { slug }: Stored<Restaurant>, venue: Venue, from = '') {
  const here = (page: string) => (page ? `/${slug}/${encodeURIComponent(page)}` : `/${slug}`);
  const bookingPage = sitePages(venue).find(({ pageType }) => pageType === 'reservations');
  const pageAddress = (name: string) => {
    // Guests can't order takeaway before today's list is published.
    if (name === 'ordina-asporto' && takeawayDishes(platform, venue).length === 0) return undefined;
    const page = sitePages(venue).find((one) => one.slug === name);
    return page && !isPublished(venue, page) ? undefined : here(name);
  };

  function bookingAddress(): string | undefined {
    const link = bookingLinkOf(venue, false);
    if (link?.kind === 'EXTERNAL') return link.href ?? undefined;
    const door = (DOORS as Record<string, string>)[from];
    if (door !== undefined && openDoors(venue)[from as keyof typeof DOORS])
      return `/cliente/prenota/${slug}${door}`;
    const chosen = reservationConfig(venue).get().bookingCtaHref?.replace(/^\//, '');
    if (chosen && chosen !== bookingPage?.slug) return pageAddress(chosen);
    if (link?.kind === 'WHATSAPP') return link.href ?? undefined;
    return door === undefined && bookingPage ? pageAddress(bookingPage.slug) : undefined;
  }

  return (name: string) =>
    name === bookingPage?.slug || name === 'prenotazioni' ? bookingAddress() : pageAddress(name);
}
