import { isAtTable, isFlatRate, type PaymentState, type SentOrder } from './visitModel';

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
