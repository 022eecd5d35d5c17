/*
 * Drives kiosk orders through real browser pages and compares what guests, the monitor, the order
 * desk and the kitchen see. The kiosk is switched on once for venue 1, and the tests share that
 * platform, so orders and settings left by one test are there for the next. The first test expects
 * the numbers 1 to 3, so no other kiosk order may come before it. Besides pressing buttons, the
 * tests reach into the platform directly to move its clock, cut streams, change the venue or read
 * stored payments.
 */
import type { Page } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { payments } from '../../platform/cassa/payments';
import { SECOND } from '../../platform/kit/clock';
import { venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { PHONE } from '../support/orvetta';
import { field, fillInvoice, press, pressFirst, pressLike, readAndPress, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const KIOSK = '/r/osteria-del-porto/kiosk';

// The void keeps the hook from returning a value, because Vitest would run a returned function as
// a cleanup step.
beforeAll(() => void restaurants(orvetta.platform).change(1, { kioskEnabled: true }));

/**
 * Takes a page from the email form to a payment. It returns right after the last press, so callers
 * must wait for the confirmation or the ticket themselves.
 */
async function order(page: Page, email: string): Promise<void> {
  await field(page, 'Email').fill(email);
  await press(page, 'Inizia a ordinare');
  await pressFirst(page, 'Aggiungi al carrello');
  await pay(page, 'Paga');
}

/**
 * The ending is the label of the button pressed on the payment page, and so decides how the
 * payment goes. The cart must already hold a dish.
 */
async function pay(page: Page, ending: string): Promise<void> {
  await pressLike(page, 'Vedi il carrello');
  await pressFirst(page, '💳 Paga con carta');
  await pressFirst(page, ending);
}

/**
 * Reading the text waits until the ticket is on the page, so this also waits for the order to get
 * its number. An empty ticket would give 0.
 */
const numberOn = async (page: Page) => Number(await page.locator('.kiosk-ticket__number').textContent());

test('kiosk orders can be handed out in any order, and guests keep their number until they start a new order', async () => {
  const monitor = await orvetta.open(`${KIOSK}/monitor`);
  const desk = await orvetta.openAs('titolare@osteria.example', '/admin/orders?view=kiosk');
  const kiosks = await Promise.all([1, 2, 3].map(() => orvetta.open(KIOSK, PHONE)));
  await see(monitor, 'In attesa del primo ordine');
  // The three orders run at the same time, so it is not known which page gets which number.
  await Promise.all(kiosks.map((page, index) => order(page, `ospite${index}@posta.example`)));
  const numbers = await Promise.all(kiosks.map(numberOn));
  // Sorting makes the check independent of who paid first. A number given out twice would show up
  // here, for example as 1, 1, 2.
  expect(numbers.toSorted()).toEqual([1, 2, 3]);
  await see(monitor, 'In coda: 3 ordini');
  // Puts the pages in the order of their numbers: if they read 2, 3, 1, then first is the page at
  // index 2, second the one at index 0 and third the one at index 1.
  const [first, second, third] = [1, 2, 3].map((number) => kiosks[numbers.indexOf(number)]!) as [
    Page,
    Page,
    Page,
  ];
  // The text is matched as a substring, so #1 would also fit #10. This works while the numbers
  // have one digit.
  const card = (number: number) => desk.getByRole('article').filter({ hasText: `#${number}` });

  const cook = await orvetta.openAs('cucina@osteria.example', '/admin/orders', PHONE);
  const ticket = cook.getByRole('article').filter({ hasText: 'Kiosk #2' });
  // Counting does not wait, so the card must be drawn first. Otherwise a count of 0 could just
  // mean that the kitchen's page is still loading.
  await ticket.getByRole('button', { name: 'PRONTO' }).waitFor();
  expect(await ticket.getByRole('button', { name: 'Annulla' }).count()).toBe(0);
  await press(ticket, 'PRONTO');
  await press(ticket, 'SERVITO');
  // The exact match is needed because a plain 2 could also be found inside longer texts, such as
  // the length of the queue.
  await monitor.getByText('2', { exact: true }).waitFor();
  await see(second, 'Tocca a te! Mostra questo schermo');
  await see(first, 'Se ti è sfuggito, mostra questo schermo al banco');

  await first.reload();
  // The reload and the cut come before number 1 is called, so the call has to reach a page that
  // was just reloaded and others whose streams were interrupted.
  await orvetta.platform.disturbances.cutStreams();
  await press(card(1), 'Consegnato');
  await monitor.getByText('1', { exact: true }).waitFor();
  await see(first, 'Tocca a te! Mostra questo schermo');
  await see(second, 'Il tuo turno è passato');
  expect(await numberOn(second)).toBe(2);

  await press(first, 'Inizia un nuovo ordine');
  await first.getByRole('button', { name: 'Inizia a ordinare' }).waitFor();
  // The address and the storage are polled, because a visible start button does not prove that
  // both have been cleared yet.
  await expect.poll(() => first.url()).not.toContain('paid');
  await expect.poll(() => first.evaluate(() => JSON.stringify(sessionStorage))).not.toMatch(/kiosk/);

  // Order 3 is still waiting, so the monitor can't be reset yet. The reset goes through further
  // down, once that order is deleted.
  expect(await desk.getByRole('button', { name: 'Azzera monitor' }).isDisabled()).toBe(true);
  await press(card(3), 'Elimina');
  await press(desk, "Elimina l'ordine");
  await see(monitor, 'In coda: 0 ordini');
  // Deleting a paid order has to refund it. If no payment carries this note, the status is
  // undefined and the check fails as well.
  expect(payments(venueOf(orvetta.platform, 1)).find(({ notes }) => notes === 'Kiosk #3')?.status).toBe(
    'REFUNDED',
  );
  await see(third, 'Il tuo turno è passato');

  await press(desk, '↺ Azzera monitor');
  await press(desk, 'Azzera');
  await see(monitor, 'In attesa del primo ordine');
}, 120_000);

test('a kiosk guest corrects the email without losing the cart, and nothing is shown as paid before the server confirms it', async () => {
  // The address claims a payment that never happened. The email form must still appear, or the
  // next step finds no field to fill.
  const page = await orvetta.open(`${KIOSK}?paid=1`, PHONE);
  await field(page, 'Email').fill('tarid@posta.example');
  await press(page, 'Inizia a ordinare');
  await pressFirst(page, 'Aggiungi al carrello');
  await pressLike(page, 'tarid@posta.example');
  await field(page, 'Email').fill('tardi@posta.example');
  await press(page, 'Torna al menu');
  await page.getByRole('button', { name: 'tardi@posta.example' }).waitFor();
  await pressLike(page, 'Vedi il carrello');
  await page.getByLabel('Ti serve la fattura').check();
  await fillInvoice(page);
  await pressFirst(page, '💳 Paga con carta');
  await pressFirst(page, 'Paga, ma la conferma arriva tardi');
  // The waiting message must be seen before the clock moves, since it gives way to the
  // confirmation. The clock moved here is the platform's, not the browser's.
  await see(page, 'Verifica del pagamento in corso…');
  orvetta.platform.clock.advance(30 * SECOND);
  await see(page, 'Pagamento confermato!');
  expect(await numberOn(page)).toBeGreaterThan(0);
  // Searching by the corrected address also proves that the correction reached the payment, and
  // not only the page.
  const paid = payments(venueOf(orvetta.platform, 1)).find(
    ({ customerEmail }) => customerEmail === 'tardi@posta.example',
  );
  expect(paid?.document?.choice).toBe('INVOICE');
});

test('a kiosk guest who paid and closed the payment page is not asked to pay again', async () => {
  const page = await orvetta.open(KIOSK, PHONE);
  await field(page, 'Email').fill('chiuso@posta.example');
  await press(page, 'Inizia a ordinare');
  await pressFirst(page, 'Aggiungi al carrello');
  await pay(page, 'Paga e chiudi la finestra');
  // Opens the plain kiosk address again, as a guest would who closed the payment page and never
  // followed its way back.
  await page.goto(orvetta.origin + KIOSK);
  const notice = page.getByText('Hai lasciato un pagamento a metà');
  expect(await notice.textContent()).toContain('non pagare di nuovo');
});

test("the venue's kiosk is ready for the next guest after a payment, or when somebody walks away", async () => {
  // Opened without the phone settings, unlike the guests' pages above, because this is the screen
  // that one guest after another uses.
  const screen = await orvetta.open(KIOSK);
  await order(screen, 'prima@posta.example');
  await see(screen, 'Pagamento confermato!');
  await press(screen, 'Inizia un nuovo ordine');
  await field(screen, 'Email').fill('seconda@posta.example');
  await press(screen, 'Inizia a ordinare');
  await screen.getByRole('button', { name: 'seconda@posta.example' }).waitFor();

  await pressFirst(screen, 'Aggiungi al carrello');
  await pay(screen, 'Torna indietro senza pagare');
  await press(screen, "Continua l'ordine");
  await pressLike(screen, 'seconda@posta.example');
  await press(screen, 'Torna al menu');
  await screen.reload();
  await readAndPress(screen, 'Inizia un nuovo ordine');
  await field(screen, 'Email').fill('dopo@posta.example');
  await press(screen, 'Inizia a ordinare');

  // The fake clock has to be installed before the reload, so that the page starts its timers on
  // it. After that, runFor lets minutes pass without real waiting.
  await screen.clock.install();
  await screen.reload();
  await pressFirst(screen, 'Aggiungi al carrello');
  await screen.clock.runFor(100 * SECOND);
  await see(screen, 'Stai ancora ordinando?');
  // The question appears within 100 seconds without a touch. Another 61 seconds without an answer
  // end the order and empty the storage.
  await screen.clock.runFor(61 * SECOND);
  await field(screen, 'Email').waitFor();
  expect(await screen.evaluate(() => JSON.stringify(sessionStorage))).not.toMatch(/kiosk/);

  await field(screen, 'Email').fill('terza@posta.example');
  await press(screen, 'Inizia a ordinare');
  restaurants(orvetta.platform).change(1, { kioskEnabled: false });
  await screen.clock.runFor(31 * SECOND);
  await see(screen, 'Servizio non disponibile');
  // The idle countdown must go on while the kiosk is switched off. Otherwise the email of the
  // guest who left would still be there when service returns.
  await screen.clock.runFor(100 * SECOND);
  await see(screen, 'Stai ancora ordinando?');
  await screen.clock.runFor(61 * SECOND);
  restaurants(orvetta.platform).change(1, { kioskEnabled: true });
  // The page asks again half a minute after the last answer, which may still be on its way.
  await expect
    .poll(async () => {
      // Each attempt moves the page's clock another 31 seconds, so an answer that comes late only
      // costs one more round.
      await screen.clock.runFor(31 * SECOND);
      return field(screen, 'Email').isVisible();
    })
    .toBe(true);

  await order(screen, 'ultima@posta.example');
  await screen.getByRole('link', { name: 'Guarda il display' }).click();
  await see(screen, 'Numero servito');
  // Nobody touches the display after it is opened, so the button for the next guest has to come
  // with time alone.
  await screen.clock.runFor(61 * SECOND);
  await see(screen, 'Inizia un nuovo ordine');
});
