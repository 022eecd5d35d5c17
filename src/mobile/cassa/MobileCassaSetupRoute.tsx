/*
 * Sets up how tables pay: how the bill is requested, how the receipt is issued and how cards are
 * taken. The route checks the permission and loads the venue, then shows either a notice that
 * payments are still to come or the list of settings. Each row of that list shows its current
 * state and opens a sheet. The receipt state is read once and used by both the row and its sheet.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useNavigate } from 'react-router';
import { AdminPermissionGuard } from '../../admin/navigation/AdminPermissionGuard';
import { freshFiscalStatusQuery } from '../../cassa/cassaApi';
import { FISCAL_CONNECTION_LABELS, fiscalConnection } from '../../cassa/fiscal/fiscalStatus';
import { takesCards } from '../../cassa/online/incassoOnline';
import {
  COMING_SOON_BADGE,
  PAYMENTS_COMING_SOON_TEXT,
  usePlatformPayments,
} from '../../cassa/online/platformPayments';
import { BILL_REQUEST_MODE_SUMMARY, cassaSettingsOf } from '../../cassa/setup/setupModel';
import { AsyncView } from '../../ui/reading/AsyncView';
import type { Restaurant } from '../../venue/restaurant';
import { freshRestaurantQuery } from '../../venue/restaurantApi';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileRowList } from '../MobileRowList';
import { MobileSheet } from '../MobileSheet';
import { MobileBillRequestForm, MobileCardPaymentsForm, MobileEReceiptForm } from './MobileSetupForms';

/**
 * The settings screen is mounted only after the venue has loaded and payments are available, so it
 * can rely on having a venue.
 */
export default function MobileCassaSetupRoute() {
  const read = useQuery(freshRestaurantQuery);
  const { comingSoon } = usePlatformPayments();
  useMobileHeader({ title: 'Configura pagamenti' });
  return (
    <AdminPermissionGuard>
      <AsyncView query={read} what="le impostazioni della cassa">
        {(venue) =>
          comingSoon ? (
            <div className="notice notice--muted" role="status">
              <span className="state state--warning">{COMING_SOON_BADGE}</span>
              <p>{PAYMENTS_COMING_SOON_TEXT}</p>
            </div>
          ) : (
            <MobilePaymentSetupScreen venue={venue} />
          )
        }
      </AsyncView>
    </AdminPermissionGuard>
  );
}

/**
 * Taking cards is tested first. A venue that doesn't take them is then told apart by whether its
 * Stripe account is onboarded: "Collegato, non attivo" if it is, "Non collegato" if not.
 */
function cardState(venue: Restaurant): string {
  if (takesCards(venue)) return 'Attivo';
  return venue.stripeConnectOnboarded ? 'Collegato, non attivo' : 'Non collegato';
}

/** The three settings that decide how a table pays, each in its own sheet. */
function MobilePaymentSetupScreen({ venue }: { venue: Restaurant }) {
  const navigate = useNavigate();
  // Read here rather than inside the sheet, because the row shows the state before the sheet is
  // opened.
  const status = useQuery(freshFiscalStatusQuery);
  // A single value for the three sheets, so opening one replaces another; undefined means none is
  // open.
  const [sheet, setSheet] = useState<'bill' | 'receipt' | 'card'>();
  const close = () => setSheet(undefined);
  // Used only when no status has been read. If a later read fails but earlier data remains, the
  // row keeps the known label.
  const unread = status.error ? 'Stato non disponibile' : 'Caricamento…';
  // The row compares this text with "Attivo" to mark itself as active, so rewording that label
  // also changes the mark.
  const receipt = status.data ? FISCAL_CONNECTION_LABELS[fiscalConnection(status.data)] : unread;

  // The bill form is mounted only while it is open, so anything it holds locally is gone after
  // closing. The other two sheets stay in the tree and are switched by their open flag.
  return (
    <div className="stack">
      <p className="small soft">
        Come il cliente chiede il conto, come emetti lo scontrino, come incassi con carta: si configura qui,
        una volta sola.
      </p>
      <MobileRowList
        rows={[
          {
            icon: '📳',
            title: 'Come si chiede il conto',
            value: BILL_REQUEST_MODE_SUMMARY[cassaSettingsOf(venue).tablePaymentMode],
            onOpen: () => setSheet('bill'),
          },
          {
            icon: '🧾',
            title: 'Scontrino fiscale (A-Cube)',
            value: receipt,
            isActive: receipt === 'Attivo',
            onOpen: () => setSheet('receipt'),
          },
          {
            icon: '💳',
            title: 'Pagamento con carta (Stripe)',
            value: cardState(venue),
            isActive: takesCards(venue),
            onOpen: () => setSheet('card'),
          },
        ]}
      />
      <MobileButton variant="secondary" block onClick={() => void navigate('/admin/cassa')}>
        Vai alla Cassa
      </MobileButton>
      {sheet === 'bill' && <MobileBillRequestForm venue={venue} onClose={close} />}
      <MobileSheet open={sheet === 'receipt'} title="Scontrino fiscale elettronico" onClose={close}>
        <AsyncView query={status} what="lo stato dello scontrino">
          {(read) => <MobileEReceiptForm status={read} />}
        </AsyncView>
      </MobileSheet>
      <MobileSheet open={sheet === 'card'} title="Pagamento con carta (Stripe)" onClose={close}>
        <MobileCardPaymentsForm />
      </MobileSheet>
    </div>
  );
}
