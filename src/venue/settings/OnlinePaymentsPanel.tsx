import { Link } from 'react-router';
import { PAYMENTS_COMING_SOON_DETAIL, usePlatformPayments } from '../../cassa/online/platformPayments';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import type { Restaurant, TablePaymentMode } from '../restaurant';
import { tableServiceConfigured } from './kioskModel';

const SUMMARIES: Record<TablePaymentMode, string> = {
  DISABLED: 'Disabilitato',
  TABLE_ONLY: 'Abilitato · Cameriere porta il terminale al tavolo',
  CASHIER_ONLY: 'Abilitato · Cliente si reca in cassa',
  CUSTOMER_CHOICE: 'Abilitato · Cliente sceglie',
};

/** Only reports: payments are set up in the cash desk's wizard. */
export function OnlinePaymentsPanel({ venue }: { venue: Restaurant }) {
  const { paymentsAvailable } = usePlatformPayments();
  return (
    <AdminCollapsiblePanel
      title="Pagamenti online"
      subtitle={SUMMARIES[venue.tablePaymentMode ?? 'DISABLED'] ?? SUMMARIES.CUSTOMER_CHOICE}
      count={tableServiceConfigured(venue) ? 1 : 0}
      countAriaLabel="Stato pagamenti online"
    >
      {!paymentsAvailable && (
        <div className="notice">
          <p>
            💳 <strong>Pagamenti online e scontrino — in arrivo.</strong> {PAYMENTS_COMING_SOON_DETAIL}
          </p>
        </div>
      )}
      <p className="help">
        {paymentsAvailable
          ? 'Configura modalità di pagamento al tavolo, scontrino fiscale e Stripe dal wizard dedicato.'
          : 'Nel wizard trovi la configurazione già inserita: resta com’è e tornerà operativa da sé alla riapertura.'}
      </p>
      <div>
        <Link className="button button--line" to="/admin/cassa/setup">
          {paymentsAvailable ? '🧭 Apri il wizard di configurazione →' : '🧭 Rivedi la configurazione →'}
        </Link>
      </div>
    </AdminCollapsiblePanel>
  );
}
