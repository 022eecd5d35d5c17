/*
 * Tests the dialog that holds up the admin pages until tax data are complete or legal texts are
 * accepted, and the ways around it that have to stay open. Each case is set up in the platform's
 * records or by its clock, then played through in the page. The tests share one platform, so
 * announced texts and a clock that was moved forward stay in force for the tests after them.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { DAY, inItaly } from '../../platform/kit/clock';
import { announceLegalUpdate } from '../../platform/venue/consents';
import { venueOf } from '../../platform/venue/staff';
import { hostTaxData } from '../../platform/venue/taxData';
import { press, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const gate = (page: Page) => page.getByRole('dialog', { name: 'Prima di continuare' });

test('a hotel has to enter its tax data before it continues, but can download its data first', async () => {
  const taxData = hostTaxData(venueOf(orvetta.platform, 2));
  // Without this type the tax data count as incomplete. The change comes before the page opens, so
  // the dialog is there from the start.
  taxData.change({ taxSubjectType: null });
  const page = await orvetta.openAs('titolare@belvedere.example', '/admin/action-log');
  await page.getByText('Non vuoi completare i dati?').click();
  // The wait begins before the click, otherwise a quick download could be over before anyone
  // listens.
  const download = page.waitForEvent('download');
  await press(page, 'Scarica i dati del locale');
  expect((await download).suggestedFilename()).toBe('gdpr-export.json');

  await page.getByLabel("Sei un'impresa").selectOption('PRIVATO');
  await press(page, 'Salva e continua');
  // A private person needs a tax code, so the first attempt is refused, and the dialog stays for a
  // second one.
  await see(page, 'Scrivi il codice fiscale.');
  await page.getByLabel('Codice fiscale', { exact: true }).fill('RSSMRA80A01H501U');
  await press(page, 'Salva e continua');
  await see(page, 'Dati fiscali della struttura aggiornati');
  // For a private person the company's registration number stays null.
  expect(taxData.get()).toMatchObject({ taxCode: 'RSSMRA80A01H501U', businessRegistrationNumber: null });
});

test('terms accepted early are not asked for again, and newer ones open the dialog after a refused request', async () => {
  const { platform } = orvetta;
  // Applies in three days, counted by the Italian calendar, so until then the page shows a notice
  // that can be put off.
  announceLegalUpdate(platform, ['TERMS'], inItaly(new Date(Date.now() + 3 * DAY)).day);
  const page = await orvetta.openAs('titolare@lido.example', '/admin/account');
  await press(page, 'Leggi e accetta');
  await press(page, 'Non ora');
  // The locator matches only while the button has the focus, so this also proves that closing the
  // dialog gave the focus back.
  await page.getByRole('button', { name: 'Leggi e accetta' }).and(page.locator(':focus')).press('Enter');
  await page.getByLabel('Termini e condizioni').check();
  await press(page, 'Accetto');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await expect.poll(() => page.getByText('Abbiamo aggiornato').count()).toBe(0);

  // This text applies from today, so there is no notice to put off: opening the action log brings
  // up the dialog.
  announceLegalUpdate(platform, ['PRIVACY'], platform.clock.today());
  await page.goto(`${orvetta.origin}/#/admin/action-log`);
  await gate(page).waitFor();
});

test('announced terms can be postponed, and block the open page on the day they apply', async () => {
  const { platform } = orvetta;
  announceLegalUpdate(platform, ['PRIVACY'], inItaly(new Date(Date.now() + 3 * DAY)).day);
  const page = await orvetta.openAs('titolare@osteria.example', '/admin/account');
  await see(page, "Abbiamo aggiornato l'Informativa privacy: si applicano dal");
  // Even with large letters on a small phone, the notice takes less than half of the screen.
  await page.setViewportSize({ width: 360, height: 640 });
  await page.evaluate("document.documentElement.style.fontSize = '200%'");
  const notice = page.getByRole('region', { name: 'Nuovi testi legali' });
  // Half of the screen's 640 pixels.
  expect((await notice.boundingBox())?.height).toBeLessThan(320);
  await press(page, 'Più tardi');
  await page.getByText('Abbiamo aggiornato').waitFor({ state: 'hidden' });

  // Four days are enough to pass the three of the announcement. The platform and the browser have
  // separate clocks, so both are moved. A window whose clock was set is not used again.
  platform.clock.advance(4 * DAY);
  await page.clock.setSystemTime(platform.clock.now());
  // Stands for a return to the tab, so that the page notices the new day without being reloaded.
  await page.evaluate(() => window.dispatchEvent(new Event('focus')));
  await gate(page).waitFor();

  // These pages must work without the dialog.
  for (const path of ['verify-email', 'reset-password', 'staff-invite', 'cancella-account']) {
    await page.goto(`${orvetta.origin}/#/admin/${path}`);
    // The heading has to come first: on a page that is still empty, the dialog would count as
    // hidden too early.
    await page.getByRole('heading', { level: 1, name: /Orvetta|Accetta invito/ }).waitFor();
    await gate(page).waitFor({ state: 'hidden' });
  }

  await page.goto(`${orvetta.origin}/#/admin/action-log`);
  // The terms are already ticked, so only the privacy text is left to accept.
  expect(await page.getByLabel('Termini e condizioni').isChecked()).toBe(true);
  await page.getByLabel('Informativa privacy').check();
  await press(page, 'Accetto e continuo');
  // An entry of the action log, so the page behind the dialog has loaded its content.
  await see(page, 'titolare — nome non più conservato');
  await expect.poll(() => gate(page).count()).toBe(0);
});

// Announces nothing itself: the dialog is already due for this account when its page opens.
test("staff who don't accept the terms can ask for the deletion of their account, and sign out", async () => {
  const page = await orvetta.openAs('cucina@osteria.example', '/admin/orders');
  await page.getByText('Non vuoi accettare?').click();
  await press(page, "Chiedi la cancellazione dell'account");
  await see(page, 'cancelliamo il tuo account personale');
  await gate(page).getByRole('button', { name: 'Esci' }).click();
  await page.waitForURL(/admin\/login/);
  // Read as a property, a removed entry is undefined, where `getItem` would return null.
  await expect.poll(() => page.evaluate("localStorage['brisko.staff.refreshToken']")).toBeUndefined();
});
