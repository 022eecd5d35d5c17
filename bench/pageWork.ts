import type { Page } from 'playwright-core';

interface TraceEvent {
  name: string;
  pid: number;
  tid: number;
  /** CPU time in microseconds. */
  tdur?: number;
  args: { name?: string };
}

/** Measures how many milliseconds a page's main thread works during an action: in total, and in the longest task. */
export async function workOf(page: Page, action: () => Promise<unknown>) {
  const browser = page.context().browser();
  if (!browser) throw new Error('no browser');
  await browser.startTracing(page, { categories: ['toplevel', '__metadata'] });
  await action();
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString()) as {
    traceEvents: TraceEvent[];
  };

  const tasksOf = ({ pid, tid }: TraceEvent) =>
    traceEvents
      .filter((event) => event.name.endsWith('RunTask') && event.pid === pid && event.tid === tid)
      .map(({ tdur = 0 }) => tdur / 1000);
  // The browser may have internal pages. This page is the busiest.
  const sum = (tasks: number[]) => tasks.reduce((total, time) => total + time, 0);
  const [tasks = []] = traceEvents
    .filter(({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain')
    .map(tasksOf)
    .toSorted((left, right) => sum(right) - sum(left));
  return { total: sum(tasks), longest: Math.max(0, ...tasks) };
}
