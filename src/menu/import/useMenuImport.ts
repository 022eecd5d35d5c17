import { useState } from 'react';
import { errorBody, serverMessage } from '../../core/http/errors';
import { notKnown } from '../../ui/lostAnswers';
import { together, useAction } from '../../ui/useAction';
import { catalogueKeys } from '../catalogueQueries';
import {
  analyzeMenuPages,
  importMenu,
  uploadSpreadsheet,
  type ImportChoices,
  type MenuAnalyzeResult,
  type MenuImportResult,
} from './menuImportApi';
import { enqueue, moveQueued, type QueuedMenuPage, type QueueRules } from './menuPages';

function describe(failure: unknown, fallback: string): string {
  const { error } = errorBody(failure);
  return serverMessage(failure, typeof error === 'string' && error ? error : fallback);
}

/** From files to catalogue: queue, analysis, preview, import. */
export function useMenuImport(rules: QueueRules, onOutcome?: (worked: boolean) => void) {
  const [queue, setQueue] = useState<QueuedMenuPage[]>([]);
  const [analysis, setAnalysis] = useState<MenuAnalyzeResult>();
  const [result, setResult] = useState<MenuImportResult>();
  const [choices, setChoices] = useState<ImportChoices>({
    importCategories: true,
    importSubcategories: true,
    importDishes: true,
  });

  const ending = <Answer>(failed: string, keep: (answer: Answer) => void) => ({
    failed,
    describe,
    onDone(answer: Answer) {
      keep(answer);
      onOutcome?.(true);
    },
    onFailed: () => onOutcome?.(false),
  });
  const analyzing = useAction(
    () => analyzeMenuPages(queue.map(({ file }) => file)),
    ending<MenuAnalyzeResult>("Errore durante l'analisi. Riprova.", setAnalysis),
  );
  const uploading = useAction(
    uploadSpreadsheet,
    ending<MenuAnalyzeResult>('Errore durante il caricamento del file. Controlla il formato.', setAnalysis),
  );
  const importing = useAction(
    (editedCsvContent: string | undefined) =>
      importMenu({ csvDocumentId: analysis?.csvDocumentId, ...choices, editedCsvContent }),
    {
      ...ending<MenuImportResult>("Errore durante l'importazione.", setResult),
      ifLost: notKnown('l’importazione è riuscita', 'il listino'),
      refresh: catalogueKeys,
    },
  );

  const { error, clearError } = together(analyzing, uploading, importing);

  return {
    queue,
    analysis,
    result,
    choices,
    error,
    analyzing,
    uploading,
    importing,
    refuse: analyzing.fail,
    choose: (fields: Partial<ImportChoices>) => setChoices((now) => ({ ...now, ...fields })),
    addFiles(files: File[]) {
      const next = enqueue(queue, files, rules);
      setQueue(next.queue);
      analyzing.fail(next.problem);
    },
    remove: (id: string) => setQueue(queue.filter((page) => page.id !== id)),
    move: (id: string, by: -1 | 1) => setQueue(moveQueued(queue, id, by)),
    reset() {
      setQueue([]);
      setAnalysis(undefined);
      setResult(undefined);
      clearError();
    },
  };
}

export type MenuImport = ReturnType<typeof useMenuImport>;
