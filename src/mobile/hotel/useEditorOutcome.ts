import { useState } from 'react';
import { hapticFeedback } from '../../core/native/haptics';
import { roomKeys } from '../../hotel/hotelApi';
import { mobileErrorMessage } from '../mobileErrors';

/** How the actions of an editor end: a success closes its sheet, a failure stands at its top. */
export function useEditorOutcome(onClose: () => void) {
  const [error, setError] = useState('');
  const failingWith = (failed: string) => ({
    failed,
    refresh: roomKeys,
    describe: mobileErrorMessage,
    onDone() {
      hapticFeedback('success');
      onClose();
    },
    onFailed(message: string) {
      hapticFeedback('error');
      setError(message);
    },
  });
  return { error, failingWith };
}
