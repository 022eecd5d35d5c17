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

/** Which pages a venue's site has, and where "Prenota" leads: all settings that have a say in it are weighed here. */

/** A beach club may serve food to its umbrellas. */
export const servesFood = (venue: Venue) =>
  hasRestaurantVertical(restaurants(venue).get(venue.id).businessCategories) ||
  dishes(venue).all().length > 0;

/** Whether the site may speak of booking a table. */
export const offersTables = (venue: Venue) =>
  hasRestaurantVertical(restaurants(venue).get(venue.id).businessCategories) &&
  bookingLinkOf(venue, false) !== null;

/** The pages that lead straight into the booking, and what it opens with. */
const DOORS = { reservations: '', rooms: '?m=dormire', beach: '?m=mare' };

/** What guests can book online, by the page that offers it. */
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

/** The venue's switches and what it offers decide whether a page can be opened at all. */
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
 * The address of each page by its name; none for a page that isn't published. The booking page stands for wherever
 * bookings are taken: an outside address, the page that the owner has chosen, or a chat. `from` is the type of the
 * page that holds the link: the one about rooms leads to a room, and not to a table.
 */
export function siteAddresses(platform: Platform, { slug }: Stored<Restaurant>, venue: Venue, from = '') {
  const here = (page: string) => (page ? `/${slug}/${encodeURIComponent(page)}` : `/${slug}`);
  const bookingPage = sitePages(venue).find(({ pageType }) => pageType === 'reservations');
  const pageAddress = (name: string) => {
    // Where guests order to take away: nothing is sold before today's list is out.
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
