import type { DishReviews } from './dishReviewsModel';

/** "4.5" */
export const averageText = (reviews: DishReviews) => reviews.averageRating?.toFixed(1) ?? '—';

interface ReviewsToggleProps {
  isOpen: boolean;
  /** What was read of the reviews so far. Until then nobody knows how many there are. */
  known: DishReviews | undefined;
  onToggle?: () => void;
}

export function ReviewsToggle({ isOpen, known, onToggle }: ReviewsToggleProps) {
  const summary = known ? ` · ★ ${averageText(known)} (${known.reviewCount ?? 0})` : '';
  return (
    <button type="button" className="reviews__toggle" aria-expanded={isOpen} onClick={onToggle}>
      {isOpen ? '▼ Nascondi recensioni' : `▶︎ Recensioni${summary}`}
    </button>
  );
}
