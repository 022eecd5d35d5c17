/*
 * Plays takeaway guests from the menu to the confirmation, and checks the stored orders as well as
 * the pages. The tests share one platform that starts at 17:00, so each works with its own guest
 * name and mostly with its own pickup time. Places are taken by adding orders straight to the
 * store, which lets a time fill up behind the back of a page that is already open. Other tests
 * lose an answer, fail a request or change the phone's time zone.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { customerAccounts } from '../../platform/customer/customers';
import { inItaly } from '../../platform/kit/clock';
import { openSession } from '../../platform/kit/sessions';
import { orders } from '../../platform/service/orders';
import { venueOf } from '../../platform/venue/staff';
import { listSlots } from '../../platform/service/takeawaySlots';
import { addToCart } from '../support/guest';
import { PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

// At 17:00 there are still pickup times ahead, and the menu of the day is the demo's.
const orvetta = useOrvetta({ hour: 17 });
const ADDRESS = '/osteria-del-porto/ordina-asporto';

const osteria = () => venueOf(orvetta.platform, 1);
/**
 * Finds orders by the guest's name, which keeps the orders of other tests and of the demo out of
 * the checks.
 */
const orderedBy = (name: string) => orders(osteria()).where(({ customerName }) => customerName === name);

/** Fills the last free places of this pickup time. */
function fillSlot(time: string): void {
  const slot = listSlots(osteria(), orvetta.platform.clock.now()).find((each) => each.time === time)!;
  // The number of free places is read once, before the loop adds any order: with 3 places left it
  // adds 3. A time without a number counts as 0 and stays as it is.
  for (let place = 0; place < (slot.remaining ?? 0); place += 1) {
    // Copies the first stored order without its id and changes only the pickup time, so the store
    // must hold at least one order.
    const { id: _id, ...order } = orders(osteria()).all()[0]!;
    orders(osteria()).add({ ...order, requestedTime: slot.dateTime });
  }
}

const openCart = (page: Page) => page.getByRole('button', { name: 'Vedi il carrello' }).click();
const cart = (page: Page) => page.getByRole('region', { name: 'Il tuo carrello' });
const send = (page: Page) => cart(page).getByRole('button', { name: 'Invia Ordine' }).click();

