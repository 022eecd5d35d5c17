/*
 * Draws orders as cards, in pages, with everything staff need to read or do about each one. The
 * card works out from the order's status whether it is served; a served order folds down to a few
 * facts, and the others show all details. The list's settings, the alert threshold and whether the
 * guests have finished, travel down as props to the parts that use them. Rights and dialogs are
 * not passed down: the foot gets them from hooks.
 */
import { memo, useId, useState } from 'react';
import { formatDateTimeIt, formatTimeIt } from '../../core/text/dates';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import { PagedList } from '../../ui/reading/PagedList';
import { useOrderDialogs } from './orderDialogs';
import { OrderRequests } from './OrderRequests';
import { useOrderRights } from './orderRights';
import { chargeBesideDishes, lineCents, orderItemModifiers, type Order, type OrderItem } from './ordersModel';
import { displayOrderStatus } from './orderStatus';
import { OrderStatusButtons } from './OrderStatusButtons';
import { OrderStatusChip, OrderTime, OrderWait, PaymentChip, statusColor } from './OrderStatusChip';
import { canReportUnpaid, exceedsAyceThreshold, orderChannelLabel, orderPlace } from './orderTexts';
import { VazeDideReportButton } from './VazeDideReportButton';
import '../../styles/service/service.css';

interface OrderListProps {
  orders: readonly Order[];
  /** Staff are warned when an all-you-can-eat table orders more dishes than this. */
  ayceAlertThreshold?: number | null;
  /**
   * Affects the status shown on the card, and whether a folded card offers the button for an
   * unpaid bill. Left out, it counts as false.
   */
  tableGuestFinished?: boolean;
}

/**
 * All props except the orders are handed on to each card, so a new card setting needs no change
 * here.
 */
export const OrderCardList = ({ orders, ...card }: OrderListProps) => (
  <PagedList items={orders} size={200}>
    {(shown) => (
      <div className="order-list">
        {shown.map((order) => (
          <OrderAdminCard key={order.id} order={order} {...card} />
        ))}
      </div>
    )}
  </PagedList>
);

/**
 * Shares the settings with the list, so that the two can't get out of step.
 */
interface OrderAdminCardProps extends Omit<OrderListProps, 'orders'> {
  order: Order;
}

/** True for takeaway and delivery, which can also be ordered at a table. */
const isFetched = ({ orderType }: Order) => orderType === 'TAKEAWAY' || orderType === 'DELIVERY';

/**
 * The memo skips a card whose props are unchanged by identity. An order must therefore be replaced
 * by a new object when it changes; one edited in place would keep its old card.
 */
export const OrderAdminCard = memo(function OrderAdminCard(props: OrderAdminCardProps) {
  const { order, ayceAlertThreshold, tableGuestFinished = false } = props;
  // Only matters once the order is served, since the button that sets it isn't there before. It
  // starts as false, so an open card folds by itself when its order is delivered.
  const [unfolded, setUnfolded] = useState(false);
  // Ties the fold button to the details. These are hidden and not removed, so the id still
  // resolves while folded and the parts inside keep their state.
  const detailsId = useId();
  // Both states fold the card, but only TABLE_CLEARED also gives it the cleared style.
  const isServed = order.status === 'DELIVERED' || order.status === 'TABLE_CLEARED';
  const isFolded = isServed && !unfolded;
  // For the chip and the colour only. Folding and the cleared style go by the order's own status,
  // which this value may differ from.
  const shownStatus = displayOrderStatus(order.status, tableGuestFinished);
  // Listed as a last row after the dishes. It keeps its amount even in AYCE mode, where the dish
  // lines show none.
  const charge = chargeBesideDishes(order);

  return (
    <article
      className={`order${order.status === 'TABLE_CLEARED' ? ' order--cleared' : ''}`}
      style={statusColor(shownStatus)}
      aria-label={`Ordine #${order.id}`}
    >
      <header className="order__head">
        <h2 className="order__title">
          Ordine #{order.id}
          <span className={isFetched(order) || order.tableNumber === null ? undefined : 'order__table'}>
            {' '}
            · <b>{orderPlace(order)}</b>
          </span>
        </h2>
        <OrderStatusChip status={shownStatus} />
        {isServed && (
          <button
            type="button"
            className="button button--plain button--small order__fold"
            aria-expanded={unfolded}
            aria-controls={detailsId}
            onClick={() => setUnfolded(!unfolded)}
          >
            {unfolded ? 'Nascondi' : 'Dettagli'}
          </button>
        )}
      </header>
      {isFolded && <ServedFacts {...props} />}
      <div id={detailsId} className="order__details" hidden={isFolded}>
        <OrderFacts order={order} ayceAlertThreshold={ayceAlertThreshold} />
        <OrderRequests order={order} />
        <ul className="order__lines">
          {order.items.map((item, index) => (
            <OrderLine key={item.id ?? index} item={item} withPrice={!order.ayceMode} />
          ))}
          {charge && (
            <li className="soft">
              <span>{charge.label}</span>
              <span className="amount">{displayEuroCents(charge.cents)}</span>
            </li>
          )}
        </ul>
        <OrderFoot order={order} />
      </div>
    </article>
  );
});

