import { queryOptions } from '@tanstack/react-query';
import { apiClient, readAnswer, readList } from '../../core/http/apiClient';
import { completeWeek, type WeekSchedule, type WeekScheduleDay } from '../weekSchedule';

const PATH = '/api/reservation-config/schedule';

/** The venue's only opening hours: bookings, takeaway and its website all follow them. */
export const scheduleQuery = queryOptions({
  queryKey: ['reservation-schedule'],
  queryFn: async () => completeWeek(await readList<WeekScheduleDay>(PATH)),
});

/** For a page that only tells of the hours: nothing where the platform answers no week, which isn't a closed one. */
export async function readWeekIfAny(): Promise<WeekSchedule | null> {
  const week = await readAnswer(PATH);
  return Array.isArray(week) ? completeWeek(week) : null;
}

/** Replaces the whole week. */
export async function saveSchedule(schedule: WeekSchedule): Promise<WeekSchedule> {
  await apiClient.put(PATH, schedule);
  return schedule;
}
