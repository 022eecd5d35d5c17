import type { FetchQueryOptions, QueryClient, QueryKey } from '@tanstack/react-query';

/**
 * What the server holds at this moment, whatever the cache says: for a change that is laid over a record, and to
 * see whether a write without an answer was made. It fails at once: whoever asks has his own way of trying again.
 */
export const fetchNow = <Data, Key extends QueryKey>(
  client: QueryClient,
  query: FetchQueryOptions<Data, Error, Data, Key>,
): Promise<Data> => client.fetchQuery({ ...query, staleTime: 0, retry: false });
