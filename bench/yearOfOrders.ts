import type { Page } from 'playwright-core';
import { isRecord, parseRecord } from '../src/core/text/json';
import { Orvetta, PHONE } from '../journeys/support/orvetta';
import { orders } from '../platform/service/orders';
import { venueOf } from '../platform/venue/staff';
import { workOf } from './pageWork';

/** Measures what a year's 60,000 orders cost the service screens, and whether the oldest open order still shows. */

const ORDERS = 60_000;
/** How many orders came after the oldest open one. */
const SINCE_THE_OLDEST = 210;
const HOUR = 3_600_000;
const YEAR = 365 * 24 * HOUR;
const REREAD_MS = 32_000;

const orvetta = new Orvetta();
await orvetta.start();
const venue = venueOf(orvetta.platform, 1);
const oldest = fillTheYear();

await measure('the desk', 'sala@osteria.example', '/admin/orders', `#${oldest.id}`);
await measure('a phone in the dining room', 'sala@osteria.example', '/admin/sale', 'in ritardo', PHONE);
await measure('a phone in the kitchen', 'cucina@osteria.example', '/admin/orders', 'Tavolo 20', PHONE);
await orvetta.stop();

/** Adds a year of closed orders, and one that has been waiting for three hours at its own table. Returns that one. */
function fillTheYear() {
  const now = Date.now();
  const samples = orders(venue).where(({ status }) => status === 'TABLE_CLEARED');
  orders(venue).removeWhere(() => true);
  const place = (index: number, time: number, fields = {}) => {
    const [{ id: _id, ...sample }] = samples.slice(index % samples.length) as [(typeof samples)[0]];
    const at = new Date(time).toISOString();
    return orders(venue).add({
      ...sample,
      tableNumber: 1 + (index % 19),
      createdAt: at,
      updatedAt: at,
      ...fields,
    });
  };
  for (let index = ORDERS - SINCE_THE_OLDEST; index > 0; index -= 1)
    place(index, now - 3 * HOUR - (index / ORDERS) * YEAR);
  const waiting = place(0, now - 3 * HOUR, { tableNumber: 20, status: 'PENDING', paymentStatus: null });
  for (let index = SINCE_THE_OLDEST; index > 0; index -= 1) place(index, now - index * 40_000);
  return waiting;
}

async function measure(where: string, email: string, path: string, sought: string, size?: typeof PHONE) {
  const page = await orvetta.openAs(email, path, size);
  const oldestOrder = page.getByRole('main').getByText(sought).first();
  // The page opens with the newest orders, and loads the others in the background.
  await oldestOrder.waitFor({ timeout: 30_000 }).catch(() => undefined);
  await page.waitForTimeout(5_000);

  const bytes = countBytes(page);
  const { longest } = await workOf(page, () => page.waitForTimeout(REREAD_MS));
  const shows = await oldestOrder.isVisible();
  console.log(
    `On ${where} a re-read brings ${Math.round(bytes() / 1000)} KB (at most 200), stops the page for ${Math.round(longest)} ms (at most 50), and ${shows ? 'still shows' : 'LOSES'} the oldest open order`,
  );
  if (size) console.log(`  Saved for the next start: ${await savedLists(page)}`);
  await page.context().close();
}

/** Starts counting the uncompressed bytes of order lists. Returns a function that returns the sum. */
function countBytes(page: Page) {
  let sum = 0;
  page.on('response', async (response) => {
    if (new URL(response.url()).pathname === '/api/orders')
      sum += (await response.body().catch(() => '')).length;
  });
  return () => sum;
}

async function savedLists(page: Page): Promise<string> {
  const text = await page.evaluate(() => localStorage.getItem('brisko.mobile.queryCache'));
  const state = parseRecord(text ?? '')?.state;
  if (!isRecord(state) || !Array.isArray(state.queries)) return 'NOTHING';
  return state.queries.map(({ queryKey }) => queryKey.join('/')).join(', ');
}
