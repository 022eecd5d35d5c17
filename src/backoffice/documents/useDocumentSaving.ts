import { useQueryClient } from '@tanstack/react-query';
import { isSame, mergeEdits } from '../../ui/forms/mergeEdits';
import { byName, unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { combineActions, useAction } from '../../ui/writing/useAction';
import { createDocument, csvDocumentQuery, csvDocumentsQuery, updateDocument } from './documentsApi';
import { textOf, type DocumentText, type EditedDocument } from './editedDocument';

interface DocumentSaving<Sent> {
  /** The library holds `stored`; what was typed since `sent` left is still unsaved. */
  onStored: (stored: DocumentText, sent: Sent, id?: number) => void;
  onDone: (notice: string) => void;
  onFailed: (message: string) => void;
}

/** Stores the document in the editor: a new one as it is, a known one over what colleagues have changed meanwhile. */
export function useDocumentSaving<Sent extends EditedDocument>(
  name: string,
  { onStored, onDone, onFailed }: DocumentSaving<Sent>,
) {
  const client = useQueryClient();
  const readNow = async (id: number) =>
    textOf(await client.fetchQuery({ ...csvDocumentQuery(id), retry: false }));
  const telling = {
    failed: 'Salvataggio non riuscito.',
    refresh: [csvDocumentsQuery.queryKey],
    onFailed,
  };

  const creating = useAction((sent: Sent) => createDocument(sent.name, sent.content), {
    ...telling,
    ifUnconfirmed: {
      say: unknownWhether('il documento è stato salvato', '«Documenti salvati»'),
      find: byName(csvDocumentsQuery, name),
    },
    onDone({ id }, sent) {
      onStored(textOf(sent), sent, id);
      onDone('Documento salvato.');
    },
  });

  function tellStored(stored: DocumentText, sent: Sent): void {
    onStored(stored, sent);
    onDone(sent.file ? 'Documento rinominato.' : 'Documento salvato.');
  }

  const updating = useAction(
    async (id: number, sent: Sent) => {
      const merged = mergeEdits(await readNow(id), sent.base, textOf(sent));
      await updateDocument(id, sent.file ? { name: merged.name } : merged);
      tellStored(merged, sent);
    },
    {
      ...telling,
      async isDone(_client, id, sent) {
        const now = await readNow(id);
        const isStored = isSame(mergeEdits(now, sent.base, textOf(sent)), now);
        if (isStored) tellStored(now, sent);
        return isStored;
      },
    },
  );

  return {
    busy: combineActions(creating, updating).busy,
    save: (sent: Sent) => (sent.id === undefined ? creating.run(sent) : updating.run(sent.id, sent)),
  };
}
