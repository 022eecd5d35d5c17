/*
 * Gives haptic feedback through the phone's plugin, or through the browser's vibration if the
 * plugin is missing or fails. `hapticFeedback` checks the motion preference and returns at once,
 * while `play` goes on in the background. Its true therefore means that feedback was attempted,
 * not that it was felt.
 */
import { loadNativePlugin } from './loadNativePlugin';

export type HapticKind = 'tap' | 'success' | 'warning' | 'error';

/** Vibrations and pauses in turn, in milliseconds, for devices without haptics. */
export const HAPTIC_VIBRATION_PATTERNS: Record<HapticKind, number[]> = {
  tap: [12],
  success: [18, 40, 18],
  warning: [30, 60, 30],
  error: [60, 50, 60, 50, 60],
};

/**
 * Names within the plugin's `NotificationType`. A tap has none, because it is played as a light
 * impact.
 */
const NOTIFICATIONS = { success: 'Success', warning: 'Warning', error: 'Error' } as const;

function wantsLessMotion(): boolean {
  try {
    return window.matchMedia('(prefers-reduced-motion: reduce)').matches;
  } catch {
    // If the preference can't be read, feedback stays on.
    return false;
  }
}

export function vibrateFallback(kind: HapticKind): boolean {
  try {
    // Gives false where the browser has no `vibrate`.
    return navigator.vibrate?.(HAPTIC_VIBRATION_PATTERNS[kind]) ?? false;
  } catch {
    return false;
  }
}

async function play(kind: HapticKind): Promise<void> {
  const plugin = await loadNativePlugin('haptics');
  if (!plugin) return void vibrateFallback(kind);
  const { Haptics, ImpactStyle, NotificationType } = plugin;
  try {
    if (kind === 'tap') await Haptics.impact({ style: ImpactStyle.Light });
    else await Haptics.notification({ type: NotificationType[NOTIFICATIONS[kind]] });
  } catch (error) {
    console.warn('[mobile/native] plugin "haptics" difettoso, ripiego sull\'API web:', error);
    vibrateFallback(kind);
  }
}

/** Gives haptic feedback. Returns false if the user prefers reduced motion. */
export function hapticFeedback(kind: HapticKind = 'tap'): boolean {
  if (wantsLessMotion()) return false;
  void play(kind).catch(() => undefined);
  return true;
}

export const hapticTap = () => void hapticFeedback('tap');
