import { PAYMENTS_COMING_SOON_TEXT, PAYMENTS_COMING_SOON_TITLE } from './platformPayments';

/** Takes the place of a page that sets up what the platform hasn't opened yet. */
export function PaymentsComingSoonCard() {
  return (
    <section className="card">
      <span aria-hidden="true">🧾</span>
      <h2>{PAYMENTS_COMING_SOON_TITLE}</h2>
      <p>{PAYMENTS_COMING_SOON_TEXT}</p>
    </section>
  );
}
