/*
 * Shows the cookie choice for one scope, stores the answer and then removes itself. Two things
 * decide whether it is visible: the stored consent, read when the component mounts and again after
 * each choice, and a request that a window event sets. A request also brings the focus into the
 * panel, while a panel that appears by itself leaves the focus alone.
 */
import { useEffect, useId, useRef, useState, type ReactNode } from 'react';
import {
  readCookieConsent,
  saveCookieConsent,
  type ConsentChoice,
  type ConsentScope,
} from '../../core/page/cookieConsent';
import { OPEN_COOKIE_PREFERENCES_EVENT } from '../../core/page/cookiePolicy';
import { platformUrl } from '../../core/page/platformAddresses';
import { ExternalLink } from '../../ui/ExternalLink';
import { focusToKeep, passFocus } from '../../ui/writing/controlInUse';
import '../../styles/venue/cookies.css';

/** Asks for cookie consent while the scope has no valid choice, and on request. Refusing is as easy as accepting. */
export default function CookiePanel({ scope }: { scope: ConsentScope }): ReactNode {
  const titleId = useId();
  const panel = useRef<HTMLElement>(null);
  const [consent, setConsent] = useState(() => readCookieConsent(scope));
  // Every event stores a fresh object, even if the panel is already open. The focus effect depends
  // on that object, so asking again moves the focus to the panel again.
  const [request, setRequest] = useState<{ from: Element | null }>();

  useEffect(() => {
    const open = () => setRequest({ from: focusToKeep() });
    window.addEventListener(OPEN_COOKIE_PREFERENCES_EVENT, open);
    return () => window.removeEventListener(OPEN_COOKIE_PREFERENCES_EVENT, open);
  }, []);

  useEffect(() => {
    if (request) panel.current?.focus();
  }, [request]);

  // The consent is read back after saving, so the panel closes only if the stored choice counts as
  // valid. Focus returns to the element noted at the request before the state updates remove the
  // panel, and with it the button that was pressed.
  function choose(choice: ConsentChoice): void {
    saveCookieConsent(scope, choice);
    setConsent(readCookieConsent(scope));
    if (request?.from instanceof HTMLElement) passFocus(request.from, request.from);
    setRequest(undefined);
  }

  if (consent.status === 'valid' && !request) return null;
  return (
    <section ref={panel} className="cookie-panel" aria-labelledby={titleId} tabIndex={-1}>
      <div>
        <h2 id={titleId}>Cookie</h2>
        <p>
          Usiamo i cookie necessari e, solo se accetti, statistiche e mappe di OpenStreetMap.{' '}
          <ExternalLink href={platformUrl('/cookie-policy')}>Cookie policy</ExternalLink>
        </p>
        {consent.status === 'valid' && (
          <p>Finora li hai {consent.value === 'accepted' ? 'accettati' : 'rifiutati'}.</p>
        )}
      </div>
      <div className="cookie-panel__choices">
        <button type="button" className="button button--line" onClick={() => choose('rejected')}>
          Rifiuta
        </button>
        <button type="button" className="button button--line" onClick={() => choose('accepted')}>
          Accetta
        </button>
      </div>
    </section>
  );
}
