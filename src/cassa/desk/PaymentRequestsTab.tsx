/*
 * Lists the payment requests for the chosen status and day, and opens the dialog for collecting
 * one. `byDay` divides what was read into the chosen day, the last evening and the forgotten
 * requests, and each group is drawn by `Bills`. The filters and the list have no props in common:
 * they meet through `useCassaParams`. A card reports its request's id upwards, and that id decides
 * whether the dialog is open.
 */
import { Fragment, useState } from 'react';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { PagedList } from '../../ui/reading/PagedList';
import { FilterChips } from '../../ui/FilterChips';
import { FoldingCard } from '../../ui/page/FoldingCard';
import { TextField } from '../../ui/fields/Field';
import { useRestaurantMe } from '../../venue/restaurantApi';
import {
  ASKED_LAST_EVENING,
  byDay,
  FISCAL_DISCLAIMER,
  forgottenTitle,
  pendingRequestsLabel,
  showFiscalDisclaimer,
  waitingFirst,
  type PaymentRequest,
} from '../cassaModel';
import { CassaSetupBanner } from './CassaSetupBanner';
import { MarkPaidDialog } from './MarkPaidDialog';
import { PaymentRequestCard } from './PaymentRequestCard';
import { REQUEST_FILTERS, useCassaParams, type RequestFilter } from './useCassaParams';
import { useOpenRequest } from './useOpenRequest';
import { usePaymentRequests } from './usePaymentRequests';
import '../../styles/cassa/cassa.css';

export function PaymentRequestsTab() {
  const { asked } = useCassaParams();
  const read = usePaymentRequests(asked);
  const { data: venue } = useRestaurantMe();
  // Only the id is kept. `useOpenRequest` gets the current `read.data` with it on each render, so
  // the dialog doesn't depend on a copy made at the click.
  const [collectingId, setCollectingId] = useState<number>();
  const collecting = useOpenRequest(read.data, collectingId);
  // Until the first read arrives, an empty list takes its place, so the three groups can be used
  // without checks.
  const { ofDay, lastEvening, forgotten } = byDay(read.data ?? [], asked.date);
  // Counts only the chosen day. With one PENDING request in `ofDay` and two in `forgotten`, the
  // notice is about one.
  const waiting = ofDay.filter(({ status }) => status === 'PENDING');

  // The key on the fragment remounts the lists when the status or the date changes, so paging and
  // folding start afresh. The key on the dialog does the same for each request, so answers given
  // for one bill can't carry over to the next. The dialog sits outside `AsyncView` and therefore
  // doesn't depend on what the list shows.
  return (
    <>
      {/* Always rendered: screen readers don't announce a region that appears together with its text. */}
      <p className="visually-hidden" role="status">
        {waiting.length > 0 && pendingRequestsLabel(waiting)}
      </p>
      <div className="cassa-notices">
        <CassaSetupBanner />
        {waiting.length > 0 && (
          <p className="notice notice--warning">
            <b>{pendingRequestsLabel(waiting)}</b>
          </p>
        )}
      </div>
      <RequestFilters />
      <AsyncView
        what="le richieste di pagamento"
        failed="Impossibile caricare le richieste di pagamento."
        query={read}
      >
        {() => (
          <Fragment key={`${asked.status} ${asked.date}`}>
            {ofDay.length === 0 && <EmptyNote>Nessuna richiesta con i filtri attuali.</EmptyNote>}
            <Bills requests={ofDay} onCollect={setCollectingId} />
            {lastEvening.length > 0 && (
              <section className="form-section bills-earlier">
                <h2>{ASKED_LAST_EVENING}</h2>
                <Bills requests={lastEvening} onCollect={setCollectingId} />
              </section>
            )}
            {forgotten.length > 0 && (
              <FoldingCard title={forgottenTitle(forgotten)} needed={false} className="bills-earlier">
                <Bills requests={forgotten} onCollect={setCollectingId} />
              </FoldingCard>
            )}
          </Fragment>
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

interface BillsProps {
  requests: readonly PaymentRequest[];
  onCollect: (id: number) => void;
}

/**
 * Sorting happens before paging, so the order holds for the whole list and not just within each
 * page of 60.
 */
const Bills = ({ requests, onCollect }: BillsProps) => (
  <PagedList items={waitingFirst(requests)} size={60}>
    {(shown) => (
      <div className="bills">
        {shown.map((request) => (
          <PaymentRequestCard key={request.id} request={request} onCollect={() => onCollect(request.id)} />
        ))}
      </div>
    )}
  </PagedList>
);

function RequestFilters() {
  const { filter, date, isToday, go } = useCassaParams();
  // Only the label of PAID changes on other days. The ids and their order still come from
  // `REQUEST_FILTERS`.
  const labels = isToday ? REQUEST_FILTERS : { ...REQUEST_FILTERS, PAID: 'Pagati' };
  return (
    <div className="bill-filters">
      <FilterChips
        label="Stato delle richieste"
        options={(Object.keys(REQUEST_FILTERS) as RequestFilter[]).map((id) => ({ id, label: labels[id] }))}
        value={filter}
        onChange={(choice) => go({ filter: choice })}
      />
      <TextField
        label={
          <>
            <span aria-hidden="true">📅</span>
            <span className="visually-hidden">Giorno</span>
          </>
        }
        type="date"
        value={date}
        onChange={(day) => go({ date: day })}
      />
    </div>
  );
}
