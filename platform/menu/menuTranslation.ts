/*
 * Translates menu texts from Italian, either one text for the client to use, or all missing
 * translations of a menu or of the whole catalogue. Each endpoint checks the languages first, so
 * nothing is written for a pair that isn't supported. The two bulk endpoints then share one
 * routine, which writes to the catalogue and counts what it filled and what it couldn't translate.
 * They refuse only if texts were left over and no record changed.
 */
import { pluralize } from '../../src/core/text/values';
import type { Translations } from '../../src/menu/categories/categoriesModel';
import { knowsLanguage, translateMenuText } from '../ai/translator';
import { categories, dishes, subCategories } from './catalogue';
import { menus } from './menus';
import { oneOf, filledText, read, readAll } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Table, Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';

function checkLanguages(source: string, target: string): void {
  if (source !== 'it') refuse(422, 'Le traduzioni automatiche partono solo dai testi in italiano.');
  if (!knowsLanguage(target))
    refuse(422, 'Le traduzioni automatiche ci sono per inglese, tedesco e francese. Scrivi questa a mano.');
}

/**
 * Each name here needs a partner in the dish that ends in "Translations", such as
 * nameTranslations, because the keys are built from these names.
 */
const DISH_TEXTS = ['name', 'description', 'ingredients', 'allergens', 'rawMaterialsInfo'];

interface Filled {
  /** How many records got at least one text. */
  records: number;
  /** How many texts contain words that the translator doesn't know. */
  left: number;
}

/** Adds the missing translations, and keeps the existing ones. */
function fillIn<Row extends { id: number }>(
  table: Table<Row>,
  fields: string[],
  locale: string,
  rows = table.all(),
): Filled {
  // A dish whose name can be translated but whose description can't adds 1 to both counts.
  const filled = { records: 0, left: 0 };
  for (const row of rows) {
    const texts = row as Readonly<Record<string, unknown>>;
    const changes: Record<string, Translations> = {};
    for (const field of fields) {
      const text = String(texts[field] ?? '');
      // The record must already hold a map here, even an empty one: reading the locale from
      // undefined would throw.
      const translations = texts[`${field}Translations`] as Translations;
      // A blank translation counts as missing and is filled, while one with text is kept.
      if (!text.trim() || translations[locale]?.trim()) continue;
      const translated = translateMenuText(text, locale);
      // Copies the existing map, so that the other languages aren't lost when the field is
      // replaced.
      if (translated) changes[`${field}Translations`] = { ...translations, [locale]: translated };
      else filled.left += 1;
    }
    // Records without new texts are neither written nor counted. The others are written once, with
    // all their fields together.
    if (Object.keys(changes).length === 0) continue;
    table.change(row.id, changes as Partial<Omit<Row, 'id'>>);
    filled.records += 1;
  }
  return filled;
}

function translateMenuCatalog(venue: Venue, locale: string) {
  // All three tables are filled before the counts are judged, so a problem in one doesn't hold
  // back the others.
  const parts = [
    fillIn(categories(venue), ['name'], locale),
    fillIn(subCategories(venue), ['name', 'preface'], locale),
    fillIn(dishes(venue), DISH_TEXTS, locale),
  ] as const;
  const left = parts.reduce((sum, part) => sum + part.left, 0);
  // Refuses only if nothing was written. If everything was translated already, nothing is left
  // over and the counts are simply 0.
  if (left > 0 && parts.every(({ records }) => records === 0))
    refuse(
      422,
      `${pluralize(left, 'testo ha', 'testi hanno')} parole che l'AI non conosce: scrivi tu la traduzione.`,
    );
  const [ofCategories, ofSubCategories, ofDishes] = parts;
  return {
    categories: ofCategories.records,
    subcategories: ofSubCategories.records,
    dishes: ofDishes.records,
  };
}

export function menuTranslationRoutes(server: Server): void {
  const mayEditMenu = staff('MENU_CATEGORIES', 'MENU_SUBCATEGORIES', 'MENU_DISHES');

  server.post('/api/menu/name-translate', mayEditMenu, ({ body }) => {
    const { text, targetLocale } = readAll(body, { text: filledText, targetLocale: filledText });
    // This endpoint takes the source language from the request, and assumes Italian if it is
    // absent. It stores nothing.
    checkLanguages(read(body, { sourceLocale: filledText }).sourceLocale ?? 'it', targetLocale);
    const translatedText = translateMenuText(text, targetLocale);
    return translatedText
      ? { translatedText }
      : refuse(422, "Qui ci sono parole che l'AI non conosce: scrivi tu la traduzione.");
  });

  server.post('/api/menus/:id/translate', staff('MENU_DISHES'), ({ platform, venue, id, body }) => {
    const { targetLanguage } = readAll(body, { targetLanguage: oneOf('en', 'de', 'fr') });
    checkLanguages(restaurants(platform).get(venue.id).menuDefaultLocale, targetLanguage);
    const { dishIds } = menus(venue).get(id);
    // Limits the work to the dishes of this menu. The translations are stored on the dishes
    // themselves, so other menus with the same dishes get them too.
    const held = dishes(venue).where((dish) => dishIds.includes(dish.id));
    const { records, left } = fillIn(dishes(venue), DISH_TEXTS, targetLanguage, held);
    if (records === 0 && left > 0)
      refuse(422, "Restano testi con parole che l'AI non conosce: scrivi tu la traduzione.");
  });

  server.post('/api/menu/translate-catalog', staff('SITE_BUILDER'), ({ platform, venue, body }) => {
    const { targetLocale } = readAll(body, { targetLocale: filledText });
    checkLanguages(restaurants(platform).get(venue.id).menuDefaultLocale, targetLocale);
    return translateMenuCatalog(venue, targetLocale);
  });
}
