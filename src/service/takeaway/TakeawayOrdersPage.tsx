/*
 * Shows today's takeaway orders to staff as a list, with a button that moves an order one step on.
 * The page reads the rows once, and the same data feeds both the list and the count in the header.
 * A click hands the next status to useTakeawayStep, which writes the result into the query that
 * the page reads, so a row changes without any state of its own. The rows appear in the order in
 * which useTakeawayOrders sorted them.
 */
import { pluralize } from '../../core/text/values';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { useOrderRights } from '../orders/orderRights';
import { OrderStatusChip } from '../orders/OrderStatusChip';
import {
  countToAccept,
  pickupTimeLabel,
  TAKEAWAY_NEXT_STEP,
  takeawayCustomerLabel,
  takeawayPrice,
  type TakeawayOrderRow,
} from './takeawayModel';
import { TakeawayOrderContent } from './takeawayParts';
import { useTakeawayOrders, useTakeawayStep } from './useTakeawayDesk';
import { alwaysFallback } from '../../ui/writing/useAction';
import '../../styles/service/service.css';

export default function TakeawayOrdersPage() {
  const read = useTakeawayOrders();
  // Counts 0 while nothing is loaded. The `toAccept > 0` below then gives false, which React
  // renders as nothing; a bare `toAccept &&` would print a 0 in the header.
  const toAccept = countToAccept(read.data ?? []);

  return (
    <AdminPageShell board>
      <AdminPageHeader
        eyebrow="Asporto"
        title="📦 Ordini in ritiro"
        subtitle="Gli asporti di oggi, dal più imminente. Chi non ha scelto un orario («prima possibile») sta in cima."
        marginBottom={20}
        actions={toAccept > 0 && <span className="state state--warning">{toAccept} da accettare</span>}
      />
      <AsyncView
        query={read}
        what="gli ordini d'asporto"
        empty={
          <>
            <p className="blank__title">🥡 Nessun ordine d’asporto oggi</p>
            <p>
              Gli ordini arrivano dalla pagina pubblica dell’asporto. Se la lista di oggi è vuota, nessuno può
              ordinare.
            </p>
          </>
        }
      >
        {(rows) => (
          <ul className="records">
            {rows.map((row) => (
              <PickupRow key={row.order.id} {...row} />
            ))}
          </ul>
        )}
      </AsyncView>
    </AdminPageShell>
  );
}

function PickupRow({ order, customerName, customerPhone }: TakeawayOrderRow) {
  // The hook gets the order as this row shows it, so a click is judged against the status that the
  // member saw.
  const step = useTakeawayStep(order, {
    failed: 'Non è riuscito l’aggiornamento dell’ordine',
    describe: alwaysFallback,
  });
  const { mayAdvance } = useOrderRights();
  // False without the right to advance, and undefined for a status without a next step, such as
  // DELIVERED; either way the button is left out. A PENDING order gives the label "Accetta" and
  // the status CONFIRMED, so the button names the action and the click sends the new status.
  const next = mayAdvance && TAKEAWAY_NEXT_STEP[order.status];
  return (
    <li className="record pickup-row">
      <div className="record__main">
        <h2 className="pickup__title">
          🕒 {pickupTimeLabel(order.requestedTime)} — {takeawayCustomerLabel(order.id, customerName)}
        </h2>
        <p className="record__detail">
          #{order.id} · {pluralize(order.items.length, 'voce', 'voci')} · {takeawayPrice(order.total)}
          {customerPhone && ` · ${customerPhone}`}
        </p>
        <TakeawayOrderContent order={order} />
      </div>
      {order.status === 'DELIVERED' ? (
        <span className="state">Ritirato</span>
      ) : (
        <OrderStatusChip status={order.status} />
      )}
      {next && (
        <button
          type="button"
          className="button button--main"
          disabled={step.busy}
          onClick={() => step.run(next.status)}
        >
          {next.label}
        </button>
      )}
    </li>
  );
}
