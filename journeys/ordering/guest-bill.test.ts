/*
 * Follows guests at a table from the order to the paid bill, on the page and in the platform's
 * payments. sitDown gives a test a new table at the osteria, so that its payments can be told
 * apart from those of other tests, while the tests for split bills add their own tables at the
 * hotel. order, openBill and sayGoodbye are the usual steps in their usual order, and
 * openCardPage, payLate and timeBrings handle payments whose result comes late. Two clocks are
 * involved, the page's and the platform's, and a test moves each of them separately. The platform
 * is shared by the tests, so a change to its clock also lasts for those that follow.
 */
import type { Page } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { categories } from '../../platform/menu/catalogue';
import { addDish } from '../../platform/menu/dishes';
import { HOUR, MINUTE } from '../../platform/kit/clock';
import { isPaidAt } from '../../platform/ordering/guestPayments';
import { payments, totalOf } from '../../platform/cassa/payments';
import { cancelPayment, settlePayment } from '../../platform/cassa/settlements';
import { openSplitSession } from '../../platform/cassa/splitSessions';
import { orders, placeOrder } from '../../platform/service/orders';
import { venueOf } from '../../platform/venue/staff';
import { addTables } from '../../platform/service/tables';
import { addToCart, confirmPin, openPinDialog, sendCart } from '../support/guest';
import { PHONE } from '../support/orvetta';
import { field, fillInvoice, press } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

// Guests at a table can't order takeaway after the kitchen has closed for the day.
const orvetta = useOrvetta({ hour: 17 });
const osteria = () => venueOf(orvetta.platform, 1);

beforeAll(() => {
  const belvedere = venueOf(orvetta.platform, 2);
  const categoryId = categories(belvedere).all()[0]!.id;
  // The price is in euros and can't be divided evenly by two or three, so the tests can see which
  // share gets the remaining cents.
  addDish(belvedere, { name: 'Cena della casa', price: 100.01, categoryId });
});

/** Adds a table, and opens its page as a guest who scans the QR code. */
async function sitDown() {
  // A new table has no orders or payments yet, so paid() can be compared with exact lists and
  // lengths.
  const { tableNumber, qrToken } = addTables(osteria(), [4])[0]!;
  const address = `/r/osteria-del-porto/order?t=${tableNumber}&qr=${qrToken}`;
  const page = await orvetta.open(address, PHONE);
  // Reads the store again at each call, so the same function works before and after a payment.
  const paid = () =>
    payments(osteria()).where(
      (payment) => isPaidAt(osteria(), payment, tableNumber) && payment.status === 'PAID',
    );
  return { page, address: orvetta.origin + address, tableNumber, paid };
}

/**
 * Orders without paying: the PIN dialog has to be opened from the cart before the PIN can be
 * confirmed.
 */
async function order(page: Page, dish = 'Insalata di mare'): Promise<void> {
  await addToCart(page, dish);
  await openPinDialog(page);
  await confirmPin(page);
}

const openBill = (page: Page) => page.getByRole('button', { name: 'Vuoi pagare?' }).click();

/** Chooses the receipt after a payment, and returns to the menu. */
async function sayGoodbye(page: Page): Promise<void> {
  await page.getByRole('radio', { name: /^Scontrino Lo/ }).check();
  await press(page, 'Conferma');
  await press(page, 'No grazie — Arrivederci');
  await press(page, 'Torna al menu');
}

/** Moves the page's clock forward until this text appears. */
const timeBrings = (page: Page, text: string) =>
  expect
    .poll(
      async () => {
        // Each try moves the page 2 seconds forward and runs the timers that fall due. With a try
        // every 100 ms for at most 20 seconds, this covers up to about 400 seconds of page time.
        // The page's clock must have been installed before, and the platform's clock doesn't move.
        // The text has to be found exactly once, so a message shown twice fails as well.
        await page.clock.runFor(2_000);
        return page.getByText(text).count();
      },
      { interval: 100, timeout: 20_000 },
    )
    .toBe(1);

