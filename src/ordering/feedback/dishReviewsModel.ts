/** A guest's opinion of a dish, without a name. */
export interface DishReview {
  id: number;
  /** Whole stars, 1 to 5. */
  rating: number;
  comment: string | null;
  createdAt: string;
  ownerReply: string | null;
}

/** What guests at the table read about a dish. */
export interface DishReviews {
  reviewsEnabled?: boolean;
  reviewsTextEnabled?: boolean;
  canSubmit?: boolean;
  averageRating?: number | null;
  reviewCount?: number;
  reviews?: DishReview[];
}
