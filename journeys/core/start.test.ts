/*
 * Checks how the app starts and how it copes when parts of its code are late or missing. Several
 * tests open the plain icon first: it has the app's origin, so storage, blocked files and
 * listeners can be prepared before any app code runs. Files are then held back or aborted by name,
 * and the tests look at what the visitor sees in the meantime and after a retry.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { demoTableAddress } from '../../platform/service/demo/diningRoom';
import { PHONE } from '../support/orvetta';
import { holdRequests, press } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta({ newWindows: true });

test('the first paint has the right colours, for guests and for staff', async () => {
  const page = await orvetta.open('/icon.svg');
  // Without script files, the colour can only come from the HTML, its inline code and the styles.
  await page.route('**/*.js', (route) => route.abort());

  /** Returns the colour scheme of the page's background before any script file has loaded. */
  async function firstPaint(
    path: string,
    colorScheme: 'dark' | 'light',
    stored: Record<string, string> = {},
  ) {
    await page.emulateMedia({ colorScheme });
    // Storage belongs to an origin, so it has to be filled from a page of the same one. The icon
    // doesn't touch it.
    await page.goto(`${orvetta.origin}/icon.svg`);
    await page.evaluate((items) => {
      localStorage.clear();
      Object.assign(localStorage, items);
    }, stored);
    await page.goto(orvetta.origin + path, { waitUntil: 'domcontentloaded' });
    const colour = await page.evaluate(() => getComputedStyle(document.body).backgroundColor);
    // Only this exact shade counts as dark, so a change of the dark background has to be made
    // here, too.
    return colour === 'rgb(24, 22, 19)' ? 'dark' : 'light';
  }

  expect(await firstPaint('/r/osteria-del-porto/order', 'dark')).toBe('dark');
  // A stored choice beats the device's setting: the device asks for dark, but "chiaro" gives
  // light.
  expect(await firstPaint('/#/cliente/cerca', 'dark', { ovt_cliente_tema: 'chiaro' })).toBe('light');
  expect(await firstPaint('/cliente/cerca', 'light', { ovt_cliente_tema: 'scuro' })).toBe('dark');
  // The guests' choice has no effect on a staff page, which has a key of its own, as the next case
  // shows.
  expect(await firstPaint('/admin/orders', 'light', { ovt_cliente_tema: 'scuro' })).toBe('light');
  expect(await firstPaint('/#/admin', 'light', { brisko_adminThemeChoice: 'dark' })).toBe('dark');
});

const heading = (page: Page, name: string) => page.getByRole('heading', { name }).waitFor();

test('a printed address keeps its path and parameters, and shows "page not found" if it is unknown', async () => {
  const page = await orvetta.open('/questa/non-esiste?t=12&qr=abc#qui');
  await heading(page, 'Pagina non trovata');
  // The path moves behind "#/", and the query and the inner "#qui" follow it unchanged.
  expect(page.url()).toBe(`${orvetta.origin}/#/questa/non-esiste?t=12&qr=abc#qui`);
});

test('a page stays until the code of the next one has loaded', async () => {
  const page = await orvetta.open('/admin/login');
  await page.getByLabel('Email').fill('titolare@osteria.example');
  const code = '**/FaqPage*.js';
  const deliver = await holdRequests(page, code);

  // The wait begins together with the change of address, because a request sent before the wait
  // would be missed.
  await Promise.all([page.waitForRequest(code), page.evaluate(() => (location.hash = '#/faq'))]);
  await page.getByRole('status', { name: 'Caricamento...' }).waitFor();
  // The old page has to stay usable next to the loading sign until deliver lets the code through.
  expect(await page.getByLabel('Email').isVisible()).toBe(true);
  deliver();
  await page.getByLabel('Email').waitFor({ state: 'detached' });
  expect(await page.getByRole('status', { name: 'Caricamento...' }).count()).toBe(0);
});

test("if the code of a section doesn't load, the app stays, and the section opens once the network is back", async () => {
  const page = await orvetta.openAs('titolare@osteria.example', '/admin/app');
  await heading(page, "Scarica l'app");
  await page.context().setOffline(true);
  // This section hasn't been opened yet, so its code still has to come over the network, which is
  // now off.
  await page.evaluate(() => (location.hash = '#/admin/categories'));
  const retry = page.getByRole('main').getByRole('button', { name: 'Riprova' });
  // The first retry happens while still offline and has to fail with a message, not take the app
  // down.
  await retry.click();
  await page.getByText('Il server non risponde ancora.').waitFor();
  expect(await page.getByRole('navigation', { name: 'Sezioni' }).isVisible()).toBe(true);

  await page.context().setOffline(false);
  await retry.click();
  await heading(page, 'Categorie e sottocategorie');
});

// The star stands for the changing part of a built file's name. Each case blocks one file that the
// start needs.
test.each(['start-*.js', 'start-*.css', 'app-*.js'])(
  "if %s doesn't load, a table's page says so and offers a retry",
  async (file) => {
    const page = await orvetta.open('/icon.svg', PHONE);
    await page.route(`**/assets/${file}`, (route) => route.abort());
    await page.goto(demoTableAddress(orvetta.platform));
    await page.getByRole('alert').getByText('Questa pagina non si è caricata.').waitFor();

    // The block must be lifted before the retry, which would otherwise fail in the same way.
    await page.unrouteAll();
    await press(page, 'Riprova');
    await expect.poll(() => page.locator('#root').getByRole('article').count()).toBeGreaterThan(0);
  },
);

test('a page survives a second preload of its first script, which Firefox reports as an error', async () => {
  const page = await orvetta.open('/admin/login');
  await page.getByLabel('Email').waitFor();
  await page.evaluate(() => {
    const { src } = document.querySelector<HTMLScriptElement>('script[src*="/start-"]')!;
    const preload = Object.assign(document.createElement('link'), { rel: 'modulepreload', href: src });
    document.head.append(preload);
    // The error is sent by hand, so that this case can be tested in a browser that doesn't report
    // it.
    preload.dispatchEvent(new Event('error'));
  });
  expect(await page.getByLabel('Email').isVisible()).toBe(true);
});

test('the built page runs under its own content security policy, which blocks foreign scripts', async () => {
  const page = await orvetta.open('/icon.svg');
  const complaints: string[] = [];
  // Both listeners must be in place before the page opens, because a breach of the policy during
  // the start is reported only once.
  page.on('console', (line) => line.type() === 'error' && complaints.push(line.text()));
  page.on('pageerror', (error) => complaints.push(error.message));
  await page.goto(`${orvetta.origin}/questa/non-esiste`);
  await heading(page, 'Pagina non trovata');
  expect(complaints).toEqual([]);

  await page.evaluate(() => {
    const script = document.createElement('script');
    script.textContent = 'window.foreign = true';
    // An inline script runs at the moment it is added, so the check below needs no waiting. The
    // console message arrives separately and is polled.
    document.head.append(script);
  });
  expect(await page.evaluate(() => 'foreign' in window)).toBe(false);
  await expect.poll(() => complaints.join()).toContain('Content Security Policy');
});
