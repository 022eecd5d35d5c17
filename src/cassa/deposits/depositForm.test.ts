/*
 * Checks which deposit rule gets saved, running onlineCollection and depositToSave together for
 * each mix of receipts on or off and payments open or not.
 */
import { expect, it } from 'vitest';
import { depositToSave, onlineCollection } from './depositForm';

it.each([
  ['the new deposit if the venue can collect online', true, false, 1250, false],
  ['the old deposit until the platform opens online payments', true, true, 5000, false],
  ['no deposit without electronic receipts', false, false, 0, true],
  [
    'the old deposit without electronic receipts, until the platform opens online payments',
    false,
    true,
    5000,
    false,
  ],
])('saves %s', (_case, fiscalEnabled, comingSoon, caparraCents, allowOnsitePayment) => {
  const venue = { stripeConnectOnboarded: true, stripeConnectPaymentsEnabled: true, fiscalEnabled };
  // The typed deposit is 1250 and the stored one 5000, so the saved amount reveals which was used,
  // and 0 means neither.
  const saved = depositToSave(
    { caparraCents: 1250, allowOnsitePayment: false },
    { caparraCents: 5000, allowOnsitePayment: false },
    onlineCollection(venue, comingSoon),
  );
  expect(saved).toEqual({ caparraCents, allowOnsitePayment });
});
