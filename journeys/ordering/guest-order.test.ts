/*
 * Plays guests who order from their phone at a table, and compares what the page shows with what
 * the platform stores. The usual path is to sit down, fill the cart, open the PIN dialog and
 * confirm, after which ordered() reads the orders of that table. Tests change the venue's records
 * directly or disturb requests between these steps, so the page has to cope with data or answers
 * it didn't expect. The tests work on the same venue, so many of them register a cleanup that puts
 * a changed record back.
 */
import type { Page } from 'playwright-core';
import { describe, expect, onTestFinished, test } from 'vitest';
import { payments } from '../../platform/cassa/payments';
import { dishes } from '../../platform/menu/catalogue';
import { menus } from '../../platform/menu/menus';
import { isOrderedAt, orders } from '../../platform/service/orders';
import { openingHours } from '../../platform/venue/openingHours';
import { venueOf } from '../../platform/venue/staff';
import { addTables, diningTables } from '../../platform/service/tables';
import { restaurants } from '../../platform/venue/venues';
import { EMPTY_MENU_FORM } from '../../src/menu/menus/menusModel';
import { addToCart, confirmPin, openPinDialog, sendCart } from '../support/guest';
import { PHONE } from '../support/orvetta';
import { withoutSideReads } from '../support/sideReads';
import { press } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const PUBLIC = '/api/public/osteria-del-porto';
/**
 * The page turns the two numbers into its sentence: 1 order is waiting, and at most 3 may wait.
 */
const TOO_MANY = { status: 409, body: { message: 'TOO_MANY_PENDING:1:3' } };

const osteria = () => venueOf(orvetta.platform, 1);

/** Adds a table, and opens its page as a guest who scans the QR code. */
async function sitDown() {
  const [table] = addTables(osteria(), [2]);
  const { tableNumber, qrToken } = table!;
  const page = await orvetta.open(`/r/osteria-del-porto/order?t=${tableNumber}&qr=${qrToken}`, PHONE);
  // Queries again at each call, so a test can read the orders before and after a step. The table
  // is new, so orders from other tests don't count.
  const ordered = () => orders(osteria()).where(isOrderedAt(tableNumber));
  return { page, table: table!, ordered };
}

const dish = (page: Page, name: string) => page.getByRole('article', { name });
test('a guest with an allergy finds suitable dishes, chooses options, and orders with the PIN', async () => {
  const { page, table, ordered } = await sitDown();
  await page.getByText(`Tavolo ${table.tableNumber}`).first().waitFor();

  await addToCart(page, 'Burrata e pomodori arrosto');
  await page.getByRole('button', { name: 'Latte' }).click();
  await page.getByText(/piatti nascosti dai tuoi filtri/).waitFor();
  expect(await dish(page, 'Burrata e pomodori arrosto').count()).toBe(0);
  // A dish with no declared allergens isn't hidden by the filter. It stays in the list and says
  // that nothing was declared.
  await dish(page, 'Fritto di paranza').getByText('Allergeni non dichiarati').waitFor();
  // A dish that is already in the cart stays there, with a warning.
  await page.getByRole('button', { name: 'Vedi il carrello' }).click();
  await page.getByText('Escluso dai tuoi filtri').waitFor();
  await page.getByRole('button', { name: 'Togli dal carrello: Burrata e pomodori arrosto' }).click();

  await page.getByRole('navigation', { name: 'Categorie' }).getByRole('button', { name: 'Pizze' }).click();
  await addToCart(page, 'Marinara');
  const options = page.getByRole('dialog', { name: 'Marinara' });
  // The filter for milk reaches into the options too: the dish itself can be ordered, but not with
  // an extra that contains milk.
  expect(await options.getByLabel(/^Mozzarella di bufala.*contiene: Latte/).isDisabled()).toBe(true);
  await options.getByLabel(/^Rucola/).check();
  await options.getByRole('button', { name: 'Aggiungi · 7,50 €' }).click();

  await openPinDialog(page);
  // A wrong PIN leaves the dialog open, so the right one can be entered without going through the
  // cart again.
  await confirmPin(page, '000000');
  await page.getByRole('alert').getByText('Il PIN non è giusto').waitFor();
  await confirmPin(page);
  await page.getByText('Ordine inviato!').waitFor();
  await page.getByRole('button', { name: 'Stato delle portate (1 in corso)' }).waitFor();
  // Only the guest's own order lists the options, the courses don't.
  await page.getByRole('listitem').filter({ hasText: 'Marinara' }).getByText('Rucola').waitFor();

  const [order] = ordered();
  expect(order).toMatchObject({
    status: 'PENDING',
    // Includes the cover charge.
    total: 9.5,
    items: [{ dishName: 'Marinara', quantity: 1, modifiers: [{ action: 'ADD', name: 'Rucola' }] }],
  });

  await page.reload();
  await page.getByRole('button', { name: 'Stato delle portate (1 in corso)' }).click();
  await page.getByText('1× Marinara').waitFor();
  // The page restores the chosen filter after a reload, perhaps a moment after the courses appear,
  // so the attribute is polled.
  await expect
    .poll(() => page.getByRole('button', { name: 'Latte' }).getAttribute('aria-pressed'))
    .toBe('true');
  // Showing the order again after the reload must not send it a second time.
  expect(ordered()).toHaveLength(1);
});

