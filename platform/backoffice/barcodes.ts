/*
 * Links scanned codes to a venue's own articles and to a product catalogue that venues fill
 * together. A scan looks in both places. Creating an article from a code first checks that the
 * code is free in the venue, then adds the article and its opening stock, and finally offers the
 * product to the catalogue. That last step can fail without undoing the article, because it
 * answers with an outcome instead of refusing the request. Reports about catalogue entries are
 * kept per venue.
 */
import { classifyBarcode, normalizeBarcode } from '../../src/backoffice/inventory/barcodes';
import {
  STOCK_UNIT_OPTIONS,
  type BarcodeCatalogEntry,
  type BarcodeItemAnswer,
  type BarcodeLookup,
} from '../../src/backoffice/inventory/inventoryModel';
import { atLeast, decimal, filledText, oneOf, orNull, readAll, text, textUpTo } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { platformTable, type Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { describeItem } from './inventory';
import { moveStock, stockItems } from './stock';

/** The barcodes of the venue's articles, and the product catalogue that all venues share. */

interface CatalogProduct extends Omit<BarcodeCatalogEntry, 'reportedByYou'> {
  id: number;
  barcode: string;
  /** The venue that added it, or null for the original entries. */
  venueId: number | null;
  /**
   * The day from the platform's clock, without a time. The daily limit counts entries by comparing
   * it for equality.
   */
  addedOn: string;
}
/**
 * A venue has at most one report for a barcode, because the route looks for an earlier one before
 * it adds another.
 */
interface CatalogReport {
  id: number;
  barcode: string;
  venueId: number;
  reason: string;
}

export const catalogProducts = platformTable<CatalogProduct>('barcodeCatalog');
const catalogReports = platformTable<CatalogReport>('barcodeCatalogReports');

/**
 * Counted for each venue separately. Beyond it, articles can still be created, but their products
 * don't enter the shared catalogue.
 */
const ADDITIONS_A_DAY = 50;

const findProduct = (platform: Platform, barcode: string) =>
  catalogProducts(platform).find((product) => product.barcode === barcode);

const findReport = (platform: Platform, venue: Venue, barcode: string) =>
  catalogReports(platform).find((report) => report.barcode === barcode && report.venueId === venue.id);

/**
 * Skips articles that are switched off, so their barcodes can be given to another article.
 */
const findItem = (venue: Venue, barcode: string) =>
  stockItems(venue).find((item) => item.active && item.barcode === barcode);

/**
 * The two searches are independent: a code can be in the venue, in the catalogue, in both or in
 * neither, and null marks the half that found nothing.
 */
function lookUp(platform: Platform, venue: Venue, barcode: string): BarcodeLookup {
  const item = findItem(venue, barcode);
  const product = findProduct(platform, barcode);
  return {
    barcode,
    item: item ? describeItem(venue, item) : null,
    catalog: product
      ? {
          name: product.name,
          brand: product.brand,
          packageSize: product.packageSize,
          suggestedUnit: product.suggestedUnit,
          reportedByYou: findReport(platform, venue, barcode) !== undefined,
        }
      : null,
  };
}

/**
 * Pass itemId when an existing article is being changed, so that it can be sent its own code
 * again. Without it, any active article with the code leads to a 409.
 */
function refuseTaken(venue: Venue, barcode: string, itemId?: number): void {
  const taken = findItem(venue, barcode);
  if (taken && taken.id !== itemId) refuse(409, `Questo codice è già di «${taken.name}».`);
}

type NewProduct = Omit<CatalogProduct, 'id' | 'venueId' | 'addedOn'>;

/**
 * The checks run from the code itself to the daily limit, so a product that is already in the
 * catalogue gives GIA_PRESENTE even when the venue has used up its additions.
 */
function addToCatalog(platform: Platform, venue: Venue, product: NewProduct): string {
  const addedOn = platform.clock.today();
  // Don't pass the scanner's format: the server always stores short codes with 13 digits, so it may no longer match.
  if (classifyBarcode(product.barcode).esito !== 'IDONEO') return 'NON_IDONEO';
  if (findProduct(platform, product.barcode)) return 'GIA_PRESENTE';
  // With 49 additions today the next one still goes in; with 50 it doesn't.
  const addedToday = catalogProducts(platform).where(
    (other) => other.venueId === venue.id && other.addedOn === addedOn,
  );
  if (addedToday.length >= ADDITIONS_A_DAY) return 'TETTO_GIORNALIERO';
  catalogProducts(platform).add({ ...product, venueId: venue.id, addedOn });
  return 'AGGIUNTA';
}

const unit = oneOf(...STOCK_UNIT_OPTIONS.map(({ value }) => value));
const anyText = orNull(text);
/**
 * Drops null and blank parts and collapses spaces: "Farina  00", null and "1 kg" give "Farina 00 1
 * kg".
 */
const joined = (...parts: (string | null)[]) =>
  parts
    .map((part) => part?.replace(/\s+/g, ' ').trim())
    .filter(Boolean)
    .join(' ');

export function barcodeRoutes(server: Server): void {
  const mayUse = staff('INVENTORY');

  server.get('/api/inventory/items/by-barcode', mayUse, ({ platform, venue, query }) =>
    lookUp(platform, venue, normalizeBarcode(readAll(query, { code: filledText }).code, query.format)),
  );

  server.put('/api/inventory/items/:id/barcode', mayUse, ({ venue, id, body }) => {
    const { barcode } = readAll(body, { barcode: filledText });
    // Must come before the change, and needs the id to leave this article out of the search.
    refuseTaken(venue, barcode, id);
    return describeItem(venue, stockItems(venue).change(id, { barcode }));
  });

  server.post('/api/inventory/items/from-barcode', mayUse, ({ platform, venue, body }): BarcodeItemAnswer => {
    const sent = readAll(body, {
      code: filledText,
      symbology: anyText,
      name: filledText,
      brand: anyText,
      packageSize: anyText,
      unit,
      initialQuantity: orNull(atLeast(0, decimal)),
    });
    const { code, name, brand, packageSize } = sent;
    // Comes before anything is stored, so a refused request leaves no article behind.
    refuseTaken(venue, code);
    const { id } = stockItems(venue).add({
      name: joined(name, brand, packageSize),
      unit: sent.unit,
      barcode: code,
      quantity: 0,
      active: true,
      reorderThreshold: null,
      costPerUnit: null,
      purchaseVatRate: null,
      supplierId: null,
      areaId: null,
      shelfLocation: null,
      shelfRow: null,
      shelfLevel: null,
      storageTemperature: null,
      expiryDate: null,
      notes: null,
    });
    // Opening stock is booked as a movement on an article that starts at 0. Both null and 0 skip
    // it.
    if (sent.initialQuantity) moveStock(platform, venue, id, 'CARICO', sent.initialQuantity);

    const catalog = addToCatalog(platform, venue, {
      barcode: code,
      name,
      brand,
      packageSize,
      suggestedUnit: sent.unit,
    });
    return { item: describeItem(venue, stockItems(venue).get(id)), catalog, dailyLimit: ADDITIONS_A_DAY };
  });

  server.post('/api/inventory/barcode-catalog/reports', mayUse, ({ platform, venue, body }) => {
    const { code, reason } = readAll(body, { code: filledText, symbology: anyText, reason: textUpTo(280) });
    if (!findProduct(platform, code)) refuse(404, 'Questo codice non è nel catalogo comune.');
    // A repeated report is not an error, but its new reason is dropped and the first one stays.
    if (findReport(platform, venue, code)) return { outcome: 'GIA_APERTA' };
    catalogReports(platform).add({ barcode: code, venueId: venue.id, reason });
    return { outcome: 'APERTA' };
  });
}
