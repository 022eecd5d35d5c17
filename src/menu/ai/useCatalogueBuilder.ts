import { useQueryClient, type QueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import {
  createRecipe,
  generateRecipe,
  recipesQuery,
  type RecipeProposal,
} from '../../backoffice/recipes/recipesApi';
import { fetchNow } from '../../core/cache/fetchNow';
import { postRecord } from '../../core/http/apiClient';
import { isAnswerLost, parseAiApiError, WordedError } from '../../core/http/errors';
import { useAuth } from '../../core/session/staffSession';
import type { AiChatTurn } from '../../core/text/aiMessage';
import { asArray } from '../../core/text/values';
import { tableKeys, tablesQuery } from '../../service/tables/tablesApi';
import { saveInTurn } from '../../ui/ai/saveInTurn';
import { byName, useSendOnce } from '../../ui/writing/sendOnce';
import { retryUntilAnswered } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { catalogueKeys, categoriesQuery, dishesQuery, subCategoriesQuery } from '../catalogueQueries';
import { STRUCTURE_AI_TASKS } from '../categories/structureAi';
import { createProposedDish } from '../dishes/dishesApi';
import type { Dish } from '../dishes/dishesModel';
import { createMenu, menusQuery, saveSchedule, suggestMenus } from '../menus/menusApi';
import { hoursForMenu, menuCountIn, recipeCountIn, type BuilderKind } from './builderRules';
import { BUILDER_NOUNS, type BuilderOutcome } from './builderTexts';
import { expectNewDishes, findNewDishes } from './newDishes';

/** The server creates categories and tables. Dishes, menus and recipes are proposed by the AI, and saved from here. */

interface BuilderRequest {
  text: string;
  /** Earlier messages of the same step. */
  conversation?: AiChatTurn[];
}

interface Tools {
  client: QueryClient;
  sendOnce: ReturnType<typeof useSendOnce>;
  venue: number | undefined;
}

/** Proposed records that are being saved. */
interface Job {
  /** Each function saves one record and returns its name. */
  makers: (() => Promise<string>)[];
  made: string[];
  /** The AI's message. */
  said?: string;
  /** Menus that were saved without opening hours so far. */
  withoutHours: string[];
}

// ── Proposals ───────────────────────────────────────────────────────────────────────────────────────
// Each plan reads its list first, so that a record whose answer was lost can be found among the new ones.

async function planDishes(
  { client, sendOnce, venue }: Tools,
  { text, conversation }: BuilderRequest,
): Promise<Job> {
  const priceList = await fetchNow(client, dishesQuery);
  const answer = await postRecord<{ dishes?: unknown; assistantMessage?: string }>(
    '/api/dishes/ai-suggest-create',
    { prompt: text, conversation },
  );
  const proposed = asArray<Partial<Dish>>(answer.dishes).map((dish) => ({ ...dish, name: dish.name ?? '' }));
  expectNewDishes(venue, proposed, priceList);
  const makers = proposed.map((dish) => async () => {
    // Not on sale until staff have seen the price in `DishesToSell`.
    const hidden = { ...dish, available: false };
    await sendOnce(() => createProposedDish(hidden), byName(dishesQuery, dish.name));
    return dish.name;
  });
  return { makers, made: [], said: answer.assistantMessage, withoutHours: [] };
}

async function planMenus({ client, sendOnce }: Tools, { text }: BuilderRequest): Promise<Job> {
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
    // The menu exists already. If its hours can't be saved, report that at the end, and continue with the others.
    if (!(await saveHours(id, name))) withoutHours.push(name);
    return name;
  });
  return { makers, made: [], withoutHours };
}

async function saveHours(menuId: number, name: string): Promise<boolean> {
  const hours = hoursForMenu(name);
  if (!hours) return false;
  return saveSchedule(menuId, hours).then(
    () => true,
    () => false,
  );
}

async function planRecipes({ client, sendOnce }: Tools, { text }: BuilderRequest): Promise<Job> {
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
  return { makers, made: [], withoutHours: [] };
}

const PLANS = { dishes: planDishes, menus: planMenus, recipes: planRecipes };

// ── Server jobs ─────────────────────────────────────────────────────────────────────────────────────

const ON_SERVER = {
  categories: {
    path: STRUCTURE_AI_TASKS.generateCategories.path,
    list: (client: QueryClient) => fetchNow(client, categoriesQuery),
  },
  subcategories: {
    path: STRUCTURE_AI_TASKS.generateSubCategories.path,
    list: (client: QueryClient) => fetchNow(client, subCategoriesQuery),
  },
  tables: {
    path: '/api/tables/ai/generate',
    list: (client: QueryClient) => fetchNow(client, tablesQuery),
  },
};

