/*
 * Pins down how raw counts are cleaned and how a path and its count become a badge title,
 * including the singular form.
 */
import { expect, test } from 'vitest';
import { badgeCountsOrZero, EMPTY_BADGE_COUNTS, navBadgeForPath, normalizeBadgeCounts } from './badgeCounts';

test('reads counts as whole numbers from 0 on, and anything else as unknown', () => {
  // 2.9 is cut to 2 and -3 is raised to 0, while the text '4' is not converted and stays null like
  // the missing keys.
  const counts = normalizeBadgeCounts({ orders: 2.9, cassa: -3, forumMentions: '4' });
  expect(counts).toEqual({ ...EMPTY_BADGE_COUNTS, orders: 2, cassa: 0 });
  expect(normalizeBadgeCounts(undefined)).toEqual(EMPTY_BADGE_COUNTS);
});

test.each([
  ['/admin/orders', 1, '1 nuovo ordine da accettare'],
  ['/admin/orders', 12, '12 nuovi ordini da accettare'],
  ['/admin/forum', 1, '1 menzione non letta nel forum'],
  ['/admin/hotel/charges', 2, '2 addebiti camera non visualizzati'],
  ['/admin/orders', 0, undefined],
  ['/admin/dishes', 3, undefined],
])('the badge of %s with %i new items: %s', (path, count, title) => {
  const counts = badgeCountsOrZero({
    ...EMPTY_BADGE_COUNTS,
    orders: count,
    forumMentions: count,
    hotelCharges: count,
  });
  expect(navBadgeForPath(path, counts)?.title).toBe(title);
});
