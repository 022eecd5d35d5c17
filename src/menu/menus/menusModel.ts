import { pluralize } from '../../core/text/values';
import type { Dish } from '../dishes/dishesModel';

/** A selection of dishes that guests see at certain times. */
export interface Menu {
  id: number;
  name: string;
  description: string;
  displayOrder: number;
  /** Off, it is never shown; on, as its schedules allow. */
  active: boolean;
  imageUrl: string;
  kioskAvailable: boolean;
  dishCount: number;
}

/** When a menu is shown. Days are 2026-03-05, times 12:30. */
export interface MenuSchedule {
  id: number;
  scheduleType: 'MANUAL' | 'DAILY_RECURRING' | 'WEEKLY' | 'DATE_RANGE';
  startTime: string | null;
  endTime: string | null;
  /** "1,2,5": Monday is 1. */
  daysOfWeek: string | null;
  startDate: string | null;
  endDate: string | null;
  enabled: boolean;
}

export interface MenuWithDishes extends Menu {
  dishes: Dish[];
  schedules: MenuSchedule[];
}

export type MenuFormData = Omit<Menu, 'id' | 'dishCount'>;

export const EMPTY_MENU_FORM: MenuFormData = {
  name: '',
  description: '',
  displayOrder: 0,
  active: true,
  imageUrl: '',
  kioskAvailable: false,
};

export const menuToForm = (menu: Menu): MenuFormData => ({
  name: menu.name,
  description: menu.description,
  displayOrder: menu.displayOrder,
  active: menu.active,
  imageUrl: menu.imageUrl,
  kioskAvailable: menu.kioskAvailable,
});

/**
 * Guests order from the menus that are on. One without dishes would leave them nothing, so a new menu is off
 * until it gets its first.
 */
export const waitsForDishes = ({ active, dishCount }: Menu) => !active && dishCount === 0;

export const EMPTY_MENU_NOTE = 'È disattivato finché è vuoto: lo attivi quando aggiungi i primi piatti.';

/** The menu goes off with its last dish. */
export const lastDishNote = ({ active, dishes }: MenuWithDishes) =>
  active && dishes.length === 1 ? "È l'ultimo piatto: senza, il menù si disattiva." : undefined;

export const menuItemCountLabel = (count: number) => pluralize(count, 'voce', 'voci');

export function menuPanelSubtitle(menus: readonly Menu[]): string {
  const names = menus.slice(0, 3).map(({ name }) => name);
  return `${menus.length} menù · ${names.join(', ')}${menus.length > 3 ? '…' : ''}`;
}

/** Takes the items out when all of them are chosen; otherwise appends those that are not. */
export const toggledTogether = <Item>(chosen: readonly Item[], items: readonly Item[]): Item[] =>
  items.every((item) => chosen.includes(item))
    ? chosen.filter((item) => !items.includes(item))
    : [...new Set([...chosen, ...items])];
