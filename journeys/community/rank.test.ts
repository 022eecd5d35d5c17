/*
 * Checks the ranking from two sides: one owner leaves, comes back and goes anonymous, while
 * another reloads the same ranking to see what is left of that row. The steps build on each other,
 * so their order matters.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { PHONE } from '../support/orvetta';
import { press, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
/**
 * A locator is looked up anew at each use, so `itsRow` below stays valid after a reload.
 */
const rows = (page: Page) => page.getByRole('region', { name: 'Classifica dei locali' }).getByRole('row');
const turn = (page: Page, label: string) => page.getByRole('switch', { name: label }).click();

test('a venue leaves the ranking, joins it again, and hides its name from the others', async () => {
  const osteria = await orvetta.openAs('titolare@osteria.example', '/admin/rank');
  const hotel = await orvetta.openAs('titolare@belvedere.example', '/admin/rank');
  const itsRow = rows(hotel).filter({ hasText: 'Osteria del Porto' });
  await itsRow.waitFor();

  await turn(osteria, 'Partecipa alla classifica');
  await see(osteria, /^Sei uscito dalla classifica: la tua riga è già sparita/);
  await see(osteria, '50,00 €');
  await hotel.reload();
  // Waits for the hotel's own row first. Otherwise a table that is still empty would pass for one
  // without the restaurant.
  await rows(hotel).filter({ hasText: 'Hotel Belvedere' }).waitFor();
  await expect.poll(() => itsRow.count()).toBe(0);

  const phone = await orvetta.openAs('titolare@osteria.example', '/admin/rank', PHONE);
  await see(phone, 'Fuori dalla classifica');
  await press(phone, 'Rientra in classifica');
  await see(phone, /^Sei di nuovo in classifica/);
  await osteria.reload();
  await turn(osteria, 'Partecipa in forma anonima');
  await see(osteria, 'Da adesso compari in classifica come locale anonimo.');
  await see(osteria, /«Locale anonimo #\d+» è esattamente quello che leggono gli altri locali/);
  const ownRow = await rows(osteria).filter({ hasText: 'sei tu' }).innerText();
  // The number isn't known beforehand, so it is read from the owner's row and then looked for on
  // the hotel's page.
  const name = /Locale anonimo #\d+/.exec(ownRow)?.[0];

  await hotel.reload();
  await rows(hotel).filter({ hasText: name }).waitFor();
  expect(await itsRow.count()).toBe(0);
});
