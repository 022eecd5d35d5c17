import type { HapticKind } from '../../core/native/haptics';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { felt } from '../felt';

type Options = Pick<ActionOptions<[], unknown>, 'failed' | 'ifLost' | 'isDone' | 'refresh'> & {
  onDone?: () => void;
  haptic?: HapticKind;
};

/** A write on the phone: its outcome is felt, and `problem` is the line that tells of a failure. */
export function useMobileWrite(
  call: () => Promise<unknown>,
  { failed, haptic, onDone, ...options }: Options,
) {
  const { run, busy, error } = useAction(call, {
    ...options,
    ...felt(failed, onDone, haptic),
  });
  return {
    run: () => void run(),
    busy,
    problem: <FailureLine>{error}</FailureLine>,
  };
}
