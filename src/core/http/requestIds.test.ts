import { expect, it, onTestFinished, vi } from 'vitest';
import { createRequestIds } from './requestIds';

const CART = { name: 'Giulia', items: [1, 2] };
const afterReload = (content = CART) => createRequestIds('takeaway:roma').requestIdForBody(content);

it('an unanswered id outlives a reload, until it is answered, changed or half an hour old', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const first = afterReload();
  expect(afterReload()).toBe(first);
  expect(sessionStorage.getItem('unansweredRequest:takeaway:roma')).not.toContain('Giulia');

  createRequestIds('takeaway:roma').forget();
  const second = afterReload();
  vi.advanceTimersByTime(31 * 60_000);
  const third = afterReload();
  expect(new Set([first, second, third, afterReload({ ...CART, items: [1] })]).size).toBe(4);
});
