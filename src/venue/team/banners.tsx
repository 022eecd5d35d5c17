import { useState } from 'react';
import { useTimedFlag } from '../../ui/useTimedFlag';
import '../../styles/ui/notices.css';

interface Outcome {
  tone: 'success' | 'danger';
  text: string;
}

const PINNED_FOR_MS = 6_000;

/** What the last action came to. It stays until the next one begins, but follows the reader only at first. */
export function useBanner() {
  const [outcome, setOutcome] = useState<Outcome>();
  const [isPinned, pin] = useTimedFlag(PINNED_FOR_MS);

  function tell(tone: Outcome['tone'], text: string): void {
    setOutcome({ tone, text });
    pin();
  }

  return {
    outcome,
    isPinned,
    fail: (text: string) => tell('danger', text),
    succeed: (text: string) => tell('success', text),
    /** Runs an action on a clean slate, and says `done` when it has worked. */
    async track(action: () => Promise<boolean>, done?: string): Promise<boolean> {
      setOutcome(undefined);
      const worked = await action();
      if (worked && done) tell('success', done);
      return worked;
    },
  };
}

export type Banner = ReturnType<typeof useBanner>;

export function OutcomeBanner({ banner: { outcome, isPinned } }: { banner: Banner }) {
  if (!outcome) return null;
  return (
    <p
      className={`notice notice--${outcome.tone}${isPinned ? ' team-banner' : ''}`}
      role={outcome.tone === 'danger' ? 'alert' : 'status'}
    >
      {outcome.text}
    </p>
  );
}
