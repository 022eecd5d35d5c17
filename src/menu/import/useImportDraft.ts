import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback } from 'react';
import { NEVER_SAVED } from '../../core/http/queryClient';
import { parseMenuCsv, type MenuCsvRow } from './menuCsv';
import type { ImportChoices, MenuAnalyzeResult } from './menuImportApi';

/** What was read from the files, and what the person made of it. */
export interface ImportDraft {
  analysis?: MenuAnalyzeResult;
  rows: MenuCsvRow[];
  choices: ImportChoices;
  /** It has been sent and not been answered yet. */
  isSent: boolean;
}

const NOTHING: ImportDraft = {
  rows: [],
  choices: { importCategories: true, importSubcategories: true, importDishes: true },
  isSent: false,
};

/** Nobody else has this "query": it is written here, and goes with the session like all that was read in it. */
const draftQuery = queryOptions({
  queryKey: ['menu-import-draft'],
  queryFn: () => NOTHING,
  enabled: false,
  gcTime: Infinity,
  meta: NEVER_SAVED,
});

/** Hundreds of corrected rows outlive a look at another page. */
export function useImportDraft() {
  const client = useQueryClient();
  const { data: draft = NOTHING } = useQuery(draftQuery);
  const change = useCallback(
    (fields: (now: ImportDraft) => Partial<ImportDraft>) =>
      client.setQueryData(draftQuery.queryKey, (now = NOTHING) => ({ ...now, ...fields(now) })),
    [client],
  );
  const editRow = useCallback(
    (index: number, fields: Partial<MenuCsvRow>) =>
      change(({ rows }) => ({ rows: rows.map((row, at) => (at === index ? { ...row, ...fields } : row)) })),
    [change],
  );
  return {
    draft,
    change,
    editRow,
    begin: (analysis: MenuAnalyzeResult) =>
      change(() => ({ analysis, rows: parseMenuCsv(analysis.csvContent ?? '') })),
    /** The choices stay as they were last set. */
    drop: () => change(() => ({ analysis: undefined, rows: [] })),
  };
}
