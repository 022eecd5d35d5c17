import { queryOptions } from '@tanstack/react-query';
import { apiClient, readAnswer, readList } from '../../core/http/apiClient';
import { completeWeek, type WeekSchedule, type WeekScheduleDay } from '../weekSchedule';

const PATH = '/api/reservation-config/schedule';

/** The venue's opening hours. Bookings, takeaway and the website all use them. */
export const scheduleQuery = queryOptions({
  queryKey: ['reservation-schedule'],
  queryFn: async () => completeWeek(await readList<WeekScheduleDay>(PATH)),
});

/** For pages that only show the hours. Null if the server has none, which doesn't mean that the venue is closed. */
export async function readWeekIfAny(): Promise<WeekSchedule | null> {
  const week = await readAnswer(PATH);
  return Array.isArray(week) ? completeWeek(week) : null;
}

/** Replaces the whole week. */
export async function saveSchedule(schedule: WeekSchedule): Promise<WeekSchedule> {
  await apiClient.put(PATH, schedule);
  return schedule;
}
