import type { ScheduleBody } from '../menus/schedules';

/** Rules that read the counts from a request, and the opening hours from a menu's name. */

export const BUILDER_KINDS = ['categories', 'subcategories', 'dishes', 'menus', 'recipes', 'tables'] as const;
export type BuilderKind = (typeof BUILDER_KINDS)[number];

/** The most menus or recipes that one request can create. */
const MOST = 10;

const countBefore = (text: string, noun: RegExp) => {
  const [, digits] = noun.exec(text.toLowerCase()) ?? [];
  return digits === undefined ? 1 : Number(digits);
};

export const menuCountIn = (text: string) => Math.min(MOST, countBefore(text, /(\d+)\s*men[uù]/));

/** Returns how many recipes were asked for, and how many of them are created. */
export function recipeCountIn(text: string): { asked: number; made: number } {
  const asked = Math.max(1, countBefore(text, /(\d+)\s*ricett[ei]/));
  return { asked, made: Math.min(MOST, asked) };
}

const daily = (startTime: string, endTime: string): ScheduleBody => ({
  scheduleType: 'DAILY_RECURRING',
  startTime,
  endTime,
  enabled: true,
});
const weekly = (daysOfWeek: string): ScheduleBody => ({
  scheduleType: 'WEEKLY',
  startTime: '12:00',
  endTime: '23:00',
  daysOfWeek,
  enabled: true,
});

/** The first match wins: "Pranzo della domenica" is a lunch. */
const HOURS: [RegExp, ScheduleBody][] = [
  [/pranzo|lunch/, daily('12:00', '15:00')],
  [/cena|dinner|sera/, daily('19:00', '23:00')],
  [/weekend|fine settimana|sabato|domenica/, weekly('6,7')],
  [/feriale|lun|settimana/, weekly('1,2,3,4,5')],
  [/brunch/, daily('10:00', '15:00')],
  [/aperitivo|happy hour/, daily('18:00', '20:00')],
];

export const hoursForMenu = (name: string) => HOURS.find(([words]) => words.test(name.toLowerCase()))?.[1];

// ── Guided form ─────────────────────────────────────────────────────────────────────────────────────

export const EMPTY_BUILDER_FORMS = {
  categories: '',
  subcategories: '',
  dishesCount: '5',
  dishesCategory: '',
  dishesStyle: '',
  dishesAvgPrice: '',
  menusCount: '3',
  menusTypes: '',
  recipesCount: '1',
  recipesTheme: '',
  tablesTwoSeats: '0',
  tablesFourSeats: '0',
  tablesSixSeats: '0',
};
export type AiBuilderForms = typeof EMPTY_BUILDER_FORMS;

/** True if the form is empty: "Continua" then doesn't make anything up. The default numbers count as a request. */
export const isEmptyRequest = (kind: BuilderKind, form: AiBuilderForms) =>
  Object.entries(form)
    .filter(([name]) => name.startsWith(kind))
    .every(([, typed]) => ['', '0'].includes(typed.trim()));

export const promptOf = (kind: BuilderKind, form: AiBuilderForms): string => {
  const dishes = [
    `Crea ${form.dishesCount || 5} piatti`,
    form.dishesCategory && `nella categoria ${form.dishesCategory}`,
    form.dishesStyle && `in stile ${form.dishesStyle}`,
    form.dishesAvgPrice && `con prezzo medio ${form.dishesAvgPrice}`,
  ];
  const { tablesTwoSeats: two, tablesFourSeats: four, tablesSixSeats: six } = form;
  return {
    categories: `Crea queste categorie: ${form.categories}`,
    subcategories: `Crea sottocategorie con questa struttura: ${form.subcategories}`,
    dishes: `${dishes.filter(Boolean).join(', ')}.`,
    menus: `Crea ${form.menusCount || 3} menù con questi tipi/orari: ${form.menusTypes}`,
    recipes: `Crea ${form.recipesCount || 1} ricette sul tema: ${form.recipesTheme}`,
    tables: `Crea tavoli: ${two || 0} da 2 posti, ${four || 0} da 4 posti, ${six || 0} da 6 posti.`,
  }[kind];
};
