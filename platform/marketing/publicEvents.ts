/*
 * Serves published events to the public and lets customers attend or like them. The list filters
 * events with matches, sorts and pages them, and returns short summaries, while the two detail
 * routes add the description, pictures and participating restaurants. Attending and liking are
 * lists of account ids on the event itself, so markRoutes handles both with the same code. Whether
 * an event has ended is worked out on each request and affects the order, the filter and who can
 * still join.
 */
import { lastEventDay, type PublicEvent, type PublicEventPage } from '../../src/customer/events/eventsModel';
import { customer, type CustomerRequest } from '../customer/customers';
import { listingOf } from '../customer/listings';
import { instantOf } from '../kit/clock';
import { pick } from '../kit/pick';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { anyone, type Request, type Server } from '../kit/server';
import type { Stored } from '../kit/store';
import { takesTableBookings } from '../reservations/availability';
import { describeTown, folded, liesWithin } from '../venue/geography';
import { findTown } from '../venue/italy';
import { restaurants } from '../venue/venues';
import { byStart, events, hasEnded, participantsOf, publishedEvent, type StoredEvent } from './eventRecords';

type Event = Stored<StoredEvent>;

/** Returns the details of an event for lists. */
function summarize(platform: Platform, event: Event) {
  // The town is optional. Without one, the event is still listed, with venueGeo as null.
  const town = findTown(event.venueGeoMunicipalityId);
  return {
    ...pick(event, 'id', 'slug', 'title', 'coverImageUrl', 'venueName', 'venueAddress'),
    ...pick(event, 'startsAt', 'startsAtHasTime', 'endsAt', 'endsAtHasTime'),
    ended: hasEnded(platform, event),
    venueGeo: town ? describeTown(town) : null,
    participantCount: participantsOf(platform, event.id).length,
    customerAttendeeCount: event.attending.length,
    customerLikeCount: event.liking.length,
  };
}

function describe(platform: Platform, event: Event): PublicEvent {
  const { description, galleryUrls, venueLatitude, venueLongitude } = event;
  // A participant whose restaurant isn't found is left out, so one missing restaurant doesn't
  // break the page.
  const participants = participantsOf(platform, event.id).flatMap(({ venueId, venuePositionLabel }) => {
    const restaurant = restaurants(platform).find(({ id }) => id === venueId);
    if (!restaurant) return [];
    const { logoUrl, booking, venue } = listingOf(platform, restaurant);
    return {
      restaurantName: restaurant.name,
      restaurantSlug: restaurant.slug,
      logoUrl,
      venuePositionLabel,
      // Guests can only book tables for an event, but no rooms or umbrellas.
      booking: booking?.kind === 'PAGE' && !takesTableBookings(venue) ? null : booking,
    };
  });
  return {
    ...summarize(platform, event),
    description,
    galleryUrls: galleryUrls ?? [],
    venueLatitude,
    venueLongitude,
    participants,
  };
}

/** True while the event is on. A party that started yesterday still counts after midnight. */
const isOn = (platform: Platform, event: Event) =>
  instantOf(event.startsAt) <= platform.clock.now() && !hasEnded(platform, event);

function matches(platform: Platform, event: Event, query: Record<string, string>): boolean {
  const town = findTown(event.venueGeoMunicipalityId);
  // Join turns missing parts into empty text, so an event without a town can still be found by its
  // title or venue. Both sides go through folded, so they are compared in the same form.
  const words = [event.title, event.venueName, event.venueAddress, town?.denominazione].join(' ');
  // An event without a known town is dropped only when the search names an area.
  const hasArea = Boolean(query.regione || query.provinciaId || query.municipalityId);
  // Days are compared as text, which works for ISO dates. An event matches if it overlaps the
  // period: one from the 8th to the 11th is found by a search from the 10th to the 12th, since 11
  // >= 10 and 8 <= 12. The check with isOn applies only to searches that start today, and keeps
  // events whose last day was yesterday but which are still running.
  return (
    event.published &&
    folded(words).includes(folded(query.q ?? '')) &&
    (!hasArea || (town !== undefined && liesWithin(town, query))) &&
    (!query.from ||
      lastEventDay(event) >= query.from ||
      (query.from === platform.clock.today() && isOn(platform, event))) &&
    (!query.to || event.startsAt.slice(0, 10) <= query.to)
  );
}

