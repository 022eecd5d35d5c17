/*
 * Puts the app in poor surroundings and checks that guests and staff can carry on: no browser
 * storage, a hotspot that answers in the server's place, no connection, or a record that can't be
 * shown. Failures are set up in the browser, through routes, an init script or offline mode, and
 * then lifted to see that the app recovers. Where waiting matters, the page's clock is moved by
 * hand.
 */
import { expect, test } from 'vitest';
import { orders } from '../../platform/service/orders';
import { addTables } from '../../platform/service/tables';
import { venueOf } from '../../platform/venue/staff';
import { addToCart, confirmPin, openPinDialog } from '../support/guest';
import { DESK, PHONE, signIn } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';
const HOTSPOT = { contentType: 'text/html', body: '<!doctype html><h1>Wi-Fi del porto</h1>' };
const FRAMES = [
  { frame: 'web', size: DESK },
  { frame: 'phone', size: PHONE },
];

/**
 * Runs inside the page, so it can't use anything from this file. The getters throw as soon as the
 * property is read, before any method of the storage is called.
 */
function blockStorage(): void {
  for (const name of ['localStorage', 'sessionStorage']) {
    Object.defineProperty(window, name, {
      get() {
        throw new DOMException('denied', 'SecurityError');
      },
    });
  }
}

async function openWithoutStorage(path: string, size = DESK) {
  // Starts on a text file of the same origin, so the script is registered before the app loads.
  const page = await orvetta.open('/robots.txt', size);
  await page.addInitScript(blockStorage);
  await page.goto(orvetta.origin + path);
  return page;
}

test("a guest can order without browser storage, and a hotspot's login page is not taken for a confirmation", async () => {
  const osteria = venueOf(orvetta.platform, 1);
  // A new table has no orders yet, so the count at the end covers this guest alone.
  const { tableNumber, qrToken } = addTables(osteria, [2])[0]!;
  const page = await openWithoutStorage(`/r/osteria-del-porto/order?t=${tableNumber}&qr=${qrToken}`, PHONE);
  await addToCart(page, 'Insalata di mare');
  await openPinDialog(page);

  // The login page comes with a success status, so the app has to look at the content too. `times:
  // 1` lets the second attempt through to the server.
  await page.route('**/api/public/*/orders', (route) => route.fulfill(HOTSPOT), { times: 1 });
  await confirmPin(page);
  await page.getByRole('dialog').getByRole('alert').waitFor();
  expect(await page.getByText('Ordine inviato!').count()).toBe(0);

  await confirmPin(page);
  await page.getByText('Ordine inviato!').waitFor();
  expect(orders(osteria).where((order) => order.tableNumber === tableNumber)).toHaveLength(1);
});

test('a guest who arrives without a connection gets the menu as soon as it is back', async () => {
  const { tableNumber, qrToken } = addTables(venueOf(orvetta.platform, 1), [2])[0]!;
  const page = await orvetta.open('/robots.txt', PHONE);
  // Must come before the app loads, so that the app's timers run on this clock.
  await page.clock.install();
  await page.route('**/api/**', (request) => request.abort());
  await page.goto(`${orvetta.origin}/r/osteria-del-porto/order?t=${tableNumber}&qr=${qrToken}`);
  const failure = page.getByText('Errore nel caricamento del menu');
  await expect
    .poll(async () => {
      // Each round moves the page one second on, so the app's own waiting passes quickly until the
      // error shows.
      await page.clock.runFor(1_000);
      return failure.count();
    })
    .toBe(1);

  await page.unroute('**/api/**');
  // Nothing is reloaded or pressed: within 15 seconds of page time the app must have tried again.
  await page.clock.runFor(15_000);
  await page.getByRole('article', { name: 'Insalata di mare' }).waitFor();
});

test('staff can sign in without browser storage', async () => {
  const page = await openWithoutStorage('/admin/dishes');
  await page.getByLabel('Email').waitFor();
  await signIn(page, OWNER);
  await page.getByText('Insalata di mare').first().waitFor();
  expect(page.url()).toContain('/admin/dishes');
});

test.each(FRAMES)('an invalid record breaks one page, until it is fixed ($frame)', async ({ size }) => {
  const page = await orvetta.openAs(OWNER, '/admin/categories', size);
  await page.getByRole('navigation').first().waitFor();
  await page.route('**/api/tables', async (route) => {
    const tables: object[] = await (await route.fetch()).json();
    // The answer is valid JSON, but the table number is an object, which the page can't show as a
    // number.
    await route.fulfill({ json: tables.map((table) => ({ ...table, tableNumber: { odd: true } })) });
  });
  await page.goto(`${orvetta.origin}/#/admin/tables`);
  const failure = page.getByRole('alert').filter({ hasText: 'Non riesco a mostrare questa pagina.' });
  await failure.waitFor();
  // The menu must survive, so the staff can still go to other pages.
  expect(await page.getByRole('navigation').first().isVisible()).toBe(true);

  await page.unroute('**/api/tables');
  await failure.getByRole('button', { name: 'Riprova' }).click();
  // `attached` also accepts text that is in the document but not visible.
  await page.getByText('Tavolo 12').first().waitFor({ state: 'attached' });
});

test.each(FRAMES)('outdated orders are marked until the network is back ($frame)', async ({ size }) => {
  const page = await orvetta.openAs(OWNER, '/admin/orders', size);
  await page.getByRole('article').first().waitFor();
  const stale = page.getByRole('alert').filter({ hasText: 'Non riesco ad aggiornare' });

  await page.clock.install();
  await page.context().setOffline(true);
  // Skips two minutes, so that the orders on screen count as old.
  await page.clock.fastForward('02:00');
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange', { bubbles: true })));
  await stale.waitFor();
  // Old orders stay readable next to the warning.
  expect(await page.getByRole('article').count()).toBeGreaterThan(0);

  await page.context().setOffline(false);
  await stale.waitFor({ state: 'detached' });
});
