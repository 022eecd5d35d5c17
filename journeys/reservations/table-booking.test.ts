/*
 * Drives the table-booking pages as a guest, as a signed-in customer and as staff, and compares
 * them with the stored reservations, payments and mails. Most journeys share the same path: fillIn
 * goes through guests, date, time and menu up to the contacts, and book also sends the form. A
 * deposit turns the confirmation into a payment step, so askDeposit has to run before the booking
 * is sent. The tests then interfere by dropping answers, moving the platform's clock or changing
 * records, and check that nothing is booked or paid twice.
 */
import type { Page } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { depositFor, payments } from '../../platform/cassa/payments';
import { DAY, inItaly, MINUTE } from '../../platform/kit/clock';
import { events } from '../../platform/marketing/eventRecords';
import { dishes } from '../../platform/menu/catalogue';
import { reservationConfig } from '../../platform/reservations/reservationConfig';
import { reservations } from '../../platform/reservations/reservations';
import { closeOrdersAt, placeOrder } from '../../platform/service/orders';
import { venueOf } from '../../platform/venue/staff';
import { longItalianDate, monthOf } from '../../src/reservations/booking/bookingDays';
import { signInAsCustomer } from '../support/customer';
import { PHONE } from '../support/orvetta';
import { withoutSideReads } from '../support/sideReads';
import { fillInvoice, press } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const ADDRESS = '/cliente/prenota/osteria-del-porto';
const PAID = 'Prenotazione confermata e pagata!';

const osteria = () => venueOf(orvetta.platform, 1);
const bookedBy = (name: string) => reservations(osteria()).where(({ guestName }) => guestName === name);
/**
 * Goes through the first reservation under this name, so it is meant for guests who have already
 * booked.
 */
const paymentsOf = (name: string) =>
  payments(osteria()).where(({ reservationId }) => reservationId === bookedBy(name)[0]?.id);
/**
 * Gives each guest name an address of its own, by which the tests find the right mail and the
 * right row in the staff's list.
 */
const emailOf = (name: string) => `${name.toLowerCase()}+tavolo@posta.example`;
/**
 * The amount is per guest: 1000 cents for two guests ask for 20 €. Zero switches prepayment off
 * altogether.
 */
const askDeposit = (cents: number) =>
  reservationConfig(osteria()).change({ prepayEnabled: cents > 0, prepayDepositPerGuestCents: cents });

let saturday: string;
beforeAll(() => {
  // Looks at eight dates, from 3 to 10 days ahead. That is one more than a week, so a Saturday is
  // found even if the change to winter time makes a date appear twice. On a Wednesday it is the
  // one 3 days later, on a Thursday the one 9 days later.
  const days = Array.from({ length: 8 }, (_, ahead) => inItaly(new Date(Date.now() + (ahead + 3) * DAY)));
  saturday = days.find(({ weekday }) => weekday === 6)!.day;
});

async function chooseTime(page: Page, guests: number, time: string): Promise<void> {
  // The page starts with two guests, so six guests take four presses. A number below two would
  // leave the party at two.
  for (let count = 2; count < guests; count += 1) await press(page, 'Un coperto in più');
  await press(page, 'Scegli la data →');
  // The chosen Saturday is at most ten days away, so it lies in the current month or the next one,
  // and a single press is enough.
  if (monthOf(saturday) !== monthOf(inItaly(new Date()).day)) await press(page, 'Succ →');
  await press(page, longItalianDate(saturday));
  // The button's name includes the availability, so a time that is already full isn't pressed by
  // mistake.
  await press(page, `${time} Disponibile`);
  await press(page, 'Continua →');
}

async function fillContacts(page: Page, name: string): Promise<void> {
  await page.getByLabel('Nome completo').fill(name);
  await page.getByLabel('Telefono').fill('333 1234567');
  await page.getByLabel('Email').fill(emailOf(name));
}

/**
 * Stops right before sending, so that a test can still block a request, sign in or let two guests
 * compete for a table.
 */
async function fillIn(name: string, guests = 2, time = '20:00'): Promise<Page> {
  const page = await orvetta.open(ADDRESS, PHONE);
  await chooseTime(page, guests, time);
  await press(page, /Scegliere al ristorante/);
  await fillContacts(page, name);
  return page;
}

async function book(name: string): Promise<Page> {
  const page = await fillIn(name);
  await press(page, 'Conferma prenotazione');
  // This summary appears after sending, whether or not a deposit is still due.
  await page.getByText('Coperti', { exact: true }).waitFor();
  return page;
}

