/*
 * Checks how visitors search for places, open one and come back, also when answers are slow, lost
 * or refused. Most checks read the headings in the results region through cards, which stand for
 * the places in their order. Requests are held, aborted or made to fail at chosen moments, so that
 * the order of events is fixed and doesn't depend on the machine's speed. The last tests look at
 * the time before the app's code has arrived, when places are already on the page and can be
 * tapped.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { declaredOffer } from '../../platform/customer/listings';
import { reviewSettings } from '../../platform/ordering/guestFeedback';
import { venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { MOVED, PHONE } from '../support/orvetta';
import { holdRequests } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta({ newWindows: true });
const RESTAURANTS = '/api/public/restaurants/search';

const cards = (page: Page) => page.getByRole('region', { name: 'Risultati' }).getByRole('heading');
const card = (page: Page, name: string) => cards(page).filter({ hasText: name });
/**
 * Each town is listed once, so twenty cards from the same town give a single entry.
 */
const cities = async (page: Page) => [...new Set(await page.locator('.bk-card h2 + p').allTextContents())];

/**
 * This adds up how far the page's content has jumped. "buffered" also brings in the jumps from
 * before the observer existed, and the frame with the timeout gives it time to deliver them before
 * the sum is returned.
 */
const SHIFTS = `new Promise((resolve) => {
  let sum = 0;
  new PerformanceObserver((list) => list.getEntries().forEach(({ value }) => (sum += value)))
    .observe({ type: 'layout-shift', buffered: true });
  requestAnimationFrame(() => setTimeout(() => resolve(sum)));
})`;

test('a new visitor sees places at once, loads more, opens one, and returns to the same position in the list', async () => {
  const page = await orvetta.open('/', PHONE);
  await cards(page).first().waitFor();
  // Late answers can move the page as well, so the jumps are measured after the network has gone
  // quiet.
  await page.waitForLoadState('networkidle');
  expect(await page.evaluate(SHIFTS), MOVED).toBeLessThan(0.05);
  const firstPage = await cards(page).allTextContents();
  // toSorted returns a copy, so the names are compared with their own Italian order and not with
  // themselves.
  expect(firstPage).toEqual(firstPage.toSorted(new Intl.Collator('it').compare));

  await page.getByRole('button', { name: 'Filtri' }).click();
  await page.getByRole('button', { name: 'Paghi dal telefono' }).click();
  await page.getByRole('button', { name: 'Filtri (1)' }).click();
  // The old cards can remain for a while after the filter is set, so wait until the names differ
  // before counting on them.
  await expect.poll(() => cards(page).allTextContents(), { timeout: 20_000 }).not.toEqual(firstPage);
  // Reaching the twentieth card loads the next twenty. The fortieth shows that they have arrived.
  await cards(page).nth(19).scrollIntoViewIfNeeded();
  await cards(page).nth(39).waitFor();
  // Names and address are kept now, because the list must come back with both parts, the filter
  // and the same order.
  const names = await cards(page).allTextContents();
  const address = page.url();

  await cards(page).nth(4).click();
  await page.getByRole('heading', { level: 1, name: names[4] }).waitFor();
  // The second click of the pair must not go back one step further, out of the list.
  await page.getByRole('button', { name: '← Torna ai risultati' }).dblclick();
  await page.getByRole('button', { name: 'Filtri (1)' }).waitFor();
  // Both are compared in one poll, because the address can be right before the cards are back.
  await expect.poll(async () => [page.url(), await cards(page).allTextContents()]).toEqual([address, names]);
  await expect
    .poll(async () => (await cards(page).nth(4).boundingBox())?.y)
    .toBeLessThan(PHONE.viewport.height);

  await cards(page).nth(4).click();
  await page.getByRole('heading', { level: 1, name: names[4] }).waitFor();
  // The link in the navigation has to lead to the filtered search as well, not to an empty one.
  await page.getByRole('link', { name: 'Cerca' }).click();
  await page.waitForURL(address);
});

