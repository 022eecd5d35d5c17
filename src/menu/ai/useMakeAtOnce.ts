import { useQueryClient, type QueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { isAnswerLost } from '../../core/http/errors';
import { tablesQuery } from '../../service/tables/tablesApi';
import { retryUntilAnswered } from '../../ui/writing/unconfirmedWrites';
import { categoriesQuery, subCategoriesQuery } from '../catalogueQueries';
import { makeOnServer, type BuilderRequest } from './builderApi';

/** What the server makes in one go, as the list of its ids. */
const LISTS = {
  categories: (client: QueryClient) => fetchNow(client, categoriesQuery),
  subcategories: (client: QueryClient) => fetchNow(client, subCategoriesQuery),
  tables: (client: QueryClient) => fetchNow(client, tablesQuery),
};

interface Made {
  created?: number;
  assistantMessage?: string;
}

/**
 * When the server's answer is lost, what the list holds more than before was made by it. That is looked up at once,
 * and again before the same request is repeated, so that twenty tables don't become forty.
 */
export function useMakeAtOnce() {
  const client = useQueryClient();
  const unanswered = useRef<{ request: string; before: number[] }>(undefined);

  return async function makeAtOnce(kind: keyof typeof LISTS, request: BuilderRequest): Promise<Made> {
    const readIds = async () => (await LISTS[kind](client)).map(({ id }) => id);
    const name = `${kind} ${request.text}`;
    const lost = unanswered.current?.request === name ? unanswered.current : undefined;
    const now = await readIds();
    const before = lost?.before ?? now;
    const madeIn = (ids: number[]) => ids.filter((id) => !before.includes(id)).length;

    unanswered.current = undefined;
    if (madeIn(now) > 0) return { created: madeIn(now) };
    try {
      return await makeOnServer(kind, request);
    } catch (error) {
      if (!isAnswerLost(error)) throw error;
      const created = madeIn((await retryUntilAnswered(readIds)) ?? []);
      if (created > 0) return { created };
      unanswered.current = { request: name, before };
      throw error;
    }
  };
}
