import { parseIsoDate, todayInRome } from '../core/text/dates';
import { isRecord } from '../core/text/json';
import { NIGHT_ENDS_AT } from '../core/text/period';
import { asArray } from '../core/text/values';

/** A venue's opening hours. It is closed on days that are missing. */

export const WEEK_DAYS = [
  'MONDAY',
  'TUESDAY',
  'WEDNESDAY',
  'THURSDAY',
  'FRIDAY',
  'SATURDAY',
  'SUNDAY',
] as const;

type WeekDay = (typeof WEEK_DAYS)[number];

export const WEEK_DAY_LABELS: Record<WeekDay, string> = {
  MONDAY: 'Lunedì',
  TUESDAY: 'Martedì',
  WEDNESDAY: 'Mercoledì',
  THURSDAY: 'Giovedì',
  FRIDAY: 'Venerdì',
  SATURDAY: 'Sabato',
  SUNDAY: 'Domenica',
};

/** For example from 12:00 to 15:00, and never past midnight. The server may add seconds. */
export interface Shift {
  startTime: string;
  endTime: string;
}

export interface WeekScheduleDay {
  dayOfWeek: WeekDay;
  enabled: boolean;
  /** Kept on a closed day, for when it is opened again. */
  shifts: Shift[];
}

export type WeekSchedule = WeekScheduleDay[];

export const MAX_SHIFTS = 3;

/** Returns seven days, starting on Monday. Of two entries for a day, the first counts. Unknown fields are kept. */
export const completeWeek = (days: readonly unknown[]): WeekSchedule =>
  WEEK_DAYS.map((dayOfWeek) => {
    const day = days.filter(isRecord).find((entry) => entry.dayOfWeek === dayOfWeek);
    const shifts = asArray(day?.shifts).filter(isRecord).map(completeShift);
    return { ...day, dayOfWeek, enabled: day?.enabled === true, shifts };
  });

const timeOf = (sent: unknown) => (typeof sent === 'string' ? sent : '');

/** Turns missing times into empty fields, so that the user can fill them in. */
const completeShift = (shift: Record<string, unknown>): Shift => ({
  ...shift,
  startTime: timeOf(shift.startTime),
  endTime: timeOf(shift.endTime),
});

/** Turns "12:00:00" into "12:00". */
export const withoutSeconds = (time: string) => time.slice(0, 5);

export const isValidTime = (text: string) => /^(([01]\d|2[0-3]):[0-5]\d)?$/.test(text);

/** A time while it is typed: an hour, perhaps with minutes after a colon or, as many users write it, a point. */
const TYPED_TIME = /^(\d|[01]\d|2[0-4])(?:[:.,]([0-5]\d|\d)?)?$/;

/** Returns true if the text is a time, or the start of one. */
export const mayBecomeTime = (text: string) => text === '' || TYPED_TIME.test(text);

/** Turns "9" into "09:00", and "12:3" into "12:30". Text that isn't a time stays as it is. */
export function finishTime(text: string): string {
  const [, hour, minutes = '00'] = TYPED_TIME.exec(text) ?? [];
  if (!hour) return text;
  const isTens = minutes.length === 1 && minutes < '6';
  return `${hour.padStart(2, '0')}:${isTens ? minutes.padEnd(2, '0') : minutes.padStart(2, '0')}`;
}

export const todayWeekdayCode = (date: Date) => WEEK_DAYS[(date.getDay() + 6) % 7];

/** Returns the current day at the venue, whatever day it is on this device. */
const todayThere = () => parseIsoDate(todayInRome()) ?? new Date();

/** Returns a text like "12:00–15:00 · 19:00–23:00". */
export function todayOpeningHours(schedule: WeekSchedule, now = todayThere()): string {
  const today = schedule.find(({ dayOfWeek }) => dayOfWeek === todayWeekdayCode(now));
  const shifts = today?.enabled ? today.shifts.filter(({ startTime, endTime }) => startTime && endTime) : [];
  if (shifts.length === 0) return 'Chiuso oggi';
  return shifts
    .map(({ startTime, endTime }) => `${withoutSeconds(startTime)}–${withoutSeconds(endTime)}`)
    .join(' · ');
}

// ── Validation ──────────────────────────────────────────────────────────────────────────────────────

export interface ScheduleProblem {
  dayOfWeek: WeekDay;
  /** The index of the shift in its day, in the order in which the shifts were typed. */
  shift: number;
  field: keyof Shift;
  message: string;
}

export const TIME_FORMAT_TEXTS: Record<keyof Shift, string> = {
  startTime: 'Orario non valido. Usa il formato HH:mm (es. 08:30).',
  endTime: 'Orario non valido. Usa il formato HH:mm (es. 22:00).',
};

/** Returns the first problem on an open day. */
export const findScheduleProblem = (schedule: WeekSchedule): ScheduleProblem | undefined =>
  schedule
    .filter(({ enabled }) => enabled)
    .map(findDayProblem)
    .find(Boolean);

/** Explains how to enter a shift that ends after midnight: the rest is a shift of the next day. */
function overMidnight(dayOfWeek: WeekDay, end: string): string {
  const next = WEEK_DAYS[(WEEK_DAYS.indexOf(dayOfWeek) + 1) % WEEK_DAYS.length] ?? dayOfWeek;
  const rest =
    end > '00:00' ? `, e aggiungi a ${WEEK_DAY_LABELS[next].toLowerCase()} un turno 00:00 → ${end}` : '';
  return `Se chiudi dopo mezzanotte, scrivi qui 23:59${rest}.`;
}

function findDayProblem({ dayOfWeek, shifts }: WeekScheduleDay): ScheduleProblem | undefined {
  const day = WEEK_DAY_LABELS[dayOfWeek];
  const at = (shift: number, field: keyof Shift, message: string) => ({ dayOfWeek, shift, field, message });
  const spans = shifts.map(({ startTime, endTime }, place) => ({
    place,
    start: withoutSeconds(startTime),
    end: withoutSeconds(endTime),
  }));

  for (const { place, start, end } of spans) {
    if (!isValidTime(start) || (!start && end)) return at(place, 'startTime', TIME_FORMAT_TEXTS.startTime);
    if (!isValidTime(end)) return at(place, 'endTime', TIME_FORMAT_TEXTS.endTime);
    if (end <= start)
      return at(
        place,
        'endTime',
        `Orario non valido per ${day}: l'orario di fine deve essere successivo all'inizio.${
          end && end < NIGHT_ENDS_AT ? ` ${overMidnight(dayOfWeek, end)}` : ''
        }`,
      );
  }
  const sorted = spans.toSorted((left, right) => left.start.localeCompare(right.start));
  const overlapping = sorted.find(({ start }, index) => start < (sorted[index - 1]?.end ?? ''));
  return overlapping && at(overlapping.place, 'startTime', `Turni sovrapposti per ${day}.`);
}
