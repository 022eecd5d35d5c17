/*
 * Chooses where a guest is sent to book. The first match wins: the venue's external page, then the
 * booking page, then WhatsApp, else null.
 */
import type { VenueBookingLink } from '../../src/customer/place/clientePlace';
import { isExternalSiteHref } from '../../src/site/siteLinks';
import type { Venue } from '../kit/store';
import { takesTableBookings } from './availability';
import { reservationConfig } from './reservationConfig';

/** Returns where "Prenota" leads. `hasOtherBookings` is true if guests can book rooms or umbrellas. */
export function bookingLinkOf(venue: Venue, hasOtherBookings: boolean): VenueBookingLink | null {
  const { mode, whatsappNumber, bookingCtaHref } = reservationConfig(venue).get();
  if (isExternalSiteHref(bookingCtaHref)) return { kind: 'EXTERNAL', href: bookingCtaHref };
  if (hasOtherBookings || takesTableBookings(venue)) return { kind: 'PAGE' };
  // `wa.me` takes digits only: "+39 333 555" becomes "39333555". A number without digits gives no
  // link.
  const digits = whatsappNumber.replace(/\D/g, '');
  return mode === 'WHATSAPP' && digits ? { kind: 'WHATSAPP', href: `https://wa.me/${digits}` } : null;
}
