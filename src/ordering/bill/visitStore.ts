import { useSyncExternalStore } from 'react';
import type { PaymentMethod, SessionMode } from '../../cassa/cassaModel';
import { localStore } from '../../core/browserStorage';
import { asArray } from '../../core/text/values';
import type { TableLink } from '../tableLink';
import type { SentOrder, Visit } from './visitModel';

/**
 * The visit is kept on the phone: browsers forget a page that waits in a pocket, and paying by card leaves it.
 * Amounts stay in this page's memory, because nothing would keep stored ones true.
 */

const LASTS = 6 * 60 * 60 * 1000;
const visitKey = ({ table, qrToken }: TableLink) => `tableVisit:${table}:${qrToken}`;

/** For browsers that store nothing. */
const unstored = new Map<string, string>();
const dishesCentsByOrder = new Map<number, number | undefined>();
const listeners = new Set<() => void>();

const readText = (link: TableLink) => localStore.read(visitKey(link)) ?? unstored.get(visitKey(link));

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

function change(link: TableLink, next: (visit: Visit) => Visit): void {
  const text = JSON.stringify(next(parse(readText(link))));
  unstored.set(visitKey(link), text);
  localStore.write(visitKey(link), text);
  for (const listener of listeners) listener();
}

interface Settlement {
  how: PaymentMethod;
  orderIds?: number[];
  mode?: SessionMode;
}

export const visitStore = {
  read: (link: TableLink) => parse(readText(link)),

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

/** Another tab, or the page that followed this one before Back revived it, may have written meanwhile. */
const OUTSIDE_CHANGES = ['storage', 'pageshow'];

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  for (const event of OUTSIDE_CHANGES) window.addEventListener(event, listener);
  return () => {
    listeners.delete(listener);
    for (const event of OUTSIDE_CHANGES) window.removeEventListener(event, listener);
  };
}

export function useVisit(link: TableLink): Visit {
  const { orders, share } = parse(useSyncExternalStore(subscribe, () => readText(link)));
  return {
    orders: orders.map((order) => ({ ...order, dishesCents: dishesCentsByOrder.get(order.orderId) })),
    share,
  };
}
