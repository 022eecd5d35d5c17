import { PAYMENTS_COMING_SOON_TEXT, PAYMENTS_COMING_SOON_TITLE } from './platformPayments';

/** Replaces the pages that set up payments, until the platform offers them. */
export function PaymentsComingSoonCard() {
  return (
    <section className="card">
      <span aria-hidden="true">🧾</span>
      <h2>{PAYMENTS_COMING_SOON_TITLE}</h2>
      <p>{PAYMENTS_COMING_SOON_TEXT}</p>
    </section>
  );
}
