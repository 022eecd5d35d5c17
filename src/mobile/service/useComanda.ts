import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { isNetworkError, isRefused } from '../../core/http/errors';
import { hapticFeedback } from '../../core/native/haptics';
import { formatTimeIt } from '../../core/text/dates';
import { clientRequestId } from '../../core/text/values';
import { useIsShown } from '../../core/useIsShown';
import { availableDishesQuery } from '../../menu/catalogueQueries';
import type { Dish } from '../../menu/dishes/dishesModel';
import { withStatus } from '../../service/orders/liveOrders';
import { addToManualCart, LOOK_AT_THE_TABLE, type DishChoice } from '../../service/manual-order/manualCart';
import { changeOrders, createManualOrder, setOrderStatus } from '../../service/orders/ordersApi';
import type { Order } from '../../service/orders/ordersModel';
import { notifyOrdersChanged } from '../../service/orders/orderStream';
import type { TableTile } from '../../service/tables/tableTiles';
import { announce } from '../../ui/announce';
import { toast } from '../../ui/notices';
import { useAction } from '../../ui/writing/useAction';
import { mobileErrorMessage } from '../mobileErrors';
import { useOutbox } from '../outbox/outbox';
import { buildManualOrderPayload, setComandaLineNote, setComandaLineQuantity } from './comanda';
import { useComandaDraft } from './comandaDraft';
import { rememberMyTable, useMemberKey } from './myTables';
import { queueOrderStep } from './orderOutbox';

/** How the new order got to the kitchen. The order exists in any case. */
type Handover = 'done' | 'refused' | 'queued' | 'offline';

const NOTICES: Record<Handover, string> = {
  done: '',
  refused:
    'Comanda registrata, ma è rimasta «in attesa di accettazione»: il tuo ruolo non può farla avanzare. Qualcuno in cucina deve accettarla.',
  queued:
    'Comanda registrata. Il passaggio in cucina è in coda e parte da sé appena torna il collegamento: intanto in cucina la vedono come «in attesa di accettazione».',
  offline:
    'Comanda registrata, ma il passaggio in cucina non è partito: manca il collegamento. In cucina la vedono come «in attesa di accettazione» e possono accettarla loro.',
};

const NOT_SENT = 'Comanda non inviata. Riprova.';
const NOT_KNOWN = 'Non sappiamo se la comanda è arrivata.';
const SEND_IT_AGAIN = "Inviala di nuovo così com'è: non verrà duplicata.";

/** Takes an order at a table, and sends it to the kitchen. */
export function useComanda(table: TableTile, onDone: () => void) {
  const { tableId, tableNumber, activeOrders } = table;
  const client = useQueryClient();
  const member = useMemberKey();
  const { draft, isRead, change, forget } = useComandaDraft(table);
  const { cart, guestCount, wasTriedAsFirst } = draft;
  const [notice, setNotice] = useState('');
  const isShown = useIsShown();
  const { pending } = useOutbox();

  // Covers belong to the first order. After a lost answer, the order that the table has now may be this very one, so
  // the retry still includes them.
  const asksGuestCount = activeOrders.length === 0 || wasTriedAsFirst;
  const payload = buildManualOrderPayload(tableId, cart, asksGuestCount ? guestCount : undefined);
  const body = JSON.stringify(payload);

  async function send(): Promise<Handover> {
    // Without a network, nothing is sent.
    const mayArrive = navigator.onLine;
    const isFirstTry = asksGuestCount && mayArrive;
    const request = draft.request?.body === body ? draft.request : { id: clientRequestId(), body };
    change((now) => ({
      wasTriedAsFirst: now.wasTriedAsFirst || isFirstTry,
      request: mayArrive ? request : now.request,
    }));
    const order = await createManualOrder({ ...payload, clientRequestId: request.id }).catch((error) => {
      // Only this attempt was refused: an earlier one may have arrived.
      if (isRefused(error))
        change(() => ({ wasTriedAsFirst: draft.wasTriedAsFirst, request: draft.request }));
      else change(({ triedAt = new Date().toISOString() }) => ({ triedAt }));
      throw error;
    });
    // Short answers have no status.
    return handOver({ ...order, status: order.status ?? 'PENDING' });
  }

  async function handOver(order: Order): Promise<Handover> {
    // A retry after a lost answer may find that the order has already moved on.
    if (order.status !== 'PENDING') return 'done';
    try {
      await setOrderStatus(order, 'CONFIRMED');
    } catch (error) {
      if (!isNetworkError(error)) return 'refused';
      const label = `Invia in cucina — tavolo ${tableNumber}`;
      return (await queueOrderStep(order, 'CONFIRMED', label)) ? 'queued' : 'offline';
    }
    changeOrders(client, withStatus({ orderId: order.id, status: 'CONFIRMED' }));
    return 'done';
  }

  const sending = useAction(send, {
    failed: NOT_SENT,
    ifUnconfirmed: NOT_KNOWN,
    wasUnanswered: draft.request !== undefined,
    describe: mobileErrorMessage,
    onDone: (handover) => {
      rememberMyTable(member, tableNumber);
      forget();
      hapticFeedback('success');
      notifyOrdersChanged();
      // Don't wait for these, because the network may be gone.
      for (const queryKey of [['orders'], ['tables']]) void client.invalidateQueries({ queryKey });
      const text = NOTICES[handover];
      setNotice(text);
      // If the waiter is on another screen by now, stay there, but show the message.
      if (!isShown.current) {
        if (text) toast.info(text);
      } else if (handover === 'done') {
        onDone();
      }
    },
    onFailed: () => {
      hapticFeedback('error');
      // Dishes that are sold out must not be offered any more.
      void client.invalidateQueries({ queryKey: availableDishesQuery.queryKey });
    },
  });

  /** A changed order counts as a new one, and the first one may have arrived, too. */
  const advice = draft.request?.body === body ? SEND_IT_AGAIN : LOOK_AT_THE_TABLE;
  // Also shown if the app was closed in the meantime.
  const whose = draft.triedAt ? `Comanda delle ${formatTimeIt(draft.triedAt)}. ` : '';
  const state = draft.request ? `${NOT_KNOWN} ${advice}` : whose && 'Non è ancora partita.';
  const doubt = state && !sending.busy ? whose + state : undefined;
  /** False after a lost answer, because that order must be sent again unchanged. */
  const wasRefused = Boolean(sending.error) && sending.error !== NOT_KNOWN;

  return {
    cart,
    add(dish: Dish, choice?: DishChoice): void {
      change((now) => ({ cart: addToManualCart(now.cart, dish, choice) }));
      announce(`In comanda: ${dish.name}`);
    },
    setQuantity: (key: string, quantity: number) =>
      change((now) => ({ cart: setComandaLineQuantity(now.cart, key, quantity) })),
    setNote: (key: string, note: string) =>
      change((now) => ({ cart: setComandaLineNote(now.cart, key, note) })),
    asksGuestCount,
    areCoversFixed: wasTriedAsFirst,
    guestCount,
    setGuestCount: (count: number) => change(() => ({ guestCount: count })),
    isFirstOrder: activeOrders.length === 0,
    problem: wasRefused ? sending.error : doubt,
    clearProblem: sending.clearError,
    isRefused: wasRefused,
    // Once the queue has been sent, the kitchen sees the order as accepted.
    notice: notice === NOTICES.queued && pending.length === 0 ? '' : notice,
    isLocked: sending.busy || !isRead,
    isSending: sending.busy,
    send: () => {
      setNotice('');
      void sending.run();
    },
  };
}
