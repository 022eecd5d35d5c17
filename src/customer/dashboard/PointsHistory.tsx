/*
 * Shows the customer's points movements in pages and lets an earning be opened to see the orders
 * behind it. Those orders are requested only on opening, because `OrdersBehind` and its query are
 * mounted at that moment. They are looked up by venue and day, so they can include more than one
 * order.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { formatPaddedShortDateIt, formatTimeIt } from '../../core/text/dates';
import { eurosToCents, formatEuroPoint } from '../../core/text/money';
import type { CustomerOrderSummary, LoyaltyHistoryEntry } from '../../marketing/loyalty/loyaltyModel';
import { AsyncView } from '../../ui/reading/AsyncView';
import { loyaltyHistoryQuery, ordersBehindQuery } from '../cards/cardsApi';
import { Nothing, PagedRows } from './PagedRows';

/**
 * The time alone may not be unique, so the key of an entry adds its index, which counts across all
 * pages.
 */
export function PointsHistory() {
  const history = useQuery(loyaltyHistoryQuery);
  return (
    <section className="bk-stack">
      <h2>Storico punti</h2>
      <AsyncView
        query={history}
        failed="Impossibile caricare lo storico punti."
        empty={
          <Nothing title="Nessun movimento ancora">
            Ordina e accumula punti scegliendo "Accumula punti" al momento del pasto.
          </Nothing>
        }
      >
        {(rows) => (
          <PagedRows className="card loyalty-rows" rows={rows}>
            {(entry, index) => <Entry key={`${entry.createdAt} ${index}`} entry={entry} />}
          </PagedRows>
        )}
      </AsyncView>
    </section>
  );
}

function Entry({ entry }: { entry: LoyaltyHistoryEntry }) {
  const { type, points, restaurantName, createdAt, description } = entry;
  const [open, setOpen] = useState(false);
  // Only an earning can be opened, so only it gets a button and the arrow. For other types the row
  // is a plain `div` and `open` stays false.
  const isEarning = type === 'EARN';
  // A correction can add or remove points.
  const isGain = isEarning || (type === 'ADJUST' && points > 0);
  // The sign is chosen by `isGain` and the number is shown without its own: an `ADJUST` of -30
  // reads "−30" and one of 30 reads "+30". A type other than `EARN` or `ADJUST` is shown as a
  // loss, whichever sign its points have.
  const line = (
    <>
      <span>
        <strong>{restaurantName}</strong>
        <span className="xs soft">
          {formatPaddedShortDateIt(createdAt)}, {formatTimeIt(createdAt)}
          {description && ` · ${description}`} {isEarning && `${open ? '▾' : '▸'}\u00a0dettaglio`}
        </span>
      </span>
      <span className="loyalty-row__points">
        <strong className={isGain ? 'loyalty-gain' : 'loyalty-loss'}>
          {isGain ? '+' : '−'}
          {Math.abs(points)}
        </strong>{' '}
        punti
      </span>
    </>
  );
  return (
    <li>
      {isEarning ? (
        <button type="button" className="loyalty-row" aria-expanded={open} onClick={() => setOpen(!open)}>
          {line}
        </button>
      ) : (
        <div className="loyalty-row">{line}</div>
      )}
      {open && <OrdersBehind entry={entry} />}
    </li>
  );
}

/**
 * `ayceMode` comes first, so such an order shows no price even if it has a total. Otherwise a
 * missing total gives an empty text, while 0 is still shown as an amount. Totals are in euros and
 * are turned into cents before formatting, so 12.5 becomes 1250.
 */
function amountOf({ ayceMode, total }: CustomerOrderSummary): string {
  if (ayceMode) return ' · AYCE';
  return total == null ? '' : ` · ${formatEuroPoint(eurosToCents(total))}`;
}

/**
 * The hook is called inside the JSX but still runs at every render, as no condition or early
 * return comes before it. It must not move into the function that draws the orders, where React's
 * rules for hooks would not hold.
 */
const OrdersBehind = ({ entry }: { entry: LoyaltyHistoryEntry }) => (
  <div className="loyalty-portal__orders">
    <AsyncView
      query={useQuery(ordersBehindQuery(entry))}
      failed="Impossibile caricare il dettaglio."
      empty="Nessun dettaglio ordine disponibile per questa voce."
    >
      {(orders) =>
        orders.map((order) => (
          <div key={order.orderId}>
            <strong>
              Ordine delle {formatTimeIt(order.createdAt)}
              {amountOf(order)}
            </strong>
            {order.items?.length ? (
              order.items.map(({ quantity, dishName }, line) => (
                <p key={line}>
                  {quantity}× {dishName}
                </p>
              ))
            ) : (
              <p>Nessun piatto registrato.</p>
            )}
          </div>
        ))
      }
    </AsyncView>
  </div>
);
