/*
 * Shows the bar its orders and moves them from one status to the next. A change of status can also
 * add points and move stock, so it should go through moveOrder. Stock movements carry the order's
 * reference, which is how a cancellation finds out what to put back.
 */
import {
  isOpenBeachOrder,
  nextBeachOrderStatus,
  type BeachOrder,
} from '../../src/beach/orders/beachOrdersModel';
import { returnIngredients, takeIngredients } from '../backoffice/stock';
import { customerAccounts } from '../customer/customers';
import { between, flag, integer, oneOf, readAll } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { earnPoints } from '../marketing/loyalty';
import { dishes } from '../menu/catalogue';
import { beachLoyalty, beachOrders, beachStaff, umbrellaLabels, type StoredBeachOrder } from './beach';

/** Orders at the umbrella, as the bar sees them: the dishes on offer, the discount, and the orders. */

export function describeOrder(venue: Venue, order: Stored<StoredBeachOrder>): BeachOrder {
  // Picks the fields one by one, so that paid, invoice and customerUserId don't reach the
  // response.
  const { id, status, createdAt, totalCents, discountCents, guestNote, items } = order;
  return {
    id,
    ...umbrellaLabels(venue, order.umbrellaId),
    status,
    createdAt,
    totalCents,
    discountCents,
    guestNote,
    items,
  };
}

/** Adds points for an order once it is paid: by card, or at the umbrella when it is served. */
export function earnOrderPoints(
  platform: Platform,
  venue: Venue,
  order: StoredBeachOrder,
  paymentId?: number,
) {
  const customerEmail = customerAccounts(platform).find(({ id }) => id === order.customerUserId)?.email;
  earnPoints(platform, venue, { id: paymentId, customerEmail, orderIds: [] }, order.totalCents);
}

function moveOrder(platform: Platform, venue: Venue, id: number, body: unknown): void {
  const { status } = readAll(body, { status: oneOf('IN_PREPARAZIONE', 'CONSEGNATO', 'ANNULLATO') });
  // Has to be read before the change: both the check and the stock step below depend on the old
  // status.
  const from = beachOrders(venue).get(id).status;
  // Any open order can be cancelled, but otherwise only the direct next status is accepted, so no
  // step is skipped.
  const isAllowed = status === 'ANNULLATO' ? isOpenBeachOrder(from) : status === nextBeachOrderStatus(from);
  if (!isAllowed) refuse(409, "L'ordine è cambiato nel frattempo.");
  const order = beachOrders(venue).change(id, { status });
  if (status === 'CONSEGNATO' && !order.paid) earnOrderPoints(platform, venue, order);
  // The type is part of the reference because beach orders and other orders are numbered
  // separately: 7 can exist in both.
  const reference = { refType: 'BEACH_ORDER', refId: id } as const;
  // Cancelling an order that is still RICEVUTO returns nothing, since ingredients are only taken
  // when it leaves that status.
  if (status === 'ANNULLATO') returnIngredients(platform, venue, reference);
  else if (from === 'RICEVUTO') takeIngredients(platform, venue, reference, order.items ?? []);
}

export function beachOrderRoutes(server: Server): void {
  server.get('/api/beach/orders', beachStaff, ({ venue }) => {
    // Relies on the table listing its orders from oldest to newest.
    const all = beachOrders(venue).all();
    // Open orders come first, starting with the one that has waited longest. The others follow, newest first.
    return [
      ...all.filter(({ status }) => isOpenBeachOrder(status)),
      ...all.filter(({ status }) => !isOpenBeachOrder(status)).toReversed(),
    ].map((order) => describeOrder(venue, order));
  });
  server.put('/api/beach/orders/:id/status', beachStaff, ({ platform, venue, id, body }) =>
    moveOrder(platform, venue, id, body),
  );

  // Leaves the dish's own available flag alone, which moveStock clears when an ingredient runs
  // out.
  server.patch('/api/beach/menu/dishes/:id/available', beachStaff, ({ venue, id, body }) => {
    dishes(venue).change(id, { beachAvailable: readAll(body, { available: flag }).available });
  });

  server.get('/api/beach/loyalty/config', beachStaff, ({ venue }) => beachLoyalty(venue).get());
  // A new percentage applies to later orders only, because each order stores its own discount.
  server.put('/api/beach/loyalty/config', beachStaff, ({ venue, body }) =>
    beachLoyalty(venue).change(readAll(body, { enabled: flag, discountPercent: between(0, 100, integer) })),
  );
}
