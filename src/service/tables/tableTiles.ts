import { serverTime } from '../../core/http/serverClock';
import { displayEuroCents } from '../../core/text/money';
import { pluralize, groupBy } from '../../core/text/values';
import { byTimeSent } from '../kitchen/kitchenModel';
import { isBillAskedFor, lastChangeOf, owedCents, type Order } from '../orders/ordersModel';
import { isActiveOrder } from '../orders/orderStatus';
import type { SeatedParties } from './seatedParties';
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
  /** The chosen metric, as text. */
  value: string;
  /** Oldest first, so the first order is the first course. */
  activeOrders: Order[];
  /** The amount that the guests still have to pay, in euros. */
  total: number;
  /** True if all that the guests ordered is paid. */
  isPaid: boolean;
  /** The number of guests whose booking has arrived. Undefined once they order. */
  partySize: number | undefined;
}

interface TileOptions {
  metric: TableTileMetric;
  /** The tables that the member is serving. */
  mineTableNumbers: ReadonlySet<number>;
  parties?: SeatedParties;
  now?: number;
}

export function openOrdersByTable(orders: readonly Order[]): Map<number | null, Order[]> {
  const open = orders.filter(({ status }) => isActiveOrder(status)).toSorted(byTimeSent);
  return groupBy(open, ({ tableNumber }) => tableNumber);
}

export function buildTableTiles(
  tables: readonly DiningTable[],
  orders: readonly Order[],
  { metric, mineTableNumbers, parties, now = serverTime() }: TileOptions,
): TableTile[] {
  const ordersAt = openOrdersByTable(orders);
  return tables
    .filter(({ active }) => active)
    .toSorted(byTableNumber)
    .map(({ id, tableNumber, roomName, capacity, currentServiceStatus }) => {
      const activeOrders = ordersAt.get(tableNumber) ?? [];
      const partySize = activeOrders.length === 0 ? parties?.get(tableNumber) : undefined;
      const owed = owedCents(activeOrders);
      // Further courses of all you can eat cost nothing and are never marked as paid, so one paid order is enough.
      const isPaid = owed === 0 && activeOrders.some(({ paymentStatus }) => paymentStatus === 'PAID');
      return {
        tableId: id,
        tableNumber,
        roomName,
        activeOrders,
        total: owed / 100,
        isPaid,
        partySize,
        value: METRICS[metric]({
          orders: activeOrders,
          owed,
          isPaid,
          partySize,
          capacity: capacity ?? 0,
          now,
        }),
        // A status without an order means that the order is older than those read so far, so the table isn't free.
        ...(partySize === undefined && (activeOrders.length > 0 || !currentServiceStatus)
          ? callOf(activeOrders, mineTableNumbers.has(tableNumber), now)
          : JUST_SEATED),
      };
    });
}

const FREE = 'libero';
export const isFree = ({ state }: Pick<TableTile, 'state'>) => state === FREE;
const JUST_SEATED = { tone: 'other', state: 'al tavolo' } as const;

/** Returns what the table needs most urgently. */
function callOf(orders: readonly Order[], isMine: boolean, now: number): Pick<TableTile, 'tone' | 'state'> {
  const isLate = (order: Order) => waitsTooLong(order.status, minutesSince(lastChangeOf(order), now));
  if (orders.length === 0) return { tone: 'neutral', state: FREE };
  if (orders.some(isLate)) return { tone: 'late', state: 'in ritardo' };
  if (orders.some(({ status }) => status === 'READY')) return { tone: 'ready', state: 'pronto' };
  const tone = isMine ? 'mine' : 'other';
  // Shown to waiters: their phones may not have the cash desk, and the guests were told that somebody is coming.
  if (isBillAskedFor(orders) && orders.every(({ status }) => status === 'DELIVERED'))
    return { tone, state: 'vuole pagare' };
  if (isMine) return { tone, state: 'tuo' };
  return { tone, state: hasWaiter(orders) ? 'di un collega' : progressOf(orders) };
}

const hasWaiter = (orders: readonly Order[]) => orders.some(({ source }) => source === 'STAFF');

/** Returns how far the orders are, for guests who order on their own phones and so have no waiter. */
function progressOf(orders: readonly Order[]): string {
  const has = (wanted: Order['status']) => orders.some(({ status }) => status === wanted);
  if (has('PENDING')) return 'da accettare';
  return has('CONFIRMED') ? 'in cucina' : 'servito';
}

interface Table {
  orders: readonly Order[];
  /** In cents. */
  owed: number;
  isPaid: boolean;
  partySize: number | undefined;
  capacity: number;
  now: number;
}

const METRICS: Record<TableTileMetric, (table: Table) => string> = {
  coperti: ({ orders, capacity, partySize }) => {
    if (partySize !== undefined) return `${partySize} cop.`;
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
  const busy = tiles.filter((tile) => !isFree(tile)).length;
  return busy === 0 ? 'Tutti i tavoli liberi' : pluralize(busy, 'tavolo attivo', 'tavoli attivi');
}
