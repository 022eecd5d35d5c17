import { useQueryClient, type QueryClient, type QueryKey } from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import { connectionRestored } from '../../core/cache/connectionRestored';
import { isAnswerLost, serverMessage } from '../../core/http/errors';
import { useLatestRef } from '../../core/useLatestRef';
import { noteSentText } from '../dialogs/useCloseQuestion';
import { toast } from '../notices';
import {
  answeredBy,
  CHECK_THE_SCREEN,
  endOfDoubt,
  retryUntilAnswered,
  OUTCOME_NOT_KNOWN,
  rereadScreen,
  useSendOnce,
  type IfUnconfirmed,
} from './unconfirmedWrites';
import { isRepeatedClick, keepClickUntilAnswered } from './doubleClickGuard';
import { useFocusAfterBusy } from './useFocusAfterBusy';

export interface ActionOptions<Arguments extends unknown[], Result, Row = never> {
  /** What to say when the server gives no reason: what happened to the person's thing. */
  failed: string;
  /**
   * When no answer comes, the write may have been done: everything on the screen is read again, and the person
   * is told that the outcome is not known. This names the thing where the usual sentence is too vague, and looks
   * for a new record before it is sent twice. `false` is for what stores nothing, such as a sign-in or a question
   * to the AI: without an answer it has failed.
   */
  ifUnconfirmed?: string | IfUnconfirmed<Row> | false;
  /**
   * Tells from a fresh read whether a change was made whose answer is lost, see `confirmedBy`. If it was, the action
   * has worked; if not, it has failed, and can be repeated. None leaves it in doubt.
   */
  isDone?: undefined extends Result
    ? (client: QueryClient, ...args: Arguments) => Promise<boolean | undefined>
    : never;
  /** What to say when it worked, where the screen doesn't show it by itself. */
  done?: string;
  /**
   * The reads that show what changed. The action is busy until they have been read again. After a failure
   * all that is on the screen is read: a part of the work may be done, or a colleague have changed something.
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

/** For `describe`: the screen's own sentence, whatever reason the server gives. */
export const ownWords = (_error: unknown, sentence: string) => sentence;

export interface Action<Arguments extends unknown[]> {
  /** True when it worked. While one run lasts, another does nothing. */
  run: (...args: Arguments) => Promise<boolean>;
  busy: boolean;
  /** Why the last run failed, until the next one begins. */
  error: string | undefined;
  clearError: () => void;
  /** Sets `error` for what went wrong before or after the call. */
  fail: (message: string) => void;
  /** Grows with each run of any action, so `combineActions` can tell which ran last. */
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
  const failureNotice = useRef<string | number>(undefined);
  const stopWaiting = useRef<() => void>(undefined);
  const shown = useRef(false);
  const latest = useLatestRef({ call, options, sendOnce });
  useEffect(() => {
    shown.current = true;
    return () => {
      shown.current = false;
      stopWaiting.current?.();
    };
  }, []);

  const run = useCallback(
    async (...args: Arguments) => {
      if (running.current || isRepeatedClick()) return false;
      running.current = true;
      const clickIsAnswered = keepClickUntilAnswered();
      stopWaiting.current?.();
      notePressedButton();
      setBusy(true);
      setError(undefined);
      // It would still lie there when this attempt has worked.
      if (failureNotice.current) toast.dismiss(failureNotice.current);
      setTurn(++turns);
      const { call: send, options: told, sendOnce: once } = latest.current;
      const ifUnconfirmed =
        typeof told.ifUnconfirmed === 'string'
          ? { say: told.ifUnconfirmed }
          : told.ifUnconfirmed || undefined;
      // Without a network nothing leaves the device.
      const canBeLost = told.ifUnconfirmed !== false && navigator.onLine !== false;
      const free = () => {
        clickIsAnswered();
        running.current = false;
        setBusy(false);
      };
      const readAgain = () =>
        Promise.all((told.refresh ?? []).map((queryKey) => client.invalidateQueries({ queryKey })));

      /** The outcome of a change, as a fresh read shows it; none when that can't be told. */
      const { isDone: lookUp } = told;
      const settle = async () => lookUp && retryUntilAnswered(() => lookUp(client, ...args));

      /** An outcome that isn't known is told once there is a line. What was typed meanwhile stays: no `onDone`. */
      function settleLater(): void {
        const stop = connectionRestored.subscribe(async () => {
          stop();
          const isDone = await settle();
          if (isDone === undefined || stopWaiting.current !== stop || running.current) return;
          toast.dismiss(failureNotice.current);
          setError(isDone ? undefined : told.failed);
          if (!isDone && !(told.inPlace || told.onFailed)) failureNotice.current = toast.error(told.failed);
          if (isDone) toast.success(told.done ?? "L'operazione è riuscita.");
        });
        stopWaiting.current = stop;
      }

      let result: Result | Row;
      try {
        result = await (ifUnconfirmed?.find ? once(() => send(...args), ifUnconfirmed.find) : send(...args));
      } catch (failure) {
        const isLost = canBeLost && isAnswerLost(failure);
        const isDone = isLost ? await answeredBy(endOfDoubt(failure), settle()) : false;
        if (!isDone) {
          let message = (told.describe ?? serverMessage)(failure, told.failed);
          if (isDone === undefined) {
            const isFresh = await rereadScreen(client, endOfDoubt(failure));
            message = ifUnconfirmed?.say ?? (isFresh ? CHECK_THE_SCREEN : OUTCOME_NOT_KNOWN);
          }
          free();
          // A refusal often means that a colleague has changed or removed what the screen still shows.
          void client.invalidateQueries();
          setError(message);
          if (shown.current) {
            told.onFailed?.(message, failure);
            if (isDone === undefined) ifUnconfirmed?.onUnconfirmed?.();
            if (isDone === undefined && lookUp) settleLater();
          }
          if (!shown.current || !(told.inPlace || told.onFailed))
            failureNotice.current = toast.error(message);
          return false;
        }
        // Only an action without a result can be settled.
        result = undefined as Result;
      }
      noteSentText();
      await readAgain();
      free();
      if (told.done) toast.success(told.done);
      latest.current.options.onDone?.(result, ...args);
      return true;
    },
    [client, notePressedButton, latest],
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
export function combineActions(...actions: ActionState[]): ActionState {
  const turn = Math.max(...actions.map((action) => action.turn));
  return {
    busy: actions.some(({ busy }) => busy),
    error: actions.find((action) => action.turn === turn)?.error,
    clearError: () => actions.forEach(({ clearError }) => clearError()),
    turn,
  };
}
