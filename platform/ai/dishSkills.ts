/*
 * Answers requests about dishes that are already on the menu: it lists them, tells or changes a
 * price, and marks them as sold out or available. Patterns pick the wanted words out of the
 * sentence, and chooseDish turns a name into one stored dish. Skills that change something check
 * the permission first, then yield the change as a step, then the sentence that reports it. That
 * sentence is reached only after the step has run.
 */
import { pluralize } from '../../src/core/text/values';
import { byDisplayOrder } from '../../src/menu/categories/categoriesModel';
import { isAllergenUndeclared, type Dish } from '../../src/menu/dishes/dishesModel';
import { categories, dishes } from '../menu/catalogue';
import { changeDish } from '../menu/dishes';
import type { Stored, Venue } from '../kit/store';
import { asTitle, price, PRICE, quoted, readPrice, stemsOf } from './italian';
import { askPrice, MAY_EDIT_DISHES } from './newDishSkills';
import { SHOW, phrase, type Desk, type Skill, type Step } from './skill';
import { NOT_UNDERSTOOD } from './talkSkills';

/** Lists dishes, and changes their price and availability. */

const chooseDish = (desk: Desk, name: string) =>
  desk.choose(asTitle(name), dishes(desk.venue).all(), 'Quale piatto?');

// ── Showing ─────────────────────────────────────────────────────────────────────────────────────────

interface Filter {
  /**
   * Tested against the member's words, whereas test below is applied to dishes.
   */
  words: RegExp;
  test: (dish: Stored<Dish>) => boolean;
  /** The singular and the plural for such dishes. */
  names: [one: string, many: string];
}
/**
 * The fallback if no filter fits. It stays out of the list below, where its pattern would match
 * any sentence.
 */
const EVERY: Filter = { words: /^/, test: () => true, names: ['piatto', 'piatti'] };
/**
 * The first match wins and filters aren't combined: a request for sold-out dishes without a photo
 * lists all sold-out ones.
 */
const FILTERS: Filter[] = [
  {
    words: /esaurit|finit/i,
    test: ({ available }) => !available,
    names: ['piatto esaurito', 'piatti esauriti'],
  },
  {
    words: /foto|immagin/i,
    test: ({ imageUrl }) => !imageUrl,
    names: ['piatto senza foto', 'piatti senza foto'],
  },
  {
    words: /allergen/i,
    test: isAllergenUndeclared,
    names: ['piatto senza allergeni dichiarati', 'piatti senza allergeni dichiarati'],
  },
];

/**
 * A category counts as mentioned only if every stem of its name occurs in the sentence, so one
 * word of a longer name isn't enough.
 */
function categoriesIn(said: string, venue: Venue) {
  const mentioned = stemsOf(said);
  return categories(venue).where(({ name }) => stemsOf(name).every((stem) => mentioned.includes(stem)));
}

/**
 * Writes one list for all filters. The words decide twice: which dishes qualify, and which
 * categories are searched.
 */
function* listDishes({ venue }: Desk, said: string): Iterable<Step> {
  const { test, names } = FILTERS.find((filter) => filter.words.test(said)) ?? EVERY;
  const named = categoriesIn(said, venue);
  // Without a named category, all are searched, including those switched off. Categories without a
  // matching dish drop out, so no heading stands alone.
  const sections = (named.length > 0 ? named : categories(venue).all())
    .toSorted(byDisplayOrder)
    .map(({ id, name }) => ({
      name,
      rows: dishes(venue)
        .where((dish) => dish.categoryId === id && test(dish))
        .toSorted(byDisplayOrder),
    }))
    .filter(({ rows }) => rows.length > 0);

  const count = sections.reduce((sum, { rows }) => sum + rows.length, 0);
  const where = named.length > 0 ? ` in ${quoted(named.map(({ name }) => name))}` : '';
  // The filter supplies both forms of the noun: no hits among sold-out dishes gives "Nessun piatto
  // esaurito."
  yield count === 0 ? `Nessun ${names[0]}${where}.` : `${pluralize(count, ...names)}${where}:`;
  for (const { name, rows } of sections) {
    // With exactly one category named, the first line already mentions it, so a heading would
    // repeat it.
    if (named.length !== 1) yield `\n\n${name}`;
    for (const dish of rows)
      yield `\n• ${dish.name}, ${price(dish.price)}${dish.available ? '' : ', esaurito'}`;
  }
}

