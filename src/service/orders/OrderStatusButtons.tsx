/*
 * Draws the buttons that move an order one status back or forward. `statusButtons` supplies a
 * target and a hint for each direction, and both buttons share one `move` action, so a running
 * change disables them both.
 */
import type { Order } from './ordersModel';
import type { OrderStatus } from './orderStatus';
import { useOrderRights } from './orderRights';
import { statusButtons, stepLabel } from './orderTexts';
import { useOrderActions } from './useOrderActions';

interface OrderStatusButtonsProps {
  order: Order;
  /** Shows arrows without text, to fit into a table row. */
  short?: boolean;
}

export function OrderStatusButtons({ order, short = false }: OrderStatusButtonsProps) {
  const { move } = useOrderActions(order);
  const { mayAdvance } = useOrderRights();
  const { back, forward } = statusButtons(order, short ? 'Flusso completato' : undefined);

  // A null target means there is no step in that direction: the button is disabled but keeps its
  // hint as the title.
  const step = ({ target, hint }: { target: OrderStatus | null; hint: string }) => ({
    title: hint,
    disabled: target === null || move.busy,
    onClick: () => void (target && move.run(target)),
  });

  // Comes after the hooks, because React needs the same hook calls on each render.
  if (!mayAdvance) return null;
  return (
    <>
      <button
        type="button"
        className="button"
        aria-label={short ? `Ordine ${order.id} indietro di stato` : undefined}
        {...step(back)}
      >
        {short ? '←' : '← Indietro'}
      </button>
      <button
        type="button"
        className={`button${forward.target ? ' button--main' : ''}`}
        aria-label={short ? `Ordine ${order.id} avanti di stato` : undefined}
        {...step(forward)}
      >
        {short ? '→' : forward.target ? stepLabel(forward.target, order.orderType) : 'Avanti →'}
      </button>
    </>
  );
}
