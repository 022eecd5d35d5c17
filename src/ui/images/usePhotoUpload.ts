import { useState } from 'react';
import {
  formatMegabytes,
  formatMegabytesUp,
  ImageTooLargeError,
  MAX_IMAGE_UPLOAD_BYTES,
  uploadAdminImage,
} from './uploadImage';
import { useAction } from '../writing/useAction';

export interface PhotoUploadOptions {
  value: string[];
  onChange: (urls: string[]) => void;
  max: number;
  /** The scope of the maximum: "per locale". */
  capScope: string;
  /** Lets the page disable its own save button during the upload. */
  onUploadingChange?: (uploading: boolean) => void;
}

interface Outcome {
  urls: string[];
  skipped: number;
  tooLarge: File[];
  failed: File[];
}

/** Uploads the picked photos, and adds as many to the list as it has room for. A failed one doesn't stop the others. */
export function usePhotoUpload({ value, onChange, max, capScope, onUploadingChange }: PhotoUploadOptions) {
  const [notice, setNotice] = useState('');

  async function sendAll(files: File[]): Promise<Outcome> {
    const room = max - value.length;
    const outcome: Outcome = { urls: [], skipped: files.length - room, tooLarge: [], failed: [] };
    onUploadingChange?.(true);
    for (const file of files.slice(0, room)) {
      try {
        outcome.urls.push(await uploadAdminImage(file));
      } catch (error) {
        (error instanceof ImageTooLargeError ? outcome.tooLarge : outcome.failed).push(file);
      }
    }
    onUploadingChange?.(false);
    return outcome;
  }

  const upload = useAction(sendAll, {
    failed: 'Caricamento non riuscito.',
    ifUnconfirmed: false,
    onDone: (outcome) => {
      const urls = [...new Set([...value, ...outcome.urls])];
      if (urls.length > value.length) onChange(urls);
      setNotice(uploadNotice(outcome, max, capScope));
    },
  });

  function add(files: File[]): void {
    if (value.length >= max)
      return setNotice(`La galleria può contenere al massimo ${max} foto ${capScope}.`);
    setNotice('');
    void upload.run(files);
  }

  return { add, busy: upload.busy, notice };
}

/** Says which photos weren't added, and why. */
function uploadNotice({ skipped, tooLarge, failed }: Outcome, max: number, capScope: string): string {
  const heavy = tooLarge.map((file) => `${file.name} (${formatMegabytesUp(file.size)} MB)`).join(', ');
  const lost = failed.map((file) => file.name).join(', ');
  const limit = formatMegabytes(MAX_IMAGE_UPLOAD_BYTES);
  return [
    skipped > 0 &&
      `Massimo ${max} foto ${capScope}: ${skipped} file non caricat${skipped === 1 ? 'o' : 'i'}.`,
    heavy && `Oltre ${limit} MB per foto: ${heavy}. Riducile e riprova.`,
    lost && `Caricamento non riuscito per: ${lost}.`,
  ]
    .filter(Boolean)
    .join(' ');
}
