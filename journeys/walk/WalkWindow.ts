import axe from 'axe-core';
import type { ConsoleMessage, Page, Request } from 'playwright-core';

const WCAG_22_AA = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'];
/** Tiles and share buttons have fixed spoken names that say more than their few visible words, and in another order. */
const RULES = { 'label-content-name-mismatch': { enabled: false } };
const STILL_LOADING = '.skeleton, .page-loader, .loading';
/** The booking page learns that a venue has no umbrellas, or no rooms, from the refusal of these reads. */
const PROBES = /\/osteria-del-porto\/(beach\/menu|hotel\/availability)\?/;
const ROW_BUTTONS = 'main .data-table td:has(button, a.button)';
const QUIET_MS = 150;
/** On a busy machine the first screen of all windows takes 15 seconds. */
const PATIENCE_MS = 40_000;

// Runs in the page: a locator takes three times as long, and this is asked several times a screen.
const isLoading = (signs: string) =>
  // On a busy machine a screen's code may have come, and nothing is drawn yet.
  !(document.querySelector('main') ?? document.body).innerText.trim() ||
  [...document.querySelectorAll(signs)].some((sign) => sign.checkVisibility({ visibilityProperty: true }));

// Runs in the page.
const buttonsBeyondTable = (buttons: string) =>
  [...document.querySelectorAll(buttons)].flatMap((cell) => {
    const edge = cell.closest('.data-table')?.getBoundingClientRect().right ?? 0;
    const beyond = Math.round(cell.getBoundingClientRect().right - edge);
    return beyond > 1 ? [`${cell.textContent}: ${beyond} px`] : [];
  });

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** A window that goes from screen to screen without a reload, and tells what it finds on each. */
export class WalkWindow {
  readonly page: Page;
  #errors: string[] = [];
  readonly #underWay = new Set<Request>();
  #lastRequestAt = 0;

  constructor(page: Page) {
    this.page = page;
    const track = (request: Request, open: boolean) => {
      if (open) this.#underWay.add(request);
      else this.#underWay.delete(request);
      this.#lastRequestAt = Date.now();
    };
    page.on('request', (request) => track(request, true));
    page.on('requestfailed', (request) => track(request, false));
    page.on('requestfinished', (request) => track(request, false));
    page.on('response', (response) => {
      if (response.headers()['content-type']?.includes('event-stream')) track(response.request(), false);
    });
    page.on('pageerror', (error) => this.#errors.push(error.message));
    page.on('console', (message) => this.#isFault(message) && this.#errors.push(describe(message)));
  }

  /** A refusal that was asked for, a visitor who isn't signed in and a host outside are no faults of a screen. */
  #isFault(message: ConsoleMessage): boolean {
    if (message.type() !== 'error' || /\b(401|503)\b/.test(message.text().split('\n')[0] ?? '')) return false;
    if (!message.text().startsWith('Failed to load resource')) return true;
    const { url } = message.location();
    return url.startsWith('http://localhost') && !PROBES.test(url);
  }

  async visit(address: string): Promise<void> {
    this.#errors = [];
    await this.page.evaluate((path) => void (location.hash = path), address);
    await this.#settle();
  }

  async #settle(): Promise<void> {
    const deadline = Date.now() + PATIENCE_MS;
    // Twice in a row: a screen that has just been drawn begins its reads a moment later.
    for (let calm = 0; calm < 2;) {
      if (Date.now() > deadline) return void this.#errors.push('It never finishes loading.');
      await pause(QUIET_MS / 2);
      const isQuiet = this.#underWay.size === 0 && Date.now() - this.#lastRequestAt > QUIET_MS;
      calm = isQuiet && !(await this.page.evaluate(isLoading, STILL_LOADING)) ? calm + 1 : 0;
    }
  }

  /** What the screen says, without the staff's frame. */
  text(): Promise<string> {
    return this.page.evaluate(() => (document.querySelector('main') ?? document.body).innerText);
  }

  /** A refused read is tried once more before the screen gives up, so this waits. */
  tellsOfFailure(): Promise<boolean> {
    const failure = this.page
      .getByRole('alert')
      .or(this.page.getByRole('button', { name: /Riprova|Ricarica/ }));
    const shown = failure.filter({ visible: true, hasText: /\S/ }).first().waitFor({ timeout: 8000 });
    return shown.then(() => true).catch(() => false);
  }

