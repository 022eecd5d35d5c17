/*
 * Checks through the API how movements, orders and switched-off articles affect the stock, the
 * dishes on offer and the consumption report. The tests share one running demo and one signed-in
 * owner, so those that change stock create an article of their own. The small helpers at the top
 * ask the server again on every call, so each check sees the state after the last request.
 */
import { expect, it } from 'vitest';
import type {
  ConsumptionReport,
  DishProducibility,
  InventorySettings,
  StockItem,
} from '../../src/backoffice/inventory/inventoryModel';
import { addDays } from '../../src/core/text/period';
import type { Dish } from '../../src/menu/dishes/dishesModel';
import type { Order } from '../../src/service/orders/ordersModel';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls } from '../testing/staffCalls';

const running = await runningDemo();
const call = await staffCalls(running, 'titolare@osteria.example');

const read = async <Answer>(path: string) => (await call<Answer>('GET', path)).data;
const itemOf = async (id: number) =>
  (await read<StockItem[]>('/api/inventory/items')).find((item) => item.id === id);
const stockOf = async (id: number) => (await itemOf(id))?.quantity;
const move = (id: number, body: object) => call('POST', `/api/inventory/items/${id}/movements`, body);

async function addItem(name: string, initialQuantity: number): Promise<number> {
  // Gives each of these fields an explicit null, so that the body names them all and only the
  // values a test cares about are filled in.
  const nothing = Object.fromEntries(
    'reorderThreshold costPerUnit supplierId areaId shelfLocation shelfRow shelfLevel storageTemperature expiryDate notes'
      .split(' ')
      .map((field) => [field, null]),
  );
  const body = { ...nothing, name, unit: 'KG', purchaseVatRate: '', initialQuantity };
  return (await call<StockItem>('POST', '/api/inventory/items', body)).data.id;
}

it('a count replaces the stock, a delivery adds to it, and a repeated request counts once', async () => {
  const id = await addItem('Ceci', 1.2);
  // Both requests carry the same `clientRequestId`, so the stock becomes 1.2 + 0.3 = 1.5 and not
  // 1.8.
  const delivery = { type: 'CARICO', quantity: 0.3, note: null, clientRequestId: 'a' };
  await move(id, delivery);
  await move(id, delivery);
  expect(await stockOf(id)).toBe(1.5);
  // A count states what is there: the stock becomes 12, not 1.5 + 12 = 13.5.
  await move(id, { type: 'RETTIFICA', quantity: 12, note: null });
  expect(await stockOf(id)).toBe(12);
  expect((await move(id, { type: 'SPRECO', quantity: 0, note: null })).status).toBe(400);
});

it('accepted orders use up the stock until the dish is sold out, and cancelled ones return it', async () => {
  const id = await addItem('Galletto', 2);
  const dish = (await read<Dish[]>('/api/dishes')).find(({ name }) => name === 'Galletto alla brace')!;
  const components = [{ inventoryItemId: id, qtyPerPortion: 0.4, auto86: true }];
  await call('PUT', `/api/inventory/dishes/${dish.id}/components`, { components });

  const order = async (quantity: number) =>
    (await call<Order>('POST', '/api/orders/manual', { tableId: 2, items: [{ dishId: dish.id, quantity }] }))
      .data.id;
  const accept = (orderId: number) => call('PUT', `/api/orders/${orderId}/status`, { status: 'CONFIRMED' });
  const isOffered = async () =>
    (await read<Dish[]>('/api/dishes/available')).some((offered) => offered.id === dish.id);

  const first = await order(3);
  const second = await order(2);
  // Both orders exist but neither is accepted yet, so nothing has been used.
  expect(await stockOf(id)).toBe(2);
  await accept(first);
  // 3 portions of 0.4 leave 2 - 1.2 = 0.8. `toBe` compares exactly and plain floating-point
  // arithmetic gives 0.7999999999999998, so this also checks that the server rounds the stock.
  expect(await stockOf(id)).toBe(0.8);
  expect(await isOffered()).toBe(true);
  await accept(second);
  // The second order takes the remaining 2 × 0.4 = 0.8. Because the component has `auto86`, the
  // dish is then no longer offered.
  expect(await stockOf(id)).toBe(0);
  expect(await isOffered()).toBe(false);
  const rows = await read<DishProducibility[]>('/api/inventory/producibility');
  expect(rows.find(({ dishId }) => dishId === dish.id)).toMatchObject({
    maxPortions: 0,
    limitingItemName: 'Galletto',
    dishAvailable: false,
  });

  // Deleting the accepted order for 3 portions gives back 3 × 0.4 = 1.2.
  await call('DELETE', `/api/orders/${first}`);
  expect(await stockOf(id)).toBe(1.2);

  // From here on orders leave the stock alone, so one more accepted portion keeps it at 1.2
  // instead of 0.8. The setting stays off for the tests below, which use the same demo.
  await call<InventorySettings>('PUT', '/api/inventory/settings', { orderDepletionEnabled: false });
  await call('PUT', `/api/dishes/${dish.id}`, { available: true });
  await accept(await order(1));
  expect(await stockOf(id)).toBe(1.2);
});

it('the waste of an article still counts after it was switched off', async () => {
  const id = await addItem('Rombo', 1);
  // The update sends the whole article back with a cost added, because waste without a cost would
  // have no value to compare. Wasting 0.5 is then worth 5.
  await call('PUT', `/api/inventory/items/${id}`, { ...(await itemOf(id)), costPerUnit: 10 });
  await move(id, { type: 'SPRECO', quantity: 0.5 });
  const today = running.platform.clock.today();
  const waste = async () =>
    (await read<ConsumptionReport>(`/api/inventory/report?from=${today}&to=${today}`)).totalWasteValue;
  // Other waste in the demo may be part of the total, so it is compared with itself before and
  // after.
  const before = await waste();
  await call('DELETE', `/api/inventory/items/${id}`);
  expect(await waste()).toBe(before);
});

it('an article that is switched off does not make dishes unavailable', async () => {
  const id = await addItem('Orata', 1);
  const dish = (await read<Dish[]>('/api/dishes')).find(({ name }) => name === 'Polpo alla griglia')!;
  const components = [{ inventoryItemId: id, qtyPerPortion: 0.4, auto86: true }];
  await call('PUT', `/api/inventory/dishes/${dish.id}/components`, { components });
  await call('DELETE', `/api/inventory/items/${id}`);
  // Counting the article down to 0 would take the dish off the menu if the article were still
  // active.
  await move(id, { type: 'RETTIFICA', quantity: 0 });
  expect((await read<Dish[]>('/api/dishes')).find((now) => now.id === dish.id)?.available).toBe(true);
});

it('days before orders reduced the stock do not make it seem to last longer', async () => {
  const today = running.platform.clock.today();
  // Both ends count, so 30 days start 29 days before today.
  const lasting = async (days: number) =>
    (
      await read<ConsumptionReport>(`/api/inventory/report?from=${addDays(today, 1 - days)}&to=${today}`)
    ).rows.find(({ name }) => name === 'Riso Carnaroli')?.daysRemaining;
  // Without this check, the comparison below would also pass if both reports had no value.
  expect(await lasting(30)).toBeGreaterThan(0);
  // If 12 kg were used in the last 30 days and none before, dividing by 90 days would give 0.13 kg
  // a day instead of 0.4, and a stock of 8 kg would seem to last 60 days instead of 20.
  expect(await lasting(90)).toBe(await lasting(30));
});
