import { useQueryClient, type QueryKey } from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import { toast } from 'sonner';
import { isAnswerLost, serverMessage } from '../core/http/errors';
import { useSendOnce, type IfLost } from './lostAnswers';
import { useFocusAfterBusy } from './useFocusAfterBusy';

export interface ActionOptions<Arguments extends unknown[], Result, Row = never> {
  /** What to say when the server gives no reason: what happened to the person's thing. */
  failed: string;
  /**
   * For a write that would make a second record, or move money or points twice, if it were repeated. When no
   * answer comes it may have been done, so this is said in place of `failed`.
   */
  ifLost?: string | IfLost<Row>;
  /** What to say when it worked, where the screen doesn't show it by itself. */
  done?: string;
  /**
   * The reads that show what changed. The action is busy until they have been read again. After a failure
   * they are read as well: it may have done a part of its work, or have met what a colleague changed.
   */
  refresh?: readonly QueryKey[];
  /** What the screen does next, when all reads show the change. */
  onDone?: (result: Result | NoInfer<Row>, ...args: Arguments) => void;
  /** The screen shows `error` itself. A notice comes only when the screen has gone meanwhile. */
  inPlace?: boolean;
  /** Words a failure, where the server's `message` is not enough: `mobileErrorMessage`, `parseAiApiError`. */
  describe?: (error: unknown, fallback: string) => string;
  /** What else the screen does about a failure. As with `inPlace`, no notice comes while it is there. */
  onFailed?: (message: string, error: unknown) => void;
}

export interface Action<Arguments extends unknown[]> {
  /** True when it worked. While one run lasts, another does nothing. */
  run: (...args: Arguments) => Promise<boolean>;
  busy: boolean;
  /** Why the last run failed, until the next one begins. */
  error: string | undefined;
  clearError: () => void;
  /** Sets `error` for what went wrong before or after the call. */
  fail: (message: string) => void;
  /** Grows with each run of any action, so `together` can tell which ran last. */
  turn: number;
}

let turns = 0;

/** One call that writes. Every button that changes something goes through this. */
export function useAction<Arguments extends unknown[], Result, Row extends { id: number } = never>(
  call: (...args: Arguments) => Promise<Result>,
  options: ActionOptions<Arguments, Result, Row>,
): Action<Arguments> {
  const client = useQueryClient();
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState<string>();
  const [turn, setTurn] = useState(0);
  const sendOnce = useSendOnce();
  const notePressedButton = useFocusAfterBusy(busy);
  const running = useRef(false);
  const shown = useRef(false);
  const latest = useRef({ call, options, sendOnce });
  useEffect(() => {
    latest.current = { call, options, sendOnce };
  });
  useEffect(() => {
    shown.current = true;
    return () => {
      shown.current = false;
    };
  }, []);

  const run = useCallback(
    async (...args: Arguments) => {
      if (running.current) return false;
      running.current = true;
      notePressedButton();
      setBusy(true);
      setError(undefined);
      setTurn(++turns);
      const { call: send, options: told, sendOnce: once } = latest.current;
      const ifLost = typeof told.ifLost === 'string' ? { say: told.ifLost } : told.ifLost;
      const free = () => {
        running.current = false;
        setBusy(false);
      };
      const readAgain = () =>
        Promise.all((told.refresh ?? []).map((queryKey) => client.invalidateQueries({ queryKey })));

      let result: Result | Row;
      try {
        result = await (ifLost?.find ? once(() => send(...args), ifLost.find) : send(...args));
      } catch (failure) {
        free();
        void readAgain();
        const lost = isAnswerLost(failure) ? ifLost : undefined;
        const message = lost?.say ?? (told.describe ?? serverMessage)(failure, told.failed);
        setError(message);
        if (shown.current) {
          told.onFailed?.(message, failure);
          lost?.onLost?.();
        }
        if (!shown.current || !(told.inPlace || told.onFailed)) toast.error(message);
        return false;
      }
      await readAgain();
      free();
      if (told.done) toast.success(told.done);
      latest.current.options.onDone?.(result, ...args);
      return true;
    },
    [client, notePressedButton],
  );

  const clearError = useCallback(() => setError(undefined), []);
  const fail = useCallback((message: string) => {
    setError(message);
    setTurn(++turns);
  }, []);
  return { run, busy, error, clearError, fail, turn };
}

type ActionState = Pick<Action<[]>, 'busy' | 'error' | 'clearError' | 'turn'>;

/** Actions that share one place for their failure: it shows that of the one that ran last. */
export function together(...actions: ActionState[]): ActionState {
  const turn = Math.max(...actions.map((action) => action.turn));
  return {
    busy: actions.some(({ busy }) => busy),
    error: actions.find((action) => action.turn === turn)?.error,
    clearError: () => actions.forEach(({ clearError }) => clearError()),
    turn,
  };
}
