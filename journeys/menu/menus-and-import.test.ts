/*
 * Follows dishes and menus from a spreadsheet or an AI proposal to what guests see at their table.
 * The import tests correct rows or proposals, leave the page and return, then compare the dishes
 * added to the store since the test began. The menu tests switch menus on and off as the owner and
 * reload a guest's phone to count the dishes offered. Some failures are planned on the platform,
 * others are made by intercepting requests in the browser. Tests that need certain menus to be
 * active set this up first.
 */
import { expect, test } from 'vitest';
import { HOUR, inItaly } from '../../platform/kit/clock';
import { categories, dishes } from '../../platform/menu/catalogue';
import { menus } from '../../platform/menu/menus';
import { demoTableAddress } from '../../platform/service/demo/diningRoom';
import { venueOf } from '../../platform/venue/staff';
import { PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';
const osteria = () => venueOf(orvetta.platform, 1);

/**
 * The first dish has doubled quotes and a semicolon inside a quoted field, and a price with a
 * decimal comma and three decimals. The second has no allergens.
 */
const SHEET =
  'Categoria;Piatto;Prezzo;Allergeni\nNovità;"Ragù ""della zia""; piccante";12,496;sedano\nNovità;Ribollita;8;';

test('a spreadsheet can be corrected before the import, and a second import creates no duplicates', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/menu-migration');
  // Dishes are added at the end, so all those after this count come from the import.
  const before = dishes(osteria()).all().length;
  // The second round imports the same file with the same corrections.
  for (let round = 0; round < 2; round++) {
    await page
      .getByLabel('Trascina qui il file CSV')
      .setInputFiles({ name: 'listino.csv', mimeType: 'text/csv', buffer: Buffer.from(SHEET) });
    const price = page.getByLabel('Prezzo di Ribollita');
    // The cursor goes behind the 9 of "950". Typing ",0" makes "9,050", and Backspace removes that
    // 0 again, which leaves "9,50".
    await price.fill('950');
    // Type in the middle of the text: if the field updated late, the next letter would be added at the end.
    await price.press('Home');
    await price.press('ArrowRight');
    await page.keyboard.type(',0');
    await price.press('Backspace');
    // The corrections survive a visit to the price list.
    await page.getByRole('link', { name: 'Listino', exact: true }).click();
    await page.getByRole('link', { name: 'Migrazione menu' }).click();
    await page.getByRole('button', { name: 'Importa nel menu' }).click();
    await page.getByRole('button', { name: 'Nuova importazione' }).click();
  }
  // The array must match in length too, so a duplicate from the second round would fail here. The
  // price 12,496 is rounded to 12.5, and allergens read from a file don't count as declared.
  expect(dishes(osteria()).all().slice(before)).toMatchObject([
    { name: 'Ragù "della zia"; piccante', price: 12.5, allergens: 'sedano', allergensDeclared: false },
    { name: 'Ribollita', price: 9.5 },
  ]);
});

test('after a tablet is rotated, the import still includes the corrections', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/menu-migration', {
    viewport: { width: 1133, height: 744 },
  });
  const before = dishes(osteria()).all().length;
  const file = { name: 'listino.csv', mimeType: 'text/csv', buffer: Buffer.from(SHEET) };
  await page.getByLabel('Trascina qui il file CSV').setInputFiles(file);
  await page.getByLabel('Nome di Ribollita').fill('Pappa al pomodoro');
  // The row is found by part of its name, because the full name contains quotes and a semicolon.
  await page.getByRole('row', { name: /Ragù/ }).getByRole('button', { name: 'Elimina riga' }).click();
  await page.getByRole('link', { name: 'Listino', exact: true }).click();
  // Rotate only when the price list is shown, so the import page is rebuilt for the new width and
  // must get its rows from what was kept.
  await page.getByRole('heading', { name: 'Voci menu' }).waitFor();
  await page.setViewportSize({ width: 744, height: 1133 });
  await page.goBack();
  await page.getByRole('button', { name: 'Importa nel menu' }).click();
  await page.getByRole('button', { name: 'Nuova migrazione' }).waitFor();
  // The deleted row must stay deleted and the new name must be used, so exactly one dish is added.
  expect(
    dishes(osteria())
      .all()
      .slice(before)
      .map(({ name }) => name),
  ).toEqual(['Pappa al pomodoro']);
});

