import { Orvetta } from '../journeys/support/orvetta';
import { median, timeOfFirstTap, timesOnSlowPhone } from './slowPhone';

/** Measures how long a new visitor with a slow phone waits for the first places, and for the page of a tapped one. */

const RUNS = 5;
const FIRST_PLACE = '.bk-card';
const FIRST_TAP = { button: '.bk-card a', answer: '.bk-place h1', outcome: '#root .bk-place h1' };

const orvetta = new Orvetta();
await orvetta.start();
const address = `${orvetta.origin}/`;

const places: number[] = [];
const answers: number[] = [];
for (let run = 0; run < RUNS; run += 1) {
  places.push(...(await timesOnSlowPhone(orvetta, address, FIRST_PLACE)));
  answers.push(await timeOfFirstTap(orvetta, address, FIRST_TAP));
}
console.log(`The marketplace shows its first places on a slow phone after ${Math.round(median(places))} ms`);
console.log(`Tapped at once, the first of them is open after ${Math.round(median(answers))} ms`);

await orvetta.stop();
