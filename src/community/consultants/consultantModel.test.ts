/*
 * Checks the pure functions of the consultant model with worked values, including missing and
 * malformed input.
 */
import { expect, test } from 'vitest';
import {
  accruedTotal,
  centsAsEuros,
  eurosWithCents,
  exportYears,
  isRestaurantSwitchEnabled,
  ratePercent,
  readFiscalData,
  slugFromTyping,
  wholeEuros,
  type CommissionEvent,
} from './consultantModel';

test('formats amounts and rates, and derives slugs and export years', () => {
  expect(wholeEuros(12499.6)).toBe('€12.500');
  expect([eurosWithCents(1234.5), centsAsEuros(123456)]).toEqual(['€1.234,50', '€1.234,56']);
  expect([eurosWithCents(undefined), centsAsEuros(null), eurosWithCents(Number.NaN)]).toEqual([
    '—',
    '—',
    '—',
  ]);
  // 0.125 is 12.5 %, which `Math.round` takes up to 13.
  expect(ratePercent(0.125)).toBe('13%');
  // The space, the `!` and the `è` are dropped. The accented letter doesn't become an `e`.
  expect(slugFromTyping('Bar Caffè 2000!')).toBe('barcaff2000');
  expect(exportYears(2026)).toEqual([2024, 2025, 2026]);
});

test('the total of all commissions is exact to the cent', () => {
  // As floating-point numbers, 10.1 + 20.2 is slightly less than 30.3. The function adds 1010 and
  // 2020 cents instead.
  const events = [10.1, 20.2].map((amount) => ({ amount }) as CommissionEvent);
  expect(eurosWithCents(accruedTotal(events))).toBe('€30,30');
});

test('panels only open if the server sends true, and missing tax data gets defaults', () => {
  const given = [true, false, 'true', undefined].map((restaurantSwitchEnabled) =>
    isRestaurantSwitchEnabled({ restaurantSwitchEnabled } as { restaurantSwitchEnabled: boolean }),
  );
  expect(given).toEqual([true, false, false, false]);
  // The null must not replace the default `IT`, and the absent VAT number becomes an empty string.
  expect(readFiscalData({ countryCode: null as never, iban: 'IT60' })).toMatchObject({
    countryCode: 'IT',
    iban: 'IT60',
    vatNumber: '',
  });
});
