/*
 * Finds the category or dish that a sentence names, and changes its name or its active flag. The
 * patterns cut the sentence into named groups, which all go to one generator: it picks the entry,
 * asks for the permission, yields the change as a step and then yields the reply.
 */
import type { Category } from '../../src/menu/categories/categoriesModel';
import type { Dish } from '../../src/menu/dishes/dishesModel';
import { categories, dishes } from '../menu/catalogue';
import type { Stored } from '../kit/store';
import { categoriesOf } from './categorySkills';
import { asTitle } from './italian';
import { phrase, type Desk, type Skill, type Step } from './skill';

/** Renames categories and dishes, and switches them on or off. */

const NOUN = '(?<noun>(?:la |le )?categori[ae] |il piatto |la voce )?';

type Entry = Stored<Category> | Stored<Dish>;

function* change(
  desk: Desk,
  { noun = '', name = '' }: Partial<Record<string, string>>,
  fields: { name: string } | { active: boolean },
  done: (before: string) => string,
): Iterable<Step> {
  // The noun narrows the search: "la categoria Dolci" looks at categories alone, "il piatto Dolci"
  // at dishes alone, and a bare "Dolci" at both.
  const isCategory = noun.includes('categori');
  const entries: Entry[] = [
    ...(noun && !isCategory ? [] : categoriesOf(desk.venue)),
    ...(isCategory ? [] : dishes(desk.venue).all()),
  ];
  const entry = desk.choose(asTitle(name), entries, isCategory ? 'Quale categoria?' : 'Che cosa intendi?');
  const isDish = 'price' in entry;
  // Has to follow the choice, because without a noun only the chosen entry tells which of the two
  // permissions is needed.
  desk.allow('modificare questa parte del menu', isDish ? 'MENU_DISHES' : 'MENU_CATEGORIES');
  const before = entry.name;
  yield {
    label: `Aggiorno «${before}»`,
    run: () => void (isDish ? dishes : categories)(desk.venue).change(entry.id, fields),
  };
  yield done(before);
}

export const entrySkills: Skill[] = [
  {
    words: phrase(`rinomina(?:re)? ${NOUN}(?<name>.+?) (?:in|come) (?<after>.+)`),
    answer(desk, said) {
      const name = asTitle(said.after ?? '');
      return change(desk, said, { name }, (before) => `«${before}» ora si chiama «${name}».`);
    },
  },
  {
    words: phrase(`(?:disattiva(?:re)?|spegn(?:i|ere)|nascond(?:i|ere)) ${NOUN}(?<name>.+)`),
    answer: (desk, said) =>
      change(
        desk,
        said,
        { active: false },
        (name) => `«${name}» è fuori dal menu: gli ospiti non lo vedono più.`,
      ),
  },
  {
    words: phrase(`(?:(?:ri)?attiva(?:re)?|accend(?:i|ere)) ${NOUN}(?<name>.+)`),
    answer: (desk, said) => change(desk, said, { active: true }, (name) => `«${name}» è di nuovo nel menu.`),
  },
];
