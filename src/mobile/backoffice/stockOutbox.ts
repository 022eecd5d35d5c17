/*
 * Queues stock movements and replays those still pending over the articles that were read. The
 * outbox key ties the two halves together: it is built from the article's id when queueing, and
 * matched against that id when reading.
 */
import { movementsPath } from '../../backoffice/inventory/inventoryApi';
import {
  withUnit,
  type ManualMovementKind,
  type MovementBody,
  type StockItem,
} from '../../backoffice/inventory/inventoryModel';
import { queueOfflineAction } from '../outbox/outbox';
import type { OutboxAction } from '../outbox/outboxModel';

/** Queues stock movements while there is no network. */

const countKey = (itemId: number) => `inventory-adjust:${itemId}`;
/**
 * Without a request id this gives the prefix for one article. The colon after the id matters: the
 * prefix for article 1 doesn't match the keys of article 12.
 */
const movementKey = (itemId: number, requestId = '') => `inventory-move:${itemId}:${requestId}`;

const LABELS: Record<ManualMovementKind, (name: string, quantity: string) => string> = {
  CARICO: (name, quantity) => `Carico ${name}: +${quantity}`,
  SPRECO: (name, quantity) => `Spreco ${name}: −${quantity}`,
  RETTIFICA: (name, quantity) => `Rettifica ${name} → ${quantity}`,
};

/** A newer count replaces an older one, but every delivery and every waste counts. */
export const queueMovement = ({ id, name, unit }: StockItem, body: MovementBody) =>
  queueOfflineAction({
    method: 'POST',
    url: movementsPath(id),
    body,
    key: body.type === 'RETTIFICA' ? countKey(id) : movementKey(id, body.clientRequestId),
    label: LABELS[body.type](name, withUnit(body.quantity, unit)),
  });

const queuedMovementsOf = (pending: readonly OutboxAction[], itemId: number) =>
  pending.filter(({ key }) => key === countKey(itemId) || key?.startsWith(movementKey(itemId)));

export const hasQueuedMovement = (pending: readonly OutboxAction[], itemId: number) =>
  queuedMovementsOf(pending, itemId).length > 0;

function stockAfter(quantity: number, { type, quantity: moved }: MovementBody): number {
  if (type === 'RETTIFICA') return moved;
  // Rounding to three decimals removes floating-point residue: 0.1 + 0.2 gives 0.3. The result may
  // be negative.
  return Number((type === 'CARICO' ? quantity + moved : quantity - moved).toFixed(3));
}

/** Returns the articles with their queued movements applied, even after a restart of the app. */
export const withQueuedMovements = (
  items: readonly StockItem[],
  pending: readonly OutboxAction[],
): StockItem[] =>
  items.map((item) => {
    const queued = pending.length > 0 ? queuedMovementsOf(pending, item.id) : [];
    if (queued.length === 0) return item;
    // Order matters, because a count overwrites what came before it: from 10, a delivery of 5, a
    // count of 8 and a waste of 2 give 15, 8 and then 6.
    const quantity = queued.reduce(
      (stock, { body }) => stockAfter(stock, body as MovementBody),
      item.quantity,
    );
    // The flag that came with the article describes the old quantity, so it is worked out again. A
    // quantity equal to the threshold counts as below.
    const { reorderThreshold } = item;
    return { ...item, quantity, belowThreshold: reorderThreshold !== null && quantity <= reorderThreshold };
  });