test('six guests choose dishes, pay a deposit and ask for an invoice, and a refund leaves the deposit with the venue', async () => {
  // The deposit is small compared to the dishes, which aren't charged when there is a deposit.
  askDeposit(100);
  const page = await orvetta.open('/cliente/locale/osteria-del-porto', PHONE);
  await page.getByRole('link', { name: 'Prenota', exact: true }).first().click();
  await chooseTime(page, 6, '20:30');
  await press(page, /Scegliere subito dal menu/);
  await page.getByRole('button', { name: 'Aggiungi' }).first().click();
  await press(page, 'Più');
  // The first dish now shows plus and minus in place of "Aggiungi", so the first such button
  // belongs to the next dish. Two portions of one dish and one of the other make three portions in
  // two entries.
  await page.getByRole('button', { name: 'Aggiungi' }).first().click();
  await page.getByText('3 porzioni su 2 voci.').waitFor();
  // A filter set after choosing doesn't remove the dish from the order. The page warns that the
  // choice conflicts with it.
  await press(page, 'Pesce');
  await page.getByText('i tuoi filtri escludono: Alici marinate al limone').waitFor();
  await press(page, 'Azzera i filtri');
  await page.getByLabel('Note aggiuntive').fill('Una persona celiaca');
  await press(page, 'Inserisci i tuoi dati →');
  // Sent without contacts on purpose: the form has to name the missing field and stay open.
  await press(page, 'Conferma prenotazione');
  await page.getByText('Il nome è obbligatorio').waitFor();
  await fillContacts(page, 'Anna');
  await press(page, 'Conferma prenotazione');
  // Six guests at 1 € each. The dishes would cost more, so this amount shows that they aren't
  // added to it.
  await press(page, '💳 Paga ora €6,00');
  await press(page, 'Paga');
  await page.getByText(`Lo scontrino digitale lo inviamo a ${emailOf('Anna')}`).waitFor();
  // The token is removed from the address once the payment has been recognised, which may take a
  // moment after the message.
  await expect.poll(() => page.url()).not.toContain('ptk');

  await fillInvoice(page);
  await page.getByLabel('Email per ricevere la fattura').fill('studio@posta.example');
  await press(page, '📄 Richiedi la fattura');
  await page.getByText('Fattura richiesta.').waitFor();
  // A finished booking isn't restored: after the reload the page starts again with the number of
  // guests.
  await page.reload();
  await page.getByText('Quante persone?').waitFor();

  const desk = await orvetta.openAs('titolare@osteria.example', '/admin/reservations');
  const row = desk.getByRole('listitem').filter({ hasText: emailOf('Anna') });
  await row.getByText('Acconto 6,00 € · saldo al tavolo').waitFor();
  await row.getByText('Una persona celiaca').waitFor();
  // In this pattern [^]* also runs across line breaks. It requires the status, the covers and then
  // both dishes, in this order.
  expect(await row.innerText()).toMatch(/Confermata[^]*Coperti: 6[^]*2×[^]*1×/);
  await row.getByRole('button', { name: 'Rimborsa cliente' }).click();
  await press(desk, 'Rimborsa');
  await row.getByText('Rimborsata').waitFor();
  // The refund is 0,00 €, because what was paid was all deposit and stays with the venue. The mail
  // goes to the address given for the invoice, not to the one from the booking.
  expect(orvetta.platform.mail.lastTo('studio@posta.example')?.text).toMatch(/rimborsato 0,00.*6,00.€ resta/);
});

test("a customer who hasn't paid the deposit is reminded in their bookings, and can pay it there", async () => {
  askDeposit(1000);
  withoutSideReads(orvetta, 404);
  const page = await orvetta.openAs('cliente@orvetta.example', ADDRESS, PHONE);
  await chooseTime(page, 2, '13:00');
  await press(page, /Scegliere al ristorante/);
  await fillContacts(page, 'Lia');
  // The access token has expired in the meantime, but the booking must still belong to the customer.
  orvetta.platform.clock.advance(16 * MINUTE);
  await press(page, 'Conferma prenotazione');
  await page.getByRole('button', { name: /Paga ora €20/ }).waitFor();
  await page.getByRole('link', { name: 'Prenotazioni' }).click();
  await page.getByText('Mancano €20: finché non li versi, il tavolo non è riservato.').waitFor();
  await page.getByRole('link', { name: 'Paga €20' }).click();
  await press(page, '💳 Paga ora €20,00');
  await press(page, 'Paga');
  await page.getByText(PAID).waitFor();
  await page.getByRole('link', { name: 'Prenotazioni' }).click();
  await page.getByText('Confermata').first().waitFor();
  // Meaningful only after "Confermata" is visible, because before the list has loaded the count
  // would be zero as well.
  expect(await page.getByText('Mancano').count()).toBe(0);
  askDeposit(0);
});

