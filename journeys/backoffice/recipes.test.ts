/*
 * Checks recipes from the page down to the stored record, for entries typed by hand and for those
 * the AI writes or changes. The tests act through the browser and then read the recipe straight
 * from the platform, where ingredients and steps have to be parsed before they can be compared.
 * What is stored matters as much as what is shown: a proposal may only change the record once it
 * is applied and saved.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { parseRecipeIngredients, parseRecipeSteps } from '../../src/backoffice/recipes/recipesModel';
import { recipes } from '../../platform/backoffice/recipes';
import { venueOf } from '../../platform/venue/staff';
import { PHONE } from '../support/orvetta';
import { field, press, see } from '../support/steps';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();
const OWNER = 'titolare@osteria.example';
const RECIPES = '/admin/recipes';

/**
 * Looks the recipe up again on each call, so it can be polled. The result is undefined once the
 * recipe is deleted.
 */
const stored = (name: string) => recipes(venueOf(orvetta.platform, 1)).find((one) => one.name === name);

/**
 * Stops when the proposal is ready but not yet applied, so that two pages can hold one at the same
 * time.
 */
const improve = async (page: Page, request: string) => {
  await press(page, '✨ Modifica con AI');
  await field(page, 'Come vuoi modificare questa ricetta?').fill(request);
  await press(page, '✨ Applica modifica');
  await page.getByRole('button', { name: 'Applica Miglioramenti' }).waitFor();
};

test('a recipe is written by hand with its ingredients and steps, and can be read and deleted on the phone', async () => {
  const page = await orvetta.openAs(OWNER, RECIPES);
  await press(page, '+ Nuova Ricetta');
  await press(page, 'Crea Ricetta');
  await see(page, 'Il nome è obbligatorio');
  await field(page, 'Nome *').fill('Seppie e piselli');
  await press(page, '+ Ingrediente');
  await field(page, 'Ingrediente 1').fill('seppie');
  await field(page, 'Quantità 1').fill('1 kg');
  // Enter in the quantity opens the next ingredient and moves the focus to its name. The word
  // typed next has no field of its own to aim at, so it would be lost otherwise.
  await page.keyboard.press('Enter');
  await page.keyboard.type('piselli');
  for (const text of ['Pulisci', 'Sbaglia', 'Cuoci']) {
    await press(page, '+ Passo');
    await page
      .getByLabel(/^Passo/)
      .last()
      .fill(text);
  }
  // Removing the middle step must close the gap: "Cuoci" was third and is stored with order 2.
  await press(page, 'Togli passo 2');
  await page.getByRole('tab', { name: /Pro/ }).click();
  await field(page, 'Costo/porzione (€)').fill('3,50 €');
  await page.getByRole('tab', { name: /Base/ }).click();
  await press(page, 'Crea Ricetta');
  await page.getByRole('article', { name: 'Seppie e piselli' }).waitFor();
  const made = stored('Seppie e piselli');
  expect(made?.costPerPortion).toBe(3.5);
  expect(parseRecipeIngredients(made?.ingredients).map(({ name }) => name)).toEqual(['seppie', 'piselli']);
  expect(parseRecipeSteps(made?.steps)).toEqual([
    { order: 1, description: 'Pulisci' },
    { order: 2, description: 'Cuoci' },
  ]);

  const phone = await orvetta.openAs(OWNER, RECIPES, PHONE);
  // The search ignores case, as the recipe's name is stored as "Seppie e piselli".
  await field(phone, 'Cerca ricetta').fill('SEPPIE');
  await phone.getByRole('button', { name: 'Seppie e piselli' }).click();
  await see(phone, 'Pulisci');
  await press(phone, 'Disattiva ricetta');
  await press(phone, 'Elimina ricetta');
  await press(phone, 'Sì, elimina');
  await see(phone, 'Nessun risultato per «SEPPIE».');
  expect(stored('Seppie e piselli')).toBeUndefined();
});

test('when two people improve the same recipe with the AI, both changes are kept', async () => {
  const [one, two] = [await orvetta.openAs(OWNER, RECIPES), await orvetta.openAs(OWNER, RECIPES)];
  for (const page of [one, two]) await press(page, 'Tiramisù');
  await improve(one, 'senza glutine');
  await improve(two, 'suggerisci il vino');
  await press(one, '✅ Applica Miglioramenti');
  await see(one, 'savoiardi senza glutine');
  // This proposal was made before the first one was applied. Saving it as a whole recipe would
  // bring the old ingredients back, so only its own change, the wine, may be added.
  await press(two, '✅ Applica Miglioramenti');
  await see(two, 'savoiardi senza glutine');
  const { ingredients, winePairing } = stored('Tiramisù') ?? {};
  expect(parseRecipeIngredients(ingredients).map(({ name }) => name)).toContain('savoiardi senza glutine');
  expect(winePairing).toBe('Un rosso giovane');
});

test('the AI writes a new recipe, and changes the open form without saving it', async () => {
  const page = await orvetta.openAs(OWNER, RECIPES);
  await press(page, '✨ Genera con AI');
  await field(page, 'Descrivi la ricetta che vuoi creare').fill('Risotto al tartufo nero per 4 persone');
  await press(page, '✨ Genera Ricetta');
  await press(page, '✅ Salva Ricetta');
  await page.getByRole('button', { name: 'Modifica Risotto al tartufo nero' }).click();
  await press(page, '✨ Modifica con AI');
  await field(page, 'Come vuoi modificare la ricetta?').fill('fallo per 8 persone');
  await press(page, 'Applica al modulo');
  // The form already shows 8 portions while the record still has 4. Only "Aggiorna" writes the
  // change.
  await expect.poll(() => field(page, 'Porzioni').inputValue()).toBe('8');
  expect(await field(page, 'Quantità 1').inputValue()).toBe('800 g');
  expect(stored('Risotto al tartufo nero')?.servings).toBe(4);
  await press(page, 'Aggiorna');
  await expect.poll(() => stored('Risotto al tartufo nero')?.servings).toBe(8);
});
