import { hapticFeedback, type HapticKind } from '../core/native/haptics';
import { announce } from '../ui/announce';
import { countNotices } from '../ui/notices';
import { mobileErrorMessage } from './mobileErrors';

/**
 * How the phone tells the end of a write: a failure in the phone's own words, on the screen or sheet where it
 * happened, and each outcome in the hand too.
 */

/** Vibrates, and tells screen readers. */
function tellSuccess(kind: HapticKind = 'success'): void {
  hapticFeedback(kind);
  announce('Fatto.');
}

/** For `useAction`. */
export const hapticOutcome = (failed: string, then?: () => void, kind: HapticKind = 'success') => ({
  failed,
  inPlace: true,
  describe: mobileErrorMessage,
  onFailed: () => hapticFeedback('error'),
  onDone() {
    tellSuccess(kind);
    then?.();
  },
});

/** For hooks of the desk's page that tell their callers how a write ended. */
export const HAPTIC_OUTCOME = {
  onDone: () => tellSuccess(),
  onFailed: () => void hapticFeedback('error'),
};

/** For hooks that the desk's page shares. They know nothing of the hand: wrap their save in `withHaptics`. */
export const IN_PLACE = { inPlace: true, describe: mobileErrorMessage };

export async function withHaptics(saving: Promise<boolean>): Promise<boolean> {
  const said = countNotices();
  const worked = await saving;
  hapticFeedback(worked ? 'success' : 'error');
  // A notice is read out itself.
  if (worked && countNotices() === said) announce('Fatto.');
  return worked;
}
