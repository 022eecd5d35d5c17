import { QueryCache, QueryClient } from '@tanstack/react-query';
import { errorBody, errorStatus, hasNoAnswer, isAuthFailure } from './errors';

const OUTAGE_RETRY_MS = 15_000;

/** Not for a member who has first to accept the terms or to complete his data. */
const isRightRefused = (error: unknown) =>
  errorStatus(error) === 403 && isAuthFailure(error) && !errorBody(error).code;

const isOutage = (error: unknown) => error !== null && (errorStatus(error) ?? 500) >= 500;

/** An answer that is older than this comes from the saved cache. By the clock that dates the answers. */
export const CACHE_STARTED_AT = Date.now();

/** What the screens have read, shared between them. */
export const queryClient: QueryClient = new QueryClient({
  queryCache: new QueryCache({
    // Who may no longer read something doesn't go on seeing what he read before.
    onError: (error, query) => {
      if (isRightRefused(error)) query.setState({ data: undefined });
    },
    // One read that is answered tells that the line is back: those that had no answer are repeated.
    onSuccess: () =>
      void queryClient.refetchQueries(
        { type: 'active', predicate: ({ state }) => hasNoAnswer(state.error) },
        { cancelRefetch: false },
      ),
  }),
  defaultOptions: {
    // Without a network a read fails and says so, instead of waiting in silence.
    queries: {
      staleTime: 60_000,
      gcTime: 300_000,
      retry: 1,
      refetchOnWindowFocus: true,
      networkMode: 'always',
      refetchOnReconnect: true,
      // A failed read is polled: no event tells that the server is back or that a hotspot lets requests through.
      refetchInterval: ({ state }) => state.data !== undefined && isOutage(state.error) && OUTAGE_RETRY_MS,
    },
  },
});

/** The `meta` of a read that must never come from an earlier visit: it is left out of the saved cache. */
export const NEVER_SAVED = { saved: false };

/** The options of a read that begins anew with each visit: money, or what others change all the time. */
export const THIS_VISIT_ONLY = { staleTime: 0, gcTime: 0, meta: NEVER_SAVED };

/** Brings back what was read before the app was closed, then keeps saving. Nothing waits for it. */
export async function startOfflineCache(): Promise<void> {
  try {
    const { restoreQueryCache, startPersistingQueryCache } = await import('../cache/queryPersistence');
    await restoreQueryCache(queryClient);
    startPersistingQueryCache(queryClient);
  } catch (error) {
    console.warn('[queryClient] persistenza offline non attiva:', error);
  }
}
