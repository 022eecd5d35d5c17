/*
 * Checks recipes through the API of a demo venue, and the recipe writer by calling it directly.
 * The API tests sign in as an owner, change the first recipe in the list and look at what the
 * server then returns. The writer tests need no server: they pass Italian prompts and compare the
 * name and the parsed ingredients.
 */
import { expect, test } from 'vitest';
import type { BomProposal } from '../../src/backoffice/inventory/inventoryModel';
import { parseRecipeIngredients, type Recipe } from '../../src/backoffice/recipes/recipesModel';
import { changesFor, writeRecipe } from '../ai/recipeWriter';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls } from '../testing/staffCalls';

test('an update clears missing fields, and other venues cannot see the recipe', async () => {
  const running = await runningDemo();
  const call = await staffCalls(running, 'titolare@osteria.example');
  const list = async () => (await call<Recipe[]>('GET', '/api/recipes')).data;
  const [first] = await list();
  expect(first).toMatchObject({ name: 'Spaghetti alle vongole', servings: 4 });
  // JSON leaves out undefined, so the request has no `servings` at all. The route replaces the
  // whole recipe: the wine pairing survives only because the spread sends it back.
  await call('PUT', `/api/recipes/${first?.id}`, { ...first, servings: undefined, name: 'Vongole' });
  expect((await list())[0]).toMatchObject({ name: 'Vongole', servings: null, winePairing: 'Trebbiano' });
  expect((await call('PUT', `/api/recipes/${first?.id}`, { name: ' ' })).status).toBe(400);

  const lido = await staffCalls(running, 'titolare@lido.example');
  // The ID is looked up in the caller's own venue, so the answer is 404, as for a recipe that
  // doesn't exist.
  expect((await lido('GET', `/api/recipes/${first?.id}`)).status).toBe(404);
});

test.each([
  ['Risotto al tartufo nero per 4 persone', 'Risotto al tartufo nero', 'tartufo nero 400 g'],
  ['2 ricette di pasta romana: Carbonara, Papalina (ricetta 1 di 2)', 'Spaghetti alla carbonara', 'uovo 4'],
  ['2 ricette di pasta romana: Carbonara, Papalina (ricetta 2 di 2)', 'Papalina', 'olio q.b.'],
  ['Tiramisù senza glutine', 'Tiramisù', 'savoiardi senza glutine 320 g'],
])('"%s" asks for %s', (prompt, name, ingredient) => {
  const recipe = writeRecipe(prompt, false);
  expect(recipe.name).toBe(name);
  expect(parseRecipeIngredients(recipe.ingredients).map((row) => `${row.name} ${row.quantity}`)).toContain(
    ingredient,
  );
});

test('scales the ingredients for more people, and refuses requests that it does not understand', () => {
  const recipe = writeRecipe('Carbonara per 4', false);
  const [meat] = parseRecipeIngredients(changesFor(recipe, 'fallo per 8 persone').ingredients);
  expect(meat?.quantity).toBe('800 g');
  expect(() => changesFor(recipe, 'boh')).toThrow('Non ho capito');
});

test('reads "1.000 g" as a kilo in the bill of materials', async () => {
  const call = await staffCalls(await runningDemo(), 'titolare@osteria.example');
  const [recipe] = (await call<Recipe[]>('GET', '/api/recipes')).data;
  const ingredients = JSON.stringify([{ name: 'Spaghetti', quantity: '1.000 g', notes: '' }]);
  await call('PUT', `/api/recipes/${recipe?.id}`, { ...recipe, servings: 4, ingredients });
  const { data } = await call<BomProposal>('GET', `/api/inventory/recipes/${recipe?.id}/bom-proposal`);
  // The dot groups thousands, so this is 1000 g, or 1 kg in the article's unit, and 1 / 4 servings
  // = 0.25. Read as a decimal point, it would mean a single gram.
  expect(data.lines[0]).toMatchObject({ itemUnit: 'KG', qtyPerPortion: 0.25 });
});
