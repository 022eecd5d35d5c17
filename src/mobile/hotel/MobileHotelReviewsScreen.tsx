/*
 * Lists the hotel's reviews for the owner, with a filter, a public reply and a removal that asks
 * for a reason. The reviews are read once as a whole and filtered on the phone, so changing the
 * filter sends no new query. Each card gets its draft, its texts and the phone's error wording
 * from here, and reports its outcome back as a vibration.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Navigate } from 'react-router';
import { hapticFeedback } from '../../core/native/haptics';
import { useAuth } from '../../core/session/staffSession';
import { ReviewCard, type ReviewFormTexts } from '../../hotel/reviews/ReviewCard';
import { hotelReviewsQuery } from '../../hotel/reviews/hotelReviewsApi';
import {
  filterReviews,
  isReviewVisible,
  NO_REVIEWS,
  REVIEW_FILTERS,
  reviewsSummaryText,
  type ReviewFilter,
} from '../../hotel/reviews/reviewsModel';
import { useReviewDrafts } from '../../hotel/reviews/useReviewDrafts';
import { AsyncView } from '../../ui/reading/AsyncView';
import { PagedList } from '../../ui/reading/PagedList';
import { mobileErrorMessage } from '../mobileErrors';
import { useMobileHeader } from '../mobileHeader';
import { MobileTabs } from '../MobileTabs';

/**
 * `ALL` must come after the spread, or the shared text would win over this one.
 */
const NONE = { ...NO_REVIEWS, ALL: 'Nessuna recensione ancora. Arrivano dagli ospiti dopo il checkout.' };

/**
 * `send` and `sending` hold the same word, so the wording doesn't change while a request is
 * running.
 */
const TEXTS: ReviewFormTexts = {
  reply: {
    label: 'Risposta pubblica',
    placeholder: 'La tua risposta pubblica',
    send: 'Salva',
    sending: 'Salva',
    failed: 'Non è stato possibile salvare la risposta.',
  },
  removal: {
    label: 'Motivo della rimozione',
    placeholder: 'Perché la rimuovi',
    hint: 'La recensione non si vedrà più, ma resta con il motivo e la data.',
    send: 'Rimuovi',
    sending: 'Rimuovi',
    failed: 'Non è stato possibile rimuovere la recensione.',
  },
};

export default function MobileHotelReviewsScreen() {
  return useAuth().isOwner ? <Reviews /> : <Navigate to="/admin" replace />;
}

function Reviews() {
  const reviews = useQuery(hotelReviewsQuery);
  const [filter, setFilter] = useState<ReviewFilter>('ALL');
  // Called above the list and not in the cards, because changing the filter remounts the list and
  // every card in it.
  const draftOf = useReviewDrafts();
  const all = reviews.data;
  // The summary counts all reviews, whatever the filter.
  useMobileHeader({ title: 'Recensioni', subtitle: all && reviewsSummaryText(all) });
  // While there is no data, `all &&` passes undefined on, which `AsyncView` can tell from a filter
  // that matches nothing. The filter as `key` makes `PagedList` start afresh for each choice.
  return (
    <>
      <MobileTabs label="Filtra recensioni" options={REVIEW_FILTERS} value={filter} onChange={setFilter} />
      <p className="help">
        Le recensioni si pubblicano tutte: non c’è una coda da approvare. Puoi rispondere in pubblico, e
        rimuoverne una solo indicando il motivo, che resta scritto.
      </p>
      <AsyncView
        query={{ ...reviews, data: all && filterReviews(all, filter) }}
        what="le recensioni"
        empty={NONE[filter]}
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
                  describe={mobileErrorMessage}
                  onEnded={(worked) => hapticFeedback(worked ? 'success' : 'error')}
                  badge={isReviewVisible(review) ? 'Pubblica' : 'Rimossa'}
                />
              ))
            }
          </PagedList>
        )}
      </AsyncView>
    </>
  );
}
