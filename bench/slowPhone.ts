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

/** Notes when an element has first been painted. */
const watch = (selector: string) => `(function look() {
  const note = () => (window.seen = { ...window.seen, ['${selector}']: performance.now() });
  if (document.querySelector('${selector}')) requestAnimationFrame(() => setTimeout(note));
  else setTimeout(look, 5);
})()`;

async function timeOf(page: Page, selector: string): Promise<number> {
  const seen = await page.waitForFunction(
    (key) => (window as { seen?: Record<string, number> }).seen?.[key],
    selector,
  );
  return Number(await seen.jsonValue());
}

/** Opens the address on a slow phone with an empty cache: after how many milliseconds each element shows. */
export async function timesOnSlowPhone(
  orvetta: Orvetta,
  address: string,
  ...selectors: string[]
): Promise<number[]> {
  const page = await orvetta.open('/icon.svg', PHONE);
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Network.enable');
  await devtools.send('Network.emulateNetworkConditions', SLOW_NETWORK);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER_PROCESSOR });
  await page.addInitScript(selectors.map(watch).join(';'));
  await page.goto(address, { waitUntil: 'commit' });
  const times = await Promise.all(selectors.map((selector) => timeOf(page, selector)));
  await page.context().close();
  return times;
}
