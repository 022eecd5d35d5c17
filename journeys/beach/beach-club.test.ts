/*
 * Covers the beach club from both sides: staff lay out, rent out and maintain umbrellas, and
 * guests order from the page behind an umbrella's code. Actions go through the browser, often with
 * a guest's phone, a desk and a bar open together, and the results are checked in the platform's
 * stored records. Several tests change a record or break a request on purpose. The pages must then
 * stay correct without a fresh list, and must not do the same thing twice.
 */
import type { Locator, Page, Route } from 'playwright-core';
import { expect, test } from 'vitest';
import { beachOrders, beachRentals, beachReservations, beachUmbrellas } from '../../platform/beach/beach';
import { umbrellaNumbered, umbrellaOrderPath } from '../../platform/beach/umbrellas';
import { changeFiscalCredentials } from '../../platform/cassa/fiscal';
import { dayAfter } from '../../platform/hotel/stayRecords';
import { venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { DESK, PHONE } from '../support/orvetta';
import { fillInvoice, openPanel, press, readAndPress } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';
import { scriptBytesOf } from '../support/weight';

const orvetta = useOrvetta();
const OWNER = 'titolare@lido.example';

const lido = () => venueOf(orvetta.platform, 3);
/**
 * An unknown number gives id 0 instead of an error.
 */
const idOf = (number: number) => umbrellaNumbered(lido(), number)?.id ?? 0;
/**
 * Works out the address on each call, so it follows a regenerated code.
 */
const codeOf = (number: number) => umbrellaOrderPath(orvetta.platform, lido(), idOf(number));
/**
 * The dash is part of the search because titles match on a part of the text: without it, 3 would
 * also find 33.
 */
const cell = (page: Page, number: number) => page.getByTitle(`Ombrellone ${number} —`);

/**
 * Gives a point in the element as fractions of its width and height, by default the centre. An
 * element that isn't visible has no box, and clicking at made-up coordinates would hide that.
 */
async function pointIn(element: Locator, x = 0.5, y = 0.5) {
  const box = await element.boundingBox();
  if (!box) throw new Error('the element is not shown');
  return { x: box.x + box.width * x, y: box.y + box.height * y };
}

test('umbrellas are created in blocks, placed by mouse, touch and keyboard, and stay there after a reload', async () => {
  // Raw mouse and touch input uses window coordinates and doesn't scroll, so the window is tall
  // enough for the whole plan. Touch must be switched on for the drags by finger.
  const page = await orvetta.openAs(OWNER, '/admin/beach/umbrellas', {
    viewport: { ...DESK.viewport, height: 2200 },
    hasTouch: true,
  });
  await page.getByRole('heading', { name: 'Settori e file' }).click();
  await page.getByLabel('File', { exact: true }).fill('Duna');
  await press(page, 'Aggiungi fila');
  await page.getByRole('button', { name: 'Elimina: Duna' }).waitFor();

  await page.getByRole('heading', { name: 'Crea ombrelloni multipli' }).click();
  const block = page.getByRole('form', { name: 'Crea ombrelloni multipli' });
  // From 31 to 44 there are 14 numbers, of which two exist already. With 13 and 15 more, the three
  // blocks create 40 umbrellas.
  for (const [from, to, said] of [
    ['31', '44', 'Creati 12 ombrelloni · 2 saltati (già esistenti).'],
    ['45', '57', 'Creati 13 ombrelloni.'],
    ['58', '72', 'Creati 15 ombrelloni.'],
  ] as const) {
    await block.getByLabel('Da numero').fill(from);
    await block.getByLabel('A numero', { exact: true }).fill(to);
    await block.getByLabel('Fila').selectOption('D');
    // Typing adds to what is in the field. The price must therefore be empty again after each
    // block, or the last umbrella wouldn't cost 27.50 €.
    await block.getByLabel('Prezzo').pressSequentially('27,50');
    await press(block, 'Crea blocco');
    await page.getByText(said).waitFor();
  }
  expect(umbrellaNumbered(lido(), 72)?.priceCents).toBe(2750);
  await openPanel(page, 'Planimetria');
  await press(page, 'Disposizione libera');
  await page.getByLabel('Aggancia alla griglia').check();

  // Finger drags are sent through the browser's DevTools protocol, point by point.
  const devtools = await page.context().newCDPSession(page);
  for (const [index, number] of [33, 34, 35, 36].entries()) {
    const from = await pointIn(cell(page, number));
    // The targets are slightly off the grid on purpose: 0.112 and 0.91 must snap to 0.1 and 0.9.
    const to = await pointIn(page.locator('.beach-plan__canvas'), 0.112 + index / 10, 0.91);
    if (index < 2) {
      await page.mouse.move(from.x, from.y);
      await page.mouse.down();
      await page.mouse.move(to.x, to.y, { steps: 4 });
      await page.mouse.up();
    } else {
      await devtools.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [from] });
      // The finger first goes 40 pixels straight up, like someone scrolling, and the umbrella must
      // still follow it to the target.
      for (const point of [{ ...from, y: from.y - 40 }, to])
        await devtools.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [point] });
      await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    }
    // Each drop takes one umbrella off the waiting list: 39 are left after the first and 36 after
    // the fourth.
    await page.getByText(`Da posizionare (${39 - index})`).waitFor();
  }
  // Open the form above the plan. It grows with the first click, but the double click must still hit the umbrella.
  await page.getByRole('heading', { name: 'Aggiungi ombrellone' }).click();
  // The double click takes umbrella 9 off the plan. That is why its position is stored as two
  // nulls below, and why 36 are waiting again once the keyboard has placed number 37.
  await cell(page, 9).dblclick();
  await press(page, 'Salva disposizione');
  await page.getByText('Disposizione salvata').waitFor();

  const stored = [33, 34, 35, 36, 9]
    .map((number) => beachUmbrellas(lido()).get(idOf(number)))
    .map(({ posX, posY }) => [posX, posY]);
  expect(stored).toEqual([
    [0.1, 0.9],
    [0.2, 0.9],
    [0.3, 0.9],
    [0.4, 0.9],
    [null, null],
  ]);
  // Arrow keys also work on an umbrella that has no position yet. Two presses are enough to place
  // it.
  await cell(page, 37).focus();
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('ArrowLeft');
  await page.getByText('Da posizionare (36)').waitFor();
  await press(page, 'Salva disposizione');
  await expect.poll(() => beachUmbrellas(lido()).get(idOf(37))).toMatchObject({ posX: 0.45, posY: 0.5 });

  await page.reload();
  await openPanel(page, 'Planimetria');
  // The stored fractions 0.4 and 0.9 come back as percentages of the plan.
  await expect.poll(() => cell(page, 36).getAttribute('style')).toBe('left: 40%; top: 90%;');
});