// ── Changing ────────────────────────────────────────────────────────────────────────────────────────

const setAvailable = (available: boolean): Skill['answer'] =>
  function* (desk, { dish = '' }) {
    // Both directions share this code and differ only in the flag, which the outer function fixes
    // when the skills are built.
    desk.allow(...MAY_EDIT_DISHES);
    const { id, name } = chooseDish(desk, dish);
    yield { label: `Aggiorno «${name}»`, run: () => void changeDish(desk.venue, id, { available }) };
    yield available
      ? `«${name}» si può ordinare di nuovo.`
      : `«${name}» ora è esaurito: nessuno può più ordinarlo.`;
  };

/**
 * The last letter covers gender and number: finito, finita, finiti, finite.
 */
const GONE = '(?:finit|esaurit|terminat)[oaie]';

export const dishSkills: Skill[] = [
  {
    words: phrase(`${SHOW} (?<said>.*(?:piatt[oi]|voc[ei]|listino|men[uù]).*)`),
    // Needs no permission check, since listing changes nothing.
    answer: (desk, { said = '' }) => listDishes(desk, said),
  },
  ...[
    `(?:segna|metti|dai)(?:re)?(?: come)? ${GONE} (?<dish>.+)`,
    `(?:segna|metti|dai)(?:re)? (?<dish>.+?) (?:come )?${GONE}`,
    `(?:è|sono|abbiamo) ${GONE} (?<dish>.+)`,
    `(?<dish>.+?) (?:è|sono) ${GONE}`,
    "non (?:c'è|ci sono|abbiamo|ho) più (?<dish>.+)",
  ].map((pattern) => ({ words: phrase(pattern), answer: setAvailable(false) })),
  ...[
    '(?<dish>.+?) (?:è|sono)(?: di nuovo| ancora)? disponibil[ei]',
    '(?:segna|metti)(?:re)? (?:di nuovo )?(?:disponibil[ei] )(?<dish>.+)',
    '(?:è|sono) (?:tornat|arrivat)[oaie] (?<dish>.+)',
  ].map((pattern) => ({ words: phrase(pattern), answer: setAvailable(true) })),
  {
    words: phrase('quanto (?:costa|costano|viene|vengono) (?<dish>.+)'),
    *answer(desk, { dish = '' }) {
      const { name, price: euros } = chooseDish(desk, dish);
      yield `«${name}» costa ${price(euros)}.`;
    },
  },
  {
    words: phrase(
      `(?:(?:porta|cambia|imposta|aggiorna|alza|abbassa)(?:re)?|mett(?:i|ere)) (?:il prezzo (?:di |del |dello |della |dei |degli |delle |dell'))?(?<dish>.+?)(?: (?:a|da \\S+ a) (?<cost>${PRICE}))?`,
    ),
    *answer(desk, { dish = '', cost }) {
      desk.allow(...MAY_EDIT_DISHES);
      const { id, name, price: before } = chooseDish(desk, dish);
      // The price is optional in the sentence. If none can be read, the member is asked; a price
      // of 0 counts as given, because only null or undefined leads to the question.
      const after = readPrice(cost ?? '') ?? askPrice(desk);
      // An unchanged price yields no step, so nothing is written and no action is logged.
      if (after === before) {
        yield `«${name}» costa già ${price(after)}.`;
        return;
      }
      yield {
        label: `Cambio il prezzo di «${name}»`,
        run: () => void changeDish(desk.venue, id, { price: after }),
      };
      // Uses the old price noted before the change, since this sentence comes after it.
      yield `«${name}» passa da ${price(before)} a ${price(after)}.`;
    },
  },
  {
    words: phrase(`${SHOW} (?<said>.+)`),
    // The pattern accepts anything after the verb, so it answers only if a category is mentioned,
    // as in a request to show the "Primi". Otherwise the single reply says that the request wasn't
    // understood.
    answer: (desk, { said = '' }) =>
      categoriesIn(said, desk.venue).length > 0 ? listDishes(desk, said) : [NOT_UNDERSTOOD],
  },
];
