import { useState } from 'react';

/** What is wrong with what a guest wants to send. It is said when he tries, and gone once he puts it right. */
export function useProblem() {
  const [problem, setProblem] = useState<string>();
  return {
    problem,
    /** Whether it can be sent. */
    check(wrong: string | undefined): boolean {
      setProblem(wrong);
      return !wrong;
    },
    /** Wraps what a field changes. */
    fixing:
      <Value>(change: (value: Value) => void) =>
      (value: Value): void => {
        setProblem(undefined);
        change(value);
      },
  };
}
