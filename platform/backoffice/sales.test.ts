/*
 * Checks the sales figures of the dashboard against orders, payments and hotel stays that the
 * tests prepare directly in the tables of three demo venues. `figures` signs in as a venue's owner
 * and collects four reports for the same period, so that a test can compare them with each other.
 * All tests share one running demo, and what one changes stays for the next.
 */
import { expect, it } from 'vitest';
import type { DashboardStats } from '../../src/admin/dashboard/dashboardModel';
import type { MenuMatrixRow } from '../../src/backoffice/statistics/menuMatrix';
import type { DashboardAnalytics, EconomicsEstimate } from '../../src/backoffice/statistics/statisticsModel';
import { addDays } from '../../src/core/text/period';
import { sumAmountCents } from '../../src/hotel/charges/chargesModel';
import { beachOrders } from '../beach/beach';
import { openPayment, payments } from '../cassa/payments';
import { checkOut } from '../hotel/stayLife';
import { hotelCharges, hotelStays } from '../hotel/stayRecords';
import { dishes } from '../menu/catalogue';
import { askAdvance } from '../reservations/advancePayments';
import { advances } from '../reservations/advances';
import { toOrderItems } from '../service/orderLines';
import { placeOrder } from '../service/orders';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls } from '../testing/staffCalls';
import { venueOf } from '../venue/staff';
import { replaceComponents } from './billsOfMaterials';
import { stockItems } from './stock';

const running = await runningDemo();
const { platform } = running;
const today = platform.clock.today();
/**
 * Covers two days, yesterday and today, because both ends belong to the period.
 */
const period = `from=${addDays(today, -1)}&to=${today}`;

async function figures(email: string) {
  const owner = await staffCalls(running, email);
  const read = async <Answer>(name: string) =>
    (await owner<Answer>('GET', `/api/dashboard/${name}?${period}`)).data;
  return {
    ...(await read<DashboardAnalytics>('analytics')),
    matrix: await read<MenuMatrixRow[]>('menu-matrix'),
    economics: await read<EconomicsEstimate>('economics'),
    ofToday: await read<DashboardStats>('stats'),
  };
}

it('orders from umbrellas count as sales, unless they were cancelled', async () => {
  const lido = venueOf(platform, 3);
  const [first, ...others] = beachOrders(lido).all();
  // The cancelled order has to disappear from every figure below, so the expected revenue is
  // summed from the others alone.
  beachOrders(lido).change(first!.id, { status: 'ANNULLATO' });
  const createdAt = platform.clock.now().toISOString();
  // Delivery makes this order count as paid, and the new time puts it on today, so that today's
  // revenue can equal the collected revenue. The other remaining order stays pending.
  beachOrders(lido).change(others[0]!.id, { status: 'CONSEGNATO', createdAt });
  const revenue = others.reduce((sum, { totalCents }) => sum + totalCents, 0) / 100;

  const { id, price } = dishes(lido).find(({ name }) => name === 'Mojito')!;
  // The price goes up after the orders were sent. The sales of the dish must still be 2 times the
  // old price, which shows that they use the price kept with the order and not the menu's.
  dishes(lido).change(id, { price: price + 5 });

  const { summary, topDishes, matrix, economics, ofToday } = await figures('titolare@lido.example');
  expect(summary).toMatchObject({ orderCount: 2, revenue, pendingOrderCount: 1 });
  expect(topDishes.find(({ dishId }) => dishId === id)).toMatchObject({
    quantitySold: 2,
    revenue: 2 * price,
  });
  // A dish without sales keeps its row in the matrix, with 0 sold; a missing row would give
  // undefined and fail here.
  expect(matrix.find(({ dishName }) => dishName === 'Macedonia')?.quantitySold).toBe(0);
  expect(economics.revenueGross).toBe(revenue);
  expect(summary.collectedRevenue).toBe(others[0]!.totalCents / 100);
  expect(ofToday.todayRevenue).toBe(summary.collectedRevenue);
  // The amounts per VAT rate may differ slightly from the total, so one decimal digit is compared,
  // which allows a difference below 0.05.
  expect(economics.salesByRate.reduce((sum, { gross }) => sum + gross, 0)).toBeCloseTo(revenue, 1);
});

it("today's income includes what hotel guests pay at check-out, without their online payments", async () => {
  const hotel = venueOf(platform, 2);
  const takings = async () => (await figures('titolare@belvedere.example')).ofToday.todayRevenue;
  const before = await takings();
  const guest = hotelStays(hotel).find(({ status }) => status === 'CHECKED_IN')!;
  const bill = sumAmountCents(hotelCharges(hotel).where(({ stayId }) => stayId === guest.id));
  // Leaves exactly 4,000 cents to pay, whatever the bill comes to. Income must therefore rise by
  // 40 euros at check-out, and not by the whole bill.
  hotelStays(hotel).change(guest.id, { paidAmountCents: bill - 4_000 });
  checkOut(platform, hotel, hotelStays(hotel).get(guest.id));
  expect(await takings()).toBeCloseTo(before + 40);
});

it('card payments in the sales statistics exclude rooms and refunds', async () => {
  const hotel = venueOf(platform, 2);
  const [dish] = dishes(hotel).all();
  const order = placeOrder(platform, hotel, {
    orderType: 'TABLE',
    tableNumber: 1,
    chargesCents: 0,
    items: toOrderItems(hotel, [{ dishId: dish!.id, quantity: 1 }]),
  });
  const pay = (orderIds: number[], totalCents: number) =>
    openPayment(platform, hotel, {
      paymentMethod: 'STRIPE',
      status: 'PAID',
      settledAt: platform.clock.now().toISOString(),
      orderIds,
      totalCents,
    });
  // Of the three card payments made here, only this one may count. The order's total is in euros
  // and the payment's in cents.
  pay([order.id], order.total * 100);
  const room = askAdvance(hotel, {
    kind: 'HOTEL',
    bookingId: 1,
    dueCents: 50_000,
    caparraCents: 0,
    customerEmail: null,
  });
  // The payment has no orders, and the advance that points to it is what marks it as money for a
  // room.
  advances(hotel).change(room.id, { paymentId: pay([], 50_000).id });
  payments(hotel).change(pay([], 700).id, { status: 'REFUNDED' });

  const { summary } = await figures('titolare@belvedere.example');
  // Revenue equals this one order, so the test relies on the demo hotel having no other orders
  // yesterday or today.
  expect(summary).toMatchObject({
    revenue: order.total,
    stripeOrderCount: 1,
    stripeGrossRevenue: order.total,
  });
});

it('a dish has no margin if the cost of an ingredient is missing', async () => {
  const osteria = venueOf(platform, 1);
  const dish = dishes(osteria).find(({ name }) => name === 'Risotto al limone')!;
  const marginOf = async () =>
    (await figures('titolare@osteria.example')).matrix.find(({ dishId }) => dishId === dish.id)?.margin;
  const idOf = (article: string) => stockItems(osteria).find(({ name }) => name === article)!.id;
  const use = (...articles: string[]) =>
    replaceComponents(
      osteria,
      dish.id,
      articles.map((name) => ({ inventoryItemId: idOf(name), qtyPerPortion: 0.1, auto86: false })),
    );
  use('Riso Carnaroli');
  expect(await marginOf()).toBeGreaterThan(0);
  // The list replaces the earlier one, so the rice is named again. The second article has no cost
  // in the demo data, and the margin has to be null rather than one based on the rice alone, which
  // would look too high.
  use('Riso Carnaroli', 'Detersivo piatti');
  expect(await marginOf()).toBeNull();
});
