import { parseIsoDate, todayInRome } from '../core/text/dates';
import { isRecord } from '../core/text/json';
import { asArray } from '../core/text/values';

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

/** From 12:00 to 15:00; never past midnight. The server may write seconds too. */
export interface Shift {
  startTime: string;
  endTime: string;
}

export interface WeekScheduleDay {
  dayOfWeek: WeekDay;
  enabled: boolean;
  /** A closed day keeps them, for when it is opened again. */
  shifts: Shift[];
}

export type WeekSchedule = WeekScheduleDay[];

export const MAX_SHIFTS = 3;

/** Seven days, Monday first. Of two entries for a day the first counts; fields unknown here are kept. */
export const completeWeek = (days: readonly unknown[]): WeekSchedule =>
  WEEK_DAYS.map((dayOfWeek) => {
    const day = days.filter(isRecord).find((entry) => entry.dayOfWeek === dayOfWeek);
    const shifts = asArray(day?.shifts).filter(isRecord).map(completeShift);
    return { ...day, dayOfWeek, enabled: day?.enabled === true, shifts };
  });

const timeOf = (sent: unknown) => (typeof sent === 'string' ? sent : '');

/** A time that was never given is an empty field, for whoever edits the week to fill in. */
const completeShift = (shift: Record<string, unknown>): Shift => ({
  ...shift,
  startTime: timeOf(shift.startTime),
  endTime: timeOf(shift.endTime),
});

/** "12:00", also of "12:00:00". */
export const withoutSeconds = (time: string) => time.slice(0, 5);

export const isValidTime = (text: string) => /^(([01]\d|2[0-3]):[0-5]\d)?$/.test(text);

/** What is typed so far: an hour, and perhaps minutes behind a colon or, as many write it, a point. */
const TYPED_TIME = /^(\d|[01]\d|2[0-4])(?:[:.,]([0-5]\d|\d)?)?$/;

/** Whether the text is a time, or the beginning of one. */
export const mayBecomeTime = (text: string) => text === '' || TYPED_TIME.test(text);

/** "9" is nine o'clock, "12:3" half past twelve. What is no time stays as it is. */
export function finishTime(text: string): string {
  const [, hour, minutes = '00'] = TYPED_TIME.exec(text) ?? [];
  if (!hour) return text;
  const isTens = minutes.length === 1 && minutes < '6';
  return `${hour.padStart(2, '0')}:${isTens ? minutes.padEnd(2, '0') : minutes.padStart(2, '0')}`;
}

export const todayWeekdayCode = (date: Date) => WEEK_DAYS[(date.getDay() + 6) % 7];

/** The day at the venue, whatever the calendar of this device shows. */
const todayThere = () => parseIsoDate(todayInRome()) ?? new Date();

/** "12:00–15:00 · 19:00–23:00" */
export function todayOpeningHours(schedule: WeekSchedule, now = todayThere()): string {
  const today = schedule.find(({ dayOfWeek }) => dayOfWeek === todayWeekdayCode(now));
  const shifts = today?.enabled ? today.shifts.filter(({ startTime, endTime }) => startTime && endTime) : [];
  if (shifts.length === 0) return 'Chiuso oggi';
  return shifts
    .map(({ startTime, endTime }) => `${withoutSeconds(startTime)}–${withoutSeconds(endTime)}`)
    .join(' · ');
}

// ── What keeps a week from being saved ──────────────────────────────────────────────────────────────

export interface ScheduleProblem {
  dayOfWeek: WeekDay;
  /** The shift's place in its day, as typed. */
  shift: number;
  field: keyof Shift;
  message: string;
}

export const TIME_FORMAT_TEXTS: Record<keyof Shift, string> = {
  startTime: 'Orario non valido. Usa il formato HH:mm (es. 08:30).',
  endTime: 'Orario non valido. Usa il formato HH:mm (es. 22:00).',
};

/** The first thing that is wrong on an open day. */
export const findScheduleProblem = (schedule: WeekSchedule): ScheduleProblem | undefined =>
  schedule
    .filter(({ enabled }) => enabled)
    .map(findDayProblem)
    .find(Boolean);

export const NIGHT_ENDS_AT = '06:00';

/** A shift never passes midnight: what lies behind it is a shift of the next day. */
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
