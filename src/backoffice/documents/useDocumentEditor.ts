import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { serverMessage } from '../../core/http/errors';
import { saveFile } from '../../core/page/saveFile';
import { byName, notKnown, seenIn } from '../../ui/writing/lostAnswers';
import { isSame, mergeEdits } from '../../ui/forms/mergeEdits';
import { together, useAction } from '../../ui/writing/useAction';
import { useLatest } from '../../ui/reading/useLatest';
import {
  createDocument,
  csvDocumentQuery,
  csvDocumentsQuery,
  deleteDocument,
  downloadDocument,
  updateDocument,
  uploadDocument,
} from './documentsApi';
import {
  csvDownloadName,
  decodeText,
  DOCUMENT_MAX_BYTES,
  extractionStatusMessage,
  isFileDocument,
  nameWithoutExtension,
  sniffFileContent,
  type CsvDocument,
} from './documentsModel';

/** What a person can change of a document. */
interface DocumentText {
  name: string;
  content: string;
}

type FileInfo = Pick<CsvDocument, 'originalName' | 'sizeBytes' | 'extractionStatus'>;

interface Edited extends DocumentText {
  /** None for a new document. */
  id?: number;
  /** Only for a document that was uploaded as a file. */
  file?: FileInfo;
  /** As it was opened: a save changes only what differs from it. */
  base: DocumentText;
  /** Whether the text itself is shown where it could be a table. Who types in it goes on seeing it. */
  showsSource: boolean;
}

const BLANK = { name: '', content: '' };
const NEW: Edited = { ...BLANK, base: BLANK, showsSource: false };

const textOf = ({ name, content }: Pick<CsvDocument, 'name' | 'content'>): DocumentText => ({
  name,
  content: content ?? '',
});

function toEdited(document: CsvDocument): Edited {
  const { id, originalName, sizeBytes, extractionStatus } = document;
  return {
    id,
    ...textOf(document),
    base: textOf(document),
    file: isFileDocument(document) ? { originalName, sizeBytes, extractionStatus } : undefined,
    showsSource: false,
  };
}

interface Message {
  kind: 'error' | 'notice';
  text: string;
}

const LIST = csvDocumentsQuery.queryKey;

