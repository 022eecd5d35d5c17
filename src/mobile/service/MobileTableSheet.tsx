/*
 * Renders the bottom sheet for one table: its orders as numbered courses, with the actions and
 * money notes in the footer. `MobileTableSheet` takes all table data from the `table` prop, and
 * permissions and venue settings from hooks. The parent owns the open state, so closing means
 * calling `onClose` until the parent passes no table. `PaidAhead` looks up the booking behind the
 * orders to show a prepayment, and `Course` draws one order with its waiting time, status and
 * items.
 */
import { useQuery } from '@tanstack/react-query';
import { useNavigate } from 'react-router';
import { badgePagamentoPrenotazione } from '../../cassa/deposits/caparraVersata';
import { useAuth } from '../../core/session/staffSession';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import { reservationsQuery } from '../../reservations/records/reservationRecords';
import {
  isBillAskedFor,
  isUnpaid,
  itemWishes,
  lastChangeOf,
  leftOutCents,
  type Order,
} from '../../service/orders/ordersModel';
import { ClearTableButton } from '../../service/orders/ClearTableButton';
import { useOrderRights } from '../../service/orders/orderRights';
import { orderStatusColorVar, orderStatusLabel } from '../../service/orders/orderStatus';
import { OrderRequests } from '../../service/orders/OrderRequests';
import { PaymentChip } from '../../service/orders/OrderStatusChip';
import { wantedText } from '../../service/orders/orderTexts';
import { useMinutesSince } from '../../service/orders/serviceClock';
import { isFree, type TableTile } from '../../service/tables/tableTiles';
import { formatWaitTime } from '../../service/orders/waitingTimes';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { MobileButton } from '../MobileButton';
import { MobileSheet } from '../MobileSheet';

/**
 * The parent can keep the sheet mounted and switch `table` between a tile and undefined.
 */
interface MobileTableSheetProps {
  /** The sheet is open while this is set. */
  table: TableTile | undefined;
  /**
   * Called when the sheet is dismissed, before leaving for the cash desk, and after the table has
   * been cleared.
   */
  onClose: () => void;
  /**
   * Reachable only for users with `mayTake`, because the button isn't rendered for others.
   */
  onComanda: () => void;
}

/** Shows what a table has ordered, with the way to its next order and to its bill. */
export function MobileTableSheet({ table, onClose, onComanda }: MobileTableSheetProps) {
  // All hooks stay above the early return: React needs the same hooks in the same order whether a
  // table is set or not.
  const navigate = useNavigate();
  // Roles that can't open the cash desk still have to know the total.
  const mayCollect = useAuth().hasPermission('ORDERS_CASH');
  const { mayTake } = useOrderRights();
  const { data: venue } = useRestaurantMe();
  if (!table) return null;
  const { tableNumber, state, roomName, activeOrders, total, isPaid, partySize } = table;
  // A value in cents, unlike `total`, which is in euros and is converted before it is displayed.
  const leftOut = leftOutCents(activeOrders);
  // Has three outcomes: "pagato" for a paid table, the formatted amount for an unpaid total above
  // zero, and false otherwise, which hides the amount. A total of 12.5 becomes 1250 cents before
  // formatting. `isPaid` is tested first, so a paid table never shows its sum here.
  const bill = isPaid ? 'pagato' : total > 0 && displayEuroCents(eurosToCents(total));

  // The table number is only passed on when there is something to collect: table 7 with 30 euros
  // unpaid opens `/admin/cassa?tavolo=7`, while a paid or empty table opens the plain cash desk.
  function openBill(): void {
    onClose();
    void navigate(isPaid || total === 0 ? '/admin/cassa' : `/admin/cassa?tavolo=${tableNumber}`);
  }

  // `open` is constant because this point is only reached with a table. In the footer, the
  // prepayment line needs every active order to be unpaid, so it goes away with the first one that
  // isn't. Without orders, the body tells three cases apart: a known `partySize` means guests who
  // haven't ordered, otherwise the table is either free or still loading.
  return (
    <MobileSheet
      open
      onClose={onClose}
      title={`Tavolo ${tableNumber}`}
      footer={
        <>
          {mayTake && (
            <MobileButton size="hot" block onClick={onComanda}>
              Comanda
            </MobileButton>
          )}
          {mayCollect ? (
            <MobileButton size="hot" variant="secondary" block trailing={bill} onClick={openBill}>
              Conto
            </MobileButton>
          ) : (
            bill && (
              <p className="m-courses-bill">
                Conto <b className="num">{bill}</b>
              </p>
            )
          )}
          {total > 0 && activeOrders.every(isUnpaid) && <PaidAhead orders={activeOrders} />}
          {total > 0 && venue?.romanaBillEnabled === true && isBillAskedFor(activeOrders) && (
            <p className="small soft">
              Se il tavolo divide il conto, la cifra comprende le quote già pagate: chiedi in cassa quali
              sono.
            </p>
          )}
          {leftOut > 0 && (
            <p className="small soft">
              Il conto già chiesto non comprende {displayEuroCents(leftOut)}: avvisa chi incassa.
            </p>
          )}
          {activeOrders.length > 0 && (
            <ClearTableButton
              tableNumber={tableNumber}
              className="button button--line button--block"
              onCleared={onClose}
            />
          )}
        </>
      }
    >
      <p className="soft">
        {state}
        {roomName && ` · ${roomName}`}
      </p>
      {mayTake && activeOrders.some(({ ayceMode }) => ayceMode) && (
        <p className="notice notice--warning">
          All You Can Eat: i piatti compresi li ordina il cliente dal QR. Quelli della «Comanda» hanno il loro
          prezzo.
        </p>
      )}
      {activeOrders.length === 0 ? (
        <p>
          {partySize === undefined
            ? isFree(table)
              ? 'Tavolo libero.'
              : 'Carico gli ordini del tavolo…'
            : `La prenotazione per ${partySize} è arrivata, ma non ha ancora ordinato.`}
          {mayTake && ' «Comanda» apre la presa ordine.'}
        </p>
      ) : (
        <ol className="m-courses">
          {activeOrders.map((order, index) => (
            <Course key={order.id} order={order} number={index + 1} />
          ))}
        </ol>
      )}
    </MobileSheet>
  );
}

