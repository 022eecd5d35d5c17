import { hapticFeedback, type HapticKind } from '../../core/native/haptics';
import { useAction, type ActionOptions } from '../../ui/useAction';
import { mobileErrorMessage } from '../mobileErrors';

type Options = Pick<ActionOptions<[], unknown>, 'failed' | 'ifLost' | 'refresh'> & {
  onDone?: () => void;
  haptic?: HapticKind;
};

/** A write on the phone: its outcome is felt, and `problem` is the line that tells of a failure. */
export function useMobileWrite(
  call: () => Promise<unknown>,
  { haptic = 'success', onDone, ...options }: Options,
) {
  const { run, busy, error } = useAction(call, {
    ...options,
    describe: mobileErrorMessage,
    onFailed: () => hapticFeedback('error'),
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
