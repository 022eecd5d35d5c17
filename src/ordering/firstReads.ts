import type { PublicDish } from './publicVenueModel';
import type { TableLink } from './tableLink';

/**
 * The page behind the code on a table is the one that people wait for, often with a slow phone. So the host
 * page asks for all that it shows before the app is there: see `src/app/first-pages/tableStart.ts`.
 */

export interface FirstOrder {
  /** One entry for each unit. */
  dishes: PublicDish[];
  /** Tapped while nobody knew yet whether there is something to choose, or with choices that the app asks for. */
  asked: PublicDish[];
}

declare global {
  interface Window {
    firstReads?: {
      link: TableLink;
      /** By path. They never fail: what could not be read is undefined. */
      answers: Map<string, Promise<unknown>>;
      /** Settles when the first dishes can be drawn: the line is free for the app. */
      arrived: Promise<unknown>;
      /** What the guest has tapped, where he saw dishes before the app. */
      order?: FirstOrder;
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

/** Serves once, so that nothing is counted twice. */
export function takeFirstOrder(): FirstOrder | undefined {
  const reads = window.firstReads;
  const order = reads?.order;
  delete reads?.order;
  return order;
}
