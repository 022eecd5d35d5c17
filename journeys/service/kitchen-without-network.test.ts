/*
 * Checks the cook's orders page on a phone when requests fail, the stream breaks or the app is
 * restarted. Steps pressed without a network wait on the device, and the tests compare three
 * things: what the tickets show, which status changes reach the server and what the platform holds
 * in the end. The network is cut for the whole browser context, not for one page, so it stays cut
 * while pages are closed and opened. Storage and sign-in belong to the context too, which is how
 * `reopen` imitates a restart.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { MINUTE } from '../../platform/kit/clock';
import { closeOrdersAt, moveOrder, orders, placeOrder } from '../../platform/service/orders';
import { venueOf } from '../../platform/venue/staff';
import type { OrderStatus } from '../../src/service/orders/orderStatus';
import { PHONE, signIn } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const COOK = 'cucina@osteria.example';
const osteria = () => venueOf(orvetta.platform, 1);

/** Places an order at table 20. Pick a dish that no demo order contains, because tickets are found by their dish. */
function arrive(dishName: string, status: OrderStatus = 'CONFIRMED'): number {
  const items = [
    { id: osteria().store.nextId('orderItems'), dishId: 1, dishName, dishPrice: 9, quantity: 1 },
  ];
  return placeOrder(orvetta.platform, osteria(), { tableNumber: 20, orderType: 'TABLE', items, status }).id;
}
const statusOf = (id: number) => orders(osteria()).get(id).status;

const ticket = (page: Page, dishName: string) => page.getByRole('article').filter({ hasText: dishName });
/**
 * Exact, so that a longer button name that contains this one isn't pressed.
 */
const press = (page: Page, dishName: string, name: string) =>
  ticket(page, dishName).getByRole('button', { name, exact: true }).click();

/** Fails only the API calls: an installed app still has its pages when it is offline. */
const loseNetwork = (page: Page) => page.context().route('**/api/**', (request) => request.abort());
async function findNetwork(page: Page): Promise<void> {
  // The browser itself was never offline, so lifting the block tells the page nothing. The event
  // has to be sent by hand.
  await page.context().unroute('**/api/**');
  await page.evaluate(() => window.dispatchEvent(new Event('online')));
}

/** Records each status change that reaches the server from now on, as "<order> <status>". */
function listen(page: Page): string[] {
  const steps: string[] = [];
  // Listens on the context, so pages that `reopen` creates later are heard as well. An aborted
  // request has no response and isn't recorded, while a refusal by the server would be.
  page.context().on('response', (answer) => {
    const order = /orders\/(\d+)\/status/.exec(answer.url())?.[1];
    if (order) steps.push(`${order} ${answer.request().postDataJSON().status}`);
  });
  // The caller gets the live array, which goes on growing after this returns.
  return steps;
}

/**
 * Reopens the app. With `networkReturns`, the network comes back while it is closed, so that the old page can't send.
 */
async function reopen(page: Page, path: string, { networkReturns = false } = {}): Promise<Page> {
  const context = page.context();
  await page.close();
  // Must stay between closing and opening: any earlier, the old page could still send its steps,
  // and the test would prove nothing about the restart.
  if (networkReturns) await context.unroute('**/api/**');
  const next = await context.newPage();
  await next.goto(orvetta.origin + path);
  return next;
}

