import {
  portionsFrom,
  type DishComponent,
  type InventorySettings,
  type MovementKind,
  type StockArea,
  type StockItem,
  type StockMovement,
  type Supplier,
} from '../../src/backoffice/inventory/inventoryModel';
import type { Platform } from '../kit/platform';
import { venueRecord, venueTable, type Stored, type Venue } from '../kit/store';
import { dishes } from '../menu/catalogue';

/** The stock of articles. Only movements change it: deliveries, waste, counts and guests' orders. */

export type StoredItem = Omit<StockItem, 'belowThreshold' | 'supplierName' | 'areaName'>;
interface StoredMovement extends Omit<StockMovement, 'itemName'> {
  itemId: number;
  clientRequestId: string | null;
}
interface BillOfMaterials {
  id: number;
  dishId: number;
  components: DishComponent[];
}

export const stockItems = venueTable<StoredItem>('stockItems');
export const stockMovements = venueTable<StoredMovement>('stockMovements');
export const suppliers = venueTable<Omit<Supplier, 'itemCount'>>('suppliers');
export const stockAreas = venueTable<Omit<StockArea, 'itemCount'>>('stockAreas');
export const billsOfMaterials = venueTable<BillOfMaterials>('billsOfMaterials');
export const inventorySettings = venueRecord<InventorySettings>('inventorySettings', {
  orderDepletionEnabled: false,
  orderDepletionEnabledAt: null,
});

export const isBelowThreshold = ({ reorderThreshold, quantity }: Stored<StoredItem>) =>
  reorderThreshold !== null && quantity <= reorderThreshold;

/** Removes the rounding errors of decimal sums. */
export const tidy = (quantity: number) => Number(quantity.toFixed(6));

type Reason = Partial<Pick<StoredMovement, 'refType' | 'refId' | 'note' | 'clientRequestId' | 'createdAt'>>;

export function moveStock(
  platform: Platform,
  venue: Venue,
  itemId: number,
  type: MovementKind,
  qtyDelta: number,
  reason: Reason = {},
): void {
  const item = stockItems(venue).get(itemId);
  stockMovements(venue).add({
    itemId,
    type,
    qtyDelta: tidy(qtyDelta),
    createdAt: platform.clock.now().toISOString(),
    refType: null,
    refId: null,
    note: null,
    clientRequestId: null,
    ...reason,
  });
  const { quantity } = stockItems(venue).change(itemId, { quantity: tidy(item.quantity + qtyDelta) });
  // An article that is switched off no longer affects any dishes, even if orders still use it.
  if (qtyDelta < 0 && item.active) markSoldOut(venue, itemId, quantity);
}

/** Marks dishes as sold out if they depend on this article, and it isn't enough for another portion. */
function markSoldOut(venue: Venue, itemId: number, quantity: number): void {
  for (const { dishId, components } of billsOfMaterials(venue).all()) {
    const runsOut = components.some(
      ({ inventoryItemId, qtyPerPortion, auto86 }) =>
        auto86 && inventoryItemId === itemId && portionsFrom(quantity, qtyPerPortion) === 0,
    );
    if (runsOut && dishes(venue).find(({ id, available }) => id === dishId && available))
      dishes(venue).change(dishId, { available: false });
  }
}

// ── Orders ──────────────────────────────────────────────────────────────────────────────────────────

interface OrderReference {
  refType: 'ORDER' | 'BEACH_ORDER';
  refId: number;
  /** Undefined if it happens now. */
  createdAt?: string;
}

/** Returns how much of each article is currently assigned to the order. */
function takenBy(venue: Venue, { refType, refId }: OrderReference): Map<number, number> {
  const taken = new Map<number, number>();
  for (const movement of stockMovements(venue).where(
    (candidate) => candidate.refType === refType && candidate.refId === refId,
  ))
    taken.set(movement.itemId, tidy((taken.get(movement.itemId) ?? 0) - movement.qtyDelta));
  return new Map([...taken].filter(([, quantity]) => quantity !== 0));
}

/** Takes the ingredients from stock once the kitchen accepts an order. Does nothing if they were already taken. */
export function takeIngredients(
  platform: Platform,
  venue: Venue,
  order: OrderReference,
  lines: readonly { dishId?: number; quantity: number }[],
): void {
  if (!inventorySettings(venue).get().orderDepletionEnabled || takenBy(venue, order).size > 0) return;
  const needed = new Map<number, number>();
  for (const { dishId, quantity } of lines) {
    const bill = billsOfMaterials(venue).find((candidate) => candidate.dishId === dishId);
    for (const { inventoryItemId, qtyPerPortion } of bill?.components ?? [])
      needed.set(inventoryItemId, (needed.get(inventoryItemId) ?? 0) + qtyPerPortion * quantity);
  }
  for (const [itemId, quantity] of needed)
    moveStock(platform, venue, itemId, 'SCARICO_ORDINE', -quantity, order);
}

/** Puts the ingredients of a cancelled order back into stock. */
export function returnIngredients(platform: Platform, venue: Venue, order: OrderReference): void {
  for (const [itemId, quantity] of takenBy(venue, order))
    moveStock(platform, venue, itemId, 'STORNO_ORDINE', quantity, order);
}