describe('a refused order', () => {
  test.each([
    {
      why: "the table's QR code was renewed",
      sentence: 'Questo codice non vale più',
      before: (tableId: number) => diningTables(osteria()).change(tableId, { qrToken: 'un altro' }),
    },
    {
      why: 'too many orders are pending',
      sentence: 'Hai 1 ordine in attesa di consegna. Attendi prima di ordinare di nuovo (max 3 in sospeso).',
      before: () => orvetta.platform.disturbances.plan('POST', `${PUBLIC}/orders`, TOO_MANY),
    },
    {
      why: 'a dish has sold out',
      sentence: '«Insalata di mare» non è più disponibile',
      before: () => {
        const salad = dishes(osteria()).find(({ name }) => name === 'Insalata di mare');
        dishes(osteria()).change(salad!.id, { available: false });
        // Other tests order this dish too, so it has to become available again even if this test
        // fails.
        onTestFinished(() => void dishes(osteria()).change(salad!.id, { available: true }));
      },
    },
  ])('keeps the cart, and says that $why', async ({ sentence, before }) => {
    const { page, table, ordered } = await sitDown();
    await addToCart(page, 'Insalata di mare');
    await openPinDialog(page);
    // The change comes after the PIN dialog is open. The guest could fill the cart and get this
    // far undisturbed, so the refusal has to come as the answer to the order itself.
    before(table.id);
    await confirmPin(page);
    await page.getByRole('alert').getByText(sentence).waitFor();
    await page.getByRole('button', { name: 'Annulla' }).click();
    await page.getByRole('region', { name: 'Il tuo carrello' }).getByText('x1').waitFor();
    expect(ordered()).toEqual([]);
  });
});

test("a sold-out dish is named in the guest's language, and can be removed from the cart at once", async () => {
  const { page, ordered } = await sitDown();
  await page.getByRole('button', { name: 'EN', exact: true }).click();
  await addToCart(page, 'Tuna and avocado tartare');
  await addToCart(page, 'Lemon-marinated anchovies');
  // Added twice so that the line has a quantity of 2. Removing it must take away the whole line,
  // not just one piece.
  await addToCart(page, 'Lemon-marinated anchovies');
  await openPinDialog(page);
  const anchovies = dishes(osteria()).find(({ name }) => name === 'Alici marinate al limone');
  dishes(osteria()).change(anchovies!.id, { available: false });
  onTestFinished(() => void dishes(osteria()).change(anchovies!.id, { available: true }));
  await confirmPin(page);
  await page.getByRole('alert').getByText('«Lemon-marinated anchovies» non è più disponibile').waitFor();
  await page.getByRole('button', { name: 'Annulla' }).click();

  const gone = page.getByRole('listitem').filter({ hasText: 'Non più disponibile' });
  await gone.getByRole('button', { name: 'Togli dal carrello: Lemon-marinated anchovies' }).click();
  await gone.waitFor({ state: 'detached' });
  // Closing the dialog led back to the open cart, so the order is sent from here step by step
  // instead of through the menu.
  await page.getByRole('button', { name: 'Invia Ordine' }).click();
  await page.getByRole('button', { name: 'Continua' }).click();
  await page.getByRole('button', { name: 'Ordina e paga dopo' }).click();
  await confirmPin(page);
  await page.getByText('Ordine inviato!').waitFor();
  // One item with quantity 1 is left, which is the tartare. Both portions of the anchovies are
  // gone.
  expect(ordered()).toMatchObject([{ items: [{ quantity: 1 }] }]);
  // The courses use the kitchen's Italian names, but the guest's own order is translated.
  await page.getByRole('listitem').filter({ hasText: 'Tuna and avocado tartare' }).waitFor();

  // A card payment leaves the page, so the language has to survive a reload.
  await page.reload();
  await dish(page, 'Tuna and avocado tartare').waitFor();
});

