/*
 * Reads what a guest needs for booking a table, sends the reservation, and serves the link that
 * confirms it. The reads are query options whose keys hold all their inputs, so a change of venue,
 * event, date or number of guests gets its own cache entry. They share the BOOKING_READ settings.
 * The sending and the link calls are plain functions without a cache.
 */
import { queryOptions, skipToken } from '@tanstack/react-query';
import { sendAsNobody } from '../../core/http/answers';
import { postRecord, readList, readRecord } from '../../core/http/apiClient';
import { dropNulls } from '../../core/http/dropNulls';
import { tidyEvent } from '../../customer/events/eventsModel';
import type { PublicMenuCategory } from '../../ordering/publicVenueModel';
import type { Deposit } from '../booking/advancePayment';
import { BOOKING_READ, restaurantPath } from '../booking/bookingPaymentApi';
import { eventBookingInfo, type ConfirmedReservation, type tableReservationBody } from './tableBookingModel';

/** The venue, and the event that the booking is for, if any. */
export interface BookingPlace {
  slug: string;
  eventId: number | undefined;
}

/**
 * Adds the event to each read about the venue. It comes after the other parameters, so none of
 * them can replace it.
 */
const readFor = <Row>({ slug, eventId }: BookingPlace, what: string, params?: object) =>
  readList<Row>(restaurantPath(slug, what), { params: { ...params, evento: eventId } });

const readEvent = async (id: number) =>
  eventBookingInfo(tidyEvent(await readRecord(`/api/public/events/by-id/${id}`)));

/**
 * Without an ID, skipToken keeps the query from running, so the hook can be called for bookings
 * without an event too.
 */
export const bookingEventQuery = (id: number | undefined) =>
  queryOptions({
    queryKey: ['table-booking', 'event', id],
    queryFn: id === undefined ? skipToken : () => readEvent(id),
    ...BOOKING_READ,
  });

export const availableDaysQuery = (place: BookingPlace, months: string[], guests: number) =>
  queryOptions({
    queryKey: ['table-booking', 'days', place, months, guests],
    // Sends one request per month, all at once, and joins the answers in the order of months.
    // Lists of 5 and 8 days give one list of 13. If one month fails, the whole query fails, so a
    // partial list can't pass for a complete one.
    queryFn: async () =>
      (
        await Promise.all(months.map((month) => readFor<string>(place, 'availability', { month, guests })))
      ).flat(),
    ...BOOKING_READ,
  });

export const availableSlotsQuery = (place: BookingPlace, date: string, guests: number) =>
  queryOptions({
    queryKey: ['table-booking', 'times', place, date, guests],
    queryFn: () => readFor<string>(place, 'available-slots', { date, guests }),
    ...BOOKING_READ,
  });

/**
 * useTableBooking also fetches this after a failed pre-order, to remove selected dishes that are
 * no longer on the menu.
 */
export const bookingMenuQuery = (place: BookingPlace) =>
  queryOptions({
    queryKey: ['table-booking', 'menu', place],
    queryFn: async () => dropNulls(await readFor<PublicMenuCategory>(place, 'menu-categories')),
    ...BOOKING_READ,
  });

export async function submitTableReservation(
  slug: string,
  body: ReturnType<typeof tableReservationBody>,
  recaptchaToken: string,
): Promise<ConfirmedReservation> {
  // The token is empty if reCAPTCHA isn't configured. The header is then left out and not sent
  // empty.
  const headers = recaptchaToken ? { 'X-Recaptcha-Token': recaptchaToken } : {};
  const answer = await postRecord<ConfirmedReservation>(restaurantPath(slug, 'reservations'), body, {
    headers,
  });
  // Falls back to the address that was sent if the answer has none, be it null, absent or empty.
  // The payment box needs it for the return address and its texts.
  return { ...answer, guestEmail: answer.guestEmail || body.guestEmail };
}

// ── Confirmation link ───────────────────────────────────────────────────────────────────────────────

export interface BookingPrepayInfo extends Omit<ConfirmedReservation, 'id'> {
  /**
   * This answer names the ID differently, which is why id is omitted above. Code that expects a
   * ConfirmedReservation must map it.
   */
  reservationId: number;
  restaurantSlug: string;
  restaurantName: string;
  /**
   * Required here, while it is optional in a ConfirmedReservation.
   */
  prepay: Deposit;
}

/** The token in the link is the only proof that is needed, so no session tokens are sent. */
const readLink = <Answer>(token: string, rest = '') =>
  sendAsNobody<Answer>('GET', `/api/public/reservations/confirm/${encodeURIComponent(token)}${rest}`);

/**
 * The answer may be null or lack a message, so callers need a text of their own.
 */
export const confirmReservation = (token: string) => readLink<{ message?: string } | null>(token);

export const fetchBookingPrepay = (token: string) => readLink<BookingPrepayInfo>(token, '/prepay');
