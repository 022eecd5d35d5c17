import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { gzipSync } from 'node:zlib';
import { Orvetta, PHONE } from '../journeys/support/orvetta';
import { categoriesOf, type SmartMenu } from '../src/ordering/publicVenueModel';
import { venueOf } from '../platform/venue/staff';
import { diningTables } from '../platform/service/tables';
import { median, timesOnSlowPhone } from './slowPhone';

/**
 * How long a guest with a slow phone waits for the first dish, beside a plain HTML page with the same menu.
 * Both are opened in turn, so that a busy machine slows both.
 */

const RUNS = 7;

const orvetta = new Orvetta();
await orvetta.start();

const timeToFirstDish = async (address: string) =>
  (await timesOnSlowPhone(orvetta, address, 'article h3'))[0] ?? NaN;

async function scriptsOf(address: string): Promise<number> {
  const page = await orvetta.open('/icon.svg', PHONE);
  await page.goto(address, { waitUntil: 'networkidle' });
  const sizes = await page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .map((entry) =>
        entry.name.endsWith('.js') ? (entry as PerformanceResourceTiming).encodedBodySize : 0,
      ),
  );
  await page.context().close();
  return sizes.reduce((sum, size) => sum + size, 0);
}

const answer = await fetch(`${orvetta.origin}/api/public/osteria-del-porto/smart-menu`);
const dishes = categoriesOf((await answer.json()) as SmartMenu).flatMap((category) => category.dishes);
const articles = dishes.map(
  ({ name, description, price }) =>
    `<article><h3>${name}</h3><p>${description}</p><p>${price} €</p></article>`,
);
const html = `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Menu</title>${articles.join('')}`;
const plainServer = createServer((_request, response) => {
  response.writeHead(200, { 'Content-Type': 'text/html', 'Content-Encoding': 'gzip' });
  response.end(gzipSync(html));
}).listen(0, 'localhost');
await new Promise((resolve) => plainServer.once('listening', resolve));

const table = diningTables(venueOf(orvetta.platform, 1)).all()[0];
const guestPage = `${orvetta.origin}/r/osteria-del-porto/order?t=${table?.tableNumber}&qr=${table?.qrToken}`;
const plainPage = `http://localhost:${(plainServer.address() as AddressInfo).port}/`;

const times: { guest: number[]; plain: number[] } = { guest: [], plain: [] };
for (let run = 0; run < RUNS; run += 1) {
  times.plain.push(await timeToFirstDish(plainPage));
  times.guest.push(await timeToFirstDish(guestPage));
}
const [guest, plain] = [median(times.guest), median(times.plain)];
console.log(`First dish on a slow phone: ${(guest / plain).toFixed(2)} times a plain page (at most 3)`);
console.log(`Scripts of the whole page: ${Math.round((await scriptsOf(guestPage)) / 1000)} KB (at most 180)`);

plainServer.close();
await orvetta.stop();
