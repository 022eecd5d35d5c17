/*
 * Defines a guest's review and the pure rules for filtering, counting and describing reviews.
 * Visibility rests on the removal time alone, and the filter and the summary both build on that
 * one test.
 */
import { pluralize } from '../../core/text/values';

/** A guest's review. It is published immediately. The owner can only reply, or remove it and give a reason. */
export interface HotelReview {
  id: number;
  ratingOverall: number;
  ratingRooms?: number | null;
  ratingCleanliness?: number | null;
  ratingService?: number | null;
  guestName?: string | null;
  roomTypeName?: string | null;
  createdAt: string;
  comment?: string | null;
  removedAt?: string | null;
  removedReason?: string | null;
  ownerReply?: string | null;
  ownerReplyAt?: string | null;
}

/**
 * Kept as literal constants, because the filter type is derived from these ids. A new entry
 * therefore also demands its own text in NO_REVIEWS, and filterReviews must learn about it, since
 * it treats an unknown id like REMOVED.
 */
export const REVIEW_FILTERS = [
  { id: 'ALL', label: 'Tutte' },
  { id: 'VISIBLE', label: 'Pubbliche' },
  { id: 'REMOVED', label: 'Rimosse' },
] as const;
export type ReviewFilter = (typeof REVIEW_FILTERS)[number]['id'];

export const isReviewVisible = ({ removedAt }: HotelReview) => !removedAt;

/**
 * Compares two booleans. For REMOVED the right side is false, so the reviews that aren't visible
 * match. For VISIBLE it is true, and ALL skips the comparison.
 */
export const filterReviews = (reviews: readonly HotelReview[], filter: ReviewFilter) =>
  reviews.filter((review) => filter === 'ALL' || isReviewVisible(review) === (filter === 'VISIBLE'));

/**
 * Counts the removed reviews and gets the public ones by subtraction: 5 reviews with 2 removed
 * give 3 public. The removed part is left out when it is zero, but a zero for the public ones is
 * shown.
 */
export function reviewsSummaryText(reviews: readonly HotelReview[]): string {
  if (reviews.length === 0) return 'Nessuna recensione ancora';
  const removed = filterReviews(reviews, 'REMOVED').length;
  const visible = pluralize(reviews.length - removed, 'pubblica', 'pubbliche');
  return removed > 0 ? `${visible}, ${pluralize(removed, 'rimossa', 'rimosse')}` : visible;
}

/** A blank text removes the existing reply. */
export const replyFields = (text: string, now: Date) =>
  text.trim()
    ? { ownerReply: text.trim(), ownerReplyAt: now.toISOString() }
    : { ownerReply: null, ownerReplyAt: null };

export const NO_REVIEWS: Record<ReviewFilter, string> = {
  ALL: 'Nessuna recensione ancora. Le recensioni arrivano dagli ospiti dopo il checkout.',
  VISIBLE: 'Nessuna recensione pubblica.',
  REMOVED: 'Nessuna recensione rimossa.',
};
