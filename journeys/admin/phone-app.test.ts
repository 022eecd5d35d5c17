/*
 * Runs the app as it behaves inside the phone's shell: openOnPhone opens the page, and happen
 * sends it the events that the phone would, such as the Back button, a tapped notification or an
 * opened link. The tests follow these events through the address, the dialogs and the stored keys.
 * The last one blocks two of the app's scripts and expects the pages to work without them.
 */
import { expect, test } from 'vitest';
import { pushDevices } from '../../platform/admin/push';
import { signIn } from '../support/orvetta';
import { happen, openOnPhone } from '../support/phoneApp';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

test('the phone app keeps the session, gets notifications, and opens the pages that they link to', async () => {
  const page = await openOnPhone(orvetta, '/admin/login');
  // Gathers console lines that begin with a bracket, from before the sign-in to the end of the
  // test, where the list must still be empty.
  const complaints: string[] = [];
  page.on('console', (line) => line.text().startsWith('[') && complaints.push(line.text()));
  await signIn(page, 'titolare@osteria.example');
  await page.getByRole('navigation', { name: "Sezioni dell'app" }).waitFor();

  // The Back button closes an open sheet before it leaves the page.
  await page.getByRole('button', { name: 'Altro' }).click();
  await page.getByRole('dialog').waitFor();
  await happen(page, 'backButton');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  expect(page.url()).toContain('#/admin');

  const keys = await page.evaluate(() => Object.keys(localStorage).filter((key) => key.includes('Token')));
  // Both keys must carry the phone's prefix, and no other token may be stored. They are sorted
  // because the order of stored keys isn't fixed.
  expect(keys.sort()).toEqual(['phone/brisko.staff.accessToken', 'phone/brisko.staff.refreshToken']);
  // The device registers some time after the login, hence the polling. The list must hold exactly
  // this one device.
  await expect
    .poll(() => pushDevices(orvetta.platform).all())
    .toMatchObject([{ token: 'telefono-di-prova', kind: 'staff' }]);

  await happen(page, 'pushNotificationActionPerformed', {
    notification: { data: { url: '/cliente/eventi' } },
  });
  await page.waitForURL('**/#/cliente/eventi');
  await happen(page, 'backButton');
  await page.waitForURL('**/#/admin');
  await happen(page, 'appUrlOpen', { url: 'orvetta://cliente/cerca' });
  await page.waitForURL('**/#/cliente/cerca');
  await page.getByRole('heading', { name: 'Dove ti va di andare?' }).waitFor();
  await happen(page, 'backButton');
  await page.locator('body[data-left]').waitFor();
  expect(complaints).toEqual([]);
});

test('a half-written booking survives a tap on a notification', async () => {
  const page = await openOnPhone(orvetta, '/admin/login');
  await signIn(page, 'titolare@osteria.example');
  await page.getByRole('link', { name: 'Prenot.' }).click();
  await page.getByRole('button', { name: 'Nuova prenotazione' }).click();
  await page.getByLabel('Nome di chi prenota').fill('Ada Neri');
  await happen(page, 'pushNotificationActionPerformed', {
    notification: { data: { url: '/cliente/eventi' } },
  });
  // The notification leads to another page and so closes the dialog. The name must come back when
  // the dialog is opened again.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await happen(page, 'backButton');
  await page.getByRole('button', { name: 'Nuova prenotazione' }).click();
  expect(await page.getByLabel('Nome di chi prenota').inputValue()).toBe('Ada Neri');
});

test('the phone app works even if its code for links and notifications fails to load', async () => {
  // Starts on a plain picture, so that the scripts can be blocked before the app first asks for
  // them.
  const page = await openOnPhone(orvetta, '/icon.svg');
  // The waits are started here but awaited only after the page has been opened, because the failed
  // requests happen while it loads.
  const failures = ['PhoneGlue', 'CustomerPush'].map(async (name) => {
    await page.route(`**/${name}-*.js`, (route) => route.abort());
    return page.waitForEvent('requestfailed', (request) => request.url().includes(name));
  });
  await page.goto(`${new URL(page.url()).origin}/cliente/cerca`);
  await Promise.all(failures);
  await page.getByRole('link', { name: 'Eventi' }).click();
  await expect.poll(() => page.getByRole('heading', { name: 'Cosa succede' }).count()).toBe(1);
});
