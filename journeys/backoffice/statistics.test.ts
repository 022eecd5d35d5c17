/*
 * Compares the statistics page with figures worked out by hand from a small set of sales, stock
 * movements and one expense. The records go straight into the platform, dated relative to its
 * clock, and the page is then read through the labels of its figures. The same sales are followed
 * into the CSV export, the AI analysis and a shorter period. Separate tests limit the processor
 * time for a large number of orders and check where staff without access end up.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { expenses } from '../../platform/backoffice/expenses';
import { replaceComponents } from '../../platform/backoffice/billsOfMaterials';
import { moveStock, stockItems } from '../../platform/backoffice/stock';
import { beachOrders } from '../../platform/beach/beach';
import { DAY } from '../../platform/kit/clock';
import { dishes } from '../../platform/menu/catalogue';
import { orders } from '../../platform/service/orders';
import { venueOf } from '../../platform/venue/staff';
import { download, pressLike } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
/** The demo's hotel has no sales yet, so its figures only come from this test. */
const hotel = () => venueOf(orvetta.platform, 2);
const OWNER = 'titolare@belvedere.example';

const ago = (days: number) => new Date(orvetta.platform.clock.now().getTime() - days * DAY).toISOString();

/** Finds the figure below this label. */
const figure = (page: Page, label: string) =>
  page
    .locator('dl > div')
    .filter({ has: page.getByText(label, { exact: true }) })
    .locator('dd');

/** Adds orders with 10% and 22% VAT (one in the previous period), stock movements and an expense. */
function sellTwoDishes(): void {
  // Reuses the first two dishes of the menu, and sets name, price and VAT rate so that the sums
  // don't depend on the demo's data.
  const [first, second] = dishes(hotel()).all();
  if (!first || !second) throw new Error('the hotel has no menu');
  const dish = dishes(hotel()).change(first.id, { name: 'Lasagne', price: 12, vatRate: '10' });
  const wine = dishes(hotel()).change(second.id, { name: 'Calice', price: 6.1, vatRate: '22' });
  const line = ({ id, name, price }: typeof dish, quantity: number) => ({
    dishId: id,
    dishName: name,
    dishPrice: price,
    quantity,
  });
  // The total is in euros but the charges are in cents, and the total already includes them.
  const sell = (days: number, items: ReturnType<typeof line>[], total: number, chargesCents = 0) =>
    orders(hotel()).add({
      items,
      total,
      chargesCents,
      createdAt: ago(days),
      tableNumber: 1,
      orderType: 'TABLE',
      status: 'TABLE_CLEARED',
      paymentStatus: 'PAID',
    });
  // 2 × 12.00 + 6.10 + 5.00 of charges = 35.10 €.
  sell(0, [line(dish, 2), line(wine, 1)], 35.1, 500);
  sell(10, [line(dish, 1)], 12);
  // At 40 days this order falls in the previous period, and gives the percentages something to
  // compare with.
  sell(40, [line(dish, 1)], 12);

  const pasta = stockItems(hotel()).add({
    name: 'Sfoglia',
    unit: 'KG',
    quantity: 0,
    costPerUnit: 2,
    purchaseVatRate: '10',
    active: true,
  } as Parameters<ReturnType<typeof stockItems>['add']>[0]);
  replaceComponents(hotel(), dish.id, [{ inventoryItemId: pasta.id, qtyPerPortion: 0.25, auto86: false }]);
  // Movements carry their own sign. At 2 € per kg, 3 kg sold cost 6.00 € and 0.5 kg wasted cost
  // 1.00 €.
  moveStock(orvetta.platform, hotel(), pasta.id, 'CARICO', 10);
  moveStock(orvetta.platform, hotel(), pasta.id, 'SCARICO_ORDINE', -3);
  moveStock(orvetta.platform, hotel(), pasta.id, 'SPRECO', -0.5);
  expenses(hotel()).add({
    category: 'BOLLETTE',
    description: 'Luce',
    amount: 122,
    vatRate: '22',
    expenseDate: orvetta.platform.clock.today(),
    supplierId: null,
    notes: null,
  });
}