test('imported dishes without a clear price are listed first, and can be switched off at once', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/menu-migration');
  // Three prices are unclear: one on request, one with the letter o for a zero, and one with two
  // amounts. Only "€ 18,00" can be read as a single price.
  const rows = [
    'Pescato;<b>Astice</b>;S.Q.',
    'Pescato;Cozze;1o,00',
    'Vini;Vermentino;5,00 / 22,00',
    'Pescato;Sogliola;€ 18,00',
  ];
  await page.getByLabel('Trascina qui il file CSV').setInputFiles({
    name: 'listino.csv',
    mimeType: 'text/csv',
    buffer: Buffer.from(['Categoria;Piatto;Prezzo', ...rows].join('\n')),
  });
  await page.getByRole('button', { name: 'Importa nel menu' }).click();
  const unpriced = page.getByRole('region', { name: 'Piatti senza prezzo' });
  // The dishes appear in the order of the file, and the tags around "Astice" are gone.
  await expect
    .poll(() => unpriced.getByRole('listitem').allInnerTexts())
    .toEqual(['Astice · Pescato', 'Cozze · Pescato', 'Vermentino · Vini']);
  await unpriced.getByRole('button', { name: 'Disattiva 3 piatti' }).click();
  await unpriced.waitFor({ state: 'detached' });
  // Switching off touches only the three unpriced dishes. The one with a price stays active.
  expect(dishes(osteria()).all().slice(-4)).toMatchObject([
    { name: 'Astice', active: false },
    { name: 'Cozze', active: false },
    { name: 'Vermentino', active: false },
    { name: 'Sogliola', active: true, price: 18 },
  ]);
});

test('corrected proposals for imported dishes survive a visit to the price list', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/menu-migration');
  await page.getByLabel('Trascina qui il file CSV').setInputFiles({
    name: 'listino.csv',
    mimeType: 'text/csv',
    buffer: Buffer.from('Categoria;Piatto;Prezzo\nPrimi;Carbonara;11'),
  });
  await page.getByRole('button', { name: 'Importa nel menu' }).click();
  const ingredients = page.getByRole('region', { name: 'Ingredienti' });
  await ingredients.getByRole('button', { name: 'Genera con AI' }).click();
  // Replace the proposal by hand. This text, not the generated one, must be saved after the visit
  // to the price list.
  await ingredients.getByLabel('Ingredienti proposti per Carbonara').fill('guanciale, uova');
  await page.getByRole('link', { name: 'Vai al Listino' }).click();
  await page.getByRole('link', { name: 'Migrazione menu' }).click();
  // The region is found again after the return, because a locator searches the page anew at each
  // use.
  await ingredients.getByRole('button', { name: 'Salva 1 sul menu' }).click();
  await ingredients.getByText('✓ 1 salvati').waitFor();
  expect(dishes(osteria()).all().at(-1)).toMatchObject({
    name: 'Carbonara',
    ingredients: 'guanciale, uova',
  });
});

