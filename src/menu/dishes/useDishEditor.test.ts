import { expect, it } from 'vitest';
import { dishToForm, type DishForm } from './dishForm';
import { changedDishFields, typedOver } from './useDishEditor';

const untouched = dishToForm({ categoryId: 1, allergenCodes: ['LATTE'], allergensDeclared: true });

it.each<[string, Partial<DishForm>, Partial<DishForm>]>([
  ['nothing', { name: '', categoryId: 1 }, {}],
  ['a text alone', { name: 'Zuppa' }, { name: 'Zuppa' }],
  [
    'the whole declaration, for one more allergen',
    { allergenCodes: ['LATTE', 'UOVA'], allergensDeclared: true },
    { allergenCodes: ['LATTE', 'UOVA'], allergensDeclared: true },
  ],
  [
    'the whole place in the menu, for another category',
    { categoryId: 2, subcategoryId: null },
    { categoryId: 2, subcategoryId: null },
  ],
  ['the category with another sub-category', { subcategoryId: 5 }, { categoryId: 1, subcategoryId: 5 }],
])("a save over a colleague's changes carries %s", (_, typed, changed) =>
  expect(changedDishFields(typed, untouched)).toEqual(changed),
);

it.each([
  [
    'a colleague adds one to',
    { allergenCodes: ['LATTE', 'SEDANO'] as const, declared: true },
    'LATTE,UOVA,SEDANO',
  ],
  ['a colleague withdraws', { allergenCodes: [], declared: false }, 'LATTE,UOVA'],
])('an egg is declared while %s the declaration', (_, { allergenCodes, declared }, codes) => {
  const now = dishToForm({
    allergenCodes: [...allergenCodes],
    allergensDeclared: declared,
    nameTranslations: { de: 'Suppe' },
  });
  const typed: Partial<DishForm> = {
    allergenCodes: ['LATTE', 'UOVA'],
    allergensDeclared: true,
    nameTranslations: { en: 'Soup' },
  };
  const saved = typedOver(now, untouched, typed);
  expect(saved.allergenCodes.join()).toBe(codes);
  expect(saved.nameTranslations).toEqual({ de: 'Suppe', en: 'Soup' });
});

it('a confirmed guess stays beside what a colleague has declared meanwhile', () => {
  const typed: Partial<DishForm> = { allergenCodes: ['LATTE'], allergensDeclared: true };
  const guessed = dishToForm({ allergenCodes: ['LATTE'] });
  const now = dishToForm({ allergenCodes: ['UOVA'], allergensDeclared: true });
  expect(typedOver(now, guessed, typed).allergenCodes).toEqual(['LATTE', 'UOVA']);
});
