import { replyFields, type HotelReview } from '../../src/hotel/reviews/reviewsModel';
import { filledText, readAll, text } from '../kit/fields';
import type { Server } from '../kit/server';
import { venueTable } from '../kit/store';
import { owner } from '../venue/staff';

export const hotelReviews = venueTable<HotelReview>('hotelReviews');

export function hotelReviewRoutes(server: Server): void {
  const path = '/api/hotel/reviews';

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
