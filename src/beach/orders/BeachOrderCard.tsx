/*
 * Shows one beach order with its place, amounts, items and note, and lets staff move it on or
 * cancel it. The model decides which status comes next; both buttons send their status through the
 * same change action, so they share one busy flag. Cancelling asks for confirmation first.
 */
import { displayEuroCents } from '../../core/text/money';
import { joinWithDots } from '../../core/text/values';
import { alwaysFallback } from '../../ui/writing/useAction';
import { orderItemModifiers } from '../../service/orders/ordersModel';
import { umbrellaPlace } from '../beachModel';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { useStatusChange } from '../../ui/writing/useStatusChange';
import { beachOrdersQuery, moveBeachOrder } from './beachOrdersApi';
import {
  beachItemName,
  beachOrderStatusLabel,
  cancelQuestion,
  nextBeachOrderStatus,
  type BeachOrder,
} from './beachOrdersModel';

/**
 * Maps each status to the ending of a CSS class. The badge looks the status up here, so a new
 * status needs an entry too.
 */
const TONES = { RICEVUTO: 'warning', IN_PREPARAZIONE: 'info', CONSEGNATO: 'success', ANNULLATO: 'danger' };

export function BeachOrderCard({ order }: { order: BeachOrder }) {
  // The default covers an order without items. A total of 0 is still shown because its type is
  // tested, whereas a discount of 0 is left out.
  const { id, status, totalCents, discountCents, guestNote, items = [] } = order;
  // Without a next status the whole footer disappears, so such an order can't be cancelled from
  // here either.
  const next = nextBeachOrderStatus(status);
  const confirm = useConfirm();
  const { run, busy } = useStatusChange(beachOrdersQuery, order, moveBeachOrder, {
    failed: "Errore nell'aggiornamento dello stato",
    describe: alwaysFallback,
  });

  return (
    <article className="card beach-card beach-card--order">
      <header>
        <h2>🏖️ {umbrellaPlace(order)}</h2>
        <span className={`state state--${TONES[status]}`}>{beachOrderStatusLabel(status)}</span>
      </header>
      <p className="soft num">
        {joinWithDots(
          `Ordine #${id}`,
          typeof totalCents === 'number' && displayEuroCents(totalCents),
          !!discountCents && `sconto ${displayEuroCents(discountCents)}`,
        )}
      </p>
      {items.length > 0 && (
        <ul className="beach-card__lines">
          {items.map((item, index) => (
            <li key={item.id ?? index}>
              <b className="num">{item.quantity}×</b> {beachItemName(item)}
              <small>{joinWithDots(...orderItemModifiers(item))}</small>
            </li>
          ))}
        </ul>
      )}
      {guestNote && <p className="beach-card__note">Note: {guestNote}</p>}
      {next && (
        <footer>
          <button
            type="button"
            className="button button--main button--hot"
            disabled={busy}
            onClick={() => run(next)}
          >
            → {beachOrderStatusLabel(next)}
          </button>
          <button
            type="button"
            className="button button--danger button--plain"
            disabled={busy}
            onClick={() => confirm(cancelQuestion(order), () => run('ANNULLATO'))}
          >
            Annulla
          </button>
        </footer>
      )}
    </article>
  );
}
