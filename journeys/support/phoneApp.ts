import { serve } from '@hono/node-server';
import { Hono } from 'hono';
import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import type { Page } from 'playwright-core';
import { expect, onTestFinished } from 'vitest';
import { servePages } from '../../platform/pages';
import { PHONE, type Orvetta } from './orvetta';

/** Opens the client like the phone app: on an origin of its own, with plugins of a simulated Android phone. */
export async function openOnPhone(orvetta: Orvetta, path: string): Promise<Page> {
  const origin = await serveApp();
  orvetta.platform.options.appOrigin = origin;
  const page = await orvetta.open('/icon.svg', PHONE);
  await page.addInitScript(playPhone);
  await page.goto(origin + path);
  return page;
}

/** Serves the app's files until the test ends. The test fails if anything else was requested from their origin. */
async function serveApp(): Promise<string> {
  const strays: string[] = [];
  const files = new Hono();
  files.use(async (context, next) => {
    await next();
    const { req, res } = context;
    // Unknown addresses get the host page, which only makes sense for a window.
    const isFile = !res.headers.get('Content-Type')?.startsWith('text/html');
    if (!res.ok || !(isFile || req.header('Sec-Fetch-Dest') === 'document'))
      strays.push(`${req.method} ${req.path}`);
  });
  servePages(files, `${process.env.DIST}-app`, () => undefined);
  const server = serve({ fetch: files.fetch, port: 0, hostname: 'localhost' });
  await once(server, 'listening');
  onTestFinished(() => {
    server.close();
    expect(strays).toEqual([]);
  });
  return `http://localhost:${(server.address() as AddressInfo).port}`;
}

/** Simulates an event of the phone: the Back button, a link, a tapped notification. */
export const happen = (page: Page, name: string, event: object = {}) =>
  page.evaluate(([type, detail]) => window.dispatchEvent(new CustomEvent(`phone:${type}`, { detail })), [
    name,
    event,
  ] as const);

/** Sets the barcode that the phone's camera sees. */
export const showPackage = (page: Page, rawValue: string, format: string) =>
  page.evaluate(
    (codes) => localStorage.setItem('phone/inSight', JSON.stringify(codes)),
    [{ rawValue, format }],
  );

// Runs in the page before anything else. The preferences survive a reload, as on a real phone.
function playPhone(): void {
  const kept = (key: string) => `phone/${key}`;
  const tell = (name: string, detail: object) =>
    window.dispatchEvent(new CustomEvent(`phone:${name}`, { detail }));

  /** A photo of one pixel. */
  const DOT =
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

  type Options = { key: string; value: string; eventName: string };
  const plugins: Record<string, Record<string, (options: Options) => unknown>> = {
    Preferences: {
      get: ({ key }) => ({ value: localStorage.getItem(kept(key)) }),
      set: ({ key, value }) => localStorage.setItem(kept(key), value),
      remove: ({ key }) => localStorage.removeItem(kept(key)),
    },
    App: {
      getLaunchUrl: () => ({ url: '' }),
      exitApp: () => document.body.toggleAttribute('data-left', true),
    },
    PushNotifications: {
      checkPermissions: () => ({ receive: 'granted' }),
      register: () => tell('registration', { value: 'telefono-di-prova' }),
    },
    Haptics: { impact: () => undefined },
    Camera: { getPhoto: () => ({ format: 'png', base64String: DOT }) },
    BarcodeScanner: {
      isSupported: () => ({ supported: true }),
      isGoogleBarcodeScannerModuleAvailable: () => ({ available: true }),
      scan: () => ({ barcodes: JSON.parse(localStorage.getItem(kept('inSight')) ?? '[]') }),
    },
    TemaDelleBarre: { automatico: () => undefined, imposta: () => undefined },
  };

  Object.assign(window, {
    androidBridge: {},
    Capacitor: {
      isNativePlatform: () => true,
      PluginHeaders: Object.entries(plugins).map(([name, methods]) => ({
        name,
        methods: [
          ...Object.keys(methods).map((method) => ({ name: method, rtype: 'promise' })),
          { name: 'addListener' },
          { name: 'removeListener' },
        ],
      })),
      nativePromise: async (plugin: string, method: string, options: Options) =>
        plugins[plugin]?.[method]?.(options),
      nativeCallback: (
        _: string,
        method: string,
        { eventName }: Options,
        listener: (event: unknown) => void,
      ) => {
        if (method === 'addListener')
          window.addEventListener(`phone:${eventName}`, (event) => listener((event as CustomEvent).detail));
        return eventName;
      },
    },
  });
}
