import { pluralize } from '../../core/text/values';
import type { Dish } from '../dishes/dishesModel';

/** A selection of dishes that guests see at certain times. */
export interface Menu {
  id: number;
  name: string;
  description: string;
  displayOrder: number;
  /** If false, guests never see the menu. If true, its schedules decide. */
  active: boolean;
  imageUrl: string;
  kioskAvailable: boolean;
  dishCount: number;
}

/** When a menu is shown. Dates look like 2026-03-05, times like 12:30. */
export interface MenuSchedule {
  id: number;
  scheduleType: 'MANUAL' | 'DAILY_RECURRING' | 'WEEKLY' | 'DATE_RANGE';
  startTime: string | null;
  endTime: string | null;
  /** For example "1,2,5". Monday is 1. */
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

/** True for an empty menu that is off. Guests order from active menus, so an empty one would offer them nothing. */
export const waitsForDishes = ({ active, dishCount }: Menu) => !active && dishCount === 0;

export const EMPTY_MENU_NOTE = 'È disattivato finché è vuoto: lo attivi quando aggiungi i primi piatti.';

export const ACTIVATED_NOTE =
  'Menù attivo. Nei suoi orari i clienti ordinano solo dai menù attivi, non dal resto del listino.';

/** Warns that the menu is switched off when its last dish is removed. */
export const lastDishNote = ({ active, dishes }: MenuWithDishes) =>
  active && dishes.length === 1 ? "È l'ultimo piatto: senza, il menù si disattiva." : undefined;

export const menuItemCountLabel = (count: number) => pluralize(count, 'voce', 'voci');

export function menuPanelSubtitle(menus: readonly Menu[]): string {
  const names = menus.slice(0, 3).map(({ name }) => name);
  return `${menus.length} menù · ${names.join(', ')}${menus.length > 3 ? '…' : ''}`;
}

/** Removes the items if all of them are chosen, otherwise adds those that are missing. */
export const toggledTogether = <Item>(chosen: readonly Item[], items: readonly Item[]): Item[] =>
  items.every((item) => chosen.includes(item))
    ? chosen.filter((item) => !items.includes(item))
    : [...new Set([...chosen, ...items])];