// In the first case the dish is never stored. In the second it is stored, but the page can't know
// that.
test.each(['is refused', 'loses its answer'])(
  'if the third of five proposed dishes %s, all five exist in the end',
  async (fate) => {
    const page = await orvetta.openAs(OWNER, '/admin/dishes');
    const before = dishes(osteria()).all().length;
    let posts = 0;
    await page.route('**/api/dishes', async (route) => {
      // Only POST requests are counted, because the counter comes after the test of the method.
      // The third is caught, and later attempts go through.
      if (route.request().method() !== 'POST' || ++posts !== 3) return route.continue();
      if (fate === 'is refused') return route.fulfill({ status: 500, json: { message: 'Guasto.' } });
      // The request reaches the platform and the dish is stored. Only then is the connection cut,
      // so the page sees a failure.
      await route.fetch();
      return route.abort();
    });
    await page.getByRole('button', { name: 'Crea con AI' }).click();
    // Each case asks for different dishes, so the second doesn't propose those the first has just
    // stored.
    await page.getByLabel('Richiesta').fill(fate === 'is refused' ? 'Cinque primi' : 'Cinque antipasti');
    await page.getByRole('button', { name: 'Genera anteprima' }).click();
    await page.getByRole('button', { name: 'Salva tutte (5)' }).click();
    // After a lost answer the dish is found in the list, and the rest is saved without another press.
    if (fate === 'is refused') {
      // Two of five were saved before the failure, so three are left. Saving must go on with the
      // third and not start again.
      await page.getByText('Le prime 2 voci sono state salvate').waitFor();
      await page.getByRole('button', { name: 'Salva tutte (3)' }).click();
    }
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    // Six more dishes would mean that the one with the lost answer was sent twice, and four that
    // it was given up.
    await expect.poll(() => dishes(osteria()).all()).toHaveLength(before + 5);
  },
);

test("a proposed menu whose hours couldn't be saved is named, and gets them by hand", async () => {
  const page = await orvetta.openAs(OWNER, '/admin/menus');
  await page.getByRole('button', { name: 'Crea con AI' }).click();
  await page.getByLabel('Quanti menù').fill('1');
  await page.getByLabel('Descrizione completa').fill('Brunch dalle 10:30 alle 15');
  await page.getByRole('button', { name: 'Genera suggerimenti' }).click();
  // The menu has no id yet, so the address is matched by its end. The menu itself is created, and
  // only saving its hours fails.
  orvetta.platform.disturbances.plan('POST', /schedules$/, { status: 500 });
  await page.getByRole('button', { name: 'Genera tutti i 1 menù' }).click();
  await page.getByText('Hai creato 1 menù').waitFor();
  await page.keyboard.press('Escape');
  // The notice stays after the dialog is closed and names the menu, so the owner knows where hours
  // are missing.
  await page.getByText('Gli orari di «Brunch» non sono stati salvati').waitFor();
  await page.getByRole('article', { name: 'Brunch' }).getByRole('link', { name: 'Gestisci' }).click();
  await page.getByRole('button', { name: '+ Nuova Schedulazione' }).click();
  await page.getByLabel('Tipo di Schedulazione').selectOption('WEEKLY');
  await page.getByRole('button', { name: 'Sab', exact: true }).click();
  // Going to the dishes while the schedule is still open must not lose the type and the day
  // already chosen.
  await page.getByRole('button', { name: '+ Aggiungi Piatti' }).click();
  await page.getByRole('button', { name: 'Crea', exact: true }).click();
  await page.getByText('Giorni: Sab').waitFor();
  // A schedule between two dates applies all day, unless it has hours.
  await page.getByRole('button', { name: '+ Nuova Schedulazione' }).click();
  await page.getByLabel('Tipo di Schedulazione').selectOption('DATE_RANGE');
  await page.getByLabel('Data Inizio').fill('2027-03-01');
  await page.getByLabel('Data Fine').fill('2027-05-31');
  await page.getByRole('button', { name: 'Crea', exact: true }).click();
  await page.getByText('Dal 2027-03-01').waitFor();
  // The schedule is extended while a colleague switches it off.
  await page.getByRole('button', { name: 'Modifica', exact: true }).last().click();
  await page.getByLabel('Data Fine').fill('2027-06-30');
  // Read the schedules from the store while the form is open. The newest menu is the last one.
  const { id, schedules } = menus(osteria()).all().at(-1)!;
  // Changes the store directly, so the open form still believes that the schedule is on.
  menus(osteria()).change(id, { schedules: schedules.map((one) => ({ ...one, enabled: false })) });
  await page.getByRole('button', { name: 'Aggiorna', exact: true }).click();
  await page.getByText('al 2027-06-30').waitFor();
  // The new end date is saved, and the colleague's switch is kept. The weekly schedule starts at
  // 12:00 although no hour was entered, while the one between dates has none.
  expect(menus(osteria()).get(id).schedules).toMatchObject([
    { daysOfWeek: '6', startTime: '12:00' },
    { endDate: '2027-06-30', startTime: null, enabled: false },
  ]);
});

