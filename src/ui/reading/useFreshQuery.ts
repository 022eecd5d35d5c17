import { useQuery, type QueryKey, type UseQueryOptions } from '@tanstack/react-query';
import { useState } from 'react';

/**
 * A query whose cached answer could be wrong, such as today's takings. `data` only has an answer that arrived since the
 * screen opened, and is undefined after a failed refresh. Forms use `lastAnswer` instead, which survives a failed
 * refresh, because they must not disappear while somebody is typing.
 */
export function useFreshQuery<Data, Key extends QueryKey>(options: UseQueryOptions<Data, Error, Data, Key>) {
  const [openedAt] = useState(Date.now);
  const read = useQuery({ ...options, staleTime: 0 });
  const { data, dataUpdatedAt, error, errorUpdatedAt, isError } = read;
  const lastAnswer = dataUpdatedAt >= openedAt ? data : undefined;
  const fresh = isError ? undefined : lastAnswer;
  const failed = fresh === undefined && errorUpdatedAt >= openedAt;
  return { data: fresh, lastAnswer, failed, error: failed ? error : null, refetch: read.refetch };
}
