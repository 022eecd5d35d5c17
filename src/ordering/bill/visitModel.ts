import type { PaymentMethod, SessionMode } from '../../cassa/cassaModel';
import type { OrderType } from '../table/orderTerms';

/** What this phone has done at the table: which orders it sent, and what it did about paying them. No totals. */

export interface SentOrder {
  orderId: number;
  orderType: OrderType;
  mode: SessionMode;
  /** For whom the cover charge is paid, else 1. */
  guests: number;
  ts: number;
  /** STRIPE: paid by card. Else staff were asked for the bill, and the phone never learns what came of it. */
  settled?: PaymentMethod;
  /** Known only to the page that sent it, and never for all-you-can-eat. */
  dishesCents?: number;
}

export interface Visit {
  orders: SentOrder[];
  /** The guest's shares of a divided bill, and the table's orders when he took them. */
  share?: { how: PaymentMethod; orderIds: number[]; ts: number };
}

/** What one request or one card payment is for. */
export interface OpenBill extends Pick<SentOrder, 'orderId' | 'orderType' | 'mode' | 'guests'> {
  /** The calls name the last of them, `orderId`. */
  orderIds: number[];
  requested: Exclude<PaymentMethod, 'STRIPE'> | undefined;
  /** What a tip is reckoned from: the dishes that weren't handed to the desk, if all of them are known. */
  dishesCents: number | undefined;
}

function toBill(orders: readonly SentOrder[]): OpenBill[] {
  const last = orders.at(-1);
  if (!last) return [];
  const sums = orders.filter(({ settled }) => !settled).map(({ dishesCents }) => dishesCents);
  const known = sums.filter((cents) => cents !== undefined);
  return [
    {
      orderId: last.orderId,
      orderType: last.orderType,
      mode: last.mode,
      guests: Math.max(...orders.map(({ guests }) => guests)),
      orderIds: orders.map(({ orderId }) => orderId),
      requested: last.settled === 'STRIPE' ? undefined : last.settled,
      dishesCents: known.length === sums.length ? known.reduce((sum, cents) => sum + cents, 0) : undefined,
    },
  ];
}

const isAtTable = ({ orderType }: SentOrder) => orderType === 'TABLE';
const isFlatRate = (order: SentOrder) => isAtTable(order) && order.mode === 'AYCE';

export const isFlatRatePaid = ({ orders }: Visit) =>
  orders.some((order) => isFlatRate(order) && order.settled === 'STRIPE');

/** This phone has said for how many the cover charge is. */
export const isCoverCounted = ({ orders }: Visit) =>
  orders.some((order) => isAtTable(order) && order.mode === 'NORMAL');

/** At the table one bill grows; what is taken away or brought home is paid by itself. */
export function openBills(orders: readonly SentOrder[]): OpenBill[] {
  // All-you-can-eat is paid once, however many courses follow.
  const flatRate = orders.findLast((order) => isFlatRate(order) && order.settled)?.settled;
  const owed = orders
    .map((order) => (isFlatRate(order) ? { ...order, settled: order.settled ?? flatRate } : order))
    .filter(({ settled }) => settled !== 'STRIPE');
  const takenAway = owed.filter((order) => !isAtTable(order));
  return [owed.filter(isAtTable), ...takenAway.map((order) => [order])].flatMap(toBill);
}

/** The orders that the server listed as open, and when. */
export interface OpenOrders {
  ids: readonly number[];
  readAt: number;
}

/** Once the table is freed, what was ordered and paid there is no part of the next visit. */
export function currentVisit({ orders, share }: Visit, open: OpenOrders | undefined): Visit {
  const lasts = (ids: readonly number[], ts: number) =>
    !open || open.readAt < ts || ids.length === 0 || ids.some((id) => open.ids.includes(id));
  return {
    orders: orders.filter(({ orderId, ts }) => lasts([orderId], ts)),
    share: share && lasts(share.orderIds, share.ts) ? share : undefined,
  };
}
