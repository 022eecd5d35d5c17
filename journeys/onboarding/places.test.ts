/*
 * Drives the onboarding form in a browser as a venue's owner, then reads the platform's stores to
 * check what was really saved. openSetup marks an account's onboarding as unfinished and opens the
 * page, part narrows it to one section of the form, and addRange fills that section's bulk entry.
 * The order of entries matters, because tables, age bands and rooms entered in one section turn up
 * as fields or checkboxes in another. After a save, the tests wait for the next step's heading
 * before they look into the stores.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { beachUmbrellas } from '../../platform/beach/beach';
import { guestAgeBands, hotelRooms, roomTypes } from '../../platform/hotel/house';
import { diningRooms, diningTables } from '../../platform/service/tables';
import { staffCalls } from '../../platform/testing/staffCalls';
import { openingHours } from '../../platform/venue/openingHours';
import { staffAccounts, venueOf } from '../../platform/venue/staff';
import { hostTaxData } from '../../platform/venue/taxData';
import { DESK, PHONE } from '../support/orvetta';
import { field, press, pressFirst, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@lido.example';
const LIDO = 3;
/**
 * A function, so that the platform is looked up when a test runs and not while the module loads.
 */
const lido = () => venueOf(orvetta.platform, LIDO);

/**
 * Labels such as "Capienza" and "Bambini" occur in more than one section, so fields are looked up
 * inside the section with the given heading.
 */
const part = (page: Page, heading: string) =>
  page.locator('.form-section', { has: page.getByRole('heading', { name: heading }) });

async function addRange(within: Locator, from: number, to: number, fields: Record<string, string> = {}) {
  await field(within, 'Da n.').fill(String(from));
  await field(within, 'A n.').fill(String(to));
  for (const [label, value] of Object.entries(fields)) await field(within, label).fill(value);
  await press(within, '+ Aggiungi in massa');
}

async function openSetup(options = DESK, owner = OWNER): Promise<Page> {
  // The account has to exist already: for an unknown email, the destructuring throws before any
  // page is opened.
  const { id } = staffAccounts(orvetta.platform).find(({ email }) => email === owner)!;
  staffAccounts(orvetta.platform).change(id, { onboardingCompleted: false });
  // Give the hotel its tax data, otherwise the app asks for them first.
  hostTaxData(lido()).change({ taxSubjectType: 'PRIVATO', taxCode: 'RSSMRA80A01H501U' });
  return orvetta.openAs(owner, '/admin/onboarding', options);
}

test('invalid opening hours are marked at their shift, and not saved', async () => {
  const page = await openSetup(PHONE);
  const goOn = page.getByRole('button', { name: 'Salva e continua' });
  await page.getByLabel('Hotel, B&B').check();
  await page.getByLabel('Pizzeria, bar').check();
  await press(page, 'Pranzo + Cena');
  // Taken before the first wrong entry, to show afterwards that none of the three reached the
  // store.
  const before = openingHours(lido()).get().days;

  const end = page.getByLabel('Lunedì, fine del turno 1');
  // The second shift starts at 19:00, so 20:00 is a valid time that overlaps it. 02:00 lies before
  // the shift's own start, and 25:00 isn't a time of day at all.
  for (const [typed, message] of [
    ['02:00', "l'orario di fine deve essere successivo"],
    ['20:00', 'Turni sovrapposti per Lunedì.'],
    ['25:00', 'Usa il formato HH:mm'],
  ] as const) {
    await end.fill(typed);
    await end.blur();
    await see(page.locator('.week-schedule'), message);
    expect(await goOn.isDisabled()).toBe(true);
  }
  expect(openingHours(lido()).get().days).toEqual(before);

  // A bare hour is accepted and completed: "15" is stored as "15:00".
  await end.fill('15');
  await end.blur();
  await goOn.click();
  await press(page, 'Sì, ho un hotel');
  await see(page, 'Ristorazione — Tavoli');
  expect(openingHours(lido()).get().days[0]).toMatchObject({
    enabled: true,
    shifts: [{ endTime: '15:00' }, { startTime: '19:00' }],
  });
});

