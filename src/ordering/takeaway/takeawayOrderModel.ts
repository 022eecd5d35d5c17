import { todayInRome } from '../../core/text/dates';
import type { EuAllergenCode } from '../../menu/allergens/allergens';
import { cartOrderLines, type Cart, type OrderLine } from '../cart/publicCart';

/** What guests read and send to take food away. */

/** A time at which an order can be fetched. */
export interface TakeawaySlot {
  /** As it is shown: 19:30. */
  time: string;
  /** As it is sent. */
  dateTime: string;
  full: boolean;
  /** Places that are left; absent where any number fits. */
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
  /** What the kitchen must keep out entirely. */
  customerAllergens: EuAllergenCode[];
  /** Null for as soon as possible. */
  requestedTime: string | null;
  items: OrderLine[];
}

/** What the guest has filled in. */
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

/** A time without a zone may seem tomorrow's to a phone set to another one, and one without a day is no date at all. */
export const isOfEarlierDay = (time: string, today = todayInRome()) =>
  Date.parse(time) > 0 && todayInRome(new Date(time)) < today;

const filled = (text: string) => text.trim() || null;

/** The order as it is sent. */
export const takeawayOrderRequest = (form: TakeawayForm, cart: Cart): TakeawayOrderRequest => ({
  customerName: form.name.trim(),
  customerPhone: filled(form.phone),
  customerEmail: filled(form.email),
  customerNotes: filled(form.notes),
  customerAllergens: form.allergens,
  requestedTime: filled(form.requestedTime),
  items: cartOrderLines(cart),
});
