/*
 * Sets up the demo hotel through its own pages: age bands, room types with seasonal prices, and
 * rooms. The tests use the forms at a desk and on a phone, then compare the stored records,
 * reached through `hotel`. Several of them open a form, let somebody else change the same record,
 * and save afterwards; the form must write the fields that were edited and leave the others alone.
 * Since saving closes the dialog, `closed` is the signal that the records may be read.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { guestAgeBands, hotelRooms, ratePeriods, roomTypes } from '../../platform/hotel/house';
import { venueOf } from '../../platform/venue/staff';
import { PHONE } from '../support/orvetta';
import { press } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@belvedere.example';
const ROOMS = '/admin/hotel/rooms';

const hotel = () => venueOf(orvetta.platform, 2);
/**
 * A copy, so that a type read before an edit keeps its old values for the comparison, even if the
 * stored object is changed in place.
 */
const storedType = (name: string) => structuredClone(roomTypes(hotel()).find((type) => type.name === name));
const row = (page: Page, text: string) => page.getByRole('listitem').filter({ hasText: text });
const closed = (page: Page) => page.getByRole('dialog').waitFor({ state: 'detached' });

/**
 * Fills the fields in the order given. The form for a period opens within that of the room type
 * and shares labels with it, such as the price per night; `last` picks the later one.
 */
async function fill(page: Page, fields: Record<string, string>): Promise<void> {
  for (const [label, text] of Object.entries(fields))
    await page.getByLabel(label, { exact: true }).last().fill(text);
}

test('an owner sets up age bands, a room type with seasonal prices, and rooms', async () => {
  // Starts without age bands, so that the three below meet no others and their order is known.
  for (const { id } of guestAgeBands(hotel()).all()) guestAgeBands(hotel()).remove(id);
  const page = await orvetta.openAs(OWNER, ROOMS);

  await press(page, 'Fasce d’età');
  for (const [name, from, to] of [
    ['Piccoli', '0', '2'],
    ['Ragazzi', '3', '11'],
    ['Grandi', '12', ''],
  ] as const) {
    await press(page, '+ Nuova fascia');
    await fill(page, { 'Nome della fascia': name, 'Età minima': from, 'Età massima (compresa)': to });
    // An empty maximum stands for no limit, which the form wants to be confirmed with a box of its
    // own.
    if (!to) await page.getByLabel('Nessuna età massima (adulti)').check();
    await press(page, 'Aggiungi fascia');
    await row(page, name).waitFor();
  }
  // Grandi was added third and moves up to second place.
  await press(page, 'Sposta su la fascia Grandi');
  await page.locator('.record:nth-child(2)', { hasText: 'Grandi (12 anni e oltre)' }).waitFor();

  await press(page, 'Tipologie');
  await press(page, '+ Nuova tipologia');
  // The label with "3-11" is built from the age band created a moment ago, so the form must have
  // picked up the new bands.
  await fill(page, { Nome: 'Mansarda', 'Ragazzi (3-11 anni)': '1' });
  // Wait until "0,00" is selected, which happens a moment after the click, so that typing replaces it.
  const price = page.getByLabel('Prezzo per notte (€)');
  await price.click();
  await expect
    .poll(() => price.evaluate((field: HTMLInputElement) => [field.selectionStart, field.selectionEnd]))
    .toEqual([0, '0,00'.length]);
  // In Italian notation the point groups thousands and the comma marks the cents. The price comes
  // back as "1234,50" when the form is reopened below.
  await page.keyboard.type('1.234,50');
  await press(page, 'Salva');
  await closed(page);
  await press(row(page, 'Mansarda'), 'Modifica');
  // A name left unsaved while periods are added. It is replaced before the room type is saved.
  await fill(page, { Nome: 'Non ancora salvato' });
  await press(page, '+ Aggiungi periodo');
  await fill(page, {
    'Nome del periodo': 'Agosto',
    Dal: '2031-08-01',
    'Prezzo per notte (€)': '200',
    // This is how browsers read "31/08/31".
    'Al (compreso)': '0031-08-31',
  });
  // Enter must add the period and leave the room type's own form open, where the test continues.
  await page.keyboard.press('Enter');
  await press(page, '+ Aggiungi periodo');
  await fill(page, {
    'Nome del periodo': 'Settembre',
    Dal: '2031-08-31',
    'Al (compreso)': '2031-09-07',
    'Prezzo per notte (€)': '150',
  });
  await press(page, 'Aggiungi periodo');
  // The last day belongs to a period, so a start on 31 August collides with Agosto. The message
  // also shows that the year 0031 was taken as 2031.
  await page.getByText('si sovrappone a «Agosto» (01/08/2031 – 31/08/2031)').waitFor();
  await fill(page, { Nome: 'Mansarda', Dal: '2031-09-01' });
  // Settembre was refused and is still open in its form. Saving the room type must store it too,
  // as the check below confirms.
  await press(page, 'Salva');
  await closed(page);
  expect(ratePeriods(hotel()).where(({ name }) => name === 'Settembre')).toHaveLength(1);

  await press(page, 'Camere');
  for (const number of ['4A', '4B', '4C']) {
    await press(page, '+ Nuova camera');
    await fill(page, { 'Numero camera': number });
    await page
      .getByRole('dialog')
      .getByLabel('Tipologia')
      .selectOption(String(storedType('Mansarda')?.id));
    await press(page, 'Salva');
    await closed(page);
  }

  await page.reload();
  // The search ignores case: "4a" finds room 4A and neither 4B nor 4C.
  await page.getByRole('searchbox').fill('4a');
  await page.getByText('1 di 33 camere').waitFor();
  await press(page, 'Stato');
  await page.getByRole('radio', { name: 'Occupata' }).check();
  await press(page, 'Salva');
  await page.getByRole('row', { name: '4A — Mansarda Occupata Pulita' }).waitFor();

  await press(page, 'Tipologie');
  await press(row(page, 'Mansarda'), 'Modifica');
  await page.getByText('al massimo 1').waitFor();
  expect(await page.getByLabel('Prezzo per notte (€)').inputValue()).toBe('1234,50');
  await press(page, 'Elimina il periodo Agosto');
  await press(page.getByRole('dialog', { name: 'Eliminare il periodo «Agosto»' }), 'Elimina');
  await press(page, 'Elimina il periodo Settembre');
  await press(page.getByRole('dialog', { name: 'Eliminare il periodo «Settembre»' }), 'Elimina');
  await page.getByText('Nessun periodo impostato').waitFor();
});

