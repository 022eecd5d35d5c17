/**
 * The page behind the code on a table is the one that people wait for, often with a slow phone. So the host
 * page asks for the venue and its menu before the app is there; `build/tablePage.ts` writes that script.
 */

declare global {
  interface Window {
    /** Answers by path. They never fail: what could not be read is undefined. */
    firstReads?: Record<string, Promise<unknown>>;
  }
}

export const firstRead = <Answer>(path: string) =>
  window.firstReads?.[path] as Promise<Answer | undefined> | undefined;

/** The same for the app, which must not take an old answer for a new one: each serves once. */
export function takeFirstRead<Answer>(path: string): Promise<Answer | undefined> | undefined {
  const answer = firstRead<Answer>(path);
  delete window.firstReads?.[path];
  return answer;
}
