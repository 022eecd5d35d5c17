import type { PublicDish } from './publicVenueModel';
import type { TableLink } from './tableLink';

/**
 * Guests wait for the page behind a table's QR code, often with a slow phone. So the host page requests the table's
 * data before the app is loaded, see `src/app/first-pages/tableStart.ts`.
 */

export interface FirstOrder {
  /** One entry for each unit. */
  dishes: PublicDish[];
  /** Dishes that were tapped before their options were known, or that have some. The app then asks for them. */
  asked: PublicDish[];
}

declare global {
  interface Window {
    firstReads?: {
      link: TableLink;
      /** By path. These promises never fail: if a read has failed, they resolve with undefined. */
      answers: Map<string, Promise<unknown>>;
      /** Settles once the first dishes can be shown. After that, the connection is free for the app. */
      arrived: Promise<unknown>;
      /** The dishes that the guest tapped before the app was loaded. */
      order?: FirstOrder;
    };
  }
}

/** Dish options may be late, because the host page requests them last. After this time, the app requests them. */
const PATIENCE_MS = 15_000;

/** Returns each answer only once, so that the app never takes an old one for a new one. */
export function takeFirstRead<Answer>(path: string): Promise<Answer | undefined> | undefined {
  const answers = window.firstReads?.answers;
  const answer = answers?.get(path);
  answers?.delete(path);
  if (!answer) return undefined;
  const givenUp = new Promise((resolve) => setTimeout(resolve, PATIENCE_MS));
  return Promise.race([answer, givenUp]) as Promise<Answer | undefined>;
}

/** Returns the order only once, so that no dish is added twice. */
export function takeFirstOrder(): FirstOrder | undefined {
  const reads = window.firstReads;
  const order = reads?.order;
  delete reads?.order;
  return order;
}
