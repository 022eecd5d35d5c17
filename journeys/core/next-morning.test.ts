/*
 * Leaves five pages open in the evening, moves the time on by a day and checks what each of them
 * shows the next morning. There are two kinds of clock, the platform's and the one installed in
 * each page, and they have to move by the same amount. The values from the evening are read first,
 * because they can't be had once the clocks have moved.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { DAY } from '../../platform/kit/clock';
import { formatStayDate } from '../../src/reservations/booking/bookingDays';
import { DESK, PHONE } from '../support/orvetta';
import { press } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta({ hour: 18 });

/** Opens a page whose clock can be moved together with the platform's. */
async function open(path: string, email?: string): Promise<Page> {
  // The icon has the app's origin but runs none of its scripts, so the clock is in place before
  // the app first asks for the time.
  const page = await (email ? orvetta.openAs(email, '/icon.svg', DESK) : orvetta.open('/icon.svg', PHONE));
  await page.clock.install({ time: orvetta.platform.clock.now() });
  await page.goto(orvetta.origin + path);
  return page;
}

test('pages left open overnight show the new day, but a booking keeps its date', async () => {
  const { clock } = orvetta.platform;
  // Taken now, because today() gives the next day by the time this is compared.
  const booked = formatStayDate(clock.today());

  const takeaway = await open('/osteria-del-porto/ordina-asporto');
  await takeaway.getByRole('article', { name: 'Patatine fritte' }).waitFor();
  const reception = await open('/admin', 'titolare@belvedere.example');
  const arrivals = reception.getByRole('link', { name: 'Arrivi di oggi' });
  await arrivals.getByText('2', { exact: true }).waitFor();
  const visits = reception.getByRole('paragraph').filter({ hasText: 'Visite al sito' });
  const visitsLastNight = await visits.innerText();
  const taxes = await open('/admin/hotel/fiscal', 'titolare@belvedere.example');
  await taxes.getByText('notti locate').first().waitFor();
  const overdue = taxes.getByText('con la partenza già passata');
  // None may be overdue in the evening, or the text found in the morning would prove nothing.
  expect(await overdue.count()).toBe(0);
  const orders = await open('/admin/orders', 'titolare@osteria.example');
  const order = orders.getByRole('article', { name: /^Ordine #/ }).first();
  await order.waitFor();
  const beach = await open('/cliente/prenota/lido-smeraldo?m=mare');
  await press(beach, 'Mostra disponibilità');
  await beach.getByRole('button', { name: 'Ombrellone 20 —' }).click();
  await beach.getByLabel('Nome e cognome').fill('Ada');
  await beach.getByLabel('Telefono').fill('333 1234567');
  await beach.getByLabel('Email').fill('ospite@posta.example');
  await press(beach, 'Prenota ombrellone 20');
  await beach.getByText('Richiesta inviata!').waitFor();

  // The platform goes first, so that requests sent by the pages' timers during the jump are
  // already answered for the new day.
  clock.advance(DAY);
  await Promise.all([takeaway, reception, taxes, orders, beach].map((page) => page.clock.fastForward(DAY)));
  await takeaway.getByText("Il menu d'asporto di oggi non è ancora stato pubblicato.").waitFor();
  await arrivals.getByText('0', { exact: true }).waitFor();
  await expect.poll(() => visits.innerText()).not.toBe(visitsLastNight);
  await overdue.waitFor();
  // An order from the day before carries its date as well as its time, as in "04/09 19:30".
  await order.getByText(/\d\d\/\d\d \d\d:\d\d/).waitFor();
  expect(await beach.getByRole('main').innerText()).toContain(`Ombrellone 20 · il ${booked} (1 giorno)`);
});
