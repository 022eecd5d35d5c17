import type { TableLink } from './tableLink';

/**
 * The page behind the code on a table is the one that people wait for, often with a slow phone. So the host
 * page asks for all that it shows before the app is there: see `table/hostScript.ts`.
 */

declare global {
  interface Window {
    firstReads?: {
      link: TableLink;
      /** By path. They never fail: what could not be read is undefined. */
      answers: Map<string, Promise<unknown>>;
    };
  }
}

/** The host page's requests have no timeout. After this long the app stops waiting and asks by itself. */
const PATIENCE_MS = 15_000;

/** Each answer serves once: the app must not take an old one for a new one. */
export function takeFirstRead<Answer>(path: string): Promise<Answer | undefined> | undefined {
  const answers = window.firstReads?.answers;
  const answer = answers?.get(path);
  answers?.delete(path);
  if (!answer) return undefined;
  const givenUp = new Promise((resolve) => setTimeout(resolve, PATIENCE_MS));
  return Promise.race([answer, givenUp]) as Promise<Answer | undefined>;
}
