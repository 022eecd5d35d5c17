/*
 * Checks the two functions that turn the orders sent by a phone into bills and decide which of
 * them still belong to the visit. The table-driven cases vary two base orders and compare what
 * `openBills` returns. The last test passes a hand-built visit to `currentVisit`, once with a list
 * of open orders and once without.
 */
import { expect, it } from 'vitest';
import { openBills } from './openBills';
import { currentVisit, type SentOrder } from './visitModel';

const FIRST: SentOrder = {
  orderId: 1,
  orderType: 'TABLE',
  mode: 'NORMAL',
  guests: 1,
  ts: 0,
  dishesCents: 1600,
};
/**
 * With FIRST's 1600 cents, both orders add up to the 2800 that the cases expect.
 */
const SECOND: SentOrder = { ...FIRST, orderId: 2, dishesCents: 1200 };
/**
 * All you can eat orders never have an amount for their dishes, so the fields go together.
 */
const AYCE = { mode: 'AYCE', dishesCents: undefined } as const;

it.each<[string, Partial<SentOrder>, Partial<SentOrder>, object[]]>([
  ['puts all orders at the table on one bill', {}, {}, [{ orderIds: [1, 2], dishesCents: 2800 }]],
  ['leaves out paid orders', { isPaid: true }, {}, [{ orderIds: [2], dishesCents: 1200 }]],
  [
    'counts no tip for orders that staff are already collecting',
    { askedFor: 'CASHIER' },
    {},
    [{ askedFor: undefined, dishesCents: 1200 }],
  ],
  [
    'lets guests who have asked for the bill ask again for all of it',
    { askedFor: 'CASHIER' },
    { askedFor: 'CASHIER' },
    [{ askedFor: 'CASHIER', dishesCents: 2800 }],
  ],
  [
    'has no total for the tip if the price of an order is unknown',
    { dishesCents: undefined },
    {},
    [{ dishesCents: undefined }],
  ],
  ['charges all you can eat only once', { ...AYCE, isPaid: true }, AYCE, []],
  [
    'asks staff only once for the bill of all you can eat',
    { ...AYCE, askedFor: 'TABLE' },
    AYCE,
    [{ orderIds: [1, 2], askedFor: 'TABLE' }],
  ],
  [
    "leaves the table's bill open after takeaway was paid",
    {},
    { orderType: 'TAKEAWAY', isPaid: true },
    [{ orderIds: [1] }],
  ],
])('%s', (_rule, first, second, bills) => {
  // Compares only the fields that a case names, but the number of bills must match, so `[]` means
  // that nothing is left to pay.
  expect(
    openBills([
      { ...FIRST, ...first },
      { ...SECOND, ...second },
    ]),
  ).toMatchObject(bills);
});

it('a freed table ends the visit, except for later orders and those that the courses never included', () => {
  const visit = {
    orders: [
      { ...FIRST, isCourse: true },
      { ...SECOND, isCourse: true, ts: 20 },
      { ...FIRST, orderId: 3, orderType: 'TAKEAWAY' as const },
    ],
    share: { isPaid: true, orderIds: [1], ts: 5 },
  };
  // Order 1 was in the courses, is no longer open and has ts 0, before the reading at 10, so it
  // goes. Order 2 stays because 20 is later than 10, and order 3 because it has no `isCourse`. The
  // share from ts 5 covers only order 1, and goes with it.
  expect(currentVisit(visit, { ids: [], readAt: 10 })).toEqual({
    orders: visit.orders.slice(1),
    share: undefined,
  });
  // Without a list of open orders nothing shows that the table was freed, so everything stays.
  expect(currentVisit(visit, undefined)).toEqual(visit);
});
