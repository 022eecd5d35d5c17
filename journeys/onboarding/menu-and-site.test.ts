/*
 * Covers the menu and website steps of the guided set-up, above all what happens when a request
 * fails halfway. A helper resets the owner's progress on the server and opens the set-up at the
 * step under test. The tests then make chosen requests fail, through browser routes or planned
 * disturbances, and compare the platform's records with what the page reports. The difference
 * matters: a route can let the server do its work and hide the answer, while a refused request
 * changes nothing.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { categories, dishes } from '../../platform/menu/catalogue';
import { sitePages } from '../../platform/site/site';
import { staffCalls } from '../../platform/testing/staffCalls';
import { staffAccounts, venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { byDisplayOrder } from '../../src/menu/categories/categoriesModel';
import { PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';
const osteria = () => venueOf(orvetta.platform, 1);
const contentOf = (type: string) =>
  JSON.parse(sitePages(osteria()).find(({ pageType }) => pageType === type)?.content ?? '{}');

/** Opens the guided set-up at the step after this one. */
async function openAfter(step: string, options?: typeof PHONE): Promise<Page> {
  const accounts = staffAccounts(orvetta.platform);
  // Comes before the skip, so that the set-up counts as unfinished when its position is moved.
  accounts.change(accounts.find(({ email }) => email === OWNER)?.id ?? 0, { onboardingCompleted: false });
  const call = await staffCalls(orvetta, OWNER);
  // Skipping moves the position on the server, which the page reads when it opens. After
  // STRUCTURES comes the menu step, after THEME the website's pages.
  await call('POST', '/api/onboarding/skip-step', { messages: [], currentStep: step });
  return orvetta.openAs(OWNER, '/admin/onboarding', options);
}

const SHEET = 'Categoria;Piatto;Prezzo\nNovità;Ribollita;8\nNovità;Panzanella;7';

test('an imported menu is not imported again if only the set-up step failed', async () => {
  const page = await openAfter('STRUCTURES');
  await page.getByRole('button', { name: /Importa da CSV o Excel/ }).click();
  await page
    .getByLabel('Trascina qui il file')
    .setInputFiles({ name: 'listino.csv', mimeType: 'text/csv', buffer: Buffer.from(SHEET) });
  let refusals = 1;
  await page.route('**/complete-menu-structure', (route) =>
    refusals-- > 0 ? route.fulfill({ status: 500, json: {} }) : route.continue(),
  );
  await page.getByRole('button', { name: 'Importa nel menu' }).click();
  await page.getByText('Il menu è già nel tuo listino').waitFor();
  // 0 means one refused call and no other. If the page had tried again by itself, this would be
  // -1.
  await expect.poll(() => refusals).toBe(0);
  // The reload clears what the page held in memory. It must still offer to complete the step,
  // without asking for the file again.
  await page.reload();
  await page.getByRole('button', { name: /Importa da CSV o Excel/ }).click();
  await page.getByRole('button', { name: 'Completa il passaggio' }).click();
  await page.getByRole('heading', { name: 'Tema' }).first().waitFor();
  // A second import would have added the dish twice.
  expect(dishes(osteria()).where(({ name }) => name === 'Ribollita')).toHaveLength(1);
});

