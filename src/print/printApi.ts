/*
 * Describes the data of the print studio and makes its requests to the server. Reads that
 * components share are query options with their own cache keys, while price lists, QR pictures and
 * changes are plain functions that send a request at each call. Answers with lists inside are
 * tidied here, so the editor can loop over them without checking for missing ones.
 */
import { queryOptions } from '@tanstack/react-query';
import { deleteRecord, postRecord, readFile, readList, readRecord } from '../core/http/apiClient';
import { withDefaults } from '../core/http/withDefaults';
import { THIS_VISIT_ONLY } from '../core/http/queryClient';
import { asArray } from '../core/text/values';
import type { PrintStudioAiChatConfig } from './chatConfigs';
import type { PrintChatState, PrintDesignOptions, QrTable } from './printDesign';

/**
 * Types with a fixed size take their pixels from the editor's table, so `widthPx` and `heightPx`
 * matter there mainly for placemats and custom sheets.
 */
export interface PrintProject {
  id: number;
  name: string;
  templateType: string;
  widthPx: number;
  heightPx: number;
  canvasJson?: string | null;
  thumbnailUrl?: string | null;
  updatedAt: string;
}

/** The possible targets of a printed QR code. */
export interface PrintQrOptions {
  tables: QrTable[];
  /** The home page has an empty path. */
  sitePages: { path: string; title: string; targetUrl?: string }[];
}

export interface PrintCategoryOption {
  id: number;
  name: string;
  subcategories: { id: number; name: string }[];
}

export interface PrintMenuDish {
  name: string;
  /** Contains HTML. */
  description?: string | null;
  price?: number | null;
  showPriceOnMenu?: boolean;
  featured?: boolean;
  allergens?: string | null;
}

interface PrintedSubCategory {
  name: string;
  preface?: string | null;
  dishes: PrintMenuDish[];
}

/**
 * A dish is either in one of the subcategories or in `orphanDishes`, so printing a whole category
 * means going through both lists.
 */
export interface PrintedCategory {
  name: string;
  subcategories: PrintedSubCategory[];
  /** Dishes without a subcategory. */
  orphanDishes: PrintMenuDish[];
}

export interface PrintedMenu {
  id?: number;
  name?: string | null;
  description?: string | null;
  categories: PrintedCategory[];
}

/**
 * The server may leave a style out or send null, and both mean that nothing was chosen.
 */
type Blank<Value> = Value | null;

/** The style of the venue's public menu page. */
export interface PrintMenuStyle {
  fontFamily?: Blank<string>;
  categoryColor?: Blank<string>;
  subcategoryColor?: Blank<string>;
  dishNameColor?: Blank<string>;
  dishPriceColor?: Blank<string>;
  /** Can also be "transparent" or "none". */
  listBackgroundColor?: Blank<string>;
  dishListBackgroundColor?: Blank<string>;
  secondaryColor?: Blank<string>;
  dishDescriptionColor?: Blank<string>;
  categoryFontSizePx?: Blank<number>;
  subcategoryFontSizePx?: Blank<number>;
  dishNameFontSizePx?: Blank<number>;
  dishPriceFontSizePx?: Blank<number>;
  dishDescriptionFontSizePx?: Blank<number>;
}

/** A price list with all that is needed to print it. */
export interface PrintedMenuSnapshot {
  /**
   * Can be missing even when the request succeeds, so check it before reading the categories.
   */
  selectedMenu?: PrintedMenu | null;
  style?: PrintMenuStyle | null;
  copertoCents?: number | null;
}

/** The parts of the price list that can be printed. */
export interface PrintMenuSnapshot {
  menus: { id: number; name: string; active: boolean }[];
  categoryOptions: PrintCategoryOption[];
  /** The menu that is selected at first. */
  selectedMenu?: { id?: number } | null;
}

export interface PrintTemplate {
  id: number;
  name: string;
  description?: string | null;
  category: string;
  thumbnailUrl?: string | null;
}

const STUDIO = '/api/print-studio';

export const printProjectsQuery = queryOptions({
  queryKey: ['print-studio-projects'],
  queryFn: () => readList<PrintProject>(`${STUDIO}/projects`),
  staleTime: 0,
});
/**
 * The type of the id is part of the key: 5 and "5" would be two entries in the cache.
 */
export const printProjectQuery = (id: number) =>
  queryOptions({
    queryKey: ['print-studio-project', id],
    queryFn: () => readRecord<PrintProject>(`${STUDIO}/projects/${id}`),
  });

// Not cached between visits, because outdated options would be sent with the first message.
export const printQrOptionsQuery = queryOptions({
  queryKey: ['print-studio-qr-options'],
  // The type is `Partial` because either list may be missing from the answer. Each becomes an
  // array here, which the QR dialog relies on when it looks for the first table and page.
  queryFn: async (): Promise<PrintQrOptions> => {
    const { tables, sitePages } = await readRecord<Partial<PrintQrOptions>>(`${STUDIO}/qr-options`);
    return { tables: asArray(tables), sitePages: asArray(sitePages) };
  },
  ...THIS_VISIT_ONLY,
});
export const printMenuSnapshotQuery = queryOptions({
  queryKey: ['print-studio-menu-snapshot'],
  // Keeps just the id of the selected menu. The full menu is read by `readPrintedMenu` when the
  // user imports it. A selected menu of null stays null.
  queryFn: async (): Promise<PrintMenuSnapshot> => {
    const snapshot = await readRecord<Partial<PrintMenuSnapshot>>(`${STUDIO}/menu-snapshot`);
    const { menus, categoryOptions, selectedMenu } = snapshot;
    return {
      menus: asArray(menus),
      categoryOptions: asArray<PrintCategoryOption>(categoryOptions).map((category) => ({
        ...category,
        subcategories: asArray(category.subcategories),
      })),
      selectedMenu: selectedMenu && { id: selectedMenu.id },
    };
  },
  ...THIS_VISIT_ONLY,
});

