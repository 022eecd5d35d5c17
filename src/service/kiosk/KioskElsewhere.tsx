import { isOver } from '../kitchen/kitchenModel';
import type { Order } from '../orders/ordersModel';

/** Points to the kiosk tab when a view by table is empty, because those views leave out kiosk orders. */
export const KioskElsewhere = ({ orders }: { orders: readonly Order[] }) =>
  orders.some((order) => order.isKiosk && order.status !== 'PENDING' && !isOver(order)) && (
    <p>Gli ordini del kiosk stanno nella scheda «Kiosk».</p>
  );
