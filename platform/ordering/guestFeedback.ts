import type { AnonymousNote } from '../../src/marketing/notes/anonymousNotesModel';
import type { DishReview, DishReviews } from '../../src/ordering/feedback/dishReviewsModel';
import { dishes } from '../menu/catalogue';
import { guest, tableOfGuest } from './guests';
import { atLeast, filledText, integer, read, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { venueRecord, venueTable, type Venue } from '../kit/store';
import { checkOrderPin } from '../service/orderPin';

/** Feedback from guests: public reviews, and notes that only the venue can read. Both are anonymous. */

export const dishReviews = venueTable<DishReview & { dishId: number }>('dishReviews');
export const anonymousNotes = venueTable<AnonymousNote>('anonymousNotes');

export const reviewSettings = venueRecord('reviewSettings', {
  reviewsEnabled: true,
  /** If false, reviews only consist of stars. */
  reviewsTextEnabled: true,
  googleReviewUrl: '',
  googleReviewPromptEnabled: false,
});

const LONGEST_NOTE = 1_000;
const LONGEST_COMMENT = 500;

function reviewsOf(venue: Venue, dishId: number): DishReviews {
  const { reviewsEnabled, reviewsTextEnabled } = reviewSettings(venue).get();
  const reviews = dishReviews(venue)
    .where((review) => review.dishId === dishId)
    .toReversed();
  const stars = reviews.reduce((sum, { rating }) => sum + rating, 0);
  return {
    reviewsEnabled,
    reviewsTextEnabled,
    canSubmit: reviewsEnabled,
    averageRating: reviews.length > 0 ? stars / reviews.length : null,
    reviewCount: reviews.length,
    reviews: reviewsEnabled ? reviews.map(({ dishId: _dish, ...review }) => review) : [],
  };
}

export function guestFeedbackRoutes(server: Server): void {
  const REVIEWS = '/api/public/:slug/dishes/:id/reviews';

  server.get(REVIEWS, guest, ({ venue, id, query }) => {
    tableOfGuest(venue, query.t, query.qr);
    return reviewsOf(venue, dishes(venue).get(id).id);
  });

  server.post(REVIEWS, guest, ({ platform, venue, id, query, body }) => {
    const table = tableOfGuest(venue, query.t, query.qr);
    const { pin, rating } = readAll(body, { pin: text, rating: atLeast(1, integer) });
    const { comment = '' } = read(body, { comment: text });
    const { reviewsEnabled, reviewsTextEnabled } = reviewSettings(venue).get();
    if (!reviewsEnabled) refuse(409, 'Questo locale non raccoglie recensioni.');
    if (rating > 5) refuse(400, 'Il voto va da 1 a 5 stelle.');
    checkOrderPin(platform, venue, table.id, pin);
    dishReviews(venue).add({
      dishId: dishes(venue).get(id).id,
      rating,
      comment: (reviewsTextEnabled && comment.trim().slice(0, LONGEST_COMMENT)) || null,
      createdAt: platform.clock.now().toISOString(),
      ownerReply: null,
    });
  });

  server.post('/api/public/:slug/anonymous-notes', guest, ({ platform, restaurant, venue, query, body }) => {
    tableOfGuest(venue, query.t, query.qr);
    if (!restaurant.anonymousNotesEnabled) refuse(409, 'Questo locale non raccoglie note.');
    const { note } = readAll(body, { note: filledText });
    if (note.length > LONGEST_NOTE) refuse(400, `La nota può avere al massimo ${LONGEST_NOTE} caratteri.`);
    const createdAt = platform.clock.now().toISOString();
    anonymousNotes(venue).add({ note, viewed: false, createdAt });
  });
}
