import { useState } from 'react';
import { useMarkBadgeSeen } from '../../core/badges/useBadgeCounts';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { AsyncView } from '../../ui/AsyncView';
import { DialogHost } from '../../ui/dialogs/DialogHost';
import { Tabs } from '../../ui/Tabs';
import { ManualOrderDialog } from '../manual-order/ManualOrderDialog';
import { OrderCoursesView } from '../kitchen/OrderCoursesView';
import { countPending } from './orderLists';
import { OrderListView } from './OrderListView';
import { announceGuestFinished, announceNewOrder } from './orderNotices';
import { latestOrdersQuery } from './ordersApi';
import { useOrderBoard } from './useOrderBoard';
import { ORDERS_PAGE_VIEWS, useOrdersParams, type OrdersPageView } from './useOrdersParams';
import '../../styles/ui/notices.css';
import '../../styles/service/service.css';

/** The live board on which staff accept, advance and close the orders of the service. */
export default function OrdersPage() {
  useMarkBadgeSeen('orders');
  const board = useOrderBoard({
    query: latestOrdersQuery,
    onNewOrder: announceNewOrder,
    onGuestFinished: announceGuestFinished,
  });
  const { view, filters, show, filter, showPending } = useOrdersParams();
  const [asked, setAsked] = useState(0);
  const [takingOrder, setTakingOrder] = useState(false);

  return (
    <DialogHost>
      <AdminPageShell eventsAdmin className="service-page">
        <AdminPageHeader
          eyebrow="Gestione ordini"
          title="Ordini"
          marginBottom={20}
          actions={
            <button type="button" className="button button--line" onClick={() => setTakingOrder(true)}>
              + Nuovo ordine manuale
            </button>
          }
        />
        <div className="service-views">
          <PendingBanner
            count={countPending(board.orders)}
            onShow={() => {
              showPending();
              setAsked(asked + 1);
            }}
          />
          <ViewTabs view={view} onShow={show} />
        </div>
        <AsyncView query={board.read} what="gli ordini">
          {(orders) =>
            view === 'courses' ? (
              <OrderCoursesView orders={orders} onlyToday={filters.onlyToday} />
            ) : (
              <OrderListView
                orders={orders}
                finishedAt={board.finishedAt}
                filters={filters}
                onFilter={filter}
                asked={asked}
              />
            )
          }
        </AsyncView>
      </AdminPageShell>
      {takingOrder && <ManualOrderDialog onClose={() => setTakingOrder(false)} />}
    </DialogHost>
  );
}

function PendingBanner({ count, onShow }: { count: number; onShow: () => void }) {
  if (count === 0) return null;
  return (
    <div className="notice notice--warning" role="status">
      <span className="unread-dot" aria-hidden="true" />
      <p>{count === 1 ? '1 ordine' : `${count} ordini`} in attesa di accettazione</p>
      <button type="button" className="button button--quiet button--small" onClick={onShow}>
        Vedi tutti →
      </button>
    </div>
  );
}

function ViewTabs({ view, onShow }: { view: OrdersPageView; onShow: (view: OrdersPageView) => void }) {
  const views = Object.keys(ORDERS_PAGE_VIEWS) as OrdersPageView[];
  const options = views.map((id) => ({ id, label: ORDERS_PAGE_VIEWS[id] }));
  return <Tabs label="Viste degli ordini" options={options} value={view} onChange={onShow} />;
}
