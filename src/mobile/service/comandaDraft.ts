import { useEffect, useEffectEvent, useState } from 'react';
import { nativeStoreGet, nativeStoreRemove, nativeStoreSet } from '../../core/native/deviceStore';
import { isNumber, isRecord, parseJson, soundItems } from '../../core/text/json';
import type { ManualCart } from '../../service/manual-order/manualCart';
import type { TableTile } from '../../service/tables/tableTiles';
import { useMemberKey } from './myTables';

/**
 * An order that was entered at a table, but isn't sent yet. The phone keeps it while the waiter uses other screens, and
 * even if the system closes the app in the background.
 */
interface ComandaDraft {
  cart: ManualCart;
  guestCount: number;
  /** True if it was sent as the table's first order and may have arrived. Then the number of guests can't change. */
  wasTriedAsFirst: boolean;
  /** The ID with which these dishes were sent. A retry uses it again, so that the order is stored only once. */
  request?: { id: string; body: string };
  /** When it was first sent without getting an answer. */
  triedAt?: string;
}

const EMPTY: ComandaDraft = { cart: [], guestCount: 0, wasTriedAsFirst: false };

/** For a table without orders, where nothing else tells one party from the next. */
const LASTS_WITHOUT_ORDERS = 30 * 60_000;
/** For an order that got no answer: a connection can be down all evening. `triedAt` tells whose order it is. */
const LASTS_WITHOUT_LINE = 12 * 60 * 60_000;

/** Drops a draft that belongs to an earlier party: the orders that were open when it was written are closed now. */
function soundDraft(kept: unknown, activeOrders: TableTile['activeOrders']): ComandaDraft {
  if (!isRecord(kept) || !Array.isArray(kept.cart) || !isNumber(kept.savedAt)) return EMPTY;
  const beside = soundItems(kept.beside, isNumber);
  const isSameVisit =
    beside.length > 0
      ? activeOrders.some(({ id }) => beside.includes(id))
      : Date.now() - kept.savedAt < (kept.triedAt ? LASTS_WITHOUT_LINE : LASTS_WITHOUT_ORDERS);
  return isSameVisit ? { ...EMPTY, ...(kept as Partial<ComandaDraft>) } : EMPTY;
}

const warn = (error: unknown) => console.warn('[mobile/comanda] bozza non salvata:', error);

export function useComandaDraft({ tableId, activeOrders }: TableTile) {
  // The next member on this phone starts with an empty order.
  const key = `brisko.mobile.comanda:${useMemberKey()}:${tableId}`;
  const [stored, setDraft] = useState<ComandaDraft>();
  const draft = stored ?? EMPTY;
  const beside = activeOrders.map(({ id }) => id).join();

  const open = useEffectEvent((text?: string) => setDraft(soundDraft(parseJson(text), activeOrders)));
  useEffect(() => {
    let gone = false;
    nativeStoreGet(key)
      .catch(() => undefined)
      .then((text) => gone || open(text));
    return () => {
      gone = true;
    };
  }, [key]);

  useEffect(() => {
    if (!stored) return;
    if (stored.cart.length === 0) {
      nativeStoreRemove(key).catch(warn);
      return;
    }
    const ids = beside ? beside.split(',').map(Number) : [];
    nativeStoreSet(key, JSON.stringify({ ...stored, beside: ids, savedAt: Date.now() })).catch(warn);
  }, [key, stored, beside]);

  return {
    draft,
    /** False until the stored draft is loaded. Before that, adding a dish would overwrite it. */
    isRead: stored !== undefined,
    change: (next: (now: ComandaDraft) => Partial<ComandaDraft>) =>
      setDraft((now = EMPTY) => ({ ...now, ...next(now) })),
    /** Called once the order is sent, even if the waiter has gone on to another screen. */
    forget(): void {
      nativeStoreRemove(key).catch(warn);
      setDraft(EMPTY);
    },
  };
}
