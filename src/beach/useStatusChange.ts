import { useQueryClient, type DataTag, type QueryKey } from '@tanstack/react-query';
import { confirmedBy } from '../ui/writing/unconfirmedWrites';
import { useAction, type ActionOptions } from '../ui/writing/useAction';

type StatusChangeOptions<Status> = Omit<ActionOptions<[Status], void>, 'isDone'>;

/**
 * Moves one record of a list to another status. The list shows it as soon as the server agrees, so a re-read
 * that fails never offers the same step again. After a refusal it is read again too: a colleague was quicker.
 */
export function useStatusChange<Row extends { id: number; status: unknown }, Status extends Row['status']>(
  list: { queryKey: DataTag<QueryKey, Row[], Error> },
  id: number,
  send: (id: number, status: Status) => Promise<unknown>,
  { refresh = [], ...options }: StatusChangeOptions<Status>,
) {
  const client = useQueryClient();
  return useAction(
    async (status: Status) => {
      await send(id, status);
      // A read that began before the change would bring the old status back.
      await client.cancelQueries({ queryKey: list.queryKey });
      client.setQueryData<Row[]>(list.queryKey, (rows) =>
        rows?.map((row) => (row.id === id ? { ...row, status } : row)),
      );
    },
    {
      ...options,
      refresh: [list.queryKey, ...refresh],
      isDone: (_client, status) =>
        confirmedBy(list, (rows) => rows.some((row) => row.id === id && row.status === status))(client),
    },
  );
}
