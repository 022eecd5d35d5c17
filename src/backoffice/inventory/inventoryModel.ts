import { withDefaults } from '../../core/http/withDefaults';
import { formatEuro } from '../../core/text/money';
import { asArray } from '../../core/text/values';

/** The records of the inventory. The server calculates all figures that depend on the stock. */

export const STOCK_UNIT_OPTIONS = [
  { value: 'G', label: 'grammi (g)' },
  { value: 'KG', label: 'chilogrammi (kg)' },
  { value: 'ML', label: 'millilitri (ml)' },
  { value: 'L', label: 'litri (L)' },
  { value: 'PZ', label: 'pezzi (pz)' },
] as const;
export type StockUnit = (typeof STOCK_UNIT_OPTIONS)[number]['value'];

export const MOVEMENT_KIND_LABELS = {
  CARICO: 'Carico',
  SCARICO_ORDINE: 'Scarico da ordine',
  STORNO_ORDINE: 'Storno ordine',
  RETTIFICA: 'Rettifica',
  SPRECO: 'Spreco',
} as const;
export type MovementKind = keyof typeof MOVEMENT_KIND_LABELS;

/** The kinds that staff can enter. */
export type ManualMovementKind = 'CARICO' | 'SPRECO' | 'RETTIFICA';

export const PURCHASE_VAT_RATES = ['0', '4', '5', '10', '22'] as const;

/** An article. Its quantity, threshold and cost all refer to `unit`. */
export interface StockItem {
  id: number;
  name: string;
  unit: StockUnit;
  /** Can be negative, because orders are served whatever the recorded stock. */
  quantity: number;
  reorderThreshold: number | null;
  /** In euros per `unit`, so per gram if the unit is grams. */
  costPerUnit: number | null;
  purchaseVatRate: string | null;
  supplierId: number | null;
  supplierName: string | null;
  areaId: number | null;
  areaName: string | null;
  shelfLocation: string | null;
  shelfRow: string | null;
  shelfLevel: string | null;
  storageTemperature: string | null;
  /** The earliest expiry date of the packages in stock. */
  expiryDate: string | null;
  notes: string | null;
  active: boolean;
  belowThreshold: boolean;
  barcode: string | null;
}

const WITHOUT_DETAILS = {
  reorderThreshold: null,
  costPerUnit: null,
  purchaseVatRate: null,
  supplierId: null,
  supplierName: null,
  areaId: null,
  areaName: null,
  shelfLocation: null,
  shelfRow: null,
  shelfLevel: null,
  storageTemperature: null,
  expiryDate: null,
  notes: null,
  barcode: null,
};

/** Fills in the fields that the server leaves out. */
export const tidyStockItem = withDefaults<StockItem>({
  ...WITHOUT_DETAILS,
  name: '',
  unit: 'PZ',
  quantity: 0,
});

export type StockItemBody = Pick<
  StockItem,
  | 'name'
  | 'unit'
  | 'reorderThreshold'
  | 'costPerUnit'
  | 'purchaseVatRate'
  | 'supplierId'
  | 'areaId'
  | 'shelfLocation'
  | 'shelfRow'
  | 'shelfLevel'
  | 'storageTemperature'
  | 'expiryDate'
  | 'notes'
> & {
  /** Recorded as the first delivery of a new article. */
  initialQuantity: number | null;
};

export interface StockMovement {
  id: number;
  createdAt: string;
  itemName: string;
  type: MovementKind;
  qtyDelta: number;
  /** Null if staff entered the movement by hand. */
  refType: string | null;
  refId: number | null;
  note: string | null;
}

/** Returns the order that used the stock, or gave it back. */
export const movementReference = ({ refType, refId }: StockMovement) =>
  refType ? `${refType === 'BEACH_ORDER' ? 'Ordine lido' : 'Ordine'} #${refId}` : '';

export interface MovementBody {
  type: ManualMovementKind;
  /** The quantity to add or to remove. For a `RETTIFICA`, the counted stock. */
  quantity: number;
  note: string | null;
  /** The same for each attempt to send a movement, so that the server counts it only once. */
  clientRequestId: string;
}

export interface MovementFilters {
  itemId?: number;
  type?: MovementKind;
  from?: string;
  to?: string;
}

export interface MovementPage {
  content: StockMovement[];
  number: number;
  totalPages: number;
}

export interface Supplier {
  id: number;
  name: string;
  phone: string | null;
  email: string | null;
  notes: string | null;
  itemCount: number;
}
export type SupplierBody = Omit<Supplier, 'id' | 'itemCount'>;

export interface StockArea {
  id: number;
  name: string;
  itemCount: number;
}

/** How much of an article a portion of a dish uses. */
export interface DishComponent {
  inventoryItemId: number;
  qtyPerPortion: number;
  /** True if the dish is sold out when this article is. */
  auto86: boolean;
}

export interface DishItemUsage {
  dishId: number;
  dishName: string;
  qtyPerPortion: number;
  auto86: boolean;
}

export interface MenuBomCoverage {
  dishesCovered: number;
  dishesTotal: number;
  uncovered: { dishId: number; dishName: string }[];
}

