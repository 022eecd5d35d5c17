/*
 * Joins the back office's routes and demo data into the one object that the list of areas takes
 * in. Seeding runs after the menu area's, so recipes can borrow the photos of dishes.
 */
import type { Area } from '../kit/area';
import { barcodeRoutes } from './barcodes';
import { billOfMaterialsRoutes } from './billsOfMaterials';
import { consumptionRoutes } from './consumption';
import { seedRecipes } from './demo/recipes';
import { csvDocumentRoutes } from './csvDocuments';
import { keepBooks } from './demo/books';
import { fillStoreRoom } from './demo/storeRoom';
import { economicsRoutes } from './economics';
import { expenseRoutes } from './expenses';
import { inventoryRoutes } from './inventory';
import { purchaseCostRoutes } from './purchaseCosts';
import { recipeProposalRoutes } from './recipeProposals';
import { recipeRoutes } from './recipes';
import { salesRoutes } from './sales';
import { salesExportRoutes } from './salesExports';

export const backofficeArea: Area = {
  routes: [
    barcodeRoutes,
    billOfMaterialsRoutes,
    consumptionRoutes,
    csvDocumentRoutes,
    economicsRoutes,
    expenseRoutes,
    inventoryRoutes,
    purchaseCostRoutes,
    recipeProposalRoutes,
    recipeRoutes,
    salesRoutes,
    salesExportRoutes,
  ],
  // Keep this order: keepBooks finds suppliers by name, and a missing one silently becomes null in
  // the expense.
  seed(demo) {
    fillStoreRoom(demo);
    keepBooks(demo);
    seedRecipes(demo.osteria);
  },
};
