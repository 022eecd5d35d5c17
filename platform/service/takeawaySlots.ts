import type { TakeawaySlot } from '../../src/ordering/takeaway/takeawayOrderModel';
import type { TakeawayDay } from '../../src/service/takeaway/takeawayModel';
import { completeWeek } from '../../src/venue/weekSchedule';
import { inItaly, instantOf, MINUTE } from '../kit/clock';
import { refuse } from '../kit/refusal';
import type { Venue } from '../kit/store';
import { orders } from './orders';
import { openingHours, shiftsOn } from '../venue/openingHours';
import { restaurants } from '../venue/venues';

/** Today's pickup times, and how many orders fit into each. */

export const openingWeek = (venue: Venue): TakeawayDay[] =>
  completeWeek(openingHours(venue).get().days).map(({ enabled, shifts }, index) => ({
    dayOfWeek: index + 1,
    shifts: enabled ? shifts : [],
  }));

/** A venue without opening hours counts as open all day. */
const ALL_DAY = [{ startTime: '00:00', endTime: '23:59' }];
const USUAL_INTERVAL = 15;
/** Minutes that every order needs at least. */
const PREPARATION = 20;

const minutesOf = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3, 5));
const timeOf = (minutes: number) => new Date(minutes * MINUTE).toISOString().slice(11, 16);

export function listSlots(venue: Venue, now: Date): TakeawaySlot[] {
  const { slotIntervalMinutes, maxOrdersPerSlot } = restaurants(venue).get(venue.id);
  const interval = slotIntervalMinutes ?? USUAL_INTERVAL;
  const { day, time } = inItaly(now);
  // Sort the shifts, because venues that close after midnight enter those hours last.
  const shifts = (shiftsOn(venue, day) ?? ALL_DAY).toSorted((left, right) =>
    left.startTime.localeCompare(right.startTime),
  );
  return shifts.flatMap(({ startTime, endTime }) => {
    const first = Math.max(minutesOf(startTime), minutesOf(time) + PREPARATION);
    const slots: TakeawaySlot[] = [];
    for (let at = Math.ceil(first / interval) * interval; at <= minutesOf(endTime); at += interval) {
      const shown = timeOf(at);
      const dateTime = instantOf(`${day}T${shown}`).toISOString();
      const taken = orders(venue).where(({ requestedTime }) => requestedTime === dateTime).length;
      const remaining = maxOrdersPerSlot === null ? undefined : Math.max(0, maxOrdersPerSlot - taken);
      slots.push({ time: shown, dateTime, full: remaining === 0, remaining });
    }
    return slots;
  });
}

/** Refuses a pickup time that has just filled up. The guests' page recognises this by the first word of the message. */
export function checkSlot(venue: Venue, now: Date, requestedTime: string | null | undefined): void {
  if (!requestedTime) return;
  const slot = listSlots(venue, now).find(({ dateTime }) => dateTime === requestedTime);
  if (!slot) refuse(409, "Quell'orario non è più disponibile: scegline un altro.");
  else if (slot.full) refuse(409, "SLOT_FULL: quell'orario si è appena riempito.");
}
