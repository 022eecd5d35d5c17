/*
 * Renders one table of the live dining room as a list item. The table's own service status comes
 * first; without one, a party that has arrived makes it seated, and otherwise it is free. The
 * watched order adds only the lateness mark, the time since its last change and the number of
 * dishes.
 */
import { pluralize } from '../../core/text/values';
import { lastChangeOf, type Order } from '../orders/ordersModel';
import { displayOrderStatus, tableStatusLabel } from '../orders/orderStatus';
import { statusColor } from '../orders/OrderStatusChip';
import type { DiningTable } from './tablesModel';
import { delayOf, elapsedLabel } from '../orders/waitingTimes';
import '../../styles/service/tables.css';

interface LiveTableTileProps {
  table: DiningTable;
  /** The number of guests whose booking has arrived. Only shown until they order. */
  partySize?: number;
  /** The order that decides how the table is shown, see `orderToWatch`. */
  order?: Order;
  /** True if the guests wait for the bill. */
  isFinished?: boolean;
  now?: number;
}

export function LiveTableTile({ table, partySize, order, isFinished = false, now }: LiveTableTileProps) {
  const { tableNumber, roomName, currentServiceStatus } = table;
  // Stays empty when the table has no service status. The class, the colour and the text below all
  // test for that to fall back to seated or free.
  const status = currentServiceStatus && displayOrderStatus(currentServiceStatus, isFinished);
  const isLate = order !== undefined && delayOf(order, now) > 0;
  // Adds up quantities, not lines: items with quantities 2 and 1 give 3, shown as "3 piatti". No
  // order gives 0, which hides the count.
  const dishes = order?.items.reduce((sum, { quantity }) => sum + quantity, 0) ?? 0;

  return (
    <li
      className={[
        'live-table',
        `live-table--${status?.toLowerCase() ?? (partySize ? 'seated' : 'free')}`,
        isLate && 'live-table--late',
      ]
        .filter(Boolean)
        .join(' ')}
      style={status ? statusColor(status) : undefined}
    >
      <p className="live-table__head">
        <b className="num">T{tableNumber}</b>
        {isLate && <strong>⚠ attesa</strong>}
        {isFinished && <strong>🍽️ conto</strong>}
      </p>
      {roomName && <p className="live-table__room">🏠 {roomName}</p>}
      <p className="live-table__status">
        {!status && partySize ? `Al tavolo in ${partySize}` : tableStatusLabel(status)}
      </p>
      {order && (
        <p className="num">
          🕐 {elapsedLabel(lastChangeOf(order), now)}
          {dishes > 0 && ` · ${pluralize(dishes, 'piatto', 'piatti')}`}
        </p>
      )}
    </li>
  );
}
