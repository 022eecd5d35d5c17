import { expect, it, onTestFinished, vi } from 'vitest';
import { createRequestIds } from './requestIds';
import { HttpError } from './send';

const CART = { name: 'Giulia', items: [1, 2] };

/** Sends the body as if the page had just been loaded. Returns the request ID that was used. */
async function sendAfterReload(answer: number | undefined, body: object = CART): Promise<string> {
  let id = '';
  const sending = createRequestIds('table:roma:4').send(body, async ({ clientRequestId }) => {
    id = clientRequestId;
    if (answer === 200) return;
    const config = { url: '/orders', method: 'POST' };
    throw new HttpError('', config, answer ? ({ status: answer } as HttpError['response']) : undefined);
  });
  await sending.catch(() => undefined);
  return id;
}

it('a request ID is reused only for the same body, until it has arrived or half an hour has passed', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const first = await sendAfterReload(undefined);
  vi.advanceTimersByTime(29 * 60_000);
  expect(sessionStorage.getItem('unansweredRequests:table:roma:4')).not.toContain('Giulia');
  const other = await sendAfterReload(400, { ...CART, pin: '000000' });
  // The ID stays the same: a 429 wasn't read, and a refusal is about the retry, not about the first attempt.
  for (const answer of [429, 400, 403, 200]) expect(await sendAfterReload(answer)).toBe(first);

  const refused = await sendAfterReload(400);
  const third = await sendAfterReload(undefined);
  vi.advanceTimersByTime(31 * 60_000);
  expect(new Set([first, other, refused, third, await sendAfterReload(undefined)]).size).toBe(5);
});
