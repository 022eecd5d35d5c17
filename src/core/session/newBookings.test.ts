/*
 * Checks the counts through the hook and through direct reads, including how often a change is
 * announced.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { clearAllNewBookings, markNewBooking, readNewBookings, useNewBookingsCount } from './newBookings';

/**
 * Written out again because the module doesn't export it. Another prefix there would lose the
 * counts already on devices.
 */
const PREFIX = 'ovt-cliente-prenotazioni-nuove:';

beforeEach(() => localStorage.clear());

it('counts the new bookings of each customer until they look at the list', () => {
  const { result, rerender } = renderHook(({ path }) => useNewBookingsCount(7, path), {
    initialProps: { path: '/cliente/cerca' },
  });
  act(() => [7, 7, 7, 9].forEach(markNewBooking));
  expect(result.current).toBe(3);

  const announced = vi.fn<() => void>();
  window.addEventListener('ovt-cliente-prenotazioni-nuove', announced);
  rerender({ path: '/cliente/prenotazioni/41' });
  expect(result.current).toBe(0);
  expect([readNewBookings(7), readNewBookings(9)]).toEqual([0, 1]);
  // Only the removal announces. The effect runs again with a count of 0 and removes nothing.
  expect(announced).toHaveBeenCalledTimes(1);

  clearAllNewBookings();
  expect(readNewBookings(9)).toBe(0);
  expect(announced).toHaveBeenCalledTimes(2);
});

// `Number` turns `tre` into NaN, and `1.5` fails the integer check.
it.each(['1.5', '0', '-2', 'tre', ''])('a stored %j counts as no new bookings', (stored) => {
  localStorage.setItem(`${PREFIX}7`, stored);
  expect(readNewBookings(7)).toBe(0);
});
