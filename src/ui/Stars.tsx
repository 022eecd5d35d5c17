/**
 * Writes a rating as filled stars, padded with empty ones up to `max`: 3 gives "★★★☆☆". Negative
 * ratings count as 0, because `repeat` throws on them.
 */
export const starsText = (rating: number, max = 5) => '★'.repeat(Math.max(0, rating)).padEnd(max, '☆');

export function Stars({ rating }: { rating: number }) {
  // A rating of 3.5 rounds to 4, and NaN becomes 0.
  const filled = Math.min(5, Math.round(rating) || 0);
  return (
    <span className="stars" role="img" aria-label={`${filled} su 5 stelle`}>
      {starsText(filled)}
    </span>
  );
}
