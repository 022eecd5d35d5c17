/*
 * Browser journeys at a restaurant's cash desk, often with a desk and a phone open on the same
 * bills. Tests create or change bills directly in the platform's payments, make a page refresh
 * with a visibility event, then press buttons and check both the screen and the stored status.
 * Requests are aborted, held or answered with an error to separate what a page learns from an
 * action's own answer from what it learns by reloading the list. The order of those interceptions
 * and presses is therefore part of each test.
 */
import type { Page } from 'playwright-core';
import { beforeEach, describe, expect, test } from 'vitest';
import { DAY, SECOND } from '../../platform/kit/clock';
import { placeOrder } from '../../platform/service/orders';
import { openPayment, payments } from '../../platform/cassa/payments';
import { venueOf } from '../../platform/venue/staff';
import { addTables } from '../../platform/service/tables';
import { restaurants } from '../../platform/venue/venues';
import type { PaymentMethod } from '../../src/cassa/cassaModel';
import { PHONE } from '../support/orvetta';
import { fillInvoice, holdRequests, pressLike, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const osteria = () => venueOf(orvetta.platform, 1);

/**
 * Matches only the request that reads the list, because the question mark must follow "cassa"
 * directly. Actions such as mark-paid or refund still get through while reading fails.
 */
const READING = /\/restaurant\/cassa\?/;

const openDesk = () => orvetta.openAs('cassa@osteria.example', '/admin/cassa');
const openPhone = () => orvetta.openAs('titolare@osteria.example', '/admin/cassa', PHONE);

/** Adds a table whose guests have ordered, and ask for the bill. */
function askForBill(dishPrice: number, paymentMethod: PaymentMethod = 'TABLE'): { id: number; name: string } {
  // A new table for each bill keeps its name apart from the tables already in the demo. The
  // payment is opened but not settled, so it starts as PENDING.
  const { platform } = orvetta;
  const [table] = addTables(osteria(), [2]);
  const { id } = placeOrder(platform, osteria(), {
    orderType: 'TABLE',
    tableNumber: table!.tableNumber,
    chargesCents: 0,
    items: [{ dishId: 1, dishName: 'Menu del giorno', dishPrice, quantity: 1 }],
  });
  const bill = openPayment(platform, osteria(), { paymentMethod, orderIds: [id] });
  return { id: bill.id, name: `Tavolo ${table!.tableNumber}` };
}

/** Simulates a return to the page, which refreshes its list. */
const lookAt = (page: Page) => page.evaluate(() => void window.dispatchEvent(new Event('visibilitychange')));

test("a bill paid partly in cash and partly by card, with an invoice, can't be collected again", async () => {
  const [desk, phone] = await Promise.all([openDesk(), openPhone()]);
  // Wait for the first load, because returning to the page while it runs wouldn't trigger another refresh.
  await Promise.all([see(desk, 'Tavolo 14'), phone.getByRole('button', { name: 'Tavolo 14' }).waitFor()]);
  // These guests have opened the card payment page, but then come to the desk.
  const { id, name } = askForBill(40.35, 'STRIPE');
  // The bill was created behind the pages' backs, so both have to refresh before they can show it.
  await Promise.all([lookAt(desk), lookAt(phone)]);
  await phone.getByRole('button', { name: `${name}, carta: non ancora pagato` }).waitFor();

  await pressLike(desk.getByRole('article', { name }), 'Segna pagato');
  const dialog = desk.getByRole('dialog', { name: `Incasso ${name}` });
  await dialog.getByText('forse sta pagando ora').waitFor();
  await dialog.getByLabel('Incassa ed emetti').check();
  await dialog.getByLabel("Un po' e un po'").check();
  // Typed key by key, as a cashier would. "15,5" has to be read as 15,50, which leaves 40,35 −
  // 15,50 = 24,85 for the card.
  await dialog.getByLabel('Quanto in contanti').pressSequentially('15,5');
  await dialog.getByText('Il resto, 24,85 €, con carta o bancomat.').waitFor();
  await dialog.getByLabel('Fattura').check();
  await pressLike(dialog, 'Segna pagato');
  // The same field must be both marked invalid and focused. Without the invoice details the press
  // collects nothing, which the status check confirms.
  await dialog.getByLabel('Partita IVA').and(desk.locator('[aria-invalid]:focus')).waitFor();
  expect(payments(osteria()).get(id).status).toBe('PENDING');

  await fillInvoice(dialog);
  // The answer is lost, but the cashier must not read that there was nothing left to collect.
  await desk.route('**/mark-paid', (route) => route.fetch().then(() => route.abort()));
  await pressLike(dialog, 'Segna pagato');
  await dialog.waitFor({ state: 'detached' });
  await expect.poll(() => desk.getByRole('article', { name }).count()).toBe(0);
  // The page hides the bill, but only the stored payment proves that the lost request did its work
  // and kept the invoice choice.
  expect(payments(osteria()).get(id)).toMatchObject({ status: 'PAID', document: { choice: 'INVOICE' } });

  // The phone still holds its old list. After this refresh the bill leaves the open ones and turns
  // up among those paid today.
  await lookAt(phone);
  await phone.getByRole('button', { name }).waitFor({ state: 'detached' });
  await pressLike(phone, 'Pagati oggi');
  await phone.getByRole('button', { name }).waitFor();
});

test("refunds and voided receipts are not offered again, even if the list can't be refreshed", async () => {
  // Advance the clock until the demo's receipts have been issued.
  orvetta.platform.clock.advance(10 * SECOND);
  // Date the demo's card payments today, because just after midnight they would be yesterday's.
  for (const { id } of payments(osteria()).where(
    ({ status, paymentMethod }) => status === 'PAID' && paymentMethod === 'STRIPE',
  ))
    payments(osteria()).change(id, { requestedAt: orvetta.platform.clock.now().toISOString() });
  // Both pages are opened after the demo's data has been adjusted, so their first load already
  // includes the issued receipts and today's dates.
  const [desk, phone] = await Promise.all([openDesk(), openPhone()]);
  await pressLike(phone, 'Pagati oggi');
  await pressLike(phone, 'Tavolo 2, pagato con carta');
  const sheet = phone.getByRole('dialog', { name: 'Tavolo 2' });
  await pressLike(sheet, '↩️ Rimborsa');
  await pressLike(sheet, 'Sì, rimborsa');
  await sheet.getByText('Rimborsato').waitFor();
  // The plain refund is gone, but the receipt still stands, so voiding it remains on offer. The
  // list of buttons is polled because it changes after the refund text may already be visible.
  await expect
    .poll(() => sheet.getByRole('button').allTextContents())
    .toEqual(['Chiudi', '🧾\u00a0Rimborsa e annulla']);

  await pressLike(desk, 'Tutti');
  // The exact name keeps "Tavolo 2" from also matching a longer table number that begins with 2.
  const card = desk.getByRole('article', { name: 'Tavolo 2', exact: true });
  await card.getByText('Rimborsato').waitFor();
  await pressLike(card, 'Rimborsa e annulla');
  const correction = desk.getByRole('dialog', { name: 'Rimborsa e annulla' });
  await correction.getByLabel('Motivo').selectOption('CONTESTAZIONE_SERVIZIO');
  // The money has already been refunded, so this only voids the receipt.
  await correction.getByText('Il rimborso è già stato fatto').waitFor();
  // Checked after the text about the earlier refund has appeared, because a count doesn't wait and
  // would pass on a dialog that is still loading.
  expect(await correction.getByText('riceve indietro').count()).toBe(0);
  await pressLike(correction, 'Annulla lo scontrino');
  // The chosen reason requires a note, so the first press brings up this message instead of
  // finishing the correction.
  await correction.getByText('Per questo motivo serve anche una nota').waitFor();
  await correction.getByLabel('Nota').fill('Piatto freddo');
  // The refund is no proof that the receipt was voided, so the outcome is unknown.
  await desk.route('**/cancel-receipt', (route) => route.abort(), { times: 1 });
  // This request is dropped before it reaches the server. The interception applies once, so the
  // next press gets through.
  await pressLike(correction, 'Annulla lo scontrino');
  await correction.getByText('Non sappiamo se la rettifica è stata emessa').waitFor();
  // With reading broken, the card can lose its buttons only through the answer to the correction
  // itself, not through a refreshed list.
  await desk.route(READING, (route) => route.fulfill({ status: 500 }));
  await pressLike(correction, 'Annulla lo scontrino');
  await correction.waitFor({ state: 'detached' });
  await expect.poll(() => card.getByRole('button').count()).toBe(0);

  await pressLike(sheet, 'Chiudi');
  // Here the refund is aborted without being forwarded, so the server never receives it and the
  // phone can only say that the outcome is unknown.
  await phone.route('**/refund', (route) => route.abort());
  await pressLike(phone, 'Tavolo 10, pagato con carta');
  await pressLike(phone.getByRole('dialog'), '↩️ Rimborsa');
  await pressLike(phone, 'Sì, rimborsa');
  await phone.getByText('Non sappiamo se il rimborso è partito').waitFor();

  // This time the refund reaches the server, and only the answer is lost.
  await phone.route('**/refund', (route) => route.fetch().then(() => route.abort()));
  // The interception added last is the one that runs, so this press is forwarded although the
  // earlier one is still registered. The phone then has to discover the refund from the list.
  await pressLike(phone, 'Sì, rimborsa');
  await phone.getByRole('dialog').getByText('Rimborsato').waitFor();
});

test('an old bill is still listed with its date, and a changed amount has to be confirmed before it is collected', async () => {
  const { id, name } = askForBill(20);
  // The bill is dated back in the store before the desk opens, so the first load already has to
  // place it among those of earlier days.
  const fourDaysAgo = new Date(orvetta.platform.clock.now().getTime() - 4 * DAY).toISOString();
  payments(osteria()).change(id, { requestedAt: fourDaysAgo });
  const desk = await openDesk();
  // A tablet with the wrong date must still load the bills of the venue's current day.
  await desk.clock.setSystemTime(Date.now() - DAY);
  // The reload makes the page start with the wrong date, instead of keeping a list it loaded with
  // the right one.
  await desk.reload();
  await see(desk, 'Tavolo 14');
  await desk.getByText('Ancora aperti dai giorni scorsi (1)').click();
  // An older bill shows day and month before the time, since a time alone would look like today's.
  await desk
    .getByRole('article', { name })
    .getByText(/^\d\d\/\d\d, \d\d:\d\d$/)
    .waitFor();
  await pressLike(desk.getByRole('article', { name }), 'Segna pagato');
  const dialog = desk.getByRole('dialog', { name: `Incasso ${name}` });
  await dialog.getByLabel('Incassa senza emettere').check();

  // Changed in the store while the dialog is open, from 2000 to 3500 cents. The desk learns of it
  // only through the refresh that follows.
  payments(osteria()).change(id, { totalCents: 3500 });
  await lookAt(desk);
  await dialog.getByText('era di 20,00 €, ora è di 35,00 €').waitFor();
  expect(await dialog.getByRole('button', { name: 'Segna pagato' }).isDisabled()).toBe(true);
  // Accepts the new amount, which becomes the one that later changes are compared with: the next
  // message says 35,00 €, not the original 20,00 €.
  await pressLike(dialog, 'Continua con');

  // The bill grows again, and the button is pressed before the list is refreshed.
  payments(osteria()).change(id, { totalCents: 4200 });
  // The dialog still believes in 35,00 € when this is pressed. The bill must stay PENDING, because
  // nobody has agreed to 42,00 € yet.
  await pressLike(dialog, 'Segna pagato');
  await dialog.getByText('era di 35,00 €, ora è di 42,00 €').waitFor();
  expect(payments(osteria()).get(id).status).toBe('PENDING');
  await pressLike(dialog, 'Continua con');
  // The list can't be read from here on, so the bill has to disappear because of the successful
  // collection alone.
  await desk.route(READING, (route) => route.fulfill({ status: 500 }));
  await pressLike(dialog, 'Segna pagato');
  await dialog.waitFor({ state: 'detached' });
  await expect.poll(() => desk.getByRole('article', { name }).count()).toBe(0);
});

describe('a venue that issues its own receipts', () => {
  // Vitest runs the returned function after each test, which gives the venue its platform receipts
  // back even when a test fails.
  beforeEach(() => {
    restaurants(orvetta.platform).change(1, { platformFiscalEnabled: false });
    return () => void restaurants(orvetta.platform).change(1, { platformFiscalEnabled: true });
  });

  test('collects a bill with two separate presses, but not with a double tap', async () => {
    const { id, name } = askForBill(20);
    const phone = await openPhone();
    await pressLike(phone, name);
    const sheet = phone.getByRole('dialog', { name });
    // Matches the button only while it is enabled, so the wait below ends when the sheet can
    // really be used.
    const collect = sheet.getByRole('button', { name: 'Incassa', disabled: false });
    await collect.waitFor();
    // Stop the clock, so that no time passes between the two taps on a slow machine.
    await phone.clock.pauseAt(Date.now() + 10 * SECOND);
    // With the page's clock stopped, both taps carry the same time. The delay only sets how long
    // each tap is held down.
    await collect.dblclick({ delay: 60 });
    await phone.clock.resume();
    // The double tap leads to this warning rather than to a payment, and the bill is still
    // PENDING. The clock must run again before the separate press below.
    await sheet.getByText('è in arrivo').waitFor();
    expect(payments(osteria()).get(id).status).toBe('PENDING');
    await pressLike(sheet, 'Incassa');
    await sheet.waitFor({ state: 'detached' });
    // The sheet may close before the stored payment is checked, so the status is polled.
    await expect.poll(() => payments(osteria()).get(id).status).toBe('PAID');
  });
});

test('a cashier who is slower than a colleague is told so, and collects nothing', async () => {
  const { id, name } = askForBill(20);
  const [desk, phone] = await Promise.all([openDesk(), openPhone()]);
  await pressLike(desk.getByRole('article', { name }), 'Segna pagato');
  const dialog = desk.getByRole('dialog', { name: `Incasso ${name}` });
  await dialog.getByLabel('Incassa senza emettere').check();
  // Hold the desk's next refresh, which would show the change before the press.
  const release = await holdRequests(desk, READING);

  // Going back from the first cancellation must leave the bill untouched. Only the second attempt,
  // with its confirmation, cancels it.
  await pressLike(phone, name);
  await pressLike(phone, 'Annulla richiesta');
  await pressLike(phone, 'Indietro');
  expect(payments(osteria()).get(id).status).toBe('PENDING');
  await pressLike(phone, 'Annulla richiesta');
  await pressLike(phone, 'Sì, annulla la richiesta');
  await phone.getByRole('dialog').waitFor({ state: 'detached' });

  // Pressed while the refresh is still held, so the dialog offers a bill that the phone has
  // already cancelled. Releasing earlier could disable the button before the press and leave the
  // race untested.
  await pressLike(dialog, 'Segna pagato');
  release();
  await dialog.getByText('questa richiesta è cambiata').waitFor();
  expect(await dialog.getByRole('button', { name: 'Segna pagato' }).isDisabled()).toBe(true);
  // CANCELLED rather than PAID shows that the late press didn't override the colleague's change.
  expect(payments(osteria()).get(id).status).toBe('CANCELLED');
});

test("bills that can't be loaded don't look like an empty cash desk", async () => {
  // Starts outside the cash desk, so that the failing answer is in place before the page reads its
  // bills for the first time.
  const phone = await orvetta.openAs('titolare@osteria.example', '/admin/app', PHONE);
  await phone.route(READING, (route) => route.fulfill({ status: 500 }));
  await phone.getByRole('link', { name: 'Cassa' }).click();
  await phone.getByText('Impossibile caricare le richieste').waitFor();
  // Safe to count now that the error is visible. The message for an empty list must not stand
  // beside it.
  expect(await phone.getByText('Nessuna richiesta').count()).toBe(0);
  await phone.unroute(READING);
  await pressLike(phone, 'Riprova');
  const tile = phone.getByRole('button', { name: 'Tavolo 14' });
  await tile.waitFor();

  // Now a refresh fails after a good load. The page has to report it but keep the bills it already
  // shows, so the tile is still counted once.
  await phone.route(READING, (route) => route.fulfill({ status: 500 }));
  await lookAt(phone);
  await phone.getByRole('alert').getByText('Impossibile caricare').waitFor();
  expect(await tile.count()).toBe(1);
});
