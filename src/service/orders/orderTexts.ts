import { serverNow } from '../../core/http/serverClock';
import { formatDateIt, formatTimeIt, todayInRome } from '../../core/text/dates';
import { pluralize, joinWithDots } from '../../core/text/values';
import { allergenLabels } from '../../menu/allergens/allergens';
import { owedCents, owedText, stepBackOf, type Order } from './ordersModel';
import { endOfFlowHint, nextOrderStatus, orderStatusLabel, type OrderStatus } from './orderStatus';

interface Chip {
  text: string;
  title: string;
}

const CHANNELS: Partial<Record<string, Chip>> = {
  DIRECT: { text: '👤 Cliente', title: 'Ordinato dal cliente: QR del tavolo, sito o app' },
  KIOSK: { text: '🖥️ Totem', title: 'Ordinato al totem in sala' },
  WHATSAPP: { text: '💬 WhatsApp', title: 'Ordinato in chat su WhatsApp' },
  STAFF: { text: '🧑‍🍳 Comanda', title: 'Comanda battuta da una persona del locale' },
};

export function orderChannelLabel(source: Order['source']): Chip | null {
  if (!source) return null;
  return CHANNELS[source] ?? { text: source, title: `Canale non riconosciuto da questa versione: ${source}` };
}

export function paymentStatusChip(
  status: Order['paymentStatus'],
): { text: string; tone: 'success' | 'warning' | 'neutral' } | null {
  if (status === 'PAID') return { text: '💳 Pagato', tone: 'success' };
  if (status === 'REFUNDED') return { text: '↩️ Rimborsato', tone: 'warning' };
  if (status === 'PENDING') return { text: '⏳ In attesa', tone: 'neutral' };
  return null;
}

/** Returns "21:40", or "28/02 21:40" on another day. */
export function formatOrderTime(instant: string, now = serverNow()): string {
  const time = formatTimeIt(instant);
  const isToday = todayInRome(new Date(instant)) === todayInRome(now);
  return isToday ? time : `${formatDateIt(instant).slice(0, 5)} ${time}`;
}

export function orderPlace({ orderType, kioskQueueNumber, tableNumber }: Order): string {
  if (orderType === 'TAKEAWAY') return '🥡 Asporto';
  if (orderType === 'DELIVERY') return '🛵 Consegna';
  if (typeof kioskQueueNumber === 'number') return `🖥️ Kiosk #${kioskQueueNumber}`;
  return tableTitle(tableNumber);
}

export const tableTitle = (tableNumber: Order['tableNumber']) =>
  typeof tableNumber === 'number' ? `Tavolo ${tableNumber}` : 'Senza tavolo';

const LEAVES_TABLE: Partial<Record<Order['orderType'], string>> = {
  TAKEAWAY: 'da asporto',
  DELIVERY: 'da consegnare',
};

/**
 * Returns "per le 20:30", or nothing for "as soon as possible". If takeaway or delivery was ordered at a table, the
 * title only names that table, so this adds where the order goes: "da consegnare per le 20:30".
 */
export function wantedText({
  requestedTime,
  orderType,
  tableNumber,
}: Pick<Order, 'requestedTime' | 'orderType' | 'tableNumber'>): string {
  const leaves = typeof tableNumber === 'number' && LEAVES_TABLE[orderType];
  const time = requestedTime && `per le ${formatTimeIt(requestedTime)}`;
  return [leaves, time].filter(Boolean).join(' ');
}

/** Returns a warning with the guest's allergies, or an empty text if there are none. */
export function allergiesText({ customerAllergens }: Pick<Order, 'customerAllergens'>): string {
  const named = allergenLabels(customerAllergens).join(', ');
  return named && `Allergie: ${named} — da evitare del tutto, tracce comprese`;
}

export const orderItemsText = ({ items }: Pick<Order, 'items'>) =>
  items.map(({ quantity, dishName }) => `${quantity}× ${dishName}`).join(', ');

// ── Several orders in one line ──────────────────────────────────────────────────────────────────────

const ordersCount = (orders: readonly Order[]) => pluralize(orders.length, 'ordine', 'ordini');

function withPayments(first: string, orders: readonly Order[]): string {
  const paid = orders.filter(({ paymentStatus }) => paymentStatus === 'PAID').length;
  const waiting = orders.filter(({ paymentStatus }) => paymentStatus === 'PENDING').length;
  const parts = [
    first,
    paid && `💳 ${pluralize(paid, 'pagato', 'pagati')}`,
    waiting && `⏳ ${waiting} in attesa`,
  ];
  return joinWithDots(...parts);
}

/** Returns "3 ordini · 💳 1 pagato · ⏳ 2 in attesa". */
export const ordersSummary = (orders: readonly Order[]) => withPayments(ordersCount(orders), orders);

/** Like `ordersSummary`, but for the kitchen, where each order of a table is a course. */
export const coursesSummary = (orders: readonly Order[]) =>
  withPayments(pluralize(orders.length, 'portata', 'portate'), orders);

/**
 * Returns " · 2,50 € non pagati qui" if only a part is paid: later orders are easily forgotten, even once the table
 * is free. "Qui", because they may have been paid at the venue's own till.
 */
export const restToPay = (orders: readonly Order[]): string =>
  orders.some(({ paymentStatus }) => paymentStatus === 'PAID') && owedCents(orders) > 0
    ? ` · ${owedText(orders)} non pagati qui`
    : '';

/** Returns "5 ordini · #12 T4, #13 T7, #14 T2…". Orders without a table are just "#15". */
export function ordersShortList(orders: readonly Order[]): string {
  const named = orders.slice(0, 3).map(({ id, tableNumber, kioskQueueNumber }) => {
    if (kioskQueueNumber) return `Kiosk #${kioskQueueNumber}`;
    return typeof tableNumber === 'number' ? `#${id} T${tableNumber}` : `#${id}`;
  });
  return `${ordersCount(orders)} · ${named.join(', ')}${orders.length > 3 ? '…' : ''}`;
}

// ── Status changes ──────────────────────────────────────────────────────────────────────────────────

/** Returns the label of the button that leads to a status. The kitchen's phone screen uses the same words. */
export function stepLabel(target: OrderStatus, orderType: Order['orderType'] = 'TABLE'): string {
  if (target === 'READY') return 'Pronto';
  if (target !== 'DELIVERED') return 'Accetta';
  if (orderType === 'TAKEAWAY') return 'Ritirato';
  return orderType === 'DELIVERY' ? 'Consegnato' : 'Servito';
}

/** Returns where the two status buttons lead, and their tooltips. `atEnd` explains why there is no next status. */
export function statusButtons(order: Pick<Order, 'status' | 'isKiosk'>, atEnd = endOfFlowHint(order.status)) {
  const back = stepBackOf(order);
  const forward = nextOrderStatus(order.status);
  return {
    back: { target: back, hint: back ? `Torna a: ${orderStatusLabel(back)}` : 'Primo passo del flusso' },
    forward: { target: forward, hint: forward ? `Avanza a: ${orderStatusLabel(forward)}` : atEnd },
  };
}

export const exceedsAyceThreshold = (
  { ayceMode, ayceTableTotal }: Order,
  threshold: number | null | undefined,
) => Boolean(ayceMode) && (ayceTableTotal ?? 0) > (threshold ?? Infinity);

export const canReportUnpaid = ({ paymentStatus, tableNumber }: Order) =>
  paymentStatus !== 'PAID' && typeof tableNumber === 'number';
