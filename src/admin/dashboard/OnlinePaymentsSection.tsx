import { Link } from 'react-router';
import { toast } from 'sonner';
import { PAYMENTS_COMING_SOON_DETAIL, usePlatformPayments } from '../../cassa/online/platformPayments';
import { openExternalUrlFrom } from '../../core/native/externalUrl';
import { useAction } from '../../ui/useAction';
import { fetchStripeDashboardLink } from './dashboardApi';
import { stripeHint, type Verticals } from './dashboardModel';

/** How the venue is paid online: connected, still to connect, or not offered yet. */
export function OnlinePaymentsSection({
  connected,
  verticals,
}: {
  connected: boolean;
  verticals: Verticals;
}) {
  const { paymentsAvailable } = usePlatformPayments();
  return (
    <section className="venue__part">
      <h3>Pagamenti online</h3>
      {connected ? (
        <StripeDashboardButton />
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

function StripeDashboardButton() {
  const { run, busy } = useAction(() => openExternalUrlFrom(fetchStripeDashboardLink), {
    failed: 'Impossibile aprire la dashboard Stripe. Completa prima il collegamento dal wizard Pagamenti.',
    onDone: (opened) => {
      if (!opened) toast.error('Dashboard Stripe non disponibile, riprova.');
    },
  });
  return (
    <>
      <p>Stripe è collegato: incassi, saldi e bonifici si gestiscono dalla dashboard Stripe.</p>
      <button type="button" className="button button--line" disabled={busy} onClick={() => void run()}>
        {busy ? 'Apertura…' : '🔗 Apri la dashboard Stripe'}
      </button>
    </>
  );
}
