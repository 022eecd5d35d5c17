/*
 * Settles when an order is to be picked up and whether the venue can carry it out. pickupTime
 * fills in a time for an order that has none, while checkPickup runs a chain of checks in which
 * the first failure refuses the order. Takeaway and delivery share the checks of service, opening
 * and slot. Only delivery goes on to address, minimum order and radius, and ends with a fee.
 */
import { formatEuroCents } from '../../src/core/text/money';
import {
  deliveryFeeForDistance,
  deliveryProblems,
  NO_ADDRESS,
} from '../../src/ordering/bill/tableCheckoutModel';
import type { Order } from '../../src/service/orders/ordersModel';
import type { Restaurant } from '../../src/venue/restaurant';
import { paymentOffer } from '../cassa/paymentOffer';
import { inItaly } from '../kit/clock';
import { atLeast, decimal, read, text } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Stored, Venue } from '../kit/store';
import { isClosedForToday, shiftsOn } from '../venue/openingHours';
import { venueOf } from '../venue/staff';
import { checkSlot, listSlots } from '../service/takeawaySlots';

/** Takeaway and delivery, ordered at a table. */

export const addressFields = {
  deliveryAddress: text,
  deliveryPostalCode: text,
  deliveryCity: text,
  deliveryFloor: text,
  deliveryNotes: text,
};

interface Wish extends Pick<Order, 'orderType' | 'requestedTime'> {
  dishesCents: number;
}

/** Returns the pickup time. Without one, an order placed outside the kitchen's hours gets the first free slot. */
export function pickupTime(venue: Venue, now: Date, wanted: string | null = null): string | null {
  const { day, time } = inItaly(now);
  // With shifts 12:00–14:30 and 19:00–22:00, 16:00 lies outside both and counts as closed. An
  // empty list of shifts also counts as closed, but a missing list doesn't.
  const isClosed = shiftsOn(venue, day)?.every((shift) => time < shift.startTime || time > shift.endTime);
  if (wanted || !isClosed) return wanted;
  // The result is null if every slot is full, so callers must expect an order without a time.
  return listSlots(venue, now).find(({ full }) => !full)?.dateTime ?? null;
}

/** Refuses orders that the venue can't carry out. Returns the delivery fee, if there is one. */
export function checkPickup(
  platform: Platform,
  restaurant: Stored<Restaurant>,
  { orderType, requestedTime, dishesCents }: Wish,
  body: unknown,
): number | undefined {
  if (orderType === 'TABLE') return undefined;
  const { takeawayEnabled, deliveryEnabled, deliveryFeeBands, deliveryFeeCents } = paymentOffer(restaurant);
  if (!{ TAKEAWAY: takeawayEnabled, DELIVERY: deliveryEnabled }[orderType])
    refuse(409, 'Il locale non offre più questo servizio: scegline un altro.');
  const venue = venueOf(platform, restaurant.id);
  const now = platform.clock.now();
  if (isClosedForToday(venue, inItaly(now)))
    refuse(409, 'Per oggi il locale ha chiuso: ora non prepariamo ordini.');
  checkSlot(venue, now, requestedTime);
  if (orderType === 'TAKEAWAY') return undefined;

  const delivery = { ...NO_ADDRESS, ...read(body, { ...addressFields, distanceKm: atLeast(0, decimal) }) };
  // Several fields can be wrong at once, but the guest is told only about the first one.
  const [problem] = Object.values(deliveryProblems(delivery, restaurant));
  if (problem) refuse(400, problem);
  const { deliveryMinOrderCents = 0, deliveryRadiusKm } = restaurant;
  if (dishesCents < deliveryMinOrderCents)
    refuse(409, `Consegniamo ordini da almeno ${formatEuroCents(deliveryMinOrderCents)}.`);
  // A radius that is unset or zero sets no limit.
  if (deliveryRadiusKm && (delivery.distanceKm ?? 0) > deliveryRadiusKm)
    refuse(409, `Consegniamo fino a ${deliveryRadiusKm} km.`);
  return deliveryFeeForDistance(deliveryFeeBands, delivery.distanceKm, deliveryFeeCents);
}