test('a room type edited on the phone and at the desk keeps both changes', async () => {
  const { id = 0, amenities = [] } = storedType('Familiare') ?? {};
  // An extra amenity that neither form touches. It is part of `before`, so losing it in either
  // save would fail the final comparison.
  roomTypes(hotel()).change(id, { amenities: [...amenities, 'CAMINO'] });
  const before = storedType('Familiare');

  const phone = await orvetta.openAs(OWNER, ROOMS, PHONE);
  await press(phone, 'Tipologie');
  await phone.getByRole('button', { name: 'Familiare' }).click();
  // Left unsaved while the desk edits the same type, so the phone's form is out of date when it is
  // saved.
  await fill(phone, { 'Prezzo a notte (€)': '180' });

  const desk = await orvetta.openAs(OWNER, '/admin/hotel/settings');
  await press(row(desk, 'Familiare'), 'Modifica');
  await fill(desk, { 'Prezzo giornaliero (€)': 'novanta', Descrizione: 'Con terrazzo.' });
  await press(desk, 'Salva tipologia');
  await desk.getByText('Il prezzo non è un importo valido').waitFor();
  await fill(desk, { 'Prezzo giornaliero (€)': '90' });
  await press(desk, 'Salva tipologia');
  await desk.getByText('€90,00/giorno').waitFor();

  await press(phone, 'Salva modifiche');
  await closed(phone);
  // Compares the whole record: the nightly price comes from the phone, the daily price and the
  // description from the desk, and the rest is as before. The amounts are in cents, so 180 becomes
  // 18,000.
  expect(storedType('Familiare')).toEqual({
    ...before,
    nightlyPriceCents: 18_000,
    dailyPriceCents: 9000,
    hourlyPriceCents: null,
    description: 'Con terrazzo.',
  });
});

