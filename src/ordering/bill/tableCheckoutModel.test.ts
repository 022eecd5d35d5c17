/*
 * Checks the amounts and options offered at checkout: delivery fee, ways to pay, tip, receipt
 * email and equal shares. The functions are pure, so each case is just input and expected result,
 * with amounts in cents.
 */
import { expect, it } from 'vitest';
import type { PublicVenueInfo } from '../publicVenueModel';
import { sharesCents, sharesLeft, sharesProgress } from './splitBillModel';
import {
  checkoutEmailProblem,
  deliveryFeeForDistance,
  deliveryProblems,
  NO_ADDRESS,
  paymentWaysAfterOrder,
  paymentWaysForOrder,
  readDistance,
  tipAmountCents,
} from './tableCheckoutModel';

it.each([
  ['2,5', 200, undefined],
  ['3 km', 200, undefined],
  ['6.5', undefined, 'Indirizzo fuori dalla zona di consegna.'],
  ['', undefined, 'Inserisci la distanza approssimativa in km per calcolare il costo di consegna.'],
])('the fee for a delivery distance of "%s" is %s', (text, fee, problem) => {
  // The wider band comes first on purpose: 2.5 km fits both, and only sorting by `maxKm` finds the
  // cheaper 200.
  const deliveryFeeBands = [
    { maxKm: 6, feeCents: 400 },
    { maxKm: 3, feeCents: 200 },
  ];
  const distanceKm = readDistance(text);
  const address = { deliveryAddress: 'Via Roma 1', deliveryCity: 'Rimini', deliveryPostalCode: '47921' };
  expect(deliveryFeeForDistance(deliveryFeeBands, distanceKm, 500)).toBe(fee);
  expect(deliveryProblems({ ...NO_ADDRESS, ...address, distanceKm }, { deliveryFeeBands }).distanceKm).toBe(
    problem,
  );
  // Without bands the flat fee applies, even when the distance is missing or far away.
  expect(deliveryFeeForDistance([], distanceKm, 500)).toBe(500);
});

// The third column holds the ways while ordering, the fourth those afterwards, left empty if they
// are the same. An amount equal to the minimum, 1500, can still be paid by card.
it.each<[PublicVenueInfo, number, string, string]>([
  [{ tablePaymentMode: 'CUSTOMER_CHOICE', stripePaymentsEnabled: true }, 100, 'card table cashier', ''],
  [{ tablePaymentMode: 'TABLE_ONLY' }, 100, 'table', ''],
  [{ stripePaymentsEnabled: true, minOnlinePaymentCents: 1500 }, 1500, 'card', ''],
  // Too little for a card payment: there must be another way to pay, whatever the venue's settings.
  [{ stripePaymentsEnabled: true, minOnlinePaymentCents: 1500 }, 1200, 'cashier', ''],
  [{ tablePaymentMode: 'TABLE_ONLY', minOnlinePaymentCents: 1500 }, 1200, 'cashier', 'table'],
  [{}, 100, '', ''],
])('with %o, the ways to pay %d cents are: %s', (venue, cents, before, after) => {
  // Names are joined in the order in which the result lists its properties, so the expected
  // strings depend on that order.
  const offered = (ways: object) =>
    Object.entries(ways)
      .filter(([, isOffered]) => isOffered)
      .map(([way]) => way)
      .join(' ');
  expect(offered(paymentWaysForOrder(venue, cents))).toBe(before);
  expect(offered(paymentWaysAfterOrder(venue, cents))).toBe(after || before);
});

// 10% of 2800 is 280. A custom amount ignores the dishes: 75 euros would be 7500 but stop at the
// limit of 5000, and -3 is raised to 0. With a percentage, the custom amount is ignored.
it.each([
  [10, undefined, 280],
  [0, 4, 0],
  ['custom', 12.5, 1250],
  ['custom', 75, 5000],
  ['custom', undefined, 0],
  ['custom', -3, 0],
] as const)('the tip for the choice "%s" (custom amount: %s euros) is %d cents', (choice, euros, cents) =>
  expect(tipAmountCents(choice, euros, 2800)).toBe(cents),
);

it.each([
  ['', true, 'Inserisci una email per ricevere lo scontrino digitale.'],
  [' ', false, undefined],
  ['io@posta', false, 'Inserisci un indirizzo email valido.'],
  [' io@posta.example ', true, undefined],
])('the problem with the email address "%s" (required: %s) is: %s', (email, required, problem) =>
  expect(checkoutEmailProblem(email, required)).toBe(problem),
);

it('the guest who pays the last share also pays the leftover cents', () => {
  const bill = {
    guestCount: 4,
    perPersonCents: 2500,
    remainder: 2,
    committedCoverCount: 1,
    paidCoverCount: 0,
  };
  // One of four shares is taken, so three are left. Only paying all three adds the remainder: 3 ×
  // 2500 + 2 = 7502.
  expect([1, 2, 3].map((shares) => sharesCents(bill, shares))).toEqual([2500, 5000, 7502]);
  expect(sharesProgress({ ...bill, committedCoverCount: 3, paidCoverCount: 2 })).toBe(
    '2 / 4 quote già pagate (+1 in corso di pagamento)',
  );
  expect(sharesLeft({ ...bill, committedCoverCount: 4 })).toBe(0);
});