test('a guest who closes the browser after paying is thanked on the next visit, but only once', async () => {
  const { page, address, paid } = await sitDown();
  await order(page);
  await openBill(page);
  await press(page, '10%');
  // 10% of the dish at 16,00 €. The cover charge of 2,00 € doesn't count towards the tip.
  await page.getByText('Mancia: 1,60 €').waitFor();
  await press(page, '💳 Paga con carta');
  await page.getByText('di cui 1,60 € di mancia').waitFor();
  await press(page, 'Paga e chiudi la finestra');
  await page.getByText('Ora chiudi questa finestra').waitFor();

  // Opened in the same browser context, so the new page shares the cookies and storage of the one
  // being closed. This is what makes it the same guest's next visit.
  const later = await page.context().newPage();
  await page.close();
  orvetta.platform.clock.advance(HOUR);
  // Both clocks have to be an hour ahead, otherwise the page and the platform would disagree on
  // how long ago the payment was. The page's clock is installed before the address is opened, so
  // that the app starts with the later time.
  await later.clock.install({ time: Date.now() + HOUR });
  await later.goto(address);
  await later.getByText('✓ Conto pagato').waitFor();
  // The time to choose is over: the guest has a receipt, but can still ask for an invoice.
  await later.getByText('Vuoi anche la fattura?').waitFor();
  await press(later, 'No grazie — Arrivederci');
  await press(later, 'Torna al menu');

  await later.reload();
  // Wait for a dish first, because on a page that is still empty the two counts below would be 0
  // anyway.
  await later.getByRole('article', { name: 'Insalata di mare' }).waitFor();
  expect(await later.getByText('Conto pagato').count()).toBe(0);
  expect(await later.getByText('Vuoi pagare?').count()).toBe(0);
  // The total is 1600 for the dish plus 200 for the cover charge. The tip is kept apart from it.
  // The list also has to have a single entry, so the bill was paid once.
  expect(paid()).toMatchObject([{ tipAmountCents: 160, totalCents: 1800 }]);
});

test('invoice data typed while the time to choose runs out can still be sent', async () => {
  const { page, paid } = await sitDown();
  await order(page);
  await openBill(page);
  await press(page, '💳 Paga con carta');
  await press(page, 'Paga');
  await page.getByRole('radio', { name: /^Fattura La/ }).check();
  await fillInvoice(page);
  await field(page, 'Email per ricevere la fattura').fill('ada@posta.example');
  // 16 minutes are enough for the time to choose to run out on the platform, while the form on the
  // page is still half finished.
  orvetta.platform.clock.advance(16 * MINUTE);
  // The event that browsers send when a tab is hidden or shown again. After it the page shows the
  // later question about the invoice.
  await page.evaluate(() => window.dispatchEvent(new Event('visibilitychange')));
  await page.getByText('Vuoi anche la fattura?').waitFor();
  await page.getByRole('checkbox', { name: 'Ti serve la fattura elettronica?' }).check();
  // Nothing is typed a second time here: the invoice data and the email entered in the first form
  // must have been carried over. The stored payment confirms this.
  await press(page, '📄 Richiedi la fattura');
  await page.getByText('📄 Fattura richiesta.').waitFor();
  expect(paid()).toMatchObject([
    { customerEmail: 'ada@posta.example', document: { invoice: { invoiceVat: '01234567897' } } },
  ]);
});

test('an order paid at once needs no PIN, and a cancelled card payment is not shown as paid', async () => {
  const { page, paid } = await sitDown();
  await addToCart(page, 'Insalata di mare');
  await sendCart(page);
  await press(page, 'Continua →');
  // The order is placed, but its payment can't start. The next try must only pay, not order again.
  orvetta.platform.disturbances.plan('POST', /table-checkout/, { status: 503 });
  await press(page, '💳 Paga con carta');
  await page.getByText('Errore durante il pagamento.').waitFor();
  // The page scrolls to the order, because guests who only see an error and an empty cart would order again.
  await expect.poll(() => page.evaluate(() => scrollY)).toBe(0);
  await openBill(page);
  await press(page, '💳 Paga con carta');
  await press(page, 'Paga');
  await sayGoodbye(page);
  await page.getByText('✓ Pagamento completato! Grazie.').waitFor();

  await order(page, 'Burrata e pomodori arrosto');
  await openBill(page);
  // The tip is based on the unpaid amount only.
  await press(page, '10%');
  // 10% of the second dish at 12,00 €. If the first one, already paid, were counted too, the tip
  // would be 2,80 €.
  await page.getByText('Mancia: 1,20 €').waitFor();
  await press(page, '💳 Paga con carta');
  await press(page, 'Torna indietro senza pagare');
  await page.getByText('non risulta completato').waitFor();
  expect(await page.getByText('Pagamento completato').count()).toBe(0);
  // Still the first payment alone: the one that was broken off must not be stored as paid.
  expect(paid()).toHaveLength(1);

  await press(page, '🏪 Paga in cassa');
  await page.getByText('✓ Puoi recarti alla cassa quando vuoi.').waitFor();
  // The request to pay at the desk has to survive a reload, otherwise the guest would be offered
  // the bill again.
  await page.reload();
  await page.getByText('✓ Puoi recarti alla cassa quando vuoi.').waitFor();
  expect(await page.getByText('Vuoi pagare?').count()).toBe(0);
});

