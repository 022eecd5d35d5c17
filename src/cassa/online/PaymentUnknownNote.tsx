import '../../styles/cassa/payment-unknown.css';

/** Shown for the outcome "unknown", instead of any button that could pay for the same thing twice. */
export function PaymentUnknownNote({ onAskAgain }: { onAskAgain: () => void }) {
  return (
    <section className="payment-unknown">
      {/* An alert, because screen readers don't announce a status that appears together with its text. */}
      <p role="alert">
        <strong>Non sappiamo ancora se il pagamento è riuscito.</strong> Lo verifichiamo noi appena possibile:
        intanto non pagare di nuovo.
      </p>
      <button type="button" className="button button--line" onClick={onAskAgain}>
        Controlla ora
      </button>
    </section>
  );
}
