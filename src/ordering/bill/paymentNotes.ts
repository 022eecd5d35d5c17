import { errorBody, errorStatus } from '../../core/http/errors';
import type { TableLink } from '../tableLink';
import type { PaymentState } from './visitModel';
import { visitStore } from './visitStore';

/** What the phone notes about paying. Only those who have something to pay load it. */

/** How paying these orders, and no others, stands now. */
export function notePayment(link: TableLink, orderIds: readonly number[], payment: PaymentState): void {
  const { isPaid, askedFor, refusal } = payment;
  visitStore.change(link, (visit) => ({
    ...visit,
    orders: visit.orders.map((order) =>
      orderIds.includes(order.orderId) && !order.isPaid ? { ...order, isPaid, askedFor, refusal } : order,
    ),
  }));
}

/** The guest has taken his shares of what the table has ordered. What he takes away isn't part of it. */
export function noteShare(link: TableLink, orderIds: number[], payment: PaymentState): void {
  const takenAway = visitStore.read(link).orders.filter(({ orderType }) => orderType !== 'TABLE');
  const atTable = orderIds.filter((id) => !takenAway.some(({ orderId }) => orderId === id));
  notePayment(link, atTable, payment);
  const share = { isPaid: payment.isPaid === true, orderIds, ts: Date.now() };
  visitStore.change(link, (visit) => ({ ...visit, share }));
}

/**
 * The server takes no payment for these orders, as when the desk has collected it or removed an order: its reason
 * stands in the bill's place from then on. False for any other failure, after which the guest may try again.
 */
export function noteRefusal(link: TableLink, orderIds: readonly number[], failure: unknown): boolean {
  const refusal = [400, 404, 409].includes(errorStatus(failure) ?? 0) && errorBody(failure).message;
  if (!refusal) return false;
  notePayment(link, orderIds, { refusal });
  return true;
}
