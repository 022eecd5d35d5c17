import type { Category } from '../categories/categoriesModel';
import type { Dish } from '../dishes/dishesModel';
import type { ScheduleBody } from './schedules';
import { twoDigits } from './timeOfDay';

/** What the client adds by fixed rules to a menu that the AI proposes: its hours and its first dishes. */

export interface MenuSuggestion {
  name: string;
  description?: string | null;
}

export const DEFAULT_AI_MENU_OPTIONS = {
  count: 3,
  menuType: '',
  occasion: '',
  season: '',
  additionalContext: '',
  autoAddDishes: false,
  autoSchedule: true,
};

export type AiMenuOptions = typeof DEFAULT_AI_MENU_OPTIONS;

const TIME_RANGE = /(?:dalle?\s+)?(\d{1,2})(?:[:.]?(\d{2}))?\s*(?:alle?|-)\s*(\d{1,2})(?:[:.]?(\d{2}))?/gi;
const WINDOW = 30;

/** The first range of hours that stands near the first word of the menu's name. */
export function scheduleFromText(
  text: string,
  menuName: string,
  today = new Date(),
): ScheduleBody | undefined {
  const [keyWord = ''] = menuName.toLowerCase().split(' ');
  for (const match of text.matchAll(TIME_RANGE)) {
    const [range, fromHour = '', fromMinute = '00', toHour = '', toMinute = '00'] = match;
    const near = text
      .slice(Math.max(0, match.index - WINDOW), match.index + range.length + WINDOW)
      .toLowerCase();
    if (!near.includes(keyWord)) continue;
    return {
      scheduleType: 'DAILY_RECURRING',
      enabled: true,
      startTime: `${twoDigits(fromHour)}:${fromMinute}`,
      endTime: `${twoDigits(toHour)}:${toMinute}`,
      ...weekDaysIn(near, text.toLowerCase()),
      ...seasonIn(near, today.getFullYear()),
    };
  }
  return undefined;
}

function weekDaysIn(near: string, whole: string): Partial<ScheduleBody> {
  if (/weekend|sabato|domenica/.test(near)) return { scheduleType: 'WEEKLY', daysOfWeek: '6,7' };
  if (/feriale|lun/.test(near) || whole.includes('lun-ven'))
    return { scheduleType: 'WEEKLY', daysOfWeek: '1,2,3,4,5' };
  return {};
}

function seasonIn(near: string, year: number): Partial<ScheduleBody> {
  const scheduleType = 'DATE_RANGE';
  if (/estate|estivo/.test(near))
    return { scheduleType, startDate: `${year}-06-01`, endDate: `${year}-09-30` };
  if (/inverno|invernale/.test(near))
    return { scheduleType, startDate: `${year}-12-01`, endDate: `${year + 1}-03-31` };
  return {};
}

export const suggestedSchedule = ({ name, description }: MenuSuggestion, options: AiMenuOptions) =>
  options.autoSchedule
    ? scheduleFromText(`${options.additionalContext} ${name} ${description ?? ''}`, name)
    : undefined;

const DISH_RULES: { subject: RegExp; name?: RegExp; category?: RegExp; description?: RegExp }[] = [
  {
    subject: /colazione|breakfast/i,
    name: /caffè|cornetto|brioche|toast|cappuccino|succo|croissant|yogurt/i,
  },
  { subject: /pranzo|lunch/i, category: /antipast|prim|second|contorn/i },
  { subject: /cena|dinner/i, category: /antipast|prim|second|dolc|dessert|contorn/i },
  {
    subject: /bar|aperitivo|drink/i,
    category: /bevand|drink|cocktail|aperitiv/i,
    name: /drink|cocktail|birra|vino|spritz|aperitivo/i,
  },
  { subject: /pizza/i, name: /pizz[ae]/i, category: /pizz[ae]/i },
  { subject: /vegan/i, name: /vegan|verdur|insalat/i, description: /vegan/i },
];

export function preselectDishesForMenu(
  suggestion: MenuSuggestion,
  dishes: readonly Dish[],
  categories: readonly Category[],
): number[] {
  const rule = DISH_RULES.find(({ subject }) =>
    subject.test(`${suggestion.name} ${suggestion.description ?? ''}`),
  );
  const fits = ({ name, description, categoryId }: Dish) =>
    !rule ||
    rule.name?.test(name) ||
    rule.description?.test(description) ||
    rule.category?.test(categories.find(({ id }) => id === categoryId)?.name ?? '');
  return dishes.filter(fits).map(({ id }) => id);
}
