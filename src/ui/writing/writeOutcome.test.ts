/*
 * Checks how the result of a write is judged from three things: the server's answer, a read of
 * what was stored, and whether the attempt is a repeat. The table covers the outcomes that are
 * settled within the call. The two tests after it cover `isDoneLater`, which settles after
 * `outcomeOf` has returned.
 */
import { QueryClient } from '@tanstack/react-query';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { connectionRestored } from '../../core/cache/connectionRestored';
import { HttpError } from '../../core/http/send';
import { outcomeOf } from './writeOutcome';

/**
 * Without a status the error has no response, which counts as a lost answer.
 */
const answer = (status?: number) =>
  new HttpError('', { url: '', method: 'PUT' }, status ? ({ status } as HttpError['response']) : undefined);

// The fake clock jumps to the next timer by itself, so retries and time limits pass without real
// waiting.
beforeEach(() => void vi.useFakeTimers().setTimerTickMode('nextTimerAsync'));
afterEach(() => void vi.useRealTimers());

// Rows without `read` have an `isDone` that answers undefined, meaning that it can't tell. That is
// why a repeated 409 ends as `repeatRefused` there, but as `done` or `failed` where the read gives
// an answer.
test.each([
  { after: 'an answer', kind: 'done' },
  { after: 'a refusal', error: answer(409), kind: 'failed' },
  { after: 'a refusal', error: answer(409), isRepeat: true, read: true, kind: 'done' },
  { after: 'a refusal', error: answer(409), isRepeat: true, read: false, kind: 'failed' },
  { after: 'a refusal', error: answer(409), isRepeat: true, kind: 'repeatRefused' },
  { after: 'no answer', error: answer(), kind: 'unknown' },
  { after: 'no answer', error: answer(), read: true, kind: 'done' },
  { after: 'no answer', error: answer(), read: false, kind: 'failed' },
  { after: "a gateway's timeout", error: answer(504), read: false, kind: 'unknown' },
  { after: 'no answer', error: answer(), canBeLost: false, kind: 'failed' },
])(
  'after $after (retry: $isRepeat) and a read that says $read, a write is $kind',
  async ({ error, read, canBeLost = true, isRepeat = false, kind }) => {
    const send = async () => (error ? Promise.reject(error) : 'stored');
    const isDone = async () => read;
    expect(await outcomeOf(new QueryClient(), { send, isDone, canBeLost, isRepeat })).toMatchObject({ kind });
  },
);

test('an unknown outcome becomes known when the connection is back', async () => {
  let isOnline = false;
  const outcome = await outcomeOf(new QueryClient(), {
    send: () => Promise.reject(answer()),
    isDone: async () => isOnline || Promise.reject(answer()),
    canBeLost: true,
    isRepeat: false,
  });
  isOnline = true;
  // Sets off a new read, which now succeeds.
  connectionRestored.notify();
  expect(outcome.kind === 'unknown' && (await outcome.isDoneLater)).toBe(true);
});

test('stops waiting for the connection once the outcome is known', async () => {
  const outcome = await outcomeOf(new QueryClient(), {
    send: () => Promise.reject(answer()),
    // This read takes 10 seconds, so the outcome is still unknown when `outcomeOf` returns, and
    // the same read settles it later.
    isDone: () => new Promise((tell) => setTimeout(tell, 10_000, true)),
    canBeLost: true,
    isRepeat: false,
  });
  expect(outcome.kind === 'unknown' && (await outcome.isDoneLater)).toBe(true);
  // The listener must be gone although the connection event never came.
  expect(connectionRestored.count).toBe(0);
});
