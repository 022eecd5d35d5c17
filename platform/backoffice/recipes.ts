/*
 * Stores each venue's recipes and lets its kitchen staff read, add, replace, switch on or off and
 * delete them. A complete recipe passes through `readRecipe`, which applies the readers in
 * `FIELDS`, whether it comes from a request or from other code through `addRecipe`. The routes for
 * the recipe writer only return their result, so the client has to send it back to keep it.
 */
import {
  EMPTY_RECIPE_FORM,
  RECIPE_DIFFICULTY_LABELS,
  type Recipe,
  type RecipeDifficulty,
  type RecipeForm,
} from '../../src/backoffice/recipes/recipesModel';
import { changesFor, writeRecipe } from '../ai/recipeWriter';
import {
  atLeast,
  decimal,
  filledText,
  flag,
  integer,
  json,
  oneOf,
  orNull,
  read,
  readAll,
  text,
} from '../kit/fields';
import type { Server } from '../kit/server';
import { venueTable, type Venue } from '../kit/store';
import { staff } from '../venue/staff';

export const recipes = venueTable<Recipe>('recipes');

const count = orNull(atLeast(0, integer));
const amount = orNull(atLeast(0, decimal));
const level = orNull(oneOf(...(Object.keys(RECIPE_DIFFICULTY_LABELS) as RecipeDifficulty[])));
const READERS = {
  servings: count,
  prepTimeMinutes: count,
  cookTimeMinutes: count,
  difficultyLevel: level,
  costPerPortion: amount,
  phLevel: amount,
  active: flag,
};
/**
 * A form field without an entry in `READERS` is read as optional text, so a new number or flag in
 * the form needs its own reader there.
 */
const TEXTS = Object.keys(EMPTY_RECIPE_FORM).filter((field) => !(field in READERS));
const FIELDS = { ...Object.fromEntries(TEXTS.map((field) => [field, orNull(text)])), ...READERS };

/** Reads a complete recipe. Missing fields lose their value. */
const readRecipe = (body: unknown): RecipeForm => ({
  ...(Object.fromEntries(Object.keys(FIELDS).map((field) => [field, null])) as unknown as RecipeForm),
  active: true,
  ...read(body, FIELDS),
  ...readAll(body, { name: filledText }),
});

export const addRecipe = (venue: Venue, fields: Partial<RecipeForm>) =>
  recipes(venue).add({ ...readRecipe(fields), restaurantId: venue.id });

export function recipeRoutes(server: Server): void {
  const PATH = '/api/recipes';
  const kitchen = staff('RECIPES');

  server.get(PATH, kitchen, ({ venue }) => recipes(venue).all());
  server.get(`${PATH}/:id`, kitchen, ({ venue, id }) => recipes(venue).get(id));
  server.post(PATH, kitchen, ({ venue, body }) => void addRecipe(venue, json(body, 'richiesta')));
  // Replaces the whole recipe: a body with only a name leaves the other fields null and the recipe
  // active. To change just the flag, use the route below, which keeps the rest.
  server.put(
    `${PATH}/:id`,
    kitchen,
    ({ venue, id, body }) => void recipes(venue).change(id, readRecipe(body)),
  );
  server.patch(`${PATH}/:id/active`, kitchen, ({ venue, id, body }) => {
    recipes(venue).change(id, readAll(body, { active: flag }));
  });
  server.delete(`${PATH}/:id`, kitchen, ({ venue, id }) => recipes(venue).remove(id));

  server.post(`${PATH}/ai-generate`, kitchen, ({ body }) => {
    const { prompt, mode } = readAll(body, { prompt: filledText, mode: oneOf('basic', 'pro') });
    return { recipe: writeRecipe(prompt, mode === 'pro') };
  });
  server.post(`${PATH}/:id/ai-improve`, kitchen, ({ venue, id, body }) => {
    const { id: _id, restaurantId: _venue, ...recipe } = recipes(venue).get(id);
    // The changes come last, so they win over the recipe's own values, and fields that they don't
    // mention stay as they were.
    return { ...recipe, ...changesFor(recipe, readAll(body, { request: filledText }).request) };
  });
  server.post(`${PATH}/ai-improve-draft`, kitchen, ({ body }) => {
    const { request, recipe } = readAll(body, { request: filledText, recipe: json });
    return { ...recipe, ...changesFor(recipe, request) };
  });
}
