import { useEffect, useEffectEvent, useState } from 'react';
import { Dialog } from '../../ui/dialogs/Dialog';
import { isVenueScreen } from './venueScreen';

/** The screen waits this long for a touch before it asks, and then for the answer. */
const PAUSE_MS = 90_000;
const ANSWER_MS = 60_000;

const TOUCHES = ['pointerdown', 'pointermove', 'keydown', 'scroll'];

/** A guest who walks away from the venue's screen leaves no address, cart or allergies to the next one. */
export function AbandonedOrder({ onNewOrder }: { onNewOrder: () => void }) {
  const [isAsking, setAsking] = useState(false);
  const giveUp = useEffectEvent(() => (isAsking ? onNewOrder() : setAsking(true)));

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
      onClose={() => setAsking(false)}
      actions={
        <>
          <button type="button" className="button button--line" onClick={onNewOrder}>
            Inizia un nuovo ordine
          </button>
          <button type="button" className="button button--main" onClick={() => setAsking(false)}>
            Continua l'ordine
          </button>
        </>
      }
    >
      <p>Se nessuno risponde, fra un minuto l'ordine si cancella e lo schermo torna libero.</p>
    </Dialog>
  );
}
