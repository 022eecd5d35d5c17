/** The platform's clock. Tests move it instead of waiting. */
export class Clock {
  #ahead = 0;

  now(): Date {
    return new Date(Date.now() + this.#ahead);
  }

  /** Returns today's date in Italy. */
  today(): string {
    return inItaly(this.now()).day;
  }

  advance(milliseconds: number): void {
    this.#ahead += milliseconds;
  }

  /** Sets the time of today, going back if necessary. */
  goTo(time: string): void {
    this.advance(instantOf(`${this.today()}T${time}`).getTime() - this.now().getTime());
  }
}

export const SECOND = 1_000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** A date and time in Italy. */
export interface Moment {
  day: string;
  time: string;
  /** 1 is Monday. */
  weekday: number;
}

const italy = new Intl.DateTimeFormat('sv-SE', {
  timeZone: 'Europe/Rome',
  year: 'numeric',
  month: 'numeric',
  day: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
  second: 'numeric',
  hour12: false,
});

export function inItaly(now: Date): Moment {
  const [day = '', time = ''] = italy.format(now).split(' ');
  return { day, time: time.slice(0, 5), weekday: new Date(day).getUTCDay() || 7 };
}

const aheadOfUtc = (instant: number) => {
  const { day, time } = inItaly(new Date(instant));
  return Date.parse(`${day}T${time}Z`) - Math.floor(instant / MINUTE) * MINUTE;
};

/** Parses a date and time. Without a time zone ("2026-12-31T20:00"), it is Italian time, wherever this process runs. */
export function instantOf(moment: string): Date {
  if (/(Z|[+-]\d\d:\d\d)$/.test(moment)) return new Date(moment);
  const shown = Date.parse(`${moment.slice(0, 16)}Z`);
  // Look up the offset twice: on the day on which the clocks change, the first result may be an hour off.
  return new Date(shown - aheadOfUtc(shown - aheadOfUtc(shown)));
}

const hours = new Map<string, Moment>();

/** Returns an instant's date and hour in Italy. Cached: a year has few hours, but tens of thousands of orders. */
export function hourInItaly(instant: string): Moment {
  const hour = instant.slice(0, 13);
  const known = hours.get(hour);
  if (known) return known;
  const { day, time, weekday } = inItaly(new Date(instant));
  const moment = { day, weekday, time: `${time.slice(0, 2)}:00` };
  hours.set(hour, moment);
  return moment;
}
