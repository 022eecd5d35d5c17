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
  ["the table's orders are one bill", {}, {}, [{ orderIds: [1, 2], dishesCents: 2800 }]],
  ['what was paid is not tipped on again', { isPaid: true }, {}, [{ orderIds: [2], dishesCents: 1200 }]],
  ['nor what went to the desk', { askedFor: 'CASHIER' }, {}, [{ askedFor: undefined, dishesCents: 1200 }]],
  [
    'who has asked the desk can ask again for all of it',
    { askedFor: 'CASHIER' },
    { askedFor: 'CASHIER' },
    [{ askedFor: 'CASHIER', dishesCents: 2800 }],
  ],
  ['a sum of which a part is unknown is none', { dishesCents: undefined }, {}, [{ dishesCents: undefined }]],
  ['all you can eat is paid once', { ...AYCE, isPaid: true }, AYCE, []],
  ['and asked for once', { ...AYCE, askedFor: 'TABLE' }, AYCE, [{ orderIds: [1, 2], askedFor: 'TABLE' }]],
  ["paid takeaway leaves the table's bill", {}, { orderType: 'TAKEAWAY', isPaid: true }, [{ orderIds: [1] }]],
])('%s', (_rule, first, second, bills) => {
  expect(
    openBills([
      { ...FIRST, ...first },
      { ...SECOND, ...second },
    ]),
  ).toMatchObject(bills);
});

it('a freed table ends the visit, but courses say nothing of later orders, nor of those that they never named', () => {
  const visit = {
    orders: [
      { ...FIRST, isCourse: true },
      { ...SECOND, isCourse: true, ts: 20 },
      { ...FIRST, orderId: 3, orderType: 'TAKEAWAY' as const },
    ],
    share: { isPaid: true, orderIds: [1], ts: 5 },
  };
  expect(currentVisit(visit, { ids: [], readAt: 10 })).toEqual({
    orders: visit.orders.slice(1),
    share: undefined,
  });
  expect(currentVisit(visit, undefined)).toEqual(visit);
});
