import type { PaymentMethod, SessionMode } from '../../cassa/cassaModel';
import { PAYMENT_METHODS, SESSION_MODES } from '../../cassa/paymentKinds';
import { isNumber, isOneOf, isRecord, isText, soundItems } from '../../core/text/json';
import type { TableLink } from '../tableLink';
import type { SentOrder, Visit } from './visitModel';
import { useWatchedRecord, watchedStore } from './watchedStore';

/**
 * The visit is kept on the phone: browsers forget a page that waits in a pocket, and paying by card leaves it.
 * Amounts stay in this page's memory, because nothing would keep stored ones true.
 */

const LASTS = 6 * 60 * 60 * 1000;
const visitKey = ({ table, qrToken }: TableLink) => `tableVisit:${table}:${qrToken}`;

const dishesCentsByOrder = new Map<number, number | undefined>();

const isRecent = (entry: unknown): entry is Record<string, unknown> & { ts: number } =>
  isRecord(entry) && isNumber(entry.ts) && Date.now() - entry.ts < LASTS;

const isSentOrder = (order: unknown): order is SentOrder =>
  isRecent(order) &&
  isNumber(order.orderId) &&
  isNumber(order.guests) &&
  isText(order.orderType) &&
  isOneOf(order.mode, SESSION_MODES) &&
  (order.settled === undefined || isOneOf(order.settled, PAYMENT_METHODS));

const soundVisit = ({ orders, share }: Record<string, unknown>): Visit => ({
  orders: soundItems(orders, isSentOrder),
  share:
    isRecent(share) && isOneOf(share.how, PAYMENT_METHODS)
      ? { how: share.how, ts: share.ts, orderIds: soundItems(share.orderIds, isNumber) }
      : undefined,
});

const read = (link: TableLink) => soundVisit(watchedStore.readRecord(visitKey(link)));

const change = (link: TableLink, next: (visit: Visit) => Visit) =>
  watchedStore.writeRecord(visitKey(link), next(read(link)));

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
  const { orders, share } = soundVisit(useWatchedRecord(visitKey(link)));
  return {
    orders: orders.map((order) => ({ ...order, dishesCents: dishesCentsByOrder.get(order.orderId) })),
    share,
  };
}
