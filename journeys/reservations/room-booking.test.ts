import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { changeFiscalCredentials } from '../../platform/cassa/fiscal';
import { ratePeriods, roomTypes } from '../../platform/hotel/house';
import { hotelStays } from '../../platform/hotel/stayRecords';
import { DAY, inItaly } from '../../platform/kit/clock';
import { venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { formatEuroCents } from '../../src/core/text/money';
import { PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const ROOM = 'Doppia vista lago';

const hotel = () => venueOf(orvetta.platform, 2);
const stayOf = (name: string) => hotelStays(hotel()).find(({ guestName }) => guestName === name);
const roomType = () => roomTypes(hotel()).find(({ name }) => name === ROOM)!;
const inDays = (days: number) => inItaly(new Date(Date.now() + days * DAY)).day;
const press = (page: Page, name: string) => page.getByRole('button', { name }).click();
const open = (query = '') => orvetta.open(`/cliente/prenota/hotel-belvedere?m=dormire${query}`, PHONE);

function collectOnline(isOn: boolean): void {
  restaurants(orvetta.platform).change(2, {
    platformPaymentsEnabled: isOn,
    stripeConnectOnboarded: isOn,
    stripeConnectPaymentsEnabled: isOn,
  });
  changeFiscalCredentials(hotel(), { configured: isOn, enabled: isOn });
}

async function giveName(page: Page, name: string): Promise<void> {
  await page.getByLabel('Nome e cognome').fill(name);
  await page.getByLabel('Email').fill('ospite@posta.example');
  await page.getByLabel('Telefono').fill('333 1234567');
  await press(page, 'Conferma prenotazione');
}

test('three nights with a child across a change of season: the sum on the button is the sum charged', async () => {
  collectOnline(true);
  for (const { id } of ratePeriods(hotel()).all()) ratePeriods(hotel()).remove(id);
  const type = roomTypes(hotel()).change(roomType().id, { nightlyPriceCents: 10_000, capacity: 3 });
  ratePeriods(hotel()).add({
    roomTypeId: type.id,
    name: 'Alta',
    startDate: inDays(32),
    endDate: inDays(40),
    nightlyPriceCents: 15_000,
  });

  const page = await open();
  await page.getByLabel('Check-in').fill(inDays(30));
  await page.getByLabel('Check-out').fill(inDays(33));
  await press(page, 'Aggiungi un ospite: Adulti');
  await press(page, 'Aggiungi un ospite: Bambini');
  await press(page, 'Cerca disponibilità');
  await page.getByRole('article', { name: ROOM }).getByRole('button', { name: 'Seleziona' }).click();
  await page.getByText('350,00 €').waitFor();
  await giveName(page, 'Nora Villa');
  await page.getByText('12,00 € (2 adulti × 3 notti)').waitFor();
  await page.getByText('Tutto ora').click();
  const button = await page.getByRole('button', { name: 'Conferma e paga' }).innerText();
  await press(page, 'Conferma e paga');
  await press(page, 'Paga ora con carta');
  await page.getByRole('button', { name: 'Paga', exact: true }).click();
  await page.getByText('Pagamento ricevuto!').waitFor();

  const stay = stayOf('Nora Villa')!;
  expect(stay).toMatchObject({
    status: 'RESERVED',
    children: 1,
    paidAmountCents: stay.totalAmountCents + 1200,
    tassaSoggiornoIncassataOnlineCents: 1200,
  });
  expect(button).toContain(formatEuroCents(stay.paidAmountCents));
  await press(page, 'Nuova prenotazione');
  await page.getByRole('heading', { name: 'Prenota una camera' }).waitFor();
});

test('a link leads to its room; where nothing can be collected the deposit is not asked, and the hotel calls back', async () => {
  collectOnline(false);
  const page = await open(`&roomTypeId=${roomType().id}&checkin=${inDays(60)}&checkout=${inDays(61)}`);
  await giveName(page, 'Ugo Neri');
  await page.getByText('Prenotazione ricevuta').waitFor();
  expect(stayOf('Ugo Neri')).toMatchObject({
    status: 'PENDING_CONFIRMATION',
    checkinAt: `${inDays(60)}T14:00`,
  });
});

test('a deposit with a tip: half an invoice is not sent, and a payment given up frees the room', async () => {
  collectOnline(true);
  restaurants(orvetta.platform).change(2, { tipsEnabled: true });
  const page = await open(`&checkin=${inDays(70)}&checkout=${inDays(72)}`);
  await press(page, 'Cerca disponibilità');
  const offer = page.getByRole('article', { name: ROOM });
  await offer.getByText('Aria condizionata').waitFor();
  await offer.getByRole('button', { name: 'Seleziona' }).click();
  await giveName(page, 'Ada Riva');
  await page.getByText('10%').click();
  await page.getByText('📄 Fattura').click();
  await press(page, 'Conferma e paga 55,00');
  await page.getByText('Completa i dati della fattura').waitFor();
  expect(stayOf('Ada Riva')).toBeUndefined();

  await page.getByText('🧾 Scontrino').click();
  await press(page, 'Conferma e paga 55,00');
  await press(page, 'Paga ora con carta');
  await page.getByText('Torna indietro senza pagare').click();
  await page.getByText('Pagamento annullato').waitFor();
  expect(stayOf('Ada Riva')?.status).toBe('CANCELLED');
});

test('a return that the server does not know is not called a payment', async () => {
  const page = await open('&hotel_payment=success&session_id=nessuna');
  await page.getByText('Pagamento annullato').waitFor();
  expect(page.url()).not.toContain('hotel_payment');
});
