import { useQueryClient } from '@tanstack/react-query';
import { errorStatus } from '../../core/http/errors';
import { useAction } from '../../ui/useAction';
import { withoutOrder, withStatus } from './liveOrders';
import { changeOrders, deleteOrder, ordersQuery, setOrderStatus } from './ordersApi';
import type { Order } from './ordersModel';
import { notifyOrdersChanged } from './orderStream';
import type { OrderStatus } from './orderStatus';

export interface OrderMove {
  from: OrderStatus;
  to: OrderStatus;
  /** It only waits for the network. */
  isKept: boolean;
}

interface OrderActionOptions {
  /** Keeps the step for later when there is no network. True when it is kept: the order then moves at once. */
  keepForLater?: (order: Order, status: OrderStatus) => Promise<boolean>;
  onMoved?: (move: OrderMove) => void;
  /** Takes the sentence instead of a notice. */
  onFailed?: (message: string, error: unknown) => void;
}

/** What staff do with one order. Each card has its own, so that a slow answer holds up no other order. */
export function useOrderActions(order: Order, options: OrderActionOptions = {}) {
  const client = useQueryClient();
  const { keepForLater, onMoved, onFailed } = options;

  const statusNow = () =>
    client.getQueryData(ordersQuery.queryKey)?.find(({ id }) => id === order.id)?.status;

  async function moveTo(status: OrderStatus): Promise<OrderMove> {
    const before = statusNow();
    let isKept = false;
    try {
      await setOrderStatus(order.id, status);
    } catch (error) {
      const isUnreached = errorStatus(error) === undefined;
      isKept = isUnreached && ((await keepForLater?.(order, status)) ?? false);
      if (!isKept) throw error;
    }
    // Colleagues may have moved the order further before the answer came.
    if (statusNow() === before) changeOrders(client, withStatus({ orderId: order.id, status }));
    notifyOrdersChanged();
    return { from: order.status, to: status, isKept };
  }

  async function remove(): Promise<void> {
    await deleteOrder(order.id);
    changeOrders(client, withoutOrder(order.id));
    notifyOrdersChanged();
  }

  return {
    move: useAction(moveTo, {
      failed: 'L’ordine è rimasto com’era: il cambio di stato non è riuscito.',
      refresh: TABLES,
      onDone: onMoved,
      onFailed,
    }),
    remove: useAction(remove, { failed: 'Eliminazione non riuscita.', refresh: TABLES }),
  };
}

const TABLES = [['tables']];
