/*
 * Answers chat requests to list or create categories and subcategories. Each skill pairs a phrase
 * with a generator: strings it yields are spoken, and steps with a run function are carried out
 * before the generator resumes. Creation compares the wanted names with the stored ones and with
 * what the assistant has already said, so a request that was cut off can be run again from its
 * start.
 */
import { pluralize } from '../../src/core/text/values';
import { byDisplayOrder } from '../../src/menu/categories/categoriesModel';
import { categories, dishes, subCategories } from '../menu/catalogue';
import { addCategory, addSubCategory } from '../menu/categories';
import type { Venue } from '../kit/store';
import { asTitle, COUNT, isSameName, quoted, splitNames } from './italian';
import { ADD, SHOW, phrase, type Desk, type Skill, type Step, type Work } from './skill';

/** Lists and creates categories and subcategories. */

export const categoriesOf = (venue: Venue) => categories(venue).all().toSorted(byDisplayOrder);

export const chooseCategory = (desk: Desk, name: string, question: string) =>
  desk.choose(name, categoriesOf(desk.venue), question);

/** "categorie: Antipasti e Primi" contains two names, "la categoria Pane e coperto" only one. */
const namesAfter = (noun: string, list: string) =>
  noun.toLowerCase().endsWith('e') ? splitNames(list) : [asTitle(list)].filter(Boolean);

/**
 * The action in words and the permission code, in the order desk.allow takes them. The constant
 * tuple type lets callers spread it.
 */
export const MAY_ADD_CATEGORIES = ['creare categorie', 'MENU_CATEGORIES'] as const;

/**
 * Only describes the change; nothing is stored until run is called.
 */
export const newCategory = (desk: Desk, name: string): Work => ({
  label: `Creo la categoria «${name}»`,
  run: () => void addCategory(desk.venue, { name }),
});

/**
 * With "Primi" on the menu, a request for Antipasti, Primi and Secondi reports Primi as existing
 * and adds the other two.
 */
export function* createCategories(desk: Desk, names: string[]): Iterable<Step> {
  desk.allow(...MAY_ADD_CATEGORIES);
  const isThere = (name: string) =>
    categoriesOf(desk.venue).some((category) => isSameName(category.name, name));
  // A bullet in an earlier reply shows that this same request created the category, so it isn't
  // reported as one that was there before.
  const isMine = (name: string) => desk.told.includes(`• ${name}`);
  const known = names.filter((name) => isThere(name) && !isMine(name));
  // Both lists are complete before the first change, so categories created below don't alter them.
  const missing = names.filter((name) => !isThere(name));
  if (known.length > 0) yield `${quoted(known)} ${known.length === 1 ? "c'è già" : 'ci sono già'}. `;
  // The heading belongs to the first reply only. In a continued one, a name already has its
  // bullet.
  if (missing.length > 0 && !names.some(isMine)) yield 'Aggiungo al menu:';
  // The bullet must keep the form that isMine looks for, or a continued request would report its
  // own work as already there.
  for (const name of missing) yield { ...newCategory(desk, name), says: `\n• ${name}` };
}

export const categorySkills: Skill[] = [
  {
    words: phrase(`${SHOW} .*categorie.*`),
    *answer({ venue }) {
      const all = categoriesOf(venue);
      if (all.length === 0) {
        yield 'Non hai ancora categorie. Scrivimi per esempio «Crea le categorie Antipasti, Primi e Dolci».';
        return;
      }
      yield `Hai ${pluralize(all.length, 'categoria', 'categorie')}:`;
      for (const { id, name, active } of all) {
        // Counts all dishes of the category, including those switched off.
        const size = dishes(venue).where(({ categoryId }) => categoryId === id).length;
        const state = active ? '' : ', spenta';
        yield `\n• ${name} (${size === 0 ? 'vuota' : pluralize(size, 'piatto', 'piatti')}${state})`;
      }
    },
  },
  {
    words: phrase(
      `${ADD} (?:una |la |le |delle )?(?:nuov[ae] )?(?<noun>sottocategori[ae]):? ?(?<names>.*?) (?:alla|nella|sotto la|per la|sotto|in)(?: categoria)? (?<category>.+)`,
    ),
    *answer(desk, { noun = '', names = '', category = '' }) {
      desk.allow('creare sottocategorie', 'MENU_SUBCATEGORIES');
      // The parent is settled before the first change, so an unclear category leaves nothing half
      // done.
      const { id, name: parent } = chooseCategory(desk, category, 'Sotto quale categoria?');
      const wanted = namesAfter(noun, names);
      for (const name of wanted) {
        // The same name under another category is no obstacle. Since each step runs before the
        // loop goes on, a name given twice is created once.
        const isThere = subCategories(desk.venue).find(
          (row) => row.categoryId === id && isSameName(row.name, name),
        );
        if (isThere) continue;
        yield {
          label: `Creo la sottocategoria «${name}»`,
          run: () => void addSubCategory(desk.venue, { name, categoryId: id }),
        };
      }
      // Names all wanted subcategories, including those that were there before, since the sentence
      // holds for both.
      yield `Sotto «${parent}» ora ${wanted.length === 1 ? "c'è" : 'ci sono'} ${quoted(wanted)}.`;
    },
  },
  {
    words: phrase(
      `${ADD} (?:una |la |le |delle )?(?:nuov[ae] |altr[ae] )?(?:${COUNT} )?(?<noun>categori[ae])(?: nuov[ae])?:?(?: (?:chiamat[ae]|di nome|per))?(?<names>.*)`,
    ),
    *answer(desk, { noun = '', names = '' }) {
      const question = noun.endsWith('e') ? 'Come si chiamano le categorie?' : 'Come si chiama la categoria?';
      // Without names in the request, the member is asked. The answer is split by the same rule,
      // so "categorie" still allows several names.
      yield* createCategories(desk, namesAfter(noun, names.trim() || desk.ask(question)));
    },
  },
];
