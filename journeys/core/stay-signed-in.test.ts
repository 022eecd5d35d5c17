/*
 * Checks that a session survives pauses, a second tab, a lost network and server errors, and that
 * an expired one leads back to the same page. openAtWork signs in on a page with a movable clock,
 * and comeBackLater then ages the access token and makes the page visible again. The platform's
 * clock and the pages' clocks have to agree, so the pages take their time from the platform. The
 * calls noted by listen show what a page did to recover.
 */
import type { BrowserContextOptions, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { MINUTE } from '../../platform/kit/clock';
import { sessions } from '../../platform/kit/sessions';
import { PHONE, signIn } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';

/** Records the pages' API calls from now on, as "200 GET /api/badges". */
function listen(...pages: Page[]): string[] {
  const log: string[] = [];
  for (const page of pages) {
    // Only answered requests are noted, so a call made offline leaves no line.
    page.on('response', (answer) => {
      const { pathname } = new URL(answer.url());
      // The query is left out, so that tests can compare whole lines.
      if (pathname.startsWith('/api/'))
        log.push(`${answer.status()} ${answer.request().method()} ${pathname}`);
    });
  }
  return log;
}

/** Signs in on a page whose clock can be moved, so that it notices how long it was in the background. */
async function openAtWork(options?: BrowserContextOptions): Promise<Page> {
  const page = await orvetta.open('/admin/login', options);
  await page.clock.install();
  await signIn(page, OWNER);
  // Phones open another page after the sign-in.
  const isHome = options
    ? page.getByRole('button', { name: 'Altro' })
    : page.getByText('Panoramica del locale');
  await isHome.waitFor();
  return page;
}

/** Returns to the tabs after their access token has expired, which makes them refresh their data. */
async function comeBackLater(...pages: Page[]): Promise<void> {
  // The platform must move first, because the next line copies its time into the pages.
  orvetta.platform.clock.advance(16 * MINUTE);
  // This changes the time without firing timers. What wakes the page is the event below.
  await Promise.all(pages.map((page) => page.clock.setSystemTime(orvetta.platform.clock.now())));
  const show = () => document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
  await Promise.all(pages.map((page) => page.evaluate(show)));
}

test('a page that was left alone refreshes its data with a single renewal of the session', async () => {
  const page = await openAtWork();
  // Listening starts after the sign-in, so its calls don't count as part of the refresh.
  const log = listen(page);
  await comeBackLater(page);
  const read = ['200 GET /api/auth/me', '200 GET /api/restaurant/me'];
  // Other calls and any order are allowed here. The next check is the strict one: several reads
  // find the token expired, but they must share one renewal.
  await expect.poll(() => log).toEqual(expect.arrayContaining(read));
  expect(log.filter((line) => line.endsWith('/api/auth/refresh'))).toHaveLength(1);
});

test('two tabs that become visible at the same moment both stay signed in', async () => {
  const left = await openAtWork();
  // A page in the same context shares cookies and storage with the first, as two tabs of one
  // browser do.
  const right = await left.context().newPage();
  await right.clock.install();
  await right.goto(left.url());
  await right.getByRole('heading', { name: 'Panoramica del locale' }).waitFor();

  // Each tab has its own log, because in a shared one the success of one tab would hide the
  // failure of the other.
  const logs = [listen(left), listen(right)];
  await comeBackLater(left, right);
  for (const log of logs) await expect.poll(() => log).toContain('200 GET /api/restaurant/me');
  for (const page of [left, right]) expect(page.url()).toBe(`${orvetta.origin}/#/admin`);
});

test('when the session has expired, the login leads back to the same page', async () => {
  const page = await openAtWork();
  await page.evaluate(() => (window.location.hash = '#/admin?from=2026-09-01'));
  // With the sessions gone from the platform, a renewal can't succeed either, and only a new
  // sign-in helps.
  sessions(orvetta.platform).removeWhere(() => true);
  // This fails if a pending read was refused first, because the page is then already leaving for the login.
  await comeBackLater(page).catch(() => undefined);
  await page.getByText('La tua sessione è scaduta').waitFor();
  await signIn(page, OWNER);
  await page.getByRole('heading', { name: 'Panoramica del locale' }).waitFor();
  expect(page.url()).toContain('#/admin?from=2026-09-01');
});

test('without a network, nobody is signed out and typed text is kept', async () => {
  const page = await openAtWork(PHONE);
  await page.getByRole('button', { name: 'Altro' }).click();
  const search = page.getByLabel('Cerca una sezione');
  await search.fill('magaz');

  const log = listen(page);
  await page.context().setOffline(true);
  // The token expires while there is no network, so the renewal fails. That must not be taken for
  // a refused session.
  await comeBackLater(page);
  await page.getByText('Sei offline').waitFor();
  await page.context().setOffline(false);
  // Another 16 minutes pass, and this time the renewal gets through.
  await comeBackLater(page);
  await expect.poll(() => log).toContain('200 GET /api/restaurant/me');
  expect(await search.inputValue()).toBe('magaz');
});

// Each case brings its own trigger: the browser's "online" event, or a minute on the page's clock,
// in which a waiting timer can fire.
test.each([
  ['the network returns', (page: Page) => page.evaluate(() => window.dispatchEvent(new Event('online')))],
  ['the server has recovered', (page: Page) => page.clock.fastForward(MINUTE)],
])('if the session check fails at the start, the app recovers when %s', async (_case, recover) => {
  const page = await orvetta.openAs(OWNER, '/admin/tables');
  await page.getByRole('navigation', { name: 'Sezioni' }).waitFor();
  // The clock must be installed before the reload, so that the timers of the reloaded app run on
  // it.
  await page.clock.install();
  await page.route('**/api/auth/me', (route) => route.fulfill({ status: 500, json: {} }));
  await page.reload();
  await page.getByRole('status').getByText('Non riesco a raggiungere il server.').waitFor();
  // The check has to work again before the trigger, or the app would only meet the same error once
  // more.
  await page.unroute('**/api/auth/me');
  await recover(page);
  await expect.poll(() => new URL(page.url()).hash).toBe('#/admin/tables');
});
