/*
 * Keeps two records for each venue, the basis for its purchase costs and the acknowledgement of a
 * notice about purchase VAT, and serves both over HTTP. `costOf` reads the venue's current basis
 * on every call, so a changed basis applies to the next cost that is asked for. The notice itself
 * isn't stored: it is worked out from the active articles at each request.
 */
import type { PurchaseVatNotice } from '../../src/backoffice/inventory/inventoryModel';
import {
  costToVenue,
  FALLBACK_VAT_RATE,
  type PurchaseCostBasis,
} from '../../src/backoffice/inventory/purchaseCostBasis';
import { flag, oneOf, readAll } from '../kit/fields';
import type { Server } from '../kit/server';
import { venueRecord, type Stored, type Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { stockItems, type StoredItem } from './stock';

/** Whether the cost of articles includes their VAT. It doesn't if the venue can reclaim it. */

export const purchaseCostBasis = venueRecord<PurchaseCostBasis>('purchaseCostBasis', {
  declared: false,
  vatDeductsInputTax: null,
  purchaseCostBasis: null,
});
/** True for new venues: they never had the default rate, so their owner has chosen every rate. */
const noticeRead = venueRecord('purchaseVatNotice', { acknowledged: true });

export const costOf = (venue: Venue, item: Stored<StoredItem>): number | undefined =>
  costToVenue(item, purchaseCostBasis(venue).get()) ?? undefined;

function vatNotice(venue: Venue): PurchaseVatNotice {
  const items = stockItems(venue).where(({ active }) => active);
  // An empty or missing rate is falsy, so such an article counts in `itemsWithoutRate` instead.
  const rated = items.filter(({ purchaseVatRate }) => purchaseVatRate);
  const itemsAtLegacyRate = rated.filter(
    ({ purchaseVatRate }) => purchaseVatRate === FALLBACK_VAT_RATE,
  ).length;
  // With 5 active articles, 3 at the fallback rate and 2 without one, this is true. A single
  // article at another rate makes it false. Without the length check, a venue with no rated
  // articles would pass as 0 === 0.
  const nobodyChose = rated.length > 0 && itemsAtLegacyRate === rated.length;
  return {
    show: nobodyChose && !noticeRead(venue).get().acknowledged,
    itemsWithoutRate: items.length - rated.length,
    itemsAtLegacyRate,
  };
}

export function purchaseCostRoutes(server: Server): void {
  const mayRead = staff('INVENTORY', 'EXPENSES', 'RESTAURANT_SETTINGS');
  server.get('/api/restaurant/purchase-cost-basis', mayRead, ({ venue }) => purchaseCostBasis(venue).get());
  server.put('/api/restaurant/purchase-cost-basis', mayRead, ({ venue, body }) =>
    purchaseCostBasis(venue).change({
      ...readAll(body, { vatDeductsInputTax: flag, purchaseCostBasis: oneOf('LORDO', 'NETTO') }),
      declared: true,
    }),
  );

  server.get('/api/inventory/vat-notice', staff('INVENTORY'), ({ venue }) => vatNotice(venue));
  server.post('/api/inventory/vat-notice/ack', staff('INVENTORY'), ({ venue }) => {
    noticeRead(venue).change({ acknowledged: true });
  });
}
