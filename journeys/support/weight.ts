import { PHONE, type Orvetta } from './orvetta';

/** Returns the compressed size of all scripts that a page has loaded once the network is idle. */
export async function scriptBytesOf(orvetta: Orvetta, url: string): Promise<number> {
  const page = await orvetta.open('/icon.svg', PHONE);
  await page.goto(url, { waitUntil: 'networkidle' });
  const files = await page.evaluate(() =>
    (performance.getEntriesByType('resource') as PerformanceResourceTiming[]).map(
      ({ name, encodedBodySize }) => ({ name, encodedBodySize }),
    ),
  );
  await page.context().close();
  return files
    .filter(({ name }) => name.endsWith('.js'))
    .reduce((sum, file) => sum + file.encodedBodySize, 0);
}
