/*
 * Plays a working day at the demo hotel's front desk: stays, bills, housekeeping and the tourist
 * tax. The pages are used as the owner or as a member of staff from `hire`, whose role decides
 * what they may see. Many tests change the platform's records directly, to prepare a case or to
 * act as a colleague, and then check both the page and the stored record. Lost answers are a
 * recurring theme: the request reaches the platform, its reply is dropped, and the app must find
 * out what really happened instead of repeating the action or reporting a failure.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { hotelRooms } from '../../platform/hotel/house';
import { hotelCharges, hotelStays, touristTaxConfig } from '../../platform/hotel/stayRecords';
import { venueOf } from '../../platform/venue/staff';
import { PHONE } from '../support/orvetta';
import { download, openPanel, press, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';
import { hire, OWNER } from './belvedere';

const orvetta = useOrvetta();

/**
 * Looks the stay up again on each call, so it shows the state after the latest step. It gives
 * undefined when no stay has that name.
 */
const stayOf = (name: string) =>
  hotelStays(venueOf(orvetta.platform, 2)).find(({ guestName }) => guestName === name);
const column = (page: Page, name: string) => page.getByRole('region', { name });

test('a guest without a booking gets a room and is checked in', async () => {
  // Without this right the receptionist can't see bills, which is what the reminder at the end of
  // the test depends on.
  const receptionist = hire(orvetta.platform, 'Reception', 'HOTEL_CHARGES');
  const page = await orvetta.openAs(receptionist, '/admin/hotel/stays');
  // `offered` is the room that the dialog suggests by itself, `room` the one that is then chosen.
  // The second guest turns the suggestion down.
  for (const [name, offered, room] of [
    ['Ugo Neri', '101 — Singola', '101 — Singola'],
    // Room 101 is now taken by the first guest.
    ['Rita Conti', '102 — Singola', '105 — Doppia vista lago'],
  ] as const) {
    await press(page, '+ Nuovo soggiorno');
    // In the second round, this fails if the dialog still holds the first guest's name.
    expect(await page.getByLabel('Nome ospite').inputValue()).toBe('');
    await page.getByLabel('Nome ospite').fill(name);
    const rooms = page.getByRole('dialog').getByLabel('Camera');
    // The suggestion may arrive after the dialog has opened, so it is polled. The option's text is
    // compared, since its value is not what the receptionist reads.
    await expect.poll(() => rooms.locator(':checked').textContent()).toBe(offered);
    await rooms.selectOption({ label: room });
    await press(page, 'Crea soggiorno');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  }
  expect(stayOf('Ugo Neri')?.roomNumber).toBe('101');
  await press(column(page, 'Arrivi oggi').getByRole('group', { name: 'Rita Conti' }), 'Check-in');
  // In a long column, cards start collapsed.
  await press(column(page, 'In casa'), '105 Rita Conti');
  await column(page, 'In casa').getByText('Camera 105 · 1 adulto').waitFor();
  expect(stayOf('Rita Conti')).toMatchObject({ status: 'CHECKED_IN', roomNumber: '105' });

  // This receptionist may not see the bill, so the app reminds them to ask about it before the check-out.
  await press(column(page, 'Partenze oggi').getByRole('group', { name: 'Helga Brandt' }), 'Check-out');
  await see(page.getByRole('dialog'), 'prima del check-out chiedi se è saldato');
});

