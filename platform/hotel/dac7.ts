/*
 * Puts together a host's yearly rental figures for DAC7 and stores the registration number that
 * goes with them. The figures themselves aren't stored: `describeDac7` works them out from the
 * stays, the fees and the tax data at each request. A stay that is corrected later therefore
 * changes the result at once.
 */
import { MAX_REGISTRATION_NUMBER_LENGTH, type HotelDac7Data } from '../../src/hotel/taxes/taxModel';
import { roomFeesCents } from '../cassa/report';
import { orNull, readAll, textUpTo } from '../kit/fields';
import type { Platform } from '../kit/platform';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { postalAddress } from '../venue/geography';
import { owner } from '../venue/staff';
import { hostTaxData } from '../venue/taxData';
import { restaurants } from '../venue/venues';
import { dayOf, hotelStays, isOpen, nightsOf } from './stayRecords';

/** Returns the year to report. Each year is reported in the following January. */
function reportedYear(today: string): number {
  // Reads year and month from a date that starts with them, as in 2031-01-20. That day gives 2030,
  // while 2031-02-01 gives 2031, the year still running.
  const year = Number(today.slice(0, 4));
  return today.slice(5, 7) === '01' ? year - 1 : year;
}

/** Only reports stays that were booked on the venue's own website and ended in that year. */
function describeDac7(platform: Platform, venue: Venue): HotelDac7Data {
  const restaurant = restaurants(platform).get(venue.id);
  const { vatNumber, taxCode, taxSubjectType } = restaurant;
  const declared = hostTaxData(venue).get();
  const today = platform.clock.today();
  const year = reportedYear(today);
  // The check-out date decides the year. A stay from 30 December to 2 January counts with all its
  // nights in the new year.
  const ended = hotelStays(venue).where(
    ({ status, checkoutAt }) => status === 'CHECKED_OUT' && checkoutAt.startsWith(`${year}-`),
  );
  // The other ended stays are still counted, as excluded: of ten with seven from the site, three
  // are excluded.
  const reported = ended.filter(({ origin }) => origin === 'SITE');
  // The venue's own tax code and subject type come first, and the declared ones fill in when these
  // are empty. Fees cover the whole calendar year. Open stays are counted if their check-out day
  // is before today, whatever the year, because they are missing from the totals until they are
  // checked out.
  return {
    vatNumber,
    taxCode: taxCode || declared.taxCode,
    address: restaurant.address && postalAddress(restaurant),
    taxSubjectType: taxSubjectType || declared.taxSubjectType,
    businessRegistrationNumber: declared.businessRegistrationNumber,
    year,
    rentalsCount: reported.length,
    nightsRented: reported.reduce((sum, stay) => sum + nightsOf(stay), 0),
    grossConsiderationCents: reported.reduce((sum, stay) => sum + stay.totalAmountCents, 0),
    platformFeesCents: roomFeesCents(venue, { from: `${year}-01-01`, to: `${year}-12-31` }),
    excludedRentalsCount: ended.length - reported.length,
    openStaysCount: hotelStays(venue).where((stay) => isOpen(stay) && dayOf(stay.checkoutAt) < today).length,
  };
}

export function dac7Routes(server: Server): void {
  server.get('/api/hotel/dac7', owner, ({ platform, venue }) => describeDac7(platform, venue));
  server.put('/api/hotel/dac7', owner, ({ platform, venue, body }) => {
    // Saved before the description is built, so the answer already contains the new number. Null
    // clears it.
    hostTaxData(venue).change(
      readAll(body, { businessRegistrationNumber: orNull(textUpTo(MAX_REGISTRATION_NUMBER_LENGTH)) }),
    );
    return describeDac7(platform, venue);
  });
}
