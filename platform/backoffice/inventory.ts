import type { Server } from '../kit/server';
import { venueTable } from '../kit/store';
import { staff } from '../venue/staff';

interface StockItem {
  id: number;
  name: string;
  quantity: number;
  /** Below it the article must be ordered again; null for no limit. */
  reorderThreshold: number | null;
}

const stockItems = venueTable<StockItem>('stockItems');

export function inventoryRoutes(server: Server): void {
  server.get('/api/inventory/low-stock', staff('INVENTORY'), ({ venue }) =>
    stockItems(venue).where(
      ({ quantity, reorderThreshold }) => reorderThreshold !== null && quantity < reorderThreshold,
    ),
  );
}
