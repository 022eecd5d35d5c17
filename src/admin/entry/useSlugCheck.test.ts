/*
 * Checks that useSlugCheck gives up after one renewal if the server keeps refusing its token.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { apiClient } from '../../core/http/apiClient';
import { useSlugCheck } from './useSlugCheck';

afterEach(() => vi.useRealTimers());

test('a rejected token is renewed once, and not forever', async () => {
  vi.useFakeTimers();
  const asked: string[] = [];
  vi.spyOn(apiClient, 'get').mockImplementation(async (path: string) => {
    asked.push(path.replace('/api/auth/', ''));
    if (path.endsWith('check-slug')) throw { response: { status: 401 } };
    // The count makes the second token differ from the first.
    return { data: { token: `token ${asked.length}` } } as never;
  });
  // Strict mode would run the effects twice on mount and add a second token request to the list.
  const { result } = renderHook(() => useSlugCheck('gatto-nero', 'Gatto Nero'), { reactStrictMode: false });
  // Going second by second lets React render in between, so that each new timer is set before time
  // moves on.
  for (let second = 0; second < 10; second += 1) await act(() => vi.advanceTimersByTimeAsync(1_000));
  expect(asked).toEqual(['registration-token', 'check-slug', 'registration-token', 'check-slug']);
  expect(result.current.status).toBe('idle');
});
