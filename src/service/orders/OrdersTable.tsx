/*
 * Lists orders chronologically in a table, one row each, with a header button that reverses the
 * direction. The rows are sorted in full before `PagedList` hands over a part of them, so paging
 * follows the order of the whole list and not just of the visible rows. Each row formats its own
 * order, and `RowActions` adds printing, the status steps and deletion, depending on the user's
 * rights.
 */
import { memo, useState } from 'react';
import { formatDateTimeIt } from '../../core/text/dates';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import { PagedList } from '../../ui/reading/PagedList';
import { useOrderDialogs } from './orderDialogs';
import { byTimeSent } from '../kitchen/kitchenModel';
import { useOrderRights } from './orderRights';
import type { Order } from './ordersModel';
import { OrderStatusButtons } from './OrderStatusButtons';
import { OrderStatusChip, OrderTime, PaymentChip } from './OrderStatusChip';
import { orderChannelLabel, orderItemsText, paymentStatusChip } from './orderTexts';

export function OrdersTable({ orders }: { orders: readonly Order[] }) {
  // Kept only while the table is mounted, so it starts with the newest order each time.
  const [newestFirst, setNewestFirst] = useState(true);
  // `toSorted` returns a new array, so the caller's list keeps its order. Orders sent at the same
  // time compare as 0 and fall back to the id: 12 and 9 become 9, 12. Without this, their order
  // would depend on how the list arrived.
  const oldestFirst = orders.toSorted((left, right) => byTimeSent(left, right) || left.id - right.id);
  // Reversing the sorted list also reverses the ties, so 9, 12 becomes 12, 9 and the two
  // directions mirror each other exactly.
  const rows = newestFirst ? oldestFirst.toReversed() : oldestFirst;
  if (rows.length === 0) return <p>Nessun ordine con i filtri attuali.</p>;

  return (
    <PagedList items={rows} size={200}>
      {(shown) => (
        <div className="orders-table">
          <table>
            <thead>
              <tr>
                <th scope="col">#</th>
                <th scope="col" aria-sort={newestFirst ? 'descending' : 'ascending'}>
                  <button
                    type="button"
                    className="button button--quiet"
                    title="Inverti l'ordine cronologico"
                    onClick={() => setNewestFirst(!newestFirst)}
                  >
                    Orario {newestFirst ? '↓' : '↑'}
                  </button>
                </th>
                <th scope="col">Tavolo</th>
                <th scope="col" className="orders-table__items">
                  Voci
                </th>
                <th scope="col" className="amount">
                  Totale
                </th>
                <th scope="col">Pagamento</th>
                <th scope="col">Stato</th>
                <th scope="col">Azioni</th>
              </tr>
            </thead>
            <tbody>
              {shown.map((order) => (
                <OrderRow key={order.id} order={order} />
              ))}
            </tbody>
          </table>
        </div>
      )}
    </PagedList>
  );
}

/**
 * Reversing the table or filtering creates new arrays but keeps the order objects, so `memo` skips
 * the rows whose order is the same object. This relies on a changed order arriving as a new
 * object: one modified in place would leave its row outdated.
 */
const OrderRow = memo(function OrderRow({ order }: { order: Order }) {
  const { id, createdAt, kioskQueueNumber, tableNumber, status } = order;
  // May be empty, in which case the cell shows the place without a channel below it.
  const channel = orderChannelLabel(order.source);
  const items = orderItemsText(order);
  // A kiosk queue number wins over the table number: an order with queue number 7 shows "#7" even
  // if it has a table, and one with neither shows a dash. The payment cell asks
  // `paymentStatusChip` first, because `PaymentChip` renders nothing without a chip and the cell
  // would stay blank.
  return (
    <tr className={status === 'TABLE_CLEARED' ? 'orders-table__cleared' : undefined}>
      <td className="num">#{id}</td>
      <td className="num" title={formatDateTimeIt(createdAt)}>
        <OrderTime at={createdAt} />
      </td>
      <td>
        {typeof kioskQueueNumber === 'number' ? `🖥️ #${kioskQueueNumber}` : (tableNumber ?? '—')}
        {channel && (
          <small className="soft" title={channel.title}>
            {channel.text}
          </small>
        )}
      </td>
      <td className="orders-table__items" title={items}>
        {items}
      </td>
      <td className="amount">{displayEuroCents(eurosToCents(order.total))}</td>
      <td>{paymentStatusChip(order.paymentStatus) ? <PaymentChip order={order} /> : '—'}</td>
      <td>
        <OrderStatusChip status={status} />
      </td>
      <td>
        <RowActions order={order} />
      </td>
    </tr>
  );
});

/**
 * Printing is there for each row. Deleting needs `mayDelete`, and the status buttons check their
 * own right, so a user with neither right sees just the print button.
 */
function RowActions({ order }: { order: Order }) {
  const { print, remove } = useOrderDialogs(order);
  const { mayDelete } = useOrderRights();
  return (
    <div className="orders-table__actions">
      <button
        type="button"
        className="button"
        title="Stampa comanda"
        aria-label={`Stampa ordine ${order.id}`}
        onClick={print}
      >
        🖨
      </button>
      <OrderStatusButtons order={order} short />
      {mayDelete && (
        <button
          type="button"
          className="button button--danger"
          title="Elimina ordine"
          aria-label={`Elimina ordine ${order.id}`}
          onClick={remove}
        >
          🗑
        </button>
      )}
    </div>
  );
}
