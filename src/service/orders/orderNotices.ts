import { toast } from '../../ui/notices';
import { playOrderChime } from './orderChimes';
import { orderNoticeTitle, type Order } from './ordersModel';
import type { GuestFinishedEvent } from './orderStream';

/** How the web pages announce what the stream tells. */

/**
 * The same order again replaces its notice instead of adding one. Drawing the notice and making the sound
 * wait until the order itself is on the screen.
 */
export function announceNewOrder(order: Order): void {
  setTimeout(() => {
    toast.info(`🔔 Nuovo ordine — ${orderNoticeTitle(order)}`, { id: `new-order-${order.id}` });
    playOrderChime();
  }, 100);
}

export const announceGuestFinished = ({ tableNumber }: GuestFinishedEvent) =>
  void toast.info(`Tavolo ${tableNumber}: il cliente ha finito di mangiare — porta il conto.`);
