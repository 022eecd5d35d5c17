/*
 * Browser journeys through a hotel's receipts and waiting card bills. Bills are collected straight
 * on the platform, then a person's presses in the page retry, void, refund or close them. The
 * first test carries one set of four bills through the whole cycle and compares the fiscal
 * register, the CSV files, the PDF and the report, so its later figures depend on each earlier
 * step. The other two tests cover a slow receipt file and a refund whose answer gets lost.
 */
import { extractText } from 'unpdf';
import { expect, test } from 'vitest';
import { changeFiscalCredentials, receiptOf } from '../../platform/cassa/fiscal';
import { keepChoice, offerDocuments } from '../../platform/cassa/fiscalDocuments';
import { openPayment } from '../../platform/cassa/payments';
import { settlePayment } from '../../platform/cassa/settlements';
import { SECOND } from '../../platform/kit/clock';
import { placeOrder } from '../../platform/service/orders';
import { venueOf } from '../../platform/venue/staff';
import type { PaymentMethod } from '../../src/cassa/cassaModel';
import { download, holdRequests, pressLike } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
/** The demo's hotel has no payments yet, so its figures only come from this test. */
const hotel = () => venueOf(orvetta.platform, 2);

const openReceipts = () => orvetta.openAs('titolare@belvedere.example', '/admin/cassa?tab=receipts');

/** Collects a bill. At the desk a receipt is issued at once, but card payers still choose their document. */
function collect(tableNumber: number, dishPrice: number, paymentMethod: PaymentMethod, tipAmountCents = 0) {
  // The dish price is in euros, while the tip is in cents. With quantity 1 the price is the whole
  // bill, so 25 with a tip of 300 becomes 28,00 €.
  const { platform } = orvetta;
  const items = [{ dishId: 0, dishName: 'Menu del giorno', dishPrice, quantity: 1 }];
  const order = placeOrder(platform, hotel(), { orderType: 'TABLE', tableNumber, chargesCents: 0, items });
  const { id } = openPayment(platform, hotel(), { paymentMethod, orderIds: [order.id] });
  const paid = settlePayment(platform, hotel(), id, { tipAmountCents });
  if (paymentMethod === 'STRIPE') offerDocuments(platform, hotel(), paid);
  else keepChoice(platform, hotel(), paid, { choice: 'RECEIPT' });
  // Receipt rows are found by this order name, whereas card bills still waiting for a document are
  // found by their table number.
  return { id, name: `Ordine #${order.id}` };
}

