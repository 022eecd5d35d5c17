/*
 * Serves the staff endpoints for orders: listing and following them, taking one at a table,
 * changing its status, recording deliveries, deleting it and storing reports about unpaid bills.
 * Each route names the permissions it accepts, reads the request's fields and leaves changes to
 * orders to the functions in `orders`. The stream uses the topic on which those functions publish,
 * so an order taken here also reaches the staff who follow the venue.
 */
import type { VazeDideReport } from '../../src/service/orders/ordersApi';
import { ORDER_STATUS_STEPS } from '../../src/service/orders/orderStatus';
import { MINUTE } from '../kit/clock';
import {
  atLeast,
  filledText,
  integer,
  json,
  listOf,
  oneOf,
  orNull,
  read,
  readAll,
  text,
} from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Request, Server } from '../kit/server';
import { venueTable, type Venue } from '../kit/store';
import { toOrderItems, readWantedDishes } from './orderLines';
import {
  cancelOrder,
  deliverItems,
  describeOrder,
  findSent,
  moveOrder,
  orders,
  ordersTopic,
  placeOrder,
} from './orders';
import { staff, type StaffRequest } from '../venue/staff';
import { diningTables } from './tables';

const unpaidReports = venueTable<VazeDideReport & { id: number; createdAt: string }>('unpaidReports');

/** With a limit, returns the newest orders first. Otherwise returns all of them, in the order they were stored. */
function listOrders(venue: Venue, limit: number | undefined) {
  const stored = orders(venue).all();
  const newest = () =>
    stored
      .toSorted((left, right) => right.createdAt.localeCompare(left.createdAt) || right.id - left.id)
      .slice(0, limit);
  // A limit of 0 counts as no limit. Each order goes through `describeOrder`, which drops the
  // fields that are stored but not sent.
  return (limit ? newest() : stored).map((order) => describeOrder(venue, order));
}

const MOST_A_MINUTE = 30;

/**
 * Takes an order that a staff member enters for a table. It starts as PENDING, because no status
 * is passed to `placeOrder`, so its ingredients stay in stock until it is accepted.
 */
function takeOrder({ platform, venue, member, body }: Request & StaffRequest) {
  const { clientRequestId, guestCount } = read(body, {
    clientRequestId: text,
    guestCount: orNull(atLeast(1, integer)),
  });
  // This comes before the limit and the table checks, so an order sent again gets its first result
  // even if the limit is reached or the table has been disabled since.
  const sent = findSent(venue, clientRequestId);
  if (sent) return describeOrder(venue, sent);

  // ISO times in UTC have the same length and sort alphabetically by time, so comparing the
  // strings below is enough.
  const since = new Date(platform.clock.now().getTime() - MINUTE).toISOString();
  const recent = orders(venue).where((order) => order.takenBy === member.id && order.createdAt > since);
  // The order being taken isn't stored yet: with 29 recent orders it is the thirtieth and passes,
  // with 30 it is refused. The count is per staff member.
  if (recent.length >= MOST_A_MINUTE)
    refuse(429, 'Troppe comande di fila: aspetta un minuto.', { retryAfterSeconds: 60 });

  const { tableId } = readAll(body, { tableId: integer });
  const table =
    diningTables(venue).find(({ id }) => id === tableId) ?? refuse(404, "Questo tavolo non c'è più.");
  if (!table.active) refuse(409, `Il tavolo ${table.tableNumber} è disattivato.`);
  const placed = placeOrder(platform, venue, {
    tableNumber: table.tableNumber,
    orderType: 'TABLE',
    source: 'STAFF',
    items: toOrderItems(venue, readWantedDishes(body)),
    guestCount,
    clientRequestId,
    takenBy: member.id,
  });
  return describeOrder(venue, placed);
}

export function staffOrderRoutes(server: Server): void {
  const mayRead = staff(
    'ORDERS_READ',
    'ORDERS_TAKE',
    'ORDERS_ADVANCE',
    'ORDERS_MANAGE',
    'ORDERS_CASH',
    'TABLES',
  );
  const mayAdvance = staff('ORDERS_ADVANCE', 'ORDERS_MANAGE');

  // Without a limit in the query, `Number` gives NaN, which becomes undefined. A limit of "2.9"
  // becomes 2.
  server.get('/api/orders', mayRead, ({ venue, query }) =>
    listOrders(venue, Math.trunc(Number(query.limit)) || undefined),
  );
  server.stream('/api/orders/stream', mayRead, ({ venue }) => ordersTopic(venue));

  server.post('/api/orders/manual', staff('ORDERS_TAKE', 'ORDERS_MANAGE'), takeOrder);

  // `moveOrder` refuses TABLE_CLEARED, since that status comes from freeing the table. Setting the
  // status that an order already has publishes nothing.
  server.put('/api/orders/:id/status', mayAdvance, ({ platform, venue, id, body }) =>
    moveOrder(platform, venue, id, readAll(body, { status: oneOf(...ORDER_STATUS_STEPS) }).status),
  );
  server.put(
    '/api/orders/:id/item-deliveries',
    staff('ORDERS_TAKE', 'ORDERS_ADVANCE', 'ORDERS_MANAGE'),
    ({ platform, venue, id, body }) => {
      // All lines are read before `deliverItems` runs. It needs a quantity for each line of the
      // order and limits it to what was ordered: 5 delivered of 3 is stored as 3.
      const lines = readAll(body, { items: listOf(json) }).items;
      const line = { orderItemId: integer, deliveredQuantity: integer };
      deliverItems(
        platform,
        venue,
        id,
        lines.map((sent) => readAll(sent, line)),
      );
    },
  );
  server.delete('/api/orders/:id', staff('ORDERS_MANAGE'), ({ platform, venue, id }) =>
    cancelOrder(platform, venue, id),
  );

  server.post('/api/vaze-dide-reports', mayRead, ({ platform, venue, body }) => {
    const { reportText } = readAll(body, { reportText: filledText });
    // The defaults store null for whatever the report doesn't refer to.
    const {
      tableNumber = null,
      orderId = null,
      paymentRequestId = null,
    } = read(body, {
      tableNumber: orNull(integer),
      orderId: orNull(integer),
      paymentRequestId: orNull(integer),
    });
    const createdAt = platform.clock.now().toISOString();
    unpaidReports(venue).add({ tableNumber, orderId, paymentRequestId, reportText, createdAt });
  });
}
