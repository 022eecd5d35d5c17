import type { MenuSchedule } from './menusModel';
import { displayTimeOfDay, normalizeTimeOfDay, type TimeFormat } from './timeOfDay';

/** How a schedule is edited, sent and described. Only the server checks it against the clock. */

type ScheduleType = MenuSchedule['scheduleType'];
export type ScheduleBody = Pick<MenuSchedule, 'scheduleType' | 'enabled'> & Partial<Omit<MenuSchedule, 'id'>>;

export const SCHEDULE_TYPE_LABELS: Record<ScheduleType, string> = {
  MANUAL: 'Manuale',
  DAILY_RECURRING: 'Giornaliera Ricorrente',
  WEEKLY: 'Settimanale',
  DATE_RANGE: 'Periodo con Date',
};

/** In the order of the day numbers: Monday is 1. */
export const SCHEDULE_WEEK_DAYS = ['Lun', 'Mar', 'Mer', 'Gio', 'Ven', 'Sab', 'Dom'];

export interface ScheduleFormData {
  scheduleType: ScheduleType;
  startTime: string;
  endTime: string;
  daysOfWeek: number[];
  startDate: string;
  endDate: string;
  enabled: boolean;
}

/** Without times, because a season that isn't limited to certain hours lasts all day. */
export const EMPTY_SCHEDULE_FORM: ScheduleFormData = {
  scheduleType: 'DAILY_RECURRING',
  startTime: '',
  endTime: '',
  daysOfWeek: [],
  startDate: '',
  endDate: '',
  enabled: true,
};

/** Fills in required times: their fields always show a time, so the form must contain that time. */
export const withRequiredTimes = (form: ScheduleFormData): ScheduleFormData =>
  form.scheduleType === 'DAILY_RECURRING' || form.scheduleType === 'WEEKLY'
    ? {
        ...form,
        startTime: form.startTime || '12:00',
        endTime: form.endTime || '14:00',
      }
    : form;

export const scheduleToForm = (schedule: MenuSchedule): ScheduleFormData =>
  withRequiredTimes({
    scheduleType: schedule.scheduleType,
    startTime: normalizeTimeOfDay(schedule.startTime),
    endTime: normalizeTimeOfDay(schedule.endTime),
    daysOfWeek: schedule.daysOfWeek ? schedule.daysOfWeek.split(',').map(Number) : [],
    startDate: schedule.startDate ?? '',
    endDate: schedule.endDate ?? '',
    enabled: schedule.enabled,
  });

export function scheduleBody(form: ScheduleFormData): ScheduleBody {
  const { scheduleType, enabled, startTime, endTime, startDate, endDate } = form;
  const always = { scheduleType, enabled };
  if (scheduleType === 'MANUAL') return always;
  if (scheduleType === 'DAILY_RECURRING') return { ...always, startTime, endTime };
  if (scheduleType === 'WEEKLY')
    return { ...always, startTime, endTime, daysOfWeek: form.daysOfWeek.join(',') };
  return { ...always, startDate, endDate, ...(startTime && { startTime }), ...(endTime && { endTime }) };
}

/** Returns the lines that describe a schedule. Empty if it lacks something that its type needs. */
export function scheduleSummary(schedule: ScheduleBody, format: TimeFormat): string[] {
  const { scheduleType, daysOfWeek, startDate, endDate } = schedule;
  const times = [schedule.startTime, schedule.endTime].map((time) => displayTimeOfDay(time, format));
  const range = times.every(Boolean) ? times.join(' - ') : '';
  if (scheduleType === 'MANUAL') return ['Controllo manuale'];
  if (scheduleType === 'DAILY_RECURRING' && range) return [`Ogni giorno: ${range}`];
  if (scheduleType === 'WEEKLY' && daysOfWeek && range) {
    const days = daysOfWeek.split(',').map((day) => SCHEDULE_WEEK_DAYS[Number.parseInt(day, 10) - 1] ?? '');
    return [`Giorni: ${days.join(', ')}`, `Orario: ${range}`];
  }
  if (scheduleType === 'DATE_RANGE' && startDate && endDate)
    return [`Dal ${startDate} al ${endDate}`, ...(range ? [`Orario: ${range}`] : [])];
  return [];
}
