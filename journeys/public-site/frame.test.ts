/*
 * Checks what surrounds the content of the public pages: menus, metadata in the head, the cookie
 * banner and the weight of the scripts. `headOf` and `staffScriptsOf` run inside the page, so they
 * see its state after the app has changed it.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';
import { scriptBytesOf } from '../support/weight';

const orvetta = useOrvetta();

const headOf = (page: Page) =>
  page.evaluate(() => ({
    canonical: document.querySelector('link[rel="canonical"]')?.getAttribute('href'),
    structuredData: document.querySelector('script[data-id="page-meta"]') !== null,
  }));

/** Returns the loaded scripts that contain API calls for staff. */
const staffScriptsOf = (page: Page) =>
  page.evaluate(async () => {
    // Lists the scripts loaded up to this moment, so call it after the steps that might load more.
    const scripts = performance.getEntriesByType('resource').filter(({ name }) => name.endsWith('.js'));
    const texts = await Promise.all(scripts.map(async ({ name }) => (await fetch(name)).text()));
    // `Promise.all` keeps the order, so the text at an index belongs to the script at the same
    // index.
    return scripts
      .map(({ name }) => name)
      .filter((_, index) => /\/api\/(restaurant|orders|site|hotel\/rooms)\b/.test(texts[index] ?? ''));
  });

test('the menus can be used with the keyboard, and each page has its own metadata', async () => {
  const page = await orvetta.open('/cerca-ristoranti');
  await page.getByRole('button', { name: 'Scopri' }).focus();
  await page.getByRole('menuitem', { name: /Cerca lidi/ }).press('Enter');
  await expect.poll(() => page.title()).toBe('Cerca stabilimenti balneari | Orvetta');
  expect(await headOf(page)).toEqual({
    canonical: 'https://www.orvetta.example/cerca-lidi',
    structuredData: false,
  });

  // This moves within the app, so the old page's canonical address has to be replaced, not just
  // set once on loading.
  await page.getByRole('banner').getByRole('link', { name: 'Accedi' }).click();
  await expect
    .poll(() => headOf(page))
    .toEqual({ canonical: 'https://www.orvetta.example/', structuredData: true });
});

test('on a phone, a link closes the menu, even if it leads to the current page', async () => {
  const page = await orvetta.open('/trova-hotel-roma', PHONE);
  const link = page.getByRole('banner').getByRole('link', { name: 'Cerca hotel' });
  await page.getByRole('button', { name: 'Menu' }).click();
  await link.click();
  await link.waitFor({ state: 'hidden' });
  await page.getByRole('heading', { name: 'Trova il tuo Hotel' }).waitFor();
  // Open the menu again, because the link above has closed it. This time Escape must do so.
  await page.getByRole('button', { name: 'Menu' }).click();
  await link.waitFor();
  await page.keyboard.press('Escape');
  await link.waitFor({ state: 'hidden' });
  expect(await staffScriptsOf(page), 'a public page loads no staff code').toEqual([]);

  for (const width of [390, 800, 1024, 1280]) {
    await page.setViewportSize({ width, height: 800 });
    // Content that is too wide would make this larger than the window and let the page scroll
    // sideways.
    await expect.poll(() => page.evaluate(() => document.documentElement.scrollWidth)).toBe(width);
  }
});

test('the cookie banner appears for any spelling of the address, and leaves the whole menu usable', async () => {
  const page = await orvetta.open('/Faq', { ...PHONE, viewport: { width: 375, height: 667 } });
  await page.getByRole('button', { name: 'Rifiuta' }).waitFor();
  await page.getByRole('button', { name: 'Menu', exact: true }).click();
  // The banner is still unanswered on this small screen. The click would fail if it covered the
  // link.
  await page.getByRole('banner').getByRole('link', { name: 'Accedi' }).click();
  await expect.poll(() => page.url()).toContain('#/admin/login');
});

test.each(['/cerca-ristoranti', '/cerca-hotel', '/privacy', '/comande-digitali', '/blog'])(
  '%s loads at most 180 KB of scripts',
  async (path) => {
    expect(await scriptBytesOf(orvetta, orvetta.origin + path)).toBeLessThanOrEqual(180_000);
  },
);
