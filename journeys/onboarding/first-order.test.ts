/*
 * Takes venues through the guided set-up and checks what the platform has stored at the end. The
 * first test signs up a new restaurant, starts on a desktop, continues on a phone and then orders
 * as a guest, so values entered early on, such as table numbers, a price and the PIN, are needed
 * again later. The second test cuts the connection just after the server has completed a step, and
 * checks that repeating the step adds nothing.
 */
import { expect, test } from 'vitest';
import { tablesFor } from '../../platform/reservations/availability';
import { reservationConfig } from '../../platform/reservations/reservationConfig';
import { orders } from '../../platform/service/orders';
import { diningTables } from '../../platform/service/tables';
import { guestCalls } from '../../platform/testing/staffCalls';
import { staffAccounts, venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { addToCart, confirmPin, sendCart } from '../support/guest';
import { PHONE, signIn } from '../support/orvetta';
import { press, pressFirst, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta({ keepWindows: true });
const OWNER = { email: 'ada@faro.example', password: 'vista-mare' };
/**
 * The price of the first dish comes back as the order total: one portion at 14 makes 14.
 */
const MENU = 'Categoria;Piatto;Prezzo\nPrimi;Spaghetti alle vongole;14\nDolci;Tiramisù;6';

/** Signs up a restaurant and confirms its email address. */
async function join(): Promise<void> {
  const call = await guestCalls(orvetta);
  await call('POST', '/api/auth/register', {
    ...OWNER,
    confirmPassword: OWNER.password,
    restaurantName: 'Il Faro',
    slug: 'il-faro',
    vatNumber: '01234567897',
    marketingConsent: false,
    consultantName: '',
    termsAccepted: true,
    privacyAccepted: true,
  });
  // The token exists only in the mail that the registration sends, so the two calls can't change
  // places. It is taken as the text after "token=" in the link.
  const token = orvetta.platform.mail.lastTo(OWNER.email)?.link?.split('token=')[1];
  await call('POST', '/api/auth/verify-email', { token });
}

test('a new restaurant completes the set-up on two devices, and takes its first order', async () => {
  await join();
  const desk = await orvetta.open('/admin/login');
  await signIn(desk, OWNER.email, OWNER.password);
  await see(desk, 'Benvenuto nella configurazione guidata!');
  await desk.getByLabel('Ristorazione').check();
  await desk.getByLabel('Regione').selectOption({ label: 'Emilia-Romagna' });
  await desk.getByLabel(/Cerca comune/).fill('rimin');
  await desk
    .getByRole('option', { name: /^Rimini/ })
    .filter({ visible: true })
    .first()
    .click();
  await desk.getByLabel('CAP').fill('47921');
  await desk.getByLabel('Email attività').fill('ciao@faro.example');
  await press(desk, 'Pranzo + Cena');
  await press(desk, 'Salva e continua');

  await desk.getByRole('heading', { name: 'Strutture' }).waitFor();
  // Tables 1 to 3 with four seats each. The checks at the end build on these numbers: the second
  // table takes the order, and all three can seat four guests.
  await desk.getByLabel('Da n.').fill('1');
  await desk.getByLabel('A n.', { exact: true }).fill('3');
  await desk.getByLabel('Capienza').fill('4');
  // So far the range is only typed, not added. The step must hold the owner back with a hint, or
  // the three tables would be lost without a word.
  await press(desk, 'Continua');
  await see(desk, 'Premi «+ Aggiungi in massa»');
  await press(desk, '+ Aggiungi in massa');
  await press(desk, 'Continua');
  await desk.getByRole('heading', { name: 'Menu / Listino' }).waitFor();
  await desk.close();

  // The desktop page is closed, so the phone has to pick up the menu step from the progress kept
  // on the server.
  const phone = await orvetta.openAs(OWNER.email, '/admin/onboarding', PHONE);
  await phone.getByRole('button', { name: /Importa da CSV o Excel/ }).click();
  const sheet = { name: 'listino.csv', mimeType: 'text/csv', buffer: Buffer.from(MENU) };
  await phone.getByLabel('Trascina qui il file').setInputFiles(sheet);
  await press(phone, 'Importa nel menu');
  await phone.getByRole('heading', { name: 'Tema' }).first().waitFor();
  await press(phone, 'Salva e continua');
  await see(phone, 'Quali pagine del sito vuoi configurare?');
  await press(phone, 'Continua');
  await phone.getByRole('heading', { name: 'Impostazioni' }).waitFor();
  await press(phone, 'Rigenera PIN');
  // This button has the same name as the one that opened the dialog, so the search is limited to
  // the dialog.
  await press(phone.getByRole('dialog'), 'Rigenera PIN');
  // The guest needs this PIN to confirm the order, so it is read before the step is left.
  const pin = await phone.locator('output').innerText();
  await press(phone, 'Salva e continua');
  for (const step of ['Ruoli e staff', 'Pagamenti', 'Kiosk', 'Notifiche', 'Dominio']) {
    // Each heading must appear before the next press, so that one step can't be pressed twice and
    // another missed.
    await phone.getByRole('heading', { name: step, level: 2 }).waitFor();
    if (step === 'Ruoli e staff') await see(phone, 'Invita un collaboratore');
    // Type the number, but don't press the field's own button.
    if (step === 'Notifiche')
      await phone.getByRole('textbox', { name: 'Numero WhatsApp' }).fill('+39 333 7654321');
    await press(phone, 'Continua');
  }
  for (const promise of [/^Ho compreso/, /^So che/, /^Ho visto/]) await phone.getByLabel(promise).check();
  await press(phone, 'Salva e continua');
  await see(phone, 'Configurazione completata!');

  const restaurant = restaurants(orvetta.platform).find(({ slug }) => slug === 'il-faro')!;
  expect(restaurant).toMatchObject({
    name: 'Il Faro',
    businessCategories: ['RISTORAZIONE'],
    postalCode: '47921',
    businessEmail: 'ciao@faro.example',
  });
  expect(staffAccounts(orvetta.platform).find(({ email }) => email === OWNER.email)).toMatchObject({
    onboardingCompleted: true,
  });
  const venue = venueOf(orvetta.platform, restaurant.id);
  // The number was typed with spaces and saved by the step's own button. It is stored without the
  // spaces.
  expect(reservationConfig(venue).get().whatsappNumber).toBe('+393337654321');
  // Index 1 is the second table, number 2 of the range 1 to 3.
  const { tableNumber, qrToken } = diningTables(venue).all()[1]!;
  const guest = await orvetta.open(`/r/il-faro/order?t=${tableNumber}&qr=${qrToken}`, PHONE);
  await addToCart(guest, 'Spaghetti alle vongole');
  await sendCart(guest);
  await confirmPin(guest, pin);
  await see(guest, 'Ordine inviato!');
  // toMatchObject also compares the length of an array, so this allows exactly one order.
  expect(orders(venue).all()).toMatchObject([{ tableNumber: 2, total: 14 }]);
  // The new tables can be booked, too.
  expect(tablesFor(venue, { guests: 4 }, '2099-01-03')).toHaveLength(3);
}, 120_000);

test('a set-up step whose answer was lost can be repeated without creating tables twice', async () => {
  const owner = 'titolare@belvedere.example';
  const account = staffAccounts(orvetta.platform).find(({ email }) => email === owner)!;
  staffAccounts(orvetta.platform).change(account.id, { onboardingCompleted: false });
  const tables = diningTables(venueOf(orvetta.platform, account.venueId));
  const before = tables.all().length;

  const page = await orvetta.openAs(owner, '/admin/onboarding');
  await press(page, 'Salva e continua');
  await page.getByRole('heading', { name: 'Strutture' }).waitFor();
  await page.getByLabel('Da n.').first().fill('901');
  await page.getByLabel('A n.', { exact: true }).first().fill('903');
  await pressFirst(page, '+ Aggiungi in massa');
  // The server completes the step, but from then on no answers arrive.
  let isCut = false;
  await page.route('**/api/**', async (route) => {
    if (route.request().url().includes('complete-structures') && !isCut) {
      // Set before the fetch is awaited, so that other requests arriving in the meantime are cut
      // off as well.
      isCut = true;
      // Sends the request to the server and waits for the answer, which the page never gets. By
      // the time the page sees an error, the tables exist.
      await route.fetch();
    }
    return isCut ? route.abort() : route.continue();
  });
  await press(page, 'Continua');
  await page.getByRole('alert').getByText('La risposta non è arrivata').waitFor();
  // Handlers may still be running for requests that were under way, and their late errors must not
  // fail the test.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  // With the connection back, the page must count the tables from the lost answer: 901 to 903 are
  // three, so 10 tables would now show as 13.
  await see(page, `→ ${before + 3} tavoli`);
  await press(page, 'Continua');
  await page.getByRole('heading', { name: 'Menu / Listino' }).waitFor();
  // Still three more after the second press, so the repeated step found the range and left it
  // alone.
  expect(tables.all()).toHaveLength(before + 3);
});
