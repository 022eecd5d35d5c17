import { useEffect, useEffectEvent } from 'react';
import { RIGHT_REFUSED } from '../http/apiClient';

/** Some calls are refused for as long as a screen is open: they must not ask again and again. */
const PAUSE_MS = 5000;

interface RightsRecheck {
  active: boolean;
  refresh: () => Promise<unknown>;
  getLastSuccessAt: () => number;
}

/** Reads the member again at the first refusal: a right that his role has lost goes from his screens too. */
export function useRightsRecheck({ active, refresh, getLastSuccessAt }: RightsRecheck): void {
  const read = useEffectEvent(() => void refresh().catch(() => undefined));
  const pause = useEffectEvent(() => Math.max(0, getLastSuccessAt() + PAUSE_MS - Date.now()));

  useEffect(() => {
    if (!active) return;
    let timer: number | undefined;
    function onRefusal(): void {
      timer ??= window.setTimeout(() => {
        timer = undefined;
        read();
      }, pause());
    }
    window.addEventListener(RIGHT_REFUSED, onRefusal);
    return () => {
      window.removeEventListener(RIGHT_REFUSED, onRefusal);
      clearTimeout(timer);
    };
  }, [active]);
}
