import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import {
  createRecipe,
  generateRecipe,
  recipesQuery,
  type RecipeProposal,
} from '../../backoffice/recipes/recipesApi';
import { isAnswerLost, parseAiApiError } from '../../core/http/errors';
import { tableKeys } from '../../service/tables/tablesApi';
import { saveInTurn } from '../../ui/ai/saveInTurn';
import { byName, useSendOnce } from '../../ui/writing/lostAnswers';
import { useAction } from '../../ui/writing/useAction';
import { catalogueKeys, dishesQuery } from '../catalogueQueries';
import { createProposedDish } from '../dishes/dishesApi';
import { createMenu, menusQuery, saveSchedule, suggestMenus } from '../menus/menusApi';
import { proposeDishes, type BuilderRequest } from './builderApi';
import { BUILDER_NOUNS, type BuilderOutcome } from './builderOutcome';
import { hoursForMenu, menuCountIn, recipeCountIn, type BuilderKind } from './builderRules';
import { useMakeAtOnce } from './useMakeAtOnce';

/** Makes one record and tells its name. */
type Maker = () => Promise<string>;

interface Job {
  kind: BuilderKind;
  text: string;
  made: string[];
  /** What is still to be made. */
  rest: Maker[];
  said?: string;
  withoutHours: string[];
}

/** Says what was made before it stopped; the server's own words are in it already. */
class Stopped extends Error {}

interface CatalogueBuilderOptions {
  failed?: string;
  onFailed?: () => void;
  onDone: (outcome: BuilderOutcome, request: BuilderRequest) => void;
}

/**
 * Has the AI make categories, dishes, menus, recipes and tables. Where the third of five records is refused, the same
 * request goes on with the third: nothing is made twice.
 */
export function useCatalogueBuilder({
  failed = 'Richiesta AI non riuscita.',
  onFailed,
  onDone,
}: CatalogueBuilderOptions) {
  const client = useQueryClient();
  const sendOnce = useSendOnce();
  const unfinished = useRef<Job>(undefined);
  const makeAtOnce = useMakeAtOnce();

  async function plan(kind: 'dishes' | 'menus' | 'recipes', request: BuilderRequest): Promise<Job> {
    const { text } = request;
    const job: Job = { kind, text, made: [], rest: [], withoutHours: [] };
    // A record whose answer is lost is looked for among those that weren't there before.
    const readNow = { staleTime: 0, retry: false };

    if (kind === 'dishes') {
      await client.fetchQuery({ ...dishesQuery, ...readNow });
      const { dishes, said } = await proposeDishes(request);
      const rest = dishes.map((dish) => async () => {
        const name = dish.name ?? '';
        await sendOnce(() => createProposedDish(dish), byName(dishesQuery, name));
        return name;
      });
      return { ...job, said, rest };
    }

    if (kind === 'menus') {
      await client.fetchQuery({ ...menusQuery, ...readNow });
      const suggestions = await suggestMenus({
        count: menuCountIn(text),
        menuType: '',
        occasion: '',
        season: '',
        additionalContext: text,
      });
      job.rest = suggestions.map(({ name, description }) => async () => {
        const menu = { name, description: description ?? '' };
        const { id } = await sendOnce(() => createMenu(menu), byName(menusQuery, name));
        const hours = hoursForMenu(name);
        // The menu is there: hours that can't be saved are named, and don't stop the others.
        const hasHours =
          hours &&
          (await saveSchedule(id, hours).then(
            () => true,
            () => false,
          ));
        if (!hasHours) job.withoutHours.push(name);
        return name;
      });
      return job;
    }

    await client.fetchQuery({ ...recipesQuery, ...readNow });
    const { asked, made } = recipeCountIn(text);
    const rest = Array.from({ length: made }, (_, index) => {
      let recipe: RecipeProposal | undefined;
      return async () => {
        const prompt = asked > 1 ? `${text} (ricetta ${index + 1} di ${asked})` : text;
        const written = (recipe ??= await generateRecipe(prompt, 'basic'));
        const name = written.name ?? '';
        await sendOnce(async () => void (await createRecipe(written)), byName(recipesQuery, name));
        return name;
      };
    });
    return { ...job, rest };
  }

  async function makeAll(job: Job): Promise<BuilderOutcome> {
    const { kind, made, said, withoutHours } = job;
    const noun = BUILDER_NOUNS[kind];
    if (job.rest.length === 0 && made.length === 0)
      throw new Stopped(said || `L’AI non ha proposto ${noun}. Riprova con una richiesta più chiara.`);

    const { rest, error } = await saveInTurn(job.rest, async (make) => made.push(await make()));
    job.rest = rest;
    if (rest.length > 0) {
      unfinished.current = job;
      const reason = isAnswerLost(error) ? 'La risposta non è arrivata.' : parseAiApiError(error, failed);
      const total = made.length + rest.length;
      throw new Stopped(
        made.length === 0
          ? reason
          : `Ho creato ${made.length} di ${total} ${noun}: ${made.join(', ')}. Poi mi sono fermato: ${reason} Riprova: creo solo quello che manca.`,
      );
    }
    unfinished.current = undefined;
    return { kind, created: made.length, names: made, said, withoutHours };
  }

  const building = useAction(
    async (kind: BuilderKind, request: BuilderRequest): Promise<BuilderOutcome> => {
      if (kind === 'dishes' || kind === 'menus' || kind === 'recipes') {
        const before = unfinished.current;
        if (before?.kind === kind && before.text === request.text) return makeAll(before);
        // Until here nothing is stored, so that a lost answer is a failure like any other.
        const job = await plan(kind, request).catch((error) => {
          throw new Stopped(parseAiApiError(error, failed));
        });
        return makeAll(job);
      }
      const { created = 0, assistantMessage: said } = await makeAtOnce(kind, request);
      return { kind, created, names: [], said, withoutHours: [] };
    },
    {
      failed,
      describe: (error, fallback) =>
        error instanceof Stopped ? error.message : parseAiApiError(error, fallback),
      ifLost:
        'La risposta non è arrivata: guarda nell’elenco se è già stato creato qualcosa, prima di riprovare.',
      refresh: [...catalogueKeys, recipesQuery.queryKey, ...tableKeys],
      inPlace: true,
      onFailed,
      onDone: (outcome, _kind, request) => onDone(outcome, request),
    },
  );
  return building;
}
