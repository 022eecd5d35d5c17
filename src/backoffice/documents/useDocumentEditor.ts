/*
 * Keeps the document in the editor as one state object, and returns it with the actions that the
 * page and the form call. Typing leaves `base` alone, so the difference between the two tells
 * whether there are unsaved changes. Opening, starting anew and picking a file ask before they
 * discard typed text. Whatever puts another document in the editor also raises `visit`, which lets
 * the answer to an earlier save find out that its document is gone.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { serverMessage } from '../../core/http/errors';
import { saveFile } from '../../core/page/saveFile';
import { unknownWhether, confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { isSame, mergeEdits } from '../../ui/forms/mergeEdits';
import { useSessionState } from '../../ui/forms/useSessionState';
import { alwaysFallback, useAction } from '../../ui/writing/useAction';
import { useLatest } from '../../ui/reading/useLatest';
import {
  csvDocumentQuery,
  csvDocumentsQuery,
  deleteDocument,
  downloadDocument,
  uploadDocument,
} from './documentsApi';
import {
  csvDownloadName,
  decodeText,
  DOCUMENT_MAX_BYTES,
  extractionStatusMessage,
  nameWithoutExtension,
  sniffFileContent,
} from './documentsModel';
import { NEW_DOCUMENT, textOf, toEdited, type EditedDocument } from './editedDocument';
import { useDocumentSaving } from './useDocumentSaving';

/**
 * Errors and notices share one place, so a new message replaces the last. A save with a valid
 * name, or a download of the original, first clears an error but leaves a notice.
 */
interface Message {
  kind: 'error' | 'notice';
  text: string;
}

/** `visit` increases when another document is opened, so that late answers about the previous one are ignored. */
const NOTHING_OPENED = { ...NEW_DOCUMENT, visit: 0 };

/**
 * A new document has an empty base, so it's unsaved as soon as something is typed. A text picked
 * from the device is, too, because its base content is empty.
 */
const isUnsaved = (edited: EditedDocument) => !isSame(textOf(edited), edited.base);

/** Returns the name that the user has typed. Empty if the name comes from the stored document or a file. */
const typedName = ({ name, base }: EditedDocument) => (name === base.name ? '' : name);

const LIST = csvDocumentsQuery.queryKey;

