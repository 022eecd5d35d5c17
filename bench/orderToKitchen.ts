/*
 * Keeps one kitchen page open while a new guest orders at a newly added table in every run. Each
 * run yields the time from the tap to the kitchen's screen, and the time of a plain request from
 * the same guest page. The medians of both are divided, so the result is a number of round trips
 * rather than milliseconds.
 */
import type { Page } from 'playwright-core';
import { addToCart, openPinDialog } from '../journeys/support/guest';
import { Orvetta, PHONE } from '../journeys/support/orvetta';
import { DEMO_ORDER_PIN } from '../platform/service/demo/diningRoom';
import { venueOf } from '../platform/venue/staff';
import { addTables } from '../platform/service/tables';
import { median } from './slowPhone';

/** Measures how long an order takes from the guest's tap to the kitchen's screen, compared with a plain round trip. */

const RUNS = 9;
const DISH = 'Marinara';

const orvetta = new Orvetta();
await orvetta.start();
const kitchen = await orvetta.openAs('cucina@osteria.example', '/admin/orders', PHONE);
await kitchen.getByRole('article').first().waitFor();

/** Returns when a text first appears on the page, on the clock that all windows share. */
async function watchFor(page: Page, text: string): Promise<number> {
  // While the text is missing the expression is false and polling goes on. Once it is there, the
  // expression becomes the time, which is truthy and ends the wait.
  const seen = await page.waitForFunction(
    (sought) => document.body.textContent?.includes(sought) && performance.timeOrigin + performance.now(),
    text,
  );
  return Number(await seen.jsonValue());
}

async function orderOnce(): Promise<{ road: number; roundTrip: number }> {
  // A table added for this run gives the kitchen a table number to wait for.
  const [table] = addTables(venueOf(orvetta.platform, 1), [2]);
  if (!table) throw new Error('no table to sit at');
  const address = `/r/osteria-del-porto/order?t=${table.tableNumber}&qr=${table.qrToken}`;
  const guest = await orvetta.open(address, PHONE);
  await addToCart(guest, DISH);
  await guest
    .getByRole('dialog')
    .getByRole('button', { name: /^Aggiungi ·/ })
    .click();
  await openPinDialog(guest);
  await guest.getByRole('textbox').fill(DEMO_ORDER_PIN);

  const roundTrip = await guest.evaluate(async () => {
    const start = performance.now();
    await (await fetch('/api/public/osteria-del-porto/info')).text();
    return performance.now() - start;
  });
  // Starts watching before the tap and is not awaited yet, so the wait for the click's result
  // cannot delay the first look.
  const arrival = watchFor(kitchen, `Tavolo ${table.tableNumber}`);
  // Clicks inside the page, so that Playwright's own checks and messages before a click don't
  // count. The time is read once the click handlers have returned.
  const tap = await guest.getByRole('button', { name: 'Conferma' }).evaluate((button: HTMLElement) => {
    button.click();
    return performance.timeOrigin + performance.now();
  });
  const road = (await arrival) - tap;
  await guest.context().close();
  return { road, roundTrip };
}

const runs: { road: number; roundTrip: number }[] = [];
for (let run = 0; run < RUNS; run += 1) runs.push(await orderOnce());
const road = median(runs.map((run) => run.road));
const roundTrip = median(runs.map((run) => run.roundTrip));
// A median road of 120 ms and a median round trip of 40 ms print 3.0.
console.log(`From the guest's tap to the kitchen: ${(road / roundTrip).toFixed(1)} plain round trips`);

await orvetta.stop();
