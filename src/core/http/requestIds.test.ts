import { expect, it, onTestFinished, vi } from 'vitest';
import { createRequestIds } from './requestIds';
import { HttpError } from './send';

const CART = { name: 'Giulia', items: [1, 2] };

/** Sends the body from a page that was just loaded; answers the id that it went under. */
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

it('an id serves again for the same body alone, until the server has answered or half an hour is over', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const first = await sendAfterReload(undefined);
  expect(sessionStorage.getItem('unansweredRequests:table:roma:4')).not.toContain('Giulia');
  const other = await sendAfterReload(400, { ...CART, pin: '000000' });
  // What came too soon hasn't been read.
  expect([await sendAfterReload(429), await sendAfterReload(400)]).toEqual([first, first]);

  const second = await sendAfterReload(undefined);
  expect(await sendAfterReload(200)).toBe(second);
  const third = await sendAfterReload(undefined);
  vi.advanceTimersByTime(31 * 60_000);
  expect(new Set([first, other, second, third, await sendAfterReload(undefined)]).size).toBe(5);
});
