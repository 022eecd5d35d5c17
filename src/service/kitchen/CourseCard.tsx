/*
 * Shows one order as a card on which staff record what has reached the table and move the order
 * on. These are two separate writes: the quantities are edited locally through useItemDeliveries
 * and sent by the save button, while OrderStatusButtons handles the status. The badge also
 * combines two times, since its minutes count from the order's creation but its urgency from the
 * moment that waitingSince gives.
 */
import { memo } from 'react';
import { formatTimeIt } from '../../core/text/dates';
import { FieldError } from '../../ui/fields/FieldError';
import { NumberInput } from '../../ui/fields/NumberField';
import { selectOnFocus } from '../../ui/fields/selectOnFocus';
import { OrderRequests } from '../orders/OrderRequests';
import { itemWishes, type Order, type OrderItem } from '../orders/ordersModel';
import { OrderStatusButtons } from '../orders/OrderStatusButtons';
import { OrderStatusChip, PaymentChip, statusColor } from '../orders/OrderStatusChip';
import { wantedText } from '../orders/orderTexts';
import { useMinutesSince } from '../orders/serviceClock';
import { useItemDeliveries } from './useItemDeliveries';
import { WaitBadge } from './WaitBadge';
import { waitingSince, waitUrgency } from '../orders/waitingTimes';
import '../../styles/service/service.css';

interface CourseAdminCardProps {
  order: Order;
  courseLabel: string;
}

/**
 * With memo, a new list of orders redraws only the cards whose order object or label has changed.
 * This relies on a changed order being a new object: one altered in place would keep its old card.
 * State inside the hooks still redraws the card.
 */
export const CourseAdminCard = memo(function CourseAdminCard({ order, courseLabel }: CourseAdminCardProps) {
  const minutes = useMinutesSince(order.createdAt);
  const waited = useMinutesSince(waitingSince(order));
  // Nobody is waiting for a delivered order any more, so neither the card nor the badge gets an
  // urgency class, however old the order is.
  const urgency = order.status === 'DELIVERED' ? null : waitUrgency(waited);
  // Typing a quantity and "Tutto portato" change only what this hook holds. Nothing reaches the
  // server until save is called.
  const deliveries = useItemDeliveries(order);
  const wanted = wantedText(order);

  return (
    <article
      className={`kitchen-course${urgency ? ` kitchen-course--${urgency}` : ''}`}
      style={statusColor(order.status)}
    >
      <header className="kitchen-course__head">
        <h2>{courseLabel}</h2>
        <OrderStatusChip status={order.status} />
      </header>
      <p className="order__facts">
        <span>Ordine #{order.id}</span>
        <span className="num">{formatTimeIt(order.createdAt)}</span>
        {wanted && <b className="num">📦 {wanted}</b>}
        <WaitBadge minutes={minutes} urgency={urgency} />
        {order.ayceMode && <span>AYCE</span>}
        <PaymentChip order={order} />
      </p>
      <OrderRequests order={order} />
      <p className="soft small">Portato al tavolo (per piatto)</p>
      <ul className="kitchen-course__lines">
        {order.items.map((item, index) => (
          <li key={item.id ?? index}>
            {item.id === undefined ? (
              `${item.quantity}× ${item.dishName}`
            ) : (
              <DeliveryLine
                item={item}
                delivered={deliveries.delivered[item.id] ?? 0}
                onChange={(quantity) => deliveries.set(item, quantity)}
              />
            )}
          </li>
        ))}
      </ul>
      <FieldError>{deliveries.problem}</FieldError>
      <footer className="order__foot">
        <div className="order__steps">
          <button
            type="button"
            className="button button--line"
            disabled={deliveries.busy}
            onClick={() => void deliveries.save()}
          >
            {deliveries.busy ? 'Salvataggio…' : 'Salva portate'}
          </button>
          <button type="button" className="button" disabled={deliveries.busy} onClick={deliveries.setAll}>
            Tutto portato
          </button>
        </div>
        <div className="order__steps">
          <OrderStatusButtons order={order} />
        </div>
      </footer>
    </article>
  );
});

interface DeliveryLineProps {
  item: OrderItem;
  /**
   * May be a quantity that was typed but not saved yet, so a line can look complete before the
   * server knows of it.
   */
  delivered: number;
  onChange: (quantity: number) => void;
}

/**
 * An emptied field gives no count and is passed on as NaN, which useItemDeliveries turns into 0.
 * The hook also applies the limits again, so a typed 5 for 3 ordered units comes back as 3.
 */
function DeliveryLine({ item, delivered, onChange }: DeliveryLineProps) {
  const { dishName, quantity } = item;
  // Without wishes this is an empty string, which also leaves out the small element below.
  const wishes = itemWishes(item).join(' · ');
  return (
    <label className={`delivery${delivered >= quantity ? ' delivery--complete' : ''}`}>
      <span className="delivery__dish as-typed">
        {dishName} <small className="soft">ord. {quantity}</small>
        {wishes && <small className="delivery__wishes">{wishes}</small>}
      </span>
      <span className="soft small">Portati</span>
      <NumberInput
        min={0}
        max={quantity}
        value={delivered}
        onFocus={selectOnFocus}
        onChange={(count) => onChange(count ?? NaN)}
      />
      <span className="soft small num">/ {quantity}</span>
    </label>
  );
}
