/** An anonymous review of a dish. */
export interface DishReview {
  id: number;
  /** Whole stars, 1 to 5. */
  rating: number;
  comment: string | null;
  createdAt: string;
  ownerReply: string | null;
}

export interface DishReviews {
  reviewsEnabled?: boolean;
  reviewsTextEnabled?: boolean;
  canSubmit?: boolean;
  averageRating?: number | null;
  reviewCount?: number;
  reviews?: DishReview[];
}
