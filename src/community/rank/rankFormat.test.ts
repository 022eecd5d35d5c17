/*
 * Checks the texts and limits of the ranking's helpers through fixed inputs, with emphasis on the
 * edges: halves, negative amounts, invalid times and the singular.
 */
import { expect, test } from 'vitest';
import {
  clampPercent,
  formatLastComputedAt,
  formatObjectiveValue,
  formatRankCents,
  formatRankCount,
  needsVisitCountNote,
  timeLeft,
} from './rankFormat';

/**
 * The currency format puts a non-breaking space before the euro sign, which would make a
 * comparison with an ordinary space fail.
 */
const plain = (text: string) => text.replaceAll('\u00a0', ' ');

test('formats numbers and amounts in Italian', () => {
  // `Math.round` rounds halves upwards, so 2.5 gives 3 but -2.5 gives -2.
  expect([999, 1000, -1234, 2.5, -2.5].map(formatRankCount)).toEqual(['999', '1.000', '-1.234', '3', '-2']);
  expect([0, 5, 123_456, -250].map(formatRankCents).map(plain)).toEqual([
    '0,00 €',
    '0,05 €',
    '1.234,56 €',
    '-2,50 €',
  ]);
  expect([104.6, -3, 49.5, undefined, NaN].map(clampPercent)).toEqual([100, 0, 50, 0, 0]);
  expect(plain(formatObjectiveValue('grazie-di-cuore', 1250))).toBe('12,50 €');
  expect(formatObjectiveValue('vetrina-affollata', 1250)).toBe('1.250');
});

test.each([
  ['2026-09-03T14:05', 'alle 14:05'],
  ['2026-09-02T23:59', 'il 02/09 alle 23:59'],
  ['2025-09-03T14:05', 'il 03/09 alle 14:05'],
  ['presto', ''],
  [null, ''],
])('the time of the last update, %s, is shown as "%s"', (moment, text) => {
  // The current time is passed in, so the result doesn't depend on the day of the run. Times
  // without an offset are read as local, so the cases hold in each time zone. The year isn't
  // shown, but it counts when deciding whether the moment is today.
  expect(formatLastComputedAt(moment, new Date('2026-09-03T15:00'))).toBe(text);
});

test('explains how visits are counted, unless the description already does', () => {
  const visits = (description: string) => needsVisitCountNote({ code: 'vetrina-affollata', description });
  expect([visits(''), visits('Ogni 6 ORE'), visits('Ogni 6ore')]).toEqual([true, false, false]);
});

test('announces the last day, and uses the singular for one day or venue', () => {
  const season = { code: 'A', name: null, lastComputedAt: null };
  expect(timeLeft({ ...season, daysLeft: 1, participantsTotal: 1 })).toBe(
    '1 giorno alla fine. In gara 1 locale.',
  );
  expect(timeLeft({ ...season, daysLeft: 0, participantsTotal: 2 })).toMatch(/^Ultimo giorno/);
});
