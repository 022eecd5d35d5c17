import {
  chromium,
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  type CDPSession,
  type Disposable,
  type Page,
} from 'playwright-core';
import { setDateBack } from './midnight';

/**
 * The browser of one worker. A window is emptied after its test and used again, since it has read the app's code
 * already: the next page costs half the processor time of one in a new window.
 */

interface Window {
  page: Page;
  context: BrowserContext;
  devtools: CDPSession;
  /** Windows of one kind have the same size, language, rights and date. */
  kind: string;
  /** Fills the storage of the page that opens next. */
  filling?: Disposable;
  isChanged: boolean;
}

/** An idle window holds some 100 MB. */
const MOST_IDLE = 6;
/**
 * No test's page is open long enough for optimised code to pay: compiling it was a tenth of the browser's work.
 * Measurements need the browser that people have.
 */
const SPEED = process.env.VITEST ? ['--js-flags=--no-maglev,--no-turbofan'] : [];
const PAGE_EVENTS = [
  'console',
  'dialog',
  'pageerror',
  'request',
  'requestfailed',
  'requestfinished',
  'response',
];

let browser: Promise<Browser> | undefined;
const idle: Window[] = [];
const open = new Set<Window>();

function launch(origin: string): Promise<Browser> {
  return chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: [...SPEED, `--host-resolver-rules=MAP platform.localhost ${new URL(origin).host}`],
    // A desktop window has scroll bars, and they take their room from the page.
    ignoreDefaultArgs: ['--hide-scrollbars'],
  });
}

/** What these calls change can't be taken back, so their window is not used again. */
function watchChanges(window: Window): void {
  const { page, context } = window;
  const watch = (target: object, ...methods: string[]) => {
    for (const method of methods) {
      const call = Reflect.get(target, method) as (...values: unknown[]) => unknown;
      const watched = (...values: unknown[]) => {
        window.isChanged = true;
        return call.apply(target, values);
      };
      Reflect.set(target, method, watched);
    }
  };
  watch(page, 'addInitScript', 'addLocatorHandler', 'emulateMedia', 'exposeBinding', 'exposeFunction');
  watch(page, 'setExtraHTTPHeaders', 'setViewportSize');
  watch(
    context,
    'addInitScript',
    'exposeBinding',
    'exposeFunction',
    'grantPermissions',
    'newCDPSession',
    'on',
  );
  watch(context, 'setExtraHTTPHeaders', 'setGeolocation', 'setOffline');
  watch(context.clock, 'install', 'pauseAt', 'setFixedTime', 'setSystemTime');
}

async function create(
  kind: string,
  options: BrowserContextOptions,
  setback: number,
  origin: string,
): Promise<Window> {
  browser ??= launch(origin);
  const context = await (await browser).newContext(options);
  context.setDefaultTimeout(20_000);
  await context.addInitScript(markWhenReloading);
  if (setback) await context.addInitScript(setDateBack, setback);
  const page = await context.newPage();
  const window = { page, context, devtools: await context.newCDPSession(page), kind, isChanged: false };
  watchChanges(window);
  return window;
}

/** An empty window of these options, whose storage will hold `kept`. */
export async function openWindow(
  origin: string,
  options: BrowserContextOptions,
  setback: number,
  kept: Record<string, string>,
): Promise<Page> {
  const kind = JSON.stringify([options, setback]);
  const place = idle.findLastIndex((window) => window.kind === kind);
  const window = idle.splice(place, place < 0 ? 0 : 1)[0] ?? (await create(kind, options, setback, origin));
  open.add(window);
  window.filling = await window.page.addInitScript(keepFromTheStart, kept);
  window.isChanged = false;
  return window.page;
}

// Runs in every page. Only the first one is filled: what the person does later holds.
function keepFromTheStart(kept: Record<string, string>): void {
  if (location.protocol === 'about:' || 'journey' in localStorage) return;
  sessionStorage.clear();
  Object.assign(localStorage, kept, { journey: 'begun' });
}

// Runs in every page. Between a call of `reload` and the new page the old one still draws and takes input.
function markWhenReloading(): void {
  navigation.addEventListener('navigate', ({ navigationType }) => {
    if (navigationType === 'reload') Object.assign(window, { reloading: true });
  });
}

/** Storage, cookies, listeners and history of a test must not reach the next one. False for a page that fell over. */
async function empty({ page, context, devtools, filling }: Window, origin: string): Promise<boolean> {
  for (const event of PAGE_EVENTS) page.removeAllListeners(event);
  try {
    await Promise.all(context.pages().map((other) => (other === page ? undefined : other.close())));
    await page.goto('about:blank');
    await filling?.dispose();
    await context.clearCookies();
    await devtools.send('Storage.clearDataForOrigin', { origin, storageTypes: 'all' });
    await devtools.send('Page.resetNavigationHistory');
    return true;
  } catch {
    return false;
  }
}

/** Leaves all windows that are open on this origin. */
export async function leaveWindows(origin: string): Promise<void> {
  const left = [...open];
  open.clear();
  await Promise.all(
    left.map(async (window) => {
      const { page, context } = window;
      // A route that is still fetching its answer would fail with its window, and the whole run with it.
      await Promise.allSettled(
        [context, ...context.pages()].map((one) => one.unrouteAll({ behavior: 'ignoreErrors' })),
      );
      const isEmpty = !window.isChanged && !page.isClosed() && (await empty(window, origin));
      if (isEmpty) idle.push(window);
      else await context.close();
    }),
  );
  await closeIdleWindows(MOST_IDLE);
}

/** A script ends only once its browser has. */
export async function closeBrowser(): Promise<void> {
  const closing = browser;
  browser = undefined;
  idle.length = 0;
  await (await closing)?.close();
}

/** Closes the oldest, until no more than `rest` are left. */
export async function closeIdleWindows(rest = 0): Promise<void> {
  const surplus = idle.splice(0, Math.max(0, idle.length - rest));
  await Promise.all(surplus.map(({ context }) => context.close()));
}
