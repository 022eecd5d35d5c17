import { useEffect, useEffectEvent, useState } from 'react';
import { nativeStoreGet, nativeStoreRemove, nativeStoreSet } from '../../core/native/deviceStore';
import { isNumber, isRecord, parseJson, soundItems } from '../../core/text/json';
import type { ManualCart } from '../../service/manual-order/manualCart';
import type { TableTile } from '../../service/tables/tableTiles';
import { useMemberKey } from './myTables';

/**
 * What was noted down at a table and isn't sent yet. The phone keeps it while the waiter looks elsewhere, and when the
 * system ends the app in the background.
 */
interface ComandaDraft {
  cart: ManualCart;
  guestCount: number;
  /** It was sent as the table's first course, and nobody knows whether it arrived: its covers stay as they were. */
  wasTriedAsFirst: boolean;
  /** The name under which these dishes were sent: a retry has the same, and is stored once. */
  request?: { id: string; body: string };
  /** The first try that got no answer. */
  triedAt?: string;
}

const EMPTY: ComandaDraft = { cart: [], guestCount: 0, wasTriedAsFirst: false };

/** At a table without orders nothing else tells one party from the next. */
const LASTS_WITHOUT_ORDERS = 30 * 60_000;
/** A line can be down for the whole evening. Its time then tells whose dishes they are. */
const LASTS_WITHOUT_LINE = 12 * 60 * 60_000;

/** A draft ends with the visit: once the orders beside which it was written are closed, others sit there. */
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
  // The next member on this phone begins with nothing.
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
    /** Until then a dish that is added would replace what waits here. */
    isRead: stored !== undefined,
    change: (next: (now: ComandaDraft) => Partial<ComandaDraft>) =>
      setDraft((now = EMPTY) => ({ ...now, ...next(now) })),
    /** It was sent, perhaps after the waiter had gone on to another screen. */
    forget(): void {
      nativeStoreRemove(key).catch(warn);
      setDraft(EMPTY);
    },
  };
}
