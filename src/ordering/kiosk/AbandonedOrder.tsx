import { useEffect, useEffectEvent, useState } from 'react';
import { Dialog } from '../../ui/dialogs/Dialog';
import { isVenueScreen } from './venueScreen';

/** The screen waits this long for a touch before it asks, and then for the answer. */
const PAUSE_MS = 90_000;
const ANSWER_MS = 60_000;

/** Nobody reads the question and answers it faster: a tap was meant for the dish that it has covered. */
const READING_MS = 600;

/** Screen readers and spoken commands keep the keys to themselves, and move the focus or press a button. */
const TOUCHES = ['pointerdown', 'pointermove', 'keydown', 'scroll', 'focusin', 'input', 'click'];

interface AbandonedOrderProps {
  /** Somebody else may stand here by now, so the question comes without a pause. */
  askAtOnce?: boolean;
  onNewOrder: () => void;
}

/** A guest who walks away from the venue's screen leaves no address, cart or allergies to the next one. */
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
