/*
 * Registers one test per screen and visits the screen in up to three long-lived windows, whose
 * header asks the platform for whole, refused or thinned answers. walk sorts the patterns by
 * visitor and cuts them into lanes, and walkOneByOne runs a lane. Its tests share the open windows
 * and the signed-in visitor, so they must run one after another, while the lanes run side by side.
 * The refused window is judged against the text of the whole one, so both visits must end before
 * the checks begin.
 */
import { readFileSync } from 'node:fs';
import type { BrowserContextOptions } from 'playwright-core';
import { beforeAll, describe, test, type ExpectStatic } from 'vitest';
import type { Orvetta } from '../support/orvetta';
import { useOrvetta } from '../support/useOrvetta';
import { addressOf, PATTERNS, READ_NOTHING, visitorOf, WHOLE_WITHOUT_READS } from './addresses';
import { answerAsAsked, ANSWERS_HEADER, type Answers } from './answers';
import { WalkWindow } from './WalkWindow';

// Their colours differ, too, so that the contrasts of both themes are checked.
export const WIDE: BrowserContextOptions = { viewport: { width: 1280, height: 800 }, colorScheme: 'light' };
export const NARROW: BrowserContextOptions = { viewport: { width: 360, height: 740 }, colorScheme: 'dark' };

/**
 * The title that a page has until a screen sets its own. checkWhole takes a screen that still
 * shows it as untitled.
 */
const HOST_PAGE_TITLE = /<title>(.*?)<\/title>/s.exec(readFileSync('index.html', 'utf8'))?.[1]?.trim();

/**
 * The staff walks choose by this and the public walks by its negation, so each pattern belongs to
 * exactly one of the two.
 */
export const isStaffScreen = (pattern: string) => pattern.startsWith('/admin');

/** Removes figures, because they may change with the time between two windows. */
const wording = (text: string) => text.replace(/[\d\s]+/g, '');

/** Several screens are opened at once, because waiting for their data takes longer than rendering them. */
const LANES = 2;

/**
 * Puts the screens of one account next to each other, because a change of visitor closes all
 * windows of the lane. Signed-out screens sort under the text "undefined" and so form a group,
 * too.
 */
const byVisitor = (one: string, other: string) =>
  String(visitorOf(one)).localeCompare(String(visitorOf(other)));

/** Checks each chosen screen as it is, with refused reads, and with thinned answers. */
export function walk(size: BrowserContextOptions, chosen: (pattern: string) => boolean): void {
  const orvetta = useOrvetta({ keepWindows: true });
  beforeAll(() => {
    const { disturbances } = orvetta.platform;
    const { always } = disturbances;
    // Only reads are answered by the window's header. Other methods still reach the handler that
    // was there before.
    disturbances.always = (context, next) =>
      (context.req.method === 'GET' ? answerAsAsked : always)(context, next);
  });

  const patterns = PATTERNS.filter(chosen).toSorted(byVisitor);
  // Rounded up so that no pattern is left over: 7 patterns make lanes of 4 and 3. The slices are
  // contiguous, which keeps the visitors grouped.
  const length = Math.ceil(patterns.length / LANES);
  for (let lane = 0; lane < LANES; lane++) {
    const own = patterns.slice(lane * length, (lane + 1) * length);
    describe.concurrent(`lane ${lane + 1}`, () => void walkOneByOne(orvetta, size, own));
  }
}

/**
 * The order matters, because the test takes the windows by position. With one entry, the refused
 * and thinned windows are undefined and their checks are skipped.
 */
const answersTried = (pattern: string): Answers[] =>
  READ_NOTHING.has(pattern) ? ['whole'] : ['whole', 'refused', 'thinned'];

