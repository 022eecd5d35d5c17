/*
 * Puts together the library page: messages, the list of saved documents, the editor in a
 * collapsible panel, and a table preview below it. One `useDocumentEditor` holds the document
 * being edited and `useDocumentTable` derives the table from it, so the form and the preview work
 * on the same text. Choosing a document in the list only passes its id to the editor, which loads
 * the full content and then calls `openEditor` to bring the panel into view.
 */
import { useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { scrollAndFocus } from '../../ui/scrollAndFocus';
import { CsvTablePreview } from './CsvTablePreview';
import { DocumentEditorForm } from './DocumentEditorForm';
import { csvDocumentsQuery } from './documentsApi';
import { DOCUMENT_LIST_FAILED, SavedDocuments } from './SavedDocuments';
import { useDocumentEditor } from './useDocumentEditor';
import { useDocumentTable } from './useDocumentTable';
import '../../styles/backoffice/documents.css';

/** The venue's library of documents, which the AI assistant can read. */
export default function CsvDocumentsPage() {
  const documents = useQuery(csvDocumentsQuery);
  // Undefined until the user or `openEditor` sets it. Until then, the panel is only open if the
  // editor came back with unsaved text.
  const [isOpen, setOpen] = useState<boolean>();
  const panel = useRef<HTMLDetailsElement>(null);
  const openEditor = () => {
    setOpen(true);
    // Wait for the next frame, when the panel has its height.
    requestAnimationFrame(() => {
      const summary = panel.current?.querySelector('summary');
      if (summary) scrollAndFocus(summary);
    });
  };
  const editor = useDocumentEditor(openEditor);
  const table = useDocumentTable(editor);
  const { id, name, content } = editor;
  // A message from the editor takes the place of the list's error, which shows again if the list
  // is still failing once the editor's message is cleared.
  const message =
    editor.message ?? (documents.isError ? { kind: 'error', text: DOCUMENT_LIST_FAILED } : undefined);

  return (
    <AdminPageShell eventsAdmin>
      <AdminPageHeader
        eyebrow="Libreria del locale"
        title="Gestione Documenti"
        subtitle="Archivia i tuoi documenti: CSV, Excel, PDF, Word, TXT. I file restano scaricabili come li hai caricati, e l'assistente AI può leggerne il contenuto — o scrivere e aggiornare i documenti di testo su tua richiesta."
      />
      {message && (
        <p
          className={`notice notice--${message.kind === 'error' ? 'danger' : 'info'}`}
          role={message.kind === 'error' ? 'alert' : 'status'}
        >
          {message.kind === 'error' ? '⚠️' : 'ℹ️'} {message.text}
        </p>
      )}
      <SavedDocuments
        documents={documents}
        selectedId={id}
        onOpen={(document) => editor.open(document.id)}
        onNew={editor.startNew}
      />
      <AdminCollapsiblePanel
        panelRef={panel}
        open={isOpen ?? editor.isResumed}
        onOpenChange={setOpen}
        title="Editor documento"
        subtitle={
          id === undefined
            ? name.trim() || 'Nuovo documento'
            : `${name.trim() || 'Senza nome'} · ${content.length} caratteri`
        }
        count={1}
        countAriaLabel={id === undefined ? 'Nuovo documento' : 'Documento selezionato'}
      >
        <DocumentEditorForm editor={editor} table={table} />
      </AdminCollapsiblePanel>
      {table.isShown && <CsvTablePreview rows={table.rows} />}
    </AdminPageShell>
  );
}
