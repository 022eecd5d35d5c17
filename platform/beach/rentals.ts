/*
 * Keeps a venue's umbrella rentals: staff list them, add one after a check for clashes, cancel
 * one, or open a customer's page that sums up rentals and beach orders. The list and the
 * customer's page share `listRentals`, which works out the state and the days left from the
 * current day. Cancelling only sets a flag, so the rental stays in both. Days are compared as
 * strings, so they must keep a form in which text order is date order.
 */
import type { BeachRental } from '../../src/beach/beachModel';
import { customerAccounts } from '../customer/customers';
import { DAY } from '../kit/clock';
import { atLeast, calendarDay, filledText, integer, readAll, text } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { cardOf } from '../marketing/loyalty';
import { rentalDuring, reservationDuring } from './availability';
import { beachOrders, beachRentals, beachStaff, beachUmbrellas, type StoredRental } from './beach';
import { describeOrder } from './orders';

/**
 * Today isn't counted: from the 10th to the 12th gives 2, and the last day itself gives 0.
 */
export const daysLeft = (today: string, lastDay: string) =>
  Math.round((Date.parse(lastDay) - Date.parse(today)) / DAY);

function listRentals(
  venue: Venue,
  today: string,
  test: (rental: Stored<StoredRental>) => boolean,
): BeachRental[] {
  // The stored flag is taken out of the reply, and `status` and `active` carry it instead.
  // `daysRemaining` is null, not 0, for a cancelled rental and outside the rented period, because
  // 0 means that today is the last day.
  return beachRentals(venue)
    .where(test)
    .toReversed()
    .map(({ cancelled, ...rental }) => ({
      ...rental,
      umbrellaNumber: beachUmbrellas(venue).get(rental.umbrellaId).number,
      status: cancelled ? 'CANCELLED' : 'ACTIVE',
      active: !cancelled,
      daysRemaining:
        cancelled || today < rental.startDate || rental.endDate < today
          ? null
          : daysLeft(today, rental.endDate),
    }));
}

const fields = {
  umbrellaId: integer,
  renterName: filledText,
  renterEmail: text,
  renterPhone: text,
  startDate: calendarDay,
  endDate: calendarDay,
  priceCents: atLeast(0, integer),
  notes: text,
};

export function rent(platform: Platform, venue: Venue, body: unknown) {
  const rental = readAll(body, fields);
  const { umbrellaId, startDate, endDate } = rental;
  const { number } = beachUmbrellas(venue).get(umbrellaId);
  // Equal days pass, so a rental can last a single day.
  if (startDate > endDate) refuse(400, 'Il noleggio finisce prima di cominciare.');
  // A reservation is looked up only if no rental is found. The name goes into the refusal, so that
  // staff know whose umbrella it is.
  const holder =
    rentalDuring(venue, umbrellaId, startDate, endDate)?.renterName ??
    reservationDuring(venue, umbrellaId, startDate, endDate)?.guestName;
  if (holder) refuse(409, `In quei giorni l'ombrellone ${number} è già di ${holder}.`);
  // Only the typed address is put in lower case, so an account matches if its own email is stored
  // that way. Without a match the rental is kept with a null `customerUserId`, and `customerCard`
  // can't find it.
  const customer = customerAccounts(platform).find(({ email }) => email === rental.renterEmail.toLowerCase());
  return {
    id: beachRentals(venue).add({ ...rental, cancelled: false, customerUserId: customer?.id ?? null }).id,
  };
}

function customerCard(platform: Platform, venue: Venue, id: number) {
  const rentals = listRentals(venue, platform.clock.today(), ({ customerUserId }) => customerUserId === id);
  // Cancelled rentals are enough to count as a customer here, but orders alone are not.
  if (rentals.length === 0) refuse(404, 'Questa persona non è un cliente della spiaggia.');
  const orders = beachOrders(venue).where(({ customerUserId }) => customerUserId === id);
  // Cancelled rentals and orders stay in the lists but don't count as spent. An active rental of
  // 30000 cents, a cancelled one of 5000 and an order of 1200 give 31200.
  const amounts = [
    ...rentals.filter(({ active }) => active).map(({ priceCents }) => priceCents ?? 0),
    ...orders.filter(({ status }) => status !== 'ANNULLATO').map(({ totalCents }) => totalCents),
  ];
  const { email } = customerAccounts(platform).get(id);
  return {
    name: rentals[0]?.renterName,
    email,
    totalSpentCents: amounts.reduce((sum, cents) => sum + cents, 0),
    loyaltyPoints: cardOf(platform, venue, email)?.currentPoints ?? null,
    rentals,
    orders: orders.toReversed().map((order) => describeOrder(venue, order)),
  };
}

export function rentalRoutes(server: Server): void {
  const PATH = '/api/beach/rentals';
  server.get(PATH, beachStaff, ({ platform, venue, query }) =>
    listRentals(
      venue,
      platform.clock.today(),
      ({ umbrellaId }) => !query.umbrellaId || umbrellaId === Number(query.umbrellaId),
    ),
  );
  server.post(PATH, beachStaff, ({ platform, venue, body }) => rent(platform, venue, body));
  server.delete(
    `${PATH}/:id`,
    beachStaff,
    ({ venue, id }) => void beachRentals(venue).change(id, { cancelled: true }),
  );
  server.get('/api/beach/customers/:id', beachStaff, ({ platform, venue, id }) =>
    customerCard(platform, venue, id),
  );
}
