import { keepDraft, readDraft } from '../../core/session/drafts';
import { isRecord } from '../../core/text/json';
import type { HotelBookingResult, StayDates } from './roomBookingModel';

/** The room that was booked in this tab. Who comes back from the payment page without paying finds it again. */
export interface BookedRoom {
  result: HotelBookingResult;
  dates: StayDates;
  phone: string;
  email: string;
  /** What the card is charged; 0 where only the server knows it. */
  toPayCents: number;
  /** What that sum holds beside the stay. */
  taxCents: number;
  tipCents: number;
  /** The stay's price when the guest confirmed, where the hotel has changed it meanwhile. */
  formerTotalCents?: number;
  /** The guest has come back from the payment page, and nothing has told how it ended. */
  mayBePaid?: boolean;
}

const nameOf = (slug: string) => `booked-room:${slug}`;

export function readBookedRoom(slug: string): BookedRoom | undefined {
  const kept = readDraft(nameOf(slug));
  return isRecord(kept?.result) && isRecord(kept.dates) ? (kept as unknown as BookedRoom) : undefined;
}

export const keepBookedRoom = (slug: string, booked: BookedRoom) => keepDraft(nameOf(slug), booked);

export const forgetBookedRoom = (slug: string) => keepDraft(nameOf(slug));
