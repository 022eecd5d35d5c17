/*
 * Follows stock from purchase to plate: articles are created, linked to dishes, used up by orders
 * and given back by a cancellation. Staff work in the browser, while orders are placed directly on
 * the platform, and the guest's page shows the effect on the menu. Other tests cover what can go
 * wrong around this: two people editing one dish, a recipe that changes after its import,
 * movements recorded without a network, and scanned packages. Quantities are typed the Italian way
 * and read back as numbers from the stored articles.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { recipes } from '../../platform/backoffice/recipes';
import { purchaseCostBasis } from '../../platform/backoffice/purchaseCosts';
import { inventorySettings, stockItems } from '../../platform/backoffice/stock';
import { dishes } from '../../platform/menu/catalogue';
import { cancelOrder, moveOrder, placeOrder } from '../../platform/service/orders';
import { demoTableAddress } from '../../platform/service/demo/diningRoom';
import { venueOf } from '../../platform/venue/staff';
import { openOnPhone, showPackage } from '../support/phoneApp';
import { DESK, PHONE, signIn } from '../support/orvetta';
import { field, press, pressLike, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';
const osteria = () => venueOf(orvetta.platform, 1);
/**
 * Reads the stored quantity anew on each call, and gives undefined for an article that doesn't
 * exist.
 */
const stockOf = (name: string) => stockItems(osteria()).find((item) => item.name === name)?.quantity;

/** Places an order for the dish and accepts it. Returns the order's id. */
function sell(dishName: string, quantity: number): number {
  // A misspelt dish isn't reported here: it would be ordered with id 0 and price 0. The name must
  // match the menu exactly.
  const dish = dishes(osteria()).find(({ name }) => name === dishName);
  const items = [{ id: 0, dishId: dish?.id ?? 0, dishName, dishPrice: dish?.price ?? 0, quantity }];
  const { id } = placeOrder(orvetta.platform, osteria(), { tableNumber: 20, orderType: 'TABLE', items });
  moveOrder(orvetta.platform, osteria(), id, 'CONFIRMED');
  return id;
}

