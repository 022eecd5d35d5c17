/*
 * Follows one visitor who refuses analytics, accepts them and then withdraws the consent. A stub
 * replaces Google's script and sets window.tagRuns, which shows that it was loaded and run. The
 * page views are read from dataLayer, the queue that the page fills for that script.
 */
import { expect, test } from 'vitest';
import { analyticsConfig } from '../../platform/admin/analyticsConfig';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

test('the analytics script is only loaded after consent, and stops when the consent is withdrawn', async () => {
  analyticsConfig(orvetta.platform).change({ ga4MeasurementId: 'G-TEST' });
  const page = await orvetta.open('/terms');
  await page.route('https://www.googletagmanager.com/**', (route) =>
    route.fulfill({ contentType: 'text/javascript', body: 'window.tagRuns = true' }),
  );
  const views = () =>
    page.evaluate<string[]>("dataLayer.filter((c) => c[1] === 'page_view').map((c) => c[2].page_path)");
  async function choose(name: string): Promise<void> {
    // The event brings the choice back after the banner has been answered.
    await page.evaluate(() => window.dispatchEvent(new Event('brisko:open-cookie-preferences')));
    await page.getByRole('button', { name, exact: true }).click();
  }

  await page.getByRole('button', { name: 'Rifiuta' }).click();
  expect(await page.locator('script[data-brisko-ga4]').count()).toBe(0);
  await choose('Accetta');
  await expect.poll(() => page.evaluate('window.tagRuns'), { timeout: 20_000 }).toBe(true);
  await choose('Rifiuta');
  await page.goto(`${orvetta.origin}/#/privacy`);
  await page.getByRole('heading', { level: 1 }).waitFor();
  // The privacy page was opened after the withdrawal, so only the view from the time of consent is
  // in the queue.
  expect(await views()).toEqual(['/terms']);
  expect(await page.evaluate("window['ga-disable-G-TEST']")).toBe(true);
});
