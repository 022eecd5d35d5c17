/*
 * Checks the admin page for a restaurant's reservation settings, where one save covers the booking
 * mode, the deposit and the hero of the public page. The tests change the form in the browser and
 * then compare the stored configuration and the site page, which are separate records. The first
 * test keeps two windows open at once to show that a later save doesn't undo an earlier one from
 * elsewhere.
 */
import { expect, test } from 'vitest';
import { reservationConfig } from '../../platform/reservations/reservationConfig';
import { sitePages } from '../../platform/site/site';
import { venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const osteria = () => venueOf(orvetta.platform, 1);
/**
 * Reads the configuration anew at each call, so it can be passed to expect.poll as it is.
 */
const stored = () => reservationConfig(osteria()).get();
const open = (device?: typeof PHONE) =>
  orvetta.openAs('titolare@osteria.example', '/admin/site/reservations', device);

test('desk and phone each change their part of the booking page, and both changes are kept', async () => {
  // Both windows load before either one saves, so the desk doesn't know about the deposit that the
  // phone stores. A save that sent the whole form would reset it.
  const [desk, phone] = await Promise.all([open(), open(PHONE)]);
  await desk.getByText('AI — hero pagina prenotazioni').click();
  await desk.getByLabel("Messaggio per l'AI").fill('Un tono elegante');
  await desk.getByRole('button', { name: 'Genera bozza hero' }).click();
  await desk.getByText('2 messaggi').waitFor();

  await phone.getByRole('button', { name: 'Pagamento anticipato' }).click();
  await phone.getByLabel('Abilita il pagamento anticipato').check();
  // Typed as "12,5", shown as 12,50 € and stored as 1250 cents. The example on the page multiplies
  // it by four covers, which gives 50,00 €.
  await phone.getByLabel('Caparra per coperto').fill('12,5');
  await phone.getByText('12,50 € × 4 coperti = 50,00 €').waitFor();
  await phone.getByRole('button', { name: 'Salva pagina' }).click();
  await phone.getByText('caparra €12.50/coperto').waitFor();
  await phone.getByRole('dialog').waitFor({ state: 'detached' });

  const save = desk.getByRole('button', { name: 'Salva pagina' }).last();
  await desk.getByRole('heading', { name: 'Modalità di prenotazione' }).click();
  await desk.getByRole('radio', { name: 'WhatsApp' }).check();
  await save.click();
  // WhatsApp without a number can't be saved. The field has to be marked as invalid and also have
  // the focus, so that the user lands on what is missing.
  await desk.getByLabel('Numero WhatsApp').and(desk.locator('[aria-invalid]:focus')).waitFor();
  await desk.getByRole('radio', { name: 'Link personalizzato' }).check();
  await desk.getByLabel('Indirizzo del link').fill('https://prenota.example/osteria');
  await save.click();
  await desk.getByText('nascosta dal sito', { exact: true }).waitFor();
  // A custom link is stored with the mode DISABLED, since the venue's own page is hidden. The 1250
  // cents come from the phone and prove that the desk's save left them alone.
  await expect.poll(stored).toMatchObject({ mode: 'DISABLED', prepayDepositPerGuestCents: 1250 });
  const page = () => sitePages(osteria()).find(({ pageType }) => pageType === 'reservations');
  // The hero drafted at the start is saved along with the settings, but into the site page and not
  // into the configuration.
  await expect.poll(() => page()?.content).toContain('Un tavolo riservato a te');

  await desk.getByRole('radio', { name: 'Pagina di prenotazione' }).check();
  await save.click();
  // Returning to the booking page also has to clear the custom link, or the site's button could
  // still lead there.
  await expect
    .poll(stored, { timeout: 20_000 })
    .toMatchObject({ mode: 'BOOKING_PAGE', bookingCtaHref: null });
});

test('a deposit is kept while the platform has payments disabled, and a hero without a page is not reported as saved', async () => {
  reservationConfig(osteria()).change({ prepayEnabled: true, prepayDepositPerGuestCents: 500 });
  restaurants(orvetta.platform).change(1, { platformPaymentsEnabled: false });
  // Without this page there is nowhere to store the hero, so the save can succeed only in part,
  // and the message has to say so.
  sitePages(osteria()).removeWhere(({ pageType }) => pageType === 'reservations');
  const desk = await open();
  await desk.getByText('Manca il pagamento online, che è in arrivo.').waitFor();
  await desk.getByRole('button', { name: 'Salva pagina' }).first().click();
  await desk.getByText("Impostazioni salvate, senza l'hero.").waitFor();
  expect(stored().prepayDepositPerGuestCents).toBe(500);
});