/** The document in the editor: opened, typed, picked from the device or uploaded. `onOpen` scrolls to the editor. */
export function useDocumentEditor(onOpen: () => void) {
  const client = useQueryClient();
  const newest = useLatest();
  const [edited, setEdited] = useSessionState('csv-document', NOTHING_OPENED, isUnsaved);
  /** True if the text was typed before the user looked at another page. */
  const [isResumed] = useState(() => isUnsaved(edited));
  const confirm = useConfirm();
  const [message, setMessage] = useState<Message>();
  const [isLoading, setLoading] = useState(false);
  const showError = (text: string) => setMessage({ kind: 'error', text });
  const showNotice = (text: string) => setMessage({ kind: 'notice', text });
  const inPlace = { onFailed: showError, refresh: [LIST] };

  const naming = useFieldErrors({ name: !edited.name.trim() && 'Indica un nome per il documento.' });
  // A name alone is enough for a download: "listino" without any text gives an empty
  // "listino.csv".
  const isEmpty = !edited.content && !edited.name.trim();
  const filling = useFieldErrors({
    content: isEmpty && "Non c'è ancora niente da scaricare: scrivi qui il testo.",
  });

  // Field errors belong to the previous document, so they're cleared with it. The updater counts
  // from the newest state: after visit 3 the document gets 4, and an answer to a save sent at 3 no
  // longer matches.
  function show(document: EditedDocument): void {
    naming.reset();
    filling.reset();
    setEdited(({ visit }) => ({ ...document, visit: visit + 1 }));
  }

  // Only unsaved text is kept, because colleagues may have changed a saved document.
  const dropSaved = useEffectEvent(() => {
    if (!isResumed) show(NEW_DOCUMENT);
  });
  // Runs for the first render only. If it ran again later, it would empty the editor under the
  // user's hands.
  useEffect(() => dropSaved(), []);

  // Runs `act` at once if nothing would be lost, and otherwise only after the user agrees. The
  // caller passes `isTyped`, because not every action discards the same parts.
  function askBeforeLosing(isTyped: boolean, act: () => unknown): void {
    if (!isTyped) return void act();
    const text = `«${edited.name.trim() || 'Nuovo documento'}» ha modifiche non salvate.`;
    confirm({ title: 'Scartare le modifiche?', text, confirm: 'Scarta le modifiche' }, act);
  }

  function reset(): void {
    // Ignore a document that is still loading.
    void newest(Promise.resolve());
    setLoading(false);
    setMessage(undefined);
    show(NEW_DOCUMENT);
  }

  async function open(id: number): Promise<void> {
    setMessage(undefined);
    setLoading(true);
    try {
      // The editor only changes once the answer is there, so after a failed request the previous
      // document and its text are still in place.
      show(toEdited(await newest(client.fetchQuery({ ...csvDocumentQuery(id), retry: false }))));
      onOpen();
    } catch {
      showError('Documento non trovato o errore di rete.');
    }
    setLoading(false);
  }

  const saving = useDocumentSaving({
    onFailed: showError,
    onDone: showNotice,
    // The user may go on typing during a save, so `stored` becomes the new base and `mergeEdits`
    // gets the stored, sent and current texts. If the visits differ, another document has been
    // opened and stays untouched. A missing `id` keeps the present one.
    onStored: (stored, sent: typeof edited, id) =>
      setEdited((now) =>
        now.visit === sent.visit
          ? { ...now, id: id ?? now.id, base: stored, ...mergeEdits(stored, textOf(sent), textOf(now)) }
          : now,
      ),
  });

  async function save(): Promise<void> {
    filling.reset();
    if (!naming.check()) return;
    // The copy carries the trimmed name and the current `visit`, which `onStored` compares when
    // the answer arrives.
    const sent = { ...edited, name: edited.name.trim() };
    if (message?.kind === 'error') setMessage(undefined);
    await saving.save(sent);
  }

  const removing = useAction(async (id: number) => void (await deleteDocument(id)), {
    ...inPlace,
    failed: 'Eliminazione non riuscita.',
    describe: alwaysFallback,
    // Tells from the list whether the deletion went through: it did if no row has this id any
    // more.
    isDone: (_client, id) =>
      confirmedBy(csvDocumentsQuery, (rows) => !rows.some((row) => row.id === id))(client),
    onDone: reset,
  });

  const uploading = useAction(uploadDocument, {
    ...inPlace,
    failed: 'Caricamento non riuscito.',
    describe: serverMessage,
    ifUnconfirmed: unknownWhether('il file è stato archiviato', '«Documenti salvati»'),
    // The server has stored the file by now, so `toEdited` makes text and base equal and nothing
    // counts as unsaved. A problem with reading its text replaces the usual notice.
    onDone(document, file) {
      show(toEdited(document));
      const name = document.originalName ?? file.name;
      showNotice(
        extractionStatusMessage(document.extractionStatus) ??
          `«${name}» è stato archiviato: resta scaricabile e l’assistente AI può leggerne il contenuto.`,
      );
      onOpen();
    },
  });

  /** Opens a plain text in the editor, and uploads any other file unchanged. */
  async function pick(file: File): Promise<void> {
    // Checked before the bytes are read, so that a huge file isn't loaded into memory. Exactly
    // 10,485,760 bytes still pass.
    if (file.size > DOCUMENT_MAX_BYTES) {
      showError(`«${file.name}» supera il limite di 10 MB.`);
      return;
    }
    let bytes: Uint8Array;
    try {
      bytes = new Uint8Array(await file.arrayBuffer());
    } catch {
      showError(`Impossibile leggere «${file.name}».`);
      return;
    }
    // A zero byte is enough to rule out the editor, so undetermined files are uploaded as well.
    // Only a typed name goes with them, or the file would get the name of the document that was
    // open before.
    if (sniffFileContent(bytes) !== 'text') {
      setMessage(undefined);
      await uploading.run(file, typedName(edited));
      return;
    }
    // The text becomes a new document without an id, so saving it can't overwrite the one that was
    // open. A name that's already there stays; otherwise "listino.csv" gives "listino". The base
    // of a typed name is empty, so that `typedName` still recognises it afterwards.
    setEdited((now) => {
      const name = now.name.trim() ? now.name : nameWithoutExtension(file.name);
      const base = { name: typedName(now) ? '' : name, content: '' };
      return { ...NEW_DOCUMENT, name, base, content: decodeText(bytes), visit: now.visit + 1 };
    });
    showNotice(`«${file.name}» è aperto nell’editor: controllalo e premi «Salva».`);
  }

  const downloading = useAction(
    async () => {
      if (edited.id === undefined) return;
      // The file is saved under its original name, or under the document's name if there is none.
      saveFile(edited.file?.originalName || edited.name, await downloadDocument(edited.id));
    },
    {
      failed: 'Download non riuscito: il file potrebbe non essere più disponibile.',
      describe: alwaysFallback,
      onFailed: showError,
      ifUnconfirmed: false,
    },
  );

  return {
    ...edited,
    isResumed,
    message,
    nameError: naming.errors.name,
    contentError: filling.errors.content,
    isLoading,
    isSaving: saving.busy || removing.busy,
    isUploading: uploading.busy,
    isDownloading: downloading.busy,
    open: (id: number) => askBeforeLosing(isUnsaved(edited), () => open(id)),
    startNew: () =>
      askBeforeLosing(isUnsaved(edited), () => {
        reset();
        onOpen();
      }),
    save,
    /** Only asks if the text was changed: a typed name is kept, and used for the file. */
    pick: (file: File) => askBeforeLosing(edited.content !== edited.base.content, () => pick(file)),
    // Doesn't ask by itself: the caller must get the user's consent first.
    remove: () => edited.id !== undefined && removing.run(edited.id),
    rename: (name: string) => setEdited((now) => ({ ...now, name })),
    write: (content: string) => setEdited((now) => ({ ...now, content, showsSource: true })),
    flipSource: () => setEdited((now) => ({ ...now, showsSource: !now.showsSource })),
    downloadOriginal: () => {
      setMessage((now) => (now?.kind === 'error' ? undefined : now));
      void downloading.run();
    },
    /** Downloads the text in the editor, saved or not. */
    downloadText(): void {
      // This download needs no name, so an earlier complaint about it is cleared. Without one, the
      // file is called "documento.csv".
      naming.reset();
      if (!filling.check()) return;
      saveFile(csvDownloadName(edited.name), new Blob([edited.content], { type: 'text/csv;charset=utf-8' }));
    },
  };
}

/**
 * Derived from the hook, so the components that receive the editor follow each change to what it
 * returns.
 */
export type DocumentEditor = ReturnType<typeof useDocumentEditor>;