test('an article is bought, linked to a dish and sold, until guests no longer see the dish', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/inventory');
  await press(page, '+ Nuovo articolo');
  await field(page, 'Nome *').fill('Manzo');
  await field(page, 'Unità di misura *').selectOption('KG');
  // Some scales write two kilos as "2.000".
  await field(page, 'Giacenza iniziale (opzionale)').fill('2.000');
  // Text in an optional number field must stop the save with a message, not be dropped in silence.
  await field(page, 'Soglia di riordino (opzionale)').fill("un po'");
  await field(page, 'Costo per unità (opzionale)').fill('21,50 €');
  await field(page, 'Fornitore (opzionale)').selectOption({ label: 'Ortofrutta Rossi' });
  await press(page, 'Salva');
  await see(page, 'Scrivi un numero.');
  await field(page, 'Soglia di riordino (opzionale)').fill('0,5');
  await press(page, 'Salva');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // Only the name is filled in here. The article starts without stock, so a movement of 3 brings
  // it to 3.
  await press(page, '+ Nuovo articolo');
  await field(page, 'Nome *').fill('Vitello');
  await press(page, 'Salva');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await press(page, 'Movimento Vitello');
  await page.getByLabel('Quantità').fill('3');
  await press(page, 'Registra');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  expect([stockOf('Manzo'), stockOf('Vitello')]).toEqual([2, 3]);

  await page.getByRole('tab', { name: 'Distinta base' }).click();
  await page.getByLabel('Piatto', { exact: true }).selectOption({ label: 'Tagliata di manzo' });
  await press(page, '+ Aggiungi articolo');
  await page.getByLabel('Articolo', { exact: true }).selectOption({ label: 'Manzo' });
  await page.getByLabel('Quantità per porzione, Manzo').fill('0,3');
  await page.getByLabel('auto-86').check();
  const figures = page.getByRole('region', { name: 'Food cost' });
  // 0.3 kg at 21.50 € per kg, in a dish that costs 22 €.
  await see(figures, '6,45');
  // 2 kg in stock are enough for 6 whole portions of 0.3 kg, and 6.45 / 22 is 29%.
  await see(figures, '~6');
  await see(figures, '(food cost 29%)');
  const lacking = page.getByRole('region', { name: 'Copertura menu' }).getByText('Tagliata di manzo');
  await lacking.waitFor();
  await press(page, 'Salva distinta base');
  // The button is disabled again once nothing is left to save, which makes it the sign that the
  // save is done.
  await expect.poll(() => page.getByRole('button', { name: 'Salva distinta base' }).isDisabled()).toBe(true);
  await lacking.waitFor({ state: 'detached' });

  // The demo address is complete, but only the part after the origin is passed on.
  const guest = await orvetta.open(demoTableAddress(orvetta.platform).replace(orvetta.origin, ''), PHONE);
  await see(guest, 'Tagliata di manzo');
  const first = sell('Tagliata di manzo', 4);
  // 2 - 4 × 0.3 = 0.8 kg, still enough for two portions, so guests keep seeing the dish.
  expect(stockOf('Manzo')).toBe(0.8);
  await guest.reload();
  await see(guest, 'Tagliata di manzo');
  sell('Tagliata di manzo', 2);
  // 0.8 - 2 × 0.3 leaves 0.2 kg, less than one portion, and auto-86 takes the dish off the menu.
  // In floating point the difference is slightly more than 0.2, so the exact comparison needs a
  // rounded stock.
  expect(stockOf('Manzo')).toBe(0.2);
  await guest.reload();
  // Wait for another dish first. On a page that is still loading, the count below would be 0 for
  // the wrong reason.
  await see(guest, 'Galletto alla brace');
  expect(await guest.getByText('Tagliata di manzo').count()).toBe(0);

  await page.reload();
  await page.getByRole('tab', { name: 'Riordino' }).click();
  // 0.2 kg is below the reorder threshold of 0.5, so the article is listed under its supplier.
  await see(page.getByRole('region', { name: 'Da ordinare: Ortofrutta Rossi' }), 'Manzo');
  // The first order had four portions, so 1.2 kg come back: 0.2 + 1.2 = 1.4.
  cancelOrder(orvetta.platform, osteria(), first);
  expect(stockOf('Manzo')).toBe(1.4);

  // The stock is back, but guests don't see the dish again until staff confirm it.
  await page.reload();
  await page.getByRole('tab', { name: 'Piatti' }).click();
  await see(page, 'Le scorte ci sono di nuovo.');
  await press(page, 'Torna disponibile: Tagliata di manzo');
  await page.getByText('Le scorte ci sono di nuovo.').waitFor({ state: 'detached' });
  await guest.reload();
  await see(guest, 'Tagliata di manzo');

  await page.getByRole('checkbox', { name: 'Gli ordini scalano il magazzino' }).click();
  await expect.poll(() => inventorySettings(osteria()).get().orderDepletionEnabled).toBe(false);
  await press(page, 'Cambia');
  await field(page, 'La tua risposta').selectOption('no');
  await press(page, 'Salva');
  await expect.poll(() => purchaseCostBasis(osteria()).get().vatDeductsInputTax).toBe(false);
});

