/*
 * Connects the inventory pages to the server: request functions, CSV downloads, and React Query
 * options that pair the reads with cache keys. Where an answer may lack a list or a figure, its
 * function fills the gap with `asArray` or a tidy function, so the cache holds the completed
 * record. The key lists at the end tie writes to reads. React Query matches keys by their
 * beginning, so `['inventory-movements']` covers the cached pages of all filters, and a new query
 * has to start with a listed key to be refreshed with the rest.
 */
import { queryOptions } from '@tanstack/react-query';
import { apiClient, postRecord, putRecord, readFile, readList, readRecord } from '../../core/http/apiClient';
import { serverMessage } from '../../core/http/errors';
import { saveFile } from '../../core/page/saveFile';
import { asArray } from '../../core/text/values';
import {
  tidyReport,
  tidyStockItem,
  tidySummary,
  type BarcodeItemAnswer,
  type BarcodeItemBody,
  type BarcodeLookup,
  type BarcodeReportBody,
  type BomProposal,
  type ConsumptionReport,
  type DishComponent,
  type DishItemUsage,
  type DishProducibility,
  type InventorySettings,
  type InventorySummary,
  type MenuBomCoverage,
  type MovementBody,
  type MovementFilters,
  type MovementPage,
  type PurchaseVatNotice,
  type RecipeOption,
  type StockArea,
  type StockItem,
  type StockItemBody,
  type Supplier,
  type SupplierBody,
} from './inventoryModel';

const PATH = '/api/inventory';

/**
 * Movements are posted to the address of their article, but `listMovements` reads them from one
 * address for all articles and narrows them with the `itemId` filter.
 */
export const movementsPath = (itemId: number) => `${PATH}/items/${itemId}/movements`;

/**
 * None of these functions uses `this`, so the queries below can hand them over unbound. React
 * Query then calls them with its context object, so a function that is handed over directly must
 * not take parameters of its own. Those with parameters are wrapped in an arrow function.
 */
