/*
 * Shows the orders of one table in a collapsible panel, with a summary, the open amount and any
 * delay in its header. The panel doesn't hold its own open state: the parent passes `collapsed`
 * and gets the wish to change it through `onCollapse`. A table whose guests have finished is open
 * regardless and shows a notice with a second button to clear it. The service clock updates the
 * delay, so a table can turn late without any change to its orders.
 */
import { memo } from 'react';
import { formatTimeIt } from '../../core/text/dates';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import type { TableOrders } from '../kitchen/kitchenModel';
import { ClearTableButton } from './ClearTableButton';
import { OrderCardList } from './OrderCard';
import { ordersSummary, restToPay, tableTitle } from './orderTexts';
import { useByServiceClock } from './serviceClock';
import { formatWaitTime, longestDelay } from './waitingTimes';

interface TableOrdersPanelProps extends TableOrders {
  /** When the guests said that they have finished. Keeps the panel open. */
  finishedAt?: string;
  /**
   * What staff chose last. The panel can be open in spite of it, see `isOpen`.
   */
  collapsed: boolean;
  onCollapse: (tableNumber: number | null, collapsed: boolean) => void;
  ayceAlertThreshold?: number | null;
}

/** Compares the orders one by one: grouping always creates new lists, but unchanged tables shouldn't render again. */
function isSame(before: TableOrdersPanelProps, now: TableOrdersPanelProps): boolean {
  // The lengths must be compared too: if the orders A, B, C become A, B, each remaining one still
  // matches, and the removed order would stay on the screen. The other props are checked by the
  // names present now, so an optional one such as `finishedAt` has to be passed even when it is
  // undefined, or its removal would go unnoticed.
  const { orders: ordersBefore, ...restBefore } = before;
  const { orders, ...rest } = now;
  return (
    orders.length === ordersBefore.length &&
    orders.every((order, index) => order === ordersBefore[index]) &&
    Object.entries(rest).every(([name, value]) => value === restBefore[name as keyof typeof restBefore])
  );
}

export const TableOrdersPanel = memo(function TableOrdersPanel(props: TableOrdersPanelProps) {
  const { tableNumber, orders, finishedAt, collapsed, onCollapse, ayceAlertThreshold } = props;
  // The clock hook still updates this component when `memo` finds the props unchanged.
  const delay = useByServiceClock((now) => longestDelay(orders, now));
  // Takes the first reservation found among the orders. The loose comparison skips both null and
  // undefined.
  const reservationId = orders.find((order) => order.reservationId != null)?.reservationId;
  const isFinished = finishedAt !== undefined;
  // A click on a finished table still reaches `onCollapse` and is remembered, but takes effect
  // only once `finishedAt` is undefined again.
  const isOpen = isFinished || !collapsed;
  const ofTable = tableNumber === null ? 'senza tavolo' : `tavolo ${tableNumber}`;
  // Used in the header and, with a stronger look, in the notice. For the orders without a table it
  // gives false, which renders nothing, as there is no table to clear.
  const clearButton = (look = 'button button--plain button--small') =>
    tableNumber !== null && <ClearTableButton tableNumber={tableNumber} className={look} />;

  // `onOpenChange` reports the open state while the parent stores the collapsed one, hence the
  // negation.
  return (
    <AdminCollapsiblePanel
      className={`table-orders${delay > 0 ? ' table-orders--late' : ''}${isFinished ? ' table-orders--finished' : ''}`}
      variant="categories"
      compact
      title={tableTitle(tableNumber)}
      subtitle={
        <>
          {reservationId != null && `📖 Prenotazione #${reservationId} · `}
          {isFinished && '🍽️ Ha finito di mangiare · '}
          {ordersSummary(orders)}
          {restToPay(orders)}
          {/* An open panel shows the late order itself. */}
          {delay > 0 && !isOpen && (
            <>
              {' '}
              <b className="table-orders__delay num">{formatWaitTime(delay)} di attesa</b>
            </>
          )}
        </>
      }
      count={orders.length}
      countAriaLabel={`${orders.length} ordini ${ofTable}`}
      actions={clearButton()}
      open={isOpen}
      onOpenChange={(open) => onCollapse(tableNumber, !open)}
    >
      {isFinished && (
        <div className="table-orders__finished" role="status">
          <span aria-hidden="true">🍽️</span>
          <p>
            <b>Il cliente ha finito di mangiare</b>
            Porta il conto, poi libera il tavolo · segnalato alle {formatTimeIt(finishedAt)}
          </p>
          {clearButton('button button--main button--small')}
        </div>
      )}
      <OrderCardList
        orders={orders}
        ayceAlertThreshold={ayceAlertThreshold}
        tableGuestFinished={isFinished}
      />
    </AdminCollapsiblePanel>
  );
}, isSame);
