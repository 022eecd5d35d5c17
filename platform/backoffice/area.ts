import type { Area } from '../kit/area';
import { barcodeRoutes } from './barcodes';
import { billOfMaterialsRoutes } from './billsOfMaterials';
import { consumptionRoutes } from './consumption';
import { fillStoreRoom } from './demo/storeRoom';
import { inventoryRoutes } from './inventory';
import { purchaseCostRoutes } from './purchaseCosts';

export const backofficeArea: Area = {
  routes: [barcodeRoutes, billOfMaterialsRoutes, consumptionRoutes, inventoryRoutes, purchaseCostRoutes],
  seed: fillStoreRoom,
};
