/*
 * Keeps two records for each venue, the payment rules of the hotel and its CIN, and serves each
 * through a GET and a PUT route. A PUT reads the body before it changes the record, so a refused
 * field leaves the stored values as they were.
 */
import { MAX_CIN_LENGTH, tidyPaymentConfig } from '../../src/hotel/settings/hotelSettingsModel';
import { flag, orNull, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { venueRecord } from '../kit/store';
import { staff } from '../venue/staff';
import { cents } from './house';

export const hotelPaymentConfig = venueRecord('hotelPaymentConfig', tidyPaymentConfig(null));
export const hotelCin = venueRecord<{ cin: string | null }>('hotelCin', { cin: null });

/**
 * The no-show fee may be null, while the amount per room must be a number of cents.
 */
const paymentFields = { caparraPerRoomCents: cents, allowOnsitePayment: flag, noShowFeeCents: orNull(cents) };

/** Ignores spaces and dashes. An empty text means that there is no code. */
function cin(value: unknown, name: string): string | null {
  const code = text(value, name).replace(/[\s-]/g, '').toUpperCase();
  // The length counts after the separators are gone: "it 012-ab" has become IT012AB, seven
  // characters.
  if (code.length > MAX_CIN_LENGTH || /[^A-Z0-9]/.test(code))
    refuse(400, 'Il CIN è fatto solo di lettere e cifre.');
  return code || null;
}

export function hotelSettingsRoutes(server: Server): void {
  const maySetPayments = staff('HOTEL_ROOMS', 'HOTEL_BOOKING', 'RESTAURANT_SETTINGS');
  server.get('/api/hotel/payment-config', maySetPayments, ({ venue }) => hotelPaymentConfig(venue).get());
  server.put('/api/hotel/payment-config', maySetPayments, ({ venue, body }) =>
    hotelPaymentConfig(venue).change(readAll(body, paymentFields)),
  );

  const maySetCin = staff('RESTAURANT_SETTINGS');
  server.get('/api/hotel/cin', maySetCin, ({ venue }) => hotelCin(venue).get());
  server.put('/api/hotel/cin', maySetCin, ({ venue, body }) =>
    hotelCin(venue).change(readAll(body, { cin })),
  );
}
