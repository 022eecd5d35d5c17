import type { CSSProperties } from 'react';
import { lastChangeOf, type Order } from './ordersModel';
import { orderStatusColorVar, orderStatusLabel, type ShownOrderStatus } from './orderStatus';
import { formatOrderTime, paymentStatusChip } from './orderTexts';
import { useByServiceClock, useMinutesSince } from './serviceClock';
import { delayOf, formatWaitTime } from './waitingTimes';
import '../../styles/service/service.css';

/** Sets the status colour for an element and its children. */
export const statusColor = (status: ShownOrderStatus) =>
  ({ '--order-status-color': orderStatusColorVar(status) }) as CSSProperties;

export const OrderStatusChip = ({ status }: { status: ShownOrderStatus }) => (
  <span className="state order-status" style={statusColor(status)}>
    {orderStatusLabel(status)}
  </span>
);

export function PaymentChip({ order }: { order: Order }) {
  const chip = paymentStatusChip(order.paymentStatus);
  return chip && <span className={`payment payment--${chip.tone}`}>{chip.text}</span>;
}

/** Shows how long the order has had its status, highlighted if that is too long. */
export function OrderWait({ order }: { order: Order }) {
  const minutes = useMinutesSince(lastChangeOf(order));
  const isLate = useByServiceClock((now) => delayOf(order, now) > 0);
  return (
    <span className={`order-wait num${isLate ? ' order-wait--late' : ''}`}>
      {minutes < 1 ? 'adesso' : `da ${formatWaitTime(minutes)}`}
    </span>
  );
}

/** Shows when an order was sent. After midnight this includes the date, even on a screen that was already open. */
export const OrderTime = ({ at }: { at: string }) =>
  useByServiceClock((now) => formatOrderTime(at, new Date(now)));
