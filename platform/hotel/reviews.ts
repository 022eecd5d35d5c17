/*
 * Stores the hotel's reviews, works out their average and lets the owner read, answer and remove
 * them. A removed review stays in the table with a date and a reason: it no longer counts in the
 * average, but the owner still sees it in the list.
 */
import { replyFields, type HotelReview } from '../../src/hotel/reviews/reviewsModel';
import { filledText, readAll, text } from '../kit/fields';
import type { Server } from '../kit/server';
import { venueTable, type Venue } from '../kit/store';
import { owner } from '../venue/staff';

export const hotelReviews = venueTable<HotelReview>('hotelReviews');

/** Returns the average of the published reviews, or null if there are none. */
export function hotelRating(venue: Venue): number | null {
  const published = hotelReviews(venue).where(({ removedAt }) => !removedAt);
  // Without this, an empty list would give 0 / 0, which is NaN.
  if (published.length === 0) return null;
  // Ratings of 5, 3 and 4 give 12 / 3 = 4.
  return published.reduce((sum, { ratingOverall }) => sum + ratingOverall, 0) / published.length;
}

export function hotelReviewRoutes(server: Server): void {
  const path = '/api/hotel/reviews';

  // Newest first. ISO timestamps can be compared as text.
  server.get(path, owner, ({ venue }) =>
    hotelReviews(venue)
      .all()
      .toSorted((a, b) => b.createdAt.localeCompare(a.createdAt)),
  );

  server.put(`${path}/:id/reply`, owner, ({ platform, venue, id, body }) => {
    hotelReviews(venue).change(id, replyFields(readAll(body, { reply: text }).reply, platform.clock.now()));
  });

  server.post(`${path}/:id/remove`, owner, ({ platform, venue, id, body }) => {
    const { reason } = readAll(body, { reason: filledText });
    hotelReviews(venue).change(id, { removedAt: platform.clock.now().toISOString(), removedReason: reason });
  });
}
