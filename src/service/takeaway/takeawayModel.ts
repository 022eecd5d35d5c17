import { formatTimeIt } from '../../core/text/dates';
import type { Order } from '../orders/ordersModel';
import type { OrderStatus } from '../orders/orderStatus';

/** Takeaway as staff run it: a list of dishes for each day, and orders that are fetched. */

/** A dish that can be taken away, whether or not it is on sale today. */
export interface TakeawayMenuEntry {
  id: number;
  name: string;
  /** In euros. */
  price: number;
  publishedToday: boolean;
  /** One of the dishes that the venue usually sells, from which the day's list is made. */
  inRepertoire: boolean;
  displayOrder?: number | null;
  categoryId?: number | null;
  categoryName?: string | null;
  categoryDisplayOrder?: number | null;
  subcategoryId?: number | null;
  subcategoryName?: string | null;
  subcategoryDisplayOrder?: number | null;
}

export interface TakeawayDailyMenuState {
  /** Takeaway is switched on, but guests find nothing to order. */
  emptyWarning: boolean;
  /** The list that can be brought back. */
  lastPublishedDate: string | null;
  lastPublishedCount: number;
}

export interface TakeawayOrderRow {
  order: Order;
  customerName: string | null;
  customerPhone: string | null;
}

export interface TakeawayDay {
  /** Monday is 1. */
  dayOfWeek: number;
  shifts: { startTime: string; endTime: string }[];
}

export interface TakeawayCapacity {
  /** Minutes between two pickup times; null for 15. */
  slotIntervalMinutes: number | null;
  /** Null for any number. */
  maxOrdersPerSlot: number | null;
}

export interface TakeawaySettings extends TakeawayCapacity {
  schedule: TakeawayDay[];
  configurationOk: boolean;
  /** Why guests can't order, in words for the venue. */
  blockedReason: string | null;
  takeawayEnabled: boolean;
}

export const WEEKDAY_NAMES = [
  '',
  'Lunedì',
  'Martedì',
  'Mercoledì',
  'Giovedì',
  'Venerdì',
  'Sabato',
  'Domenica',
];

/** 19:30; "Prima possibile" where no time was chosen. */
export function pickupTimeLabel(requestedTime: string | null | undefined): string {
  const time = formatTimeIt(requestedTime);
  return time === '-' ? 'Prima possibile' : time;
}

/** "€ 8.50" */
export const takeawayPrice = (euros: number) => `€\u00a0${euros.toFixed(2)}`;

export const takeawayCustomerLabel = (id: number, name: string | null | undefined) => name || `Ordine #${id}`;

/** The one step that an order is offered. */
export const TAKEAWAY_NEXT_STEP: Partial<Record<OrderStatus, { label: string; status: OrderStatus }>> = {
  PENDING: { label: 'Accetta', status: 'CONFIRMED' },
  CONFIRMED: { label: 'Pronto', status: 'READY' },
  READY: { label: 'Ritirato', status: 'DELIVERED' },
};

export const countToAccept = (rows: readonly TakeawayOrderRow[]) =>
  rows.filter(({ order }) => order.status === 'PENDING').length;

const PICKUP_WARN_MINUTES = 15;

export function pickupUrgency(
  requestedTime: string | null | undefined,
  now: number,
): 'late' | 'warn' | undefined {
  const minutes = Math.round((Date.parse(requestedTime ?? '') - now) / 60_000);
  if (minutes <= 0) return 'late';
  return minutes > PICKUP_WARN_MINUTES ? undefined : 'warn';
}

/** The seven days, or nothing where the venue has declared no hours. */
export const declaredWeek = ({ schedule }: TakeawaySettings) =>
  schedule?.length === 7 && schedule.some(({ shifts }) => shifts?.length) ? schedule : undefined;

const clockTime = (time: string | null | undefined) => time?.slice(0, 5) ?? '';

/** "12:00–15:00 · 19:00–23:00" */
export const shiftsLabel = ({ shifts }: TakeawayDay) =>
  shifts?.map(({ startTime, endTime }) => `${clockTime(startTime)}–${clockTime(endTime)}`).join(' · ') ||
  'Chiuso';
