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

/** A season without a price of its own for the day or the hour leaves the type's in force. */
function priceIn(season: Season | undefined, type: RoomType, unit: BillingUnit): number {
  const prices = {
    nightlyPriceCents: (season ?? type).nightlyPriceCents,
    dailyPriceCents: season?.dailyPriceCents ?? type.dailyPriceCents,
    hourlyPriceCents: season?.hourlyPriceCents ?? type.hourlyPriceCents,
  };
  // A type that is sold by the day may have no price for a night.
  return basePriceCents(prices, unit) || basePriceCents(prices, mainUnit(type));
}

function priceOn(venue: Venue, type: RoomType, unit: BillingUnit, day: string): number {
  const season = ratePeriods(venue).find(
    ({ roomTypeId, startDate, endDate }) => roomTypeId === type.id && startDate <= day && day <= endDate,
  );
  return priceIn(season, type, unit);
}

/** What "da" promises: the least that is asked from today on. */
export function lowestPriceCents(venue: Venue, type: RoomType, unit: BillingUnit, today: string): number {
  const coming = ratePeriods(venue).where(
    ({ roomTypeId, endDate }) => roomTypeId === type.id && today <= endDate,
  );
  return Math.min(...[undefined, ...coming].map((season) => priceIn(season, type, unit)));
}

/** Each night has the price of its own season. */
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

/** The one price that an offer can name for nights of several seasons. */
export function averagePriceCents(venue: Venue, type: RoomType, unit: BillingUnit, period: Period): number {
  const nights = nightPrices(venue, type, unit, period);
  return Math.round(sum(nights) / nights.length);
}

/**
 * Reception knows no children's ages, so it charges the room and what the adults pay for themselves. An hour that has
 * begun counts; where the hour has no price in a hotel that sells nights, a few of them cost one night, not one each.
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