test('a stay whose answer is lost is found on the retry, although its room is no longer free', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/hotel/stays');
  await press(page, '+ Nuovo soggiorno');
  await page.getByLabel('Nome ospite').fill('Livia Serra');
  await page.getByRole('dialog').getByLabel('Camera').selectOption({ label: '109 — Familiare' });
  // Stays false until the POST has been carried out. From then on every request this route catches
  // is aborted, so the page can't discover the new stay by reloading its list either.
  let isCut = false;
  await page.route('**/api/hotel/stays**', async (route) => {
    if (route.request().method() === 'POST') {
      // Sends the request on to the platform, which stores the stay. The page doesn't get the
      // answer, because the route is aborted afterwards.
      await route.fetch();
      isCut = true;
    }
    return isCut ? route.abort() : route.continue();
  });
  await press(page, 'Crea soggiorno');
  await page.getByText('Non sappiamo se il soggiorno è stato creato').waitFor();
  await page.unrouteAll();
  // The room is now taken by the very stay that the first press created. The retry must recognise
  // that stay and neither complain about the room nor add a second one.
  await press(page, 'Crea soggiorno');
  await page.getByText('Soggiorno creato.').waitFor();
  expect(
    hotelStays(venueOf(orvetta.platform, 2)).where(({ guestName }) => guestName === 'Livia Serra'),
  ).toHaveLength(1);
});

test("a bill that can't be loaded shows no total", async () => {
  const page = await orvetta.openAs(OWNER, '/admin/hotel/charges');
  // The pattern ends in digits, so the request for a single bill fails, while a list at
  // `/api/hotel/charges` still loads.
  await page.route(/\/api\/hotel\/charges\/\d+$/, (route) => route.abort());
  await press(page, /Camera 205/);
  await page.getByRole('button', { name: 'Riprova' }).waitFor();
  // A total, the words for "no charges" or a button to add one would make the failure look like an
  // empty bill.
  expect(await page.getByRole('main').innerText()).not.toMatch(/Totale|Nessun addebito|\+ Addebito/);
});

/**
 * Gives a point in the window's coordinates, as mouse and touch input need it: a box at x 100 with
 * a width of 40 gives 120. The element must be visible, because `boundingBox` returns null
 * otherwise.
 */
async function middleOf(element: Locator) {
  const { x, y, width, height } = (await element.boundingBox())!;
  return { x: x + width / 2, y: y + height / 2 };
}

test('a dragged room moves on all devices, moves back if the network is down, and stays after a lost answer', async () => {
  const attendant = hire(orvetta.platform, 'Ai piani');
  // The column is part of the search, so finding the room also proves which state it is shown in.
  const room = (page: Page, state: string) => column(page, state).getByRole('group', { name: 'Camera 202' });
  const grip = (page: Page, state: string) => middleOf(room(page, state).getByRole('heading'));

  const phone = await orvetta.openAs(attendant, '/admin/hotel/charges', PHONE);
  await phone.getByText('Il tuo ruolo non ha il permesso «Conto camera».').waitFor();
  // Installed before the next page loads, so that the timers of that page obey `fastForward`
  // later.
  await phone.clock.install();
  await phone.goto(`${orvetta.origin}/#/admin/hotel/stays`);
  await phone.getByRole('button', { name: 'Camera 202, da pulire' }).waitFor();
  const desk = await orvetta.openAs(OWNER, '/admin/hotel/housekeeping');
  await room(desk, 'Da pulire').waitFor();

  const tablet = await orvetta.openAs(attendant, '/admin/hotel/housekeeping', { hasTouch: true });
  // Playwright's own touchscreen can only tap. A drag needs separate start, move and end events,
  // which are sent through Chromium's debugging protocol.
  const screen = await tablet.context().newCDPSession(tablet);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', await grip(tablet, 'Da pulire'));
  // The finger rests until the card is marked as picked up. A touch that moves at once is how one
  // scrolls.
  await tablet.locator('[data-faded]').waitFor();
  await touch('touchMove', await middleOf(column(tablet, 'In pulizia')));
  await column(tablet, 'In pulizia').and(tablet.locator('[data-over]')).waitFor();
  // Passes no points: the protocol wants an empty list when the last finger is lifted.
  await touch('touchEnd');
  await room(desk, 'In pulizia').waitFor();
  // The desk has followed by itself. The phone is given twenty seconds on its own clock, so that
  // it doesn't have to be waited for.
  await phone.clock.fastForward(20_000);
  await phone.getByRole('button', { name: 'Camera 202, in pulizia' }).waitFor();

  await desk.context().setOffline(true);
  // Both points are measured before the mouse goes down, while nothing on the board is being
  // moved.
  const [from, to] = [await grip(desk, 'In pulizia'), await middleOf(column(desk, 'Ispezionate'))];
  await desk.mouse.move(from.x, from.y);
  await desk.mouse.down();
  // The steps produce moves along the way, as a hand would, instead of one jump to the target.
  await desk.mouse.move(to.x, to.y, { steps: 5 });
  await column(desk, 'Ispezionate').and(desk.locator('[data-over]')).waitFor();
  await desk.mouse.up();
  await desk.getByText("Errore nell'aggiornamento dello stato").waitFor();
  await room(desk, 'In pulizia').waitFor();
  // The card must be back in its old column and must not have left a copy in the new one.
  expect(await room(desk, 'Ispezionate').count()).toBe(0);

  await desk.context().setOffline(false);
  // The change is stored, but its answer is dropped. The app has to report the room as clean and
  // not move it back as it did above.
  await desk.route('**/api/hotel/housekeeping/*', (route) =>
    route.request().method() === 'PATCH' ? route.fetch().then(() => route.abort()) : route.continue(),
  );
  await press(room(desk, 'In pulizia'), '→ Segna pulita');
  await desk.getByText('Camera 202 → Pulita').waitFor();
}, 120_000);

