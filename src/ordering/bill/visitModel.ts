import type { SessionMode } from '../../cassa/cassaModel';
import type { OrderTerms, OrderType } from '../table/orderTerms';

/** The orders that this phone has sent from the table, and how they were paid. Contains no totals. */

/** The payment state of an order, as far as the phone knows it. At most one field is set. */
export interface PaymentState {
  /** True if it was paid by card on this phone. */
  isPaid?: boolean;
  /** How the guest asked staff for the bill. The phone never learns whether they have collected or cancelled it. */
  askedFor?: OrderTerms['billBy'];
  /** The server's reason for refusing a payment, such as "Questo conto è già stato pagato." */
  refusal?: string;
}

export interface SentOrder extends PaymentState {
  orderId: number;
  orderType: OrderType;
  mode: SessionMode;
  /** How many guests pay the cover charge, otherwise 1. */
  guests: number;
  ts: number;
  /** Only known to the page that sent the order, and never for all you can eat. */
  dishesCents?: number;
  /** True once the table's courses have included the order. They leave out takeaway, and perhaps unaccepted orders. */
  isCourse?: boolean;
}

export interface Visit {
  orders: SentOrder[];
  /** The guest's shares of a split bill, and the table's orders when they took them. */
  share?: { isPaid: boolean; orderIds: number[]; ts: number };
}

/** The orders that are paid together, with one request or one card payment. */
export interface OpenBill extends Omit<SentOrder, 'ts' | 'isPaid'> {
  /** All orders of the bill. Requests only name the last one, `orderId`. */
  orderIds: number[];
  /** The base for the tip. Undefined unless the price of all dishes is known. */
  dishesCents: number | undefined;
}

const hasAnswer = ({ askedFor, refusal }: PaymentState) => Boolean(askedFor ?? refusal);

function toBill(orders: readonly SentOrder[]): OpenBill[] {
  const last = orders.at(-1);
  if (!last) return [];
  // Staff may already have collected the earlier orders, and guests don't tip on them again.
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

/** True if this phone has already said how many guests pay the cover charge. */
export const isCoverCounted = ({ orders }: Visit) =>
  orders.some((order) => isAtTable(order) && order.mode === 'NORMAL');

/** Puts all orders at the table on one bill. Each takeaway or delivery order is paid separately. */
export function openBills(orders: readonly SentOrder[]): OpenBill[] {
  // All you can eat is paid once, however many courses follow.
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
 * Removes orders and shares from before the table was freed. The courses show that, but only for orders that they have
 * included before.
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