test("unsaved ingredients of a dish survive a colleague's save and a refresh, and never move to another dish", async () => {
  const risotto = dishes(osteria()).find(({ name }) => name === 'Risotto al limone');
  const path = `/admin/inventory?tab=bom&dish=${risotto?.id}`;
  // Both pages load the dish before either of them saves, so each starts from the same
  // ingredients.
  const [mine, hers] = [await orvetta.openAs(OWNER, path), await orvetta.openAs(OWNER, path)];
  const butter = 'Quantità per porzione, Burro';
  await mine.getByLabel(butter).fill('35');
  // Leaving the tab and coming back must not throw away the quantity that was typed.
  await mine.getByRole('tab', { name: 'Articoli' }).click();
  await mine.getByRole('tab', { name: 'Distinta base' }).click();
  await hers.getByLabel('Quantità per porzione, Limoni di Amalfi').fill('0,5');
  await press(hers, 'Salva distinta base');
  await expect.poll(() => hers.getByRole('button', { name: 'Salva distinta base' }).isDisabled()).toBe(true);
  // Sends the event of a page that becomes visible again, without really switching windows. The
  // refresh must leave the unsaved 35 alone.
  await mine.evaluate(() => window.dispatchEvent(new Event('visibilitychange')));
  expect(await mine.getByLabel(butter).inputValue()).toBe('35');
  await press(mine, 'Salva distinta base');
  await expect
    .poll(() => mine.getByLabel('Quantità per porzione, Limoni di Amalfi').inputValue())
    .toBe('0,5');
  expect(await mine.getByLabel(butter).inputValue()).toBe('35');

  // After a corrected mistake, a single press on the button is enough.
  await mine.getByLabel(butter).fill("un po'");
  await mine.getByLabel(butter).blur();
  await see(mine, 'Scrivi un numero.');
  await mine.getByLabel(butter).fill('36');
  await press(mine, 'Salva distinta base');
  await expect.poll(() => mine.getByRole('button', { name: 'Salva distinta base' }).isDisabled()).toBe(true);

  // With these requests blocked, the ingredients of the next dish can't be loaded. The page must
  // offer a retry and no save button, because a save could write the previous dish's rows to this
  // one.
  await mine.route('**/components', (route) => route.abort());
  await mine.getByLabel('Piatto', { exact: true }).selectOption({ label: 'Polpo alla griglia' });
  await mine.getByRole('button', { name: 'Riprova' }).waitFor();
  expect(await mine.getByRole('button', { name: 'Salva distinta base' }).count()).toBe(0);
});

test('ingredients imported from a recipe match new articles, and follow changes of the recipe', async () => {
  const pasta = dishes(osteria()).find(({ name }) => name === 'Spaghetti alle vongole');
  const page = await orvetta.openAs(OWNER, `/admin/inventory?tab=bom&dish=${pasta?.id}`);
  // Opens the import and picks the recipe. It runs twice, since the proposal has to be made again
  // after the recipe has changed.
  const propose = async () => {
    await press(page, '🧑‍🍳 Importa da ricetta');
    await page.getByLabel('Importa la distinta base').selectOption('Spaghetti alle vongole (4 porzioni)');
  };
  await propose();
  const garlic = page.getByRole('row', { name: 'aglio' });
  await see(garlic, 'nessun articolo corrispondente');
  // The article is created while the proposal is open, and its row must find the match without a
  // new import.
  await press(page, '+ Nuovo articolo');
  await field(page, 'Nome *').fill('Aglio');
  await press(page, 'Salva');
  await see(garlic, 'da compilare');

  await page.goto(`${orvetta.origin}/#/admin/recipes`);
  await page.getByRole('heading', { name: 'Ricette' }).first().waitFor();
  const recipe = recipes(osteria()).find(({ name }) => name === 'Spaghetti alle vongole')!;
  // Changes the recipe behind the page's back. For 4 portions, 400 g make 100 g each, shown as 0.1
  // kg. The old 320 g would give 0.08.
  recipes(osteria()).change(recipe.id, { ingredients: recipe.ingredients.replace('320 g', '400 g') });
  await page.goBack();
  await propose();
  await expect.poll(() => page.getByRole('row', { name: 'spaghetti' }).innerText()).toContain('0,1\u00a0kg');
});

/** Opens an article's sheet, enters the quantity in this tab, and sends it. */
async function move(
  page: Page,
  tab: string,
  quantity: string,
  button: string,
  article = 'Burro',
): Promise<void> {
  // The button's label goes on with the stock after the name, so only its beginning is matched.
  await pressLike(page, new RegExp(`^${article}`));
  const sheet = page.getByRole('dialog', { name: article });
  await sheet.getByRole('tab', { name: tab }).click();
  await sheet.getByRole('textbox').fill(quantity);
  await press(sheet, button);
  // The next movement starts from the list, so the sheet must be gone first.
  await sheet.waitFor({ state: 'detached' });
}

