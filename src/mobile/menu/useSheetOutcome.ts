import { useState } from 'react';
import { type HapticKind } from '../../core/native/haptics';
import type { Outcome } from '../../menu/categories/useSectionActions';
import { hapticOutcome } from '../outcomes';

/** Collects the errors of the category's sheet in one place, because its parts come and go with its views. */
export function useSheetOutcome() {
  const [error, setError] = useState('');
  const endingIn = (kind: HapticKind): Outcome => {
    const { describe, onDone, onFailed } = hapticOutcome('', () => setError(''), kind);
    return {
      describe,
      onDone,
      onFailed(message) {
        onFailed();
        setError(message);
      },
    };
  };
  return {
    error,
    clear: () => setError(''),
    saved: endingIn('success'),
    moved: endingIn('tap'),
  };
}

export type SheetOutcome = ReturnType<typeof useSheetOutcome>;
