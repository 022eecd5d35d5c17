import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { recipesQuery } from '../../backoffice/recipes/recipesApi';
import { isAnswerLost, parseAiApiError } from '../../core/http/errors';
import { tableKeys } from '../../service/tables/tablesApi';
import { saveInTurn } from '../../ui/ai/saveInTurn';
import { useSendOnce } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { catalogueKeys } from '../catalogueQueries';
import type { BuilderRequest } from './builderApi';
import { BUILDER_NOUNS, type BuilderOutcome } from './builderOutcome';
import type { BuilderKind } from './builderRules';
import { PLANS, type Plan } from './plannedRecords';
import { useMakeAtOnce } from './useMakeAtOnce';

/** A plan that is being carried out. */
interface Job extends Plan {
  kind: BuilderKind;
  text: string;
  made: string[];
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

  async function makeAll(job: Job): Promise<BuilderOutcome> {
    const { kind, made, said, withoutHours } = job;
    const noun = BUILDER_NOUNS[kind];
    if (job.makers.length === 0 && made.length === 0)
      throw new Stopped(said || `L’AI non ha proposto ${noun}. Riprova con una richiesta più chiara.`);

    const { rest, error } = await saveInTurn(job.makers, async (make) => made.push(await make()));
    job.makers = rest;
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

  return useAction(
    async (kind: BuilderKind, request: BuilderRequest): Promise<BuilderOutcome> => {
      if (kind === 'dishes' || kind === 'menus' || kind === 'recipes') {
        const before = unfinished.current;
        if (before?.kind === kind && before.text === request.text) return makeAll(before);
        // Until here nothing is stored, so that a lost answer is a failure like any other.
        const plan = await PLANS[kind]({ client, sendOnce }, request).catch((error) => {
          throw new Stopped(parseAiApiError(error, failed));
        });
        return makeAll({ ...plan, kind, text: request.text, made: [] });
      }
      const { created = 0, assistantMessage: said } = await makeAtOnce(kind, request);
      return { kind, created, names: [], said, withoutHours: [] };
    },
    {
      failed,
      describe: (error, fallback) =>
        error instanceof Stopped ? error.message : parseAiApiError(error, fallback),
      ifUnconfirmed:
        'La risposta non è arrivata: guarda nell’elenco se è già stato creato qualcosa, prima di riprovare.',
      refresh: [...catalogueKeys, recipesQuery.queryKey, ...tableKeys],
      inPlace: true,
      onFailed,
      onDone: (outcome, _kind, request) => onDone(outcome, request),
    },
  );
}
