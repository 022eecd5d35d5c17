/*
 * Gives the document editor a single save call that creates a document or updates a stored one,
 * depending on whether the edited document has an id. An update reads the stored text again,
 * merges the typed changes into it and sends the result. Both ways share the same failure text and
 * refreshed list, and both report through onStored first and onDone second.
 */
import { useQueryClient } from '@tanstack/react-query';
import { isSame, mergeEdits } from '../../ui/forms/mergeEdits';
import { byName, useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { combineActions, useAction } from '../../ui/writing/useAction';
import { createDocument, csvDocumentQuery, csvDocumentsQuery, updateDocument } from './documentsApi';
import { textOf, type DocumentText, type EditedDocument } from './editedDocument';

interface DocumentSaving<Sent> {
  /** Called when the library has `stored`. Text that was typed after `sent` is still unsaved. */
  onStored: (stored: DocumentText, sent: Sent, id?: number) => void;
  onDone: (notice: string) => void;
  onFailed: (message: string) => void;
}

/** Saves the document in the editor. An existing one is merged with what colleagues have changed in the meantime. */
export function useDocumentSaving<Sent extends EditedDocument>({
  onStored,
  onDone,
  onFailed,
}: DocumentSaving<Sent>) {
  const client = useQueryClient();
  // Retries are off, so a failed read fails the save at once.
  const readNow = async (id: number) =>
    textOf(await client.fetchQuery({ ...csvDocumentQuery(id), retry: false }));
  const telling = {
    failed: 'Salvataggio non riuscito.',
    refresh: [csvDocumentsQuery.queryKey],
    onFailed,
  };

  const sendOnce = useSendOnce();
  const create = ({ name, content }: Sent) =>
    sendOnce(() => createDocument(name, content), byName(csvDocumentsQuery, name));
  const creating = useAction(create, {
    ...telling,
    ifUnconfirmed: unknownWhether('il documento è stato salvato', '«Documenti salvati»'),
    onStored(created, sent) {
      onStored(textOf(sent), sent, created?.id);
      onDone('Documento salvato.');
    },
  });

  const merge = (now: DocumentText, sent: Sent) => mergeEdits(now, sent.base, textOf(sent));
  const updating = useAction(
    async (id: number, sent: Sent): Promise<DocumentText | undefined> => {
      // Reading just before merging lets a colleague's change go into the text that is sent,
      // instead of being overwritten by it.
      const merged = merge(await readNow(id), sent);
      // With a file, the name alone is sent and the content stays out of the request.
      await updateDocument(id, sent.file ? { name: merged.name } : merged);
      return merged;
    },
    {
      ...telling,
      // The update counts as stored when merging the same edits into the current text would change
      // nothing.
      async isDone(_client, id, sent) {
        const now = await readNow(id);
        return isSame(merge(now, sent), now);
      },
      onStored(merged, _id, sent) {
        // Without a merged text, the sent text stands in for what is stored.
        onStored(merged ?? textOf(sent), sent);
        onDone(sent.file ? 'Documento rinominato.' : 'Documento salvato.');
      },
    },
  );

  return {
    busy: combineActions(creating, updating).busy,
    save: (sent: Sent) => (sent.id === undefined ? creating.run(sent) : updating.run(sent.id, sent)),
  };
}
