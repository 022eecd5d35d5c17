/*
 * Lists the beach orders in tabs by status, starting with the received ones. One query feeds both
 * the badge in the header and the list, so they change together when the orders are read again.
 */
import { useQuery } from '@tanstack/react-query';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { BeachHeader, ByStatus, NothingHere } from '../pageParts';
import { BeachOrderCard } from './BeachOrderCard';
import { beachOrdersQuery } from './beachOrdersApi';
import { CardPaymentHint } from './CardPaymentHint';

/**
 * Pairs of status and label; "ALL" is the one key that isn't an order status.
 */
const TABS = [
  ['ALL', 'Tutti'],
  ['RICEVUTO', 'Ricevuti'],
  ['IN_PREPARAZIONE', 'In preparazione'],
  ['CONSEGNATO', 'Consegnati'],
  ['ANNULLATO', 'Annullati'],
] as const;

export default function BeachOrdersPage() {
  const orders = useQuery(beachOrdersQuery);
  const { data = [] } = orders;
  // Counts over all orders, whichever tab is open: 3 received among 10 gives "3 da gestire · 10
  // totali".
  const received = data.filter(({ status }) => status === 'RICEVUTO').length;

  return (
    <AdminPageShell board>
      <BeachHeader
        title="📦 Ordini balneazione"
        badge={data.length > 0 && `${received} da gestire · ${data.length} totali`}
        subtitle="Ordini effettuati dagli ombrelloni, da consegnare alla postazione (numero ombrellone + fila)."
      />
      <CardPaymentHint />
      <ByStatus
        query={orders}
        what="gli ordini"
        label="Ordini da mostrare"
        tabs={TABS}
        first="RICEVUTO"
        none={
          <NothingHere title="📦 Nessun ordine in questo stato">
            Gli ordini fatti dagli ombrelloni compaiono qui.
          </NothingHere>
        }
      >
        {(order) => <BeachOrderCard key={order.id} order={order} />}
      </ByStatus>
    </AdminPageShell>
  );
}
