/*
 * Turns uploaded menus into catalogue records in two stages. Photos or a spreadsheet are first
 * read into rows and kept as a CSV document, whose id and text go back to the client. A later
 * import request names that document, may send an edited text in its place, and has its rows added
 * to the catalogue. The result lists new dishes that lack details. For those, the client can ask
 * for proposals, which change nothing, and then send back the values to be written.
 */
import {
  isYesWord,
  menuCsvRowKind,
  parseMenuCsv,
  serializeMenuCsv,
  type MenuCsvRow,
} from '../../src/menu/import/menuCsv';
import type { FoodBadgeCode } from '../../src/menu/dishes/dishesModel';
import type { ImportChoices, MenuImportResult } from '../../src/menu/import/menuImportApi';
import { readPrice } from '../ai/italian';
import { allergensIn } from '../ai/allergensIn';
import { dishCalled, type KnownDish } from '../ai/repertoire';
import { addCsvDocument, csvDocuments } from '../backoffice/csvDocuments';
import { flag, integer, json, listOf, oneOf, read, readAll, text } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { categories, dishes, subCategories } from './catalogue';
import { addCategory, addSubCategory } from './categories';
import { addDish, changeDish } from './dishes';
import { readPages, readSpreadsheet } from './menuFiles';

/** Imports a menu into the catalogue, and proposes missing details of its dishes. */

const BADGES: Record<string, FoodBadgeCode> = {
  fresco: 'FRESCO',
  congelato: 'CONGELATO',
  da_scaldare: 'DASCALDARE',
  da_cuocere: 'DACUCINARE',
};

/**
 * Ignores case, but trims only the name in the catalogue: the name passed in must have no spaces
 * around it to match. " Antipasti " in the catalogue is found by "antipasti".
 */
const isCalled = (name: string) => (row: { name: string }) =>
  row.name.trim().toLowerCase() === name.toLowerCase();

/**
 * Turns the translations of a row into one map for each text, without empty ones. With { en: {
 * nome: 'Soup', descrizione: '' } }, "nome" gives { en: 'Soup' } and "descrizione" gives {}.
 */
const translated = (row: MenuCsvRow, part: 'nome' | 'descrizione') =>
  Object.fromEntries(
    Object.entries(row.traduzioni).flatMap(([locale, pair]) => (pair[part] ? [[locale, pair[part]]] : [])),
  );

/** Matches "1o,00", with a letter for a zero, and "5,00 / 22,00", for a glass and a bottle. */
const UNCLEAR_PRICE = /\d\p{L}[\d.,]|\d[ €]*[/–-]\D*[\d.,]+[ €]*$/u;

/** Returns 0 for an unclear price, so that the client asks for it: guests would pay a wrong one. */
const importedPrice = (text: string) => (UNCLEAR_PRICE.test(text) ? 0 : (readPrice(text) ?? 0));

/** Creates only what is missing, so that a second import doesn't duplicate anything. */
function importRows(venue: Venue, rows: MenuCsvRow[], choices: ImportChoices): MenuImportResult {
  const result: MenuImportResult = {
    categoriesCreated: 0,
    subcategoriesCreated: 0,
    dishesCreated: 0,
    dishesNeedingEnrichment: [],
  };
  // Each row finds or creates its own category and subcategory, so a dish row doesn't need a
  // category row before it. The catalogue is searched again for each row, so that records created
  // by earlier rows are found.
  for (const row of rows) {
    const kind = menuCsvRowKind(row.tipo);
    const nameTranslations = translated(row, 'nome');
    // A category row carries its name in "nome". The other rows, and a category row without that
    // name, point to their category through "categoria".
    const categoryName = (kind === 'category' && row.nome) || row.categoria;
    let category = categories(venue).find(isCalled(categoryName));
    if (!category && categoryName && choices.importCategories) {
      // Translations are passed on only from a category row: in other rows they belong to a
      // subcategory or a dish.
      category = addCategory(venue, { name: categoryName, ...(kind === 'category' && { nameTranslations }) });
      result.categoriesCreated += 1;
    }
    // Without a category there is nowhere to put the rest, so the row is skipped. This happens
    // when the name is empty, or when the category is missing and the client chose not to create
    // categories.
    if (!category) continue;
    const categoryId = category.id;
    const subName = (kind === 'subcategory' && row.nome) || row.sottocategoria;
    // Searches only within the category, because two categories may each have a subcategory of the
    // same name.
    let sub = subCategories(venue)
      .where((one) => one.categoryId === categoryId)
      .find(isCalled(subName));
    if (!sub && subName && choices.importSubcategories) {
      sub = addSubCategory(venue, {
        name: subName,
        categoryId,
        ...(kind === 'subcategory' && { nameTranslations }),
      });
      result.subcategoriesCreated += 1;
    }
    // A dish whose subcategory is neither found nor created goes directly under its category.
    const subcategoryId = sub?.id ?? null;
    // The dishes that count as duplicates if they share the name. Within a category, a dish
    // without a subcategory matches all subcategories, and a row without one matches all dishes.
    // So "Tiramisù" directly under "Dolci" blocks the same name in one of its subcategories, while
    // two different subcategories may each have one.
    const neighbours = dishes(venue).where(
      (dish) =>
        dish.categoryId === categoryId &&
        (!sub || !dish.subcategoryId || dish.subcategoryId === subcategoryId),
    );
    if (kind !== 'dish' || !choices.importDishes || !row.nome || neighbours.some(isCalled(row.nome)))
      continue;
    const dish = addDish(venue, {
      name: row.nome,
      categoryId,
      subcategoryId,
      price: importedPrice(row.prezzo),
      description: row.descrizione,
      ingredients: row.ingredienti,
      allergens: row.allergeni,
      rawMaterialsInfo: row.materie_prime,
      foodBadge: BADGES[row.stato.toLowerCase()] ?? null,
      featured: isYesWord(row.in_evidenza),
      nameTranslations,
      descriptionTranslations: translated(row, 'descrizione'),
    });
    result.dishesCreated += 1;
    // Empty texts and a price of 0 count as missing. A price such as "5,00 / 22,00" is imported as
    // 0, so its dish ends up in the list with missingPrice set.
    const gaps = {
      missingDescription: !dish.description,
      missingIngredients: !dish.ingredients,
      missingAllergens: !dish.allergens,
      missingPrice: !dish.price,
    };
    if (Object.values(gaps).includes(true))
      result.dishesNeedingEnrichment.push({ id: dish.id, name: dish.name, categoryName, ...gaps });
  }
  return result;
}

