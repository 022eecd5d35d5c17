import {
  findScheduleProblem,
  MAX_SHIFTS,
  WEEK_DAY_LABELS,
  WEEK_DAYS,
  withoutSeconds,
  type Shift,
  type WeekSchedule,
} from '../../src/venue/weekSchedule';
import { nextDayKey } from '../../src/reservations/booking/bookingDays';
import type { Moment } from '../kit/clock';
import { flag, listOf, oneOf, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { venueRecord, type Venue } from '../kit/store';
import { staff } from './staff';

/** The opening hours. An empty list means that they were never entered. A closed venue has seven closed days. */
export const openingHours = venueRecord<{ days: WeekSchedule }>('openingHours', { days: [] });

const weekdayOf = (day: string) => WEEK_DAYS[(new Date(day).getUTCDay() + 6) % 7] ?? 'MONDAY';

/** Returns the shifts of a day: none if the venue is closed, undefined if its opening hours are unknown. */
export function shiftsOn(venue: Venue, day: string): Shift[] | undefined {
  const { days } = openingHours(venue).get();
  if (days.length === 0) return undefined;
  // A closed day keeps its old shifts, so check `enabled`.
  return days.find(({ dayOfWeek, enabled }) => enabled && dayOfWeek === weekdayOf(day))?.shifts ?? [];
}

export const isClosedOn = (venue: Venue, day: string) => shiftsOn(venue, day)?.length === 0;

/** True on closed days and after the last shift: nobody would see an order. Before the first shift, orders wait. */
export const isClosedForToday = (venue: Venue, { day, time }: Moment) =>
  shiftsOn(venue, day)?.every(({ endTime }) => withoutSeconds(endTime) < time) ?? false;

/** Returns the next opening within a week ("lunedì alle 12:00"), or undefined if it is unknown. */
export function nextOpening(venue: Venue, { day: today, time }: Moment): string | undefined {
  let day = today;
  for (let ahead = 0; ahead <= WEEK_DAYS.length; ahead += 1) {
    const openings = (shiftsOn(venue, day) ?? []).map(({ startTime }) => withoutSeconds(startTime));
    const next = openings.toSorted().find((opens) => day > today || opens > time);
    if (next) return `${day > today ? WEEK_DAY_LABELS[weekdayOf(day)].toLowerCase() : 'oggi'} alle ${next}`;
    day = nextDayKey(day);
  }
  return undefined;
}

const shift = (sent: unknown) => readAll(sent, { startTime: text, endTime: text });
const day = (sent: unknown) =>
  readAll(sent, { dayOfWeek: oneOf(...WEEK_DAYS), enabled: flag, shifts: listOf(shift) });

export function openingHourRoutes(server: Server): void {
  const PATH = '/api/reservation-config/schedule';

  server.get(PATH, staff(), ({ venue }) => openingHours(venue).get().days);

  server.put(PATH, staff('RESTAURANT_SETTINGS', 'RESERVATIONS'), ({ venue, body }) => {
    const days = listOf(day)(body, 'orari');
    if (days.some(({ shifts }) => shifts.length > MAX_SHIFTS))
      refuse(400, 'Un giorno ha al massimo tre turni.');
    const problem = findScheduleProblem(days);
    if (problem) refuse(400, problem.message);
    openingHours(venue).change({ days });
  });
}
