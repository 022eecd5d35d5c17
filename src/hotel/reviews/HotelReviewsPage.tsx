/*
 * Shows staff the guests' reviews, narrows them by filter and lets them answer or remove each one
 * through its card. A single query supplies the full list, and both the counts on the chips and
 * the visible selection are worked out from it on each render, so a change to the cached list
 * reaches both together. The drafts are held here, above the cards, and handed down by review id,
 * so a card that the filter hides doesn't take its unfinished text with it.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { formatNumericDateIt } from '../../core/text/dates';
import { AsyncView } from '../../ui/reading/AsyncView';
import { PagedList } from '../../ui/reading/PagedList';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { FilterChips } from '../../ui/FilterChips';
import { ReviewCard, type ReviewFormTexts } from './ReviewCard';
import { Stars } from '../../ui/Stars';
import { hotelReviewsQuery } from './hotelReviewsApi';
import {
  filterReviews,
  isReviewVisible,
  NO_REVIEWS,
  REVIEW_FILTERS,
  type HotelReview,
  type ReviewFilter,
} from './reviewsModel';
import { useReviewDrafts } from './useReviewDrafts';

/**
 * Emptying the reply is a valid way to delete it, which the placeholder tells the owner. A removal
 * has no such meaning for a blank text, and the card refuses it.
 */
const TEXTS: ReviewFormTexts = {
  reply: {
    label: 'Risposta pubblica',
    placeholder: 'Svuota il campo per togliere la risposta.',
    send: 'Salva risposta',
    sending: 'Salvataggio…',
    failed: 'Errore salvataggio risposta',
  },
  removal: {
    label: 'Motivo della rimozione (resta scritto insieme alla recensione)',
    send: 'Rimuovi',
    sending: 'Rimozione…',
    failed: 'Errore rimozione',
  },
};

export default function HotelReviewsPage() {
  const reviews = useQuery(hotelReviewsQuery);
  const [filter, setFilter] = useState<ReviewFilter>('ALL');
  // Called once for the whole page, because there is one slot per kind of form, not per card.
  // Opening a reply on review 7 while review 3 has one open takes over the slot, and the form on
  // card 3 closes.
  const draftOf = useReviewDrafts();
  const all = reviews.data;
  // The counts use the whole list, not the selected part. Five reviews, two of them removed, give
  // 5, 3 and 2. Without data the labels carry no number, since a zero would claim that there are
  // no reviews.
  const filters = REVIEW_FILTERS.map(({ id, label }) => ({
    id,
    label: all ? `${label} (${filterReviews(all, id).length})` : label,
  }));
  // The list is keyed by the filter, so another choice mounts a new list instead of carrying the
  // paging state of the previous one over to different reviews.
  return (
    <AdminPageShell eventsAdmin>
      <AdminPageHeader
        eyebrow="Hotel"
        title="Recensioni ospiti"
        subtitle="Le recensioni degli ospiti si pubblicano tutte: non c'è una coda da approvare. Puoi rispondere in pubblico e, indicando il motivo, rimuoverne una."
      />
      <div className="stack">
        <div className="notice notice--muted">
          <p>
            <strong>Non verifichiamo chi ha soggiornato.</strong> Chiunque può lasciare una recensione, e
            accanto alla tua media questo è scritto anche a chi legge. La tua risposta pubblica compare
            insieme alla recensione a cui risponde.
          </p>
        </div>
        <FilterChips label="Filtra recensioni" options={filters} value={filter} onChange={setFilter} />
        <AsyncView
          query={{ ...reviews, data: all && filterReviews(all, filter) }}
          what="le recensioni"
          failed="Errore caricamento recensioni"
          empty={NO_REVIEWS[filter]}
        >
          {(found) => (
            <PagedList key={filter} items={found}>
              {(shown) =>
                shown.map((review) => (
                  <ReviewCard
                    key={review.id}
                    review={review}
                    draft={draftOf(review.id)}
                    texts={TEXTS}
                    badge={isReviewVisible(review) ? 'PUBBLICA' : 'RIMOSSA'}
                    details={<Details review={review} />}
                  />
                ))
              }
            </PagedList>
          )}
        </AsyncView>
      </div>
    </AdminPageShell>
  );
}

/**
 * The partial ratings are optional, so a missing, null or zero rating is left out instead of being
 * drawn as an empty row of stars.
 */
function Details({ review }: { review: HotelReview }) {
  const ratings = {
    Camera: review.ratingRooms,
    Pulizia: review.ratingCleanliness,
    Servizio: review.ratingService,
  };
  return (
    <p className="cluster soft">
      <span>{formatNumericDateIt(review.createdAt)}</span>
      {Object.entries(ratings).map(([what, rating]) =>
        rating ? (
          <span key={what}>
            {what} <Stars rating={rating} />
          </span>
        ) : null,
      )}
    </p>
  );
}
