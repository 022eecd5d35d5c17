/*
 * Runs one send per case and compares the last value that was noted with the expected one.
 */
import { expect, test } from 'vitest';
import { HttpError } from '../../core/http/send';
import { notingDoubt } from './notingDoubt';

const answer = (status?: number) =>
  new HttpError('', { url: '', method: 'POST' }, status ? ({ status } as HttpError['response']) : undefined);

test.each([
  ['an answer', true, undefined, false],
  ['no answer', false, answer(), true],
  ['a refusal', false, answer(409), false],
  ['a refusal after a try without an answer', true, answer(409), true],
])('after %s, notes whether the outcome is in doubt', async (_what, wasInDoubt, failure, isInDoubt) => {
  // Starts from the earlier doubt. In the last case it goes from true to true on sending, and the
  // 409 then restores `wasInDoubt`, which is true as well.
  let noted = wasInDoubt;
  const send = () => (failure ? Promise.reject(failure) : Promise.resolve());
  await notingDoubt(wasInDoubt, (now) => (noted = now), send).catch(() => undefined);
  expect(noted).toBe(isInDoubt);
});