test('a guest is told before ordering that a pickup time is full', async () => {
  // Filled before the page opens, so the guest sees the time as full from the start.
  fillSlot('19:00');
  const page = await orvetta.open(ADDRESS, PHONE);
  await addToCart(page, 'Marinara');
  await page.getByRole('checkbox', { name: 'Rucola' }).check();
  await page.getByRole('button', { name: 'Aggiungi · 7,50 €' }).click();

  await openCart(page);
  await cart(page).getByRole('button', { name: 'Continua →' }).click();
  // Going on without a name moves the focus to the name field, but shows no error yet. The error
  // may only come after an attempt to send.
  await page.locator('[name="name"]:focus').waitFor();
  expect(await page.getByText('Serve un nome').count()).toBe(0);
  await page.getByRole('button', { name: 'Invia Ordine' }).click();
  await page.locator('[name="name"][aria-invalid]:focus').waitFor();
  // Typed without clicking the field first, so the name arrives only if the failed attempt has put
  // the focus there.
  await page.keyboard.type('Giulia');
  expect(await page.getByRole('button', { name: '19:00 Al completo' }).isDisabled()).toBe(true);
  await page.getByRole('button', { name: '19:15 3 posti' }).click();

  // The page still offers 19:15, so only the server can refuse the order. The choice then falls
  // back to the earliest pickup, and the guest can pick another time with the cart kept.
  fillSlot('19:15');
  await openCart(page);
  await send(page);
  await page.getByText('Quell’orario si è appena riempito: scegline un altro.').waitFor();
  await page.getByRole('button', { name: 'Subito', pressed: true }).waitFor();
  await page.getByRole('button', { name: '19:30 3 posti' }).click();

  await openCart(page);
  await send(page);
  const confirmation = page.getByText(/Ritiro: 19:30 — ordine #\d+ a nome Giulia\. Si paga al ritiro\./);
  await confirmation.waitFor();
  // Clear the tab's storage, as when a phone runs out of memory and closes the browser.
  await page.evaluate(() => sessionStorage.clear());
  await page.reload();
  await confirmation.waitFor();
  // The lists must have the same length, so this also proves that the refused attempt for 19:15
  // stored nothing. The total is the 7,50 € shown on the button, with the extra included.
  expect(orderedBy('Giulia')).toMatchObject([
    {
      orderType: 'TAKEAWAY',
      status: 'PENDING',
      total: 7.5,
      items: [{ dishName: 'Marinara', modifiers: [{ name: 'Rucola' }] }],
    },
  ]);
  // Hours after the pickup, guests see the menu again.
  await page.clock.setFixedTime(Date.parse(orderedBy('Giulia')[0]!.requestedTime!) + 4 * 3_600_000);
  // Only the browser's clock was changed: a pickup at 19:30 plus 4 hours makes it 23:30 for the
  // page, while the platform keeps its own time.
  await page.reload();
  await page.getByRole('article', { name: 'Marinara' }).waitFor();
});

test("the kitchen sees the guest's allergies, and the next order remembers the guest's name", async () => {
  const page = await orvetta.open(ADDRESS, PHONE);
  await addToCart(page, 'Patatine fritte');
  await page.getByLabel('Nome per il ritiro').fill('Ada');
  await page.getByRole('button', { name: 'Segnala allergia: Sesamo' }).click();
  await page.getByRole('button', { name: 'Segnala allergia: Latte' }).click();
  await page.getByText('Hai segnalato 2 allergeni.').waitFor();
  await openCart(page);
  await send(page);
  await page.getByText('Ordine inviato!').waitFor();

  const kitchen = await orvetta.openAs('cucina@osteria.example', '/admin/orders', PHONE);
  await kitchen.getByRole('article').getByText('Allergie: Sesamo, Latte — da evitare del tutto').waitFor();

  await page.getByRole('button', { name: 'Nuovo ordine' }).click();
  await addToCart(page, 'Patatine fritte');
  const name = page.getByLabel('Nome per il ritiro');
  // Polled, because the remembered name may be filled in a moment after the field appears.
  await expect.poll(() => name.inputValue()).toBe('Ada');
  // A name that is already there needs no typing, so the field must not take the focus, which
  // could bring up the phone's keyboard.
  expect(await name.evaluate((field) => field === document.activeElement)).toBe(false);
  await page.getByRole('button', { name: 'Subito', pressed: true }).waitFor();
  await openCart(page);
  // The second order may be for somebody without these allergies.
  await page.getByText('Allergie: Sesamo, Latte').waitFor();
  await page.getByRole('button', { name: 'Cambia allergie' }).click();
  // A second press on an allergen takes it back, which leaves only sesame for this order.
  await page.getByRole('button', { name: 'Segnala allergia: Latte' }).click();
  await openCart(page);
  await page.getByText('Allergie: Sesamo').waitFor();
  await send(page);
  // The kitchen opens at 19:00.
  await page.getByText(/Ritiro: 19:\d\d — ordine/).waitFor();
  // The first order must keep both allergens, although the guest changed the list for the second
  // one.
  expect(orderedBy('Ada').map(({ customerAllergens }) => customerAllergens)).toEqual([
    ['SESAMO', 'LATTE'],
    ['SESAMO'],
  ]);
});

test("a signed-in customer's name is filled in, and they are asked before repeating an order that may have arrived", async () => {
  const { id, name, email } = customerAccounts(orvetta.platform).all()[0]!;
  // Local storage belongs to an origin, so a page of the site must be open before the tokens can
  // be written. An image does that without starting the app while nobody is signed in.
  const page = await orvetta.open('/icon.svg', PHONE);
  const tokens = openSession(orvetta.platform, 'customer', id);
  await page.evaluate(({ accessToken, refreshToken }) => {
    localStorage.setItem('brisko.customer.accessToken', accessToken);
    localStorage.setItem('brisko.customer.refreshToken', refreshToken);
  }, tokens);
  await page.goto(`${orvetta.origin}/cliente/asporto/osteria-del-porto`);
  await addToCart(page, 'Patatine fritte');
  await expect.poll(() => page.getByLabel('Nome per il ritiro').inputValue()).toBe(name);
  expect(await page.getByLabel('Email per lo scontrino digitale').inputValue()).toBe(email);
  await page.getByRole('button', { name: 'Segnala allergia: Latte' }).click();
  await page.getByRole('button', { name: /^20:15/ }).click();
  // Leaves through the link with the customer's name and comes back. The cart, the pickup time and
  // the allergies have to survive this, as the steps below show.
  await page.getByRole('link', { name }).click();
  await page.getByRole('heading', { level: 1 }).waitFor();
  await page.goBack();

  // The demo may already hold orders by this customer, so the checks below count from here.
  const before = orderedBy(name).length;
  await page.route(
    '**/takeaway/orders',
    async (route) => {
      // The order reaches the server and is stored, but its answer never gets to the page. This
      // happens once, and later requests go through.
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await openCart(page);
  await page.getByText('Ritiro: 20:15').waitFor();
  await send(page);
  await page.getByText("Non sappiamo se l'ordine è arrivato").waitFor();
  await send(page);
  const question = page.getByRole('dialog', { name: "Inviare di nuovo l'ordine?" });
  await question.getByRole('button', { name: 'Non inviare' }).click();
  // The one new order is the one whose answer was lost. Declining the question must not send
  // another.
  expect(orderedBy(name)).toHaveLength(before + 1);
  // The doubt about the first order has to outlive the reload, because the question is expected
  // again on the next attempt.
  await page.reload();
  await addToCart(page, 'Patatine fritte');
  await expect.poll(() => page.getByLabel('Nome per il ritiro').inputValue()).toBe(name);
  await openCart(page);
  // The pickup time was cleared together with the cart.
  await page.getByText('Ritiro: Prima possibile').waitFor();
  await send(page);
  await question.getByRole('button', { name: 'Non è arrivato: invia' }).click();
  await page.getByText('Ordine inviato!').waitFor();
  // Skips the customer's earlier orders and leaves the two from this test. Both carry the allergy,
  // so it was kept when the cart was cleared.
  const sent = orderedBy(name).slice(before);
  expect(sent.map(({ customerAllergens }) => customerAllergens)).toEqual([['LATTE'], ['LATTE']]);
});

test('a venue that takes no takeaway orders says so, and shows its phone number', async () => {
  const page = await orvetta.open('/r/lido-smeraldo/ordina-asporto', PHONE);
  await page.getByText('Al momento non accettiamo ordini d’asporto online.').waitFor();
  const phone = page.locator('p', { hasText: 'Puoi chiamarci:' }).getByRole('link');
  // The link may hold digits only, so spaces in the shown number must not end up in it.
  expect(await phone.getAttribute('href')).toMatch(/^tel:\d+$/);
});

test("takeaway that can't be loaded is not shown as unavailable", async () => {
  const { disturbances } = orvetta.platform;
  const slots = '/api/public/osteria-del-porto/takeaway/slots';
  // The failures are planned before the page opens. They must be used up by the time the guest
  // presses the retry button, since that attempt is expected to succeed.
  for (let attempt = 0; attempt < 2; attempt += 1) disturbances.plan('GET', slots, { status: 500 });
  const page = await orvetta.open(ADDRESS, PHONE);
  await page.getByText('Non riusciamo a caricare l’asporto di questo locale.').waitFor();
  await page.getByRole('button', { name: 'Riprova' }).click();
  await page.getByRole('article', { name: 'Marinara' }).waitFor();
  expect(await page.getByText('Asporto non disponibile').count()).toBe(0);
});

test('if two guests take the last place of a pickup time together, only one gets it', async () => {
  const names = ['Anna', 'Bruno'];
  // Both guests choose 20:00 while it still has 3 places, and stop just before sending.
  const pages = await Promise.all(
    names.map(async (name) => {
      const page = await orvetta.open(ADDRESS, PHONE);
      await addToCart(page, 'Patatine fritte');
      await page.locator('[name="name"]').fill(name);
      await page.getByRole('button', { name: '20:00 3 posti' }).click();
      await openCart(page);
      return page;
    }),
  );
  fillSlot('20:00');
  // The slot was filled completely, so removing the order added last leaves exactly one place for
  // the two guests.
  orders(osteria()).remove(orders(osteria()).all().at(-1)!.id);

  await Promise.all(pages.map(send));
  // Either message may appear on either page, as the winner is not known. Both answers must be in
  // before the orders are counted.
  await Promise.all(
    pages.map((page) => page.getByText(/si è appena riempito|Ritiro: 20:00 — ordine/).waitFor()),
  );
  expect(names.flatMap(orderedBy)).toHaveLength(1);
});

test("a guest whose phone is set to New York time gets the venue's pickup time", async () => {
  // With this setting the browser's local time is hours behind Italy: 20:30 at the venue is
  // usually 14:30 in New York.
  const page = await orvetta.open(ADDRESS, { ...PHONE, timezoneId: 'America/New_York' });
  await addToCart(page, 'Patatine fritte');
  await page.getByLabel('Nome per il ritiro').fill('Carla');
  await page.getByRole('button', { name: /^20:30/ }).click();
  await openCart(page);
  await send(page);
  await page.getByText(/Ritiro: 20:30 — ordine #\d+ a nome Carla/).waitFor();
  const [order] = orderedBy('Carla');
  // Turns the stored moment back into Italian time. This would catch an order that shows 20:30 on
  // the page but was stored for 20:30 in New York.
  expect(inItaly(new Date(order?.requestedTime ?? '')).time).toBe('20:30');
});
