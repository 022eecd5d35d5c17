/*
 * Gives the shapes of the hotel's answers and derives what the booking needs from them: billing
 * unit, price, photos and amenities. It also checks the guest's details and the choices carried by
 * a link. The functions keep no state, and the current day is passed in, so the same input gives
 * the same result.
 */
import { parseJson } from '../../core/text/json';
import { isEmailAddress } from '../../core/text/values';

/** The rooms that are offered to a guest, and their prices. All amounts are whole cents. */

export interface RoomOffer {
  roomTypeId: number;
  roomTypeName: string;
  description?: string | null;
  /** A list, a list as JSON text, or a single amenity. */
  amenities?: string[] | string | null;
  photos?: string[] | null;
  imageUrl?: string | null;
  /**
   * useRoomSearch compares this with the adults alone, and only if the hotel has no age bands.
   */
  capacity: number;
  availableRooms: number;
  /** For example "NIGHTLY,DAILY". The first unit is the main one. */
  billingUnits?: string | null;
  nightlyPriceCents?: number | null;
  dailyPriceCents?: number | null;
  hourlyPriceCents?: number | null;
  guestLimits?: { bandId: number; maxCount: number }[] | null;
}

export interface HotelPaymentOptions {
  onlinePaymentAvailable?: boolean;
  caparraPerRoomCents?: number | null;
  allowOnsitePayment?: boolean | null;
  touristTaxPerAdultNightCents?: number | null;
  touristTaxMaxNights?: number | null;
  touristTaxPeriods?: string[] | null;
  tipsEnabled?: boolean;
  fiscalInvoiceEnabled?: boolean;
}

export interface HotelQuote {
  totalCents: number;
  roomTotalCents: number;
  guestSupplementCents?: number | null;
}

export interface HotelBookingResult {
  pendingConfirmation?: boolean;
  confirmationNumber: string;
  roomNumber?: string | null;
  /**
   * useRoomBooking compares this with the total shown before. A difference that equals the tax,
   * the tip or their sum doesn't count as a new price.
   */
  totalAmountCents: number;
  venuePhone?: string | null;
  /**
   * While this is set, leaving the page doesn't make useBookedRoom forget the booking.
   */
  stripeCheckoutUrl?: string | null;
}

/**
 * Days are written as YYYY-MM-DD, so comparing them as text puts them in date order.
 */
export interface StayDates {
  checkin: string;
  checkout: string;
}

/**
 * "DAILY,NIGHTLY" gives DAILY. A missing list or a blank first entry, as in ",DAILY", gives
 * NIGHTLY.
 */
export const roomMainBillingUnit = ({ billingUnits }: RoomOffer) =>
  billingUnits?.split(',')[0]?.trim() || 'NIGHTLY';

/**
 * A DAILY room without a daily price but with 9000 per night gives 9000. A price of 0 is kept,
 * because ?? replaces only null and undefined. Units other than NIGHTLY and DAILY read the hourly
 * price, which matches the suffix in billingUnitSuffix.
 */
export function roomUnitPriceCents(room: RoomOffer): number {
  const unit = roomMainBillingUnit(room);
  const own = unit === 'DAILY' ? room.dailyPriceCents : room.hourlyPriceCents;
  return (unit === 'NIGHTLY' ? undefined : own) ?? room.nightlyPriceCents ?? 0;
}

export const billingUnitSuffix = (unit: string) => ({ NIGHTLY: '/notte', DAILY: '/giorno' })[unit] ?? '/ora';

export const roomPhotos = ({ photos, imageUrl }: RoomOffer) =>
  photos?.length ? photos : [imageUrl ?? ''].filter(Boolean);

export function roomAmenities({ amenities }: RoomOffer): string[] {
  if (typeof amenities !== 'string') return amenities ?? [];
  // Only a JSON list is split up. Other text stays one amenity, even valid JSON such as "5".
  const parsed = parseJson(amenities);
  return Array.isArray(parsed) ? parsed.map(String) : [amenities].filter(Boolean);
}

/**
 * Spaces and signs don't count: "+39 055 12" has 7 digits and passes, "055-12" has 5 and doesn't.
 */
const hasEnoughPhoneDigits = (phone: string) => phone.replace(/\D/g, '').length >= 6;

function guestPhoneProblem(phone: string): string | undefined {
  if (!phone.trim())
    return 'Lascia un numero di telefono: la struttura ti chiama per confermare la prenotazione.';
  return hasEnoughPhoneDigits(phone)
    ? undefined
    : 'Questo numero sembra incompleto: controllalo, serve alla struttura per chiamarti e confermare la prenotazione.';
}

/** Returns the error messages by field. */
export const guestProblems = (guest: { name: string; email: string; phone: string }) => ({
  name: !guest.name.trim() && 'Scrivi il tuo nome e cognome.',
  email: !isEmailAddress(guest.email) && 'Inserisci un indirizzo email valido (nome@dominio.it).',
  phone: guestPhoneProblem(guest.phone),
});

/** Returns what the link that led here has already chosen. Its dates only count together, and from today on. */
export function hotelPresetFromQuery(read: (key: string) => string | undefined, today: string) {
  // The pattern has to match before the comparisons mean anything, since text order equals date
  // order only at this fixed width. Check-in and check-out on the same day give no stay.
  const [checkin = '', checkout = ''] = [read('checkin'), read('checkout')];
  const isStay =
    [checkin, checkout].every((day) => /^\d{4}-\d\d-\d\d$/.test(day)) &&
    today <= checkin &&
    checkin < checkout;
  // A missing key becomes NaN and fails the test below, as do "1.5" and "-3". An id of 0 is
  // refused too, because useRoomSearch uses 0 for no selected room.
  const id = Number(read('roomTypeId'));
  return {
    roomTypeId: Number.isInteger(id) && id > 0 ? id : undefined,
    dates: isStay ? { checkin, checkout } : undefined,
  };
}
