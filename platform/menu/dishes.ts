/*
 * Stores a venue's dishes and serves them to staff. addDish and changeDish work alike: they merge
 * the request into a complete dish, check its section and work out its allergens from that, and
 * let these results override the request's own values. listedDishes and availableDishes narrow the
 * stored dishes down to what the menu shows and what can be ordered now. The endpoints check the
 * fields one by one and leave the rules that span several fields to these functions.
 */
import { allergenSynonyms } from '../../src/menu/allergens/allergenSynonyms';
import { EU_ALLERGEN_CODES, euAllergens, type EuAllergenCode } from '../../src/menu/allergens/allergens';
import { byDisplayOrder, nextDisplayOrder } from '../../src/menu/categories/categoriesModel';
import { isAllergenUndeclared, type Dish } from '../../src/menu/dishes/dishesModel';
import { VAT_CLASSES } from '../../src/menu/dishes/vatRates';
import { categories, dishes, modifierLinks, reorder, subCategories } from './catalogue';
import {
  atLeast,
  decimal,
  filledText,
  flag,
  integer,
  listOf,
  mapOf,
  oneOf,
  orNull,
  read,
  readAll,
  text,
} from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { logFiscalChange } from '../venue/actionLog';
import { staff } from '../venue/staff';

type DishFields = Partial<Omit<Dish, 'id'>>;

/**
 * The omitted fields have no sensible default: the caller gives three of them, and addDish works
 * out `displayOrder`. A null `vatRate` makes the notice in dishVat.ts count the dish as one
 * without a rate.
 */
const NEW_DISH: Omit<Dish, 'id' | 'name' | 'price' | 'categoryId' | 'displayOrder'> = {
  subcategoryId: null,
  description: '',
  ingredients: '',
  allergens: '',
  allergenCodes: null,
  allergensDeclared: false,
  rawMaterialsInfo: '',
  imageUrl: null,
  available: true,
  active: true,
  maxPerTable: null,
  ayceMaxPerTable: null,
  featured: false,
  showPriceOnMenu: true,
  showRawMaterialsOnMenu: true,
  showAllergensOnMenu: false,
  foodBadge: null,
  vatRate: null,
  vatClass: null,
  kioskAvailable: false,
  takeawayAvailable: false,
  beachAvailable: false,
  nameTranslations: {},
  descriptionTranslations: {},
  ingredientsTranslations: {},
  allergensTranslations: {},
  rawMaterialsInfoTranslations: {},
};

export function addDish(
  venue: Venue,
  fields: DishFields & Pick<Dish, 'name' | 'price' | 'categoryId'>,
): Stored<Dish> {
  const listed = dishes(venue).where(({ categoryId }) => categoryId === fields.categoryId);
  // The order is worked out within the category, and a `displayOrder` from the caller replaces it.
  const dish = { ...NEW_DISH, displayOrder: nextDisplayOrder(listed), ...fields };
  // Both checks run before `add` is called, so a refused dish is never stored.
  return dishes(venue).add({ ...dish, ...knownSection(venue, dish), ...declarationOf(dish) });
}

export function changeDish(venue: Venue, id: number, fields: DishFields): Stored<Dish> {
  const before = dishes(venue).get(id);
  // A dish that moves to another category leaves its subcategory, unless the request names a new one.
  const moves = fields.categoryId !== undefined && fields.categoryId !== before.categoryId;
  // The order of the spreads matters. Moving a dish from category 1, subcategory 5, to category 2
  // clears the 5, which knownSection would otherwise refuse. If the request also names subcategory
  // 8, that replaces the null and is checked against category 2.
  const dish = { ...before, ...(moves && { subcategoryId: null }), ...fields };
  // The allergens are worked out again on each change, even of the price alone, so the guess for
  // an undeclared dish keeps up with its note.
  return dishes(venue).change(id, { ...fields, ...knownSection(venue, dish), ...declarationOf(dish) });
}

export function removeDish(venue: Venue, id: number): void {
  dishes(venue).remove(id);
  // modifiersByDish goes by the links without looking up the dishes, so a link left behind would
  // still be reported.
  modifierLinks(venue).removeWhere(({ dishId }) => dishId === id);
}

/** Returns the dishes that are switched on, in categories and subcategories that are switched on, too. */
export function listedDishes(venue: Venue): Stored<Dish>[] {
  const isOn = ({ active }: { active: boolean }) => active;
  const shown = new Set(
    categories(venue)
      .where(isOn)
      .map(({ id }) => id),
  );
  const shownBelow = new Set(
    subCategories(venue)
      .where(isOn)
      .map(({ id }) => id),
  );
  // Sold-out dishes stay in this list, and only availableDishes drops them. A dish without a
  // subcategory depends on its category alone.
  return dishes(venue)
    .where(
      ({ active, categoryId, subcategoryId }) =>
        active && shown.has(categoryId) && (subcategoryId === null || shownBelow.has(subcategoryId)),
    )
    .toSorted(byDisplayOrder);
}

export const availableDishes = (venue: Venue) => listedDishes(venue).filter(({ available }) => available);

type Place = Pick<Dish, 'categoryId' | 'subcategoryId'>;

function knownSection(venue: Venue, { categoryId, subcategoryId }: Place): Place {
  categories(venue).get(categoryId);
  // A null subcategory is fine. Any other must belong to the dish's own category, or the two would
  // contradict each other.
  if (subcategoryId !== null && subCategories(venue).get(subcategoryId).categoryId !== categoryId)
    refuse(400, "Questa sottocategoria è di un'altra categoria.");
  return { categoryId, subcategoryId };
}

type Declaration = Pick<Dish, 'allergenCodes' | 'allergensDeclared'>;

