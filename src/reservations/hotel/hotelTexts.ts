/*
 * Turns counts, totals and stay dates into the Italian texts that the room booking screens share;
 * the check-in and check-out times are fixed here.
 */
import { displayEuroCents } from '../../core/text/money';
import { pluralize } from '../../core/text/values';
import { formatStayDate } from '../booking/bookingDays';
import type { StayDates } from './roomBookingModel';

export const adultsText = (count: number) => pluralize(count, 'adulto', 'adulti');
export const nightsText = (count: number) => pluralize(count, 'notte', 'notti');
/**
 * Empty for a single night, where the total equals the nightly price.
 */
export const nightsSuffix = (count: number) => (count > 1 ? ` (${count} notti)` : '');

/**
 * Only undefined counts as unknown. A total of 0 is shown as an amount.
 */
export const totalOrOnRequest = (cents: number | undefined) =>
  cents === undefined ? 'Totale su richiesta' : displayEuroCents(cents);

export const stayRows = ({ checkin, checkout }: StayDates) => ({
  'Check-in': `${formatStayDate(checkin)}, ore\u00a014:00`,
  'Check-out': `${formatStayDate(checkout)}, ore\u00a011:00`,
});
