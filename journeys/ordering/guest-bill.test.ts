import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { categories } from '../../platform/menu/catalogue';
import { addDish } from '../../platform/menu/dishes';
import { HOUR } from '../../platform/kit/clock';
import { isAtTheDesk, payments } from '../../platform/cassa/payments';
import { settlePayment } from '../../platform/cassa/settlements';
import { venueOf } from '../../platform/venue/staff';
import { addTables } from '../../platform/service/tables';
import { addToCart, confirmPin, openPinDialog, sendCart } from '../support/guest';
import { PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const osteria = () => venueOf(orvetta.platform, 1);

/** Somebody sits down at a table of his own and scans its code. */
async function sitDown() {
  const { tableNumber, qrToken } = addTables(osteria(), [4])[0]!;
  const address = `/r/osteria-del-porto/order?t=${tableNumber}&qr=${qrToken}`;
  const page = await orvetta.open(address, PHONE);
  const paid = () =>
    payments(osteria()).where((payment) => payment.tableNumber === tableNumber && payment.status === 'PAID');
  return { page, address: orvetta.origin + address, paid };
}

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

async function order(page: Page, dish = 'Insalata di mare'): Promise<void> {
  await addToCart(page, dish);
  await openPinDialog(page);
  await confirmPin(page);
}

const openBill = (page: Page) => page.getByRole('button', { name: 'Vuoi pagare?' }).click();

/** Who has paid takes the receipt and leaves. */
async function sayGoodbye(page: Page): Promise<void> {
  await page.getByRole('radio', { name: /^🧾 Scontrino Lo/ }).check();
  await press(page, 'Conferma');
  await press(page, 'No grazie — Arrivederci 👋');
  await press(page, 'Torna al menu');
}

/** Lets the seconds pass quickly until the page says so. */
const timeBrings = (page: Page, text: string) =>
  expect
    .poll(
      async () => {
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
  await press(page, '10%');
  // 16,00 € with 2,00 € of cover charge, and 1,60 € of tip.
  await page.getByRole('paragraph').getByText('19,60 €').waitFor();
  await press(page, '💳 Paga con carta');
  await page.getByText('di cui 1,60 € di mancia').waitFor();
  await press(page, 'Paga e chiudi la finestra');
  await page.getByText('Ora chiudi questa finestra').waitFor();

  const later = await page.context().newPage();
  await page.close();
  orvetta.platform.clock.advance(HOUR);
  await later.clock.install({ time: Date.now() + HOUR });
  await later.goto(address);
  await later.getByText('✓ Conto pagato').waitFor();
  // The time to choose is over: he has his receipt, and may still ask for an invoice.
  await later.getByText('Vuoi anche la fattura?').waitFor();
  await press(later, 'No grazie — Arrivederci 👋');
  await press(later, 'Torna al menu');

  await later.reload();
  await later.getByRole('article', { name: 'Insalata di mare' }).waitFor();
  expect(await later.getByText('Conto pagato').count()).toBe(0);
  expect(await later.getByText('Vuoi pagare?').count()).toBe(0);
  expect(paid()).toMatchObject([{ tipAmountCents: 160, totalCents: 1800 }]);
});

test('an order that is paid at once needs no PIN; one that is cancelled later is not shown as paid', async () => {
  const { page, paid } = await sitDown();
  await addToCart(page, 'Insalata di mare');
  await sendCart(page);
  await press(page, 'Continua →');
  // The order is taken, but its payment can't begin: it is not sent again, only paid.
  orvetta.platform.disturbances.plan('POST', /table-checkout/, { status: 503 });
  await press(page, '💳 Paga con carta');
  await page.getByText('Errore durante il pagamento.').waitFor();
  await openBill(page);
  await press(page, '💳 Paga con carta');
  await press(page, 'Paga');
  await sayGoodbye(page);
  await page.getByText('✓ Pagamento completato! Grazie.').waitFor();

  await order(page, 'Burrata e pomodori arrosto');
  await openBill(page);
  // He has paid his cover charge with the first order.
  await page.getByRole('button', { name: '💳 Paga con carta' }).waitFor();
  expect(await page.getByText('Coperto incluso').count()).toBe(0);
  await press(page, '💳 Paga con carta');
  await press(page, 'Torna indietro senza pagare');
  await page.getByText('il conto è ancora da pagare').waitFor();
  expect(await page.getByText('Pagamento completato').count()).toBe(0);
  expect(paid()).toHaveLength(1);

  await press(page, '🏪 Paga in cassa');
  await page.getByText('✓ Puoi recarti alla cassa quando vuoi.').waitFor();

  // Once the desk has had the money, the phone asks for it no more.
  const keptBills = () =>
    page.evaluate(() => Object.keys(localStorage).filter((key) => key.includes('openBills')).length);
  expect(await keptBills()).toBe(1);
  const { tableNumber } = paid()[0]!;
  const asked = payments(osteria()).find(
    (payment) => payment.tableNumber === tableNumber && isAtTheDesk(payment) && payment.status === 'PENDING',
  );
  settlePayment(orvetta.platform, osteria(), asked!.id);
  await page.reload();
  await expect.poll(keptBills).toBe(0);
  expect(await page.getByText('Vuoi pagare?').count()).toBe(0);
});

test('without a network on return nobody knows yet, and the page finds out by itself', async () => {
  const { page } = await sitDown();
  await order(page);
  await openBill(page);
  await press(page, '💳 Paga con carta');
  const status = /post-payment\/status/;
  await page.clock.install();
  await page.route(status, (route) => route.abort());
  await press(page, 'Paga');
  await page.getByText('Stiamo confermando il tuo pagamento…').waitFor();
  await timeBrings(page, 'Non sappiamo ancora se il pagamento è riuscito.');
  expect(await page.getByRole('button', { name: '💳 Paga con carta' }).count()).toBe(0);
  await page.unroute(status);
  await timeBrings(page, '✓ Conto pagato');
});

// Four phones take their time.
test('a table divides 100,01 € in three: the parts add up, and the last share is paid once', async () => {
  const belvedere = venueOf(orvetta.platform, 2);
  const categoryId = categories(belvedere).all()[0]!.id;
  addDish(belvedere, { name: 'Cena della casa', price: 100.01, categoryId });
  const { tableNumber, qrToken } = addTables(belvedere, [4])[0]!;
  const scan = () => orvetta.open(`/r/hotel-belvedere/order?t=${tableNumber}&qr=${qrToken}`, PHONE);
  const shares = () => payments(belvedere).where((payment) => payment.tableNumber === tableNumber);

  const anna = await scan();
  await press(anna, '📋 Menu Normale (pagamento alla romana)');
  await press(anna, 'Aumenta persone');
  await press(anna, 'Conferma');
  await anna.getByText('Alla Romana (3 persone)').waitFor();
  await addToCart(anna, 'Cena della casa');
  await sendCart(anna);
  await confirmPin(anna);

  // The others are asked nothing: they share what Anna has ordered.
  const others = await Promise.all([scan(), scan(), scan()]);
  const [bruno, carla, dario] = others as [Page, Page, Page];
  for (const page of [anna, ...others])
    await page.getByRole('button', { name: 'Il tuo conto alla romana 33,33 €' }).click();

  await press(anna, '💳 Paga con carta');
  await press(anna, 'Paga');
  await anna.getByText('✓ Quota pagata').waitFor();
  await press(bruno, '🏪 Paga in cassa');
  await bruno.getByText('✓ Richiesta inviata! Grazie.').waitFor();

  // Both still see their share, and press at the same moment.
  await Promise.all([carla, dario].map((page) => press(page, '💳 Paga con carta')));
  const refused = 'Le quote del tavolo sono già tutte pagate o in pagamento.';
  const ends = await Promise.all(
    [carla, dario].map(async (page) => {
      const pay = page.getByRole('button', { name: 'Paga', exact: true });
      await pay.or(page.getByRole('paragraph').getByText(refused)).first().waitFor();
      if (!(await pay.count())) return 'refused';
      await page.getByText('33,35 €').waitFor();
      await pay.click();
      return 'paid';
    }),
  );
  expect(ends.toSorted()).toEqual(['paid', 'refused']);
  await expect.poll(() => shares().map(({ totalCents }) => totalCents)).toEqual([3333, 3333, 3335]);
  expect(shares().map(({ status }) => status)).toEqual(['PAID', 'PENDING', 'PAID']);

  // He has ordered nothing himself, and is asked for no second share.
  const payer = ends[0] === 'paid' ? carla : dario;
  await sayGoodbye(payer);
  await payer.getByText('✓ Pagamento completato! Grazie.').waitFor();
  expect(await payer.getByText('Il tuo conto alla romana').count()).toBe(0);
}, 60_000);
