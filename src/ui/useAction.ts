import { useQueryClient, type QueryKey } from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import { toast } from 'sonner';
import { serverMessage } from '../core/http/errors';

export interface ActionOptions<Arguments extends unknown[], Result> {
  /** What to say when the server gives no reason: what happened to the person's thing. */
  failed: string;
  /** What to say when it worked, where the screen doesn't show it by itself. */
  done?: string;
  /**
   * The reads that show what changed. The action is busy until they have been read again. After a failure
   * they are read as well: it may have done a part of its work, or have met what a colleague changed.
   */
  refresh?: readonly QueryKey[];
  /** What the screen does next, when all reads show the change. */
  onDone?: (result: Result, ...args: Arguments) => void;
  /** The screen shows `error` itself. A notice comes only when the screen has gone meanwhile. */
  inPlace?: boolean;
  /** Words a failure, where the server's `message` is not enough: `mobileErrorMessage`, `parseAiApiError`. */
  describe?: (error: unknown, fallback: string) => string;
  /** Takes the sentence instead of a notice, for forms that show it in place while they are there. */
  onFailed?: (message: string, error: unknown) => void;
}

export interface Action<Arguments extends unknown[]> {
  /** True when it worked. While one run lasts, another does nothing. */
  run: (...args: Arguments) => Promise<boolean>;
  busy: boolean;
  /** Why the last run failed, until the next one begins. */
  error: string | undefined;
  clearError: () => void;
}

/** One call that writes. Every button that changes something goes through this. */
export function useAction<Arguments extends unknown[], Result>(
  call: (...args: Arguments) => Promise<Result>,
  options: ActionOptions<Arguments, Result>,
): Action<Arguments> {
  const client = useQueryClient();
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState<string>();
  const running = useRef(false);
  const shown = useRef(false);
  const latest = useRef({ call, options });
  useEffect(() => {
    latest.current = { call, options };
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
      setBusy(true);
      setError(undefined);
      const { call: send, options: told } = latest.current;
      const free = () => {
        running.current = false;
        setBusy(false);
      };
      const readAgain = () =>
        Promise.all((told.refresh ?? []).map((queryKey) => client.invalidateQueries({ queryKey })));

      let result: Result;
      try {
        result = await send(...args);
      } catch (failure) {
        free();
        void readAgain();
        const message = (told.describe ?? serverMessage)(failure, told.failed);
        setError(message);
        if ((told.inPlace || told.onFailed) && shown.current) told.onFailed?.(message, failure);
        else toast.error(message);
        return false;
      }
      await readAgain();
      free();
      if (told.done) toast.success(told.done);
      latest.current.options.onDone?.(result, ...args);
      return true;
    },
    [client],
  );

  const clearError = useCallback(() => setError(undefined), []);
  return { run, busy, error, clearError };
}
