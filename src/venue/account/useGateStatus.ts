import { useCallback, useEffect, useRef, useState } from 'react';

const REFUSAL_SPACING_MS = 5_000;

/**
 * Asks the server whether something is required before the panel can be used: at the start, and once after each burst
 * of requests that were refused with `refusalEvent`. A failed read changes nothing.
 */
export function useGateStatus<Status extends { required: boolean }>(
  fetchStatus: () => Promise<Status>,
  refusalEvent: string,
) {
  const [status, setStatus] = useState<Status>();
  const askedAt = useRef(0);

  const ask = useCallback(() => {
    askedAt.current = Date.now();
    fetchStatus().then(
      (answer) => typeof answer.required === 'boolean' && setStatus(answer),
      () => undefined,
    );
  }, [fetchStatus]);

  useEffect(ask, [ask]);

  const required = status?.required;
  useEffect(() => {
    if (required) return;
    let timer: number | undefined;
    function schedule(): void {
      const wait = Math.max(0, askedAt.current + REFUSAL_SPACING_MS - Date.now());
      timer ??= window.setTimeout(() => {
        timer = undefined;
        ask();
      }, wait);
    }
    window.addEventListener(refusalEvent, schedule);
    return () => {
      window.removeEventListener(refusalEvent, schedule);
      clearTimeout(timer);
    };
  }, [required, refusalEvent, ask]);

  const askIfOlderThan = useCallback(
    (ageMs: number) => {
      if (Date.now() - askedAt.current >= ageMs) ask();
    },
    [ask],
  );

  return { status, setStatus, askIfOlderThan };
}
