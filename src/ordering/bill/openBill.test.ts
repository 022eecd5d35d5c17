/*
 * Feeds `addToBills` one open bill and a second order, then compares the cents of each resulting
 * bill.
 */
import { expect, it } from 'vitest';
import { addToBills, billCents, type OpenBill } from './openBill';

const order = (fields: Partial<OpenBill>): OpenBill => ({
  orderId: 1,
  orderType: 'TABLE',
  ayce: false,
  dishesCents: 2800,
  chargesCents: 400,
  guests: 2,
  ts: 0,
  ...fields,
});

// Each row ends with the totals in list order. The first has 2800 + 300 for dishes and max(400,
// 400) for charges, so 3500; the second takes max(400, 600), so 3700.
it.each<[string, Partial<OpenBill>, Partial<OpenBill>, number[]]>([
  ['a second order adds its dishes, not its cover charge', {}, { dishesCents: 300 }, [3500]],
  ['more guests pay more cover charge', {}, { dishesCents: 300, chargesCents: 600 }, [3700]],
  [
    'all you can eat is paid once',
    { ayce: true, dishesCents: 2990, chargesCents: 0 },
    { ayce: true, dishesCents: 2990, chargesCents: 0 },
    [2990],
  ],
  ['what is taken away is paid by itself', {}, { orderType: 'TAKEAWAY', chargesCents: 0 }, [3200, 2800]],
])('%s', (_rule, first, second, cents) => {
  const bills = addToBills([order(first)], order({ orderId: 2, ...second }));
  expect(bills.map(billCents)).toEqual(cents);
});
