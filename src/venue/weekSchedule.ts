/** When a venue is open. A day that is missing is closed. */

export const WEEK_DAYS = [
  'MONDAY',
  'TUESDAY',
  'WEDNESDAY',
  'THURSDAY',
  'FRIDAY',
  'SATURDAY',
  'SUNDAY',
] as const;

export interface WeekScheduleDay {
  dayOfWeek: (typeof WEEK_DAYS)[number];
  enabled: boolean;
  /** From 12:00 to 15:00; never past midnight. */
  shifts: { startTime: string; endTime: string }[];
}

export type WeekSchedule = WeekScheduleDay[];
