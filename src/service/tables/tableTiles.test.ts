/*
 * Tests how orders and arrived bookings become the tiles of the dining room, and how the tiles are
 * summed up in a line. Small builders create tables and orders with defaults that each test
 * overrides where it matters. All ages are counted back from one fixed time, so results don't
 * depend on when the tests run. Most tests look at table 1, which the builders give its orders by
 * default.
 */
import { expect, test } from 'vitest';
import type { Reservation } from '../../reservations/records/reservationRecords';
import type { Order } from '../orders/ordersModel';
import type { OrderStatus } from '../orders/orderStatus';
import { seatedParties } from './seatedParties';
import { buildTableTiles, tableTilesSummary, type TableTileMetric } from './tableTiles';
import type { DiningTable } from './tablesModel';

const NOW = new Date('2026-03-05T21:00:00').getTime();

/**
 * The id is ten times the number, so code that mixes up the two finds no match. The cast lets the
 * tests leave out fields.
 */
const table = (tableNumber: number, fields: Partial<DiningTable> = {}) =>
  ({
    id: tableNumber * 10,
    tableNumber,
    active: true,
    capacity: 4,
    roomName: null,
    ...fields,
  }) as DiningTable;

/** Creates an order of table 1 that has had its status for some minutes. */
const order = (status: OrderStatus, minutes: number, fields: Partial<Order> = {}) => {
  // Creation and last change get the same time. The age also serves as the id, so orders of equal
  // age in one test share an id unless it is overridden.
  const at = new Date(NOW - minutes * 60_000).toISOString();
  return {
    id: minutes,
    tableNumber: 1,
    status,
    createdAt: at,
    updatedAt: at,
    total: 12.1,
    ...fields,
  } as Order;
};

/**
 * The tables are given out of order and with an inactive one among them. The tests expect table 1
 * first, then table 2, and no tile for table 3, so they check sorting and filtering too.
 */
const tiles = (orders: Order[], metric: TableTileMetric = 'coperti', mine: number[] = []) =>
  buildTableTiles([table(2), table(3, { active: false }), table(1)], orders, {
    metric,
    mineTableNumbers: new Set(mine),
    now: NOW,
  });

// The rows fix which state wins when several apply. Late beats ready, and ready beats mine, while
// a cleared table is free even if it is among mine. Two rows mark the limit for a confirmed
// course: at 24 minutes it is still in the kitchen, at 25 it is late.
test.each<[string, Order[], number[], string, string]>([
  ['no guests', [order('TABLE_CLEARED', 1)], [1], 'neutral', 'libero'],
  ["a colleague's course", [order('CONFIRMED', 24, { source: 'STAFF' })], [], 'other', 'di un collega'],
  ['guests who order by themselves', [order('CONFIRMED', 24)], [], 'other', 'in cucina'],
  [
    'guests who asked for the bill',
    [order('DELIVERED', 9, { paymentStatus: 'PENDING' })],
    [],
    'other',
    'vuole pagare',
  ],
  [
    'my guests who asked for the bill',
    [order('DELIVERED', 9, { source: 'STAFF' }), order('DELIVERED', 9, { paymentStatus: 'PENDING' })],
    [1],
    'mine',
    'vuole pagare',
  ],
  ['a course of mine', [order('DELIVERED', 90), order('PENDING', 1)], [1], 'mine', 'tuo'],
  ['a ready course', [order('READY', 3), order('CONFIRMED', 1)], [1], 'ready', 'pronto'],
  ['a ready course and a late one', [order('READY', 3), order('CONFIRMED', 25)], [], 'late', 'in ritardo'],
])('the tile of a table with %s', (_what, orders, mine, tone, state) => {
  expect(tiles(orders, 'coperti', mine)[0]).toMatchObject({ tableNumber: 1, tone, state });
});

test.each<[TableTileMetric, string, string]>([
  ['coperti', '3 cop.', '4 post.'],
  ['conto', '24,20\u00a0€', '—'],
  ['attesa', '5′', '—'],
  ['portata', '2ª portata', '—'],
])('shows "%s" for a busy and a free table', (metric, busy, free) => {
  // Each metric draws on the two orders differently. The 3 guests come from the older one, the
  // bill is 12.10 + 12.10 = 24.20, the wait of 5 minutes is that of the course not yet delivered,
  // and two orders make the second course. Table 2 has no orders and shows its 4 seats or a dash.
  const orders = [order('CONFIRMED', 5), order('DELIVERED', 40, { guestCount: 3 })];
  expect(tiles(orders, metric).map(({ value }) => value)).toEqual([busy, free]);
});

