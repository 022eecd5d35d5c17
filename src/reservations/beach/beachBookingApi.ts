/*
 * Reads a beach club's payment terms, layout and free umbrellas, and sends the booking. The reads
 * share the same options and the start of their keys, and the layout and the umbrellas are tidied
 * before they reach the cache.
 */
import { queryOptions } from '@tanstack/react-query';
import { tidyLayout } from '../../beach/beachModel';
import { postRecord, readList, readRecord, readRecordOr } from '../../core/http/apiClient';
import { publicPath } from '../../ordering/publicPaths';
import { BOOKING_READ } from '../booking/bookingPaymentApi';
import { normalizeBeachUmbrellas, type BeachBookingInfo } from './beachBookingModel';

/** The default payment terms apply to clubs that haven't set any. */
export const beachBookingInfoQuery = (slug: string) =>
  queryOptions({
    queryKey: ['beach-booking', slug, 'info'],
    queryFn: () => readRecordOr<BeachBookingInfo>(publicPath(slug, 'beach/booking-info'), {}),
    ...BOOKING_READ,
  });

export const publicBeachLayoutQuery = (slug: string) =>
  queryOptions({
    queryKey: ['beach-booking', slug, 'layout'],
    queryFn: async () => tidyLayout(await readRecord(publicPath(slug, 'beach/layout'))),
    ...BOOKING_READ,
  });

/**
 * An umbrella counts as free unless the server says otherwise, and a missing price becomes 0.
 */
export const readUmbrellas = async (slug: string, period: { start: string; end: string }) =>
  normalizeBeachUmbrellas(await readList(publicPath(slug, 'beach/availability'), { params: period }));

export const freeUmbrellasQuery = (slug: string, period: { start: string; end: string }) =>
  queryOptions({
    queryKey: ['beach-booking', slug, 'umbrellas', period],
    // The period is part of the key, so the umbrellas of one period are never shown for another.
    queryFn: () => readUmbrellas(slug, period),
    ...BOOKING_READ,
  });

interface BeachBookingBody {
  umbrellaId: number;
  reservationDate: string;
  endDate: string;
  guestName: string;
  guestPhone: string;
  guestEmail: string;
  lettiniRequested: number;
  payFull: boolean;
}

/**
 * A payment needs both the ID and the token. The status PENDING_PAYMENT leads to the payment, any
 * other to a plain request.
 */
export interface BookedUmbrella {
  id?: number;
  status: string;
  prepayToken?: string | null;
}

export const submitBeachBooking = (slug: string, body: BeachBookingBody) =>
  postRecord<BookedUmbrella>(publicPath(slug, 'beach/reservations'), body);
