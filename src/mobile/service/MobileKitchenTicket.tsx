import { memo } from 'react';
import { hapticFeedback } from '../../core/native/haptics';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import { OrderRequests } from '../../service/orders/OrderRequests';
import { useOrderRights } from '../../service/orders/orderRights';
import {
  isUnpaid,
  itemWishes,
  orderNoticeTitle,
  stepBackOf,
  type Order,
  type OrderItem,
} from '../../service/orders/ordersModel';
import { nextOrderStatus, orderStatusLabel, type OrderStatus } from '../../service/orders/orderStatus';
import { PaymentChip } from '../../service/orders/OrderStatusChip';
import { wantedText } from '../../service/orders/orderTexts';
import { useMinutesSince } from '../../service/orders/serviceClock';
import { useOrderActions } from '../../service/orders/useOrderActions';
import { formatWaitTime, waitingSince, waitUrgency } from '../../service/orders/waitingTimes';
import { MobileButton } from '../MobileButton';
import { mobileErrorMessage } from '../mobileErrors';
import { useOutbox } from '../outbox/outbox';
import { queuedStepLabel, ticketActionLabel, type KitchenTicket } from './kitchenTickets';
import { queuedStepOf, queueOrderStep } from './orderOutbox';

interface MobileKitchenTicketProps extends KitchenTicket {
  isFresh: boolean;
  /** True if the phone is used at a single station, which knows nothing about the others. */
  atStation: boolean;
  /** Called with the message of a failed step, and with an empty text when the cook tries again. */
  onProblem: (message: string) => void;
}

/** Shows one order in the kitchen, with the button that moves it on. */
export const MobileKitchenTicket = memo(function MobileKitchenTicket(props: MobileKitchenTicketProps) {
  const { order, course, isFresh, atStation, onProblem } = props;
  const minutes = useMinutesSince(order.createdAt);
  const steps = useTicketSteps(order, onProblem);
  const { mayAdvance } = useOrderRights();
  const next = nextOrderStatus(order.status);
  const previous = stepBackOf(order);
  // The bar's "PRONTO" moves the whole order, so don't collapse it: a pizza may still be in the oven.
  const isShared = atStation && new Set(order.items.map(({ kdsStation }) => kdsStation)).size > 1;
  const isCooked = order.status === 'READY' && !isShared;
  const urgency = waitUrgency(useMinutesSince(waitingSince(order)));
  const wanted = wantedText(order);
  // The number tells apart two takeaway orders for the same time. The guests have it, too.
  const mark = order.tableNumber === null ? !order.isKiosk && `#${order.id}` : `· ${course}ª`;

  // Refunded orders must not be cooked, and whoever delivers an order must not ask for the money twice.
  const isEatenAtTable = order.tableNumber !== null && order.orderType === 'TABLE';
  const tellsPayment = isEatenAtTable
    ? order.paymentStatus === 'REFUNDED'
    : order.paymentStatus !== 'PENDING';

  const head = (state: string) => (
    <>
      <h2>
        {orderNoticeTitle(order)}
        {mark && <span> {mark}</span>}
        {wanted && <span className="ticket__wanted"> {wanted}</span>}
      </h2>
      <span className="ticket__clock num">{formatWaitTime(minutes)}</span>
      <p>
        {state} {tellsPayment && <PaymentChip order={order} />}
        {/* Orders that are paid on delivery aren't listed at the cash desk, so only this tells how much to collect. */}
        {order.orderType === 'DELIVERY' && isUnpaid(order) && (
          <strong className="num">· da incassare {displayEuroCents(eurosToCents(order.total))}</strong>
        )}
      </p>
    </>
  );
  const queued = steps.isQueued && (
    <p className="ticket__queued">In attesa di rete — parte da sé appena torna il collegamento.</p>
  );
  const undo = mayAdvance && previous && (
    <MobileButton
      className="ticket__undo"
      variant="ghost"
      haptic={false}
      disabled={steps.busy}
      onClick={() => steps.run(previous)}
    >
      Annulla — torna a «{orderStatusLabel(previous).toLowerCase()}»
    </MobileButton>
  );

  // There is nothing left to cook, so the ticket is collapsed to a row with its undo button.
  if (!next)
    return (
      <article className="ticket ticket--served">
        <details>
          <summary className="ticket__head">{head('Servito')}</summary>
          <OrderRequests order={order} />
          <TicketLines order={order} />
          <p className="ticket__end">
            {order.tableNumber === null
              ? 'Consegnato — ordine concluso.'
              : 'Servito — il tavolo si libera dalla sala.'}
          </p>
        </details>
        {undo}
        {queued}
      </article>
    );

  return (
    <article
      className={[
        'ticket',
        urgency && `ticket--${urgency}`,
        isCooked && 'ticket--ready',
        isFresh && 'ticket--fresh',
      ]
        .filter(Boolean)
        .join(' ')}
    >
      {isCooked ? (
        // The dishes are collapsed to make room for the next tickets. But an allergy matters until the plate is served,
        // and waiters write it in the dish's note.
        <details open={order.items.some(({ note }) => note)}>
          <summary className="ticket__head">{head(orderStatusLabel(order.status))}</summary>
          <TicketLines order={order} />
        </details>
      ) : (
        <header className="ticket__head">{head(orderStatusLabel(order.status))}</header>
      )}
      <OrderRequests order={order} />
      {!isCooked && <TicketLines order={order} />}
      {queued}
      {mayAdvance && (
        <MobileButton
          className="ticket__next"
          variant={isCooked ? 'secondary' : 'primary'}
          size="hot"
          block
          haptic={false}
          disabled={steps.busy}
          onClick={() => steps.run(next)}
        >
          {ticketActionLabel(next)}
        </MobileButton>
      )}
      {undo}
    </article>
  );
});

