import {
  basePriceCents,
  mainUnit,
  type BillingUnit,
  type GuestAgeBand,
  type RatePeriod,
} from '../../src/hotel/hotelModel';
import type { HotelStay } from '../../src/hotel/stays/staysModel';
import { HOUR } from '../kit/clock';
import type { Stored, Venue } from '../kit/store';
import { guestAgeBands, ratePeriods, type StoredRoomType } from './house';
import { dayAfter, dayOf, nightsOf } from './stayRecords';

type RoomType = Stored<StoredRoomType>;
type Period = Pick<HotelStay, 'checkinAt' | 'checkoutAt'>;

export interface BandGuests {
  band: Stored<GuestAgeBand>;
  count: number;
}

const sum = (amounts: number[]) => amounts.reduce((total, cents) => total + cents, 0);

type Season = Stored<RatePeriod>;

/** Returns the price in a season. If it has no daily or hourly price of its own, the room type's price applies. */
function priceIn(season: Season | undefined, type: RoomType, unit: BillingUnit): number {
  const prices = {
    nightlyPriceCents: (season ?? type).nightlyPriceCents,
    dailyPriceCents: season?.dailyPriceCents ?? type.dailyPriceCents,
    hourlyPriceCents: season?.hourlyPriceCents ?? type.hourlyPriceCents,
  };
  // A room type that is sold by the day may have no price per night.
  return basePriceCents(prices, unit) || basePriceCents(prices, mainUnit(type));
}

function priceOn(venue: Venue, type: RoomType, unit: BillingUnit, day: string): number {
  const season = ratePeriods(venue).find(
    ({ roomTypeId, startDate, endDate }) => roomTypeId === type.id && startDate <= day && day <= endDate,
  );
  return priceIn(season, type, unit);
}

/** Returns the lowest price from today on, for offers "da …". */
export function lowestPriceCents(venue: Venue, type: RoomType, unit: BillingUnit, today: string): number {
  const coming = ratePeriods(venue).where(
    ({ roomTypeId, endDate }) => roomTypeId === type.id && today <= endDate,
  );
  return Math.min(...[undefined, ...coming].map((season) => priceIn(season, type, unit)));
}

/** Returns the price of each night, which depends on its season. */
const nightPrices = (venue: Venue, type: RoomType, unit: BillingUnit, period: Period) =>
  Array.from({ length: Math.max(1, nightsOf(period)) }, (_, later) =>
    priceOn(venue, type, unit, dayAfter(dayOf(period.checkinAt), later)),
  );

function supplementCents({ band, count }: BandGuests, nightCents: number): number {
  const each = {
    INCLUDED: 0,
    PERCENT: Math.round((nightCents * band.priceValue) / 100),
    FIXED: band.priceValue,
  };
  return each[band.pricingMode] * Math.max(0, count - band.freeQuantity);
}

export function quoteStay(
  venue: Venue,
  type: RoomType,
  unit: BillingUnit,
  period: Period,
  guests: BandGuests[],
) {
  const nights = nightPrices(venue, type, unit, period);
  const roomTotalCents = sum(nights);
  const guestSupplementCents = sum(
    nights.flatMap((cents) => guests.map((some) => supplementCents(some, cents))),
  );
  return { roomTotalCents, guestSupplementCents, totalCents: roomTotalCents + guestSupplementCents };
}

/** Returns the average price per night, because an offer can only show one price for several seasons. */
export function averagePriceCents(venue: Venue, type: RoomType, unit: BillingUnit, period: Period): number {
  const nights = nightPrices(venue, type, unit, period);
  return Math.round(sum(nights) / nights.length);
}

/**
 * Returns the price at reception. The ages of children aren't known there, so it consists of the room and the
 * supplements for adults. Started hours count in full. If a hotel that sells nights has no hourly price, a few hours
 * cost one night, not one each.
 */
export function deskPriceCents(
  venue: Venue,
  type: RoomType,
  unit: BillingUnit,
  period: Period,
  adults: number,
): number {
  const isByHour = unit === 'HOURLY' && (type.hourlyPriceCents || mainUnit(type) === 'HOURLY');
  const band = guestAgeBands(venue).find(({ maxAge }) => maxAge === null);
  if (!isByHour)
    return quoteStay(venue, type, unit, period, band ? [{ band, count: adults }] : []).totalCents;
  const hours = Math.ceil((Date.parse(`${period.checkoutAt}Z`) - Date.parse(`${period.checkinAt}Z`)) / HOUR);
  return hours * priceOn(venue, type, unit, dayOf(period.checkinAt));
}
