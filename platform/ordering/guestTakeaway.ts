/*
 * Lets guests order takeaway without being at a table: they read whether the venue accepts orders,
 * today's menu and the pickup slots, then send the order. The info route and the order route both
 * ask closedReason, so they apply the same rules. An order passes its checks before anything is
 * placed, and then gets a payment at the cash desk that stays open until pickup.
 */
import { EU_ALLERGEN_CODES } from '../../src/menu/allergens/allergens';
import type { GuestMenuCategory } from '../../src/ordering/guestMenu';
import type { TakeawayInfo } from '../../src/ordering/takeaway/takeawayOrderModel';
import { signedInCustomer } from '../customer/customers';
import { guestMenuOf } from './guestMenu';
import { guest, type GuestRequest } from './guests';
import { pickupTime } from './pickup';
import { inItaly } from '../kit/clock';
import { filledText, listOf, oneOf, orNull, read, readAll, text } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Request, Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { readOffer, readWantedDishes, toOrderItems } from '../service/orderLines';
import { placeOrder } from '../service/orders';
import { openPayment } from '../cassa/payments';
import { takeawayBlock, takeawayDishes } from '../service/takeaway';
import { checkSlot, listSlots } from '../service/takeawaySlots';
import { isClosedForToday, nextOpening } from '../venue/openingHours';

/** Takeaway orders from anywhere. Guests pay when they pick up their food. */

/** Returns why nobody can order at the moment, in words for guests, or null. */
function closedReason(platform: Platform, venue: Venue): string | null {
  // The first reason that applies is the one guests read. A venue that is closed and hasn't
  // published its menu therefore says when it opens, not that the menu is missing.
  if (takeawayBlock(platform, venue)) return 'Al momento non accettiamo ordini d’asporto online.';
  const present = inItaly(platform.clock.now());
  if (isClosedForToday(venue, present)) {
    const opens = nextOpening(venue, present);
    return opens ? `Ora siamo chiusi: apriamo ${opens}.` : 'Al momento siamo chiusi.';
  }
  return takeawayDishes(platform, venue).length > 0
    ? null
    : "Il menu d'asporto di oggi non è ancora stato pubblicato.";
}

function describeTakeaway({ platform, restaurant, venue }: Request & GuestRequest): TakeawayInfo {
  // Asked once, so that acceptingOrders and blockedReason can't contradict each other.
  const blockedReason = closedReason(platform, venue);
  return {
    acceptingOrders: blockedReason === null,
    restaurantName: restaurant.name,
    blockedReason,
    phone: restaurant.phone,
    fiscalEnabled: restaurant.fiscalEnabled,
  };
}

const contact = {
  customerPhone: orNull(text),
  customerEmail: orNull(text),
  customerNotes: orNull(text),
  customerAllergens: listOf(oneOf(...EU_ALLERGEN_CODES)),
  requestedTime: orNull(text),
};

function order(request: Request & GuestRequest) {
  const { platform, venue, body } = request;
  // An account is optional: without one, the order is placed with no customerId.
  const account = signedInCustomer(request);
  const { customerName } = readAll(body, { customerName: filledText });
  const { customerEmail, ...fields } = read(body, contact);

  // Checked again here, because the venue may have closed since the guest's page loaded its info.
  const closed = closedReason(platform, venue);
  if (closed) refuse(409, closed);
  checkSlot(venue, platform.clock.now(), fields.requestedTime);

  // Replaces the dishes of the venue's general offer with today's takeaway dishes, and keeps the
  // rest of that offer. The map is keyed by dish id.
  const soldToday = new Map(takeawayDishes(platform, venue).map((dish) => [dish.id, dish]));
  const offer = { ...readOffer(venue), dishes: soldToday };
  const items = toOrderItems(venue, readWantedDishes(body), { offer });

  // requestedTime has to come after the spread: fields holds the time as the guest sent it, and
  // pickupTime's result must replace it.
  const placed = placeOrder(platform, venue, {
    ...fields,
    requestedTime: pickupTime(venue, platform.clock.now(), fields.requestedTime),
    customerName,
    customerId: account?.id,
    orderType: 'TAKEAWAY',
    source: 'DIRECT',
    items,
  });
  // Needs the id of the placed order, so it comes second. An email address typed for this order
  // wins over the account's. The name goes into the notes, which tells the payments at the cash
  // desk apart.
  openPayment(platform, venue, {
    paymentMethod: 'CASHIER',
    orderIds: [placed.id],
    customerEmail: customerEmail ?? account?.email ?? null,
    notes: customerName,
  });
  // Returns the time stored with the order, which may differ from the one the guest sent.
  return { id: placed.id, requestedTime: placed.requestedTime };
}

export function guestTakeawayRoutes(server: Server): void {
  const BASE = '/api/public/:slug/takeaway';
  server.get(`${BASE}/info`, guest, describeTakeaway);
  server.get(`${BASE}/menu`, guest, ({ platform, venue }): GuestMenuCategory[] => {
    // Before today's menu is published this list is empty, and guestMenuOf then returns no
    // categories rather than the full menu.
    const dishIds = takeawayDishes(platform, venue).map(({ id }) => id);
    // The empty locale stands for no chosen language, so texts stay as the venue wrote them.
    return guestMenuOf(venue, '', dishIds).map(({ id, ...category }) => ({ categoryId: id, ...category }));
  });
  server.get(`${BASE}/slots`, guest, ({ platform, venue }) => listSlots(venue, platform.clock.now()));
  server.post(`${BASE}/orders`, guest, order);
}
