/*
 * Plays the takeaway flow against one running demo, calling the public endpoints as a guest and
 * the staff endpoints as the owner. The tests share the venue, the clock and the stored data, so
 * their order matters: the first sets the opening hours and places Giulia's order, the second
 * expects to find that order after midnight, and the third relies on the same shift ending at
 * 19:30. The last one calls the VAT function directly.
 */
import { beforeAll, expect, it } from 'vitest';
import type { PaymentRequest } from '../../src/cassa/cassaModel';
import { readGuestMenu } from '../../src/ordering/guestMenu';
import type { TakeawayInfo, TakeawaySlot } from '../../src/ordering/takeaway/takeawayOrderModel';
import type {
  TakeawayDailyMenuState,
  TakeawayOrderRow,
  TakeawaySettings,
} from '../../src/service/takeaway/takeawayModel';
import { WEEK_DAYS } from '../../src/venue/weekSchedule';
import { HOUR } from '../kit/clock';
import { categories } from '../menu/catalogue';
import { addDish } from '../menu/dishes';
import { runningDemo } from '../testing/runningDemo';
import { guestCalls, staffCalls } from '../testing/staffCalls';
import type { Venue } from '../kit/store';
import { venueOf } from '../venue/staff';
import { openingHours } from '../venue/openingHours';
import { restaurants } from '../venue/venues';
import { vatRatesOf } from './vatRates';

const PUBLIC = '/api/public/osteria-del-porto/takeaway';

const running = await runningDemo();
let venue: Venue;
let owner: Awaited<ReturnType<typeof staffCalls>>;
let guest: Awaited<ReturnType<typeof guestCalls>>;

beforeAll(async () => {
  const osteria = restaurants(running.platform).find(({ slug }) => slug === 'osteria-del-porto')!;
  venue = venueOf(running.platform, osteria.id);
  // At 18:02 the 20 minutes of preparation end at 18:22, before the first shift that the tests
  // set, so no pickup time is lost to the clock.
  goTo('18:02');
  owner = await staffCalls(running, 'titolare@osteria.example');
  guest = await guestCalls(running);
});

/** Sets the time of today, going back if necessary: the demo's takeaway list is only valid today. */
const goTo = (time: string) => running.platform.clock.goTo(time);

const slots = async () => (await guest<TakeawaySlot[]>('GET', `${PUBLIC}/slots`)).data;
const info = async () => (await guest<TakeawayInfo>('GET', `${PUBLIC}/info`)).data;

it('an order reaches the staff with its allergies, and a full pickup time is refused', async () => {
  openingHours(venue).change({
    days: WEEK_DAYS.map((dayOfWeek) => ({
      dayOfWeek,
      enabled: true,
      shifts: [{ startTime: '19:00', endTime: '19:30' }],
    })),
  });
  // Without an interval of its own the venue falls back to 15 minutes, which gives 19:00, 19:15
  // and 19:30, since the end of a shift is still a valid pickup time. One order per slot lets the
  // second order meet a full one.
  const capacity = { slotIntervalMinutes: null, maxOrdersPerSlot: 1 };
  const settings = await owner<TakeawaySettings>('PUT', '/api/takeaway/settings', capacity);
  expect(settings.data).toMatchObject({ ...capacity, configurationOk: true });
  const free = await slots();
  expect(free.map(({ time, remaining }) => [time, remaining])).toEqual([
    ['19:00', 1],
    ['19:15', 1],
    ['19:30', 1],
  ]);

  const [category] = readGuestMenu((await guest('GET', `${PUBLIC}/menu`)).data);
  const [dish] = category!.dishes;
  // Both calls ask for the same time, because `free` was read before the first order was placed.
  const order = () =>
    guest<{ id: number; message: string }>('POST', `${PUBLIC}/orders`, {
      customerName: 'Giulia',
      customerAllergens: ['SEDANO', 'LATTE'],
      requestedTime: free[0]?.dateTime,
      items: [{ dishId: dish!.id, quantity: 2 }],
    });
  const { data: placed } = await order();
  expect((await order()).data.message).toContain('SLOT_FULL');
  expect((await slots())[0]).toMatchObject({ full: true, remaining: 0 });

  const { data: rows } = await owner<TakeawayOrderRow[]>('GET', '/api/takeaway/orders');
  expect(rows.find((row) => row.order.id === placed.id)).toMatchObject({
    customerName: 'Giulia',
    order: { customerAllergens: ['SEDANO', 'LATTE'], status: 'PENDING' },
  });
  // The order also shows up at the till as a pending payment, with the customer's name in the
  // notes.
  const { data: bills } = await owner<PaymentRequest[]>('GET', '/api/restaurant/cassa?status=PENDING');
  expect(bills).toContainEqual(
    expect.objectContaining({ orderType: 'TAKEAWAY', notes: 'Giulia', total: dish!.price * 2 }),
  );
});

it('each day starts with an empty list, until the last one is copied, but keeps the orders to be picked up', async () => {
  const readDay = async () => (await owner<TakeawayDailyMenuState>('GET', '/api/takeaway/daily-menu')).data;
  expect(await info()).toMatchObject({ acceptingOrders: true });
  // Moves from 18:02 to 00:02 the next day. The list is stored under the day before and no longer
  // counts, but the order due at 19:00 stays visible, because it is still open and falls within
  // the last six hours.
  running.platform.clock.advance(6 * HOUR);
  owner = await staffCalls(running, 'titolare@osteria.example');
  expect(await info()).toMatchObject({ acceptingOrders: false });
  const { emptyWarning, lastPublishedCount } = await readDay();
  expect([emptyWarning, lastPublishedCount > 0]).toEqual([true, true]);
  const { data: waiting } = await owner<TakeawayOrderRow[]>('GET', '/api/takeaway/orders');
  expect(waiting).toContainEqual(expect.objectContaining({ customerName: 'Giulia' }));
  await owner('POST', '/api/takeaway/daily-menu/copy-last');
  expect(await info()).toMatchObject({ acceptingOrders: true });
});

it('nobody can order after the last shift, because nobody would see the order', async () => {
  goTo('19:31');
  expect(await info()).toMatchObject({
    acceptingOrders: false,
    blockedReason: expect.stringMatching(/^Ora siamo chiusi: apriamo \S+ alle 19:00\.$/),
  });
});

// A drink with its own class takes the rate from the goods table, a class that isn't in the table
// gets 10, and no class gets 22. The rate at the table is checked first: "N2" gives 0 even for
// wine, and a missing rate gives 10 before the class is looked at.
it.each([
  ['10', 'BIBITA_ANALCOLICA', 22],
  ['10', 'BIRRA', 10],
  ['10', null, 22],
  ['N2', 'VINO', 0],
  [null, null, 10],
])('taxes takeaway as goods: %s at the table, class %s', (vatRate, vatClass, rate) => {
  const categoryId = categories(venue).all()[0]!.id;
  const { id: dishId } = addDish(venue, { name: 'Voce', price: 3, categoryId, vatRate, vatClass });
  const items = [{ dishId, dishName: 'Voce', dishPrice: 3, quantity: 1 }];
  expect(vatRatesOf(venue, items, 'TAKEAWAY')).toEqual({ [dishId]: rate });
});
