import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { dishReviewsQuery, sendDishReview } from '../table/tableOrderApi';
import type { TableLink } from '../tableLink';

const BEST_RATING = 5;

/** What guests say about a dish, and what this one is about to say. */
export function useDishReviews(link: TableLink, dishId: number) {
  const query = dishReviewsQuery(link, dishId);
  const { data, isError } = useQuery(query);
  const [rating, setRating] = useState(BEST_RATING);
  const [comment, setComment] = useState('');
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
      setComment('');
      setRating(BEST_RATING);
    },
  });

  return {
    data,
    isError,
    rating,
    setRating,
    comment,
    setComment,
    isAskingPin,
    askPin(): void {
      sending.clearError();
      setAskingPin(true);
    },
    stopAsking: () => setAskingPin(false),
    sending,
  };
}