/** Shows what still matters after serving. Once the guests have finished, that includes a button for an unpaid bill. */
function ServedFacts({ order, ayceAlertThreshold, tableGuestFinished }: OrderAdminCardProps) {
  // The details are hidden while this is shown, so the alert, the payment and the report button
  // are repeated here from the facts and the foot.
  return (
    <div className="order__facts order__facts--served">
      <AyceAlert order={order} ayceAlertThreshold={ayceAlertThreshold} />
      <PaymentChip order={order} />
      {tableGuestFinished && <UnpaidButton order={order} />}
    </div>
  );
}

/**
 * Yields false below the threshold, which React draws as nothing, so callers can place it without
 * a check of their own.
 */
const AyceAlert = ({ order, ayceAlertThreshold }: OrderAdminCardProps) =>
  exceedsAyceThreshold(order, ayceAlertThreshold) && (
    <span
      className="order__alert"
      title={`Soglia AYCE superata: ${order.ayceTableTotal} portate (soglia: ${ayceAlertThreshold})`}
    >
      ⚠️ Tavolo AYCE: {order.ayceTableTotal} portate
    </span>
  );

/**
 * The check sits here so that the folded card and the foot offer the button under the same
 * condition.
 */
const UnpaidButton = ({ order }: { order: Order }) =>
  canReportUnpaid(order) && (
    <VazeDideReportButton
      className="button button--plain button--small"
      tableNumber={order.tableNumber}
      orderId={order.id}
    />
  );

/**
 * Most facts appear only if the order has them. The pickup time is the exception: a takeaway or
 * delivery without one says that it is wanted as soon as possible.
 */
function OrderFacts({ order, ayceAlertThreshold }: OrderAdminCardProps) {
  // The queue number is tested by type, so a 0 would still be shown. An event order whose title is
  // missing or empty falls back to a general label.
  const { requestedTime, createdAt, kioskQueueNumber, menuEventTitle } = order;
  const channel = orderChannelLabel(order.source);
  return (
    <p className="order__facts">
      <b className="num">{displayEuroCents(eurosToCents(order.total))}</b>
      {isFetched(order) &&
        (requestedTime ? (
          <span title={formatDateTimeIt(requestedTime)}>📦 {formatTimeIt(requestedTime)}</span>
        ) : (
          <span title="Nessun orario scelto: da preparare prima possibile">📦 Prima possibile</span>
        ))}
      <span title={formatDateTimeIt(createdAt)}>
        🕐 <OrderTime at={createdAt} />
      </span>
      {order.ayceMode && <span>AYCE</span>}
      <AyceAlert order={order} ayceAlertThreshold={ayceAlertThreshold} />
      {channel && <span title={channel.title}>{channel.text}</span>}
      {typeof kioskQueueNumber === 'number' && <span title="Ordine kiosk">🖥️ #{kioskQueueNumber}</span>}
      {order.menuEventId != null && (
        <span
          className="order__event"
          title={menuEventTitle ? `Ordine da evento: ${menuEventTitle}` : 'Ordine da evento'}
        >
          {menuEventTitle || 'Da evento'}
        </span>
      )}
      {order.reservationId != null && <span>Prenotazione</span>}
      <PaymentChip order={order} />
      <OrderWait order={order} />
    </p>
  );
}

/**
 * Prices are left out for AYCE orders, where the card passes false.
 */
function OrderLine({ item, withPrice }: { item: OrderItem; withPrice: boolean }) {
  // Becomes an empty string when there are no options, and then the row below is not drawn.
  const options = orderItemModifiers(item).join(' · ');
  return (
    <li>
      <span className="as-typed">
        <b className="num">{item.quantity}×</b> {item.dishName}
      </span>
      {withPrice && <span className="amount soft">{displayEuroCents(lineCents(item))}</span>}
      {options && <span className="order__options">{options}</span>}
      {item.note && <em className="order__note">{item.note}</em>}
    </li>
  );
}

function OrderFoot({ order }: { order: Order }) {
  const { print, remove } = useOrderDialogs(order);
  // The right to delete decides whether that button exists. The right to advance only changes the
  // style of the foot here; the status buttons are drawn either way.
  const { mayAdvance, mayDelete } = useOrderRights();
  return (
    <footer className={`order__foot${mayAdvance ? '' : ' order__foot--quiet'}`}>
      <div className="order__steps">
        <button type="button" className="button button--plain" onClick={print}>
          Stampa
        </button>
        <OrderStatusButtons order={order} />
      </div>
      <div className="order__more">
        <UnpaidButton order={order} />
        {mayDelete && (
          <button
            type="button"
            className="button button--plain button--danger button--small"
            onClick={remove}
          >
            Elimina
          </button>
        )}
      </div>
    </footer>
  );
}
