/*
 * Reads the in-app guide as owners of different venues, at a desk and on a phone. What the guide
 * shows depends on two answers, the guide's text and the venue's record, and the tests make these
 * fail or hold them back to see what the page shows meanwhile. At the desk, links scroll within
 * one long page; on the phone, an article opens in a dialog that has its own place in the
 * browser's history.
 */
import { expect, test } from 'vitest';
import { PHONE } from '../support/orvetta';
import { holdRequests } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';

test("links within the guide scroll to their target, and others lead to the app's pages", async () => {
  // With this error in place of the guide's text, the page falls back on its local copy and says
  // so.
  orvetta.platform.disturbances.plan('GET', '/api/guide', { status: 500, body: {} });
  const page = await orvetta.openAs(OWNER, '/admin/guide');
  await page.getByText('mostro la copia locale').waitFor();
  await page.getByText(/^10 aree · 47 guide/).waitFor();
  await page.getByText('8 guide sono nascoste').waitFor();

  await page
    .getByRole('navigation', { name: 'Indice' })
    .getByRole('link', { name: 'Tavoli e QR code' })
    .click();
  // Scrolling may take a moment, so the distance is polled. It is measured from the top of the
  // window, and `abs` also rejects a target that was scrolled far past.
  await expect
    .poll(() => page.locator('#tavoli').evaluate((part) => Math.abs(part.getBoundingClientRect().top)))
    .toBeLessThan(200);
  await page.locator('#gruppo-locale').getByRole('link', { name: 'Indice' }).click();
  await expect
    .poll(() => page.locator('#indice').evaluate((part) => Math.abs(part.getBoundingClientRect().top)))
    .toBeLessThan(200);
  // The link sits in a collapsed section and can't be clicked until that is expanded.
  await page.locator('#listino summary').click();
  await page.locator('#listino').getByRole('link', { name: '/admin/site/languages' }).click();
  await expect.poll(() => page.url()).toContain('/admin/site/languages');
});

test('the guide waits for the type of venue, and the phone keeps expanded sections open', async () => {
  // Opening an image signs the owner in without starting the app, so the route below is in place
  // before the app first asks for the venue.
  const desk = await orvetta.openAs('titolare@belvedere.example', '/icon.svg');
  await desk.route(/api\/restaurant\/me$/, (route) => route.fulfill({ status: 500 }));
  await desk.goto(`${orvetta.origin}/admin/guide`);
  await desk.getByText('Non riusciamo a leggere quali servizi ha il tuo locale').waitFor();
  expect(await desk.getByText('che non hai dichiarato').count(), 'the venue has declared its hotel').toBe(0);
  // Removes the error, so that the request held next gets a real answer once it is released.
  await desk.unrouteAll();

  const releaseDesk = await holdRequests(desk, /api\/restaurant\/me$/);
  await desk.reload();
  await desk.getByText('Caricamento manuale…').waitFor();
  expect(await desk.getByRole('article').count()).toBe(0);
  releaseDesk();
  await desk.getByText(/^11 aree · 52 guide/).waitFor();

  const phone = await orvetta.openAs(OWNER, '/icon.svg', PHONE);
  const releasePhone = await holdRequests(phone, /api\/restaurant\/me$/);
  await phone.goto(`${orvetta.origin}/admin/guide#sito-rooms-page`);
  const sheet = phone.getByRole('dialog');
  // Expanded while the venue's record is still held back. The external links appear after the
  // release, which shows that the article was drawn again; the section must have stayed open
  // through that.
  await sheet.locator('summary').click();
  releasePhone();
  await sheet.locator('a[target="_blank"]').first().waitFor();
  expect(await sheet.locator('details').getAttribute('open')).toBe('');
});

test('on the phone, an article is found by its words, and its links open other articles', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/guide', PHONE);
  await page.getByLabel('Cerca nella guida').fill('LISTINO');
  await page.getByRole('button', { name: /^Listino \(voci menu\)/ }).click();
  const sheet = page.getByRole('dialog');
  await sheet.locator('summary').click();
  await sheet.getByRole('link', { name: 'Categorie e sottocategorie' }).click();
  // The same dialog changes its article, so a single read could still find the old heading.
  await expect
    .poll(() => sheet.getByRole('heading', { level: 2 }).innerText())
    .toBe('Categorie e sottocategorie');
});

test("an article opened by its address leads back to the guide, and reflects the venue's payment status", async () => {
  const page = await orvetta.openAs(OWNER, '/admin/guide#scontrino', PHONE);
  const sheet = page.getByRole('dialog', { name: 'Scontrino elettronico' });
  await sheet.getByText('Attiva scontrino elettronico').waitFor();
  // This hint is shown until the venue's record is loaded.
  await sheet.getByText('Non farlo adesso').waitFor({ state: 'detached' });
  // An index of 1 means that an entry lies beneath the article, although its address was opened
  // directly. Going back therefore closes the dialog and leaves the guide on screen.
  await expect.poll(() => page.evaluate(() => history.state.idx)).toBe(1);
  await page.goBack();
  await sheet.waitFor({ state: 'detached' });
  await page.getByLabel('Cerca nella guida').waitFor();

  const closed = await orvetta.openAs('titolare@lido.example', '/admin/guide#scontrino', PHONE);
  await closed.getByRole('dialog').getByText('Non farlo adesso').waitFor();
});
