/*
 * Renders a button that shares a venue's link and briefly shows the result in place of its label.
 * The sharing code is imported on click, and a failed import is reported like a failed copy. An
 * effect puts the label back after two seconds.
 */
import { useEffect, useState } from 'react';

interface ShareVenueButtonProps {
  slug: string | undefined;
  customDomain?: string;
  venueName?: string;
  className?: string;
  label?: string;
}

const OUTCOME_LASTS_MS = 2_000;
const OUTCOMES = { copied: 'Link copiato ✓', failed: 'Copia non riuscita' };

export function ShareVenueButton(props: ShareVenueButtonProps) {
  const { slug, customDomain, venueName, className = 'button', label = 'Condividi il locale' } = props;
  // An object, so that copying again restarts the timer.
  const [outcome, setOutcome] = useState<{ text: string }>();
  useEffect(() => {
    const timer = setTimeout(() => setOutcome(undefined), OUTCOME_LASTS_MS);
    // Cancels the old timer when a new outcome arrives, so that the new text gets its full two
    // seconds.
    return () => clearTimeout(timer);
  }, [outcome]);

  // Must stay below the hooks, which have to run on every render.
  if (!slug) return null;
  const share = async () => {
    // Load this code on tap, because few users share a venue.
    const result = await import('./venueShare')
      .then(({ shareVenue, venueShareUrl }) => shareVenue(venueShareUrl(slug, customDomain), venueName))
      .catch(() => 'failed' as const);
    // Nothing is shown after `shared`, which has no text in `OUTCOMES`.
    setOutcome(result === 'shared' ? undefined : { text: OUTCOMES[result] });
  };
  return (
    <button type="button" className={className} onClick={share}>
      <span aria-live="polite">{outcome?.text ?? label}</span>
      {venueName && <span className="visually-hidden"> {venueName}</span>}
    </button>
  );
}
