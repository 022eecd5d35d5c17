/*
 * Turns one hotel's slug and the guest's choices into requests for payment terms, age bands, free
 * rooms, a quote and the booking. The reads are query options whose keys hold the slug and any
 * parameters, so changed dates or guests lead to their own cache entry. The booking is a plain
 * write outside the cache.
 */
import { queryOptions, skipToken } from '@tanstack/react-query';
import { postRecord, readList, readRecord, readRecordOr } from '../../core/http/apiClient';
import { asArray } from '../../core/text/values';
import { localDateTime } from '../booking/bookingDays';
import { BOOKING_READ, restaurantPath } from '../booking/bookingPaymentApi';
import { bandGuestsParam, normalizePublicAgeBands, type BandGuests, type PublicAgeBand } from './guestBands';
import {
  roomMainBillingUnit,
  type HotelBookingResult,
  type HotelPaymentOptions,
  type HotelQuote,
  type RoomOffer,
  type StayDates,
} from './roomBookingModel';

const pathOf = (slug: string, rest: string) => restaurantPath(slug, `hotel/${rest}`);

/**
 * The offers search and the booking body both use these times, so a room is searched for exactly
 * the period that is then booked. The quote sends the plain days instead.
 */
export const stayTimes = ({ checkin, checkout }: StayDates) => ({
  checkinAt: localDateTime(checkin, '14:00'),
  checkoutAt: localDateTime(checkout, '11:00'),
});

/** The default payment terms apply to hotels that haven't set any. */
export const paymentOptionsQuery = (slug: string) =>
  queryOptions({
    queryKey: ['room-payment-options', slug],
    queryFn: () => readRecordOr<HotelPaymentOptions>(pathOf(slug, 'payment-options'), {}),
    ...BOOKING_READ,
  });

/** Without age bands, guests count as adults and children. */
export const publicAgeBandsQuery = (slug: string) =>
  queryOptions({
    queryKey: ['room-age-bands', slug],
    queryFn: async () =>
      normalizePublicAgeBands(
        asArray<PublicAgeBand>(await readRecordOr(pathOf(slug, 'guest-age-bands'), [])),
      ),
    ...BOOKING_READ,
  });

/** A new search and a refused booking refresh the offers. Moving between the steps doesn't. */
export function roomOffersQuery(slug: string, dates: StayDates, guests: BandGuests) {
  // The search sends these times as checkin and checkout, while the booking body keeps the names
  // checkinAt and checkoutAt.
  const { checkinAt: checkin, checkoutAt: checkout } = stayTimes(dates);
  const params = { checkin, checkout, guests: bandGuestsParam(guests) };
  // staleTime has to follow the spread of BOOKING_READ, otherwise a stale time set there would
  // win.
  return queryOptions({
    queryKey: ['room-offers', slug, params],
    queryFn: () => readList<RoomOffer>(pathOf(slug, 'availability'), { params }),
    ...BOOKING_READ,
    staleTime: Infinity,
  });
}

/**
 * A missing total makes the query fail, so useRoomBooking can report quoteFailed instead of
 * calculating with NaN. Number.isFinite doesn't convert, so a total sent as the text "12000" is
 * refused too.
 */
async function readQuote(slug: string, params: object): Promise<HotelQuote> {
  const quote = await readRecord<HotelQuote>(pathOf(slug, 'quote'), { params });
  if (!Number.isFinite(quote.totalCents)) throw new Error('the quote names no total');
  return quote;
}

/** Without a room, no request is sent. */
export function quoteQuery(slug: string, room: RoomOffer | undefined, dates: StayDates, guests: BandGuests) {
  // useRoomBooking passes a room only if the hotel has age bands and the guest has reached the
  // guest or payment step.
  const params = room && {
    roomTypeId: room.roomTypeId,
    ...dates,
    billingUnit: roomMainBillingUnit(room),
    guests: bandGuestsParam(guests),
  };
  return queryOptions({
    queryKey: ['room-quote', slug, params],
    queryFn: params ? () => readQuote(slug, params) : skipToken,
    ...BOOKING_READ,
  });
}

/**
 * This isn't a query because React Query may repeat a query by itself, and a repeated POST could
 * book a second room.
 */
export const bookRoom = (slug: string, body: object) =>
  postRecord<HotelBookingResult>(pathOf(slug, 'book'), body);
