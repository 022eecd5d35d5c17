/*
 * Tests ordering from end to end on one running demo: guests and staff call the HTTP routes, while
 * menu, tables and settings are prepared directly in the same venue's store. The server is shared
 * by all tests, but each gets a new dish and table, so orders of earlier tests don't get in the
 * way. Helpers build a valid order from these and let a test override single fields. A live event
 * stream stays open while its own group of tests runs.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { runSseStream } from '../../src/core/stream/eventStream';
import type { SseEvent } from '../../src/core/stream/sseParser';
import type { CourseProgress } from '../../src/ordering/table/courseProgressModel';
import type { Order } from '../../src/service/orders/ordersModel';
import type { DiningTable } from '../../src/service/tables/tablesModel';
import { categories } from '../menu/catalogue';
import { runningDemo } from '../testing/runningDemo';
import { DEMO_ORDER_PIN } from './demo/diningRoom';
import { addModifierGroup, addModifierOption, linkDishToGroup } from '../menu/dishModifiers';
import { addDish, changeDish } from '../menu/dishes';
import { guestCalls, staffCalls, staffToken } from '../testing/staffCalls';
import { venueOf } from '../venue/staff';
import { addTables, diningTables } from './tables';
import { restaurants } from '../venue/venues';

const OWNER = 'titolare@osteria.example';
const PUBLIC = '/api/public/osteria-del-porto';

const running = await runningDemo();
const osteria = restaurants(running.platform).find(({ slug }) => slug === 'osteria-del-porto')!;
const venue = venueOf(running.platform, osteria.id);
const staff = await staffCalls(running, OWNER);
const guest = await guestCalls(running);

let pizza: { id: number };
let table: { id: number; tableNumber: number; qrToken: string };
beforeEach(() => {
  const category = categories(venue).add({
    name: 'Pizze',
    active: true,
    backgroundImageUrl: '',
    backgroundColor: '',
    nameTranslations: {},
    kdsStation: 'Cucina calda',
  });
  pizza = addDish(venue, { name: 'Marinara', price: 7.9, categoryId: category.id });
  // The copy keeps the QR token as it was when the table was added. The case with a renewed code
  // depends on it, because it must send the old token.
  table = { ...addTables(venue, [4])[0]! };
});

/**
 * Must be called inside a test, because it reads the dish and table that beforeEach has just made.
 * Fields passed in replace the defaults, so a test names only what it is about. No number of
 * guests is sent, so totals hold no cover charge.
 */
const body = (fields: object = {}) => ({
  tableId: table.tableNumber,
  qrToken: table.qrToken,
  pin: DEMO_ORDER_PIN,
  items: [{ dishId: pizza.id, quantity: 1 }],
  customerNotes: '',
  orderType: 'TABLE',
  deviceToken: 'telefono',
  ...fields,
});
type Answer = { id: number; message: string };
const send = (fields?: object) => guest<Answer>('POST', `${PUBLIC}/orders`, body(fields));
const move = (id: number, status: string) => staff('PUT', `/api/orders/${id}/status`, { status });
/**
 * Without a device the path carries an empty token, which asks about the table as a whole; with
 * one, about that phone's orders.
 */
const progress = async (device = '') => {
  const path = `${PUBLIC}/tables/${table.tableNumber}/course-progress?qr=${table.qrToken}&deviceToken=${device}`;
  const { data } = await guest<CourseProgress>('GET', path);
  return data.courses.map(({ courseNumber, status }) => [courseNumber, status]);
};
const readTable = async () =>
  (await staff<DiningTable[]>('GET', '/api/tables')).data.find(({ id }) => id === table.id);

