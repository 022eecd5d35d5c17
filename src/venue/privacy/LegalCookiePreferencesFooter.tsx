/*
 * Renders the button that opens the cookie preferences, either alone or under a heading with an
 * explanation. Both forms share the same button element and click handler, and the compact flag
 * changes only its label and surroundings. The number of days in the text comes from the shared
 * constant, so it changes along with it.
 */
import { useId } from 'react';
import { COOKIE_CONSENT_MAX_AGE_DAYS, openCookiePreferences } from '../../core/page/cookiePolicy';

/** Ends a legal page with a button that reopens the cookie preferences. */
export function LegalCookiePreferencesFooter({ compact = false }: { compact?: boolean }) {
  // Called before the compact return, although only the full section uses it, because React needs
  // the same hooks to run on every render.
  const headingId = useId();
  const button = (
    <button
      type="button"
      className="button button--line legal-cookie-prefs-btn"
      onClick={openCookiePreferences}
    >
      {compact ? 'Preferenze cookie' : 'Apri preferenze cookie'}
    </button>
  );
  if (compact) return button;
  return (
    <section className="legal-cookie-footer" aria-labelledby={headingId}>
      <h2 id={headingId}>Preferenze sui cookie</h2>
      <p>
        Puoi <strong>modificare in qualsiasi momento</strong> la tua scelta sui cookie non necessari, tramite
        lo stesso pannello del banner iniziale. La scelta è memorizzata per un massimo di{' '}
        <strong>{COOKIE_CONSENT_MAX_AGE_DAYS} giorni</strong>; trascorso tale periodo potremo chiederti di
        rinnovare il consenso (o prima, se cambiano finalità o strumenti che richiedono una nuova
        informativa).
      </p>
      {button}
    </section>
  );
}
