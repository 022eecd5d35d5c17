import type { DishReviews } from './dishReviewsModel';

/** Returns "4.5", or "—" if there are no reviews. */
export const averageText = (reviews: DishReviews | undefined) => reviews?.averageRating?.toFixed(1) ?? '—';

interface ReviewsToggleProps {
  isOpen: boolean;
  /** The reviews that have been loaded so far. */
  known: DishReviews | undefined;
  onToggle?: () => void;
}

export const ReviewsToggle = ({ isOpen, known, onToggle }: ReviewsToggleProps) => (
  <button type="button" className="reviews__toggle" aria-expanded={isOpen} onClick={onToggle}>
    {isOpen ? '▼ Nascondi recensioni' : `▶︎ Recensioni · ★ ${averageText(known)} (${known?.reviewCount ?? 0})`}
  </button>
);
