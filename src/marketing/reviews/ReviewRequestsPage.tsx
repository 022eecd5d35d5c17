/*
 * Brings together the review settings, the venue's reports about reviews, and the reviews of each
 * dish. The page itself holds only the report filter and the chosen dish. The filter decides which
 * reports are read, and the dish goes down to the review list, which hands each review back to be
 * drawn as a `ReviewEntry`. A report made there and one withdrawn here both refresh the reports
 * through `REPORTS_KEY`, so the two sections stay in step.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { formatDateTimeSecondsIt } from '../../core/text/dates';
import { AsyncView } from '../../ui/reading/AsyncView';
import { PagedList } from '../../ui/reading/PagedList';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { FilterChips } from '../../ui/FilterChips';
import { useAction } from '../../ui/writing/useAction';
import { DishReviewsList } from './DishReviewsList';
import { ReviewEntry } from './ReviewEntry';
import {
  isWithdrawn,
  REPORT_FILTERS,
  REPORTS_KEY,
  reviewReportsQuery,
  withdrawReport,
  type ReportFilter,
  type ReviewReport,
} from './reviewsApi';
import { ReviewSettingsSections } from './ReviewSettingsSections';

export default function ReviewRequestsPage() {
  // Opens on the pending reports, the ones that can still be withdrawn.
  const [filter, setFilter] = useState<ReportFilter>('PENDING');
  // Kept as the pair of value and setter, because the list takes both together as `choice`. The
  // empty string stands for no dish.
  const dish = useState('');
  // Each filter has its own query, so changing it reads another list. The paged list below has the
  // filter as its `key` and starts afresh with it.
  const reports = useQuery(reviewReportsQuery(filter));
  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Feedback clienti"
        title="Recensioni e segnalazioni"
        subtitle="Le recensioni sono anonime e visibili ai clienti dal menu tavolo. Puoi aprire una segnalazione verso chi gestisce la piattaforma — non puoi eliminarle direttamente."
      />
      <div className="feedback-columns">
        <div className="stack">
          <ReviewSettingsSections />
        </div>
        <div className="stack">
          <section className="card form-section">
            <h2>Segnalazioni</h2>
            <FilterChips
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
          </section>
          <section className="card form-section">
            <h2>Recensioni per piatto</h2>
            <DishReviewsList choice={dish}>
              {(review, dishId) => <ReviewEntry review={review} dishId={dishId} />}
            </DishReviewsList>
          </section>
        </div>
      </div>
    </AdminPageShell>
  );
}

/**
 * The wording of the question before a report is withdrawn. It says that the review stays visible,
 * since withdrawing ends only the report.
 */
const WITHDRAWAL = {
  title: 'Ritirare questa segnalazione?',
  text: 'La recensione resterà visibile ai clienti.',
  confirm: 'Ritira segnalazione',
  harmless: true,
};

/**
 * Draws one report. The rating, comment and date of the review come with the report itself, so
 * they can still be shown when `dishReviewId` is missing and the review is no longer available.
 * The status decides the last row: a pending report gets the button to withdraw it, a dismissed
 * one its closing date if there is one, and any other status gets neither.
 */
function Report({
  id,
  status,
  dishName,
  dishReviewId,
  reviewRating,
  reviewComment,
  reviewCreatedAt,
  reason,
  createdAt,
  resolvedAt,
}: ReviewReport) {
  // The button hands `withdrawing.run` to `confirm` instead of calling it, so the question comes
  // before the request.
  const confirm = useConfirm();
  // A row isn't told under which filter it is shown, so it refreshes by the common key.
  // `isWithdrawn` is bound to this report's id, so the check concerns this one and not its
  // neighbours.
  const withdrawing = useAction(() => withdrawReport(id), {
    failed: 'Non è stato possibile ritirare la segnalazione.',
    isDone: isWithdrawn(id),
    refresh: [REPORTS_KEY],
  });
  // Rows use the report's id as their key in the list above, so a busy button stays with its own
  // report when the list changes.
  return (
    <li className="feedback-entry">
      <p>
        <strong>
          {dishName} · {reviewRating}★
        </strong>{' '}
        <span className="xs soft">
          {dishReviewId == null ? "recensione non piu' disponibile" : `recensione #${dishReviewId}`}
        </span>
      </p>
      {reviewComment && <p className="feedback-entry__words">“{reviewComment}”</p>}
      <p className="xs soft">
        Recensione del {formatDateTimeSecondsIt(reviewCreatedAt)} · Segnalazione del{' '}
        {formatDateTimeSecondsIt(createdAt)}
      </p>
      {reason && (
        <p>
          <strong>Motivo:</strong> {reason}
        </p>
      )}
      {status === 'PENDING' && (
        <div>
          <button
            type="button"
            className="button button--line button--small"
            disabled={withdrawing.busy}
            onClick={() => confirm(WITHDRAWAL, withdrawing.run)}
          >
            Ritira segnalazione
          </button>
        </div>
      )}
      {status === 'DISMISSED' && resolvedAt && (
        <p className="xs soft">Chiusa il {formatDateTimeSecondsIt(resolvedAt)}</p>
      )}
    </li>
  );
}
