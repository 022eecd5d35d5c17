import { byDisplayOrder } from '../../src/menu/categories/categoriesModel';
import { COUNT, isSameName, namedBy, quoted, readCount, readPrice, splitNames, tidy } from '../ai/italian';
import { dishCalled, dishesFor } from '../ai/repertoire';
import { filledText, integer, json, orNull, read, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { categories, dishes, reorder, subCategories } from './catalogue';
import { addCategory, addSubCategory, changeSubCategory } from './categories';

/** The AI of the catalogue's dialogs: small rules that do what they understand, and say when they don't. */

const instructionsOf = (body: unknown) =>
  tidy(readAll(body, { instructions: filledText }).instructions.replaceAll('…', ''));
const namesIn = (said: string) =>
  splitNames(said.replace(/^.*:|^(?:crea|aggiungi)(?: l[ae] \w*categori[ae])?/i, '').trim());
const theOne = <Row extends { name: string }>(words: string, rows: Row[]) =>
  namedBy(words, rows)[0] ?? refuse(422, `Non trovo «${words}».`);

function outcome(created: string[]) {
  const message =
    created.length > 0 ? `Ho creato ${quoted(created)}.` : 'Non c’era niente di nuovo da creare.';
  return { message, assistantMessage: message, created: created.length };
}

const createCategories = (venue: Venue, names: string[]) =>
  names.flatMap((name) =>
    categories(venue).find((one) => isSameName(one.name, name)) ? [] : addCategory(venue, { name }).name,
  );

/** Everything is understood before anything is changed. */
function modify(venue: Venue, level: typeof categories | typeof subCategories, instructions: string) {
  const table = (level as typeof categories)(venue);
  const steps = instructions.split(/(?:[.,;]| e) (?=rinomina|metti|sposta|aggiungi)/i).map((said) => {
    const [, old = '', name] = /^rinomina "?(.+?)"? in "?(.+?)"?$/i.exec(said) ?? [];
    const [, placed = '', end] = /^metti (.+) per (prim|ultim)[ao]$/i.exec(said) ?? [];
    const [, moved = '', parent] = /^sposta (.+) sotto (?:la categoria )?(.+)$/i.exec(said) ?? [];
    if (level === categories && /^aggiungi/i.test(said)) return () => createCategories(venue, namesIn(said));
    if (!name && !end && !(parent && level === subCategories))
      refuse(422, `Non ho capito «${said}». Prova con «rinomina … in …» o «metti … per ultima».`);
    const { id } = theOne(old || placed || moved, table.all());
    if (name) return () => table.change(id, { name });
    const categoryId = parent && theOne(parent, categories(venue).all()).id;
    if (categoryId) return () => changeSubCategory(venue, id, { categoryId });
    return () => {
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

function proposeDishes(venue: Venue, prompt: string) {
  const [, count, theme = '', ceiling = ''] =
    new RegExp(`^(?:(${COUNT}) )?(.+?)(?: sotto (.+))?$`, 'i').exec(tidy(prompt)) ?? [];
  const named = splitNames(theme).flatMap((name) => name.split(' ').map(dishCalled).find(Boolean) ?? []);
  const themed = dishesFor(theme);
  return (themed.length > 0 ? themed : named)
    .filter(
      ({ name, price }) =>
        price < (readPrice(ceiling) ?? Infinity) &&
        !dishes(venue).find((dish) => isSameName(dish.name, name)),
    )
    .slice(0, readCount(count) ?? 5);
}

/** "Prezzo 14" names the new price, "aumenta di 2 euro" and "riduci del 10%" a step from the present one. */
function askedPrice(said: string, present: number): number | undefined {
  const [, up, amount, percent] =
    /(?:(aument|alz)|riduc|abbass|diminu)\D*? (?:di|del) ([\d.,]+) ?(%)?/i.exec(said) ?? [];
  const step = readPrice(amount ?? '');
  if (step === undefined) return readPrice(/prezzo\D*[\d.,]+|[\d.,]+ ?(?:€|euro)/i.exec(said)?.[0] ?? '');
  const change = (percent ? (present * step) / 100 : step) * (up ? 1 : -1);
  return Math.max(0, Math.round((present + change) * 100) / 100);
}

function dishChanges(said: string, presentPrice: number) {
  const price = askedPrice(said, presentPrice);
  const texts = Object.entries({
    name: 'nome',
    description: 'descrizione',
    ingredients: 'ingredienti',
    allergens: 'allergeni',
  }).flatMap(([field, word]) => {
    const value = new RegExp(`${word}: ?([^;]+)`, 'i').exec(said)?.[1];
    return value ? [[field, value]] : [];
  });
  return {
    ...Object.fromEntries(texts),
    ...(price !== undefined && { price }),
    ...(/evidenza/i.test(said) && { featured: !/(togli|non)\b[^,;]*evidenza/i.test(said) }),
    ...(/disponibile|esaurit/i.test(said) && { available: !/non disponibile|esaurit/i.test(said) }),
  };
}

export function catalogueAiRoutes(server: Server): void {
  server.post('/api/categories/ai/generate', staff('MENU_CATEGORIES'), ({ venue, body }) => {
    const { exampleNames, approximateCount } = read(body, {
      exampleNames: orNull(text),
      approximateCount: orNull(integer),
    });
    const names = new Set([...splitNames(exampleNames ?? ''), ...namesIn(instructionsOf(body))]);
    return outcome(createCategories(venue, [...names].slice(0, approximateCount ?? undefined)));
  });
  server.post('/api/sub-categories/ai/generate', staff('MENU_SUBCATEGORIES'), ({ venue, body }) => {
    const { focusCategoryId } = read(body, { focusCategoryId: orNull(integer) });
    const wanted = instructionsOf(body)
      .split('. ')
      .flatMap((said) => {
        const parent = /sotto (.+?):/i.exec(said)?.[1];
        const categoryId =
          focusCategoryId ??
          (parent
            ? theOne(parent, categories(venue).all()).id
            : refuse(422, 'Dimmi sotto quale categoria, ad esempio «Sotto Pizze: Rosse, Bianche».'));
        return namesIn(said).map((name) => ({ name, categoryId }));
      });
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
    const { prompt, ...place } = readAll(body, {
      prompt: filledText,
      categoryId: integer,
      subcategoryId: orNull(integer),
    });
    return {
      dishes: proposeDishes(venue, prompt).map(({ name, price, ingredients }) => ({
        ...place,
        name,
        price,
        ingredients,
        description: `Con ${ingredients}.`,
      })),
    };
  });
  server.post('/api/dishes/ai-suggest-modify-full', staff('MENU_DISHES'), ({ body }) => {
    const { instruction, draft } = readAll(body, { instruction: filledText, draft: json });
    const changes = dishChanges(instruction, Number(draft.price) || 0);
    if (Object.keys(changes).length === 0)
      refuse(422, 'Non ho capito. Prova con «prezzo 12», «in evidenza» o «descrizione: …».');
    return { ...draft, ...changes };
  });
}
