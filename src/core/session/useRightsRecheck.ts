import { useEffect, useEffectEvent } from 'react';
import { RIGHT_REFUSED } from '../http/apiClient';

/** Some calls are refused for as long as a screen is open. They must not trigger one refresh after the other. */
const PAUSE_MS = 5000;

interface RightsRecheck {
  active: boolean;
  refresh: () => Promise<unknown>;
  getLastSuccessAt: () => number;
}

/** Refreshes the member after a refusal, so that screens no longer offer what their role has lost. */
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
