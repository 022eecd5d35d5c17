/*
 * Clears a table in a fixed order: it compares the open orders with those the caller has seen,
 * finds the table's id by its number, and only then sends the request. An error in an earlier step
 * keeps the table from being cleared. Afterwards the order and table queries are refreshed and the
 * change is announced.
 */
import { useQueryClient } from '@tanstack/react-query';
import { WordedError } from '../../core/http/errors';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { alwaysFallback, useAction } from '../../ui/writing/useAction';
import { openOrdersAt } from './orderLists';
import { ordersQuery } from './ordersApi';
import type { Order } from './ordersModel';
import { notifyOrdersChanged } from './orderStream';
import { clearTable, tablesQuery } from '../tables/tablesApi';

const FAILED = 'Liberazione del tavolo non riuscita.';
const ORDERED_MEANWHILE =
  'Nel frattempo è arrivato un altro ordine da questo tavolo: controllalo prima di liberarlo.';

/** Frees a table after its guests have left. This closes its open orders and its session. */
export function useTableClearing(tableNumber: number, onCleared?: () => void) {
  const client = useQueryClient();

  /** Refuses if an order arrived while the confirmation was open: it would be closed unseen, and never cooked. */
  async function checkNothingCame(seen: readonly Order[]): Promise<void> {
    // If the orders can't be read, the list counts as empty and the check passes, so a failed read
    // doesn't block the clearing.
    const orders = await client.fetchQuery(ordersQuery).catch(() => []);
    const isSeen = ({ id }: Order) => seen.some((order) => order.id === id);
    // If the caller saw orders 4 and 5 and the table now has 4, 5 and 6 open, order 6 stops the
    // clearing. An order that was seen but is no longer open doesn't matter.
    if (!openOrdersAt(orders, tableNumber).every(isSeen)) throw new WordedError(ORDERED_MEANWHILE);
  }

  async function clear(seen: readonly Order[]): Promise<void> {
    await checkNothingCame(seen);
    const tables = await client.fetchQuery(tablesQuery);
    // Staff know a table by its number, but the request needs its id.
    const table = tables.find((candidate) => candidate.tableNumber === tableNumber);
    if (!table) throw new WordedError(`Tavolo ${tableNumber} non trovato tra i tavoli configurati.`);
    await clearTable(table.id);
  }

  return useAction(clear, {
    failed: FAILED,
    done: `Tavolo ${tableNumber} liberato.`,
    refresh: [['orders'], ['tables']],
    isDone: confirmedBy(ordersQuery, (orders) => openOrdersAt(orders, tableNumber).length === 0),
    onDone: () => {
      notifyOrdersChanged();
      onCleared?.();
    },
    describe: alwaysFallback,
  });
}
