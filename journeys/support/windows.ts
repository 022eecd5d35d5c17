import {
  chromium,
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  type CDPSession,
  type Disposable,
  type Page,
  type ViewportSize,
} from 'playwright-core';
import { setDateBack } from './midnight';

/**
 * The browser of one worker. After a test its windows are cleared and used again, because they have the app's code in
 * their cache: the next page takes half the processor time of one in a new window.
 */

interface Window {
  context: BrowserContext;
  page: Page;
  devtools: CDPSession;
  /** Windows of the same kind have the same size, locale, permissions and date. */
  kind: string;
  size: ViewportSize | null;
  /** The init scripts that run in every page until the window is released. */
  scripts: Promise<Disposable>[];
  isChanged: boolean;
}

/** How many idle windows to keep. Each takes about 100 MB. */
const MOST_IDLE = 6;
/**
 * No test keeps a page open long enough for optimised code to pay off, and compiling it took a tenth of the browser's
 * work. Benchmarks use the browser as people have it.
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

/** The effects of these calls can't be undone, so their window is not used again. */
const CHANGES_OF_PAGE = [
  'addLocatorHandler',
  'emulateMedia',
  'exposeBinding',
  'exposeFunction',
  'setExtraHTTPHeaders',
];
const CHANGES_OF_CONTEXT = [
  'addInitScript',
  'exposeBinding',
  'exposeFunction',
  'grantPermissions',
  'newCDPSession',
  'on',
  'setExtraHTTPHeaders',
  'setGeolocation',
];
const CHANGES_OF_CLOCK = ['install', 'pauseAt', 'setFixedTime', 'setSystemTime'];

let browser: Promise<Browser> | undefined;
const idle: Window[] = [];
const open = new Set<Window>();

function launch(origin: string): Promise<Browser> {
  return chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: [...SPEED, `--host-resolver-rules=MAP platform.localhost ${new URL(origin).host}`],
    // Show scroll bars, because they take up space in desktop windows.
    ignoreDefaultArgs: ['--hide-scrollbars'],
  });
}

type Call = (...values: unknown[]) => unknown;

/** Calls `tell` with the result of each call of these methods. */
function watch(target: object, methods: string[], tell: (answer: unknown) => void): void {
  for (const method of methods) {
    const call = Reflect.get(target, method) as Call;
    Reflect.set(target, method, (...values: unknown[]) => {
      const answer = call.apply(target, values);
      tell(answer);
      return answer;
    });
  }
}

/** Opens a window's page: the first one, or a new one after a test has closed it. */
async function openPage(place: Pick<Window, 'context' | 'kind'>): Promise<Window> {
  const page = await place.context.newPage();
  const devtools = await place.context.newCDPSession(page);
  const scripts: Promise<Disposable>[] = [];
  // Unchanged so far: the devtools session above is our own, not a test's.
  const window = Object.assign(place, {
    page,
    devtools,
    size: page.viewportSize(),
    scripts,
    isChanged: false,
  });
  watch(page, ['addInitScript'], (script) => scripts.push(script as Promise<Disposable>));
  watch(page, CHANGES_OF_PAGE, () => (window.isChanged = true));
  return window;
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
  const window = await openPage({ context, kind });
  const spoil = () => (window.isChanged = true);
  watch(context, CHANGES_OF_CONTEXT, spoil);
  watch(context.clock, CHANGES_OF_CLOCK, spoil);
  return window;
}

/** Returns an empty window with these options. Its storage contains `kept` before the first page loads. */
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
  await window.page.addInitScript(keepFromTheStart, kept);
  return window.page;
}

// Runs in every page, but only fills the storage for the first one, so that later changes stay.
function keepFromTheStart(kept: Record<string, string>): void {
  if (location.protocol === 'about:' || 'journey' in localStorage) return;
  sessionStorage.clear();
  Object.assign(localStorage, kept, { journey: 'begun' });
}

// Runs in every page. After a call of `reload`, the old page still renders and takes input until the new one is there.
function markWhenReloading(): void {
  navigation.addEventListener('navigate', ({ navigationType }) => {
    if (navigationType === 'reload') Object.assign(window, { reloading: true });
  });
}

/** Removes everything that could affect the next test. Returns false if the page has crashed. */
async function empty(window: Window, origin: string): Promise<boolean> {
  try {
    // A new page in the same window still has the app's code in its cache.
    if (window.page.isClosed()) await openPage(window);
    const { context, page, devtools, size, scripts } = window;
    for (const event of PAGE_EVENTS) page.removeAllListeners(event);
    await Promise.all(context.pages().map((other) => (other === page ? undefined : other.close())));
    await context.setOffline(false);
    await page.goto('about:blank');
    if (size) await page.setViewportSize(size);
    await Promise.all(scripts.splice(0).map(async (script) => (await script).dispose()));
    await context.clearCookies();
    await devtools.send('Storage.clearDataForOrigin', { origin, storageTypes: 'all' });
    await devtools.send('Page.resetNavigationHistory');
    return true;
  } catch {
    return false;
  }
}

/** Releases these windows, or all that are open. */
export async function leaveWindows(origin: string, pages?: Page[]): Promise<void> {
  const left = [...open].filter(({ page }) => !pages || pages.includes(page));
  await Promise.all(
    left.map(async (window) => {
      open.delete(window);
      const { context } = window;
      // A route that is still fetching its answer would fail when its window closes, and end the whole test run.
      await Promise.allSettled(
        [context, ...context.pages()].map((one) => one.unrouteAll({ behavior: 'ignoreErrors' })),
      );
      if (!window.isChanged && (await empty(window, origin))) idle.push(window);
      else await context.close();
    }),
  );
  await closeIdleWindows(MOST_IDLE);
}

/** Closes the browser, otherwise the script doesn't end. */
export async function closeBrowser(): Promise<void> {
  const closing = browser;
  browser = undefined;
  idle.length = 0;
  await (await closing)?.close();
}

/** Closes the oldest idle windows until no more than `rest` are left. */
export async function closeIdleWindows(rest = 0): Promise<void> {
  const surplus = idle.splice(0, Math.max(0, idle.length - rest));
  await Promise.all(surplus.map(({ context }) => context.close()));
}