/** Shows what was paid with the booking. The total is the whole bill, and the first bill uses up the deposit. */
function PaidAhead({ orders }: { orders: readonly Order[] }) {
  const mayRead = useAuth().hasPermission('RESERVATIONS');
  // Without the permission the query isn't fetched. `refetchInterval: false` comes after the
  // spread, so it overrides any polling interval in the shared options.
  const { data } = useQuery({ ...reservationsQuery, enabled: mayRead, refetchInterval: false });
  // One linked order is enough to find the booking, and orders without a matching `reservationId`
  // are ignored.
  const booking = data?.find(({ id }) => orders.some(({ reservationId }) => reservationId === id));
  const paid = booking?.paymentStatus === 'PAID' && badgePagamentoPrenotazione(booking);
  // Covers bookings that aren't loaded, aren't found or aren't paid. Below this line `booking` is
  // certain to exist.
  if (!paid) return null;
  // A missing discount counts as 0, which leaves the discount text out.
  const discount = booking.discountCents ?? 0;
  return (
    <p className="small">
      {paid.label}
      {discount > 0 && ` · sconto ${displayEuroCents(discount)}`}
    </p>
  );
}

/**
 * `number` is the position among the active orders plus one, not a stored value, so later courses
 * move up when an earlier order leaves the list.
 */
function Course({ order, number }: { order: Order; number: number }) {
  const minutes = useMinutesSince(lastChangeOf(order));
  // When there is no text, the heading is just the course number.
  const wanted = wantedText(order);
  return (
    <li>
      <p className="m-courses__head">
        <b>
          {number}ª portata{wanted && ` · ${wanted}`}
        </b>
        <span className="soft num">{formatWaitTime(minutes)}</span>
        <span className="state" style={{ color: orderStatusColorVar(order.status) }}>
          {orderStatusLabel(order.status)}
        </span>
        {order.paymentStatus !== 'PENDING' && <PaymentChip order={order} />}
      </p>
      <ul className="as-typed">
        {order.items.map((item, index) => (
          <li key={item.id ?? index}>
            <b className="num">{item.quantity}×</b> {[item.dishName, ...itemWishes(item)].join(' · ')}
          </li>
        ))}
      </ul>
      <OrderRequests order={order} />
    </li>
  );
}
