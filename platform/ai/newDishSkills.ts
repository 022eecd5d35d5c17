/*
 * Adds one dish that the member describes, or several from the repertoire. A described dish is
 * split into name, category and price, and a missing price is asked for before anything is added.
 * For a set, the theme selects the dishes, the count limits them and an average price shifts them
 * together. Both ways leave out dishes that the venue already has.
 */
import { categories, dishes } from '../menu/catalogue';
import { addDish } from '../menu/dishes';
import type { Venue } from '../kit/store';
import { chooseCategory, MAY_ADD_CATEGORIES, newCategory } from './categorySkills';
import { asTitle, COUNT, isSameName, namedBy, price, PRICE, readCount, readPrice } from './italian';
import { dishCalled, dishesFor, type KnownDish } from './repertoire';
import { ADD, phrase, type Desk, type Skill, type Step, type Work } from './skill';

/** Adds dishes that the member names, and dishes that the assistant proposes. */

export const MAY_EDIT_DISHES = ['modificare i piatti', 'MENU_DISHES'] as const;

/**
 * Compares word stems across the whole venue, so "Pizze margherite" counts as "Pizza Margherita",
 * whatever its category.
 */
export const isOnMenu = (venue: Venue, { name }: { name: string }) =>
  dishes(venue).find((dish) => isSameName(dish.name, name)) !== undefined;

/** Adds a dish from the repertoire, at its usual price unless another one is given. */
export const addKnownDish = (desk: Desk, categoryId: number, dish: KnownDish, cost = dish.price): Work => ({
  label: `Aggiungo «${dish.name}»`,
  says: `\n• ${dish.name}, ${price(cost)}`,
  run: () =>
    void addDish(desk.venue, { name: dish.name, ingredients: dish.ingredients, price: cost, categoryId }),
});

// ── Adding ──────────────────────────────────────────────────────────────────────────────────────────

const IN = '(?:nella|alla|per la|in|nelle|alle|nei|ai|negli|agli|nel|al|tra i|tra le|tra gli)';

/** Splits "il tiramisù nei Dolci a 6 €" into name, category and price. An unknown category is part of the name. */
export function readNewDish(venue: Venue, said: string) {
  // A price after "a" or "da" is tried first. In "il tiramisù nei Dolci a 6 €" it takes " a 6 €"
  // and leaves "il tiramisù nei Dolci" to be split.
  const cost =
    new RegExp(`,? (?:a|al prezzo di|da|prezzo) (${PRICE})(?= |$)`, 'i').exec(said) ??
    // Ignore "prezzo medio 12 €" and "sotto i 6 €", which aren't the price of a dish, and the size of a beer (0,33).
    new RegExp(`(?<!medio|sotto|sotto i),? (${PRICE}(?<=€|euro)|[1-9]\\d*,\\d\\d?(?= ${IN} |$))`, 'i').exec(
      said,
    );
  const rest = cost ? said.replace(cost[0], '') : said;
  const [, before = '', noun, place = ''] =
    new RegExp(`^(.+) ${IN} (categoria )?(.+)$`, 'i').exec(rest) ?? [];
  // The split is at the last preposition, so "pasta al forno nei Primi" gives "pasta al forno" and
  // "Primi". In "pasta al forno" alone, "forno" matches no category and the name stays whole. The
  // word "categoria" makes it a place even if no such category exists.
  const isPlace = noun !== undefined || namedBy(place, categories(venue).all()).length === 1;
  return {
    name: isPlace ? before : rest,
    category: isPlace ? place : undefined,
    cost: cost?.[1] === undefined ? undefined : readPrice(cost[1]),
  };
}

/**
 * Asks again until the reply contains a number. The usual price is only offered as an option.
 */
export function askPrice(desk: Desk, usual?: number): number {
  const reply = desk.ask('A che prezzo?', usual === undefined ? [] : [price(usual)]);
  return readPrice(reply) ?? askPrice(desk, usual);
}

