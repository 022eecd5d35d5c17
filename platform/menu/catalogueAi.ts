/*
 * Turns Italian free text into new or changed categories and subcategories, and into proposals for
 * dishes. The routes normalise the text, and the helpers cut it up with regular expressions into
 * names, counts and prices, which are then looked up among the venue's records or in the
 * repertoire. The category and subcategory routes write to the venue's tables, whereas the dish
 * routes only return drafts for the dialog. Requests for categories that can't be interpreted end
 * in a 422 refusal that suggests a wording, and a dish request without a match returns an empty
 * list with a hint.
 */
import { byDisplayOrder } from '../../src/menu/categories/categoriesModel';
import {
  asTitle,
  COUNT,
  isSameName,
  namedBy,
  quoted,
  readCount,
  readPrice,
  splitNames,
  tidy,
} from '../ai/italian';
import { sectionsFor, UNKNOWN_VENUE } from '../ai/menuSkills';
import { isOnMenu, readNewDish } from '../ai/newDishSkills';
import { dishCalled, dishesFor, REPERTOIRE } from '../ai/repertoire';
import { filledText, integer, json, orNull, read, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { categories, reorder, subCategories } from './catalogue';
import { addCategory, addSubCategory, changeSubCategory } from './categories';

/** The AI of the catalogue's dialogs. It follows simple rules, and says so if it doesn't understand a request. */

const instructionsOf = (body: unknown) =>
  tidy(readAll(body, { instructions: filledText }).instructions.replaceAll('…', ''));
/**
 * Drops what comes before the names: everything up to the last colon, or else a leading verb with
 * its object. "Crea le sottocategorie Rosse, Bianche" leaves "Rosse, Bianche".
 */
const namesIn = (said: string) =>
  splitNames(said.replace(/^.*:|^(?:crea|aggiungi)(?: l[ae] \w*categori[ae])?/i, '').trim());
/**
 * Takes the first match, so callers get a record or the request is refused. Quotes are removed
 * because the message adds its own.
 */
const theOne = <Row extends { name: string }>(words: string, rows: Row[]) =>
  namedBy(words, rows)[0] ?? refuse(422, `Non trovo «${words.replaceAll('"', '')}».`);

/** Returns the requested categories. "Le categorie per una trattoria" names none, so the kind of venue decides. */
function categoriesIn(said: string, restaurantType: string): string[] {
  // A comma or colon shows that names follow, so "Per la trattoria: Primi, Secondi" is read as a
  // list and only a phrase without them as a kind of venue.
  if (!/^[^:,]*\bper (?:un|il|la|lo|l')[^:,]*$/i.test(said)) return namesIn(said);
  const usual = sectionsFor(`${said} ${restaurantType}`);
  return usual.length > 0 ? usual : refuse(422, UNKNOWN_VENUE);
}

/**
 * An empty list is a normal result here, for example when the requested names exist already.
 */
function outcome(created: string[]) {
  const message =
    created.length > 0 ? `Ho creato ${quoted(created)}.` : "Non c'era niente di nuovo da creare.";
  return { message, assistantMessage: message, created: created.length };
}

/**
 * Searches the table again for each name, so a name that occurs twice in one request is created
 * once. Names that exist already yield nothing, which leaves only the created ones for `outcome`.
 */
const createCategories = (venue: Venue, names: string[]) =>
  names.flatMap((name) =>
    categories(venue).find((one) => isSameName(one.name, name)) ? [] : addCategory(venue, { name }).name,
  );

/** Reads all instructions first, so that nothing changes if one of them isn't understood. */
function modify(venue: Venue, level: typeof categories | typeof subCategories, instructions: string) {
  // One row type serves both levels, because the steps on this table use only `id`, `name` and
  // `displayOrder`.
  const table = (level as typeof categories)(venue);
  // Splits only where a known verb follows, so that names may contain "e" or a comma. "Rinomina
  // Pane e olio in Pane, metti Dolci per ultima" gives two instructions, not three.
  const steps = instructions.split(/(?:[.,;]| e) (?=rinomina|metti|sposta|aggiungi)/i).map((said) => {
    // Each of the three patterns starts with a different verb, so at most one of `old`, `placed`
    // and `moved` is filled. The others stay empty, which `old || placed || moved` relies on.
    const [, old = '', name] = /^rinomina "?(.+?)"? in "?(.+?)"?$/i.exec(said) ?? [];
    const [, placed = '', end] = /^metti (.+) per (prim|ultim)[ao]$/i.exec(said) ?? [];
    const [, moved = '', parent] = /^sposta (.+) sotto (?:la categoria )?(.+)$/i.exec(said) ?? [];
    // Has to come before the check below, since an addition names no existing record. For
    // subcategories it falls through to the refusal.
    if (level === categories && /^aggiungi/i.test(said)) return () => createCategories(venue, namesIn(said));
    if (!name && !end && !(parent && level === subCategories))
      refuse(422, `Non ho capito «${said}». Prova con «rinomina … in …» o «metti … per ultima».`);
    // Records are looked up before the first step runs. In one request, a later instruction must
    // therefore still use the old name of a renamed record.
    const { id } = theOne(old || placed || moved, table.all());
    if (name) return () => table.change(id, { name });
    const categoryId = parent && theOne(parent, categories(venue).all()).id;
    // Uses `changeSubCategory` rather than `table.change`, so that the dishes move along with the
    // subcategory.
    if (categoryId) return () => changeSubCategory(venue, id, { categoryId });
    return () => {
      // Read when the step runs, not while parsing, so that it sees the order left by earlier
      // steps. With A, B, C, moving A and then B to the end gives B, C, A and then C, A, B.
      const others = table
        .where((one) => one.id !== id)
        .toSorted(byDisplayOrder)
        .map((one) => one.id);
      reorder(table, table.all(), end?.toLowerCase() === 'prim' ? [id, ...others] : [...others, id]);
    };
  });
  for (const step of steps) step();
  return { message: 'Modifiche applicate.' };
}

/** Matches descriptions such as "5 primi" and "piatti di pasta romana", as opposed to names of dishes. */
const KIND = new RegExp(`^${COUNT} |\\b(?:piatti|antipasti|primi|secondi|contorni|pizze|dolci)\\b`, 'i');

/** Returns dishes that the venue doesn't have yet, for a theme or a list of names. */
function newDishes(venue: Venue, theme: string) {
  const names = KIND.test(theme) ? [] : splitNames(theme);
  // Tries the words of each name one by one and takes the first that is a known dish. Names
  // without such a word are dropped.
  const named = names.flatMap((name) => name.split(' ').map(dishCalled).find(Boolean) ?? []);
  const themed = dishesFor(theme);
  // Matches for the whole theme take precedence over single names. The result can be empty even
  // for a theme that was understood, if the menu already has these dishes.
  return (themed.length > 0 ? themed : named).filter((known) => !isOnMenu(venue, known));
}

function proposeDishes(venue: Venue, prompt: string) {
  // "5 primi sotto 12 euro" gives the count "5", the theme "primi" and the ceiling "12 euro". The
  // groups are read by position, so `COUNT` must not contain a capturing group. A dish that costs
  // exactly the ceiling is left out.
  const [, count, theme = '', ceiling = ''] =
    new RegExp(`^(?:(${COUNT}) )?(.+?)(?: sotto (.+))?$`, 'i').exec(tidy(prompt)) ?? [];
  return newDishes(venue, theme)
    .filter(({ price }) => price < (readPrice(ceiling) ?? Infinity))
    .slice(0, readCount(count) ?? 5);
}

/** Reads dishes with their prices, to create exactly these: "Orata al sale a 23 €, rombo a 26 € nei Secondi". */
function pricedDishes(venue: Venue, prompt: string, chosenId: number | null | undefined) {
  const said = tidy(prompt).replace(/^(?:crea|aggiungi|genera) /i, '');
  // A comma separates dishes only before a space, which keeps "12,50" whole, and " e " only after
  // a price. "Pane e olio a 4 € e rombo a 26 €" thus becomes "Pane e olio a 4 €" and "rombo a 26
  // €".
  const parts = said
    .split(/[,;] (?:e )?(?!prezzo)|(?<=€|euro|,\d\d?) e /i)
    .map((part) => readNewDish(venue, part));
  // The last category mentioned also applies to the dishes that name none, so "nei Secondi" at the
  // end covers the whole list.
  const place = parts.findLast(({ category }) => category)?.category;
  return parts.flatMap(({ name: heard, category = place, cost: price }) => {
    const name = heard.replace(/^.*: /, '');
    // Parts without a price, kinds of dishes and dishes already on the menu are skipped. If
    // nothing remains, the route falls back on proposals from the repertoire.
    if (price === undefined || KIND.test(name) || isOnMenu(venue, { name })) return [];
    if (!chosenId && !category)
      refuse(422, `In quale categoria va «${name}»? Scrivi per esempio «nei Secondi».`);
    // The category chosen in the dialog wins over one named in the text.
    const categoryId = chosenId || theOne(category ?? '', categories(venue).all()).id;
    return { name: asTitle(name), price, ingredients: '', categoryId };
  });
}

const NO_DISHES = 'Non conosco altri piatti così. Prova con un tipo, come «5 primi di pesce», o con i nomi.';

/** Finds dishes for a free request. They go into the category that it names, or each into the one for its course. */
function placeDishes(venue: Venue, prompt: string) {
  const all = categories(venue).all();
  // Cuts off the average price, so that it doesn't end up in the theme or the category. It is read
  // from the untouched prompt further down.
  const said = tidy(prompt)
    .replace(/^(?:crea|aggiungi|genera) /i, '')
    .replace(/,? (?:con )?prezzo medio.*$/i, '');
  const [before = '', place] = said.split(/,? nella categoria /i);
  const category = place ? theOne(place.replace(/,.*$/, ''), all) : undefined;
  const [, count, theme = ''] = new RegExp(`^(?:(${COUNT}) )?(.*)$`, 'i').exec(before) ?? [];
  // Ignore words that match no dishes: of "piatti di pasta romana", only "pasta" remains.
  const style = /in stile ([^,]+)/i.exec(said)?.[1] ?? '';
  const telling = `${theme} ${style}`.split(/[ ,]+/).filter((word) => dishesFor(word).length > 0);
  const named = newDishes(venue, theme);
  const kind = telling.join(' ');
  // In the category Secondi, "in stile mare" means main courses with seafood.
  const wanted =
    dishesFor(`${kind} ${category?.name}`).length > 0 ? `${kind} ${category?.name}` : kind || category?.name;
  // Tries the whole theme first, then only the words that match dishes, combined with the category
  // if that finds something. The complete repertoire is used only if neither the theme nor the
  // category gives a word to search for.
  const known =
    named.length > 0
      ? named
      : wanted
        ? newDishes(venue, wanted)
        : // "5 piatti" can be any dishes. A request that isn't understood creates none.
          REPERTOIRE.filter((dish) => /piatt/i.test(theme) && !isOnMenu(venue, dish));
  const average = readPrice(/prezzo medio\D*[\d.,]+/i.exec(prompt)?.[0] ?? '');
  // Dividing by at least 1 makes the mean of an empty list 0 instead of NaN.
  const usual = known.reduce((sum, { price }) => sum + price, 0) / (known.length || 1);
  return known
    .flatMap((dish) => {
      // Without a named category, the first word of the dish's themes is looked up among the
      // category names. A dish that finds no home is dropped before the list is cut to the count,
      // so it doesn't use up a place.
      const home = category ?? namedBy(dish.themes.split(' ', 1)[0] ?? '', all)[0];
      // Shifts each price by the same amount, to keep the differences between dishes, and rounds
      // to half euros with a minimum of 1. With a usual mean of 12 and a requested average of 15,
      // a dish at 10.30 moves to 13.30 and becomes 13.50.
      const price = average ? Math.max(1, Math.round((dish.price + average - usual) * 2) / 2) : dish.price;
      return home ? { ...dish, price, categoryId: home.id } : [];
    })
    .slice(0, readCount(count) ?? 5);
}

/** Returns the new price. "Prezzo 14" states it, "aumenta di 2 euro" and "riduci del 10%" change the current one. */
function askedPrice(said: string, present: number): number | undefined {
  // `up` is filled only by the verbs for raising; the other verbs lower the price. From 12,
  // "riduci del 10%" gives a change of -1.2 and the price 10.80.
  const [, up, amount, percent] =
    /(?:(aument|alz)|riduc|abbass|diminu)\D*? (?:di|del) ([\d.,]+) ?(%)?/i.exec(said) ?? [];
  const step = readPrice(amount ?? '');
  if (step === undefined) return readPrice(/prezzo\D*[\d.,]+|[\d.,]+ ?(?:€|euro)/i.exec(said)?.[0] ?? '');
  const change = (percent ? (present * step) / 100 : step) * (up ? 1 : -1);
  // Rounds to cents and stops at 0, so taking 10 off a price of 7 gives 0.
  return Math.max(0, Math.round((present + change) * 100) / 100);
}

/**
 * Contains only the fields that the text mentions. The route spreads the result over the draft,
 * and takes an empty object as a request that it didn't understand.
 */
function dishChanges(said: string, presentPrice: number) {
  const price = askedPrice(said, presentPrice);
  const texts = Object.entries({
    name: 'nome',
    description: 'descrizione',
    ingredients: 'ingredienti',
    allergens: 'allergeni',
  }).flatMap(([field, word]) => {
    // A value ends at the next semicolon, so it may contain commas. "Descrizione: burro, salvia;
    // prezzo 12" sets the description "burro, salvia" and the price.
    const value = new RegExp(`${word}: ?([^;]+)`, 'i').exec(said)?.[1];
    return value ? [[field, value]] : [];
  });
  // Spreading `false` adds no key. The price is compared with undefined because 0 is a valid
  // price.
  return {
    ...Object.fromEntries(texts),
    ...(price !== undefined && { price }),
    ...(/evidenza/i.test(said) && { featured: !/(togli|non)\b[^,;]*evidenza/i.test(said) }),
    ...(/disponibile|esaurit/i.test(said) && { available: !/non disponibile|esaurit/i.test(said) }),
  };
}

export function catalogueAiRoutes(server: Server): void {
  server.post('/api/categories/ai/generate', staff('MENU_CATEGORIES'), ({ venue, body }) => {
    const { exampleNames, approximateCount, restaurantType } = read(body, {
      exampleNames: orNull(text),
      restaurantType: orNull(text),
      approximateCount: orNull(integer),
    });
    // The example names come first, so they survive the cut to the approximate count. The set
    // removes repeated names before they can use up places.
    const names = new Set([
      ...splitNames(exampleNames ?? ''),
      ...categoriesIn(instructionsOf(body), restaurantType ?? ''),
    ]);
    return outcome(createCategories(venue, [...names].slice(0, approximateCount ?? undefined)));
  });
  server.post('/api/sub-categories/ai/generate', staff('MENU_SUBCATEGORIES'), ({ venue, body }) => {
    const { focusCategoryId } = read(body, { focusCategoryId: orNull(integer) });
    const parentOf = (name: string | undefined) =>
      focusCategoryId ??
      (name
        ? theOne(name, categories(venue).all()).id
        : refuse(422, 'Dimmi sotto quale categoria, ad esempio «Sotto Pizze: Rosse, Bianche».'));
    // Each sentence has its own parent: "Sotto Pizze: Rosse, Bianche. Sotto Dolci: Torte" gives
    // two subcategories for Pizze and one for Dolci. The sentences are all read before the first
    // record is added, so a refusal leaves nothing half done.
    const wanted = instructionsOf(body)
      .replace(/^crea sottocategorie con questa struttura: /i, '')
      .split('. ')
      .flatMap((said) => {
        const [, list, place] = /^(?:crea )?(.+) nella categoria (.+)$/i.exec(said) ?? [];
        const parent = place ?? /^(?:sotto |per )?([^:]+):/i.exec(said)?.[1];
        const categoryId = parentOf(parent);
        return namesIn(list ?? said).map((name) => ({ name, categoryId }));
      });
    // The same name may exist under another category, so the parent is compared too.
    const isThere = (sub: (typeof wanted)[number]) =>
      subCategories(venue).find((one) => one.categoryId === sub.categoryId && isSameName(one.name, sub.name));
    return outcome(wanted.flatMap((sub) => (isThere(sub) ? [] : addSubCategory(venue, sub).name)));
  });
  server.post('/api/categories/ai/modify', staff('MENU_CATEGORIES'), ({ venue, body }) =>
    modify(venue, categories, instructionsOf(body)),
  );
  server.post('/api/sub-categories/ai/modify', staff('MENU_SUBCATEGORIES'), ({ venue, body }) =>
    modify(venue, subCategories, instructionsOf(body)),
  );

  server.post('/api/dishes/ai-suggest-create', staff('MENU_DISHES'), ({ venue, body }) => {
    const { prompt } = readAll(body, { prompt: filledText });
    const { categoryId, subcategoryId = null } = read(body, {
      categoryId: orNull(integer),
      subcategoryId: orNull(integer),
    });
    const priced = pricedDishes(venue, prompt, categoryId);
    // A function, so that the free search, which can refuse an unknown category, runs only if no
    // priced dishes were found.
    const usual = () =>
      categoryId
        ? proposeDishes(venue, prompt).map((dish) => ({ ...dish, categoryId }))
        : placeDishes(venue, prompt);
    const proposed = priced.length > 0 ? priced : usual();
    const dishes = proposed.map(({ name, price, ingredients, ...place }) => ({
      ...place,
      subcategoryId,
      name,
      price,
      ingredients,
      description: ingredients && `Con ${ingredients}.`,
    }));
    const found = dishes.length > 0 ? 'Controlla i prezzi e dichiara gli allergeni.' : NO_DISHES;
    return { dishes, assistantMessage: found };
  });
  server.post('/api/dishes/ai-suggest-modify-full', staff('MENU_DISHES'), ({ body }) => {
    const { instruction, draft } = readAll(body, { instruction: filledText, draft: json });
    // A draft without a usable price counts as 0, so "aumenta di 2 euro" then gives 2.
    const changes = dishChanges(instruction, Number(draft.price) || 0);
    if (Object.keys(changes).length === 0)
      refuse(422, 'Non ho capito. Prova con «prezzo 12», «in evidenza» o «descrizione: …».');
    // Nobody has declared the allergens of the new ingredients yet.
    const allergens = 'ingredients' in changes ? { allergenCodes: null, allergensDeclared: false } : {};
    return { ...draft, ...changes, ...allergens };
  });
}
