/*
 * Stores the stays, their charges and the tourist tax rules of each venue, and holds the
 * calculations that bookings, bills and receipts share. Times are local texts such as
 * 2030-06-29T14:00, without a time zone, so they can be compared as texts and cut to a day. New
 * stays go in through addStay, which fills in what the caller leaves out, and describeStay turns a
 * stored stay into the form that is sent out.
 */
import type { HotelCharge } from '../../src/hotel/charges/chargesModel';
import { exemptCount, type HotelStay } from '../../src/hotel/stays/staysModel';
import type { TassaSoggiornoConfig } from '../../src/hotel/taxes/taxModel';
import { cappedNights, taxedNights } from '../../src/hotel/taxes/touristTax';
import { DAY } from '../kit/clock';
import type { Platform } from '../kit/platform';
import { venueRecord, venueTable, type Stored, type Venue } from '../kit/store';
import { requeue } from './channelLink';
import { hotelRooms, roomTypes } from './house';

/** Hotel stays and their charges. */

const OPEN_STATUSES = ['AWAITING_PAYMENT', 'PENDING_CONFIRMATION', 'RESERVED', 'CHECKED_IN'] as const;
/**
 * The open statuses keep a room taken, and the three added here release it. A new status has to go
 * on the right side, or isRoomTaken gives wrong answers.
 */
export type StayStatus = (typeof OPEN_STATUSES)[number] | 'CHECKED_OUT' | 'CANCELLED' | 'NO_SHOW';

export interface StoredStay extends HotelStay {
  status: StayStatus;
  /**
   * A booking from the desk counts as viewed from the start, because reception made it.
   */
  origin: 'DESK' | 'SITE';
  createdAt: string;
  totalAmountCents: number;
  /** Includes the tourist tax, but not the tip. */
  paidAmountCents: number;
  caparraCents: number;
  /** The tax rule at check-in, or at the time of the payment that included the tax. */
  tax: { rateCents: number; nights: number };
  /** True once reception has seen the booking. */
  viewed: boolean;
  /** The signed-in customer who booked. */
  customerId?: number | null;
  /** The amounts that the website asked to pay by card. */
  prepay?: { token: string; dueCents: number; taxCents: number };
  /** The actual day of the check-out, which may differ from the booked one. */
  leftOn?: string;
}

interface StoredCharge extends HotelCharge {
  stayId: number;
  /** True if the check-in added it, not a person. */
  automatic: boolean;
  viewed: boolean;
  /** The member who added it, and doesn't need to be notified. */
  addedBy?: number;
}

export const hotelStays = venueTable<StoredStay>('hotelStays');
export const hotelCharges = venueTable<StoredCharge>('hotelCharges');

export const touristTaxConfig = venueRecord<TassaSoggiornoConfig>('touristTaxConfig', {
  cents: 0,
  enabled: false,
  maxNotti: null,
  esenzioni: [],
  periodi: [],
});

export type Stay = Stored<StoredStay>;
type Period = Pick<HotelStay, 'checkinAt' | 'checkoutAt'>;

/**
 * Cuts the text instead of parsing it, so no time zone can shift the day.
 */
export const dayOf = (localTime: string) => localTime.slice(0, 10);
/**
 * A date without a time is parsed as UTC, where every day has 24 hours, so summer time can't skip
 * or repeat a day. One day after 2030-06-30 is 2030-07-01, and a negative number goes back.
 */
export const dayAfter = (day: string, days = 1) =>
  dayOf(new Date(Date.parse(day) + days * DAY).toISOString());

/**
 * Counts changes of date, not spans of 24 hours: from 29 June 14:00 to 2 July 11:00 is 3 nights,
 * and a stay within one day is 0.
 */
export const nightsOf = ({ checkinAt, checkoutAt }: Period) =>
  (Date.parse(dayOf(checkoutAt)) - Date.parse(dayOf(checkinAt))) / DAY;

export const isOpen = ({ status }: Stay) => OPEN_STATUSES.some((open) => open === status);

/**
 * Both comparisons are strict, so one stay may begin at the minute at which another ends. A
 * booking that still awaits its payment blocks the room too.
 */
export const isRoomTaken = (venue: Venue, roomId: number, { checkinAt, checkoutAt }: Period) =>
  hotelStays(venue).find(
    (stay) =>
      stay.roomId === roomId && isOpen(stay) && stay.checkinAt < checkoutAt && checkinAt < stay.checkoutAt,
  ) !== undefined;

