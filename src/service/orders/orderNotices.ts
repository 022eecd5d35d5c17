import { toast } from '../../ui/notices';
import { playOrderChime } from './orderChimes';
import { orderNoticeTitle, type Order } from './ordersModel';
import type { GuestFinishedEvent } from './orderStream';

/** Announces stream events on the staff's web pages. */

/** Creates one notice for all events while it is shown: on a busy evening, a dozen would cover the page. */
function growingNotice(id: string, textOf: (names: string[]) => string) {
  const names = new Map<number, string>();
  // A notice that is closing can't be updated any more, so the next event opens a new one.
  let turn = 0;
  function end(): void {
    names.clear();
    turn += 1;
  }
  return (key: number, name: string): void => {
    names.set(key, name);
    toast.info(textOf([...names.values()]), { id: `${id}-${turn}`, onDismiss: end, onAutoClose: end });
  };
}

const tellOfOrder = growingNotice(
  'new-orders',
  (orders) =>
    `🔔 ${orders.length === 1 ? 'Nuovo ordine' : `${orders.length} nuovi ordini`} — ${[...new Set(orders)].join(', ')}`,
);

const tellOfTable = growingNotice('guests-finished', (tables) =>
  tables.length === 1
    ? `Tavolo ${tables[0]}: il cliente ha finito di mangiare — porta il conto.`
    : `Tavoli ${tables.join(', ')}: i clienti hanno finito di mangiare — porta il conto.`,
);

export function announceNewOrder(order: Order): void {
  tellOfOrder(order.id, orderNoticeTitle(order));
  playOrderChime();
}

export const announceGuestFinished = ({ tableNumber }: GuestFinishedEvent) =>
  tellOfTable(tableNumber, String(tableNumber));
