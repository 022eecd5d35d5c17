import type { BrowserContextOptions, Page } from 'playwright-core';
import { customerAccounts } from '../../platform/customer/customers';
import type { Platform } from '../../platform/kit/platform';
import { openSession } from '../../platform/kit/sessions';
import { staffAccounts } from '../../platform/venue/staff';
import { startPlatform, type RunningPlatform } from '../../platform/start';
import { setbackAt, setDateBack } from './midnight';
import { strictServer } from './strictServer';
import { closeBrowser, leaveWindows, openWindow } from './windows';

const PASSWORD = 'orvetta-demo';

export const PHONE = { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true };
export const DESK = { viewport: { width: 1280, height: 800 } };

/** Explains layout shifts: until a page's fonts have loaded, only a font as wide as Arial keeps everything in place. */
export const MOVED = 'the page has moved, or this machine has no font as wide as Arial (fonts-liberation)';

/** Stays the same for all test files of a worker, so that the browser can use its cache. */
let port = 0;

/** Orvetta for one test file: the built client, a fresh demo, and windows of the worker's browser. */
export class Orvetta {
  #running!: RunningPlatform;
  #setback = 0;
  #setDateRight?: () => void;

  async start(): Promise<void> {
    this.#setback = setbackAt(new Date());
    if (this.#setback) this.#setDateRight = setDateBack(this.#setback);
    this.#running = await startPlatform({
      port,
      pages: process.env.DIST ?? 'dist',
      demoPassword: PASSWORD,
    });
    port = Number(new URL(this.origin).port);
    this.platform.disturbances.always = strictServer();
    this.platform.disturbances.isPaymentServiceSilent = true;
  }

  /** Stops the server and the browser. Test files keep the browser, because all files of a worker share it. */
  async stop({ keepBrowser = false } = {}): Promise<void> {
    this.#setDateRight?.();
    await this.closeWindows();
    if (!keepBrowser) await closeBrowser();
    await this.#running?.stop();
  }

  closeWindows(pages?: Page[]): Promise<void> {
    return leaveWindows(this.origin, pages);
  }

  get platform(): Platform {
    return this.#running.platform;
  }

  get origin(): string {
    return this.#running.origin;
  }

  /** Returns the path of the link in the last mail to this address, or an empty string. */
  mailedPath(to: string): string {
    return this.platform.mail.lastTo(to)?.link?.replace(this.origin, '') ?? '';
  }

  /** Opens the page in a window with cookies and storage of its own. `kept` is stored before the page loads. */
  async open(
    path: string,
    options: BrowserContextOptions = DESK,
    kept: Record<string, string> = {},
  ): Promise<Page> {
    // A click waits until its button stops moving, which took 7 % of the journeys' time.
    const reducedMotion = 'reduce' as const;
    const italian = { locale: 'it-IT', timezoneId: 'Europe/Rome', reducedMotion, ...options };
    const page = await openWindow(this.origin, italian, this.#setback, kept);
    await page.goto(this.origin + path);
    return page;
  }

  /** Opens the page in a new window, already signed in as this member of staff or customer. */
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

/** Waits for the reload before and after the login, which would discard typed text and cut off a navigation. */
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
