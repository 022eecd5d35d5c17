import { useQuery, type QueryKey, type UseQueryOptions } from '@tanstack/react-query';
import { useState } from 'react';

/**
 * A read of which an old answer would be a wrong one, such as today's takings. It has data only while the
 * server's last word since the screen opened was an answer: never the cache's copy of an earlier visit.
 * A form, which must not vanish under the hand, stands on `lastAnswer`: that outlives a failed re-read.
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
