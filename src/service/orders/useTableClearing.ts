import { useQueryClient } from '@tanstack/react-query';
import { toast } from 'sonner';
import { useAction } from '../../ui/useAction';
import { notifyOrdersChanged } from './orderStream';
import { clearTable, tablesQuery } from '../tables/tablesApi';

const FAILED = 'Liberazione del tavolo non riuscita.';

/** Frees a table whose guests have left: its open orders are closed, and so is its session. */
export function useTableClearing(tableNumber: number) {
  const client = useQueryClient();

  async function clear(): Promise<boolean> {
    const tables = await client.fetchQuery(tablesQuery);
    const table = tables.find((candidate) => candidate.tableNumber === tableNumber);
    if (table) await clearTable(table.id);
    return table !== undefined;
  }

  return useAction(clear, {
    failed: FAILED,
    refresh: [['orders'], ['tables']],
    onDone: (isKnown) => {
      notifyOrdersChanged();
      if (isKnown) toast.success(`Tavolo ${tableNumber} liberato.`);
      else toast.error(`Tavolo ${tableNumber} non trovato tra i tavoli configurati.`);
    },
    describe: () => FAILED,
  });
}
