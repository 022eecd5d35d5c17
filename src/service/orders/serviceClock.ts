import { useSyncExternalStore } from 'react';
import { serverTime } from '../../core/http/serverClock';
import { Listeners } from '../../core/listeners';
import { minutesSince } from './waitingTimes';

/** A shared clock for all waiting times on the screen. It only runs while a component uses it. */

const SERVICE_CLOCK_INTERVAL_MS = 30_000;

const watchers = new Listeners();
let now = serverTime();
let timer: ReturnType<typeof setInterval> | undefined;

function tick(): void {
  now = serverTime();
  watchers.notify();
}

function watch(watcher: () => void): () => void {
  const unsubscribe = watchers.subscribe(watcher);
  if (watchers.count === 1) {
    now = serverTime();
    timer = setInterval(tick, SERVICE_CLOCK_INTERVAL_MS);
  }
  return () => {
    unsubscribe();
    if (watchers.count === 0) clearInterval(timer);
  };
}

/** Returns what `read` makes of the current time. The component only renders again when that changes. */
export const useByServiceClock = <Answer extends number | boolean | string>(
  read: (now: number) => Answer,
): Answer => useSyncExternalStore(watch, () => read(now));

/** Returns the time, updated every 30 seconds. */
export const useServiceClock = (): number => useByServiceClock((time) => time);

export const useMinutesSince = (since: string | number): number =>
  useByServiceClock((time) => minutesSince(since, time));
