import { serve } from '@hono/node-server';
import type { AddressInfo } from 'node:net';
import { AREAS } from './areas';
import { createDemoVenues } from './demo/demo';
import { Platform, type PlatformOptions } from './kit/platform';
import { Server } from './kit/server';
import { mediaRoutes } from './media';
import { servePages } from './pages';
import { deliverPage } from './public-site/deliveredPages';
import { completeVenues } from './venue/venues';

interface StartOptions extends Omit<PlatformOptions, 'origin'> {
  /** 0 picks any free port. */
  port: number;
  /** The public address of the platform, if it differs from the one it listens on. */
  origin?: string;
  /** The folder of the built client. */
  pages: string;
}

export interface RunningPlatform {
  platform: Platform;
  origin: string;
  stop: () => Promise<void>;
}

function createDemo(platform: Platform): void {
  const demo = createDemoVenues(platform);
  for (const area of AREAS) area.seed?.(demo);
}

/** Starts the platform on this machine. If there are no records yet, it creates those of the demo. */
export async function startPlatform({ port, pages, ...options }: StartOptions): Promise<RunningPlatform> {
  const platform = new Platform(
    { origin: '', ...options },
    AREAS.flatMap((area) => area.venueFields ?? []),
  );
  const server = new Server(platform);
  for (const addRoutes of AREAS.flatMap((area) => area.routes)) addRoutes(server);
  mediaRoutes(server);
  servePages(server.app, pages, (hostPage, path) => deliverPage(platform, hostPage, path));
  if (platform.store.isEmpty) createDemo(platform);
  else completeVenues(platform);

  const listener = serve({ fetch: server.app.fetch, port, hostname: 'localhost' });
  await new Promise<void>((resolve, reject) => {
    listener.once('listening', resolve);
    listener.once('error', reject);
  });
  const origin = `http://localhost:${(listener.address() as AddressInfo).port}`;
  platform.options.origin ||= origin;

  return {
    platform,
    origin,
    stop: async () => {
      if ('closeAllConnections' in listener) listener.closeAllConnections();
      await new Promise((resolve) => listener.close(resolve));
      await platform.store.settle();
    },
  };
}
