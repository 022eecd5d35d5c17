/*
 * Chooses between three texts on online payments. A connected venue gets a button to its Stripe
 * dashboard, one that can connect gets a hint and the link to the setup, and otherwise payments
 * are announced as coming.
 */
import { PAYMENTS_COMING_SOON_DETAIL, usePlatformPayments } from '../../cassa/online/platformPayments';
import { StripeDashboardButton } from '../../cassa/online/StripeDashboardButton';
import { Link } from '../../ui/Link';
import { stripeHint, type Verticals } from './dashboardModel';

/** The status of online payments: connected, not connected yet, or not offered yet. */
export function OnlinePaymentsSection({
  connected,
  verticals,
}: {
  /**
   * DashboardVenueCard compares the venue's flag with true, so a missing flag counts as not
   * connected.
   */
  connected: boolean;
  verticals: Verticals;
}) {
  // `connected` is tested first, so a connected venue keeps its dashboard button even while
  // `paymentsAvailable` is false.
  const { paymentsAvailable } = usePlatformPayments();
  return (
    <section className="venue__part">
      <h3>Pagamenti online</h3>
      {connected ? (
        <>
          <p>Stripe è collegato: incassi, saldi e bonifici si gestiscono dalla dashboard Stripe.</p>
          <StripeDashboardButton
            label="🔗 Apri la dashboard Stripe"
            failed="Impossibile aprire la dashboard Stripe. Completa prima il collegamento dal wizard Pagamenti."
          />
        </>
      ) : paymentsAvailable ? (
        <>
          <p>{stripeHint(verticals)}</p>
          <Link to="/admin/cassa/setup">💳 Configura Stripe per il tuo locale →</Link>
        </>
      ) : (
        <p>
          💳 <strong>Pagamenti online — in arrivo.</strong> {PAYMENTS_COMING_SOON_DETAIL}
        </p>
      )}
    </section>
  );
}
