import { useQueryClient, type QueryKey } from '@tanstack/react-query';
import { useAction, type ActionOptions } from '../ui/useAction';

export type StatusChangeOptions<Status> = ActionOptions<[Status], void>;

/**
 * Moves one record of a list to another status. The list shows it as soon as the server agrees, so a re-read
 * that fails never offers the same step again.
 */
export function useStatusChange<Status>(
  list: QueryKey,
  id: number,
  send: (id: number, status: Status) => Promise<unknown>,
  options: StatusChangeOptions<Status>,
) {
  const client = useQueryClient();
  return useAction(async (status: Status) => {
    await send(id, status);
    // A read that began before the change would bring the old status back.
    await client.cancelQueries({ queryKey: list });
    client.setQueryData<{ id: number }[]>(list, (rows) =>
      rows?.map((row) => (row.id === id ? { ...row, status } : row)),
    );
  }, options);
}
