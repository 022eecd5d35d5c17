import {
  isOpenBeachOrder,
  nextBeachOrderStatus,
  type BeachOrder,
} from '../../src/beach/orders/beachOrdersModel';
import { between, flag, integer, oneOf, readAll } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { dishes } from '../menu/catalogue';
import { beachLoyalty, beachOrders, beachStaff, placeOf, type StoredBeachOrder } from './beach';

/** The bar's side of ordering under the umbrella: what is offered, at which discount, and what came in. */

export function describeOrder(venue: Venue, order: Stored<StoredBeachOrder>): BeachOrder {
  const { id, status, createdAt, totalCents, discountCents, guestNote, items } = order;
  return {
    id,
    ...placeOf(venue, order.umbrellaId),
    status,
    createdAt,
    totalCents,
    discountCents,
    guestNote,
    items,
  };
}

function moveOrder(venue: Venue, id: number, body: unknown): void {
  const { status } = readAll(body, { status: oneOf('IN_PREPARAZIONE', 'CONSEGNATO', 'ANNULLATO') });
  const from = beachOrders(venue).get(id).status;
  const isAllowed = status === 'ANNULLATO' ? isOpenBeachOrder(from) : status === nextBeachOrderStatus(from);
  if (!isAllowed) refuse(409, 'L’ordine è cambiato nel frattempo.');
  beachOrders(venue).change(id, { status });
}

export function beachOrderRoutes(server: Server): void {
  server.get('/api/beach/orders', beachStaff, ({ venue }) =>
    beachOrders(venue)
      .all()
      .toReversed()
      .map((order) => describeOrder(venue, order)),
  );
  server.put('/api/beach/orders/:id/status', beachStaff, ({ venue, id, body }) => moveOrder(venue, id, body));

  server.patch('/api/beach/menu/dishes/:id/available', beachStaff, ({ venue, id, body }) => {
    dishes(venue).change(id, { beachAvailable: readAll(body, { available: flag }).available });
  });

  server.get('/api/beach/loyalty/config', beachStaff, ({ venue }) => beachLoyalty(venue).get());
  server.put('/api/beach/loyalty/config', beachStaff, ({ venue, body }) =>
    beachLoyalty(venue).change(readAll(body, { enabled: flag, discountPercent: between(0, 100, integer) })),
  );
}
