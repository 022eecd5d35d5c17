/*
 * Checks when a member's tables expire, and that another member sees none.
 */
import { expect, it, vi } from 'vitest';
import { MY_TABLES_STORAGE_KEY, myTableNumbers, rememberMyTable } from './myTables';

it('a table counts as mine for twelve hours', () => {
  localStorage.setItem(MY_TABLES_STORAGE_KEY, '["nonsense"]');
  vi.useFakeTimers({ now: 0 });
  rememberMyTable('ada', 4);
  vi.setSystemTime(60_000);
  rememberMyTable('ada', 7);
  // Table 4 is now 721 minutes old and is dropped; table 7 is exactly 720, which still counts.
  vi.setSystemTime(721 * 60_000);
  expect(myTableNumbers('ada')).toEqual(new Set([7]));
  expect(JSON.parse(localStorage.getItem(MY_TABLES_STORAGE_KEY)!)).toEqual({ 7: 60_000, member: 'ada' });
  expect(myTableNumbers('bruno').size).toBe(0);
  vi.useRealTimers();
});
