import { pushDevices } from '../admin/push';
import { beachOrders, beachRentals, beachReservations } from '../beach/beach';
import { fiscalReceipts } from '../cassa/fiscal';
import { payments } from '../cassa/payments';
import { hotelStays } from '../hotel/stayRecords';
import { sameEmail } from '../kit/passwordCheck';
import type { Platform } from '../kit/platform';
import { closeSessions } from '../kit/sessions';
import type { Stored, Venue } from '../kit/store';
import { events } from '../marketing/eventRecords';
import { detachCard, loyaltyCards } from '../marketing/loyalty';
import { advances } from '../reservations/advances';
import { reservations } from '../reservations/reservations';
import { orders } from '../service/orders';
import { venueOf } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { customerAccounts, type CustomerAccount } from './customers';

/** Deletes accounts. Venues keep bookings, orders and points, but without the name, email address and phone number. */

type Account = Stored<CustomerAccount>;

/** Replaces the name, because a rented umbrella without one would look available. Bookings aren't cancelled. */
const NOBODY = 'Account eliminato';

function forgetAt(venue: Venue, { id, email }: Account): void {
  const isThisCustomer = (customerId: number | null | undefined, address: string | null | undefined) =>
    customerId === id || sameEmail(address ?? '', email);
  const nobody = { guestName: NOBODY, guestEmail: null, guestPhone: null };
  const booked = { RESERVATION: new Set<number>(), BEACH: new Set<number>(), HOTEL: new Set<number>() };

  for (const row of reservations(venue).where((one) => isThisCustomer(one.customerUserId, one.guestEmail))) {
    reservations(venue).change(row.id, { ...nobody, customerUserId: null });
    booked.RESERVATION.add(row.id);
  }
  for (const row of beachReservations(venue).where((one) =>
    isThisCustomer(one.customerUserId, one.guestEmail),
  )) {
    beachReservations(venue).change(row.id, { ...nobody, customerUserId: null });
    booked.BEACH.add(row.id);
  }
  for (const row of hotelStays(venue).where((one) => isThisCustomer(one.customerId, one.guestEmail))) {
    hotelStays(venue).change(row.id, { ...nobody, customerId: null });
    booked.HOTEL.add(row.id);
  }
  for (const row of beachRentals(venue).where((one) => isThisCustomer(one.customerUserId, one.renterEmail)))
    beachRentals(venue).change(row.id, {
      renterName: NOBODY,
      renterEmail: '',
      renterPhone: '',
      customerUserId: null,
    });
  for (const row of beachOrders(venue).where(({ customerUserId }) => customerUserId === id))
    beachOrders(venue).change(row.id, { customerUserId: null });
  for (const card of loyaltyCards(venue).where(({ customerEmail }) => isThisCustomer(null, customerEmail)))
    detachCard(venue, card.id);

  // Guests who order without signing in only enter their address when they pay.
  const paidByCustomer = payments(venue).where(({ customerEmail }) => isThisCustomer(null, customerEmail));
  const orderedByCustomer = new Set(paidByCustomer.flatMap(({ orderIds }) => orderIds));
  const taken = orders(venue).where(
    (one) => one.customerId === id || (one.orderType !== 'TABLE' && orderedByCustomer.has(one.id)),
  );
  for (const row of taken)
    orders(venue).change(row.id, {
      customerId: null,
      customerName: '',
      customerPhone: null,
      // It contains the customer's home address.
      customerNotes: row.orderType === 'DELIVERY' ? null : undefined,
    });
  // The notes of takeaway payments contain the customer's name.
  const isFetched = new Set(taken.map((order) => order.id));
  for (const row of payments(venue).all()) {
    if (row.orderIds.some((orderId) => isFetched.has(orderId)))
      payments(venue).change(row.id, { notes: null });
    if (isThisCustomer(null, row.customerEmail)) payments(venue).change(row.id, { customerEmail: null });
  }
  // Venues keep the receipts, but not the email address to which they were sent.
  for (const row of fiscalReceipts(venue).where(({ customerEmail }) => isThisCustomer(null, customerEmail)))
    fiscalReceipts(venue).change(row.id, { customerEmail: null });
  const paidAhead = advances(venue).where(
    ({ kind, bookingId, customerEmail }) =>
      booked[kind].has(bookingId) || isThisCustomer(null, customerEmail),
  );
  for (const row of paidAhead) {
    // Remove the name from "Ombrellone 7 · Mario Rossi", as the cash desk sees it.
    const unnamed = { customerEmail: null, notes: row.notes?.replace(/ · [^·]*$/, '') ?? null };
    advances(venue).change(row.id, unnamed);
    if (row.paymentId !== null) payments(venue).change(row.paymentId, unnamed);
  }
}

/** Runs before every request, so that nobody sees an account or its traces after the deletion date. */
export function eraseDueAccounts(platform: Platform): void {
  const now = platform.clock.now().getTime();
  for (const account of customerAccounts(platform).where(({ deletesAt }) => (deletesAt ?? Infinity) <= now)) {
    for (const { id } of restaurants(platform).all()) forgetAt(venueOf(platform, id), account);
    for (const { id, attending, liking } of events(platform).all())
      events(platform).change(id, {
        attending: attending.filter((one) => one !== account.id),
        liking: liking.filter((one) => one !== account.id),
      });
    closeSessions(platform, 'customer', account.id);
    pushDevices(platform).removeWhere(
      ({ kind, accountId }) => kind === 'customer' && accountId === account.id,
    );
    customerAccounts(platform).remove(account.id);
  }
}
