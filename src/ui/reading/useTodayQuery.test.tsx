/*
 * Checks that `useTodayQuery` judges an answer's age by the server's clock, not the device's.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { expect, it } from 'vitest';
import { learnServerTime } from '../../core/http/serverClock';
import { useTodayQuery } from './useTodayQuery';

it("shows today's answer even if the device's clock is a day behind", async () => {
  // Puts the server 86,400,000 ms, one day, ahead. The cache stamps answers with device time, so
  // without conversion a new one would count as yesterday's and `data` would stay undefined.
  learnServerTime(`date: ${new Date(Date.now() + 86_400_000).toUTCString()}`);
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={new QueryClient()}>{children}</QueryClientProvider>
  );
  const { result } = renderHook(() => useTodayQuery({ queryKey: ['board'], queryFn: () => 'arrivals' }), {
    wrapper,
  });
  await waitFor(() => expect(result.current.data).toBe('arrivals'));
});
