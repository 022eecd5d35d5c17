/*
 * Shows the bills to collect and those paid today as tiles, and opens a payment sheet for the
 * tapped one. The chosen tab decides which of two reads is shown, and the result is split into
 * today's requests, last evening's and forgotten ones. The open bill lives in the address as
 * "richiesta", while "tavolo" names a table whose missing bill should be explained.
 */
import { useState } from 'react';
import { useSearchParams } from 'react-router';
import { CassaSetupBanner, isDeskUnset, PaymentsComingSoonNotice } from '../../cassa/desk/CassaSetupBanner';
import {
  ASKED_LAST_EVENING,
  buildRequestRows,
  byDay,
  forgottenTitle,
  pendingRequestsLabel,
  type PaymentRequest,
  type RequestRow,
} from '../../cassa/cassaModel';
import { useOpenRequest } from '../../cassa/desk/useOpenRequest';
import { usePaymentRequests } from '../../cassa/desk/usePaymentRequests';
import { usePlatformPayments } from '../../cassa/online/platformPayments';
import { joinWithDots } from '../../core/text/values';
import { useToday } from '../../ui/reading/useToday';
import { hasRestaurantVertical } from '../../venue/businessVerticals';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { FoldingCard } from '../../ui/page/FoldingCard';
import { useMobileHeader } from '../mobileHeader';
import { MobileTabs } from '../MobileTabs';
import { MobileTile } from '../MobileTile';
import { MobilePaymentSheet } from './MobilePaymentSheet';

/**
 * The literal ids give the tab state its type, so it accepts only these two values.
 */
const TABS = [
  { id: 'incassare', label: 'Da incassare' },
  { id: 'pagati', label: 'Pagati oggi' },
] as const;

/** The cash desk on the phone: tap a bill to collect it. */
export default function MobileCassaScreen() {
  const [tab, setTab] = useState<(typeof TABS)[number]['id']>('incassare');
  const showsPaid = tab === 'pagati';
  // Stays active on both tabs, because the subtitle, the spoken status and the notice about a
  // table depend on it.
  const waiting = usePaymentRequests({ status: 'PENDING', date: 'today' });
  // Read only while its tab is selected.
  const paid = usePaymentRequests({ status: 'PAID', date: 'today', enabled: showsPaid });
  const shown = showsPaid ? paid : waiting;
  const [searchParams, setSearchParams] = useSearchParams();
  // The bill is looked up in the list of the selected tab. A missing parameter becomes 0, because
  // Number(null) is 0.
  const opened = useOpenRequest(shown.data, Number(searchParams.get('richiesta')));
  // Replaces the whole set of parameters, so opening a bill also drops "tavolo" and with it the
  // notice about that table.
  const open = (id: number) => setSearchParams({ richiesta: String(id) });
  const today = useToday();
  // Counts today's requests only. It is undefined while loading, which keeps an unread list apart
  // from an empty one: the help on how bills arrive appears only for the latter.
  const waitingNow = waiting.data && byDay(waiting.data, today).ofDay;
  useMobileHeader({ title: 'Cassa', subtitle: waitingNow && pendingRequestsLabel(waitingNow) });

  // The hidden status paragraph stays mounted even when it has no text, because screen readers
  // announce changes inside an existing live region more dependably than a region that has just
  // been added.
  return (
    <>
      <p className="visually-hidden" role="status">
        {waitingNow && waitingNow.length > 0 && pendingRequestsLabel(waitingNow)}
      </p>
      <PaymentsComingSoonNotice />
      <NotAskedNotice
        tableNumber={Number(searchParams.get('tavolo'))}
        waiting={waiting.isFetchedAfterMount ? waitingNow : undefined}
      />
      <MobileTabs label="Cosa mostrare in cassa" options={TABS} value={tab} onChange={setTab} />
      <AsyncView
        what="le richieste di pagamento"
        failed="Impossibile caricare le richieste di pagamento."
        query={shown}
      >
        {(requests) => {
          const { ofDay, lastEvening, forgotten } = byDay(requests, today);
          // The empty note looks at today's requests alone, so it can stand above bills from last
          // evening or older ones. Last evening's rows are shown in reverse order, and the
          // forgotten ones are folded away.
          return (
            <>
              {ofDay.length === 0 && (
                <EmptyNote>
                  {showsPaid ? 'Nessun pagamento registrato oggi.' : 'Nessuna richiesta in attesa.'}
                </EmptyNote>
              )}
              <BillTiles rows={buildRequestRows(ofDay)} onOpen={open} />
              {lastEvening.length > 0 && (
                <section className="form-section">
                  <h2>{ASKED_LAST_EVENING}</h2>
                  <BillTiles rows={buildRequestRows(lastEvening).toReversed()} onOpen={open} />
                </section>
              )}
              {forgotten.length > 0 && (
                <FoldingCard title={forgottenTitle(forgotten)} needed={false}>
                  <BillTiles rows={buildRequestRows(forgotten)} onOpen={open} />
                </FoldingCard>
              )}
            </>
          );
        }}
      </AsyncView>
      {!showsPaid && waitingNow?.length === 0 && <HowBillsArrive />}
      {opened.request && (
        <MobilePaymentSheet
          key={opened.request.id}
          request={opened.request}
          isGone={opened.isGone}
          onClose={() => setSearchParams({}, { replace: true })}
        />
      )}
    </>
  );
}

/**
 * The spoken label joins title, detail, state and amount, so a tile makes sense without its
 * layout.
 */
const BillTiles = ({ rows, onOpen }: { rows: RequestRow[]; onOpen: (id: number) => void }) => (
  <div className="m-grid bill-tiles">
    {rows.map(({ id, title, value, detail, state, tone }) => (
      <MobileTile
        key={id}
        title={title}
        value={value}
        state={joinWithDots(detail, state)}
        tone={tone}
        ariaLabel={`${title}, ${joinWithDots(detail, state)}, ${value}`}
        onClick={() => onOpen(id)}
      />
    ))}
  </div>
);

/** Explains an empty cash desk. */
function HowBillsArrive() {
  const { data: venue } = useRestaurantMe();
  const { comingSoon } = usePlatformPayments();
  // Stays silent until the venue is known, and also where online payments are still to come or the
  // venue has no restaurant.
  if (!venue || comingSoon || !hasRestaurantVertical(venue.businessCategories)) return null;
  // A desk that isn't set up gets the setup banner, since the sentence below would promise bills
  // too early.
  if (isDeskUnset(venue)) return <CassaSetupBanner />;
  return <p className="help">Un conto arriva qui quando il cliente lo chiede dal QR del tavolo.</p>;
}

interface NotAskedNoticeProps {
  /** The table whose bill the member came for, or 0. */
  tableNumber: number;
  /**
   * Undefined until a read made since the screen opened has finished, so a cached list can't
   * wrongly report a bill as missing.
   */
  waiting: readonly PaymentRequest[] | undefined;
}

/** Explains a missing bill: only guests can request one, and a colleague may have collected it in the meantime. */
function NotAskedNotice({ tableNumber, waiting }: NotAskedNoticeProps) {
  // A missing or non-numeric parameter gives 0 or NaN, and both end here. For table 7, requests
  // from tables 3 and 5 let the notice appear, while one from table 7 hides it.
  if (!tableNumber || !waiting || waiting.some((request) => request.tableNumber === tableNumber)) return null;
  return (
    <p className="notice notice--warning" role="status">
      Nessuna richiesta di conto dal tavolo {tableNumber}. Se deve ancora pagare, incassa con il registratore
      di cassa.
    </p>
  );
}
