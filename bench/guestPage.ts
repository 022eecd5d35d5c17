import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { gzipSync } from 'node:zlib';
import { Orvetta } from '../journeys/support/orvetta';
import { scriptBytesOf } from '../journeys/support/weight';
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

const FIRST_DISH = 'article h3';
const ITS_BUTTON = 'article button';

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

const times: Record<'plain' | 'readable' | 'usable', number[]> = { plain: [], readable: [], usable: [] };
for (let run = 0; run < RUNS; run += 1) {
  times.plain.push(...(await timesOnSlowPhone(orvetta, plainPage, FIRST_DISH)));
  const [readable = NaN, usable = NaN] = await timesOnSlowPhone(orvetta, guestPage, FIRST_DISH, ITS_BUTTON);
  times.readable.push(readable);
  times.usable.push(usable);
}
const ratio = (measured: number[]) => (median(measured) / median(times.plain)).toFixed(2);
console.log(`First dish readable on a slow phone: ${ratio(times.readable)} times a plain page (at most 2)`);
console.log(`First dish can be ordered: ${ratio(times.usable)} times (at most 6)`);
console.log(
  `Scripts of the whole page: ${Math.round((await scriptBytesOf(orvetta, guestPage)) / 1000)} KB (at most 180)`,
);

plainServer.close();
await orvetta.stop();