test('on the phone, a room is edited without getting a floor, changes its status, and is deleted', async () => {
  const { id = 0 } = hotelRooms(hotel()).find(({ roomNumber }) => roomNumber === '101') ?? {};
  // A room without a floor. Saving a note must keep it null and not turn the empty field into
  // floor 0.
  hotelRooms(hotel()).change(id, { floor: null });
  const phone = await orvetta.openAs(OWNER, ROOMS, PHONE);

  await press(phone, 'Camera 101, libera');
  await fill(phone, { 'Note (opzionale)': 'Cigola la porta' });
  await press(phone, 'Salva modifiche');
  await closed(phone);
  expect(hotelRooms(hotel()).get(id)).toMatchObject({ floor: null, notes: 'Cigola la porta' });

  await press(phone, 'Camera 101, libera');
  // With nothing typed, a press on a status is enough: it closes the dialog, and the card then
  // shows the new state.
  await press(phone, 'fuori servizio');
  await closed(phone);
  await press(phone, 'Camera 101, fuori servizio');
  // A note that is typed before a change of status isn't lost.
  await fill(phone, { 'Note (opzionale)': 'Idraulico fino a giovedì' });
  await press(phone, 'in pulizia');
  // With a note waiting, the dialog stays open and marks the chosen status. The save button then
  // stores both together.
  await phone.getByRole('button', { name: 'in pulizia', exact: true, pressed: true }).waitFor();
  await press(phone, 'Salva modifiche');
  await closed(phone);
  expect(hotelRooms(hotel()).get(id)).toMatchObject({
    status: 'CLEANING',
    notes: 'Idraulico fino a giovedì',
  });

  await press(phone, 'Camera 101, in pulizia');
  await press(phone, 'Elimina camera');
  await press(phone, 'Sì, elimina');
  await closed(phone);
  expect(hotelRooms(hotel()).where((room) => room.id === id)).toEqual([]);
});

test('a new room type whose answer was lost is not created twice', async () => {
  const page = await orvetta.openAs(OWNER, ROOMS);
  await press(page, 'Tipologie');
  await press(page, '+ Nuova tipologia');
  await fill(page, { Nome: 'Dependance' });
  await page.route('**/api/hotel/room-types', async (route) => {
    // Other requests pass, so the app can load the types and find the new one among them after the
    // answer to its POST is lost.
    if (route.request().method() !== 'POST') return route.continue();
    await route.fetch();
    return route.abort();
  });
  await press(page, 'Salva');
  await closed(page);
  expect(roomTypes(hotel()).where(({ name }) => name === 'Dependance')).toHaveLength(1);
});

test('a room, an age band and a season keep what a colleague has changed while they were edited', async () => {
  const { id = 0 } = hotelRooms(hotel()).find(({ roomNumber }) => roomNumber === '102') ?? {};
  const page = await orvetta.openAs(OWNER, ROOMS);
  await press(page.getByRole('row', { name: '102' }), 'Modifica');
  // Changed in the platform while the form is open with the old, outdated note.
  hotelRooms(hotel()).change(id, { notes: 'Perde il rubinetto' });
  // Floors below ground are negative, so the minus sign must be accepted and stored.
  await fill(page, { Piano: '-1' });
  await press(page, 'Salva');
  await closed(page);
  expect(hotelRooms(hotel()).get(id)).toMatchObject({ floor: -1, notes: 'Perde il rubinetto' });

  const band = guestAgeBands(hotel()).find(({ maxAge }) => maxAge === null)!;
  await press(page, 'Fasce d’età');
  await press(page, `Modifica la fascia ${band.label}`);
  // The colleague changes how the band is priced while the open form still shows the old pricing.
  // Saving a new name must not bring that back.
  guestAgeBands(hotel()).change(band.id, { pricingMode: 'FIXED', priceValue: 1250 });
  await fill(page, { 'Nome della fascia': 'Maggiorenni' });
  await press(page, 'Salva fascia');
  await row(page, 'Maggiorenni').waitFor();
  expect(guestAgeBands(hotel()).get(band.id)).toMatchObject({ pricingMode: 'FIXED', priceValue: 1250 });

  const season = ratePeriods(hotel()).find(({ roomTypeId }) => roomTypeId === storedType('Singola')?.id)!;
  await press(page, 'Tipologie');
  await press(row(page, 'Singola'), 'Modifica');
  await press(page, `Modifica il periodo ${season.name}`);
  ratePeriods(hotel()).change(season.id, { nightlyPriceCents: 9900 });
  await fill(page, { 'Nome del periodo': 'Azalee' });
  await press(page, 'Salva periodo');
  // The row combines the new name with the colleague's price: 9900 cents are shown as 99,00.
  await row(page, 'Azalee').getByText('99,00').waitFor();
});
