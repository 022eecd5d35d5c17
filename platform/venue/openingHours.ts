import { findScheduleProblem, MAX_SHIFTS, WEEK_DAYS, type WeekSchedule } from '../../src/venue/weekSchedule';
import { flag, listOf, oneOf, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { venueRecord } from '../kit/store';
import { staff } from './staff';

/** When the venue is open. */
export const openingHours = venueRecord<{ days: WeekSchedule }>('openingHours', { days: [] });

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