test('a table owes what is still unpaid, and is marked as paid when nothing is left', () => {
  const paid = order('DELIVERED', 40, { paymentStatus: 'PAID' });
  // Returns the text and the amount owed for table 1. The no-break space before the euro sign is
  // replaced so that the expected text can be typed normally.
  const bill = (orders: Order[]) => {
    const [table1] = tiles(orders, 'conto');
    return [table1?.value.replace('\u00a0', ' '), table1?.total];
  };
  // Of two orders at 12.10 each, one is paid, so 12.10 remains.
  expect(bill([paid, order('CONFIRMED', 5, { paymentStatus: 'PENDING' })])).toEqual(['12,10 €', 12.1]);
  expect(bill([paid])).toEqual(['pagato', 0]);
});

test('a party that has arrived for its booking is shown at its table until it orders', () => {
  const booking = (id: number, fields: Partial<Reservation>) =>
    ({
      id,
      status: 'ARRIVED',
      reservationDate: '2026-03-05',
      reservationTime: '20:30',
      guestsCount: 3,
      ...fields,
    }) as Reservation;
  // Only booking 1 is left, with 3 guests at table 1. Booking 2 hasn't arrived. Booking 3 is named
  // by an order, which counts although that order is at table 1. Booking 4 is 8 hours old, over
  // the limit of 3. Booking 5 is matched by table and time: the order at table 3 was made at
  // 20:55, after 20:30.
  const parties = seatedParties(
    [
      booking(1, { tableNumber: 1 }),
      booking(2, { tableNumber: 2, status: 'CONFIRMED' }),
      // These have left: two have eaten, and one came at lunchtime.
      booking(3, { tableNumber: 2 }),
      booking(4, { tableNumber: 2, reservationTime: '13:00' }),
      booking(5, { tableNumber: 3 }),
    ],
    [order('TABLE_CLEARED', 5, { reservationId: 3 }), order('TABLE_CLEARED', 5, { tableNumber: 3 })],
    NOW,
  );
  // No orders are passed here, so the state of table 1 can come only from the seated parties.
  const seen = buildTableTiles([table(1), table(2), table(3)], [], {
    metric: 'coperti',
    mineTableNumbers: new Set(),
    parties,
    now: NOW,
  });
  expect(seen.map(({ state, value }) => [state, value])).toEqual([
    ['al tavolo', '3 cop.'],
    ['libero', '4 post.'],
    ['libero', '4 post.'],
  ]);
  // A seated party makes its table count as active before it has ordered.
  expect(tableTilesSummary(seen)).toBe('1 tavolo attivo');
});

test('sums up the dining room in one line', () => {
  expect(tableTilesSummary([])).toBe('Nessun tavolo configurato');
  // Having no tables and having only free ones are different cases with different texts.
  expect(tableTilesSummary(tiles([]))).toBe('Tutti i tavoli liberi');
  expect(tableTilesSummary(tiles([order('READY', 1)]))).toBe('1 tavolo attivo');
});

test('a refunded order owes nothing, but does not count as paid', () => {
  // Nothing is owed in either case, but a refund shows the zero amount where a payment would show
  // "pagato".
  const refunded = order('DELIVERED', 5, { paymentStatus: 'REFUNDED', total: 25 });
  expect(tiles([refunded], 'conto')[0]).toMatchObject({ value: '0,00\u00a0€', isPaid: false });
});

test('once all you can eat is paid, further courses cost nothing', () => {
  const paid = order('DELIVERED', 40, { paymentStatus: 'PAID', total: 25, ayceMode: true });
  // A later course at 0 leaves the table paid. The same course alone doesn't make it paid, so
  // owing nothing isn't enough: some order must have been paid.
  const more = order('PENDING', 2, { total: 0, ayceMode: true });
  expect(tiles([paid, more], 'conto')[0]).toMatchObject({ value: 'pagato', isPaid: true });
  expect(tiles([more], 'conto')[0]).toMatchObject({ isPaid: false });
});