test.each([
  ['Forlì', 'Enter'],
  ['forli', 'Tab'],
])('typing "%s" and pressing %s finds the town and its places', async (typed, key) => {
  const page = await orvetta.open('/cliente/cerca?utm=mail', PHONE);
  // The keys are sent one by one, as in real typing, so the field has to cope with each unfinished
  // word.
  await page.getByLabel('Dove').pressSequentially(typed);
  await page.getByLabel('Dove').press(key);
  await expect.poll(() => cities(page)).toEqual(['Forlì']);
  // A parameter that the search doesn't know must survive its changes to the address.
  expect(page.url()).toContain('utm=mail');

  // Forlì is not in Sardinia, so choosing this region has to clear the town.
  await page.getByLabel('Regione').selectOption('Sardegna');
  await expect.poll(() => page.getByLabel('Dove').inputValue()).toBe('');
  // Now the town is part of the name. It finds nothing in Sardinia, but the typed text must stay,
  // so that the search succeeds once the region is lifted.
  await page.getByLabel('Come si chiama').pressSequentially(`pizzeria ${typed}`);
  await page.getByText('Prova a cambiare città').waitFor();
  expect(await page.getByLabel('Come si chiama').inputValue()).toBe(`pizzeria ${typed}`);
  await page.getByLabel('Regione').selectOption('Tutta Italia');
  await expect.poll(() => cities(page)).toEqual(['Forlì']);
});

test('a failed search is never shown as "nothing found", and a failed next page keeps the list', async () => {
  const { disturbances } = orvetta.platform;
  // Up to three requests must fail: from index.html, from the starting app, and perhaps from the search page.
  for (let ask = 0; ask < 3; ask += 1) disturbances.plan('GET', RESTAURANTS, { status: 500 });
  const page = await orvetta.open('/cliente/cerca', PHONE);
  await page.getByRole('alert').getByText('nel caricare i risultati').waitFor();
  expect(await page.getByText('Nessun risultato').count()).toBe(0);
  // The app may have asked fewer than three times. A failure left over would hit the retry.
  disturbances.clear();
  await page.getByRole('button', { name: 'Riprova' }).click();
  await cards(page).nth(19).waitFor();

  // This single failure is meant for the next page of results, which the scrolling below asks for.
  disturbances.plan('GET', RESTAURANTS, { status: 500 });
  await cards(page).nth(19).scrollIntoViewIfNeeded();
  await page.getByRole('alert').waitFor();
  // The twenty places already loaded must stay next to the error.
  expect(await cards(page).count()).toBe(20);
  await page.getByRole('button', { name: 'Mostra altri' }).click();
  await cards(page).nth(39).waitFor();
});

test('a slow answer does not replace the results of a newer search', async () => {
  const page = await orvetta.open('/cliente/cerca', PHONE);
  await cards(page).first().waitFor();
  const release = await holdRequests(page, '**/hotels/search*');
  // The request for hotels must be on its way before the other tab is chosen, or there would be no
  // late answer to test.
  await Promise.all([
    page.waitForRequest('**/hotels/search*'),
    page.getByRole('tab', { name: 'Dormire' }).click(),
  ]);
  await page.getByRole('tab', { name: 'Mare' }).click();
  await card(page, 'Spiaggia').first().waitFor();
  // Wait until the old answer has fully arrived, because checking earlier would pass without it
  // having had a chance to do harm.
  await Promise.all([
    page.waitForEvent('requestfinished', (request) => request.url().includes('/hotels/')),
    release(),
  ]);
  expect(await cards(page).first().textContent()).toMatch(/^Lido Smeraldo/);
});

test('without a share dialog the link is copied, and it opens the venue for others', async () => {
  const permissions = ['clipboard-read', 'clipboard-write'];
  const page = await orvetta.open('/cliente/locale/pizzeria-il-glicine-napoli', { ...PHONE, permissions });
  await page.getByRole('button', { name: 'Condividi il locale Pizzeria Il Glicine' }).click();
  await page.getByText('Link copiato ✓').waitFor();
  // Only the path of the copied link is used, so the venue is opened on the test's own server.
  const link = new URL(await page.evaluate(() => navigator.clipboard.readText()));
  const friend = await orvetta.open(link.pathname);
  await expect
    .poll(() => friend.getByRole('heading', { level: 1 }).textContent())
    .toBe('Pizzeria Il Glicine');
});

