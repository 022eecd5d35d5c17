import { loadNativePlugin } from '../../core/native/loadNativePlugin';
import { importPlugin } from '../../core/native/plugins';

/** In the kitchen, the screen may rotate and stays on. Everywhere else, it is portrait and may turn off. */

interface ScreenPolicy {
  orientation: 'portrait' | 'any';
  keepAwake: boolean;
}

export const DEFAULT_SCREEN_POLICY: ScreenPolicy = { orientation: 'portrait', keepAwake: false };
export const SECTION_SCREEN_POLICIES: Record<string, ScreenPolicy> = {
  cucina: { orientation: 'any', keepAwake: true },
};

type Release = () => void;
const nothing: Release = () => undefined;

/** Applies the section's policy. Returns a function that lets the screen turn off again. */
export function applySectionScreenPolicy(sectionId: string | undefined): Release {
  const policy = SECTION_SCREEN_POLICIES[sectionId ?? ''] ?? DEFAULT_SCREEN_POLICY;
  applyScreenOrientation(policy.orientation);
  return policy.keepAwake ? keepScreenAwake() : nothing;
}

interface LockableOrientation {
  lock?: (orientation: string) => Promise<void>;
  unlock?: () => void;
}

export function applyScreenOrientation(orientation: ScreenPolicy['orientation']): void {
  async function apply(): Promise<void> {
    const plugin = await loadNativePlugin('screen-orientation');
    const screen = window.screen?.orientation as LockableOrientation | undefined;
    if (orientation === 'portrait') {
      await (plugin ? plugin.ScreenOrientation.lock({ orientation }) : screen?.lock?.(orientation));
    } else {
      await (plugin ? plugin.ScreenOrientation.unlock() : screen?.unlock?.());
    }
  }
  void apply().catch(nothing);
}

interface KeepAwakePlugin {
  keepAwake: () => Promise<void>;
  allowSleep: () => Promise<void>;
}

let keepAwakePlugin: Promise<KeepAwakePlugin | undefined> | undefined;

export function loadKeepAwakePlugin(): Promise<KeepAwakePlugin | undefined> {
  return (keepAwakePlugin ??= importPlugin('keep-awake').then(
    ({ KeepAwake }) => ({
      keepAwake: () => KeepAwake.keepAwake(),
      allowSleep: () => KeepAwake.allowSleep(),
    }),
    (error) => {
      console.warn('[mobile/keepAwake] plugin non disponibile, uso navigator.wakeLock:', error);
      return undefined;
    },
  ));
}

export function keepScreenAwake(): Release {
  let released = false;
  let releaseBrowserLock: Release | undefined;
  const plugin = loadKeepAwakePlugin();
  void plugin
    .then(async (handle) => {
      if (released) return;
      if (handle) await handle.keepAwake();
      else releaseBrowserLock = holdBrowserWakeLock();
    })
    .catch(nothing);

  return () => {
    released = true;
    if (releaseBrowserLock) releaseBrowserLock();
    else void plugin.then((handle) => handle?.allowSleep()).catch(nothing);
  };
}

/**
 * Keeps the screen on in a browser. Browsers take the lock back when the page is hidden, so it is requested again each
 * time. Safari grants none before the first touch, so a tap also requests it while there is none.
 */
export function holdBrowserWakeLock(): Release {
  if (!('wakeLock' in navigator)) return nothing;
  let released = false;
  let lock: WakeLockSentinel | undefined;
  const isHeld = () => lock?.released === false;

  async function request(): Promise<void> {
    if (released || isHeld() || document.visibilityState !== 'visible') return;
    const granted = await navigator.wakeLock.request('screen');
    if (released || isHeld()) await granted.release();
    else lock = granted;
  }
  const hold = () => void request().catch(nothing);

  hold();
  document.addEventListener('visibilitychange', hold);
  document.addEventListener('click', hold);
  return () => {
    released = true;
    document.removeEventListener('visibilitychange', hold);
    document.removeEventListener('click', hold);
    if (lock && !lock.released) void lock.release().catch(nothing);
    lock = undefined;
  };
}