/** Adds the endpoints for attending or liking an event. Each is a list of customers, who can join and leave it. */
function markRoutes(server: Server, path: string, list: 'attending' | 'liking', answer: string): void {
  // One handler for three requests: undefined just reads the state, true joins and false leaves.
  const mark =
    (on?: boolean) =>
    ({ platform, id, customer: account }: Request & CustomerRequest) => {
      const event = publishedEvent(platform, (row) => row.id === id);
      // Only joining is refused after the end. Customers can still withdraw, and can like a past
      // event.
      if (on && list === 'attending' && hasEnded(platform, event)) refuse(409, "L'evento è terminato.");
      // Taking the account out first makes a repeated request harmless. If 7 joins [3, 7] again,
      // the list becomes [3] and then [3, 7], so the count stays at 2.
      const others = event[list].filter((one) => one !== account.id);
      // Reading uses the event as it is and writes nothing. After a change, the ids come from the
      // updated event, so the answer already includes this customer.
      const { [list]: ids } =
        on === undefined
          ? event
          : events(platform).change(id, { [list]: on ? [...others, account.id] : others });
      return { [answer]: ids.includes(account.id), count: ids.length };
    };
  server.get(`/api/customer/events/:id/${path}`, customer, mark());
  server.put(`/api/customer/events/:id/${path}`, customer, mark(true));
  server.delete(`/api/customer/events/:id/${path}`, customer, mark(false));
}

export function publicEventRoutes(server: Server): void {
  server.get('/api/public/events', anyone, ({ platform, query }): Record<keyof PublicEventPage, unknown> => {
    // Upcoming events come first, because venues look here for one to join.
    const isOver = (event: Event) => Number(hasEnded(platform, event));
    // isOver gives 0 or 1, so the difference puts running and future events before past ones.
    // Within each group, byStart decides.
    const found = events(platform)
      .where((event) => matches(platform, event, query))
      .toSorted((one, other) => isOver(one) - isOver(other) || byStart(one, other));
    // Pages count from 0. A missing, unreadable or zero size becomes 20, and larger sizes are cut
    // to 100. With 45 events and a size of 20, page 2 holds the last five, and totalPages is 3.
    const [page, size] = [Number(query.page) || 0, Math.min(Number(query.size) || 20, 100)];
    const items = found.slice(page * size, (page + 1) * size).map((event) => summarize(platform, event));
    return { items, page, totalPages: Math.ceil(found.length / size), totalElements: found.length };
  });

  server.get('/api/public/events/by-id/:id', anyone, ({ platform, id }) =>
    describe(
      platform,
      publishedEvent(platform, (event) => event.id === id),
    ),
  );

  server.get('/api/public/events/:slug', anyone, ({ platform, params }) =>
    describe(
      platform,
      publishedEvent(platform, ({ slug }) => slug === params.slug),
    ),
  );

  server.get('/api/customer/events/mine', customer, ({ platform, customer: account }) => {
    // Past events stay in the customer's lists, but one that is no longer published disappears
    // from them, although the account id is still stored.
    const mine = (list: 'attending' | 'liking') =>
      events(platform)
        .where((event) => event.published && event[list].includes(account.id))
        .toSorted(byStart)
        .map((event) => summarize(platform, event));
    return { liked: mine('liking'), attending: mine('attending') };
  });

  // The last argument names the field in the answer, so this pair returns "attending" and "liked",
  // each with a count.
  markRoutes(server, 'attendance', 'attending', 'attending');
  markRoutes(server, 'like', 'liking', 'liked');
}
