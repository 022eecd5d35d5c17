import { formatTimeIt } from '../../core/text/dates';
import type { Order } from '../orders/ordersModel';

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
