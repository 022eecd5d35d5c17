/*
 * Drives the staff pages for categories and dishes in a real browser, with data and answers that
 * are out of the ordinary: slow or failing requests, sparse records, styled text, an odd photo
 * size. The tests act as the owner and then check the page or read the platform's records directly
 * through the lookups below. Because test and server share the platform object, a test can change
 * a record behind an open page or plan a delay. Such routes and delays have to be in place before
 * the click or page load that sends the request.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { writePng } from '../../platform/kit/png';
import { categories, dishes } from '../../platform/menu/catalogue';
import { addTables } from '../../platform/service/tables';
import { venueOf } from '../../platform/venue/staff';
import { PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';

const venue = () => venueOf(orvetta.platform, 1);
/**
 * Looks the record up again at each call, so a check after a click sees the current state. A name
 * that isn't there gives undefined, and the test fails where it reads a property.
 */
const category = (name: string) => categories(venue()).find((one) => one.name === name)!;
const dish = (name: string) => dishes(venue()).find((one) => one.name === name)!;
const row = (page: Page, name: string) => page.getByRole('group', { name, exact: true });
const card = (page: Page, name: string) => page.getByRole('article', { name, exact: true });

async function openDolci(): Promise<Page> {
  const page = await orvetta.openAs(OWNER, '/admin/dishes');
  await page.getByRole('button', { name: /^Dolci \(/ }).click();
  return page;
}

test('a category renamed during a search stays in the list, and its other changes are kept', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/categories');
  // Keep the id now, because after the renaming a lookup by the old name finds nothing.
  const { id } = category('Secondi');
  await page.getByLabel('Cerca categoria o sottocategoria').fill('secon');
  await row(page, 'Secondi').getByRole('button', { name: 'Opzioni' }).click();
  await page.getByLabel('Colore pannello contenuto', { exact: true }).fill('tomato');
  await row(page, 'Secondi').getByRole('textbox').selectText();
  // The first key replaces the selected name with "I", which doesn't contain the searched "secon".
  // Only the finished name matches again, so a list that filtered by the text being typed would
  // lose the row halfway.
  await page.keyboard.type('I secondi piatti', { delay: 20 });

  // The page loaded the category before this change. Saving must not write the old order back, so
  // 40 has to survive beside the new name and colour.
  categories(venue()).change(id, { displayOrder: 40 });
  orvetta.platform.disturbances.plan('PUT', `/api/categories/${id}`, { delay: 300 });
  await page.getByRole('button', { name: 'Salva opzioni categoria' }).click();
  await page.getByText('Categoria aggiornata.').waitFor();
  expect(categories(venue()).get(id)).toMatchObject({
    name: 'I secondi piatti',
    displayOrder: 40,
    backgroundColor: '#ff6347',
  });
});

test('the options open for categories that only have the required fields', async () => {
  // The routes need a page to be registered on, but the categories must not load before that. An
  // image on the same site is enough to start with.
  const page = await orvetta.openAs(OWNER, '/icon.svg');
  const bare = { id: 1, active: true };
  await page.route('**/api/categories', (route) => route.fulfill({ json: [{ ...bare, name: 'Pizze' }] }));
  await page.route('**/api/sub-categories', (route) =>
    route.fulfill({ json: [{ ...bare, name: 'Rosse', categoryId: 1, preface: null }] }),
  );
  await page.goto(`${orvetta.origin}/admin/categories`);
  for (const name of ['Pizze', 'Rosse'])
    await row(page, name).getByRole('button', { name: 'Opzioni' }).click();
  // Two save buttons mean that both forms are open: opening the options of Rosse didn't close
  // those of Pizze.
  await expect.poll(() => page.getByRole('button', { name: /^Salva opzioni/ }).count()).toBe(2);
});

test("a dish can be marked as sold out even if the categories can't be loaded", async () => {
  const page = await orvetta.openAs(OWNER, '/icon.svg', PHONE);
  await page.route('**/api/categories', (route) => route.fulfill({ status: 500, json: {} }));
  await page.goto(`${orvetta.origin}/admin/dishes`);
  await page.getByText('Le categorie non sono state caricate.').waitFor();
  await page.getByRole('button', { name: /^Marinara,/ }).click();
  await page.getByRole('button', { name: 'Segna esaurito' }).click();
  await expect.poll(() => dish('Marinara').available).toBe(false);
});

test('a second press on a switch that is still saving is not lost', async () => {
  const page = await openDolci();
  const tiramisu = card(page, 'Tiramisù');
  orvetta.platform.disturbances.plan('PATCH', /\/active$/, { delay: 500 });
  await tiramisu.getByRole('button', { name: 'Disattiva' }).click();
  // "Disattiva" contains "attiva", so without exact this would also match the button for the
  // opposite action.
  await tiramisu.getByRole('button', { name: 'Attiva', exact: true }).click();
  await tiramisu.getByRole('button', { name: 'Disattiva', disabled: false }).waitFor();
  // The dish goes from active to inactive and back. If the second press were dropped during the
  // 500 ms delay, it would end up inactive.
  expect(dish('Tiramisù').active).toBe(true);
});

test('staff and guests see the colour and size of a text, but no other styles', async () => {
  const style = 'color: rgb(180, 35, 24); font-size: 1.25em; position: fixed';
  const description = `<p>Con <span class="dialog" style="${style}">savoiardi nostri</span></p>`;
  dishes(venue()).change(dish('Tiramisù').id, { description });
  const { tableNumber, qrToken } = addTables(venue(), [2])[0]!;
  const guest = await orvetta.open(`/r/osteria-del-porto/order?t=${tableNumber}&qr=${qrToken}`, PHONE);
  for (const page of [guest, await openDolci()]) {
    const words = page.locator('span', { hasText: /^savoiardi nostri$/ });
    // The filtered style ends with a semicolon that the input lacks, so the expected text is
    // written out in full. The fixed position and the class must both be gone.
    expect(await words.getAttribute('style')).toBe('color: rgb(180, 35, 24); font-size: 1.25em;');
    expect(await words.getAttribute('class')).toBeNull();
  }
});

test('a photo cropped with custom proportions is not distorted', async () => {
  const page = await openDolci();
  await card(page, 'Tiramisù').getByRole('button', { name: 'Modifica' }).click();
  const buffer = Buffer.from(writePng(1500, 1000, (x) => x % 200 < 100));
  await page.locator('input[type=file]').setInputFiles({ name: 'dolce.png', mimeType: 'image/png', buffer });
  await page.getByText('Personalizzato').click();
  // Start waiting before the click, or a quick answer could pass unnoticed.
  const upload = page.waitForResponse('**/api/upload/image');
  await page.getByRole('button', { name: 'Carica sul server' }).click();
  const { url } = await (await upload).json();
  const size = await page.evaluate(async (src: string) => {
    const image = Object.assign(new Image(), { src });
    // The natural size is 0 until the image has loaded, so decode comes first.
    await image.decode();
    return [image.naturalWidth, image.naturalHeight];
  }, url);
  // The photo is 1500 by 1000. At a width of 800, the height is 800 × 1000 / 1500 = 533.3, which
  // gives 533.
  expect(size).toEqual([800, 533]);
});