test('steps taken offline survive a restart of the app, and never move an order back', async () => {
  const soup = arrive('Ribollita');
  const roast = arrive('Ossobuco');
  const cake = arrive('Sacher');
  const page = await orvetta.openAs(COOK, '/admin/orders', PHONE);
  const steps = listen(page);
  await ticket(page, 'Sacher').waitFor();
  await loseNetwork(page);
  // Soup stands in the middle, so leaving it out later must neither stop the step after it nor
  // change the order of the others.
  for (const dish of ['Sacher', 'Ribollita', 'Ossobuco']) {
    await press(page, dish, 'PRONTO');
    await ticket(page, dish).getByText('In attesa di rete').waitFor();
    // The ticket already offers the next step, although the server knows nothing of this one.
    await ticket(page, dish).getByRole('button', { name: 'SERVITO' }).waitFor();
  }
  await page.getByText('3 azioni in attesa di rete').waitFor();

  const offline = await reopen(page, '/admin/orders');
  // Without the network the reopened app shows the sign-in form. Once the network is back, the
  // steps go out without a new sign-in.
  await offline.getByLabel('Email').waitFor();
  // Someone else serves the soup in the meantime. The waiting READY would now move it back, so it
  // must be dropped.
  moveOrder(orvetta.platform, osteria(), soup, 'DELIVERED');
  const again = await reopen(offline, '/admin/orders', { networkReturns: true });

  // The steps arrive in the order in which they were pressed, without the soup.
  await expect.poll(() => steps).toEqual([`${cake} READY`, `${roast} READY`]);
  await ticket(again, 'Ribollita').getByText('Servito', { exact: true }).waitFor();
  await expect.poll(() => again.getByText('in attesa di rete').count()).toBe(0);
  expect([soup, roast, cake].map(statusOf)).toEqual(['DELIVERED', 'READY', 'READY']);
  // Counted again at the end, because the poll above stops at the first match and would miss a
  // step sent later.
  expect(steps).toHaveLength(2);
});

test("a colleague who signs in sees the cook's pending steps, but does not send them", async () => {
  const order = arrive('Polenta');
  const page = await orvetta.openAs(COOK, '/admin/orders', PHONE);
  const steps = listen(page);
  await ticket(page, 'Polenta').waitFor();
  await loseNetwork(page);
  await press(page, 'Polenta', 'PRONTO');
  await page.getByText('1 azione in attesa di rete').waitFor();

  const waiter = await reopen(page, '/admin/login?returnTo=/admin/sale', { networkReturns: true });
  await signIn(waiter, 'sala@osteria.example');
  await waiter.getByText('Di un collega, non ancora inviata: PRONTO — tavolo 20').waitFor();
  // Gives the page another reason to send, now that the network works and a colleague is signed
  // in.
  await waiter.evaluate(() => window.dispatchEvent(new Event('online')));
  await waiter.getByRole('button', { name: /^Tavolo 20/ }).waitFor();
  expect(steps).toEqual([]);

  // The same device again, now with the cook, whose step has survived the colleague's session.
  const cook = await reopen(waiter, '/admin/login?returnTo=/admin/orders');
  await signIn(cook, COOK);
  await expect.poll(() => steps).toEqual([`${order} READY`]);
});

test('after two minutes without a stream, every missed order gets a ticket and rings once', async () => {
  const page = await orvetta.open('/admin/login?returnTo=/admin/orders', PHONE);
  // From here on, time in the page can be moved by `runFor`, so two minutes without a stream don't
  // have to be waited for.
  await page.clock.install();
  // Runs at the next load of a document, not in the page that is already open, so it has to be
  // registered before the sign-in.
  await page.addInitScript(() => {
    // Keep the audio awake: while it wakes, the fake clock runs so far that the chimes come too late.
    AudioContext.prototype.suspend = async () => undefined;
    const { start } = OscillatorNode.prototype;
    const counted = window as typeof window & { notes: number };
    counted.notes = 0;
    OscillatorNode.prototype.start = function play(when) {
      counted.notes += 1;
      // Still plays the note, so the app's sound code runs as usual and is only counted.
      start.call(this, when);
    };
  });
  await signIn(page, COOK);
  // One chime starts three oscillators, so 3 notes are 1 chime and 9 notes are 3.
  const chimes = () => page.evaluate(() => (window as typeof window & { notes: number }).notes / 3);

  await page.getByRole('button', { name: 'Tutte' }).waitFor();
  // Orders of the first read aren't announced, so wait for it.
  await page.getByRole('article').first().waitFor();
  arrive('Minestra', 'PENDING');
  await ticket(page, 'Minestra').waitFor();
  await expect.poll(chimes).toBe(1);

  // Requests are blocked before the stream is cut. The other way round, the page could reconnect
  // in between.
  await loseNetwork(page);
  await orvetta.platform.disturbances.cutStreams();
  arrive('Lasagne', 'PENDING');
  await page.clock.runFor(MINUTE);
  arrive('Cannoli', 'PENDING');
  await page.clock.runFor(MINUTE);
  expect(await ticket(page, 'Lasagne').count()).toBe(0);

  await findNetwork(page);
  // Lets the page's timers run, so that it can reconnect and catch up.
  await page.clock.runFor(MINUTE);
  await ticket(page, 'Lasagne').waitFor();
  await ticket(page, 'Cannoli').waitFor();
  // One chime from before the loss and one for each of the two missed orders. A higher count would
  // mean that an order rang twice.
  await expect.poll(chimes).toBe(3);

  // This time requests still work, so the page can reconnect within the minute. The next order
  // must ring just once more, which makes 4.
  await orvetta.platform.disturbances.cutStreams();
  await page.clock.runFor(MINUTE);
  arrive('Zuccotto', 'PENDING');
  await ticket(page, 'Zuccotto').waitFor();
  await expect.poll(chimes).toBe(4);
});

