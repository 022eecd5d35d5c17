/*
 * Runs the real queue against a mock server whose answers the variables below control. Each test
 * starts with empty storage, no network, three confirmed orders and a session for the cook. Tests
 * queue changes with `step` or `movement`, usually set `online`, and then send with `replay` or
 * `open`. They mostly compare what reached the server (`writes`) with what the member is told
 * (`labels`). The session in `outbox.ts` is shared by the whole module, so `open` ends the
 * previous one before it starts another.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { NO_NETWORK, mockServer, type Asked } from '../../testing/mockServer';
import { queryClient } from '../../core/http/queryClient';
import * as deviceStore from '../../core/native/deviceStore';
import { abandonOutboxAction, flushOutbox, queueOfflineAction, startOutboxSync, useOutbox } from './outbox';
import type { OfflineAction } from './outboxModel';
import { OUTBOX_STORAGE_KEY } from './outboxStore';

const COOK = { email: 'cucina@osteria.example', restaurantId: 1 };

/** The server's orders, and whether it can be reached. */
let orders: Record<number, string>;
let online: boolean;
/**
 * While this is set, writes are answered with this HTTP status. Reads still succeed, so an action
 * with `seen` gets past its check and is refused only when it is sent.
 */
let refuses: number | undefined;
let log: Asked[];
/** Answers for other addresses. */
let listed: Record<string, unknown>;
/** Runs while a change is being sent. */
let meanwhile: () => unknown;

/**
 * Does nothing at first, so that `open` can call it before there is a session.
 */
let stop = () => {};
let outbox: { current: ReturnType<typeof useOutbox> };
const labels = () => ({
  pending: outbox.current.pending.map(({ label }) => label),
  givenUp: outbox.current.givenUp.map(({ label }) => label),
});
const colleagues = () => outbox.current.colleagues.map(({ label }) => label);
/**
 * Reads are left out, because an action with `seen` looks up its record before it is sent.
 */
const writes = () => log.filter(({ method }) => method !== 'GET').map(({ path, body }) => [path, body]);

/**
 * `startOutboxSync` starts a flush without returning its promise, so the tests can only give it a
 * moment to finish.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 5)));
const replay = () => act(flushOutbox);

async function open(member = COOK): Promise<void> {
  stop();
  stop = startOutboxSync(member);
  await settle();
}

/** The cook sees an order with the status `from`, and moves it to the status `to`. */
const step = (id: number, from: string, to: string) =>
  act(() =>
    queueOfflineAction({
      method: 'PUT',
      url: `/api/orders/${id}/status`,
      body: { status: to },
      label: `${to} ${id}`,
      key: `order-status:${id}`,
      seen: { list: '/api/orders', id, statuses: [from], target: to, queryKey: ['orders'] },
    }),
  );
const sent = (id: number, status: string) => [`/api/orders/${id}/status`, { status }];

/**
 * Without `seen`, the action is sent with no look at the server first. Without `key`, it never
 * replaces another one.
 */
const movement = (label: string, key?: string) =>
  act(() => queueOfflineAction({ method: 'POST', url: '/api/stock', body: { label }, label, key }));

beforeEach(async () => {
  localStorage.clear();
  orders = { 1: 'CONFIRMED', 2: 'CONFIRMED', 3: 'CONFIRMED' };
  online = false;
  refuses = undefined;
  listed = {};
  meanwhile = () => undefined;
  log = mockServer(async ({ method, url, path, body }) => {
    if (!online) return NO_NETWORK;
    if (listed[url]) return { data: listed[url] };
    if (method === 'GET')
      return { data: Object.entries(orders).map(([id, status]) => ({ id: Number(id), status })) };
    if (refuses) return { status: refuses };
    // Runs before the order changes and before the answer, so the action being sent is still in
    // the queue.
    await meanwhile();
    // `/api/orders/3/status` splits into '', 'api', 'orders', '3' and 'status', which gives 3.
    // `/api/stock` has no such part, so the result is NaN and no order changes.
    const id = Number(path.split('/')[3]);
    if (id) orders[id] = (body as { status: string }).status;
    return {};
  });
  outbox = renderHook(useOutbox).result;
  await open();
});
// The arrow function looks up `stop` after the test. Passing `stop` itself would register the
// empty function from above.
afterEach(() => stop());

it('after a restart, each step is sent once and in order, except for an order that has moved on', async () => {
  const refresh = vi.spyOn(queryClient, 'invalidateQueries');
  // The ids are out of numerical order, so the test can tell the order of queueing from the order
  // of ids.
  for (const id of [3, 1, 2]) await step(id, 'CONFIRMED', 'READY');
  await replay();
  expect(labels().pending).toEqual(['READY 3', 'READY 1', 'READY 2']);
  expect(refresh).not.toHaveBeenCalled();

  // The queued step expects CONFIRMED. It has no `settled` list, so it is dropped without a
  // report.
  orders[1] = 'DELIVERED';
  online = true;
  await open();
  expect(writes()).toEqual([sent(3, 'READY'), sent(2, 'READY')]);
  expect(orders).toEqual({ 1: 'DELIVERED', 2: 'READY', 3: 'READY' });
  expect(labels().pending).toEqual([]);
  // Three actions leave the queue, but the screens are refreshed once, after the loop in
  // `drainOutbox`.
  expect(refresh).toHaveBeenCalledOnce();
});

