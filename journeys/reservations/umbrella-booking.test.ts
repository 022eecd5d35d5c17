/*
 * Books umbrellas on the beach club's guest page in a real browser and compares the result with
 * the reservations that the platform holds. Most steps alternate between the two sides: the page
 * is filled in, then a price, a status or an answer is changed behind its back, and the next press
 * has to cope with that. `fillIn` prepares the platform and the form, and uses `pick` to choose
 * from the map. The last test covers only the date fields, which the hotel page and the beach page
 * both have.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { beachReservations, beachUmbrellas } from '../../platform/beach/beach';
import { beachBookingConfig } from '../../platform/beach/bookingConfig';
import { changeFiscalCredentials } from '../../platform/cassa/fiscal';
import { dayAfter } from '../../platform/hotel/stayRecords';
import { venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { PHONE } from '../support/orvetta';
import { withoutSideReads } from '../support/sideReads';
import { readAndPress } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

/**
 * A function rather than a constant, so that `orvetta.platform` is read at the time of each use.
 */
const lido = () => venueOf(orvetta.platform, 3);
const bookedBy = (name: string) => beachReservations(lido()).where(({ guestName }) => guestName === name);
/**
 * Counts from the platform's clock, not the computer's, so that the dates agree with what the
 * platform takes for today.
 */
const inDays = (days: number) => dayAfter(orvetta.platform.clock.today(), days);
const umbrella = (number: number) => beachUmbrellas(lido()).find((each) => each.number === number)!;

/**
 * The dash after the number matters: names match by substring, so "Ombrellone 2" alone would also
 * find 20 to 29. It also keeps the "Prenota ombrellone …" button out.
 */
async function pick(page: Page, number: number): Promise<void> {
  await page.getByRole('button', { name: 'Mostra disponibilità' }).click();
  await page.getByRole('button', { name: `Ombrellone ${number} —` }).click();
}

async function fillIn(name: string, number: number, window?: Page): Promise<Page> {
  // A fixed price of 20,00 € a day makes the totals in the tests predictable. It has to be set
  // before the page reads the umbrellas.
  beachUmbrellas(lido()).change(umbrella(number).id, { priceCents: 2000 });
  // A caller that has to intercept requests passes its own page, with the routes already in place
  // before the booking page loads.
  const page = window ?? (await orvetta.open('/icon.svg', PHONE));
  await page.goto(`${orvetta.origin}/cliente/prenota/lido-smeraldo?m=mare`);
  // Only the first day is filled in. Unless a test sets the last day too, the booking is for a
  // single day.
  await page.getByLabel('Dal', { exact: true }).fill(inDays(200));
  await pick(page, number);
  await page.getByLabel('Nome e cognome').fill(name);
  await page.getByLabel('Telefono').fill('333 1234567');
  await page.getByLabel('Email').fill('ospite@posta.example');
  return page;
}

test('new dates reset the chosen umbrella, and an umbrella taken in the meantime is refused', async () => {
  const page = await fillIn('Ilaria', 20);
  // This beach club has no restaurant, so the page doesn't offer tables.
  expect(await page.getByText('Ristorante').count()).toBe(0);
  // Exact, because labels otherwise match by substring and without regard to case, so "Al" would
  // find "Dal" as well.
  await page.getByLabel('Al', { exact: true }).fill(inDays(202));
  expect(await page.getByRole('button', { name: /ombrellone/i }).count()).toBe(0);
  await pick(page, 20);
  // Both the first and the last day count: days 200, 201 and 202 are 3 days, and 3 × 20,00 € =
  // 60,00 €.
  await page.getByText('× 3 giorni = 60,00 €').waitFor();

  // The page has already read the map, so it still offers umbrella 20 and learns that it's gone
  // only from the answer to the booking.
  beachUmbrellas(lido()).change(umbrella(20).id, { status: 'PRENOTATO' });
  await page.getByRole('button', { name: 'Prenota ombrellone 20' }).click();
  await page.getByText('è appena stato preso').waitFor();
  await page.getByRole('button', { name: 'Ombrellone 20 — occupato' }).waitFor();
  // Focus has to move to the map, where the guest must choose again.
  await page.locator(':focus', { hasText: 'Mappa ombrelloni' }).waitFor();
  await page.getByRole('button', { name: 'Ombrellone 21 —' }).click();
  await page.getByLabel('Email').fill('ospite@');
  await page.getByRole('button', { name: 'Prenota ombrellone 21' }).click();
  await page.getByText('Inserisci un indirizzo email valido.').waitFor();
  await page.getByLabel('Email').fill('ospite@posta.example');
  await page.getByLabel('Lettini').fill('1');
  // The price doubles after the page has shown the old one. The next press must show 3 × 40,00 € =
  // 120,00 € instead of booking, and only a second press accepts the new total.
  beachUmbrellas(lido()).change(umbrella(21).id, { priceCents: 4000 });
  await page.getByRole('button', { name: 'Prenota ombrellone 21' }).click();
  await page.getByText('× 3 giorni = 120,00 €').waitFor();
  // An empty list covers all the attempts so far: the taken umbrella, the invalid email and the
  // outdated price.
  expect(bookedBy('Ilaria')).toEqual([]);
  await readAndPress(page, 'Prenota ombrellone 21');
  await page.getByText('Richiesta inviata!').waitFor();
  expect(bookedBy('Ilaria')).toMatchObject([{ endDate: inDays(202), lettiniRequested: 1 }]);
});

