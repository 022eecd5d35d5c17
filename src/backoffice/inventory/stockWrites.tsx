import { useQueryClient, type DataTag, type QueryKey } from '@tanstack/react-query';
import { createContext, useContext, useMemo, useState, type ReactNode } from 'react';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { isSame } from '../../ui/forms/mergeEdits';
import { useAction } from '../../ui/writing/useAction';
import { inventoryKeys, NOT_DONE } from './inventoryApi';

/**
 * All tabs and dialogs of the inventory share one error message. It stays until it is closed or replaced, or until a
 * change succeeds.
 */
interface StockErrors {
  /** A new object for each failure, so that a dialog recognises its own. */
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

/** Options for `useAction` and `useRowForm`: they show failures in the shared message, and refresh the inventory. */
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

/** Returns the last failure since a dialog was opened. Dialogs show it themselves, because they cover the page. */
export function useStockDialogError(): string | undefined {
  const { failure } = useStockErrors();
  const [before] = useState(failure);
  return failure === before ? undefined : failure?.message;
}

/**
 * Changes or deletes a record of a list. `after` returns the changed record, or undefined if it is deleted. This
 * updates the cached list, and after a lost answer it shows whether the change was made.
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
