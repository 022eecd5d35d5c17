/*
 * Reads the reviews and writes replies and removals, with the query cache as the shared state.
 * Each write waits for the server and only then patches the cached list, so a failed request
 * leaves the list as it was. The two checks at the end look in that list for the outcome of a
 * write.
 */
import { queryOptions, type QueryClient } from '@tanstack/react-query';
import { apiClient, readList } from '../../core/http/apiClient';
import { queryClient } from '../../core/http/queryClient';
import { needsStep } from '../../ui/writing/seenStatus';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { isReviewVisible, replyFields, type HotelReview } from './reviewsModel';

const PATH = '/api/hotel/reviews';

export const hotelReviewsQuery = queryOptions({
  queryKey: ['hotel-reviews'],
  queryFn: () => readList<HotelReview>(PATH),
  staleTime: 0,
});

/**
 * Replaces only the matching review and leaves the others as the same objects. If no list is
 * cached, the result is undefined and nothing is stored.
 */
const change = (id: number, fields: Partial<HotelReview>) =>
  queryClient.setQueryData(hotelReviewsQuery.queryKey, (reviews) =>
    reviews?.map((review) => (review.id === id ? { ...review, ...fields } : review)),
  );

/** Replaces the reply that the card shows. Fails if a colleague has changed it in the meantime. */
export async function replyToReview({ id, ownerReply }: HotelReview, reply: string): Promise<void> {
  // A null reply and a review that is no longer in the list both read as an empty text, so they
  // compare equal to "no reply".
  const replyIn = (reviews: HotelReview[]) => reviews.find((review) => review.id === id)?.ownerReply ?? '';
  // The target is trimmed like the text that replyFields stores. Otherwise " Grazie " would never
  // match a stored "Grazie".
  const step = { seen: ownerReply ?? '', target: reply.trim() };
  if (!(await needsStep(queryClient, hotelReviewsQuery, replyIn, step))) return;
  await apiClient.put(`${PATH}/${id}/reply`, { reply });
  change(id, replyFields(reply, new Date()));
}

export async function removeReview(id: number, reason: string): Promise<void> {
  await apiClient.post(`${PATH}/${id}/remove`, { reason });
  // The time comes from this device and stands until the next read of the list. Any non-empty
  // value is enough to make the review count as removed.
  change(id, { removedAt: new Date().toISOString(), removedReason: reason.trim() });
}

/**
 * A blank reply is confirmed by a null one, since both sides become an empty text.
 */
export const isReplyStored = (client: QueryClient, id: number, reply: string) =>
  confirmedBy(hotelReviewsQuery, (reviews) =>
    reviews.some((review) => review.id === id && (review.ownerReply ?? '') === reply.trim()),
  )(client);

/**
 * The review must be present and marked as removed. Its mere absence from the list confirms
 * nothing.
 */
export const isRemoved = (client: QueryClient, id: number) =>
  confirmedBy(hotelReviewsQuery, (reviews) =>
    reviews.some((review) => review.id === id && !isReviewVisible(review)),
  )(client);