test('a phone in landscape gets the web page, which shows and sends the pending steps, too', async () => {
  const order = arrive('Cacciucco');
  const page = await orvetta.openAs(COOK, '/admin/orders', PHONE);
  await ticket(page, 'Cacciucco').waitFor();
  // A second page in the same context shares the storage in which the steps wait.
  const sideways = await page.context().newPage();
  await sideways.setViewportSize({ width: 844, height: 390 });
  await sideways.goto(`${orvetta.origin}/admin/orders`);
  await sideways.getByRole('heading', { name: 'Ordini', exact: true }).waitFor();

  await loseNetwork(page);
  await press(page, 'Cacciucco', 'PRONTO');
  await sideways.getByText('1 azione in attesa di rete').waitFor();
  // With the first page gone, only the landscape page is left to send the step.
  await page.close();
  await findNetwork(sideways);
  await expect.poll(() => statusOf(order)).toBe('READY');
});

test('pressing a stale ticket after a connection loss does not reopen the table', async () => {
  const order = arrive('Farinata');
  const page = await orvetta.openAs(COOK, '/icon.svg', PHONE);
  await page.addInitScript(() => {
    const { suspend } = AudioContext.prototype;
    AudioContext.prototype.suspend = function rest() {
      Object.assign(window, { audioSleeps: true });
      return suspend.call(this);
    };
  });
  // Wait for the stream to open: only an open one can be cut.
  await Promise.all([
    page.waitForResponse('**/api/orders/stream'),
    page.goto(`${orvetta.origin}/admin/orders`),
  ]);
  await ticket(page, 'Farinata').waitFor();
  // Blocks only the stream, so that the press below still reaches the platform.
  await page.route('**/api/orders/stream', (request) => request.abort());
  // Starts waiting before the cut, or a quick retry could be missed. The retry shows that the page
  // has noticed the loss, so it can't hear through the stream that the table is closed.
  const retry = page.waitForRequest('**/api/orders/stream');
  await orvetta.platform.disturbances.cutStreams();
  await retry;

  closeOrdersAt(orvetta.platform, osteria(), 20);
  await press(page, 'Farinata', 'PRONTO');
  await page.getByText("Tavolo 20: nel frattempo l'ordine è cambiato").waitFor();
  await ticket(page, 'Farinata').waitFor({ state: 'detached' });
  // Had the READY been accepted, it would have replaced this status and put the table back in use.
  expect(statusOf(order)).toBe('TABLE_CLEARED');
  // The press woke the audio. It must go back to sleep, because running audio drains the phone's battery.
  expect(await page.evaluate(() => 'audioSleeps' in window)).toBe(true);
});

test('a long word in a note does not push the allergies off the ticket', async () => {
  const order = arrive('Passatelli');
  // 14 × "senza" is a single word of 70 letters, with no place to break the line.
  orders(osteria()).change(order, {
    customerNotes: 'senza'.repeat(14),
    customerAllergens: ['GLUTINE', 'LATTE'],
  });
  const page = await orvetta.openAs(COOK, '/admin/orders', PHONE);
  const { x, width } = (await ticket(page, 'Passatelli').getByText('Allergie:').boundingBox())!;
  // The right edge of the label is its left edge plus its width, and it must lie within the
  // phone's screen.
  expect(x + width).toBeLessThanOrEqual(PHONE.viewport.width);
});