test('an order from an umbrella is paid by card and reaches the bar with its discount, and a double tap counts once', async () => {
  // These settings must be in place before the guest opens the page, which then offers payment by
  // card and an invoice.
  restaurants(orvetta.platform).change(3, {
    platformPaymentsEnabled: true,
    stripeConnectOnboarded: true,
    stripeConnectPaymentsEnabled: true,
  });
  changeFiscalCredentials(lido(), { configured: true, enabled: true, invoiceEnabled: true });
  const guest = await orvetta.open(codeOf(17), PHONE);
  await press(guest.getByRole('article', { name: 'Caprese' }), 'Aggiungi al carrello');
  await press(guest, /Vedi il carrello/);
  await guest.getByLabel('Note (allergie').fill('Senza basilico');
  // Guests may leave the cart to sign in for their points. Their note must still be there when they come back.
  await guest.evaluate(() => void (location.hash = '#/cliente/accedi'));
  await guest.getByLabel('Password').waitFor();
  await guest.goBack();
  await press(guest, /Vedi il carrello/);
  await press(guest, 'Invia Ordine');
  // The discount is 10%: 9.00 - 0.90 = 8.10 €. The same amount must appear on the payment button,
  // at the desk and in the refund.
  await guest.getByText('8,10 € invece di 9,00 €').waitFor();
  await press(guest, '💳 Paga ora 8,10 €');
  // Backing out doesn't lose the order. It waits for its payment, and the invoice can still be
  // requested before the second attempt.
  await press(guest, 'Torna indietro senza pagare');
  await guest.getByText('Il tuo ordine aspetta il pagamento').waitFor();
  await guest.getByLabel('Ti serve la fattura').check();
  await fillInvoice(guest);
  await press(guest, '💳 Paga ora 8,10 €');
  await press(guest, 'Paga');
  await guest.getByText('✓ Pagamento riuscito!').waitFor();
  // The payment session must disappear from the address, so that the reload below opens the menu
  // and not the payment result again.
  await expect.poll(() => guest.url()).not.toContain('beach_order_session');
  await guest.reload();
  await guest.getByRole('article', { name: 'Caprese' }).waitFor();

  const desk = await orvetta.openAs(OWNER, '/admin/beach/orders');
  await desk.getByText('8,10 € · sconto 0,90 €').waitFor();
  const bar = await orvetta.openAs(OWNER, '/admin/beach/orders', PHONE);
  const ticket = bar.getByRole('article').filter({ hasText: 'Nota: Senza basilico' });
  // After the first tap the next status takes the button's place. The second tap must not land on
  // it, or the order would be marked as delivered at once.
  await ticket.getByRole('button', { name: 'IN PREPARAZIONE' }).dblclick({ delay: 60 });
  await ticket.getByRole('button', { name: 'CONSEGNATO' }).waitFor();
  await expect
    .poll(() => beachOrders(lido()).all().at(-1))
    .toMatchObject({ status: 'IN_PREPARAZIONE', paid: true, invoice: { invoiceVat: '01234567897' } });

  await press(guest.getByRole('article', { name: 'Caprese' }), 'Aggiungi al carrello');
  await press(guest, /Vedi il carrello/);
  // The note belonged to the order that was sent, and must not slip into the next one.
  expect(await guest.getByLabel('Note (allergie').inputValue()).toBe('');
  await press(guest, 'Invia Ordine');
  await press(guest, 'Pagherò in spiaggia');
  const sent = beachOrders(lido()).where(({ umbrellaId }) => umbrellaId === idOf(17));
  // The last two orders of this umbrella are the one paid by card and the one to be paid on the
  // beach.
  expect(sent.slice(-2).map(({ paid }) => paid)).toEqual([true, false]);

  // A dish that is removed from the umbrellas' menu disappears from the guest's page.
  await desk.goto(`${orvetta.origin}/#/admin/beach/menu`);
  const caprese = desk.getByRole('listitem').filter({ hasText: 'Caprese' });
  await desk.locator('details', { hasText: 'Caprese' }).locator('summary').click();
  await press(caprese, '✓ Nel menu ombrellone');
  await caprese.getByRole('button', { name: 'Aggiungi' }).waitFor();
  await guest.reload();
  // Wait until some dish is shown, so that a count of 0 really means the dish is gone.
  await guest.getByRole('article').first().waitFor();
  expect(await guest.getByRole('article', { name: 'Caprese' }).count()).toBe(0);

  const cashier = await orvetta.openAs(OWNER, '/admin/cassa');
  await press(cashier, 'Pagati oggi');
  await press(cashier.getByRole('article').filter({ hasText: 'Ombrellone 17' }), '↩️ Rimborsa');
  await cashier
    .getByRole('dialog')
    .getByText(/Ombrellone 17 · ordine #\d+ · 8,10/)
    .waitFor();
});

test('on the phone, umbrellas can be rented out and freed, and bookings accepted, even if answers are lost', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/beach/umbrellas', PHONE);
  await press(page, 'Ombrellone 6, libero');
  // The request reaches the platform and takes effect, but the page only sees a failed connection.
  // It can't know whether the rental was made and has to find out.
  const loseAnswer = async (route: Route) => {
    await route.fetch();
    await route.abort();
  };
  // Only the first request loses its answer, so whatever the page does next to recover can
  // succeed.
  await page.route('**/api/beach/rentals', loseAnswer, { times: 1 });
  await page.getByPlaceholder('Nome cliente').fill('Ugo Riva');
  await press(page, 'Assegna');
  await press(page, 'Ombrellone 6, occupato');
  await page.route('**/api/beach/rentals/*', loseAnswer, { times: 1 });
  await press(page, 'Libera');
  await page.getByRole('button', { name: 'Ombrellone 6, libero' }).waitFor();
  // One record proves that the lost answer didn't lead to a second rental.
  expect(beachRentals(lido()).where(({ renterName }) => renterName === 'Ugo Riva')).toHaveLength(1);

  await press(page, 'Ombrellone 4, libero');
  // Now the lists can't be loaded, but rentals still work. The umbrella's colour and its "Libera"
  // button must follow from the answer to the rental itself.
  await page.route(/\/api\/beach\/(umbrellas|reservations)$/, (route) =>
    route.fulfill({ status: 400, json: {} }),
  );
  // The spaces around the name are removed before it is stored.
  await page.getByPlaceholder('Nome cliente').fill('  Elena Mura ');
  await press(page, 'Assegna');
  await press(page, 'Ombrellone 4, occupato');
  await press(page, 'Libera');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await expect
    .poll(() => beachRentals(lido()).all().at(-1))
    .toMatchObject({
      renterName: 'Elena Mura',
      priceCents: 3500,
      cancelled: true,
    });

  await page.unrouteAll();
  await press(page, 'Ombrellone 3, occupato');
  await press(page, 'Libera');
  // Freeing this umbrella asks what to do with the rental. The first answer changes nothing, so
  // the question can be asked again.
  await press(page, 'Mantieni il noleggio');
  await press(page, 'Libera');
  await press(page, 'Annulla il noleggio');
  await page.getByRole('button', { name: 'Ombrellone 3, libero' }).waitFor();

  await press(page, 'Ombrellone 5, da confermare');
  await press(page, 'Accetta');
  await page.getByRole('button', { name: 'Ombrellone 5, prenotato' }).waitFor();
  expect(orvetta.platform.mail.lastTo('marta.piras@posta.example')?.subject).toContain('confermata');
});

