import { centsToInputValue } from '../../core/text/money';
import type { Restaurant } from '../../venue/restaurant';
import {
  incassoOnlineAttivo,
  incassoOnlinePronto,
  passiMancantiIncasso,
  type MissingStep,
} from '../online/incassoOnline';
import { parseCaparraCents } from './caparraPreview';

/** The deposit of a booking, be it of a room, an umbrella or a table: its form, and what a save stores. */

export interface Deposit {
  caparraCents: number;
  allowOnsitePayment: boolean;
}

export interface DepositForm {
  /** In euros, as it was typed. */
  caparra: string;
  allowOnsitePayment: boolean;
}

export const depositToForm = ({ caparraCents, allowOnsitePayment }: Deposit): DepositForm => ({
  caparra: centsToInputValue(caparraCents),
  allowOnsitePayment,
});

/** Whether the venue can collect a deposit. */
export interface OnlineCollection {
  active: boolean;
  /** The platform hasn't opened online payments yet. */
  comingSoon: boolean;
  /** The venue has done all of its own steps. */
  venueReady: boolean;
  missing: MissingStep[];
}

export const onlineCollection = (venue: Partial<Restaurant>, comingSoon: boolean): OnlineCollection => ({
  active: incassoOnlineAttivo(venue, comingSoon),
  comingSoon,
  venueReady: incassoOnlinePronto(venue),
  missing: passiMancantiIncasso(venue, comingSoon),
});

/** A venue that lacks a step asks no deposit. One that only waits for the platform keeps what it had set. */
export function depositToSave(form: DepositForm, stored: Deposit, collection: OnlineCollection): Deposit {
  if (collection.active)
    return { caparraCents: parseCaparraCents(form.caparra), allowOnsitePayment: form.allowOnsitePayment };
  return collection.venueReady ? stored : { caparraCents: 0, allowOnsitePayment: true };
}
