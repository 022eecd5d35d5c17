import { useEffect, useEffectEvent, useState } from 'react';
import { Dialog } from '../../ui/dialogs/Dialog';
import { isVenueScreen } from './venueScreen';

/** How long the screen waits for a touch before it asks, and then for the answer. */
const PAUSE_MS = 90_000;
const ANSWER_MS = 60_000;

/** Nobody reads and answers the question faster than this. An earlier tap was meant for the dish below it. */
const READING_MS = 600;

/** Screen readers and voice control send no key events to the page. They move the focus or press a button. */
const TOUCHES = ['pointerdown', 'pointermove', 'keydown', 'scroll', 'focusin', 'input', 'click'];

interface AbandonedOrderProps {
  /** Asks without a pause, because another guest may be at the screen by now. */
  askAtOnce?: boolean;
  onNewOrder: () => void;
}

/** Resets the venue's screen when a guest walks away, so that the next one finds no address, cart or allergies. */
export function AbandonedOrder({ askAtOnce = false, onNewOrder }: AbandonedOrderProps) {
  const [askedAt, setAskedAt] = useState(() =>
    askAtOnce && isVenueScreen() ? performance.now() : undefined,
  );
  const isAsking = askedAt !== undefined;
  const goOn = () => setAskedAt(undefined);
  const giveUp = useEffectEvent(() => (isAsking ? onNewOrder() : setAskedAt(performance.now())));

  useEffect(() => {
    if (!isVenueScreen()) return;
    let timer = 0;
    function wait(): void {
      clearTimeout(timer);
      timer = window.setTimeout(giveUp, isAsking ? ANSWER_MS : PAUSE_MS);
    }
    wait();
    TOUCHES.forEach((touch) => window.addEventListener(touch, wait, true));
    return () => {
      clearTimeout(timer);
      TOUCHES.forEach((touch) => window.removeEventListener(touch, wait, true));
    };
  }, [isAsking]);

  if (!isAsking) return null;
  return (
    <Dialog
      title="Stai ancora ordinando?"
      onClose={goOn}
      actions={
        <>
          <button
            type="button"
            className="button button--line"
            onClick={() => performance.now() - askedAt > READING_MS && onNewOrder()}
          >
            Inizia un nuovo ordine
          </button>
          <button type="button" className="button button--main" onClick={goOn}>
            Continua l'ordine
          </button>
        </>
      }
    >
      <p>Se nessuno risponde, fra un minuto l'ordine si cancella e lo schermo torna libero.</p>
    </Dialog>
  );
}