test('a bill request that the desk cancels can be repeated, and a collected bill is paid for companions, too', async () => {
  const { page, address, tableNumber, paid } = await sitDown();
  // The table's latest payment, looked up at each call. After the desk has cancelled a request and
  // the guest has repeated it, this gives the current state instead of the old one.
  const request = () =>
    payments(osteria())
      .where((payment) => payment.tableNumber === tableNumber)
      .at(-1)!;
  // open adds the origin itself, so it is taken off the address here.
  const companion = await orvetta.open(address.replace(orvetta.origin, ''), PHONE);
  // The first guest orders for two. The companion pays no cover charge, but has to confirm this.
  await addToCart(page, 'Insalata di mare');
  await press(page, /Vedi il carrello/);
  // Two people make a cover charge of 2 × 2,00 €, paid with the first guest's order.
  await press(page, 'Aumenta persone');
  await page.getByText('Coperto (2 × 2,00 €)').waitFor();
  await press(page, 'Torna al menu');
  await openPinDialog(page);
  await confirmPin(page);
  await page.getByText('Stato delle portate').waitFor();
  // The companion's page was opened before there was an order at the table. After the reload, the
  // order dialog asks whether the cover charge has been counted.
  await companion.reload();
  await addToCart(companion, 'Insalata di mare');
  await sendCart(companion);
  await companion.getByText('Rispondi, così nessuno paga il coperto due volte.').waitFor();
  await press(companion, 'Sì, è già contato');
  await press(companion, 'Invia Ordine');
  await press(companion, 'Continua →');
  await press(companion, 'Ordina e paga dopo');
  await confirmPin(companion);
  await companion.getByText('Stato delle portate (2').waitFor();
  await openBill(page);
  await press(page, '🏪 Paga in cassa');
  await page.getByText('✓ Puoi recarti alla cassa quando vuoi.').waitFor();
  // Two dishes at 1600 and two cover charges at 200 make 3600 cents. A third cover charge would
  // mean that the companion's answer was ignored.
  expect(totalOf(osteria(), request())).toBe(2 * 1600 + 2 * 200);
  cancelPayment(osteria(), request());

  await page.reload();
  await press(page, 'Cambia o ripeti la richiesta');
  await press(page, '🏪 Paga in cassa');
  // Pressing the button doesn't wait for the platform. Without this poll, the next line could try
  // to settle the request that has just been cancelled.
  await expect.poll(() => request().status).toBe('PENDING');
  settlePayment(orvetta.platform, osteria(), request().id);
  await openBill(companion);
  // The companion's page still offers the card, although the desk has collected the money in the
  // meantime. The platform has to refuse, and the page has to say why.
  await press(companion, '💳 Paga con carta');
  await companion.getByText('Questo conto è già stato pagato.').waitFor();
  await companion.reload();
  await companion.getByText('Questo conto è già stato pagato.').waitFor();
  expect(await companion.getByRole('button', { name: 'Paga con carta' }).count()).toBe(0);
  // One payment covers the orders of both guests.
  expect(paid()).toHaveLength(1);
});

