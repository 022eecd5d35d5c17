import { errorBody, errorStatus } from '../../core/http/errors';
import type { TableLink } from '../tableLink';
import type { PaymentState } from './visitModel';
import { visitStore } from './visitStore';

/** Stores on the phone how orders are paid. Only loaded once there is something to pay. */

/** Replaces the payment state of these orders, unless they are paid. */
export function notePayment(link: TableLink, orderIds: readonly number[], payment: PaymentState): void {
  const { isPaid, askedFor, refusal } = payment;
  visitStore.change(link, (visit) => ({
    ...visit,
    orders: visit.orders.map((order) =>
      orderIds.includes(order.orderId) && !order.isPaid ? { ...order, isPaid, askedFor, refusal } : order,
    ),
  }));
}

/** Stores that the guest has taken shares of the table's bill. Their takeaway orders aren't part of it. */
export function noteShare(link: TableLink, orderIds: number[], payment: PaymentState): void {
  const takenAway = visitStore.read(link).orders.filter(({ orderType }) => orderType !== 'TABLE');
  const atTable = orderIds.filter((id) => !takenAway.some(({ orderId }) => orderId === id));
  notePayment(link, atTable, payment);
  const share = { isPaid: payment.isPaid === true, orderIds, ts: Date.now() };
  visitStore.change(link, (visit) => ({ ...visit, share }));
}

/**
 * Stores why the server takes no payment for these orders, for example because the desk has collected it or removed an
 * order. The reason then replaces the bill. Returns false for other failures, after which guests can retry.
 */
export function noteRefusal(link: TableLink, orderIds: readonly number[], failure: unknown): boolean {
  const refusal = [400, 404, 409].includes(errorStatus(failure) ?? 0) && errorBody(failure).message;
  if (!refusal) return false;
  notePayment(link, orderIds, { refusal });
  return true;
}
