/*
 * Drives the cash desk and payment set-up pages in a browser as the owners of three venues, and
 * compares what the pages show with what the platform's stores hold. Each test works on a venue of
 * its own: the first goes through the whole set-up, the second follows a deposit while receipts
 * change, the third edits a finished set-up on a phone. Some steps change a store behind the
 * page's back or break a request, to see that the page neither loses nor overwrites saved data.
 */
import { expect, test } from 'vitest';
import { beachBookingConfig } from '../../platform/beach/bookingConfig';
import { hotelPaymentConfig } from '../../platform/hotel/settings';
import { reservationConfig } from '../../platform/reservations/reservationConfig';
import { venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { PHONE } from '../support/orvetta';
import { withoutSideReads } from '../support/sideReads';
import { pressLike, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const [OSTERIA, HOTEL, LIDO] = [1, 2, 3];
/**
 * Reads the platform when called, so it runs inside a test and not while the file loads.
 */
const venue = (id: number) => venueOf(orvetta.platform, id);
const record = (id: number) => restaurants(orvetta.platform).get(id);

test('a new venue sets its cover charge, and completes the payment set-up once the platform allows it', async () => {
  withoutSideReads(orvetta, 404);
  const page = await orvetta.openAs('titolare@lido.example', '/admin/cassa/setup');
  await page.getByLabel('Coperto per persona').fill('-2');
  await pressLike(page, 'Salva coperto');
  await see(page, 'Il minimo è 0.');
  // The comma is a decimal sign: 2,5 euros must be stored as 250 cents, as the record shows
  // further down.
  await page.getByLabel('Coperto per persona').fill('2,5');
  await pressLike(page, 'Salva coperto');
  await see(page, 'Coperto salvato.');

  restaurants(orvetta.platform).change(LIDO, { platformPaymentsEnabled: true, platformFiscalEnabled: true });
  await page.reload();
  await pressLike(page, 'Inizia la configurazione');
  await page.getByLabel('Abilita il pulsante').check();
  await page.getByLabel('Il cliente si reca in cassa').check();
  // The planned error must hit one save and no more: the first press reports it, and the second
  // gets through with nothing reset in between.
  orvetta.platform.disturbances.plan('PUT', /cassa\/settings/, { status: 500 });
  await pressLike(page, 'Avanti');
  await see(page, 'Non è stato possibile salvare.');
  await pressLike(page, 'Avanti');
  await page.getByLabel('Abilita fattura elettronica').click();
  await see(page, 'Fattura elettronica abilitata.');
  await page.getByRole('switch', { name: 'Abilita fattura elettronica', checked: true }).waitFor();
  await page.getByLabel('Partita IVA').fill(' 01234567897 ');
  await page.getByLabel("Ho conferito l'incarico").check();
  await pressLike(page, 'Attiva scontrino elettronico');
  await see(page, "In attesa dell'incarico / attivazione");
  // The cover charge is compared again here because saving the payment mode must not undo it.
  expect(record(LIDO)).toMatchObject({
    tablePaymentMode: 'CASHIER_ONLY',
    copertoCents: 250,
    fiscalEnabled: true,
  });

  // After a reload the number can't come from the form. It has to come from what was saved,
  // without the spaces typed around it.
  await page.reload();
  await see(page, 'P.IVA 01234567897');
  await pressLike(page, 'Avanti');
  await page.getByLabel('Sì, voglio accettare carte').check();
  await pressLike(page, 'Connetti il tuo account Stripe');
  await pressLike(page, 'Torna senza completare');
  await see(page, 'Connessione non completata.');
  await pressLike(page, 'Connetti il tuo account Stripe');
  await pressLike(page, 'Completa il collegamento');
  await see(page, 'Account Stripe connesso con successo!');

  orvetta.platform.disturbances.plan('PUT', /payments-enabled/, { status: 500 });
  await page.getByLabel('Abilita pagamenti con carta').click();
  await see(page, 'Errore durante il salvataggio.');
  // This matches the switch only while it is off, so the click waits until the failed change has
  // been taken back. A plain click could come too early and turn the wrong state around.
  await page.getByRole('switch', { name: 'Abilita pagamenti con carta', checked: false }).click();
  await page.getByLabel('Caparra per ombrellone').fill('5');
  await see(page, '5,00 € × 2 ombrelloni × 3 giorni = 30,00 €');
  await page.getByLabel('Consenti il pagamento anticipato').check();
  // A word is no amount, so this press must not leave the step: the field has to be there still to
  // be cleared. Then "15 €", typed key by key, is accepted and ends up as 1500 cents.
  await page.getByLabel('Caparra per coperto').fill('quindici');
  await pressLike(page, 'Avanti');
  await page.getByLabel('Caparra per coperto').clear();
  await page.getByLabel('Caparra per coperto').pressSequentially('15 €');
  await pressLike(page, 'Avanti');
  await see(page, 'Paga con carta');
  expect(page.url()).not.toContain('stripe_return');
  await pressLike(page, 'Salva e termina');
  await see(page, 'Attivo — Cliente si reca in cassa');
  expect(beachBookingConfig(venue(LIDO)).get().caparraPerUmbrellaDayCents).toBe(500);
  expect(reservationConfig(venue(LIDO)).get().prepayDepositPerGuestCents).toBe(1500);
});

test('a deposit is kept while the receipt status is unknown, and removed once receipts are switched off', async () => {
  const config = hotelPaymentConfig(venue(HOTEL));
  // Keeps the full stored settings, so that the later comparison notices a change in any field.
  const stored = config.change({
    caparraPerRoomCents: 5000,
    allowOnsitePayment: false,
    noShowFeeCents: 2000,
  });
  const page = await orvetta.openAs('titolare@belvedere.example', '/admin/cassa/setup?step=4');
  await page.getByLabel('Caparra per camera').waitFor();
  // With this read cut off, the page can't tell whether receipts are on, and must not drop the
  // 5000 cents on a guess.
  await page.route('**/credentials/status', (route) => route.abort());
  await pressLike(page, 'Avanti');
  await see(page, 'Ecco cosa vedrà il cliente');
  expect(config.get()).toEqual(stored);

  await page.unrouteAll();
  await pressLike(page, 'Indietro');
  await pressLike(page, 'Indietro');
  await page.getByLabel('Emissione scontrino abilitata').click();
  await see(page, 'Non viene emesso nessuno scontrino');
  await pressLike(page, 'Avanti');
  await see(page, 'Per incassare una caparra serve anche');
  await pressLike(page, 'Avanti');
  await see(page, 'Ecco cosa vedrà il cliente');
  // Without receipts the deposit goes from 5000 to 0 and payment on site is allowed again, while
  // the no-show fee keeps its 2000.
  expect(config.get()).toEqual({ caparraPerRoomCents: 0, allowOnsitePayment: true, noShowFeeCents: 2000 });

  await pressLike(page, 'Indietro');
  await pressLike(page, 'Indietro');
  // The server handles the request, but the browser sees a failure. The page must still end up
  // showing receipts as off.
  await page.route('**/fiscal/credentials', (route) => route.fetch().then(() => route.abort()));
  await pressLike(page, 'Disattiva scontrino');
  await pressLike(page.getByRole('dialog'), 'Disattiva');
  await page.getByRole('button', { name: 'Attiva scontrino elettronico' }).waitFor();
  await expect.poll(() => page.getByLabel('Partita IVA').inputValue()).not.toBe('');
});

test('on the phone, the owner changes how guests ask for the bill, and reconnects the payment account', async () => {
  const page = await orvetta.openAs('titolare@osteria.example', '/admin/cassa/setup', PHONE);
  await pressLike(page, 'Come si chiede il conto');
  await page.getByLabel('Il cameriere porta il terminale al tavolo').check();
  // The charge changes while the dialog is open. Saving the payment mode must not write back the
  // older charge that the page loaded.
  restaurants(orvetta.platform).change(OSTERIA, { copertoCents: 375 });
  await pressLike(page, 'Salva');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await expect
    .poll(() => record(OSTERIA))
    .toMatchObject({ tablePaymentMode: 'TABLE_ONLY', copertoCents: 375 });

  await pressLike(page, 'Pagamento con carta');
  await pressLike(page, 'Scollega account Stripe');
  // Names match on a part by default, so without `exact` this would also fit the "Scollega account
  // Stripe" button.
  await page.getByRole('button', { name: 'Scollega account', exact: true }).click();
  await pressLike(page, 'Connetti il tuo account Stripe');
  await pressLike(page, 'Completa il collegamento');
  await see(page, 'Collegato, non attivo');
});
