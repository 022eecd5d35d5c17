import { serverNow } from '../../core/http/serverClock';
import { todayInRome } from '../../core/text/dates';
import { displayEuroCents, eurosToCents } from '../../core/text/money';
import { asArray } from '../../core/text/values';
import type { EuAllergenCode } from '../../menu/allergens/allergens';
import { previousOrderStatus, type OrderStatus } from './orderStatus';
import { withDefaults } from '../../core/http/withDefaults';

export interface OrderItemModifier {
  action: 'ADD' | 'REMOVE';
  name: string;
  /** Per unit of the dish. */
  quantity?: number | null;
}

export interface OrderItem {
  id?: number;
  dishId: number;
  dishName: string;
  /** The price of one unit with its options, in euros. */
  dishPrice: number;
  quantity: number;
  deliveredQuantity?: number;
  kdsStation?: string | null;
  modifiers?: OrderItemModifier[];
  note?: string | null;
}

/** An order as guests or staff sent it. At a table, each one is a course. */
export interface Order {
  id: number;
  tableNumber: number | null;
  status: OrderStatus;
  createdAt: string;
  updatedAt?: string;
  items: OrderItem[];
  /** The amount that the order adds to the bill, in euros: its dishes, and any cover charge or delivery fee. */
  total: number;
  paymentStatus?: 'PAID' | 'PENDING' | 'REFUNDED' | null;
  orderType: 'TABLE' | 'TAKEAWAY' | 'DELIVERY';
  requestedTime?: string | null;
  /** DIRECT, KIOSK, WHATSAPP, STAFF, or a value that only a newer server knows. */
  source?: string | null;
  isKiosk?: boolean;
  kioskQueueNumber?: number | null;
  guestCount?: number | null;
  ayceMode?: boolean;
  /** How many all-you-can-eat dishes the table has ordered so far. */
  ayceTableTotal?: number | null;
  menuEventId?: number | null;
  menuEventTitle?: string | null;
  reservationId?: number | null;
  customerNotes?: string | null;
  customerAllergens?: EuAllergenCode[] | null;
}

const fillOrder = withDefaults<Order>({ tableNumber: null, total: 0 });
const fillItem = withDefaults<OrderItem>({
  id: undefined,
  dishName: '',
  dishPrice: 0,
  deliveredQuantity: 0,
  modifiers: [],
});

export const tidyOrder = (order: Order): Order => ({
  ...fillOrder(order),
  items: asArray<OrderItem>(order.items).map(fillItem),
});

/** Returns the status that staff can go back to. Kiosk orders are prepaid, so they never wait for acceptance again. */
export function stepBackOf({ status, isKiosk }: Pick<Order, 'status' | 'isKiosk'>): OrderStatus | null {
  const previous = previousOrderStatus(status);
  return isKiosk && previous === 'PENDING' ? null : previous;
}

export const isTakeawayOrder = ({ orderType }: Pick<Order, 'orderType'>) => orderType === 'TAKEAWAY';

type Created = Pick<Order, 'createdAt'>;

export const isCreatedToday = ({ createdAt }: Created, now = serverNow()) =>
  todayInRome(new Date(createdAt)) === todayInRome(now);

export const lastChangeOf = ({ updatedAt, createdAt }: Pick<Order, 'updatedAt' | 'createdAt'>) =>
  updatedAt || createdAt;

export const latestChangeFirst = (left: Order, right: Order) =>
  new Date(lastChangeOf(right)).getTime() - new Date(lastChangeOf(left)).getTime();

// ── Costs ───────────────────────────────────────────────────────────────────────────────────────────

const sumCents = (amounts: readonly number[]) => amounts.reduce((sum, cents) => sum + cents, 0);

export const lineCents = ({ dishPrice, quantity }: Pick<OrderItem, 'dishPrice' | 'quantity'>) =>
  eurosToCents(dishPrice) * quantity;

