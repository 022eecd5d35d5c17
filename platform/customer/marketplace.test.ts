/*
 * Runs the public searches and the deletion of an account against a whole platform with demo data,
 * mostly through HTTP calls. All tests share that platform and leave their changes behind, so
 * their order matters: the first venue is hidden only after the tests that look for it, and the
 * clock moves forward only in the last one. Where a test needs records that guests would create,
 * it writes them straight into the venue's tables.
 */
import { afterAll, expect, test } from 'vitest';
import type { BeachSearchRow, HotelSearchRow, PlaceRow } from '../../src/customer/searchRows';
import { receiptOf, requestReceipt } from '../cassa/fiscal';
import { openPayment, payments } from '../cassa/payments';
import { hotelReviews } from '../hotel/reviews';
import { DAY } from '../kit/clock';
import type { Venue } from '../kit/store';
import { loyaltyCards } from '../marketing/loyalty';
import { askAdvance } from '../reservations/advancePayments';
import { advances } from '../reservations/advances';
import { reservations } from '../reservations/reservations';
import { orders, placeOrder } from '../service/orders';
import { startPlatform } from '../start';
import { guestCalls } from '../testing/staffCalls';
import { venueOf } from '../venue/staff';
import { restaurants } from '../venue/venues';

/**
 * Port 0 lets the operating system choose a free port.
 */
const running = await startPlatform({ port: 0, pages: 'dist', demoPassword: 'orvetta-demo' });
afterAll(() => running.stop());
const call = await guestCalls(running);
/**
 * Asks for 100 rows, the largest page that the search gives, so that paging doesn't hide a venue.
 */
const search = async <Row = PlaceRow>(kind: string, query: string) =>
  (await call<Row[]>('GET', `/api/public/${kind}/search?size=100&${query}`)).data;

test('every demo venue has a unique address', () => {
  const slugs = restaurants(running.platform)
    .all()
    .map(({ slug }) => slug);
  // A set drops repeated values, so two venues sharing an address would make it smaller than the
  // list.
  expect(new Set(slugs).size).toBe(slugs.length);
});

test.each([
  ['restaurants', 'osteria-del-porto'],
  ['hotels', 'hotel-belvedere'],
  ['beaches', 'lido-smeraldo'],
])("the alphabetical list of %s starts with the demo's complete venues", async (kind, slug) => {
  // Any of the first three places will do.
  expect((await search(kind, '')).slice(0, 3)).toContainEqual(expect.objectContaining({ slug }));
});

test('a search near a position only returns venues within the radius, nearest first', async () => {
  const found = await search('beaches', 'lat=44&lng=12.66&radiusKm=11');
  // A set keeps the order of first appearance, so this compares the towns by their nearest venue,
  // not every single row.
  expect([...new Set(found.map(({ city }) => city))]).toEqual(['Riccione', 'Cattolica', 'Rimini']);
});

test("a hotel's rating is the average of its published reviews", async () => {
  const reviews = hotelReviews(venueOf(running.platform, 2));
  // Ratings count down from 5, and only the first two reviews stay published: (5 + 4) / 2 = 4.5.
  // If the removed ones counted, the average would be lower.
  for (const [index, { id }] of reviews.all().entries())
    reviews.change(id, { ratingOverall: 5 - index, removedAt: index < 2 ? null : '2026-01-01T10:00:00Z' });
  expect(await search('hotels', 'query=Hotel Belvedere')).toMatchObject([{ rating: 4.5 }]);
});

test('venues have to match all filters', async () => {
  const hotels = await search<HotelSearchRow>(
    'hotels',
    'maxNightlyPriceCents=9000&hasRestaurant=true&amenities=WIFI,SPA',
  );
  // Without this, the loop below would pass on an empty result.
  expect(hotels.length).toBeGreaterThan(0);
  for (const hotel of hotels) {
    expect(hotel.minNightlyPriceCents).toBeLessThanOrEqual(9000);
    // The filter takes codes such as SPA, while the rows carry the labels.
    expect(hotel).toMatchObject({
      hasRestaurant: true,
      hotelAmenities: expect.arrayContaining(['Spa e benessere']),
    });
  }
  const beaches = await search<BeachSearchRow>('beaches', 'regione=20&maxDailyPriceCents=2500');
  expect(beaches.map(({ slug }) => slug)).toContain('lido-smeraldo');
});

test('the search leaves out venues that do not want to be found', async () => {
  // This stays in force for the rest of the run. The last test isn't affected, because it reaches
  // the venue by its id.
  restaurants(running.platform).change(1, { searchable: false });
  expect(await search('restaurants', 'query=osteria+del+porto')).toEqual([]);
});

