/*
 * Takes one mounted panel through its stages on fake time: no courses, then two, then a changed
 * status, and last a failed refresh. The mock server asks `answer` anew for each request, so the
 * test swaps that function and then waits for the next poll. Each stage builds on the data that
 * the one before has left in the cache.
 */
import { notifyManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { NO_NETWORK, mockServer } from '../../testing/mockServer';
import { CourseProgressPanel } from './CourseProgressPanel';
import type { CourseProgress } from './courseProgressModel';

// TanStack Query notifies through a zero timeout by default, which would need another advance of
// the fake timers. As a microtask, an answer reaches the panel within the same `wait`.
notifyManager.setScheduler(queueMicrotask);
const link = { slug: 'osteria', table: '12', qrToken: 'prova' };
const course: CourseProgress['courses'][number] = {
  orderId: 5,
  courseNumber: 1,
  ayceMode: false,
  status: 'READY',
  statusLabel: 'Pronto da servire',
  items: [{ dishName: 'Pizza', quantity: 3, deliveredQuantity: 1 }],
  createdAt: '2026-03-05T18:05:00Z',
};

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());
const wait = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));

test('shows nothing before the first order, and keeps the progress if a refresh fails', async () => {
  let answer: Parameters<typeof mockServer>[0] = () => ({ data: { courses: [] } });
  const asked = mockServer((request) => answer(request));
  const client = new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always' } } });
  const { container } = render(
    <QueryClientProvider client={client}>
      <CourseProgressPanel link={link} />
    </QueryClientProvider>,
  );
  expect(container.innerHTML).toBe('');
  await wait(0);
  expect(container.innerHTML).toBe('');

  // Without items, so the "1/3×" line can only come from the first course.
  const latest = { ...course, orderId: 6, courseNumber: 2, statusLabel: 'In attesa', items: [] };
  answer = () => ({ data: { courses: [latest, course] } });
  await wait(12_000);
  screen.getByRole('button', { name: /^Stato delle portate \(2 in corso\)\s*In attesa/ });
  screen.getByText('1/3× Pizza al tavolo');

  // The order stays the same and only its label changes. That is what gets announced, unlike the
  // first appearance of an order.
  answer = () => ({ data: { courses: [{ ...latest, statusLabel: 'In preparazione' }, course] } });
  await wait(12_100);
  expect(screen.getByRole('status').textContent).toBe('Portata 2: In preparazione');

  answer = () => NO_NETWORK;
  await wait(12_000);
  // One request on mount and one for each of the three waits. The failed one isn't retried.
  expect(asked).toHaveLength(4);
  screen.getByText('1/3× Pizza al tavolo');
});
