/*
 * Holds what the user enters for one upload and sends it to the archive. A picked file and a photo
 * end up in the same `chosen` state, so everything after that treats them alike. Sending goes
 * through `useAction` for its progress and messages, and through `useSendOnce`, which gets the
 * documents list and a way to recognise the file in it.
 */
import { useState } from 'react';
import { useNativeCamera } from '../../core/native/useNativeCamera';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { orSupplierGone } from '../inventory/supplierGone';
import { expenseDocumentsQuery, expensesApi } from './expensesApi';
import type { ExpenseDocumentType } from './expensesModel';

interface UploadOptions extends Pick<ActionOptions<[], unknown>, 'failed' | 'describe' | 'onFailed'> {
  onDone?: () => void;
  /** Called if no photo could be taken. The message is undefined if the camera gives no reason. */
  onPhotoFailed: (message: string | undefined, error: unknown) => void;
}

/** Uploads a document to the archive: a file from the device, or a photo. */
export function useExpenseUpload({ onPhotoFailed, onDone, ...options }: UploadOptions) {
  const camera = useNativeCamera('spesa');
  // The file and its origin are one value, so a photo flag can't remain from an earlier choice.
  const [chosen, setChosen] = useState<{ file: File; isPhoto: boolean }>();
  const [type, setType] = useState<ExpenseDocumentType>('BOLLA');
  const [supplierId, setSupplierId] = useState<number | null>(null);
  const [note, setNote] = useState('');

  const sendOnce = useSendOnce();
  async function upload(file: File): Promise<void> {
    await sendOnce(() => expensesApi.uploadDocument(file, { type, supplierId, note }), {
      list: expenseDocumentsQuery,
      key: `${file.name} ${file.size}`,
      // A listed document is taken for this file if name and size in bytes both agree. Type,
      // supplier and note don't count. The key is built from the same two values.
      matches: ({ originalName, sizeBytes }) => originalName === file.name && sizeBytes === file.size,
    });
  }
  const uploading = useAction(upload, {
    ...options,
    describe: orSupplierGone(options.describe),
    refresh: [expenseDocumentsQuery.queryKey],
    ifUnconfirmed: unknownWhether('il documento è stato caricato'),
    // Keep the type and the supplier, because documents often come in piles.
    onDone() {
      // Only the file and the note are cleared. With no file chosen, `upload` is blocked again
      // until the next choice.
      setChosen(undefined);
      setNote('');
      onDone?.();
    },
  });

  const { errors, check } = useFieldErrors({ file: !chosen && 'Scegli prima il file da caricare.' });

  async function takePhoto(): Promise<void> {
    try {
      const file = await camera.takePhoto();
      // If the camera returns no file and no error, the earlier choice stays.
      if (file) setChosen({ file, isPhoto: true });
    } catch (error) {
      // An empty message counts as no reason, so the caller gets undefined and can show a text of
      // its own. The error is passed on in either case.
      onPhotoFailed(error instanceof Error && error.message ? error.message : undefined, error);
    }
  }

  return {
    file: chosen?.file,
    isPhoto: chosen?.isPhoto ?? false,
    // Undefined clears the choice, for example when a file picker is left without a file.
    pick: (file: File | undefined) => setChosen(file && { file, isPhoto: false }),
    type,
    setType,
    supplierId,
    setSupplierId,
    note,
    setNote,
    hasCamera: camera.available,
    isCapturing: camera.capturing,
    takePhoto,
    isUploading: uploading.busy,
    fileError: errors.file,
    // `check` comes first because it decides whether the missing file blocks the upload. The test
    // of `chosen` after it also tells TypeScript that there is a file.
    upload: () => check() && chosen && void uploading.run(chosen.file),
  };
}
