import { asArray } from '../../core/text/values';
import {
  euAllergens,
  readAllergenCodes,
  type EuAllergen,
  type EuAllergenCode,
} from '../../menu/allergens/allergens';

/**
 * Decides which dishes guests with allergies see. A dish with undeclared allergens never counts as safe, but it isn't
 * hidden either.
 */

/** The allergens that a dish or an option declares. */
export interface AllergenFacts {
  allergensDeclared?: boolean | null;
  allergenCodes?: readonly string[] | null;
}

/** The fields of an option group that the filter needs. */
interface OptionGroupFacts {
  minChoices?: unknown;
  options?: unknown;
}

/** True if the allergen icons come from the venue's free text. Nobody may take them for a declaration. */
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

/** Says whether the required options can be chosen without an avoided allergen. */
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
  /** All dishes that the menu shows, including `undeclared` and `optionsUndeclared`. */
  visible: Dish[];
  hidden: Dish[];
  undeclared: Dish[];
  /** Dishes that are safe themselves, but have a required choice with undeclared allergens. */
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

/** Applies the filter to a menu, and removes categories that have no dishes left. */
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

/** Returns "Glutine, Soia". */
export function declaredAllergenNames(codes: unknown, nameOf: (allergen: EuAllergen) => string): string {
  const named = readAllergenCodes(codes);
  return euAllergens
    .filter(({ code }) => named.includes(code))
    .map(nameOf)
    .join(', ');
}
