/*
 * Drives the hotel's room-booking pages and staff pages in a browser and checks what ends up in
 * the platform's records, from the search form through payment, check-in, check-out and
 * cancellation. The tests work from two sides: they click through pages served by the shared
 * orvetta instance, and they read or change stays, rates and settings directly through
 * orvetta.platform, often between two clicks, to create a conflict that the page has to notice.
 * Stays are looked up by guest name, so the bookings use different names. Dates count from the
 * platform's clock, and collectOnline runs before the page that depends on it is opened.
 */
import { readFile } from 'node:fs/promises';
import type { Page } from 'playwright-core';
import { extractText } from 'unpdf';
import { expect, onTestFinished, test } from 'vitest';
import { changeFiscalCredentials } from '../../platform/cassa/fiscal';
import { hotelRooms, ratePeriods, roomTypes } from '../../platform/hotel/house';
import { hotelPaymentConfig } from '../../platform/hotel/settings';
import { dayAfter, hotelCharges, hotelStays } from '../../platform/hotel/stayRecords';
import { venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { hire, OWNER } from '../hotel/belvedere';
import { PHONE } from '../support/orvetta';
import { openPanel, pressLike } from '../support/steps';
import { withoutSideReads } from '../support/sideReads';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const ROOM = 'Doppia vista lago';

/**
 * A function rather than a value, so the venue is looked up on the platform at the moment of use.
 * Venue 2 is the same record that collectOnline changes through restaurants().
 */
const hotel = () => venueOf(orvetta.platform, 2);
/**
 * Returns the first stay with exactly this name, or undefined if there is none. One test relies on
 * the undefined to prove that a refused attempt stored nothing.
 */
const stayOf = (name: string) => hotelStays(hotel()).find(({ guestName }) => guestName === name);
const roomType = () => roomTypes(hotel()).find(({ name }) => name === ROOM)!;
/**
 * Counts from the platform's clock, so the same number gives another date once travelTo has run.
 * Work out the dates before travelling if they are needed afterwards.
 */
const inDays = (days: number) => dayAfter(orvetta.platform.clock.today(), days);
/**
 * The address already has a question mark, so an extra query has to start with "&". With m=dormire
 * the page opens on the rooms, while the customer test further down leaves it out and has to press
 * "Camere" first.
 */
const open = (query = '') => orvetta.open(`/cliente/prenota/hotel-belvedere?m=dormire${query}`, PHONE);

/**
 * Moves the payment flags and the fiscal credentials together, so that a test gets a hotel that
 * either can or can't take money online, with no state in between.
 */
function collectOnline(isOn: boolean): void {
  restaurants(orvetta.platform).change(2, {
    platformPaymentsEnabled: isOn,
    stripeConnectOnboarded: isOn,
    stripeConnectPaymentsEnabled: isOn,
  });
  changeFiscalCredentials(hotel(), { configured: isOn, enabled: isOn });
}

/**
 * Fills in the contacts without sending them. It is separate from giveName because one test needs
 * the form filled while the confirm button is still disabled.
 */
async function typeName(page: Page, name: string): Promise<void> {
  await page.getByLabel('Nome e cognome').fill(name);
  await page.getByLabel('Email').fill('ospite@posta.example');
  await page.getByLabel('Telefono').fill('333 1234567');
}

async function giveName(page: Page, name: string): Promise<void> {
  await typeName(page, name);
  await pressLike(page, 'Conferma prenotazione');
}

async function download(page: Page, button: string): Promise<Buffer> {
  // Starts listening for the download before the button is pressed. If the press came first, a
  // fast download could begin before anyone listens, and the wait would run into its timeout.
  const [file] = await Promise.all([page.waitForEvent('download'), pressLike(page, button)]);
  return readFile(await file.path());
}

/** Sets the platform's clock to noon on this day, until the end of the test. */
function travelTo(day: string): void {
  const { clock } = orvetta.platform;
  // 11:00 UTC is around midday in Italy in both winter and summer time, so the date there is the
  // given day, far from midnight on either side.
  const ahead = Date.parse(`${day}T11:00Z`) - clock.now().getTime();
  clock.advance(ahead);
  // Goes back by the same distance instead of to a remembered time, so the time that passed during
  // the test is kept and the following tests count their days from the real one.
  onTestFinished(() => clock.advance(-ahead));
}

test('a stay with a child across two seasons costs the same in the booking, payment, bill, receipt and tax file', async () => {
  // These are fixed before travelTo moves the clock. The nights are days 30, 31 and 32, and the
  // last one falls into the high season, which starts on day 32. Day 33 is the departure and isn't
  // charged.
  const [arrival, highSeason, departure] = [inDays(30), inDays(32), inDays(33)];
  collectOnline(true);
  // Other rate periods could overlap the three nights and change the expected total, so they go
  // before this test adds its own.
  for (const { id } of ratePeriods(hotel()).all()) ratePeriods(hotel()).remove(id);
  // A capacity of 3 makes room for the two adults and the child. The price of 100 € applies to the
  // nights outside the period added below.
  const type = roomTypes(hotel()).change(roomType().id, { nightlyPriceCents: 10_000, capacity: 3 });
  ratePeriods(hotel()).add({
    roomTypeId: type.id,
    name: 'Alta',
    startDate: highSeason,
    endDate: inDays(40),
    nightlyPriceCents: 15_000,
  });

  const page = await open();
  await page.getByLabel('Check-in').fill(arrival);
  await page.getByLabel('Check-out').fill(departure);
  // One press is enough for two adults, because the form starts with one. The child below is added
  // to zero.
  await pressLike(page, 'Aggiungi un ospite: Adulti');
  await pressLike(page, 'Aggiungi un ospite: Bambini');
  await pressLike(page, 'Cerca disponibilità');
  await page.getByRole('article', { name: ROOM }).getByRole('button', { name: 'Seleziona' }).click();
  // 100 + 100 + 150 € for the room, plus 20% for the child.
  await page.getByText('420,00 € (3 notti)').waitFor();
  await giveName(page, 'Nora Villa');
  // The tourist tax is 2 € per adult and night, and the child doesn't count: 2 × 3 × 2 € = 12 €.
  // It comes on top of the 420 €, which makes the 432 € on the button below.
  await page.getByText('12,00 € (2 adulti × 3 notti)').waitFor();
  await page.getByText('Tutto ora').click();
  // Looking at the restaurant tab and coming back must not lose the step or the choice to pay
  // everything now. If it did, the next button would not show the full 432,00 €.
  await pressLike(page, '🍽️ Ristorante');
  await pressLike(page, '🛏️ Camere');
  await pressLike(page, 'Conferma e paga 432,00 €');
  await pressLike(page, 'Paga ora con carta');
  // Needs the exact name, because Playwright otherwise also matches buttons whose names merely
  // contain "Paga".
  await page.getByRole('button', { name: 'Paga', exact: true }).click();
  await page.getByText('la tua prenotazione è confermata').waitFor();
  // The card payment is higher than the price of the stay, so the summary has to explain it.
  expect(await page.getByRole('main').innerText()).toMatch(
    /420,00\s€\s+Tassa di soggiorno\s+12,00\s€\s+Pagato online\s+432,00\s€/,
  );
  await pressLike(page, 'Nuova prenotazione');
  await page.getByRole('heading', { name: 'Prenota una camera' }).waitFor();

  travelTo(arrival);
  const desk = await orvetta.openAs(hire(orvetta.platform, 'Reception'), '/admin/hotel/stays');
  // Takes the column as a parameter because the same guest moves from "Arrivi oggi" to "In casa"
  // at check-in. The locator searches again at each use, so it can be built before the page has
  // loaded.
  const card = (column: string) =>
    desk.getByRole('region', { name: column }).getByRole('group', { name: 'Nora Villa' });
  await card('Arrivi oggi').getByText('2 adulti, 1 bambino').waitFor();
  await pressLike(card('Arrivi oggi'), 'Dichiara');
  await card('Arrivi oggi').getByLabel('Residenti nel Comune').fill('1');
  // In the meantime, a colleague declares an exemption for the other guest.
  const other = { esenzioneId: 2, persone: 1 };
  hotelStays(hotel()).change(stayOf('Nora Villa')!.id, { tassaSoggiornoEsenti: [other] });
  // The form was opened before the colleague's change, so it doesn't know about it. Saving has to
  // add the one resident to the stored exemption instead of replacing the list, hence "2 su 2" and
  // not "1 su 2".
  await pressLike(card('Arrivi oggi'), 'Salva esenzioni');
  await card('Arrivi oggi').getByText('2 su 2').waitFor();
  // The form shows the declared exemptions when it is opened again.
  await pressLike(card('Arrivi oggi'), 'Dichiara');
  expect(await card('Arrivi oggi').getByLabel('Residenti nel Comune').inputValue()).toBe('1');
  // Zero takes the colleague's exemption away again and leaves the resident. One of the two adults
  // still pays, so the tax falls from 12 € to 1 × 3 × 2 € = 6 €.
  await card('Arrivi oggi').getByLabel('Persone con disabilità').fill('0');
  await pressLike(card('Arrivi oggi'), 'Salva esenzioni');
  await card('Arrivi oggi').getByText('1 su 2').waitFor();
  await pressLike(card('Arrivi oggi'), 'Check-in');
  await desk.getByText('Check-in effettuato per Nora Villa.').waitFor();

  // Some hotels charge the room night by night. The prepaid rest must not look like money to be returned.
  const { id: roomLine, amountCents } = hotelCharges(hotel()).find(
    ({ stayId, chargeType }) => stayId === stayOf('Nora Villa')?.id && chargeType === 'ROOM_RATE',
  )!;
  // With only 120 € charged for the room so far, the 432 € already paid exceed the bill. The page
  // still has to say that the stay is settled online. The full amount is put back before the
  // totals are compared.
  hotelCharges(hotel()).change(roomLine, { amountCents: 12_000 });
  await desk.getByRole('link', { name: 'Conto camera' }).click();
  await desk.getByRole('heading', { name: 'Conto camera' }).waitFor();
  await pressLike(desk, 'Nora Villa');
  await desk.getByText('✓ Saldato online').first().waitFor();
  hotelCharges(hotel()).change(roomLine, { amountCents });
  await pressLike(desk, '+ Addebito');
  await desk.getByLabel('Tipo addebito').selectOption('Minibar');
  await desk.getByLabel('Descrizione').fill('Prosecco');
  // Typed with a decimal comma and a single decimal, as an Italian user might do. It has to be
  // read as 11,50 €.
  await desk.getByLabel('Importo (€)').fill('11,5');
  await pressLike(desk, 'Aggiungi addebito');
  // The bill is 420 € for the room, 11,50 € for the minibar and 6 € of tax, together 437,50 €.
  // Less the 432 € paid online, 5,50 € remain. The deposit of 50 € is part of the 432 € and must
  // not be deducted a second time.
  await desk.getByText('Pagato online 432,00 € · di cui acconto 50,00 € · saldo 5,50 €').waitFor();
  // The copy is needed because pdf.js, on which unpdf is built, wants a plain Uint8Array and not a
  // Node Buffer.
  const pdf = await extractText(new Uint8Array(await download(desk, 'Ricevuta PDF')), { mergePages: true });
  // Line breaks and non-breaking spaces from the PDF layout become single spaces, so the
  // comparison depends on the text and its order. The tax is listed apart from the 431,50 € (420 +
  // 11,50) that include VAT.
  expect(pdf.text.replace(/\s+/g, ' ')).toContain(
    'Minibar: Prosecco 11,50 € Soggiorno e servizi (IVA inclusa) 431,50 € Tassa di soggiorno (fuori campo IVA) 6,00 € ' +
      'Totale 437,50 € Pagato online 432,00 € Saldo 5,50 €',
  );
  await desk.getByRole('link', { name: 'Soggiorni' }).click();
  await pressLike(card('In casa'), 'Check-out');
  await desk.getByRole('dialog').getByText('5,50 €').waitFor();
  await pressLike(desk.getByRole('dialog'), 'Check-out');
  await desk.getByText('Check-out effettuato per Nora Villa.').waitFor();

  const office = await orvetta.openAs(OWNER, '/admin/hotel/stays');
  await office.getByRole('region', { name: 'In casa' }).waitFor();
  await office.getByRole('link', { name: 'Fiscale' }).click();
  // The row has to end with the reduced tax of 6,00 €, the same amount as on the receipt, and not
  // with the 12 € that were paid online.
  expect(String(await download(office, 'Scarica CSV'))).toMatch(/Nora Villa;\d+;2;3;3;1;1;6,00/);
}, 180_000);

test('a hotel without online payments gets bookings without a deposit, and confirms or cancels them', async () => {
  collectOnline(false);
  // The room type and both dates are in the address, so the page opens directly at the contacts,
  // without a search. One adult for one night owes 2 € of tax, to be paid at the hotel.
  const page = await open(`&roomTypeId=${roomType().id}&checkin=${inDays(60)}&checkout=${inDays(61)}`);
  await page.getByText('2,00\u00a0€, a parte: si paga in struttura').waitFor();
  await giveName(page, 'Ugo Neri');
  await page.getByText('Prenotazione ricevuta').waitFor();
  expect(stayOf('Ugo Neri')).toMatchObject({
    status: 'PENDING_CONFIRMATION',
    checkinAt: `${inDays(60)}T14:00`,
  });

  // Staff see that the guest needs another room before they call back.
  hotelRooms(hotel()).change(stayOf('Ugo Neri')!.roomId, { status: 'OUT_OF_ORDER' });
  const desk = await orvetta.openAs(OWNER, '/admin/hotel/stays');
  await desk.getByRole('group', { name: 'Ugo Neri' }).getByText('camera fuori servizio').waitFor();
  await pressLike(desk, 'Conferma la prenotazione di Ugo Neri');
  await desk.getByText('Prenotazione di Ugo Neri confermata.').waitFor();
  // The room going out of order is a warning for the staff and doesn't prevent the confirmation.
  expect(stayOf('Ugo Neri')?.status).toBe('RESERVED');

  // The guest cancels by phone on the day of arrival.
  hotelStays(hotel()).change(stayOf('Ugo Neri')!.id, { checkinAt: `${inDays(0)}T14:00` });
  const bookings = await openPanel(desk, 'Prenotazioni');
  // Lower case on purpose: the search has to find the name regardless of capitals.
  await bookings.getByRole('searchbox').fill('neri');
  await pressLike(bookings, 'Annulla la prenotazione di Ugo Neri');
  await pressLike(bookings, "Conferma l'annullamento");
  // A cancelled stay leaves the list, so the same search now finds nothing. The record itself
  // remains, with the status checked below.
  await bookings.getByText('Nessun soggiorno con questo nome').waitFor();
  expect(stayOf('Ugo Neri')?.status).toBe('CANCELLED');

  // Guests who don't turn up get no automatic refund.
  await bookings.getByRole('searchbox').fill('dubois');
  // This guest isn't booked by the test but has to be in the hotel's initial data, with 50 €
  // already paid.
  await pressLike(bookings, 'Segna che Claire Dubois non si è presentato');
  await pressLike(bookings, 'Conferma il mancato arrivo');
  await desk.getByText('Segnato: Claire Dubois non si è presentato.').waitFor();
  expect(stayOf('Claire Dubois')).toMatchObject({ status: 'NO_SHOW', paidAmountCents: 5000 });
});

test('a deposit with a tip needs complete invoice data, and can be paid after the guest has turned back', async () => {
  collectOnline(true);
  restaurants(orvetta.platform).change(2, { tipsEnabled: true });
  hotelPaymentConfig(hotel()).change({ caparraPerRoomCents: 4000 });
  const page = await open(`&checkin=${inDays(70)}&checkout=${inDays(72)}`);
  await pressLike(page, 'Cerca disponibilità');
  const offer = page.getByRole('article', { name: ROOM });
  await offer.getByText('Aria condizionata').waitFor();
  await offer.getByRole('button', { name: 'Seleziona' }).click();
  await giveName(page, 'Ada Riva');
  // A tip of 10% on the deposit of 40 € makes the 44,00 € on the button.
  await page.getByText('10%').click();
  await page.getByText('📄 Fattura').click();
  await pressLike(page, 'Conferma e paga 44,00');
  await page.getByText('Completa i dati della fattura').waitFor();
  await page.getByText('🧾 Scontrino').click();
  // The page still shows 44,00 € when the deposit rises to 50 €. Pressing the old button must lead
  // to a message about the new amounts and not to a booking at either price.
  hotelPaymentConfig(hotel()).change({ caparraPerRoomCents: 5000 });
  // Registered before the press, so that the answer can't arrive unnoticed.
  const readAgain = page.waitForResponse(/hotel\/quote/);
  await pressLike(page, 'Conferma e paga 44,00');
  await page.getByText('gli importi sono cambiati').waitFor();
  // Wait for this price, because on a busy machine the answer could already contain the next one.
  await readAgain;
  expect(stayOf('Ada Riva')).toBeUndefined();

  // This time the nightly price changes and the deposit doesn't. The booking goes through, and the
  // page reports 2 × 199 € = 398 € for the stay, while the card is still charged 50 € plus the 5 €
  // tip.
  roomTypes(hotel()).change(roomType().id, { nightlyPriceCents: 19_900 });
  await pressLike(page, 'Conferma e paga 55,00');
  await page.getByText('Il prezzo è cambiato mentre prenotavi: il soggiorno costa 398,00 €').waitFor();
  await page.getByText('Con la carta paghi adesso 55,00 €').waitFor();
  await pressLike(page, 'Paga ora con carta');
  await page.getByRole('button', { name: 'Paga', exact: true }).waitFor();
  // Leaving the payment page with the browser's Back button and leaving it with its own link below
  // are two different ways back. After both, the stay has to be payable again without a second
  // booking.
  await page.goBack();
  await page.getByText('Manca solo il pagamento').waitFor();
  await pressLike(page, 'Paga ora con carta');
  await page.getByText('Torna indietro senza pagare').click();
  await page.getByText('Pagamento annullato').waitFor();
  await pressLike(page, 'Paga ora con carta');
  await page.getByRole('button', { name: 'Paga', exact: true }).click();
  await page.getByText('la tua prenotazione è confermata').waitFor();
  // The card paid 55 €, but the stay counts 50 €, because the tip isn't part of the price.
  expect(stayOf('Ada Riva')).toMatchObject({ status: 'RESERVED', paidAmountCents: 5000 });
  // The tip was for this stay, so the next booking starts without one.
  await pressLike(page, 'Nuova prenotazione');
  await pressLike(page, 'Cerca disponibilità');
  await offer.getByRole('button', { name: 'Seleziona' }).click();
  // No contacts are typed here: the page still has them from the first booking, unlike the tip.
  await pressLike(page, 'Conferma prenotazione');
  await page.getByRole('button', { name: 'Conferma e paga 50,00' }).waitFor();

  // Only the tip is refunded. The deposit stays, and is deducted from the bill if the guest comes after all.
  const desk = await orvetta.openAs(OWNER, '/admin/cassa');
  await pressLike(desk, 'Tutti');
  await pressLike(desk.getByRole('article').filter({ hasText: `${ROOM} · Ada Riva` }), 'Rimborsa');
  await pressLike(desk.getByRole('dialog'), 'Rimborsa');
  await desk.getByText("l'eventuale caparra resta al locale").waitFor();
  expect(stayOf('Ada Riva')?.paidAmountCents).toBe(5000);
  // Search all mails, because the one with the receipt may arrive last.
  const mails = orvetta.platform.mail.sent.filter(({ to }) => to === 'ospite@posta.example');
  expect(mails.map(({ text }) => text).join()).toContain('rimborsato 5,00 €');
});

test('the Back button goes back one step, a reload keeps typed text, and a room taken in the meantime is not sold again', async () => {
  collectOnline(true);
  // The same nights as the guest's own search, so that the stays added below really occupy the
  // suites.
  const dates = { checkinAt: `${inDays(80)}T14:00`, checkoutAt: `${inDays(82)}T11:00` };
  const page = await open(`&checkin=${inDays(80)}&checkout=${inDays(82)}`);
  await pressLike(page, 'Cerca disponibilità');
  await page
    .getByRole('article', { name: 'Suite Borromea' })
    .getByRole('button', { name: 'Seleziona' })
    .click();
  await giveName(page, 'Dora Monti');
  await page.getByText('Quanto vuoi pagare adesso?').waitFor();
  // The reload happens at the payment step, before anything is booked. The page has to return to
  // this step and keep the contacts, which are read after going back.
  await page.reload();
  await page.getByText('Quanto vuoi pagare adesso?').waitFor();
  await page.goBack();
  // Polls, because the step may be shown a moment before its text is restored.
  await expect.poll(() => page.getByLabel('Nome e cognome').inputValue()).toBe('Dora Monti');
  await page.goBack();
  await page.getByRole('heading', { name: 'Camere disponibili' }).waitFor();
  await page.goForward();
  await pressLike(page, 'Conferma prenotazione');

  // Any existing stay serves as a template for the rival bookings. The dates, the room and the
  // status are overwritten below.
  const [someone] = hotelStays(hotel()).all();
  const suite = roomTypes(hotel()).find(({ name }) => name === 'Suite Borromea');
  const suites = hotelRooms(hotel()).where(({ roomTypeId }) => roomTypeId === suite?.id);
  // Occupies each room of this type. If one were left free, the platform could give it to the
  // guest and the conflict would not occur.
  for (const { id } of suites)
    hotelStays(hotel()).add({ ...someone!, ...dates, roomId: id, status: 'RESERVED' });
  await pressLike(page, 'Conferma e paga');
  await page.getByText('Questa camera è appena stata presa').waitFor();
  await page.getByRole('article', { name: ROOM }).waitFor();
  // count() doesn't wait, and a list that is still loading would also give zero. That is why
  // another room has to be visible first.
  expect(await page.getByRole('article', { name: 'Suite Borromea' }).count()).toBe(0);
});

test('a customer can pay for a room later from their bookings, and pays nothing after a cancellation', async () => {
  collectOnline(true);
  const page = await orvetta.openAs('cliente@orvetta.example', '/cliente/prenota/hotel-belvedere', PHONE);
  await pressLike(page, 'Camere');
  await pressLike(page, 'Cerca disponibilità');
  await pressLike(page, 'Seleziona');
  await giveName(page, 'Ivo Serra');
  await pressLike(page, 'Conferma e paga');
  // The stay exists from here on but is unpaid, which is what lets the customer find it under
  // their bookings and return to the payment.
  await page.getByText('Manca solo il pagamento').waitFor();
  await page.getByRole('link', { name: 'Prenotazioni' }).click();
  await page.getByRole('link', { name: 'Vai al pagamento' }).click();
  await page.getByText('Manca solo il pagamento').waitFor();
  await page.getByRole('link', { name: 'Prenotazioni' }).click();
  await pressLike(page, 'Disdici');
  await pressLike(page, 'Sì, disdici');
  await page.getByText('Prenotazione annullata').waitFor();
  expect(stayOf('Ivo Serra')?.status).toBe('CANCELLED');
  // Back leads to the payment step of a stay that is now cancelled. The page has to begin again
  // with the dates instead of offering to pay.
  await page.goBack();
  await page.getByText('Seleziona le date del soggiorno').waitFor();
});

test('while the payment options are unknown, no prices are shown and nothing can be booked', async () => {
  const page = await open(`&roomTypeId=${roomType().id}&checkin=${inDays(90)}&checkout=${inDays(91)}`);
  // The page loads normally once before the requests are blocked, so the failure that is tested is
  // the one after the reload.
  await page.getByLabel('Nome e cognome').waitFor();
  await page.route('**/payment-options', (route) => route.abort());
  await page.reload();
  await typeName(page, 'Ivo Sala');
  await page.getByText('Non riusciamo a caricare il prezzo').waitFor();
  expect(await page.getByRole('button', { name: 'Conferma prenotazione' }).isDisabled()).toBe(true);
  // The tax and the deposit depend on the missing options as well, so not even a single euro sign
  // may appear.
  expect(await page.getByRole('main').innerText()).not.toMatch(/€|pagamento online/);
  await page.unrouteAll();
  await pressLike(page, 'Riprova');
  await pressLike(page, 'Conferma prenotazione');
  await page.getByText('Quanto vuoi pagare adesso?').waitFor();

  // After a lost answer the guest stays at the payment step, even if the payment options can't be refreshed.
  await page.route(/payment-options|hotel\/book$/, (route) => route.fetch().then(() => route.abort()));
  // The blocked route forwards the request and drops just the answer. The platform stores the
  // stay, while the page can't know that.
  await pressLike(page, 'Conferma e paga');
  await page.getByText('Non sappiamo se la prenotazione è arrivata').waitFor();
  await pressLike(page, 'Conferma e paga');
  // The second press asks before it sends anything. Declining has to leave the one stay from the
  // first press, as the count below shows.
  await pressLike(page, 'Non prenotare');
  expect(hotelStays(hotel()).where(({ guestName }) => guestName === 'Ivo Sala')).toHaveLength(1);
});

test('if the platform has no age bands or payment terms, a room is booked with the defaults', async () => {
  withoutSideReads(orvetta, 404);
  const page = await open();
  // Just the arrival is given. The page has to supply a departure itself, or the search could not
  // find a room.
  await page.getByLabel('Check-in').fill(inDays(100));
  await pressLike(page, 'Aggiungi un ospite: Adulti');
  await pressLike(page, 'Cerca disponibilità');
  await page.getByRole('article', { name: ROOM }).getByRole('button', { name: 'Seleziona' }).click();
  await giveName(page, 'Rita Conti');
  await page.getByText('Niente adesso').waitFor();
  await pressLike(page, 'Conferma');
  // Polls the platform, because the stay may be stored only after the press has returned.
  await expect.poll(() => stayOf('Rita Conti')?.adults).toBe(2);
});

test('an unknown payment session is not shown as paid, and the next booking starts with the dates', async () => {
  const room = `&checkin=${inDays(20)}&checkout=${inDays(21)}&roomTypeId=${roomType().id}`;
  // The address claims success, but the session is unknown to the platform. The page must go by
  // the platform's answer and not by the address.
  const page = await open(`${room}&hotel_payment=success&session_id=nessuna`);
  await page.getByText('Pagamento annullato').waitFor();
  await expect.poll(() => page.url()).not.toContain('hotel_payment');
  await pressLike(page, 'Nuova prenotazione');
  await page.getByRole('heading', { name: 'Prenota una camera' }).waitFor();
  // The new booking starts from tomorrow, not from day 20, so the dates in the old address are
  // gone too.
  expect(await page.getByLabel('Check-in').inputValue()).toBe(inDays(1));
});
