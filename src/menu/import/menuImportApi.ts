/*
 * Wraps the server's menu import calls. Photos, PDFs or a spreadsheet go up as form data and come
 * back as CSV text with a document id; after corrections, that id and the edited CSV go to
 * `importMenu`. Its answer names the dishes that still lack data, which go through
 * `proposeEnrichment` and, once reviewed, `applyEnrichment`. Lists in the answers pass through
 * `asArray` before callers use them as arrays.
 */
import { postRecord } from '../../core/http/apiClient';
import { asArray } from '../../core/text/values';

const PATH = '/api/menu-migration';
const ENRICHMENT_LIMIT = { timeout: 60_000 };

export interface MenuAnalyzeResult {
  csvContent: string;
  csvDocumentId: number;
  csvDocumentName: string;
  rebuiltWithAi?: boolean;
  aiNote?: string | null;
}

/**
 * The keys are sent to the server as they stand, because `importMenu` takes them as part of its
 * body.
 */
export type ImportChoices = Record<'importCategories' | 'importSubcategories' | 'importDishes', boolean>;

export interface DishNeedingEnrichment extends Record<
  'missingDescription' | 'missingIngredients' | 'missingAllergens' | 'missingPrice',
  boolean
> {
  id: number;
  name: string;
  categoryName: string;
}

export interface MenuImportResult {
  categoriesCreated: number;
  subcategoriesCreated: number;
  dishesCreated: number;
  dishesNeedingEnrichment: DishNeedingEnrichment[];
}

export type EnrichedField = 'description' | 'ingredients' | 'allergens' | 'price';

export interface EnrichmentProposal {
  dishId: number;
  dishName: string;
  categoryName: string;
  value: string | number;
  /** Why it was not saved. */
  error?: string;
}

/**
 * Appends each file under the same part name. FormData keeps them all in the order of the array,
 * so the page order reaches the request.
 */
function formWith(part: string, files: File[]): FormData {
  const form = new FormData();
  for (const file of files) form.append(part, file);
  return form;
}

/**
 * The time limit grows with the number of files: two give 120,000 + 180,000 = 300,000. From six
 * files on, the sum of 660,000 or more is cut to 600,000.
 */
export const analyzeMenuPages = (files: File[]) =>
  postRecord<MenuAnalyzeResult>(`${PATH}/analyze-images`, formWith('files', files), {
    timeout: Math.min(600_000, 120_000 + 90_000 * files.length),
  });

export const uploadSpreadsheet = (file: File) =>
  postRecord<MenuAnalyzeResult>(`${PATH}/upload-spreadsheet`, formWith('file', [file]));

export async function importMenu(
  body: ImportChoices & { csvDocumentId?: number; editedCsvContent: string },
): Promise<MenuImportResult> {
  const result = await postRecord<MenuImportResult>(`${PATH}/import`, body);
  return { ...result, dishesNeedingEnrichment: asArray(result.dishesNeedingEnrichment) };
}

/**
 * Sends what identifies a dish, with `id` renamed to `dishId`, the key that the proposals carry
 * too.
 */
export async function proposeEnrichment(field: EnrichedField, lacking: DishNeedingEnrichment[]) {
  const dishes = lacking.map(({ id, name, categoryName }) => ({ dishId: id, dishName: name, categoryName }));
  const answer = await postRecord<{ proposals?: unknown }>(
    `${PATH}/enrich-dishes/propose`,
    { field, dishes },
    ENRICHMENT_LIMIT,
  );
  return asArray<EnrichmentProposal>(answer.proposals);
}

/**
 * Sends id and value alone; names and earlier errors are for the screen. One answer can hold both
 * saved and failed dishes, so a call that succeeds doesn't mean that everything was saved.
 */
export async function applyEnrichment(field: EnrichedField, proposals: EnrichmentProposal[]) {
  const values = proposals.map(({ dishId, value }) => ({ dishId, value }));
  const answer = await postRecord<Record<string, unknown>>(
    `${PATH}/enrich-dishes/apply`,
    { field, values },
    ENRICHMENT_LIMIT,
  );
  return {
    applied: asArray<number>(answer.appliedDishIds),
    failed: asArray<{ dishId: number; reason?: string }>(answer.failed),
  };
}
