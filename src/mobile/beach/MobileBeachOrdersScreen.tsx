/*
 * Lists the beach orders on the phone under two tabs, one for orders still to prepare and one for
 * the history. A single query feeds both lists, the tab count and the header subtitle, so
 * switching tabs reads nothing new. When an action on a ticket fails, the ticket hands its text up
 * through onProblem, and the screen shows it above the list.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { beachOrdersQuery } from '../../beach/orders/beachOrdersApi';
import { CardPaymentHint } from '../../beach/orders/CardPaymentHint';
import { beachOrdersToPrepareLabel, splitBeachOrders } from '../../beach/orders/beachOrdersModel';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { PagedList } from '../../ui/reading/PagedList';
import { useMobileHeader } from '../mobileHeader';
import { MobileTabs } from '../MobileTabs';
import { withCount } from './beachWording';
import { MobileBeachOrderTicket } from './MobileBeachOrderTicket';

/**
 * The keys serve as tab ids and also as the keys of the split lists, so lists[tab] and EMPTY[tab]
 * stay in step.
 */
const EMPTY = { open: 'Nessun ordine da preparare.', history: 'Nessun ordine in storico.' };
type Tab = keyof typeof EMPTY;

export default function MobileBeachOrdersScreen() {
  const orders = useQuery(beachOrdersQuery);
  // The list is keyed by this value, so a switch mounts a new PagedList and its paging starts
  // over.
  const [tab, setTab] = useState<Tab>('open');
  const [problem, setProblem] = useState('');
  // Until the orders load, both lists are built from an empty array.
  const lists = useMemo(() => splitBeachOrders(orders.data ?? []), [orders.data]);
  useMobileHeader({
    title: 'Ordini balneazione',
    subtitle: orders.data && beachOrdersToPrepareLabel(lists.open),
  });

  return (
    <>
      <MobileTabs<Tab>
        label="Ordini da mostrare"
        options={[
          { id: 'open', label: withCount('Da preparare', lists.open.length) },
          { id: 'history', label: 'Storico' },
        ]}
        value={tab}
        onChange={setTab}
      />
      <CardPaymentHint />
      <FailureLine>{problem}</FailureLine>
      <AsyncView query={orders} what="gli ordini">
        {() => (
          <div className="stack">
            <PagedList key={tab} items={lists[tab]}>
              {(shown) =>
                shown.map((order) => (
                  <MobileBeachOrderTicket key={order.id} order={order} onProblem={setProblem} />
                ))
              }
            </PagedList>
            {lists[tab].length === 0 && <EmptyNote>{EMPTY[tab]}</EmptyNote>}
          </div>
        )}
      </AsyncView>
    </>
  );
}
