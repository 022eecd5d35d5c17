/*
 * Reads, checks and changes the visit stored for a table. Each change reads the stored record,
 * drops what is damaged or too old, applies a function and writes the whole result back, which
 * notifies the subscribed screens. Amounts take another path: `addOrder` puts them into a map in
 * memory, and `useVisit` joins them to the orders again by order id.
 */
import { SESSION_MODES } from '../../cassa/paymentKinds';
import { isNumber, isOneOf, isRecord, isText, soundItems } from '../../core/text/json';
import type { TableLink } from '../tableLink';
import type { SentOrder, Visit } from './visitModel';
import { useWatchedRecord, watchedStore } from './watchedStore';

/**
 * Keeps the visit on the phone, because browsers discard pages in the background, and card payments leave the page.
 * Amounts are only kept in memory, because stored ones could become wrong.
 */

const LASTS = 6 * 60 * 60 * 1000;
/**
 * A different QR token gives a different key, so the table then starts with an empty visit.
 */
const visitKey = ({ table, qrToken }: TableLink) => `tableVisit:${table}:${qrToken}`;

/**
 * Empty after a page load, so orders restored from storage have an unknown amount until they are
 * added again.
 */
const dishesCentsByOrder = new Map<number, number | undefined>();

const isRecent = (entry: unknown): entry is Record<string, unknown> & { ts: number } =>
  isRecord(entry) && isNumber(entry.ts) && Date.now() - entry.ts < LASTS;

/**
 * One field of the wrong type drops the whole order, but not the others in the list.
 */
const isSentOrder = (order: unknown): order is SentOrder =>
  isRecent(order) &&
  isNumber(order.orderId) &&
  isNumber(order.guests) &&
  isText(order.orderType) &&
  isOneOf(order.mode, SESSION_MODES) &&
  (order.askedFor === undefined || isOneOf(order.askedFor, ['TABLE', 'CASHIER'])) &&
  (order.refusal === undefined || isText(order.refusal));

/**
 * Copies only the known fields of a share. A missing or expired share becomes undefined, while its
 * damaged order ids are left out one by one.
 */
const soundVisit = ({ orders, share }: Record<string, unknown>): Visit => ({
  orders: soundItems(orders, isSentOrder),
  share:
    isRecent(share) && typeof share.isPaid === 'boolean'
      ? { isPaid: share.isPaid, ts: share.ts, orderIds: soundItems(share.orderIds, isNumber) }
      : undefined,
});

const read = (link: TableLink) => soundVisit(watchedStore.readRecord(visitKey(link)));

/**
 * `next` gets the checked visit, so a write also clears damaged and expired entries from storage.
 */
const change = (link: TableLink, next: (visit: Visit) => Visit) =>
  watchedStore.writeRecord(visitKey(link), next(read(link)));

export const visitStore = {
  read,
  change,

  // Takes `dishesCents` out of the order before it is stored. Adding an id again updates its
  // amount in memory, but keeps the stored order with its first `ts` and payment state.
  addOrder(link: TableLink, { dishesCents, ...order }: Omit<SentOrder, 'ts'>): void {
    dishesCentsByOrder.set(order.orderId, dishesCents);
    change(link, (visit) =>
      visit.orders.some(({ orderId }) => orderId === order.orderId)
        ? visit
        : { ...visit, orders: [...visit.orders, { ...order, ts: Date.now() }] },
    );
  },

  /** Marks the orders that the table's courses include. */
  noteCourses(link: TableLink, orderIds: readonly number[]): void {
    const isNews = ({ orderId, isCourse }: SentOrder) => !isCourse && orderIds.includes(orderId);
    // Without news, skips the write and the notification that comes with it.
    if (!read(link).orders.some(isNews)) return;
    change(link, (visit) => ({
      ...visit,
      orders: visit.orders.map((order) => (isNews(order) ? { ...order, isCourse: true } : order)),
    }));
  },
};

export function useVisit(link: TableLink): Visit {
  // Subscribes to this key, so a write through the store or from another tab renders the component
  // again.
  const { orders, share } = soundVisit(useWatchedRecord(visitKey(link)));
  return {
    orders: orders.map((order) => ({ ...order, dishesCents: dishesCentsByOrder.get(order.orderId) })),
    share,
  };
}
