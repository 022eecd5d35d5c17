/*
 * Browser events and the phone app's resume event all lead to one handler, which decides whether a
 * refresh is due. It reads the callbacks through a ref, so a new `refresh` function doesn't
 * register the listeners again.
 */
import { useEffect, useRef } from 'react';
import { useLatestRef } from '../useLatestRef';
import { importPlugin, isNativeApp } from '../native/plugins';

interface ForegroundRefresh {
  active: boolean;
  refresh: () => Promise<unknown>;
  getLastSuccessAt: () => number;
  minIntervalMs?: number;
  events?: readonly string[];
}

const DEFAULT_EVENTS = ['visibilitychange', 'focus'];

/** Refreshes data when the user comes back to the app, at most once per interval. */
export function useForegroundRefresh(settings: ForegroundRefresh): void {
  const { active, minIntervalMs = 60_000, events = DEFAULT_EVENTS } = settings;
  const latest = useLatestRef(settings);
  // One return can fire several events, such as `visibilitychange` and `focus`. This lets only the
  // first of them start a refresh.
  const running = useRef(false);
  // A string compares by content, so a caller may pass a new but equal array at each render
  // without restarting the effect.
  const eventNames = events.join(' ');

  useEffect(() => {
    if (!active) return;

    function onReturn(): void {
      const { refresh, getLastSuccessAt } = latest.current;
      if (document.visibilityState !== 'visible' || running.current) return;
      // Counts from the last success: after 40 seconds nothing happens by default, after 70 it
      // refreshes. A failed refresh may therefore be repeated at the next return.
      if (Date.now() - getLastSuccessAt() < minIntervalMs) return;
      running.current = true;
      void refresh()
        .catch(() => undefined)
        .finally(() => (running.current = false));
    }

    const names = eventNames.split(' ');
    const target = (name: string) => (name === 'visibilitychange' ? document : window);
    for (const name of names) target(name).addEventListener(name, onReturn);
    const stopListening = onAppResume(onReturn);
    return () => {
      for (const name of names) target(name).removeEventListener(name, onReturn);
      stopListening();
    };
  }, [active, minIntervalMs, eventNames, latest]);
}

/** Calls back when the phone app returns to the foreground. The returned function stops this at any time. */
function onAppResume(listener: () => void): () => void {
  if (!isNativeApp()) return () => undefined;
  const registration = importPlugin('app').then(({ App }) => App.addListener('resume', listener));
  registration.catch((error) => console.error('[useForegroundRefresh] registrazione resume fallita:', error));
  // Waits for the registration, so that a listener is also removed if the cleanup runs before it
  // exists.
  return () => void registration.then((handle) => handle.remove()).catch(() => undefined);
}
