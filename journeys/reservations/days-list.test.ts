/*
 * Checks the staff's list of bookings: adding, refusing, cancelling and deleting, and what happens
 * when an answer is lost or the network is away. The tests act in the page and then read the
 * booking back with `bookingOf`, so they see whether the server really stored it.
 */
import { expect, test } from 'vitest';
import { DAY, inItaly } from '../../platform/kit/clock';
import { reservations } from '../../platform/reservations/reservations';
import { venueOf } from '../../platform/venue/staff';
import { PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';

/**
 * Reads the current booking on each call, so it can be polled. The `!` only satisfies the
 * compiler: for an unknown name the result is undefined.
 */
const bookingOf = (name: string) =>
  reservations(venueOf(orvetta.platform, 1)).find(({ guestName }) => guestName === name)!;

test('with a year of old bookings, staff add a booking, are told of a refused change, and delete the booking', async () => {
  // Copying an existing booking fills in all the other fields. The loop then adds 300 copies, with
  // ids from 1001 to 1300.
  const old = { ...bookingOf('Paolo Ferri'), guestName: 'Un anno fa', reservationDate: '2020-01-01' };
  for (let id = 1001; id <= 1300; id += 1) {
    const row = { ...old, id };
    reservations(venueOf(orvetta.platform, 1)).add(row);
  }
  const page = await orvetta.openAs(OWNER, '/admin/reservations');
  await page.getByText('2 prenotazioni in attesa di conferma').waitFor();
  const missing = page.getByRole('listitem').filter({ hasText: 'Paolo Ferri' });
  await missing.getByRole('button', { name: 'Non presentato' }).click();
  await page.getByRole('button', { name: 'Segna come non presentato' }).click();
  await expect.poll(() => bookingOf('Paolo Ferri').status).toBe('NO_SHOW');

  await page.getByRole('button', { name: '+ Nuova prenotazione' }).click();
  await page.getByLabel('Nome di chi prenota').fill('Nadia Riva');
  // Takes the day as it is in Italy, because the computer running the test may already have
  // another date.
  await page.getByLabel('Giorno', { exact: true }).fill(inItaly(new Date(Date.now() - 5 * DAY)).day);
  await page.getByLabel('Ora', { exact: true }).fill('20:15');
  await page.getByRole('button', { name: 'Salva prenotazione' }).click();
  await page.getByText('Questo giorno è già passato.').waitFor();
  await page.getByLabel('Giorno', { exact: true }).fill(inItaly(new Date(Date.now() + 5 * DAY)).day);
  await page.getByLabel('Manda la conferma').check();
  await page.getByRole('button', { name: 'Salva prenotazione' }).click();
  // The form stays open after each refusal and keeps what was typed, so the name and the time
  // aren't entered again.
  await page.getByText("Per mandare la conferma all'ospite serve la sua email.").waitFor();
  await page.getByLabel('Email (facoltativa)').fill('nadia@posta.example');
  await page.getByLabel('Telefono (facoltativo)').fill('333 1234567');
  await page.getByLabel('Note di sala').fill('Allergica alle noci');
  await page.getByRole('button', { name: 'Salva prenotazione' }).click();

  await page.getByText(/Prenotazione registrata per .* alle 20:15/).waitFor();
  const row = page.getByRole('listitem').filter({ hasText: 'Nadia Riva' });
  await row.getByText('Confermata').waitFor();
  await row.getByText('Allergica alle noci').waitFor();
  expect(bookingOf('Nadia Riva').guestPhone).toBe('333 1234567');
  // A guest can't have failed to appear for a booking that is five days ahead.
  expect(await row.getByRole('button', { name: 'Non presentato' }).count()).toBe(0);
  // The page must not draw all 300 old bookings.
  expect(await page.getByText('Un anno fa').count()).toBeLessThan(60);
  expect(orvetta.platform.mail.lastTo('nadia@posta.example')?.text).toContain('20:15');

  // Makes the next change of a status fail, so cancelling is refused with this message. Deleting,
  // below, uses another request and must still work.
  orvetta.platform.disturbances.plan('PUT', /status$/, { status: 409, body: { message: 'Non ora.' } });
  await row.getByRole('button', { name: 'Annulla' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Sì, annulla la prenotazione' }).click();
  await page.getByText('Non ora.').waitFor();
  await row.getByRole('button', { name: 'Elimina' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Elimina' }).click();
  await row.waitFor({ state: 'detached' });
});

test('a booking whose answer was lost is not created twice, even after a visit to another page', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/reservations', PHONE);
  await page.getByRole('button', { name: '+ Nuova prenotazione' }).click();
  await page.getByLabel('Nome di chi prenota').fill('Olga Neri');
  await page.getByLabel('Ora', { exact: true }).fill('12:15');
  // The server saves the booking, but the page doesn't get to know.
  await page.route('**/api/reservations', (route) => route.fetch().then(() => route.abort()));
  await page.getByRole('button', { name: 'Salva prenotazione' }).click();
  await page.getByText('Non sappiamo se la prenotazione è stata salvata').waitFor();
  await page.evaluate(() => (location.hash = '#/admin/orders'));
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // Wait for handlers that are still running, so that none of them acts on a request after the
  // rule is gone.
  await page.unrouteAll({ behavior: 'wait' });
  await page.goBack();
  await page.getByRole('button', { name: '+ Nuova prenotazione' }).click();
  // Neither the name nor the time is typed again: the form must still have them from the first
  // attempt.
  await page.getByLabel('Note di sala').fill('Allergica alle noci');
  await page.getByRole('button', { name: 'Salva prenotazione' }).click();
  // The second attempt is recognised as the same booking, so its new note isn't taken over, and
  // the page has to say so.
  await page.getByText('note sono però quelli del primo tentativo').waitFor();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await expect.poll(() => page.getByRole('article', { name: 'Olga Neri' }).count()).toBe(1);
});

test('"Segna arrivato" pressed offline is sent once the network is back, also from a phone set to New York time', async () => {
  const { id, reservationTime } = bookingOf('Elena Marchetti');
  const page = await orvetta.openAs(OWNER, '/admin/reservations', {
    ...PHONE,
    timezoneId: 'America/New_York',
  });
  const row = page.getByRole('article', { name: 'Elena Marchetti' });
  // The time must appear as it was booked, not shifted to the phone's time zone.
  await row.getByText(reservationTime).waitFor();
  let sent = 0;
  // Counts answers and not requests, so an attempt that fails offline adds nothing.
  page.on('response', (answer) => (sent += Number(answer.url().endsWith(`/${id}/status`))));

  await page.context().setOffline(true);
  await row.getByRole('button', { name: 'Segna arrivato' }).click();
  await row.getByText('In attesa di rete').waitFor();
  // The list already shows the guest as seated while the change is still waiting to be sent.
  await row.getByText('al tavolo').waitFor();
  await page.context().setOffline(false);
  await row.getByText('In attesa di rete').waitFor({ state: 'detached' });
  // Checks both together: the change has arrived, and it was answered exactly once.
  await expect.poll(() => [bookingOf('Elena Marchetti').status, sent]).toEqual(['ARRIVED', 1]);
});
