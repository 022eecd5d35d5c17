import { keepDraft, readDraft } from '../../core/session/drafts';
import { isRecord } from '../../core/text/json';
import type { HotelBookingResult, StayDates } from './roomBookingModel';

/** The room that was booked in this tab, for guests who come back from the payment page without paying. */
export interface BookedRoom {
  result: HotelBookingResult;
  dates: StayDates;
  phone: string;
  email: string;
  /** The amount that is charged online. 0 if only the server knows it. */
  toPayCents: number;
  /** The parts of `toPayCents` that aren't for the stay: the tourist tax and the tip. */
  taxCents: number;
  tipCents: number;
  /** The price that the guest confirmed, if the hotel has changed it in the meantime. */
  formerTotalCents?: number;
  /** True if the guest came back from the payment page, and the outcome isn't known. */
  mayBePaid?: boolean;
}

const nameOf = (slug: string) => `booked-room:${slug}`;

export function readBookedRoom(slug: string): BookedRoom | undefined {
  const kept = readDraft(nameOf(slug));
  return isRecord(kept?.result) && isRecord(kept.dates) ? (kept as unknown as BookedRoom) : undefined;
}

export const keepBookedRoom = (slug: string, booked: BookedRoom) => keepDraft(nameOf(slug), booked);

export const forgetBookedRoom = (slug: string) => keepDraft(nameOf(slug));
