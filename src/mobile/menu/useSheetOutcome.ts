import { useState } from 'react';
import { hapticFeedback, type HapticKind } from '../../core/native/haptics';
import type { Outcome } from '../../menu/categories/useSectionActions';
import { mobileErrorMessage } from '../mobileErrors';

/** How the actions of a sheet end: the hand feels it, and a failure stands at the top of the sheet. */
export function useSheetOutcome() {
  const [error, setError] = useState('');
  const endingIn = (kind: HapticKind): Outcome => ({
    onDone: () => {
      hapticFeedback(kind);
      setError('');
    },
    onFailed: (message, failure) => {
      hapticFeedback('error');
      setError(mobileErrorMessage(failure, message));
    },
  });
  return {
    error,
    clear: () => setError(''),
    /** Something can't be done, and no call was needed to know it. */
    refuse: (reason: string) => {
      hapticFeedback('error');
      setError(reason);
    },
    saved: endingIn('success'),
    moved: endingIn('tap'),
  };
}

export type SheetOutcome = ReturnType<typeof useSheetOutcome>;
