import { readFile } from 'node:fs/promises';
import type { Locator, Page } from 'playwright-core';
import { extractText } from 'unpdf';
import { expect, test } from 'vitest';
import { hotelStays } from '../../platform/hotel/stayRecords';
import { venueOf } from '../../platform/venue/staff';
import { PHONE } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@belvedere.example';

const press = (within: Page | Locator, name: string | RegExp) =>
  within.getByRole('button', { name, exact: true }).click();
const column = (page: Page, name: string) => page.getByRole('region', { name });
const visit = (page: Page, screen: string) => page.goto(`${orvetta.origin}/#/admin/hotel/${screen}`);

async function download(page: Page, button: RegExp): Promise<Buffer> {
  const [file] = await Promise.all([page.waitForEvent('download'), press(page, button)]);
  return readFile(await file.path());
}

test('a guest at the door: bill, receipt and tax file agree', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/hotel/stays');
  await press(page, '+ Nuovo soggiorno');
  await page.getByLabel('Nome ospite').fill('Rita Conti');
  await page.getByRole('dialog').getByLabel('Camera').selectOption({ label: '105 — Doppia vista lago' });
  await page.getByLabel('Adulti').fill('2');
  const [year, month] = (await page.getByLabel('Check-in').inputValue()).split('-');
  await press(page, 'Crea soggiorno');
  await press(column(page, 'Arrivi oggi').getByRole('group', { name: 'Rita Conti' }), 'Check-in');

  const card = column(page, 'In casa').getByRole('group', { name: 'Rita Conti' });
  await press(card, 'Dichiara');
  await card.getByLabel('Residenti nel Comune').fill('1');
  await press(card, 'Salva esenzioni');
  await card.getByText('1 su 2').waitFor();

  await visit(page, 'charges');
  await press(page, /Camera 105/);
  await press(page, '+ Addebito');
  await page.getByLabel('Descrizione').fill('Acqua');
  await page.getByLabel('Importo (€)').fill('3,5');
  await press(page, 'Aggiungi addebito');
  await page.getByRole('row', { name: /Acqua 3,50\s€/ }).waitFor();
  const total = /Da saldare (.+) sul posto/.exec(
    await page.getByRole('button', { name: /Camera 105/ }).innerText(),
  )?.[1];
  const { text } = await extractText(new Uint8Array(await download(page, /Ricevuta PDF/)), {
    mergePages: true,
  });
  expect(text).toContain(`Totale ${total?.replace('\u00a0', ' ')}`);
  expect(text).toContain('(fuori campo IVA) 2,00 €');

  await visit(page, 'stays');
  await press(card, 'Check-out');
  await page.getByText('Check-out effettuato per Rita Conti.').waitFor();
  await visit(page, 'fiscal');
  await page.getByRole('combobox', { name: 'Anno' }).selectOption(String(year));
  await page.getByRole('combobox', { name: 'Mese', exact: true }).selectOption(String(Number(month)));
  expect(String(await download(page, /Scarica CSV/))).toContain('Rita Conti;105;2;1;1;1;1;2,00');
});

test('a bill that could not be read shows no total', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/hotel/charges');
  await page.route(/\/api\/hotel\/charges\/\d+$/, (route) => route.abort());
  await press(page, /Camera 205/);
  await page.getByRole('button', { name: 'Riprova' }).waitFor();
  expect(await page.getByRole('main').innerText()).not.toMatch(/Totale|Nessun addebito|\+ Addebito/);
});

test('a dragged room moves on the other desk, and comes back without a network', async () => {
  const [desk, other] = [
    await orvetta.openAs(OWNER, '/admin/hotel/housekeeping'),
    await orvetta.openAs(OWNER, '/admin/hotel/housekeeping'),
  ];
  const room = (page: Page, state: string) => column(page, state).getByRole('group', { name: 'Camera 202' });
  await room(other, 'Da pulire').waitFor();
  await room(desk, 'Da pulire').getByText('Camera 202').hover();
  await desk.mouse.down();
  const { x = 0, y = 0 } = (await column(desk, 'In pulizia').boundingBox()) ?? {};
  await desk.mouse.move(x + 80, y + 200, { steps: 10 });
  await desk.mouse.up();
  await room(other, 'In pulizia').waitFor();
  await desk.getByText('Camera 202 → In pulizia').waitFor();

  await desk.context().setOffline(true);
  await room(desk, 'In pulizia').getByRole('button').press('Enter');
  await desk.getByText("Errore nell'aggiornamento dello stato").waitFor();
  await room(desk, 'In pulizia').waitFor();
  expect(await room(desk, 'Pulite').count()).toBe(0);
});

test('on the phone one guest leaves a room and the next one enters it', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/hotel/stays', PHONE);
  for (const step of ['Check-out', 'Check-in']) {
    await press(page, 'Camera 204, arriva oggi, Giorgio Sala');
    await press(page, step);
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  }
  await page.getByRole('button', { name: 'Camera 204, in casa, Giorgio Sala' }).waitFor();
  expect(
    hotelStays(venueOf(orvetta.platform, 2)).find(({ guestName }) => guestName === 'Marta Colombo')?.status,
  ).toBe('CHECKED_OUT');
});

test('a line of the bill is deleted after a question', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/hotel/charges');
  await press(page, /Camera 205/);
  await press(page, 'Elimina addebito');
  await press(page.getByRole('dialog'), 'Elimina');
  await page.getByRole('row', { name: /Minibar/ }).waitFor({ state: 'detached' });
  expect(await page.getByRole('button', { name: 'Elimina addebito' }).count()).toBe(0);
});

test('a check-in that worked is not offered again when the board cannot be read after it', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/hotel/stays');
  const card = column(page, 'Arrivi oggi').getByRole('group', { name: 'Claire Dubois' });
  await card.waitFor();
  await page.route('**/api/hotel/stays/board', (route) => route.abort());
  await press(card, 'Check-in');
  await page.getByText('Check-in effettuato per Claire Dubois.').waitFor();
  expect(await card.getByRole('button', { name: 'Check-in' }).count()).toBe(0);
});

test('the yearly report shows the registration number that was given at the gate, and changes it', async () => {
  const page = await orvetta.openAs(OWNER, '/admin/hotel/fiscal');
  const number = page.getByLabel('Numero di registrazione impresa');
  expect(await number.inputValue()).toBe('VB-204518');
  await number.fill('VB-1');
  await number.press('Enter');
  await page.getByText('Dati salvati.').waitFor();
  await page.reload();
  await expect.poll(() => number.inputValue()).toBe('VB-1');
});
