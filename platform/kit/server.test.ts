/*
 * Checks the HTTP server without opening a port, by passing requests straight to its Hono app. The
 * first test makes a change through a handler, then reads the records with a second platform built
 * on the same folder. The second test puts pages from a temporary folder behind the server and
 * looks at the statuses and headers of the answers.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it, onTestFinished } from 'vitest';
import { servePages } from '../pages';
import { Platform } from './platform';
import { anyone, Server } from './server';
import { platformTable } from './store';

const entries = platformTable<{ id: number }>('entries');

it.each(['post', 'get'] as const)(
  'a change made by a %s request is on the disk before the answer',
  async (verb) => {
    const dataDir = mkdtempSync(join(tmpdir(), 'orvetta-'));
    onTestFinished(() => rmSync(dataDir, { recursive: true }));
    const start = () => new Platform({ origin: '', demoPassword: '', dataDir });
    const server = new Server(start());
    server[verb]('/api/entries', anyone, ({ platform }) => entries(platform).add({}));

    const headers = { Cookie: 'XSRF-TOKEN=token', 'X-CSRF-TOKEN': 'token' };
    const { status } = await server.app.request('/api/entries', { method: verb.toUpperCase(), headers });
    // The new platform loads its records from the folder, so it sees the row only if the write
    // finished before the answer. A table's first ID is 0 + 1 = 1.
    expect([status, entries(start()).all()]).toEqual([200, [{ id: 1 }]]);
  },
);

it('only serves files from its own folder, and prevents other sites from framing the pages', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'orvetta-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  for (const name of ['dist', 'dist-private']) {
    mkdirSync(join(folder, name));
    writeFileSync(join(folder, name, 'index.html'), name);
  }
  const { app } = new Server(new Platform({ origin: '', demoPassword: '' }));
  servePages(app, join(folder, 'dist'), () => undefined);

  // `dist-private` starts with `dist`, so comparing bare path prefixes would let it through. The
  // slash is encoded, because URL parsing would resolve a plain `/../` before the server saw it.
  expect((await app.request('/..%2fdist-private%2findex.html')).status).toBe(404);
  const { headers } = await app.request('/admin');
  expect(headers.get('Content-Security-Policy')).toBe("frame-ancestors 'self'");
  expect(headers.get('X-Content-Type-Options')).toBe('nosniff');
  expect((await app.request('/api/nothing')).headers.get('Cache-Control')).toBe('no-store');
});
