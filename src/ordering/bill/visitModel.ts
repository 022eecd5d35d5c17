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

export const isAtTable = ({ orderType }: SentOrder) => orderType === 'TABLE';
export const isFlatRate = (order: SentOrder) => isAtTable(order) && order.mode === 'AYCE';

export const isFlatRatePaid = ({ orders }: Visit) =>
  orders.some((order) => isFlatRate(order) && order.isPaid);

/** True if this phone has already said how many guests pay the cover charge. */
export const isCoverCounted = ({ orders }: Visit) =>
  orders.some((order) => isAtTable(order) && order.mode === 'NORMAL');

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
