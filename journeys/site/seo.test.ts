/*
 * Works through the search engine settings of venue 1 and checks them in three places: the
 * editor's preview, the stored venue and the head of the public page. Values read from the preview
 * are kept and compared with the website after the save. Some changes need the save button, while
 * the confirmation on the phone is made and undone by its own buttons.
 */
import { expect, test } from 'vitest';
import { restaurants } from '../../platform/venue/venues';
import { PHONE } from '../support/orvetta';
import { field, press, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';
const SEO = '/admin/site/seo';
const venue = () => restaurants(orvetta.platform).get(1);

test('the search preview in the editor matches the title and description of the public page', async () => {
  const page = await orvetta.openAs(OWNER, SEO);
  await field(page, "Messaggio per l'AI").fill("Parla del pesce dell'Adriatico, tono professionale");
  await press(page, '✨ Genera bozza SEO');
  await see(page, 'Ho scritto una bozza');
  await page.getByRole('textbox', { name: 'Titolo SEO' }).fill('Osteria del Porto — Pesce fresco a Riccione');
  const preview = page.locator('.search-snippet');
  const title = await preview.locator('.search-snippet__title').innerText();
  const description = await preview.locator('.search-snippet__description').innerText();
  expect(title).toBe('Osteria del Porto — Pesce fresco a Riccione');
  // The instruction is turned into a sentence of its own: the subject stays, while "Parla del" and
  // the wish for a tone must not be copied along.
  expect(description).toContain(". Pesce dell'Adriatico. ");

  const before = venue().searchable;
  const sent = page.waitForRequest((request) => request.url().endsWith('/api/restaurant/seo'));
  await press(page, 'Salva impostazioni SEO');
  // This setting wasn't touched, so it has to be absent from the request, and the stored value
  // must stay as it was.
  expect((await sent).postDataJSON()).not.toHaveProperty('isSearchable');
  await see(page, '✓ Salvato con successo');
  expect(venue().searchable).toBe(before);

  const site = await orvetta.open('/osteria-del-porto');
  expect(await site.title()).toBe(title);
  expect(await site.locator('meta[name=description]').getAttribute('content')).toBe(description);
});

test('the town follows the chosen municipality, and a changed search engine setting is saved', async () => {
  const page = await orvetta.openAs(OWNER, SEO);
  await page.getByLabel('Regione').selectOption({ label: 'Emilia-Romagna' });
  await field(page, 'Cerca comune').fill('ricc');
  await page.getByRole('option', { name: /Riccione/ }).click();
  const town = field(page, 'Città (dal comune impostato qui sopra)');
  // The town is filled in by the form after the choice, without a save, so its value is polled.
  // Removing the municipality empties it again.
  await expect.poll(() => town.inputValue()).toBe('Riccione');
  await press(page, 'Rimuovi comune');
  await expect.poll(() => town.inputValue()).toBe('');
  expect(venue().geoMunicipalityId).toBeNull();

  await field(page, 'Escludi il sito dai motori di ricerca (Google)').check();
  await press(page, 'Salva impostazioni SEO');
  await expect.poll(() => venue().searchEngineNoindex).toBe(true);

  await field(page, 'Escludi il sito dai motori di ricerca (Google)').uncheck();
  await page.getByRole('link', { name: 'Home page' }).click();
  // The other page has to be there before going back, or the form might never have been left.
  await page.getByRole('heading', { name: 'Home del sito' }).waitFor();
  await page.goBack();
  await see(page, 'Qui ci sono modifiche che non hai ancora salvato.');
  await press(page, 'Salva impostazioni SEO');
  // The record still holds true from the first save, so this only passes once the change that
  // survived the detour is stored.
  await expect.poll(() => venue().searchEngineNoindex).toBe(false);
});

test('on the phone, the Google listing can be confirmed, and the confirmation undone', async () => {
  const phone = await orvetta.openAs(OWNER, SEO, PHONE);
  const item = phone.getByRole('region', { name: 'La scheda su Google' });
  await press(item, '✓ Fatto');
  await expect.poll(() => item.count()).toBe(0);
  // The button is looked up on the whole page, because the region it refers to has disappeared.
  await press(phone, 'annulla: La scheda su Google');
  await item.waitFor();
});
