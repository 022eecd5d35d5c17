import { useState } from 'react';
import { AsyncView } from '../../ui/reading/AsyncView';
import { PagedList } from '../../ui/reading/PagedList';
import { Field } from '../../ui/fields/Field';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { FISCAL_DISCLAIMER, pendingRequestsLabel, showFiscalDisclaimer, waitingFirst } from '../cassaModel';
import { CassaSetupBanner } from './CassaSetupBanner';
import { MarkPaidDialog } from './MarkPaidDialog';
import { PaymentRequestCard } from './PaymentRequestCard';
import { REQUEST_FILTERS, useCassaParams, type RequestFilter } from './useCassaParams';
import { useOpenRequest } from './useOpenRequest';
import { usePaymentRequests } from './usePaymentRequests';
import '../../styles/cassa/cassa.css';

/** Who wants to pay, the longest waiting first. */
export function PaymentRequestsTab() {
  const { asked } = useCassaParams();
  const read = usePaymentRequests(asked);
  const { data: venue } = useRestaurantMe();
  const [collectingId, setCollectingId] = useState<number>();
  const collecting = useOpenRequest(read.data, collectingId);
  const waiting = read.data?.filter(({ status }) => status === 'PENDING') ?? [];

  return (
    <>
      <div className="cassa-notices">
        <CassaSetupBanner />
        {waiting.length > 0 && (
          <p className="notice notice--warning" role="status">
            <b>{pendingRequestsLabel(waiting)}</b>
          </p>
        )}
      </div>
      <RequestFilters />
      <AsyncView
        what="le richieste di pagamento"
        failed="Impossibile caricare le richieste di pagamento."
        query={read}
        empty="Nessuna richiesta con i filtri attuali."
      >
        {(requests) => (
          <PagedList key={`${asked.status} ${asked.date}`} items={waitingFirst(requests)} size={60}>
            {(shown) => (
              <div className="bills">
                {shown.map((request) => (
                  <PaymentRequestCard
                    key={request.id}
                    request={request}
                    onCollect={() => setCollectingId(request.id)}
                  />
                ))}
              </div>
            )}
          </PagedList>
        )}
      </AsyncView>
      {showFiscalDisclaimer(venue) && <p className="small soft">{FISCAL_DISCLAIMER}</p>}
      {collecting.request && (
        <MarkPaidDialog
          key={collectingId}
          request={collecting.request}
          isGone={collecting.isGone}
          onClose={() => setCollectingId(undefined)}
        />
      )}
    </>
  );
}

function RequestFilters() {
  const { filter, date, isToday, go } = useCassaParams();
  const labels = isToday ? REQUEST_FILTERS : { ...REQUEST_FILTERS, PAID: 'Pagati' };
  return (
    <div className="bill-filters">
      <div className="bill-filters__states" role="group" aria-label="Stato delle richieste">
        {(Object.keys(REQUEST_FILTERS) as RequestFilter[]).map((choice) => (
          <button
            key={choice}
            type="button"
            className="chip"
            aria-pressed={choice === filter}
            onClick={() => go({ filter: choice })}
          >
            {labels[choice]}
          </button>
        ))}
      </div>
      <Field
        label={
          <>
            <span aria-hidden="true">📅</span>
            <span className="visually-hidden">Giorno</span>
          </>
        }
      >
        {(attributes) => (
          <input
            {...attributes}
            className="input"
            type="date"
            value={date}
            onChange={({ target }) => go({ date: target.value })}
          />
        )}
      </Field>
    </div>
  );
}
