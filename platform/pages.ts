import { readFile } from 'node:fs/promises';
import { extname, join, normalize, resolve, sep } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Hono } from 'hono';

/** Serves the built client. Every address that isn't a file belongs to one of its screens. */

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.webmanifest': 'application/manifest+json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
  '.txt': 'text/plain; charset=utf-8',
};
const COMPRESSED = new Set(['.html', '.js', '.css', '.json', '.svg', '.txt']);

interface Page {
  body: Uint8Array<ArrayBuffer>;
  headers: Record<string, string>;
}

/** Returns undefined for an invalid address, such as one with a stray percent sign. */
function readPath(address: string): string | undefined {
  try {
    return decodeURIComponent(address);
  } catch {
    return undefined;
  }
}

/** Built files never change, because their names contain a hash of their content. */
const isBuilt = (path: string) => path.startsWith('/assets/');

/** Returns the host page with the content of an address, or undefined if the address needs no page of its own. */
type Deliver = (hostPage: string, path: string) => string | undefined;

export function servePages(app: Hono, folder: string, deliver: Deliver): void {
  const root = resolve(folder);
  const built = new Map<string, Page>();

  async function load(path: string): Promise<Page | undefined> {
    const file = normalize(join(root, path));
    if (!file.startsWith(root + sep) || !extname(file)) return undefined;
    const type = extname(file);
    const bytes = await readFile(file).catch(() => undefined);
    if (!bytes) return undefined;
    const cache = isBuilt(path) ? 'public, max-age=31536000, immutable' : 'no-cache';
    const headers = { 'Content-Type': TYPES[type] ?? 'application/octet-stream', 'Cache-Control': cache };
    if (!COMPRESSED.has(type)) return { body: new Uint8Array(bytes), headers };
    return { body: new Uint8Array(gzipSync(bytes)), headers: { ...headers, 'Content-Encoding': 'gzip' } };
  }

  /** Caches built files only. The others change with the next build, which may happen while this server runs. */
  async function page(path: string): Promise<Page | undefined> {
    const found = built.get(path) ?? (await load(path));
    if (found && isBuilt(path)) built.set(path, found);
    return found;
  }

  app.all('/api/*', (context) => context.json({ message: 'Questa funzione non esiste.' }, 404));

  app.get('*', async (context) => {
    const path = readPath(context.req.path);
    if (path === undefined) return context.text('Questo indirizzo non è valido.', 400);
    const ready = extname(path) ? undefined : deliver(await readFile(join(root, 'index.html'), 'utf8'), path);
    if (ready) return context.html(ready, 200, { 'Cache-Control': 'no-cache' });
    // The app handles every address, except those of missing files.
    const found = (await page(path)) ?? (extname(path) ? undefined : await page('/index.html'));
    if (!found) return context.text('Questo file non esiste.', 404);
    return context.body(found.body, 200, found.headers);
  });
}
