import { expect, it } from 'vitest';
import { dishToForm, type DishForm } from './dishForm';
import { changedDishFields } from './useDishEditor';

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
])("a save over a colleague's changes carries %s", (_, typed, changed) =>
  expect(changedDishFields(typed, untouched)).toEqual(changed),
);
