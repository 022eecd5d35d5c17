/*
 * Drives the owner's contacts page in a browser and compares the outcome with the page record that
 * the platform holds for venue 1. The tests that save first write a starting record straight into
 * the platform, then edit the form and poll the record until it matches. Polling is needed because
 * save returns once the button is clicked, not once the server has answered. The middle test saves
 * nothing and looks at the notices for missing or unavailable data.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { sitePages } from '../../platform/site/site';
import { venueOf } from '../../platform/venue/staff';
import { PHONE } from '../support/orvetta';
import { openPanel } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';
const CONTACTS = '/admin/site/contacts';
const MAP_CODE = 'Codice da Google Maps → Incorpora una mappa';
const PLACE = 'https://maps.app.goo.gl/osteria';

const pages = () => sitePages(venueOf(orvetta.platform, 1));
const contacts = () => pages().find(({ pageType }) => pageType === 'contacts')!;
/**
 * A null or undefined content counts as an empty record, so a poll sees a mismatch and tries
 * again.
 */
const stored = () => JSON.parse(contacts().content ?? '{}');
const save = (page: Page) => page.getByRole('button', { name: 'Salva contatti' }).first().click();

test('all kinds of fields on the contacts page are saved, and the rest of the record is kept', async () => {
  pages().change(contacts().id, { content: '{"later":1,"hoursNote":"Chiusi a Natale"}' });
  const page = await orvetta.openAs(OWNER, CONTACTS);
  const details = await openPanel(page, 'Recapiti');
  await details.getByLabel('Mostra il WhatsApp').uncheck();
  await details.getByLabel('Nota sotto il numero').fill('Dalle 9');
  await details.getByLabel('Colore sfondo', { exact: true }).fill('#222222');
  // Two equal colours have a contrast of 1:1, so 1,1:1 means that the typed background almost
  // hides the text.
  await details.getByText('il testo si legge male (1,1:1)').waitFor();
  await details.getByText('3 recapiti su 4').waitFor();

  // The profile opens in another tab, so that nothing typed here is lost.
  const opened = page.context().waitForEvent('page');
  // The wait for the new tab starts before this click, as a tab that opened before the wait would
  // be missed.
  await details.getByRole('link', { name: 'Profilo del locale → Telefono' }).click();
  const profile = await opened;
  await profile.getByRole('heading', { name: /Profilo/, level: 1 }).waitFor();
  await profile.close();

  const intro = await openPanel(page, 'Testo introduttivo');
  await intro.getByLabel('Mostra').check();
  await intro.getByRole('button', { name: 'Rielabora con AI' }).click();
  await expect.poll(() => intro.locator('textarea').inputValue()).toContain('Osteria del Porto');

  const map = await openPanel(page, 'Mappa incorporata');
  await map.getByLabel('Usa la mappa di Google').check();
  await map.getByLabel(MAP_CODE).fill(PLACE);
  await map.getByText('Questo è un link, non il codice della mappa').waitFor();

  await save(page);
  // Keys not listed here are ignored. heroTitle was neither seeded nor typed, so the save has to
  // add it.
  await expect.poll(stored).toMatchObject({
    later: 1,
    hoursNote: 'Chiusi a Natale',
    heroTitle: 'Contatti',
    introEnabled: true,
    detailsShowWhatsapp: false,
    detailsPhoneNote: 'Dalle 9',
    detailsBgColor: '#222222',
    mapResolvedUrl: PLACE,
  });
  await page.reload();
  await page.getByText('3 recapiti su 4').waitFor();
});

test("a missing phone number is reported, but not a number or opening hours that can't be loaded", async () => {
  const page = await orvetta.openAs(OWNER, CONTACTS);
  let actions = await openPanel(page, 'Azioni rapide');
  await actions.getByText(/Dal profilo: .* → Telefono/).waitFor();

  // The pattern has to match the whole address, so /schedule is left to the next route. One
  // request is refused and the other returns an empty object; neither may be reported as a missing
  // setting.
  await page.route('**/api/reservation-config', (route) => route.fulfill({ status: 403, json: {} }));
  await page.route('**/api/reservation-config/schedule', (route) => route.fulfill({ json: {} }));
  // The real answer is fetched and only its phone is replaced. A single space must count as no
  // number.
  await page.route('**/api/restaurant/me', async (route) =>
    route.fulfill({ json: { ...(await (await route.fetch()).json()), phone: ' ' } }),
  );
  await page.reload();
  actions = await openPanel(page, 'Azioni rapide');
  await actions.getByText('Manca il telefono del locale').waitFor();
  // count() doesn't wait, so it is read only after the phone notice shows that the panel has its
  // data.
  expect(await actions.getByText('Manca il numero WhatsApp').count()).toBe(0);
  expect(await page.getByText('Nessun giorno di apertura').count()).toBe(0);
});

test('on the phone, a map is checked and saved, and the colours are kept', async () => {
  pages().change(contacts().id, { content: '{"mapBgColor":"#123456"}' });
  const phone = await orvetta.openAs(OWNER, CONTACTS, PHONE);
  await phone.getByRole('button', { name: /Mappa incorporata/ }).click();
  await phone.getByLabel('Usa la mappa di Google').check();
  await phone.getByLabel(MAP_CODE).fill('dietro il porto');
  await phone.getByText('poi incolla qui il codice.').waitFor();
  // Only the first check of the link fails; the press on "Verifica mappa" below reaches the real
  // server.
  await phone.route('**/resolve-embed*', (route) => route.fulfill({ status: 400, json: {} }), { times: 1 });
  await phone.getByLabel(MAP_CODE).fill(PLACE);
  await phone.getByText('Non siamo riusciti a leggere la mappa.').waitFor();
  await phone.getByRole('button', { name: 'Verifica mappa' }).click();
  await phone.getByText('Questo è un link').waitFor();
  await save(phone);
  await expect.poll(stored).toMatchObject({ mapBgColor: '#123456', mapEnabled: true, mapResolvedUrl: PLACE });

  // Save at once: the save waits for the check of the link.
  await phone.getByRole('button', { name: /Mappa incorporata/ }).click();
  // This address differs from the one already stored, so the poll below can't pass on the earlier
  // save.
  await phone.getByLabel(MAP_CODE).fill(`${PLACE}/nuova`);
  await save(phone);
  await expect.poll(stored).toMatchObject({ mapResolvedUrl: `${PLACE}/nuova` });
});
