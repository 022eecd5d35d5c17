import { isOver } from '../kitchen/kitchenModel';
import type { Order } from '../orders/ordersModel';

/** The views by table leave the kiosk's orders out: an empty one doesn't mean that nobody has ordered. */
export const KioskElsewhere = ({ orders }: { orders: readonly Order[] }) =>
  orders.some((order) => order.isKiosk && order.status !== 'PENDING' && !isOver(order)) && (
    <p>Gli ordini del kiosk stanno nella scheda «Kiosk».</p>
  );
