/*
 * Shows the orders that changed last as a scrollable table in a collapsible panel. The caller
 * passes in the query result, so nothing is fetched here. The orders are sorted and cut once, and
 * the subtitle, the count and the rows all use that same short list.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { formatDateTimeIt } from '../../core/text/dates';
import { formatEuroPoint, eurosToCents } from '../../core/text/money';
import { pluralize } from '../../core/text/values';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { lastChangeOf, latestChangeFirst, type Order } from '../orders/ordersModel';
import { OrderStatusChip } from '../orders/OrderStatusChip';
import { tableTitle } from '../orders/orderTexts';
import '../../styles/service/tables.css';

/**
 * The highest number of rows. It also caps the numbers in the heading: with 120 orders read, the
 * panel says 80.
 */
const MOST = 80;

export function OrderHistory({ read }: { read: UseQueryResult<Order[]> }) {
  // Sorting comes before cutting, or the list would keep the first 80 as read instead of the 80
  // changed last. `toSorted` copies, which matters because the array belongs to the query result
  // and other readers may share it. Before data arrives the list is empty, and `AsyncView` decides
  // what to show.
  const orders = (read.data ?? []).toSorted(latestChangeFirst).slice(0, MOST);
  return (
    <AdminCollapsiblePanel
      defaultOpen
      title="Cronologia ordini"
      subtitle={
        read.data &&
        `${pluralize(orders.length, 'movimento recente', 'movimenti recenti')} · aggiornamento real-time`
      }
      count={orders.length}
      countAriaLabel={`${orders.length} ordini in cronologia`}
    >
      <AsyncView query={read} what="gli ordini">
        {() =>
          orders.length === 0 ? <EmptyNote>Nessun ordine registrato.</EmptyNote> : <Rows orders={orders} />
        }
      </AsyncView>
    </AdminCollapsiblePanel>
  );
}

/**
 * Expects orders already sorted and cut. The time shown is that of the last change, the same one
 * the order is sorted by, and totals go from euros to cents before they are formatted.
 */
const Rows = ({ orders }: { orders: Order[] }) => (
  // oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex -- it scrolls, also by keyboard
  <div className="orders-table order-history" role="region" aria-label="Movimenti recenti" tabIndex={0}>
    <table className="num">
      <thead>
        <tr>
          <th scope="col">Ultimo aggiornamento</th>
          <th scope="col">Tavolo</th>
          <th scope="col">Ordine</th>
          <th scope="col">Stato</th>
          <th scope="col" className="amount">
            Totale
          </th>
        </tr>
      </thead>
      <tbody>
        {orders.map((order) => (
          <tr key={order.id}>
            <td>{formatDateTimeIt(lastChangeOf(order))}</td>
            <td>{tableTitle(order.tableNumber)}</td>
            <td>#{order.id}</td>
            <td>
              <OrderStatusChip status={order.status} />
            </td>
            <td className="amount">{formatEuroPoint(eurosToCents(order.total))}</td>
          </tr>
        ))}
      </tbody>
    </table>
  </div>
);