test('sales, margin and VAT of a period are correct to the cent, and the export adds up', async () => {
  sellTwoDishes();
  const page = await orvetta.openAs(OWNER, '/admin/statistics');
  // Revenue is 35.10 + 12.00 = 47.10 €, less 6.00 and 1.00 leaves 40.10, and less 122.00 gives
  // -81.90. Prices include VAT: 36.00 × 10/110 + 6.10 × 22/122 = 4.37, without the charges. The 10
  // kg bought for 20.00 € give 1.82 of credit and the expense 22.00, so the balance is -19.45.
  const figures = {
    'Ordini ricevuti': '2tutti gli ordini del periodo↑ 100% vs periodo prec.',
    Fatturato: '47,10 €valore di tutti gli ordini↑ 293% vs periodo prec.',
    'Scontrino medio': '23,55 €↑ 96% vs periodo prec.',
    'Da incassare': '0,00 €0 ordini non ancora pagati',
    'Costo del venduto (magazzino)': '-6,00 €',
    Sprechi: '-1,00 €',
    'Margine lordo stimato': '40,10 €',
    'Spese generali': '-122,00 €',
    'Margine operativo stimato': '-81,90 €',
    'IVA a debito (vendite)': '4,37 €',
    'IVA a credito (acquisti magazzino)': '1,82 €',
    'IVA a credito (spese)': '22,00 €',
    'Saldo IVA stimato': '-19,45 €',
  };
  for (const [label, value] of Object.entries(figures))
    await expect
      .poll(async () => (await figure(page, label).textContent())?.replaceAll('\u00a0', ' '), {
        message: label,
      })
      .toBe(value);
  await page.getByRole('listitem').filter({ hasText: '1Lasagne3 pz · €36.00' }).waitFor();
  // A portion uses 0.25 kg at 2 €, so 12.00 - 0.50 = 11.50. The text only has to be in the page,
  // not visible.
  await page.getByText('Lasagne: 3 porzioni, margine 11,50').waitFor({ state: 'attached' });

  const { name, bytes } = await download(page, 'Esporta ordini CSV');
  expect(name).toMatch(/^ordini-\d{4}-\d\d-\d\d-\d{4}-\d\d-\d\d\.csv$/);
  const totals = bytes
    .toString()
    .split('\r\n')
    .slice(1)
    .map((row) => Number(row.split(';').at(-1)?.replace(',', '.')));
  // The last column holds the order totals, which add up to the 47.10 € shown above. An empty line
  // at the end of the file would add a 0 here.
  expect(totals).toEqual([35.1, 12]);

  await pressLike(page, 'Analizza con AI');
  await page.getByText('Il piatto più richiesto è Lasagne').waitFor();
  await pressLike(page, 'Oggi');
  await expect.poll(() => figure(page, 'Ordini ricevuti').textContent()).toMatch(/^1/);
  // The analysis describes the period it was made for, so it must go when another one is chosen.
  expect(await page.getByText('Il piatto più richiesto è Lasagne').count()).toBe(0);

  await page.getByRole('link', { name: 'Dashboard', exact: true }).click();
  await page.getByRole('heading', { name: 'Panoramica del locale' }).waitFor();
  // ISO timestamps in UTC sort like dates, so comparing the strings is enough. This removes
  // today's order, and the page must show 0 after the return instead of the 1 it showed before.
  orders(hotel()).removeWhere(({ createdAt }) => createdAt > ago(1));
  await page.getByRole('link', { name: 'Statistiche', exact: true }).first().click();
  await pressLike(page, 'Oggi');
  await expect.poll(() => figure(page, 'Ordini ricevuti').textContent()).toMatch(/^0/);
});

test('the statistics of 60,000 orders take less than two seconds of processor time', async () => {
  const lido = venueOf(orvetta.platform, 3);
  beachOrders(lido).removeWhere(() => true);
  const [dish] = dishes(lido).all();
  // Spreads the orders evenly over 364 days, about 165 a day. At 10 € each they add up to 600,000
  // €.
  for (let index = 0; index < 60_000; index += 1)
    orders(lido).add({
      items: [{ dishId: dish?.id ?? 0, dishName: dish?.name ?? '', dishPrice: 10, quantity: 1 }],
      total: 10,
      createdAt: ago((index * 364) / 60_000),
      tableNumber: 1,
      orderType: 'TABLE',
      status: 'TABLE_CLEARED',
      paymentStatus: 'PAID',
    });
  const page = await orvetta.openAs('titolare@lido.example', '/admin/statistics');
  await page.getByLabel('Dal').waitFor();
  // The first figures must be on the page before the measurement starts, or their cost would count
  // too.
  await expect.poll(() => figure(page, 'Ordini ricevuti').count()).toBe(1);
  const begun = process.cpuUsage();
  await page.getByLabel('Dal').fill(ago(364).slice(0, 10));
  // Up to 100 orders may fall outside the edge of the period, hence the 599 thousands.
  await expect
    .poll(() => figure(page, 'Fatturato').textContent(), { interval: 20 })
    .toMatch(/^(600000|599\d{3}),/);
  // Measure the processor time, because the machine may be busy with other things.
  expect(process.cpuUsage(begun).user / 1000).toBeLessThan(2000);
});

test('staff without access to the statistics are sent to their own first page', async () => {
  const page = await orvetta.openAs('sala@osteria.example', '/admin/statistics');
  // The lookahead accepts an admin page only if its name doesn't start with "statistics".
  await expect.poll(() => page.url()).toMatch(/#\/admin\/(?!statistics)/);
});
