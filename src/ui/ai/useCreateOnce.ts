import { useQueryClient, type QueryKey, type UseQueryOptions } from '@tanstack/react-query';
import { useRef } from 'react';
import { errorStatus } from '../../core/http/errors';

/**
 * Creates proposals through a call that carries no request id. One whose answer was lost may be stored all the
 * same, so its retry first looks in the list for a new record of that name.
 */
export function useCreateOnce<Stored extends { id: number; name: string }, Key extends QueryKey>(
  list: UseQueryOptions<Stored[], Error, Stored[], Key> & { queryKey: Key },
) {
  const client = useQueryClient();
  /** For each unanswered name, the records that were there before it was sent. */
  const unanswered = useRef(new Map<string, Stored[]>());

  return async <Answer>(name: string, create: () => Promise<Answer>): Promise<Answer | Stored> => {
    const before = unanswered.current.get(name);
    if (before) {
      const now = await client.fetchQuery({ ...list, staleTime: 0, retry: false });
      unanswered.current.delete(name);
      const arrived = now.find(
        (record) => record.name.trim() === name.trim() && !before.some(({ id }) => id === record.id),
      );
      if (arrived) return arrived;
    }
    const known = client.getQueryData<Stored[]>(list.queryKey) ?? [];
    try {
      return await create();
    } catch (error) {
      // A gateway's 5xx says as little about what was stored as no answer does.
      if ((errorStatus(error) ?? 500) >= 500) unanswered.current.set(name, known);
      throw error;
    }
  };
}
