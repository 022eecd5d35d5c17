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
  /** What to say when the server gives no reason: what happened to the person's thing. */
  failed: string;
  /**
   * When no answer comes, the write may have been done: everything on the screen is read again, and the person
   * is told that the outcome is not known. This names the thing where the usual sentence is too vague. `false` is for
   * what stores nothing, such as a sign-in or a question to the AI: without an answer it has failed.
   */
  ifUnconfirmed?: string | false;
  /** An earlier try, perhaps before a reload, got no answer. Within one visit the action knows it by itself. */
  wasUnanswered?: boolean;
  /** What the screen does about it, such as leading to where the person can check. */
  onUnconfirmed?: () => void;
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
  /**
   * What the client itself notes of the change, such as its place in a cached list: as soon as it is known to have
   * worked, and before anything is read again. There is no `result` when a read has told it in place of the answer.
   */
  onStored?: (result: NoInfer<Result> | undefined, ...args: Arguments) => unknown;
  /**
   * What the screen does next, when all reads show the change: the dialog closes, the form is emptied. It runs once, also
   * when the answer was lost and a read tells only later that it has worked; but not if the person has typed or
   * pressed something meanwhile, which it could take away.
   */
  onDone?: (result: NoInfer<Result>, ...args: Arguments) => void;
  /** The screen shows `error` itself. A notice comes only when the screen has gone meanwhile. */
  inPlace?: boolean;
  /** Words a failure, where the server's `message` is not enough: `mobileErrorMessage`, `parseAiApiError`. */
  describe?: (error: unknown, fallback: string) => string;
  /** What else the screen does about a failure. As with `inPlace`, no notice comes while it is there. */
  onFailed?: (message: string, error: unknown) => void;
}

/** For `describe`: the screen's own sentence, whatever reason the server gives. */
export const alwaysFallback = (_error: unknown, sentence: string) => sentence;

export interface Action<Arguments extends unknown[]> {
  /**
   * True when it worked, false also while that isn't known. What follows a success belongs into `onDone`. While one run
   * lasts, another does nothing.
   */
  run: (...args: Arguments) => Promise<boolean>;
  busy: boolean;
  /** Why the last run failed, until the next one begins. */
  error: string | undefined;
  /** For a form that goes on to something else: an outcome that becomes known later isn't told there either. */
  clearError: () => void;
  /** Sets `error` for what went wrong before or after the call. */
  fail: (message: string) => void;
  /** Grows with each run of any action, so `combineActions` can tell which ran last. */
  turn: number;
}

/** The row of a list that a run is about: its first argument is a number, or a record. A form has none. */
const rowOf = ([first]: unknown[]) => (typeof first === 'number' ? first : fieldsOf(first).id);

type Wording = Pick<ActionOptions<[], void>, 'failed' | 'ifUnconfirmed' | 'describe'>;

/** What the person is told. */
function sentenceOf(outcome: Failure, { failed, ifUnconfirmed, describe = serverMessage }: Wording): string {
  const { kind, failure } = outcome;
  if (kind === 'unknown')
    return ifUnconfirmed || (outcome.isScreenFresh ? CHECK_THE_SCREEN : OUTCOME_NOT_KNOWN);
  const reason = failure instanceof WordedError ? failure.message : describe(failure, failed);
  // What the client itself has found out needs no more words, nor does a screen that asks in place of a reason.
  if (kind === 'failed' || !(failure instanceof HttpError && reason)) return reason;
  // "Riprova" alone would have the earlier one made twice.
  const unknown = ifUnconfirmed || EARLIER_NOT_KNOWN;
  return reason === failed ? unknown : `${reason} ${unknown}`;
}

/**
 * An action is idle, then sending (`busy`), then idle again or in doubt. The next press ends a doubt, a read that tells,
 * or the screen that goes on to something else. How a write ended, also without an answer, is found out by `outcomeOf`.
 */
interface State extends Pick<Action<[]>, 'busy' | 'error' | 'turn'> {
  /** No answer came, and no read could tell whether this row was written. */
  doubt?: { row: unknown };
}
const IDLE: State = { busy: false, error: undefined, turn: 0 };

let turns = 0;

/**
 * One call that writes. Every button that changes something goes through this. It takes `call` and `options` as they were
 * last drawn: what the press itself has just set isn't in them yet, and belongs into the arguments.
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
        // The old failure notice would stay after a success.
        if (failureNotice.current) toast.dismiss(failureNotice.current);
      }
      function end(next: Partial<State> = {}): void {
        clickIsAnswered();
        go({ busy: false, ...next });
      }

      async function succeed(result: Result, wasDoubtful = false): Promise<true> {
        // Who types on after a doubt isn't led away from it.
        const goesOn = state.current.busy;
        try {
          await options.onStored?.(result, ...args);
        } catch (error) {
          // The write has worked, and the reads show it.
          console.error('[useAction] onStored:', error);
        }
        if (goesOn) noteSentText();
        await Promise.all(refresh.map((queryKey) => client.invalidateQueries({ queryKey })));
        if (goesOn) end();
        const said = countNotices();
        if (options.done) toast.success(options.done);
        if (goesOn) latest.current.options.onDone?.(result, ...args);
        // Somebody was told that the outcome isn't known. Where the screen has no words of its own, this ends his doubt.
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
        // `outcomeOf` has read the screen again already.
        if (outcome.kind === 'unknown') return false;
        // A refusal often means that a colleague has changed or removed what the screen still shows. A dialog goes
        // with its row, and the reason that it has just named is gone too.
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
        // Without a network nothing leaves the device.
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
        // A form that is locked while somebody types on loses his letters.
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
