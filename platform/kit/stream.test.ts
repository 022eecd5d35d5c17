/*
 * Breaks an event stream and checks which orders the client's own reader has heard in the end.
 * `follow` starts a server and the reader, and continues once the reader reports an open stream.
 * The test then publishes an order, cuts the stream and publishes two more. It polls `heard`,
 * because events arrive some time after `announce` returns.
 */
import { serve } from '@hono/node-server';
import type { AddressInfo } from 'node:net';
import { expect, it, onTestFinished } from 'vitest';
import { runSseStream } from '../../src/core/stream/eventStream';
import { Platform } from './platform';
import { anyone, Server } from './server';

const PATH = '/api/orders/stream';

/** Starts a server with a stream of orders, and collects the orders that the client's own reader receives. */
async function follow() {
  const platform = new Platform({ origin: '', demoPassword: '' });
  const server = new Server(platform);
  server.stream(PATH, anyone, () => 'orders');
  // Cutting a stream destroys its Node socket, so this needs a real connection instead of
  // `app.request`. Port 0 lets the system pick a free port, which is read back below.
  const listener = serve({ fetch: server.app.fetch, port: 0, hostname: 'localhost' });
  await new Promise((resolve) => listener.once('listening', resolve));

  const heard: number[] = [];
  const reader = new AbortController();
  onTestFinished(() => {
    reader.abort();
    listener.close();
  });
  await new Promise<void>((opened) => {
    void runSseStream(`http://localhost:${(listener.address() as AddressInfo).port}${PATH}`, {
      getToken: async () => undefined,
      refreshAuth: async () => {},
      onEvent: ({ event, data }) => event === 'new-order' && heard.push(Number(data)),
      onOpen: opened,
      signal: reader.signal,
      sleep: async () => {},
    });
  });
  const announce = (order: number) => platform.events.publish('orders', 'new-order', order);
  return { platform, heard, announce };
}

it.each([
  ['in the middle of an event', 'event: new-order\ndata: 2', 0],
  ['between the two halves of a line end', 'event: new-order\r\ndata: 2\r\n\r', 0],
  // In the app, six retries with the waits between them take a minute.
  ['for a minute', '', 6],
])('a stream that breaks %s delivers every later order once', async (_how, halfWritten, refusals) => {
  const { platform, heard, announce } = await follow();
  announce(1);
  // Wait for order 1, so that the cut comes after it has been heard.
  await expect.poll(() => heard).toEqual([1]);

  platform.disturbances.plan('GET', PATH, { status: 503, times: refusals });
  await platform.disturbances.cutStreams(halfWritten);
  announce(2);
  announce(3);
  // If the half-written `data: 2` were also taken as an event, 2 would appear twice and the lists
  // would never match.
  await expect.poll(() => heard).toEqual([1, 2, 3]);
});
