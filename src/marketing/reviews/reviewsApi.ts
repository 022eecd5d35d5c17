/*
 * Reads and writes the review settings, the reports about single reviews and the reviews of one
 * dish, all below one base path. The reads are query options with a stale time of 0, so cached
 * data can be shown but already counts as out of date. Withdrawing a report and replying to a
 * review wait for the server, then patch the cached lists through the keys of those same query
 * options. The helpers at the end look into the same lists to find out whether a write took
 * effect.
 */
import { queryOptions } from '@tanstack/react-query';
import { apiClient, putRecord, readFile, readList, readRecord } from '../../core/http/apiClient';
import { queryClient } from '../../core/http/queryClient';
import { completeWebAddress } from '../../core/text/webAddress';
import type { DishReview } from '../../ordering/feedback/dishReviewsModel';
import { unknownWhether, confirmedBy } from '../../ui/writing/unconfirmedWrites';

/** The reviews of the venue's guests. The venue can reply to them or report them, but not delete them. */

export interface ReviewSettings {
  reviewsEnabled: boolean;
  reviewsTextEnabled: boolean;
  googleReviewUrl: string;
  googleReviewPromptEnabled: boolean;
}

export interface ReviewReport {
  id: number;
  /**
   * The `string & {}` part accepts a status that isn't listed here while editors still suggest the
   * two literals, so code can't treat the two as exhaustive.
   */
  status: 'PENDING' | 'DISMISSED' | (string & {});
  /** Missing if the review was deleted. */
  dishReviewId?: number | null;
  dishName: string;
  reviewRating: number;
  reviewComment?: string | null;
  reviewCreatedAt: string;
  reason?: string | null;
  createdAt: string;
  resolvedAt?: string | null;
}

export const REPORT_FILTERS = [
  { id: 'PENDING', label: 'In attesa' },
  { id: 'DISMISSED', label: 'Archiviate' },
  { id: 'ALL', label: 'Tutte' },
] as const;

export type ReportFilter = (typeof REPORT_FILTERS)[number]['id'];

const REVIEWS = '/api/reviews-request';

/**
 * A flag missing from the answer gets a default: the first two are on unless they are exactly
 * false, the Google prompt is off unless it is exactly true. An empty object thus gives true,
 * true, '' and false.
 */
const tidySettings = (answer: ReviewSettings): ReviewSettings => ({
  reviewsEnabled: answer.reviewsEnabled !== false,
  reviewsTextEnabled: answer.reviewsTextEnabled !== false,
  googleReviewUrl: answer.googleReviewUrl ?? '',
  googleReviewPromptEnabled: answer.googleReviewPromptEnabled === true,
});

export const reviewSettingsQuery = queryOptions({
  queryKey: ['review-settings'],
  queryFn: async () => tidySettings(await readRecord(`${REVIEWS}/settings`)),
  staleTime: 0,
});

/**
 * Returns what the server answered, not what was sent, so callers see the link as it was stored.
 */
export const saveReviewSettings = async (settings: ReviewSettings) =>
  tidySettings(
    await putRecord(`${REVIEWS}/settings`, {
      ...settings,
      googleReviewUrl: completeWebAddress(settings.googleReviewUrl),
    }),
  );

/** Returns the QR code of the saved link. */
export const fetchGoogleReviewQr = () => readFile(`${REVIEWS}/google-qr`);

/**
 * The common start of the report keys: the pending list is stored under ['review-requests',
 * 'PENDING'], so invalidating this prefix reaches each filter.
 */
export const REPORTS_KEY = ['review-requests'];

export const reviewReportsQuery = (filter: ReportFilter) =>
  queryOptions({
    queryKey: [...REPORTS_KEY, filter],
    // 'ALL' is a choice of the filter and not a status, so it is turned into undefined.
    queryFn: () =>
      readList<ReviewReport>(REVIEWS, { params: { status: filter === 'ALL' ? undefined : filter } }),
    staleTime: 0,
  });

/** Shown because the list of reports may be out of view. */
export const REPORTED = 'Segnalazione inviata.';

/**
 * A reason of spaces only becomes undefined, not an empty string.
 */
export const reportReview = (dishReviewId: number, reason: string) =>
  apiClient.post(REVIEWS, { dishReviewId, reason: reason.trim() || undefined });

/** Also updates the cached lists, so that the withdrawal isn't offered again if the refresh fails. */
export async function withdrawReport(id: number): Promise<void> {
  await apiClient.post(`${REVIEWS}/${id}/dismiss`);
  // The updater gets undefined if this list was never loaded. Returning undefined makes
  // `setQueryData` leave the cache alone.
  queryClient.setQueryData(reviewReportsQuery('PENDING').queryKey, (reports) =>
    reports?.filter((report) => report.id !== id),
  );
  // In the complete list the report stays and only its status changes.
  queryClient.setQueryData(reviewReportsQuery('ALL').queryKey, (reports) =>
    reports?.map((report) => (report.id === id ? { ...report, status: 'DISMISSED' } : report)),
  );
}

export const reviewsOfDishQuery = (dishId: number) =>
  queryOptions({
    queryKey: ['dish-reviews', dishId],
    queryFn: () => readList<DishReview>(`${REVIEWS}/dish/${dishId}/reviews`),
    staleTime: 0,
  });

/** An empty reply removes the previous one. */
export async function replyToReview(dishId: number, reviewId: number, reply: string): Promise<void> {
  await apiClient.put(`${REVIEWS}/reviews/${reviewId}/reply`, { reply });
  // Mirrors a blank reply as null, and otherwise stores it trimmed.
  queryClient.setQueryData(reviewsOfDishQuery(dishId).queryKey, (reviews) =>
    reviews?.map((review) =>
      review.id === reviewId ? { ...review, ownerReply: reply.trim() || null } : review,
    ),
  );
}

// ── Lost answers ────────────────────────────────────────────────────────────────────────────────────

export const REPORT_NOT_KNOWN = unknownWhether('la segnalazione è arrivata', 'le segnalazioni');

/** Tells `useSendOnce` how to find the report in the list. */
export const reportOf = (reviewId: number) => ({
  list: reviewReportsQuery('PENDING'),
  key: String(reviewId),
  // A report whose review was deleted has no `dishReviewId` and so matches no review.
  matches: ({ dishReviewId }: ReviewReport) => dishReviewId === reviewId,
});

/**
 * An empty pending list counts as confirmation too, because `every` is true for it.
 */
export const isWithdrawn = (id: number) =>
  confirmedBy(reviewReportsQuery('PENDING'), (reports) => reports.every((report) => report.id !== id));

/**
 * A missing reply is compared as '', so a blank `reply` is confirmed once `ownerReply` is null. '
 * Grazie ' is confirmed by 'Grazie'.
 */
export const isReplied = (dishId: number, reviewId: number, reply: string) =>
  confirmedBy(
    reviewsOfDishQuery(dishId),
    (reviews) => (reviews.find(({ id }) => id === reviewId)?.ownerReply ?? '') === reply.trim(),
  );
