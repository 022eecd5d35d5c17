/*
 * Runs a menu import from start to finish. Files queue up in local state; an analysis or a
 * spreadsheet upload turns them into a draft, which is corrected and then sent as CSV. The answer
 * replaces the draft as the stored result, with fresh enrichment steps. Draft and result live in
 * session state, the queue and `isDone` last as long as the component, and the three actions share
 * one error for the screen.
 */
import { useState } from 'react';
import { errorBody, serverMessage } from '../../core/http/errors';
import { useIsShown } from '../../core/useIsShown';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { useLeaveQuestion } from '../../ui/forms/useLeaveQuestion';
import { toast } from '../../ui/notices';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { combineActions, useAction } from '../../ui/writing/useAction';
import { catalogueKeys } from '../catalogueQueries';
import { useHasActiveMenu } from '../menus/useHasActiveMenu';
import {
  analyzeMenuPages,
  importMenu,
  uploadSpreadsheet,
  type ImportChoices,
  type MenuImportResult,
} from './menuImportApi';
import { enqueue, moveQueued, type QueuedMenuPage, type QueueRules } from './menuPages';
import { useImportDraft } from './useImportDraft';
import { isReviewing, NOTHING_IMPORTED, useImported } from './useImported';

/**
 * A non-empty `error` text in the body takes the place of the general fallback; any other kind of
 * value is ignored.
 */
function describe(failure: unknown, fallback: string): string {
  const { error } = errorBody(failure);
  return serverMessage(failure, typeof error === 'string' && error ? error : fallback);
}

const READ = "Il menu è stato letto: trovi l'anteprima in «Migrazione menu».";
const IMPORTED = 'Importazione completata: trovi i piatti nel Listino.';
export const IMPORT_NOT_KNOWN = unknownWhether("l'importazione è riuscita", 'il listino');

/** Imports a menu from files: queue, analysis, preview, import. */
export function useMenuImport(rules: QueueRules, onOutcome?: (worked: boolean) => void) {
  const [queue, setQueue] = useState<QueuedMenuPage[]>([]);
  const { draft, change, editRow, begin, drop } = useImportDraft();
  const [imported, keepImported] = useImported();
  // A result from an earlier visit stays in the session, but it is returned only while this flag
  // is set.
  const [isDone, setDone] = useState(false);
  // Return to the proposals that were still under review when the user left the page.
  if (!isDone && !draft.analysis && isReviewing(imported)) setDone(true);
  const confirm = useConfirm();
  useLeaveQuestion(draft.analysis !== undefined);

  // This takes minutes, so the user may be on another page by then.
  const isShown = useIsShown();
  // The handlers that all three actions share. `failed` is the message for an error, `elsewhere`
  // the notice for a user who has left the page.
  const ending = <Answer>(failed: string, elsewhere: string, keep: (answer: Answer) => void) => ({
    failed,
    describe,
    onDone(answer: Answer) {
      // Storing comes first and doesn't depend on the page being shown, so an answer isn't lost
      // when the user has gone elsewhere.
      keep(answer);
      if (isShown.current) onOutcome?.(true);
      else toast.success(elsewhere);
    },
    onFailed: () => onOutcome?.(false),
  });
  // Sends the files in queue order, which is the order of the menu's pages.
  const analyzing = useAction(() => analyzeMenuPages(queue.map(({ file }) => file)), {
    ...ending("Errore durante l'analisi. Riprova.", READ, begin),
    ifUnconfirmed: false,
  });
  const uploading = useAction(uploadSpreadsheet, {
    ...ending('Errore durante il caricamento del file. Controlla il formato.', READ, begin),
    ifUnconfirmed: false,
  });
  const hasActiveMenu = useHasActiveMenu(draft.analysis !== undefined);
  // The caller passes the CSV text, while the document id and the choices are taken from the draft
  // of the current render.
  const importing = useAction(
    async (editedCsvContent: string) => {
      const { analysis, choices } = draft;
      change(() => ({ isSent: true }));
      try {
        return await importMenu({ csvDocumentId: analysis?.csvDocumentId, ...choices, editedCsvContent });
      } finally {
        // `finally` clears the flag after a failure as well; otherwise the draft would stay marked
        // as sent.
        change(() => ({ isSent: false }));
      }
    },
    {
      ...ending<MenuImportResult>("Errore durante l'importazione.", IMPORTED, (answer) => {
        // Replaces the steps together with the result. The new result object also makes
        // `useMenuEnrichment` ignore answers that belong to the previous import.
        keepImported(() => ({ ...NOTHING_IMPORTED, result: answer }));
        setDone(true);
        drop();
        if (answer.dishesCreated > 0 && hasActiveMenu)
          toast.info('Aggiungi i piatti importati anche ai menù attivi: i clienti ordinano da quelli.');
      }),
      ifUnconfirmed: IMPORT_NOT_KNOWN,
      refresh: catalogueKeys,
    },
  );

  const { error, clearError } = combineActions(analyzing, uploading, importing);
  // Clears queue, draft, result and errors, but not the import choices, because `drop` keeps them.
  function reset(): void {
    setQueue([]);
    drop();
    keepImported(() => NOTHING_IMPORTED);
    setDone(false);
    clearError();
  }

  return {
    queue,
    draft,
    editRow,
    result: isDone ? imported.result : undefined,
    error,
    analyzing,
    uploading,
    importing,
    refuse: analyzing.fail,
    // Merges into the current choices, so a caller can pass just the one that changed.
    choose: (fields: Partial<ImportChoices>) =>
      change(({ choices }) => ({ choices: { ...choices, ...fields } })),
    addFiles(files: File[]) {
      const next = enqueue(queue, files, rules);
      setQueue(next.queue);
      // Refused files use the error of the analysis, so the screen has one place for both.
      // `problem` is empty when there is nothing to report.
      analyzing.fail(next.problem);
    },
    remove: (id: string) => setQueue(queue.filter((page) => page.id !== id)),
    move: (id: string, by: -1 | 1) => setQueue(moveQueued(queue, id, by)),
    reset,
    /** Asks first, because the preview and all corrections are lost. */
    restart: () =>
      confirm(
        {
          title: 'Ricominciare da capo?',
          text: "L'anteprima va persa, con tutte le correzioni che hai fatto.",
          confirm: 'Ricomincia',
        },
        reset,
      ),
  };
}

export type MenuImport = ReturnType<typeof useMenuImport>;
