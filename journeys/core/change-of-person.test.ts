/*
 * Checks that nothing of one person's session is left for the next person in the same browser.
 * Both tests look with traces at the visible text and at the values in the browser's storage, so a
 * leftover in a saved cache fails them too. The first test is one chain of logout, second sign-in
 * and offline reload, and each step starts from what the previous one left behind.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { DESK, signIn } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

/** Returns the texts on the page and in the browser's storage that match this pattern. */
const traces = (page: Page, of: RegExp) =>
  page.evaluate((source) => {
    // The whole page is one text and each stored value is another, so a name on the page and in
    // one saved value gives a length of 2.
    const texts = [document.body.innerText, ...Object.values(localStorage), ...Object.values(sessionStorage)];
    return texts.filter((text) => new RegExp(source).test(text));
  }, of.source);

const dashboard = (page: Page) => page.getByRole('heading', { name: 'Panoramica del locale' }).waitFor();

test('the next person to sign in sees nothing of the previous venue, even offline', async () => {
  const page = await orvetta.openAs('titolare@osteria.example');
  await dashboard(page);
  // The name is on the page, and a second after the last answer also in the saved cache.
  await expect.poll(() => traces(page, /Osteria del Porto/)).toHaveLength(2);

  await page.getByRole('button', { name: 'Logout' }).click();
  await page.getByLabel('Email').waitFor();
  await expect.poll(() => traces(page, /osteria/i)).toEqual([]);

  await signIn(page, 'titolare@belvedere.example');
  await dashboard(page);
  await expect.poll(() => traces(page, /Hotel Belvedere/)).toHaveLength(2);
  expect(await traces(page, /osteria/i)).toEqual([]);

  // With the API cut off, whatever the reloaded page shows of a venue could only come from the
  // browser itself.
  await page.route('**/api/**', (request) => request.abort());
  await page.reload();
  await page.getByLabel('Email').waitFor();
  expect(await traces(page, /osteria/i)).toEqual([]);
});

test("after an expired session, the next person to sign in doesn't see the old conversation", async () => {
  const conversation = { restaurantId: 1, messages: [{ role: 'user', content: 'Quanto pago il cuoco?' }] };
  const page = await orvetta.open('/admin/login', DESK, {
    'brisko.aiChat.session': JSON.stringify(conversation),
  });
  await signIn(page, 'cucina@osteria.example');
  await page.getByRole('button', { name: 'Logout' }).waitFor();
  expect(await traces(page, /pago il cuoco/)).toEqual([]);
});
