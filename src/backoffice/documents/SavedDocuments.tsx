/*
 * Lists the library's documents in a panel and tells the caller which one the user chooses;
 * loading and editing happen there. The query comes in as a prop, so the page can use the same
 * result for its own error message, with `DOCUMENT_LIST_FAILED` as the shared text. The panel's
 * subtitle and its content both follow the state of that query.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { documentDetails, documentKindLabel, type CsvDocument } from './documentsModel';

interface SavedDocumentsProps {
  documents: UseQueryResult<CsvDocument[]>;
  /**
   * Undefined for a new document, in which case no entry is marked as current.
   */
  selectedId: number | undefined;
  onOpen: (document: CsvDocument) => void;
  onNew: () => void;
}

export const DOCUMENT_LIST_FAILED = "Impossibile caricare l'elenco documenti.";

function countInWords({ data, isError }: UseQueryResult<CsvDocument[]>): string {
  // Rows that are already loaded come before an error: if a later refresh fails, React Query keeps
  // the old rows, and the line goes on counting them. One row gives "1 documento in libreria",
  // three give "3 documenti in libreria".
  if (!data) return isError ? DOCUMENT_LIST_FAILED : 'Caricamento…';
  if (data.length === 0) return 'Nessun documento';
  return `${data.length} document${data.length === 1 ? 'o' : 'i'} in libreria`;
}

export function SavedDocuments({ documents, selectedId, onOpen, onNew }: SavedDocumentsProps) {
  const count = documents.data?.length ?? 0;
  return (
    <AdminCollapsiblePanel
      title="Documenti salvati"
      subtitle={countInWords(documents)}
      count={count || 1}
      countAriaLabel={`${count} documenti salvati`}
    >
      <button type="button" className="button button--line documents__new" onClick={onNew}>
        + Nuovo
      </button>
      <AsyncView
        query={documents}
        failed={DOCUMENT_LIST_FAILED}
        empty="Nessun documento. Crea il primo o carica un file."
      >
        {(found) => (
          <ul className="records documents__list">
            {found.map((document) => (
              <li key={document.id} className="documents__entry">
                <button
                  type="button"
                  className="record"
                  aria-current={document.id === selectedId || undefined}
                  onClick={() => onOpen(document)}
                >
                  <DocumentTexts document={document} />
                </button>
              </li>
            ))}
          </ul>
        )}
      </AsyncView>
    </AdminCollapsiblePanel>
  );
}

/**
 * A stored PDF of 2048 bytes shows "PDF" before its name and "2 KB" with the date below. A text of
 * 120 characters shows "TESTO" and "120 caratteri".
 */
const DocumentTexts = ({ document }: { document: CsvDocument }) => (
  <span className="record__main">
    <span className="record__title">
      <span className="documents__kind">{documentKindLabel(document)}</span> {document.name}
    </span>
    <span className="record__detail">{documentDetails(document)}</span>
  </span>
);
