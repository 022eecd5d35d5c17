import { expect, it } from 'vitest';
import { currentVisit, openBills, type SentOrder } from './visitModel';

const FIRST: SentOrder = {
  orderId: 1,
  orderType: 'TABLE',
  mode: 'NORMAL',
  guests: 1,
  ts: 0,
  dishesCents: 1600,
};
const SECOND: SentOrder = { ...FIRST, orderId: 2, dishesCents: 1200 };
const AYCE = { mode: 'AYCE', dishesCents: undefined } as const;

it.each<[string, Partial<SentOrder>, Partial<SentOrder>, object[]]>([
  ['the table’s orders are one bill', {}, {}, [{ orderIds: [1, 2], dishesCents: 2800 }]],
  ['what was paid is not tipped on again', { settled: 'STRIPE' }, {}, [{ orderIds: [2], dishesCents: 1200 }]],
  ['nor what went to the desk', { settled: 'CASHIER' }, {}, [{ requested: undefined, dishesCents: 1200 }]],
  ['a sum of which a part is unknown is none', { dishesCents: undefined }, {}, [{ dishesCents: undefined }]],
  ['all you can eat is paid once', { ...AYCE, settled: 'STRIPE' }, AYCE, []],
  [
    'paid takeaway leaves the table’s bill',
    {},
    { orderType: 'TAKEAWAY', settled: 'STRIPE' },
    [{ orderIds: [1] }],
  ],
])('%s', (_rule, first, second, bills) => {
  expect(
    openBills([
      { ...FIRST, ...first },
      { ...SECOND, ...second },
    ]),
  ).toMatchObject(bills);
});

it('a freed table ends the visit, but an answer older than an order says nothing about it', () => {
  const visit = {
    orders: [FIRST, { ...SECOND, ts: 20 }],
    share: { how: 'STRIPE' as const, orderIds: [1], ts: 5 },
  };
  expect(currentVisit(visit, { ids: [], readAt: 10 })).toEqual({
    orders: [visit.orders[1]],
    share: undefined,
  });
  expect(currentVisit(visit, undefined)).toEqual(visit);
});