/**
 * These three supply the values that a dish, subcategory or category may lack. The lists matter
 * most, because the functions below call `map` on them without a check.
 */
const tidyDish = withDefaults<PrintMenuDish>({ name: '' });
const fillSubCategory = withDefaults<PrintedSubCategory>({ name: '', dishes: [] });
const fillCategory = withDefaults<PrintedCategory>({ name: '', subcategories: [], orphanDishes: [] });

/**
 * Fills the part first and then its dishes, since `dishes` may not exist before that.
 */
const tidySubCategory = (sent: PrintedSubCategory): PrintedSubCategory => {
  const part = fillSubCategory(sent);
  return { ...part, dishes: part.dishes.map(tidyDish) };
};

/**
 * Goes through both places where a category keeps dishes: its subcategories, which tidy their own,
 * and the dishes directly in it.
 */
const tidyCategory = (sent: PrintedCategory): PrintedCategory => {
  const category = fillCategory(sent);
  return {
    ...category,
    subcategories: category.subcategories.map(tidySubCategory),
    orphanDishes: category.orphanDishes.map(tidyDish),
  };
};

/**
 * Shared by whole menus and chosen categories, which differ only in the path. The style and the
 * other fields pass through as sent. Without a menu, the empty list of categories is dropped and
 * `selectedMenu` keeps its null or undefined.
 */
async function readPriceList(path: string): Promise<PrintedMenuSnapshot> {
  const sent = await readRecord<PrintedMenuSnapshot>(`${STUDIO}/${path}`);
  const { selectedMenu: menu } = sent;
  const categories = asArray<PrintedCategory>(menu?.categories).map(tidyCategory);
  return { ...sent, selectedMenu: menu && { ...menu, categories } };
}

export const readPrintedMenu = (menuId: number) => readPriceList(`menu-snapshot?menuId=${menuId}`);

/**
 * Leaves out a parameter whose list is empty: categories 3 and 5 without subcategories give
 * "categoryIds=3,5", while category 3 with subcategory 8 gives "categoryIds=3&subCategoryIds=8".
 * With both lists empty the query would be empty too, so callers check for at least one id first.
 */
export function readPrintedCategories(categories: readonly number[], parts: readonly number[]) {
  const chosen = [
    categories.length > 0 && `categoryIds=${categories.join(',')}`,
    parts.length > 0 && `subCategoryIds=${parts.join(',')}`,
  ].filter(Boolean);
  return readPriceList(`category-snapshot?${chosen.join('&')}`);
}

export const readTableCode = (id: number) => readFile(`${STUDIO}/qr?kind=table&tableId=${id}`);
/**
 * The path is encoded because it may contain characters with a meaning in a query: "/a&b" is sent
 * as "%2Fa%26b". For the home page the parameter is there but empty.
 */
export const readPageCode = (path: string) =>
  readFile(`${STUDIO}/qr?kind=site&path=${encodeURIComponent(path)}`);

/**
 * The type is in the key, so the templates of one kind of document don't replace those of another
 * in the cache.
 */
export const printTemplatesQuery = (templateType: string) =>
  queryOptions({
    queryKey: ['print-studio-templates', templateType],
    queryFn: () =>
      readList<PrintTemplate>(`${STUDIO}/templates?templateType=${encodeURIComponent(templateType)}`),
  });

/**
 * The last part of the path comes from the configuration, so the kind of project decides which
 * chat answers. Reading and sending use the same path.
 */
const chatPath = (id: number, { chat }: PrintStudioAiChatConfig) => `${STUDIO}/projects/${id}/${chat}`;

/**
 * The key contains the project's id but not the configuration. A project must therefore be read
 * with the same configuration everywhere, or the cached answer of another chat could be returned.
 */
export const printChatQuery = (id: number, config: PrintStudioAiChatConfig) =>
  queryOptions({
    queryKey: ['print-studio-chat', id],
    queryFn: () => readRecord<PrintChatState>(chatPath(id, config)),
    ...THIS_VISIT_ONLY,
  });

export type ImageQuality = 'low' | 'medium' | 'high';

interface PrintRequest {
  message: string;
  formatId: string;
  design: PrintDesignOptions;
  editLastImage: boolean;
  quality: ImageQuality;
  /** Only for projects with several sheets. */
  pageNumber?: number;
}

/**
 * The answer has the same type as that of `printChatQuery`, so it can take the place of the cached
 * conversation without another read.
 */
export const sendPrintRequest = (id: number, config: PrintStudioAiChatConfig, request: PrintRequest) =>
  postRecord<PrintChatState>(chatPath(id, config), request);

/**
 * The server returns the stored project, including the id that the other requests need.
 */
export const createPrintProject = (
  project: Pick<PrintProject, 'name' | 'templateType' | 'widthPx' | 'heightPx'>,
) => postRecord<PrintProject>(`${STUDIO}/projects`, project);
/** Creates a project with the template's design and the size of the given project. */
export const createFromTemplate = (
  templateId: number,
  { templateType, widthPx, heightPx, name }: PrintProject,
) => postRecord<PrintProject>(`${STUDIO}/projects`, { templateId, templateType, widthPx, heightPx, name });
export const deletePrintProject = (id: number) => deleteRecord<void>(`${STUDIO}/projects/${id}`);
