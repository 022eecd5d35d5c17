import type { HapticKind } from '../core/native/haptics';
import { FailureLine } from '../ui/reading/FailureLine';
import { useAction, type ActionOptions } from '../ui/writing/useAction';
import { hapticOutcome } from './outcomes';

type Options = Pick<
  ActionOptions<[], unknown>,
  'failed' | 'done' | 'ifUnconfirmed' | 'isDone' | 'refresh'
> & {
  onDone?: () => void;
  haptic?: HapticKind;
};

/** A write on the phone, with a vibration for its outcome; `problem` is the line that tells of a failure. */
export function useMobileWrite(
  call: () => Promise<unknown>,
  { failed, haptic, onDone, ...options }: Options,
) {
  const { run, busy, error } = useAction(call, {
    ...options,
    ...hapticOutcome(failed, onDone, haptic),
  });
  return {
    run: () => void run(),
    busy,
    problem: <FailureLine>{error}</FailureLine>,
  };
}
