/*
 * Shows the archive of expense documents: a card for uploading a file or a photo, and below it a
 * table for downloading and deleting what is stored. The card and the table don't call each other;
 * each works through its own hook, and the list comes from a shared query. Messages from both go
 * up through onError to the page, which displays them.
 */
import { useQuery } from '@tanstack/react-query';
import { formatBriefDateIt } from '../../core/text/dates';
import { AsyncView } from '../../ui/reading/AsyncView';
import { DataTable } from '../../ui/DataTable';
import { FieldError } from '../../ui/fields/FieldError';
import { FileButton } from '../../ui/fields/FileButton';
import { ExpenseDocumentFields } from './ExpenseDocumentFields';
import { expenseDocumentsQuery } from './expensesApi';
import {
  EXPENSE_DOCUMENT_TYPE_LABELS,
  EXPENSE_FILE_ACCEPT,
  EXPENSE_NOT_DONE,
  expenseErrorMessage,
  formatDocumentSize,
  type ExpenseDocument,
} from './expensesModel';
import { useDocumentActions } from './useDocumentActions';
import { useExpenseUpload } from './useExpenseUpload';

/**
 * An empty string is a valid message here: it takes down a notice that is already showing.
 */
type Reporting = { onError: (message: string) => void };

export function ExpenseDocumentsPanel({ onError }: Reporting) {
  // The key of this query is also part of expenseKeys, so whatever refreshes those keys covers
  // this list too.
  const read = useQuery(expenseDocumentsQuery);
  return (
    <>
      <UploadCard onError={onError} />
      <AsyncView
        query={read}
        what="i documenti"
        empty={
          <p>
            🗂️ Nessun documento ancora. Carica bolle di consegna, bollette, fatture dei fornitori e contratti:
            li ritrovi qui quando servono.
          </p>
        }
      >
        {(documents) => <DocumentsTable documents={documents} onError={onError} />}
      </AsyncView>
    </>
  );
}

/**
 * Keeps no state of its own. The chosen file, the type, the supplier and the note live in the
 * upload hook, so the fields and the buttons work on the same values.
 */
function UploadCard({ onError }: Reporting) {
  const upload = useExpenseUpload({
    failed: EXPENSE_NOT_DONE,
    onFailed: onError,
    // The camera may report a ready message or just an error. The message wins, and the error is
    // put into words only when the message is null or undefined.
    onPhotoFailed: (message, error) => onError(message ?? expenseErrorMessage(error)),
  });
  // A picked file and a photo share the one file value, and isPhoto decides where its name
  // appears. A picked file shows its name inside the file button; a photo leaves «Scegli un file»
  // there and gets the status line below, which reminds the user that it still has to be uploaded.
  const { file, isPhoto, isUploading } = upload;
  return (
    <section className="card form-section">
      <h2>Carica un documento</h2>
      <div className="expenses__upload" data-invalid={upload.fileError && true}>
        <FileButton
          label="Documento da caricare"
          accept={EXPENSE_FILE_ACCEPT}
          disabled={isUploading}
          onPick={([picked]) => upload.pick(picked)}
        >
          <span className="expenses__file">{file && !isPhoto ? file.name : 'Scegli un file'}</span>
        </FileButton>
        {upload.hasCamera && (
          <button
            type="button"
            className="button button--line"
            disabled={upload.isCapturing || isUploading}
            onClick={() => void upload.takePhoto()}
          >
            {upload.isCapturing ? 'Fotocamera…' : '📷 Scatta foto'}
          </button>
        )}
        <ExpenseDocumentFields upload={upload} />
        <button type="button" className="button button--main" disabled={isUploading} onClick={upload.upload}>
          {isUploading ? 'Caricamento…' : '⬆︎ Carica'}
        </button>
      </div>
      <FieldError>{upload.fileError}</FieldError>
      {file && isPhoto && (
        <p role="status">
          📷 Foto pronta: <b>{file.name}</b> — premi «Carica» per salvarla.
        </p>
      )}
      <p className="help">
        PDF, CSV, Excel (xls/xlsx) o foto (png/jpg/webp), max 10 MB. I file sono privati: si scaricano solo da
        qui.
      </p>
    </section>
  );
}

function DocumentsTable({ documents, onError }: Reporting & { documents: ExpenseDocument[] }) {
  // One isRemoving flag serves the whole table, so while a removal runs the delete buttons of all
  // rows are disabled. Downloads stay available.
  const { download, remove, isRemoving } = useDocumentActions({
    removeFailed: EXPENSE_NOT_DONE,
    onFailed: onError,
    // Clears an earlier failure, because the page shows its notice only for a non-empty message.
    onStored: () => onError(''),
  });
  // A category code without a label is shown as it is. Supplier and note fall back to a dash for
  // an empty string as well as for a missing value, which is why they use || and not ??.
  return (
    <DataTable
      label="Documenti archiviati"
      className="data-table--acts"
      columns={['Documento', 'Tipo', 'Fornitore', { amount: 'Dimensione' }, 'Caricato', 'Nota', 'Azioni']}
    >
      {documents.map((document) => (
        <tr key={document.id}>
          <td className="expenses__text as-typed">{document.originalName}</td>
          <td>{EXPENSE_DOCUMENT_TYPE_LABELS[document.category] ?? document.category}</td>
          <td className="as-typed">{document.supplierName || '—'}</td>
          <td className="amount">{formatDocumentSize(document.sizeBytes)}</td>
          <td className="num expenses__day">{formatBriefDateIt(document.createdAt)}</td>
          <td className="expenses__text as-typed">{document.note || '—'}</td>
          <td>
            <div className="expenses__actions">
              <button
                type="button"
                className="button button--line button--small"
                aria-label={`Scarica ${document.originalName}`}
                onClick={() => download(document)}
              >
                ⬇︎ Scarica
              </button>
              <button
                type="button"
                className="button button--plain button--danger button--small"
                aria-label={`Elimina ${document.originalName}`}
                disabled={isRemoving}
                onClick={() => remove(document)}
              >
                Elimina
              </button>
            </div>
          </td>
        </tr>
      ))}
    </DataTable>
  );
}
