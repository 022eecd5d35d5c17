import { Orvetta } from '../journeys/support/orvetta';
import { categories, dishes } from '../platform/menu/catalogue';
import { addCategory } from '../platform/menu/categories';
import { addDish } from '../platform/menu/dishes';
import { venueOf } from '../platform/venue/staff';
import { workOf } from './pageWork';

/**
 * Measures whether the price list stays fast with 400 dishes in 40 categories, on a CPU four times slower. Only the
 * page's own work counts, and only the best of several runs, because a busy machine hardly affects it.
 */

const CATEGORIES = 40;
const DISHES_IN_EACH = 10;
const SLOWER_PROCESSOR = 4;
const RUNS = 8;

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

const page = await orvetta.openAs('titolare@osteria.example', '/icon.svg');
page.setDefaultTimeout(60_000);

const openings: number[] = [];
for (let run = 0; run < RUNS; run += 1) {
  await page.goto(`${orvetta.origin}/icon.svg`);
  const { total } = await workOf(page, async () => {
    await page.goto(`${orvetta.origin}/admin/dishes`);
    await page.getByText('Categoria 1', { exact: true }).waitFor();
  });
  openings.push(total * SLOWER_PROCESSOR);
}
console.log(`The price list is there after ${best(openings)} ms of work`);

// Expand all categories: there are never more cards on the screen than this.
for (const panel of await page.locator('summary').filter({ hasText: 'voci' }).all()) await panel.click();
const handle = page.getByRole('article', { name: 'Piatto 1.1', exact: true }).locator('.sortable__handle');
await handle.scrollIntoViewIfNeeded();
await page.waitForTimeout(2_000);
const place = await handle.boundingBox();
if (!place) throw new Error('the handle is not on the screen');

const drags: number[] = [];
for (let run = 0; run < RUNS; run += 1) {
  const { longest } = await workOf(page, () => drag(place.x + place.width / 2, place.y + place.height / 2));
  drags.push(longest * SLOWER_PROCESSOR);
}
console.log(`The slowest frame of a drag takes ${best(drags)} ms (at most 50)`);

await orvetta.stop();

function best(times: number[]): number {
  return Math.round(Math.min(...times));
}

/** Drags a card over the others in a circle, back to its place, and cancels the drag. */
async function drag(x: number, y: number): Promise<void> {
  await page.mouse.move(x, y);
  await page.mouse.down();
  for (let step = 0; step <= 60; step += 1) {
    const angle = (step / 60) * 2 * Math.PI;
    await page.mouse.move(x + 300 * (1 - Math.cos(angle)), y + 200 * Math.sin(angle) ** 2);
  }
  await page.keyboard.press('Escape');
  await page.mouse.up();
}