/** The document in the editor: opened, typed, picked from the device or uploaded. `onOpen` brings the editor into view. */
export function useDocumentEditor(onOpen: () => void) {
  const client = useQueryClient();
  const newest = useLatest();
  const [edited, setEdited] = useState(NEW);
  const [message, setMessage] = useState<Message>();
  const [isLoading, setLoading] = useState(false);
  /** Grows when another document comes into the editor: a late answer about the last one is not for it. */
  const visit = useRef(0);
  const showError = (text: string) => setMessage({ kind: 'error', text });
  const inPlace = { onFailed: showError, refresh: [LIST] };

  function show(document: Edited): void {
    visit.current += 1;
    setEdited(document);
  }

  function reset(): void {
    // An opening that is still on its way is no longer wanted.
    void newest(Promise.resolve());
    setLoading(false);
    setMessage(undefined);
    show(NEW);
  }

  async function open(id: number): Promise<void> {
    setMessage(undefined);
    setLoading(true);
    try {
      show(toEdited(await newest(client.fetchQuery({ ...csvDocumentQuery(id), retry: false }))));
      onOpen();
    } catch {
      showError('Documento non trovato o errore di rete.');
    }
    setLoading(false);
  }

  const readNow = async (id: number) =>
    textOf(await client.fetchQuery({ ...csvDocumentQuery(id), retry: false }));

  /** The document stands in the library; what was typed since it was sent is still unsaved. */
  function saved(stored: DocumentText, sent: DocumentText, at: number, id?: number): void {
    if (visit.current !== at) return;
    setEdited((now) => ({
      ...now,
      id: id ?? now.id,
      base: stored,
      ...mergeEdits(stored, sent, textOf(now)),
    }));
  }

  const creating = useAction(
    async (sent: DocumentText, at: number) => ({ ...(await createDocument(sent.name, sent.content)), at }),
    {
      ...inPlace,
      failed: 'Salvataggio non riuscito.',
      ifLost: {
        say: notKnown('il documento è stato salvato', '«Documenti salvati»'),
        find: byName(csvDocumentsQuery, edited.name),
      },
      onDone({ id }, sent, at) {
        saved(sent, sent, at, id);
        setMessage({ kind: 'notice', text: 'Documento salvato.' });
      },
    },
  );

  const updating = useAction(
    async (id: number, sent: DocumentText, base: DocumentText, isFile: boolean, at: number) => {
      const merged = mergeEdits(await readNow(id), base, sent);
      await updateDocument(id, isFile ? { name: merged.name } : merged);
      saved(merged, sent, at);
    },
    {
      ...inPlace,
      failed: 'Salvataggio non riuscito.',
      async isDone(_client, id, sent, base) {
        const now = await readNow(id);
        return isSame(mergeEdits(now, base, sent), now);
      },
      onDone: (_result, _id, _sent, _base, isFile) =>
        setMessage({ kind: 'notice', text: isFile ? 'Documento rinominato.' : 'Documento salvato.' }),
    },
  );

  async function save(): Promise<void> {
    const sent = { name: edited.name.trim(), content: edited.content };
    if (!sent.name) {
      showError('Indica un nome per il documento.');
      return;
    }
    if (message?.kind === 'error') setMessage(undefined);
    if (edited.id === undefined) await creating.run(sent, visit.current);
    else await updating.run(edited.id, sent, edited.base, edited.file !== undefined, visit.current);
  }

  const removing = useAction(async (id: number) => void (await deleteDocument(id)), {
    ...inPlace,
    failed: 'Eliminazione non riuscita.',
    describe: (_error, failed) => failed,
    isDone: (_client, id) => seenIn(csvDocumentsQuery, (rows) => !rows.some((row) => row.id === id))(client),
    onDone: reset,
  });

  const uploading = useAction(uploadDocument, {
    ...inPlace,
    failed: 'Caricamento non riuscito.',
    describe: serverMessage,
    ifLost: notKnown('il file è stato archiviato', '«Documenti salvati»'),
    onDone(document, file) {
      show(toEdited(document));
      const name = document.originalName ?? file.name;
      const text =
        extractionStatusMessage(document.extractionStatus) ??
        `«${name}» è stato archiviato: resta scaricabile e l’assistente AI può leggerne il contenuto.`;
      setMessage({ kind: 'notice', text });
      onOpen();
    },
  });

  /** A plain text opens in the editor; any other file is uploaded as it is. */
  async function pick(file: File): Promise<void> {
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
    if (sniffFileContent(bytes) !== 'text') {
      setMessage(undefined);
      await uploading.run(file, edited.name);
      return;
    }
    const content = decodeText(bytes);
    visit.current += 1;
    setEdited(({ name }) => ({
      ...NEW,
      name: name.trim() ? name : nameWithoutExtension(file.name),
      content,
    }));
    const text = `«${file.name}» è aperto nell’editor: controllalo e premi «Salva».`;
    setMessage({ kind: 'notice', text });
  }

  const downloading = useAction(
    async () => {
      if (edited.id === undefined) return;
      saveFile(edited.file?.originalName || edited.name, await downloadDocument(edited.id));
    },
    {
      failed: 'Download non riuscito: il file potrebbe non essere più disponibile.',
      describe: (_error, failed) => failed,
      onFailed: showError,
      ifLost: false,
    },
  );

  return {
    ...edited,
    message,
    isLoading,
    isSaving: together(creating, updating, removing).busy,
    isUploading: uploading.busy,
    isDownloading: downloading.busy,
    open,
    reset,
    save,
    pick,
    remove: () => edited.id !== undefined && removing.run(edited.id),
    rename: (name: string) => setEdited((now) => ({ ...now, name })),
    write: (content: string) => setEdited((now) => ({ ...now, content, showsSource: true })),
    flipSource: () => setEdited((now) => ({ ...now, showsSource: !now.showsSource })),
    downloadOriginal: () => {
      setMessage((now) => (now?.kind === 'error' ? undefined : now));
      void downloading.run();
    },
    /** As it stands in the editor, saved or not. */
    downloadText: () =>
      saveFile(csvDownloadName(edited.name), new Blob([edited.content], { type: 'text/csv;charset=utf-8' })),
  };
}

export type DocumentEditor = ReturnType<typeof useDocumentEditor>;
