import '../../core/olderBrowsers';
import { neededOf } from './newestOrders';

/** Runs beside the page: to parse a year's orders there would stop it for a second, on a phone for several. */
const read = async (answer: Blob) => neededOf(JSON.parse(await answer.text()));

addEventListener('message', async ({ data }: MessageEvent<Blob>) =>
  postMessage(await read(data).catch(() => undefined)),
);
