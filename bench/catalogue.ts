import { Orvetta } from '../journeys/support/orvetta';
import { categories, dishes } from '../platform/catalogue';
import { addCategory } from '../platform/categories';
import { addDish } from '../platform/dishes';
import { venueOf } from '../platform/staff';

/**
 * Whether the price list stays quick with 400 dishes in 40 categories, on a processor four times slower. Of
 * several runs the best counts: what else the machine does must not.
 */

const CATEGORIES = 40;
const DISHES_IN_EACH = 10;
const SLOWER_PROCESSOR = 4;
const RUNS = 7;

/** Notes the longest time between two frames. */
const WATCH = `window.slowest = 0;
let last = performance.now();
requestAnimationFrame(function next(now) {
  window.slowest = Math.max(window.slowest, now - last);
  last = now;
  requestAnimationFrame(next);
})`;

const orvetta = new Orvetta();
await orvetta.start();
const venue = venueOf(orvetta.platform, 1);
const [sample] = dishes(venue).all();
if (!sample) throw new Error('the demo has no dishes');
dishes(venue).removeWhere(() => true);
categories(venue).removeWhere(() => true);
for (let category = 1; category <= CATEGORIES; category += 1) {
  const { id } = addCategory(venue, { name: `Categoria ${category}` });
  for (let dish = 1; dish <= DISHES_IN_EACH; dish += 1) {
    const { id: _id, displayOrder: _order, subcategoryId: _place, ...fields } = sample;
    addDish(venue, { ...fields, name: `Piatto ${category}.${dish}`, categoryId: id });
  }
}

const openings: number[] = [];
for (let run = 0; run < RUNS; run += 1) openings.push(await timeToOpen());
console.log(`The price list is there after ${best(openings)} ms`);

const page = await openSlowly();
await page.goto(`${orvetta.origin}/admin/dishes`);
await page.getByText('Categoria 1', { exact: true }).waitFor();
// Every card of the menu at once: nobody has more of them on the screen.
for (const panel of await page.locator('summary').filter({ hasText: 'voci' }).all()) await panel.click();
const handle = page.getByRole('article', { name: 'Piatto 1.1', exact: true }).locator('.sortable__handle');
await handle.scrollIntoViewIfNeeded();
await page.waitForTimeout(3_000);
await page.evaluate(WATCH);

const frames: number[] = [];
for (let run = 0; run < RUNS; run += 1) {
  await page.evaluate('window.slowest = 0');
  await drag();
  frames.push(await page.evaluate<number>('window.slowest'));
}
console.log(`The slowest frame of a drag takes ${best(frames)} ms (at most 50)`);

await orvetta.stop();

function best(times: number[]): number {
  return Math.round(Math.min(...times));
}

/** A window with a slower processor, signed in. */
async function openSlowly() {
  const opened = await orvetta.openAs('titolare@osteria.example', '/icon.svg');
  opened.setDefaultTimeout(120_000);
  const devtools = await opened.context().newCDPSession(opened);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER_PROCESSOR });
  return opened;
}

async function timeToOpen(): Promise<number> {
  const opened = await openSlowly();
  const start = performance.now();
  await opened.goto(`${orvetta.origin}/admin/dishes`, { waitUntil: 'commit' });
  await opened.getByText('Categoria 1', { exact: true }).waitFor();
  const time = performance.now() - start;
  await opened.context().close();
  return time;
}

async function drag(): Promise<void> {
  const box = await handle.boundingBox();
  if (!box) throw new Error('the handle is not on the screen');
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  for (let step = 0; step <= 120; step += 1) {
    const angle = (step / 120) * 2 * Math.PI;
    await page.mouse.move(x + 300 * (1 - Math.cos(angle)), y + 200 * Math.sin(angle) ** 2);
  }
  await page.keyboard.press('Escape');
  await page.mouse.up();
}
