import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useDraft } from '../../ui/forms/useDraft';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { dishReviewsQuery, sendDishReview } from '../table/tableOrderApi';
import type { TableLink } from '../tableLink';

const EMPTY = { rating: 5, comment: '' };

/** Provides the reviews of a dish, and the draft of the guest's own. */
export function useDishReviews(link: TableLink, dishId: number) {
  const query = dishReviewsQuery(link, dishId);
  const { data, isError } = useQuery(query);
  // Kept as a draft, because the form disappears if the guest closes the panel, or a filter hides the dish.
  const [{ rating, comment }, change] = useDraft(`dish-review:${link.qrToken}:${dishId}`, () => EMPTY);
  const [isAskingPin, setAskingPin] = useState(false);

  function send(pin: string) {
    const text = data?.reviewsTextEnabled !== false && comment.trim();
    return sendDishReview(link, dishId, { pin, rating, ...(text && { comment: text }) });
  }

  const sending = useAction(send, {
    failed: 'Invio non riuscito',
    done: 'Grazie! La recensione è stata registrata.',
    refresh: [query.queryKey],
    ifUnconfirmed: unknownWhether('la recensione è arrivata', 'le recensioni del piatto'),
    inPlace: true,
    onDone: () => {
      setAskingPin(false);
      change(EMPTY);
    },
  });

  return {
    data,
    isError,
    rating,
    comment,
    change,
    isAskingPin,
    askPin(): void {
      sending.clearError();
      setAskingPin(true);
    },
    stopAsking: () => setAskingPin(false),
    sending,
  };
}
