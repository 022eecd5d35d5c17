import axe from 'axe-core';
import type { ConsoleMessage, Page, Request } from 'playwright-core';

const WCAG_22_AA = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'];
/** Tiles and share buttons have accessible names that say more than their few visible words, and in another order. */
const RULES = { 'label-content-name-mismatch': { enabled: false } };
const STILL_LOADING = '.skeleton, .page-loader, .loading';
/** The booking page finds out by these reads whether a venue has umbrellas or rooms, so they may be refused. */
const PROBES = /\/osteria-del-porto\/(beach\/menu|hotel\/availability)\?/;
const ROW_BUTTONS = 'main .data-table td:has(button, a.button)';
const QUIET_MS = 150;
/** How long a screen may take. On a busy machine, the first one of all windows takes 15 seconds. */
const PATIENCE_MS = 40_000;

// Runs in the page, because a locator takes three times as long, and this is checked several times for each screen.
const isLoading = (signs: string) =>
  // On a busy machine, a screen's code may have loaded before anything is rendered.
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

/** A window that goes from screen to screen without a reload, and reports the faults of each. */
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

  /** Planned refusals, visitors who aren't signed in, and other hosts are not the screen's fault. */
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
    // Check twice in a row, because a screen starts its reads a moment after it is rendered.
    for (let calm = 0; calm < 2;) {
      if (Date.now() > deadline) return void this.#errors.push('It never finishes loading.');
      await pause(QUIET_MS / 2);
      const isQuiet = this.#underWay.size === 0 && Date.now() - this.#lastRequestAt > QUIET_MS;
      calm = isQuiet && !(await this.page.evaluate(isLoading, STILL_LOADING)) ? calm + 1 : 0;
    }
  }

  /** Returns the text of the screen, without the staff's menu. */
  text(): Promise<string> {
    return this.page.evaluate(() => (document.querySelector('main') ?? document.body).innerText);
  }

  /** Returns whether the screen reports a failure. This takes a while, because a refused read is retried once. */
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

  /** Returns errors from the console, missing values that were printed, and whether the page is blank. */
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
        // A row half covered by a sticky button can be scrolled, so don't report it as too small to touch.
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
      // Preload only media, because the checks need the length of sounds, but none of the other files.
      { runOnly: WCAG_22_AA, rules: RULES, preload: { assets: ['media'] } },
    );
    return violations.map(({ id, nodes }) => `${id} (${nodes.length}×): ${nodes[0]?.html.slice(0, 160)}`);
  }

  /** Returns texts with pictograms that screen readers would read aloud, and lone pictograms without a name. */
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

  /** Returns by how many pixels the page, or its scrolling main part, is too wide. */
  overflow(): Promise<number> {
    return this.page.evaluate(() => {
      const boxes = [document.documentElement, ...document.querySelectorAll('main')];
      return Math.max(...boxes.map((box) => box.scrollWidth - box.clientWidth));
    });
  }

  /** Returns the row buttons that a table cuts off at 768 px, the narrowest width of the web administration. */
  async hiddenRowButtons(): Promise<string[]> {
    // Rendering the page in another size takes longer than most other checks.
    if (!(await this.page.evaluate((buttons) => document.querySelector(buttons) !== null, ROW_BUTTONS)))
      return [];
    const size = this.page.viewportSize();
    await this.page.setViewportSize({ width: 768, height: 1024 });
    // The styles for this width apply from the next frame on.
    await this.page.evaluate(
      () => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))),
    );
    let hidden = await this.page.evaluate(buttonsBeyondTable, ROW_BUTTONS);
    // A busy machine renders that frame late, so only report buttons that stay cut off.
    for (let looks = 0; hidden.length > 0 && looks < 10; looks++) {
      await pause(QUIET_MS);
      hidden = await this.page.evaluate(buttonsBeyondTable, ROW_BUTTONS);
    }
    if (size) await this.page.setViewportSize(size);
    return hidden;
  }
}

const describe = (message: ConsoleMessage) => `${message.text().slice(0, 300)} ${message.location().url}`;
