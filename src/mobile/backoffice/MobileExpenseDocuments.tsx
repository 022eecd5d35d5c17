/*
 * Uploads expense documents and lists the stored ones for download or deletion. The shared hooks
 * do the work, and this code adds the mobile layout, vibration and error reporting. Errors are not
 * kept here: both halves send them to the parent through onError, and send an empty string to
 * clear the last one. The upload box and the list each have their own hook and share no other
 * state.
 */
import { useQuery } from '@tanstack/react-query';
import { ExpenseDocumentFields } from '../../backoffice/expenses/ExpenseDocumentFields';
import { expenseDocumentsQuery } from '../../backoffice/expenses/expensesApi';
import {
  EXPENSE_DOCUMENT_TYPE_LABELS,
  EXPENSE_FILE_ACCEPT,
  type ExpenseDocument,
} from '../../backoffice/expenses/expensesModel';
import { useDocumentActions } from '../../backoffice/expenses/useDocumentActions';
import { useExpenseUpload } from '../../backoffice/expenses/useExpenseUpload';
import { hapticFeedback } from '../../core/native/haptics';
import { AsyncView } from '../../ui/reading/AsyncView';
import { PagedList } from '../../ui/reading/PagedList';
import { FileButton } from '../../ui/fields/FileButton';
import { MobileButton } from '../MobileButton';
import { mobileErrorMessage } from '../mobileErrors';

/**
 * The parent owns the message, so a new error replaces the old one, whichever half it came from.
 */
type Reporting = { onError: (message: string) => void };

/** Options for actions that vibrate when they fail, and show the error on the screen. */
const reporting = (onError: Reporting['onError']) => ({
  describe: mobileErrorMessage,
  // The message arrives already worded, so it is passed on unchanged after the vibration.
  onFailed(message: string) {
    hapticFeedback('error');
    onError(message);
  },
});

/**
 * The upload box stands outside AsyncView, so it can be used while the list is loading, has failed
 * or is empty.
 */
export function MobileExpenseDocuments({ onError }: Reporting) {
  const read = useQuery(expenseDocumentsQuery);
  return (
    <>
      <UploadBox onError={onError} />
      <AsyncView query={read} what="i documenti" empty="Nessun documento ancora.">
        {(documents) => <DocumentRows documents={documents} onError={onError} />}
      </AsyncView>
    </>
  );
}

function UploadBox({ onError }: Reporting) {
  // The hook holds the picked file, the camera state and the progress of the upload.
  // ExpenseDocumentFields gets the same object, so the fields and the upload button work on one
  // state.
  const upload = useExpenseUpload({
    failed: 'Caricamento non riuscito.',
    ...reporting(onError),
    // A failed photo has its own path and does not go through onFailed, so it does not vibrate
    // here. If the hook gives no message, one is made from the error, with a fixed text to fall
    // back on.
    onPhotoFailed: (message, error) => onError(message ?? mobileErrorMessage(error, 'Scatto non riuscito.')),
    // The empty string removes an error left by an earlier attempt, which would otherwise stay on
    // the screen after a success.
    onDone() {
      hapticFeedback('success');
      onError('');
    },
  });
  // Both buttons are locked during an upload, so the file cannot be swapped from here while it is
  // being sent. The camera button is also locked while a photo is being taken.
  const { file, isUploading } = upload;
  return (
    <section className="card form-section">
      <h2>Carica un documento</h2>
      <div className="cluster">
        <FileButton
          label="Documento da caricare"
          accept={EXPENSE_FILE_ACCEPT}
          disabled={isUploading}
          onPick={([picked]) => upload.pick(picked)}
        >
          Scegli un file
        </FileButton>
        {upload.hasCamera && (
          <MobileButton
            variant="secondary"
            disabled={upload.isCapturing || isUploading}
            onClick={() => void upload.takePhoto()}
          >
            {upload.isCapturing ? 'Fotocamera…' : '📷 Scatta foto'}
          </MobileButton>
        )}
      </div>
      {/* If no file is chosen, the user has come for the archive below, so keep the form short. */}
      {file && (
        <>
          <p className="m-books__name" role="status">
            Pronto: {file.name}
          </p>
          <ExpenseDocumentFields upload={upload} />
          <MobileButton size="hot" block disabled={isUploading} onClick={upload.upload}>
            {isUploading ? 'Caricamento…' : 'Carica'}
          </MobileButton>
        </>
      )}
      <p className="help">PDF, CSV, Excel o foto, max 10 MB. Privati: si scaricano solo da qui.</p>
    </section>
  );
}

function DocumentRows({ documents, onError }: Reporting & { documents: ExpenseDocument[] }) {
  // One hook serves all rows, so isRemoving is shared: while one document is being removed, the
  // delete button of each row is disabled. Downloads stay possible. A stored download clears the
  // error line, and a removal answers with a light vibration.
  const { download, remove, isRemoving } = useDocumentActions({
    removeFailed: 'Eliminazione non riuscita.',
    ...reporting(onError),
    onStored: () => onError(''),
    onRemoved: () => hapticFeedback('tap'),
  });
  // PagedList needs no empty message here, because AsyncView already has the one for an empty
  // archive.
  return (
    <PagedList items={documents}>
      {(rows) => (
        <ul className="records">
          {rows.map((document) => {
            const { id, originalName, category, supplierName } = document;
            // A category without a label is shown by its raw value, so the row still says
            // something. The supplier follows after a dot when there is one.
            const type = EXPENSE_DOCUMENT_TYPE_LABELS[category] ?? category;
            return (
              <li key={id} className="record">
                <span className="record__main">
                  <b className="record__title as-typed">{originalName}</b>
                  <span className="record__detail">{supplierName ? `${type} · ${supplierName}` : type}</span>
                </span>
                <span className="record__actions">
                  <MobileButton
                    variant="ghost"
                    aria-label={`Scarica ${originalName}`}
                    onClick={() => download(document)}
                  >
                    Scarica
                  </MobileButton>
                  <MobileButton
                    variant="danger"
                    className="button--plain"
                    aria-label={`Elimina ${originalName}`}
                    disabled={isRemoving}
                    onClick={() => remove(document)}
                  >
                    Elimina
                  </MobileButton>
                </span>
              </li>
            );
          })}
        </ul>
      )}
    </PagedList>
  );
}
