/*
 * Replaces a venue's takeaway and delivery terms in one request. The body is read against a table
 * of field rules, the distance bands are checked against each other, and only then are the terms
 * stored and sent back.
 */
import { atLeast, decimal, flag, integer, listOf, orNull, readAll } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';

const cents = atLeast(0, integer);
const optionalCount = orNull(atLeast(1, integer));
const band = (sent: unknown) => readAll(sent, { maxKm: decimal, feeCents: cents });

const terms = {
  takeawayEnabled: flag,
  deliveryEnabled: flag,
  deliveryMinOrderCents: cents,
  deliveryFeeCents: cents,
  deliveryRadiusKm: optionalCount,
  deliveryEstimatedMinutes: optionalCount,
  slotIntervalMinutes: optionalCount,
  maxOrdersPerSlot: optionalCount,
  deliveryFeeBands: listOf(band),
};

export function deliverySettingRoutes(server: Server): void {
  server.put('/api/restaurant/delivery', staff('RESTAURANT_SETTINGS'), ({ platform, venue, body }) => {
    const sent = readAll(body, terms);
    const bands = sent.deliveryFeeBands;
    // Each band must reach further than the one before; the first is compared with 0, so it needs
    // a positive distance. Bands of 3, 5 and 5 km are refused at the third, because 5 <= 5.
    if (bands.some(({ maxKm }, index) => maxKm <= (bands[index - 1]?.maxKm ?? 0)))
      refuse(400, 'Le fasce di consegna devono avere km crescenti e distinti.');
    restaurants(platform).change(venue.id, sent);
    return sent;
  });
}
