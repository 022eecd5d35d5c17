import { isAnswerLost } from '../../core/http/errors';
import { hapticFeedback, type HapticKind } from '../../core/native/haptics';
import { useAction, type ActionOptions } from '../../ui/useAction';
import { mobileErrorMessage } from '../mobileErrors';

type Options = Pick<ActionOptions<[], unknown>, 'failed' | 'refresh'> & {
  onDone?: () => void;
  /** For a write that must not be repeated blindly: it may have been done. */
  onAnswerLost?: () => void;
  haptic?: HapticKind;
};

/** A write on the phone: its outcome is felt, and `problem` is the line that tells of a failure. */
export function useMobileWrite(
  call: () => Promise<unknown>,
  { haptic = 'success', onDone, onAnswerLost, ...options }: Options,
) {
  const { run, busy, error } = useAction(call, {
    ...options,
    describe: mobileErrorMessage,
    onFailed(_, failure) {
      hapticFeedback('error');
      if (isAnswerLost(failure)) onAnswerLost?.();
    },
    onDone() {
      hapticFeedback(haptic);
      onDone?.();
    },
  });
  return {
    run: () => void run(),
    busy,
    problem: error && (
      <p className="m-problem" role="alert">
        {error}
      </p>
    ),
  };
}
