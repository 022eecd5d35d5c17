/*
 * Drives the hotel pages of the admin area in a real browser: amenities and landmarks, payments,
 * the channel connection and the national code. Each test opens a page as the owner, works it
 * through its Italian labels and waits for a confirmation text before going on. Stored results are
 * then read straight from orvetta.platform, which the tests also change directly to play a
 * colleague or a different platform setting.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { channelLink } from '../../platform/hotel/channelLink';
import { DEMO_CHANNEL } from '../../platform/hotel/demo/belvedere';
import { roomTypesOf } from '../../platform/hotel/roomTypes';
import { hotelPaymentConfig } from '../../platform/hotel/settings';
import { venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { openPanel, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@belvedere.example';
const BELVEDERE = 2;

/**
 * Playwright matches names by substring and ignores case unless exact is set, so without it a
 * short name could also hit a button with a longer label.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a hotel gets an amenity and a landmark, and incomplete landmarks are not saved', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/hotel/settings');
  await openPanel(page, 'Dotazioni della struttura');
  await page.getByRole('searchbox').fill('pisc');
  await page.getByRole('button', { name: 'Piscina' }).click();
  await button(page, 'Salva dotazioni struttura').click();
  await page.getByText('Dotazioni della struttura aggiornate.').waitFor();

  await openPanel(page, 'Posizione e dintorni');
  await button(page, '+ Aggiungi punto di riferimento').click();
  await page.getByLabel('Tipo', { exact: true }).last().selectOption('CENTRO');
  await page.getByLabel('Distanza (metri)').last().fill('1050');
  // This second row stays empty, so the save has one complete and one incomplete landmark to deal
  // with.
  await button(page, '+ Aggiungi punto di riferimento').click();
  await button(page, 'Salva distanze').click();
  await page.getByText('Distanze aggiornate.').waitFor();

  // Waiting for detached succeeds as soon as no row is marked incomplete.
  await page.getByText('Riga incompleta').waitFor({ state: 'detached' });
  const { hotelAmenities, landmarks } = restaurants(orvetta.platform).get(BELVEDERE);
  expect(hotelAmenities?.at(-1)).toBe('PISCINA');
  // The label was never typed; it follows from the chosen kind.
  expect(landmarks?.at(-1)).toEqual({ kind: 'CENTRO', label: 'Centro', meters: 1050 });
});

test('the deposit is kept while the receipt status is unknown and the platform has payments disabled', async () => {
  restaurants(orvetta.platform).change(BELVEDERE, { platformPaymentsEnabled: false });
  const page = await orvetta.openAs(OWNER, '/admin/hotel/rooms');
  // The route handler reads this variable at each request, so assigning it later changes the reply
  // without a second route.
  let answer: object = { status: 500, json: {} };
  await page.route('**/fiscal/credentials/status', (route) => route.fulfill(answer));
  // The settings page is reached only after the route is in place, so its first status request
  // already fails.
  await page.getByRole('link', { name: 'Impostazioni Hotel' }).click();

  const payments = page.getByRole('form', { name: 'Pagamenti' });
  await payments.getByRole('alert').waitFor();
  // Italian notation: the dot groups thousands and the comma starts the decimals, so this is 1500
  // euros, stored below as 150_000 cents.
  await page.getByLabel('Penale per no-show').fill('1.500,00');
  // The edited fee alone must not enable saving while the status is unknown.
  expect(await button(page, 'Salva pagamenti').isDisabled()).toBe(true);

  answer = { json: { configured: true, enabled: true } };
  await payments.getByRole('button', { name: 'Riprova' }).click();
  await page.getByText('Manca il pagamento online, che è in arrivo.').waitFor();
  await button(page, 'Salva pagamenti').click();
  await page.getByText('Configurazione pagamenti salvata.').waitFor();
  // Compares the whole configuration, so the deposit of 5000 cents, which the test never enters,
  // must survive the save.
  expect(hotelPaymentConfig(venueOf(orvetta.platform, BELVEDERE)).get()).toEqual({
    caparraPerRoomCents: 5000,
    allowOnsitePayment: true,
    noShowFeeCents: 150_000,
  });
});

test('a wrong channel key is refused and never shown, and the right one connects the channel', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/hotel/channels');
  async function connect(key: string): Promise<void> {
    await page.getByLabel('Codice struttura').fill(DEMO_CHANNEL.lcode);
    await page.getByLabel('Chiave del canale').fill(key);
    // The wait starts before the click, so a quick response can't be missed. It also ties the
    // second call to its own save, as the message from the first could still be on the page.
    await Promise.all([page.waitForResponse('**/connection'), button(page, 'Salva collegamento').click()]);
    await see(page, 'Collegamento salvato.');
    await button(page, 'Verifica collegamento').click();
  }

  await connect('chiave-sbagliata');
  await page.getByRole('alert').getByText('Il canale non riconosce').waitFor();
  await page.getByText('Ultimo errore del canale').waitFor();
  expect(await page.getByLabel('Chiave del canale').inputValue()).toBe('');
  // Typed text is a property of the field and not part of the HTML, hence the separate check of
  // the input value above.
  expect(await page.content()).not.toContain('chiave-sbagliata');

  await connect(DEMO_CHANNEL.key);
  await page.getByLabel('Camera del canale per Singola').selectOption({ label: 'Single Garden · 1 posti' });
  // A room type that a colleague has mapped in the meantime stays on sale.
  const hotel = venueOf(orvetta.platform, BELVEDERE);
  const roomTypeId = roomTypesOf(hotel).at(-1)?.id ?? 0;
  // Written directly, so the open page doesn't know of it. Its save must add to this mapping,
  // which gives 2 of the 4 room types.
  channelLink(hotel).change({ mappings: [{ roomTypeId, remoteRoomId: '9', remoteRoomName: 'Suite' }] });
  await button(page, 'Salva accostamenti').click();
  await page.getByText('2 su 4').waitFor();
  await button(page, 'Accendi il canale').click();
  await button(page, 'Risincronizza tutto').click();
  await page.getByText('Disponibilità rimessa in coda per 2 tipologie.').waitFor();
});

test('the national code is shown as the server stores it, and can be removed', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/profile');
  const field = page.getByLabel('CIN della struttura');
  // Spaces, hyphen and lower case all differ from the stored form, which the field has to take
  // over after saving.
  await field.fill(' it-103064 b4xyz ');
  await button(page, 'Salva CIN').click();
  await page.getByText('CIN salvato').waitFor();
  await expect.poll(() => field.inputValue()).toBe('IT103064B4XYZ');
  await field.fill('');
  await field.press('Enter');
  await page.getByText('CIN tolto dalle tue pagine.').waitFor();
});