test('a customer who cancels a table before paying the deposit can book again', async () => {
  askDeposit(1000);
  const page = await orvetta.openAs('cliente@orvetta.example', ADDRESS, PHONE);
  await chooseTime(page, 2, '13:30');
  await press(page, /Scegliere al ristorante/);
  await fillContacts(page, 'Ugo');
  await press(page, 'Conferma prenotazione');
  await page.getByRole('button', { name: /Paga ora €20/ }).waitFor();
  await page.getByRole('link', { name: 'Prenotazioni' }).click();
  await press(page, 'Disdici');
  await press(page, 'Sì, disdici');
  await page.getByText('Prenotazione annullata').waitFor();
  expect(bookedBy('Ugo')[0]?.status).toBe('CANCELLED');
  // Goes through the venue's page like a new visitor. The cancelled booking must not be resumed at
  // its payment step.
  await page.getByRole('link', { name: 'Osteria del Porto' }).first().click();
  await page.getByRole('link', { name: 'Prenota', exact: true }).first().click();
  await page.getByText('Quante persone?').waitFor();
  askDeposit(0);
});

test('dishes prepaid at a discount are deducted from the bill, until the payment is refunded', async () => {
  // Without a deposit per guest, the chosen dishes themselves are paid in advance. The dish costs
  // 9,50 €, and 10% off is 0,95 €, which leaves 8,55 €.
  reservationConfig(osteria()).change({
    prepayEnabled: true,
    prepayDepositPerGuestCents: 0,
    prepayDiscountPercent: 10,
  });
  const page = await orvetta.open(ADDRESS, PHONE);
  await chooseTime(page, 2, '12:00');
  await press(page, /Scegliere subito dal menu/);
  await page.getByRole('button', { name: 'Aggiungi' }).first().click();
  await press(page, 'Inserisci i tuoi dati →');
  await fillContacts(page, 'Ivo');
  await press(page, 'Conferma prenotazione');
  await page.getByText('Risparmi €0,95 (−10%)').waitFor();
  await press(page, '💳 Paga ora €8,55');
  await press(page, 'Paga');
  // The invoice is offered once the receipt has been issued.
  await page.getByText('Vuoi anche la fattura?').waitFor();

  const desk = await orvetta.openAs('titolare@osteria.example', '/admin/reservations');
  const row = desk.getByRole('listitem').filter({ hasText: emailOf('Ivo') });
  await row.getByRole('button', { name: 'È arrivato' }).click();
  await row.getByText('Al tavolo', { exact: true }).waitFor();
  // The table is assigned when the guest is marked as arrived, so it can't be read earlier.
  const { tableNumber } = bookedBy('Ivo')[0]!.seated!;
  const items = [{ dishId: 1, dishName: 'Frittura', dishPrice: 16, quantity: 1 }];
  const order = () => placeOrder(orvetta.platform, osteria(), { orderType: 'TABLE', tableNumber, items });
  const theirs = order();
  // The bill is reduced by the full 9,50 € and not by the 8,55 € paid, because the discount
  // belongs to the guest. Deducting the lower amount would take it back.
  expect(depositFor(osteria(), [theirs])).toBe(950);
  const waiter = await orvetta.openAs('sala@osteria.example', `/admin/sale?tavolo=${tableNumber}`, PHONE);
  await waiter.getByRole('dialog').getByText('Pagata 8,55 € · sconto 0,95 €').waitFor();

  // The cancellation reaches the platform, but its answer is lost. The page has to find out by
  // itself that the refund was made instead of reporting a failure.
  await desk.route('**/cancel-receipt', (route) => route.fetch().then(() => route.abort()));
  await row.getByRole('button', { name: 'Rimborsa e annulla' }).click();
  await desk.getByLabel('Motivo della rettifica').selectOption('DISDETTA_RIMBORSO_INTEGRALE');
  await press(desk, 'Rimborsa e annulla');
  await desk.getByText('Rettifica registrata').waitFor();
  await row.getByText('Scontrino annullato').waitFor();
  // The order is the same as before, so the deduction is worked out from the current state of the
  // payment and not stored with the order.
  expect(depositFor(osteria(), [theirs])).toBe(0);

  closeOrdersAt(orvetta.platform, osteria(), tableNumber);
  // Once the table has been closed, a new order at it belongs to the next guests and must not be
  // linked to the old reservation.
  expect(order().reservationId).toBeUndefined();
});

