/*
 * Seeds a lunch menu and a dinner menu for the demo venue. Both take their dishes from the start
 * of the catalogue, so the dishes must be stored first, or the menus stay empty.
 */
import { EMPTY_MENU_FORM } from '../../../src/menu/menus/menusModel';
import type { Venue } from '../../kit/store';
import { dishes } from '../catalogue';
import { NO_TIMES } from '../menuRoutes';
import { menus } from '../menus';

const MENUS = [
  {
    name: 'Pranzo di lavoro',
    description: 'Pochi piatti, pronti in fretta.',
    startTime: '12:00',
    endTime: '15:00',
    size: 6,
  },
  { name: 'Cena', description: 'La carta della sera.', startTime: '19:00', endTime: '23:00', size: 14 },
];

/** Adds menus that are switched off, so that the demo's guests see all dishes at any time. */
export function seedOsteriaMenus(venue: Venue): void {
  // The index becomes `displayOrder`, 0 and 1. Taking `size` out leaves just the two times in
  // `hours`, which override those of NO_TIMES.
  for (const [displayOrder, { name, description, size, ...hours }] of MENUS.entries())
    menus(venue).add({
      ...EMPTY_MENU_FORM,
      name,
      description,
      displayOrder,
      active: false,
      dishIds: dishes(venue)
        .all()
        .slice(0, size)
        .map(({ id }) => id),
      schedules: [{ ...NO_TIMES, ...hours, id: 1, scheduleType: 'DAILY_RECURRING', enabled: true }],
    });
}
