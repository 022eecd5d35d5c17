/*
 * Draws one beach order and moves it through its statuses. Whether a next status exists decides
 * the whole layout: an open order has a clock and the buttons to advance or cancel, a closed one
 * only a final line. Both buttons go through step, which clears the parent's message before the
 * change starts; a failure then puts a new one there.
 */
import { formatCentsOrDash, umbrellaPlace } from '../../beach/beachModel';
import { beachOrdersQuery, moveBeachOrder } from '../../beach/orders/beachOrdersApi';
import {
  beachItemName,
  beachOrderStatusLabel,
  cancelQuestion,
  nextBeachOrderStatus,
  type BeachOrder,
  type BeachOrderStatus,
} from '../../beach/orders/beachOrdersModel';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { useStatusChange } from '../../ui/writing/useStatusChange';
import { hapticFeedback } from '../../core/native/haptics';
import { joinWithDots } from '../../core/text/values';
import { orderItemModifiers } from '../../service/orders/ordersModel';
import { useMinutesSince } from '../../service/orders/serviceClock';
import { formatWaitTime, waitUrgency } from '../../service/orders/waitingTimes';
import { MobileButton } from '../MobileButton';
import { mobileErrorMessage } from '../mobileErrors';
import '../../styles/beach/beach.css';
import '../../styles/mobile/mobile-service.css';

interface MobileBeachOrderTicketProps {
  order: BeachOrder;
  /** Called when a step fails. The ticket can't show the message, because a refresh may remove it from the list. */
  onProblem: (message: string) => void;
}

/** Shows one order at the bar, in the style of the kitchen's tickets. */
export function MobileBeachOrderTicket({ order, onProblem }: MobileBeachOrderTicketProps) {
  // The total has no default on purpose of the check below: a missing total is left out, while a
  // total of 0 is still shown.
  const { status, createdAt = '', totalCents, guestNote, items = [] } = order;
  const minutes = useMinutesSince(createdAt);
  const next = nextBeachOrderStatus(status);
  const urgency = next && waitUrgency(minutes);
  // An open order gets a class only when its wait has an urgency; otherwise this is empty. A
  // closed one gets the closed style, however old it is.
  const look = next ? urgency && `ticket--${urgency}` : 'beach-ticket--closed';
  const { run, busy } = useStatusChange(beachOrdersQuery, order, moveBeachOrder, {
    failed: "Non è stato possibile aggiornare l'ordine.",
    describe: mobileErrorMessage,
    // The vibration follows the outcome of the change, which is why both buttons turn off their
    // own haptics.
    onFailed: (message) => {
      hapticFeedback('error');
      onProblem(message);
    },
    // An empty text is how the ticket clears the message held by the parent.
    onStored: () => onProblem(''),
    onDone: (_answer, target) => hapticFeedback(target === 'ANNULLATO' ? 'tap' : 'success'),
  });
  const confirm = useConfirm();
  function step(target: BeachOrderStatus): void {
    onProblem('');
    void run(target);
  }

  // Cancelling asks for confirmation, while advancing runs at once. Lines without an id fall back
  // to their position as key. The Boolean around the modifiers' length matters: with an empty
  // list, React would otherwise print a 0 in the line.
  return (
    <article className={`ticket beach-ticket ${look ?? ''}`}>
      <header className="ticket__head">
        <h2>⛱️ {umbrellaPlace(order)}</h2>
        {next && <span className="ticket__clock num">{formatWaitTime(minutes)}</span>}
        <p>
          {joinWithDots(
            beachOrderStatusLabel(status),
            totalCents !== undefined && formatCentsOrDash(totalCents),
          )}
        </p>
      </header>
      <ul className="ticket__lines">
        {items.map((item, index) => (
          <li key={item.id ?? index} className="ticket__line">
            <b className="num">{item.quantity}×</b>
            <span>{beachItemName(item)}</span>
            {Boolean(item.modifiers?.length) && <strong>{joinWithDots(...orderItemModifiers(item))}</strong>}
          </li>
        ))}
        {guestNote && <li className="beach-card__note">Nota: {guestNote}</li>}
      </ul>
      {next ? (
        <>
          <MobileButton
            className="ticket__next"
            size="hot"
            block
            haptic={false}
            disabled={busy}
            onClick={() => step(next)}
          >
            {next === 'CONSEGNATO' ? 'CONSEGNATO' : 'IN PREPARAZIONE'}
          </MobileButton>
          <MobileButton
            className="ticket__undo"
            variant="ghost"
            block
            haptic={false}
            disabled={busy}
            onClick={() => confirm(cancelQuestion(order), () => step('ANNULLATO'))}
          >
            Annulla ordine
          </MobileButton>
        </>
      ) : (
        <p className="ticket__end">{status === 'CONSEGNATO' ? 'Consegnato.' : 'Annullato.'}</p>
      )}
    </article>
  );
}