test('guests can ask for the bill while ordering, also with a second order and for takeaway', async () => {
  const { page, tableNumber } = await sitDown();
  // Lists the table's payments in the order of the store, whatever their status, so that the
  // takeaway request comes second.
  const asked = () =>
    payments(osteria())
      .where((payment) => isPaidAt(osteria(), payment, tableNumber))
      .map(({ paymentMethod, orderType, customerEmail }) => [paymentMethod, orderType, customerEmail]);
  await order(page);
  await addToCart(page, 'Burrata e pomodori arrosto');
  await sendCart(page);
  await press(page, 'Continua →');
  await page.getByRole('textbox', { name: 'Email per lo scontrino digitale' }).fill('ada@posta.example');
  await press(page, '📱 Chiedi il conto al tavolo');
  await confirmPin(page);
  await page.getByText('✓ Richiesta inviata! Il personale arriverà a breve.').first().waitFor();
  // The two orders for the table lead to a single request.
  expect(asked()).toEqual([['TABLE', 'TABLE', 'ada@posta.example']]);
  // Staff are about to collect the bill, so a card payment is no longer offered.
  await press(page, 'Cambia o ripeti la richiesta');
  expect(await page.getByRole('button', { name: 'Paga con carta' }).count()).toBe(0);

  await addToCart(page, 'Insalata di mare');
  await sendCart(page);
  await page.getByRole('radio', { name: 'Asporto' }).check();
  await press(page, 'Continua →');
  await press(page, '🏪 Paga in cassa');
  await confirmPin(page);
  // Two dishes at the table and one to take away.
  await page.getByRole('button', { name: 'Il tuo ordine (3 piatti)' }).waitFor();
  await page.getByText('✓ Puoi recarti alla cassa quando vuoi.').first().waitFor();
  // The email wasn't typed again for the takeaway. It is kept from the first request.
  expect(asked()[1]).toEqual(['CASHIER', 'TAKEAWAY', 'ada@posta.example']);

  // Staff have removed the order in the meantime, so the app stops offering to pay for it.
  orders(osteria()).remove(orders(osteria()).all().at(-1)!.id);
  await page.reload();
  // The page has one such button for the table's bill and one for the takeaway. The last one
  // belongs to the takeaway.
  await page.getByRole('button', { name: 'Cambia o ripeti la richiesta' }).last().click();
  await press(page, '🏪 Paga in cassa');
  await page.getByText('Questo ordine non è di questo tavolo.').first().waitFor();
  await page.reload();
  // Without first(), waitFor fails if several elements match, so after the reload the message has
  // to be there once.
  await page.getByText('Questo ordine non è di questo tavolo.').waitFor();
});