test('cleaning steps taken offline are sent later, except for a room that a colleague has moved on', async () => {
  // Reads the stored states in the order 201, 202, 203, whatever the page shows at that moment.
  const states = () =>
    ['201', '202', '203'].map(
      (number) =>
        hotelRooms(venueOf(orvetta.platform, 2)).find(({ roomNumber }) => roomNumber === number)!
          .housekeepingStatus,
    );
  const rooms = hotelRooms(venueOf(orvetta.platform, 2));
  for (const { id, roomNumber } of rooms.all())
    if (/^20[123]$/.test(roomNumber)) rooms.change(id, { housekeepingStatus: 'DIRTY' });
  const page = await orvetta.openAs(hire(orvetta.platform, 'Ai piani'), '/admin/hotel/housekeeping', PHONE);
  // The rooms must be loaded before the network goes, or there would be nothing to work on.
  await page.getByRole('button', { name: 'Camera 203, da pulire' }).waitFor();
  await page.context().route('**/api/**', (request) => request.abort());
  // Takes one cleaning step and waits for the card's new label. The label has to change even
  // though no request gets through.
  const step = async (room: string, button: string, state: string) => {
    await press(page, new RegExp(`^Camera ${room},`));
    await press(page.getByRole('dialog'), new RegExp(button));
    await page.getByRole('button', { name: `Camera ${room}, ${state}` }).waitFor();
  };
  await step('201', 'Inizia pulizia', 'in pulizia');
  await step('201', 'Segna pulita', 'pulita');
  await step('202', 'Inizia pulizia', 'in pulizia');
  // Room 201 has taken two steps but is listed once, with the state it ended in.
  await page.getByText('Camera 201: pulita · Camera 202: in pulizia').waitFor();
  expect(states()).toEqual(['DIRTY', 'DIRTY', 'DIRTY']);

  const other = rooms.find(({ roomNumber }) => roomNumber === '202')!;
  // A colleague inspects room 202 in the meantime. The waiting step was taken when the room was
  // dirty, so sending it now would undo the colleague's work.
  rooms.change(other.id, { housekeepingStatus: 'INSPECTED' });
  await page.context().unroute('**/api/**');
  await press(page, 'Riprova ora');
  await page.getByRole('button', { name: 'Camera 202, ispezionata' }).waitFor();
  // Room 201 has reached its last state, 202 keeps the colleague's, and 203 was not touched.
  expect(states()).toEqual(['CLEAN', 'INSPECTED', 'DIRTY']);
});

