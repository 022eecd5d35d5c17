/*
 * Opens the settings panels as the owner, changes one thing at a time, and compares the page with
 * what the platform has stored. Some tests also open a guest's or a phone's page, to see that a
 * change reaches them or that two devices don't undo each other. Failures are staged in two ways:
 * disturbances.plan makes the server delay or refuse a request, and page.route loses an answer on
 * its way back. Both have to be set before the press that sends the request.
 */
import { expect, test } from 'vitest';
import { demoTableAddress } from '../../platform/service/demo/diningRoom';
import { openingHours } from '../../platform/venue/openingHours';
import { venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { browserSubscriptions } from '../../platform/venue/webPush';
import { addToCart, sendCart } from '../support/guest';
import { PHONE } from '../support/orvetta';
import { openPanel, pressLike } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';
const stored = () => restaurants(orvetta.platform).get(1);
/**
 * The demo address is complete with its origin, which is cut off here because open is given a
 * path.
 */
const openTable = () => orvetta.open(demoTableAddress(orvetta.platform).replace(orvetta.origin, ''), PHONE);

const openSettings = (email = OWNER) => orvetta.openAs(email, '/admin/settings');

test('opening hours are only saved if their shifts are valid, otherwise the invalid field gets the focus', async () => {
  const page = await openSettings('titolare@belvedere.example');
  const hours = await openPanel(page, 'Orari di lavoro');
  const end = hours.getByLabel('Venerdì, fine del turno 2');
  // The shift starts at 19:30, so an end at 02:00 lies before its start and is refused: a shift
  // can't run past midnight.
  await end.fill('02:00');
  await pressLike(hours, 'Salva orari');
  await hours.getByText("Orario non valido per Venerdì: l'orario di fine").waitFor();
  await end.and(page.locator(':focus')).waitFor();
  await end.fill('');
  // Typed key by key, because the field completes the time while somebody types: 2400 becomes
  // 24:00, which is then turned into 23:59.
  await end.pressSequentially('2400');

  // The new shift overlaps the ones that Saturday already has. The save is refused until it is
  // taken away again.
  await pressLike(hours, 'Sabato: + turno');
  await page.getByText('24:00 non esiste — convertito in 23:59').waitFor();
  await pressLike(hours, 'Salva orari');
  await hours.getByText('Turni sovrapposti per Sabato.').waitFor();
  await hours.getByLabel('Sabato, inizio del turno 1').and(page.locator(':focus')).waitFor();
  await pressLike(hours, 'Sabato, togli il turno 3');
  await hours.getByRole('checkbox', { name: 'Lunedì' }).uncheck();
  await pressLike(hours, 'Salva orari');
  await hours.getByText('✓ Salvato con successo').waitFor();

  const { days } = openingHours(venueOf(orvetta.platform, 2)).get();
  // The list starts on Monday, so index 0 is Monday and index 4 is Friday. Unticking a day only
  // disables it: its two shifts are kept for when it opens again.
  expect(days[0]).toMatchObject({ enabled: false, shifts: { length: 2 } });
  expect(days[4]?.shifts).toEqual([
    { startTime: '12:30', endTime: '14:30' },
    { startTime: '19:30', endTime: '23:59' },
  ]);
});

test('a new delivery band changes the fee that guests pay, and disabled takeaway disappears', async () => {
  const panel = await openPanel(await openSettings(), 'Asporto e Delivery');
  await panel.getByRole('checkbox', { name: 'Asporto' }).uncheck();
  await panel.getByRole('checkbox', { name: 'Delivery' }).check();
  // Both bands end at 10 km, so the first save has to be refused. Fees are typed with a point here
  // and are shown with a comma later.
  for (const [place, km, fee] of [
    [1, '10', '5'],
    [2, '10', '2.5'],
  ] as const) {
    // Adds the band that the next two lines fill in. Bands are numbered from 1 in the labels, so
    // the places have to follow the order of the presses.
    await pressLike(panel, '+ Aggiungi fascia');
    await panel.getByLabel(`Fascia ${place}: fino a km`).fill(km);
    await panel.getByLabel(`Fascia ${place}: costo`).fill(fee);
  }
  await pressLike(panel, 'Salva impostazioni');
  await panel.getByText('km crescenti e distinti').waitFor();
  // The comma is a decimal one: this isn't more than a thousand kilometres.
  await panel.getByLabel('Fascia 2: fino a km').fill('1,255');
  await pressLike(panel, 'Salva impostazioni');
  await panel.getByText('Al massimo 1 cifra dopo la virgola.').waitFor();
  await panel.getByLabel('Fascia 2: fino a km').fill('3');
  await panel.getByLabel('Fascia 2: costo').fill('due e mezzo');
  await pressLike(panel, 'Salva impostazioni');
  await panel.getByText('Scrivi un numero.').waitFor();
  // A currency sign and a decimal point are both accepted: '2.5 €' is read as 2.5 and shown as
  // 2,50.
  await panel.getByLabel('Fascia 2: costo').fill('2.5 €');
  await pressLike(panel, 'Salva impostazioni');
  // The saved bands come back sorted by distance: the one up to 3 km was second and is now first,
  // so its fee of 2,50 appears under 'Fascia 1'.
  await expect.poll(() => panel.getByLabel('Fascia 1: costo').inputValue()).toBe('2,50');

  const guest = await openTable();
  await addToCart(guest, 'Insalata di mare');
  await sendCart(guest);
  await guest.getByRole('radio', { name: /domicilio|Consegna|Delivery/ }).check();
  // Counted only after the delivery option has been found and ticked, so the choices are known to
  // be on the screen.
  expect(await guest.getByRole('radio', { name: /asporto/i }).count()).toBe(0);
  // 2 km falls in the band up to 3 km, so the guest pays 2,50 and not the 5 of the band up to 10
  // km.
  await guest.getByLabel(/Distanza/).fill('2');
  await guest.getByRole('dialog').getByText(/2,50/).first().waitFor();
});

test("all you can eat appears on a guest's next visit, and a new price from the phone keeps its limits", async () => {
  const guest = await openTable();
  // The guest's page has to be loaded before the formula is switched on. Otherwise the reload
  // below would not stand for a next visit.
  await guest.getByRole('article').first().waitFor();

  const page = await openSettings();
  const panel = await openPanel(page, 'All You Can Eat (AYCE)');
  await panel.getByLabel('Abilita modalità All You Can Eat').check();
  // A price of zero is refused, and the limit typed along with it stays in the form: it isn't
  // filled in again before the second press.
  await panel.getByLabel('Prezzo fisso a persona').fill('0');
  await panel.getByLabel('Limite globale per voce').fill('3');
  await pressLike(panel, 'Salva configurazione AYCE');
  await panel.getByText('Il prezzo deve essere maggiore di zero').waitFor();
  await panel.getByLabel('Prezzo fisso a persona').fill('25');
  await pressLike(panel, 'Salva configurazione AYCE');
  await panel.getByText('€25.00 a persona').waitFor();
  await (await openPanel(page, 'Analytics AYCE')).getByText('Nessuna sessione AYCE registrata').waitFor();

  // Storage is checked before the guest reloads, so the new visit can't come before the change.
  await expect.poll(stored).toMatchObject({ ayceEnabled: true });
  await guest.reload();
  await guest
    .getByText(/All You Can Eat/i)
    .first()
    .waitFor();

  // Tapping the switch first blurs the price field, so two requests are sent, in this order.
  const phone = await orvetta.openAs(OWNER, '/admin/settings', PHONE);
  const formula = phone.getByRole('switch', { name: 'Attivo' });
  const price = phone.getByLabel('Prezzo a persona');
  // Slows down the first of the two requests, the one with the price. If the page didn't keep
  // their order, the price could arrive after the switch and turn the formula on again.
  orvetta.platform.disturbances.plan('PUT', '/api/restaurant/ayce', { delay: 400 });
  await price.fill('27,5');
  await formula.click();
  await price.waitFor({ state: 'detached' });
  // Switching off also clears the price, so 27.5 doesn't stay behind.
  await expect.poll(stored).toMatchObject({ ayceEnabled: false, aycePrice: null });

  await formula.click();
  await price.fill('12,50');
  await price.blur();
  // The phone only sent a price, read from '12,50' as 12.5. The limit of 3 was set at the desk and
  // must survive.
  await expect.poll(stored).toMatchObject({ ayceEnabled: true, aycePrice: 12.5, ayceDefaultMaxPerTable: 3 });
  // A new price doesn't switch the formula on again after a colleague has switched it off.
  await price.fill('14');
  // Changes storage directly, as a colleague on another device would. The phone still shows the
  // formula as active when it sends the price.
  restaurants(orvetta.platform).change(1, { ayceEnabled: false });
  await price.blur();
  await phone.getByText("qualcuno ha spento l'AYCE").waitFor();
  expect(stored()).toMatchObject({ ayceEnabled: false });
});

test('each small settings panel only saves its own part', async () => {
  const page = await openSettings();
  const notes = await openPanel(page, 'Note anonime dai clienti');
  // The refusal is used up by one request, so the domain and the number can be saved through the
  // working server afterwards.
  orvetta.platform.disturbances.plan('PUT', '/api/restaurant/me', { status: 500 });
  await notes.getByRole('switch').click();
  await page.getByText('Errore nel salvataggio delle note anonime').waitFor();
  // The switch has to go back to its stored position after the refused save, or it would show a
  // change that never happened.
  await expect.poll(() => notes.getByRole('switch').isChecked()).toBe(true);

  const domain = await openPanel(page, 'Dominio personalizzato');
  await domain.getByRole('textbox').fill(' https://WWW.Osteria.example/ ');
  await pressLike(domain, 'Salva dominio');
  await domain.getByText('Salvato ✓').waitFor();
  const whatsApp = await openPanel(page, 'Controllo del locale con WhatsApp');
  // Only the outer spaces are removed; the ones inside the number are kept.
  await whatsApp.getByRole('textbox').fill(' +39 333 1234567 ');
  await pressLike(whatsApp, 'Salva numero');
  await page.getByText('Numero WhatsApp salvato').waitFor();
  expect(stored()).toMatchObject({
    customDomain: 'www.osteria.example',
    ownerWhatsappPhone: '+39 333 1234567',
  });
  await page.reload();
  await pressLike(whatsApp, 'Cancella');
  await pressLike(whatsApp, 'Salva numero');
  // The panel opened by itself because it had a number, and must not close when the number is removed.
  await whatsApp.getByText('Salvato ✓').waitFor();
  // A removed number is stored as an empty string, not as null.
  expect(stored().ownerWhatsappPhone).toBe('');

  const data = await openPanel(page, 'Esporta i miei dati');
  await pressLike(data, 'Richiedi export dati');
  // Waits from before the press, because a download that started earlier would be missed.
  const download = page.waitForEvent('download');
  await pressLike(data, 'Scarica i miei dati');
  expect((await download).suggestedFilename()).toBe('gdpr-export.json');
  // One request for an export is good for one download, so the second press has to be answered
  // with a message.
  await pressLike(data, 'Scarica i miei dati');
  await data.getByText('Hai già scaricato i tuoi dati').waitFor();
});

test('the kiosk can be switched on, and its QR code renewed', async () => {
  restaurants(orvetta.platform).change(1, { kioskEnabled: false });
  const page = await openSettings();
  const kiosk = await openPanel(page, 'Kiosk — Ordini senza tavolo');
  await kiosk.getByRole('switch').click();
  const token = kiosk.getByText('QR kiosk: attivo');
  // The text near the code changes with the token, so comparing it before and after is enough to
  // see the renewal.
  const first = await token.innerText();
  await pressLike(kiosk, 'Rigenera QR kiosk');
  // The question has a button with the same label as the panel, so the press is limited to the
  // dialog.
  await pressLike(page.getByRole('dialog'), 'Rigenera QR kiosk');
  await expect.poll(() => token.innerText()).not.toBe(first);
});

/**
 * Runs inside the page, where page.evaluate sends only its source. It can't use anything from this
 * module, and its replacements are gone after a reload. The variable current plays the browser's
 * single subscription: subscribe sets it, unsubscribe clears it and getSubscription reads it.
 */
function fakePushService(): void {
  let current: object | null = null;
  const subscription = {
    endpoint: 'https://push.example/1',
    // These bytes give '+//+AQ==' in ordinary base64. The URL variant would have '-' and '_'
    // instead, so the assertion on p256dh below can tell the two encodings apart.
    getKey: () => new Uint8Array([251, 255, 254, 1]).buffer,
    unsubscribe: async () => (current = null),
  };
  Notification.requestPermission = async () => 'granted';
  // Set on the prototype, so that the registration's own push manager gets the fake methods as
  // well.
  Object.assign(PushManager.prototype, {
    subscribe: async () => (current = subscription),
    getSubscription: async () => current,
  });
}

test('a push subscription that the server refuses is removed from the browser', async () => {
  const page = await openSettings();
  const panel = await openPanel(page, 'Notifiche push ordini');
  await page.evaluate(fakePushService);
  // Asks the browser and not the server. The two can differ exactly when the server refuses a
  // subscription that the browser has already made.
  const held = () =>
    page.evaluate(
      async () => (await (await navigator.serviceWorker.ready).pushManager.getSubscription()) !== null,
    );

  orvetta.platform.disturbances.plan('POST', '/api/push/subscribe', { status: 500 });
  const refused = page.waitForResponse('**/api/push/subscribe');
  await pressLike(panel, 'Attiva notifiche');
  await refused;
  // Checked only after the refusal has come back. Before the press there was no subscription
  // either, so an earlier check would prove nothing.
  await expect.poll(held).toBe(false);

  // The planned refusal is used up, so the same button now works without a reload.
  await pressLike(panel, 'Attiva notifiche');
  await panel.getByText('✓ Attive').waitFor();
  expect(browserSubscriptions(orvetta.platform).all()).toMatchObject([{ p256dh: '+//+AQ==' }]);
  await pressLike(panel, 'Disattiva notifiche');
  await expect.poll(() => browserSubscriptions(orvetta.platform).all()).toEqual([]);
});

test('on the phone, a failed renewal of the PIN is reported inside the sheet', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/table-pin', PHONE);
  orvetta.platform.disturbances.plan('POST', '/api/restaurant/order-pin/regenerate', { status: 500 });
  await pressLike(page, 'Rigenera PIN');
  await pressLike(page, 'Sì, rigenera');
  await page.getByRole('dialog').getByText('Rigenerazione non riuscita.').waitFor();
  // Pressed in the same sheet, which has to stay open after the failure so that the owner can try
  // again at once.
  await pressLike(page, 'Sì, rigenera');
  await page.getByText(/^\d{6}$/).waitFor();
  await expect.poll(() => page.getByRole('dialog').count()).toBe(0);
});

