/**
 * The server's time, by which it sets deadlines and dates orders. A phone's own clock may be ten minutes wrong; the
 * difference is learnt from the `Date` of the server's answers.
 */

/** A smaller difference may come from a slow line. */
const TOLERANCE_MS = 30_000;

let newest = 0;
let ahead = 0;

export function learnServerTime(headers: string): void {
  const sentAt = Date.parse(/^date: *(.+)$/im.exec(headers)?.[1] ?? '');
  // An older date comes with an answer from the browser's cache.
  if (!(sentAt >= newest)) return;
  newest = sentAt;
  const difference = sentAt - Date.now();
  ahead = Math.abs(difference) < TOLERANCE_MS ? 0 : difference;
}

/** What the server's clock shows when this device's shows the given time. */
export const serverTime = (deviceTime = Date.now()): number => deviceTime + ahead;

export const serverNow = () => new Date(serverTime());
