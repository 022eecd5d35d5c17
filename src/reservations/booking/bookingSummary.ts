import { sessionStore } from '../../core/browserStorage';
import { isRecord, isText } from '../../core/text/json';
import type { PaidBookingRef } from './advancePayment';

/**
 * The summary of a booking, as shown on the screen. It is stored while the guest is on the payment page, because guests
 * take a photo of the confirmation, which must say what they have booked.
 */
export type BookingSummaryRows = Record<string, string>;

const KEY = 'bookingSummary';

const nameOf = ({ bookingKind, bookingId }: PaidBookingRef) => `${bookingKind}:${bookingId}`;

const isRows = (value: unknown): value is BookingSummaryRows =>
  isRecord(value) && Object.values(value).every(isText);

const isKept = (value: unknown): value is { of: string; rows: BookingSummaryRows } =>
  isRecord(value) && isText(value.of) && isRows(value.rows);

export const keepBookingSummary = (booking: PaidBookingRef, rows: BookingSummaryRows) =>
  sessionStore.writeJson(KEY, { of: nameOf(booking), rows });

export function readBookingSummary(booking: PaidBookingRef | undefined): BookingSummaryRows | undefined {
  const kept = sessionStore.readJson(KEY, isKept);
  return booking && kept?.of === nameOf(booking) ? kept.rows : undefined;
}
