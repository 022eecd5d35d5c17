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
  /** For one unit of the dish. */
  quantity?: number | null;
}

export interface OrderItem {
  id?: number;
  dishId: number;
  dishName: string;
  /** One unit with its options, in euros. */
  dishPrice: number;
  quantity: number;
  deliveredQuantity?: number;
  kdsStation?: string | null;
  modifiers?: OrderItemModifier[];
  note?: string | null;
}

/** What guests or staff sent at one moment: at a table, one course. */
export interface Order {
  id: number;
  tableNumber: number | null;
  status: OrderStatus;
  createdAt: string;
  updatedAt?: string;
  items: OrderItem[];
  /** What it adds to the bill, in euros: its dishes, and the cover charge or delivery fee that came with it. */
  total: number;
  paymentStatus?: 'PAID' | 'PENDING' | 'REFUNDED' | null;
  orderType: 'TABLE' | 'TAKEAWAY' | 'DELIVERY';
  requestedTime?: string | null;
  /** DIRECT, KIOSK, WHATSAPP, STAFF, or what a newer server knows. */
  source?: string | null;
  isKiosk?: boolean;
  kioskQueueNumber?: number | null;
  guestCount?: number | null;
  ayceMode?: boolean;
  /** How many dishes the table has ordered so far in all-you-can-eat. */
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

/** Where staff may take the order back to. A kiosk order was paid before it came: nobody would accept it again. */
export function stepBackOf({ status, isKiosk }: Pick<Order, 'status' | 'isKiosk'>): OrderStatus | null {
  const previous = previousOrderStatus(status);
  return isKiosk && previous === 'PENDING' ? null : previous;
}

export const isTakeawayOrder = ({ orderType }: Pick<Order, 'orderType'>) => orderType === 'TAKEAWAY';

type Created = Pick<Order, 'createdAt'>;

export const isCreatedToday = ({ createdAt }: Created, now = serverNow()) =>
  todayInRome(new Date(createdAt)) === todayInRome(now);

/** What happened last to the order, for waiting times and histories. */
export const lastChangeOf = ({ updatedAt, createdAt }: Pick<Order, 'updatedAt' | 'createdAt'>) =>
  updatedAt || createdAt;

export const latestChangeFirst = (left: Order, right: Order) =>
  new Date(lastChangeOf(right)).getTime() - new Date(lastChangeOf(left)).getTime();

// ── What it costs ───────────────────────────────────────────────────────────────────────────────────

const sumCents = (amounts: readonly number[]) => amounts.reduce((sum, cents) => sum + cents, 0);

export const lineCents = ({ dishPrice, quantity }: Pick<OrderItem, 'dishPrice' | 'quantity'>) =>
  eurosToCents(dishPrice) * quantity;

/** What the order costs beside its dishes, so that its lines add up to its total. All you can eat lists no prices. */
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

/** The one answer to "is this still to be paid?", for tiles, sheets and warnings. Who was refunded owes nothing. */
export const isUnpaid = ({ paymentStatus }: Pick<Order, 'paymentStatus'>) =>
  paymentStatus !== 'PAID' && paymentStatus !== 'REFUNDED';

/** What the guests of these orders still owe. */
export const owedCents = (orders: readonly Pick<Order, 'paymentStatus' | 'total'>[]) =>
  sumCents(orders.filter(isUnpaid).map(({ total }) => eurosToCents(total)));

/** Of a divided bill no order tells which shares are paid: all of it counts as awaited until the last one is. */
export const isBillAskedFor = (orders: readonly Pick<Order, 'paymentStatus'>[]) =>
  orders.some(({ paymentStatus }) => paymentStatus === 'PENDING');

/** What came after the bill was asked for, a dessert or a coffee: the desk collects what it was asked. */
export const leftOutCents = (orders: readonly Pick<Order, 'paymentStatus' | 'total'>[]) =>
  isBillAskedFor(orders) ? owedCents(orders.filter(({ paymentStatus }) => paymentStatus !== 'PENDING')) : 0;

export const owedText = (orders: readonly Pick<Order, 'paymentStatus' | 'total'>[]) =>
  `${isBillAskedFor(orders) ? 'al massimo ' : ''}${displayEuroCents(owedCents(orders))}`;

// ── One line in words ───────────────────────────────────────────────────────────────────────────────

/** How much of the line is on the table: "1/3× Pizza al tavolo". */
export function itemProgressText({
  quantity,
  dishName,
  deliveredQuantity = 0,
}: Pick<OrderItem, 'quantity' | 'dishName' | 'deliveredQuantity'>): string {
  if (deliveredQuantity <= 0) return `${quantity}× ${dishName}`;
  if (deliveredQuantity >= quantity) return `${quantity}× ${dishName} · servito`;
  return `${deliveredQuantity}/${quantity}× ${dishName} al tavolo`;
}

/** The options as the kitchen reads them: "SENZA cipolla", "×2 bufala". */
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

/** How the guest wants it: the options, and what was written by hand. */
export const itemWishes = (item: Partial<Pick<OrderItem, 'modifiers' | 'quantity' | 'note'>>): string[] =>
  item.note ? [...orderItemModifiers(item), item.note] : orderItemModifiers(item);

// ── A whole order in words ──────────────────────────────────────────────────────────────────────────

/** The short name of an order, for notices and tickets. */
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

/** To who pressed on an order that a colleague had moved already. */
export const changedMeanwhile = (order: Order) =>
  `${orderNoticeTitle(order)}: nel frattempo l'ordine è cambiato, e resta com'è ora.`;

/** How many wait, from the answer to a question for the count alone. */
export function pendingCount(answer: unknown): number | null {
  if (typeof answer !== 'object' || answer === null) return null;
  const { count, pendingCount: pending } = answer as Record<string, unknown>;
  const value = typeof count === 'number' ? count : pending;
  return typeof value === 'number' && Number.isFinite(value) ? value : null;
}
