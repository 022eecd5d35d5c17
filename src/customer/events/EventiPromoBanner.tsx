/*
 * Shows a promotional box after a delay, unless one of two stored marks says that it was closed
 * before. The effect on mount reads the marks and starts the timer; `close` writes them and hides
 * the box, so that a later mount stays silent. The ✕ button, the Escape key and a click on the
 * link all go through `close`.
 */
import { useEffect, useEffectEvent, useId, useState } from 'react';
import { localStore, sessionStore } from '../../core/browserStorage';
import { platformUrl } from '../../core/page/platformAddresses';
import { ExternalLink } from '../../ui/ExternalLink';
import { CheckField } from '../../ui/fields/Field';
import '../../styles/customer/events.css';

const PROMO_DELAY_MS = 2500;
const NEVER_AGAIN_KEY = 'ovt-eventi-promo-mai-piu';
const CLOSED_KEY = 'ovt-eventi-promo-chiuso';

/** Invites owners of venues to use the platform, a moment after a list of events has opened. */
export function EventiPromoBanner({ variante = 'sito' }: { variante?: 'sito' | 'app' }) {
  const [shown, setShown] = useState(false);
  const [neverAgain, setNeverAgain] = useState(false);
  const titleId = useId();

  function close(): void {
    sessionStore.write(CLOSED_KEY, '1');
    // The tick in the box is stored only here. Ticking it and then leaving the page without
    // closing the box stores nothing.
    if (neverAgain) localStore.write(NEVER_AGAIN_KEY, '1');
    setShown(false);
  }

  useEffect(() => {
    if (localStore.read(NEVER_AGAIN_KEY) === '1' || sessionStore.read(CLOSED_KEY) === '1') return undefined;
    const timer = setTimeout(() => setShown(true), PROMO_DELAY_MS);
    // Leaving the page before the delay has passed cancels the timer, so no state is set on a
    // component that is gone.
    return () => clearTimeout(timer);
  }, []);

  // The listener is attached once per opening, but has to see the latest `neverAgain`. A plain
  // function captured by the effect would keep the value from the moment the box opened.
  const onKeyDown = useEffectEvent(({ key }: KeyboardEvent) => key === 'Escape' && close());
  useEffect(() => {
    // Escape counts only while the box is visible. Otherwise, a press during the delay would mark
    // an unseen box as closed.
    if (!shown) return undefined;
    document.addEventListener('keydown', onKeyDown);
    return () => document.removeEventListener('keydown', onKeyDown);
  }, [shown]);

  if (!shown) return null;
  return (
    <aside className={`events-promo events-promo--${variante}`} aria-labelledby={titleId}>
      <button
        type="button"
        className="button button--quiet button--icon events-promo__close"
        aria-label="Chiudi"
        onClick={close}
      >
        ✕
      </button>
      <p className="xs soft">Per ristoranti, bar e strutture ricettive</p>
      <h2 id={titleId}>Hai un'attività di ristorazione o alberghiera?</h2>
      <p className="small">
        Con Orvetta crei i tuoi eventi e digitalizzi la tua attività: menu, prenotazioni e ordini in un posto
        solo.
      </p>
      <div className="bk-events__row">
        <ExternalLink className="button button--main button--small" href={platformUrl('/')} onClick={close}>
          Provalo gratis ora →
        </ExternalLink>
        <CheckField label="Non mostrare più" checked={neverAgain} onChange={setNeverAgain} />
      </div>
    </aside>
  );
}
