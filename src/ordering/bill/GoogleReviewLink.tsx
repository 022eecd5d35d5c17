/** Links to the venue's reviews, for guests who have finished. */
export function GoogleReviewLink({ address }: { address: string | undefined }) {
  if (!address) return null;
  return (
    <a href={address} target="_blank" rel="noopener noreferrer">
      <span aria-hidden="true">★★★★★</span> Lascia una recensione su Google
    </a>
  );
}