test('on the phone, one guest checks out of a room and the next one checks in', async () => {
  const page = await orvetta.openAs(hire(orvetta.platform, 'Reception'), '/admin/hotel/stays', PHONE);
  // The card carries the arriving guest's name from the start, so both rounds press the same
  // label. The first sends the previous guest off, which leaves the room to be cleaned, and the
  // second lets the new one in.
  for (const step of ['Check-out', 'Check-in']) {
    await press(page, 'Camera 204, arriva oggi, Giorgio Sala');
    if (step === 'Check-in') await see(page, 'camera da pulire');
    await press(page, step);
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  }
  await page.getByRole('button', { name: 'Camera 204, in casa, Giorgio Sala' }).waitFor();
  expect(stayOf('Marta Colombo')?.status).toBe('CHECKED_OUT');

  // A lost answer must not look like a failure: a second press would hit "Check-out", which is now in the same place.
  await page.route('**/checkin', (route) => route.fetch().then(() => route.abort()));
  const rooms = hotelRooms(venueOf(orvetta.platform, 2));
  // A room that is out of order brings a warning, but it doesn't stop the check-in.
  rooms.change(stayOf('Davide Greco')!.roomId, { status: 'OUT_OF_ORDER' });
  await press(page, 'Camera 302, in casa · senza check-in, Davide Greco');
  await see(page, 'camera fuori servizio');
  await press(page, 'Check-in');
  await page.getByRole('button', { name: 'Camera 302, in casa, Davide Greco' }).waitFor();

  // The guest asks for a receipt after the check-out, at a desk that hasn't loaded the stay before.
  const desk = await orvetta.openAs(OWNER, '/admin/hotel/charges');
  await openPanel(desk, 'Ospiti partiti');
  await press(desk, /Marta Colombo/);
  await see(desk, 'Saldo alla partenza');
  const { name } = await download(desk, 'Scarica Ricevuta PDF');
  expect(name).toBe(`ricevuta-soggiorno-${stayOf('Marta Colombo')?.id}.pdf`);
});

test('on the phone, a charge can be typed or stepped up, and an open check-out includes it before it is completed', async () => {
  const belvedere = venueOf(orvetta.platform, 2);
  const { id } = stayOf('Helga Brandt')!;
  // Set the price, because the demo's depends on the season in which the test runs.
  hotelStays(belvedere).change(id, { totalAmountCents: 18_000 });
  // Some hotels charge the room night by night. On the last day, the guest still owes the whole stay.
  const bill = hotelCharges(belvedere);
  // Picks the room's own charge, which is set to 80,00 € of the stay's 180,00 €, as if one part
  // had been billed so far.
  const room = bill.find(({ stayId, chargeType }) => stayId === id && chargeType === 'ROOM_RATE')!;
  bill.change(room.id, { amountCents: 8_000 });
  const desk = await orvetta.openAs(hire(orvetta.platform, 'Reception'), '/admin/hotel/stays');
  await press(column(desk, 'Partenze oggi').getByRole('group', { name: 'Helga Brandt' }), 'Check-out');
  const checkOut = desk.getByRole('dialog');
  // The whole stay of 180,00 € counts here, and 4,00 € come from the rest of the bill. Counting
  // the 80,00 € charged so far would give 84,00 €.
  await see(checkOut, '184,00 €');
  await checkOut.getByRole('button', { name: /Ricevuta/ }).waitFor();

  const page = await orvetta.openAs(OWNER, '/admin/hotel/charges', PHONE);
  await press(page, /Camera 301/);
  await press(page, '+ Aggiungi addebito');
  const amount = page.getByRole('group', { name: 'Importo addebito' });
  // Holds the button down for a second and a half, which must repeat the step of 0,5 as long as it
  // is pressed.
  await amount.getByRole('button', { name: 'Aggiungi 0,5' }).click({ delay: 1500 });
  const typed = amount.getByRole('textbox');
  // `parseFloat` stops at a decimal comma, so "3,5" would count as 3 and fail, and "4,0" would
  // pass.
  expect(Number.parseFloat(await typed.inputValue())).toBeGreaterThan(3);
  await typed.fill('47,30');
  await page.getByLabel('Descrizione').fill('Cena, tavolo 3');
  await press(page, 'Aggiungi');
  await see(page, 'Cena, tavolo 3');

  // The dialog was opened before the charge was added. The first press therefore shows the new
  // amount, 184,00 € plus 47,30 €, and leaves the guest checked in; the second press accepts it.
  await press(checkOut, 'Check-out');
  await see(checkOut, 'Il conto è cambiato');
  await see(checkOut, '231,30 €');
  expect(stayOf('Helga Brandt')?.status).toBe('CHECKED_IN');
  await press(checkOut, 'Check-out');
  await see(desk, 'Check-out effettuato per Helga Brandt.');
});

