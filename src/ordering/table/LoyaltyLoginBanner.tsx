import { useState } from 'react';
import { useLocation } from 'react-router';
import { sessionStore } from '../../core/browserStorage';
import { conRitornoDopoAccesso } from '../../core/session/returnAfterLogin';
import { Link } from '../../ui/Link';
import { SIGNED_IN_THERE, loyaltyBannerKey } from '../deviceKeys';

/**
 * Reminds guests to sign in for loyalty points, and leads them back to this page. Guests who are signed in already see
 * it, too, and are led straight through: without that, their bill isn't linked to their card.
 */
export function LoyaltyLoginBanner({
  slug,
  text = '⭐ Accedi e accumula punti fedeltà quando ordini!',
}: {
  slug: string;
  text?: string;
}) {
  const key = loyaltyBannerKey(slug);
  const [answer, setAnswer] = useState(() => sessionStore.read(key));
  const { pathname, search } = useLocation();
  const hasSignedIn = answer === SIGNED_IN_THERE;
  if (answer !== undefined && !hasSignedIn) return null;

  function dismiss(): void {
    sessionStore.write(key, '1');
    setAnswer('1');
  }

  return (
    <aside className="loyalty-banner">
      <p>{hasSignedIn ? '⭐ Accumula punti fedeltà ad ogni ordine!' : text}</p>
      {!hasSignedIn && (
        <Link to={conRitornoDopoAccesso('/cliente/accedi', pathname + search)}>Accedi / Registrati</Link>
      )}
      {/* Guests without a card earn nothing by signing in. They can get one here. */}
      <Link to={`/loyalty/${slug}`}>Carta fedeltà</Link>
      <button
        type="button"
        className="button button--quiet button--icon"
        aria-label="Chiudi"
        onClick={dismiss}
      >
        ×
      </button>
    </aside>
  );
}