describe('a newer change', () => {
  it('of a status replaces the older one, whether or not that one has arrived', async () => {
    await step(1, 'CONFIRMED', 'READY');
    await step(2, 'CONFIRMED', 'READY');
    // The merged action takes the first place and expects CONFIRMED or READY. The server still has
    // CONFIRMED, so DELIVERED is sent directly.
    await step(1, 'READY', 'DELIVERED');
    expect(labels().pending).toEqual(['DELIVERED 1', 'READY 2']);
    online = true;
    await replay();
    expect(writes()).toEqual([sent(1, 'DELIVERED'), sent(2, 'READY')]);
  });

  it.each([
    ['READY', ['CONFIRMED', 'READY', 'CONFIRMED']],
    ['DELIVERED', ['CONFIRMED', 'READY', 'DELIVERED', 'READY']],
  ])("that undoes a step does not affect a colleague's %s", async (colleagues, path) => {
    // `index` counts from the start of `path`, so `path[index]` is the status just before `to`. In
    // the first case, the second step returns to the original status, and the action is removed.
    // In the second, READY undoes DELIVERED, which leaves only CONFIRMED as expected, so the
    // colleague's DELIVERED stops the action.
    for (const [index, to] of path.slice(1).entries()) await step(1, path[index]!, to);
    orders[1] = colleagues;
    online = true;
    await replay();
    expect(writes()).toEqual([]);
    expect(labels().pending).toEqual([]);
  });

  it('of a stock count goes after the movements that it includes', async () => {
    await movement('conta 10', 'count:1');
    await movement('carico +5');
    await movement('carico +5');
    // Has the key of the first count but no `seen`, so the older count is removed and this one
    // goes to the end. The two equal movements have no key, and both stay.
    await movement('conta 12', 'count:1');
    expect(labels().pending).toEqual(['carico +5', 'carico +5', 'conta 12']);
  });

  it('that is made while the older one is being sent is sent afterwards', async () => {
    await step(1, 'CONFIRMED', 'READY');
    online = true;
    meanwhile = async () => {
      // Without this reset, sending the newer change would queue it yet again.
      meanwhile = () => undefined;
      // The copied `id` is overwritten with a new one. When the older action is then removed by
      // its id, the newer one stays.
      await queueOfflineAction({ ...outbox.current.pending[0]!, ...delivered });
      await queueOfflineAction({ method: 'POST', url: '/api/stock', label: 'carico' });
    };
    const delivered: Partial<OfflineAction> = {
      body: { status: 'DELIVERED' },
      seen: { list: '/api/orders', id: 1, statuses: ['READY'], target: 'DELIVERED' },
    };
    await replay();
    expect(writes()).toEqual([sent(1, 'READY'), sent(1, 'DELIVERED'), ['/api/stock', undefined]]);
    expect(JSON.parse(localStorage.getItem(OUTBOX_STORAGE_KEY)!)).toEqual([]);
  });
});

it('an action is given up after five refusals, but never for lack of a network, and the next one is sent', async () => {
  await movement('carico');
  await step(1, 'CONFIRMED', 'READY');
  // A missing network doesn't count as an attempt, so all five refusals must come from the loop
  // below.
  for (let time = 0; time < 10; time += 1) await replay();
  online = true;
  refuses = 409;
  for (let time = 0; time < 5; time += 1) await replay();
  // A flush stops at the first failure, even at the fifth refusal that gives the action up. READY
  // 1 therefore has to wait for the next flush.
  expect(labels()).toEqual({ pending: ['READY 1'], givenUp: ['carico'] });

  refuses = undefined;
  await open();
  expect(labels()).toEqual({ pending: [], givenUp: ['carico'] });
  expect(orders[1]).toBe('READY');
});

it("only the author's session sends an action, and colleagues see it, but other venues do not", async () => {
  await step(1, 'CONFIRMED', 'READY');
  online = true;
  await open({ email: 'sala@osteria.example', restaurantId: 1 });
  expect(labels()).toEqual({ pending: [], givenUp: [] });
  expect(colleagues()).toEqual(['READY 1']);
  await open({ email: COOK.email, restaurantId: 2 });
  expect(colleagues()).toEqual([]);
  expect(writes()).toEqual([]);

  await open();
  expect(writes()).toEqual([sent(1, 'READY')]);
});

