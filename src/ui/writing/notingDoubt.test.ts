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
])('%s: is it in doubt whether it was sent?', async (_what, wasInDoubt, failure, isInDoubt) => {
  let noted = wasInDoubt;
  const send = () => (failure ? Promise.reject(failure) : Promise.resolve());
  await notingDoubt(wasInDoubt, (now) => (noted = now), send).catch(() => undefined);
  expect(noted).toBe(isInDoubt);
});
