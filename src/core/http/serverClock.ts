/**
 * Estimates the server's time, which counts for deadlines and for the dates of orders. A phone's own clock may be ten
 * minutes wrong, so the difference is taken from the `Date` header of the server's answers.
 */

/** Smaller differences are ignored, because they may come from a slow connection. */
export const TOLERANCE_MS = 30_000;

let newest = 0;
let ahead = 0;

export function learnServerTime(headers: string): void {
  const sentAt = Date.parse(/^date: *(.+)$/im.exec(headers)?.[1] ?? '');
  // An older date means that the answer comes from the browser's cache.
  if (!(sentAt >= newest)) return;
  newest = sentAt;
  const difference = sentAt - Date.now();
  ahead = Math.abs(difference) < TOLERANCE_MS ? 0 : difference;
}

/** Converts a time of this device to the server's time. */
export const serverTime = (deviceTime = Date.now()): number => deviceTime + ahead;

export const serverNow = () => new Date(serverTime());