test('a PIN disappears from the screen after a colleague has renewed it', async () => {
  const [desk, phone] = await Promise.all([
    orvetta.openAs(OWNER, '/admin/table-pin'),
    orvetta.openAs(OWNER, '/admin/table-pin', PHONE),
  ]);
  // The phone renews first and the desk second, so the PIN on the phone is the one that no longer
  // works. The other way round the phone would show the valid one.
  for (const page of [phone, desk]) {
    // Moves the clock on before each renewal, so that the two can be told apart by their time.
    orvetta.platform.clock.advance(2_000);
    await pressLike(page, 'Rigenera PIN');
    await page
      .getByRole('dialog')
      .getByRole('button', { name: /rigenera/i })
      .last()
      .click();
    await page.getByText(/^\d{6}$/).waitFor();
  }
  // Stands for coming back to the page, which makes the phone check whether its PIN is still
  // valid.
  await phone.evaluate(() => window.dispatchEvent(new Event('visibilitychange')));
  await phone.getByText('Il PIN che vedevi qui non vale più.').waitFor();
  expect(await phone.getByText(/^\d{6}$/).count()).toBe(0);
});

test('a switch whose answer is lost shows its real state', async () => {
  const page = await openSettings();
  const notes = await openPanel(page, 'Note anonime dai clienti');
  // Read before the press, so the test works whichever way the switch is set at the start.
  const before = stored().anonymousNotesEnabled;
  // The server carries out the PUT, but its answer is dropped. Other requests go through, so the
  // page can read the real state again.
  await page.route('**/api/restaurant/me', (route) =>
    route.request().method() === 'PUT' ? route.fetch().then(() => route.abort()) : route.continue(),
  );
  await notes.getByRole('switch').click();
  await page.getByText(before ? 'Note anonime disattivate' : 'Note anonime attivate').waitFor();
  // The change did take place, so the switch must show the new position. Going back as after a
  // refused save would be wrong here.
  await expect.poll(() => notes.getByRole('switch').isChecked()).toBe(!before);
});