test('a confirmed deletion is carried out after 30 days, and only leaves anonymous records', async () => {
  const email = 'cliente@orvetta.example';
  const [osteria, belvedere] = [1, 2].map((id) => venueOf(running.platform, id)) as [Venue, Venue];
  // The address is in capitals, so the booking is found only if the comparison ignores case. No
  // customer id is stored with it.
  const contacts = { guestName: 'Giulia Ferri', guestPhone: '333 1112223', guestEmail: email.toUpperCase() };
  const { id: bookingId } = reservations(osteria).add({
    ...contacts,
    guestsCount: 2,
    reservationDate: '2030-01-01',
    reservationTime: '20:00',
    status: 'CONFIRMED',
    createdAt: '2026-01-01T10:00:00Z',
  });
  // Ordered and booked without signing in.
  const pizza = { items: [], orderType: 'DELIVERY' as const, customerNotes: 'Dal tavolo 4, Via Roma 5' };
  // The order carries no email address. What ties it to the customer is the cash desk payment
  // below, which names both the order and the address.
  const { id: orderId } = placeOrder(running.platform, osteria, { ...pizza, customerPhone: '333 1112223' });
  const umbrella = {
    paymentMethod: 'STRIPE' as const,
    totalCents: 2000,
    notes: 'Ombrellone 7 · Giulia Ferri',
  };
  // This payment has the name in its notes, but is opened without an email address or orders. The
  // erasure reaches the notes through the advance.
  const { id: paymentId } = openPayment(running.platform, osteria, { ...umbrella, orderIds: [] });
  openPayment(running.platform, osteria, {
    paymentMethod: 'CASHIER',
    orderIds: [orderId],
    customerEmail: email,
  });
  requestReceipt(running.platform, osteria, { id: paymentId, customerEmail: email });
  const stay = { kind: 'BEACH' as const, bookingId: 0, dueCents: 2000, caparraCents: 0 };
  const { id: advanceId } = askAdvance(osteria, { ...stay, customerEmail: email, notes: umbrella.notes });
  // Creates the link that the erasure follows from the advance to the payment. Without it, the
  // payment's notes would keep the name.
  advances(osteria).change(advanceId, { paymentId });
  const card = loyaltyCards(belvedere).find(({ customerEmail }) => customerEmail === email)!;
  const login = () =>
    call<{ accessToken: string }>('POST', '/api/customer/auth/login', { email, password: 'orvetta-demo' });
  const asCustomer = await guestCalls(running, `CustomerBearer ${(await login()).data.accessToken}`);
  await asCustomer('POST', '/api/customer/me/account-deletion', { reason: null });
  // The deletion is confirmed with the token from the mailed link, as a customer would do it.
  const token = new URL(running.platform.mail.lastTo(email)?.link ?? '').searchParams.get('token');
  await call('POST', '/api/customer/account-deletion/confirm', { token });
  expect(running.platform.mail.lastTo(email)?.text).toMatch(/vengono cancellati il \d/);
  // One day before the date, the customer can still sign in and the booking still has its
  // contacts.
  running.platform.clock.advance(29 * DAY);
  expect((await login()).status).toBe(200);
  expect(reservations(osteria).get(bookingId)).toMatchObject(contacts);
  running.platform.clock.advance(DAY);
  // Any request carries out the deletion, because a venue may be the first to look.
  await call('GET', '/api/public/restaurants/search');
  const nobody = { guestName: 'Account eliminato', guestPhone: null, guestEmail: null };
  expect(reservations(osteria).get(bookingId)).toMatchObject({ ...nobody, guestsCount: 2 });
  expect(orders(osteria).get(orderId)).toMatchObject({ customerPhone: null, customerNotes: null });
  // Only the part after the last separator goes: "Ombrellone 7 · Giulia Ferri" becomes "Ombrellone
  // 7". The amount has to survive for the venue's accounts.
  expect(payments(osteria).get(paymentId)).toMatchObject({ notes: 'Ombrellone 7', totalCents: 2000 });
  expect(receiptOf(osteria, paymentId)).toMatchObject({ customerEmail: null });
  // The card outlives the account with its points, but no longer says whose it was.
  expect(loyaltyCards(belvedere).get(card.id)).toMatchObject({
    customerName: null,
    customerEmail: '',
    currentPoints: card.currentPoints,
  });
  // The same login worked a day earlier; now the account is gone.
  expect((await login()).status).toBe(401);
});