/**
 * Goes by the status, not the dates: a guest who is overdue is still in the room.
 */
export const guestIn = (venue: Venue, roomId: number) =>
  hotelStays(venue).find((stay) => stay.roomId === roomId && stay.status === 'CHECKED_IN');

/**
 * Stay 42 becomes H-000042. An id with more than six digits is kept whole.
 */
export const confirmationNumberOf = ({ id }: Stay) => `H-${String(id).padStart(6, '0')}`;

export const taxPeriodsOf = (venue: Venue) =>
  touristTaxConfig(venue)
    .get()
    .periodi.map(({ dal, al }) => `${dal}/${al}`);

/**
 * The nights are capped first, and the result is then matched with the tax periods. If the tax is
 * disabled, the rate is 0 and so is every amount calculated from it.
 */
export function currentTaxRule(venue: Venue, period: Period): StoredStay['tax'] {
  const { enabled, cents, maxNotti } = touristTaxConfig(venue).get();
  const nights = taxedNights(taxPeriodsOf(venue), period.checkinAt, cappedNights(nightsOf(period), maxNotti));
  return { rateCents: enabled ? cents : 0, nights };
}

export const payingGuests = (stay: Stay) => stay.adults - exemptCount(stay.tassaSoggiornoEsenti ?? []);
/**
 * Uses the rule stored with the stay, not the current one. Children aren't counted: 200 cents, 3
 * nights and 2 adults with one exempt give 600.
 */
export const taxDueCents = (stay: Stay) => stay.tax.rateCents * stay.tax.nights * payingGuests(stay);

/**
 * Leaves out the fields that addStay fills in itself. A caller may still pass them, and its values
 * win because they are spread last.
 */
type StayWish = Omit<
  StoredStay,
  'id' | 'roomNumber' | 'createdAt' | 'paidAmountCents' | 'caparraCents' | 'tax' | 'viewed'
>;

/** Copies the room's number and type, because receipts are needed even after the room was deleted. */
export function addStay(platform: Platform, venue: Venue, wish: StayWish & Partial<StoredStay>): Stay {
  const { roomNumber, roomTypeId } = hotelRooms(venue).get(wish.roomId);
  requeue(platform, venue);
  return hotelStays(venue).add({
    roomNumber,
    roomTypeName: roomTypes(venue).find(({ id }) => id === roomTypeId)?.name ?? '',
    createdAt: platform.clock.now().toISOString(),
    paidAmountCents: 0,
    caparraCents: 0,
    tax: currentTaxRule(venue, wish),
    viewed: wish.origin === 'DESK',
    ...wish,
  });
}

/**
 * Names each field, so internal ones such as the prepay token aren't sent out, and a new field has
 * to be added here to appear. The room shows its current number, or the copied one once it is
 * deleted.
 */
export const describeStay = (venue: Venue, stay: Stay): HotelStay => ({
  id: stay.id,
  roomId: stay.roomId,
  roomNumber: hotelRooms(venue).find(({ id }) => id === stay.roomId)?.roomNumber ?? stay.roomNumber,
  roomTypeName: stay.roomTypeName,
  guestName: stay.guestName,
  guestEmail: stay.guestEmail,
  guestPhone: stay.guestPhone,
  billingUnit: stay.billingUnit,
  checkinAt: stay.checkinAt,
  checkoutAt: stay.checkoutAt,
  adults: stay.adults,
  children: stay.children,
  notes: stay.notes,
  status: stay.status,
  totalAmountCents: stay.totalAmountCents,
  paidAmountCents: stay.paidAmountCents,
  paidAt: stay.paidAt,
  tassaSoggiornoCents: taxDueCents(stay),
  tassaSoggiornoIncassataOnlineCents: stay.tassaSoggiornoIncassataOnlineCents,
  tassaSoggiornoEsenti: stay.tassaSoggiornoEsenti ?? null,
});

/**
 * An unpaid booking from the website doesn't count yet, and a closed stay no longer does.
 */
export const countUnviewedStays = (venue: Venue) =>
  hotelStays(venue).where((stay) => !stay.viewed && isOpen(stay) && stay.status !== 'AWAITING_PAYMENT')
    .length;

/**
 * A charge without a known author counts for every member.
 */
export const countUnviewedCharges = (venue: Venue, memberId: number) =>
  hotelCharges(venue).where(({ viewed, addedBy }) => !viewed && addedBy !== memberId).length;
