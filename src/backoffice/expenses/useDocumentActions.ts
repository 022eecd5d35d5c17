/*
 * Gives the archive of expense documents its two actions, each a separate `useAction` with shared
 * callbacks from the caller. A download starts at once, while a deletion starts from the
 * confirmation dialog. The two differ in what follows: the deletion refreshes the documents list
 * and can also be confirmed from it.
 */
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { expenseDocumentsQuery, expensesApi } from './expensesApi';
import type { ExpenseDocument } from './expensesModel';

interface DocumentActionOptions extends Pick<
  ActionOptions<[], unknown>,
  'describe' | 'onFailed' | 'onStored'
> {
  removeFailed: string;
  onRemoved?: () => void;
}

/** Downloads or deletes an archived document. */
export function useDocumentActions({ removeFailed, onRemoved, ...options }: DocumentActionOptions) {
  const confirm = useConfirm();
  const downloading = useAction(
    ({ id, originalName }: ExpenseDocument) => expensesApi.downloadDocument(id, originalName),
    { ...options, failed: 'Download non riuscito. Riprova.', ifUnconfirmed: false },
  );
  const removing = useAction(async ({ id }: ExpenseDocument) => void (await expensesApi.removeDocument(id)), {
    ...options,
    failed: removeFailed,
    refresh: [expenseDocumentsQuery.queryKey],
    // The list itself proves the deletion: it counts as done when no document in it has this id,
    // which also holds for an empty list.
    isDone: (client, { id }) =>
      confirmedBy(expenseDocumentsQuery, (documents) => documents.every((other) => other.id !== id))(client),
    onDone: onRemoved,
  });
  // Only the deletion reports that it is busy.
  return {
    download: (document: ExpenseDocument) => void downloading.run(document),
    remove: (document: ExpenseDocument) =>
      confirm(
        {
          title: `Eliminare «${document.originalName}»?`,
          text: 'Non potrai più recuperarlo.',
          confirm: 'Elimina',
        },
        () => removing.run(document),
      ),
    isRemoving: removing.busy,
  };
}