test("paying for takeaway by card leaves the table's bill open, even after Back, and the next visit starts afresh", async () => {
  const { page, tableNumber, paid } = await sitDown();
  await order(page);
  await addToCart(page, 'Burrata e pomodori arrosto');
  await sendCart(page);
  await page.getByRole('radio', { name: 'Asporto' }).check();
  await press(page, 'Continua →');
  // Going back a step must not lose the choice of takeaway, or the guest would order for the table
  // without noticing.
  await press(page, '← Cambia modalità');
  expect(await page.getByRole('radio', { name: 'Asporto' }).isChecked()).toBe(true);
  await press(page, 'Continua →');
  await page.getByRole('textbox', { name: 'Email per lo scontrino digitale' }).fill('ada@posta.example');
  await press(page, '💳 Paga con carta');
  // The name has to match exactly, because the payment page has other buttons that begin with
  // "Paga".
  await page.getByRole('button', { name: 'Paga', exact: true }).waitFor();
  // Kept for later, to open the same payment page again after it has been paid.
  const paymentPage = page.url();
  await press(page, 'Paga');
  // The food is already paid, but still to come.
  await page.getByText('Ordine ricevuto').waitFor();
  await page.getByText(/^Ordine #\d+$/).waitFor();
  await sayGoodbye(page);
  // One paid entry, for the takeaway. The order at the table is still unpaid, so its bill is
  // offered below.
  expect(paid()).toMatchObject([{ customerEmail: 'ada@posta.example' }]);
  const bill = page.getByRole('button', { name: 'Vuoi pagare?' });
  await bill.waitFor();
  // The payment page leads back once more, with a session that has already been used.
  await page.goto(paymentPage);
  await bill.waitFor();
  expect(await page.getByText(/Pagamento completato|Vuoi pagare l'asporto/).count()).toBe(0);

  // Clears the table as staff would, with a time far in the past, so that the guest's next order
  // belongs to a new visit.
  for (const { id } of orders(osteria()).where((placed) => placed.tableNumber === tableNumber))
    orders(osteria()).change(id, { status: 'TABLE_CLEARED', updatedAt: new Date(0).toISOString() });
  await page.reload();
  await order(page, 'Burrata e pomodori arrosto');
  await openBill(page);
  await press(page, '10%');
  // 10% of the new dish at 12,00 €: the orders from before the table was cleared are no longer on
  // the bill.
  await page.getByText('Mancia: 1,20 €').waitFor();
});

/** Opens the card payment page, and installs the fake clock only once the change of page is over. */
async function openCardPage(page: Page): Promise<void> {
  await press(page, '💳 Paga con carta');
  await page.getByText('È un pagamento di prova').waitFor();
  await page.clock.install();
}

/** Pays with a late confirmation. The guest returns before it arrives, and reloads while waiting. */
async function payLate(page: Page, paidText: string): Promise<void> {
  await openCardPage(page);
  await press(page, 'Paga, ma la conferma arriva tardi');
  await page.getByText('Stiamo confermando il tuo pagamento…').waitFor();
  // Set the platform's clock back, otherwise the confirmation would arrive by itself on a slow machine.
  orvetta.platform.clock.advance(-MINUTE);
  await page.reload();
  await page.getByText('Stiamo confermando il tuo pagamento…').waitFor();
  // Moves the page's clock alone. The platform's clock stays behind, so no confirmation can come,
  // and the page has to admit that it doesn't know the result.
  await timeBrings(page, 'Non sappiamo ancora se il pagamento è riuscito.');
  // While the result is unknown, the page must neither call the payment failed nor offer to pay
  // again, because the guest could end up paying twice.
  expect(await page.getByText(/non risulta completato|Vuoi pagare|Il tuo conto alla romana/).count()).toBe(0);
  // After the step back by one minute, this puts the platform a minute ahead of where it started,
  // which is enough for the confirmation to arrive. The page notices it once its own clock moves
  // on.
  orvetta.platform.clock.advance(2 * MINUTE);
  await timeBrings(page, paidText);
}

test('a payment with a late confirmation is shown as unknown, never as unpaid', async () => {
  const { page, paid } = await sitDown();
  await order(page);
  await openBill(page);
  await payLate(page, '✓ Conto pagato');
  expect(paid()).toHaveLength(1);
});

test('a share of a split bill with a late confirmation is not offered again, but an unpaid one is', async () => {
  const { tableNumber, qrToken } = addTables(venueOf(orvetta.platform, 2), [4])[0]!;
  const scan = () => orvetta.open(`/r/hotel-belvedere/order?t=${tableNumber}&qr=${qrToken}`, PHONE);
  const openShare = (page: Page) => page.getByRole('button', { name: 'Il tuo conto alla romana' }).click();
  const anna = await scan();
  // Requests for the progress of the courses fail on Anna's phone. Her payment has to work all the
  // same.
  await anna.route(/course-progress/, (route) => route.abort());
  await press(anna, '📋 Menu Normale (pagamento alla romana)');
  await press(anna, 'Conferma');
  await addToCart(anna, 'Cena della casa');
  await sendCart(anna);
  await confirmPin(anna);
  await openShare(anna);
  await payLate(anna, '✓ Quota pagata');

  const bruno = await scan();
  await openShare(bruno);
  await press(bruno, '💳 Paga con carta');
  await bruno.getByText('È un pagamento di prova').waitFor();
  // Bruno leaves with the browser's Back button instead of cancelling. His share is unpaid, so he
  // must be able to pay it with the card after all.
  await bruno.goBack();
  await bruno.getByText('non risulta completato').waitFor();
  await press(bruno, '💳 Paga con carta');
  await press(bruno, 'Paga');
  await bruno.getByText('✓ Quota pagata').waitFor();
  const paid = payments(venueOf(orvetta.platform, 2)).where(
    (payment) => payment.tableNumber === tableNumber && payment.status === 'PAID',
  );
  // 10001 cents for two people: the first share is rounded down to 5000, and the last one takes
  // the rest, 5001.
  expect(paid.map(({ totalCents }) => totalCents)).toEqual([5000, 5001]);
}, 60_000);

test("a guest who comes back from the card page can't take a second share at the desk", async () => {
  const { tableNumber, qrToken } = addTables(venueOf(orvetta.platform, 2), [4])[0]!;
  const page = await orvetta.open(`/r/hotel-belvedere/order?t=${tableNumber}&qr=${qrToken}`, PHONE);
  await press(page, '📋 Menu Normale (pagamento alla romana)');
  await press(page, 'Conferma');
  await addToCart(page, 'Cena della casa');
  await sendCart(page);
  await confirmPin(page);
  await page.getByRole('button', { name: 'Il tuo conto alla romana' }).click();
  await press(page, '💳 Paga con carta');
  await page.getByText('È un pagamento di prova').waitFor();
  // Back doesn't cancel the card payment, so the share is still reserved for it. A request at the
  // desk would take another share, which is why that button has to be gone.
  await page.goBack();
  await page.getByText('Per pagare in un altro modo chiedi al personale.').waitFor();
  expect(await page.getByRole('button', { name: 'Paga in cassa' }).count()).toBe(0);

  // Cancelling on the payment page frees the share, and a request with a lost answer doesn't take a second one.
  await press(page, '💳 Paga con carta');
  // Wait before setting the route: one that is set while the page changes misses the next request.
  await page.getByText('È un pagamento di prova').waitFor();
  // The request reaches the platform, but its answer is thrown away, so the page can't tell
  // whether it was received. This happens once, and later requests pass as usual.
  await page.route(/split-payment-request/, (route) => route.fetch().then(() => route.abort()), { times: 1 });
  await press(page, 'Torna indietro senza pagare');
  await press(page, '🏪 Paga in cassa');
  // This message stays next to the button after the notice has disappeared.
  await page.locator('.bill').getByText('Non sappiamo se la richiesta è arrivata').waitFor();
  await press(page, '💳 Paga con carta');
  await press(page, 'Annulla');
});

test('if others order more, a guest sees the new share before paying it', async () => {
  const belvedere = venueOf(orvetta.platform, 2);
  const { tableNumber, qrToken } = addTables(belvedere, [4])[0]!;
  // Places an order of 20,00 € directly on the platform, as if someone else at the table had sent
  // it. The guest's page isn't told.
  const order = () =>
    placeOrder(orvetta.platform, belvedere, {
      tableNumber,
      orderType: 'TABLE',
      chargesCents: 0,
      items: [{ dishId: 1, dishName: 'Cena', dishPrice: 20, quantity: 1 }],
    });
  order();
  // Split between two people, so the share is 10,00 € after the first order, 20,00 € after the
  // second and 30,00 € after the third.
  openSplitSession(orvetta.platform, belvedere, tableNumber, 2);
  const page = await orvetta.open(`/r/hotel-belvedere/order?t=${tableNumber}&qr=${qrToken}`, PHONE);
  const share = page.getByRole('button', { name: 'Il tuo conto alla romana 10,00 €' });
  // The old share has to be on the page before the next order is placed, otherwise there would be
  // no change to point out.
  await share.waitFor();
  order();
  await share.click();
  await page.getByText('era di 10,00 €, ora è di 20,00 €').waitFor();

  // Placed while the guest is looking at 20,00 €. The first press on the card button is therefore
  // turned down with a message, and the second one accepts the new share.
  order();
  await press(page, '💳 Paga con carta');
  await page.getByText('La quota è cambiata: controlla la cifra').waitFor();
  await press(page, '💳 Paga con carta');
  await page.getByText('È un pagamento di prova').waitFor();
  expect(await page.getByText('30,00 €').count()).toBeGreaterThan(0);
});

test('a guest who returns from a payment without a network gets the result once the network is back', async () => {
  const { page } = await sitDown();
  await order(page);
  await openBill(page);
  await openCardPage(page);
  // Kept in a constant, so that unroute removes exactly the pattern that was set.
  const status = /post-payment\/status/;
  // The payment itself goes through. Just the question about its result fails, as on a phone
  // without a connection.
  await page.route(status, (route) => route.abort());
  await press(page, 'Paga');
  await page.getByText('Stiamo confermando il tuo pagamento…').waitFor();
  await timeBrings(page, 'Non sappiamo ancora se il pagamento è riuscito.');
  expect(await page.getByRole('button', { name: 'Paga con carta' }).count()).toBe(0);
  // The guest does nothing more: the page has to keep asking by itself until an answer comes
  // through.
  await page.unroute(status);
  await timeBrings(page, '✓ Conto pagato');
});

test('a guest who ordered before the bill was split can only pay a share, not the whole bill', async () => {
  const { tableNumber, qrToken } = addTables(venueOf(orvetta.platform, 2), [4])[0]!;
  const page = await orvetta.open(`/r/hotel-belvedere/order?t=${tableNumber}&qr=${qrToken}`, PHONE);
  // The normal menu without a split, so this order is first placed to be paid as a whole.
  await press(page, '📋 Menu Normale');
  await addToCart(page, 'Cena della casa');
  await sendCart(page);
  await press(page, 'Ordina e paga dopo');
  await confirmPin(page);
  await page.getByText('Vuoi pagare?').waitFor();
  // After the reload the guest can choose a menu again, and now picks the split one although an
  // order is already there.
  await page.reload();
  await press(page, '📋 Menu Normale (pagamento alla romana)');
  await press(page, 'Conferma');
  await press(page, /Il tuo conto alla romana/);
  await press(page, '🏪 Paga in cassa');
  await page.getByText('✓ Richiesta inviata! Grazie.').waitFor();
  expect(await page.getByText('Cambia o ripeti la richiesta').count()).toBe(0);
});

// Four phones need a longer timeout.
test('the shares of 100.01 € split in three add up, and the last one is only paid once', async () => {
  // 10001 cents split in three give 3333 each, with 2 cents left over. The last share takes them,
  // so the amounts are 3333, 3333 and 3335.
  const belvedere = venueOf(orvetta.platform, 2);
  const { tableNumber, qrToken } = addTables(belvedere, [4])[0]!;
  const scan = () => orvetta.open(`/r/hotel-belvedere/order?t=${tableNumber}&qr=${qrToken}`, PHONE);
  const shares = () => payments(belvedere).where((payment) => payment.tableNumber === tableNumber);

  const anna = await scan();
  await press(anna, '📋 Menu Normale (pagamento alla romana)');
  // The split starts at two people, so one press makes three.
  await press(anna, 'Aumenta persone');
  await press(anna, 'Conferma');
  await anna.getByText('Alla Romana (3 persone)').waitFor();
  await addToCart(anna, 'Cena della casa');
  await sendCart(anna);
  await confirmPin(anna);
  await anna.getByRole('button', { name: 'Il tuo conto alla romana' }).waitFor();

  // The others don't have to choose how to pay, because they share Anna's bill.
  const others = await Promise.all([scan(), scan(), scan()]);
  const [bruno, carla, dario] = others as [Page, Page, Page];
  // Nobody has paid yet, so all four phones are offered the same 33,33 €, although there are just
  // three shares.
  for (const page of [anna, ...others])
    await page.getByRole('button', { name: 'Il tuo conto alla romana 33,33 €' }).click();

  await press(anna, '💳 Paga con carta');
  await press(anna, 'Paga');
  await anna.getByText('✓ Quota pagata').waitFor();
  await press(bruno, '🏪 Paga in cassa');
  await bruno.getByText('✓ Richiesta inviata! Grazie.').waitFor();
  expect(await bruno.getByText('Chiedi di nuovo').count()).toBe(0);

  // Both are still offered the last share, and press at the same moment.
  await Promise.all([carla, dario].map((page) => press(page, '💳 Paga con carta')));
  const refused = 'Le quote del tavolo sono già tutte pagate o in pagamento.';
  const ends = await Promise.all(
    [carla, dario].map(async (page) => {
      const pay = page.getByRole('button', { name: 'Paga', exact: true });
      // Each phone ends in one of two ways, and either may come first. Waiting for the pay button
      // alone would time out on the phone that is refused.
      await pay.or(page.getByRole('paragraph').getByText(refused)).first().waitFor();
      if (!(await pay.count())) return 'refused';
      // The page offered 33,33 €, but the payment is for what is left: 10001 − 2 × 3333 = 3335.
      await page.getByText('33,35 €').waitFor();
      await pay.click();
      return 'paid';
    }),
  );
  // Sorted, because it is left open which of the two phones wins.
  expect(ends.toSorted()).toEqual(['paid', 'refused']);
  // Three payments in all: the phone that was refused must not leave a fourth one behind.
  await expect.poll(() => shares().map(({ totalCents }) => totalCents)).toEqual([3333, 3333, 3335]);
  // Bruno's share is still pending, because he pays at the desk and nobody has collected the
  // money. It counts as taken all the same.
  await expect.poll(() => shares().map(({ status }) => status)).toEqual(['PAID', 'PENDING', 'PAID']);

  // This guest hasn't ordered anything, and isn't asked for a second share.
  const payer = ends[0] === 'paid' ? carla : dario;
  await sayGoodbye(payer);
  await payer.reload();
  await payer.getByText('✓ Pagamento completato! Grazie.').waitFor();
  expect(await payer.getByText('Il tuo conto alla romana').count()).toBe(0);
}, 60_000);
