/*
 * Checks the filter rules at three levels: the verdict on required options, the partition of a
 * whole menu, and the text that names declared allergens. The small builders below create allergen
 * facts, so that each case shows only what matters to it.
 */
import { describe, expect, test } from 'vitest';
import {
  declaredAllergenNames,
  partitionMenuByAllergens,
  requiredOptionsVerdict,
  type AllergenFacts,
} from './allergenFilter';

const declared = (...allergenCodes: string[]): AllergenFacts => ({ allergensDeclared: true, allergenCodes });
/**
 * Leaves `allergensDeclared` unset, so the verdict is "undeclared" whatever codes are given.
 */
const undeclared = (...allergenCodes: string[]): AllergenFacts => ({ allergenCodes });

describe('a dish with required options', () => {
  // Each row holds a title, `minChoices`, the options and the verdict for a guest who avoids
  // gluten. With 2 required and one safe option out of two, only 1 choice is possible, which is
  // below 2, so the verdict is "contains". With a single option for 2 required choices, the list
  // itself is too short to judge, so it is "undeclared".
  test.each([
    ['is safe if one option is safe', 1, [declared('GLUTINE'), declared()], 'ok'],
    [
      'is undeclared if the only option without the allergen is undeclared',
      1,
      [declared('GLUTINE'), undeclared()],
      'undeclared',
    ],
    [
      'contains the allergen if every option does',
      1,
      [declared('GLUTINE'), declared('LATTE', 'GLUTINE')],
      'contains',
    ],
    [
      'contains the allergen if two options are required and only one is safe',
      2,
      [declared(), declared('GLUTINE')],
      'contains',
    ],
    ['is undeclared if there are fewer options than required', 2, [declared()], 'undeclared'],
    ['is safe if no option is required', 0, [declared('GLUTINE')], 'ok'],
    ['is undeclared if the server leaves out an option', '1', [null], 'undeclared'],
  ] as const)('%s', (_, minChoices, options, verdict) => {
    // The last row passes `minChoices` as text and an option that is null: the first is converted
    // to the number 1, the second is read as an option without a declaration.
    expect(requiredOptionsVerdict([{ minChoices, options }], new Set(['GLUTINE']))).toBe(verdict);
  });
});

describe('a filtered menu', () => {
  type Dish = AllergenFacts & { name: string };
  const dish = (name: string, facts: AllergenFacts): Dish => ({ name, ...facts });
  // The code in lower case with blanks must still match LATTE. The bruschetta names milk without
  // declaring it, so it must stay visible.
  const starters = [
    dish('burrata', declared(' latte ')),
    dish('bruschetta', undeclared('LATTE')),
    dish('insalata', declared()),
  ];
  // Kept in a constant because `filter` recognises this dish by identity.
  const pasta = dish('pasta', declared());
  const menu = {
    Antipasti: starters,
    Primi: [pasta],
    Dolci: [dish('panna cotta', declared('LATTE'))],
    Vini: [],
  };
  // Only the pasta has a required choice, with `sauce` as its single option, so `sauce` alone
  // decides whether the pasta is hidden, marked or safe.
  const filter = (avoided: 'LATTE'[], sauce: AllergenFacts) =>
    partitionMenuByAllergens(
      Object.entries(menu),
      ([, dishes]): Dish[] => dishes,
      new Set(avoided),
      (each) => (each === pasta ? [{ minChoices: 1, options: [sauce] }] : undefined),
    );
  const names = (dishes: Dish[]) => dishes.map(({ name }) => name);

  test('hides dishes with the allergen, and marks those with undeclared allergens', () => {
    const parts = filter(['LATTE'], undeclared());
    // Dolci loses its only dish and Vini never had one, so both categories disappear.
    expect(parts.categories.map(({ category, dishes }) => [category[0], names(dishes)])).toEqual([
      ['Antipasti', ['bruschetta', 'insalata']],
      ['Primi', ['pasta']],
    ]);
    expect(names(parts.hidden)).toEqual(['burrata', 'panna cotta']);
    // The pasta is in both lists, because `undeclared` also includes dishes that are only
    // undeclared through their options.
    expect(names(parts.undeclared)).toEqual(['bruschetta', 'pasta']);
    expect(names(parts.optionsUndeclared)).toEqual(['pasta']);
  });

  test('hides a dish that can only be ordered with the allergen', () => {
    expect(names(filter(['LATTE'], declared('LATTE')).hidden)).toContain('pasta');
  });

  test('shows everything if no allergen is chosen, even empty categories', () => {
    const parts = filter([], declared('LATTE'));
    // The 4 categories include the empty Vini. The pasta isn't hidden either, although its only
    // sauce declares milk.
    expect(parts.categories).toHaveLength(4);
    expect([parts.hidden, parts.undeclared]).toEqual([[], []]);
  });
});

test('names the declared allergens in the order of the official list', () => {
  // The unknown code SABBIA is dropped, and the blank before "soia" is ignored.
  expect(declaredAllergenNames([' soia', 'GLUTINE', 'SABBIA'], ({ label }) => label)).toBe('Glutine, Soia');
});