test('after a lost answer a guest is not told to book again, and the Back button goes back one step', async () => {
  const page = await fillIn('Livia');
  // Lets the request through and drops the answer. The reservation exists, but the page can't
  // tell.
  await page.route('**/reservations', (route) => route.fetch().then(() => route.abort()));
  await press(page, 'Conferma prenotazione');
  await page.getByText('Non sappiamo se la prenotazione è arrivata').first().waitFor();
  // An invitation to try again would lead to a double booking, so the message has to avoid it.
  expect(await page.getByText('Riprova.').count()).toBe(0);
  // The doubt has to survive a reload along with the text, or the guest would find what looks like
  // an unsent form.
  await page.reload();
  await page.getByText('Non sappiamo se la prenotazione è arrivata').waitFor();
  expect(await page.getByLabel('Nome completo').inputValue()).toBe('Livia');
  // A second press asks first. Declining leaves the single reservation that the platform already
  // stored.
  await press(page, 'Conferma prenotazione');
  await press(page, 'Non prenotare');
  expect(bookedBy('Livia')).toHaveLength(1);
  await page.goBack();
  await page.getByText('Come vuoi gestire il menu?').waitFor();
  await page.goBack();
  await page.getByText("Scegli l'orario").waitFor();
});

test('guests who sign in during a booking keep what they have typed', async () => {
  const page = await fillIn('Nora');
  await page.getByRole('link', { name: 'Accedi' }).click();
  await signInAsCustomer(page);
  // Signing in leaves the booking page, so the text has to be restored on return, which may take a
  // moment.
  await expect.poll(() => page.getByLabel('Nome completo').inputValue()).toBe('Nora');
});

test('a guest who turns back from the payment page finds the booking again, and a late confirmation is awaited', async () => {
  askDeposit(1000);
  const page = await book('Bruno');
  // The unpaid booking has to come back after a reload, with its payment step.
  await page.reload();
  await page.getByText('📄 Fattura').click();
  await fillInvoice(page);
  await press(page, /Paga ora/);
  await press(page, 'La carta viene rifiutata');
  // The platform may not know a payment that was never made.
  await page.route('**/booking-status?*', (route) => route.fulfill({ status: 404 }));
  await press(page, 'Torna indietro senza pagare');
  await page.getByRole('button', { name: /Paga ora/ }).waitFor();
  // The invoice data was filled in before the card was refused and has to be there for the second
  // attempt.
  expect(await page.getByLabel('Comune').inputValue()).toBe('Rimini');
  await page.unrouteAll();
  await press(page, /Paga ora/);
  await press(page, 'Paga, ma la conferma arriva tardi');
  await page.getByText('Verifica del pagamento in corso…').waitFor();
  await page.reload();
  await page.getByText('Verifica del pagamento in corso…').waitFor();
  // The late confirmation depends on the platform's clock, so moving it forward makes it arrive
  // without a real wait. Until then the page keeps checking, even after the reload above.
  orvetta.platform.clock.advance(MINUTE);
  await page.getByText(PAID).waitFor();
  // A refused card, a return and a second attempt still add up to one reservation and one payment.
  expect([bookedBy('Bruno').length, paymentsOf('Bruno').length]).toEqual([1, 1]);
});

test('a started payment belongs to its venue, and is not offered again once it is paid', async () => {
  askDeposit(1000);
  const page = await book('Carla');
  await press(page, /Paga ora/);
  // The guest never comes back from the payment page by its link, so the booking page learns of
  // the payment only when it is opened again.
  await press(page, 'Paga e chiudi la finestra');
  await page.getByRole('heading', { name: 'Pagato' }).waitFor();
  // Another venue's page on the same site must ignore the started payment and begin with an empty
  // booking.
  await page.goto(`${orvetta.origin}/cliente/prenota/hotel-belvedere`);
  await page.getByText('Quante persone?').waitFor();
  await page.goto(orvetta.origin + ADDRESS);
  await page.getByText(PAID).waitFor();
  expect(paymentsOf('Carla')).toHaveLength(1);
});

