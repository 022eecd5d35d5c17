/*
 * Parses clock times and converts them between the stored 24-hour text and a 12-hour clock, and
 * remembers in the browser's storage which of the two a device uses. The other readers build on
 * parseTimeOfDay, so unreadable input ends up as an empty text or as midnight.
 */
import { localStore } from '../../core/browserStorage';
import { twoDigits } from '../../core/text/dates';

/** Times are stored as HH:MM. Each device can show and enter them with 12 or 24 hours. */

export type TimeFormat = '24' | '12';

export const SCHEDULE_TIME_FORMAT_KEY = 'brisko_schedule_time_format';

export const readScheduleTimeFormat = (): TimeFormat =>
  localStore.read(SCHEDULE_TIME_FORMAT_KEY) === '12' ? '12' : '24';

export const storeScheduleTimeFormat = (format: TimeFormat) =>
  void localStore.write(SCHEDULE_TIME_FORMAT_KEY, format);

export function parseTimeOfDay(text: string | null | undefined) {
  const found = /^(\d{1,2}):(\d{2})(?::\d{2})?$/.exec(text?.trim() ?? '');
  const [hour, minute] = [Number(found?.[1]), Number(found?.[2])];
  // Without a match both numbers are NaN, which fails the comparisons, so bad text and 24:00 both
  // give undefined.
  return hour <= 23 && minute <= 59 ? { hour, minute } : undefined;
}

export function normalizeTimeOfDay(text: string | null | undefined): string {
  const time = parseTimeOfDay(text);
  return time ? `${twoDigits(time.hour)}:${twoDigits(time.minute)}` : '';
}

export function to12Hour(text: string) {
  const { hour, minute } = parseTimeOfDay(text) ?? { hour: 0, minute: 0 };
  // Hours 0 and 12 both leave 0, which becomes 12: 00:15 is 12:15 AM, 13:05 is 1:05 PM.
  return { hour: hour % 12 || 12, minute, period: hour >= 12 ? 'PM' : 'AM' };
}

/**
 * The remainder turns 12 into 0 before the afternoon is added, so 12 AM gives 00 and 12 PM gives
 * 12.
 */
export const from12Hour = (hour: number, minute: number, period: string) =>
  `${twoDigits((hour % 12) + (period === 'PM' ? 12 : 0))}:${twoDigits(minute)}`;

export function displayTimeOfDay(text: string | null | undefined, format: TimeFormat): string {
  const time = normalizeTimeOfDay(text);
  if (!time || format === '24') return time;
  const { hour, minute, period } = to12Hour(time);
  return `${hour}:${twoDigits(minute)} ${period}`;
}
