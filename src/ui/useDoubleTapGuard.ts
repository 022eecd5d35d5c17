import { useEffect, useState } from 'react';

const DOUBLE_TAP = 500;

/** True once a step has been in sight for a moment: a double tap on what led to it must not decide it. */
export function useDoubleTapGuard(step: string | number): boolean {
  const [seen, setSeen] = useState<string | number>();
  useEffect(() => {
    const timer = setTimeout(() => setSeen(step), DOUBLE_TAP);
    return () => clearTimeout(timer);
  }, [step]);
  return seen === step;
}
