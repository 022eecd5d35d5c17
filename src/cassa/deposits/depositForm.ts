import type { Restaurant } from '../../venue/restaurant';
import { incassoOnlineAttivo, passiMancantiIncasso, type MissingStep } from '../online/incassoOnline';

/** The deposit that a venue asks for when customers book a room, an umbrella or a table. */

export interface DepositRule {
  /** Per guest, per room, or per umbrella and day. */
  caparraCents: number;
  allowOnsitePayment: boolean;
}

/** Whether the venue can collect deposits online. */
export interface OnlineCollection {
  active: boolean;
  /** True until the platform opens online payments. */
  comingSoon: boolean;
  missing: MissingStep[];
}

export const onlineCollection = (venue: Partial<Restaurant>, comingSoon: boolean): OnlineCollection => ({
  active: incassoOnlineAttivo(venue, comingSoon),
  comingSoon,
  missing: passiMancantiIncasso(venue, comingSoon),
});

/** Returns no deposit if the venue can't collect any, but keeps the stored one until online payments are open. */
export function depositToSave(
  { caparraCents, allowOnsitePayment }: DepositRule,
  stored: DepositRule,
  collection: OnlineCollection,
): DepositRule {
  if (collection.active) return { caparraCents, allowOnsitePayment };
  return collection.comingSoon ? stored : { caparraCents: 0, allowOnsitePayment: true };
}
