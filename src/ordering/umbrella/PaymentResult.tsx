/*
 * Draws one message for each outcome of a card payment: checking, unknown, paid or unpaid. The
 * hook supplies the outcome and the way to ask again, and the section is a live region, so screen
 * readers announce the change. The button for a new order is there in all these states, even while
 * the check still runs.
 */
import { PaymentUnknownNote } from '../../cassa/online/PaymentUnknownNote';
import type { UmbrellaLink } from './umbrellaOrderApi';
import { useBeachPaymentReturn } from './useBeachPaymentReturn';

/** Shows the outcome when the guest comes back from the payment page. */
export default function PaymentResult({ link, onNewOrder }: { link: UmbrellaLink; onNewOrder: () => void }) {
  const { outcome, askAgain, dismiss } = useBeachPaymentReturn(link);

  // The hook lets go of this return first; then the page forgets the stored order and shows the
  // menu, which unmounts this component.
  function beginAgain(): void {
    dismiss();
    onNewOrder();
  }

  return (
    <section className="card umbrella-outcome" aria-live="polite">
      {outcome === 'checking' && <p>Verifica del pagamento in corso…</p>}
      {outcome === 'unknown' && <PaymentUnknownNote onAskAgain={askAgain} />}
      {outcome === 'paid' && (
        <>
          <h2>✓ Pagamento riuscito!</h2>
          <p>
            Lo porteremo all’ombrellone {link.label}. Lo scontrino digitale lo inviamo via email: se non lo
            trovi entro qualche minuto controlla la posta indesiderata, oppure chiedilo allo staff.
          </p>
        </>
      )}
      {outcome === 'unpaid' && (
        <>
          <h2>⚠️ Pagamento non riuscito</h2>
          <p>
            L’ordine è stato comunque registrato: puoi pagare in spiaggia. Per riprovare il pagamento contatta
            lo staff.
          </p>
        </>
      )}
      <button type="button" className="button button--line" onClick={beginAgain}>
        Nuovo ordine
      </button>
    </section>
  );
}