describe('the order stream', () => {
  // Collects the events of the single stream that all tests in this group share.
  const heard: [string, { id?: number; orderId?: number; status?: string }][] = [];
  const stop = new AbortController();
  let reconnect = () => {};

  // Waits until the stream is open. An order sent earlier could miss it, and the counts below
  // would be wrong.
  beforeAll(async () => {
    const token = staffToken(running, 'cucina@osteria.example');
    await new Promise<void>((opened) => {
      void runSseStream(`${running.origin}/api/orders/stream`, {
        getToken: async () => token,
        refreshAuth: async () => undefined,
        onEvent: ({ event, data }: SseEvent) => heard.push([event, JSON.parse(data)]),
        onOpen: opened,
        signal: stop.signal,
        // Replaces the client's pause before a new attempt with a promise that the test settles.
        // The client therefore stays cut off until reconnect is called, without real waiting.
        sleep: () => new Promise((resolve) => (reconnect = resolve)),
      });
    });
  });
  afterAll(() => stop.abort());
  // Empties the array in place, because the stream's callback goes on adding to this same one.
  beforeEach(() => void heard.splice(0));

  it('reports an order once, even if it was sent twice', async () => {
    const first = await send({ clientRequestId: 'una volta' });
    const again = await send({ clientRequestId: 'una volta' });
    // The repeated request ID brings back the first answer, with the same order ID, instead of a
    // second order.
    expect(again).toEqual(first);
    // Changing the status after both sends gives the test a last event to wait for: a second
    // new-order event would stand before it and break the match.
    await move(first.data.id, 'CONFIRMED');
    await vi.waitFor(() => expect(heard).toHaveLength(2));
    expect(heard).toMatchObject([
      ['new-order', { id: first.data.id, tableNumber: table.tableNumber, status: 'PENDING', total: 7.9 }],
      ['order-updated', { orderId: first.data.id, status: 'CONFIRMED' }],
    ]);
    // The token ties an order to a guest's phone, so staff screens don't receive it.
    expect(heard[0]?.[1]).not.toHaveProperty('deviceToken');
  });

  it('reports missed events after a reconnect', async () => {
    const { data: before } = await send();
    // The first event must have arrived before the cut; otherwise it could be among the missed
    // ones and upset the count.
    await vi.waitFor(() => expect(heard).toHaveLength(1));
    await running.platform.disturbances.cutStreams();
    const { data: missed } = await send();
    await move(before.id, 'READY');
    // Nothing is heard while the stream is cut, so the two events below can only come from the
    // reconnect.
    expect(heard).toHaveLength(1);

    reconnect();
    await vi.waitFor(() => expect(heard).toHaveLength(3));
    // Skips the event heard before the cut. The missed ones arrive once each, in the order in
    // which they happened.
    expect(heard.slice(1)).toMatchObject([
      ['new-order', { id: missed.id }],
      ['order-updated', { orderId: before.id, status: 'READY' }],
    ]);
  });
});

describe('a guest', () => {
  it('still sees the progress of their courses when the table is switched off', async () => {
    await send();
    // Switching a table off stops new orders, as a case further down shows, but the order already
    // placed stays visible.
    diningTables(venue).change(table.id, { active: false });
    expect(await progress()).toEqual([[1, 'PENDING']]);
  });

  it('sees the progress of their courses until the table is freed, and cannot order after that', async () => {
    const { data: drinks } = await send();
    // Comes from another phone at the same table and becomes its second course.
    await send({ deviceToken: 'altro telefono' });
    await move(drinks.id, 'READY');
    expect(await progress()).toEqual([
      [1, 'READY'],
      [2, 'PENDING'],
    ]);
    // A phone sees just its own order, but under the table's numbering: 2, not 1.
    expect(await progress('altro telefono')).toEqual([[2, 'PENDING']]);
    // One course is ready and one pending; the table shows the ready one.
    expect(await readTable()).toMatchObject({ currentServiceStatus: 'READY' });

    await guest('POST', `${PUBLIC}/tables/${table.tableNumber}/finished?qr=${table.qrToken}`);
    const finished = () => staff<{ tableNumber: number }[]>('GET', '/api/tables/guest-finished');
    expect((await finished()).data.map(({ tableNumber }) => tableNumber)).toContain(table.tableNumber);

    // Frees the table: it closes both orders and takes the table off the list of guests who have
    // finished.
    await staff('POST', `/api/tables/${table.id}/clear`);
    expect(await readTable()).toMatchObject({ currentServiceStatus: null });
    expect((await finished()).data.map(({ tableNumber }) => tableNumber)).not.toContain(table.tableNumber);
    // The table as a whole starts afresh, while the phone that ordered still learns how its own
    // course ended.
    expect(await progress()).toEqual([]);
    expect(await progress('telefono')).toEqual([[1, 'TABLE_CLEARED']]);
    // The QR code is still the same, so the phone is what tells the guest who has left from a new
    // one, who may order.
    expect((await send()).data.message).toContain('già stato liberato');
    expect((await send({ deviceToken: 'nuovo ospite' })).status).toBe(200);
  });

  // Each case first sends a valid order, then makes its change, then sends again with its fields.
  // The changes are functions because the table and dish exist only once beforeEach has run.
  it.each<{ when: string; before?: () => unknown; fields?: object; status: number; says: string }>([
    { when: 'the PIN is wrong', fields: { pin: '000000' }, status: 403, says: 'PIN non è giusto' },
    { when: 'the cart is empty', fields: { items: [] }, status: 400, says: 'almeno un piatto' },
    { when: 'the table ID is wrong', fields: { tableId: 999_999 }, status: 410, says: 'non vale più' },
    {
      when: 'the QR code was renewed',
      before: () => staff('POST', `/api/tables/${table.id}/qr-token/regenerate`),
      status: 410,
      says: 'non vale più',
    },
    {
      when: 'the table is switched off',
      before: () => diningTables(venue).change(table.id, { active: false }),
      status: 409,
      says: 'non si ordina',
    },
    {
      when: 'a dish has sold out',
      before: () => changeDish(venue, pizza.id, { available: false }),
      status: 409,
      says: '«Marinara» non è più disponibile',
    },
    {
      when: 'a dish has reached its limit per table',
      // The order sent first has already used the single portion allowed, so the second one goes
      // over the limit.
      before: () => changeDish(venue, pizza.id, { maxPerTable: 1 }),
      status: 409,
      says: '«Marinara»: al massimo 1',
    },
    {
      when: 'too many orders are pending',
      // The order sent first is still pending and reaches the limit of 1. The message carries
      // codes and numbers instead of a sentence.
      before: () =>
        restaurants(running.platform).change(venue.id, {
          ayceEnabled: true,
          ayceBlockReorder: true,
          ayceMaxPendingOrders: 1,
        }),
      fields: { ayceMode: true },
      status: 409,
      says: 'TOO_MANY_PENDING:1:1',
    },
  ])('is told why an order is refused when $when', async ({ before, fields, status, says }) => {
    // Shows that ordering works before the change, and gives the two limit cases something to
    // count.
    await send();
    await before?.();
    expect(await send(fields)).toMatchObject({ status, data: { message: expect.stringContaining(says) } });
  });

  it("pays for extra options, and can't skip required ones", async () => {
    const group = addModifierGroup(venue, { name: 'Aggiunte', minChoices: 1, maxFree: 1 });
    const [ham, egg] = [
      { name: 'Prosciutto', priceDelta: 2 },
      { name: 'Uovo', priceDelta: 1.5 },
    ].map((option) => addModifierOption(venue, group.id, option));
    linkDishToGroup(venue, { dishId: pizza.id, groupId: group.id, position: 0, requiredOverride: null });
    // The group needs at least one choice, so an order without options is refused.
    expect((await send()).data.message).toBe("Scegli un'opzione in «Aggiunte».");

    // One option is free: the ham's 2 euros are not charged, the egg's 1.50 are. A portion costs
    // 7.9 + 1.5 = 9.4, and two make 18.8.
    const modifiers = [ham, egg].map((option) => ({ modifierId: option?.id, quantity: 1 }));
    const { data } = await send({ items: [{ dishId: pizza.id, quantity: 2, modifiers }] });
    const { data: orders } = await staff<Order[]>('GET', '/api/orders');
    expect(orders.find(({ id }) => id === data.id)).toMatchObject({
      total: 18.8,
      items: [
        { dishPrice: 9.4, kdsStation: 'Cucina calda', modifiers: [{ name: 'Prosciutto' }, { name: 'Uovo' }] },
      ],
    });
  });
});

