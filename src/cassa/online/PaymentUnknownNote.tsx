import { useEffect } from 'react';
import { announce } from '../../ui/announce';
import '../../styles/cassa/payment-unknown.css';

const UNKNOWN = 'Non sappiamo ancora se il pagamento è riuscito.';
const ADVICE = 'Lo scopriamo da soli appena possibile: intanto non pagare di nuovo.';

/** For the outcome "unknown": it takes the place of every button that would pay the same thing again. */
export function PaymentUnknownNote({ onAskAgain }: { onAskAgain: () => void }) {
  useEffect(() => announce(`${UNKNOWN} ${ADVICE}`), []);
  return (
    // Some stand in a live region, which would say it a second time.
    <section className="payment-unknown" aria-live="off">
      <p>
        <strong>{UNKNOWN}</strong> {ADVICE}
      </p>
      <button type="button" className="button button--line" onClick={onAskAgain}>
        Controlla ora
      </button>
    </section>
  );
}