test('the cart shows prices, allergens and menus that the venue has changed since the guest opened the page', async () => {
  // Copy the dishes, because the stored records change below.
  const [burrata, tartare] = ['Burrata e pomodori arrosto', 'Tartare di tonno e avocado'].map((name) => ({
    ...dishes(osteria()).find((one) => one.name === name)!,
  }));
  const offer = (name: string, dishIds: number[]) =>
    menus(osteria()).add({ ...EMPTY_MENU_FORM, name, dishIds, schedules: [] }).id;
  // Lunch holds both dishes, and the other two menus hold just the burrata. When lunch is switched
  // off below, the burrata is still on offer, but the tartare is on none of these menus and
  // becomes unavailable.
  const lunch = offer('Pranzo', [burrata!.id, tartare!.id]);
  const afternoon = [offer('Aperitivo', [burrata!.id]), offer('Merenda', [burrata!.id])];
  onTestFinished(() => {
    for (const id of [lunch, ...afternoon]) menus(osteria()).remove(id);
    // Takes the id out of the copy, because change gets it separately. The remaining fields put
    // back the old price and allergens.
    const { id, ...before } = burrata!;
    dishes(osteria()).change(id, before);
  });

  const { page } = await sitDown();
  await page.getByRole('button', { name: 'Pranzo' }).click();
  // The filter is chosen while the burrata doesn't yet declare lupins. It can be added to the cart
  // now, and is marked as excluded once the changed record arrives.
  await page.getByRole('button', { name: 'Lupini' }).click();
  await addToCart(page, 'Burrata e pomodori arrosto');
  await addToCart(page, 'Tartare di tonno e avocado');
  dishes(osteria()).change(burrata!.id, { price: 99, allergenCodes: ['LUPINI'] });
  menus(osteria()).change(lunch, { active: false });

  await page.getByRole('button', { name: 'Vedi il carrello' }).click();
  const cart = page.getByRole('region', { name: 'Il tuo carrello' });
  const line = (name: string) => cart.getByRole('listitem').filter({ hasText: name });
  await line('Burrata e pomodori arrosto').getByText('Escluso dai tuoi filtri').waitFor();
  await line('Burrata e pomodori arrosto').getByText('99,00').waitFor();
  // Polled, because the line is there from the start and its text changes when the page has read
  // the menus again.
  await expect.poll(() => line('Tartare di tonno e avocado').textContent()).toContain('Non più disponibile');
  // The guest finds out in the cart, not only after choosing the order type and the payment, and entering the PIN.
  await press(cart, 'Togli i piatti non disponibili');
  await cart.getByRole('button', { name: 'Invia Ordine' }).waitFor();
  // The burrata stays. It is excluded by the guest's filter, but the venue still offers it, and
  // the button removes unavailable dishes.
  expect(await cart.getByRole('listitem').count()).toBe(1);
});

