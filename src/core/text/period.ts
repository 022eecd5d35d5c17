import { localIsoDate, parseIsoDate, todayInRome } from './dates';

/** A range of ISO days, including the first and the last. */
export interface Period {
  from: string;
  to: string;
}

/** Counts calendar days, so that the change to or from summer time never shifts the date. */
export function addDays(day: string, count: number): string {
  const date = parseIsoDate(day) ?? new Date();
  date.setDate(date.getDate() + count);
  return localIsoDate(date);
}

/** Earlier times are part of the night before. */
export const NIGHT_ENDS_AT = '06:00';

export function monthPeriod(day: string): Period {
  const [year = 0, month = 1] = day.split('-').map(Number);
  return { from: `${day.slice(0, 8)}01`, to: localIsoDate(new Date(year, month, 0)) };
}

const daysAgo = (days: number) => addDays(todayInRome(), -days);

const untilToday = (from: string): Period => ({ from, to: daysAgo(0) });

/** The periods of the preset buttons. Each page has its own labels for them. */
const PERIOD_PRESETS = {
  today: () => untilToday(daysAgo(0)),
  yesterday: () => ({ from: daysAgo(1), to: daysAgo(1) }),
  last7: () => untilToday(daysAgo(6)),
  last30: () => untilToday(daysAgo(29)),
  last90: () => untilToday(daysAgo(89)),
  thisMonth: () => untilToday(`${daysAgo(0).slice(0, 8)}01`),
};

export type PeriodPreset = keyof typeof PERIOD_PRESETS;

/** A period, and how it was chosen: by a preset, or day by day. */
export interface ChosenPeriod extends Period {
  preset: PeriodPreset | 'custom';
}

export const presetPeriod = (preset: PeriodPreset): ChosenPeriod => ({
  preset,
  ...PERIOD_PRESETS[preset](),
});
