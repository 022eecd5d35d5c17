import { asArray } from '../../core/text/values';
import {
  euAllergens,
  readAllergenCodes,
  type EuAllergen,
  type EuAllergenCode,
} from '../../menu/allergens/allergens';

/**
 * Which dishes a guest with allergies is shown. Declared with, declared free and not declared are three
 * things: what nobody declared is never taken for safe, and never hidden either.
 */

/** What a dish or an option says about its allergens. */
export interface AllergenFacts {
  allergensDeclared?: boolean | null;
  allergenCodes?: readonly string[] | null;
}

/** What the filter reads of a dish's option group. */
interface OptionGroupFacts {
  minChoices?: unknown;
  options?: unknown;
}

/** Icons that were read out of the venue's note: nobody may take them for a declaration. */
export const showsGuess = (dish: AllergenFacts & { showAllergensOnMenu?: boolean }) =>
  dish.showAllergensOnMenu === true &&
  dish.allergensDeclared !== true &&
  readAllergenCodes(dish.allergenCodes).length > 0;

type AvoidedAllergens = ReadonlySet<EuAllergenCode>;

export function allergenVerdict(
  { allergensDeclared, allergenCodes }: AllergenFacts,
  avoided: AvoidedAllergens,
): 'undeclared' | 'contains' | 'safe' {
  if (allergensDeclared !== true) return 'undeclared';
  return readAllergenCodes(allergenCodes).some((code) => avoided.has(code)) ? 'contains' : 'safe';
}

/** Whether the choices that a dish asks for can be made without an avoided allergen. */
export function requiredOptionsVerdict(
  groups: unknown,
  avoided: AvoidedAllergens,
): 'ok' | 'undeclared' | 'contains' {
  let verdict: 'ok' | 'undeclared' = 'ok';
  for (const { minChoices, options } of asArray<OptionGroupFacts>(groups)) {
    const needed = Number(minChoices) || 0;
    if (needed < 1) continue;
    const verdicts = asArray<AllergenFacts | null>(options).map((option) =>
      allergenVerdict(option ?? {}, avoided),
    );
    const safe = verdicts.filter((each) => each === 'safe').length;
    if (safe >= needed) continue;
    const possible = verdicts.filter((each) => each !== 'contains').length;
    if (possible < needed && verdicts.length >= needed) return 'contains';
    verdict = 'undeclared';
  }
  return verdict;
}

export interface DishPartition<Dish> {
  /** What the menu shows, the dishes of the two lists below included. */
  visible: Dish[];
  hidden: Dish[];
  undeclared: Dish[];
  /** Safe by themselves, but to be ordered with a choice about which nothing is declared. */
  optionsUndeclared: Dish[];
}

type OptionGroupsOf<Dish> = (dish: Dish) => unknown;

export function partitionDishes<Dish extends AllergenFacts>(
  dishes: readonly Dish[],
  avoided: AvoidedAllergens,
  optionGroupsOf: OptionGroupsOf<Dish> = () => [],
): DishPartition<Dish> {
  const parts: DishPartition<Dish> = { visible: [], hidden: [], undeclared: [], optionsUndeclared: [] };
  if (avoided.size === 0) return { ...parts, visible: [...dishes] };

  for (const dish of dishes) {
    const own = allergenVerdict(dish, avoided);
    const options = own === 'safe' ? requiredOptionsVerdict(optionGroupsOf(dish), avoided) : 'ok';
    if (own === 'contains' || options === 'contains') {
      parts.hidden.push(dish);
      continue;
    }
    parts.visible.push(dish);
    if (own === 'undeclared' || options === 'undeclared') parts.undeclared.push(dish);
    if (options === 'undeclared') parts.optionsUndeclared.push(dish);
  }
  return parts;
}

export interface MenuPartition<Category, Dish> extends Omit<DishPartition<Dish>, 'visible'> {
  categories: { category: Category; dishes: Dish[] }[];
}

/** The menu under the filter: a category of which nothing is left goes too. */
export function partitionMenuByAllergens<Category, Dish extends AllergenFacts>(
  categories: readonly Category[],
  dishesOf: (category: Category) => readonly Dish[],
  avoided: AvoidedAllergens,
  optionGroupsOf?: OptionGroupsOf<Dish>,
): MenuPartition<Category, Dish> {
  const parts = categories.map((category) => ({
    category,
    ...partitionDishes(dishesOf(category), avoided, optionGroupsOf),
  }));
  return {
    categories: parts
      .filter(({ visible }) => avoided.size === 0 || visible.length > 0)
      .map(({ category, visible }) => ({ category, dishes: visible })),
    hidden: parts.flatMap(({ hidden }) => hidden),
    undeclared: parts.flatMap(({ undeclared }) => undeclared),
    optionsUndeclared: parts.flatMap(({ optionsUndeclared }) => optionsUndeclared),
  };
}

/** "Glutine, Soia" */
export function declaredAllergenNames(codes: unknown, nameOf: (allergen: EuAllergen) => string): string {
  const named = readAllergenCodes(codes);
  return euAllergens
    .filter(({ code }) => named.includes(code))
    .map(nameOf)
    .join(', ');
}
