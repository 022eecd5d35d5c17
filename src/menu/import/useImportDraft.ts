import { useCallback } from 'react';
import { stripHtml } from '../../core/text/withoutMarkup';
import { useSessionState } from '../../ui/forms/useSessionState';
import { parseMenuCsv, type MenuCsvRow } from './menuCsv';
import type { ImportChoices, MenuAnalyzeResult } from './menuImportApi';

/** The menu as it was read from the files, with the user's corrections. */
interface ImportDraft {
  analysis?: MenuAnalyzeResult;
  rows: MenuCsvRow[];
  choices: ImportChoices;
  /** True from sending the import until its answer arrives. */
  isSent: boolean;
}

const NOTHING: ImportDraft = {
  rows: [],
  choices: { importCategories: true, importSubcategories: true, importDishes: true },
  isSent: false,
};

/** Removes HTML tags from names. Price lists from other programs contain them, and guests and cooks would see them. */
const withPlainNames = (row: MenuCsvRow): MenuCsvRow => ({
  ...row,
  nome: stripHtml(row.nome),
  categoria: stripHtml(row.categoria),
  sottocategoria: stripHtml(row.sottocategoria),
  traduzioni: Object.fromEntries(
    Object.entries(row.traduzioni).map(([locale, text]) => [locale, { ...text, nome: stripHtml(text.nome) }]),
  ),
});

/** Keeps the draft for the session, so that hundreds of corrected rows survive a visit to another page. */
export function useImportDraft() {
  const [draft, setDraft] = useSessionState('menu-import', NOTHING);
  const change = useCallback(
    (fields: (now: ImportDraft) => Partial<ImportDraft>) => setDraft((now) => ({ ...now, ...fields(now) })),
    [setDraft],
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
      change(() => ({ analysis, rows: parseMenuCsv(analysis.csvContent ?? '').map(withPlainNames) })),
    /** Removes the rows, but keeps the choices. */
    drop: () => change(() => ({ analysis: undefined, rows: [] })),
  };
}
