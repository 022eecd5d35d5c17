/*
 * Follows takeaway from the daily menu and the orders to capacity and analysis, mostly from the
 * desk and partly on a phone. Orders are placed directly in the platform, so the tests begin where
 * the staff's work begins. Where two pages are open, a change in one is awaited in the other.
 * Several tests make a request fail or change data behind a page's back, and then check that the
 * screen returns to what is really stored.
 */
import { readFile } from 'node:fs/promises';
import { expect, test } from 'vitest';
import { orders, placeOrder } from '../../platform/service/orders';
import { venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { EU_ALLERGEN_CODES } from '../../src/menu/allergens/allergens';
import { PHONE } from '../support/orvetta';
import { pressLike } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';

test("today's list can be emptied and filled from the repertoire, and a refused change is undone", async () => {
  const desk = await orvetta.openAs(OWNER, '/admin/takeaway/menu');
  await pressLike(desk, 'Svuota la lista di oggi');
  // From here on this page gets a refusal for the repertoire, also after a reload. Emptying
  // today's list must work nevertheless. The phone below is a page of its own and isn't affected.
  await desk.route('**/takeaway/repertoire', (route) => route.fulfill({ status: 400, json: {} }));
  await desk.getByRole('dialog').getByRole('button', { name: 'Togli tutto' }).click();
  await desk.getByText('oggi non vendi nulla').waitFor();
  // Has to be exact, since "10 in vendita" would also contain this text.
  await desk.getByText('0 in vendita', { exact: true }).waitFor();

  const phone = await orvetta.openAs(OWNER, '/admin/takeaway/menu', PHONE);
  // The first dish put on sale from the phone is refused by the server, so the list must go back
  // to being empty.
  orvetta.platform.disturbances.plan('PUT', '/api/takeaway/daily-menu', { status: 500, body: {} });
  await pressLike(phone, 'Metti oggi');
  await phone.getByText('Non è riuscito l’aggiornamento del menu di oggi.').waitFor();
  await phone.getByText('Nessun piatto in vendita oggi').waitFor();
  const usual = phone.getByRole('button', { name: 'dal repertorio' });
  // Counted before a dish joins the repertoire, because the two checks below are relative to it.
  // If it is 3 now, 4 dishes are in the repertoire afterwards, and "Tutto il repertorio" must put
  // exactly those 4 on sale.
  const before = await usual.count();
  await pressLike(phone, 'al repertorio');
  await expect.poll(() => usual.count()).toBe(before + 1);
  await pressLike(phone, 'Tutto il repertorio');
  await phone.getByText('oggi non vendi nulla').waitFor({ state: 'hidden' });
  await expect.poll(() => phone.getByRole('button', { name: 'In vendita oggi' }).count()).toBe(before + 1);

  // With this switched off, takeaway can't accept orders, and both the desk and the phone have to
  // say so once they are reloaded.
  restaurants(orvetta.platform).change(1, { fiscalEnabled: false });
  for (const page of [desk, phone]) {
    await page.reload();
    await page.getByText('L’asporto non può accettare ordini').waitFor();
  }
  // Switched back on, so that the setting doesn't outlast this test.
  restaurants(orvetta.platform).change(1, { fiscalEnabled: true });
});

test('an order is accepted at the desk, and completed and reopened in the kitchen', async () => {
  // No pickup time is given, so the desk lists the order under "Prima possibile". The allergen
  // makes the warning appear that is awaited below.
  placeOrder(orvetta.platform, venueOf(orvetta.platform, 1), {
    orderType: 'TAKEAWAY',
    customerName: 'Ada Neri',
    customerAllergens: [EU_ALLERGEN_CODES[0]!],
    items: [{ dishId: 1, dishName: 'Margherita', dishPrice: 8.5, quantity: 2 }],
  });
  const desk = await orvetta.openAs(OWNER, '/admin/takeaway/orders');
  const row = desk.getByRole('listitem').filter({ hasText: 'Prima possibile — Ada Neri' });
  await row.getByText('da evitare del tutto').waitFor();
  await row.getByRole('button', { name: 'Accetta' }).click();
  // The next button shows that the order has been accepted, so the kitchen finds it ready to be
  // worked on.
  await row.getByRole('button', { name: 'Pronto' }).waitFor();

  const phone = await orvetta.openAs('cucina@osteria.example', '/admin/orders', PHONE);
  await phone.getByText('Ritiro asporto').click();
  const card = phone.getByRole('article').filter({ hasText: 'Ada Neri' });
  // Exact, because the name would otherwise also match a longer label that contains "Pronto".
  await card.getByRole('button', { name: 'Pronto', exact: true }).click();
  await card.getByRole('button', { name: 'Ritirato' }).click();
  await card.getByText('Ritirato — ordine concluso.').waitFor();
  // Takes back the last step only: the order returns to being ready and isn't cancelled.
  await card.getByRole('button', { name: 'Annulla' }).click();
  await expect.poll(() => card.textContent()).toContain('Pronto da servire');
  // The desk has stayed open all along and must offer "Ritirato" again without a reload.
  await row.getByRole('button', { name: 'Ritirato' }).waitFor();
});

test("a late press doesn't move back an order that a colleague has moved on", async () => {
  const venue = venueOf(orvetta.platform, 1);
  const { id } = placeOrder(orvetta.platform, venue, {
    orderType: 'TAKEAWAY',
    customerName: 'Ugo Lai',
    items: [{ dishId: 1, dishName: 'Margherita', dishPrice: 8.5, quantity: 1 }],
  });
  const desk = await orvetta.openAs(OWNER, '/admin/takeaway/orders');
  const row = desk.getByRole('listitem').filter({ hasText: 'Ugo Lai' });
  // The page must have loaded the order in its first state. Otherwise it would show the change
  // below from the start, and there would be no late press.
  await row.getByRole('button', { name: 'Accetta' }).waitFor();
  // Changes the order without an event, so that this window doesn't notice.
  orders(venue).change(id, { status: 'READY' });
  // This button is out of date: the order is already ready, and accepting it now would move it
  // back.
  await row.getByRole('button', { name: 'Accetta' }).click();
  await desk.getByText("nel frattempo l'ordine è cambiato").waitFor();
  // The refusal also has to bring the page up to date, so it offers the step that follows
  // "Pronto".
  await row.getByRole('button', { name: 'Ritirato' }).waitFor();
  expect(orders(venue).get(id).status).toBe('READY');
});

test('the capacity is saved, and an empty field means the default', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/takeaway/settings');
  await page.getByLabel('Ogni quanti minuti').fill('');
  // Typed key by key, so the characters go into the field as on a keyboard. The result is not a
  // whole number and must be refused before anything is saved.
  await page.getByLabel('Quanti ordini al massimo').pressSequentially(',5');
  await pressLike(page, 'Salva capienza');
  await page.getByText('Scrivi un numero intero').waitFor();
  await page.getByLabel('Quanti ordini al massimo').fill('1');
  // Starts waiting before the press and is awaited only at the end, so the request can't slip by
  // unnoticed.
  const sent = page.waitForRequest((request) => request.method() === 'PUT');
  await pressLike(page, 'Salva capienza');
  await page.getByText('Capienza salvata.').waitFor();
  // The empty field is sent as null, which stands for the default, and not as 0 or an empty text.
  // The other value is sent as the number 1.
  expect((await sent).postDataJSON()).toEqual({ slotIntervalMinutes: null, maxOrdersPerSlot: 1 });
});

test('an analysis of the orders survives a change of tab, and its CSV can be downloaded and archived', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/orders');
  await page.getByRole('heading', { name: 'Analisi ordini con AI' }).click();
  await page.getByLabel('Domanda').fill('Quali piatti sono in trend?');
  await page.getByLabel('Includi CSV').check();
  await pressLike(page, "Chiedi all'AI");
  await page.getByText('I piatti più ordinati:').waitFor();
  // Leaves the tab with the answer and comes back to it. The buttons pressed afterwards belong to
  // the analysis, so it must still be there.
  await pressLike(page, 'Storico di oggi');
  await page.getByText('Tutti gli ordini di oggi raggruppati').waitFor();
  await pressLike(page, 'Lista ordini');

  const download = page.waitForEvent('download');
  await pressLike(page, 'Scarica CSV');
  // The file starts with a byte order mark, by which spreadsheet programs recognise UTF-8, and
  // separates its columns with semicolons.
  expect(await readFile(await (await download).path(), 'utf8')).toMatch(/^\uFEFFPiatto;Quantità/);
  await pressLike(page, 'Salva in Gestione Documenti');
  await page.getByText('Documento salvato.').waitFor();
});
