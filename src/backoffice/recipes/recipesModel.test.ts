/*
 * Pins down how the recipe model converts between server data, the form, the AI payload and the
 * JSON texts. The cases concentrate on missing, null, malformed and falsy values.
 */
import { expect, test } from 'vitest';
import {
  buildRecipePayload,
  EMPTY_RECIPE_FORM,
  nutritionLine,
  parseRecipeSteps,
  recipeToForm,
  writeRecipeSteps,
} from './recipesModel';

test('the AI gets every field: empty texts as they are, missing values as null', () => {
  const payload = buildRecipePayload({ ...EMPTY_RECIPE_FORM, servings: 0, active: false });
  // The payload's keys come from EMPTY_RECIPE_FORM, so a field added there changes this number.
  expect(Object.keys(payload)).toHaveLength(23);
  // The 0 and the false must survive, which is why the model uses `??` and not `||`.
  expect(payload).toMatchObject({ name: '', steps: '', servings: 0, phLevel: null, active: false });
  expect(buildRecipePayload({ name: 'Ragù' })).toMatchObject({ active: true, description: null });
});

test('fields that the server leaves out or sends as null are empty in the form', () => {
  const sent = { name: 'Ragù', notes: null, servings: null } as unknown as Parameters<typeof recipeToForm>[0];
  expect(recipeToForm(sent)).toEqual({ ...EMPTY_RECIPE_FORM, name: 'Ragù' });
});

// The last text is a valid list, but neither null nor 3 is a record, so both are dropped.
test.each(['', '[', 'null', '{"order":1}', '[null, 3]'])('%j contains no steps', (text) =>
  expect(parseRecipeSteps(text)).toEqual([]),
);

test('the remaining steps are numbered again, and keep their other fields', () => {
  const steps = [
    { order: 1, description: 'a' },
    { order: 3, description: 'c', minutes: 5 },
  ];
  // Order 3 becomes 2, while `minutes` passes through although RecipeStep doesn't declare it.
  expect(parseRecipeSteps(writeRecipeSteps(steps))).toEqual([steps[0], { ...steps[1], order: 2 }]);
});

test('the nutrition line leaves out empty values', () =>
  expect(nutritionLine('{"calorie":"350 kcal","proteine":"","grassi":"12 g"}')).toBe(
    'calorie: 350 kcal · grassi: 12 g',
  ));
