import type { Orvetta } from './orvetta';

/** Reads that screens can do without: a venue may never have saved such a record, so there are defaults. */
const SIDE_READS = [
  'badges',
  'beach/booking/config',
  'beach/loyalty/config',
  'dish-modifiers/ordering',
  'dishes/vat-notice',
  'gdpr/status',
  'hotel/payment-config',
  'inventory/vat-notice',
  'mobile-app/android/latest',
  'notifications/active',
  'notifications/dismissed',
  'public/*/beach/booking-info',
  'public/*/beach/layout',
  'public/*/info',
  'public/analytics-config',
  'public/faqs',
  'public/restaurants/*/hotel/guest-age-bands',
  'public/restaurants/*/hotel/payment-options',
  'restaurant/consents',
  'tables/guest-finished',
  'tables/null-capacity-count',
];
const PATHS = new RegExp(`^/api/(${SIDE_READS.join('|').replaceAll('*', '[^/]+')})$`);

/** Until the test ends, the server answers all of them with this status. */
export const withoutSideReads = ({ platform }: Orvetta, status: 404 | 204) =>
  platform.disturbances.plan('GET', PATHS, { status, times: Infinity });
