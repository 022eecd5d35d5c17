import { useCallback } from 'react';
import { stripHtml } from '../../core/text/withoutMarkup';
import { useSessionState } from '../../ui/forms/useSessionState';
import { parseMenuCsv, type MenuCsvRow } from './menuCsv';
import type { ImportChoices, MenuAnalyzeResult } from './menuImportApi';

/** What was read from the files, and what the person made of it. */
interface ImportDraft {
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

/** Price lists from other programs bring tags in their names, which guests and cooks would read as letters. */
const withPlainNames = (row: MenuCsvRow): MenuCsvRow => ({
  ...row,
  nome: stripHtml(row.nome),
  categoria: stripHtml(row.categoria),
  sottocategoria: stripHtml(row.sottocategoria),
  traduzioni: Object.fromEntries(
    Object.entries(row.traduzioni).map(([locale, text]) => [locale, { ...text, nome: stripHtml(text.nome) }]),
  ),
});

/** Hundreds of corrected rows outlive a look at another page. */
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
    /** The choices stay as they were last set. */
    drop: () => change(() => ({ analysis: undefined, rows: [] })),
  };
}