test('an import whose answer was lost is found in the price list, even after a reload', async () => {
  const page = await openAfter('STRUCTURES');
  const sheet = 'Categoria;Piatto;Prezzo\nNovità;Pappa al pomodoro;6';
  async function importSheet(): Promise<void> {
    await page.getByRole('button', { name: /Importa da CSV o Excel/ }).click();
    await page
      .getByLabel('Trascina qui il file')
      .setInputFiles({ name: 'listino.csv', mimeType: 'text/csv', buffer: Buffer.from(sheet) });
    await page.getByRole('button', { name: 'Importa nel menu' }).click();
  }
  let imports = 0;
  await page.route('**/menu-migration/import', async (route) => {
    imports++;
    // The server carries out the import, but its answer is not passed on to the page.
    await route.fetch();
    // Block the other calls before aborting this one, or the page could look at the price list
    // straight away and find the dishes. Playwright asks the newest route first, so this one also
    // takes precedence over the import route.
    await page.route('**/api/**', (other) => other.abort());
    await route.abort();
  });
  await importSheet();
  await page.getByText("Non sappiamo se l'importazione è riuscita").first().waitFor();
  // Leave the page before the connection returns, so that it can't settle the question itself. The
  // import has to be recognised by a freshly loaded page.
  await page.goto('about:blank');
  // This removes only the blocking route. The import route stays and would count a second import.
  await page.unroute('**/api/**');
  await page.goto(`${orvetta.origin}/admin/onboarding`);
  await importSheet();
  await page.getByRole('heading', { name: 'Tema' }).first().waitFor();
  // The second press found the dishes in the price list and sent nothing.
  expect(imports).toBe(1);
});

test('a refused import is reported, even if the venue already has a dish with this name', async () => {
  const page = await openAfter('STRUCTURES');
  // A dish with this name exists before the import. If the page went by the name alone, it would
  // take the refused import for a success.
  const known = dishes(osteria()).all()[0]?.name;
  await page.getByRole('button', { name: /Importa da CSV o Excel/ }).click();
  await page.getByLabel('Trascina qui il file').setInputFiles({
    name: 'listino.csv',
    mimeType: 'text/csv',
    buffer: Buffer.from(`Categoria;Piatto;Prezzo\nNovità;${known};99`),
  });
  // The refusal meets the first press only. The second press sends the same file and must go
  // through.
  orvetta.platform.disturbances.plan('POST', /import$/, { status: 400, body: { message: 'Troppi piatti.' } });
  await page.getByRole('button', { name: 'Importa nel menu' }).click();
  await page.getByText('Troppi piatti.').first().waitFor();
  await page.getByRole('button', { name: 'Importa nel menu' }).click();
  await page.getByRole('heading', { name: 'Tema' }).first().waitFor();
  // The price of 99 tells the imported dish from the one that was already there.
  expect(dishes(osteria()).where(({ name, price }) => name === known && price === 99)).toHaveLength(1);
});

test('dishes imported without a price are named before the set-up continues', async () => {
  const page = await openAfter('STRUCTURES', PHONE);
  await page.getByRole('button', { name: /Importa da CSV o Excel/ }).click();
  await page.getByLabel('Trascina qui il file').setInputFiles({
    name: 'listino.csv',
    mimeType: 'text/csv',
    buffer: Buffer.from('Categoria;Piatto;Prezzo\nNovità;Aragosta;S.Q.\nNovità;Acquacotta;7'),
  });
  await page.getByRole('button', { name: 'Importa nel menu' }).click();
  await page.getByText('Aragosta').waitFor();
  await page.getByRole('button', { name: 'Disattiva 1 piatto' }).click();
  // The step may only be completed once the warning is gone, that is, after the dish has been
  // deactivated.
  await page.getByRole('heading', { name: 'in vendita a 0,00 €' }).waitFor({ state: 'hidden' });
  await page.getByRole('button', { name: 'Completa il passaggio' }).click();
  await page.getByRole('heading', { name: 'Tema' }).first().waitFor();
  expect(dishes(osteria()).where(({ name, active }) => name === 'Aragosta' && active)).toEqual([]);
});

