/*
 * Tests the reconnecting stream with a simulated `fetch`, clock and sleep, so that no test of the
 * delays really waits. `follow` feeds the stream a list of connections and records requests,
 * renewals and waits in order. The tests of `authenticatedSse` replace only `fetch` and stop the
 * stream themselves.
 */
import { describe, expect, it, vi } from 'vitest';
import { sessionEndedError } from '../http/errors';
import { authenticatedSse, reconnectDelayMs, runSseStream } from './eventStream';

// The delay doubles from 1000 ms, is capped at 30000, and varies by a quarter. Three failures give
// 4000, so 3000 to 5000. Six would give 32000, so the cap applies: 22500 to 37500.
it.each([
  [0, 0, 0],
  [1, 750, 1_250],
  [2, 1_500, 2_500],
  [3, 3_000, 5_000],
  [5, 12_000, 20_000],
  [6, 22_500, 37_500],
  [60, 22_500, 37_500],
])('after %i failures it waits between %i and %i ms', (failures, least, most) => {
  expect(reconnectDelayMs(failures, () => 0)).toBe(least);
  expect(reconnectDelayMs(failures, () => 1)).toBe(most);
});

/** A simulated connection. `lives` is its duration in milliseconds. */
interface Connection {
  status?: number;
  text?: string;
  lives?: number;
  breaks?: boolean;
}

/** Follows a stream over these connections until none is left, and returns what happened. */
async function follow(connections: Connection[], refreshAuth = async () => {}, onEvent = () => {}) {
  const steps: string[] = [];
  const controller = new AbortController();
  let time = 0;
  // The middle value cancels the variation, so the recorded waits are exactly 1000, 2000 and 4000.
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  vi.stubGlobal('fetch', async (_url: string, { headers }: { headers: Record<string, string> }) => {
    const lastId = headers['Last-Event-ID'];
    steps.push(lastId ? `asks after ${lastId}` : 'asks');
    const connection = connections.shift();
    // Aborting is what ends the loop when the list is used up. This extra request is the last
    // "asks" in the expected steps, unless the session ended before.
    if (!connection) {
      controller.abort();
      throw controller.signal.reason;
    }
    const { status = 200, text = '', lives = 0, breaks = false } = connection;
    const body = new ReadableStream<Uint8Array>({
      start: (stream) => stream.enqueue(new TextEncoder().encode(text)),
      // The first chunk, even an empty one, fills the stream's queue. So this runs only once the
      // reader has taken it, after the opening time was noted, and `lives` counts as the
      // connection's duration.
      pull(stream) {
        time += lives;
        if (breaks) stream.error(new Error('broken'));
        else stream.close();
      },
    });
    return new Response(body, { status });
  });

  await runSseStream('/api/orders/stream', {
    getToken: async () => 'token',
    refreshAuth: async () => {
      steps.push('renews');
      await refreshAuth();
    },
    onEvent,
    signal: controller.signal,
    sleep: async (ms) => void steps.push(`waits ${ms}`),
    now: () => time,
  });
  return steps;
}

describe('a stream', () => {
  it('reconnects at once after a healthy connection, and ever later after short, refused and broken ones', async () => {
    const steps = await follow([
      { lives: 10_000 },
      { lives: 2_000 },
      { status: 503 },
      { lives: 10_000, breaks: true },
      { lives: 10_000 },
    ]);
    // 10 seconds are healthy, so there is no wait. Then 2 seconds, the 503 and the broken
    // connection count as failures one to three. The broken one lasted 10 seconds, too, but only a
    // regular end resets the count.
    const waits = ['asks', 'asks', 'waits 1000', 'asks', 'waits 2000', 'asks', 'waits 4000', 'asks', 'asks'];
    expect(steps).toEqual(waits);
  });

  it('renews the token once, and once more after a delay', async () => {
    const steps = await follow([{ status: 401 }, { status: 401 }, { status: 401 }, { lives: 10_000 }]);
    // The second 401 comes right after a renewal and counts as a failure. The wait that follows
    // allows another renewal, which the third 401 uses.
    expect(steps).toEqual(['asks', 'renews', 'asks', 'waits 1000', 'asks', 'renews', 'asks', 'asks']);
  });

  it('ends with the session, but continues after a network failure', async () => {
    const ended = async () => Promise.reject(sessionEndedError('over'));
    // The second connection is never asked for, because a refused renewal ends the stream. A plain
    // error below counts as a failure and leads to a retry.
    expect(await follow([{ status: 401 }, {}], ended)).toEqual(['asks', 'renews']);
    const unreachable = async () => Promise.reject(new Error('Network Error'));
    expect(await follow([{ status: 401 }], unreachable)).toEqual(['asks', 'renews', 'waits 1000', 'asks']);
  });

  it('continues after the last complete event', async () => {
    // No blank line completes event 8, so its ID must not be sent: the server would skip an event
    // that was never handled.
    const steps = await follow([{ text: 'id: 7\ndata: a\n\nid: 8\ndata: b\r', lives: 10_000 }]);
    expect(steps).toEqual(['asks', 'asks after 7']);
  });
});

it("a hotspot's page is not taken for an open stream", async () => {
  vi.stubGlobal(
    'fetch',
    async () => new Response('<h1>Wi-Fi</h1>', { headers: { 'Content-Type': 'text/html' } }),
  );
  const onOpen = vi.fn<() => void>();
  // The rejected answer leads to `onBreak`, which stops the stream before it can reconnect.
  await new Promise<void>((resolve) => {
    const stop = authenticatedSse('/api/orders/stream', {}, onOpen, () => resolve(stop()));
  });
  expect(onOpen).not.toHaveBeenCalled();
});

it('a failing handler does not keep other handlers from their events', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const text =
    'event: new-order\ndata: no json\n\nevent: unheard\ndata: x\n\nevent: order-updated\ndata: {}\n\n';
  vi.stubGlobal('fetch', async () => new Response(text));
  await new Promise<void>((resolve) => {
    // The first handler throws because its data isn't JSON, and that is logged. The event
    // `unheard` has no handler and is skipped silently, so one error is expected in all.
    const stop = authenticatedSse('/api/orders/stream', {
      'new-order': (data) => JSON.parse(data),
      'order-updated': () => {
        stop();
        resolve();
      },
    });
  });
  expect(console.error).toHaveBeenCalledTimes(1);
});

// An ID counts even without data, but not if its event is incomplete or it contains NUL. The euro
// sign is sent as its three UTF-8 bytes, one character for each.
it.each([
  ['an id without data', 'id: 7\n\n', '7'],
  ['an incomplete event', 'id: 7\n\nid: 8\ndata: half', '7'],
  ['an id with NUL', 'id: 7\n\nid: 8\0\ndata: a\n\n', '7'],
  ['an id beyond Latin-1', 'id: €\ndata: a\n\n', '\xe2\x82\xac'],
])('sends the right ID when it reconnects after %s', async (_case, text, sent) => {
  expect(await follow([{ text, lives: 10_000 }])).toEqual(['asks', `asks after ${sent}`]);
});
