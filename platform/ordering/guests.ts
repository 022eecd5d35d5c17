import type { Restaurant } from '../../src/venue/restaurant';
import { refuse } from '../kit/refusal';
import { sameText } from '../kit/secrets';
import type { Guard } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { venueOf } from '../venue/staff';
import { diningTables } from '../service/tables';
import { restaurants } from '../venue/venues';

/** Guests have no account. The address names the venue, and the QR code on the table proves that they are there. */

export interface GuestRequest {
  restaurant: Stored<Restaurant>;
  venue: Venue;
}

export const guest: Guard<GuestRequest> = ({ platform, params }) => {
  const restaurant =
    restaurants(platform).find(({ slug }) => slug === params.slug) ??
    refuse(404, 'Questo locale non esiste.');
  return { restaurant, venue: venueOf(platform, restaurant.id) };
};

/** Returns the table with the number that guests see, if the QR code belongs to it. A renewed code stops working. */
export function tableOfGuest(venue: Venue, number: unknown, code: unknown) {
  const table = diningTables(venue).find(({ tableNumber }) => tableNumber === Number(number));
  if (!table || !sameText(table.qrToken, String(code)))
    return refuse(410, "Questo codice non vale più: inquadra quello che c'è ora sul tavolo.");
  return table;
}
