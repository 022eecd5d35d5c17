/*
 * Shows staff what guests wrote and lets them answer or report it. Notes and reviews are stored by
 * the ordering side, and this code reads them and changes only their read mark or the reply.
 * Reports have a table of their own here: each starts as `PENDING`, copies the review it is about,
 * and can be dismissed once.
 */
import type { AnonymousNotesPage } from '../../src/marketing/notes/anonymousNotesApi';
import type { ReviewReport } from '../../src/marketing/reviews/reviewsApi';
import { flag, integer, matching, read, readAll, textUpTo } from '../kit/fields';
import { drawQrCode } from '../kit/png';
import { refuse } from '../kit/refusal';
import { file, type Server } from '../kit/server';
import { venueTable } from '../kit/store';
import { dishes } from '../menu/catalogue';
import { anonymousNotes, dishReviews, reviewSettings } from '../ordering/guestFeedback';
import { staff } from '../venue/staff';

/** Guests' reviews and notes, as staff see them. */

const reviewReports = venueTable<ReviewReport>('reviewReports');

export function noteRoutes(server: Server): void {
  const NOTES = '/api/restaurant/anonymous-notes';

  server.get(NOTES, staff('DASHBOARD'), ({ venue, query }): AnonymousNotesPage => {
    // Reversed before it is cut into pages, so page 0 holds the notes added last.
    const notes = anonymousNotes(venue).all().toReversed();
    // Pages count from 0. `||` replaces missing, unreadable and zero values, so `size=0` means 20
    // and the division below is never by zero. With 45 notes and size 20 there are 3 pages, and
    // page 2 holds the last 5.
    const [page, size] = [Number(query.page) || 0, Number(query.size) || 20];
    return {
      content: notes.slice(page * size, (page + 1) * size),
      totalPages: Math.ceil(notes.length / size),
      totalElements: notes.length,
    };
  });

  server.put(`${NOTES}/mark-read`, staff('DASHBOARD'), ({ venue }) => {
    for (const { id } of anonymousNotes(venue).where(({ viewed }) => !viewed))
      anonymousNotes(venue).change(id, { viewed: true });
  });
}

export function reviewRoutes(server: Server): void {
  const REVIEWS = '/api/reviews-request';
  const mayManage = staff('MENU_DISHES');

  server.get(`${REVIEWS}/settings`, mayManage, ({ venue }) => reviewSettings(venue).get());
  server.put(`${REVIEWS}/settings`, mayManage, ({ venue, body }) =>
    reviewSettings(venue).change(
      readAll(body, {
        reviewsEnabled: flag,
        reviewsTextEnabled: flag,
        googleReviewUrl: matching(/^(https:\/\/\S{4,200})?$/, 'Il link deve iniziare con https://.'),
        googleReviewPromptEnabled: flag,
      }),
    ),
  );
  // `||` treats an emptied link like a missing one, so no code is drawn for it.
  server.get(`${REVIEWS}/google-qr`, mayManage, ({ venue }) =>
    file(
      drawQrCode(reviewSettings(venue).get().googleReviewUrl || refuse(409, "Non c'è un link salvato.")),
      'image/png',
    ),
  );

  server.get(`${REVIEWS}/dish/:id/reviews`, mayManage, ({ venue, id }) =>
    dishReviews(venue)
      .where(({ dishId }) => dishId === id)
      .toReversed()
      .map(({ dishId: _dish, ...review }) => review),
  );
  // A reply of spaces only becomes null, which takes back an earlier reply.
  server.put(`${REVIEWS}/reviews/:id/reply`, mayManage, ({ venue, id, body }) => {
    dishReviews(venue).change(id, {
      ownerReply: readAll(body, { reply: textUpTo(500) }).reply.trim() || null,
    });
  });

  server.get(REVIEWS, mayManage, ({ venue, query }) =>
    reviewReports(venue)
      .where(({ status }) => !query.status || status === query.status)
      .toReversed(),
  );
  server.post(REVIEWS, mayManage, ({ platform, venue, body }) => {
    // Looked up in the venue's own reviews, so a venue can't report those of another.
    const review = dishReviews(venue).get(readAll(body, { dishReviewId: integer }).dishReviewId);
    // Only an open report blocks a new one. After a dismissal the same review can be reported
    // again.
    if (
      reviewReports(venue).find(
        ({ dishReviewId, status }) => dishReviewId === review.id && status === 'PENDING',
      )
    )
      refuse(409, 'Questa recensione è già stata segnalata.');
    // The dish's name and the review are copied, so the report still shows what was reported if
    // the dish is renamed later.
    reviewReports(venue).add({
      status: 'PENDING',
      dishReviewId: review.id,
      dishName: dishes(venue).get(review.dishId).name,
      reviewRating: review.rating,
      reviewComment: review.comment,
      reviewCreatedAt: review.createdAt,
      reason: read(body, { reason: textUpTo(500) }).reason ?? '',
      createdAt: platform.clock.now().toISOString(),
      resolvedAt: null,
    });
  });
  server.post(`${REVIEWS}/:id/dismiss`, mayManage, ({ platform, venue, id }) => {
    // Without this check, a second dismissal would overwrite the time of the first.
    if (reviewReports(venue).get(id).status !== 'PENDING') refuse(409, 'Questa segnalazione è già chiusa.');
    reviewReports(venue).change(id, { status: 'DISMISSED', resolvedAt: platform.clock.now().toISOString() });
  });
}
