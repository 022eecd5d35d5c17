/*
 * Checks the public searches for restaurants, hotels and beaches: by location, by cuisine and by
 * town, and when answers fail or arrive in the wrong order. The filter tests first wait for a
 * result that doesn't match, because otherwise its later absence would prove nothing. The last
 * test holds the requests itself and decides when each one is answered.
 */
import type { Route } from 'playwright-core';
import { expect, test } from 'vitest';
import { DESK } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

/**
 * Sets the position but not the permission, which each test gives or withholds.
 */
const IN_CATTOLICA = { ...DESK, geolocation: { latitude: 43.9633, longitude: 12.7386 } };
const RESULTS = '.public-result';

test.each(['/cerca-ristoranti', '/cerca-hotel', '/cerca-lidi'])(
  '%s says that the location was refused, and searches nearby once it is allowed',
  async (path) => {
    const page = await orvetta.open(path, { ...IN_CATTOLICA, permissions: [] });
    const nearMe = page.getByRole('button', { name: 'Cerca vicino alla mia posizione' });
    const elsewhere = page.locator(RESULTS).filter({ hasNotText: '📍 Cattolica' });
    await elsewhere.first().waitFor();
    await nearMe.click();
    await page.getByText('Permesso posizione negato').waitFor();

    await page.context().grantPermissions(['geolocation']);
    // The permission was granted after the refusal, so the page has to ask again instead of
    // remembering the answer.
    await nearMe.click();
    await page.getByLabel('Raggio di ricerca').selectOption('5');
    await page.getByText('Risultati entro 5 km, dal più vicino.').waitFor();
    await page.locator(RESULTS).first().waitFor();
    await expect.poll(() => elsewhere.count()).toBe(0);
    // The few results must be in view, although the form next to them is taller than the screen.
    expect((await page.locator(RESULTS).first().boundingBox())?.y).toBeGreaterThan(0);

    // The position is sent with two decimals: 43.9633 becomes 43.96 and 12.7386 becomes 12.74. The
    // `$` makes sure that no other filter is left after the radius.
    const cleared = page.waitForRequest(/search\?lat=43\.96&lng=12\.74&radiusKm=5$/);
    await page.getByRole('button', { name: 'Azzera filtri' }).click();
    await cleared;
  },
);

test('a cuisine can be chosen with the keyboard, and filters the list', async () => {
  const page = await orvetta.open('/cerca-ristoranti');
  const cuisine = page.getByRole('combobox', { name: 'Tipo cucina' });
  await page.locator(RESULTS).first().waitFor();
  await cuisine.fill('giapp');
  await page.getByRole('option', { name: 'Giapponese' }).waitFor();
  await cuisine.press('ArrowDown');
  await cuisine.press('Enter');
  expect(await cuisine.inputValue()).toBe('Giapponese');
  await cuisine.press('Enter');
  // Wait for a match first, since an empty list would also pass the next check.
  await page.locator(RESULTS).first().getByText('Giapponese', { exact: true }).waitFor();
  await expect.poll(() => page.locator(RESULTS).filter({ hasNotText: 'Giapponese' }).count()).toBe(0);
});

test('a town typed just before "Cerca" is pressed is used for the search', async () => {
  const page = await orvetta.open('/cerca-ristoranti');
  await page.locator(RESULTS).filter({ hasNotText: '📍 Rimini' }).first().waitFor();
  await page.getByLabel('Regione').selectOption({ label: 'Emilia-Romagna' });
  // Types key by key and picks no suggestion, so the search has to use the text as it stands.
  await page.getByLabel('Cerca comune').pressSequentially('Rimini');
  await page.getByRole('button', { name: 'Cerca', exact: true }).click();
  await expect.poll(() => page.locator(RESULTS).filter({ hasNotText: '📍 Rimini' }).count()).toBe(0);
  await page.locator(RESULTS).first().waitFor();
});

test('a failed search is not shown as an empty list, and a late answer never replaces a newer one', async () => {
  // Starts on an image, which runs no search, so that the handler is in place before the search
  // page sends its first request.
  const page = await orvetta.open('/icon.svg');
  const asked: Route[] = [];
  // Keeps the requests open. By index they are the first search, the one after the network
  // returns, "Riprova" and "Azzera filtri".
  await page.route('**/api/public/beaches/search*', (route) => void asked.push(route));
  await page.goto(`${orvetta.origin}/cerca-lidi`);
  await expect.poll(() => asked.length).toBe(1);
  await asked[0]!.abort();
  await page.getByText('La ricerca non è riuscita.').waitFor();
  // Neither an empty result nor a number of results may be claimed after a failure.
  expect(await page.getByText(/Nessuno stabilimento|Trovati/).count()).toBe(0);

  // The search is repeated when the network returns. Send the event until the page, which has just failed, listens.
  await expect
    .poll(async () => {
      await page.evaluate(() => window.dispatchEvent(new Event('online')));
      // Wait, because a second event during the search would start another one.
      await page.waitForTimeout(500);
      return asked.length;
    })
    .toBe(2);
  await asked[1]!.abort();

  await page.getByRole('button', { name: 'Riprova' }).click();
  await page.getByRole('button', { name: 'Azzera filtri' }).click();
  await expect.poll(() => asked.length).toBe(4);
  // Answer the newer request first. A price of 0 must appear as €0 and not count as missing.
  await asked[3]!.fulfill({ json: [{ slug: 'nuovo', name: 'Lido Nuovo', minDailyPriceCents: 0 }] });
  await page.getByText('da €0 al giorno').waitFor();
  // The older request now brings an empty list, which would wipe out the result if the page
  // accepted it.
  await asked[2]!.fulfill({ json: [] });
  await page.getByLabel('Ordina').selectOption('price_asc');
  await page.getByText('Trovati 1 stabilimenti').waitFor();
});
