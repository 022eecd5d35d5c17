import { readFileSync } from 'node:fs';
import type { BrowserContextOptions } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { useOrvetta } from '../support/useOrvetta';
import { addressOf, PATTERNS, READ_NOTHING, visitorOf, WHOLE_WITHOUT_READS } from './addresses';
import { answerAsAsked, ANSWERS_HEADER, type Answers } from './answers';
import { WalkWindow } from './WalkWindow';

// The two differ in their colours too, so that the contrasts of both themes are measured.
export const WIDE: BrowserContextOptions = { viewport: { width: 1280, height: 800 }, colorScheme: 'light' };
export const NARROW: BrowserContextOptions = { viewport: { width: 360, height: 740 }, colorScheme: 'dark' };

const HOST_PAGE_TITLE = /<title>(.*?)<\/title>/s.exec(readFileSync('index.html', 'utf8'))?.[1]?.trim();

export const isStaffScreen = (pattern: string) => pattern.startsWith('/admin');

/** Figures move with the clock between two windows. */
const wording = (text: string) => text.replace(/[\d\s]+/g, '');

/** Opens each chosen screen in three windows at once: as it is, with its reads refused, and with thin answers. */
export function walk(size: BrowserContextOptions, chosen: (pattern: string) => boolean): void {
  const orvetta = useOrvetta({ keepWindows: true });
  beforeAll(() => {
    const { disturbances } = orvetta.platform;
    const { always } = disturbances;
    disturbances.always = (context, next) =>
      (context.req.method === 'GET' ? answerAsAsked : always)(context, next);
  });

  let open: { visitor: string | undefined; windows: WalkWindow[] } | undefined;

  async function openWindow(visitor: string | undefined, answers: Answers): Promise<WalkWindow> {
    const extraHTTPHeaders = { [ANSWERS_HEADER]: answers };
    const options = { ...size, reducedMotion: 'reduce' as const, extraHTTPHeaders };
    const start = '/#/inizio-del-giro';
    return new WalkWindow(
      await (visitor ? orvetta.openAs(visitor, start, options) : orvetta.open(start, options)),
    );
  }

  async function closeWindows(): Promise<void> {
    await orvetta.closeWindows();
    open = undefined;
  }

  async function windowsOf(visitor: string | undefined) {
    if (open?.visitor !== visitor) await closeWindows();
    const answers = ['whole', 'refused', 'thinned'] as const;
    open ??= { visitor, windows: await Promise.all(answers.map((kind) => openWindow(visitor, kind))) };
    return open.windows as [WalkWindow, WalkWindow, WalkWindow];
  }

  async function checkWhole(window: WalkWindow): Promise<void> {
    expect.soft(await window.drawingFaults(), 'as it is').toEqual([]);
    expect.soft(await window.page.title(), 'a title of its own').not.toBe(HOST_PAGE_TITLE);
    expect.soft(await window.overflow(), 'pixels wider than the window').toBe(0);
    const hidden = size === WIDE ? await window.hiddenRowButtons() : [];
    expect.soft(hidden, 'beyond a table at 768 px').toEqual([]);
    expect.soft(await window.loudPictograms(), 'pictograms read aloud').toEqual([]);
    expect.soft(await window.accessibilityFaults(), 'WCAG 2.2 AA').toEqual([]);
  }

  async function checkRefused(window: WalkWindow, whole: WalkWindow, pattern: string): Promise<void> {
    const needsReads = wording(await window.text()) !== wording(await whole.text());
    const silent = needsReads && !WHOLE_WITHOUT_READS.includes(pattern) && !(await window.tellsOfFailure());
    const frameLost =
      isStaffScreen(pattern) && (await whole.hasNavigation()) && !(await window.hasNavigation());
    expect
      .soft(silent, `reads refused: no word of it in "${(await window.text()).slice(0, 200)}"`)
      .toBe(false);
    expect.soft(frameLost, 'reads refused: the frame is gone').toBe(false);
    expect.soft(await window.drawingFaults(), 'reads refused').toEqual([]);
  }

  const byVisitor = (one: string, other: string) =>
    String(visitorOf(one)).localeCompare(String(visitorOf(other)));

  test.for(PATTERNS.filter(chosen).toSorted(byVisitor))('%s', async (pattern, { onTestFailed }) => {
    // A screen that fell over must not take the next one with it.
    onTestFailed(closeWindows);
    const windows = await windowsOf(visitorOf(pattern));
    const [whole, refused, thinned] = windows;
    const address = addressOf(pattern, orvetta.platform);
    const visited = READ_NOTHING.has(pattern) ? [whole] : windows;
    await Promise.all(visited.map((window) => window.visit(address)));

    await checkWhole(whole);
    if (visited.length === 1) return;
    await checkRefused(refused, whole, pattern);
    expect.soft(await thinned.drawingFaults(), 'thinned answers').toEqual([]);
  });
}
