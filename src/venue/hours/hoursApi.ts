import { queryOptions } from '@tanstack/react-query';
import { apiClient, readList } from '../../core/http/apiClient';
import { completeWeek, type WeekSchedule, type WeekScheduleDay } from '../weekSchedule';

const PATH = '/api/reservation-config/schedule';

/** The venue's only opening hours: bookings, takeaway and its website all follow them. */
export const scheduleQuery = queryOptions({
  queryKey: ['reservation-schedule'],
  queryFn: async () => completeWeek(await readList<WeekScheduleDay>(PATH)),
});

/** Replaces the whole week. */
export async function saveSchedule(schedule: WeekSchedule): Promise<WeekSchedule> {
  await apiClient.put(PATH, schedule);
  return schedule;
}
