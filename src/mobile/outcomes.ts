import { hapticFeedback, type HapticKind } from '../core/native/haptics';
import { announce } from '../ui/announce';
import { countNotices } from '../ui/notices';
import { mobileErrorMessage } from './mobileErrors';

/**
 * On the phone a failure is shown where it happened, in the phone's own words, and the phone vibrates for success and
 * failure. A `useAction` gets all this from `hapticOutcome`. A hook that the desk shares and that calls `useAction`
 * itself gets the words from `IN_PLACE`, and `withHaptics` around its save adds the vibration.
 */

export const IN_PLACE = { inPlace: true, describe: mobileErrorMessage };

export const hapticOutcome = (failed: string, then?: () => void, kind: HapticKind = 'success') => ({
  ...IN_PLACE,
  failed,
  onFailed: () => void hapticFeedback('error'),
  onDone() {
    hapticFeedback(kind);
    announce('Fatto.');
    then?.();
  },
});

export async function withHaptics(saving: Promise<boolean>): Promise<boolean> {
  const said = countNotices();
  const worked = await saving;
  hapticFeedback(worked ? 'success' : 'error');
  // Screen readers read a notice out by themselves.
  if (worked && countNotices() === said) announce('Fatto.');
  return worked;
}
