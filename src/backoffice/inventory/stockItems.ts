/*
 * Turns article records into what the inventory pages show and send, without changing the objects
 * it is given. For editing, `stockItemToForm` replaces missing texts with empty ones, and
 * `buildStockItemBody` prepares the form for the server. For shopping, `reorderGroups` picks and
 * groups the articles, then `reorderText` writes them out with the amount from `reorderQuantity`.
 */
import { parseIsoDate } from '../../core/text/dates';
import { joinWithDots } from '../../core/text/values';
import { matchesSearch } from '../../core/text/searchText';
import { formatStockQuantity, unitSymbol, type StockItem, type StockItemBody } from './inventoryModel';
import { costToVenue, type PurchaseCostBasis } from './purchaseCostBasis';

/** Filters articles, calculates their values, and builds the form's data and the shopping list. */

export interface StockItemFilter {
  search: string;
  withInactive: boolean;
  /** An area's id, or "none" for articles without one. */
  area: number | 'all' | 'none';
}

export function filterStockItems(
  items: readonly StockItem[],
  { search, withInactive, area }: StockItemFilter,
): StockItem[] {
  // "none" needs its own test, because an article without an area has a null `areaId`, which
  // equals no area's id.
  return items.filter(
    ({ name, active, areaId }) =>
      (active || withInactive) &&
      (area === 'all' || (area === 'none' ? areaId === null : areaId === area)) &&
      matchesSearch(name, search),
  );
}

export function stockValue(item: StockItem, basis: PurchaseCostBasis | undefined): number | undefined {
  const cost = costToVenue(item, basis);
  // Negative stock counts as zero, so −3 kg at 2 euros is worth 0 and doesn't lower a total. An
  // unknown cost gives undefined, which callers can tell apart from a value of 0.
  return cost === null ? undefined : Math.max(item.quantity, 0) * cost;
}

/** "Frigo 1 · Scaffale A3 · fila A · h 2" */
export const shelfText = ({ areaName, shelfLocation, shelfRow, shelfLevel }: StockItem) =>
  joinWithDots(areaName, shelfLocation, shelfRow && `fila ${shelfRow}`, shelfLevel && `h ${shelfLevel}`);

type Freshness = 'expired' | 'soon' | 'good';
const SOON_DAYS = 7;

/** An article isn't expired yet on its expiry date. */
export function freshnessOn(today: string, expiryDate: string): Freshness {
  const last = parseIsoDate(today);
  // Counts calendar days, so a clock change doesn't matter and the month carries over: 28 March
  // plus 7 becomes 4 April.
  last?.setDate(last.getDate() + SOON_DAYS);
  const expiry = parseIsoDate(expiryDate);
  // A date that can't be read gives "good", so it raises no warning.
  if (!last || !expiry || expiry > last) return 'good';
  // ISO dates sort as text in calendar order. The cut removes a time from the expiry date, but
  // `today` must already be a plain date: with a time attached, it would sort after the same day
  // and make the article "expired".
  return expiryDate.slice(0, 10) < today ? 'expired' : 'soon';
}

// ── Form ────────────────────────────────────────────────────────────────────────────────────────────

/** Texts that are empty in the form if the article has none. */
type Text = 'purchaseVatRate' | 'storageTemperature' | 'expiryDate' | 'notes' | `shelf${string}`;
type StockItemForm = {
  /**
   * `shelf${string}` covers each field whose name begins with "shelf", so a new one becomes a
   * plain string here as well. Fields outside `Text` keep their type, including null.
   */
  [Name in keyof StockItemBody]: Name extends Text ? string : StockItemBody[Name];
};

export const EMPTY_STOCK_ITEM_FORM: StockItemForm = {
  name: '',
  unit: 'G',
  initialQuantity: null,
  reorderThreshold: null,
  costPerUnit: null,
  purchaseVatRate: '',
  supplierId: null,
  areaId: null,
  shelfLocation: '',
  shelfRow: '',
  shelfLevel: '',
  storageTemperature: '',
  expiryDate: '',
  notes: '',
};

/**
 * Without an article, this returns the shared empty form itself, so callers must copy it rather
 * than change it. `initialQuantity` is null even for an existing article, because it only
 * describes a first delivery.
 */
export const stockItemToForm = (item: StockItem | undefined): StockItemForm =>
  item
    ? {
        name: item.name,
        unit: item.unit,
        initialQuantity: null,
        reorderThreshold: item.reorderThreshold,
        costPerUnit: item.costPerUnit,
        purchaseVatRate: item.purchaseVatRate ?? '',
        supplierId: item.supplierId,
        areaId: item.areaId,
        shelfLocation: item.shelfLocation ?? '',
        shelfRow: item.shelfRow ?? '',
        shelfLevel: item.shelfLevel ?? '',
        storageTemperature: item.storageTemperature ?? '',
        expiryDate: item.expiryDate ?? '',
        notes: item.notes ?? '',
      }
    : EMPTY_STOCK_ITEM_FORM;

/**
 * The texts listed here go back from empty to null, so clearing one of these fields sends "no
 * value" and not an empty text.
 */
export const buildStockItemBody = (form: StockItemForm): StockItemBody => ({
  ...form,
  shelfLocation: form.shelfLocation || null,
  shelfRow: form.shelfRow || null,
  shelfLevel: form.shelfLevel || null,
  storageTemperature: form.storageTemperature || null,
  expiryDate: form.expiryDate || null,
  notes: form.notes || null,
});

// ── Shopping list ───────────────────────────────────────────────────────────────────────────────────

/** Returns how much to buy so that the stock reaches twice its threshold. */
export const reorderQuantity = ({ reorderThreshold, quantity }: StockItem) =>
  Math.max(0, Number((2 * (reorderThreshold ?? 0) - quantity).toFixed(6)));

const NO_SUPPLIER = 'Senza fornitore';

export function reorderGroups(items: readonly StockItem[]): Map<string, StockItem[]> {
  const groups = new Map<string, StockItem[]>();
  for (const item of items) {
    // Compares with null, because a threshold of 0 is valid and keeps its article on the list.
    if (!item.active || !item.belowThreshold || item.reorderThreshold === null) continue;
    // Trimming puts "Caseificio " and "Caseificio" in one group. A name of only spaces counts as
    // no supplier.
    const supplier = item.supplierName?.trim() || NO_SUPPLIER;
    // A Map keeps the order of insertion, so suppliers appear in the order of their first article.
    groups.set(supplier, [...(groups.get(supplier) ?? []), item]);
  }
  return groups;
}

/** Returns the shopping list as text, to send it to a supplier. */
export const reorderText = (groups: Map<string, StockItem[]>) =>
  [...groups]
    .flatMap(([supplier, items]) => [
      `— ${supplier} —`,
      ...items.map(
        (item) =>
          `  ${item.name}: ${formatStockQuantity(reorderQuantity(item))} ${unitSymbol(item.unit)} (in casa: ${formatStockQuantity(item.quantity)})`,
      ),
    ])
    .join('\n');