it('an order whose steps are cancelled without a network is shown as it was before them', async () => {
  const [served, other] = [1, 2].map((id) => ({ id, status: 'DELIVERED' }));
  queryClient.setQueryData(['orders'], [served, other]);
  await step(1, 'CONFIRMED', 'READY');
  await step(1, 'READY', 'DELIVERED');
  // The merged action has the statuses CONFIRMED and READY. The first is what the member saw
  // before both steps, so the cached order goes back to it.
  await act(() => abandonOutboxAction(outbox.current.pending[0]!.id));
  expect(queryClient.getQueryData(['orders'])).toEqual([{ id: 1, status: 'CONFIRMED' }, other]);
});

it('a step is reported as failed if its order is no longer listed', async () => {
  await step(9, 'CONFIRMED', 'READY');
  online = true;
  await replay();
  expect(labels()).toEqual({ pending: [], givenUp: ['READY 9'] });
});

it.each([
  ['CONFIRMED', ['Cancella']],
  ['CANCELLED', []],
])(
  'a cancellation that finds the booking %s is only reported if the booking still stands',
  async (status, givenUp) => {
    const [list, url] = ['/api/reservations', '/api/reservations/4/status'];
    // Neither case finds PENDING, so nothing is sent. CANCELLED is in `settled`, so that action
    // leaves silently, while CONFIRMED is not, so the member is told.
    const seen = { list, id: 4, statuses: ['PENDING'], target: 'CANCELLED', settled: ['CANCELLED'] };
    await act(() => queueOfflineAction({ method: 'PUT', url, label: 'Cancella', seen }));
    listed = { [list]: [{ id: 4, status }] };
    online = true;
    await replay();
    expect(writes()).toEqual([]);
    expect(labels()).toEqual({ pending: [], givenUp });
  },
);

it('the whole list of orders is only read for an order that is too old for the short one', async () => {
  const newest = '/api/orders?limit=200';
  const seen = { list: '/api/orders', newest, statuses: ['CONFIRMED'], target: 'READY' };
  for (const [id, createdAt] of [
    [1, '2026-03-01'],
    [9, '2026-03-05'],
    [2, '2026-03-01'],
  ] as const)
    await act(() =>
      queueOfflineAction({
        method: 'PUT',
        url: `/api/orders/${id}/status`,
        body: { status: 'READY' },
        label: `${id}`,
        seen: { ...seen, id, createdAt },
      }),
    );
  listed = { [newest]: [{ id: 1, status: 'CONFIRMED', createdAt: '2026-03-03' }] };
  online = true;
  await replay();
  const reads = log.filter(({ method }) => method === 'GET').map(({ url }) => url);
  // Order 1 is in the short list. Order 9 is missing but newer than the oldest entry there, so it
  // counts as gone without another read. Order 2 is older than that entry, so the whole list is
  // read.
  expect(reads.slice(-4)).toEqual([newest, newest, newest, '/api/orders']);
  expect(writes()).toEqual([sent(1, 'READY'), sent(2, 'READY')]);
  expect(labels().givenUp).toEqual(['9']);
});

it('actions from another tab are sent, those of an older version are reported, and damaged ones are ignored', async () => {
  const row = { id: 'a', method: 'POST', url: '/api/stock', label: 'altrove', attempts: 0 };
  const theirs = { ...row, member: COOK.email, venue: 1 };
  // The first three rows are damaged: two aren't objects, and one has an empty `seen`. Row 'b'
  // names no member, so it is reported and never sent.
  const rows = [null, 7, { ...theirs, seen: {} }, { ...row, id: 'b', label: 'prima' }, theirs];
  localStorage.setItem(OUTBOX_STORAGE_KEY, JSON.stringify(rows));
  // Browsers fire this event only in the other tabs, so the test has to dispatch it itself.
  window.dispatchEvent(new StorageEvent('storage', { key: OUTBOX_STORAGE_KEY }));
  await settle();
  expect(labels()).toEqual({ pending: ['altrove'], givenUp: ['prima'] });
  expect(await movement('qui')).toBe(true);
  online = true;
  await replay();
  expect(writes()).toHaveLength(2);
});

it('sending stops when the session ends', async () => {
  await movement('primo');
  await movement('secondo');
  online = true;
  // Ends the session during the first request. The loop keeps its own copy of the member, so it is
  // the aborted signal that holds back the second action.
  meanwhile = () => stop();
  await replay();
  expect(writes()).toHaveLength(1);
});

it('a short failure of the storage does not lose the queue', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  await movement('primo');
  // The read fails before anything is written, so the stored queue keeps its first action.
  vi.spyOn(deviceStore, 'nativeStoreList').mockRejectedValueOnce(new Error('disk'));
  expect(await movement('secondo')).toBe(false);
  await open();
  expect(labels().pending).toEqual(['primo']);
});

it('the 101st action pushes out the oldest one, which is reported', async () => {
  // Counts from 0 to 100, which makes 101 actions.
  for (let count = 0; count <= 100; count += 1) await movement(`${count}`);
  expect(labels().pending).toHaveLength(100);
  expect(labels().givenUp).toEqual(['0']);
});