test("a booking that was paid through the mailed link, or cancelled, can't be paid in the first window", async () => {
  askDeposit(1000);
  const page = await book('Hugo');
  // Opens a second window on the same site with a light address first, because the mail holds a
  // complete link, which is then followed with goto.
  const other = await orvetta.open('/icon.svg', PHONE);
  await other.goto(orvetta.platform.mail.lastTo(emailOf('Hugo'))!.link!);
  await other.getByText('Fattura', { exact: false }).first().click();
  await fillInvoice(other);
  await press(other, /Paga ora/);
  await press(other, 'Paga');
  await other.getByText('€20,00').waitFor();
  // The first window still shows its payment button. Pressing it has to reveal the payment made
  // elsewhere, including the invoice, and must not start a second one.
  await press(page, /Paga ora/);
  await page.getByText(PAID).waitFor();
  await page.getByText('Fattura già richiesta.').waitFor();
  expect(await page.getByText('Lo scontrino digitale').count()).toBe(0);
  expect(paymentsOf('Hugo')).toHaveLength(1);

  const late = await book('Irma');
  // Cancelled directly on the platform, so the open page doesn't know yet and still offers the
  // payment.
  reservations(osteria()).change(bookedBy('Irma')[0]!.id, { status: 'CANCELLED' });
  await press(late, /Paga ora/);
  await late.getByText("Non c'è più nulla da pagare.").waitFor();
  await press(late, 'Nuova prenotazione');
  await late.getByText('Quante persone?').waitFor();
  await chooseTime(late, 2, '20:00');
  await press(late, /Scegliere al ristorante/);
  await fillContacts(late, 'Irma');
  await press(late, 'Conferma prenotazione');
  await late.getByRole('button', { name: /Paga ora/ }).waitFor();
  // The second reservation is a new record and doesn't revive the cancelled one. It is pending
  // because its deposit hasn't been paid.
  expect(bookedBy('Irma').map(({ status }) => status)).toEqual(['CANCELLED', 'PENDING']);
});

test('the mailed link asks for the deposit first, and confirms the booking once it is paid', async () => {
  askDeposit(1000);
  const page = await book('Dario');
  await page.goto(orvetta.platform.mail.lastTo(emailOf('Dario'))!.link!);
  await page.getByText('Manca solo il pagamento').waitFor();
  await press(page, /Paga ora/);
  await press(page, 'Paga, ma la conferma arriva tardi');
  await page.getByText('Conferma in corso…').waitFor();
  orvetta.platform.clock.advance(MINUTE);
  await page.getByRole('heading', { name: 'Prenotazione confermata!' }).waitFor();
  // The booking was paid through the link, so the booking page must not offer the old payment and
  // starts afresh.
  await page.goto(orvetta.origin + ADDRESS);
  await page.getByText('Quante persone?').waitFor();
  expect(paymentsOf('Dario')).toHaveLength(1);
});

test('if two guests want the last table, one gets it, and the other keeps their text and chooses another time', async () => {
  askDeposit(0);
  // Both guests get as far as the contacts while the table is still free. With ten guests each,
  // the venue can't seat both parties at 13:00.
  const pages = await Promise.all([fillIn('Elsa', 10, '13:00'), fillIn('Fabio', 10, '13:00')]);
  await Promise.all(pages.map((page) => press(page, 'Conferma prenotazione')));
  // Either message may appear in either window, so each is awaited for both outcomes before the
  // reservations are counted.
  await Promise.all(
    pages.map((page) =>
      page
        .getByText(/Controlla la tua email|non è più disponibile/)
        .first()
        .waitFor(),
    ),
  );
  expect(bookedBy('Elsa').length + bookedBy('Fabio').length).toBe(1);

  const [winner, loser] = bookedBy('Elsa').length > 0 ? ['Elsa', 'Fabio'] : ['Fabio', 'Elsa'];
  // The windows are in the order in which they were opened: the first guest has index 0, the
  // second index 1.
  const page = pages[loser === 'Elsa' ? 0 : 1];
  await press(page, '← Gestione menu');
  await press(page, '← 13:00');
  await press(page, '19:00 Disponibile');
  // The list of times is refreshed in the background, so the lost time disappears with some delay.
  await expect.poll(() => page.getByRole('button', { name: '13:00' }).count()).toBe(0);
  await press(page, 'Continua →');
  await press(page, /Scegliere al ristorante/);
  expect(await page.getByLabel('Nome completo').inputValue()).toBe(loser);

  // Reuses the loser's window for the winner's link. The reservation is confirmed by the link
  // itself and doesn't depend on the browser that made it.
  await page.goto(orvetta.platform.mail.lastTo(emailOf(winner))!.link!);
  await page.getByRole('heading', { name: 'Prenotazione confermata!' }).waitFor();
  expect(bookedBy(winner)[0]?.status).toBe('CONFIRMED');
});

