import { todayInRome } from '../../core/text/dates';
import type { EuAllergenCode } from '../../menu/allergens/allergens';
import { cartOrderLines, type Cart, type OrderLine } from '../cart/publicCart';

/** The data that guests read and send when they order takeaway. */

/** A time at which an order can be picked up. */
export interface TakeawaySlot {
  /** For display, such as "19:30". */
  time: string;
  /** The value for requests. */
  dateTime: string;
  full: boolean;
  /** How many more orders fit in. Undefined if there is no limit. */
  remaining?: number | null;
}

export interface TakeawayInfo {
  acceptingOrders: boolean;
  restaurantName?: string;
  blockedReason?: string | null;
  phone?: string | null;
  customDomain?: string | null;
  fiscalEnabled?: boolean;
}

export interface TakeawayOrderRequest {
  customerName: string;
  customerPhone: string | null;
  customerEmail: string | null;
  customerNotes: string | null;
  /** The allergens that the kitchen must avoid completely. */
  customerAllergens: EuAllergenCode[];
  /** Null for as soon as possible. */
  requestedTime: string | null;
  items: OrderLine[];
}

export interface TakeawayForm {
  name: string;
  phone: string;
  email: string;
  notes: string;
  allergens: EuAllergenCode[];
  requestedTime: string;
}

export const EMPTY_TAKEAWAY_FORM: TakeawayForm = {
  name: '',
  phone: '',
  email: '',
  notes: '',
  allergens: [],
  requestedTime: '',
};

export const isFree = (slots: readonly TakeawaySlot[], time: string) =>
  slots.some(({ dateTime, full }) => dateTime === time && !full);

/**
 * Doesn't simply check for "not today": a phone with another time zone may take a time without a zone for tomorrow's.
 * Returns false for a time without a date.
 */
export const isOfEarlierDay = (time: string, today = todayInRome()) =>
  Date.parse(time) > 0 && todayInRome(new Date(time)) < today;

const filled = (text: string) => text.trim() || null;

export const takeawayOrderRequest = (form: TakeawayForm, cart: Cart): TakeawayOrderRequest => ({
  customerName: form.name.trim(),
  customerPhone: filled(form.phone),
  customerEmail: filled(form.email),
  customerNotes: filled(form.notes),
  customerAllergens: form.allergens,
  requestedTime: filled(form.requestedTime),
  items: cartOrderLines(cart),
});
