import type { QueryClient } from '@tanstack/react-query';
import {
  createRecipe,
  generateRecipe,
  recipesQuery,
  type RecipeProposal,
} from '../../backoffice/recipes/recipesApi';
import { fetchNow } from '../../core/cache/fetchNow';
import { byName, type useSendOnce } from '../../ui/writing/unconfirmedWrites';
import { dishesQuery } from '../catalogueQueries';
import { createProposedDish } from '../dishes/dishesApi';
import { createMenu, menusQuery, saveSchedule, suggestMenus } from '../menus/menusApi';
import { proposeDishes, type BuilderRequest } from './builderApi';
import { hoursForMenu, menuCountIn, recipeCountIn } from './builderRules';

/** What the AI proposes and this device then stores, a record at a time. */
export interface Plan {
  /** Each makes one record and tells its name. */
  makers: (() => Promise<string>)[];
  /** What the AI says of it. */
  said?: string;
  /** Menus that got no hours, as they are made. */
  withoutHours: string[];
}

interface Tools {
  client: QueryClient;
  sendOnce: ReturnType<typeof useSendOnce>;
}

// Each plan reads its list first: a record whose answer is lost is looked for among those that weren't there before.

async function planDishes({ client, sendOnce }: Tools, request: BuilderRequest): Promise<Plan> {
  await fetchNow(client, dishesQuery);
  const { dishes, said } = await proposeDishes(request);
  const makers = dishes.map((dish) => async () => {
    const name = dish.name ?? '';
    await sendOnce(() => createProposedDish(dish), byName(dishesQuery, name));
    return name;
  });
  return { makers, said, withoutHours: [] };
}

async function planMenus({ client, sendOnce }: Tools, { text }: BuilderRequest): Promise<Plan> {
  await fetchNow(client, menusQuery);
  const suggestions = await suggestMenus({
    count: menuCountIn(text),
    menuType: '',
    occasion: '',
    season: '',
    additionalContext: text,
  });
  const withoutHours: string[] = [];
  const makers = suggestions.map(({ name, description }) => async () => {
    const menu = { name, description: description ?? '' };
    const { id } = await sendOnce(() => createMenu(menu), byName(menusQuery, name));
    // The menu is there: hours that can't be saved are named, and don't stop the others.
    if (!(await saveHours(id, name))) withoutHours.push(name);
    return name;
  });
  return { makers, withoutHours };
}

async function saveHours(menuId: number, name: string): Promise<boolean> {
  const hours = hoursForMenu(name);
  if (!hours) return false;
  return saveSchedule(menuId, hours).then(
    () => true,
    () => false,
  );
}

async function planRecipes({ client, sendOnce }: Tools, { text }: BuilderRequest): Promise<Plan> {
  await fetchNow(client, recipesQuery);
  const { asked, made } = recipeCountIn(text);
  const makers = Array.from({ length: made }, (_, index) => {
    let recipe: RecipeProposal | undefined;
    return async () => {
      const prompt = asked > 1 ? `${text} (ricetta ${index + 1} di ${asked})` : text;
      const written = (recipe ??= await generateRecipe(prompt, 'basic'));
      const name = written.name ?? '';
      await sendOnce(async () => void (await createRecipe(written)), byName(recipesQuery, name));
      return name;
    };
  });
  return { makers, withoutHours: [] };
}

export const PLANS = { dishes: planDishes, menus: planMenus, recipes: planRecipes };
