import { queryOptions } from '@tanstack/react-query';
import { apiClient, postRecord, readList, readRecord } from '../../core/http/apiClient';
import { queryClient } from '../../core/http/queryClient';
import { isRecord } from '../../core/text/json';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { buildRecipePayload, recipeToForm, type Recipe, type RecipeForm } from './recipesModel';

const PATH = '/api/recipes';

/** Keeps unknown fields, so that they are sent back with the rest. */
const normalizeRecipe = (sent: Recipe): Recipe => ({ ...sent, ...recipeToForm(sent) });

export const fetchRecipes = async () => (await readList<Recipe>(PATH)).map(normalizeRecipe);

export const recipesQuery = queryOptions({ queryKey: ['recipes'], queryFn: fetchRecipes });

export const fetchRecipe = async (id: number) => normalizeRecipe(await readRecord<Recipe>(`${PATH}/${id}`));

// Updates the cached list after a change, so that the change isn't offered again if the refresh fails.
const showInList = (id: number, fields: Partial<RecipeForm>) =>
  queryClient.setQueryData(recipesQuery.queryKey, (recipes) =>
    recipes?.map((recipe) => (recipe.id === id ? { ...recipe, ...fields } : recipe)),
  );

export const createRecipe = (recipe: Partial<RecipeForm>) => apiClient.post(PATH, recipe);

/** A field without a value is left out of the request, and is then cleared on the server. */
export async function updateRecipe(id: number, fields: RecipeForm, stored: Recipe): Promise<void> {
  await apiClient.put(`${PATH}/${id}`, { ...stored, ...fields });
  showInList(id, fields);
}

export async function switchRecipe({ id, active }: Recipe): Promise<void> {
  await apiClient.patch(`${PATH}/${id}/active`, { active: !active });
  showInList(id, { active: !active });
}

export async function deleteRecipe({ id }: Recipe): Promise<void> {
  await apiClient.delete(`${PATH}/${id}`);
  queryClient.setQueryData(recipesQuery.queryKey, (recipes) => recipes?.filter((other) => other.id !== id));
}

/** Checks after a lost answer whether the recipe was switched. */
export const confirmedSwitch = ({ id, active }: Recipe) =>
  confirmedBy(recipesQuery, (recipes) =>
    recipes.some((recipe) => recipe.id === id && recipe.active !== active),
  );

export const confirmedDeletion = ({ id }: Recipe) =>
  confirmedBy(recipesQuery, (recipes) => !recipes.some((recipe) => recipe.id === id));

// ── AI ──────────────────────────────────────────────────────────────────────────────────────────────

export type RecipeProposal = Partial<RecipeForm>;
export type RecipeMode = 'basic' | 'pro';

/**
 * Removes the ids of the original recipe. If the AI names no allergens, the existing ones stay, because cooks rely on
 * them for guests with allergies.
 */
const tidyProposal = (answer: RecipeProposal): RecipeProposal =>
  Object.fromEntries(
    Object.entries(answer).filter(
      ([name, value]) => name !== 'id' && name !== 'restaurantId' && (name !== 'allergens' || value),
    ),
  );

/** The answer is the recipe itself, or contains it as `recipe`. */
export async function generateRecipe(prompt: string, mode: RecipeMode): Promise<RecipeProposal> {
  const answer = await postRecord<RecipeProposal & { recipe?: RecipeProposal }>(`${PATH}/ai-generate`, {
    prompt,
    mode,
  });
  const recipe = isRecord(answer.recipe) ? answer.recipe : answer;
  if (!recipe.name) throw new Error('the answer holds no recipe');
  return tidyProposal(recipe);
}

export const improveRecipe = async (id: number, request: string) =>
  tidyProposal(await postRecord<RecipeProposal>(`${PATH}/${id}/ai-improve`, { request }));

export const improveRecipeDraft = async (form: RecipeForm, request: string) =>
  tidyProposal(
    await postRecord<RecipeProposal>(`${PATH}/ai-improve-draft`, {
      request,
      recipe: buildRecipePayload(form),
    }),
  );