  async hasNavigation(): Promise<boolean> {
    return (await this.page.getByRole('navigation').count()) > 0;
  }

  /** Errors in the console, a blank page, and values that were written although they were missing. */
  async drawingFaults(): Promise<string[]> {
    const text = await this.text();
    const holes = text.match(/.{0,30}(\b(undefined|null|NaN|Invalid Date)\b|\[object Object]).{0,30}/g) ?? [];
    return [...this.#errors, ...holes, ...(text.trim() ? [] : ['The page is blank.'])];
  }

  async accessibilityFaults(): Promise<string[]> {
    if (!(await this.page.evaluate(() => 'axe' in window))) await this.page.evaluate(axe.source);
    const violations = await this.page.evaluate(
      async (options) => {
        const checker = (window as unknown as { axe: typeof axe }).axe;
        // A row that lies half under a sticky button is scrolled free: it is no target too small to touch.
        const sticky = [...document.querySelectorAll<HTMLElement>('main *')].filter(
          (element) => getComputedStyle(element).position === 'sticky',
        );
        for (const { style } of sticky) style.position = 'static';
        const { violations: found } = await checker.run({
          ...options,
          resultTypes: ['violations'],
          iframes: false,
        });
        for (const { style } of sticky) style.position = '';
        return found;
      },
      // Of all that it would fetch once more, only the length of sounds tells it anything.
      { runOnly: WCAG_22_AA, rules: RULES, preload: { assets: ['media'] } },
    );
    return violations.map(({ id, nodes }) => `${id} (${nodes.length}×): ${nodes[0]?.html.slice(0, 160)}`);
  }

  /** Pictograms that are read aloud with the words beside them, and those that stand alone without a name. */
  loudPictograms(): Promise<string[]> {
    return this.page.evaluate(() => {
      const one = String.raw`[\p{Extended_Pictographic}\p{Regional_Indicator}]`;
      const pictogram = String.raw`(?![©®™])${one}(?:${one}|[\ufe0e\ufe0f\u200d])*`;
      const loud = new RegExp(String.raw`(?<![\p{L}\p{N}] )${pictogram}\s\p{L}|^\s*${pictogram}$`, 'u');
      const named = '[aria-hidden=true], :is(a, button, option, [role=img])[aria-label], script, style';
      const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
      const found: string[] = [];
      while (texts.nextNode()) {
        const text = texts.currentNode.nodeValue ?? '';
        const element = texts.currentNode.parentElement;
        if (loud.test(text) && element?.checkVisibility() && !element.closest(named)) found.push(text);
      }
      return found;
    });
  }

  /** By how many pixels the page, or the frame's scrolling part of it, is wider than the window. */
  overflow(): Promise<number> {
    return this.page.evaluate(() => {
      const boxes = [document.documentElement, ...document.querySelectorAll('main')];
      return Math.max(...boxes.map((box) => box.scrollWidth - box.clientWidth));
    });
  }

  /** The buttons of a table's rows that stand beyond the edge of its frame, on the narrowest window with the web frame. */
  async hiddenRowButtons(): Promise<string[]> {
    // To draw a page anew in another size takes longer than most other checks.
    if (!(await this.page.evaluate((buttons) => document.querySelector(buttons) !== null, ROW_BUTTONS)))
      return [];
    const size = this.page.viewportSize();
    await this.page.setViewportSize({ width: 768, height: 1024 });
    // The sheets' rules for this width hold from the next frame on.
    await this.page.evaluate(
      () => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))),
    );
    let hidden = await this.page.evaluate(buttonsBeyondTable, ROW_BUTTONS);
    // A busy machine draws that frame late: only what stays beyond the edge is a fault.
    for (let looks = 0; hidden.length > 0 && looks < 10; looks++) {
      await pause(QUIET_MS);
      hidden = await this.page.evaluate(buttonsBeyondTable, ROW_BUTTONS);
    }
    if (size) await this.page.setViewportSize(size);
    return hidden;
  }
}

const describe = (message: ConsoleMessage) => `${message.text().slice(0, 300)} ${message.location().url}`;
