import { useState } from 'react';
import '../../styles/ui/notices.css';

interface Outcome {
  tone: 'success' | 'danger';
  text: string;
}

/** What the last action came to. It stays until the next one begins. */
export function useBanner() {
  const [outcome, setOutcome] = useState<Outcome>();
  return {
    outcome,
    fail: (text: string) => setOutcome({ tone: 'danger', text }),
    succeed: (text: string) => setOutcome({ tone: 'success', text }),
    /** Runs an action on a clean slate, and says `done` when it has worked. */
    async track(action: () => Promise<boolean>, done?: string): Promise<boolean> {
      setOutcome(undefined);
      const worked = await action();
      if (worked && done) setOutcome({ tone: 'success', text: done });
      return worked;
    },
  };
}

export type Banner = ReturnType<typeof useBanner>;

export function OutcomeBanner({ banner: { outcome } }: { banner: Banner }) {
  if (!outcome) return null;
  return (
    <p
      className={`notice notice--${outcome.tone} team-banner`}
      role={outcome.tone === 'danger' ? 'alert' : 'status'}
    >
      {outcome.text}
    </p>
  );
}
