import type { Page } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { payments } from '../../platform/cassa/payments';
import { SECOND } from '../../platform/kit/clock';
import { venueOf } from '../../platform/venue/staff';
import { restaurants } from '../../platform/venue/venues';
import { PHONE } from '../support/orvetta';
import { pressFirst } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const KIOSK = '/r/osteria-del-porto/kiosk';

beforeAll(() => void restaurants(orvetta.platform).change(1, { kioskEnabled: true }));

async function order(page: Page, email: string, ending = 'Paga'): Promise<void> {
  await page.getByLabel('Email').fill(email);
  await pressFirst(page, 'Inizia a ordinare');
  await pressFirst(page, 'Aggiungi al carrello');
  await page.getByRole('button', { name: 'Vedi il carrello' }).click();
  await pressFirst(page, '💳 Paga con carta');
  await pressFirst(page, ending);
}

const numberOn = async (page: Page) => Number(await page.locator('.kiosk-ticket__number').textContent());

test('three kiosks get a number each, the monitor follows the desk, and a guest who is served is forgotten', async () => {
  const monitor = await orvetta.open(`${KIOSK}/monitor`);
  const desk = await orvetta.openAs('titolare@osteria.example', '/admin/orders?view=kiosk');
  const kiosks = await Promise.all([1, 2, 3].map(() => orvetta.open(KIOSK, PHONE)));
  await monitor.getByText('In attesa del primo ordine').waitFor();
  await Promise.all(kiosks.map((page, index) => order(page, `ospite${index}@posta.example`)));
  const numbers = await Promise.all(kiosks.map(numberOn));
  expect(numbers.toSorted()).toEqual([1, 2, 3]);
  await monitor.getByText('In coda: 3 ordini').waitFor();

  const first = kiosks[numbers.indexOf(1)]!;
  const card = (number: number) => desk.getByRole('article').filter({ hasText: `#${number}` });
  await first.reload();
  await card(1).getByRole('button', { name: 'Consegnato' }).click();
  await monitor.getByText('1', { exact: true }).waitFor();
  await first.getByText('Tocca a te! Mostra questo schermo').waitFor();

  await orvetta.platform.disturbances.cutStreams();
  await card(2).getByRole('button', { name: 'Consegnato' }).click();
  await monitor.getByText('2', { exact: true }).waitFor();
  await first.getByRole('button', { name: 'Inizia a ordinare' }).waitFor();
  await expect.poll(() => first.url()).not.toContain('paid');
  await expect.poll(() => first.evaluate(() => JSON.stringify(sessionStorage))).not.toMatch(/kiosk/);

  expect(await desk.getByRole('button', { name: 'Azzera monitor' }).isDisabled()).toBe(true);
  await card(3).getByRole('button', { name: 'Elimina' }).click();
  await pressFirst(desk, 'Elimina l’ordine');
  await monitor.getByText('In coda: 0 ordini').waitFor();
  expect(payments(venueOf(orvetta.platform, 1)).find(({ notes }) => notes === 'Kiosk #3')?.status).toBe(
    'REFUNDED',
  );

  await pressFirst(desk, '↺ Azzera monitor');
  await pressFirst(desk, 'Azzera');
  await monitor.getByText('In attesa del primo ordine').waitFor();
  await kiosks[numbers.indexOf(2)]!.getByRole('button', { name: 'Inizia a ordinare' }).waitFor();
}, 120_000);

test('nothing is called paid before the server says so', async () => {
  const page = await orvetta.open(`${KIOSK}?paid=1`, PHONE);
  await order(page, 'tardi@posta.example', 'Paga, ma la conferma arriva tardi');
  await page.getByText('Verifica del pagamento in corso…').waitFor();
  orvetta.platform.clock.advance(30 * SECOND);
  await page.getByText('Pagamento confermato!').waitFor();
  expect(await numberOn(page)).toBeGreaterThan(0);
});