test("a rental is charged per day, old requests don't block an umbrella, and a request for a subscriber's umbrella can't be accepted", async () => {
  // Copies a waiting request and moves it eight days into the past, without an end date. The demo
  // must contain at least one such request.
  const { id: oldRequest } = beachReservations(lido()).add({
    ...beachReservations(lido()).find(({ status }) => status === 'PENDING')!,
    umbrellaId: idOf(12),
    reservationDate: dayAfter(orvetta.platform.clock.today(), -8),
    endDate: null,
    guestName: 'Ivo Tardi',
  });
  const page = await orvetta.openAs(OWNER, '/admin/beach/umbrellas');
  await openPanel(page, 'Planimetria');
  await cell(page, 15).click();
  await press(page, 'Affitta');
  const rental = page.getByRole('dialog');
  await rental.getByLabel('Nome cliente').fill('Ada Neri');
  const today = orvetta.platform.clock.today();
  await rental.getByLabel('Dal').fill(dayAfter(today, 1));
  await rental.getByLabel('Al', { exact: true }).fill(dayAfter(today, 7));
  await press(rental, 'Registra noleggio');
  await page.getByText('Noleggio registrato').waitFor();
  const { priceCents } = beachUmbrellas(lido()).get(idOf(15));
  // Both the first and the last day count: from tomorrow to the seventh day from now makes 7 days.
  expect(beachRentals(lido()).all().at(-1)?.priceCents).toBe(7 * (priceCents ?? 0));
  const form = page.getByRole('form', { name: 'Modifica ombrellone' });
  await form.getByText(/È già prenotato: Ada Neri/).waitFor();

  // Matches umbrella 12 only while it is shown as free, which proves that the old request doesn't
  // block it.
  await cell(page, 12).and(page.locator('[data-status="LIBERO"]')).click();
  // The form warns about the waiting request but still lets staff give the umbrella to a
  // subscriber.
  await form.getByLabel('Stato').selectOption('Abbonato');
  await form.getByText(/È già prenotato: Luca Conti/).waitFor();
  await press(form, 'Salva');
  await page.getByText('Ombrellone aggiornato').waitFor();
  await page.goto(`${orvetta.origin}/#/admin/beach/reservations`);
  // The request was made before the umbrella went to a subscriber. Accepting it now fails with a
  // reason, while refusing it still works and stores it as cancelled.
  await press(page.getByRole('article').filter({ hasText: 'Luca Conti' }), '✓ Accetta');
  await page.getByText("L'ombrellone 12 ora è di un abbonato").waitFor();
  await press(page.getByRole('article').filter({ hasText: 'Luca Conti' }), '✕ Rifiuta');
  await press(page.getByRole('dialog'), 'Sì, rifiuta');
  await page.getByText('Prenotazione rifiutata').waitFor();
  const refused = beachReservations(lido()).find(({ guestName }) => guestName === 'Luca Conti');
  expect(refused?.status).toBe('CANCELLED');
  // The request from eight days ago can still be accepted, although its umbrella belongs to a
  // subscriber by now.
  await readAndPress(page.getByRole('article').filter({ hasText: 'Ivo Tardi' }), '✓ Accetta');
  await expect.poll(() => beachReservations(lido()).get(oldRequest).status).toBe('CONFIRMED');
});

