import { useEffect, useRef } from 'react';
import { takeFocus } from '../../ui/takeFocus';
import '../../styles/cassa/payment-unknown.css';

/**
 * For the outcome "unknown": it takes the place of every button that would pay the same thing again. It has the focus,
 * as a status that comes with its text is not read out.
 */
export function PaymentUnknownNote({ onAskAgain }: { onAskAgain: () => void }) {
  const note = useRef<HTMLElement>(null);
  // Not before the dialog that has waited for the outcome is gone: it keeps the page inert.
  useEffect(() => takeFocus(note.current), []);
  return (
    <section className="payment-unknown" ref={note} tabIndex={-1}>
      <p>
        <strong>Non sappiamo ancora se il pagamento è riuscito.</strong> Lo scopriamo da soli appena
        possibile: intanto non pagare di nuovo.
      </p>
      <button type="button" className="button button--line" onClick={onAskAgain}>
        Controlla ora
      </button>
    </section>
  );
}
