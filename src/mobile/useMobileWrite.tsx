import type { HapticKind } from '../core/native/haptics';
import { FailureLine } from '../ui/reading/FailureLine';
import { useAction, type ActionOptions } from '../ui/writing/useAction';
import { hapticOutcome } from './outcomes';

type Options<Row> = Pick<
  ActionOptions<[], unknown, Row>,
  'failed' | 'done' | 'ifUnconfirmed' | 'isDone' | 'refresh'
> & {
  onDone?: () => void;
  haptic?: HapticKind;
};

/** A write on the phone, with a vibration for its outcome; `problem` is the line that tells of a failure. */
export function useMobileWrite<Row extends { id: number } = never>(
  call: () => Promise<unknown>,
  { failed, haptic, onDone, ...options }: Options<Row>,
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