/** How many portions of a dish the stock allows. */
export interface DishProducibility {
  dishId: number;
  dishName: string;
  maxPortions: number;
  limitingItemName: string | null;
  limitingQuantity: number | null;
  limitingUnit: StockUnit | null;
  dishAvailable: boolean;
}

export interface InventorySummary {
  itemCount: number;
  lowStockCount: number;
  totalValue: number;
}

/** The server may send null or nothing for an empty sum. */
export const tidySummary = (summary: Partial<InventorySummary>): InventorySummary => ({
  itemCount: summary.itemCount ?? 0,
  lowStockCount: summary.lowStockCount ?? 0,
  totalValue: summary.totalValue ?? 0,
});

export interface InventorySettings {
  orderDepletionEnabled: boolean;
  orderDepletionEnabledAt: string | null;
}

export interface PurchaseVatNotice {
  show: boolean;
  itemsWithoutRate: number;
  itemsAtLegacyRate: number;
}

export interface ConsumptionReport {
  days: number;
  totalConsumptionValue: number;
  totalWasteValue: number;
  rows: ConsumptionReportRow[];
}

export interface ConsumptionReportRow {
  itemId: number;
  name: string;
  unit: StockUnit;
  quantity: number;
  belowThreshold: boolean;
  consumed: number;
  consumptionValue: number | null;
  avgPerDay: number;
  daysRemaining: number | null;
  wasteQty: number;
  wasteValue: number | null;
  adjustmentQty: number;
}

export const tidyReport = (report: ConsumptionReport): ConsumptionReport => ({
  ...report,
  totalConsumptionValue: report.totalConsumptionValue ?? 0,
  totalWasteValue: report.totalWasteValue ?? 0,
  rows: asArray<ConsumptionReportRow>(report.rows).map((row) => ({
    ...row,
    quantity: row.quantity ?? 0,
    consumed: row.consumed ?? 0,
    avgPerDay: row.avgPerDay ?? 0,
    wasteQty: row.wasteQty ?? 0,
    adjustmentQty: row.adjustmentQty ?? 0,
  })),
});

export interface RecipeOption {
  id: number;
  name: string;
  servings: number | null;
}

export interface BomProposal {
  servings: number | null;
  lines: BomProposalLine[];
}

export interface BomProposalLine {
  ingredientName: string;
  /** The quantity as it is written in the recipe. */
  rawQuantity: string | null;
  inventoryItemId: number | null;
  itemName: string | null;
  itemUnit: StockUnit | null;
  qtyPerPortion: number | null;
}

export interface BarcodeLookup {
  item?: StockItem | null;
  /** The code as the server stores it. Later requests have to use this form. */
  barcode: string;
  catalog: BarcodeCatalogEntry | null;
}

/** A product in the catalogue that all venues share. */
export interface BarcodeCatalogEntry {
  name: string;
  brand: string | null;
  packageSize: string | null;
  suggestedUnit: StockUnit;
  reportedByYou: boolean;
}

export interface BarcodeItemBody {
  code: string;
  symbology: string | null;
  name: string;
  brand: string | null;
  packageSize: string | null;
  unit: StockUnit;
  initialQuantity: number | null;
}

export interface BarcodeItemAnswer {
  item: StockItem;
  /** The result of adding the code to the shared catalogue. */
  catalog: string;
  dailyLimit: number;
}

export interface BarcodeReportBody {
  code: string;
  symbology: string | null;
  reason: string;
}

// ── Texts ───────────────────────────────────────────────────────────────────────────────────────────

const UNIT_SYMBOLS: Partial<Record<string, string>> = { G: 'g', KG: 'kg', ML: 'ml', L: 'L', PZ: 'pz' };
export const unitSymbol = (unit: string | null | undefined) => UNIT_SYMBOLS[unit ?? ''] ?? '';

const quantityFormat = new Intl.NumberFormat('it-IT', { maximumFractionDigits: 3, useGrouping: 'always' });
/** Formats a quantity without its unit: "1.234,5". */
export const formatStockQuantity = (quantity: number) => quantityFormat.format(quantity);

/** "1,5 kg" */
export const withUnit = (quantity: number, unit: string | null | undefined) =>
  `${formatStockQuantity(quantity)}\u00a0${unitSymbol(unit)}`;

/** Returns the cost per kg or litre ("9,40 €/kg"), because a gram costs less than a cent. */
export function costOfLargeUnit({ costPerUnit, unit }: Pick<StockItem, 'costPerUnit' | 'unit'>) {
  const large = { G: 'kg', ML: 'L' }[unit as string];
  return large && costPerUnit !== null ? `${formatEuro(costPerUnit * 1000)}/${large}` : undefined;
}

export const isLow = ({ belowThreshold, quantity }: Pick<StockItem, 'belowThreshold' | 'quantity'>) =>
  belowThreshold || quantity < 0;

/** Returns how many portions the stock allows. Rounded first, because 0.6 / 0.2 is slightly less than 3. */
export const portionsFrom = (stock: number, qtyPerPortion: number) =>
  stock <= 0 ? 0 : Math.floor(Number((stock / qtyPerPortion).toFixed(6)));
