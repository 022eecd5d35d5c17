/*
 * Keeps each venue's settings for table bookings and serves them to staff. A change is read from
 * the request and checked before it is stored, and the answer is then built from the stored
 * record, with the kind of booking link worked out on the way.
 */
import {
  DEFAULT_RESERVATION_CONFIG,
  validateReservationSlots,
  type ReservationConfig,
} from '../../src/reservations/settings/reservationConfig';
import { isExternalSiteHref, validateSiteCtaHref } from '../../src/site/siteLinks';
import { atLeast, between, flag, integer, oneOf, read, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { venueRecord, type Venue } from '../kit/store';
import { staff } from '../venue/staff';

/** The venue's settings for table bookings. The editor of the website's theme changes the same `bookingCtaHref`. */
export const reservationConfig = venueRecord<Required<Omit<ReservationConfig, 'bookingCtaExternal'>>>(
  'reservationConfig',
  {
    ...DEFAULT_RESERVATION_CONFIG,
    reservationOccupancyMinutes: 120,
    allowOnsitePayment: true,
    prepayEnabled: false,
    prepayDiscountPercent: 0,
    prepayDepositPerGuestCents: 0,
    bookingCtaHref: null,
  },
);

/**
 * `bookingCtaExternal` is worked out on each read and not stored, so it can't contradict the link,
 * whoever changed that.
 */
function describeConfig(venue: Venue): ReservationConfig {
  const config = reservationConfig(venue).get();
  return { ...config, bookingCtaExternal: isExternalSiteHref(config.bookingCtaHref) };
}

/** An empty text removes the link, null keeps it. */
function customLink(value: unknown, name: string): string | null | undefined {
  if (value === null) return undefined;
  const link = text(value, name).trim();
  // An empty link skips the validation, leaves `problem` empty and ends as null. A text of three
  // spaces is trimmed first and takes the same path.
  const problem = link && validateSiteCtaHref(link);
  return problem ? refuse(400, problem) : link || null;
}

/**
 * Turns a request body into settings or refuses it. The limit of 50 percent means that a
 * prepayment costs at least half the menu price.
 */
export function readConfig(body: unknown) {
  const config = {
    ...readAll(body, {
      mode: oneOf('DISABLED', 'WHATSAPP', 'BOOKING_PAGE'),
      whatsappNumber: text,
      pageEnabled: flag,
      slotDurationMinutes: integer,
    }),
    ...read(body, {
      reservationOccupancyMinutes: integer,
      allowOnsitePayment: flag,
      prepayEnabled: flag,
      prepayDiscountPercent: between(0, 50, integer),
      prepayDepositPerGuestCents: atLeast(0, integer),
      bookingCtaHref: customLink,
    }),
  };
  // A refusal here comes before `change` runs, so the stored settings stay as they were.
  const problem = validateReservationSlots(config);
  return problem ? refuse(400, problem) : config;
}

export function reservationConfigRoutes(server: Server): void {
  const PATH = '/api/reservation-config';
  const maySetUp = staff('RESERVATIONS', 'SITE_BUILDER', 'RESTAURANT_SETTINGS');

  server.get(PATH, maySetUp, ({ venue }) => describeConfig(venue));
  server.put(PATH, maySetUp, ({ venue, body }) => {
    reservationConfig(venue).change(readConfig(body));
    return describeConfig(venue);
  });
}
