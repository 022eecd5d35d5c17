import { hapticFeedback, type HapticKind } from '../core/native/haptics';
import { announce } from '../ui/announce';
import { countNotices } from '../ui/notices';
import { mobileErrorMessage } from './mobileErrors';

/**
 * The phone shows errors in place, in its own words, and vibrates for success and failure. `hapticOutcome` gives all
 * this to a `useAction`. For hooks that call `useAction` themselves, pass `IN_PLACE`, and wrap their save in
 * `withHaptics`.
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
  // Screen readers already read notices aloud.
  if (worked && countNotices() === said) announce('Fatto.');
  return worked;
}
