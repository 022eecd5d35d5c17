import { eurosToCents } from '../../src/core/text/money';
import type { CourseProgress } from '../../src/ordering/table/courseProgressModel';
import { paymentWaysForOrder } from '../../src/ordering/bill/tableCheckoutModel';
import { orderStatusLabel } from '../../src/service/orders/orderStatus';
import type { Restaurant } from '../../src/venue/restaurant';
import { dishes } from '../menu/catalogue';
import { guest, tableOfGuest, type GuestRequest } from './guests';
import { HOUR } from '../kit/clock';
import { atLeast, flag, integer, oneOf, orNull, read, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Request, Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { countGuests } from '../service/charges';
import { readWantedDishes, toOrderItems, type WantedDish } from '../service/orderLines';
import {
  countDishes,
  findSent,
  finishGuests,
  isOpen,
  isOrderedAt,
  openOrdersAt,
  orders,
  placeOrder,
  totalOf,
  type StoredOrder,
} from '../service/orders';
import { checkOrderPin } from '../service/orderPin';
import { paymentOffer } from '../cassa/paymentOffer';
import { splitSessionAt } from '../cassa/splitSessions';
import { isOwed } from '../cassa/payments';
import { addressFields, checkPickup, pickupTime } from './pickup';

/** Orders by guests at a table, and their progress. */

const orderFields = {
  tableId: integer,
  qrToken: text,
  pin: orNull(text),
  /** Orders that are paid by card at once don't need a PIN. */
  skipPin: flag,
  customerNotes: text,
  orderType: oneOf('TABLE', 'TAKEAWAY', 'DELIVERY'),
  requestedTime: orNull(text),
  ayceMode: flag,
  guestCount: atLeast(1, integer),
  deviceToken: text,
  clientRequestId: text,
};

/** Checks an order without a PIN. Only its payment proves that it is genuine, so the next one has to wait for that. */
function checkPaidAtOnce(
  venue: Venue,
  restaurant: Stored<Restaurant>,
  { tableNumber, deviceToken, cents }: { tableNumber: number; deviceToken?: string; cents: number },
): void {
  if (!paymentWaysForOrder(paymentOffer(restaurant), cents).card)
    refuse(409, 'Questo ordine non si paga con carta: per inviarlo serve il PIN.');
  const isHere = isOrderedAt(tableNumber);
  // Many homes can use the same printed code. So takeaway is owed by the phone that ordered it, not by its neighbours.
  const isTheirs = (order: StoredOrder) =>
    isHere(order) && (order.tableNumber !== null || order.deviceToken === deviceToken);
  if (
    orders(venue).find((order) => order.skipPin === true && isTheirs(order) && isOpen(order) && isOwed(order))
  )
    refuse(409, "C'è già un ordine da pagare: paga quello, o chiedi il PIN al personale.");
}

function sendOrder({ platform, restaurant, venue, body }: Request & GuestRequest) {
  const { tableId, qrToken, pin, customerNotes, ...sent } = read(body, orderFields);
  const { tableNumber, id, active } = tableOfGuest(venue, tableId, qrToken);
  const known = findSent(venue, sent.clientRequestId);
  if (known) return { id: known.id };
  if (!active) refuse(409, 'Da questo tavolo ora non si ordina: chiama il personale.');

  const { orderType = 'TABLE', ayceMode = false, deviceToken } = sent;
  const open = openOrdersAt(venue, tableNumber);
  const mine = open.filter((order) => order.deviceToken === deviceToken);
  // Guests who have already ordered all you can eat keep it when the venue stops offering it, for example after lunch.
  if (ayceMode && !restaurant.ayceEnabled && !mine.some((order) => order.ayceMode))
    refuse(409, "L'All You Can Eat ora non è disponibile: ordina dal menu.");
  if (!sent.skipPin) checkOrderPin(platform, venue, id, pin ?? '');

  const wanted = readWantedDishes(body);
  if (deviceToken && mine.length === 0)
    refuseWhoHasLeft(venue, tableNumber, deviceToken, platform.clock.now());
  if (ayceMode) refuseTooManyPending(restaurant, mine);
  // For all you can eat, the limit applies to each guest, otherwise to the whole table.
  refuseBeyondLimits(venue, restaurant, wanted, { ayceMode, before: ayceMode ? mine : open });

  const items = toOrderItems(venue, wanted, { ayceMode });
  const dishesCents = eurosToCents(totalOf(items));
  const deliveryFeeCents = checkPickup(platform, restaurant, { orderType, ...sent, dishesCents }, body);
  if (sent.skipPin) checkPaidAtOnce(venue, restaurant, { tableNumber, deviceToken, cents: dishesCents });

  // Guests who split the bill aren't asked how many they are, because the table has already said so.
  const isCovered = orderType === 'TABLE' && !ayceMode;
  const sharing = isCovered ? splitSessionAt(platform, venue, tableNumber) : undefined;
  const others = open.filter((order) => order.deviceToken !== deviceToken);
  const uncounted = Math.max(0, (sharing?.guestCount ?? 0) - countGuests(others, 0));

  const placed = placeOrder(platform, venue, {
    ...sent,
    guestCount: sent.guestCount ?? (uncounted || undefined),
    ...(orderType === 'TABLE'
      ? { tableNumber }
      : {
          orderedAtTable: tableNumber,
          requestedTime: pickupTime(venue, platform.clock.now(), sent.requestedTime),
        }),
    orderType,
    ayceMode,
    deliveryFeeCents,
    source: 'DIRECT',
    items,
    customerNotes:
      [
        customerNotes,
        orderType !== 'TABLE' && `Dal tavolo ${tableNumber}`,
        ...Object.values(read(body, addressFields)),
      ]
        .filter(Boolean)
        .join(', ') || null,
  });
  return { id: placed.id };
}

const STILL_AWAY = 2 * HOUR;

/** Refuses orders from phones whose guests have left: staff have freed the table since their last order. */
function refuseWhoHasLeft(venue: Venue, tableNumber: number, device: string, now: Date): void {
  const since = new Date(now.getTime() - STILL_AWAY).toISOString();
  const hasLeft = orders(venue).find(
    (order) =>
      order.status === 'TABLE_CLEARED' &&
      order.tableNumber === tableNumber &&
      order.deviceToken === device &&
      (order.updatedAt ?? '') > since,
  );
  if (hasLeft) refuse(409, 'Il tavolo è già stato liberato: per ordinare ancora chiedi al personale.');
}

/** The guests' page relies on the format of this message, and replaces it with a text of its own. */
function refuseTooManyPending(restaurant: Stored<Restaurant>, mine: readonly Stored<StoredOrder>[]): void {
  const most = restaurant.ayceBlockReorder ? (restaurant.ayceMaxPendingOrders ?? Infinity) : Infinity;
  const pending = mine.filter(({ status }) => status !== 'DELIVERED').length;
  if (pending >= most) refuse(409, `TOO_MANY_PENDING:${pending}:${most}`);
}

function refuseBeyondLimits(
  venue: Venue,
  restaurant: Stored<Restaurant>,
  wanted: readonly WantedDish[],
  { ayceMode, before }: { ayceMode: boolean; before: readonly Stored<StoredOrder>[] },
): void {
  for (const dishId of new Set(wanted.map((line) => line.dishId))) {
    const dish = dishes(venue).find(({ id }) => id === dishId);
    const most = ayceMode ? (dish?.ayceMaxPerTable ?? restaurant.ayceDefaultMaxPerTable) : dish?.maxPerTable;
    if (!dish || typeof most !== 'number') continue;
    const now = wanted.filter((line) => line.dishId === dishId);
    const units = now.reduce((sum, { quantity }) => sum + quantity, countDishes(before, dishId));
    if (units > most) refuse(409, `«${dish.name}»: al massimo ${most}, contando quelli già ordinati.`);
  }
}

// ── Progress ────────────────────────────────────────────────────────────────────────────────────────

const SHOWN_AFTERWARDS = 6 * HOUR;

/** Returns the open orders at the table, or recent ones once it was freed, so that a phone can still find its own. */
function coursesOf(venue: Venue, tableNumber: number, device: string | undefined, now: Date) {
  const open = openOrdersAt(venue, tableNumber);
  if (open.length > 0 || !device) return open;
  const since = new Date(now.getTime() - SHOWN_AFTERWARDS).toISOString();
  return orders(venue).where((order) => order.tableNumber === tableNumber && order.createdAt > since);
}

const describeCourse = (order: Stored<StoredOrder>, index: number): CourseProgress['courses'][number] => ({
  orderId: order.id,
  courseNumber: index + 1,
  ayceMode: order.ayceMode ?? false,
  status: order.status,
  statusLabel: orderStatusLabel(order.status),
  items: order.items.map(({ dishName, quantity, deliveredQuantity }) => ({
    dishName,
    quantity,
    deliveredQuantity,
  })),
  createdAt: order.createdAt,
});

export function guestOrderRoutes(server: Server): void {
  server.post('/api/public/:slug/orders', guest, sendOrder);

  server.get('/api/public/:slug/tables/:id/course-progress', guest, ({ platform, venue, id, query }) => {
    const { tableNumber } = tableOfGuest(venue, id, query.qr);
    const { deviceToken } = query;
    const courses = coursesOf(venue, tableNumber, deviceToken, platform.clock.now())
      .map((order, index) => ({ order, course: describeCourse(order, index) }))
      .filter(({ order }) => !deviceToken || order.deviceToken === deviceToken)
      .map(({ course }) => course);
    return { courses } satisfies CourseProgress;
  });

  /** "Ho finito": the guests have finished and wait for the bill. */
  server.post('/api/public/:slug/tables/:id/finished', guest, ({ platform, venue, id, query }) => {
    const { tableNumber } = tableOfGuest(venue, id, query.qr);
    if (openOrdersAt(venue, tableNumber).length === 0) refuse(409, 'A questo tavolo non ci sono ordini.');
    finishGuests(platform, venue, tableNumber);
  });
}
