/*
 * Keeps a list of venue ids on the customer's account and turns it into cards for display. Both
 * ways of changing it pass through one function that rewrites the whole list, and reading it looks
 * up each venue afresh, so names, points and booking links are current.
 */
import type { Request, Server } from '../kit/server';
import { cardsOfCustomer } from '../marketing/loyaltyCustomer';
import { guest } from '../ordering/guests';
import { restaurants } from '../venue/venues';
import { customer, customerAccounts, type CustomerRequest } from './customers';
import { listingOf } from './listings';

/** A customer's favourite venues, newest first. Adding or removing one twice makes no difference. */

const FAVORITES = '/api/customer/me/favorites';

function setFavorite(
  { platform, customer: account }: Request & CustomerRequest,
  venueId: number,
  on: boolean,
): void {
  // Taking the venue out first prevents duplicates and moves a repeated favourite to the front:
  // adding 5 to [3, 5] gives [5, 3], and removing 5 gives [3].
  const others = (account.favoriteIds ?? []).filter((id) => id !== venueId);
  customerAccounts(platform).change(account.id, { favoriteIds: on ? [venueId, ...others] : others });
}

export function favoriteRoutes(server: Server): void {
  server.get(FAVORITES, customer, ({ platform, customer: account }) => {
    const cards = cardsOfCustomer(platform, account);
    const cardAt = (venueId: number) => cards.find(({ venue }) => venue.id === venueId)?.card;
    // The stored order is kept. An id without a matching venue yields an empty array, which
    // flatMap drops.
    return (account.favoriteIds ?? [])
      .flatMap((favoriteId) => restaurants(platform).find(({ id }) => id === favoriteId) ?? [])
      .map((restaurant) => listingOf(platform, restaurant))
      .map(({ restaurant, logoUrl, booking }) => ({
        restaurantId: restaurant.id,
        restaurantName: restaurant.name,
        restaurantSlug: restaurant.slug,
        logoUrl,
        hasLoyaltyCard: cardAt(restaurant.id) !== undefined,
        currentPoints: cardAt(restaurant.id)?.currentPoints ?? null,
        booking,
        takeawayEnabled: restaurant.takeawayEnabled,
        deliveryEnabled: restaurant.deliveryEnabled,
      }));
  });

  server.put(`${FAVORITES}/by-slug/:slug`, customer, (request) =>
    setFavorite(request, guest(request).venue.id, true),
  );

  server.delete(`${FAVORITES}/by-slug/:slug`, customer, (request) =>
    setFavorite(request, guest(request).venue.id, false),
  );

  // Takes the id straight from the request, without looking up the venue.
  server.delete(`${FAVORITES}/:id`, customer, (request) => setFavorite(request, request.id, false));
}
