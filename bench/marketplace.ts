import { Orvetta } from '../journeys/support/orvetta';
import { median, timesOnSlowPhone } from './slowPhone';

/** How long a newcomer with a slow phone waits for the first places, once the search stands before him. */

const RUNS = 5;

const orvetta = new Orvetta();
await orvetta.start();

const greetings: number[] = [];
const views: number[] = [];
const waits: number[] = [];
for (let run = 0; run < RUNS; run += 1) {
  const [greeting = NaN, view = NaN, results = NaN] = await timesOnSlowPhone(
    orvetta,
    `${orvetta.origin}/`,
    'h1',
    '#root h1',
    '.bk-card',
  );
  greetings.push(greeting);
  views.push(view);
  waits.push(results - view);
}
console.log(`Greeting of the marketplace on a slow phone: ${Math.round(median(greetings))} ms`);
console.log(`First view of the marketplace on a slow phone: ${Math.round(median(views))} ms`);
console.log(`Its first results: ${Math.round(median(waits))} ms later (at most 1500)`);

await orvetta.stop();
