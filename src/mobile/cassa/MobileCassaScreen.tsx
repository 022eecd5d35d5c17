import { useState } from 'react';
import { useSearchParams } from 'react-router';
import { CassaSetupBanner, isDeskUnset, PaymentsComingSoonNotice } from '../../cassa/desk/CassaSetupBanner';
import { buildRequestRows, pendingRequestsLabel, type PaymentRequest } from '../../cassa/cassaModel';
import { useOpenRequest } from '../../cassa/desk/useOpenRequest';
import { usePaymentRequests } from '../../cassa/desk/usePaymentRequests';
import { usePlatformPayments } from '../../cassa/online/platformPayments';
import { hasRestaurantVertical } from '../../venue/businessVerticals';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useMobileHeader } from '../mobileHeader';
import { MobileTabs } from '../MobileTabs';
import { MobileTile } from '../MobileTile';
import { MobilePaymentSheet } from './MobilePaymentSheet';

const TABS = [
  { id: 'incassare', label: 'Da incassare' },
  { id: 'pagati', label: 'Pagati oggi' },
] as const;

/** The cash desk on the phone: tap a bill, collect it. */
export default function MobileCassaScreen() {
  const [tab, setTab] = useState<(typeof TABS)[number]['id']>('incassare');
  const showsPaid = tab === 'pagati';
  const waiting = usePaymentRequests({ status: 'PENDING', date: 'today' });
  const paid = usePaymentRequests({ status: 'PAID', date: 'today', enabled: showsPaid });
  const shown = showsPaid ? paid : waiting;
  const [address, setAddress] = useSearchParams();
  const open = useOpenRequest(shown.data, Number(address.get('richiesta')));
  useMobileHeader({ title: 'Cassa', subtitle: waiting.data && pendingRequestsLabel(waiting.data) });

  return (
    <>
      <PaymentsComingSoonNotice />
      <NotAskedNotice
        tableNumber={Number(address.get('tavolo'))}
        waiting={waiting.isFetchedAfterMount ? waiting.data : undefined}
      />
      <MobileTabs label="Cosa mostrare in cassa" options={TABS} value={tab} onChange={setTab} />
      <AsyncView
        what="le richieste di pagamento"
        failed="Impossibile caricare le richieste di pagamento."
        query={shown}
        empty={showsPaid ? 'Nessun pagamento registrato oggi.' : 'Nessuna richiesta in attesa.'}
      >
        {(requests) => (
          <div className="m-grid bill-tiles">
            {buildRequestRows(requests).map(({ id, title, value, state, tone }) => (
              <MobileTile
                key={id}
                title={title}
                value={value}
                state={state}
                tone={tone}
                ariaLabel={`${title}, ${state}, ${value}`}
                onClick={() => setAddress({ richiesta: String(id) })}
              />
            ))}
          </div>
        )}
      </AsyncView>
      {!showsPaid && waiting.data?.length === 0 && <HowBillsArrive />}
      {open.request && (
        <MobilePaymentSheet
          key={open.request.id}
          request={open.request}
          isGone={open.isGone}
          onClose={() => setAddress({}, { replace: true })}
        />
      )}
    </>
  );
}

/** For who wonders why the desk stays empty. */
function HowBillsArrive() {
  const { data: venue } = useRestaurantMe();
  const { comingSoon } = usePlatformPayments();
  if (!venue || comingSoon || !hasRestaurantVertical(venue.businessCategories)) return null;
  if (isDeskUnset(venue)) return <CassaSetupBanner />;
  return <p className="help">Un conto arriva qui quando l’ospite lo chiede dal QR del tavolo.</p>;
}

interface NotAskedNoticeProps {
  /** Whose bill the member came for; 0 for none. */
  tableNumber: number;
  waiting: readonly PaymentRequest[] | undefined;
}

/**
 * Only guests ask for a bill: who came for another table's would look for it in vain. A colleague may also have
 * collected it meanwhile.
 */
function NotAskedNotice({ tableNumber, waiting }: NotAskedNoticeProps) {
  if (!tableNumber || !waiting || waiting.some((request) => request.tableNumber === tableNumber)) return null;
  return (
    <p className="notice notice--warning" role="status">
      Nessuna richiesta di conto dal tavolo {tableNumber}. Se deve ancora pagare, incassa con il registratore
      di cassa.
    </p>
  );
}
