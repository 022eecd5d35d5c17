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

/** Until a page's own fonts have come, it keeps its places in letters of Arial's width only. */
export const MOVED = 'the page has moved, or this machine has no font as wide as Arial (fonts-liberation)';

/** Stays the same for a worker's files, so that the browser knows the client's files again. */
let port = 0;

/** One file's own Orvetta: the built client, a fresh demo, and windows of the worker's browser on it. */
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

  /** A worker's test files share one browser. Whoever runs alone ends it, too. */
  async stop({ keepBrowser = false } = {}): Promise<void> {
    this.#setDateRight?.();
    await this.closeWindows();
    if (!keepBrowser) await closeBrowser();
    await this.#running?.stop();
  }

  /** These, or all. */
  closeWindows(pages?: Page[]): Promise<void> {
    return leaveWindows(this.origin, pages);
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
    kept: Record<string, string> = {},
  ): Promise<Page> {
    // A press waits until its button stands still: motion took 7 % of the journeys' time.
    const reducedMotion = 'reduce' as const;
    const italian = { locale: 'it-IT', timezoneId: 'Europe/Rome', reducedMotion, ...options };
    const page = await openWindow(this.origin, italian, this.#setback, kept);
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
