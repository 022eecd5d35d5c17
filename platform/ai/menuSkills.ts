/*
 * Turns a few words about a venue into menu sections, then creates just these categories or also
 * fills them with dishes from the repertoire. If the words lead to no sections, the reply asks the
 * member for categories instead. Filling yields one step at a time and relies on earlier steps
 * having run, since it looks up a category right after yielding its creation. A separate skill
 * puts all dishes of a category on an existing menu.
 */
import { pluralize } from '../../src/core/text/values';
import { categories, dishes } from '../menu/catalogue';
import { menus } from '../menu/menus';
import { chooseCategory, createCategories, MAY_ADD_CATEGORIES, newCategory } from './categorySkills';
import { addKnownDish, isOnMenu, MAY_EDIT_DISHES } from './newDishSkills';
import { isSameName, quoted } from './italian';
import { dishesFor } from './repertoire';
import { ADD, phrase, type Desk, type Skill, type Step } from './skill';

/** Creates a whole menu from a few words about the venue. */

/** The sections that each of these words adds to the menu. */
const BRINGS: [words: RegExp, sections: string][] = [
  [/\b(?:bar|caff)/i, 'Caffetteria Aperitivi Bibite'],
  [/colazion/i, 'Caffetteria Colazioni'],
  [/pranz|panin|pub|birreri/i, 'Panini Bibite'],
  [/pranz|cen[ae]/i, 'Primi Secondi Contorni Dolci'],
  [/aperitiv|cocktail/i, 'Aperitivi Antipasti'],
  [/pizz/i, 'Antipasti Pizze Dolci Bibite'],
  [/ristorant|trattori|osteri|agriturism/i, 'Antipasti Primi Secondi Contorni Dolci Bibite'],
];
/**
 * Sets the order of the result and also limits it: a section that is in `BRINGS` but not here
 * would never be created.
 */
const IN_ORDER =
  'Caffetteria Colazioni Aperitivi Antipasti Panini Pizze Primi Secondi Contorni Dolci Bibite'.split(' ');

/**
 * Tested before `BRINGS`, so "un ristorante giapponese" gives no sections although "ristorant"
 * alone would bring six.
 */
const FOREIGN = /sushi|giappon|cines|indian|messican|grec|thai|poke|kebab/i;

/**
 * Merges the sections of all patterns that match, without duplicates. "Un bar con pranzo" matches
 * three of them and gives Caffetteria, Aperitivi, Panini, Primi, Secondi, Contorni, Dolci, Bibite.
 * "Carne" or "pesce" replaces Secondi by "Secondi di carne" or "Secondi di pesce", or by both in
 * this order.
 */
export function sectionsFor(venue: string): string[] {
  if (FOREIGN.test(venue)) return [];
  const brought = BRINGS.filter(([pattern]) => pattern.test(venue)).map(([, sections]) => sections);
  const kinds = ['carne', 'pesce'].filter((kind) => venue.toLowerCase().includes(kind));
  return IN_ORDER.filter((section) => brought.join(' ').includes(section)).flatMap((section) =>
    section === 'Secondi' && kinds.length > 0 ? kinds.map((kind) => `Secondi di ${kind}`) : [section],
  );
}

export const UNKNOWN_VENUE =
  'Non conosco il menu di un locale così. Dimmi tu le categorie, per esempio «Crea le categorie Zuppe, Griglia e Dolci».';

/**
 * Applied before dishes on the menu are left out, so a section that has one of its first four
 * elsewhere gets three, not a fifth as a substitute.
 */
const DISHES_EACH = 4;

