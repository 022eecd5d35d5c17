/*
 * Lists the kiosk orders in up to two panels, on cards that let staff hand over or cancel an
 * order, with a button above that resets the monitor. kioskQueue decides which panel an order
 * belongs to and in which sequence, and the cards just follow it. Handing over goes through
 * useOrderActions, while cancelling and resetting are useAction calls of their own, each behind a
 * confirmation. A cancelled order is also taken out of the cached list, so its card doesn't wait
 * for the next refresh.
 */
import { useQueryClient } from '@tanstack/react-query';
import { EmptyNote } from '../../ui/reading/AsyncView';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { useAction } from '../../ui/writing/useAction';
import { withoutOrder } from '../orders/liveOrders';
import { changeOrders, ordersQuery, readOrderStatus } from '../orders/ordersApi';
import { useOrderRights } from '../orders/orderRights';
import { itemWishes, type Order } from '../orders/ordersModel';
import { OrdersPanel } from '../orders/OrdersPanel';
import { OrderStatusChip, PaymentChip } from '../orders/OrderStatusChip';
import { formatOrderTime, ordersShortList } from '../orders/orderTexts';
import { useOrderActions } from '../orders/useOrderActions';
import { isOfThisService } from '../kitchen/kitchenModel';
import { cancelKioskOrder, resetKioskMonitor } from './kioskDeskApi';
import { kioskQueue } from './kioskQueue';
import '../../styles/service/order-views.css';

/**
 * The query keys that both the monitor reset and the cancellation hand to useAction. Outside the
 * components, the array stays the same one between renders.
 */
const refresh = [ordersQuery.queryKey];

/** Shows the kiosk orders to the staff at the counter. Handing one over calls its number on the guests' monitor. */
export function KioskOrdersView({ orders }: { orders: readonly Order[] }) {
  // Each order ends up in exactly one of the two lists. An order that is still open is in the
  // first one however old it is, so it can't be missed in the closed-off past.
  const { recent, earlier } = kioskQueue(orders);
  return (
    <>
      <div className="tools">
        <p className="help">
          Ordini kiosk (senza tavolo): il cliente ordina e paga da solo e ritira al proprio numero di coda.
        </p>
        <MonitorReset isBlocked={orders.some(({ status }) => status !== 'DELIVERED')} />
      </div>
      {orders.length === 0 ? (
        <EmptyNote>Nessun ordine kiosk per il filtro corrente.</EmptyNote>
      ) : (
        <>
          {recent.length > 0 && <KioskPanel title="Ordini kiosk" orders={recent} defaultOpen />}
          {earlier.length > 0 && <KioskPanel title="Serviti nei giorni scorsi" orders={earlier} />}
        </>
      )}
    </>
  );
}

interface KioskPanelProps {
  title: string;
  orders: readonly Order[];
  defaultOpen?: boolean;
}

/**
 * Title and defaultOpen pass straight through to OrdersPanel, while the subtitle and the count are
 * worked out here from the orders.
 */
const KioskPanel = ({ orders, ...panel }: KioskPanelProps) => (
  <OrdersPanel
    {...panel}
    variant="categories"
    subtitle={ordersShortList(orders)}
    count={orders.length}
    countAriaLabel={`${orders.length} ordini kiosk`}
  >
    <div className="kiosk-orders">
      {orders.map((order) => (
        <KioskOrderCard key={order.id} order={order} />
      ))}
    </div>
  </OrdersPanel>
);

/**
 * One order with a status other than DELIVERED is enough to block the reset, because its number
 * still has to be called.
 */
function MonitorReset({ isBlocked }: { isBlocked: boolean }) {
  const confirm = useConfirm();
  // The click itself sends nothing: reset.run is handed to confirm and runs after the question.
  // While it runs, busy keeps the button disabled.
  const reset = useAction(resetKioskMonitor, {
    failed: 'Impossibile azzerare il monitor.',
    done: 'Monitor azzerato.',
    refresh,
  });
  return (
    <button
      type="button"
      className="button button--line button--small tools__end"
      disabled={isBlocked || reset.busy}
      title={
        isBlocked
          ? 'Consegna tutti gli ordini prima di azzerare il monitor'
          : 'Riporta il numero del monitor a 0'
      }
      onClick={() =>
        confirm(
          {
            title: 'Azzerare il monitor kiosk a 0?',
            text: 'Il prossimo cliente ripartirà dal numero 1.',
            confirm: 'Azzera',
          },
          reset.run,
        )
      }
    >
      ↺ Azzera monitor
    </button>
  );
}

function KioskOrderCard({ order }: { order: Order }) {
  const { id, kioskQueueNumber, status, items, createdAt } = order;
  const client = useQueryClient();
  const confirm = useConfirm();
  // Each right controls one button, so staff with neither see the card with an empty footer.
  const { mayAdvance, mayDelete } = useOrderRights();
  // A served order loses its handover button but can still be deleted.
  const isServed = status === 'DELIVERED';
  const { move } = useOrderActions(order);
  const removal = useAction(
    async () => {
      // The order leaves the cached list only after the server has accepted the cancellation. If
      // the request fails, the next step is skipped and the card stays.
      await cancelKioskOrder(id);
      changeOrders(client, withoutOrder(id));
    },
    {
      failed: "Errore nell'eliminazione dell'ordine kiosk.",
      // The cancellation counts as done when reading the order gives no status. Any status means
      // that the order still exists.
      isDone: async () => (await readOrderStatus(order)) === undefined,
      refresh,
    },
  );
  // Handing over and deleting block each other, so this card can't start one while the other is
  // running.
  const busy = move.busy || removal.busy;
  // An order without a queue number is named by its ID here, whereas the card's heading shows a
  // dash. A number 0 would be kept, because ?? replaces only null and undefined.
  const question = {
    title: `Eliminare l'ordine kiosk #${kioskQueueNumber ?? id}?`,
    text: 'Verrà annullato anche lo scontrino fiscale, se emesso. Operazione irreversibile.',
    confirm: "Elimina l'ordine",
  };

  return (
    <article className={`kiosk-order${isServed ? ' kiosk-order--served' : ''}`}>
      <header>
        <h3 className="num">#{kioskQueueNumber ?? '—'}</h3>
        {/* The time tells orders with the same number apart: numbers restart after a reset, even on the same day. */}
        {(isServed || !isOfThisService(order)) && (
          <span className="soft small num">{formatOrderTime(createdAt)}</span>
        )}
        {isServed && <span className="state state--success">✓ Servito</span>}
        {/* Tells the staff at the counter that the kitchen has finished. */}
        {status === 'READY' && <OrderStatusChip status={status} />}
        {/* All kiosk orders are paid in advance, so only a refund is worth showing. */}
        {order.paymentStatus === 'REFUNDED' && <PaymentChip order={order} />}
      </header>
      <ul>
        {items.map((item, index) => (
          <li key={item.id ?? index}>
            <b className="num">{item.quantity}×</b> {item.dishName}
            {itemWishes(item).length > 0 && (
              <small className="kiosk-order__wishes">{itemWishes(item).join(' · ')}</small>
            )}
          </li>
        ))}
      </ul>
      <footer>
        {mayDelete && (
          <button
            type="button"
            className="button button--plain button--danger button--small"
            disabled={busy}
            onClick={() => confirm(question, removal.run)}
          >
            Elimina
          </button>
        )}
        {!isServed && mayAdvance && (
          <button
            type="button"
            className="button button--main"
            disabled={busy}
            onClick={() => move.run('DELIVERED')}
          >
            Consegnato
          </button>
        )}
      </footer>
    </article>
  );
}