export const inventoryApi = {
  listSuppliers: () => readList<Supplier>(`${PATH}/suppliers`),
  createSupplier: (body: SupplierBody) => postRecord<Supplier>(`${PATH}/suppliers`, body),
  updateSupplier: (id: number, body: SupplierBody) => putRecord<Supplier>(`${PATH}/suppliers/${id}`, body),
  /** The supplier's articles are kept. */
  deleteSupplier: (id: number) => apiClient.delete(`${PATH}/suppliers/${id}`),

  listAreas: () => readList<StockArea>(`${PATH}/areas`),
  createArea: (name: string) => postRecord<StockArea>(`${PATH}/areas`, { name }),
  renameArea: (id: number, name: string) => putRecord<StockArea>(`${PATH}/areas/${id}`, { name }),
  /** The area's articles are kept, without an area. */
  deleteArea: (id: number) => apiClient.delete(`${PATH}/areas/${id}`),

  /** Includes inactive articles. */
  listItems: async () => (await readList<StockItem>(`${PATH}/items`)).map(tidyStockItem),
  // The answer isn't passed through `tidyStockItem` here, so a field that the server leaves out
  // isn't filled with null as it is in `listItems`.
  createItem: (body: StockItemBody) => postRecord<StockItem>(`${PATH}/items`, body),
  updateItem: (id: number, body: StockItemBody) => putRecord<StockItem>(`${PATH}/items/${id}`, body),
  deactivateItem: (id: number) => apiClient.delete(`${PATH}/items/${id}`),
  getItemUsage: (id: number) => readList<DishItemUsage>(`${PATH}/items/${id}/usage`),

  registerMovement: (itemId: number, body: MovementBody) => apiClient.post(movementsPath(itemId), body),
  async listMovements(filters: MovementFilters & { page: number; size: number }): Promise<MovementPage> {
    const page = await readRecord<MovementPage>(`${PATH}/movements`, { params: filters });
    // Only `content` is replaced, so that callers can map over it whatever the server sent. The
    // page number and the total pass through as they came.
    return { ...page, content: asArray(page.content) };
  },

  // `replaceDishComponents` sends the complete list for the dish, not a difference, so start from
  // this list and keep the components that haven't changed.
  getDishComponents: (dishId: number) => readList<DishComponent>(`${PATH}/dishes/${dishId}/components`),
  replaceDishComponents: (dishId: number, components: DishComponent[]) =>
    apiClient.put(`${PATH}/dishes/${dishId}/components`, { components }),
  async getCoverage(): Promise<MenuBomCoverage> {
    const coverage = await readRecord<MenuBomCoverage>(`${PATH}/coverage`);
    return { ...coverage, uncovered: asArray(coverage.uncovered) };
  },
  getProducibility: () => readList<DishProducibility>(`${PATH}/producibility`),
  listRecipeOptions: () => readList<RecipeOption>(`${PATH}/recipes`),
  async getRecipeBomProposal(recipeId: number): Promise<BomProposal> {
    const proposal = await readRecord<BomProposal>(`${PATH}/recipes/${recipeId}/bom-proposal`);
    return { ...proposal, lines: asArray(proposal.lines) };
  },

  getSummary: async () => tidySummary(await readRecord<Partial<InventorySummary>>(`${PATH}/summary`)),
  // Both days are sent as they are given. They are also the key in `consumptionReportQuery`, so
  // each period is cached separately.
  getReport: async (from: string, to: string) =>
    tidyReport(await readRecord<ConsumptionReport>(`${PATH}/report`, { params: { from, to } })),

  getSettings: () => readRecord<InventorySettings>(`${PATH}/settings`),
  updateSettings: (orderDepletionEnabled: boolean) =>
    putRecord<InventorySettings>(`${PATH}/settings`, { orderDepletionEnabled }),
  getVatNotice: () => readRecord<PurchaseVatNotice>(`${PATH}/vat-notice`),
  ackVatNotice: () => apiClient.post(`${PATH}/vat-notice/ack`),

  // An empty or null `format` becomes undefined, so that a missing format leads to the same
  // request however the caller expresses it. Pass the `barcode` from the answer, not `code`, to
  // the calls that follow.
  findItemByBarcode: (code: string, format?: string | null) =>
    readRecord<BarcodeLookup>(`${PATH}/items/by-barcode`, { params: { code, format: format || undefined } }),
  createItemFromBarcode: (body: BarcodeItemBody) =>
    postRecord<BarcodeItemAnswer>(`${PATH}/items/from-barcode`, body),
  reportBarcodeCatalogEntry: (body: BarcodeReportBody) =>
    postRecord<{ outcome?: string }>(`${PATH}/barcode-catalog/reports`, body),
  setItemBarcode: (itemId: number, barcode: string) =>
    putRecord<StockItem>(`${PATH}/items/${itemId}/barcode`, { barcode }),
};

/** Saves a file from the server unchanged, under the given name. */
export const downloadInventoryFile = async (path: string, params: object, name: string) =>
  saveFile(name, await readFile(path, { params }));

export const downloadItems = () =>
  downloadInventoryFile(`${PATH}/items/export/csv`, {}, 'magazzino-articoli.csv');
/**
 * Takes the filters without `page` and `size`, so the request for the export names no page, unlike
 * the one in `listMovements`.
 */
export const downloadMovements = (filters: MovementFilters, name = 'magazzino-movimenti.csv') =>
  downloadInventoryFile(`${PATH}/movements/export/csv`, filters, name);

// ── Queries ─────────────────────────────────────────────────────────────────────────────────────────

export const stockItemsQuery = queryOptions({
  queryKey: ['inventory-items'],
  queryFn: inventoryApi.listItems,
});
export const inventorySummaryQuery = queryOptions({
  queryKey: ['inventory-summary'],
  queryFn: inventoryApi.getSummary,
});
export const stockAreasQuery = queryOptions({
  queryKey: ['inventory-areas'],
  queryFn: inventoryApi.listAreas,
});
export const suppliersQuery = queryOptions({
  queryKey: ['inventory-suppliers'],
  queryFn: inventoryApi.listSuppliers,
});
export const producibilityQuery = queryOptions({
  queryKey: ['inventory-producibility'],
  queryFn: inventoryApi.getProducibility,
});
export const itemUsageQuery = (itemId: number) =>
  queryOptions({
    queryKey: ['inventory-usage', itemId],
    queryFn: () => inventoryApi.getItemUsage(itemId),
  });