test('a charge is deleted from the bill after a confirmation', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/hotel/charges');
  await press(page, /Camera 205/);
  await press(page, 'Elimina addebito');
  await press(page.getByRole('dialog'), 'Elimina');
  await page.getByRole('row', { name: /Minibar/ }).waitFor({ state: 'detached' });
  await expect.poll(() => page.getByRole('button', { name: 'Elimina addebito' }).count()).toBe(0);
  const belvedere = venueOf(orvetta.platform, 2);
  // The status is needed besides the room number, since other stays may belong to the same room.
  const stay = hotelStays(belvedere).find(
    ({ roomNumber, status }) => roomNumber === '205' && status === 'CHECKED_IN',
  );
  const charged = hotelCharges(belvedere).where(({ stayId }) => stayId === stay?.id);
  expect(charged.map(({ chargeType }) => chargeType)).not.toContain('MINIBAR');
});

test("a successful check-in is not offered again, even if the board can't be refreshed", async () => {
  const page = await orvetta.openAs(OWNER, '/admin/hotel/stays');
  const card = column(page, 'Arrivi oggi').getByRole('group', { name: 'Claire Dubois' });
  await card.waitFor();
  // Blocked once the card is there. The check-in itself goes to another address and succeeds, so
  // the old board stays on screen and the card has to drop its button without a refresh.
  await page.route('**/api/hotel/stays/board', (route) => route.abort());
  await press(card, 'Check-in');
  await page.getByText('Check-in effettuato per Claire Dubois.').waitFor();
  expect(await card.getByRole('button', { name: 'Check-in' }).count()).toBe(0);
});

test('the tourist tax page marks an incomplete period, and the registration number can be changed', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/hotel/fiscal');
  await press(page, 'Aggiungi periodo');
  await page.getByLabel('Periodo 1 — dal — giorno').selectOption('15');
  await press(page, 'Salva configurazione');
  await page.getByText('Completa o togli il periodo n. 1').waitFor();
  // Of the period's start just the day was chosen, so the month must be both marked as invalid and
  // focused.
  await page.getByLabel('Periodo 1 — dal — mese').and(page.locator('[aria-invalid]:focus')).waitFor();
  // The incomplete period blocks saving and has to go before the amounts can be stored.
  await press(page.getByRole('group', { name: 'Periodi di applicazione' }), 'Togli');
  await page.getByLabel('Importo per persona per notte').fill('2,50');
  await page.getByLabel('Tetto di notti').fill('5');
  await press(page, 'Salva configurazione');
  await page.getByText('Configurazione salvata.').waitFor();
  const tax = touristTaxConfig(venueOf(orvetta.platform, 2)).get();
  expect(tax).toMatchObject({ cents: 250, maxNotti: 5 });

  const number = page.getByLabel('Numero di registrazione impresa');
  // The field is filled once the data has loaded. Typing before that could be overwritten by the
  // answer.
  await expect.poll(() => number.inputValue()).toBe('VB-204518');
  await number.fill('VB-1');
  await number.press('Enter');
  await page.getByText('Dati salvati.').waitFor();
  await page.reload();
  await expect.poll(() => number.inputValue()).toBe('VB-1');
});