describe('staff', () => {
  it('get only the newest orders up to the limit, even if older ones are open', async () => {
    await send();
    const { data: newest } = await send({ deviceToken: 'altro telefono' });
    const { data } = await staff<Order[]>('GET', '/api/orders?limit=1');
    // Both orders are open, yet a limit of 1 leaves out the older one.
    expect(data.map(({ id }) => id)).toEqual([newest.id]);
  });

  it('can take orders, and move them if their role allows it', async () => {
    const waiter = await staffCalls(running, 'sala@osteria.example');
    const order = {
      tableId: table.id,
      items: [{ dishId: pizza.id, quantity: 1, note: ' Ben cotta ' }],
      guestCount: 3,
    };
    // An order taken by staff needs no PIN, QR token or phone. It starts as pending like a
    // guest's, and spaces around the note are removed.
    const { data } = await waiter<Order>('POST', '/api/orders/manual', order);
    expect(data).toMatchObject({
      status: 'PENDING',
      source: 'STAFF',
      guestCount: 3,
      items: [{ note: 'Ben cotta' }],
    });

    const cashier = await staffCalls(running, 'cassa@osteria.example');
    // The cashier may not change an order's status, although the owner's calls below can.
    expect((await cashier('PUT', `/api/orders/${data.id}/status`, { status: 'CONFIRMED' })).status).toBe(403);
    expect((await move(data.id, 'DELIVERED')).status).toBe(204);
    // A status can also go back, so a wrong tap can be undone.
    expect((await move(data.id, 'PENDING')).status).toBe(204);
    // Clearing is refused as a plain status change; the tests above free a table through its own
    // route, which closes its orders together.
    expect((await move(data.id, 'TABLE_CLEARED')).status).toBe(400);
  });

  it('record the served quantities of all lines at once', async () => {
    // The same dish twice stays two lines with their own IDs, so each can be served separately.
    const twice = [1, 3].map((quantity) => ({ dishId: pizza.id, quantity }));
    const { data: sent } = await staff<Order>('POST', '/api/orders/manual', {
      tableId: table.id,
      items: twice,
    });
    const path = `/api/orders/${sent.id}/item-deliveries`;
    // Marks 1 of 1 portions on the first line and 2 of 3 on the second, so a partly served line is
    // covered too.
    const lines = sent.items.map(({ id }, index) => ({ orderItemId: id, deliveredQuantity: index + 1 }));
    // A request that leaves out a line of the order is refused.
    expect((await staff('PUT', path, { items: lines.slice(1) })).status).toBe(400);
    await staff('PUT', path, { items: lines });
    const { data } = await staff<Order[]>('GET', '/api/orders');
    const items = data.find(({ id }) => id === sent.id)?.items;
    expect(items?.map(({ deliveredQuantity }) => deliveredQuantity)).toEqual([1, 2]);
  });
});
