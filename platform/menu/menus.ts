import { byDisplayOrder } from '../../src/menu/categories/categoriesModel';
import type { Menu, MenuSchedule } from '../../src/menu/menus/menusModel';
import { DAY, inItaly } from '../kit/clock';
import { venueTable, type Venue } from '../kit/store';

/** The menus of a venue, and when guests can see them. */

export type StoredMenu = Omit<Menu, 'dishCount'> & { dishIds: number[]; schedules: MenuSchedule[] };

export const menus = venueTable<StoredMenu>('menus');

export const visibleMenus = (venue: Venue, now: Date) =>
  menus(venue)
    .where((menu) => isVisible(menu, now))
    .toSorted(byDisplayOrder);

/** Without schedules, an active menu is always visible. Otherwise, one of its schedules must apply. */
export const isVisible = ({ active, schedules }: Pick<StoredMenu, 'active' | 'schedules'>, now: Date) =>
  active && (schedules.length === 0 || schedules.some((one) => one.enabled && appliesAt(one, now)));

function appliesAt(schedule: Readonly<MenuSchedule>, now: Date): boolean {
  const { scheduleType, daysOfWeek, startDate, endDate } = schedule;
  const from = schedule.startTime?.slice(0, 5) ?? '00:00';
  const until = schedule.endTime?.slice(0, 5) ?? '24:00';
  const { time } = inItaly(now);
  // A range such as 22:00 to 02:00 spans midnight. The hours after midnight belong to the day before.
  const isOverMidnight = until < from;
  const isSmallHour = isOverMidnight && time < until;
  const { day, weekday } = inItaly(isSmallHour ? new Date(now.getTime() - DAY) : now);
  const isTime = isSmallHour || (from <= time && (isOverMidnight || time < until));
  if (scheduleType === 'MANUAL') return true;
  if (scheduleType === 'WEEKLY') return isTime && (daysOfWeek ?? '').split(',').includes(String(weekday));
  if (scheduleType === 'DATE_RANGE') return isTime && (startDate ?? '') <= day && day <= (endDate ?? '9999');
  return isTime;
}