test('a hotel with a restaurant and a beach club is set up once, and shown again as it was entered', async () => {
  const page = await openSetup();
  await see(page, 'Ristorazione — Tavoli');

  // The range is entered backwards on purpose. From 12 to 1 still has to give 12 tables, which the
  // store confirms below.
  await addRange(part(page, 'Ristorazione — Tavoli'), 12, 1, { Capienza: '4' });
  const halls = part(page, 'Ristorazione — Sale');
  for (const name of ['Interna', 'Terrazza']) {
    await press(halls, '+ Aggiungi sala');
    // The new card already has the focus.
    await page.keyboard.type(name);
  }
  // Both halls list table 12, the first match being in "Interna" and the last in "Terrazza".
  // Ticking it in the second hall has to take it away from the first, because a table has a single
  // roomId.
  await halls.getByLabel('12', { exact: true }).first().check();
  await halls.getByLabel('12', { exact: true }).last().check();

  const bands = part(page, "Fasce d'età");
  await press(bands, '+ Aggiungi fascia');
  await field(bands, 'Nome della fascia').fill('Bambini');
  await field(bands, 'Da (anni)').fill('3');
  await field(bands, 'A (anni, compresi)').fill('11');
  await field(bands, 'Come incide sul prezzo').selectOption('PERCENT');
  await field(bands, 'Percentuale (%)').fill('50');

  const types = part(page, 'Tipologie di camera');
  await press(types, '+ Aggiungi tipologia');
  await field(types, 'Nome tipologia').fill('Doppia');
  await field(types, 'Capienza').fill('2');
  // Typed with a decimal comma, stored as 8050 cents, and shown as "80.50" after the reload.
  await field(types, 'Prezzo/notte €').fill('80,50');
  // This field is named after the age band entered above, so the band has to come first. It is
  // saved as a guest limit of 1 that refers to the band's id.
  await field(types, 'Bambini').fill('1');

  const rooms = part(page, '3. Camere');
  // 101 to 104 gives four rooms and 201 to 203 gives three, hence the 7 rooms expected after the
  // reload.
  await addRange(rooms, 101, 104);
  await addRange(rooms, 201, 203);
  await press(rooms, '+ Aggiungi camera');
  // "12B" isn't a plain number, so the form warns that the row won't be saved. The row is then
  // removed, and the 7 rooms from the two ranges remain.
  await page.keyboard.type('12B');
  await see(rooms, 'Righe che non vengono salvate: 12B.');
  await pressFirst(rooms, /^Rimuovi/);

  const floors = part(page, '4. Piani');
  await press(floors, '+ Aggiungi piano');
  await field(floors, 'Piano n.').fill('2');
  // The checkboxes stand for rooms added in the section before, so the ranges have to be entered
  // first.
  for (const number of ['201', '202', '203']) await floors.getByLabel(number, { exact: true }).check();

  const umbrellas = part(page, 'Balneazione — Ombrelloni');
  await addRange(umbrellas, 1, 40, { Lettini: '3', 'Prezzo €': '25' });
  await see(umbrellas, '→ 40 ombrelloni');
  await press(page, 'Continua');
  // The next step's heading shows that the save is over. Without this wait, the stores could be
  // read too early.
  await page.getByRole('heading', { name: 'Menu / Listino' }).waitFor();

  const venue = lido();
  const terrace = diningRooms(venue).find(({ name }) => name === 'Terrazza');
  expect(diningTables(venue).all()).toHaveLength(12);
  expect(diningTables(venue).find(({ tableNumber }) => tableNumber === 12)).toMatchObject({
    capacity: 4,
    roomId: terrace?.id,
  });
  const [band] = guestAgeBands(venue).all();
  expect(roomTypes(venue).all()).toMatchObject([
    { name: 'Doppia', nightlyPriceCents: 8050, guestLimits: [{ bandId: band?.id, maxCount: 1 }] },
  ]);
  expect(hotelRooms(venue).where(({ floor }) => floor === 2)).toHaveLength(3);
  expect(beachUmbrellas(venue).find(({ number }) => number === 40)).toMatchObject({
    lettiniCount: 3,
    priceCents: 2500,
  });

  // Reloading drops what the form held in memory, so the values below come from the saved data.
  // The locators from before can be used again, because Playwright looks up their elements anew at
  // each use.
  await page.reload();
  await page.getByRole('navigation').getByRole('button', { name: 'Strutture' }).click();
  await see(rooms, '→ 7 camere');
  expect(await field(types, 'Prezzo/notte €').inputValue()).toBe('80.50');
  expect(await field(types, 'Bambini').inputValue()).toBe('1');
  expect(await floors.getByLabel('203', { exact: true }).isChecked()).toBe(true);
  expect(await halls.getByLabel('12', { exact: true }).first().isChecked()).toBe(false);
  expect(await halls.getByLabel('12', { exact: true }).last().isChecked()).toBe(true);
  expect(await umbrellas.getByLabel("Numero dell'ombrellone 40").inputValue()).toBe('40');
});

test('renamed room types, age bands and dining rooms keep their other data', async () => {
  const owner = 'titolare@belvedere.example';
  const venue = venueOf(orvetta.platform, 2);
  // A copy, so that the comparisons below use the data from before the save even if the stored
  // objects are changed in place.
  const [first, second] = structuredClone(roomTypes(venue).all());
  const [band] = guestAgeBands(venue).all();
  const hall = diningRooms(venue).all()[0]!;
  // A value other than the name, set here to see whether it survives the renaming.
  diningRooms(venue).change(hall.id, { active: false });
  const call = await staffCalls(orvetta, owner);
  await call('POST', '/api/onboarding/skip-step', { messages: [], currentStep: 'WELCOME' });

  const page = await openSetup(DESK, owner);
  const names = part(page, 'Tipologie di camera').getByLabel('Nome tipologia');
  // The two names are swapped, which is the hardest case: a save that matched room types by name
  // would give each one the other's photos. The checks below look the types up by id, and expect
  // the new name next to the old photos.
  await names.nth(0).fill(second!.name);
  await names.nth(1).fill(first!.name);
  await field(part(page, "Fasce d'età"), 'Nome della fascia').fill('Piccolissimi');
  await field(part(page, 'Ristorazione — Sale'), 'Nome sala').fill('Veranda');
  await press(page, 'Continua');
  await page.getByRole('heading', { name: 'Menu / Listino' }).waitFor();

  expect(diningRooms(venue).get(hall.id)).toMatchObject({ name: 'Veranda', active: false });
  const { photos, amenities } = first!;
  expect(roomTypes(venue).get(first!.id)).toMatchObject({ name: second!.name, photos, amenities });
  expect(roomTypes(venue).get(second!.id)).toMatchObject({ name: first!.name, photos: second!.photos });
  expect(guestAgeBands(venue).get(band!.id).label).toBe('Piccolissimi');
});
