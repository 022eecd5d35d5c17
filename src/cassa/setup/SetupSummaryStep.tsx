/*
 * Shows the stored state of bill requests, receipts and card payments at the end of the setup. The
 * venue and the receipt status are two separate reads, joined into one query-like object so that a
 * single AsyncView can wait for both. Summary then turns them into rows of icon, label and state.
 */
import { useQueryClient } from '@tanstack/react-query';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { ExternalLink } from '../../ui/ExternalLink';
import { useFreshQuery } from '../../ui/reading/useFreshQuery';
import type { Restaurant } from '../../venue/restaurant';
import { restaurantQuery } from '../../venue/restaurantApi';
import { fiscalStatusQuery } from '../cassaApi';
import {
  FISCAL_CONNECTION_LABELS,
  fiscalConnection,
  type FiscalCredentialsStatus,
} from '../fiscal/fiscalStatus';
import { takesCards } from '../online/incassoOnline';
import { BILL_REQUEST_MODE_OPTIONS } from './setupModel';

const STRIPE_DASHBOARD = 'https://dashboard.stripe.com';

/** Shows what the server has stored, because some of the settings may have failed to save. */
export function SetupSummaryStep() {
  const client = useQueryClient();
  const venue = useFreshQuery(restaurantQuery);
  const status = useFreshQuery(fiscalStatusQuery);
  // The data stays undefined until both reads have a result, so Summary never gets half of it. If
  // both fail, the venue's error is the one shown.
  const read = {
    data: venue.data && status.data && { venue: venue.data, status: status.data },
    error: venue.error ?? status.error,
    // Retrying refetches every query in use on the page, which covers both reads whichever of them
    // failed.
    refetch: () => client.refetchQueries({ type: 'active' }),
  };
  return (
    <section className="card form-section">
      <h2>
        Tutto pronto! <span aria-hidden="true">🎉</span>
      </h2>
      <p className="small soft">Riepilogo della configurazione salvata.</p>
      <AsyncView query={read} what="la configurazione salvata">
        {(saved) => <Summary {...saved} />}
      </AsyncView>
      <Link className="button button--main" to="/admin/cassa">
        Vai alla Cassa
      </Link>
    </section>
  );
}

function Summary({ venue, status }: { venue: Restaurant; status: FiscalCredentialsStatus }) {
  // A mode without an entry in the options finds nothing, and the row then reads "Non attivo".
  const request = BILL_REQUEST_MODE_OPTIONS.find(({ mode }) => mode === venue.tablePaymentMode);
  const rows = [
    ['📳', 'Notifiche al personale', request ? `Attivo — ${request.summary}` : 'Non attivo'],
    ['🧾', 'Scontrino fiscale (A-Cube)', FISCAL_CONNECTION_LABELS[fiscalConnection(status)]],
    ['💳', 'Pagamento elettronico (Stripe)', takesCards(venue) ? 'Attivo' : 'Non attivo'],
  ] as const;
  // The green style depends on the text itself: "Attivo — …" matches and "Non attivo" doesn't,
  // because the check is on the start and is case-sensitive. Rewording a state, including those in
  // FISCAL_CONNECTION_LABELS, can therefore change its colour.
  return (
    <>
      <ul className="records">
        {rows.map(([icon, label, state]) => (
          <li key={label} className="record">
            <span aria-hidden="true">{icon}</span>
            <span className="record__main record__title">{label}</span>
            <span className={state.startsWith('Attivo') ? 'state state--success' : 'state'}>{state}</span>
          </li>
        ))}
      </ul>
      {takesCards(venue) && (
        <ExternalLink className="button button--quiet" href={STRIPE_DASHBOARD}>
          Vai alla Dashboard Stripe →
        </ExternalLink>
      )}
    </>
  );
}
