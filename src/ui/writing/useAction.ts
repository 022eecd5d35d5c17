import { useQueryClient, type QueryClient, type QueryKey } from '@tanstack/react-query';
import { useCallback, useRef, useState } from 'react';
import { isAnswerLost, serverMessage, WordedError } from '../../core/http/errors';
import { HttpError } from '../../core/http/send';
import { fieldsOf } from '../../core/text/json';
import { useIsShown } from '../../core/useIsShown';
import { useLatestRef } from '../../core/useLatestRef';
import { noteSentText } from '../dialogs/useCloseQuestion';
import { countNotices, toast } from '../notices';
import { CHECK_THE_SCREEN, EARLIER_NOT_KNOWN, OUTCOME_NOT_KNOWN, watchPerson } from './unconfirmedWrites';
import { isRepeatedClick, keepClickUntilAnswered } from './doubleClickGuard';
import { useFocusAfterBusy } from './useFocusAfterBusy';
import { outcomeOf, type Failure } from './writeOutcome';

export interface ActionOptions<Arguments extends unknown[], Result> {
  /** The error message if the server gives no reason. Say what happened to the user's data. */
  failed: string;
  /**
   * The message when no answer comes, so that nobody knows whether the write was done. Everything on the screen is
   * then refreshed. Only needed where the usual message is too vague. Use `false` for calls that store nothing, such
   * as a sign-in or a question to the AI: without an answer, they have failed.
   */
  ifUnconfirmed?: string | false;
  /** True if an attempt before a reload got no answer. Without a reload, the action keeps track itself. */
  wasUnanswered?: boolean;
  /** Called when the outcome is unknown, for example to lead users to where they can check. */
  onUnconfirmed?: () => void;
  /**
   * Checks with a fresh read whether a change was made although its answer was lost, see `confirmedBy`. If it was,
   * the action has succeeded. If not, it has failed and can be repeated. Undefined leaves the outcome unknown.
   */
  isDone?: undefined extends Result
    ? (client: QueryClient, ...args: Arguments) => Promise<boolean | undefined>
    : never;
  /** The success message. Only needed if the screen doesn't show the change itself. */
  done?: string;
  /**
   * The queries that show the change. The action is busy until they are refreshed. After a failure, everything on the
   * screen is refreshed: part of the work may be done, or a colleague may have changed something.
   */
  refresh?: readonly QueryKey[];
  /**
   * Updates the client's own data, such as a cached list. Called as soon as the write is known to have succeeded,
   * before any refresh. `result` is undefined if a read has shown the success instead of the answer.
   */
  onStored?: (result: NoInfer<Result> | undefined, ...args: Arguments) => unknown;
  /**
   * Continues once all queries show the change: closes the dialog, or empties the form. Runs only once, even if the
   * answer was lost and a later read shows the success. It then doesn't run if the user has typed or pressed anything
   * in the meantime, because it could take that away.
   */
  onDone?: (result: NoInfer<Result>, ...args: Arguments) => void;
  /** The screen shows `error` itself. A notice only appears if the screen is gone by then. */
  inPlace?: boolean;
  /** Words a failure if the server's `message` isn't enough: `mobileErrorMessage`, `parseAiApiError`. */
  describe?: (error: unknown, fallback: string) => string;
  /** Handles a failure on the screen. As with `inPlace`, there is no notice while the screen is shown. */
  onFailed?: (message: string, error: unknown) => void;
}

/** For `describe`: always uses the screen's own message, whatever reason the server gives. */
export const alwaysFallback = (_error: unknown, sentence: string) => sentence;

export interface Action<Arguments extends unknown[]> {
  /**
   * Returns true if the action succeeded, and false if it failed or the outcome is unknown. Use `onDone` for what
   * follows a success. Does nothing while another run is in progress.
   */
  run: (...args: Arguments) => Promise<boolean>;
  busy: boolean;
  /** Why the last run failed. Cleared when the next one starts. */
  error: string | undefined;
  /** For a form that moves on to something else. If the outcome becomes known later, it isn't reported there either. */
  clearError: () => void;
  /** Sets `error` for a problem before or after the call. */
  fail: (message: string) => void;
  /** Increases with each run of any action, so that `combineActions` knows which ran last. */
  turn: number;
}

/** Returns the row that a run is about, if the first argument is a number or a record. Forms have none. */
const rowOf = ([first]: unknown[]) => (typeof first === 'number' ? first : fieldsOf(first).id);

type Wording = Pick<ActionOptions<[], void>, 'failed' | 'ifUnconfirmed' | 'describe'>;

function sentenceOf(outcome: Failure, { failed, ifUnconfirmed, describe = serverMessage }: Wording): string {
  const { kind, failure } = outcome;
  if (kind === 'unknown')
    return ifUnconfirmed || (outcome.isScreenFresh ? CHECK_THE_SCREEN : OUTCOME_NOT_KNOWN);
  const reason = failure instanceof WordedError ? failure.message : describe(failure, failed);
  // Add nothing if the client found the problem itself, or if the screen asks a question instead of giving a reason.
  if (kind === 'failed' || !(failure instanceof HttpError && reason)) return reason;
  // "Riprova" alone could make the user repeat an earlier attempt that succeeded.
  const unknown = ifUnconfirmed || EARLIER_NOT_KNOWN;
  return reason === failed ? unknown : `${reason} ${unknown}`;
}

/**
 * An action is idle, then `busy`, then idle again or in doubt. A doubt ends with the next press, with a read that
 * shows the outcome, or when the screen moves on to something else. `outcomeOf` finds out how a write ended.
 */
