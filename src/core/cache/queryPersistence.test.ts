/*
 * Checks how the query cache is saved and restored, with `localStorage` as the device's storage
 * and a fake clock that starts at `NOW`. Copies come from `serializeCache` or from the debounced
 * saver and are read back into a new client. Their owner depends on the staff tokens, so saving
 * other tokens amounts to a change of session.
 */
import { QueryClient } from '@tanstack/react-query';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { clearStaffTokens, currentSessionMarks, saveStaffTokens } from '../session/tokens';
import {
  forgetSavedCache,
  restoreQueryCache,
  serializeCache,
  startPersistingQueryCache,
} from './queryPersistence';

const KEY = 'brisko.mobile.queryCache';
const DAY = 24 * 60 * 60 * 1000;
const NOW = Date.UTC(2026, 8, 26);

function cacheWith(orders: unknown): QueryClient {
  const client = new QueryClient();
  client.setQueryData(['orders'], orders);
  return client;
}

/**
 * Restores into an empty client, as after a restart, and checks that the returned flag agrees with
 * the cache.
 */
async function restored(): Promise<unknown> {
  const client = new QueryClient();
  const found = await restoreQueryCache(client);
  expect(client.getQueryCache().getAll()).toHaveLength(found ? 1 : 0);
  return client.getQueryData(['orders']);
}

let stop = () => {};

beforeEach(async () => {
  localStorage.clear();
  vi.useFakeTimers({ now: NOW });
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  await saveStaffTokens({ accessToken: 'a', refreshToken: 'r' });
});

afterEach(() => {
  stop();
  vi.useRealTimers();
});

describe('a saved copy', () => {
  // Each row gives the change to the saved text, its age, whether it's restored, and the number of
  // warnings. `$&` puts the matched text back, so the damaged list begins with `null` and `{}`,
  // which are dropped while `['orders']` stays. Only the text without its opening brace throws and
  // warns; a copy that is too old or has another version is deleted silently.
  it.each([
    ['is restored for one day', (text: string) => text, DAY, true, 0],
    ['is deleted after one day', (text: string) => text, DAY + 1, false, 0],
    [
      'is deleted if it has another version',
      (text: string) => text.replace('"version":1', '"version":2'),
      0,
      false,
      0,
    ],
    [
      'is restored without its damaged reads',
      (text: string) => text.replace('"queries":[', '$&null,{},'),
      0,
      true,
      0,
    ],
    ['is deleted if it is unreadable', (text: string) => text.slice(1), 0, false, 1],
  ])('%s', async (_case, change, age, isRestored, warnings) => {
    localStorage.setItem(KEY, change(serializeCache(cacheWith([1]), await currentSessionMarks(), NOW - age)));
    expect(await restored()).toEqual(isRestored ? [1] : undefined);
    expect(localStorage.getItem(KEY) !== null).toBe(isRestored);
    expect(console.warn).toHaveBeenCalledTimes(warnings);
  });

  it('is never restored in another session', async () => {
    localStorage.setItem(KEY, serializeCache(cacheWith([1]), await currentSessionMarks()));
    await clearStaffTokens();
    await saveStaffTokens({ accessToken: 'b', refreshToken: 's' });
    expect(await restored()).toBeUndefined();
    expect(localStorage.getItem(KEY)).toBeNull();
  });

  it('leaves out the largest read if it gets too long, and whatever `toSave` drops', async () => {
    // This text fills the limit of 1,500,000 characters by itself, so the whole cache is too long.
    // Reads are then kept from the smallest up: `['dishes']` fits, `['orders']` doesn't.
    const client = cacheWith('x'.repeat(1_500_000));
    const meta = { toSave: (list: number[]) => list.filter((item) => item > 1) };
    client.setQueryDefaults(['dishes'], { meta });
    client.setQueryData(['dishes'], [1, 2, 3]);
    const next = new QueryClient();
    localStorage.setItem(KEY, serializeCache(client, await currentSessionMarks()));
    expect(await restoreQueryCache(next)).toBe(true);
    expect(next.getQueryData(['dishes'])).toEqual([2, 3]);
    expect(next.getQueryData(['orders'])).toBeUndefined();
  });

  it('contains only successful reads', async () => {
    const client = cacheWith([1]);
    const fails = async () => Promise.reject(new Error('no'));
    // `prefetchQuery` swallows the error, so the failed read stays in the cache for
    // `serializeCache` to leave out.
    await client.prefetchQuery({ queryKey: ['tables'], queryFn: fails, retry: false });
    const { state } = JSON.parse(serializeCache(client, ''));
    expect(state.queries.map(({ queryKey }: { queryKey: string[] }) => queryKey)).toEqual([['orders']]);
  });
});

describe('saving', () => {
  it('waits until the cache has been quiet for a second', async () => {
    const client = new QueryClient();
    stop = startPersistingQueryCache(client);
    for (let change = 1; change <= 10; change += 1) {
      client.setQueryData(['orders'], [change]);
      await vi.advanceTimersByTimeAsync(900);
    }
    // The last change came at 8,100 ms and it's now 9,000 ms, so its timer has 100 ms left. The
    // extra millisecond below is for the store step, which runs in a task of its own.
    expect(localStorage.getItem(KEY)).toBeNull();
    await vi.advanceTimersByTimeAsync(101);
    expect(await restored()).toEqual([10]);
  });

  it('is cancelled when another person or venue takes over', async () => {
    const client = new QueryClient();
    stop = startPersistingQueryCache(client);
    client.setQueryData(['orders'], ["the former venue's"]);
    await vi.advanceTimersByTimeAsync(1_000);
    // The save has started, but stores only in a later task. Before storing, it compares the
    // `pageOwner` promise itself, not the marks, so the new promise cancels it although the tokens
    // are the same.
    await forgetSavedCache();
    await vi.advanceTimersByTimeAsync(1);
    expect(localStorage.getItem(KEY)).toBeNull();
  });

  it('stops when another tab has changed the session, until this page follows', async () => {
    const client = new QueryClient();
    stop = startPersistingQueryCache(client);
    // Lets the page read the marks of its own session before the tokens change.
    await vi.advanceTimersByTimeAsync(0);
    await saveStaffTokens({ accessToken: 'b', refreshToken: 's' });
    client.setQueryData(['orders'], ["the former venue's"]);
    await vi.advanceTimersByTimeAsync(1_000);
    expect(localStorage.getItem(KEY)).toBeNull();

    // The cache must be emptied first: once `forgetSavedCache` has adopted the new session,
    // whatever is left in it would be saved as the new venue's.
    client.clear();
    await forgetSavedCache();
    client.setQueryData(['orders'], ['its own']);
    await vi.advanceTimersByTimeAsync(1_001);
    expect(await restored()).toEqual(['its own']);
  });
});
