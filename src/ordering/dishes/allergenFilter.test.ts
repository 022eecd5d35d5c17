import { describe, expect, test } from 'vitest';
import {
  declaredAllergenNames,
  partitionMenuByAllergens,
  requiredOptionsVerdict,
  type AllergenFacts,
} from './allergenFilter';

const declared = (...allergenCodes: string[]): AllergenFacts => ({ allergensDeclared: true, allergenCodes });
const undeclared = (...allergenCodes: string[]): AllergenFacts => ({ allergenCodes });

describe('a dish that asks for a choice', () => {
  test.each([
    ['one option is safe', 1, [declared('GLUTINE'), declared()], 'ok'],
    ['the only way out is undeclared', 1, [declared('GLUTINE'), undeclared()], 'undeclared'],
    ['every option contains it', 1, [declared('GLUTINE'), declared('LATTE', 'GLUTINE')], 'contains'],
    ['two are asked for and one is safe', 2, [declared(), declared('GLUTINE')], 'contains'],
    ['the venue offers fewer than it asks for', 2, [declared()], 'undeclared'],
    ['nothing has to be chosen', 0, [declared('GLUTINE')], 'ok'],
    ['an option is missing from the answer', '1', [null], 'undeclared'],
  ] as const)('%s', (_, minChoices, options, verdict) => {
    expect(requiredOptionsVerdict([{ minChoices, options }], new Set(['GLUTINE']))).toBe(verdict);
  });
});

describe('a menu under the filter', () => {
  type Dish = AllergenFacts & { name: string };
  const dish = (name: string, facts: AllergenFacts): Dish => ({ name, ...facts });
  const starters = [
    dish('burrata', declared(' latte ')),
    dish('bruschetta', undeclared('LATTE')),
    dish('insalata', declared()),
  ];
  const pasta = dish('pasta', declared());
  const menu = {
    Antipasti: starters,
    Primi: [pasta],
    Dolci: [dish('panna cotta', declared('LATTE'))],
    Vini: [],
  };
  const filter = (avoided: 'LATTE'[], sauce: AllergenFacts) =>
    partitionMenuByAllergens(
      Object.entries(menu),
      ([, dishes]): Dish[] => dishes,
      new Set(avoided),
      (each) => (each === pasta ? [{ minChoices: 1, options: [sauce] }] : undefined),
    );
  const names = (dishes: Dish[]) => dishes.map(({ name }) => name);

  test('hides what contains the allergen, and keeps and marks what nobody declared', () => {
    const parts = filter(['LATTE'], undeclared());
    expect(parts.categories.map(({ category, dishes }) => [category[0], names(dishes)])).toEqual([
      ['Antipasti', ['bruschetta', 'insalata']],
      ['Primi', ['pasta']],
    ]);
    expect(names(parts.hidden)).toEqual(['burrata', 'panna cotta']);
    expect(names(parts.undeclared)).toEqual(['bruschetta', 'pasta']);
    expect(names(parts.optionsUndeclared)).toEqual(['pasta']);
  });

  test('hides a dish that can only be ordered with the allergen', () => {
    expect(names(filter(['LATTE'], declared('LATTE')).hidden)).toContain('pasta');
  });

  test('without a choice everything stays, empty categories too', () => {
    const parts = filter([], declared('LATTE'));
    expect(parts.categories).toHaveLength(4);
    expect([parts.hidden, parts.undeclared]).toEqual([[], []]);
  });
});

test('names what is declared in the order of the list', () => {
  expect(declaredAllergenNames([' soia', 'GLUTINE', 'SABBIA'], ({ label }) => label)).toBe('Glutine, Soia');
});