test('after a refund, a voided receipt and a retry, the report, the register and the exports agree', async () => {
  const cash = collect(1, 40.35, 'CASHIER');
  const voided = collect(2, 19.99, 'TABLE');
  collect(3, 25, 'STRIPE', 300);
  collect(4, 10.01, 'STRIPE');
  // The credentials must be pending before the clock advances, so that the two desk receipts fail
  // and can be retried below.
  changeFiscalCredentials(hotel(), { configured: true, pemStatus: 'pending' });
  orvetta.platform.clock.advance(5 * SECOND);
  const page = await openReceipts();
  // The exact match keeps "Ordine #1" from also finding "Ordine #10".
  const row = (name: string) => page.getByRole('row').filter({ has: page.getByText(name, { exact: true }) });
  await page.getByRole('link', { name: "Completa l'incarico" }).waitFor();
  await row(cash.name).getByText('Fallito').waitFor();

  changeFiscalCredentials(hotel(), { configured: true, pemStatus: 'online' });
  for (const { name } of [cash, voided]) await pressLike(row(name), 'Riprova');
  for (const { name } of [cash, voided]) await row(name).getByText('Emesso').waitFor();
  await pressLike(row(voided.name), 'Rimborsa e annulla');
  // A locator is looked up again at each use, so this one also serves the refund and closing
  // dialogs further down.
  const dialog = page.getByRole('dialog');
  await dialog.getByLabel('Motivo della rettifica').selectOption({ index: 1 });
  await dialog.getByLabel('Confermo di aver restituito').check();
  // The answer is lost, but the refreshed list shows that the correction worked.
  await page.route('**/cancel', (route) => route.fetch().then(() => route.abort()));
  await pressLike(dialog, 'Rimborsa e annulla');
  await dialog.waitFor({ state: 'detached' });
  await row(voided.name).getByText('Annullato').waitFor();

  const waiting = (text: string) => page.getByRole('listitem').filter({ hasText: text });
  await pressLike(waiting('Tavolo 3 · 28,00 €'), 'Emetti scontrino');
  await pressLike(waiting('Tavolo 4'), 'Rimborsa');
  await pressLike(dialog, 'Rimborsa');
  await pressLike(waiting('Tavolo 4'), 'Chiudi senza documento');
  await pressLike(dialog, 'Chiudi senza documento');
  await page.getByText('Tutti rimborsati al cliente').waitFor();

  // Gives the receipt just requested for table 3 time to be issued before the register is read.
  orvetta.platform.clock.advance(5 * SECOND);
  await pressLike(page, 'Registro documenti fiscali');
  const register = page.getByRole('region', { name: 'Documenti fiscali' });
  await register.waitFor();
  // Table 3 counts without its tip, the voided receipt stays listed with its amount, and table 4
  // is absent because it was closed without a document.
  await expect
    .poll(() => register.locator('td.amount').allTextContents())
    .toEqual(['25,00\u00a0€', '19,99\u00a0€', '40,35\u00a0€']);

  const receipts = await download(page, 'Esporta CSV');
  expect(receipts.bytes.toString()).toMatch(/^\uFEFF"Data";"Riferimento"/);
  expect(receipts.bytes.toString()).toContain(`"Annullato";"${receiptOf(hotel(), voided.id)?.documentId}"`);
  const pdf = await download(row(cash.name), 'Scarica');
  expect((await extractText(new Uint8Array(pdf.bytes), { mergePages: true })).text).toContain('TOTALE 40,35');

  await pressLike(page, 'Report');
  await pressLike(page, 'Ultimi 7 giorni');
  // Finds a key figure by its label and returns the value beside it.
  const figure = (label: string) => page.locator('.key-figures > div', { hasText: label }).locator('dd');
  // 40,35 + 19,99 + 25,00 + 10,01 = 95,35, and the tip of 3,00 makes 98,35. Refunds are not
  // subtracted here.
  await figure('Totale incassato').getByText('98,35 €').waitFor();
  const today = page.locator(`li:has([datetime="${orvetta.platform.clock.today()}"])`);
  // The day's total leaves out the tips, because they aren't the venue's income.
  expect(await today.innerText()).toContain('95,35\u00a0€');
  // The voided 19,99 and the refunded 10,01 make 30,00. The value and its note share one element,
  // so their texts run together.
  expect(await figure('rimborsati').textContent()).toBe('−30,00\u00a0€2 pagamenti rimborsati');
  // Only 40,35 and 25,00 remain after the refunds: 65,35 gross, divided by 1.10 gives 59,41 net
  // and 5,94 tax.
  expect(await page.getByRole('row', { name: '10%' }).locator('td').allTextContents()).toEqual([
    '65,35\u00a0€',
    '59,41\u00a0€',
    '5,94\u00a0€',
  ]);
  const report = await download(page, 'Esporta CSV');
  // The net amount is the last column, written with a decimal comma. The header is skipped, and a
  // blank last line would count as 0.
  const nets = report.bytes
    .toString()
    .split('\r\n')
    .slice(1)
    .map((line) => Number(line.split(';').at(-1)?.replace(',', '.')));
  // Rounding to cents removes the floating-point noise of the sum. Without a start value, reduce
  // throws if the export has no rows.
  const net = nets
    .reduce((sum, euros) => sum + euros)
    .toFixed(2)
    .replace('.', ',');
  expect(await figure('Netto stimato').textContent()).toContain(`${net}\u00a0€`);
});

test('the window of a receipt opens at once, however long its file takes', async () => {
  const { name } = collect(5, 12, 'CASHIER');
  orvetta.platform.clock.advance(5 * SECOND);
  const page = await openReceipts();
  const release = await holdRequests(page, '**/pdf');
  // The popup listener has to be in place before the press, or the event could be missed. The file
  // is still held, so the window can't be waiting for it.
  const [window] = await Promise.all([
    page.waitForEvent('popup'),
    pressLike(page.getByRole('row', { name }), 'Visualizza'),
  ]);
  // A browser without a PDF viewer downloads the file instead.
  const shown = Promise.any([
    window.waitForURL(/^blob:/, { waitUntil: 'commit' }),
    window.waitForEvent('download'),
  ]);
  // Released only after both outcomes are being watched. Promise.any accepts whichever succeeds
  // first and ignores the failure of the other.
  release();
  await shown;
  // The count doesn't wait, so it is read only once the file has been shown or downloaded.
  expect(await page.getByText('Apertura dello scontrino non riuscita.').count()).toBe(0);
});

test('a refund whose answer is lost is reported as done once the list shows it', async () => {
  collect(6, 18, 'STRIPE');
  const page = await openReceipts();
  // The request reaches the server and takes effect, but the page sees a network failure.
  await page.route('**/refund', (route) => route.fetch().then(() => route.abort()));
  const row = page.getByRole('listitem').filter({ hasText: 'Tavolo 6' });
  await pressLike(row, 'Rimborsa');
  await pressLike(page.getByRole('dialog'), 'Rimborsa');
  await page.getByText('Rimborso inviato al cliente.').waitFor();
  // Waiting for the closing button first proves that the row is up to date, so the count of refund
  // buttons below isn't read too early.
  await row.getByRole('button', { name: 'Chiudi senza documento' }).waitFor();
  expect(await row.getByRole('button', { name: 'Rimborsa' }).count()).toBe(0);
});
