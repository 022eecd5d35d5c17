/*
 * Polls the badge counts and marks sections as seen. The two sides meet only through window
 * events: a successful mark fires BADGES_SEEN_EVENT, one of the events on which the counts are
 * loaded again.
 */
import { useEffect, useMemo, useState } from 'react';
import { apiClient, readAnswer } from '../http/apiClient';
import { badgeCountsOrZero, EMPTY_BADGE_COUNTS, normalizeBadgeCounts, type BadgeKey } from './badgeCounts';
import { BADGE_REFRESH_EVENTS, BADGES_SEEN_EVENT } from './badgeEvents';

export const BADGE_POLL_INTERVAL_MS = 30_000;

/** Keeps the counts up to date while enabled. Unknown ones are null. */
export function useAdminBadgeCountsRaw(enabled: boolean) {
  const [counts, setCounts] = useState(EMPTY_BADGE_COUNTS);

  useEffect(() => {
    if (!enabled) return;
    let gone = false;
    async function load(): Promise<void> {
      if (document.hidden) return;
      const answer = await readAnswer('/api/badges').catch(() => undefined);
      // A failed read arrives as undefined and sets all counts to null, so old numbers don't
      // linger. After cleanup a late answer is ignored.
      if (!gone) setCounts(normalizeBadgeCounts(answer));
    }

    void load();
    const timer = setInterval(load, BADGE_POLL_INTERVAL_MS);
    for (const name of BADGE_REFRESH_EVENTS) window.addEventListener(name, load);
    return () => {
      gone = true;
      clearInterval(timer);
      for (const name of BADGE_REFRESH_EVENTS) window.removeEventListener(name, load);
      setCounts(EMPTY_BADGE_COUNTS);
    };
  }, [enabled]);

  // In the render where enabled turns false, the effect's cleanup hasn't run yet and the state
  // still holds the old counts.
  return enabled ? counts : EMPTY_BADGE_COUNTS;
}

export function useAdminBadgeCounts(enabled: boolean) {
  const counts = useAdminBadgeCountsRaw(enabled);
  // Returns the same object until the counts are set again, so consumers can depend on it.
  return useMemo(() => badgeCountsOrZero(counts), [counts]);
}

/** Marks a section's new items as seen while its page is open and visible. */
export function useMarkBadgeSeen(key: BadgeKey): void {
  useEffect(() => {
    let gone = false;
    async function mark(): Promise<void> {
      if (document.hidden) return;
      const done = await apiClient.post(`/api/badges/${key}/seen`).catch(() => undefined);
      if (done && !gone) window.dispatchEvent(new Event(BADGES_SEEN_EVENT));
    }

    void mark();
    const timer = setInterval(mark, BADGE_POLL_INTERVAL_MS);
    // Marks at once when the user comes back to the tab, without waiting for the next tick.
    document.addEventListener('visibilitychange', mark);
    return () => {
      gone = true;
      clearInterval(timer);
      document.removeEventListener('visibilitychange', mark);
    };
  }, [key]);
}