function* addNamedDish(desk: Desk, said: string, surelyDish: boolean): Iterable<Step> {
  desk.allow(...MAY_EDIT_DISHES);
  const { name: spoken, category, cost } = readNewDish(desk.venue, said);
  const name = asTitle(spoken);
  const known = dishCalled(name);
  // The pattern behind this accepts any words after the verb, so "un tavolo" arrives here too.
  // Without a noun, a known name, a category or a price, nothing suggests a dish.
  if (!surelyDish && !known && category === undefined && cost === undefined) {
    yield `Questo non lo so fare, a meno che «${name}» non sia un piatto: in quel caso dimmi anche il prezzo.`;
    return;
  }
  // Checks the repertoire's name as well as the spoken one, since the two may differ.
  const twin = [{ name }, known].find((dish) => dish && isOnMenu(desk.venue, dish));
  if (twin) {
    yield `«${twin.name}» è già nel listino.`;
    return;
  }
  const place = chooseCategory(desk, category ?? '', 'In quale categoria?');
  const euros = cost ?? askPrice(desk, known?.price);
  yield {
    label: `Aggiungo «${name}»`,
    run: () => void addDish(desk.venue, { name, price: euros, categoryId: place.id }),
  };
  yield `Ho aggiunto «${name}» in «${place.name}» a ${price(euros)}. Gli allergeni sono da dichiarare.`;
}

/** Adds dishes that the venue doesn't have yet: "5 primi piatti tipici". */
function* addTypicalDishes(
  desk: Desk,
  count: number,
  theme: string,
  place = '',
  average = '',
): Iterable<Step> {
  desk.allow(...MAY_EDIT_DISHES);
  const { venue, told } = desk;
  const wanted = [`${theme} ${place}`, theme].map(dishesFor).find((found) => found.length > 0);
  if (!wanted) {
    yield `Non conosco piatti per «${place || theme}». Dimmi tu i nomi e i prezzi, o un tipo come «primi di pesce».`;
    return;
  }
  // Dishes that were already added for this request count, too.
  const isDone = (dish: KnownDish) => told.includes(`• ${dish.name}`);
  // Dishes already added for this request come first, so that they use up the count: with 5 wanted
  // and 2 done, only 3 more are picked.
  const chosen = [
    ...wanted.filter(isDone),
    ...wanted.filter((dish) => !isDone(dish) && !isOnMenu(venue, dish)),
  ];
  const picked = chosen.slice(0, count);
  if (picked.length === 0) {
    yield 'I piatti di questo tipo che conosco sono già tutti nel listino.';
    return;
  }

  const course = asTitle(place || (picked[0]?.themes.split(' ', 1)[0] ?? ''));
  const isKnown = namedBy(course, categories(venue).all()).length > 0;
  if (!place && !isKnown) {
    desk.allow(...MAY_ADD_CATEGORIES);
    yield newCategory(desk, course);
  }
  const category = chooseCategory(desk, course, 'In quale categoria?');
  // The average includes dishes already added, so the shift stays the same when the request is
  // continued. Dishes at 8, 10 and 12 with an average of 13 shift by 3, to 11, 13 and 15.
  const usual = picked.reduce((sum, dish) => sum + dish.price, 0) / picked.length;
  const dearer = (readPrice(average) ?? usual) - usual;
  if (!picked.some(isDone)) yield `In «${category.name}»:`;
  for (const dish of picked.filter((candidate) => !isOnMenu(venue, candidate))) {
    // Rounds to half euros and never goes below 0.50, so the real average can differ a little: 7
    // and 8.50 with an average of 10 become 9.50 and 11.
    const cost = Math.max(0.5, Math.round((dish.price + dearer) * 2) / 2);
    yield addKnownDish(desk, category.id, dish, average ? cost : dish.price);
  }
  if (picked.length < count) yield '\nAltri di questo tipo non ne conosco.';
  yield '\n\nControlla i prezzi e dichiara gli allergeni.';
}

/**
 * `COUNT` starts at "due", so "un tiramisù" doesn't match the first pattern and is read as a named
 * dish.
 */
export const newDishSkills: Skill[] = [
  {
    words: phrase(
      `${ADD} (?<count>${COUNT}) (?<theme>.+?)(?: ${IN}(?: categoria)? (?<place>[^,]+))?(?:,? (?:con |a )?(?:un )?prezzo medio(?: di)? (?<average>${PRICE}))?`,
    ),
    answer: (desk, { count, theme = '', place, average }) =>
      addTypicalDishes(desk, readCount(count) ?? 1, theme, place, average),
  },
  {
    words: phrase(
      `${ADD} (?:(?<noun>(?:il |un |la |una )?(?:nuov[oa] )?(?:piatto|voce|pizza)) )?(?<said>.+)`,
    ),
    answer: (desk, { noun, said = '' }) => addNamedDish(desk, said, noun !== undefined),
  },
];