/**
 * Not part of the query key, because it is constant. If the size becomes a choice, it has to join
 * the key, or pages of different sizes would share one cache entry.
 */
const MOVEMENTS_A_PAGE = 25;
/**
 * The key lists the filters one by one: article 4 on page 2 gives `['inventory-movements', 4,
 * undefined, undefined, undefined, 2]`. A field added to `MovementFilters` has to be added here
 * too, otherwise different filters would show each other's cached rows.
 */
export const movementsQuery = (filters: MovementFilters, page: number) =>
  queryOptions({
    queryKey: ['inventory-movements', filters.itemId, filters.type, filters.from, filters.to, page],
    queryFn: () => inventoryApi.listMovements({ ...filters, page, size: MOVEMENTS_A_PAGE }),
  });
export const consumptionReportQuery = (from: string, to: string) =>
  queryOptions({
    queryKey: ['inventory-report', from, to],
    queryFn: () => inventoryApi.getReport(from, to),
  });

/**
 * Not in `inventoryKeys`, so code that changes the settings has to refresh or update this entry
 * through this key.
 */
export const INVENTORY_SETTINGS_QUERY_KEY = ['inventory-settings'] as const;
/**
 * Without retries, a failed request becomes an error at once, not after several attempts with
 * growing pauses.
 */
export const inventorySettingsQuery = queryOptions({
  queryKey: INVENTORY_SETTINGS_QUERY_KEY,
  queryFn: inventoryApi.getSettings,
  retry: false,
});
/**
 * Part of `inventoryKeys`, because its counts of articles depend on their VAT rates, which change
 * when an article is saved.
 */
export const purchaseVatNoticeQuery = queryOptions({
  queryKey: ['inventory-vat-notice'],
  queryFn: inventoryApi.getVatNotice,
  retry: false,
});

export const coverageQuery = queryOptions({
  queryKey: ['inventory-coverage'],
  queryFn: inventoryApi.getCoverage,
});
/**
 * This key and that of `itemUsageQuery` aren't in `inventoryKeys`, so refreshing those keys leaves
 * both entries as they are.
 */
export const dishComponentsQuery = (dishId: number) =>
  queryOptions({
    queryKey: ['inventory-components', dishId],
    queryFn: () => inventoryApi.getDishComponents(dishId),
  });
export const recipeOptionsQuery = queryOptions({
  queryKey: ['inventory-recipe-options'],
  queryFn: inventoryApi.listRecipeOptions,
});
export const bomProposalQuery = (recipeId: number) =>
  queryOptions({
    queryKey: ['inventory-recipe-proposal', recipeId],
    queryFn: () => inventoryApi.getRecipeBomProposal(recipeId),
    retry: false,
    // Never use an old proposal, because the recipe may have changed since.
    gcTime: 0,
  });

/** The statistics that depend on the cost of articles. */
export const foodCostKeys = [['dashboard-economics'], ['statistics-menu-matrix']] as const;

/** Everything that shows stock, its value or its use in dishes. Refreshed after each change to the inventory. */
export const inventoryKeys = [
  stockItemsQuery.queryKey,
  inventorySummaryQuery.queryKey,
  ['inventory-movements'],
  ['inventory-report'],
  coverageQuery.queryKey,
  recipeOptionsQuery.queryKey,
  ['inventory-recipe-proposal'],
  producibilityQuery.queryKey,
  stockAreasQuery.queryKey,
  suppliersQuery.queryKey,
  purchaseVatNoticeQuery.queryKey,
  ...foodCostKeys,
] as const;

/**
 * Also the `failed` text in `useStockWrite`, so a change to the wording shows in both places.
 */
export const NOT_DONE = 'Operazione non riuscita. Riprova.';
export const inventoryErrorMessage = (error: unknown) => serverMessage(error, NOT_DONE);
