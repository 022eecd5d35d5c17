import '../../core/olderBrowsers';
import { neededOf } from './newestOrders';

/** Runs in a worker, because parsing a year of orders would block the page for a second, and a phone for several. */
const read = async (answer: Blob) => neededOf(JSON.parse(await answer.text()));

addEventListener('message', async ({ data }: MessageEvent<Blob>) =>
  postMessage(await read(data).catch(() => undefined)),
);
