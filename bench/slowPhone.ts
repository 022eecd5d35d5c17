import type { Page } from 'playwright-core';
import { PHONE, type Orvetta } from '../journeys/support/orvetta';

const SLOW_NETWORK = {
  offline: false,
  latency: 150,
  downloadThroughput: 1_600_000 / 8,
  uploadThroughput: 750_000 / 8,
};
const SLOWER_PROCESSOR = 4;

export const median = (values: number[]) => values.toSorted((a, b) => a - b)[values.length >> 1] ?? NaN;

/** Returns a script that records when an element is first painted. */
const watch = (selector: string) => `(function look() {
  const note = () => (window.seen = { ...window.seen, ['${selector}']: performance.now() });
  if (document.querySelector('${selector}')) requestAnimationFrame(() => setTimeout(note));
  else setTimeout(look, 5);
})()`;

/** Returns a script that taps an element as soon as it is painted. */
const tap = (selector: string) => `(function look() {
  const element = document.querySelector('${selector}');
  if (element) requestAnimationFrame(() => setTimeout(() => element.click()));
  else setTimeout(look, 5);
})()`;

async function timeOf(page: Page, selector: string): Promise<number> {
  const seen = await page.waitForFunction(
    (key) => (window as { seen?: Record<string, number> }).seen?.[key],
    selector,
  );
  return Number(await seen.jsonValue());
}

async function openOnSlowPhone(orvetta: Orvetta, address: string, scripts: string[]): Promise<Page> {
  const page = await orvetta.open('/icon.svg', PHONE);
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Network.enable');
  await devtools.send('Network.emulateNetworkConditions', SLOW_NETWORK);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER_PROCESSOR });
  await page.addInitScript(scripts.join(';'));
  await page.goto(address, { waitUntil: 'commit' });
  return page;
}

/** Opens a page on a slow phone with an empty cache. Returns after how many milliseconds each element is painted. */
export async function timesOnSlowPhone(
  orvetta: Orvetta,
  address: string,
  ...selectors: string[]
): Promise<number[]> {
  const page = await openOnSlowPhone(orvetta, address, selectors.map(watch));
  const times = await Promise.all(selectors.map((selector) => timeOf(page, selector)));
  await page.context().close();
  return times;
}

/**
 * Taps the first button as soon as it is painted. Returns how many milliseconds after opening the page the answer is
 * painted. Fails if the tap gets lost later.
 */
export async function timeOfFirstTap(
  orvetta: Orvetta,
  address: string,
  { button, answer, outcome }: Record<'button' | 'answer' | 'outcome', string>,
): Promise<number> {
  const page = await openOnSlowPhone(orvetta, address, [tap(button), watch(answer)]);
  const time = await timeOf(page, answer);
  await page.waitForSelector(outcome);
  await page.context().close();
  return time;
}
