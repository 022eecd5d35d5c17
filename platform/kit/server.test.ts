// @vitest-environment node
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it, onTestFinished } from 'vitest';
import { Platform } from './platform';
import { anyone, Server } from './server';
import { platformTable } from './store';

const entries = platformTable<{ id: number }>('entries');

it.each(['post', 'get'] as const)(
  'a change made by a %s is on the disk when it is answered',
  async (verb) => {
    const dataDir = mkdtempSync(join(tmpdir(), 'orvetta-'));
    onTestFinished(() => rmSync(dataDir, { recursive: true }));
    const start = () => new Platform({ origin: '', demoPassword: '', dataDir });
    const server = new Server(start());
    server[verb]('/api/entries', anyone, ({ platform }) => entries(platform).add({}));

    const headers = { Cookie: 'XSRF-TOKEN=token', 'X-CSRF-TOKEN': 'token' };
    const { status } = await server.app.request('/api/entries', { method: verb.toUpperCase(), headers });
    expect([status, entries(start()).all()]).toEqual([200, [{ id: 1 }]]);
  },
);
