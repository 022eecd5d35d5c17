/*
 * Shows one CSV document in a mobile sheet and lets the user delete it. The sheet loads the
 * document by id and hands it to an inner view, which switches between the content and a removal
 * question. Content with at least one column becomes a table, and other content a plain paragraph.
 * Deleting refreshes the list of documents, and onClose doubles as the callback for a finished
 * deletion.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { CsvTableView } from '../../backoffice/documents/CsvTableView';
import { csvDocumentQuery, csvDocumentsQuery, deleteDocument } from '../../backoffice/documents/documentsApi';
import type { CsvDocument } from '../../backoffice/documents/documentsModel';
import { maxRowWidth, parseSimpleCsv, toCsvTable } from '../../backoffice/documents/simpleCsv';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { MobileButton } from '../MobileButton';
import { MobileSheet } from '../MobileSheet';
import { hapticOutcome } from '../outcomes';
import { RemovalPrompt } from '../RemovalQuestion';

/**
 * Limits what the table draws, not what is loaded: the whole content is still fetched and parsed.
 */
const CSV_PREVIEW_ROWS = 300;

/**
 * The sheet has no closed state of its own, so the caller closes it by no longer rendering it.
 * Until the name is loaded, the title is a general word.
 */
export function MobileCsvDocumentSheet({ id, onClose }: { id: number; onClose: () => void }) {
  const read = useQuery(csvDocumentQuery(id));
  return (
    <MobileSheet open title={read.data?.name ?? 'Documento'} onClose={onClose}>
      <AsyncView query={read} what="il documento">
        {(document) => <MobileCsvDocumentView document={document} onDeleted={onClose} />}
      </AsyncView>
    </MobileSheet>
  );
}

function MobileCsvDocumentView({ document, onDeleted }: { document: CsvDocument; onDeleted: () => void }) {
  const [isAsking, setAsking] = useState(false);
  // The deletion counts as confirmed when no document in the list has this id. An empty list
  // passes too, as it must after the last document is deleted.
  const removing = useAction(async () => void (await deleteDocument(document.id)), {
    ...hapticOutcome('Non è stato possibile eliminare il documento.', onDeleted),
    refresh: [csvDocumentsQuery.queryKey],
    isDone: confirmedBy(csvDocumentsQuery, (documents) => documents.every(({ id }) => id !== document.id)),
  });

  // The question takes the place of the content. A failed deletion shows its error here, above the
  // question, so the user can try again or cancel.
  if (isAsking)
    return (
      <div className="stack">
        <FailureLine>{removing.error}</FailureLine>
        <RemovalPrompt
          question={`Eliminare «${document.name}» dalla libreria? L'operazione non si annulla.`}
          busy={removing.busy}
          onRemove={() => void removing.run()}
          onCancel={() => setAsking(false)}
        />
      </div>
    );
  return (
    <div className="stack">
      <DocumentText content={document.content ?? ''} />
      <MobileButton variant="danger" block onClick={() => setAsking(true)}>
        Elimina
      </MobileButton>
    </div>
  );
}

function DocumentText({ content }: { content: string }) {
  // Parsing depends on the content alone, so other renders reuse the rows.
  const rows = useMemo(() => parseSimpleCsv(content), [content]);
  // A width of 0 means that there is no column to draw. The raw content is shown then, and the
  // placeholder stands in for an empty string.
  if (maxRowWidth(rows) === 0) return <p>{content || '(documento vuoto)'}</p>;
  return (
    <CsvTableView
      table={toCsvTable(rows)}
      maxRows={CSV_PREVIEW_ROWS}
      more={(left) => `… altre ${left} righe (apri dal gestionale per vederle tutte)`}
    />
  );
}