test('a guest below the minimum for a delivery can add another dish, and the kitchen sees that it is a delivery', async () => {
  // A copy, because the stored record is changed in the next step and the cleanup needs the old
  // values.
  const before = { ...restaurants(orvetta.platform).get(1) };
  // Amounts are in cents: orders start at 20,00 €, and a delivery of up to 5 km costs 4,00 €.
  // There is no band beyond that, so 8 km is refused below, while 4,5 km falls into this one.
  restaurants(orvetta.platform).change(1, {
    deliveryFeatureEnabled: true,
    deliveryEnabled: true,
    deliveryMinOrderCents: 2000,
    deliveryFeeBands: [{ maxKm: 5, feeCents: 400 }],
  });
  onTestFinished(() => void restaurants(orvetta.platform).change(1, before));
  // Without opening hours the venue is always open, whenever the test runs.
  openingHours(osteria()).change({ days: [] });
  const { page, table, ordered } = await sitDown();
  await addToCart(page, 'Alici marinate al limone');
  await sendCart(page);
  const terms = page.getByRole('dialog');
  await terms.getByText('Consegna a domicilio').click();
  await terms.getByLabel('Via e numero civico').fill('Via Roma 1');
  await terms.getByLabel('Città').fill('Rimini');
  await terms.getByLabel('CAP').fill('47921');
  await terms.getByLabel('Distanza').fill('8');
  await press(terms, 'Continua →');
  await terms.getByText('Indirizzo fuori dalla zona di consegna.').waitFor();
  // Typed with a decimal comma, as an Italian guest would. It has to be read as four and a half,
  // not as 45, which would be out of the zone.
  await terms.getByLabel('Distanza').fill('4,5');
  await terms.getByText('Costo consegna stimato: 4,00 €').waitFor();
  await press(terms, 'Continua →');
  await press(terms, '💳 Paga con carta');
  // The minimum is reported after the payment is chosen, when the guest has already filled in the
  // address.
  await page.getByText('ordini da almeno 20,00 €').waitFor();

  await press(terms, 'Chiudi');
  await press(page, 'Torna al menu');
  await addToCart(page, 'Burrata e pomodori arrosto');
  await sendCart(page);
  // The address must still be filled in when the guest comes back with a second dish, so just the
  // last two steps are repeated.
  expect(await terms.getByLabel('Via e numero civico').inputValue()).toBe('Via Roma 1');
  await press(terms, 'Continua →');
  await press(terms, '💳 Paga con carta');
  await press(page, 'Paga');
  // The payment finishes after the click, so the order is polled until it is paid. The 400 cents
  // are the fee of the 5 km band.
  await expect
    .poll(() => ordered())
    .toMatchObject([{ paymentStatus: 'PAID', orderType: 'DELIVERY', chargesCents: 400 }]);

  // Opens a second page as a member of the kitchen staff. The ticket has to name both the table
  // the order came from and the address it goes to.
  const kitchen = await orvetta.openAs('cucina@osteria.example', '/admin/orders', PHONE);
  const ticket = kitchen
    .getByRole('article')
    .filter({ hasText: `Dal tavolo ${table.tableNumber}, Via Roma 1` });
  await ticket.getByRole('heading', { name: 'Consegna' }).waitFor();
});

