import { useQueryClient, type DataTag, type QueryKey } from '@tanstack/react-query';
import { createContext, useContext, useMemo, useState, type ReactNode } from 'react';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { isSame } from '../../ui/forms/mergeEdits';
import { useAction } from '../../ui/writing/useAction';
import { inventoryKeys, NOT_DONE } from './inventoryApi';

/**
 * The store room has one line for whatever goes wrong in its tabs and dialogs. It stays until it is closed, replaced
 * or overtaken by a change that works.
 */
interface StockErrors {
  /** A new object for each failure, so that a dialog knows its own. */
  failure: { message: string } | undefined;
  tell: (message: string) => void;
}

const StockErrorsContext = createContext<StockErrors>({ failure: undefined, tell: () => {} });
export const useStockErrors = () => useContext(StockErrorsContext);

export function StockErrorsProvider({ children }: { children: ReactNode }) {
  const [failure, setFailure] = useState<StockErrors['failure']>();
  const errors = useMemo(
    () => ({ failure, tell: (message: string) => setFailure(message ? { message } : undefined) }),
    [failure],
  );
  return <StockErrorsContext value={errors}>{children}</StockErrorsContext>;
}

/** For `useAction` and `useRowForm`: where a failure shows, and what is read again after a change. */
export function useStockWrite(then?: () => void) {
  const { tell } = useStockErrors();
  return {
    failed: NOT_DONE,
    refresh: inventoryKeys,
    onFailed: tell,
    onStored: () => tell(''),
    onDone: then,
  };
}

/** For a dialog, which lies over the page's line: what has gone wrong since it was opened. */
export function useStockDialogError(): string | undefined {
  const { failure } = useStockErrors();
  const [before] = useState(failure);
  return failure === before ? undefined : failure?.message;
}

/**
 * Changes one record of a list. `after` tells what becomes of it, none for a record that goes: the list shows that
 * as soon as the server agrees, and a lost answer is settled by it.
 */
export function useStockRowChange<Row extends { id: number }>(
  list: { queryKey: DataTag<QueryKey, Row[], Error> },
  send: (id: number) => Promise<unknown>,
  after: (row: Row) => Row | undefined,
) {
  const client = useQueryClient();
  return useAction(
    async (id: number): Promise<void> => {
      await send(id);
      await client.cancelQueries({ queryKey: list.queryKey });
      client.setQueryData<Row[]>(list.queryKey, (rows) =>
        rows?.flatMap((row) => (row.id === id ? (after(row) ?? []) : row)),
      );
    },
    {
      ...useStockWrite(),
      isDone: (_client, id) =>
        confirmedBy(list, (rows) => rows.every((row) => row.id !== id || isSame(row, after(row))))(client),
    },
  );
}
