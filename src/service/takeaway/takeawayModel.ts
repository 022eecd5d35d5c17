import { formatTimeIt } from '../../core/text/dates';
import type { Order } from '../orders/ordersModel';
import type { OrderStatus } from '../orders/orderStatus';

/** A dish that can be sold for takeaway, whether or not it is on sale today. */
export interface TakeawayMenuEntry {
  id: number;
  name: string;
  /** In euros. */
  price: number;
  publishedToday: boolean;
  /** True if the venue usually sells the dish for takeaway. Today's list can be filled with these. */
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
  /** True if takeaway is switched on, but guests find nothing to order. */
  emptyWarning: boolean;
  /** The last list, which can be used again today. */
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
  /** Minutes between two pickup times. Null means 15. */
  slotIntervalMinutes: number | null;
  /** Null means no limit. */
  maxOrdersPerSlot: number | null;
}

export interface TakeawaySettings extends TakeawayCapacity {
  schedule: TakeawayDay[];
  configurationOk: boolean;
  /** Why guests can't order, worded for the venue. */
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

/** Returns "19:30", or "Prima possibile" if no time was chosen. */
export function pickupTimeLabel(requestedTime: string | null | undefined): string {
  const time = formatTimeIt(requestedTime);
  return time === '-' ? 'Prima possibile' : time;
}

/** Returns "€ 8.50". */
export const takeawayPrice = (euros: number) => `€\u00a0${euros.toFixed(2)}`;

export const takeawayCustomerLabel = (id: number, name: string | null | undefined) => name || `Ordine #${id}`;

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

/** Returns the seven days, or undefined if the venue has no opening hours. */
export const declaredWeek = ({ schedule }: TakeawaySettings) =>
  schedule?.length === 7 && schedule.some(({ shifts }) => shifts?.length) ? schedule : undefined;

const clockTime = (time: string | null | undefined) => time?.slice(0, 5) ?? '';

/** Returns "12:00–15:00 · 19:00–23:00". */
export const shiftsLabel = ({ shifts }: TakeawayDay) =>
  shifts?.map(({ startTime, endTime }) => `${clockTime(startTime)}–${clockTime(endTime)}`).join(' · ') ||
  'Chiuso';
