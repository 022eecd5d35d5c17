/*
 * Drives a guest's phone through ordering and paying at a restaurant table, and compares what the
 * page says with the payments stored in the platform. A test starts with `sitDown`, which adds a
 * table, so the payments it looks up are not mixed with those of other tables. `fillCart` stops
 * where the guest chooses how to pay, and `order` continues from there with paying later. The
 * tests then interrupt the payment by closing the page, turning back or cutting a request. They
 * move time forward instead of waiting for it.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { DEMO_ORDER_PIN } from '../platform/demo/diningRoom';
import { HOUR } from '../platform/kit/clock';
import { payments } from '../platform/payments';
import { venueOf } from '../platform/staff';
import { addTables } from '../platform/tables';
import { PHONE } from './support/orvetta';
import { useOrvetta } from './support/useOrvetta';

const orvetta = useOrvetta();
/**
 * A function, so that `orvetta.platform` is read when a test needs it and not while the module
 * loads.
 */
const osteria = () => venueOf(orvetta.platform, 1);

/** Somebody sits down at a table of his own and scans its code. */
async function sitDown() {
  const { tableNumber, qrToken } = addTables(osteria(), [4])[0]!;
  const address = `/r/osteria-del-porto/order?t=${tableNumber}&qr=${qrToken}`;
  const page = await orvetta.open(address, PHONE);
  // Also a function: a call queries the payments again, so a test can check them after a later
  // step. Payments with another status are left out.
  const paid = () =>
    payments(osteria()).where((payment) => payment.tableNumber === tableNumber && payment.status === 'PAID');
  return { page, address: orvetta.origin + address, paid };
}

/**
 * Without `exact`, "Paga" would also match "💳 Paga con carta", and Playwright refuses to click
 * when several elements match.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

async function fillCart(page: Page, dish: string): Promise<void> {
  await page
    .getByRole('article', { name: dish })
    .getByRole('button', { name: 'Aggiungi al carrello' })
    .click();
  await page.getByRole('button', { name: 'Vedi il carrello' }).click();
  await press(page, 'Invia Ordine');
  await press(page, 'Continua →');
}

async function order(page: Page, dish = 'Insalata di mare'): Promise<void> {
  await fillCart(page, dish);
  await press(page, 'Ordina e paga dopo');
  await page.getByRole('textbox').fill(DEMO_ORDER_PIN);
  await press(page, 'Conferma');
}

const openBill = (page: Page) => page.getByRole('button', { name: 'Vuoi pagare?' }).click();

/** Lets the seconds pass quickly until the page says so. */
const timeBrings = (page: Page, text: string) =>
  expect
    .poll(
      async () => {
        // Moves the page's clock by two seconds per poll. Ten polls take about one real second and
        // give the page's timers twenty.
        await page.clock.runFor(2_000);
        return page.getByText(text).count();
      },
      { interval: 100 },
    )
    .toBe(1);

test('who closes the browser on the payment page is thanked an hour later, once', async () => {
  const { page, address, paid } = await sitDown();
  await order(page);
  await openBill(page);
  // The tip is taken from the dishes alone: 10% of 16,00 € is 1,60 €, while the cover charge would
  // have made it 1,80 €.
  await press(page, '10%');
  // 16,00 € with 2,00 € of cover charge, and 1,60 € of tip.
  await page.getByRole('paragraph').getByText('19,60 €').waitFor();
  await press(page, '💳 Paga con carta');
  await page.getByText('di cui 1,60 € di mancia').waitFor();
  await press(page, 'Paga e chiudi la finestra');
  await page.getByText('Ora chiudi questa finestra').waitFor();

  // The new tab belongs to the same browser context, so it finds the cookies and local storage
  // that the first one leaves behind.
  const later = await page.context().newPage();
  await page.close();
  orvetta.platform.clock.advance(HOUR);
  // The platform's clock and the browser's are moved separately, and the page's before it loads,
  // so that both agree that an hour has passed.
  await later.clock.install({ time: Date.now() + HOUR });
  await later.goto(address);
  await later.getByText('✓ Conto pagato').waitFor();
  // The time to choose is over: he has his receipt, and may still ask for an invoice.
  await later.getByText('Vuoi anche la fattura?').waitFor();
  await press(later, 'No grazie — Arrivederci 👋');
  await press(later, 'Torna al menu');

  await later.reload();
  // `count()` doesn't wait, so the menu must be there first. On a page still loading, the zeros
  // below would prove nothing.
  await later.getByRole('article', { name: 'Insalata di mare' }).waitFor();
  expect(await later.getByText('Conto pagato').count()).toBe(0);
  expect(await later.getByText('Vuoi pagare?').count()).toBe(0);
  // The total leaves out the tip: 1800 and 160 cents make up the 19,60 € shown above. Matching an
  // array also checks its length, so there is exactly one payment.
  expect(paid()).toMatchObject([{ tipAmountCents: 160, totalCents: 1800 }]);
});

test('an order that is paid at once needs no PIN; one that is cancelled later is not shown as paid', async () => {
  const { page, paid } = await sitDown();
  await fillCart(page, 'Insalata di mare');
  await press(page, '💳 Paga con carta');
  await press(page, 'Paga');
  await page.getByRole('radio', { name: /^🧾 Scontrino Lo/ }).check();
  await press(page, 'Conferma');
  await press(page, 'No grazie — Arrivederci 👋');
  await press(page, 'Torna al menu');
  await page.getByText('✓ Pagamento completato! Grazie.').waitFor();

  await order(page, 'Burrata e pomodori arrosto');
  await openBill(page);
  await press(page, '💳 Paga con carta');
  await press(page, 'Torna indietro senza pagare');
  await page.getByText('il conto è ancora da pagare').waitFor();
  expect(await page.getByText('Pagamento completato').count()).toBe(0);
  // Still the payment of the first order: turning back has added none.
  expect(paid()).toHaveLength(1);

  await press(page, '🏪 Paga in cassa');
  await page.getByText('✓ Puoi recarti alla cassa quando vuoi.').waitFor();
});

test('without a network on return nobody knows yet, and the page finds out by itself', async () => {
  const { page } = await sitDown();
  await order(page);
  await openBill(page);
  await press(page, '💳 Paga con carta');
  const status = /post-payment\/status/;
  await page.clock.install();
  // Cuts off just the question about the outcome. The payment itself can go through.
  await page.route(status, (route) => route.abort());
  await press(page, 'Paga');
  await page.getByText('Stiamo confermando il tuo pagamento…').waitFor();
  await timeBrings(page, 'Non sappiamo ancora se il pagamento è riuscito.');
  // While the outcome is unknown, the page must not offer to pay again, or the guest could pay
  // twice.
  expect(await page.getByRole('button', { name: '💳 Paga con carta' }).count()).toBe(0);
  await page.unroute(status);
  await timeBrings(page, '✓ Conto pagato');
});
