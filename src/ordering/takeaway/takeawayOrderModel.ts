import { serverTime } from '../../core/http/serverClock';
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

const NOTICE = 20 * 60_000;

/**
 * Before the first shift and between two nobody is there to cook at once: then "as soon as possible" is this time, the next
 * shift's first free one. An open kitchen's first time is no further away than its notice and one interval.
 */
export function soonestLater(slots: readonly TakeawaySlot[], now = serverTime()): TakeawaySlot | undefined {
  const [first, second] = slots.map(({ dateTime }) => Date.parse(dateTime));
  if (!first || !second || first - now <= NOTICE + second - first) return undefined;
  return slots.find(({ full }) => !full) ?? slots[0];
}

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