/** Confirms the order, which reaches the server, but drops the answer. */
async function loseAnswer(page: Page): Promise<void> {
  await page.route(
    `**${PUBLIC}/orders`,
    async (route) => {
      // Fetching first lets the platform store the order, and aborting then makes the page see a
      // network error. This works for one request, so a retry gets its real answer. The PIN dialog
      // stays open with the alert, and the caller decides how to go on.
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await confirmPin(page);
  await page.getByRole('alert').getByText("Non sappiamo se l'ordine è arrivato").waitFor();
}

test('an order whose answer was lost is only cooked once, even if it is sent again with another PIN', async () => {
  const { page, ordered } = await sitDown();
  await addToCart(page, 'Burrata e pomodori arrosto');
  await openPinDialog(page);
  await loseAnswer(page);

  await press(page, 'Annulla');
  await page.getByText("Bloccato finché non sappiamo se l'ordine è arrivato.").waitFor();
  // The number of persons is locked while the outcome is unknown, because the retry has to stand
  // for the same order.
  expect(await page.getByRole('button', { name: 'Aumenta persone' }).isDisabled()).toBe(true);
  await press(page, 'Invia Ordine');
  await press(page, 'Continua →');
  await press(page, 'Ordina e paga dopo');
  // The platform refuses this PIN for a new order, as the first test shows. Here it succeeds,
  // because the order is recognised as one that has already arrived.
  await confirmPin(page, '000000');
  await page.getByText('Ordine inviato!').waitFor();
  expect(ordered()).toHaveLength(1);
});

test('an order whose answer was lost is only cooked once, even if the first retry is refused', async () => {
  const { page, ordered } = await sitDown();
  await addToCart(page, 'Burrata e pomodori arrosto');
  await openPinDialog(page);
  await loseAnswer(page);
  // Planned after the lost answer, so it meets the first retry. The refusal says nothing about the
  // order that was sent before it, so the page must not treat the next attempt as a new order.
  orvetta.platform.disturbances.plan('POST', `${PUBLIC}/orders`, TOO_MANY);
  await press(page, 'Conferma');
  await page.getByRole('alert').getByText('Hai 1 ordine in attesa di consegna.').waitFor();
  // The planned refusal is used up, so this retry reaches the platform, which finds the order it
  // already has.
  await press(page, 'Conferma');
  await page.getByText('Ordine inviato!').waitFor();
  expect(ordered()).toHaveLength(1);
});

test('after a reload, an order whose answer was lost is found before another one is sent, and its bill is requested', async () => {
  const { page, ordered } = await sitDown();
  await addToCart(page, 'Burrata e pomodori arrosto');
  await sendCart(page);
  await press(page, 'Continua →');
  await press(page, '🏪 Paga in cassa');
  await loseAnswer(page);

  // The first check fails, so the new order has to wait until the table's courses can be read.
  const courses = /course-progress.*deviceToken/;
  // Matches the course requests that carry a device token. Blocked before the reload, so that the
  // page can't find out at once that the first order arrived.
  await page.route(courses, (route) => route.abort());
  await page.reload();
  await addToCart(page, 'Burrata e pomodori arrosto');
  await page.getByRole('button', { name: 'Vedi il carrello' }).click();
  // The page asks whether the cover charge is already counted. This answer is why the second order
  // at the end has no guest count.
  await press(page, 'Sì, è già contato');
  await press(page, 'Invia Ordine');
  await press(page, 'Continua →');
  await press(page, 'Ordina e paga dopo');
  await confirmPin(page);
  await page.getByRole('alert').getByText("Errore nell'invio").waitFor();
  // With the courses readable again, confirming finds the earlier order. The page reports it and
  // sends nothing yet, so there is still one order.
  await page.unroute(courses);
  await press(page, 'Conferma');
  await page.getByRole('alert').getByText('Il tuo ordine di prima è arrivato.').waitFor();
  expect(ordered()).toHaveLength(1);
  const { id } = ordered()[0]!;
  // The guest had chosen to pay at the till before the answer was lost. The request for the bill
  // is made once the order is found, so it is looked up by the order's id and polled.
  const asked = () => payments(osteria()).find(({ orderIds }) => orderIds.includes(id));
  await expect.poll(() => asked()?.paymentMethod).toBe('CASHIER');

  // If the guest confirms again, this is a new order, and the cover charge isn't added twice.
  await press(page, 'Conferma');
  await page.getByText('Ordine inviato!').waitFor();
  expect(ordered().map(({ guestCount }) => guestCount)).toEqual([1, undefined]);
});

test('if a friend orders first, a guest at the PIN pays the cover charge shown, and a guest in the cart is asked about it', async () => {
  const { page, table, ordered } = await sitDown();
  const join = () =>
    orvetta.open(`/r/osteria-del-porto/order?t=${table.tableNumber}&qr=${table.qrToken}`, PHONE);
  const undecided = await join();
  for (const waiting of [page, undecided]) {
    // Replaces the page's timers, so that 13 seconds can pass below without a real wait. The
    // friend's page keeps its own clock.
    await waiting.clock.install();
    await addToCart(waiting, 'Burrata e pomodori arrosto');
    await openPinDialog(waiting);
  }
  // This guest goes back to the cart, while the other one stays at the PIN. That difference
  // decides who is asked about the cover charge.
  await press(undecided, 'Annulla');
  const friend = await join();
  await addToCart(friend, 'Insalata di mare');
  await openPinDialog(friend);
  await confirmPin(friend);
  await friend.getByText('Ordine inviato!').waitFor();

  await page.clock.runFor(13_000);
  // Attached is enough here, because the courses need not be visible while the dialog is open. It
  // shows that the page already knows about the friend's order before the PIN is confirmed.
  await page.getByText('Stato delle portate').waitFor({ state: 'attached' });
  await confirmPin(page);
  await page.getByText('Ordine inviato!').waitFor();
  // The friend's order comes first, then this guest's. Both carry one person, because the cover
  // charge was part of the total this guest saw before confirming.
  expect(ordered().map(({ guestCount }) => guestCount)).toEqual([1, 1]);

  // The friend may have paid the cover charge for both.
  await undecided.clock.runFor(13_000);
  await undecided.getByText('Stato delle portate').waitFor({ state: 'attached' });
  await press(undecided, 'Invia Ordine');
  await undecided.getByText('Rispondi, così nessuno paga il coperto due volte.').waitFor();
});

test.each([404, 204] as const)(
  'a guest only needs the menu to order, even if all other reads end with %i',
  async (status) => {
    // A 404 is an error, while a 204 counts as success but has no body, so code that checks just
    // for success would still stumble over the missing data.
    withoutSideReads(orvetta, status);
    const { page, ordered } = await sitDown();
    await addToCart(page, 'Alici marinate al limone');
    await sendCart(page);
    // No order type or payment is chosen first. Without the other reads, sending the cart leads
    // straight to the PIN.
    await confirmPin(page);
    await page.getByText('Ordine inviato!').waitFor();
    expect(ordered()).toHaveLength(1);
  },
);

test('a returning guest never sees the cached menu of the last visit', async () => {
  const { page } = await sitDown();
  await dish(page, 'Tagliere della Romagna').waitFor();
  // Waits until the cache has been written. Reloading earlier would show no old menu simply
  // because none had been saved.
  await page.waitForFunction(() => 'brisko.mobile.queryCache' in localStorage);

  await page.route(`**${PUBLIC}/**`, (route) => route.abort());
  await page.reload();
  await page.getByRole('alert').getByText('Errore nel caricamento del menu').waitFor();
  // The error has to stand alone. Dishes from the saved menu would be of the last visit.
  expect(await page.getByRole('article').count()).toBe(0);

  await page.unroute(`**${PUBLIC}/**`);
  // The saved menu was stored before this change, so the button can appear only if the page uses a
  // fresh answer.
  restaurants(orvetta.platform).change(1, { ayceEnabled: true });
  onTestFinished(() => void restaurants(orvetta.platform).change(1, { ayceEnabled: false }));
  await page.reload();
  await page.getByRole('button', { name: /All You Can Eat/ }).waitFor();
});

test('the menu stays in the language chosen last, however late the other answers arrive', async () => {
  const { page } = await sitDown();
  await dish(page, 'Tagliere della Romagna').waitFor();
  orvetta.platform.disturbances.plan('GET', `${PUBLIC}/smart-menu`, { delay: 1_000 });
  // Starts waiting before the click, so that the answer can't be missed. The delayed English menu
  // arrives after the guest has gone back to Italian, and must not replace it.
  const late = page.waitForResponse(/smart-menu\?lang=en/);
  await page.getByRole('button', { name: 'EN', exact: true }).click();
  await page.getByRole('button', { name: 'IT', exact: true }).click();
  await late;
  await dish(page, 'Tagliere della Romagna').waitFor();

  // English must still work when chosen again. Ignoring the late answer must not leave the page
  // stuck in Italian.
  await page.getByRole('button', { name: 'EN', exact: true }).click();
  await dish(page, 'Tagliere della Romagna').waitFor({ state: 'detached' });
  expect(await page.getByRole('button', { name: 'EN', exact: true }).getAttribute('aria-pressed')).toBe(
    'true',
  );
});

test('all you can eat continues in another language, at the same fixed price', async () => {
  restaurants(orvetta.platform).change(1, { ayceEnabled: true, aycePrice: 29.9 });
  onTestFinished(() => void restaurants(orvetta.platform).change(1, { ayceEnabled: false }));
  const { page, ordered } = await sitDown();
  await page.getByRole('button', { name: 'All You Can Eat (29,90 €)' }).click();
  await page.getByRole('button', { name: 'EN', exact: true }).click();
  await dish(page, 'Tagliere della Romagna').waitFor({ state: 'detached' });
  // The price is followed by a non-breaking space, which textContent keeps. An ordinary space in
  // the expected text would not match.
  await expect
    .poll(() => page.getByRole('heading', { level: 1 }).textContent())
    .toBe('AYCE — 29,90\u00a0€ a persona');
  await addToCart(page, 'Tuna and avocado tartare');
  // All you can eat can't be taken away, so there is no order type to choose.
  await sendCart(page);
  await page.getByRole('button', { name: 'Ordina e paga dopo' }).click();
  await confirmPin(page);
  await page.getByText('Ordine inviato!').waitFor();
  // One guest pays the fixed 29.9. Neither the dish nor a cover charge is added to it.
  expect(ordered()).toMatchObject([{ total: 29.9 }]);
});

test('guests keep all you can eat, at the price of their first order, when the venue stops offering it', async () => {
  restaurants(orvetta.platform).change(1, { ayceEnabled: true, aycePrice: 15 });
  onTestFinished(() => void restaurants(orvetta.platform).change(1, { ayceEnabled: false }));
  const { page, ordered } = await sitDown();
  await page.getByRole('button', { name: /All You Can Eat/ }).click();
  const sendDish = async (name: string) => {
    await addToCart(page, name);
    await sendCart(page);
    await page.getByRole('button', { name: 'Ordina e paga dopo' }).click();
    await confirmPin(page);
    // The dialog goes away when the order has been accepted, so the next step can't overtake it.
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  };
  await sendDish('Insalata di mare');

  restaurants(orvetta.platform).change(1, { ayceEnabled: false, aycePrice: null });
  await sendDish('Burrata e pomodori arrosto');
  // The first order carries the fixed price of 15 for the one guest. The second costs 0, although
  // the venue no longer has a price, because the guest has already paid for the meal as a whole.
  expect(ordered()).toMatchObject([{ total: 15 }, { total: 0 }]);
  expect(await page.getByRole('heading', { level: 1 }).textContent()).toBe('AYCE — 15,00\u00a0€ a persona');
});

test("an order that staff delete disappears from the guest's page", async () => {
  const { page, ordered } = await sitDown();
  for (const name of ['Insalata di mare', 'Burrata e pomodori arrosto']) {
    await addToCart(page, name);
    await openPinDialog(page);
    await confirmPin(page);
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  }
  const sent = page.getByRole('button', { name: /^Il tuo ordine/ });
  await expect.poll(() => sent.textContent()).toContain('(2 piatti)');
  // Removes the record on the platform directly, so the page gets no sign of it until it reads its
  // orders again.
  orders(osteria()).remove(ordered()[0]!.id);
  // Pretends that the guest has come back to the tab, which makes the page read its orders. The
  // count then falls from 2 dishes to 1.
  await page.evaluate(() => window.dispatchEvent(new Event('visibilitychange')));
  await expect.poll(() => sent.textContent()).toContain('(1 piatti)');
});

test('a guest with a browser from 2022 can order, and read the public pages', async () => {
  const { page, ordered } = await sitDown();
  // The script runs at the start of later page loads, not in the one already open, which is why
  // the page is reloaded afterwards. It also applies to the public page opened at the end.
  await page.addInitScript(() => {
    const since: [object, string[]][] = [
      [Array, ['fromAsync']],
      [Array.prototype, ['findLast', 'findLastIndex', 'toSorted', 'toReversed', 'toSpliced', 'with']],
      [AbortSignal, ['any', 'timeout']],
      [Document.prototype, ['adoptedStyleSheets']],
      [Object, ['groupBy']],
      [Promise, ['try', 'withResolvers']],
      [Set.prototype, ['difference', 'intersection', 'isSubsetOf', 'union']],
      [URL, ['canParse', 'parse']],
    ];
    // Each entry pairs an object with the names to remove from it. A name that the browser doesn't
    // have does no harm, because deleting a missing property succeeds.
    for (const [place, names] of since) for (const name of names) Reflect.deleteProperty(place, name);
  });
  await page.reload();
  await addToCart(page, 'Insalata di mare');
  await openPinDialog(page);
  await confirmPin(page);
  await page.getByText('Ordine inviato!').waitFor();
  expect(ordered()).toHaveLength(1);
  await page.goto(`${orvetta.origin}/per-ristoranti`);
  await page.getByRole('heading', { level: 1 }).waitFor();
});

test('the menu of a table loads less than 180 KB of scripts', async () => {
  const { page } = await sitDown();
  // Waits for a button inside a dish, so the scripts needed to draw the menu have been loaded
  // before their sizes are read.
  await dish(page, 'Burrata e pomodori arrosto').getByRole('button').first().waitFor();
  // encodedBodySize is the size of the body as it was sent, before any compression is undone and
  // without the headers. The sum is therefore what the guest's phone downloads as script content,
  // with KB meaning 1,000 bytes.
  const sizes = await page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .filter(({ name }) => name.endsWith('.js'))
      .map((entry) => (entry as PerformanceResourceTiming).encodedBodySize),
  );
  expect(sizes.reduce((sum, size) => sum + size, 0)).toBeLessThan(180_000);
});
