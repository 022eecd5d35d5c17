import { QueryCache, QueryClient } from '@tanstack/react-query';
import { errorBody, errorStatus, hasNoAnswer, isAuthFailure } from './errors';

const OUTAGE_RETRY_MS = 15_000;

/** False if the member only has to accept the terms or complete their data first. */
const isRightRefused = (error: unknown) =>
  errorStatus(error) === 403 && isAuthFailure(error) && !errorBody(error).code;

const isOutage = (error: unknown) => error !== null && (errorStatus(error) ?? 500) >= 500;

/** Answers from before this time come from the saved cache. Device time, as in `dataUpdatedAt`. */
export const CACHE_STARTED_AT = Date.now();

/** The cache of everything that was read. All screens share it. */
export const queryClient: QueryClient = new QueryClient({
  queryCache: new QueryCache({
    // If members may no longer read something, remove what they have read before.
    onError: (error, query) => {
      if (isRightRefused(error)) query.setState({ data: undefined });
    },
    // One successful read means that the connection is back, so repeat those that got no answer.
    onSuccess: () =>
      void queryClient.refetchQueries(
        { type: 'active', predicate: ({ state }) => hasNoAnswer(state.error) },
        { cancelRefetch: false },
      ),
  }),
  defaultOptions: {
    // `networkMode` lets reads fail without a network, so that the screen can say so instead of waiting in silence.
    queries: {
      staleTime: 60_000,
      gcTime: 300_000,
      retry: 1,
      refetchOnWindowFocus: true,
      networkMode: 'always',
      refetchOnReconnect: true,
      // Poll after a failed read: no event tells when the server is back, or when a hotspot lets requests through.
      refetchInterval: ({ state }) => state.data !== undefined && isOutage(state.error) && OUTAGE_RETRY_MS,
    },
  },
});

/** The `meta` of a read that must never come from an earlier visit. It is left out of the saved cache. */
export const NEVER_SAVED = { saved: false };

/** The options of a read that starts fresh on each visit: money, or data that others change all the time. */
export const THIS_VISIT_ONLY = { staleTime: 0, gcTime: 0, meta: NEVER_SAVED };

/** Restores the saved cache of the last visit, then keeps saving it. Nothing waits for this. */
export async function startOfflineCache(): Promise<void> {
  try {
    const { restoreQueryCache, startPersistingQueryCache } = await import('../cache/queryPersistence');
    await restoreQueryCache(queryClient);
    startPersistingQueryCache(queryClient);
  } catch (error) {
    console.warn('[queryClient] persistenza offline non attiva:', error);
  }
}