test("an umbrella's page loads at most 150 KB of scripts, like a table's page", async () => {
  // The path has no host, so the origin goes in front of it.
  expect(await scriptBytesOf(orvetta, orvetta.origin + codeOf(17))).toBeLessThanOrEqual(150_000);
});

test('staff confirm a no-show, a cancellation and a deletion, and a used umbrella can only be deactivated', async () => {
  // Done before the page opens, so the booking is shown with the notice that its umbrella is
  // deactivated.
  beachUmbrellas(lido()).change(idOf(7), { active: false });
  const page = await orvetta.openAs(OWNER, '/admin/beach/reservations');
  await press(page, /^Confermate/);
  const booking = page.getByRole('article').filter({ hasText: 'Anna Weber' });
  await booking.getByText('ombrellone disattivato').waitFor();
  await press(booking, '🚫 Non presentato');
  await press(page, 'Segna il mancato arrivo');
  await page.getByText('Mancato arrivo segnato: l’ombrellone è di nuovo libero').waitFor();

  await page.getByRole('link', { name: /Ombrelloni$/ }).click();
  await page.getByRole('heading', { name: 'Ombrelloni attivi' }).click();
  const umbrella = page.getByRole('listitem').filter({ hasText: 'Ombrellone 10 · Fila B' });
  await press(umbrella, 'Azioni');
  // Keep the old address, because after the regeneration the same call returns the new one.
  const printed = codeOf(10);
  await press(umbrella, 'Rigenera QR');
  await press(page.getByRole('dialog'), 'Rigenera QR');
  await page.getByText('QR rigenerato').waitFor();
  expect(codeOf(10)).not.toBe(printed);
  // Changes the sunbeds behind the page's back. Saving a new price must send the price alone, or
  // the page's outdated number would overwrite the 5.
  beachUmbrellas(lido()).change(idOf(10), { lettiniCount: 5 });
  await press(umbrella, 'Modifica');
  const form = page.getByRole('form', { name: 'Modifica ombrellone' });
  await form.getByLabel('Prezzo').fill('41');
  await press(form, 'Salva');
  await umbrella.getByText('41,00 €').waitFor();
  expect(umbrellaNumbered(lido(), 10)?.lettiniCount).toBe(5);

  await press(umbrella, 'Noleggio');
  await page.getByRole('dialog').getByText('Attivo', { exact: true }).waitFor();
  // From here on, the lists can't be refreshed.
  await page.route(/\/api\/beach\/(umbrellas|rentals)(\?.*)?$/, (route) =>
    route.fulfill({ status: 400, json: {} }),
  );
  // The sheet and the list must both show the cancellation, although no fresh list can arrive.
  await press(page.getByRole('dialog'), 'Annulla');
  await press(page, 'Annulla il noleggio');
  await page.getByRole('dialog').getByText('Annullato', { exact: true }).waitFor();
  await page.getByRole('dialog').getByText('Chiudi').click();
  await umbrella.getByRole('button', { name: 'Affitta' }).waitFor();
  // This umbrella has been rented before, so the platform refuses to delete it and the page
  // suggests deactivating it.
  await press(umbrella, 'Elimina');
  await press(page.getByRole('dialog'), 'Elimina');
  await page.getByText('puoi solo disattivarlo').waitFor();
  await press(umbrella, 'Disattiva');
  await page.getByRole('heading', { name: 'Ombrelloni disattivati' }).waitFor();
  // "Hidden" also accepts an umbrella that is still in the page but inside a closed section.
  await umbrella.waitFor({ state: 'hidden' });
});
