/*
 * Manages tables, rooms, QR codes and the order PIN as the owner, and tries the results out as a
 * guest on a phone. A code is downloaded and decoded from its picture, and the guest opens the
 * address found in it, so the whole way from print to order is covered. The guest's page often
 * stays open while the owner changes something, which shows what an outdated code or PIN leads to.
 * Failures are planned on the platform just before the press that should meet them.
 */
import { buffer } from 'node:stream/consumers';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { readQrPicture } from '../../platform/testing/readQrPicture';
import { venueOf } from '../../platform/venue/staff';
import { diningTables } from '../../platform/service/tables';
import { addToCart, confirmPin, openPinDialog } from '../support/guest';
import { PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';

/**
 * Reads the stored tables afresh at each call, so a check sees what the pages have changed since.
 */
const tables = () => diningTables(venueOf(orvetta.platform, 1));
/**
 * Finds the collapsible section whose summary contains the title. Part of the title is enough, so
 * a summary may hold more text, such as a count.
 */
const panel = (page: Page, title: string) =>
  page.locator('details', { has: page.locator('summary', { hasText: title }) });
/**
 * The heading has to match exactly, or table 2 would also find the card of table 22.
 */
const card = (page: Page, tableNumber: number) =>
  page
    .getByRole('article')
    .filter({ has: page.getByRole('heading', { name: `Tavolo ${tableNumber}`, exact: true }) });

/** Returns the path that the downloaded QR code leads to. */
async function printCode(page: Page, tableNumber: number): Promise<string> {
  const save = card(page, tableNumber).getByRole('button', { name: 'Scarica QR' });
  // Starts listening before it clicks. A download that began before anyone waited for it would be
  // missed, and the test would hang until its timeout.
  const [file] = await Promise.all([page.waitForEvent('download'), save.click()]);
  expect(file.suggestedFilename()).toBe(`tavolo-${tableNumber}-qr.png`);
  // A picture that can't be read gives an empty path. The origin is removed because orvetta.open
  // takes a path.
  const address = readQrPicture(await buffer(await file.createReadStream())) ?? '';
  return address.replace(orvetta.origin, '');
}

/**
 * Goes as far as confirming the PIN and doesn't look at the outcome, because some callers expect a
 * refusal and others a sent order.
 */
async function order(guest: Page): Promise<void> {
  await addToCart(guest, 'Insalata di mare');
  await openPinDialog(guest);
  await confirmPin(guest);
}

test('new tables get a room and a QR code, which guests can order with until it is renewed', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/tables');
  await page.getByLabel('Quanti tavoli in massa').fill('3');
  await page.getByRole('button', { name: '+ Aggiungi in massa' }).click();
  // Numbering goes on after the 20 existing tables: three more are 21 to 23, which makes 23 in
  // total.
  await page.getByText('Creati 3 tavoli (n. 21–23).').waitFor();
  await page.getByText('23 attivi · 23 totali').waitFor();

  const number = page.getByLabel('Numero tavolo');
  await number.fill('77');
  // The route comes after the #, so the browser changes the view without loading the page again.
  // The 77 was typed but not sent, and has to survive this.
  await page.goto(`${orvetta.origin}/#/admin/sale`);
  await page.getByRole('heading', { level: 1, name: 'Sale' }).waitFor();
  expect(await number.inputValue()).toBe('77');
  // The spaces around the name must be dropped, as the message and the options below show it
  // without them.
  await page.getByRole('region', { name: 'Gestisci sale' }).getByLabel('Nome sala').fill(' Veranda ');
  await page.getByRole('button', { name: 'Aggiungi sala' }).click();
  await page.getByText('Sala "Veranda" creata.').waitFor();
  await page.getByLabel('Sala del tavolo 22').selectOption('Veranda');
  const veranda = panel(page, '🏠 Veranda');
  // Only table 22 has been moved here, so the new room must count exactly one.
  await veranda.getByText('1 tavolo', { exact: true }).waitFor();

  await veranda.locator('summary').click();
  await card(page, 22).getByRole('button', { name: 'Azioni' }).click();
  const printed = await printCode(page, 22);
  // The guest opens the table with the first code and keeps this page while the owner renews it.
  const guest = await orvetta.open(printed, PHONE);
  await guest.locator('#root').getByText('Tavolo 22').waitFor();

  await card(page, 22).getByRole('button', { name: 'Rigenera QR' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Rigenera QR' }).click();
  await page.getByText('QR del tavolo 22 rigenerato. Scarica il nuovo QR code.').waitFor();
  // This page still carries the old code, so the order must be refused although the page itself
  // was opened in time.
  await order(guest);
  await guest.getByRole('alert').getByText('Questo codice non vale più').waitFor();

  const reprinted = await printCode(page, 22);
  expect(reprinted).not.toBe(printed);
  // The same guest now follows the new code, and the order goes through.
  await guest.goto(orvetta.origin + reprinted);
  await order(guest);
  await guest.getByText('Ordine inviato!').waitFor();

  // A table can be switched off with one press, even with an open order.
  await card(page, 22).getByText('In attesa').waitFor();
  await card(page, 22).getByRole('button', { name: 'Disattiva' }).click();
  await card(page, 22).getByText('INATTIVO').waitFor();
  expect(tables().find(({ tableNumber }) => tableNumber === 22)?.active).toBe(false);
});

// Adding a table to a room takes two requests, one to create it and one to assign the room. The
// second is made to fail, which leaves a table without a room that must be neither hidden nor
// created again.
test('failures are reported, and nothing is created twice', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/sale');
  const { disturbances } = orvetta.platform;
  const form = page.getByRole('form', { name: 'Aggiungi tavolo' });
  const add = form.getByRole('button', { name: 'Aggiungi' });

  await form.getByLabel('Numero tavolo').fill('50');
  await form.getByLabel('Sala').selectOption('Terrazza');
  // Keeps the first request running for 300 ms, so that the second half of the double click
  // arrives while it is still unanswered.
  disturbances.plan('POST', '/api/tables', { delay: 300 });
  disturbances.plan('PATCH', /room$/, { status: 500 });
  await add.dblclick();
  await page.getByText('Il tavolo 50 è stato aggiunto, ma senza sala').waitFor();
  await panel(page, 'Tavoli senza sala').getByRole('heading', { name: 'Tavolo 50' }).waitFor();
  expect(tables().where(({ tableNumber }) => tableNumber === 50)).toHaveLength(1);
  // The form still holds number 50, so another press must lead to a message and not to a second
  // table.
  await add.click();
  await page.getByText("Il tavolo 50 c'è già.").waitFor();

  await card(page, 50).getByRole('button', { name: 'Azioni' }).click();
  await card(page, 50).getByRole('button', { name: 'No prenot.' }).click();
  await card(page, 50).getByText('Prenotazioni off').waitFor();
  // A planned failure is used up by one request: the first "Disattiva" fails and leaves the table
  // as it was, and the same press right after it works.
  disturbances.plan('PATCH', /active$/, { status: 500 });
  await card(page, 50).getByRole('button', { name: 'Disattiva' }).click();
  await page.getByText("Il tavolo 50 è rimasto com'era.").waitFor();
  await card(page, 50).getByRole('button', { name: 'Disattiva' }).click();
  await card(page, 50).getByText('INATTIVO').waitFor();
  await card(page, 50).getByRole('button', { name: 'Elimina' }).click();
  await page.getByRole('dialog').getByText('sparisce dalla sala').waitFor();
  await page.getByRole('dialog').getByRole('button', { name: 'Elimina' }).click();
  await card(page, 50).waitFor({ state: 'detached' });
});

test('a new PIN is shown once, and is the only one that guests can order with', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/table-pin');
  const current = page.getByRole('region', { name: 'PIN attuale' });
  // Presses two buttons of the same name, first the one in the region and then the one in the
  // dialog that asks for confirmation.
  const renew = async () => {
    await current.getByRole('button', { name: 'Rigenera PIN' }).click();
    await page.getByRole('dialog').getByRole('button', { name: 'Rigenera PIN' }).click();
  };
  // Asks for a digit after the label, so the test goes on only when the time of the last change
  // has been loaded.
  await current.getByText(/Ultimo aggiornamento: \d/).waitFor();
  orvetta.platform.disturbances.plan('POST', /order-pin/, { status: 500 });
  await renew();
  await page.getByText('Errore nella rigenerazione del PIN').waitFor();
  await current.getByText(/Ultimo aggiornamento: \d/).waitFor();

  await renew();
  // The new PIN is read from the page, as a text of exactly six digits. This is the one moment
  // when it is shown.
  const pin = (await current.getByText(/^\d{6}$/).textContent()) ?? '';
  const table = tables().find(({ tableNumber }) => tableNumber === 2);
  const guest = await orvetta.open(`/r/osteria-del-porto/order?t=2&qr=${table?.qrToken}`, PHONE);
  // Confirms with the usual PIN, which the renewal has just replaced. The dialog stays open after
  // the refusal, so the new PIN can be entered without filling the cart again.
  await order(guest);
  await guest.getByRole('alert').getByText('Il PIN non è giusto').waitFor();
  await confirmPin(guest, pin);
  await guest.getByText('Ordine inviato!').waitFor();

  await page.reload();
  // The region must have loaded before the PIN is counted: count answers at once, and would also
  // be 0 on an empty page.
  await current.getByText(/Ultimo aggiornamento: \d/).waitFor();
  expect(await current.getByText(pin).count()).toBe(0);
});
