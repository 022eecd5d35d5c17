/*
 * Draws one panel per table with a card for each open order, and lets staff narrow the list to one
 * kitchen station. Kiosk orders are dropped first. groupOrdersByTable then runs twice: with the
 * chosen station for the list, and without it to count the orders that would otherwise go
 * unnoticed. Each panel works out the longest wait of its own table and passes its orders on to
 * CourseAdminCard.
 */
import { useState } from 'react';
import { pluralize } from '../../core/text/values';
import { EmptyNote } from '../../ui/reading/AsyncView';
import { CourseAdminCard } from './CourseCard';
import { KioskElsewhere } from '../kiosk/KioskElsewhere';
import { KDS_STATIONS, type KdsStation } from '../../menu/categories/kitchenStations';
import { awaitedFirst, groupOrdersByTable, isOfNoStation, type TableOrders } from './kitchenModel';
import { orderNoticeTitle, type Order } from '../orders/ordersModel';
import { OrdersPanel } from '../orders/OrdersPanel';
import { coursesSummary, tableTitle } from '../orders/orderTexts';
import { useByServiceClock } from '../orders/serviceClock';
import { WaitBadge } from './WaitBadge';
import { longestCourseWait, waitUrgency } from '../orders/waitingTimes';

interface OrderCoursesViewProps {
  orders: readonly Order[];
  /**
   * Applies to both groupings, so the warning counts orders from the same period as the list.
   */
  onlyToday: boolean;
}

/** Shows the open orders by table, for kitchen and waiters. Each order of a table is a course. */
export function OrderCoursesView({ orders, onlyToday }: OrderCoursesViewProps) {
  // Undefined stands for all stations. It is also the first entry of the button row, so one
  // comparison marks the pressed button in either case.
  const [station, setStation] = useState<KdsStation>();
  const atTables = orders.filter(({ isKiosk }) => !isKiosk);
  const tables = groupOrdersByTable(atTables, { onlyToday, stationFilter: station });
  // Leaves out the station filter on purpose: the orders counted next have no dish for the chosen
  // station, so the filter would remove them.
  const all = groupOrdersByTable(atTables, { onlyToday }).flatMap((table) => table.orders);
  // A drink for the bar with a dish of no station counts while another station is chosen, but not
  // for the bar, which lists the order anyway. Without a chosen station nothing is hidden, so the
  // count is 0.
  const ofNoStation = station ? all.filter((order) => isOfNoStation(order, station)).length : 0;

  return (
    <>
      <div className="filters" role="group" aria-label="Stazione di cucina">
        {[undefined, ...KDS_STATIONS].map((choice) => (
          <button
            key={choice ?? 'all'}
            type="button"
            className="chip"
            aria-pressed={choice === station}
            onClick={() => setStation(choice)}
          >
            {choice ?? 'Tutte le stazioni'}
          </button>
        ))}
      </div>
      {ofNoStation > 0 && (
        <p className="notice notice--warning" role="status">
          {pluralize(ofNoStation, 'portata non è', 'portate non sono')} di nessuna stazione: guarda in «Tutte
          le stazioni».
        </p>
      )}
      {tables.length > 0 ? (
        <>
          <p className="soft small">
            Ogni invio ordine dal tavolo è una <b>portata</b>. Apri il riquadro del tavolo per indicare le
            quantità portate e avanzare lo stato.
          </p>
          {tables.map((table) => (
            <TableCourses key={table.tableNumber} {...table} />
          ))}
        </>
      ) : (
        <EmptyNote>
          <p className="blank__title">
            {station
              ? `Nessuna portata attiva per la stazione "${station}".`
              : 'Nessuna portata in corso. Gli ordini completati (tavolo libero) non compaiono qui.'}
          </p>
          <KioskElsewhere orders={orders} />
        </EmptyNote>
      )}
    </>
  );
}

/**
 * Expects the orders oldest first, as groupOrdersByTable returns them, because a course's number
 * is its position: index 0 becomes "Portata 1".
 */
function TableCourses({ tableNumber, orders }: TableOrders) {
  // The service clock passes in the time, so the wait doesn't depend on new order data. The badge
  // appears only once the wait has an urgency.
  const minutes = useByServiceClock((now) => longestCourseWait(orders, now));
  const urgency = waitUrgency(minutes);
  // The orders of a table are its courses, and stay in sequence.
  const shown = tableNumber === null ? orders.toSorted((left, right) => awaitedFirst(left, right)) : orders;
  // The header describes the same orders as the list, whatever their sequence. Sorting makes a
  // copy and is stable, so without a table the orders keep their age sequence within each half:
  // awaited ones, then those served long ago.
  return (
    <OrdersPanel
      variant="categories"
      title={tableTitle(tableNumber)}
      subtitle={
        <>
          {coursesSummary(orders)} {urgency && <WaitBadge minutes={minutes} urgency={urgency} />}
        </>
      }
      count={orders.length}
      countAriaLabel={`${orders.length} portate ${tableNumber === null ? 'senza tavolo' : `al tavolo ${tableNumber}`}`}
    >
      <div className="order-list">
        {shown.map((order, index) => (
          <CourseAdminCard
            key={order.id}
            order={order}
            // Orders without a table come from different guests, so they aren't numbered as courses.
            courseLabel={tableNumber === null ? orderNoticeTitle(order) : `Portata ${index + 1}`}
          />
        ))}
      </div>
    </OrdersPanel>
  );
}
