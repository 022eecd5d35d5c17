/*
 * Renders the fields and buttons of the editor from what `useDocumentEditor` and
 * `useDocumentTable` return. It holds no part of the document itself: changes go back through the
 * editor's functions. Whether `editor.file` is set decides between two modes: a text can be typed
 * and downloaded as CSV, while an uploaded file shows its extracted text read-only and offers the
 * original for download. The table isn't drawn here; while it's shown, a hint takes the place of
 * the textarea.
 */
import { useId } from 'react';
import { Field, TextField } from '../../ui/fields/Field';
import { FieldError } from '../../ui/fields/FieldError';
import { FileButton } from '../../ui/fields/FileButton';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { DOCUMENT_FILE_ACCEPT, extractionStatusMessage, formatFileSize } from './documentsModel';
import type { DocumentEditor } from './useDocumentEditor';
import type { DocumentTable } from './useDocumentTable';

/**
 * Both must belong together: `table` has to be derived from this `editor`, because `table.isShown`
 * decides whether the editor's text is visible.
 */
interface EditorParts {
  editor: DocumentEditor;
  table: DocumentTable;
}

/**
 * A name typed here before a file is picked is also sent with an upload. Only the first picked
 * file is used, and an empty choice does nothing. The help text at the end shows as long as the
 * document has no id, which is when saving creates a new one.
 */
export function DocumentEditorForm({ editor, table }: EditorParts) {
  return (
    <>
      <div className="form-grid">
        <TextField
          label="Nome"
          placeholder="es. listino-fornitore, contratto-affitto, report-giornaliero"
          disabled={editor.isLoading}
          error={editor.nameError}
          value={editor.name}
          onChange={editor.rename}
        />
        <Field
          label="Carica da file"
          hint={
            editor.isUploading
              ? 'Caricamento in corso…'
              : 'CSV, Excel (xls/xlsx), PDF, Word (doc/docx), TXT — fino a 10 MB. PDF, Word ed Excel vengono archiviati e restano scaricabili come li hai caricati; CSV e TXT si aprono qui sotto per poterli correggere prima di salvarli.'
          }
        >
          {({ id }) => (
            <div>
              <FileButton
                id={id}
                accept={DOCUMENT_FILE_ACCEPT}
                disabled={editor.isLoading || editor.isUploading}
                onPick={([file]) => file && editor.pick(file)}
              >
                Scegli un file
              </FileButton>
            </div>
          )}
        </Field>
      </div>
      {editor.file && <StoredFile file={editor.file} />}
      <DocumentContent editor={editor} table={table} />
      <EditorActions editor={editor} />
      {editor.id === undefined && (
        <p className="help">
          «Salva» crea un nuovo documento. Per modificare uno esistente, selezionalo in «Documenti salvati».
        </p>
      )}
    </>
  );
}

/**
 * A missing size is left out, but a size of 0 is a real value and shows as "0 B", hence the
 * comparison with null.
 */
function StoredFile({ file }: { file: NonNullable<DocumentEditor['file']> }) {
  // EMPTY, TRUNCATED and FAILED have a text. A document without a status gets undefined, and no
  // warning is shown.
  const warning = extractionStatusMessage(file.extractionStatus);
  return (
    <div className="stack">
      <p>
        <b>File archiviato:</b> {file.originalName}
        {file.sizeBytes != null && ` · ${formatFileSize(file.sizeBytes)}`}
      </p>
      <p className="help">
        Il contenuto qui sotto è il testo estratto dal file, in sola lettura: serve all'assistente AI per
        rispondere sul documento. Il file originale non cambia — puoi rinominarlo, scaricarlo o eliminarlo.
      </p>
      {warning && <p className="notice notice--danger">⚠️ {warning}</p>}
    </div>
  );
}

/**
 * The button depends on `table.isPossible` and the view on `table.isShown`, so the way back to the
 * table remains while the source is visible. A file has the same switch, but its textarea is
 * read-only, so typing can't change the extracted text.
 */
function DocumentContent({ editor, table }: EditorParts) {
  // Links the textarea to the error below it, so that screen readers announce the message with the
  // field. The link is only set while there is an error.
  const errorId = useId();
  const isFile = editor.file !== undefined;
  const sourceLabel = isFile ? 'Testo estratto (sola lettura)' : 'Contenuto (testo / CSV)';
  const showSource = isFile ? 'Vedi il testo estratto' : 'Modifica sorgente CSV';
  return (
    <div className="stack">
      <div className="cluster">
        <span className="field__label">{table.isShown ? 'Anteprima' : sourceLabel}</span>
        {table.isPossible && (
          <button type="button" className="button button--line button--small" onClick={editor.flipSource}>
            {table.isShown ? showSource : "Torna all'anteprima tabella"}
          </button>
        )}
      </div>
      {table.isShown ? (
        <p className="help">
          La tabella è sotto, a tutta larghezza.
          {isFile
            ? ' Per il testo completo: «Vedi il testo estratto».'
            : ' Modifica: «Modifica sorgente CSV».'}
        </p>
      ) : (
        <textarea
          className="input documents__text"
          aria-label={sourceLabel}
          rows={16}
          spellCheck={false}
          disabled={editor.isLoading}
          readOnly={isFile}
          aria-invalid={editor.contentError ? true : undefined}
          aria-describedby={editor.contentError && errorId}
          value={editor.content}
          onChange={({ target }) => editor.write(target.value)}
        />
      )}
      <FieldError id={errorId}>{editor.contentError}</FieldError>
    </div>
  );
}

/**
 * Deleting and downloading the original need an id, so they're disabled for a new document. The
 * text download stays enabled, because it takes what is in the editor and needs no stored
 * document.
 */
function EditorActions({ editor }: { editor: DocumentEditor }) {
  const confirm = useConfirm();
  // `isSaving` is also true while a deletion runs, so neither a save nor a second deletion can
  // start in the meantime.
  const { id, file, isSaving, isLoading, isUploading } = editor;
  const saveLabel = file ? 'Salva nome' : 'Salva';
  // The question is asked here, because `editor.remove` deletes without asking.
  const remove = () =>
    confirm(
      { title: 'Eliminare questo documento dalla libreria?', confirm: 'Elimina il documento' },
      editor.remove,
    );
  return (
    <div className="cluster">
      <button
        type="button"
        className="button button--main"
        disabled={isSaving || isLoading || isUploading}
        onClick={() => void editor.save()}
      >
        {isSaving ? 'Salvataggio…' : saveLabel}
      </button>
      {file ? (
        <button
          type="button"
          className="button button--line"
          disabled={id === undefined || editor.isDownloading}
          onClick={editor.downloadOriginal}
        >
          Scarica originale
        </button>
      ) : (
        <button type="button" className="button button--line" onClick={editor.downloadText}>
          Scarica .csv
        </button>
      )}
      <button
        type="button"
        className="button button--danger"
        disabled={id === undefined || isSaving || isLoading}
        onClick={remove}
      >
        Elimina
      </button>
    </div>
  );
}
