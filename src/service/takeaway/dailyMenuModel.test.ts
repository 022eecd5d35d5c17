/*
 * Checks how dishes are grouped for the daily menu and how near a pickup must be to count as
 * urgent. The tests use small hand-made rows and a fixed time, so the real clock plays no part.
 */
import { expect, test } from 'vitest';
import { groupTakeawayEntries } from './dailyMenuModel';
import { pickupUrgency, type TakeawayMenuEntry } from './takeawayModel';

const dish = (id: number, fields: Partial<TakeawayMenuEntry>) => ({
  id,
  name: '',
  price: 1,
  publishedToday: false,
  inRepertoire: false,
  ...fields,
});
const ids = (rows: { id: number }[]) => rows.map(({ id }) => id);

test('sorts groups by display order, counts a missing one as 0, and leaves out dishes without a category', () => {
  const groups = groupTakeawayEntries([
    dish(1, { categoryId: 1, categoryName: 'Pizze', categoryDisplayOrder: 2, displayOrder: 1 }),
    dish(2, { categoryId: 1, subcategoryId: 7 }),
    dish(3, { categoryId: 1, subcategoryId: null, displayOrder: null }),
    dish(4, { categoryId: 2 }),
    dish(5, { categoryId: null }),
  ]);
  // Category 2 has no order, counts as 0 and comes before Pizze with 2. Inside Pizze, dish 3
  // counts as 0 and comes before dish 1.
  expect(
    groups.map(({ name, subcategories, loose }) => [
      name,
      subcategories.map(({ entries }) => ids(entries)),
      ids(loose),
    ]),
  ).toEqual([
    ['Senza categoria', [], [4]],
    ['Pizze', [[2]], [3, 1]],
  ]);
});

test.each([
  [null, 'warn'],
  ['2026-05-01T18:00:20Z', 'late'],
  ['2026-05-01T18:15:00Z', 'warn'],
  ['2026-05-01T18:16:00Z', undefined],
])('at 18:00, the urgency of a pickup at %s is %s', (time, urgency) => {
  // 20 seconds are 0.33 minutes, rounded to 0, so late. Null gives NaN, which fails both
  // comparisons and ends as warn.
  expect(pickupUrgency(time, Date.parse('2026-05-01T18:00:00Z'))).toBe(urgency);
});
