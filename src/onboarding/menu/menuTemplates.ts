/*
 * Offers ready-made menus and categories, picks a set by the type of venue, and merges it into the
 * rows of the form. `menuTemplateFor` only chooses; `rowsOfTemplate` returns new rows and leaves
 * the given ones untouched. Merging relies on `dishCount` to tell which rows must survive.
 */
import { namedRow, type MenuRows, type NamedRow } from './menuRows';

/** A ready-made menu structure to start from. */

export interface MenuTemplate {
  /**
   * Has to be in lower case, because it is compared with types in lower case.
   */
  key: string;
  label: string;
  menus: string[];
  categories: string[];
}

const DEFAULT_TEMPLATE: MenuTemplate = {
  key: 'default',
  label: 'Struttura base',
  menus: ['Menu'],
  categories: ['Antipasti', 'Primi', 'Secondi', 'Dolci', 'Bevande'],
};

export const MENU_TEMPLATES: readonly MenuTemplate[] = [
  {
    key: 'pizzeria',
    label: 'Pizzeria',
    menus: ['Menu Pizze', 'Bibite e Dessert'],
    categories: ['Pizze Rosse', 'Pizze Bianche', 'Fritti', 'Dolci', 'Bibite'],
  },
  {
    key: 'bar',
    label: 'Bar',
    menus: ['Colazione', 'Pranzo', 'Aperitivo'],
    categories: ['Colazione', 'Panini', 'Piatti del Giorno', 'Cocktail', 'Analcolici'],
  },
  {
    key: 'trattoria',
    label: 'Trattoria',
    menus: ['Menu Pranzo', 'Menu Cena'],
    categories: ['Antipasti', 'Primi', 'Secondi', 'Contorni', 'Dolci', 'Vini'],
  },
  {
    key: 'ristorante',
    label: 'Ristorante',
    menus: ['Menu à la carte', 'Menu Degustazione'],
    categories: ['Antipasti', 'Primi', 'Secondi', 'Formaggi', 'Dolci', 'Vini & Bollicine'],
  },
  DEFAULT_TEMPLATE,
];

/** Types of venue whose name differs from that of their template. */
const MENU_TEMPLATE_ALIASES: Record<string, string> = {
  'bar e caffetteria': 'bar',
  'ristorante al tavolo': 'ristorante',
  'agriturismo e trattoria': 'trattoria',
};

/** `businessType` is a comma-separated list. The first type that has a template is used. */
export function menuTemplateFor(businessType: string): MenuTemplate {
  const kinds = businessType.split(',').map((kind) => kind.trim().toLowerCase());
  // "Dark kitchen, Agriturismo e trattoria" gives "dark kitchen" and "trattoria". The first has no
  // template, so the second is used.
  const keys = kinds.map((kind) => MENU_TEMPLATE_ALIASES[kind] ?? kind);
  const key = keys.find((candidate) => MENU_TEMPLATES.some((template) => template.key === candidate));
  return MENU_TEMPLATES.find((template) => template.key === key) ?? DEFAULT_TEMPLATE;
}

/** Replaces the rows with those of the template, but keeps rows that contain dishes. */
export function rowsOfTemplate(template: MenuTemplate, now: MenuRows): MenuRows {
  // Needed before the subcategories are filtered: those of a dropped category go too. A new
  // category has a new ID, so it doesn't inherit the subcategories of a dropped one with the same
  // name.
  const categories = replaceRows(now.categories, template.categories);
  return {
    menus: replaceRows(now.menus, template.menus),
    categories,
    subcategories: now.subcategories.filter(({ categoryRowId }) =>
      categories.some(({ id }) => id === categoryRowId),
    ),
  };
}

function replaceRows(rows: NamedRow[], names: string[]): NamedRow[] {
  // A count of 0 and a missing count both mean that the row can be replaced.
  const filled = rows.filter(({ dishCount }) => dishCount);
  // Avoids a second row with the name of a kept one. With "Dolci" (3 dishes) and "Vini" (none), a
  // template of "Primi" and "Dolci" gives "Primi", then the old "Dolci".
  const missing = names.filter((name) => !filled.some((row) => row.name.trim() === name));
  return [...missing.map((name) => namedRow(name)), ...filled];
}
