/*
 * Puts together the orders page: the header with the banner for pending orders, the tabs and the
 * view that is chosen. `useOrderBoard` supplies the orders, `useOrdersParams` the view and the
 * filters, and `listOrders` the kiosk and takeaway parts. Only the chosen view is mounted, so
 * whatever must survive a change of tab is held by the page and passed down: the collapsed tables,
 * the AI form with its answer, and the count of requests for pending orders.
 */
import { useState } from 'react';
import { useMarkBadgeSeen } from '../../core/badges/useBadgeCounts';
import { pluralize } from '../../core/text/values';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { AsyncView } from '../../ui/reading/AsyncView';
import { Tabs } from '../../ui/Tabs';
import { ManualOrderDialog } from '../manual-order/ManualOrderDialog';
import { isOver } from '../kitchen/kitchenModel';
import { OrderCoursesView } from '../kitchen/OrderCoursesView';
import { KioskOrdersView } from '../kiosk/KioskOrdersView';
import { countPending, listOrders } from './orderLists';
import { OrderListView } from './OrderListView';
import { announceGuestFinished, announceNewOrder } from './orderNotices';
import { OrdersAiPanel } from './OrdersAiPanel';
import { useOrderRights } from './orderRights';
import { TakeawayPickupView, TodayByTableView } from './orderSlices';
import type { Order } from './ordersModel';
import type { FoldedTables } from './TableBoard';
import { useOrderBoard } from './useOrderBoard';
import { useOrdersAi } from './useOrdersAi';
import { ORDERS_PAGE_VIEWS, useOrdersParams, VIEW_IDS, type OrdersPageView } from './useOrdersParams';
import '../../styles/ui/notices.css';
import '../../styles/service/service.css';

export default function OrdersPage() {
  useMarkBadgeSeen('orders');
  // The board calls these two handlers for events, apart from the order data that it returns for
  // rendering.
  const board = useOrderBoard({
    onNewOrder: announceNewOrder,
    onGuestFinished: announceGuestFinished,
  });
  const { view, filters, show, filter, showPending } = useOrdersParams();
  // Counts the clicks on the pending banner. It only goes up, so each click is a change that
  // `OrderListView` can react to.
  const [asked, setAsked] = useState(0);
  // Keeps the pair of value and setter whole, because `TableBoard` takes both as one prop. The
  // empty set means that all tables start expanded.
  const folding = useState<FoldedTables>(new Set());
  const [takingOrder, setTakingOrder] = useState(false);
  // Called here and not in `OrdersAiPanel`, which unmounts as soon as another tab is chosen.
  const ai = useOrdersAi();
  const { mayTake } = useOrderRights();
  // Worked out outside `AsyncView` because the tabs need the numbers as well. The tabs and the two
  // views share these lists, so a tab's count matches what its view receives.
  const { kiosk, takeaway } = listOrders(board.orders, filters);

  return (
    <>
      <AdminPageShell eventsAdmin board className="service-page">
        <AdminPageHeader
          eyebrow="Gestione ordini"
          title="Ordini"
          marginBottom={20}
          actions={
            <>
              {mayTake && (
                <button type="button" className="button button--line" onClick={() => setTakingOrder(true)}>
                  + Nuovo ordine manuale
                </button>
              )}
              <PendingBanner
                count={countPending(board.orders)}
                onShow={() => {
                  // The two calls belong together: the first changes what the page shows, and the
                  // second makes the list scroll into view and open its panel. If the pending
                  // orders are already shown, the raised count is what makes another click have an
                  // effect.
                  showPending();
                  setAsked(asked + 1);
                }}
              />
            </>
          }
        />
        <div className="service-views">
          <ViewTabs view={view} kiosk={kiosk} takeaway={takeaway} onShow={show} />
          {view === 'list' && <OrdersAiPanel ai={ai} />}
        </div>
        <AsyncView query={board.read} what="gli ordini">
          {(orders) => (
            <>
              {view === 'list' && (
                <OrderListView
                  orders={orders}
                  finishedAt={board.finishedAt}
                  filters={filters}
                  onFilter={filter}
                  asked={asked}
                  folding={folding}
                />
              )}
              {view === 'courses' && <OrderCoursesView orders={orders} onlyToday={filters.onlyToday} />}
              {view === 'kiosk' && <KioskOrdersView orders={kiosk} />}
              {view === 'takeaway' && <TakeawayPickupView orders={takeaway} />}
              {view === 'history' && <TodayByTableView orders={orders} />}
            </>
          )}
        </AsyncView>
      </AdminPageShell>
      {takingOrder && <ManualOrderDialog onClose={() => setTakingOrder(false)} />}
    </>
  );
}

/** Placed in the header, where notices don't cover it. */
function PendingBanner({ count, onShow }: { count: number; onShow: () => void }) {
  // With nothing pending, the whole banner goes, including its status role and the button.
  if (count === 0) return null;
  return (
    <div className="notice notice--warning service-pending" role="status">
      <span className="unread-dot" aria-hidden="true" />
      <p>{pluralize(count, 'ordine', 'ordini')} in attesa di accettazione</p>
      <button type="button" className="button button--quiet button--small" onClick={onShow}>
        Vedi tutti →
      </button>
    </div>
  );
}

interface ViewTabsProps {
  view: OrdersPageView;
  /**
   * Already narrowed by the page's filters, so the counts on the tabs follow the filters too.
   */
  kiosk: readonly Order[];
  takeaway: readonly Order[];
  onShow: (view: OrdersPageView) => void;
}

/**
 * Builds the tab labels, with a count for two of the views and a dot on the takeaway tab while
 * orders there wait to be accepted.
 */
function ViewTabs({ view, kiosk, takeaway, onShow }: ViewTabsProps) {
  // The two counts differ: five kiosk orders of which two are over give "(3)", but takeaway counts
  // each order in its list. Views without an entry, and those with a count of 0, show no brackets.
  const counts: Partial<Record<OrdersPageView, number>> = {
    kiosk: kiosk.filter((order) => !isOver(order)).length,
    takeaway: takeaway.length,
  };
  // Counts the pending orders among the takeaway ones, unlike the banner, which counts them among
  // all orders of the board.
  const toAccept = countPending(takeaway);
  // The tabs follow the order of `VIEW_IDS`, so a view added there gets its tab without a change
  // here.
  const options = VIEW_IDS.map((id) => ({
    id,
    label: (
      <>
        {ORDERS_PAGE_VIEWS[id]}
        {Boolean(counts[id]) && ` (${counts[id]})`}
        {id === 'takeaway' && toAccept > 0 && (
          <span
            className="unread-dot"
            role="img"
            title={`${pluralize(toAccept, 'asporto', 'asporti')} da accettare`}
            aria-label="Ci sono ordini d’asporto da accettare"
          />
        )}
      </>
    ),
  }));
  return <Tabs label="Viste degli ordini" options={options} value={view} onChange={onShow} />;
}