test("a booking for an event shows the venue the guest's name and dishes", async () => {
  askDeposit(0);
  // The event's public page links to this address.
  const page = await orvetta.open('/osteria-del-porto/prenotazioni?evento=1', PHONE);
  await page.getByRole('link', { name: 'Prenota online' }).click();
  await page.getByText('Festa del pesce azzurro').waitFor();
  await press(page, 'Scegli la data →');
  await page
    .getByRole('button', { name: /Tocca per scegliere/ })
    .last()
    .click();
  await press(page, '12:30 Disponibile');
  await press(page, 'Continua →');
  await press(page, /Scegliere subito dal menu/);
  // Read from the page, so the test doesn't depend on which dish the menu lists first. The first
  // "Aggiungi" below belongs to the same dish.
  const dish = await page.getByRole('heading', { level: 4 }).first().innerText();
  await page.getByRole('button', { name: 'Aggiungi' }).first().click();
  await press(page, 'Inserisci i tuoi dati →');
  await fillContacts(page, 'Gaia');
  await press(page, 'Conferma prenotazione');
  await page.getByText('Controlla la tua email!').waitFor();

  const desk = await orvetta.openAs('titolare@osteria.example', '/admin/reservations');
  await press(desk, /Da eventi/);
  const row = await desk
    .getByRole('listitem')
    .filter({ hasText: 'Evento: Festa del pesce azzurro' })
    .innerText();
  expect(row).toContain('Gaia');
  expect(row).toContain(`1× ${dish}`);
});

test('if an event is cancelled during a booking, the guest can still book a table', async () => {
  const page = await orvetta.open(`${ADDRESS}?evento=1`, PHONE);
  await press(page, 'Scegli la data →');
  await page
    .getByRole('button', { name: /Tocca per scegliere/ })
    .last()
    .click();
  await press(page, '13:00 Disponibile');
  await press(page, 'Continua →');
  await press(page, /Scegliere al ristorante/);
  await fillContacts(page, 'Gaia');
  // The event disappears after the guest has chosen a time and typed the contacts, so the page
  // learns of it from the refused booking. Tests that need event 1 have to come before this one if
  // they share the platform.
  events(orvetta.platform).remove(1);
  await press(page, 'Conferma prenotazione');
  await page.getByRole('heading', { name: 'Evento non più in programma' }).waitFor();
  await page.getByRole('link', { name: 'Prenota un tavolo senza evento' }).click();
  await page.getByRole('heading', { name: 'Quante persone?' }).waitFor();
  // The new booking must not mention a link to the event any more, or it would be refused again.
  expect(await page.getByText(/collegata a/).count()).toBe(0);
});

test('a table can be booked even if a chosen dish leaves the menu before the booking is sent', async () => {
  askDeposit(0);
  const page = await orvetta.open(ADDRESS, PHONE);
  await chooseTime(page, 2, '19:30');
  await press(page, /Scegliere subito dal menu/);
  for (const name of ['Insalata di mare', 'Burrata e pomodori arrosto'])
    await page.getByRole('article', { name }).getByRole('button', { name: 'Aggiungi' }).click();
  await press(page, 'Inserisci i tuoi dati →');
  await fillContacts(page, 'Rita');
  const gone = dishes(osteria()).find(({ name }) => name === 'Insalata di mare')!;
  // Switched off after the choice, so the page still has the dish in its order when it sends the
  // booking.
  dishes(osteria()).change(gone.id, { active: false });
  const menu = page.waitForResponse(/menu-categories/);
  await press(page, 'Conferma prenotazione');
  await page.getByText('Una delle voci scelte non è più nel menu.').waitFor();
  // The second press has to wait for the refreshed menu. Before that, the page may still hold the
  // missing dish and would be refused again.
  await menu;
  await press(page, 'Conferma prenotazione');
  await page.getByText('Coperti', { exact: true }).waitFor();
  // The list has to contain exactly this one dish, because toMatchObject also compares the length
  // of arrays. The missing dish is dropped and the other one is kept.
  expect(bookedBy('Rita')[0]?.selectedDishes).toMatchObject([{ name: 'Burrata e pomodori arrosto' }]);
});
