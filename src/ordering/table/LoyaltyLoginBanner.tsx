import { useState } from 'react';
import { useLocation } from 'react-router';
import { localStore, sessionStore } from '../../core/browserStorage';
import { conRitornoDopoAccesso } from '../../core/session/returnAfterLogin';
import { sessionMarkKey } from '../../core/session/sessionMark';
import { Link } from '../../ui/Link';
import { loyaltyBannerKey } from '../deviceKeys';

/** Reminds the guest that signing in earns him points. He comes back to this table afterwards. */
export function LoyaltyLoginBanner({
  slug,
  text = '⭐ Accedi e accumula punti fedeltà quando ordini!',
}: {
  slug: string;
  text?: string;
}) {
  const key = loyaltyBannerKey(slug);
  // Who comes back from the sign-in isn't asked for it again.
  const [isDismissed, setDismissed] = useState(
    () => (sessionStore.read(key) ?? localStore.read(sessionMarkKey('customer'))) !== undefined,
  );
  const { pathname, search } = useLocation();
  if (isDismissed) return null;

  function dismiss(): void {
    sessionStore.write(key, '1');
    setDismissed(true);
  }

  return (
    <aside className="loyalty-banner">
      <p>{text}</p>
      <Link to={conRitornoDopoAccesso('/cliente/accedi', pathname + search)}>Accedi / Registrati</Link>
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
