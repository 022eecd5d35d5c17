import { eurosToCents } from '../../src/core/text/money';
import type { ItemDelivery } from '../../src/service/orders/ordersApi';
import { isUnpaid, type Order, type OrderItem } from '../../src/service/orders/ordersModel';
import type { GuestFinishedEvent, OrderUpdatedEvent } from '../../src/service/orders/orderStream';
import { isActiveOrder, type OrderStatus } from '../../src/service/orders/orderStatus';
import { returnIngredients, takeIngredients } from '../backoffice/stock';
import { eventTitle } from '../marketing/eventRecords';
import { reservations, reservationSeatedAt, unseatAt } from '../reservations/reservations';
import { chargesOf } from './charges';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { venueTable, type Stored, type Venue } from '../kit/store';
import { restaurants } from '../venue/venues';
import { vatRatesOf } from './vatRates';

/** The life of an order, from being placed until its table is freed. */

/** Fields that are stored with an order, but not sent to clients as part of it. */
interface Sender {
  /** Stays the same when an order is sent again. */
  clientRequestId?: string;
  /** Identifies the guest's phone. */
  deviceToken?: string;
  /** The table where a guest ordered takeaway. The order doesn't belong to that table. */
  orderedAtTable?: number;
  /** True if the guest pays immediately and entered no PIN. */
  skipPin?: boolean;
  takenBy?: number;
  /** The cost on top of the dishes, see `chargesOf`. */
  chargesCents?: number;
  deliveryFeeCents?: number;
  /** The VAT rate of each dish at the time of the order, by dish ID. */
  vatRates?: Record<number, number>;
  /** The customer who picks up the order. */
  customerId?: number | null;
  customerName?: string;
  customerPhone?: string | null;
}

export type StoredOrder = Order & Sender;

export const orders = venueTable<StoredOrder>('orders');

/** Tables whose guests said that they have finished. */
export const finishedGuests = venueTable<GuestFinishedEvent & { id: number }>('finishedGuests');

// ── Queries ─────────────────────────────────────────────────────────────────────────────────────────

/** True while an order needs staff: at a table until it is freed, otherwise until the order is handed over. */
export const isOpen = ({ status, tableNumber }: Stored<Order>) =>
  isActiveOrder(status) && (tableNumber !== null || status !== 'DELIVERED');

const openOrders = (venue: Venue) => orders(venue).where(isOpen);

export const openOrdersAt = (venue: Venue, tableNumber: number) =>
  orders(venue).where((order) => order.tableNumber === tableNumber && isActiveOrder(order.status));

/** True if the order was placed at this table, whether to eat there or to take away. */
export const isOrderedAt = (tableNumber: number) => (order: StoredOrder) =>
  (order.tableNumber ?? order.orderedAtTable) === tableNumber;

/** Statuses, most urgent first. A table has that of its most urgent order. */
const MOST_PRESSING: OrderStatus[] = ['READY', 'PENDING', 'CONFIRMED', 'DELIVERED'];

export function serviceStatuses(venue: Venue): Map<number, OrderStatus> {
  const statuses = new Map<number, OrderStatus>();
  const pressing = ({ status }: Stored<Order>) => MOST_PRESSING.indexOf(status);
  const byUrgency = openOrders(venue).toSorted((left, right) => pressing(right) - pressing(left));
  for (const { tableNumber, status } of byUrgency) {
    if (tableNumber !== null) statuses.set(tableNumber, status);
  }
  return statuses;
}

/** Returns the order as staff receive it. */
export function describeOrder(venue: Venue, stored: Stored<StoredOrder>): Order {
  const {
    clientRequestId: _request,
    deviceToken: _device,
    orderedAtTable: _table,
    skipPin: _paysAtOnce,
    takenBy: _member,
    chargesCents: _charges,
    deliveryFeeCents: _fee,
    vatRates: _rates,
    customerId: _account,
    customerName: _name,
    customerPhone: _phone,
    ...fields
  } = stored;
  const order = { ...fields, ...eventOf(venue, stored) };
  if (!order.ayceMode || order.tableNumber === null) return order;
  return { ...order, ayceTableTotal: countDishes(ayceOrdersAt(venue, order.tableNumber)) };
}

/** Returns the event that the party at the table booked for. */
function eventOf(venue: Venue, { reservationId }: Stored<Order>) {
  const menuEventId =
    reservationId && reservations(venue).find(({ id }) => id === reservationId)?.menuEventId;
  return menuEventId ? { menuEventId, menuEventTitle: eventTitle(venue, menuEventId) } : undefined;
}

const ayceOrdersAt = (venue: Venue, tableNumber: number) =>
  openOrdersAt(venue, tableNumber).filter(({ ayceMode }) => ayceMode);

export const countDishes = (counted: readonly Stored<Order>[], dishId?: number) =>
  counted
    .flatMap(({ items }) => items)
    .filter((item) => dishId === undefined || item.dishId === dishId)
    .reduce((sum, { quantity }) => sum + quantity, 0);

// ── Changes ─────────────────────────────────────────────────────────────────────────────────────────

export const ordersTopic = (venue: Venue) => `orders of ${venue.id}`;

type NewOrder = Pick<Order, 'items' | 'orderType'> & Partial<Omit<StoredOrder, 'id'>>;

