/*
 * Lets staff report dish reviews and follow or withdraw the reports already made. The screen holds
 * the chosen tab, filter and dish, and renders one of two sections at a time: the reports under a
 * filter, or the reviews of a dish, each with its own report form. Sending and withdrawing a
 * report both refresh REPORTS_KEY, which ties the two sections together.
 */
import { useSendOnce } from '../../ui/writing/sendOnce';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { pluralize } from '../../core/text/values';
import { DishReviewsList } from '../../marketing/reviews/DishReviewsList';
import { Stars } from '../../ui/Stars';
import {
  REPORT_NOT_KNOWN,
  reportOf,
  isWithdrawn,
  REPORT_FILTERS,
  REPORTED,
  reportReview,
  REPORTS_KEY,
  reviewReportsQuery,
  withdrawReport,
  type ReportFilter,
  type ReviewReport,
} from '../../marketing/reviews/reviewsApi';
import type { DishReview } from '../../ordering/feedback/dishReviewsModel';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { PagedList } from '../../ui/reading/PagedList';
import { TextField } from '../../ui/fields/Field';
import { useSessionState } from '../../ui/forms/useSessionState';
import { useAction } from '../../ui/writing/useAction';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileTabs } from '../MobileTabs';
import { hapticOutcome, IN_PLACE, withHaptics } from '../outcomes';

const TABS = [
  { id: 'segnalazioni', label: 'Segnalazioni' },
  { id: 'recensioni', label: 'Per piatto' },
] as const;

/**
 * The filter and the dish live here, not in the sections, because switching tab unmounts the
 * section that was shown. With local state, a member who picked a dish, looked at the reports and
 * came back would have to pick it again.
 */
export default function MobileReviewRequestsScreen() {
  const [tab, setTab] = useState<(typeof TABS)[number]['id']>('segnalazioni');
  const [filter, setFilter] = useState<ReportFilter>('PENDING');
  // The whole pair of value and setter is handed to DishReviewsList as its choice.
  const dish = useState('');
  // The header counts pending reports whatever filter is selected below. With the filter on
  // PENDING the list builds its query from the same argument. The subtitle stays away until the
  // data is there, so loading is not mistaken for zero reports.
  const { data: pending } = useQuery(reviewReportsQuery('PENDING'));
  useMobileHeader({
    title: 'Recensioni',
    subtitle:
      pending && pluralize(pending.length, 'in attesa', 'in attesa', 'Nessuna segnalazione in attesa'),
  });

  return (
    <>
      <MobileTabs label="Sezione recensioni" options={TABS} value={tab} onChange={setTab} />
      {tab === 'recensioni' ? (
        <DishReviewsList choice={dish}>{(review) => <Review {...review} />}</DishReviewsList>
      ) : (
        <Reports filter={filter} setFilter={setFilter} />
      )}
    </>
  );
}

/** Refreshed each time its tab is opened, because colleagues report reviews and withdraw reports, too. */
function Reports({ filter, setFilter }: { filter: ReportFilter; setFilter: (filter: ReportFilter) => void }) {
  // Each filter has its own query. PagedList is keyed by the filter as well, so a change of filter
  // mounts a new list and drops the paging state of the previous one.
  const reports = useQuery(reviewReportsQuery(filter));
  return (
    <>
      <MobileTabs
        look="strip"
        label="Filtro segnalazioni"
        options={REPORT_FILTERS}
        value={filter}
        onChange={setFilter}
      />
      <AsyncView query={reports} what="le segnalazioni" empty="Nessuna segnalazione in questa vista.">
        {(rows) => (
          <PagedList key={filter} items={rows}>
            {(shown) => (
              <ul className="records">
                {shown.map((report) => (
                  <Report key={report.id} {...report} />
                ))}
              </ul>
            )}
          </PagedList>
        )}
      </AsyncView>
    </>
  );
}

/**
 * One report with its review. Withdrawal is offered while the status is PENDING; otherwise the
 * status is shown, as "Archiviata" for DISMISSED and as the raw value for the rest.
 */
function Report({ id, status, dishName, reviewRating, reviewComment, reason }: ReviewReport) {
  // Every row has its own action, so a busy or failed withdrawal disables and marks that row
  // alone.
  const { run, busy, error } = useAction(() => withdrawReport(id), {
    ...hapticOutcome('Non è stato possibile ritirare la segnalazione.'),
    isDone: isWithdrawn(id),
    refresh: [REPORTS_KEY],
  });
  return (
    <li className="feedback-entry">
      <p>
        <strong>{dishName}</strong> <Stars rating={reviewRating} />
      </p>
      {reviewComment && <p className="feedback-entry__words">«{reviewComment}»</p>}
      {reason && <p className="soft">Motivo: {reason}</p>}
      <FailureLine>{error}</FailureLine>
      {status === 'PENDING' ? (
        <MobileButton variant="secondary" block disabled={busy} onClick={() => void run()}>
          Ritira segnalazione
        </MobileButton>
      ) : (
        <p>
          <span className="state">{status === 'DISMISSED' ? 'Archiviata' : status}</span>
        </p>
      )}
    </li>
  );
}

/**
 * The form under one review. The session key contains the review id, so reasons typed for two
 * reviews never overwrite each other.
 */
function Review({ id, comment }: DishReview) {
  // Keep the reason while the member looks at the reports or at another dish.
  const [reason, keepReason] = useSessionState(`review-report-${id}`, '');
  const sendOnce = useSendOnce();
  // The report goes through sendOnce together with reportOf(id), which ties the attempt to this
  // review. An empty reason is accepted, as the field's label says.
  const report = () => sendOnce(() => reportReview(id, reason), reportOf(id));
  const { run, busy, error } = useAction(report, {
    ...IN_PLACE,
    done: REPORTED,
    ifUnconfirmed: REPORT_NOT_KNOWN,
    failed: 'Non è stato possibile inviare la segnalazione.',
    refresh: [REPORTS_KEY],
    // The reason is cleared after success alone, so a failed attempt leaves the words in place for
    // another try.
    onDone: () => keepReason(() => ''),
  });
  return (
    <>
      {comment && <p className="feedback-entry__words">«{comment}»</p>}
      <TextField
        label="Motivo segnalazione (facoltativo)"
        value={reason}
        onChange={(typed) => keepReason(() => typed)}
      />
      <FailureLine>{error}</FailureLine>
      <MobileButton variant="danger" block disabled={busy} onClick={() => withHaptics(run())}>
        Segnala
      </MobileButton>
    </>
  );
}
