import { serverNow } from '../http/serverClock';

/**
 * Formats and parses dates and times. A timestamp with a time zone ("2026-03-05T13:30:00Z") is about a venue, so it is
 * shown in Italian time, wherever the device is. Other texts are shown as written, and a `Date` in the device's own
 * time.
 */

type DateInput = Date | string | number | null | undefined;

/** Turns 5 into "05". */
export const twoDigits = (value: number | string) => String(value).padStart(2, '0');

const ITALY = { timeZone: 'Europe/Rome' };

/** Returns the day of a `Date` in the device's time zone, such as "2026-03-05". For today, use `todayInRome`. */
export function localIsoDate(date: Date): string {
  return `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
}

let romeDay: Intl.DateTimeFormat | undefined;

/** Returns the current day in Italy, wherever the device is, and even if its date is wrong. */
export function todayInRome(date = serverNow()): string {
  try {
    romeDay ??= new Intl.DateTimeFormat('sv-SE', ITALY);
    const day = romeDay.format(date);
    return /^\d{4}-\d{2}-\d{2}$/.test(day) ? day : localIsoDate(date);
  } catch {
    return localIsoDate(date);
  }
}

/** Returns the day at midnight, or undefined if the text doesn't start with a date. */
export function parseIsoDate(text: string | null | undefined): Date | undefined {
  const [, year, month, day] = (/^(\d{4})-(\d{2})-(\d{2})/.exec(text ?? '') ?? []).map(Number);
  return year && month && day ? new Date(year, month - 1, day) : undefined;
}

/** A date without a time means that day, wherever the device is, and not midnight in Greenwich. */
const toDate = (value: Date | string | number) =>
  (typeof value === 'string' && value.length === 10 && parseIsoDate(value)) || new Date(value);

const hasZone = (value: DateInput) => typeof value === 'string' && /T.+(Z|[+-]\d\d:?\d\d)$/.test(value);

/**
 * Creates a function that formats dates, and returns "-" for missing or invalid ones. The `Intl` format is only created
 * on first use, because that takes time on slow phones.
 */
const formatted = (options: Intl.DateTimeFormatOptions) => {
  let asWritten: Intl.DateTimeFormat | undefined;
  let inItaly: Intl.DateTimeFormat | undefined;
  return (value: DateInput) => {
    const date = value ? toDate(value) : undefined;
    if (!date || Number.isNaN(date.getTime())) return '-';
    const format = hasZone(value)
      ? (inItaly ??= new Intl.DateTimeFormat('it-IT', { ...options, ...ITALY }))
      : (asWritten ??= new Intl.DateTimeFormat('it-IT', options));
    return format.format(date);
  };
};

/** 05/03/2026 */
export const formatDateIt = formatted({ day: '2-digit', month: '2-digit', year: 'numeric' });

/** 05/03/2026, 14:30 */
export const formatDateTimeIt = formatted({
  day: '2-digit',
  month: '2-digit',
  year: 'numeric',
  hour: '2-digit',
  minute: '2-digit',
});

/** 05/03, 14:30 */
export const formatDayAndTimeIt = formatted({
  day: '2-digit',
  month: '2-digit',
  hour: '2-digit',
  minute: '2-digit',
});

/** 5 mar, 14:07 */
export const formatDayMonthTimeIt = formatted({
  day: 'numeric',
  month: 'short',
  hour: '2-digit',
  minute: '2-digit',
});

/** 5 mar 2026, 14:07 */
export const formatShortDateTimeIt = formatted({
  day: 'numeric',
  month: 'short',
  year: 'numeric',
  hour: '2-digit',
  minute: '2-digit',
});

/** 05 mar */
export const formatDayMonthIt = formatted({ day: '2-digit', month: 'short' });

/** 05 mar 26 */
export const formatBriefDateIt = formatted({ day: '2-digit', month: 'short', year: '2-digit' });

/** 5 mar 2026 */
export const formatShortDateIt = formatted({ day: 'numeric', month: 'short', year: 'numeric' });

/** 05 mar 2026 */
export const formatPaddedShortDateIt = formatted({ day: '2-digit', month: 'short', year: 'numeric' });

/** 05 marzo 2026 */
export const formatPaddedLongDateIt = formatted({ day: '2-digit', month: 'long', year: 'numeric' });

/** 5/3/2026 */
export const formatNumericDateIt = (instant: string) => formatDateIt(instant).replace(/\b0/g, '');

/** 14:30 */
export const formatTimeIt = formatted({ hour: '2-digit', minute: '2-digit' });

const timeWithSeconds = formatted({ timeStyle: 'medium' });

/** 5/3/2026, 14:05:09 */
export const formatDateTimeSecondsIt = (instant: string) =>
  `${formatNumericDateIt(instant)}, ${timeWithSeconds(instant)}`;

const shortDateTime = formatted({ dateStyle: 'short', timeStyle: 'short' });

/** 05/03/26, 14:30. Texts that aren't a date are returned unchanged. */
export const formatShortDateTime = (text: string) =>
  Number.isNaN(Date.parse(text)) ? text : shortDateTime(text);

/** Returns the value for a `datetime-local` input, such as "2026-03-05T14:30". */
export function toDateTimeLocalValue(value: Date | string | number): string {
  const date = new Date(value);
  return `${localIsoDate(date)}T${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`;
}

/** Returns the time in ISO format. Throws if the value is invalid. */
export const toIsoTimestamp = (value: Date | string | number) => new Date(value).toISOString();

const longDate = formatted({ day: 'numeric', month: 'long', year: 'numeric' });

/** 5 marzo 2026. Empty for a missing or invalid date. */
export function formatLongDateIt(value: DateInput): string {
  const date = value ? new Date(value) : undefined;
  return date && !Number.isNaN(date.getTime()) ? longDate(date) : '';
}

/** Like `formatLongDateIt`, but for an ISO date. Any other text gives an empty one. */
export function formatIsoDayLongIt(text: string | null | undefined): string {
  const day = text?.trim() ?? '';
  return /^\d{4}-\d{2}-\d{2}$/.test(day) ? formatLongDateIt(parseIsoDate(day)) : '';
}