/** Fills categories that are missing or empty. Those that already contain dishes stay as they are. */
function* fillMenu(desk: Desk, sections: string[]): Iterable<Step> {
  desk.allow(...MAY_ADD_CATEGORIES);
  desk.allow(...MAY_EDIT_DISHES);
  const { venue } = desk;
  const find = (name: string) => categories(venue).find((category) => isSameName(category.name, name));
  // Sections whose heading was already told for this request. The first dish of a section says
  // "\n\nPrimi\n• …", which leaves "Primi" on a line of its own. Without this, a section begun
  // earlier in the request would look like one that the venue had filled itself.
  const headings = desk.told.split('\n').filter((line) => sections.includes(line));

  for (const name of sections) {
    const known = find(name);
    const isFilled = known && dishes(venue).find(({ categoryId }) => categoryId === known.id);
    const missing = dishesFor(name)
      .slice(0, DISHES_EACH)
      .filter((dish) => !isOnMenu(venue, dish));
    // Comes before the category is created, so that no category is added when there is nothing to
    // put in it.
    if ((isFilled && !headings.includes(name)) || missing.length === 0) continue;
    if (!known) yield newCategory(desk, name);
    const category = chooseCategory(desk, name, 'In quale categoria?');
    for (const dish of missing) {
      const work = addKnownDish(desk, category.id, dish);
      yield headings.includes(name) ? work : { ...work, says: `\n\n${name}${work.says}` };
      if (!headings.includes(name)) headings.push(name);
    }
  }
  yield headings.length > 0
    ? '\n\nIl menu è pronto. Controlla i prezzi e dichiara gli allergeni prima di mostrarlo agli ospiti.'
    : `Il tuo menu ha già ${quoted(sections)}: non ho cambiato niente.`;
}

export const menuSkills: Skill[] = [
  {
    words: phrase(
      `${ADD} (?:tutti )?i piatti (?:della categoria|d[ei][a-z]*) (?<category>.+?) (?:a questo|al) men[uù] ?(?<menu>.*)`,
    ),
    *answer(desk, { category = '', menu = '' }) {
      desk.allow(...MAY_EDIT_DISHES);
      const { id: categoryId } = chooseCategory(desk, category, 'Di quale categoria?');
      const { id, name, active, dishIds } = desk.choose(menu, menus(desk.venue).all(), 'A quale menù?');
      const added = dishes(desk.venue).where((dish) => dish.categoryId === categoryId);
      // Holds the dishes already on the menu as well, since the whole list is written: [4, 7] and
      // a category with [7, 9] give [4, 7, 9].
      const held = [...new Set([...dishIds, ...added.map((dish) => dish.id)])];
      yield {
        label: `Aggiungo i piatti a «${name}»`,
        run: () => void menus(desk.venue).change(id, { dishIds: held }),
      };
      yield `«${name}» ora ha ${pluralize(held.length, 'piatto', 'piatti')}${active ? '' : ', ed è disattivato'}.`;
    },
  },
  {
    words: phrase(`${ADD} (?:le )?categorie per (?<venue>(?:un|una|uno) .+)`),
    *answer(desk, { venue = '' }) {
      const sections = sectionsFor(venue);
      if (sections.length === 0) yield UNKNOWN_VENUE;
      else yield* createCategories(desk, sections);
    },
  },
  {
    words: phrase(
      `${ADD} (?:un |il |la )?(?:men[uù]|carta)(?: completo| completa)? (?:per|da|di) (?<venue>.+)`,
    ),
    *answer(desk, { venue = '' }) {
      const sections = sectionsFor(venue);
      if (sections.length === 0) yield UNKNOWN_VENUE;
      else yield* fillMenu(desk, sections);
    },
  },
  {
    words: phrase('(?:ho|abbiamo|gestisco|apro|sto aprendo) (?<venue>(?:un|una|uno) .+)'),
    *answer(desk, { venue = '' }) {
      const sections = sectionsFor(venue);
      if (sections.length === 0) {
        yield UNKNOWN_VENUE;
        return;
      }
      const choice = ['Sì, solo le categorie', 'Sì, con qualche piatto', 'No, grazie'];
      const reply = desk.ask(`Per un locale così proporrei ${quoted(sections)}. Le creo?`, choice, false);
      // "No" is tested first, because a reply such as "No, niente piatti" also contains "piatt".
      if (/^no\b/i.test(reply)) yield 'Va bene, non ho cambiato niente.';
      else if (/piatt/i.test(reply)) yield* fillMenu(desk, sections);
      else yield* createCategories(desk, sections);
    },
  },
];