test('a menu is built by hand, and a template asks before it replaces existing categories', async () => {
  const page = await openAfter('STRUCTURES', PHONE);
  await page.getByRole('button', { name: /Crea e modifica manualmente/ }).click();
  const names = page.getByPlaceholder('Nome categoria');
  const before = await names.count();
  await page.getByRole('button', { name: 'Trattoria' }).click();
  await page.getByRole('button', { name: 'Annulla' }).click();
  // Choosing a template and then cancelling must leave the list as it was.
  expect(await names.count()).toBe(before);

  // A renamed category keeps its dishes. Removing a category also removes its dishes, so the app asks first.
  await names.nth(1).fill('Primi piatti');
  await page.getByRole('button', { name: 'Rimuovi Contorni' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Rimuovi' }).click();
  await page.getByRole('button', { name: '+ Aggiungi categoria' }).click();
  // No field is clicked here: the new category's name field must have the focus already.
  await page.keyboard.type('Crudi');
  // Moves the first category down by one. Crudi was added at the top, so the order goes from
  // Crudi, Antipasti to Antipasti, Crudi.
  await page.getByRole('button', { name: 'Sposta categoria giù' }).first().click();
  await page.getByLabel('Mostra il filtro allergeni').check();
  await page.getByLabel('Dove deve comparire').selectOption('TOP');
  await page.getByRole('button', { name: 'Salva e continua' }).click();
  await page.getByRole('heading', { name: 'Tema' }).first().waitFor();
  const inOrder = categories(osteria()).all().toSorted(byDisplayOrder);
  expect(inOrder.map(({ name }) => name).slice(0, 4)).toEqual([
    'Antipasti',
    'Crudi',
    'Primi piatti',
    'Secondi',
  ]);
  // Contorni was removed and Crudi added, so the number stays the same.
  expect(inOrder).toHaveLength(before);
  // Index 2 is the renamed category. If it had been deleted and created again, its dishes would no
  // longer point to its id.
  expect(dishes(osteria()).where(({ categoryId }) => categoryId === inOrder[2]?.id)).not.toHaveLength(0);
  expect(contentOf('menu')).toMatchObject({ allergenFilterEnabled: true, allergenFilterPlacement: 'TOP' });
});

test('if the AI fails at the third page, the first two are written and saved', async () => {
  const page = await openAfter('THEME');
  // Keep the third page's content, to show later that the failure left it untouched.
  const contacts = contentOf('contacts');
  let asked = 0;
  await page.route('**/*-content-ai', (route) =>
    ++asked === 3 ? route.fulfill({ status: 500, json: { message: 'Troppe richieste.' } }) : route.continue(),
  );
  await page.getByRole('button', { name: 'Scrivi tutte le pagine con AI' }).click();
  await page.getByRole('button', { name: 'Genera tutti i testi' }).click();
  await page.getByText('Troppe richieste.').waitFor();
  const { homeContent, name } = restaurants(orvetta.platform).get(osteria().id);
  // The home page's text is stored with the restaurant and the other pages' text in the site
  // pages, so the two finished pages are read from different places.
  await expect.poll(() => contentOf('about').heroTitle).toBe(`La storia di ${name}`);
  expect(JSON.parse(homeContent ?? '{}').heroTitle).toBe(`Benvenuti da ${name}`);
  expect(contentOf('contacts')).toEqual(contacts);
});

test('if a photo for all pages fails on one of them, a retry adds it to the rest', async () => {
  const page = await openAfter('THEME');
  // Planned before the photo is chosen, so that saving a site page fails while the photo is being
  // added to all pages.
  orvetta.platform.disturbances.plan('PUT', /site\/pages/, { status: 500 });
  await page.getByRole('button', { name: 'Da database' }).first().click();
  await page.getByRole('dialog').locator('img').first().click();
  await page.getByText('modifiche non ancora salvate').waitFor();
  await page.getByRole('button', { name: 'Riprova' }).click();
  const { homeContent } = restaurants(orvetta.platform).get(osteria().id);
  // The test takes whichever photo the dialog lists first, so the home page's copy tells which
  // address the contacts page must get.
  const { heroImageUrl } = JSON.parse(homeContent ?? '{}');
  await expect.poll(() => contentOf('contacts').heroImageUrl).toBe(heroImageUrl);
});
