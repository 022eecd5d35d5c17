import type { SessionMode } from '../../cassa/cassaModel';
import type { OrderTerms, OrderType } from '../table/orderTerms';

/** What this phone has done at the table: which orders it sent, and what it did about paying them. No totals. */

/** What the phone knows about paying an order. At most one of these is true. */
export interface PaymentState {
  /** By card, with this phone. */
  isPaid?: boolean;
  /** How staff were asked for the bill. Whether they have collected it or called it off, the phone never learns. */
  askedFor?: OrderTerms['billBy'];
  /** Why the server has taken no payment, in its words: "Questo conto è già stato pagato." */
  refusal?: string;
}

export interface SentOrder extends PaymentState {
  orderId: number;
  orderType: OrderType;
  mode: SessionMode;
  /** For whom the cover charge is paid, else 1. */
  guests: number;
  ts: number;
  /** Known only to the page that sent it, and never for all-you-can-eat. */
  dishesCents?: number;
  /** The table's courses have named it. They leave out what is taken away, and perhaps what nobody has accepted yet. */
  isCourse?: boolean;
}

export interface Visit {
  orders: SentOrder[];
  /** The guest's shares of a divided bill, and the table's orders when he took them. */
  share?: { isPaid: boolean; orderIds: number[]; ts: number };
}

/** What one request or one card payment is for. */
export interface OpenBill extends Omit<SentOrder, 'ts' | 'isPaid'> {
  /** The calls name the last of them, `orderId`. */
  orderIds: number[];
  /** What a tip is reckoned from, if all of its dishes are known. */
  dishesCents: number | undefined;
}

const hasAnswer = ({ askedFor, refusal }: PaymentState) => Boolean(askedFor ?? refusal);

function toBill(orders: readonly SentOrder[]): OpenBill[] {
  const last = orders.at(-1);
  if (!last) return [];
  // Staff may have collected what was handed to them before, and nobody tips on that again.
  const tipped = hasAnswer(last) ? orders : orders.filter((order) => !hasAnswer(order));
  const sums = tipped.map(({ dishesCents }) => dishesCents);
  const known = sums.filter((cents) => cents !== undefined);
  return [
    {
      orderId: last.orderId,
      orderType: last.orderType,
      mode: last.mode,
      guests: Math.max(...orders.map(({ guests }) => guests)),
      orderIds: orders.map(({ orderId }) => orderId),
      askedFor: last.askedFor,
      refusal: last.refusal,
      dishesCents: known.length === sums.length ? known.reduce((sum, cents) => sum + cents, 0) : undefined,
    },
  ];
}

const isAtTable = ({ orderType }: SentOrder) => orderType === 'TABLE';
const isFlatRate = (order: SentOrder) => isAtTable(order) && order.mode === 'AYCE';

export const isFlatRatePaid = ({ orders }: Visit) =>
  orders.some((order) => isFlatRate(order) && order.isPaid);

/** This phone has said for how many the cover charge is. */
export const isCoverCounted = ({ orders }: Visit) =>
  orders.some((order) => isAtTable(order) && order.mode === 'NORMAL');

/** At the table one bill grows; what is taken away or brought home is paid by itself. */
export function openBills(orders: readonly SentOrder[]): OpenBill[] {
  // All-you-can-eat is paid once, however many courses follow.
  const flatRate = orders.findLast((order) => isFlatRate(order) && (order.isPaid || hasAnswer(order)));
  const owed = orders
    .map((order) => {
      if (!flatRate || !isFlatRate(order)) return order;
      const { isPaid, askedFor, refusal } = flatRate;
      return { ...order, isPaid, askedFor, refusal };
    })
    .filter(({ isPaid }) => !isPaid);
  const takenAway = owed.filter((order) => !isAtTable(order));
  return [owed.filter(isAtTable), ...takenAway.map((order) => [order])].flatMap(toBill);
}

/** The orders that the server listed as open, and when. */
export interface OpenOrders {
  ids: readonly number[];
  readAt: number;
}

/**
 * Once the table is freed, what was ordered and paid there is no part of the next visit. The courses tell so, but
 * only of orders that they have named before.
 */
export function currentVisit({ orders, share }: Visit, open: OpenOrders | undefined): Visit {
  if (!open) return { orders, share };
  const lasting = orders.filter(
    ({ orderId, ts, isCourse }) => !isCourse || open.readAt < ts || open.ids.includes(orderId),
  );
  const goesOn = (id: number) => open.ids.includes(id) || lasting.some(({ orderId }) => orderId === id);
  const isShared =
    share && (open.readAt < share.ts || share.orderIds.length === 0 || share.orderIds.some(goesOn));
  return { orders: lasting, share: isShared ? share : undefined };
}
