/*
 * Renders two views of orders that the caller has already loaded: takeaway orders in one panel,
 * and today's orders in one panel per table. Both show their cards through the same small wrapper,
 * which adds the venue's all-you-can-eat threshold. Texts and sums come from shared helpers, so
 * the views themselves only choose between a list and an empty note.
 */
import { eurosToCents, displayEuroCents } from '../../core/text/money';
import { Link } from '../../ui/Link';
import { EmptyNote } from '../../ui/reading/AsyncView';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { KioskElsewhere } from '../kiosk/KioskElsewhere';
import { OrderCardList } from './OrderCard';
import { todayByTable } from './orderLists';
import type { Order } from './ordersModel';
import { OrdersPanel } from './OrdersPanel';
import { ordersShortList, ordersSummary, restToPay, tableTitle } from './orderTexts';

/** Tabs of the orders page that show a part of the orders: takeaway, and today's by table. */

function Cards({ orders }: { orders: readonly Order[] }) {
  // The threshold is undefined until the venue's data has loaded, and `exceedsAyceThreshold`
  // treats that as no limit.
  return <OrderCardList orders={orders} ayceAlertThreshold={useRestaurantMe().data?.ayceAlertThreshold} />;
}

/**
 * Neither filters nor sorts, so the caller must pass takeaway orders only, already in the pickup
 * order that the help text promises.
 */
export function TakeawayPickupView({ orders }: { orders: readonly Order[] }) {
  return (
    <>
      <p className="help">
        Ordini d'asporto, ordinati per <b>ora di ritiro</b>. Chi non ha scelto un orario («prima possibile»)
        sta in cima. Il dettaglio con nome e telefono di chi ritira è in{' '}
        {/* The side menu hides this page when takeaway is switched off, but the last orders may still be waiting. */}
        <Link to="/admin/takeaway/orders">
          <b>Asporto → Ordini in ritiro</b>
        </Link>
        .
      </p>
      {orders.length === 0 ? (
        <EmptyNote>Nessun ordine d'asporto per il filtro corrente.</EmptyNote>
      ) : (
        <OrdersPanel
          variant="categories"
          title="Ritiro asporto"
          subtitle={ordersShortList(orders)}
          count={orders.length}
          countAriaLabel={`${orders.length} ordini d'asporto`}
          defaultOpen
        >
          <Cards orders={orders} />
        </OrdersPanel>
      )}
    </>
  );
}

/**
 * Adds whole cents, because sums of euro fractions drift: 24 and 21.5 become 2400 + 2150 = 4550.
 * Paid and refunded orders count too, so this is what was ordered; `restToPay` deals with what is
 * still owed.
 */
const sumOf = (orders: readonly Order[]) =>
  displayEuroCents(orders.reduce((cents, { total }) => cents + eurosToCents(total), 0));

export function TodayByTableView({ orders }: { orders: readonly Order[] }) {
  const groups = todayByTable(orders);
  // Counted from the groups rather than from `orders`, so that the totals in the help text match
  // the panels below it.
  const all = groups.flatMap((group) => group.orders);
  return (
    <>
      <p className="help">
        Tutti gli ordini di oggi raggruppati per tavolo, compresi quelli dei tavoli già liberati
        {all.length > 0 && (
          <>
            {' '}
            — <b>{all.length}</b> {all.length === 1 ? 'ordine' : 'ordini'} · <b>{sumOf(all)}</b>
          </>
        )}
        .
      </p>
      {groups.length === 0 && (
        <EmptyNote>
          <p className="blank__title">Nessun ordine oggi.</p>
          <KioskElsewhere orders={orders} />
        </EmptyNote>
      )}
      {groups.map(({ tableNumber, orders: group }) => {
        // The first order with a reservation names it for the whole panel, since other orders of
        // the table may have none. The loose comparison skips both null and undefined.
        const reservationId = group.find((order) => order.reservationId != null)?.reservationId;
        // Table numbers must be unique among the groups, because they serve as keys; the group
        // without a table uses "none". `restToPay` brings its own separator or is empty, so the
        // subtitle adds none before it.
        return (
          <OrdersPanel
            key={tableNumber ?? 'none'}
            compact
            variant="categories"
            title={tableTitle(tableNumber) + (reservationId ? ` · 📖 Prenotazione #${reservationId}` : '')}
            subtitle={`${ordersSummary(group)} · ${sumOf(group)}${restToPay(group)}`}
            count={group.length}
            countAriaLabel={`${group.length} ordini di oggi ${tableNumber === null ? 'senza tavolo' : `al tavolo ${tableNumber}`}`}
          >
            <Cards orders={group} />
          </OrdersPanel>
        );
      })}
    </>
  );
}
