import { displayEuroCents } from '../../core/text/money';
import { pluralize, groupBy } from '../../core/text/values';
import { byTimeSent } from '../kitchen/kitchenModel';
import { isUnpaid, lastChangeOf, owedCents, type Order } from '../orders/ordersModel';
import { isActiveOrder } from '../orders/orderStatus';
import { byTableNumber, type DiningTable } from './tablesModel';
import { minutesSince, waitsTooLong } from '../orders/waitingTimes';

/** The dining room at a glance: one tile for each table. */

export const TABLE_TILE_METRICS = [
  { id: 'coperti', label: 'Coperti' },
  { id: 'conto', label: 'Conto' },
  { id: 'attesa', label: 'Da quanto' },
  { id: 'portata', label: 'Portata' },
] as const;
export type TableTileMetric = (typeof TABLE_TILE_METRICS)[number]['id'];

export interface TableTile {
  tableId: number;
  tableNumber: number;
  roomName: string | null;
  tone: 'neutral' | 'late' | 'ready' | 'mine' | 'other';
  state: string;
  /** What the chosen metric says of the table. */
  value: string;
  /** Oldest first: the first is the first course. */
  activeOrders: Order[];
  /** What its guests still owe, in euros. */
  total: number;
  /** They have paid all that they ordered. */
  isPaid: boolean;
}

interface TileOptions {
  metric: TableTileMetric;
  /** The tables that whoever looks is serving. */
  mineTableNumbers: ReadonlySet<number>;
  now?: number;
}

/** Oldest first, by the number of the table. */
export function openOrdersByTable(orders: readonly Order[]): Map<number | null, Order[]> {
  const open = orders.filter(({ status }) => isActiveOrder(status)).toSorted(byTimeSent);
  return groupBy(open, ({ tableNumber }) => tableNumber);
}

export function buildTableTiles(
  tables: readonly DiningTable[],
  orders: readonly Order[],
  { metric, mineTableNumbers, now = Date.now() }: TileOptions,
): TableTile[] {
  const ordersAt = openOrdersByTable(orders);
  return tables
    .filter(({ active }) => active)
    .toSorted(byTableNumber)
    .map(({ id, tableNumber, roomName, capacity }) => {
      const activeOrders = ordersAt.get(tableNumber) ?? [];
      const owed = owedCents(activeOrders);
      const isPaid = activeOrders.length > 0 && !activeOrders.some(isUnpaid);
      return {
        tableId: id,
        tableNumber,
        roomName,
        activeOrders,
        total: owed / 100,
        isPaid,
        value: METRICS[metric]({ orders: activeOrders, owed, isPaid, capacity: capacity ?? 0, now }),
        ...callOf(activeOrders, mineTableNumbers.has(tableNumber), now),
      };
    });
}

/** What the table calls for; the most pressing wins. */
function callOf(orders: readonly Order[], isMine: boolean, now: number): Pick<TableTile, 'tone' | 'state'> {
  const isLate = (order: Order) => waitsTooLong(order.status, minutesSince(lastChangeOf(order), now));
  if (orders.length === 0) return { tone: 'neutral', state: 'libero' };
  if (orders.some(isLate)) return { tone: 'late', state: 'in ritardo' };
  if (orders.some(({ status }) => status === 'READY')) return { tone: 'ready', state: 'pronto' };
  return isMine ? { tone: 'mine', state: 'tuo' } : { tone: 'other', state: 'di un collega' };
}

interface Table {
  orders: readonly Order[];
  /** In cents. */
  owed: number;
  isPaid: boolean;
  capacity: number;
  now: number;
}

const METRICS: Record<TableTileMetric, (table: Table) => string> = {
  coperti: ({ orders, capacity }) => {
    if (orders.length === 0) return `${capacity} post.`;
    return `${orders.find(({ guestCount }) => guestCount)?.guestCount ?? capacity} cop.`;
  },
  conto({ orders, owed, isPaid }) {
    if (orders.length === 0) return '—';
    return isPaid ? 'pagato' : displayEuroCents(owed);
  },
  attesa: ({ orders, now }) => {
    const newest = orders.at(-1);
    return newest ? `${minutesSince(lastChangeOf(newest), now)}′` : '—';
  },
  portata: ({ orders }) => (orders.length > 0 ? `${orders.length}ª portata` : '—'),
};

export function tableTilesSummary(tiles: readonly TableTile[]): string {
  if (tiles.length === 0) return 'Nessun tavolo configurato';
  const busy = tiles.filter(({ activeOrders }) => activeOrders.length > 0).length;
  return busy === 0 ? 'Tutti i tavoli liberi' : pluralize(busy, 'tavolo attivo', 'tavoli attivi');
}
