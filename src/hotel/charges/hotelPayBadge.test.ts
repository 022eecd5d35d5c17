/*
 * Checks the badge's text for a total of 100 €, from nothing paid to more than the total. The
 * amounts are in cents, and the expected texts need the no-break space before the euro sign.
 */
import { expect, it } from 'vitest';
import { hotelPayBadge } from './hotelPayBadge';

it.each([
  [0, 0, true, 'Da saldare 100,00\u00a0€ sul posto'],
  [0, 0, false, 'Da saldare sul posto'],
  [3000, 3000, true, 'Acconto online 30,00\u00a0€ · saldo 70,00\u00a0€'],
  [5000, 3000, true, 'Pagato online 50,00\u00a0€ · di cui acconto 30,00\u00a0€ · saldo 50,00\u00a0€'],
  [3000, 0, true, 'Pagato online 30,00\u00a0€ · saldo 70,00\u00a0€'],
  [3000, 3000, false, '✓ Pagato online 30,00\u00a0€'],
  [10_000, 0, true, '✓ Saldato online'],
  [10_400, 0, true, '✓ Saldato online'],
])('%i cents paid online with a deposit of %i, total known: %s', (paid, deposit, isKnown, label) => {
  expect(hotelPayBadge(paid, deposit, 10_000, isKnown).label).toBe(label);
});
