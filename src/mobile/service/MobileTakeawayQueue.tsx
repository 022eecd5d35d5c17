/*
 * Shows the takeaway orders as cards that staff move forward or back one step at a time, and
 * provides the links between the takeaway screens. `MobileTakeawayQueue` reads the rows and hands
 * each to a `MobileTakeawayOrderCard`. The card works out the next and previous status from the
 * current one, and sends the chosen one through `useTakeawayStep`. Other takeaway screens reuse
 * `MobileTakeawayLinks`, which depends only on the user's permissions.
 */
import { hapticFeedback } from '../../core/native/haptics';
import { useAuth } from '../../core/session/staffSession';
import { pluralize } from '../../core/text/values';
import { useOrderRights } from '../../service/orders/orderRights';
import { orderStatusLabel, previousOrderStatus, type OrderStatus } from '../../service/orders/orderStatus';
import { useServiceClock } from '../../service/orders/serviceClock';
import {
  pickupTimeLabel,
  pickupUrgency,
  TAKEAWAY_NEXT_STEP,
  takeawayCustomerLabel,
  takeawayPrice,
  type TakeawayOrderRow,
} from '../../service/takeaway/takeawayModel';
import { TakeawayOrderContent } from '../../service/takeaway/takeawayParts';
import { useTakeawayOrders, useTakeawayStep } from '../../service/takeaway/useTakeawayDesk';
import { NavLink } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { MobileButton } from '../MobileButton';
import { IN_PLACE } from '../outcomes';

/**
 * The array order is the order of the links. `as const` keeps each permission as a literal type
 * instead of a plain string.
 */
const SCREENS = [
  { to: '/admin/takeaway/orders', label: 'Ritiro', permission: 'ORDERS_READ' },
  { to: '/admin/takeaway/menu', label: 'Menu di oggi', permission: 'MENU_DISHES' },
  { to: '/admin/takeaway/settings', label: 'Fasce', permission: 'RESTAURANT_SETTINGS' },
] as const;

/** The takeaway screens aren't in any menu: they are reached from the kitchen, and from each other. */
export function MobileTakeawayLinks() {
  const { hasPermission } = useAuth();
  // Links to screens that the user may not open are left out.
  const screens = SCREENS.filter(({ permission }) => hasPermission(permission));
  // Cooks can only open the orders, and are already there.
  if (screens.length < 2) return null;
  return (
    <nav className="takeaway-links" aria-label="Asporto">
      {screens.map(({ to, label }) => (
        <NavLink key={to} to={to} className="button button--line button--small">
          {label}
        </NavLink>
      ))}
    </nav>
  );
}

/** Shows today's takeaway orders by pickup time. */
export function MobileTakeawayQueue() {
  // `AsyncView` calls the row function with the loaded data. The cards appear in the order of the
  // rows, as nothing is sorted here.
  const read = useTakeawayOrders();
  return (
    <div className="stack">
      <MobileTakeawayLinks />
      <AsyncView
        query={read}
        what="gli ordini d'asporto"
        empty={
          <p>
            Nessun ordine d’asporto oggi. Gli ordini arrivano dalla pagina pubblica dell’asporto: se la lista
            di oggi è vuota, nessuno può ordinare.
          </p>
        }
      >
        {(rows) => rows.map((row) => <MobileTakeawayOrderCard key={row.order.id} {...row} />)}
      </AsyncView>
    </div>
  );
}

/**
 * Each card has its own step action, so a failure message appears on the order it concerns.
 */
function MobileTakeawayOrderCard({ order, customerName, customerPhone }: TakeawayOrderRow) {
  const { id, status, requestedTime, items, total } = order;
  const step = useTakeawayStep(order, {
    failed: "Non è stato possibile aggiornare l'ordine.",
    ...IN_PLACE,
  });
  const { mayAdvance } = useOrderRights();
  // Without a next step the order is finished: the card shows the closing sentence, offers no
  // forward button and drops the urgency style.
  const next = TAKEAWAY_NEXT_STEP[status];
  // A cleared order can't be reopened from here, so it gets no previous status and no undo button.
  const previous = status === 'TABLE_CLEARED' ? null : previousOrderStatus(status);
  // Judged against the service clock, so the style can change as time passes without any change to
  // the order.
  const urgency = pickupUrgency(requestedTime, useServiceClock());

  // Both buttons use this: moving forward feels like a success, going back like a plain tap.
  async function move(target: OrderStatus, felt: 'success' | 'tap'): Promise<void> {
    // The vibration waits for the result, so that a refused step feels like an error. The buttons
    // set `haptic={false}` because they would otherwise add feedback of their own before the
    // outcome is known.
    hapticFeedback((await step.run(target)) ? felt : 'error');
  }

  // The step buttons need `mayAdvance`; without it the card is still readable, including the phone
  // link.
  return (
    <article className={`pickup${next && urgency ? ` pickup--${urgency}` : ''}`}>
      <h2 className="pickup__title">
        🕒 {pickupTimeLabel(requestedTime)} — {takeawayCustomerLabel(id, customerName)}
      </h2>
      <p className="soft small">
        #{id} · {pluralize(items.length, 'voce', 'voci')} · {takeawayPrice(total)}
      </p>
      <TakeawayOrderContent order={order} />
      {customerPhone && (
        <a className="pickup__phone" href={`tel:${customerPhone}`}>
          📞 {customerPhone}
        </a>
      )}
      <p className="soft small">{orderStatusLabel(status)}</p>
      <FailureLine>{step.error}</FailureLine>
      {!next && <p>Ritirato — ordine concluso.</p>}
      {next && mayAdvance && (
        <MobileButton
          size="hot"
          block
          haptic={false}
          disabled={step.busy}
          onClick={() => move(next.status, 'success')}
        >
          {next.label}
        </MobileButton>
      )}
      {previous && mayAdvance && (
        <MobileButton
          variant="secondary"
          block
          haptic={false}
          disabled={step.busy}
          onClick={() => move(previous, 'tap')}
        >
          Annulla — torna a «{orderStatusLabel(previous).toLowerCase()}»
        </MobileButton>
      )}
    </article>
  );
}
