import { hapticFeedback, type HapticKind } from '../core/native/haptics';
import { mobileErrorMessage } from './mobileErrors';

/** For `useAction` on the phone: the outcome is felt in the hand, and the screen shows `error` itself. */
export const felt = (failed: string, then?: () => void, kind: HapticKind = 'success') => ({
  failed,
  describe: mobileErrorMessage,
  onFailed: () => hapticFeedback('error'),
  onDone() {
    hapticFeedback(kind);
    then?.();
  },
});