test('a delivery and a stock count recorded offline are sent later, in the same order', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/inventory', PHONE);
  await page.getByRole('button', { name: /^Burro, 3.600 g/ }).waitFor();
  // Blocks the calls for the whole browser context, so nothing reaches the platform until they are
  // let through again.
  await page.context().route('**/api/**', (route) => route.abort());
  await move(page, 'Carico', '400', 'Registra carico');
  await page.getByRole('button', { name: 'Burro, 4.000 g, in attesa di rete' }).waitFor();
  // The count replaces the stock, while the delivery adds to it: 3,600 + 400 = 4,000, then 1,200.
  // Sent the other way round, the result would be 1,600.
  await move(page, 'Rettifica', '1.200', 'Conferma rettifica');
  await page.getByRole('button', { name: 'Burro, 1.200 g, in attesa di rete' }).waitFor();
  await page.context().unroute('**/api/**');
  // The browser itself was never offline and won't send this event, so the test does.
  await page.evaluate(() => window.dispatchEvent(new Event('online')));
  await page.getByRole('button', { name: 'Burro, 1.200 g, sotto scorta' }).waitFor();
  expect(stockOf('Burro')).toBe(1200);

  // 27 bottles of 0.75 l.
  await move(page, 'Rettifica', '20,25', 'Conferma rettifica', 'Albana secco');
  expect(stockOf('Albana secco')).toBe(20.25);
  await move(page, 'Rettifica', '9,5', 'Conferma rettifica', 'Limoni di Amalfi');
  expect(stockOf('Limoni di Amalfi')).toBe(9.5);
});

test('a scanned package becomes an article, which the next scan opens', async () => {
  const page = await openOnPhone(orvetta, '/admin/inventory');
  await signIn(page, OWNER);
  // Sets what the camera will see, so it must come before the scan.
  await showPackage(page, '8001234567897', 'EAN_13');
  await press(page, '📷 Scansiona');
  await see(page, 'Nel catalogo comune');
  // A report that was cancelled with "Indietro" isn't unsaved text, so the sheet closes without a question.
  await press(page, 'Segnala dati errati');
  await field(page, 'Motivo').fill('La marca giusta è Orto Sole');
  await press(page, 'Indietro');
  await press(page, 'Chiudi');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await press(page, '📷 Scansiona');
  await press(page, '＋ Nuovo articolo');
  await see(page, 'Passata di pomodoro Orto Sole 700 g');
  await press(page, 'Crea articolo');
  const sheet = page.getByRole('dialog', { name: 'Passata di pomodoro Orto Sole 700 g' });
  await press(sheet, 'Chiudi');
  // The code now belongs to an article, so the scan opens its sheet directly. The locator searches
  // again each time it is used, and so finds the reopened sheet.
  await press(page, '📷 Scansiona');
  await press(sheet, 'Chiudi');

  // In codes like this one the weight or price is part of the number. It therefore can't become an
  // article of its own, only be linked to an existing one.
  await showPackage(page, '2112345678900', 'EAN_13');
  await press(page, '📷 Scansiona');
  await see(page, 'È un codice a peso o prezzo variabile');
  expect(await page.getByRole('button', { name: '＋ Nuovo articolo' }).count()).toBe(0);
  await press(page, 'Associa il codice 2112345678900 a Cozze');
  await page.getByRole('dialog', { name: 'Cozze' }).waitFor();

  // An ordinary browser page of phone size has no code reader, and must say so instead of waiting
  // for a scan.
  const tab = await orvetta.openAs(OWNER, '/admin/inventory', { ...DESK, ...PHONE });
  await press(tab, '📷 Scansiona');
  await see(tab, 'Il lettore di codici non è disponibile su questo dispositivo.');
});
