/*
 * A button that asks the server for a link to the Stripe dashboard and opens it outside the app's
 * own page. `useAction` runs the request and supplies the busy state, which disables the button
 * and changes its label.
 */
import { postRecord } from '../../core/http/apiClient';
import { openExternalUrlFrom } from '../../core/native/externalUrl';
import { toast } from '../../ui/notices';
import { useAction } from '../../ui/writing/useAction';

async function requestDashboardLink(): Promise<string | undefined> {
  const { url } = await postRecord<{ url?: string }>('/api/restaurant/stripe-connect/dashboard-link');
  return url;
}

/** Opens the payment service's own pages. Each click asks for a new link. */
export function StripeDashboardButton({ label, failed }: { label: string; failed: string }) {
  const { run, busy } = useAction(() => openExternalUrlFrom(requestDashboardLink), {
    failed,
    // Running without an error doesn't mean that a page was opened, so that case gets its own
    // message besides `failed`.
    onDone: (opened) => {
      if (!opened) toast.error('Dashboard Stripe non disponibile, riprova.');
    },
  });
  return (
    <button type="button" className="button button--line" disabled={busy} onClick={() => void run()}>
      {busy ? 'Apertura…' : label}
    </button>
  );
}
