/*
 * Checks what is left after an account or a whole venue has been deleted. The tests run against
 * one started platform and move its clock forward instead of waiting. They share that clock and
 * the demo records, so the second test starts 31 days later than the first and uses an account
 * that the first leaves in place.
 */
import { afterAll, expect, test } from 'vitest';
import { DAY } from '../kit/clock';
import { events, participations } from '../marketing/eventRecords';
import { startPlatform } from '../start';
import { guestCalls, staffCalls } from '../testing/staffCalls';
import { staffAccounts } from './staff';

const running = await startPlatform({ port: 0, pages: 'dist', demoPassword: 'orvetta-demo' });
afterAll(() => running.stop());
const { platform } = running;
const call = await guestCalls(running);
const accountOf = (email: string) => staffAccounts(platform).find((account) => account.email === email);

/**
 * Goes through both steps of a deletion and returns the status of the second. The token has to be
 * read before confirming, because confirming mails the date to the same address.
 */
async function confirmDeletion(email: string): Promise<number> {
  await (
    await staffCalls(running, email)
  )('POST', '/api/gdpr/delete', { reason: null });
  const token = new URL(platform.mail.lastTo(email)?.link ?? '').searchParams.get('token');
  return (await call('POST', '/api/gdpr/delete/confirm', { token })).status;
}

test('the account of a removed member is deleted after 30 days, even if nobody opens the team page', async () => {
  const email = 'sala@osteria.example';
  const owner = await staffCalls(running, 'titolare@osteria.example');
  await owner('DELETE', `/api/restaurant/rbac/staff/${accountOf(email)?.id}/account`);
  platform.clock.advance(31 * DAY);
  await call('GET', '/api/public/events');
  expect(accountOf(email)).toBeUndefined();
});

test('a deleted venue has no events, and takes part in none', async () => {
  const email = 'titolare@osteria.example';
  // Read before the deletion, since the account can't be found afterwards.
  const venueId = accountOf(email)?.venueId;
  const [event] = events(platform).all();
  // Makes the venue the organiser of an event, so that deleting the venue has to remove that
  // event.
  events(platform).change(event!.id, { organiserId: venueId });
  await confirmDeletion(email);
  platform.clock.advance(31 * DAY);
  expect((await call('GET', `/api/public/events/${event?.slug}`)).status).toBe(404);
  expect(participations(platform).where((row) => row.venueId === venueId)).toEqual([]);
});