interface State extends Pick<Action<[]>, 'busy' | 'error' | 'turn'> {
  /** Set if no answer came, and no read could show whether this row was written. */
  doubt?: { row: unknown };
}
const IDLE: State = { busy: false, error: undefined, turn: 0 };

let turns = 0;

/**
 * Runs a call that writes. Every button that changes something uses this. It takes `call` and `options` from the last
 * render, so pass what the click itself has just set as an argument.
 */
export function useAction<Arguments extends unknown[], Result>(
  call: (...args: Arguments) => Promise<Result>,
  options: ActionOptions<Arguments, Result>,
): Action<Arguments> {
  const client = useQueryClient();
  const [{ busy, error, turn }, draw] = useState(IDLE);
  const state = useRef(IDLE);
  const go = useCallback((next: Partial<State>) => draw((state.current = { ...state.current, ...next })), []);
  const notePressedButton = useFocusAfterBusy(busy);
  const failureNotice = useRef<string | number>(undefined);
  const isShown = useIsShown();
  const latest = useLatestRef({ call, options });

  const run = useCallback(
    async (...args: Arguments) => {
      if (state.current.busy || isRepeatedClick()) return false;
      const clickIsAnswered = keepClickUntilAnswered();
      const { call, options } = latest.current;
      const { isDone, refresh = [] } = options;
      const row = rowOf(args);
      const { doubt: last = options.wasUnanswered ? { row } : undefined } = state.current;
      const earlierDoubt = last?.row === row ? last : undefined;

      function begin(isLocked = true): void {
        if (isLocked) notePressedButton();
        go({ busy: isLocked, doubt: undefined, error: undefined, turn: ++turns });
        // Otherwise, the old error notice would stay after a success.
        if (failureNotice.current) toast.dismiss(failureNotice.current);
      }
      function end(next: Partial<State> = {}): void {
        clickIsAnswered();
        go({ busy: false, ...next });
      }

      async function succeed(result: Result, wasDoubtful = false): Promise<true> {
        // False if the outcome became known later and the user is typing: they must not be interrupted.
        const goesOn = state.current.busy;
        try {
          await options.onStored?.(result, ...args);
        } catch (error) {
          // The write has succeeded, and the queries will show it.
          console.error('[useAction] onStored:', error);
        }
        if (goesOn) noteSentText();
        await Promise.all(refresh.map((queryKey) => client.invalidateQueries({ queryKey })));
        if (goesOn) end();
        const said = countNotices();
        if (options.done) toast.success(options.done);
        if (goesOn) latest.current.options.onDone?.(result, ...args);
        // The user was told that the outcome is unknown. Say that it succeeded, unless the screen has done so.
        if (wasDoubtful && countNotices() === said) toast.success("L'operazione è riuscita.");
        return true;
      }

      function fail(outcome: Failure, doubt?: State['doubt']): false {
        const { failure } = outcome;
        const message = sentenceOf(outcome, options);
        end({ doubt, error: message });
        const say = () => (failureNotice.current = toast.error(message));
        const wasShown = isShown.current;
        if (wasShown) options.onFailed?.(message, failure);
        if (!wasShown || !(options.inPlace || options.onFailed)) say();
        // `outcomeOf` has already refreshed the screen.
        if (outcome.kind === 'unknown') return false;
        // After a refusal, the screen is often outdated, because a colleague has changed or removed something. If the
        // refresh closes the dialog that shows the error, show it as a notice instead.
        const hasActed = watchPerson();
        void client.invalidateQueries().then(() => {
          if (!hasActed() && options.inPlace && wasShown && !isShown.current && !isAnswerLost(failure)) say();
        });
        return false;
      }

      begin();
      const outcome = await outcomeOf(client, {
        send: () => call(...args),
        isDone: isDone && (() => isDone(client, ...args)),
        // Without a network, nothing is sent.
        canBeLost: options.ifUnconfirmed !== false && navigator.onLine !== false,
        isRepeat: earlierDoubt !== undefined,
      });
      if (outcome.kind === 'done') return succeed(outcome.result);
      if (outcome.kind === 'failed') return fail(outcome);
      if (outcome.kind === 'repeatRefused') return fail(outcome, earlierDoubt);

      const doubt = { row };
      fail(outcome, doubt);
      if (isShown.current) options.onUnconfirmed?.();
      if (!outcome.isDoneLater) return false;
      const hasActed = watchPerson();
      void outcome.isDoneLater.then((wasDone) => {
        if (state.current.doubt !== doubt) return;
        // Don't lock the form while the user is typing, otherwise it loses what they type.
        begin(isShown.current && !hasActed());
        if (wasDone) void succeed(undefined as Result, true);
        else fail({ kind: 'failed', failure: outcome.failure });
      });
      return false;
    },
    [client, notePressedButton, latest, isShown, go],
  );

  const clearError = useCallback(() => {
    const { doubt, error } = state.current;
    if (doubt || error !== undefined) go({ doubt: undefined, error: undefined });
  }, [go]);
  const fail = useCallback((message: string) => go({ error: message, turn: ++turns }), [go]);
  return { run, busy, error, clearError, fail, turn };
}

type ActionState = Pick<Action<[]>, 'busy' | 'error' | 'clearError' | 'turn'>;

/** Combines actions that show their errors in one place. It shows the error of the one that ran last. */
export function combineActions(...actions: ActionState[]): ActionState {
  const turn = Math.max(...actions.map((action) => action.turn));
  return {
    busy: actions.some(({ busy }) => busy),
    error: actions.find((action) => action.turn === turn)?.error,
    clearError: () => actions.forEach(({ clearError }) => clearError()),
    turn,
  };
}