test('an empty menu never hides the other dishes from guests', async () => {
  // With no active menu, guests see all dishes. This is the state the test returns to whenever its
  // own menu is empty.
  for (const { id } of menus(osteria()).all()) menus(osteria()).change(id, { active: false });
  // The table's address includes the origin, but a path is needed here.
  const guest = await orvetta.open(demoTableAddress(orvetta.platform).replace(orvetta.origin, ''), PHONE);
  const offered = guest.getByRole('article');
  // The index starts at 0, so this waits for a 41st dish, far more than the menu made here could
  // offer.
  await offered.nth(40).waitFor();

  const page = await orvetta.openAs(OWNER, '/admin/menus');
  await page.getByRole('button', { name: '+ Nuovo menù' }).click();
  await page.getByLabel('Nome *').fill('Serata dolce');
  await page.getByRole('button', { name: 'Crea', exact: true }).click();
  const card = page.getByRole('article', { name: 'Serata dolce' });
  await card.getByText('È disattivato finché è vuoto').waitFor();
  await guest.reload();
  await offered.nth(40).waitFor();

  await card.getByRole('link', { name: 'Gestisci' }).click();
  await page.getByRole('button', { name: '+ Aggiungi Piatti' }).click();
  await page.getByRole('checkbox', { name: /Tiramisù/ }).check();
  await page.getByRole('button', { name: 'Aggiungi (1)' }).click();
  // The first dish switches the menu on by itself. Nobody presses a button for it.
  await page.getByText('Menù disattivato').waitFor({ state: 'detached' });
  await guest.reload();
  await guest.getByRole('article', { name: /Tiramisù/ }).waitFor();
  // As soon as one menu is active, guests see only its dishes.
  expect(await offered.count()).toBe(1);

  // Removing the last dish asks first and announces that the menu will be switched off. The second
  // press confirms it.
  await page.getByRole('button', { name: 'Rimuovi' }).click();
  await page.getByText('il menù si disattiva').waitFor();
  await page.getByRole('button', { name: 'Rimuovi', exact: true }).click();
  await page.getByText('Menù disattivato').waitFor();
  await guest.reload();
  await offered.nth(40).waitFor();

  // Deleting the category of its only dish switches the menu off, but a refused deletion doesn't change it.
  const [cake] = dishes(osteria()).where(({ name }) => name.startsWith('Tiramisù'));
  const [sweets] = categories(osteria()).where(({ id }) => id === cake?.categoryId);
  if (!cake || !sweets) throw new Error('The demo has no dessert.');
  // Drop the ids of the copies, because the store gives each new entry its own.
  const { id: _sweets, ...likeSweets } = sweets;
  const { id: _cake, ...likeCake } = cake;
  // A category of its own with a single dish, so that deleting it empties this menu and leaves the
  // demo's desserts alone.
  const season = categories(osteria()).add({ ...likeSweets, name: 'Stagione' });
  const dish = dishes(osteria()).add({ ...likeCake, categoryId: season.id });
  const [evening] = menus(osteria()).where(({ name }) => name === 'Serata dolce');
  // Rename the menu, because the notice from the first time may still be there.
  menus(osteria()).change(evening?.id ?? 0, { name: 'Menù di stagione', active: true, dishIds: [dish.id] });
  // Answers only the first request in the browser, so the platform never sees that deletion. The
  // second one goes through.
  await page.route(
    '**/api/categories/*',
    (route) => route.fulfill({ status: 409, json: { message: 'Categoria in uso.' } }),
    { times: 1 },
  );
  await page.getByRole('link', { name: 'Categorie e Sottocategorie' }).click();
  await page
    .getByRole('group', { name: 'Categoria Stagione' })
    .getByRole('button', { name: 'Rimuovi' })
    .click();
  await page.getByRole('button', { name: 'Elimina la categoria' }).click();
  await page.getByText('Categoria in uso.').waitFor();
  // The menu may only be switched off once the deletion has succeeded, not when it is requested.
  expect(menus(osteria()).get(evening?.id ?? 0).active).toBe(true);
  await page.getByRole('button', { name: 'Elimina la categoria' }).click();
  await page.getByText('Il menù «Menù di stagione» non ha più piatti').waitFor();
  await guest.reload();
  await offered.nth(40).waitFor();
  // Remove the menu, so that later tests don't find it.
  menus(osteria()).remove(evening?.id ?? 0);
});