/** Goes from screen to screen in the same windows, one for each kind of answers. */
function walkOneByOne(orvetta: Orvetta, size: BrowserContextOptions, patterns: string[]): void {
  const windows = new Map<Answers, WalkWindow>();
  // The account that the open windows belong to, or undefined while signed out.
  let signedIn: string | undefined;

  async function closeWindows(): Promise<void> {
    const open = [...windows.values()];
    // Emptied before the wait, so that a window being closed is never handed to the next screen.
    windows.clear();
    await orvetta.closeWindows(open.map(({ page }) => page));
  }

  async function openWindow(answers: Answers): Promise<WalkWindow> {
    const extraHTTPHeaders = { [ANSWERS_HEADER]: answers };
    const options = { ...size, extraHTTPHeaders };
    const start = '/#/inizio-del-giro';
    const page = await (signedIn ? orvetta.openAs(signedIn, start, options) : orvetta.open(start, options));
    // Once is enough for the window's life, because visits change only the hash and never reload
    // the page.
    if (answers === 'refused') await page.evaluate(hurryRetries);
    const window = new WalkWindow(page);
    windows.set(answers, window);
    return window;
  }

  // Overrides the concurrency of the surrounding lane, since these tests share windows. The test's
  // own expect assigns soft failures to the right test while the other lane runs.
  test.sequential.for(patterns)('%s', async (pattern, { expect, onTestFailed }) => {
    // A screen that crashed must not affect the next one.
    onTestFailed(closeWindows);
    const visitor = visitorOf(pattern);
    if (visitor !== signedIn) await closeWindows();
    signedIn = visitor;
    const address = addressOf(pattern, orvetta.platform);
    const [whole, refused, thinned] = await Promise.all(
      answersTried(pattern).map(async (answers) => {
        // Windows open in parallel without clashing, because each kind of answers has its own key.
        const window = windows.get(answers) ?? (await openWindow(answers));
        await window.visit(address);
        return window;
      }),
    );

    if (whole) await checkWhole(whole, size, expect);
    if (whole && refused) await checkRefused(refused, whole, pattern, expect);
    expect.soft((await thinned?.drawingFaults()) ?? [], 'thinned answers').toEqual([]);
  });
}

// Runs in the page. Shortens the second before a refused read is retried, which is most of the time of such a visit.
function hurryRetries(): void {
  // Kept before the replacement below, or the new function would call itself without end.
  const { setTimeout: later } = window;
  const sooner = (run: TimerHandler, delay?: number, ...values: unknown[]) =>
    later(run, delay === 1000 ? 50 : delay, ...values);
  Object.assign(window, { setTimeout: sooner });
}

async function checkWhole(
  window: WalkWindow,
  size: BrowserContextOptions,
  expect: ExpectStatic,
): Promise<void> {
  // Soft expectations let the remaining checks run after a failure, so one run lists all faults of
  // the screen.
  expect.soft(await window.drawingFaults(), 'as it is').toEqual([]);
  expect.soft(await window.page.title(), 'a title of its own').not.toBe(HOST_PAGE_TITLE);
  expect.soft(await window.overflow(), 'pixels wider than the window').toBe(0);
  // Compares the object itself, so a copy of WIDE with equal values would skip this check.
  const hidden = size === WIDE ? await window.hiddenRowButtons() : [];
  expect.soft(hidden, 'buttons cut off by a table at 768 px').toEqual([]);
  expect.soft(await window.loudPictograms(), 'pictograms read aloud').toEqual([]);
  expect.soft(await window.accessibilityFaults(), 'WCAG 2.2 AA').toEqual([]);
}

async function checkRefused(
  window: WalkWindow,
  whole: WalkWindow,
  pattern: string,
  expect: ExpectStatic,
): Promise<void> {
  // A screen whose wording is the same without its reads has nothing to report. "Tavolo 12, ore
  // 20" and "Tavolo 7, ore 9" both become "Tavolo,ore" and count as equal.
  const needsReads = wording(await window.text()) !== wording(await whole.text());
  // The wait for a failure message comes last, because it takes up to 8 seconds on a silent
  // screen.
  const silent = needsReads && !WHOLE_WITHOUT_READS.includes(pattern) && !(await window.tellsOfFailure());
  const frameLost =
    isStaffScreen(pattern) && (await whole.hasNavigation()) && !(await window.hasNavigation());
  expect.soft(silent, `reads refused, not reported in "${(await window.text()).slice(0, 200)}"`).toBe(false);
  expect.soft(frameLost, 'reads refused: the menu is gone').toBe(false);
  expect.soft(await window.drawingFaults(), 'reads refused').toEqual([]);
}
