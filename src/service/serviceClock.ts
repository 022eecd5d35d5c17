import { useSyncExternalStore } from 'react';
import { minutesSince } from './waitingTimes';

/** One clock for all waiting times on the screen. It runs while somebody looks at it. */

const TICK = 30_000;

const watchers = new Set<() => void>();
let now = Date.now();
let timer: ReturnType<typeof setInterval> | undefined;

function tick(): void {
  now = Date.now();
  for (const watcher of watchers) watcher();
}

function watch(watcher: () => void): () => void {
  watchers.add(watcher);
  if (watchers.size === 1) {
    now = Date.now();
    timer = setInterval(tick, TICK);
  }
  return () => {
    watchers.delete(watcher);
    if (watchers.size === 0) clearInterval(timer);
  };
}

/** The time, renewed every half minute. */
export const useServiceClock = (): number => useSyncExternalStore(watch, () => now);

/** The minutes since a moment. A card that uses this is drawn again only when its own number changes. */
export const useMinutesSince = (since: string): number =>
  useSyncExternalStore(watch, () => minutesSince(since, now));
