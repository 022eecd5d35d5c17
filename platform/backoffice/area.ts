import type { Area } from '../kit/area';
import { barcodeRoutes } from './barcodes';
import { billOfMaterialsRoutes } from './billsOfMaterials';
import { consumptionRoutes } from './consumption';
import { seedRecipes } from './demo/recipes';
import { fillStoreRoom } from './demo/storeRoom';
import { inventoryRoutes } from './inventory';
import { purchaseCostRoutes } from './purchaseCosts';
import { recipeProposalRoutes } from './recipeProposals';
import { recipeRoutes } from './recipes';

export const backofficeArea: Area = {
  routes: [
    barcodeRoutes,
    billOfMaterialsRoutes,
    consumptionRoutes,
    inventoryRoutes,
    purchaseCostRoutes,
    recipeProposalRoutes,
    recipeRoutes,
  ],
  seed(demo) {
    fillStoreRoom(demo);
    seedRecipes(demo.osteria);
  },
};
