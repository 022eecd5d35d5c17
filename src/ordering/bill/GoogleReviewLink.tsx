/** Leads guests who have finished to the venue's page of reviews. */
export function GoogleReviewLink({ address }: { address: string | undefined }) {
  if (!address) return null;
  return (
    <a href={address} target="_blank" rel="noopener noreferrer">
      <span aria-hidden="true">★★★★★</span> Lascia una recensione su Google
    </a>
  );
}
