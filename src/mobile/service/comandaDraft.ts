import { useEffect, useState } from 'react';
import { sessionStore } from '../../core/browserStorage';
import { isNumber, isRecord, soundItems } from '../../core/text/json';
import type { ManualCart } from '../../service/manual-order/manualCart';
import type { TableTile } from '../../service/tables/tableTiles';
import { useMemberKey } from './myTables';

/** What was noted down at a table and isn't sent yet. It waits there while the waiter looks elsewhere, or reloads. */
interface ComandaDraft {
  cart: ManualCart;
  guestCount: number;
  /** It was sent as the table's first course, and nobody knows whether it arrived. */
  wasTriedAsFirst: boolean;
}

const EMPTY: ComandaDraft = { cart: [], guestCount: 0, wasTriedAsFirst: false };

/** At a table without orders nothing else tells one party from the next. */
const LASTS_WITHOUT_ORDERS = 30 * 60_000;

/** A draft ends with the visit: once the orders beside which it was written are closed, others sit there. */
function readDraft(key: string, activeOrders: TableTile['activeOrders']): ComandaDraft {
  const kept = sessionStore.readJson(key, isRecord);
  if (!kept || !Array.isArray(kept.cart) || !isNumber(kept.savedAt)) return EMPTY;
  const beside = soundItems(kept.beside, isNumber);
  const isSameVisit =
    beside.length > 0
      ? activeOrders.some(({ id }) => beside.includes(id))
      : Date.now() - kept.savedAt < LASTS_WITHOUT_ORDERS;
  return isSameVisit ? { ...EMPTY, ...(kept as Partial<ComandaDraft>) } : EMPTY;
}

export function useComandaDraft({ tableId, activeOrders }: TableTile) {
  // The next member on this phone begins with nothing.
  const key = `comanda:${useMemberKey()}:${tableId}`;
  const [draft, setDraft] = useState(() => readDraft(key, activeOrders));
  const beside = activeOrders.map(({ id }) => id).join();

  useEffect(() => {
    if (draft.cart.length === 0) {
      sessionStore.remove(key);
      return;
    }
    const ids = beside ? beside.split(',').map(Number) : [];
    sessionStore.writeJson(key, { ...draft, beside: ids, savedAt: Date.now() });
  }, [key, draft, beside]);

  return {
    draft,
    change: (next: (now: ComandaDraft) => Partial<ComandaDraft>) =>
      setDraft((now) => ({ ...now, ...next(now) })),
    /** It was sent, perhaps after the waiter had gone on to another screen. */
    forget(): void {
      sessionStore.remove(key);
      setDraft(EMPTY);
    },
  };
}