/** Returns the price of the dishes alone, in euros. */
export const totalOf = (items: readonly OrderItem[]) =>
  items.reduce((cents, { dishPrice, quantity }) => cents + eurosToCents(dishPrice) * quantity, 0) / 100;

/** Returns what the order adds to the bill, in euros. All-you-can-eat dishes are included in the price per person. */
export const addUp = (order: Pick<Order, 'items' | 'ayceMode'>, chargesCents: number) =>
  ((order.ayceMode ? 0 : eurosToCents(totalOf(order.items))) + chargesCents) / 100;

/** Stores the order and notifies everyone who follows the venue. If it was sent before, returns the existing order. */
export function placeOrder(platform: Platform, venue: Venue, order: NewOrder): Stored<StoredOrder> {
  const known = findSent(venue, order.clientRequestId);
  if (known) return known;
  const now = platform.clock.now().toISOString();
  const beside = typeof order.tableNumber === 'number' ? openOrdersAt(venue, order.tableNumber) : [];
  // The next party may already have arrived, but this order belongs to the guests at the table.
  const earlier = beside.find(isUnpaid);
  const chargesCents = order.chargesCents ?? chargesOf(restaurants(venue).get(venue.id), beside, order);
  const placed = orders(venue).add({
    status: 'PENDING',
    tableNumber: null,
    createdAt: now,
    updatedAt: now,
    total: addUp(order, chargesCents),
    reservationId: earlier ? earlier.reservationId : reservationSeatedAt(venue, order.tableNumber, now)?.id,
    vatRates: vatRatesOf(venue, order.items, order.orderType),
    ...order,
    chargesCents,
  });
  forgetFinished(venue, placed.tableNumber);
  settleStock(platform, venue, placed);
  platform.events.publish(ordersTopic(venue), 'new-order', describeOrder(venue, placed));
  return placed;
}

export const findSent = (venue: Venue, clientRequestId: string | undefined) =>
  clientRequestId ? orders(venue).find((order) => order.clientRequestId === clientRequestId) : undefined;

export function moveOrder(platform: Platform, venue: Venue, id: number, status: OrderStatus): void {
  if (status === 'TABLE_CLEARED') refuse(400, 'Un ordine si chiude liberando il suo tavolo.');
  changeStatus(platform, venue, orders(venue).get(id), status);
}

function changeStatus(
  platform: Platform,
  venue: Venue,
  order: Stored<StoredOrder>,
  status: OrderStatus,
): void {
  if (order.status === status) return;
  const wasAccepted = order.status !== 'PENDING';
  const moved = orders(venue).change(order.id, { status, updatedAt: platform.clock.now().toISOString() });
  settleStock(platform, venue, moved, wasAccepted);
  const event: OrderUpdatedEvent = { orderId: order.id, status };
  platform.events.publish(ordersTopic(venue), 'order-updated', event);
}

/** Deletes an order that nobody should cook or pay for. */
export function cancelOrder(platform: Platform, venue: Venue, id: number): void {
  orders(venue).remove(id);
  returnIngredients(platform, venue, { refType: 'ORDER', refId: id });
}

/** Takes the ingredients from stock when an order is accepted, and returns them if that is undone. */
function settleStock(
  platform: Platform,
  venue: Venue,
  { id, status, items }: Stored<StoredOrder>,
  wasAccepted = false,
): void {
  const reference = { refType: 'ORDER', refId: id } as const;
  if (status === 'PENDING') returnIngredients(platform, venue, reference);
  else if (!wasAccepted) takeIngredients(platform, venue, reference, items);
}

/** Records how many units of each line were served. */
export function deliverItems(
  platform: Platform,
  venue: Venue,
  id: number,
  deliveries: readonly ItemDelivery[],
): void {
  const order = orders(venue).get(id);
  const delivered = new Map(deliveries.map((line) => [line.orderItemId, line.deliveredQuantity]));
  const items = order.items.map((item) => {
    const quantity = delivered.get(item.id ?? -1) ?? refuse(400, `Manca la quantità di «${item.dishName}».`);
    return { ...item, deliveredQuantity: Math.min(Math.max(quantity, 0), item.quantity) };
  });
  orders(venue).change(id, { items, updatedAt: platform.clock.now().toISOString() });
}

/** Closes the orders of a table after its guests have left. Their phones can't order there any more. */
export function closeOrdersAt(platform: Platform, venue: Venue, tableNumber: number): void {
  const closed = openOrdersAt(venue, tableNumber);
  for (const order of closed) changeStatus(platform, venue, order, 'TABLE_CLEARED');
  unseatAt(venue, tableNumber, closed);
  forgetFinished(venue, tableNumber);
}

/** Records that the guests have finished and wait for the bill. Calling it again changes nothing. */
export function finishGuests(platform: Platform, venue: Venue, tableNumber: number): void {
  if (finishedGuests(venue).find((table) => table.tableNumber === tableNumber)) return;
  const event: GuestFinishedEvent = { tableNumber, finishedAt: platform.clock.now().toISOString() };
  finishedGuests(venue).add(event);
  platform.events.publish(ordersTopic(venue), 'guest-finished', event);
}

const forgetFinished = (venue: Venue, tableNumber: number | null) =>
  finishedGuests(venue).removeWhere((table) => table.tableNumber === tableNumber);
