import { formatIsoDayLongIt, localIsoDate, parseIsoDate, todayInRome } from '../../core/text/dates';
import { addDays } from '../../core/text/period';

/**
 * Days (2026-03-05), months (2026-03) and times as bookings store them. They are compared as text and never converted
 * to UTC, so they mean the same on every device.
 */

const DAY_MS = 86_400_000;

export const isoDatePart = (text: string | null | undefined) => (text ?? '').slice(0, 10);

export const monthOf = (day: string) => day.slice(0, 7);

/** Returns an empty text if the key isn't a day. */
export const nextDayKey = (day: string) => (parseIsoDate(day) ? addDays(day, 1) : '');

export const tomorrowKey = () => nextDayKey(todayInRome());

/** Includes both ends. */
export function dayKeysBetween(first: string, last: string, minimum = ''): string[] {
  if (!parseIsoDate(first) || !parseIsoDate(last)) return [];
  const days: string[] = [];
  for (let day = isoDatePart(first); day <= isoDatePart(last); day = nextDayKey(day))
    if (day >= minimum) days.push(day);
  return days;
}

const firstOf = (month: string, monthsLater = 0) =>
  new Date(Number(month.slice(0, 4)), Number(month.slice(5, 7)) - 1 + monthsLater, 1);

export const addMonthsToKey = (month: string, count: number) => monthOf(localIsoDate(firstOf(month, count)));

export const monthKeysBetween = (first: string, last: string) => [
  ...new Set(dayKeysBetween(first, last).map(monthOf)),
];

export const monthDays = (month: string) =>
  dayKeysBetween(`${month}-01`, `${addMonthsToKey(month, 1)}-01`).slice(0, -1);

/** Returns the number of empty cells before the first day of the month. Weeks start on Monday. */
export const blanksBefore = (month: string) => (firstOf(month).getDay() + 6) % 7;

/** Returns a text like "maggio 2025". */
export const monthLabel = (month: string) =>
  firstOf(month).toLocaleDateString('it-IT', { month: 'long', year: 'numeric' });

/** Returns a text like "lunedì 5 maggio 2025". Text that isn't a date is returned unchanged. */
export function longItalianDate(text: string | null | undefined): string {
  const date = parseIsoDate(text);
  return date ? date.toLocaleDateString('it-IT', { dateStyle: 'full' }) : (text ?? '');
}

const weekdayName = (day: string) => parseIsoDate(day)?.toLocaleDateString('it-IT', { weekday: 'long' });

/** Names the night in which the day begins, such as "venerdì e sabato". */
export const nightBefore = (day: string) => `${weekdayName(addDays(day, -1))} e ${weekdayName(day)}`;

export const shortTime = (time: string | null | undefined) => (time ?? '').slice(0, 5);

/** Rounded, because a day on which the clocks change is an hour longer or shorter. */
const daysApart = (first: string, last: string) =>
  Math.round((Number(parseIsoDate(last)) - Number(parseIsoDate(first))) / DAY_MS) || 0;

export const stayNights = (checkin: string, checkout: string) => Math.max(1, daysApart(checkin, checkout));

export const beachDays = (first: string, last: string) => Math.max(1, daysApart(first, last) + 1);

export const localDateTime = (day: string, time: string) => `${day}T${time}:00`;

/** Returns a text like "5 luglio 2025". */
export const formatStayDate = (day: string) => formatIsoDayLongIt(day) || day;

export const periodText = (first: string, last: string) =>
  first === last ? `il ${formatStayDate(first)}` : `dal ${formatStayDate(first)} al ${formatStayDate(last)}`;
