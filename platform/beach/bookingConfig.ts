/*
 * Keeps each venue's settings for booking umbrellas, and lets staff read and change them. The
 * offer for the marketplace reads the same record.
 */
import { tidyBeachBookingConfig } from '../../src/beach/beachBookingConfig';
import { atLeast, flag, integer, readAll } from '../kit/fields';
import type { Server } from '../kit/server';
import { venueRecord } from '../kit/store';
import { staff } from '../venue/staff';

export const beachBookingConfig = venueRecord('beachBookingConfig', tidyBeachBookingConfig(null));

/**
 * The deposit is in whole cents. 0 means no deposit, since beachOfferOf asks for one only above 0.
 */
const fields = {
  bookingEnabled: flag,
  caparraPerUmbrellaDayCents: atLeast(0, integer),
  allowOnsitePayment: flag,
};

export function beachBookingConfigRoutes(server: Server): void {
  const PATH = '/api/beach/booking/config';
  const maySetUp = staff('BEACH', 'RESTAURANT_SETTINGS');
  server.get(PATH, maySetUp, ({ venue }) => beachBookingConfig(venue).get());
  server.put(PATH, maySetUp, ({ venue, body }) => beachBookingConfig(venue).change(readAll(body, fields)));
}
