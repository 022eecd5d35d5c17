/*
 * Drives the owner's menu language page in a browser and checks the result both on the page and in
 * the stored data of restaurant 1. Answers planned on the platform make chosen requests fail, so
 * the tests can see what the page does then. The tests share one platform and depend on their
 * order: the last one expects German as the default, which the second one saved.
 */
import { expect, test } from 'vitest';
import { dishes } from '../../platform/menu/catalogue';
import { venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { holdRequests } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const openLanguages = () => orvetta.openAs('titolare@osteria.example', '/admin/site/languages');
const stored = () => restaurants(orvetta.platform).get(1);

test('an owner adds languages, and has the menu translated into them', async () => {
  const page = await openLanguages();
  await page.getByText('2 lingue nel menu pubblico').waitFor();
  // The search ignores case: "TEDE" finds Tedesco.
  await page.getByPlaceholder('Cerca lingua o codice…').fill('TEDE');
  await page.getByLabel('Tedesco (de)').check();
  // Clear the search, or French would stay filtered out.
  await page.getByPlaceholder('Cerca lingua o codice…').fill('');
  await page.getByLabel('Francese (fr)', { exact: true }).check();
  await page.getByRole('button', { name: 'Salva lingue menu' }).click();
  await page.getByText('✓ Salvato').waitFor();
  // New languages are added at the end, in the order they were checked.
  expect(stored().menuLocales).toEqual(['it', 'en', 'de', 'fr']);

  // A language that fails doesn't stop the next one.
  const refusal = { status: 503, body: { message: "L'AI è occupata." } };
  // Plans are used up in order: English gets the normal answer, German the refusal, and French
  // meets no plan.
  orvetta.platform.disturbances.plan('POST', '/api/menu/translate-catalog', {});
  orvetta.platform.disturbances.plan('POST', '/api/menu/translate-catalog', refusal);
  // Holding the requests keeps "1/3" on the page until the test has seen it.
  const release = await holdRequests(page, '**/translate-catalog*');
  await page.getByRole('button', { name: 'Traduci menu nelle lingue selezionate' }).click();
  await page.getByRole('dialog').getByText('nelle lingue: Inglese, Tedesco, Francese.').waitFor();
  await page.getByRole('button', { name: 'Traduci il menu' }).click();
  await page.getByText('Traduzione in corso: Inglese (1/3)…').waitFor();
  release();
  await page.getByText("Tedesco: L'AI è occupata.").waitFor();
  await page.getByText(/^\d+ voci tradotte\.$/).waitFor();

  // German has no entry at all, not an empty one.
  const salad = dishes(venueOf(orvetta.platform, 1)).find(({ name }) => name === 'Insalata di mare');
  expect(salad?.nameTranslations).toEqual({ en: 'Seafood salad', fr: 'Salade de fruits de mer' });
});

test('a new default language is no longer an extra one, and is stored first', async () => {
  restaurants(orvetta.platform).change(1, { menuDefaultLocale: 'it', menuLocales: ['it', 'en', 'de'] });
  const page = await openLanguages();
  const choice = page.getByLabel('Lingua predefinita (nomi nel pannello)');
  await choice.selectOption('de');
  expect(await page.getByLabel('Tedesco (de) — predefinita').isDisabled()).toBe(true);
  // Italian was only there as the default, so German and English remain.
  await page.getByText('2 lingue nel menu pubblico').waitFor();
  await page.getByRole('button', { name: 'Salva lingue menu' }).click();
  await page.getByText('✓ Salvato').waitFor();
  expect(stored()).toMatchObject({ menuDefaultLocale: 'de', menuLocales: ['de', 'en'] });
});

test("languages that couldn't be loaded can't be overwritten", async () => {
  // With no limit on the failures, automatic retries can't succeed either.
  orvetta.platform.disturbances.plan('GET', '/api/restaurant/me', { status: 500, times: Infinity });
  const page = await openLanguages();
  await page.getByRole('button', { name: 'Riprova' }).waitFor();
  expect(await page.getByRole('button', { name: 'Salva lingue menu' }).count()).toBe(0);
  orvetta.platform.disturbances.clear();
  await page.getByRole('button', { name: 'Riprova' }).click();
  await expect.poll(() => page.getByLabel('Lingua predefinita').inputValue()).toBe('de');
});
