/*
 * Edits a list of photo addresses that the caller owns: photos can be uploaded, sorted and
 * removed, and the order decides which is the cover. Sorting and removing pass a complete new list
 * to `onChange`, while new files go through `usePhotoUpload`. The whole field works on a copy of
 * the list without duplicates, and pauses while an upload runs.
 */
import { useId, type ReactNode } from 'react';
import { platformFile } from '../../core/page/platformFile';
import { FieldError } from '../fields/FieldError';
import { FileButton } from '../fields/FileButton';
import { usePhotoUpload, type PhotoUploadOptions } from './usePhotoUpload';
import { SortableArrow, SortableHandle, SortableList } from '../sortable/SortableList';
import '../../styles/ui/images.css';

interface PhotoGalleryProps extends PhotoUploadOptions {
  label: string;
  /** Completes the alternative text of the photos, after "Foto 2": "del locale". */
  subject: string;
  /**
   * Shown between the heading and the photos; nothing is rendered for it when it is empty.
   */
  hint?: ReactNode;
  disabled?: boolean;
}

/** An ordered list of photos. The first one is the cover. */
export function AdminPhotoGalleryField(props: PhotoGalleryProps) {
  const { onChange, max, label, subject, hint, disabled = false } = props;
  // Records from before uploads were possible may contain a photo twice.
  const value = [...new Set(props.value)];
  // Names the group after its visible label, since the field has several controls and no single
  // input to tie a label to.
  const id = useId();
  // `value` must follow the spread to replace the list in `props`. For [a, b, a] the upload then
  // gets [a, b], the same two photos that the counter and the sortable list use, where the address
  // serves as key and has to be unique.
  const upload = usePhotoUpload({ ...props, value });
  // Blocks sorting, removing and adding together. The first two build their new list from the
  // photos on screen, so they wait until an upload has finished.
  const busy = disabled || upload.busy;
  // `>=` because a stored list may be longer than `max`. With 12 photos and a limit of 10 only
  // adding is blocked, and photos can still be removed or reordered.
  const isFull = value.length >= max;

  return (
    <div className="field" role="group" aria-labelledby={id}>
      <p className="photo-gallery__head">
        <span id={id} className="field__label">
          {label}
        </span>
        <span className="num soft" role="img" aria-label={`${value.length} foto su ${max}`}>
          {value.length}/{max}
        </span>
      </p>
      {hint && <p className="field__hint">{hint}</p>}
      {value.length > 0 && (
        <SortableList
          className="photo-gallery"
          items={value}
          keyOf={(url) => url}
          suspended={busy}
          onReorder={onChange}
        >
          {(url, index) => (
            <div className="photo-gallery__photo">
              <img src={platformFile(url)} alt={`Foto ${index + 1} ${subject}`} loading="lazy" />
              {index === 0 && <span className="photo-gallery__cover">Copertina</span>}
              <div className="photo-gallery__tools">
                <SortableHandle title="Trascina per riordinare" />
                <SortableArrow towards="start" label={`Sposta la foto ${index + 1} verso l'inizio`} />
                <SortableArrow towards="end" label={`Sposta la foto ${index + 1} verso la fine`} />
                <button
                  type="button"
                  className="button button--quiet button--icon"
                  aria-label={`Rimuovi la foto ${index + 1}`}
                  disabled={busy}
                  onClick={() => onChange(value.filter((other) => other !== url))}
                >
                  ✕
                </button>
              </div>
            </div>
          )}
        </SortableList>
      )}
      <div className="image-tools">
        <FileButton
          accept="image/*"
          multiple
          label={`Aggiungi foto ${subject}`}
          disabled={busy || isFull}
          onPick={upload.add}
        >
          📁 {upload.busy ? 'Caricamento…' : 'Aggiungi foto'}
        </FileButton>
        {isFull && <span className="small soft">Massimo {max} foto raggiunto</span>}
      </div>
      <FieldError>{upload.notice}</FieldError>
    </div>
  );
}