/** Returns the cover charge or delivery fee, so that all lines add up to the total. All you can eat has no prices. */
export function chargeBesideDishes({
  ayceMode,
  items,
  total,
  orderType,
}: Pick<Order, 'ayceMode' | 'items' | 'total' | 'orderType'>): { label: string; cents: number } | undefined {
  const cents = eurosToCents(total) - sumCents(items.map(lineCents));
  if (ayceMode || cents <= 0) return undefined;
  return { label: orderType === 'DELIVERY' ? 'Consegna' : 'Coperto', cents };
}

/** True if an order still has to be paid. A refunded one hasn't. */
export const isUnpaid = ({ paymentStatus }: Pick<Order, 'paymentStatus'>) =>
  paymentStatus !== 'PAID' && paymentStatus !== 'REFUNDED';

export const owedCents = (orders: readonly Pick<Order, 'paymentStatus' | 'total'>[]) =>
  sumCents(orders.filter(isUnpaid).map(({ total }) => eurosToCents(total)));

/** True while a requested bill isn't fully paid. The orders don't say which shares of a split bill are paid. */
export const isBillAskedFor = (orders: readonly Pick<Order, 'paymentStatus'>[]) =>
  orders.some(({ paymentStatus }) => paymentStatus === 'PENDING');

/** Returns what was ordered after the bill was requested, such as a coffee. The cash desk doesn't collect that. */
export const leftOutCents = (orders: readonly Pick<Order, 'paymentStatus' | 'total'>[]) =>
  isBillAskedFor(orders) ? owedCents(orders.filter(({ paymentStatus }) => paymentStatus !== 'PENDING')) : 0;

export const owedText = (orders: readonly Pick<Order, 'paymentStatus' | 'total'>[]) =>
  `${isBillAskedFor(orders) ? 'al massimo ' : ''}${displayEuroCents(owedCents(orders))}`;

// ── Texts for a line ────────────────────────────────────────────────────────────────────────────────

/** Returns the options as the kitchen reads them: "SENZA cipolla", "×2 bufala". */
export function orderItemModifiers({
  modifiers,
  quantity,
}: Partial<Pick<OrderItem, 'modifiers' | 'quantity'>>): string[] {
  if (!Array.isArray(modifiers)) return [];
  const units = quantity && quantity > 0 ? quantity : 1;
  return modifiers.map(({ action, name, quantity: each }) => {
    if (action === 'REMOVE') return `SENZA ${name}`;
    const count = (each ?? 1) * units;
    return count > 1 ? `×${count} ${name}` : name;
  });
}

export const itemWishes = (item: Partial<Pick<OrderItem, 'modifiers' | 'quantity' | 'note'>>): string[] =>
  item.note ? [...orderItemModifiers(item), item.note] : orderItemModifiers(item);

// ── Texts for an order ──────────────────────────────────────────────────────────────────────────────

export function orderNoticeTitle({
  isKiosk,
  kioskQueueNumber,
  tableNumber,
  orderType,
}: Partial<Pick<Order, 'isKiosk' | 'kioskQueueNumber' | 'tableNumber'>> & { orderType?: unknown }): string {
  if (isKiosk === true) return typeof kioskQueueNumber === 'number' ? `Kiosk #${kioskQueueNumber}` : 'Kiosk';
  if (typeof tableNumber === 'number') return `Tavolo ${tableNumber}`;
  const type = String(orderType).toUpperCase();
  if (type.includes('DELIVERY')) return 'Consegna a domicilio';
  if (type.includes('TAKEAWAY') || type.includes('ASPORTO')) return 'Asporto';
  return 'Nuovo ordine';
}

/** Shown to staff who press a button on an order that a colleague has already moved. */
export const changedMeanwhile = (order: Order) =>
  `${orderNoticeTitle(order)}: nel frattempo l'ordine è cambiato, e resta com'è ora.`;

/** Reads the number of pending orders from the server's answer, or null if it has none. */
export function pendingCount(answer: unknown): number | null {
  if (typeof answer !== 'object' || answer === null) return null;
  const { count, pendingCount: pending } = answer as Record<string, unknown>;
  const value = typeof count === 'number' ? count : pending;
  return typeof value === 'number' && Number.isFinite(value) ? value : null;
}
