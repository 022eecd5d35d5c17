/*
 * Wraps switching and deleting a recipe as UI actions with an Italian error text, a check whether
 * the change took place, and a refresh of the recipe list.
 */
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { deleteRecipe, recipesQuery, confirmedDeletion, confirmedSwitch, switchRecipe } from './recipesApi';
import type { Recipe } from './recipesModel';

/**
 * Leaves out `isDone` and `refresh`: both hooks set these after spreading the outcome, so a caller
 * can't replace them.
 */
type Outcome = Pick<ActionOptions<[], void>, 'failed' | 'describe' | 'onFailed' | 'onDone'>;

const refresh = [recipesQuery.queryKey];

/** Activates or deactivates a recipe. The phone passes error messages of its own. */
export const useRecipeSwitch = (recipe: Recipe, outcome?: Outcome) =>
  useAction(() => switchRecipe(recipe), {
    failed: 'Lo stato della ricetta non è cambiato.',
    ...outcome,
    isDone: confirmedSwitch(recipe),
    refresh,
  });

export const useRecipeRemoval = (recipe: Recipe, outcome?: Outcome) =>
  useAction(() => deleteRecipe(recipe), {
    failed: 'La ricetta non è stata eliminata.',
    ...outcome,
    isDone: confirmedDeletion(recipe),
    refresh,
  });
