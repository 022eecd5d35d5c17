import { expect, it } from 'vitest';
import { depositToSave, onlineCollection } from './depositForm';

it.each([
  ['the typed deposit while the venue can collect', true, false, 1250, false],
  ['the stored one while only the platform is closed', true, true, 5000, false],
  ['none without the receipt', false, false, 0, true],
  ['the stored one without the receipt too, while the platform is closed', false, true, 5000, false],
])('a save stores %s', (_case, fiscalEnabled, comingSoon, caparraCents, allowOnsitePayment) => {
  const venue = { stripeConnectOnboarded: true, stripeConnectPaymentsEnabled: true, fiscalEnabled };
  const saved = depositToSave(
    { caparraCents: 1250, allowOnsitePayment: false },
    { caparraCents: 5000, allowOnsitePayment: false },
    onlineCollection(venue, comingSoon),
  );
  expect(saved).toEqual({ caparraCents, allowOnsitePayment });
});