/**
 * The keys of the result must match the field names in "enriched", because the propose endpoint
 * picks the value by field. Allergens are looked for in the name and themes too, not just in the
 * ingredients.
 */
function estimate({ name, themes, ingredients, price }: KnownDish) {
  const allergens = allergensIn(`${name} ${themes} ${ingredients}`);
  return { description: `${name} con ${ingredients}.`, ingredients, allergens, price };
}

/**
 * Refuses an empty result before storing anything, so that no empty document is kept.
 */
function keepAnalysis(platform: Platform, venue: Venue, rows: MenuCsvRow[]) {
  if (rows.length === 0)
    refuse(422, 'Non ho trovato piatti nel file: servono almeno i nomi, con i loro prezzi.');
  // The number is one more than the count of documents: with two in the venue, the next is "Menu
  // importato 3.csv".
  const name = `Menu importato ${csvDocuments(venue).all().length + 1}.csv`;
  const { id, content } = addCsvDocument(platform, venue, { name, content: serializeMenuCsv(rows) });
  return { csvDocumentId: id, csvDocumentName: name, csvContent: content, rebuiltWithAi: true };
}

export function menuImportRoutes(server: Server): void {
  const PATH = '/api/menu-migration';
  const mayEdit = staff('MENU_DISHES');
  const enriched = oneOf('description', 'ingredients', 'allergens', 'price');

  server.post(`${PATH}/analyze-images`, mayEdit, async ({ platform, venue, form }) =>
    keepAnalysis(
      platform,
      venue,
      await readPages(form.getAll('files').filter((part) => part instanceof File)),
    ),
  );
  server.post(`${PATH}/upload-spreadsheet`, mayEdit, async ({ platform, venue, form }) => {
    const file = form.get('file');
    // A missing file gives no rows, and so gets the same refusal as a file without dishes.
    return keepAnalysis(platform, venue, file instanceof File ? await readSpreadsheet(file) : []);
  });
  server.post(`${PATH}/import`, mayEdit, ({ venue, body }) => {
    const { csvDocumentId, ...choices } = readAll(body, {
      csvDocumentId: integer,
      importCategories: flag,
      importSubcategories: flag,
      importDishes: flag,
    });
    // The stored document is read even if the client sends an edited text. That text replaces the
    // content for this import, but isn't saved in the document.
    const { content } = csvDocuments(venue).get(csvDocumentId);
    return importRows(
      venue,
      parseMenuCsv(read(body, { editedCsvContent: text }).editedCsvContent ?? content),
      choices,
    );
  });
  server.post(`${PATH}/enrich-dishes/propose`, mayEdit, ({ body }) => {
    const asked = readAll(body, { field: enriched, dishes: listOf(json) });
    // Returns each dish as the client sent it, plus the value. Dishes that aren't recognised, or
    // have no value for the field, are left out, so there may be fewer proposals than dishes asked
    // for.
    const proposals = asked.dishes.flatMap((dish) => {
      const known = dishCalled(String(dish.dishName));
      const value = known && estimate(known)[asked.field];
      return value ? { ...dish, value } : [];
    });
    return { proposals };
  });
  server.post(`${PATH}/enrich-dishes/apply`, mayEdit, ({ venue, body }) => {
    const { field, values } = readAll(body, { field: enriched, values: listOf(json) });
    const appliedDishIds: number[] = [];
    const failed: object[] = [];
    // Each value is handled separately: a dish that is gone or an unusable value is noted in
    // "failed", and the loop goes on with the rest.
    for (const { dishId, value } of values) {
      const dish = dishes(venue).find(({ id }) => id === dishId);
      // An unreadable price, a price of 0 and a blank text are all falsy here, so they are
      // reported as invalid and the dish keeps what it had.
      const tidy = field === 'price' ? readPrice(String(value)) : String(value).trim();
      if (dish && tidy) appliedDishIds.push(changeDish(venue, dish.id, { [field]: tidy }).id);
      else
        failed.push({
          dishId,
          reason: dish ? 'Il valore non è valido.' : 'Il piatto non è più nel listino.',
        });
    }
    return { appliedDishIds, failed };
  });
}
