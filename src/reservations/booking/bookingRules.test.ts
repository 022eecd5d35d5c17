/*
 * Pins the date, price and step calculations of the booking page to worked examples. The functions
 * are called directly with literal values, so nothing is rendered and no server is involved. Day
 * and month keys come first, then the amounts for tables and umbrellas, and last the rule that
 * decides which step of a table booking can be shown. Where `toMatchObject` is used, only the
 * listed fields are checked.
 */
import { expect, test } from 'vitest';
import { beachAmounts } from '../beach/beachBookingModel';
import {
  NEW_TABLE_BOOKING,
  reachedStep,
  type TableBookingState,
  type TableBookingStep,
} from '../table/tableBookingModel';
import { amountDueNowCents, depositForCount, depositTerms } from './advancePayment';
import {
  addMonthsToKey,
  beachDays,
  blanksBefore,
  dayKeysBetween,
  longItalianDate,
  monthDays,
  monthKeysBetween,
  periodText,
  stayNights,
} from './bookingDays';

test('days and months are counted correctly across months, years and clock changes', () => {
  // The third argument is the earliest day allowed, so 30 December is dropped. The last day is
  // included, and its time is ignored.
  expect(dayKeysBetween('2025-12-30', '2026-01-02T20:00', '2025-12-31')).toEqual([
    '2025-12-31',
    '2026-01-01',
    '2026-01-02',
  ]);
  expect(dayKeysBetween('2026-01-02', '2026-01-01')).toEqual([]);
  expect(monthKeysBetween('2025-11-20', '2026-01-01')).toEqual(['2025-11', '2025-12', '2026-01']);
  expect(addMonthsToKey('2026-01', -1)).toBe('2025-12');
  // 2024 is a leap year. 1 June 2025 is a Sunday, so six blanks precede it in a week that starts
  // on Monday.
  expect([monthDays('2024-02').length, blanksBefore('2025-06')]).toEqual([29, 6]);
  // Italian clocks go forward on 30 March 2025, so these three nights last only 71 hours: rounding
  // down whole days of 24 hours would give 2. A stay that ends on its first day still counts as
  // one night.
  expect([stayNights('2025-03-28', '2025-03-31'), stayNights('2025-07-01', '2025-07-01')]).toEqual([3, 1]);
  // Unlike nights, beach days include both ends. Without an end date, one day is counted.
  expect([beachDays('2025-07-01', '2025-07-03'), beachDays('2025-07-03', '')]).toEqual([3, 1]);
});

test('a date is shown as the server wrote it, whatever its time and time zone', () => {
  // In Italy it is already 6 July at this instant, so converting the time zone would show the
  // wrong day.
  expect(longItalianDate('2025-07-05T23:30:00Z')).toBe('sabato 5 luglio 2025');
  expect(longItalianDate('05/07/2025')).toBe('05/07/2025');
  expect(periodText('2025-07-05', '2025-07-05')).toBe('il 5 luglio 2025');
  expect(periodText('2025-07-08', '2025-07-11')).toBe('dal 8 luglio 2025 al 11 luglio 2025');
});

test.each([
  [{ kind: 'DEPOSIT' }, { perPersonCents: 1333, isRequired: true, mayPayLater: false }],
  [{ kind: 'MENU_TOTAL' }, { depositCents: 0, mayPayLater: true }],
  [
    { kind: 'MENU_TOTAL', canPayOnsite: false },
    { isRequired: false, mayPayLater: false },
  ],
])('the payment terms of %o', (prepay, terms) => {
  // 4000 cents for three guests give 1333 each, with the fraction dropped.
  expect(depositTerms({ token: 't', amountDueCents: 4000, ...prepay }, 3)).toMatchObject(terms);
});

test('a deposit is only charged for whole units, and never exceeds the price', () => {
  // 2.7 units count as 2, so 2 × 250 = 500.
  expect([depositForCount(250, 2.7), depositForCount(undefined, 2)]).toEqual([500, 0]);
  expect(amountDueNowCents(12_000, 15_000, false)).toBe(12_000);
});

// The price is 3 × 2000 = 6000 and the usual deposit 3 × 500 = 1500. A deposit of 2500 a day would
// make 7500, so it is capped at 6000. Without online payment nothing is due now, and the booking
// is blocked only if paying on site is ruled out too.
test.each([
  [{}, false, { dueNowCents: 1500, payFull: false }],
  [{}, true, { dueNowCents: 6000, payFull: true }],
  [{ allowOnsitePayment: false }, false, { dueNowCents: 6000, payFull: true }],
  [{ caparraPerUmbrellaDayCents: 2500 }, false, { dueNowCents: 6000, depositCents: 6000 }],
  [{ onlinePaymentAvailable: false }, true, { dueNowCents: 0, payFull: false, isBlocked: false }],
  [{ onlinePaymentAvailable: false, allowOnsitePayment: false }, false, { dueNowCents: 0, isBlocked: true }],
])(
  'the amounts for three days under an umbrella, with the terms %o, and everything paid now: %s',
  (info, allNow, amounts) => {
    expect(beachAmounts({ caparraPerUmbrellaDayCents: 500, ...info }, 2000, 3, allNow)).toMatchObject(
      amounts,
    );
  },
);

test.each<[Partial<TableBookingState>, TableBookingStep]>([
  [{}, 'day'],
  [{ selectedDate: '2026-03-05' }, 'time'],
  [{ selectedDate: '2026-03-05', selectedSlot: '20:00' }, 'menu-mode'],
  [{ selectedDate: '2026-03-05', selectedSlot: '20:00', menuMode: 'AT_RESTAURANT' }, 'contacts'],
])('with the choices %o, an address with the last step leads to "%s"', (chosen, step) => {
  // The address asks for the last step, but the result is the first one whose choice is still
  // missing.
  expect(reachedStep('contacts', { ...NEW_TABLE_BOOKING, ...chosen })).toBe(step);
});