test("scripts in a venue's texts and links never run", async () => {
  // The trap is planted in three places of this venue: its description, its booking link and its
  // review link.
  const lido = venueOf(orvetta.platform, 3);
  const trap = 'javascript:alert(1)';
  restaurants(lido).change(lido.id, {
    description: `<p>Sole <a href="${trap}">qui</a><img src=x onerror="alert(1)"></p>`,
  });
  declaredOffer(lido).change({ booking: { kind: 'WHATSAPP', href: trap } });
  reviewSettings(lido).change({ googleReviewUrl: trap });
  const page = await orvetta.open('/cliente/locale/lido-smeraldo', PHONE);
  // The words must remain readable when the markup around them is dropped.
  await page.getByText('Sole qui').waitFor();
  // The attributes themselves are looked for, because a script that waits for a click or an error
  // might not run during the test.
  expect(await page.locator('[href^="javascript"], [onerror]').count()).toBe(0);
  expect(await page.getByRole('link', { name: '← Torna ai risultati' }).getAttribute('href')).toBe(
    '/cliente/cerca',
  );
});

test('a favourite whose answer is lost is shown as saved, even if another place has no name', async () => {
  const page = await orvetta.openAs('cliente@orvetta.example', '/icon.svg', PHONE);
  await page.route('**/restaurants/search*', async (route) => {
    const response = await route.fetch();
    // Only the first place loses its name. The others stay as they came, so the list has to cope
    // with a single bad entry.
    const [first, ...others] = (await response.json()) as object[];
    await route.fulfill({ response, json: [{ ...first, name: null }, ...others] });
  });
  await page.route('**/favorites/by-slug/*', async (route) => {
    // The request does reach the platform, and only its answer is dropped. The app therefore can't
    // conclude from the error that nothing was saved.
    await route.fetch();
    await route.abort();
  });
  await page.goto(`${orvetta.origin}/cliente/cerca`);
  await page.getByRole('button', { name: 'Aggiungi ai preferiti: Pizzeria Aurora' }).click();
  await page.getByRole('button', { name: 'Togli dai preferiti: Pizzeria Aurora' }).waitFor();
  // An error message could still follow a late answer, so its absence is checked after the network
  // is quiet.
  await page.waitForLoadState('networkidle');
  expect(await page.getByText('Non sono riuscito').count()).toBe(0);
});

test("the first places are shown before the app has loaded, and don't move afterwards", async () => {
  const page = await orvetta.open('/icon.svg', PHONE);
  const releaseApp = await holdRequests(page, '**/assets/app-*.js');
  await page.goto(`${orvetta.origin}/`);
  // Rounding to whole pixels keeps tiny differences in the layout from counting as a move.
  const places = () =>
    cards(page).evaluateAll((all) =>
      all.slice(0, 3).map((card) => Math.round(card.getBoundingClientRect().top)),
    );
  await cards(page).first().waitFor();
  const before = await places();
  releaseApp();
  // This field shows that the app has taken over the page, so the positions are measured on its
  // own cards.
  await page.getByLabel('Dove').waitFor();
  expect(await places(), MOVED).toEqual(before);
});

test('a place that is tapped before the app has loaded opens as soon as possible', async () => {
  const page = await orvetta.open('/icon.svg', PHONE);
  const releaseApp = await holdRequests(page, '**/assets/app-*.js');
  // Code and data are held separately, so that each stage of the loading can be seen: first
  // without the app, then with the app but without the place.
  const releasePlace = await holdRequests(page, '**/place');
  await page.goto(`${orvetta.origin}/`);
  await cards(page).first().click();
  await page.getByLabel('Caricamento...').waitFor();
  releaseApp();
  await page.getByRole('list', { name: 'Caricamento…' }).waitFor();
  // The tapped place has taken over, so the list must not show through while its data is on the
  // way.
  expect(await cards(page).count()).toBe(0);
  releasePlace();
  await page.getByRole('heading', { level: 1 }).waitFor();
});

test("if the search page doesn't load, nothing covers the message that offers a retry", async () => {
  const page = await orvetta.open('/icon.svg', PHONE);
  await page.route('**/assets/marketplace-*.js', (route) => route.abort());
  await page.goto(`${orvetta.origin}/`);
  const retry = page.getByRole('button', { name: 'Riprova' });
  await retry.waitFor();
  await page.unroute('**/assets/marketplace-*.js');
  // A click needs the button to be reachable by the pointer, so anything lying over the message
  // would make this step time out.
  await retry.click();
  await expect.poll(() => page.getByLabel('Dove').isVisible()).toBe(true);
});
