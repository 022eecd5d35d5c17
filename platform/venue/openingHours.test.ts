/*
 * These tests close every weekday through the schedule route and check what guests then get from
 * the public side. Both share one running demo, so the changes one test makes stay in place for
 * the next; they work on different venues. Staff calls change the hours, guest calls read the
 * results.
 */
import { expect, test } from 'vitest';
import { CONTACTS_PAGE } from '../../src/site/contacts/contactsContent';
import { readStoredContent, writeContent } from '../../src/site/editor/contentModel';
import { WEEK_DAYS } from '../../src/venue/weekSchedule';
import { beachBookingConfig } from '../beach/bookingConfig';
import { sitePages } from '../site/site';
import { runningDemo } from '../testing/runningDemo';
import { guestCalls, staffCalls } from '../testing/staffCalls';
import { restaurants } from './venues';
import { venueOf } from './staff';

/**
 * Started once for the whole file, before the first test.
 */
const running = await runningDemo();
const guest = await guestCalls(running);

/**
 * The `!` assumes that the demo has a venue with this slug.
 */
const venueAt = (slug: string) =>
  venueOf(running.platform, restaurants(running.platform).find((venue) => venue.slug === slug)!.id);

/**
 * Replaces the whole week, signed in as the owner with this email.
 */
async function closeAllDays(email: string): Promise<void> {
  const owner = await staffCalls(running, email);
  const shifts = [{ startTime: '12:00', endTime: '15:00' }];
  // The days keep a lunch shift while `enabled` is false, so code that read the shifts without
  // checking the flag would make these tests fail.
  const week = WEEK_DAYS.map((dayOfWeek) => ({ dayOfWeek, enabled: false, shifts }));
  await owner('PUT', '/api/reservation-config/schedule', week);
}

test('a restaurant that is closed all week takes no bookings or orders, and its website says why', async () => {
  const venue = venueAt('osteria-del-porto');
  const contacts = sitePages(venue).find(({ pageType }) => pageType === 'contacts')!;
  const content = { ...readStoredContent(CONTACTS_PAGE, contacts.content), hoursNote: 'Chiusi per ferie' };
  sitePages(venue).change(contacts.id, { content: writeContent(CONTACTS_PAGE, content) });
  await closeAllDays('titolare@osteria.example');

  // Cuts the day key to its month: 2030-05-14 becomes 2030-05.
  const month = running.platform.clock.today().slice(0, 7);
  const days = `/api/public/restaurants/osteria-del-porto/availability?month=${month}&guests=2`;
  expect((await guest('GET', days)).data).toEqual([]);
  expect((await guest('GET', '/api/public/osteria-del-porto/takeaway/info')).data).toMatchObject({
    acceptingOrders: false,
    blockedReason: 'Al momento siamo chiusi.',
  });
  expect((await guest('GET', '/api/public/osteria-del-porto/takeaway/slots')).data).toEqual([]);
  const { data: place } = await guest<{ openingHours: unknown }>(
    'GET',
    '/api/public/osteria-del-porto/place',
  );
  // The place lists all seven days with no shifts, and the stored lunch shift must not leak
  // through.
  expect(place.openingHours).toEqual(WEEK_DAYS.map((dayOfWeek) => ({ dayOfWeek, shifts: [] })));
  const page = await fetch(`${running.origin}/osteria-del-porto/${contacts.slug}`);
  // `[^]*` also matches line breaks, so the note may come anywhere after the closed label, but not
  // before it.
  expect(await page.text()).toMatch(/Chiuso adesso[^]*Chiusi per ferie/);
});

test('the umbrellas of a closed beach cannot be booked', async () => {
  // Turns beach booking on first, so that the closed week is what the test is about.
  beachBookingConfig(venueAt('lido-smeraldo')).change({ bookingEnabled: true });
  await closeAllDays('titolare@lido.example');
  const today = running.platform.clock.today();
  const { data: umbrellas } = await guest<{ available: boolean }[]>(
    'GET',
    `/api/public/lido-smeraldo/beach/availability?start=${today}&end=${today}`,
  );
  // Without this check, an empty list of umbrellas would pass the next assertion and prove
  // nothing.
  expect(umbrellas.length).toBeGreaterThan(0);
  expect(umbrellas.filter(({ available }) => available)).toEqual([]);
});
