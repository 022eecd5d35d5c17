import '../../styles/cassa/payment-unknown.css';

/** For the outcome "unknown": it takes the place of every button that would pay the same thing again. */
export function PaymentUnknownNote({ onAskAgain }: { onAskAgain: () => void }) {
  return (
    <section className="payment-unknown">
      {/* An alert: a status that comes with its text is not read out. */}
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
