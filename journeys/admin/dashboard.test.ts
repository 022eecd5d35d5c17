/*
 * Checks the owner's dashboard against records that the tests write themselves: today's sales, the
 * Google checklist, the notices and the downloads. Tests about figures call startTheDay first and
 * then sell, so that the sums on the page follow from the amounts in the test alone. Failures come
 * from planned disturbances or from a held request, and the platform's clock is moved instead of
 * waiting a month.
 */
import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { DAY } from '../../platform/kit/clock';
import { openPayment, payments } from '../../platform/cassa/payments';
import { orders } from '../../platform/service/orders';
import { venueOf } from '../../platform/venue/staff';
import { signIn } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';

const osteria = () => venueOf(orvetta.platform, 1);

/** Removes all orders and payments, so that today's figures start at zero. */
function startTheDay(): void {
  // Both kinds of record go, because each sale leaves an order and a payment.
  orders(osteria()).removeWhere(() => true);
  payments(osteria()).removeWhere(() => true);
}

/**
 * Adds a paid order and its settled payment at the same moment. The order's total is in euros and
 * the payment's in cents, so 48.5 becomes 4850.
 */
function sell(total: number): void {
  // The time comes from the platform's clock, which a test may have moved, so the sale counts for
  // the platform's own today.
  const now = orvetta.platform.clock.now().toISOString();
  const { id } = orders(osteria()).add({
    tableNumber: 4,
    status: 'PENDING',
    createdAt: now,
    items: [],
    total,
    orderType: 'TABLE',
    paymentStatus: 'PAID',
  });
  openPayment(orvetta.platform, osteria(), {
    paymentMethod: 'CASHIER',
    orderIds: [id],
    totalCents: total * 100,
    status: 'PAID',
    settledAt: now,
  });
}

/**
 * Acts as if the user had come back to the tab. The tests rely on the page loading its figures
 * again on this event, without a reload.
 */
const lookAgain = (page: Page) =>
  page.evaluate(() => document.dispatchEvent(new Event('visibilitychange', { bubbles: true })));

test("today's figures follow the orders, and are replaced by dashes if they can't be loaded", async () => {
  startTheDay();
  sell(48.5);
  const page = await orvetta.openAs(OWNER);
  const today = page.getByRole('region', { name: 'Stato del locale' });
  // The figure is rounded to whole euros: 48.50 shows as 49.
  await today.getByText('49 €').waitFor();
  await page.getByRole('link', { name: 'Ordini 1' }).waitFor();

  // The failure is planned for two requests, so that one repeated request can't hide it.
  orvetta.platform.disturbances.plan('GET', '/api/dashboard/stats', { status: 500, times: 2 });
  await lookAgain(page);
  await today.getByText('I dati di oggi non sono arrivati dal server.').waitFor();
  expect(await today.getByText('—', { exact: true }).count()).toBe(5);

  // The planned failures are used up by now, so this load succeeds: 48.50 + 100 = 148.50, shown as
  // 149.
  sell(100);
  await lookAgain(page);
  await today.getByText('149 €').waitFor();
});

test('a confirmed Google listing has to be confirmed again after a month, and a closed notice stays closed', async () => {
  const page = await orvetta.openAs(OWNER);
  const checks = page.getByRole('region', { name: 'Fatti trovare su Google' });
  const listing = checks.getByRole('listitem').filter({ hasText: 'La scheda su Google' });
  await listing.getByRole('button', { name: '✓ Fatto' }).click();
  await listing.getByRole('button', { name: 'annulla' }).waitFor();
  // Waits for the server's answer as well as the click. Otherwise the page opened below could load
  // before the closing is stored.
  await Promise.all([
    page.waitForResponse('**/dismiss'),
    page.getByRole('button', { name: 'Chiudi notifica' }).click(),
  ]);

  // 31 days are at least as long as any calendar month.
  orvetta.platform.clock.advance(31 * DAY);
  const later = await orvetta.openAs(OWNER);
  await later
    .getByRole('listitem')
    .filter({ hasText: 'La scheda su Google' })
    .getByRole('button', { name: '✓ Ricontrollato, confermo' })
    .waitFor();
  expect(await later.getByRole('button', { name: 'Chiudi notifica' }).count()).toBe(0);
});

test("the venue's QR code and the phone app can be downloaded, and a failure is reported", async () => {
  // Sign in on the page, because the link to the app needs the cookie that the login sets.
  const page = await orvetta.open('/admin/login');
  await signIn(page, OWNER);
  const save = page.getByRole('button', { name: 'Scarica QR' });
  orvetta.platform.disturbances.plan('GET', '/api/restaurant/me/qr', { status: 500 });
  await save.click();
  await page.getByText('Il codice QR non è stato creato. Riprova.').waitFor();
  // The wait starts together with the click, or a quick download could be missed. This second
  // click succeeds, as the planned failure went to the first one.
  const [code] = await Promise.all([page.waitForEvent('download'), save.click()]);
  expect(code.suggestedFilename()).toBe('qr-ristorante.png');

  await page.getByRole('heading', { name: "L'app per il telefono" }).click();
  const link = page.getByRole('link', { name: "Scarica l'app per Android" });
  const [app] = await Promise.all([page.waitForEvent('download'), link.click()]);
  const bytes = await readFile(await app.path());
  // The page shows the file's SHA-256 digest, and it must match the bytes that were really
  // downloaded.
  await page.getByText(createHash('sha256').update(bytes).digest('hex')).waitFor();

  // This request comes from the test and not from the page, so it carries no session cookie and is
  // refused.
  const stranger = await fetch(`${orvetta.origin}/api/mobile-app/android/download`);
  expect(stranger.status).toBe(403);
});

test('the dashboard never shows the figures of an earlier visit as current ones', async () => {
  startTheDay();
  sell(777);
  const page = await orvetta.openAs(OWNER);
  await page.getByText('777 €').waitFor();
  await page.goto(`${orvetta.origin}/#/admin/app`);
  // The old figure must be gone before going back, or the checks below could find it on a page
  // that hasn't changed yet.
  await page.getByText('777 €').waitFor({ state: 'detached' });

  let release!: () => void;
  const released = new Promise<void>((resolve) => (release = resolve));
  // Holds back the answer until release is called, which keeps the page in its loading state for
  // as long as the test needs to look at it.
  await page.route('**/api/dashboard/stats', (route) =>
    released.then(() => route.fulfill({ status: 500, json: {} })),
  );
  await page.goBack();
  await page.getByText('Caricamento statistiche…').waitFor();
  // Checked while the request still hangs, and once more after it has failed. The pattern takes
  // the euro sign on either side, with any kind of space.
  expect(await page.getByText(/777\s€|€777/).count()).toBe(0);
  release();
  await page.getByText('Impossibile caricare le statistiche.').waitFor();
  expect(await page.getByText(/777\s€|€777/).count()).toBe(0);
});
