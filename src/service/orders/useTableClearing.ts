import { useQueryClient } from '@tanstack/react-query';
import { toast } from 'sonner';
import { useAction } from '../../ui/writing/useAction';
import { openOrdersAt } from './orderLists';
import { latestOrdersQuery } from './ordersApi';
import type { Order } from './ordersModel';
import { notifyOrdersChanged } from './orderStream';
import { clearTable, tablesQuery } from '../tables/tablesApi';

const FAILED = 'Liberazione del tavolo non riuscita.';
const ORDERED_MEANWHILE = new Error(
  'Nel frattempo è arrivato un altro ordine da questo tavolo: controllalo prima di liberarlo.',
);

/** Frees a table whose guests have left: its open orders are closed, and so is its session. */
export function useTableClearing(tableNumber: number) {
  const client = useQueryClient();

  /** An order that came while staff were being asked would be closed unseen, and never cooked. */
  async function checkNothingCame(seen: readonly Order[]): Promise<void> {
    const orders = await client.fetchQuery(latestOrdersQuery).catch(() => []);
    const isSeen = ({ id }: Order) => seen.some((order) => order.id === id);
    if (!openOrdersAt(orders, tableNumber).every(isSeen)) throw ORDERED_MEANWHILE;
  }

  async function clear(seen: readonly Order[]): Promise<boolean> {
    await checkNothingCame(seen);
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
    describe: (error) => (error === ORDERED_MEANWHILE ? ORDERED_MEANWHILE.message : FAILED),
  });
}
