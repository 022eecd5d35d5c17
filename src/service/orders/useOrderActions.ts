import { useQueryClient } from '@tanstack/react-query';
import { errorStatus, isAnswerLost, isNetworkError } from '../../core/http/errors';
import { announce } from '../../ui/announce';
import { toast } from '../../ui/notices';
import { retryUntilAnswered } from '../../ui/writing/unconfirmedWrites';
import { useSeenStatus } from '../../ui/writing/seenStatus';
import { useAction } from '../../ui/writing/useAction';
import { withoutOrder, withStatus, withStep } from './liveOrders';
import { changeOrders, deleteOrder, readOrderStatus, setOrderStatus } from './ordersApi';
import { ordersSync } from './ordersSync';
import { changedMeanwhile, orderNoticeTitle, type Order } from './ordersModel';
import { notifyOrdersChanged } from './orderStream';
import { orderStatusLabel, type OrderStatus } from './orderStatus';

interface OrderMove {
  from: OrderStatus;
  to: OrderStatus;
  /** True if the step is kept until the network is back. */
  isKept: boolean;
}

interface OrderActionOptions {
  /** Keeps the step for later if there is no network. If it returns true, the order moves on the screen at once. */
  keepForLater?: (order: Order, status: OrderStatus) => Promise<boolean>;
  /** True if an earlier step of the order is still kept. The next one is then kept, too, so that it can't overtake. */
  hasKeptStep?: boolean;
  onMoved?: (move: OrderMove) => void;
  onRemoved?: () => void;
  /** Receives the error message, which then isn't shown as a notice. */
  onFailed?: (message: string, error: unknown) => void;
}

const isGone = (error: unknown) => errorStatus(error) === 404;

/** Moves or deletes one order. Each card has its own instance, so that a slow answer doesn't block other orders. */
export function useOrderActions(order: Order, options: OrderActionOptions = {}) {
  const client = useQueryClient();
  const { keepForLater, hasKeptStep, onMoved, onRemoved, onFailed } = options;

  /** Checks for a stale card. After a connection loss, a press on one could reopen a table that was freed. */
  async function isOutOfDate(target: OrderStatus): Promise<boolean> {
    if (ordersSync.isCurrent(order)) return false;
    const status = await readOrderStatus(order).catch((error) => {
      if (isNetworkError(error)) throw error;
      // If the server refuses the list, the kitchen must still be able to work.
      return order.status;
    });
    if (status === order.status) return false;
    changeOrders(client, status ? withStatus({ orderId: order.id, status }) : withoutOrder(order.id));
    void client.invalidateQueries({ queryKey: ['orders'] });
    if (status !== target) toast.info(changedMeanwhile(order));
    return true;
  }

  /** Checks after a lost answer whether the change was made anyway. */
  const standsAs = async (status: OrderStatus | undefined) =>
    (await retryUntilAnswered(async () => ({ status: await readOrderStatus(order) })))?.status === status;

  async function moveTo(status: OrderStatus): Promise<OrderMove | undefined> {
    const keep = async () => (await keepForLater?.(order, status)) ?? false;
    let isKept = hasKeptStep === true && (await keep());
    try {
      if (!isKept) {
        if (await isOutOfDate(status)) return undefined;
        await setOrderStatus(order, status);
      }
    } catch (error) {
      if (isGone(error)) {
        // Deleted orders send no event, so this one would stay on the screen until the next refresh.
        changeOrders(client, withoutOrder(order.id));
        toast.info(`${orderNoticeTitle(order)}: l'ordine #${order.id} è stato annullato.`);
        return undefined;
      }
      if (!isNetworkError(error)) throw error;
      ordersSync.eventsMayBeMissing();
      isKept = await keep();
      if (!isKept && !(isAnswerLost(error) && (await standsAs(status)))) throw error;
    }
    // Changes nothing if colleagues have moved the order further in the meantime.
    changeOrders(client, withStep({ orderId: order.id, status }, order.status));
    notifyOrdersChanged();
    return { from: order.status, to: status, isKept };
  }

  async function remove(): Promise<void> {
    await deleteOrder(order.id).catch((error) => {
      // A colleague has already deleted it.
      if (!isGone(error)) throw error;
    });
    changeOrders(client, withoutOrder(order.id));
    notifyOrdersChanged();
  }

  const isSeen = useSeenStatus(order.status);
  const move = useAction(moveTo, {
    failed: "L'ordine è rimasto com'era: il cambio di stato non è riuscito.",
    refresh: TABLES,
    onDone(moved) {
      if (!moved) return;
      announce(`${orderNoticeTitle(order)}: ${orderStatusLabel(moved.to)}`);
      onMoved?.(moved);
    },
    onFailed,
  });

  return {
    move: { ...move, run: async (status: OrderStatus) => isSeen(status) && move.run(status) },
    remove: useAction(remove, {
      failed: 'Eliminazione non riuscita.',
      refresh: [['orders'], ...TABLES],
      isDone: async () => (await readOrderStatus(order)) === undefined,
      inPlace: true,
      onDone: onRemoved,
    }),
  };
}

const TABLES = [['tables']];
