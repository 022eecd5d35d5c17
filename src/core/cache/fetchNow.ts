import type { FetchQueryOptions, QueryClient, QueryKey } from '@tanstack/react-query';

/**
 * Reads from the server and ignores the cache. Used to apply a change to the current record, and to check whether a
 * write without an answer was made. Fails at once, because callers have their own way to retry.
 */
export const fetchNow = <Data, Key extends QueryKey>(
  client: QueryClient,
  query: FetchQueryOptions<Data, Error, Data, Key>,
): Promise<Data> => client.fetchQuery({ ...query, staleTime: 0, retry: false });
