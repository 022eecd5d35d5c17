import type { PaymentMethod, SessionMode } from '../../cassa/cassaModel';
import { asArray } from '../../core/text/values';
import type { TableLink } from '../tableLink';
import type { SentOrder, Visit } from './visitModel';
import { useWatchedText, watchedStore } from './watchedStore';

/**
 * The visit is kept on the phone: browsers forget a page that waits in a pocket, and paying by card leaves it.
 * Amounts stay in this page's memory, because nothing would keep stored ones true.
 */

const LASTS = 6 * 60 * 60 * 1000;
const visitKey = ({ table, qrToken }: TableLink) => `tableVisit:${table}:${qrToken}`;

const dishesCentsByOrder = new Map<number, number | undefined>();

function parse(text = '{}'): Visit {
  try {
    const { orders, share }: Partial<Visit> = JSON.parse(text);
    const isRecent = ({ ts }: { ts: number }) => Date.now() - ts < LASTS;
    return {
      orders: asArray<SentOrder>(orders).filter(isRecent),
      share: share && isRecent(share) ? { ...share, orderIds: asArray(share.orderIds) } : undefined,
    };
  } catch {
    return { orders: [] };
  }
}

const read = (link: TableLink) => parse(watchedStore.read(visitKey(link)));

const change = (link: TableLink, next: (visit: Visit) => Visit) =>
  watchedStore.write(visitKey(link), JSON.stringify(next(read(link))));

interface Settlement {
  how: PaymentMethod;
  orderIds?: number[];
  mode?: SessionMode;
}

export const visitStore = {
  read,

  addOrder(link: TableLink, { dishesCents, ...order }: Omit<SentOrder, 'ts'>): void {
    dishesCentsByOrder.set(order.orderId, dishesCents);
    change(link, (visit) =>
      visit.orders.some(({ orderId }) => orderId === order.orderId)
        ? visit
        : { ...visit, orders: [...visit.orders, { ...order, ts: Date.now() }] },
    );
  },

  /** These orders, and no others, were paid by card or handed to the desk. A share settles only the table's. */
  settle(link: TableLink, { how, orderIds = [], mode }: Settlement): void {
    const isShare = mode === 'ROMANA';
    const isCovered = ({ orderId, orderType, settled }: SentOrder) =>
      orderIds.includes(orderId) && settled !== 'STRIPE' && (!isShare || orderType === 'TABLE');
    change(link, ({ orders, share }) => ({
      orders: orders.map((order) => (isCovered(order) ? { ...order, settled: how } : order)),
      share: isShare ? { how, orderIds, ts: Date.now() } : share,
    }));
  },
};

export function useVisit(link: TableLink): Visit {
  const { orders, share } = parse(useWatchedText(visitKey(link)));
  return {
    orders: orders.map((order) => ({ ...order, dishesCents: dishesCentsByOrder.get(order.orderId) })),
    share,
  };
}
