/*
 * Serves a bare HTML copy of the demo menu beside the real guest page and times both under the
 * same slow-phone emulation. Each run adds one plain time, one time until the first dish is
 * painted and one time until the first tap is answered. The results are printed as ratios of
 * medians, followed by the script weight of the guest page.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { gzipSync } from 'node:zlib';
import { Orvetta } from '../journeys/support/orvetta';
import { scriptBytesOf } from '../journeys/support/weight';
import { categoriesOf, type SmartMenu } from '../src/ordering/publicVenueModel';
import { venueOf } from '../platform/venue/staff';
import { diningTables } from '../platform/service/tables';
import { median, timeOfFirstTap, timesOnSlowPhone } from './slowPhone';

/**
 * Measures how long a guest with a slow phone waits until a dish is readable, and until a tap puts it in the cart,
 * compared with a plain HTML page with the same menu. Both pages are opened in turn, so that a busy machine slows down
 * both.
 */

const RUNS = 7;

const orvetta = new Orvetta();
await orvetta.start();

const FIRST_DISH = 'article h3';
/**
 * The clock stops when the answer is painted. The outcome is awaited afterwards, and only proves
 * that the tap was not lost.
 */
const FIRST_TAP = {
  button: '.dish-order button',
  answer: '.dish-order__quantity',
  outcome: '#root .cart-summary__units',
};

const answer = await fetch(`${orvetta.origin}/api/public/osteria-del-porto/smart-menu`);
const dishes = categoriesOf((await answer.json()) as SmartMenu).flatMap((category) => category.dishes);
const articles = dishes.map(
  ({ name, description, price }) =>
    `<article><h3>${name}</h3><p>${description}</p><p>${price} €</p></article>`,
);
const html = `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Menu</title>${articles.join('')}`;
/**
 * Port 0 lets the system pick a free port, which plainPage reads back below. That is why the code
 * waits for the listening event first.
 */
const plainServer = createServer((_request, response) => {
  response.writeHead(200, { 'Content-Type': 'text/html', 'Content-Encoding': 'gzip' });
  response.end(gzipSync(html));
}).listen(0, 'localhost');
await new Promise((resolve) => plainServer.once('listening', resolve));

const table = diningTables(venueOf(orvetta.platform, 1)).all()[0];
const guestPage = `${orvetta.origin}/r/osteria-del-porto/order?t=${table?.tableNumber}&qr=${table?.qrToken}`;
const plainPage = `http://localhost:${(plainServer.address() as AddressInfo).port}/`;

const times: Record<'plain' | 'readable' | 'ordered', number[]> = { plain: [], readable: [], ordered: [] };
for (let run = 0; run < RUNS; run += 1) {
  // One selector gives an array with one time, hence the spread.
  times.plain.push(...(await timesOnSlowPhone(orvetta, plainPage, FIRST_DISH)));
  times.readable.push(...(await timesOnSlowPhone(orvetta, guestPage, FIRST_DISH)));
  times.ordered.push(await timeOfFirstTap(orvetta, guestPage, FIRST_TAP));
}
/**
 * Divides by the plain page's median, so a plain 800 ms and a measured 1800 ms print 2.25.
 */
const ratio = (measured: number[]) => (median(measured) / median(times.plain)).toFixed(2);
console.log(`First dish readable on a slow phone: ${ratio(times.readable)} times a plain page (at most 2.5)`);
console.log(
  `Its first tap is answered, and in the cart in the end: ${ratio(times.ordered)} times (at most 2.8)`,
);
console.log(
  `Scripts of the whole page: ${Math.round((await scriptBytesOf(orvetta, guestPage)) / 1000)} KB (at most 150)`,
);

// An open server would keep the process alive.
plainServer.close();
await orvetta.stop();