/** Returns the allergens to store: the declared ones (`[]` for none), or else those that the note mentions. */
function declarationOf(dish: Declaration & Pick<Dish, 'allergens'>): Declaration {
  // A guess is stored with the flag off, so that it can't pass for a declaration.
  if (isAllergenUndeclared(dish))
    return { allergensDeclared: false, allergenCodes: allergensMentionedIn(dish.allergens) };
  // Only null is refused here. An empty list is truthy in JavaScript, so "contains none" gets
  // through.
  if (!dish.allergenCodes) refuse(400, 'Indica quali allergeni contiene il piatto, o che non ne contiene.');
  return { allergensDeclared: true, allergenCodes: dish.allergenCodes };
}

/** Guesses the allergens, to help with the declaration. Gives up if the note also says what is absent. */
function allergensMentionedIn(note: string): EuAllergenCode[] | null {
  // Leaves single spaces between the words and one at each end, so that a search for " name "
  // finds whole words only. "Latte, UOVA." becomes " latte uova ".
  const words = ` ${note.toLowerCase().replace(/<[^>]*>|[^a-zà-ù]+/g, ' ')} `.replace(/ +/g, ' ');
  // In "uova, senza latte" it isn't clear which names the "senza" covers, so nothing is guessed.
  if (/ (senza|no|non|né) /.test(words)) return null;
  const mentioned = euAllergens.filter(({ code }) =>
    allergenSynonyms[code].some((name) => words.includes(` ${name} `)),
  );
  // Null means that nothing was recognised. An empty list would say that the dish contains no
  // allergens.
  return mentioned.length > 0 ? mentioned.map(({ code }) => code) : null;
}

// ── Endpoints ───────────────────────────────────────────────────────────────────────────────────────

const limit = orNull(atLeast(0, integer));

/**
 * Accepts text such as "10", "5.5" or "N4", but neither "10%" nor the number 10. dishVat.ts
 * compares rates as text.
 */
const vatRate = (value: unknown) =>
  typeof value === 'string' && /^(\d+(\.\d+)?|N\d)$/.test(value)
    ? value
    : refuse(400, 'Scegli una delle aliquote IVA.');

const required = { name: filledText, price: atLeast(0, decimal), categoryId: integer };

/**
 * `active` is missing on purpose from a caller's point of view: sending it here has no effect,
 * since it has an endpoint of its own.
 */
const dishFields = {
  ...required,
  subcategoryId: orNull(integer),
  description: text,
  ingredients: text,
  allergens: text,
  allergenCodes: orNull(listOf(oneOf(...EU_ALLERGEN_CODES))),
  allergensDeclared: flag,
  rawMaterialsInfo: text,
  imageUrl: orNull(text),
  available: flag,
  displayOrder: integer,
  maxPerTable: limit,
  ayceMaxPerTable: limit,
  featured: flag,
  showPriceOnMenu: flag,
  showRawMaterialsOnMenu: flag,
  showAllergensOnMenu: flag,
  foodBadge: orNull(oneOf('FRESCO', 'CONGELATO', 'DASCALDARE', 'DACUCINARE')),
  vatRate: orNull(vatRate),
  vatClass: orNull(oneOf(...VAT_CLASSES.map(({ value }) => value))),
  kioskAvailable: flag,
  takeawayAvailable: flag,
  nameTranslations: mapOf(text),
  descriptionTranslations: mapOf(text),
  ingredientsTranslations: mapOf(text),
  allergensTranslations: mapOf(text),
  rawMaterialsInfoTranslations: mapOf(text),
};

/** Sorts the dishes by category, as in the menu, because some lists show them exactly as they arrive. */
const byCategory = (venue: Venue, listed: readonly Stored<Dish>[]) =>
  categories(venue)
    .all()
    .toSorted(byDisplayOrder)
    .flatMap(({ id }) => listed.filter(({ categoryId }) => categoryId === id));

export function dishRoutes(server: Server): void {
  const mayEdit = staff('MENU_DISHES');

  // Sorting comes first because byCategory keeps the order it receives within each category.
  server.get('/api/dishes', staff(), ({ venue }) =>
    byCategory(venue, dishes(venue).all().toSorted(byDisplayOrder)),
  );
  server.get('/api/dishes/available', staff(), ({ venue }) => byCategory(venue, availableDishes(venue)));

  server.post('/api/dishes', mayEdit, ({ venue, body }) =>
    addDish(venue, { ...read(body, dishFields), ...readAll(body, required) }),
  );

  /** The IDs may be only some of the category's dishes. */
  server.put('/api/dishes/reorder', mayEdit, ({ venue, body }) => {
    const { categoryId, orderedIds } = readAll(body, { categoryId: integer, orderedIds: listOf(integer) });
    const listed = dishes(venue).where((dish) => dish.categoryId === categoryId);
    reorder(dishes(venue), listed, orderedIds);
  });

  server.put('/api/dishes/:id', mayEdit, (request) => {
    const { venue, id, body } = request;
    // Must be read before the change, since the log needs the old rate beside the new one.
    const before = dishes(venue).get(id).vatRate;
    const dish = changeDish(venue, id, read(body, dishFields));
    logFiscalChange(request, 'Aliquota IVA modificata', before, dish.vatRate, dish.name);
    return dish;
  });
  server.patch('/api/dishes/:id/active', mayEdit, ({ venue, id, body }) => {
    // Skips changeDish, so switching a dish on or off doesn't check its section or allergens
    // again.
    dishes(venue).change(id, readAll(body, { active: flag }));
  });
  server.delete('/api/dishes/:id', mayEdit, ({ venue, id }) => removeDish(venue, id));
}