const TicketLines = ({ order }: { order: Order }) => (
  <ul className="ticket__lines">
    {order.items.map((item, index) => (
      <TicketLine key={item.id ?? index} item={item} />
    ))}
  </ul>
);

function TicketLine({ item }: { item: OrderItem }) {
  const { quantity, dishName, deliveredQuantity = 0 } = item;
  const isOut = deliveredQuantity >= quantity;
  return (
    <li className={isOut ? 'ticket__line ticket__line--out' : 'ticket__line'}>
      <b className="num">{quantity}×</b>
      <span className="as-typed">{dishName}</span>
      {itemWishes(item).map((wish) => (
        <strong key={wish}>{wish}</strong>
      ))}
      {deliveredQuantity > 0 && !isOut && (
        <small className="num">
          {deliveredQuantity}/{quantity} usciti
        </small>
      )}
    </li>
  );
}

/** Moves the order on or back. Without a network, the step is queued, and the ticket shows it all the same. */
function useTicketSteps(order: Order, onProblem: (message: string) => void) {
  const { pending, flushing } = useOutbox();
  const isQueued = queuedStepOf(pending, order.id) !== undefined;

  const { move } = useOrderActions(order, {
    keepForLater: (_order, target) => queueOrderStep(order, target, queuedStepLabel(order, target)),
    hasKeptStep: isQueued,
    onMoved: ({ from, to, isKept }) => {
      const felt = nextOrderStatus(from) === to ? 'success' : 'tap';
      hapticFeedback(isKept ? 'warning' : felt);
    },
    onFailed: (_message, error) => {
      hapticFeedback('error');
      onProblem(mobileErrorMessage(error, 'Non è stato possibile aggiornare il biglietto.'));
    },
  });

  function run(target: OrderStatus): void {
    onProblem('');
    void move.run(target);
  }
  // While the queue is being sent, a press could overtake the queued step.
  return { run, busy: move.busy || (isQueued && flushing), isQueued };
}
