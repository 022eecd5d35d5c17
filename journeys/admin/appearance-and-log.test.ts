/*
 * Two owners work in the admin pages here: one changes the sidebar's look and resets it, the other
 * reads the action log. The first test acts through the page alone. The second writes its rows
 * straight into the platform's records and then plans a server failure. Both use the same running
 * environment, and the first ends by restoring the defaults.
 */
import { expect, test } from 'vitest';
import { actionLog } from '../../platform/venue/actionLog';
import { venueOf } from '../../platform/venue/staff';
import { pressFirst, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';

test('the sidebar shows the title, logo and entries that the owner saves, until they are reset', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/personalizzazione');
  const entry = page.getByRole('link', { name: 'Classifica' });
  await page.getByLabel('Titolo').fill(' Da Gino ');
  await page.locator('input[type=file]').setInputFiles('public/icon-192.png');
  await see(page, 'Logo caricato.');
  await page.getByRole('switch', { name: 'Classifica' }).uncheck();
  await page.getByRole('radio', { name: 'Fondo scuro' }).check();
  await see(page, 'Non è ancora salvato.');
  await pressFirst(page, 'Salva');
  await see(page, 'Adesso vedi il tema scuro. Lo decide la scelta del locale.');
  expect(await page.getByRole('img', { name: 'Da Gino' }).getAttribute('src')).toContain('/uploads/icon-192');
  // A count doesn't wait, so it is polled until the menu has dropped the entry.
  await expect.poll(() => entry.count()).toBe(0);

  await pressFirst(page, 'Ripristina i predefiniti');
  await pressFirst(page, 'Ripristina');
  await entry.waitFor();
  await expect.poll(() => page.getByLabel('Titolo').inputValue()).toBe('');
});

test('the action log loads page by page, and shows no old rows when a filter fails', async () => {
  const log = actionLog(venueOf(orvetta.platform, 3));
  // Row 26 has index 25, so the wait below only ends once at least 26 rows are on the page, the
  // second batch included.
  for (let row = 0; row < 26; row++)
    log.add({ categoria: 'ACCOUNT', azione: 'INVITO', quando: new Date().toISOString() });
  const page = await orvetta.openAs('titolare@lido.example', '/admin/action-log');
  const rows = page.locator('.record');
  await pressFirst(page, 'Mostra altri');
  await rows.nth(25).waitFor();

  // Two failures in a row, so that one repeated request can't hide the error.
  orvetta.platform.disturbances.plan('GET', '/api/restaurant/action-log', {
    status: 500,
    body: {},
    times: 2,
  });
  await page.getByLabel('Tipo di evento').selectOption('FISCALE');
  await see(page, 'Non è stato possibile caricare il registro. Riprova.');
  await see(page, 'Questi eventi si conservano 8 anni.');
  // This count is taken at once, so the messages above have to be awaited first.
  expect(await rows.count()).toBe(0);
});