interface Made {
  created?: number;
  assistantMessage?: string;
}

/**
 * After a lost answer, new records in the list show that the request succeeded. The list is checked again before the
 * same request is repeated, so that twenty tables don't become forty.
 */
function useMakeOnServer() {
  const client = useQueryClient();
  const unanswered = useRef<{ request: string; before: number[] }>(undefined);

  return async function makeOnServer(
    kind: keyof typeof ON_SERVER,
    { text, conversation }: BuilderRequest,
  ): Promise<Made> {
    const { path, list } = ON_SERVER[kind];
    const readIds = async () => (await list(client)).map(({ id }) => id);
    const request = `${kind} ${text}`;
    const lost = unanswered.current?.request === request ? unanswered.current : undefined;
    const now = await readIds();
    const before = lost?.before ?? now;
    const madeIn = (ids: number[]) => ids.filter((id) => !before.includes(id)).length;

    unanswered.current = undefined;
    if (madeIn(now) > 0) return { created: madeIn(now) };
    try {
      return await postRecord<Made>(path, { instructions: text, conversation });
    } catch (error) {
      // Only this attempt was refused. The records of an earlier, unanswered one may still appear.
      unanswered.current = lost;
      if (!isAnswerLost(error)) throw error;
      const created = madeIn((await retryUntilAnswered(readIds)) ?? []);
      if (created > 0) return { created };
      unanswered.current = { request, before };
      throw error;
    }
  };
}

// ── Runs ────────────────────────────────────────────────────────────────────────────────────────────

interface CatalogueBuilderOptions {
  failed?: string;
  onFailed?: () => void;
  onDone: (outcome: BuilderOutcome, request: BuilderRequest) => void;
}

/** Lets the AI create records. If saving stops at the third of five, the same request continues there. */
export function useCatalogueBuilder({
  failed = 'Richiesta AI non riuscita.',
  onFailed,
  onDone,
}: CatalogueBuilderOptions) {
  const client = useQueryClient();
  const sendOnce = useSendOnce();
  const venue = useAuth().me?.restaurantId;
  const unfinished = useRef<{ request: string; job: Job }>(undefined);
  const makeOnServer = useMakeOnServer();

  async function makeProposed(kind: keyof typeof PLANS, request: BuilderRequest): Promise<BuilderOutcome> {
    const name = `${kind} ${request.text}`;
    const job =
      unfinished.current?.request === name
        ? unfinished.current.job
        : // Nothing is saved yet, so a lost answer is an ordinary failure.
          await PLANS[kind]({ client, sendOnce, venue }, request).catch((error) => {
            throw new WordedError(parseAiApiError(error, failed));
          });
    const { made, said, withoutHours } = job;
    const noun = BUILDER_NOUNS[kind];
    if (job.makers.length === 0 && made.length === 0)
      throw new WordedError(said || `L'AI non ha proposto ${noun}. Riprova con una richiesta più chiara.`);

    const { rest, error } = await saveInTurn(job.makers, async (make) => made.push(await make()));
    job.makers = rest;
    unfinished.current = rest.length > 0 ? { request: name, job } : undefined;
    // `DishesToSell` does this, too, but only while it is shown. The user may be about to rename the dishes elsewhere.
    if (kind === 'dishes')
      await fetchNow(client, dishesQuery).then(
        (priceList) => findNewDishes(venue, priceList),
        () => undefined,
      );
    if (rest.length === 0) return { kind, created: made.length, names: made, said, withoutHours };

    const reason = isAnswerLost(error) ? 'La risposta non è arrivata.' : parseAiApiError(error, failed);
    if (made.length === 0) throw new WordedError(reason);
    throw new WordedError(
      `Ho creato ${made.length} di ${made.length + rest.length} ${noun}: ${made.join(', ')}. Poi mi sono fermato: ${reason} Riprova: creo solo quello che manca.`,
    );
  }

  return useAction(
    async (kind: BuilderKind, request: BuilderRequest): Promise<BuilderOutcome> => {
      if (kind === 'dishes' || kind === 'menus' || kind === 'recipes') return makeProposed(kind, request);
      const { created = 0, assistantMessage: said } = await makeOnServer(kind, request);
      return { kind, created, names: [], said, withoutHours: [] };
    },
    {
      failed,
      describe: parseAiApiError,
      ifUnconfirmed: "Non sappiamo se è già stato creato qualcosa: guarda nell'elenco prima di riprovare.",
      refresh: [...catalogueKeys, recipesQuery.queryKey, ...tableKeys],
      inPlace: true,
      onFailed,
      onDone: (outcome, _kind, request) => onDone(outcome, request),
    },
  );
}
