/*
 * Checks how two people can edit one dish without overwriting each other. First the typed fields
 * are reduced to those that really differ from the dish as it was opened, then they are laid over
 * the dish as it is now.
 */
import { expect, it } from 'vitest';
import { dishToForm, type DishForm } from './dishForm';
import { changedDishFields, typedOver } from './useDishEditor';

const untouched = dishToForm({ categoryId: 1, allergenCodes: ['LATTE'], allergensDeclared: true });

// Equal values are dropped, even a new but empty translations object. Fields that belong together
// travel together: choosing subcategory 5 also sends category 1, although the category didn't
// change.
it.each<[string, Partial<DishForm>, Partial<DishForm>]>([
  ['changed values', { name: '', categoryId: 1, nameTranslations: {} }, {}],
  ['the changed text', { name: 'Zuppa' }, { name: 'Zuppa' }],
  [
    'the whole declaration for another allergen',
    { allergenCodes: ['LATTE', 'UOVA'], allergensDeclared: true },
    { allergenCodes: ['LATTE', 'UOVA'], allergensDeclared: true },
  ],
  [
    'the category and subcategory for another category',
    { categoryId: 2, subcategoryId: null },
    { categoryId: 2, subcategoryId: null },
  ],
  [
    'the category and subcategory for another subcategory',
    { subcategoryId: 5 },
    { categoryId: 1, subcategoryId: 5 },
  ],
])("a save only sends %s, so that a colleague's changes are kept", (_, typed, changed) =>
  expect(changedDishFields(typed, untouched)).toEqual(changed),
);

// The form was opened with LATTE, and the user adds UOVA. If the colleague added SEDANO, all three
// are kept. If the colleague withdrew the declaration, the user's full list stands, including
// LATTE.
it.each([
  [
    'a colleague declares celery',
    { allergenCodes: ['LATTE', 'SEDANO'] as const, declared: true },
    'LATTE,UOVA,SEDANO',
  ],
  ['a colleague withdraws the declaration', { allergenCodes: [], declared: false }, 'LATTE,UOVA'],
])('eggs can be declared while %s', (_, { allergenCodes, declared }, codes) => {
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
  // Translations are merged by language, so the colleague's German and the user's English both
  // survive.
  expect(saved.nameTranslations).toEqual({ de: 'Suppe', en: 'Soup' });
});

it('confirming a guess keeps the allergens that a colleague has declared in the meantime', () => {
  const typed: Partial<DishForm> = { allergenCodes: ['LATTE'], allergensDeclared: true };
  // The opened dish had LATTE only as an undeclared guess. Confirming it counts as adding it, so
  // it joins the colleague's UOVA instead of being treated as an old code that was removed.
  const guessed = dishToForm({ allergenCodes: ['LATTE'] });
  const now = dishToForm({ allergenCodes: ['UOVA'], allergensDeclared: true });
  expect(typedOver(now, guessed, typed).allergenCodes).toEqual(['LATTE', 'UOVA']);
});
