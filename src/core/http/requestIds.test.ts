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

it('an id serves again for the same body alone, until it has arrived or half an hour is over', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const first = await sendAfterReload(undefined);
  vi.advanceTimersByTime(29 * 60_000);
  expect(sessionStorage.getItem('unansweredRequests:table:roma:4')).not.toContain('Giulia');
  const other = await sendAfterReload(400, { ...CART, pin: '000000' });
  // What came too soon hasn't been read, and what was refused is the second try, not the first.
  for (const answer of [429, 400, 403, 200]) expect(await sendAfterReload(answer)).toBe(first);

  const refused = await sendAfterReload(400);
  const third = await sendAfterReload(undefined);
  vi.advanceTimersByTime(31 * 60_000);
  expect(new Set([first, other, refused, third, await sendAfterReload(undefined)]).size).toBe(5);
});
