/*
 * Shows how many orders there are and their total, added up in cents because sums of euro
 * fractions gather rounding errors.
 */
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import type { Order } from './ordersModel';

export function OrdersSum({ orders }: { orders: readonly Order[] }) {
  const total = orders.reduce((cents, order) => cents + eurosToCents(order.total), 0);
  return (
    <span className="xs num soft">
      {orders.length} ordini{orders.length > 0 && ` · ${displayEuroCents(total)} totale`}
    </span>
  );
}
