import { useEffect, useEffectEvent } from 'react';
import { isAuthFailure } from '../http/errors';

const SESSION_RECHECK_MS = 15_000;

const EVENTS = ['online', 'focus'];

interface SessionRecheck<Member> {
  active: boolean;
  read: () => Promise<Member>;
  /** Called when the server has answered: with the record, or with undefined if it refuses the session. */
  onAnswer: (record: Member | undefined) => void;
}

/**
 * Repeats the check of a session that couldn't be verified: when the network or the user is back, and at intervals,
 * because no event tells when a server has recovered.
 */
export function useSessionRecheck<Member>({ active, read, onAnswer }: SessionRecheck<Member>): void {
  const answer = useEffectEvent(onAnswer);

  useEffect(() => {
    if (!active) return;
    let gone = false;
    let running = false;
    async function check(): Promise<void> {
      if (running) return;
      running = true;
      try {
        const record = await read();
        if (!gone) answer(record);
      } catch (error) {
        if (!gone && isAuthFailure(error)) answer(undefined);
      }
      running = false;
    }

    const timer = setInterval(check, SESSION_RECHECK_MS);
    for (const name of EVENTS) window.addEventListener(name, check);
    return () => {
      gone = true;
      clearInterval(timer);
      for (const name of EVENTS) window.removeEventListener(name, check);
    };
  }, [active, read]);
}
