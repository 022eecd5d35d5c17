/*
 * Reports whether payment at the table is set up and links to the wizard where it can be changed.
 * The badge comes from tableServiceConfigured and the subtitle from the venue's payment mode,
 * while the availability of payments on the platform changes only the notice and the texts.
 */
import { PAYMENTS_COMING_SOON_DETAIL, usePlatformPayments } from '../../cassa/online/platformPayments';
import { Link } from '../../ui/Link';
import type { Restaurant, TablePaymentMode } from '../restaurant';
import { tableServiceConfigured } from './kioskPrerequisites';
import { SettingsPanel } from './SettingsPanel';

/**
 * The Record type demands a text for each mode, so a new TablePaymentMode doesn't compile until it
 * has one here.
 */
const WAYS: Record<TablePaymentMode, string> = {
  DISABLED: '',
  TABLE_ONLY: 'Cameriere porta il terminale al tavolo',
  CASHIER_ONLY: 'Cliente si reca in cassa',
  CUSTOMER_CHOICE: 'Cliente sceglie',
};

/** Only shows the settings. Payments are set up in the cash desk's wizard. */
export function OnlinePaymentsPanel({ venue }: { venue: Restaurant }) {
  const { paymentsAvailable } = usePlatformPayments();
  const isOn = tableServiceConfigured(venue);
  // A missing mode is read as DISABLED, whose empty text passes through the second ?? unchanged.
  // Only a mode that the table doesn't know falls back to "Cliente sceglie".
  return (
    <SettingsPanel
      title="Pagamenti online"
      about={WAYS[venue.tablePaymentMode ?? 'DISABLED'] ?? WAYS.CUSTOMER_CHOICE}
      state={isOn ? 'Abilitato' : 'Disabilitato'}
      isOn={isOn}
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
    </SettingsPanel>
  );
}
