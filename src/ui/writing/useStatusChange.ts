import { useQueryClient, type DataTag, type QueryKey } from '@tanstack/react-query';
import { useRef } from 'react';
import { needsStep, useSeenStatus } from './seenStatus';
import { confirmedBy } from './unconfirmedWrites';
import { useAction, type Action, type ActionOptions } from './useAction';

type StatusChangeOptions<Status> = Omit<ActionOptions<[Status], void>, 'isDone'>;

/**
 * Changes the status of a record in a list, but only from the status that its buttons show, because a colleague may
 * have been quicker. The list shows the new status as soon as the server agrees, so that a failed refresh doesn't
 * offer the step again. `shown` is null if there is no record.
 */
export function useStatusChange<Row extends { id: number; status: unknown }, Target extends Row['status']>(
  list: { queryKey: DataTag<QueryKey, Row[], Error> },
  shown: NoInfer<Row> | null,
  send: (id: number, status: Target) => Promise<unknown>,
  { refresh = [], ...options }: StatusChangeOptions<Target>,
): Action<[Target]> {
  const client = useQueryClient();
  const id = shown?.id ?? 0;
  const status = shown?.status;
  const isSeen = useSeenStatus<unknown>(status);
  const seen = useRef(status);
  const { run, ...action } = useAction(
    async (target: Target) => {
      const statusIn = (rows: Row[]) => rows.find((row) => row.id === id)?.status;
      if (!(await needsStep<Row[], unknown>(client, list, statusIn, { seen: seen.current, target }))) return;
      await send(id, target);
      // A read that began before the change would bring the old status back.
      await client.cancelQueries({ queryKey: list.queryKey });
      client.setQueryData<Row[]>(list.queryKey, (rows) =>
        rows?.map((row) => (row.id === id ? { ...row, status: target } : row)),
      );
    },
    {
      ...options,
      refresh: [list.queryKey, ...refresh],
      isDone: (_client, target) =>
        confirmedBy(list, (rows) => rows.some((row) => row.id === id && row.status === target))(client),
    },
  );
  return {
    ...action,
    async run(target) {
      if (!isSeen(target)) return false;
      // Remember the status that the button showed: the list may be refreshed while a confirmation dialog is open.
      seen.current = status;
      return run(target);
    },
  };
}
