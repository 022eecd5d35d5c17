import { chromium, type Browser, type BrowserContextOptions, type Page } from 'playwright-core';
import { customerAccounts } from '../../platform/customer/customers';
import type { Platform } from '../../platform/kit/platform';
import { openSession } from '../../platform/kit/sessions';
import { staffAccounts } from '../../platform/venue/staff';
import { startPlatform, type RunningPlatform } from '../../platform/start';
import { setbackAt, setDateBack } from './midnight';
import { strictServer } from './strictServer';

const PASSWORD = 'orvetta-demo';

export const PHONE = { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true };
export const DESK = { viewport: { width: 1280, height: 800 } };

/** One file's own Orvetta: the built client, a fresh demo, and a browser that opens windows on it. */
export class Orvetta {
  #running!: RunningPlatform;
  #browser!: Browser;
  #setback = 0;
  #setDateRight?: () => void;

  async start(browserArguments: string[] = []): Promise<void> {
    this.#setback = setbackAt(new Date());
    if (this.#setback) this.#setDateRight = setDateBack(this.#setback);
    this.#running = await startPlatform({
      port: 0,
      pages: process.env.DIST ?? 'dist',
      demoPassword: PASSWORD,
    });
    this.platform.disturbances.always = strictServer();
    this.#browser = await chromium.launch({
      executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
      args: browserArguments,
      // A desktop window has scroll bars, and they take their room from the page.
      ignoreDefaultArgs: ['--hide-scrollbars'],
    });
  }

  async stop(): Promise<void> {
    this.#setDateRight?.();
    await this.#browser?.close();
    await this.#running?.stop();
  }

  async closeWindows(): Promise<void> {
    const contexts = this.#browser.contexts();
    // A route that is still fetching its answer would fail with its window, and the whole run with it.
    const pages = contexts.flatMap((context) => context.pages());
    await Promise.allSettled(pages.map((page) => page.unrouteAll({ behavior: 'ignoreErrors' })));
    await Promise.all(contexts.map((context) => context.close()));
  }

  get platform(): Platform {
    return this.#running.platform;
  }

  get origin(): string {
    return this.#running.origin;
  }

  /** Where the link in the last mail to somebody leads; empty while there is none. */
  mailedPath(to: string): string {
    return this.platform.mail.lastTo(to)?.link?.replace(this.origin, '') ?? '';
  }

  /** A window of a person's own: nobody else's cookies or sign-ins. */
  async open(
    path: string,
    options: BrowserContextOptions = DESK,
    kept?: Record<string, string>,
  ): Promise<Page> {
    const context = await this.#browser.newContext({
      locale: 'it-IT',
      timezoneId: 'Europe/Rome',
      ...options,
    });
    context.setDefaultTimeout(20_000);
    await context.addInitScript(markWhenReloading);
    if (this.#setback) await context.addInitScript(setDateBack, this.#setback);
    // The browser's own way to begin with a filled storage opens a page more.
    if (kept) await context.addInitScript(keepFromTheStart, kept);
    const page = await context.newPage();
    await page.goto(this.origin + path);
    return page;
  }

  /** A window in which the member of staff, or the customer, is signed in already and sees the given page. */
  async openAs(email: string, path = '/admin', options?: BrowserContextOptions): Promise<Page> {
    const member = staffAccounts(this.platform).find((account) => account.email === email);
    const account = member ?? customerAccounts(this.platform).find((customer) => customer.email === email);
    if (!account) throw new Error(`nobody in the demo has the address ${email}`);
    const kind = member ? 'staff' : 'customer';
    const { accessToken, refreshToken } = openSession(this.platform, kind, account.id);
    return this.open(
      path,
      { ...DESK, ...options },
      {
        [`brisko.${kind}.accessToken`]: accessToken,
        [`brisko.${kind}.refreshToken`]: refreshToken,
        [`brisko.${kind}.session`]: email,
      },
    );
  }
}

// Runs in every page before anything else. Only the first one is filled: what the person does later holds.
function keepFromTheStart(kept: Record<string, string>): void {
  if (location.protocol === 'about:' || 'journey' in localStorage) return;
  Object.assign(localStorage, kept, { journey: 'begun' });
}

// Runs in every page. Between a call of `reload` and the new page the old one still draws and takes input.
function markWhenReloading(): void {
  navigation.addEventListener('navigate', ({ navigationType }) => {
    if (navigationType === 'reload') Object.assign(window, { reloading: true });
  });
}

/**
 * The client loads itself anew on the way to the login and away from it. This waits for the new page,
 * since the reload would drop what is typed into the old one and cut off a visit that begins there.
 */
async function waitForSettledPage(page: Page, atLogin: boolean): Promise<void> {
  await page.waitForFunction(
    (expected) => !('reloading' in window) && location.hash.startsWith('#/admin/login') === expected,
    atLogin,
  );
  await page.waitForLoadState();
}

export async function signIn(page: Page, email: string, password = PASSWORD): Promise<void> {
  await waitForSettledPage(page, true);
  await page.getByLabel('Email').fill(email);
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.getByRole('button', { name: 'Accedi' }).click();
  await waitForSettledPage(page, false);
}