test("an umbrella can be booked even if the club's terms, today's availability or the payment link are missing", async () => {
  const page = await orvetta.open('/icon.svg', PHONE);
  withoutSideReads(orvetta, 204);
  // Fails only the availability that starts today. The booking starts on day 200, so its own
  // availability still gets through.
  await page.route(`**/beach/availability?start=${inDays(0)}*`, (route) => route.fulfill({ status: 400 }));
  // The made-up answer asks for a payment but has no link to one. The request never reaches the
  // platform, so no reservation for "Sara" is stored there.
  await page.route('**/beach/reservations', (route) =>
    route.fulfill({ json: { id: 7, status: 'PENDING_PAYMENT' } }),
  );
  await fillIn('Sara', 25, page);
  await page.getByRole('button', { name: 'Prenota ombrellone 25' }).click();
  await page.getByText('Impossibile avviare il pagamento').waitFor();
  await page.unroute('**/beach/reservations');
  // `bookedBy` compares whole names, so the new name makes sure that the final check counts the
  // booking of this second attempt.
  await page.getByLabel('Nome e cognome').fill('Sara Riva');
  await page.getByRole('button', { name: 'Prenota ombrellone 25' }).click();
  // The app asks first, because the guest may already have the umbrella.
  await page.getByRole('button', { name: 'Prenota comunque' }).click();
  await page.getByText('Richiesta inviata!').waitFor();
  expect(bookedBy('Sara Riva')).toHaveLength(1);
});

test('a failed checkout can be retried without a second booking, and staff see no deposit from a guest who left', async () => {
  restaurants(orvetta.platform).change(3, {
    platformPaymentsEnabled: true,
    tipsEnabled: true,
    stripeConnectOnboarded: true,
    stripeConnectPaymentsEnabled: true,
  });
  changeFiscalCredentials(lido(), { configured: true, enabled: true });
  // A deposit of 5,00 € for one umbrella on one day, plus the 10% tip on the deposit (0,50 €),
  // gives the 5,50 € on the button. The tip isn't taken from the price of 20,00 €.
  beachBookingConfig(lido()).change({ caparraPerUmbrellaDayCents: 500 });
  const page = await fillIn('Luca', 22);
  await page.getByText('10%').click();
  orvetta.platform.disturbances.plan('POST', /prepay-checkout/, { status: 503 });
  await page.getByRole('button', { name: 'Prenota e paga 5,50 €' }).click();
  await page.getByText('Errore durante la prenotazione. Riprova.').waitFor();
  await page.getByRole('button', { name: 'Prenota e paga 5,50 €' }).click();
  await page.getByText('di cui 0,50 € di mancia').waitFor();
  await page.getByRole('button', { name: 'Paga', exact: true }).click();
  await page.getByText('Prenotazione confermata e pagata!').waitFor();
  // Goes up to the label's parent, so that the amount is looked for beside this label. It is the
  // price less the deposit: 20,00 € − 5,00 € = 15,00 €.
  await page.getByText('Da saldare in spiaggia').locator('xpath=..').getByText('15,00 €').waitFor();
  // The lengths of the arrays must match too, so this also proves that the retry made no second
  // reservation. The tip isn't part of `depositCents`.
  expect(bookedBy('Luca')).toMatchObject([{ status: 'CONFIRMED', depositCents: 500 }]);

  // After the reload no tip is chosen, so the button asks for the bare deposit of 5,00 €. The
  // price of umbrella 23 doesn't matter here.
  await page.reload();
  await pick(page, 23);
  await page.getByRole('button', { name: 'Prenota e paga 5,00 €' }).click();
  await page.getByText('Torna indietro senza pagare').click();
  await page.getByText('Prenota un ombrellone').waitFor();
  const staff = await orvetta.openAs('titolare@lido.example', '/admin/beach/reservations');
  await staff.getByRole('button', { name: /^Rifiutate/ }).click();
  const unpaid = staff.getByRole('article').filter({ hasText: 'Ombrellone 23' });
  // The card must be there first: the missing word proves something only on a card that is shown.
  await unpaid.waitFor();
  expect(await unpaid.innerText()).not.toMatch(/acconto/i);
});

test.each([
  ['hotel-belvedere?m=dormire', 'Check-in', 'Check-out'],
  ['lido-smeraldo?m=mare', 'Dal', 'Al'],
])("at %s, a half-typed first day doesn't move the last one", async (path, from, to) => {
  const page = await orvetta.open(`/cliente/prenota/${path}`, PHONE);
  const first = page.getByLabel(from, { exact: true });
  const last = page.getByLabel(to, { exact: true });
  // Next year, so that the dates lie in the future on whatever day the test runs.
  const year = new Date().getFullYear() + 1;
  await first.fill(`${year}-08-02`);
  await last.fill(`${year}-08-06`);
  // This is what the field contains while "31/07" is typed over "02/08".
  for (const day of ['08-03', '08-31', '07-31']) await first.fill(`${year}-${day}`);
  // On the way, 31 August lies after the last day. A page that pushed the last day along at that
  // moment would have lost 6 August, although the finished entry, 31 July, is before it.
  expect(await last.inputValue()).toBe(`${year}-08-06`);
});
