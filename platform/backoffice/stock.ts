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

/** What is on the shelves. Only movements change it: deliveries, waste, counts, and the orders of the guests. */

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

/** Sums of decimals leave a dust of digits behind. */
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
  // One that was switched off counts no more, whatever the orders still take of it.
  if (qtyDelta < 0 && item.active) markSoldOut(venue, itemId, quantity);
}

/** Takes the dishes off the menu that are to go when this article no longer makes a portion. */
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
  /** When it happened, if that isn't now. */
  createdAt?: string;
}

/** What the order holds of each article at this moment. */
function takenBy(venue: Venue, { refType, refId }: OrderReference): Map<number, number> {
  const taken = new Map<number, number>();
  for (const movement of stockMovements(venue).where(
    (candidate) => candidate.refType === refType && candidate.refId === refId,
  ))
    taken.set(movement.itemId, tidy((taken.get(movement.itemId) ?? 0) - movement.qtyDelta));
  return new Map([...taken].filter(([, quantity]) => quantity !== 0));
}

/** The kitchen has accepted the order: its ingredients leave the shelves, once. */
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

/** The order was cancelled: what it had taken goes back. */
export function returnIngredients(platform: Platform, venue: Venue, order: OrderReference): void {
  for (const [itemId, quantity] of takenBy(venue, order))
    moveStock(platform, venue, itemId, 'STORNO_ORDINE', quantity, order);
}