test('on the phone, a language that could not be translated is named', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/site/languages', PHONE);
  await page.getByRole('checkbox', { name: '(fr)' }).check();
  await page.getByRole('checkbox', { name: '(es)' }).check();
  await page.getByRole('button', { name: 'Traduci con AI' }).click();
  await page.getByRole('button', { name: 'Traduci ora' }).click();
  // French is translated and Spanish isn't. The failed language is named at the start of its own
  // message.
  await page.getByText(/^Spagnolo: /).waitFor();
  // The languages aren't saved yet, so guests can't choose them.
  const told = page.getByText('voci tradotte: salva le lingue per mostrarle ai clienti.');
  // Exactly one such message may appear, although two languages were requested.
  await expect.poll(() => told.count()).toBe(1);
});

test('the AI renames a category', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/categories');
  await page.getByRole('button', { name: 'Modifica categorie AI' }).click();
  // One instruction holds two changes, a new name and a new place.
  await page
    .getByLabel('Istruzioni')
    .fill('Rinomina «Primi» in «Paste e risotti» e metti «Dolci» per ultima.');
  await page.getByRole('button', { name: 'Applica', exact: true }).click();
  await page.getByText('Modifiche applicate.').waitFor();
  await expect.poll(() => page.getByText('Paste e risotti').count()).toBeGreaterThan(0);
});

test('a menu activated while its form is open stays active, and guests see each menu during its hours', async () => {
  // Only menu 1 starts active, and menus without dishes are removed. So the menus left all have
  // something to offer when they are switched on.
  for (const { id, dishIds } of menus(osteria()).all())
    if (dishIds.length > 0) menus(osteria()).change(id, { active: id === 1 });
    else menus(osteria()).remove(id);
  const page = await orvetta.openAs(OWNER, '/admin/menus');
  await page.getByText('Menù disattivati').click();
  const dinner = page.getByRole('article', { name: 'Cena' });
  // The form is opened while the menu is still off, and the menu is then switched on beside it.
  // Saving the form must not write the old state back.
  await dinner.getByRole('button', { name: 'Modifica' }).click();
  await dinner.getByRole('button', { name: 'Attiva', exact: true }).click();
  await dinner.getByText('Attivo', { exact: true }).waitFor();
  await page.getByRole('button', { name: 'Aggiorna' }).click();
  await page.getByRole('form').waitFor({ state: 'detached' });

  const { clock } = orvetta.platform;
  // Moves the platform's clock on by whole hours until it is the wanted hour in Italy, then opens
  // a new guest page. The clock only goes forward: "03" after "20" is the next morning.
  async function dishesAt(hour: string) {
    while (!inItaly(clock.now()).time.startsWith(hour)) clock.advance(HOUR);
    const guest = await orvetta.open(demoTableAddress(orvetta.platform).replace(orvetta.origin, ''), PHONE);
    // Wait for a first dish, because counting doesn't wait and would give 0 on a page that is
    // still loading.
    await guest.getByRole('article').first().waitFor();
    return guest.getByRole('article');
  }
  expect(await (await dishesAt('13')).count()).toBeLessThanOrEqual(6);
  const evening = await dishesAt('20');
  // A seventh dish shows that guests now see more than the six allowed at 13.
  await evening.nth(6).waitFor();
  expect(await evening.count()).toBeLessThanOrEqual(14);
  // At night no menu is within its hours, so guests get the full list again and not an empty page.
  await (await dishesAt('03')).nth(40).waitFor();
});
