import { pluralize } from '../../core/text/values';
import type { OrderItemModifier } from '../../service/orders/ordersModel';
import { umbrellaPlace, type AtUmbrella } from '../beachModel';

export type BeachOrderStatus = 'RICEVUTO' | 'IN_PREPARAZIONE' | 'CONSEGNATO' | 'ANNULLATO';

interface BeachOrderItem {
  id?: number;
  dishId?: number;
  dishName?: string;
  quantity: number;
  modifiers?: OrderItemModifier[];
}

export interface BeachOrder extends AtUmbrella {
  id: number;
  status: BeachOrderStatus;
  createdAt?: string;
  totalCents?: number | null;
  /** The renter's loyalty discount, which is already subtracted from the total. */
  discountCents?: number | null;
  guestNote?: string | null;
  items?: BeachOrderItem[];
}

export const BEACH_ORDER_STATUS_LABELS: Record<BeachOrderStatus, string> = {
  RICEVUTO: 'Ricevuto',
  IN_PREPARAZIONE: 'In preparazione',
  CONSEGNATO: 'Consegnato',
  ANNULLATO: 'Annullato',
};

export const beachOrderStatusLabel = (status: BeachOrderStatus) =>
  BEACH_ORDER_STATUS_LABELS[status] ?? status;

const NEXT_STATUS: Partial<Record<BeachOrderStatus, BeachOrderStatus>> = {
  RICEVUTO: 'IN_PREPARAZIONE',
  IN_PREPARAZIONE: 'CONSEGNATO',
};

export const nextBeachOrderStatus = (status: BeachOrderStatus) => NEXT_STATUS[status];

/** True until the order is delivered or cancelled. Only open orders can be cancelled. */
export const isOpenBeachOrder = (status: BeachOrderStatus) => status in NEXT_STATUS;

/** Asks before an order is cancelled, because that can't be undone. */
export const cancelQuestion = (order: BeachOrder) => ({
  title: "Annullare l'ordine?",
  text: `${umbrellaPlace(order)}: l'ordine non si può ripristinare, andrebbe rifatto. Se il cliente l'ha già pagato con la carta, il rimborso non è automatico: si fa dalla Cassa.`,
  confirm: "Sì, annulla l'ordine",
  back: 'Indietro',
});

export const beachItemName = ({ dishName, dishId }: BeachOrderItem) => dishName || `Piatto ${dishId ?? ''}`;

/** Parses each time only once, because a season has thousands of orders. */
function oldestFirst(orders: readonly BeachOrder[]): BeachOrder[] {
  const times = new Map(orders.map((order) => [order, Date.parse(order.createdAt ?? '') || 0]));
  return orders.toSorted((left, right) => (times.get(left) ?? 0) - (times.get(right) ?? 0));
}

/** Returns open orders, oldest first, and past orders, newest first. */
export const splitBeachOrders = (orders: readonly BeachOrder[]) => ({
  open: oldestFirst(orders.filter(({ status }) => isOpenBeachOrder(status))),
  history: oldestFirst(orders.filter(({ status }) => !isOpenBeachOrder(status))).toReversed(),
});

export const beachOrdersToPrepareLabel = (open: readonly BeachOrder[]) =>
  `${pluralize(open.length, 'ordine', 'ordini', 'Nessun ordine')} da preparare`;
