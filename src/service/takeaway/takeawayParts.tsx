/*
 * Draws the pieces of takeaway that several screens need, from an order's lines to the capacity
 * fields. None of them fetches data or keeps state: settings, form text and errors come in as
 * props, and typing goes out through a callback, so the values live with the owner of the form.
 */
import { TextField } from '../../ui/fields/Field';
import { OrderRequests } from '../orders/OrderRequests';
import { PaymentChip } from '../orders/OrderStatusChip';
import { itemWishes, type Order } from '../orders/ordersModel';
import { shiftsLabel, WEEKDAY_NAMES, type TakeawayDay, type TakeawaySettings } from './takeawayModel';
import '../../styles/ui/notices.css';
import '../../styles/service/takeaway-desk.css';

/** Components that takeaway's web pages and phone screens share. */

export function TakeawayOrderContent({ order }: { order: Order }) {
  // The wishes follow the dish name in one list, so an item with no wishes shows its name without
  // a trailing dot. An item without an id uses its position as the key.
  return (
    <>
      <ul className="pickup__lines as-typed">
        {order.items.map((item, index) => (
          <li key={item.id ?? index}>
            <b className="num">{item.quantity}×</b> {[item.dishName, ...itemWishes(item)].join(' · ')}
          </li>
        ))}
      </ul>
      <OrderRequests order={order} />
      {/* Guests pay at the cash desk, so whoever hands over the order must see whether it is paid. */}
      {order.paymentStatus !== 'PENDING' && <PaymentChip order={order} />}
    </>
  );
}

/**
 * A screen reader announces `status` when it is idle. TakeawayBlocked uses `alert`, which
 * interrupts, for the case where orders are refused.
 */
export const NothingOnSale = ({ children }: { children: string }) => (
  <div className="notice notice--warning" role="status">
    <p>
      <strong className="takeaway-desk__headline">⚠️ L’asporto è acceso ma oggi non vendi nulla</strong>{' '}
      {children}
    </p>
  </div>
);

export function TakeawayBlocked({
  settings: { configurationOk, blockedReason, takeawayEnabled },
}: {
  settings: TakeawaySettings;
}) {
  // Only an explicit false shows the notice. With `!configurationOk`, settings that lack the field
  // would raise the alarm too.
  if (configurationOk !== false) return null;
  // A null reason renders nothing and leaves the headline. The last sentence depends on the
  // switch, which can still be on while the configuration is not in order.
  return (
    <div className="notice notice--danger" role="alert">
      <p>
        <strong className="takeaway-desk__headline">⛔ L’asporto non può accettare ordini</strong>{' '}
        {blockedReason}{' '}
        {takeawayEnabled &&
          'L’interruttore è rimasto acceso — non te l’abbiamo spento senza dirtelo — ma la pagina pubblica rifiuta gli ordini finché la configurazione non è a posto.'}
      </p>
    </div>
  );
}

interface CapacityFieldsProps {
  /**
   * Typed text and not numbers, so that an unfinished or wrong entry can stay in the field.
   */
  form: { interval: string; most: string } | undefined;
  errors: { interval?: string; most?: string };
  /**
   * Carries the one field that changed, so the receiver must merge it into the form: `{ interval:
   * '20' }` says nothing about `most`.
   */
  onChange: (fields: { interval: string } | { most: string }) => void;
  limitHint: string;
}

export function CapacityFields({ form, errors, onChange, limitHint }: CapacityFieldsProps) {
  // Not `type="number"`, because browsers can drop the comma of "1,5" and return 15.
  const number = { inputMode: 'numeric', autoComplete: 'off' } as const;
  // An empty field is a valid choice. It is saved as null, which means 15 minutes for the interval
  // and no limit for the orders; the placeholders show this without becoming values.
  return (
    <div className="form-grid">
      <TextField
        {...number}
        label="Ogni quanti minuti un orario di ritiro"
        placeholder="15"
        hint="Vuoto = 15 minuti."
        error={errors.interval}
        value={form?.interval}
        onChange={(interval) => onChange({ interval })}
      />
      <TextField
        {...number}
        label="Quanti ordini al massimo per fascia"
        placeholder="illimitati"
        hint={limitHint}
        error={errors.most}
        value={form?.most}
        onChange={(most) => onChange({ most })}
      />
    </div>
  );
}

export const NO_HOURS =
  'Non hai ancora dichiarato i giorni di apertura: finché è così, l’asporto è proponibile tutto il giorno.';

/**
 * WEEKDAY_NAMES has an extra entry at index 0, so day 1 gives "Lunedì" and day 7 "Domenica"
 * without subtracting.
 */
export const OpeningWeek = ({ week }: { week: readonly TakeawayDay[] }) => (
  <dl className="takeaway-desk__week">
    {week.map((day) => (
      <div key={day.dayOfWeek}>
        <dt>{WEEKDAY_NAMES[day.dayOfWeek]}</dt>
        <dd>{shiftsLabel(day)}</dd>
      </div>
    ))}
  </dl>
);
