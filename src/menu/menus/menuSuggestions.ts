import { serverNow } from '../../core/http/serverClock';
import { twoDigits } from '../../core/text/dates';
import type { Category } from '../categories/categoriesModel';
import type { Dish } from '../dishes/dishesModel';
import type { ScheduleBody } from './schedules';

/** Fixed rules that give a menu proposed by the AI its hours and its first dishes. */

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

const TIME_RANGE =
  /(?:dalle?\s+)?(?:ore\s+)?(\d{1,2})(?:[:.]?(\d{2}))?\s*(?:alle?|[-–])\s*(?:ore\s+)?(\d{1,2})(?:[:.]?(\d{2}))?/gi;

/** Words that don't distinguish one menu from another, as in "La cena" or "Menù del pranzo". */
const COMMON_WORDS = /^(?:il|lo|la|i|gli|le|l|di|del|dello|della|dei|degli|delle|da|per|a|e|menu|menù)$/;

const wordsOf = (text: string): string[] => text.toLowerCase().match(/\p{L}+/gu) ?? [];

/** Only finds whole words: "cena" doesn't match "cenacolo". */
const wordIndex = (word: string, text: string) =>
  word === '' ? 0 : ([...text.matchAll(/\p{L}+/gu)].find(([found]) => found === word)?.index ?? -1);

const rangesIn = (text: string) => [...text.matchAll(TIME_RANGE)];
const beginsWithHours = (clause: string) => rangesIn(clause.trim())[0]?.index === 0;

/** Splits a text into statements: "pranzo lun-ven, dalle 12 alle 15" is one, "…alle 11, pranzo dalle 12…" is two. */
function statementsIn(text: string): string[] {
  const statements: string[] = [];
  for (const clause of text.split(/[,;.\n](?!\d)/)) {
    const last = statements.at(-1);
    const hasHours = rangesIn(clause).length > 0;
    if (last !== undefined && rangesIn(last).length === 0 && (!hasHours || beginsWithHours(clause)))
      statements[statements.length - 1] = `${last} ${clause}`;
    else statements.push(clause);
  }
  return statements;
}

/**
 * Finds the hours of a menu in a text, by the first distinctive word of its name. They are those after that word, or
 * else those before it in the same statement ("dalle 12 alle 15: pranzo"). Without a name, the first hours count.
 */
export function scheduleFromText(
  text: string,
  menuName: string,
  today = serverNow(),
): ScheduleBody | undefined {
  const words = wordsOf(menuName);
  const keyWord = words.find((word) => !COMMON_WORDS.test(word)) ?? words[0] ?? '';
  const statements = statementsIn(text.toLowerCase());
  for (const [at, statement] of statements.entries()) {
    const ranges = rangesIn(statement);
    const place = wordIndex(keyWord, statement);
    const range = ranges.find(({ index }) => index >= place) ?? ranges.at(-1);
    if (place < 0 || !range) continue;
    const [, fromHour = '', fromMinute = '00', toHour = '', toMinute = '00'] = range;
    // A following statement without hours belongs to this one: "…alle 15, solo sabato e domenica".
    const next = statements[at + 1] ?? '';
    const about = rangesIn(next).length > 0 ? statement : `${statement} ${next}`;
    return {
      scheduleType: 'DAILY_RECURRING',
      enabled: true,
      startTime: `${twoDigits(fromHour)}:${fromMinute}`,
      endTime: `${twoDigits(toHour)}:${toMinute}`,
      ...weekDaysIn(about, text.toLowerCase()),
      ...seasonIn(about, today),
    };
  }
  return undefined;
}

function weekDaysIn(near: string, whole: string): Partial<ScheduleBody> {
  if (/weekend|sabato|domenica/.test(near)) return { scheduleType: 'WEEKLY', daysOfWeek: '6,7' };
  // "Chiusi il lunedì" and "lunch" don't mean the working week.
  if (/feriale|lun(?!ch).*ven/.test(near) || whole.includes('lun-ven'))
    return { scheduleType: 'WEEKLY', daysOfWeek: '1,2,3,4,5' };
  return {};
}

function seasonIn(near: string, today: Date): Partial<ScheduleBody> {
  const scheduleType = 'DATE_RANGE';
  const year = today.getFullYear();
  if (/estate|estivo/.test(near)) {
    const summer = today.getMonth() > 8 ? year + 1 : year;
    return { scheduleType, startDate: `${summer}-06-01`, endDate: `${summer}-09-30` };
  }
  if (/inverno|invernale/.test(near)) {
    // Until the end of March, this is the winter that began last year.
    const begins = today.getMonth() < 3 ? year - 1 : year;
    return { scheduleType, startDate: `${begins}-12-01`, endDate: `${begins + 1}-03-31` };
  }
  return {};
}

/** The user's text covers all menus, so the name is needed to find the hours. The description only covers this one. */
export const suggestedSchedule = ({ name, description }: MenuSuggestion, options: AiMenuOptions) =>
  options.autoSchedule
    ? (scheduleFromText(options.additionalContext, name) ?? scheduleFromText(description ?? '', ''))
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
