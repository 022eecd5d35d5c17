import type { Restaurant } from '../../venue/restaurant';
import { incassoOnlineAttivo, passiMancantiIncasso, type MissingStep } from '../online/incassoOnline';

/** What a venue asks of who books a room, an umbrella or a table, and whether it can. */

export interface DepositRule {
  /** For one room, umbrella-day or guest. */
  caparraCents: number;
  allowOnsitePayment: boolean;
}

/** Whether the venue can collect a deposit. */
export interface OnlineCollection {
  active: boolean;
  /** The platform hasn't opened online payments yet. */
  comingSoon: boolean;
  missing: MissingStep[];
}

export const onlineCollection = (venue: Partial<Restaurant>, comingSoon: boolean): OnlineCollection => ({
  active: incassoOnlineAttivo(venue, comingSoon),
  comingSoon,
  missing: passiMancantiIncasso(venue, comingSoon),
});

/** A venue that lacks a step asks no deposit. While the platform itself isn't open, what was set is kept. */
export function depositToSave(
  { caparraCents, allowOnsitePayment }: DepositRule,
  stored: DepositRule,
  collection: OnlineCollection,
): DepositRule {
  if (collection.active) return { caparraCents, allowOnsitePayment };
  return collection.comingSoon ? stored : { caparraCents: 0, allowOnsitePayment: true };
}
